import type { Meal } from '@/core/tarrow/records';
import { type DateTime, now } from '@/core/time';

export interface Slot {
  meal: Meal;
  /** Any time of the day that the meal belongs to. */
  date: DateTime;
}

/**
 * Hours of the day. Dinner begins at `evening`. Food eaten before `morning` still belongs to the dinner of the day before.
 */
const RULES = {
  camera: { morning: 3, evening: 17 },
  typed: { morning: 4, evening: 17 },
  library: { morning: 0, evening: 16 },
};

/** Returns the meal that food eaten at this time most likely belongs to. It depends on how the food is logged. */
export function calculateMeal(way: keyof typeof RULES, time = now()): Slot {
  const { morning, evening } = RULES[way];
  const hour = time.hour();
  if (hour < morning) return { meal: 'dinner', date: time.subtract(1, 'day') };
  if (hour < 12) return { meal: 'breakfast', date: time };
  return { meal: hour < evening ? 'lunch' : 'dinner', date: time };
}
