import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now, parseDay } from '@/core/time';
import type { User } from '@/core/user/records';
import { fullAndShortDay } from '../../../backend/life';
import { requestsSettled } from '../localBackend';

/** The last day for which the sample account has data of every kind. */
export const { full: dayKeyWithAllData } = fullAndShortDay(now().dayKey());
export const dayWithAllData = parseDay(dayKeyWithAllData) as DateTime;
export const weekStart = dayWithAllData.subtract(6, 'days').dayKey();
export const week = TextUtils.getDayRange(dayWithAllData.subtract(6, 'days'), dayWithAllData);

export type Person = User & { id: string; username: string };
/** A request, and how to read its data from the store. Requests without `read` return data that no store keeps. */
type DataRequest = [ask: (me: Person) => unknown, read?: (me: Person) => unknown];
/** Action creators, and the requests that they send. Each request has the name of the function that sends it. */
export type DataRequests = [creators: object, Record<string, DataRequest>];

/**
 * For requests that need the id of a record. Waits for `ask`, which loads such records. `find` then returns what the next
 * request needs, and `next` sends that request.
 */
export async function requestAfterLoading<T>(
  ask: unknown,
  find: () => T | undefined,
  next: (found: T) => unknown,
): Promise<void> {
  await ask;
  await requestsSettled();
  const found = find();
  if (found) await next(found);
}
