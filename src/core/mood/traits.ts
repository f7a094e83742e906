import { clamp } from '@/core/text/numeric';
import type { MoodDimension, MoodResult } from './records';

/** The factors by which an answer changes the score of its dimension. */
interface Effect {
  yes: number;
  no: number;
}

const POSITIVE: Effect = { yes: 1.2, no: 0.92 };
const NEGATIVE: Effect = { yes: 0.7, no: 1.05 };
const VERY_NEGATIVE: Effect = { yes: 0.7 * 0.8, no: 1.05 };

const TRAITS: [MoodDimension, Effect, string[]][] = [
  ['happiness', POSITIVE, ['Happy', 'Cheerful', 'Celebrating', 'Amused']],
  ['happiness', NEGATIVE, ['Sad', 'Discouraged', 'Lonely', 'Miserable']],
  ['energy', POSITIVE, ['Strong', 'Energized', 'Adventurous', 'Healthy', 'Caffeinated']],
  ['energy', NEGATIVE, ['Sleepy', 'Hungry', 'Sick', 'Drunk']],
  ['energy', VERY_NEGATIVE, ['Tired', 'Exhausted']],
  ['social', POSITIVE, ['Appreciated', 'Friendly', 'Social', 'Loving', 'Romantic']],
  ['social', NEGATIVE, ['Angry', 'Hostile', 'Disappointed', 'Annoyed']],
  [
    'wellness',
    POSITIVE,
    ['Safe', 'Productive', 'Carefree', 'Fashionable', 'Peaceful', 'Wealthy', 'Inspired', 'Confident'],
  ],
  ['wellness', NEGATIVE, ['Nervous', 'Afraid', 'Tense', 'Late', 'Confused', 'Uncertain']],
];

export const traitEffects: ReadonlyMap<string | undefined, Effect & { dimension: MoodDimension }> = new Map(
  TRAITS.flatMap(([dimension, effect, names]) => names.map((name) => [name, { dimension, ...effect }])),
);

/** The score of every dimension before the first answer. */
export const START_SCORE = 65;

const FASTEST_SWIPE = 5;
const SWIPE_WEIGHT = 0.02;
/** Milliseconds. An answer that took longer gets no extra weight, because it shows no clear feeling. */
const HESITATION = 5000;
const DECISION_WEIGHT = 0.03;
/** Milliseconds. If an answer took longer, the user was probably distracted, so the time is ignored. */
const DISTRACTION = 10_000;

const awayFromOne = (factor: number, by: number): number => (factor > 1 ? factor + by : factor - by);

/** Moves the factor further away from 1 for fast swipes and quick answers, so that they count more. */
export function emphasizeFastAnswers(factor: number, { velocity, timeToDecide }: MoodResult): number {
  const speed = Math.min(FASTEST_SWIPE, Math.abs(velocity ?? 0)) || 0;
  const swiped = awayFromOne(factor, (SWIPE_WEIGHT * speed) / FASTEST_SWIPE);
  if (typeof timeToDecide !== 'number' || !(timeToDecide < DISTRACTION)) return swiped;
  const haste = HESITATION - clamp(timeToDecide, 0, HESITATION);
  return awayFromOne(swiped, (DECISION_WEIGHT * haste) / HESITATION);
}
