/*
 * Steps from one meal to its neighbour in the order breakfast, lunch, dinner, moving the date when
 * the step crosses midnight.
 */
import { type DateTime, now } from '@/core/time';

export interface MealSlot {
  date: DateTime;
  meal: string;
}

export function previousMeal({ date, meal }: MealSlot): MealSlot {
  if (meal === 'breakfast') return { date: date.subtract(1, 'day'), meal: 'dinner' };
  if (meal === 'lunch') return { date, meal: 'breakfast' };
  // Any other name gives an empty meal on the same date.
  return { date, meal: meal === 'dinner' ? 'lunch' : '' };
}

/** Returns undefined if it is too early for that meal. */
export function nextMeal({ date, meal }: MealSlot, time = now()): MealSlot | undefined {
  // Holds back today's slots alone: at 9:59 today's lunch is undefined, at 10:00 it is returned.
  const isBefore = (hour: number) => date.isSame(time, 'day') && time.hour() < hour;
  if (meal === 'breakfast') return isBefore(10) ? undefined : { date, meal: 'lunch' };
  if (meal === 'lunch') return isBefore(15) ? undefined : { date, meal: 'dinner' };
  return meal === 'dinner' && date.isBefore(time, 'day') ? { date: date.add(1, 'day'), meal: 'breakfast' } : undefined;
}
