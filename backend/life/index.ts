import { addDays, type Day, dayAt, weekdayOf } from './calendar';
import type { Life, Plan } from './types';

export * from './calendar';
export { dayOfId, dice, idOf } from './seed';
export type * from './types';

/** What the sample life is about; `undefined` for people without data. */
export interface Character {
  seed: string;
}

/**
 * The two days that every screen of a day can be tried on: a full one, the last weekday before today,
 * and a short one, the Sunday before it.
 */
export function sampleDays(today: Day): { full: Day; short: Day } {
  let full = addDays(today, -1);
  while (weekdayOf(full) > 4) full = addDays(full, -1);
  return { full, short: addDays(full, -1 - weekdayOf(full)) };
}

const nothing = (day: Day): Plan => ({
  day,
  story: 'gap',
  night: undefined,
  stays: [],
  ways: [],
  workouts: [],
  meals: [],
  meditations: [],
  moods: [],
  apps: [],
  steps: [],
  stepCount: 0,
  heart: [],
  hrv: [],
  restingBpm: undefined,
  glucose: [],
  ketones: [],
  weight: undefined,
  songs: [],
  weather: [],
});

/** A person's life. `offset` is the clock's offset in minutes east of UTC, and may change. */
export function createLife(character: Character | undefined, now: () => number, offset: () => number): Life {
  const today = () => dayAt(now(), offset());
  const first = character ? addDays(today(), -419) : today();
  return { first, today, now, offset, planOf: nothing };
}
