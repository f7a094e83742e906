/*
 * Turns scores into letter grades and words, and changes in a score into phrases. Grades come from
 * lists of steps ordered from high to low, where the first step that holds wins; a strict user
 * gets a different list. Phrases come from a table keyed by category, with the sign of the change
 * and the wanted length choosing among them.
 */
import type { ScoreDiff } from '@/core/insights/records';
import { createLookupTable } from '@/core/text/tables/lookupTable';

type Score = number | null | undefined;

/**
 * The order within a list matters: a lower bound placed before a higher one would hide it.
 */
interface Step {
  holds: (score: number) => boolean;
  grade: string;
}
/**
 * `from` includes its bound and `above` doesn't: 90 is an A, but 88 is a B and only something like
 * 88.5 is a B+.
 */
const from = (bound: number, grade: string): Step => ({ holds: (score) => score >= bound, grade });
const above = (bound: number, grade: string): Step => ({ holds: (score) => score > bound, grade });
/** Returns the first grade whose condition holds. */
const find = (steps: readonly Step[], score: number) => steps.find(({ holds }) => holds(score))?.grade;

const LETTERS = [
  above(96, 'A+'),
  from(90, 'A'),
  above(88, 'B+'),
  from(80, 'B'),
  above(76, 'C+'),
  above(50, 'C'),
  above(20, 'D'),
  above(5, 'F'),
];

/**
 * Splits the scale more finely, with minus grades: 72 isn't above 73 but reaches 70, so it is a
 * C-, where the normal list gives a C.
 */
const STRICT_LETTERS = [
  from(99, 'A+'),
  above(93, 'A'),
  from(90, 'A-'),
  above(88, 'B+'),
  above(84, 'B'),
  from(80, 'B-'),
  above(76, 'C+'),
  above(73, 'C'),
  from(70, 'C-'),
  above(65, 'D+'),
  above(62, 'D'),
  from(60, 'D-'),
  above(30, 'F'),
  above(10, 'T'),
  above(0, '0'),
];

/** `strict` is for users who asked to be graded hard: see `UserHelpers.hasStrictGrades`. */
export const getScoreGrade = (score: Score, strict: boolean): string =>
  find(strict ? STRICT_LETTERS : LETTERS, score ?? 0) ?? '?';

/**
 * Both word scales share these, so they differ only for scores of 71 or less.
 */
const GOOD_WORDS = [above(96, 'Perfect'), above(88, 'Excellent'), above(80, 'Great'), above(71, 'Good')];
const WORDS = [...GOOD_WORDS, above(65, 'Average'), above(30, 'Not Ideal'), above(0, 'Unhealthy')];
const STRICT_WORDS = [
  ...GOOD_WORDS,
  above(68, 'Acceptable'),
  above(60, 'Not Great'),
  above(30, 'Unhealthy'),
  above(0, 'Very unhealthy'),
];

export function getOwlGrade(score: Score, strict: boolean): string {
  // Catches 0 along with null and undefined. Only a negative score gets past this and then matches
  // no step.
  if (!score) return 'Unknown';
  return find(strict ? STRICT_WORDS : WORDS, score) ?? 'Missing';
}

type Phrase = string | readonly [long: string, short: string];

/**
 * The first phrase is for an improvement, not for a larger amount: a positive delta for `alcohol`
 * reads "drunk less alcohol". A phrase given as a single string serves for both lengths.
 */
const CHANGES = createLookupTable<readonly [better: Phrase, worse: Phrase]>({
  meditation: ['meditated more', 'been meditating less'],
  heart_hrv: ['had higher HRV', 'had lower HRV'],
  stress: ['had less stress', ['had more stress', 'more stress']],
  heart_resting: ['been more rested', 'gotten less rest'],
  sleep_duration: ['slept longer', 'slept less'],
  weight_delta: ['lost weight', 'gained weight'],
  activity_steps: [
    ['been walking more', 'walked more'],
    ['been walking less', 'walked less'],
  ],
  activity_workouts: [['been exercising more', 'exercised more'], 'worked out less'],
  digital_focus: ['been more focused', 'been less productive'],
  sleep_tracked: ['tracked more sleep', 'missed some sleep data'],
  readiness: ['been more recovered', 'had lower readiness'],
  vo2max: ['had higher VO₂ Max', 'had lower VO₂ Max'],
  mood_energy: ['had more energy', 'been less energetic'],
  alcohol: ['drunk less alcohol', 'had more alcohol'],
  protein: ['eaten more protein', 'had less protein'],
  sugar: ['had less sugar', 'had more sugar'],
  caffeine: ['balanced caffeine', 'had more caffeine'],
});

/** Returns the end of a sentence that begins with "You have". */
export function getDiffText(diff: ScoreDiff | null | undefined, short?: boolean): string {
  const phrases = CHANGES.get(diff?.category);
  if (!phrases) return '';
  // A delta that is 0 or absent counts as worse, since only a positive one picks the first phrase.
  const phrase = phrases[(diff?.delta ?? 0) > 0 ? 0 : 1];
  return typeof phrase === 'string' ? phrase : phrase[short ? 1 : 0];
}
