import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now, parseDay } from '@/core/time';
import type { User } from '@/core/user/records';
import { fullAndShortDay } from '../../../backend/life';
import { requestsSettled } from '../localBackend';

export const { full } = fullAndShortDay(now().dayKey());
export const day = parseDay(full) as DateTime;
export const weekStart = day.subtract(6, 'days').dayKey();
export const week = TextUtils.getDayRange(day.subtract(6, 'days'), day);

export type Person = User & { id: string; username: string };
/** A request, and how to read its data from the store. Requests without `read` return data that no store keeps. */
type Fetching = [ask: (me: Person) => unknown, read?: (me: Person) => unknown];
/** Action creators, and the requests that they send. Each request has the name of the function that sends it. */
export type Fetchings = [creators: object, Record<string, Fetching>];

/**
 * For requests that need the id of a record: waits for `ask`, finds a record in what it has loaded, and passes it to
 * `next`.
 */
export async function after<T>(ask: unknown, find: () => T | undefined, next: (found: T) => unknown): Promise<void> {
  await ask;
  await requestsSettled();
  const found = find();
  if (found) await next(found);
}
