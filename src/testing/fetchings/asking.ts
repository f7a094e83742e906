import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now, parseDay } from '@/core/time';
import type { User } from '@/core/user/records';
import { sampleDays } from '../../../backend/life';
import { requestsSettled } from '../localBackend';

export const { full } = sampleDays(now().dayKey());
export const day = parseDay(full) as DateTime;
export const from = day.subtract(6, 'days').dayKey();
export const week = TextUtils.getDayRange(day.subtract(6, 'days'), day);

export type Person = User & { id: string; username: string };
/** A request, and what the store then knows. No store keeps the answers of those without `read`. */
type Fetching = [ask: (me: Person) => unknown, read?: (me: Person) => unknown];
/** The requests of one set of creators, by their names. */
export type Fetchings = [creators: object, Record<string, Fetching>];

/** Requests about one record need one: these find it first. */
export async function after<T>(ask: unknown, find: () => T | undefined, next: (found: T) => unknown): Promise<void> {
  await ask;
  await requestsSettled();
  const found = find();
  if (found) await next(found);
}
