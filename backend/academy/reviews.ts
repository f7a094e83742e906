/*
 * Makes up sample reviews for a habit from a fixed list of remarks. The random choices are seeded
 * with the habit's id, and `reviewsOf` stores nothing, so callers work the reviews out anew
 * whenever they need them.
 */
import { seededId, seededRandom } from '../life';
import type { Habit } from './habits';

export interface Review {
  id: string;
  rating: number;
  ease: number;
  effect: number;
  description: string;
}

const remarks: readonly [rating: number, text: string][] = [
  [5, 'I didn’t expect much, but I kept it up after the week was over. Put a reminder where you’ll see it.'],
  [5, 'Hardly any effort, and I can see the difference in my data. My partner does it now, too.'],
  [4, 'The first two days were hard. After that it became automatic.'],
  [4, 'It worked best right after something I already do every day.'],
  [4, 'It’s good for me, and it’s free. I just keep forgetting on weekends.'],
  [3, 'I liked it, but I couldn’t see a difference after a week. I’ll try again in the winter.'],
  [2, 'Not for me. I have too much on my mind on workdays.'],
];

/** A habit without reviews, as if it were new. */
const UNTESTED = 'Spend time in Nature';

/** The sample reviews of a habit. */
export function reviewsOf({ id, title, duration }: Habit): Review[] {
  if (title === UNTESTED) return [];
  const chance = seededRandom('reviews', id);
  // Ease and effect start from the remark's rating, so the numbers agree with the text. A habit
  // whose `duration` is above 900 loses one point of ease: a rating of 5 starts from 4 before the
  // random shift. The clamp keeps both within 1 to 5.
  return chance.some(remarks, chance.whole(3, 5)).map(([rating, description], i) => ({
    id: seededId('2020-01-01', 'review', id, i),
    rating,
    ease: Math.max(1, Math.min(5, rating - (duration > 900 ? 1 : 0) + chance.whole(-1, 1))),
    effect: Math.max(1, Math.min(5, rating + chance.whole(-1, 0))),
    description,
  }));
}
