import type { MoodDimension } from '../../src/core/mood/records';
import { emphasize, START, traits } from '../../src/core/mood/traits';
import { HOUR, type MoodCard } from '../life';

export interface Mood extends Record<MoodDimension, number> {
  total: number;
  time: number;
}

/** What the answers of a day's last survey add up to, each side from 0 to 100. By the app's own rule: both show it. */
export function moodOf(cards: readonly MoodCard[]): Mood | undefined {
  const last = cards.at(-1);
  if (!last) return undefined;
  const survey = cards.filter(({ time }) => last.time - time < HOUR);
  const side = (dimension: MoodDimension) => {
    const score = survey.reduce((score, { trait, yes, velocity, decided }) => {
      const effect = traits.get(trait);
      return effect?.dimension === dimension
        ? score * emphasize(yes ? effect.yes : effect.no, { velocity, timeToDecide: decided })
        : score;
    }, START);
    return Math.min(100, score);
  };
  const sides = {
    happiness: side('happiness'),
    energy: side('energy'),
    social: side('social'),
    wellness: side('wellness'),
  };
  const total = (1.5 * (sides.happiness + sides.energy) + sides.social + sides.wellness) / 5;
  return { ...sides, total, time: survey[0]?.time ?? last.time };
}
