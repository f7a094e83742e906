import { Flux } from '@/core/flux';
import { DateTime } from '@/core/time';
import { outdate, wroteSince } from './freshness';
import { ofSignIn } from './session';

/** Whoever asks for the latest ten misses one as soon as another comes: only what some days hold can vanish. */
const ABOUT_DAYS = /^(.*\/)(?:days|date)\/(\d{4}-\d\d-\d\d)\/(?:(\d{4}-\d\d-\d\d)\/)?[^?]*(.*)$/;

/** No clock on Earth shows a day whose start in UTC is further than this from the time. */
const ANY_CLOCK = 36 * 3_600_000;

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

type Received = { id: string } & Partial<Record<'date' | 'startTime' | 'time' | 'createdTime' | 'endTime', unknown>>;

const memory = ofSignIn(() => ({
  clock: 0,
  /** By person and list, then by id. */
  places: new Map<string, Map<string, Place>>(),
}));

const hasId = (record: Partial<Received> | null): record is Received => typeof record?.id === 'string';

/** Food names its day. Other records have a time, and only the back end knows by which clock it tells their day. */
function daysOf({ date, startTime, time, createdTime, endTime }: Received): Days | undefined {
  if (typeof date === 'string') return { first: Date.parse(date), last: Date.parse(date) };
  const start = startTime ?? time ?? createdTime;
  if (!(start instanceof DateTime)) return undefined;
  const end = endTime instanceof DateTime ? endTime : start;
  return { first: Number(start) - ANY_CLOCK, last: Number(end) + ANY_CLOCK };
}

/**
 * Whatever is known of a record narrows its days down. What contradicts the latest answer is out of date: the record has
 * moved. But one that `lasts` over midnight is found on both days. Its `first` is then after its `last`, so that a question
 * about either of them has to find it.
 */
function narrow(latest: Place, known: Days | undefined, lasts = false): Place {
  if (!known || (!lasts && (known.first > latest.last || known.last < latest.first))) return latest;
  const { first, last, asked } = latest;
  return { first: Math.max(first, known.first), last: Math.min(last, known.last), asked };
}

/**
 * What an answer lacks, though it is about all days on which that may stand, was deleted on another device: the stores let
 * go of it, and the other screens ask again when they show. `asked` is the moment before the question was sent, or 0 for a
 * kept answer: a slow one says nothing about what a newer one has found.
 */
export function noteVanished(address: string, answer: object, asked: number): void {
  const [, person, from, to = from, options] = ABOUT_DAYS.exec(address) ?? [];
  if (!from || !to) return;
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
    const key = `${person}${options} ${name}`;
    const places = held.places.get(key) ?? new Map<string, Place>();
    held.places.set(key, places);
    for (const record of records) {
      const lasts = record.endTime instanceof DateTime;
      const [known, place] = [places.get(record.id), narrow(question, daysOf(record))];
      places.set(record.id, known && known.asked > asked ? narrow(known, place, lasts) : narrow(place, known, lasts));
    }
    return [places];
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
  Flux.letGoEverywhere([...vanished.keys()]);
  // After a write of one's own they ask again in any case.
  if ([...vanished.values()].some((place) => !wroteSince(place.asked))) outdate();
}
