/*
 * Describes the sections of the health score as data and chooses the status word for each of them.
 * An entry of `SECTIONS` combines the looks of a section with functions that derive its value and
 * its grade. The value comes from the breakdown alone, while the grade can also come from the
 * separate grades, so the two numbers of a section may differ. For the status, `getScoreChanges`
 * first reduces the weekly differences to two flags, which `getChangeOrGrade` then weighs against
 * the value. The same flags also reach the sentences.
 */
import type { HealthScoreGrades, ScoreDiff } from '@/core/insights/records';
import type { PictureName } from '@/pictures';
import { isIos } from '@/platform/os';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { BENEFITS } from '../benefits';
import { type Breakdown, type Findings, SECTION_SENTENCES } from './sentences';

/**
 * The source of the `SectionKey` type. `as const` keeps the literal names, without which the type
 * would be any string. `SECTIONS` is a record over these keys, so a new key doesn't compile until
 * it has an entry there.
 */
export const SECTION_KEYS = [
  'sleep',
  'activity',
  'exercise',
  'nutrition',
  'bodyfat',
  'blood',
  'heart',
  'mind',
  'digital',
] as const;
export type SectionKey = (typeof SECTION_KEYS)[number];

export interface Trend {
  /**
   * Used for the chart's address, the key of its summary, its guide and the default title and
   * icon. It is also the React key in the list of charts, so it must be unique within a section.
   */
  graph: string;
  tint?: string;
  /** Whether the icon is drawn smaller, because it has no margin inside its square. */
  small?: boolean;
  /**
   * Falls back to the display name of the graph's category. `TrendBox` shows either one in
   * capitals.
   */
  title?: string;
  icon?: PictureName;
}

/**
 * A shortcut has one destination. The kind is found by testing whether the field exists, so a
 * field that isn't meant must be absent; setting it to undefined would still match.
 */
export type Shortcut = { emoji: string; label: string } & (
  | { guide: string }
  | { chapter: string }
  | { coachSection: string }
);

export interface Section {
  title: string;
  icon: PictureName;
  background: string;
  backgroundOpened?: string;
  glow: string;
  /**
   * Returns the section's value, from 0 to about 100. Returns undefined, which is not 0, if the breakdown lacks the figures
   * for it.
   */
  value(breakdown: Breakdown): number | undefined;
  /**
   * The status of a section is usually a word for its value, such as "Good". If one of these categories has changed clearly
   * since last week, the status can be "Increasing", "Decreasing" or "Changing" instead.
   */
  watched: string[];
  /**
   * Missing for `blood` and `digital`, whose open sections then start directly with the charts.
   */
  grade?: {
    score(grades: HealthScoreGrades, breakdown: Breakdown): number | undefined;
    sentence(findings: Findings): string;
  };
  trends: Trend[];
  /**
   * The tuple requires exactly two small shortcuts, which are stacked in a column beside the wide
   * one for the benefit.
   */
  shortcuts?: { small: [Shortcut, Shortcut]; benefitId: string; subtitle: string };
}

/**
 * Builds a value function in which meditation adds to the mood. Both figures must be numbers, but
 * 0 is a valid one: no meditation simply adds nothing. With a weight of 0.35, a mood of 70 and
 * meditation of 60 give 70 + 21 = 91; a mood of 90 would give 111 and is capped at 100.
 */
const moodWithMeditation =
  (weight: number) =>
  ({ mood, meditation }: Breakdown) =>
    typeof mood === 'number' && typeof meditation === 'number' ? Math.min(100, mood + weight * meditation) : undefined;

/**
 * Entries whose charts need no settings of their own build the list from plain names: those of
 * `exercise` rely on the defaults of `TrendBox`, and those of `heart` share one tint.
 */
export const SECTIONS: Record<SectionKey, Section> = {
  sleep: {
    title: 'Sleep',
    icon: 'icons/icon_sleep.png',
    background: '#3762dd',
    glow: '#4886ec',
    // Sleep counts only if its score is above 20 and more than 40% of it was tracked. A score of
    // 80 gives 80 at 41% tracked, but 0 at 40%. Missing figures default to 0 and so give 0 too.
    value: ({ sleep = 0, sleepTracked = 0 }) => (sleep > 20 && sleepTracked > 40 ? sleep : 0),
    watched: ['sleep_duration', 'heart_hrv'],
    grade: { score: ({ sleep }) => sleep, sentence: SECTION_SENTENCES.sleep },
    trends: [
      { graph: 'sleep', title: 'Total Time', icon: 'icons/icon_clock.png', small: true, tint: '#476ada' },
      { graph: 'sleepscore', small: true, tint: '#476ada' },
      { graph: 'rhr', tint: '#c43d8e' },
      { graph: 'hrv', tint: '#c43d8e' },
    ],
    shortcuts: {
      small: [
        // Older Android phones have no picture for the anatomical heart.
        { emoji: isIos ? '🫀' : '❤\ufe0f', label: 'HRV Guide', guide: 'hrv' },
        { emoji: '📖', label: 'Academy', chapter: 'sleep' },
      ],
      benefitId: BENEFITS.sleep,
      subtitle: 'Start a new experiment to improve sleep',
    },
  },
  activity: {
    title: 'Activity',
    icon: 'icons/icon_steps.png',
    background: '#269657',
    glow: '#32c257',
    // The factor raises the value by a tenth: 80 becomes 88, and 100 becomes about 110, so this
    // value can exceed 100. A figure of 0 stays 0, while a missing one gives undefined.
    value: ({ activitySteps }) => (typeof activitySteps === 'number' ? 1.1 * activitySteps : undefined),
    watched: ['activity_steps'],
    grade: {
      // If the step figure is 0 or missing, the grade is 0 whatever `steps` holds. That agrees
      // with the sentence, which asks the user to track steps in the same case.
      score: ({ steps }, { activitySteps }) => (activitySteps ? steps : 0),
      sentence: SECTION_SENTENCES.activity,
    },
    trends: [
      { graph: 'steps', tint: '#60bc63' },
      { graph: 'weather', tint: '#e3be42' },
    ],
  },
  exercise: {
    title: 'Exercise',
    icon: 'icons/icon_weights.png',
    background: '#84ac1a',
    backgroundOpened: '#649530',
    glow: '#9ccd40',
    value: ({ activityWorkouts }) => activityWorkouts,
    watched: ['activity_workouts', 'vo2max'],
    grade: { score: ({ workouts }) => workouts, sentence: SECTION_SENTENCES.exercise },
    trends: ['workouts', 'runs', 'bikes', 'vo2max', 'runspeed', 'bikespeed'].map((graph) => ({ graph })),
    shortcuts: {
      small: [
        { emoji: '💪', label: 'Guide', guide: 'resistance' },
        { emoji: '📖', label: 'Academy', chapter: 'workouts' },
      ],
      benefitId: BENEFITS.strength,
      subtitle: 'Start a new experiment to get stronger',
    },
  },
  nutrition: {
    title: 'Nutrition',
    icon: 'icons/icon_food_small.png',
    background: '#c49d02',
    glow: '#e7ba08',
    // This `food` comes from the breakdown, whereas the one in the grade below comes from the
    // grades. They share a name but are separate numbers.
    value: ({ food }) => food,
    watched: ['sugar', 'protein'],
    grade: { score: ({ food }) => food, sentence: SECTION_SENTENCES.nutrition },
    trends: [
      { graph: 'fasting', small: true, tint: '#89bd5f' },
      { graph: 'calories', tint: '#dab73e' },
      { graph: 'protein', small: true, tint: '#3a84f2' },
      { graph: 'carbs', tint: '#d43148' },
      { graph: 'sugar', tint: '#d43148' },
      { graph: 'fat', small: true, tint: '#509e5e' },
      { graph: 'fiber', small: true, tint: '#4bc345' },
      { graph: 'caffeine', tint: '#dab73e' },
      { graph: 'alcohol', tint: '#9a48ff' },
    ],
  },
  bodyfat: {
    title: 'Bodyfat',
    icon: 'icons/icon_core.png',
    background: '#d05f28',
    glow: '#f28c09',
    // Here `weight` is treated as a score, for the value and for the grade alike. The body weight
    // that the sentence mentions is another field, `pounds`.
    value: ({ weight }) => weight,
    watched: [],
    grade: { score: (_, { weight }) => weight, sentence: SECTION_SENTENCES.bodyfat },
    trends: [
      { graph: 'weight', tint: '#377ade' },
      { graph: 'bodyfat', small: true, tint: '#dba127' },
    ],
  },
  blood: {
    title: 'Blood',
    icon: 'icons/icon_glucose.png',
    background: '#be4e59',
    glow: '#e45966',
    // The average of both figures, but only if neither is 0 or missing: 80 and 60 give 70, while
    // 80 and 0 give 0, not 40.
    value: ({ food, sugar }) => (food && sugar ? (food + sugar) / 2 : 0),
    watched: [],
    trends: [{ graph: 'glucose' }],
  },
  heart: {
    title: 'Heart',
    icon: 'icons/icon_heart.png',
    background: '#d34aae',
    glow: '#f26fb6',
    value: ({ heart }) => heart,
    watched: [],
    grade: { score: (_, { heart }) => heart, sentence: SECTION_SENTENCES.heart },
    trends: ['vo2max', 'rhr', 'hrv', 'bloodpressure', 'sugar'].map((graph) => ({ graph, tint: '#e075b3' })),
  },
  mind: {
    title: 'Brain',
    icon: 'icons/icon_brain.png',
    background: '#7940b8',
    glow: '#9a6cc9',
    value: moodWithMeditation(0.35),
    watched: ['meditation', 'heart_hrv'],
    grade: { score: ({ mind }) => mind, sentence: SECTION_SENTENCES.mind },
    trends: [
      { graph: 'mood', tint: '#916bc2' },
      { graph: 'meditation', tint: '#916bc2' },
      { graph: 'stress', title: 'Stress Levels', tint: '#d43148' },
      { graph: 'energy', title: 'Energy Levels', tint: '#d0aa2b' },
      { graph: 'focus', small: true, tint: '#4da843' },
    ],
    shortcuts: {
      small: [
        { emoji: '🧠', label: 'Meditations', coachSection: 'mental' },
        { emoji: '📖', label: 'Guides', guide: 'breathwork' },
      ],
      benefitId: BENEFITS.stress,
      subtitle: 'Start a new experiment to manage stress',
    },
  },
  digital: {
    title: 'Digital',
    icon: 'icons/icon_computer.png',
    background: '#323a5f',
    glow: '#434b7c',
    value: moodWithMeditation(0.4),
    watched: [],
    trends: [
      { graph: 'computer', tint: '#5ca2ba' },
      { graph: 'productive', tint: '#4da843' },
      { graph: 'unproductive', tint: '#d23148' },
      { graph: 'focus', small: true, tint: '#4da843' },
    ],
  },
};

/**
 * Both flags can be true at the same time, because the watched categories of a section can move in
 * opposite directions.
 */
export interface ScoreChanges {
  increasing: boolean;
  decreasing: boolean;
}

/**
 * Returns whether one of the section's `watched` categories has clearly increased or decreased since last week. If a
 * category is listed twice, its last entry counts.
 */
export function getScoreChanges(section: SectionKey, diffs: readonly ScoreDiff[] = []): ScoreChanges {
  // A category without an entry, or an entry without a delta, counts as 0 and so as unchanged. The
  // list may contain empty entries, hence the optional chaining. Sections that watch nothing, such
  // as `heart`, get false for both flags.
  const deltas = SECTIONS[section].watched.map(
    (watched) => diffs.findLast((diff) => diff?.category === watched)?.delta ?? 0,
  );
  // Both limits are exclusive, and a decrease has to be larger than an increase: a delta of 2 or
  // of -3 is still no change. In sleep, a duration of +5 with an HRV of -4 sets both flags.
  return { increasing: deltas.some((delta) => delta > 2), decreasing: deltas.some((delta) => delta < -3) };
}

/**
 * Returns the status word of a section. It names a change only if that is news: a decrease of a good value, or an increase
 * of a value that could be better.
 */
export function getChangeOrGrade(
  value: number | undefined,
  { increasing, decreasing }: ScoreChanges,
  tl: boolean,
): string {
  // Must come before the checks of a single direction, which would otherwise report only one of
  // the two changes. It doesn't look at the value, so it applies even if that is undefined.
  if (increasing && decreasing) return 'Changing';
  // A value of 95 that rises keeps its usual word, as does a value of 60 that falls. Between 70
  // and 90, a change in either direction is reported. Without a value, a change in one direction
  // is not reported at all.
  if (typeof value === 'number' && value < 90 && increasing) return 'Increasing';
  if (typeof value === 'number' && value > 70 && decreasing) return 'Decreasing';
  return HealthScoreHelpers.getOwlGrade(value, tl);
}
