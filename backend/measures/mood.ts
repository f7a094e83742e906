import type { MoodDimension } from '../../src/core/mood/records';
import { emphasize, START, traits } from '../../src/core/mood/traits';
import { HOUR, type MoodCard, type Time } from '../life';

export interface Mood extends Record<MoodDimension, number> {
  total: number;
  time: number;
}

/**
 * What the answers of a day's last survey add up to, each side from 0 to 100. By the app's own rules, as both show it: a
 * survey is what was answered in one hour of the clock. Hours are counted from the person's own `midnight`, since they
 * begin at other minutes in India than in London.
 */
export function moodOf(cards: readonly MoodCard[], midnight: Time): Mood | undefined {
  const last = cards.at(-1);
  if (!last) return undefined;
  const hourOf = ({ time }: MoodCard) => Math.floor((time - midnight) / HOUR);
  const survey = cards.filter((card) => hourOf(card) === hourOf(last));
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
