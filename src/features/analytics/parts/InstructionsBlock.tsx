/*
 * Renders a box of text on how one kind of data gets into the app. The section picks an entry from
 * a fixed table. For steps, a sentence built during rendering comes before the fixed paragraphs
 * and can name the source in use. The output follows from the two string props and the styles, so
 * memo can skip a render when both strings are unchanged.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { defineSheet, ifSmall, textSize, useSheet } from '@/shared/styling';
import { panelStyle } from './Panel';

/**
 * The text of a paragraph is also its React key, so one section must not hold the same paragraph
 * twice.
 */
const INSTRUCTIONS = createLookupTable<{ heading?: string; paragraphs: string[] }>({
  steps: {
    paragraphs: [
      'Steps are taken from one source only, so that none is counted twice. You can change the source in your settings: Apple Health (with your phone or an Apple Watch), Fitbit and Garmin are the options.',
    ],
  },
  computer: { paragraphs: ['Your computer usage is synced automatically from your RescueTime account.'] },
  meditation: {
    heading: 'MANY WAYS TO MEASURE YOUR MINDFULNESS',
    paragraphs: [
      '• Follow guided meditations in the Coach tab',
      '• Log it with the Quorvel Apple Watch app',
      '• Use any other app to save it in Apple Health',
      '• Enter your start and end times directly in app',
    ],
  },
  mood: {
    paragraphs: [
      'Your mood is tracked with a short mood meditation that takes under a minute. How you feel matters for your physical goals as much as for your mental ones.',
      'Answer each card with yes or no. The answers are combined into a map of your mood across dimensions such as happiness, energy, extraversion and wellness.',
    ],
  },
  sleep: {
    paragraphs: [
      'Your sleep comes from Apple Health or from an Apple Watch, an Oura ring or another wearable, and loads by itself in the morning. Fill a gap with the sleep detection of your daily report, or enter the night with the + button.',
      'Duration is only one part of your sleep score. Wear a heart rate monitor at night for better detection and for your heart data.',
    ],
  },
  weight: {
    paragraphs: [
      'Any scale will do: type a reading in with the + button. A wifi scale sends its data by itself, and so does a low-cost scale that syncs to Apple Health.',
      'Bodyfat data tells lean mass from fat, which makes your scores more accurate.',
      'Weight goes up and down from day to day with water and food. Measure often, and trust the trend rather than a single reading.',
      'One pound of bodyfat is 3,500 calories, so real change is slow. If frequent weighing discourages you, cover the screen of your scale.',
    ],
  },
});

/** Explains how the data of a section get into the app. */
export const InstructionsBlock = memo(function InstructionsBlock(props: { section: string; stepsService?: string }) {
  const { section, stepsService } = props;
  const styles = useSheet(sheet);
  // A section without an entry falls back to the empty object, which gives no heading and no
  // paragraphs instead of an error.
  const { heading, paragraphs = [] } = INSTRUCTIONS.get(section) ?? {};
  // The leading space separates this sentence from the one it is appended to. With "Fitbit", the
  // steps text begins "Your daily steps will be synced automatically. Your steps source is set to
  // Fitbit." Without a name, it ends after "automatically."
  const source = stepsService ? ` Your steps source is set to ${stepsService}.` : '';
  const first = section === 'steps' ? [`Your daily steps will be synced automatically.${source}`] : [];
  return (
    <View style={[styles.box, heading ? styles.list : null]}>
      {heading ? <Text style={styles.heading}>{heading}</Text> : null}
      {[...first, ...paragraphs].map((paragraph) => (
        <Text key={paragraph} style={styles.paragraph}>
          {paragraph}
        </Text>
      ))}
    </View>
  );
});

/**
 * In the style array `list` comes after `box`, so under a heading its gap of 4 replaces the 12.
 */
const sheet = defineSheet(({ text }) => ({
  box: { ...panelStyle, gap: 12 },
  list: { gap: 4 },
  heading: { ...text.overline, fontSize: ifSmall(11, 12), marginBottom: 4 },
  paragraph: { ...text.detail, ...ifSmall(textSize(13, 18), textSize(14, 20)) },
}));
