import type { Person } from '../account/person';
import type { Backend } from '../backend';
import {
  addDays,
  type Day,
  type DayPlan,
  dayOfId,
  formatUtc,
  HOUR,
  type Night,
  overlapDuration,
  type Span,
  seededId,
  seededRandom,
  type Timestamp,
} from '../life';

export interface NightRecord {
  /**
   * The id of the sleep, if the night is a single sleep that the user has entered. Otherwise two ids joined by a hyphen.
   * The app recognises these by their length, and then knows that the night can't be edited.
   */
  id?: string;
  key: Day;
  date: Day;
  service?: string;
  source?: string;
  duration?: number;
  start_time?: string;
  end_time?: string;
  resting_actual?: number;
  hrv?: { average: number; max: number };
  rhr?: { average: number };
  items?: Stretch[];
  missing?: true;
}

export interface Sleep {
  id: string;
  start_time: string;
  end_time: string;
  service: string;
  source?: string;
  heartrates?: { avg_heartrate: number };
}

interface Stretch extends Sleep {
  /** "InBed" for time in bed, which may include time awake. All other types are sleep. */
  sleep_type: string;
}

/**
 * A stored sleep: one that the user has entered, or their correction of a recorded one. `midnight` is the start of the day
 * in the sleep's id, in the time zone that the user had at the last write. The sleep that was written last has the highest
 * `order`.
 */
type Stored<T> = T & { midnight?: Timestamp; order?: number };

/** One sleep of a day. If two sleeps overlap, the one that the user has entered or corrected last can hide the other. */
interface Layer {
  item: Stretch;
  isEntry: boolean;
  order: number;
  /**
   * How much later the user's midnight is now than when the sleep was written, because their time zone has changed.
   * Undefined for sleeps without a stored `midnight`, such as those that an earlier version of the back end has stored.
   */
  shift?: Timestamp;
}

const moved = ({ start, end }: Span, shift = 0): Span => ({ start: start + shift, end: end + shift });

/**
 * Returns the layer of a sleep. If the user's time zone has changed since they corrected a recorded sleep, the correction
 * keeps its local time, as recorded nights do.
 */
function layerOf({ life }: Person, { midnight, order, ...item }: Stored<Stretch>, isEntry: boolean): Layer {
  const shift = midnight === undefined ? undefined : life.at(dayOfId(item.id), 0) - midnight;
  const layer = { item, isEntry, order: order ?? (isEntry ? 0 : -1), shift };
  if (isEntry || !shift) return layer;
  const { start, end } = moved(spanOf(item), shift);
  return { ...layer, item: { ...item, start_time: formatUtc(start), end_time: formatUtc(end) } };
}

type Recorder = Pick<Sleep, 'service' | 'source'>;

function recorderOf(owner: Person, { predicted }: Night): Recorder {
  if (predicted) return { service: 'predicted' };
  return owner.services.has('oura') ? { service: 'oura' } : { service: 'healthkit', source: 'Watch' };
}

export const spanOf = ({ start_time, end_time }: Sleep): Span => ({
  start: Date.parse(start_time),
  end: Date.parse(end_time),
});
const isAsleep = ({ sleep_type }: Stretch): boolean => sleep_type !== 'InBed';

/**
 * Returns the parts of a recorded night: the time in bed, and the sleep during it, which is interrupted once on some
 * nights.
 */
function stretches(day: Day, night: Night, recorder: Recorder): Stretch[] {
  const { id, start, end, asleep, predicted, restingBpm } = night;
  const awake = end - start - asleep * 1000;
  const chance = seededRandom(id, 'stretches');
  const broken = chance.chance(0.3);
  const from = start + awake * (broken ? 0.4 : 1);
  const wakes = from + (end - from) * chance.between(0.5, 0.75);
  const item = (number: number, from: number, to: number, sleep_type: string) => ({
    id: seededId(day, id, number),
    start_time: formatUtc(from),
    end_time: formatUtc(to),
    ...recorder,
    ...(sleep_type === 'Asleep' && !predicted && { heartrates: { avg_heartrate: restingBpm } }),
    sleep_type,
  });
  if (predicted) return [item(1, start, end, 'Asleep')];
  return [
    item(0, start, end, 'InBed'),
    ...(broken
      ? [item(1, from, wakes, 'Asleep'), item(2, wakes + awake * 0.6, end, 'Asleep')]
      : [item(1, from, end, 'Asleep')]),
    // On some nights the phone has recorded the time in bed, too.
    ...(broken && chance.chance(0.3)
      ? [{ ...item(3, from, end, 'InBed'), service: 'healthkit', source: 'Phone' }]
      : []),
  ];
}

function heartIn({ end, restingBpm }: Night, { hrv }: DayPlan): Pick<NightRecord, 'hrv' | 'rhr'> {
  const asleep = hrv.filter(({ time }) => time <= end);
  const average = Math.round(asleep.reduce((sum, { value }) => sum + value, 0) / asleep.length);
  return {
    hrv: asleep.length ? { average, max: Math.max(...asleep.map(({ value }) => value)) } : undefined,
    rhr: { average: restingBpm },
  };
}

const verdicts = [
  [85, 'A great night. You should feel fully recharged.'],
  [70, 'A good night, with a little room for more.'],
  [55, 'A fair night. An earlier bedtime would help.'],
] as const;

const outOf100 = (points: number): number => Math.round(Math.min(100, Math.max(10, points)));

/** Returns the scores of a night. Values that were not measured have none. */
export function scoreOf(total: number, night: NightRecord) {
  const { duration = 0, hrv, rhr, items = [], start_time = '', end_time = '' } = night;
  const own = items.filter((item) => item.start_time < end_time && item.end_time > start_time);
  const count = (type: string) => own.filter(({ sleep_type }) => sleep_type === type).length;
  return {
    total,
    label: verdicts.find(([least]) => total >= least)?.[1] ?? 'A rough night. Take it easy today.',
    duration_score: outOf100(98 - Math.abs(duration / 3600 - 7.9) * 16),
    ...(rhr && { rhr_score: outOf100(100 - (rhr.average - 48) * 2.2), rhr_value: rhr.average }),
    ...(hrv && {
      hrv_score: outOf100(hrv.average + 22),
      hrv_max_score: outOf100(hrv.max + 15),
      hrv_max_value: Math.round(hrv.max),
    }),
    interruptions: Math.max(0, count('Asleep') - 1),
    sleep: { overlaps: count('InBed') > 1 },
  };
}

/** If the user was awake for longer than this, the next sleep is a nap and not part of the night. */
const AWAKE = 2 * HOUR;

interface Spell extends Span {
  asleep: Timestamp;
}

/**
 * Whether `former` is left out of the day's sleeps, because `later` was written after it and overlapped it at that time. A
 * later change of time zone can move the two over each other or apart, but this makes no difference: after a flight east,
 * an evening nap may overlap the recorded night of the next day, but must not hide it.
 */
function hides({ life }: Person, day: Day, later: Layer, former: Layer): boolean {
  if (!later.isEntry && !former.isEntry) return false;
  const [above, below] = [spanOf(later.item), spanOf(former.item)];
  if (later.isEntry && former.isEntry) return overlapDuration(above, below) > 0;
  const [entry, recorded] = later.isEntry ? [above, below] : [below, above];
  const then = moved(entry, later.shift);
  const stood = later.shift === undefined ? dayOfId(later.item.id) : life.dayAt(then.end);
  return stood === day && overlapDuration(then, recorded) > 0;
}

const entriesOn = ({ written }: Backend, owner: Person, day: Day): Layer[] =>
  written
    .recordsOn<Stored<Sleep & Partial<Stretch>>>(owner, 'sleep', day, [])
    .map((sleep) => layerOf(owner, { sleep_type: 'Asleep', ...sleep }, true));

/** All sleeps of a day: recorded, corrected and entered. */
function layersOn(backend: Backend, owner: Person, day: Day): Layer[] {
  const { night } = owner.life.planOf(day);
  const recorded = night && !night.missing ? stretches(day, night, recorderOf(owner, night)) : [];
  // Contains the recorded sleeps with their corrections. It also contains corrections that an earlier version of the back
  // end has stored as new records.
  const corrected = backend.written.recordsOn<Stored<Stretch>>(owner, 'sleep-stretch', day, recorded);
  return [...corrected.map((item) => layerOf(owner, item, false)), ...entriesOn(backend, owner, day)];
}

/** Returns the sleeps that can be corrected and deleted. They include hidden ones, which another device may still show. */
export const sleepsOn = (backend: Backend, owner: Person, day: Day): Stretch[] =>
  layersOn(backend, owner, day).map(({ item }) => item);

/** Returns the sleeps of a day that no later entry or correction hides. */
function shownOn(backend: Backend, owner: Person, day: Day): Layer[] {
  const layers = layersOn(backend, owner, day);
  if (!layers.some(({ isEntry }) => isEntry)) return layers;
  // Entries of the days before and after count, too: a sleep that ends before midnight may overlap one that ends after it.
  const near = [-1, 1].flatMap((shift) => entriesOn(backend, owner, addDays(day, shift)));
  const visible: Layer[] = [];
  // The latest sleep comes first. Entries that an earlier version of the back end has stored have no `order`. Among these,
  // `reverse` puts the entries of this day first. So if two of them overlap around midnight, each is shown on its own day.
  // Otherwise they would hide each other on both days.
  for (const layer of [...near, ...layers].sort((a, b) => a.order - b.order).reverse())
    if (!visible.some((later) => hides(owner, day, later, layer))) visible.unshift(layer);
  return visible.filter((layer) => !near.includes(layer));
}

/** Returns the longest sleep in a sorted list. Two sleeps with less than `AWAKE` between them count as one. */
function mainSpell(stretches: readonly Stretch[]): Spell | undefined {
  const spells: Spell[] = [];
  for (const { start, end } of stretches.map(spanOf)) {
    const last = spells.at(-1);
    if (last && start - last.end < AWAKE) {
      last.asleep += Math.max(0, end - Math.max(start, last.end));
      last.end = Math.max(last.end, end);
    } else spells.push({ start, end, asleep: end - start });
  }
  return spells.sort((a, b) => b.asleep - a.asleep)[0];
}

/** Returns the points for the length of a sleep, without regard to other measurements. */
const pointsFor = (duration: number): number => 92 - Math.abs(duration / 3600 - 7.9) * 11;

/** The main sleep of a day with all corrections. Its `items` are all sleeps of the day, including naps. */
export function nightOn(backend: Backend, owner: Person, day: Day): { night: NightRecord; score?: number } {
  const plan = owner.life.planOf(day);
  const lived = plan.night?.missing ? undefined : plan.night;
  const shown = shownOn(backend, owner, day);
  const items = shown.map(({ item }) => item).sort((a, b) => Date.parse(a.start_time) - Date.parse(b.start_time));
  const main = mainSpell(items.filter(isAsleep));
  if (!main) return { night: { key: day, date: day, missing: true, ...(items.length && { items }) } };

  const parts = items.filter((item) => overlapDuration(spanOf(item), main));
  const asleep = parts.filter(isAsleep);
  // The app offers to save a predicted night as a single sleep, from its start to its end. This would be wrong for a night
  // that also contains other sleeps.
  const first = asleep.find(({ service }) => service !== 'predicted') ?? asleep[0];
  const isEntry = parts.length === 1 && shown.some(({ item, isEntry }) => isEntry && item === first);
  const measured = lived && overlapDuration(lived, main) ? lived : undefined;
  const duration = Math.round(main.asleep / 1000);
  const score = pointsFor(duration) + (measured ? measured.score - pointsFor(measured.asleep) : 0);
  return {
    night: {
      id: isEntry ? first?.id : `${parts[0]?.id}-${parts.at(-1)?.id}`,
      key: day,
      date: day,
      service: first?.service,
      source: first?.source,
      ...(measured && !measured.predicted && heartIn(measured, plan)),
      duration,
      start_time: formatUtc(Math.min(...parts.map((item) => spanOf(item).start))),
      end_time: formatUtc(Math.max(...parts.map((item) => spanOf(item).end))),
      resting_actual: measured?.restingBpm,
      items,
    },
    score: Math.round(Math.min(97, Math.max(20, score))),
  };
}

/**
 * Returns a prediction of the night, as a phone would derive it from when it lay still. There is one even if no night was
 * recorded.
 */
export function predictedNightOn({ life }: Person, day: Day) {
  const { night } = life.planOf(day);
  if (!night) return undefined;
  const [start_time, end_time] = [formatUtc(night.start), formatUtc(night.end)];
  return {
    key: day,
    start_time,
    end_time,
    duration: Math.round((night.end - night.start) / 1000),
    daytime_sleep: false,
    service: 'predicted',
  };
}
