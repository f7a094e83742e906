import { HOUR, type MoodCard } from '../life';

type Side = 'happiness' | 'energy' | 'social' | 'wellness';

/** Traits of the cards, and whether a yes is good news. */
const traits: Record<Side, readonly [good: string, bad: string]> = {
  happiness: ['Happy Cheerful Celebrating Amused', 'Sad Discouraged Lonely Miserable'],
  energy: ['Strong Energized Adventurous Healthy Caffeinated', 'Sleepy Hungry Sick Drunk Tired Exhausted'],
  social: ['Appreciated Friendly Social Loving Romantic', 'Angry Hostile Disappointed Annoyed'],
  wellness: [
    'Safe Productive Carefree Fashionable Peaceful Wealthy Inspired Confident',
    'Nervous Afraid Tense Late Confused Uncertain',
  ],
};

const factors = new Map(
  (Object.keys(traits) as Side[]).flatMap((side) =>
    traits[side].flatMap((words, bad) =>
      words.split(' ').map((trait) => [trait, { side, yes: bad ? 0.7 : 1.2, no: bad ? 1.05 : 0.92 }] as const),
    ),
  ),
);

export interface Mood extends Record<Side, number> {
  total: number;
  time: number;
}

/** What the answers of a day's last survey add up to, each side from 0 to 100. */
export function moodOf(cards: readonly MoodCard[]): Mood | undefined {
  const last = cards.at(-1);
  if (!last) return undefined;
  const survey = cards.filter(({ time }) => last.time - time < HOUR);
  const sides: Record<Side, number> = { happiness: 65, energy: 65, social: 65, wellness: 65 };
  for (const { trait, yes } of survey) {
    const factor = factors.get(trait);
    if (factor) sides[factor.side] = Math.min(100, sides[factor.side] * (yes ? factor.yes : factor.no));
  }
  const total = (1.5 * (sides.happiness + sides.energy) + sides.social + sides.wellness) / 5;
  return { ...sides, total, time: survey[0]?.time ?? last.time };
}
