/*
 * Supplies the parts that present a habit: its header, its instructions and rows of star ratings.
 * They read no store and work from their props, so the caller decides what is current, finished or
 * still to be rated. The header and the instructions are memoised, and skip rendering while their
 * props stay the same.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { Habit, HabitReview } from '@/core/user/records';
import { useNavigation } from '@/shared/navigation';
import { StarRating } from '@/shared/rating';
import { centred, circle, defineSheet, ifSmall, paleBlue, useSheet } from '@/shared/styling';
import { Button } from '@/shared/ui';
import { EmojiPlate, Hero, NBSP, rowStyle, Tag } from '../parts';

interface HeaderProps {
  habit?: Habit;
  /** Whether there is an experiment with the habit. */
  isCreated?: boolean;
  /**
   * Has an effect only together with `isCreated`; without that, the tag is chosen before this is
   * looked at.
   */
  isCurrent?: boolean;
  needsRating?: boolean;
}

/**
 * The tag narrows step by step: no habit gives "EXPERIMENT", a habit without an experiment "NEW
 * EXPERIMENT", and one with an experiment "CURRENT EXPERIMENT" or, if it is not current,
 * "EXPERIMENT FINISHED".
 */
export const HabitHeader = memo(function HabitHeader({ habit, isCreated, isCurrent, needsRating }: HeaderProps) {
  const styles = useSheet(sheet);
  const navigation = useNavigation();
  const { icon, title, description, resourceLinks: url } = habit ?? {};
  // The request for a rating replaces the description only once there is one, so that "Loading..."
  // shows until the habit has arrived.
  const detail =
    description && needsRating ? 'Review the results and add your rating to finish the experiment' : description;
  return (
    <Hero ground="#1a2740" glow="#34507e" style={styles.header}>
      {!habit || !isCreated ? (
        <Tag text={habit ? 'NEW EXPERIMENT' : 'EXPERIMENT'} />
      ) : isCurrent ? (
        <Tag text="CURRENT EXPERIMENT" color="#36baff" />
      ) : (
        <Tag text={`EXPERIMENT${NBSP}FINISHED`} color="#26cd59" />
      )}
      <EmojiPlate emoji={icon} size={88} style={styles.plate} />
      <Text role="heading" style={styles.title}>
        {title || 'Loading...'}
      </Text>
      <Text style={styles.detail}>{detail || 'Loading...'}</Text>
      {url && url.length > 5 ? (
        <Button
          small
          kind="plain"
          label="Explore the science"
          onPress={() => navigation.navigate('Content', { url, title })}
          style={styles.science}
        />
      ) : null}
    </Hero>
  );
});

export const HabitInstructions = memo(function HabitInstructions({ habit }: { habit?: Habit }) {
  const styles = useSheet(sheet);
  if (!habit?.id) return null;
  // Drops blank lines and lines of one character, so the second character can be tested below. "1.
  // Sit down" has a dot there: "1" goes into the badge, and the text from the fourth character,
  // "Sit down", goes beside it. A line without that dot becomes a centred paragraph.
  const lines = (habit.instructions ?? '').split('\n').filter((line) => line.length > 1);
  return (
    <View style={styles.instructions}>
      <Tag text="HOW IT WORKS" />
      {lines.map((line) =>
        line[1] === '.' ? (
          <View key={line} style={styles.step}>
            <View style={styles.badge}>
              <Text style={styles.number}>{line[0]}</Text>
            </View>
            <Text style={styles.stepText}>{line.slice(3)}</Text>
          </View>
        ) : (
          <Text key={line} style={styles.paragraph}>
            {line}
          </Text>
        ),
      )}
    </View>
  );
});

/**
 * The order is the order on screen. `as const` keeps the first entries as literal field names,
 * which lets them index a review with type checking.
 */
const QUESTIONS = [
  ['rating', 'Overall Rating'],
  ['ease', 'How easy was it?'],
  ['effect', 'How effective was it?'],
] as const;

/** The star ratings of one review, or the averages of several reviews. `figures` adds the ratings as numbers. */
export function RatingRows({ ratings, figures }: { ratings: HabitReview; figures?: boolean }) {
  // The rows come back without a wrapper, so the parent's layout spaces them. An average of 4.333
  // is written as "4.3", and a missing rating leaves its figure blank.
  const styles = useSheet(sheet);
  return QUESTIONS.map(([field, question]) => (
    <View key={field} style={styles.rating}>
      <Text style={styles.question}>{question}</Text>
      {figures && <Text style={styles.figure}>{ratings[field]?.toFixed(1)}</Text>}
      <StarRating rating={ratings[field]} />
    </View>
  ));
}

const sheet = defineSheet(({ colors, text }) => ({
  header: { minHeight: 240, paddingTop: 20 },
  plate: { marginTop: 10 },
  title: { ...text.title, textAlign: 'center' },
  detail: { ...text.body, textAlign: 'center', color: paleBlue(0.85) },
  science: { marginTop: 6, borderWidth: 1, borderColor: colors.selected },
  instructions: { gap: 14 },
  step: rowStyle(14),
  badge: { ...centred, ...circle(32), backgroundColor: colors.selectedSoft },
  number: { ...text.label, color: colors.selected },
  stepText: { ...text.body, flex: 1 },
  paragraph: { ...text.detail, fontSize: 14, textAlign: 'center' },
  rating: rowStyle(10),
  question: { ...text.detail, flex: 1, fontSize: ifSmall(13, 15) },
  figure: text.label,
}));
