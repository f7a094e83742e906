import { Flux } from '@/core/flux';
import { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { currentUser } from './currentUser';
import { hasWriteSince, invalidate, nextSequence } from './freshness';
import { memoizePerSession } from './session';
import { buildUrl, encode, path } from './url';

/**
 * Matches the URLs of requests for certain days. Only their responses can show that a record was deleted: a list of the
 * latest ten also loses a record when a new one is added. URLs with and without `fast=true` are treated alike. With it,
 * responses lack most heart rates, but these are in groups without ids, so none of them seems to be deleted.
 */
const DAYS_URL = /^(.*\/)(?:days|date)\/(\d{4}-\d\d-\d\d)\/(?:(\d{4}-\d\d-\d\d)\/)?[^?]*(?:\?fast=true)?(.*)$/;

/**
 * The response for a whole day contains lists such as "weights". Other responses use other names for the same list, and
 * responses to writes contain a single record, such as "weight". This maps their names to the name of the list.
 */
const LIST_NAMES = new Map([
  ['weight', 'weights'],
  ['bodyfat', 'weights'],
  ['mindfulSession', 'mindfulness'],
  ['session', 'mindfulness'],
  ['workout', 'workouts'],
  ['gymWorkouts', 'workouts'],
  ['runningWorkouts', 'runs'],
  ['bikingWorkouts', 'bikes'],
  ['symptoms', 'symptoms'],
  ['injury', 'injuries'],
  ['food_item', 'foodItems'],
  ['goal', 'goals'],
]);
/**
 * When the user enters a workout, its type decides which list contains it from then on. Types that are missing here belong
 * to the list "workouts".
 */
const SPORT_LIST_NAMES = new Map([
  ['Running', 'runs'],
  ['Cycling', 'bikes'],
]);
/**
 * A record may last for several days, such as a visit that ends after midnight. These lists contain it on every one of its
 * days. All other lists contain it only on its first day.
 */
const LISTED_ON_EACH_DAY = new Set(['visits', 'goals', 'runs', 'bikes', 'workouts']);

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** The first and the last day of a range, each as the time at which the day starts in UTC. */
interface DayRange {
  first: number;
  last: number;
}

/** The days to which a record may belong, as far as the responses tell. */
interface KnownDays extends DayRange {
  /** The sequence number of the latest request that has found the record. */
  sequence: number;
}

type Received = { id: string; workoutType?: string } & Partial<
  Record<'date' | 'startTime' | 'time' | 'createdTime' | 'endTime', unknown>
>;

const getState = memoizePerSession(() => ({
  timezoneOffset: new Date().getTimezoneOffset(),
  /** The days to which each record may belong. The outer keys are owner and list, and the inner keys are record ids. */
  records: new Map<string, Map<string, KnownDays>>(),
}));

const hasId = (record: unknown): record is Received => typeof (record as Partial<Received> | null)?.id === 'string';

const ownDataUrl = (): string => buildUrl(settings.apiBase, path`data/user/${currentUser.getId()}`);

/**
 * Returns the lowest and highest UTC offset, in milliseconds, that the back end may use to decide which day an owner's
 * record belongs to. For the viewer's own records these are the device's offset and the one that the back end knows. They
 * differ for a while after a journey, and after a change to or from daylight saving time. In India (UTC+5:30) they always
 * differ, because the app only sends whole hours.
 */
function utcOffsetsOf(ownerUrl: string): [least: number, most: number] {
  // URLs of the website contain the username in place of the id.
  const isOwn = ownerUrl === ownDataUrl() || ownerUrl.endsWith(`/${encode(currentUser.getUsername() ?? '')}/ai/`);
  if (!isOwn) return [-12 * HOUR, 14 * HOUR];
  const device = -new Date().getTimezoneOffset() / 60;
  const known = currentUser.getUtcOffset() ?? device;
  return [Math.min(device, known) * HOUR, Math.max(device, known) * HOUR];
}

const dayAt = (time: number, utcOffset: number): number => Math.floor((time + utcOffset) / DAY) * DAY;

/**
 * Returns the days to which a record may belong according to its own date or time. Food records have a date, all others a
 * time.
 */
function daysOf(record: Received, listName: string, [least, most]: [number, number]): DayRange | undefined {
  const { date, startTime, time, createdTime, endTime } = record;
  if (typeof date === 'string') return { first: Date.parse(date), last: Date.parse(date) };
  const start = startTime ?? time ?? createdTime;
  if (!(start instanceof DateTime)) return undefined;
  const begin = Number(start);
  // A record that ends at midnight is not part of the next day.
  const end =
    LISTED_ON_EACH_DAY.has(listName) && endTime instanceof DateTime ? Math.max(begin, Number(endTime) - 1) : begin;
  return { first: dayAt(end, least), last: dayAt(begin, most) };
}

/**
 * Combines what two sources tell about the days of a record: it can only belong to a day that both allow. If the sources
 * contradict each other, the record was moved to another day, and only `latest` counts.
 *
 * The lists of `LISTED_ON_EACH_DAY` contain a visit from Monday to Tuesday on both days. Its `first` is therefore Tuesday,
 * the later day, and its `last` is Monday. A response should contain a record if the requested days begin on `first` or
 * earlier, and end on `last` or later. This is true for a response for Monday alone, and also for Tuesday alone.
 */
function narrow(latest: KnownDays, known: DayRange | undefined, listName: string): KnownDays {
  if (!known || (!LISTED_ON_EACH_DAY.has(listName) && (known.first > latest.last || known.last < latest.first)))
    return latest;
  const { first, last, sequence } = latest;
  return { first: Math.max(first, known.first), last: Math.min(last, known.last), sequence };
}

/** Remembers the records that a response contains. Returns all known records of the same owner and list. */
function trackFound(
  ownerUrl: string,
  listName: string,
  received: readonly Received[],
  requested: KnownDays,
): Map<string, KnownDays> {
  const { records } = getState();
  const key = `${ownerUrl} ${listName}`;
  const list = records.get(key) ?? new Map<string, KnownDays>();
  records.set(key, list);
  const utcOffsets = utcOffsetsOf(ownerUrl);
  for (const record of received) {
    const [known, days] = [list.get(record.id), narrow(requested, daysOf(record, listName, utcOffsets), listName)];
    list.set(
      record.id,
      known && known.sequence > requested.sequence ? narrow(known, days, listName) : narrow(days, known, listName),
    );
  }
  return list;
}

/**
 * Remembers the new record that the response to a write contains. If a later response for the record's day lacks it, the
 * record was deleted on another device.
 */
export function trackCreatedRecords(response: object): void {
  const requested: KnownDays = { first: -Infinity, last: Infinity, sequence: nextSequence() };
  for (const [listName, record] of Object.entries(response)) {
    const list = LIST_NAMES.get(listName);
    if (list && hasId(record))
      trackFound(ownDataUrl(), SPORT_LIST_NAMES.get(record.workoutType ?? '') ?? list, [record], requested);
  }
}

/**
 * Finds the known records that a response lacks although it covers all days to which they may belong. They were deleted on
 * another device: they are removed from the stores, and other screens refetch when they are focused. `sequence` is the
 * number of the request, or 0 for a cached response, so that a slow response can't remove what a newer one has found.
 */
export function detectRemoteDeletions(address: string, response: object, sequence: number): void {
  const [, ownerUrl, from, to = from, options] = DAYS_URL.exec(address) ?? [];
  if (!ownerUrl || !from || !to) return;
  const requested: KnownDays = { first: Date.parse(from), last: Date.parse(to), sequence };
  const state = getState();
  // After a change of the UTC offset, records belong to other days, so what is known about their days is discarded. The app
  // reloads after such a change, but not always at once.
  const timezoneOffset = new Date().getTimezoneOffset();
  if (state.timezoneOffset !== timezoneOffset) state.records.clear();
  state.timezoneOffset = timezoneOffset;

  const lists = Object.entries(response).flatMap(([name, list]) => {
    const received = Array.isArray(list) ? list.filter(hasId) : [];
    // Skips lists of daily totals, which have no ids. Some have the same name as a list of records, such as "steps", so all
    // known records of that list would seem to be deleted.
    if (!Array.isArray(list) || (list.length && !received.length)) return [];
    return [trackFound(ownerUrl + options, LIST_NAMES.get(name) ?? name, received, requested)];
  });
  const deleted = new Map<string, KnownDays>();
  for (const records of lists)
    records.forEach((days, id) => {
      if (days.sequence >= sequence || days.first < requested.first || days.last > requested.last) return;
      // A record that this response contains in another list was not deleted. Some responses list body fat records among
      // the weights, others in a list of their own.
      if (lists.some((others) => others.get(id)?.sequence === sequence)) return;
      records.delete(id);
      deleted.set(id, days);
    });
  if (!deleted.size) return;
  Flux.removeDeletedEverywhere([...deleted.keys()]);
  // Invalidates all responses, so that the screens refetch. This isn't needed if that has already happened since the
  // deleted records were last received.
  if ([...deleted.values()].some((days) => !hasWriteSince(days.sequence))) invalidate();
}
