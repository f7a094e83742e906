/*
 * Shows a long list of questions about goals, interests, nutrition and exercise, grouped into
 * boxes. The topics are plain data, and the screen maps them to boxes and their entries to
 * questions. Stored answers and changes to them pass through the shared questionnaire hook, looked
 * up by slug. The member's main goal, which is not asked here, is read from the same answers to
 * word the first introduction.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { PictureName } from '@/pictures';
import { analytics } from '@/platform/analytics';
import { windowSize } from '@/platform/window';
import { Picture } from '@/shared/picture';
import {
  COACHING_QUESTIONS,
  Question,
  type QuestionEntry,
  type QuestionnaireColors,
  useQuestionnaire,
} from '@/shared/questionnaire';
import { defineSheet, fill, GUTTER, iconStyle } from '@/shared/styling';
import { BackButton, Page, Screen } from '@/shared/ui';

/**
 * `answered` also tints the large picture in the header.
 */
const TONES: QuestionnaireColors = { answered: '#2da0f1', chosen: '#34d5df', paper: true };
/**
 * Used for the box and also handed to each question as its background, so the two cannot drift
 * apart.
 */
const BOX = '#0b1c28';

interface Topic {
  title: string;
  icon: PictureName;
  /**
   * Gets the main goal as lower-case text that fits after "to". A topic without an introduction
   * leaves this out.
   */
  intro?: (goal: string) => string;
  /** Each key is the slug under which the answer is stored. */
  questions: Record<string, QuestionEntry>;
}

/**
 * These questions are shared, so their wording and options are changed in COACHING_QUESTIONS, not
 * here.
 */
const { xw_composition, motivation, xw_coach, xw_bodyfat_interest, xw_muscle_interest, diet_quality, xw_workout } =
  COACHING_QUESTIONS;

/**
 * Topics and questions appear in the order written here. Titles serve as React keys and must be
 * unique. Slugs must be unique across all topics, because an answer is found by its slug alone:
 * 'xw_goal' is also asked in the consultation survey under another title, and both screens show
 * the same stored answer. The text of a chosen option is itself the stored value, so rewording an
 * option or renaming a slug separates existing answers from their question.
 */
const TOPICS: readonly Topic[] = [
  {
    title: 'Your Goals',
    icon: 'goals/icon.png',
    // With the goal text "be healthy", this begins "Your goal on Quorvel is to be healthy."
    intro: (goal) => `Your goal on Quorvel is to ${goal}. Let’s go deeper into that...`,
    questions: {
      xw_composition,
      xw_goal: { title: 'What are some of your long-term life and health\u00a0goals?', multiline: true },
      motivation,
      xw_limiter: {
        title: 'What do you feel is the main thing holding you back from your goal?',
        options: [
          'Not sure what to do',
          'Not enough time',
          'Lack of motivation',
          'Bad habits',
          'Eating unhealthily',
          'Traveling too much',
        ],
      },
    },
  },
  {
    title: 'Interests',
    icon: 'icons/icon_heart.png',
    questions: {
      xw_coach,
      xw_bodyfat_interest,
      xw_muscle_interest,
      quorvel_testimonial: { title: 'How are you currently finding the app useful with your health and goals?' },
    },
  },
  {
    title: 'Nutrition',
    icon: 'icons/icon_food.png',
    // Does not mention the goal, so it ignores the argument that the screen passes to every
    // introduction.
    intro: () =>
      'X includes an advanced food tracker that makes it easy to track all your nutrition and get guidance from your coach.',
    questions: {
      xw_foodtracking: { title: 'Do you track your food right now?', options: ['Yes', 'Sometimes', 'No'] },
      diet_quality,
      xw_foodphotos: {
        title: 'If your health depended on it, would you be able to take photos of everything you eat?',
        options: ['Yes', 'No'],
      },
      fasting_history: { title: 'Have you ever fasted before?', options: ['Yes', 'Very briefly', 'No'] },
      weight_history: { title: 'Have you been successful in losing bodyfat before? If so, how?' },
      alcohol_history: {
        title: 'How much alcohol do you drink?',
        options: ['None', '1-2 drinks a week', '3-4 drinks a week', '5-6 drinks a week', 'I don’t know'],
      },
      sugar_history: {
        title: 'How much sugar do you consume in a day?',
        options: ['Very little', '10-20g a day', '20-30g a day', '30-50g a day', '50g+ a day', 'I don’t know'],
      },
    },
  },
  {
    title: 'Exercise',
    icon: 'icons/icon_weights.png',
    questions: {
      workout_history: {
        title: 'How much do you work out right now?',
        options: ['Very little', '1-2x a week', '3-4x a week', '5-6x a week', 'Every day'],
      },
      xw_workout,
    },
  },
];

/**
 * Questions about a member's goals, for their coach. Each answer is stored separately, so the page has no submit button.
 */
export default function WaitlistScreen() {
  const styles = sheet();
  const { answers, storedValue } = useQuestionnaire();
  // The empty dependency list logs the visit once per mount, not again whenever an answer changes.
  useEffect(() => analytics.logEvent('Waitlist'), []);
  // Lower case, because the text lands in the middle of a sentence. It is worked out on each
  // render, so it follows a change of the stored goal.
  const goal = TextUtils.xGoalText(storedValue('x_goal')).toLowerCase();
  return (
    <Screen background="#031018" edges="top">
      <Page contentContainerStyle={styles.page}>
        <View style={styles.header}>
          <View style={styles.graphic}>
            <Picture name="insights/hex.png" tint={TONES.answered} fit="contain" style={styles.logo} />
            <Picture name="coach/logotype.png" style={styles.logotype} />
          </View>
          <Text role="heading" style={styles.title}>
            Your Goals
          </Text>
          <Text style={styles.lead}>
            Tell us about your goals so your coach can review them and provide the most useful insights
          </Text>
          <Picture name="arrows/arrow-down.png" style={styles.down} />
          <Picture name="arrows/arrow-down.png" style={[styles.down, styles.fainter]} />
          <BackButton style={styles.back} />
        </View>
        {TOPICS.map(({ title, icon, intro, questions }) => (
          <View key={title} style={styles.box}>
            <View style={styles.topic}>
              <Picture name={icon} style={styles.icon} />
              <Text role="heading" style={styles.topicTitle}>
                {title}
              </Text>
            </View>
            {intro && <Text style={styles.intro}>{intro(goal)}</Text>}
            {Object.entries(questions).map(([slug, entry]) => (
              <Question
                key={slug}
                slug={slug}
                entry={entry}
                selection={storedValue(slug)}
                answers={answers}
                tones={TONES}
                background={BOX}
              />
            ))}
          </View>
        ))}
      </Page>
    </Screen>
  );
}

/**
 * The header graphic scales with the window. At a width of 400 it is 320 wide and 280 high on a
 * big phone, or 240 high on others, with a logotype of 168. The introduction's margin of -14 takes
 * back part of the box's gap of 26, which leaves 12 between it and the topic's title.
 */
const sheet = defineSheet(({ colors, text }) => {
  const { width } = windowSize();
  return {
    page: { gap: 16, paddingHorizontal: GUTTER - 8, paddingTop: 12, paddingBottom: 120 },
    header: { alignItems: 'center', paddingBottom: 8 },
    back: { position: 'absolute', left: 8 },
    graphic: {
      width: width * 0.8,
      height: width * (getSizes().bigPhone ? 0.7 : 0.6),
      alignItems: 'center',
      justifyContent: 'center',
    },
    logo: { ...fill, opacity: 0.7 },
    logotype: { width: width * 0.42 },
    title: { ...text.title, marginTop: 8 },
    lead: {
      ...text.body,
      marginTop: 8,
      marginBottom: 16,
      paddingHorizontal: GUTTER,
      textAlign: 'center',
      color: colors.textMuted,
    },
    down: iconStyle(14, colors.textQuiet),
    fainter: { opacity: 0.5 },
    box: { gap: 26, paddingHorizontal: GUTTER - 4, paddingVertical: 24, borderRadius: 24, backgroundColor: BOX },
    topic: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    icon: iconStyle(28, colors.textSoft),
    topicTitle: text.value,
    intro: { ...text.detail, marginTop: -14 },
  };
});
