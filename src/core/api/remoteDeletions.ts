import { Flux } from '@/core/flux';
import { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { currentUser } from './currentUser';
import { hasWriteSince, invalidate, nextSequence } from './freshness';
import { perSession } from './session';
import { buildUrl, encode, path } from './url';

/**
 * Whoever asks for the latest ten misses one as soon as another comes: only what some days hold can vanish. What `fast`
 * leaves out are no records.
 */
const ABOUT_DAYS = /^(.*\/)(?:days|date)\/(\d{4}-\d\d-\d\d)\/(?:(\d{4}-\d\d-\d\d)\/)?[^?]*(?:\?fast=true)?(.*)$/;

/** The list in which a whole day brings what other questions, or the answers to writes, name otherwise. */
const DAY_LISTS = new Map([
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
/** The same for a new workout, by its type. */
const SPORT_LISTS = new Map([
  ['Running', 'runs'],
  ['Cycling', 'bikes'],
]);
/** What lasts over midnight comes with each of its days in these lists, and with the first in others. */
const ON_EACH_DAY = new Set(['visits', 'goals', 'runs', 'bikes', 'workouts']);

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Days, as the times at which they start in UTC. */
interface Days {
  first: number;
  last: number;
}

/** The days on one of which a record stands, as far as the answers tell. */
interface Place extends Days {
  /** The moment before the latest question that found it there. */
  asked: number;
}

type Received = { id: string; workoutType?: string } & Partial<
  Record<'date' | 'startTime' | 'time' | 'createdTime' | 'endTime', unknown>
>;

const memory = perSession(() => ({
  clock: new Date().getTimezoneOffset(),
  /** By person and list, then by id. */
  places: new Map<string, Map<string, Place>>(),
}));

const hasId = (record: unknown): record is Received => typeof (record as Partial<Received> | null)?.id === 'string';

const ownData = (): string => buildUrl(settings.apiBase, path`data/user/${currentUser.getId()}`);

/**
 * How far ahead of UTC the clock may be by which the back end tells a person's days. One's own is this device's, or the one
 * that the back end still knows: after a journey, once the clocks have changed, and where a zone is half an hour off. The
 * website tells of people by their names.
 */
function clocksOf(person: string): [least: number, most: number] {
  const isOwn = person === ownData() || person.endsWith(`/${encode(currentUser.getUsername() ?? '')}/ai/`);
  if (!isOwn) return [-12 * HOUR, 14 * HOUR];
  const device = -new Date().getTimezoneOffset() / 60;
  const known = currentUser.getUtcOffset() ?? device;
  return [Math.min(device, known) * HOUR, Math.max(device, known) * HOUR];
}

const dayAt = (time: number, clock: number): number => Math.floor((time + clock) / DAY) * DAY;

/** Food names its day, other records have a time. */
function daysOf(record: Received, name: string, [least, most]: [number, number]): Days | undefined {
  const { date, startTime, time, createdTime, endTime } = record;
  if (typeof date === 'string') return { first: Date.parse(date), last: Date.parse(date) };
  const start = startTime ?? time ?? createdTime;
  if (!(start instanceof DateTime)) return undefined;
  const begin = Number(start);
  // What ends at midnight has no part in the new day.
  const end = ON_EACH_DAY.has(name) && endTime instanceof DateTime ? Math.max(begin, Number(endTime) - 1) : begin;
  return { first: dayAt(end, least), last: dayAt(begin, most) };
}

/**
 * Whatever is known of a record narrows its days down. What contradicts the latest answer is out of date: the record has
 * moved. But a visit over midnight is found on both days. Its `first` is then after its `last`, so that a question about
 * either of them has to find it.
 */
function narrow(latest: Place, known: Days | undefined, name: string): Place {
  if (!known || (!ON_EACH_DAY.has(name) && (known.first > latest.last || known.last < latest.first))) return latest;
  const { first, last, asked } = latest;
  return { first: Math.max(first, known.first), last: Math.min(last, known.last), asked };
}

/** Remembers where an answer has found records of a person. Gives where all of that list stand. */
function noteFound(person: string, name: string, records: readonly Received[], question: Place): Map<string, Place> {
  const { places } = memory();
  const key = `${person} ${name}`;
  const list = places.get(key) ?? new Map<string, Place>();
  places.set(key, list);
  const clocks = clocksOf(person);
  for (const record of records) {
    const [known, place] = [list.get(record.id), narrow(question, daysOf(record, name, clocks), name)];
    list.set(
      record.id,
      known && known.asked > question.asked ? narrow(known, place, name) : narrow(place, known, name),
    );
  }
  return list;
}

/** The answer to a write tells of a new record of one's own, as the next question about its day would. */
export function trackCreatedRecords(answer: object): void {
  const question: Place = { first: -Infinity, last: Infinity, asked: nextSequence() };
  for (const [name, record] of Object.entries(answer)) {
    const list = DAY_LISTS.get(name);
    if (list && hasId(record))
      noteFound(ownData(), SPORT_LISTS.get(record.workoutType ?? '') ?? list, [record], question);
  }
}

/**
 * What an answer lacks, though it is about all days on which that may stand, was deleted on another device: the stores let
 * go of it, and the other screens ask again when they show. `asked` is the moment before the question was sent, or 0 for a
 * kept answer: a slow one says nothing about what a newer one has found.
 */
export function detectRemoteDeletions(address: string, answer: object, asked: number): void {
  const [, person, from, to = from, options] = ABOUT_DAYS.exec(address) ?? [];
  if (!person || !from || !to) return;
  const question: Place = { first: Date.parse(from), last: Date.parse(to), asked };
  const held = memory();
  // A journey or summer time moves records to other days. The app then starts anew, but not always at once.
  const clock = new Date().getTimezoneOffset();
  if (held.clock !== clock) held.places.clear();
  held.clock = clock;

  const lists = Object.entries(answer).flatMap(([name, list]) => {
    const records = Array.isArray(list) ? list.filter(hasId) : [];
    // Sums of days stand under the same name as what they sum up.
    if (!Array.isArray(list) || (list.length && !records.length)) return [];
    return [noteFound(person + options, DAY_LISTS.get(name) ?? name, records, question)];
  });
  const vanished = new Map<string, Place>();
  for (const places of lists)
    places.forEach((place, id) => {
      if (place.asked >= asked || place.first < question.first || place.last > question.last) return;
      // Some answers list body fat among the weights, others beside them.
      if (lists.some((others) => others.get(id)?.asked === asked)) return;
      places.delete(id);
      vanished.set(id, place);
    });
  if (!vanished.size) return;
  Flux.removeDeletedEverywhere([...vanished.keys()]);
  // After a write of one's own they ask again in any case.
  if ([...vanished.values()].some((place) => !hasWriteSince(place.asked))) invalidate();
}
