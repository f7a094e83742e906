import type { Meal } from '@/core/tarrow/records';
import { type DateTime, now, withCurrentOffset } from '@/core/time';
import type { MealSlot } from '../neighbours';

const atHour = (date: DateTime, hour: number): DateTime => withCurrentOffset(date.startOf('day').set('hour', hour));

function usualTime({ date, meal }: MealSlot): DateTime {
  const hour = date.hour();
  if (meal === 'breakfast' && (hour < 9 || hour > 12)) return atHour(date, 9);
  if (meal === 'lunch' && (hour < 12 || hour > 16)) return atHour(date, 12);
  return meal === 'dinner' && hour < 18 ? atHour(date, 20) : date;
}

/** A random number of milliseconds. It keeps items of the same meal from having the same second. */
export const randomMealTimeOffset = (): number =>
  Math.floor(Math.random() * 60) * 1000 + Math.floor(Math.random() * 999);

/** Returns when food without a photo was presumably eaten. */
export function presumedMealTime(slot: MealSlot, delay: number, present = now()): DateTime {
  const usual = usualTime(slot);
  return (usual.isAfter(present) ? present : usual).add(delay, 'milliseconds');
}

export function skippedMealTime({ date, meal }: MealSlot): DateTime {
  if (meal === 'breakfast') return atHour(date, 8);
  return atHour(date, meal === 'dinner' ? 19 : 12);
}

/**
 * Dinner may last past midnight, but the time field always returns a time on the same day. This function moves the time of
 * a dinner to the day on which it is closest to `before`. For example, if 23:50 is changed to 0:20, that is on the next
 * day.
 */
export function correctedMealTime(picked: DateTime, before: DateTime, meal: Meal): DateTime {
  return meal === 'dinner' ? picked.add(Math.round(before.diff(picked, 'day', true)), 'day') : picked;
}
