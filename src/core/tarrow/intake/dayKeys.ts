import type { DateTime } from '@/core/time';

const DAY = 86_400_000;
const MINUTE = 60_000;
const keys = new Map<number, string>();

/** `time.dayKey()`, remembered: answers bring thousands of times of the same few days. */
export function dayKeyOf(time: DateTime): string {
  const day = Math.floor((time.valueOf() + time.utcOffset() * MINUTE) / DAY);
  let key = keys.get(day);
  if (key === undefined) {
    key = time.dayKey();
    keys.set(day, key);
  }
  return key;
}
