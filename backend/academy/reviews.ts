import { dice, idOf } from '../life';
import type { Habit } from './habits';

export interface Review {
  id: string;
  rating: number;
  ease: number;
  effect: number;
  description: string;
}

const remarks: readonly [rating: number, text: string][] = [
  [5, 'I did not expect much and kept it after the week was over. Put a reminder where you see it.'],
  [5, 'Small effort, clear effect in my data. My partner does it now, too.'],
  [4, 'The first two days were hard. From the third on it went by itself.'],
  [4, 'Worked best when I did it right after something that I do anyway.'],
  [4, 'Good for me, and it costs nothing. I forget it on weekends.'],
  [3, 'I liked it, but could not see a difference after a week. Will try again in winter.'],
  [2, 'Not for me: too much to think of on working days.'],
];

/** So new that nobody has said anything about it yet. */
const UNTESTED = 'Spend time in Nature';

/** What members who have tried a habit say about it. */
export function reviewsOf({ id, title, duration }: Habit): Review[] {
  if (title === UNTESTED) return [];
  const chance = dice('reviews', id);
  return chance.some(remarks, chance.whole(3, 5)).map(([rating, description], i) => ({
    id: idOf('2020-01-01', 'review', id, i),
    rating,
    ease: Math.max(1, Math.min(5, rating - (duration > 900 ? 1 : 0) + chance.whole(-1, 1))),
    effect: Math.max(1, Math.min(5, rating + chance.whole(-1, 0))),
    description,
  }));
}
