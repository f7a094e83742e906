import type { MoodDimension } from './records';

/** What an answer multiplies its dimension by. */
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

export const traits: ReadonlyMap<string | undefined, Effect & { dimension: MoodDimension }> = new Map(
  TRAITS.flatMap(([dimension, effect, names]) => names.map((name) => [name, { dimension, ...effect }])),
);
