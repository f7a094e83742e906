import type { MoodDimension } from '../../src/core/mood/records';
import { emphasizeFastAnswers, START_SCORE, traitEffects } from '../../src/core/mood/traits';
import { HOUR, type MoodCard, type Timestamp } from '../life';

export interface Mood extends Record<MoodDimension, number> {
  total: number;
  time: number;
}

/**
 * The result of a day's last mood survey, each dimension from 0 to 100. The rules are those of the app, because the app
 * shows this result next to its own. A survey consists of all answers within the same clock hour, such as from 2:00 to
 * 2:59. Hours are counted from `midnight` in the user's time zone, since not all UTC offsets are whole hours.
 */
export function moodOf(cards: readonly MoodCard[], midnight: Timestamp): Mood | undefined {
  const last = cards.at(-1);
  if (!last) return undefined;
  const hourOf = ({ time }: MoodCard) => Math.floor((time - midnight) / HOUR);
  const survey = cards.filter((card) => hourOf(card) === hourOf(last));
  const side = (dimension: MoodDimension) => {
    const score = survey.reduce((score, { trait, yes, velocity, decided }) => {
      const effect = traitEffects.get(trait);
      return effect?.dimension === dimension
        ? score * emphasizeFastAnswers(yes ? effect.yes : effect.no, { velocity, timeToDecide: decided })
        : score;
    }, START_SCORE);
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
