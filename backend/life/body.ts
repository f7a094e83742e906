import { HOUR, MINUTE, type Span, type Timestamp } from './calendar';
import { SAMPLE_DAYS, wrapDaysAgo } from './character';
import type { DayOutline } from './outline';
import { seededRandom } from './seed';
import type { DayPlan, HeartRate, Measurement, Night, Workout } from './types';

/** How fit the person is, from 0 to 1. Fitness rises until `referenceDay`, and then stays the same. */
const fitness = ({ ago }: DayOutline): number => 1 - Math.min(Math.max(ago, 0), SAMPLE_DAYS) / SAMPLE_DAYS;
/** How ill the person is, from 0 to 1. After the cold of `eventful` people, this takes some days to fall to 0. */
function illness({ ago: days, who, events }: DayOutline): number {
  const ago = wrapDaysAgo(days, SAMPLE_DAYS);
  if (who.eventful && ago <= 38 && ago >= 28) return Math.min(1, (ago - 27) / 6);
  return events.story === 'cold' ? 1 : 0;
}

interface Build {
  /** The weight on `referenceDay`, and how much was lost before that day. */
  pounds: number;
  lost: number;
  fatPercent: number;
  /** The resting heart rate at full fitness. */
  rest: number;
}

/** Returns fixed values for `eventful` people, and random ones for others. */
function buildOf({ seed, eventful, active }: DayOutline['who']): Build {
  if (eventful) return { pounds: 139.5, lost: 11, fatPercent: 23.4, rest: 55 };
  const chance = seededRandom(seed, 'build');
  return {
    pounds: chance.between(122, 196),
    lost: chance.between(-5, 9),
    fatPercent: chance.between(15, 29),
    rest: 68 - 12 * active + chance.between(-3, 4),
  };
}

const isKnown = ({ events }: DayOutline): boolean => events.story !== 'gap';

export function nightOf(outline: DayOutline, before: DayOutline | undefined): Night | undefined {
  const { wake, time, id, luck, events, who } = outline;
  const chance = luck('night');
  const forgotten = outline.ago > 14 && chance.chance(0.03);
  if (!before || !isKnown(outline) || forgotten) return undefined;
  const start = before.time(before.bed);
  const end = time(wake);
  const asleep = Math.round((end - start) / 1000 - chance.between(12, 42) * 60);
  const hours = asleep / 3600;
  const score = 92 - Math.abs(hours - 7.9) * 11 - Math.abs(before.bed - 23) * 5 - illness(outline) * 16;
  return {
    id: id('night'),
    start,
    end,
    asleep,
    restingBpm: restingBpmOf(outline),
    score: Math.round(Math.min(97, Math.max(28, score + chance.between(-4, 5)))),
    missing: who.eventful && events.story === 'short',
    predicted: who.eventful && wrapDaysAgo(outline.ago) === 11,
  };
}

function restingBpmOf(outline: DayOutline): number {
  return Math.round(
    buildOf(outline.who).rest +
      5 * (1 - fitness(outline)) +
      9 * illness(outline) +
      outline.luck('rest').between(-1.6, 1.8),
  );
}

export function restingHeartRateOf(outline: DayOutline): Measurement | undefined {
  if (!isKnown(outline) || outline.events.story === 'short') return undefined;
  return { id: outline.id('resting'), time: outline.time(outline.wake), value: restingBpmOf(outline) };
}

/** How far the heart rate rises above the resting one in the middle of a workout. */
const EFFORT: Record<Workout['sport'], number> = { run: 102, ride: 82, gym: 66 };

export function heartRatesOf(
  outline: DayOutline,
  { workouts, trips, night, meditations }: Pick<DayPlan, 'workouts' | 'trips' | 'night' | 'meditations'>,
): HeartRate[] {
  const { wake, bed, time, id, luck, events } = outline;
  if (!isKnown(outline) || events.story === 'short') return [];
  const chance = luck('heart');
  const rest = restingBpmOf(outline);
  const beats: Omit<HeartRate, 'id'>[] = [];
  const add = (at: Timestamp, above: number) => beats.push({ time: at, bpm: Math.round(rest + above) });
  if (night) for (let hour = 0.5; hour < wake; hour += 1) add(time(hour), chance.between(-3, 5));
  const within = (at: Timestamp, spans: readonly Span[]) => spans.find(({ start, end }) => at >= start && at <= end);
  // The watch measures more often around a meditation, during which the heart rate goes down.
  const calm = luck('calm');
  const watched = meditations.map(({ start, end }) => ({
    start: start - 2 * (end - start),
    end: end + 2 * (end - start),
  }));
  for (const { start, end } of watched)
    for (let at = start; at < Math.min(end, time(bed)); at += (end - start) / 20) {
      const fromMiddle = Math.abs((at - start) / (end - start) - 0.55);
      const awake = at > time(wake) ? 3 + 20 * Math.min(1, fromMiddle * 4) : 5;
      if (!within(at, workouts)) add(Math.round(at / 1000) * 1000, awake + calm.between(-2, 2));
    }
  for (let hour = wake + 0.1; hour < bed; hour += chance.between(0.35, 0.65)) {
    const at = time(hour);
    if (!within(at, workouts) && !within(at, watched))
      add(at, within(at, trips) ? chance.between(24, 42) : chance.between(6, 27));
  }
  for (const { sport, start, end, trip } of workouts)
    for (let at = start + MINUTE; at < end; at += 2 * MINUTE) {
      const warm = Math.min(1, 0.4 + (at - start) / (16 * MINUTE));
      add(at, EFFORT[sport] * (trip?.activity === 'walking' ? 0.66 : 1) * warm + chance.between(-5, 7));
    }
  return beats.sort((a, b) => a.time - b.time).map((beat, i) => ({ id: id('beat', i), ...beat }));
}

export function hrvOf(outline: DayOutline): Measurement[] {
  const { wake, time, id, luck, events } = outline;
  if (!isKnown(outline) || events.story === 'short') return [];
  const chance = luck('hrv');
  const usual = 52 + 12 * fitness(outline) - 20 * illness(outline) + chance.between(-6, 6);
  return [1.4, 3.2, 5.1, wake + 0.2, 21.3].map((hour, i) => ({
    id: id('hrv', i),
    time: time(hour),
    value: Math.round((usual + chance.between(-9, 9)) * 10) / 10,
  }));
}

/**
 * Returns the weight in pounds. It changes steadily until `referenceDay`, with a slow wave over the months, and by chance
 * from day to day.
 */
export function weightOf(outline: DayOutline): Measurement | undefined {
  const { ago, wake, time, id, luck, events, who } = outline;
  const chance = luck('weight');
  const weighs = events.story === 'full' || (['work', 'weekend'].includes(events.story) && chance.chance(0.6));
  if (!weighs) return undefined;
  const build = buildOf(who);
  const pounds =
    build.pounds + build.lost * (1 - fitness(outline)) + 1.3 * Math.sin(ago / 31) + chance.between(-0.8, 0.8);
  return { id: id('weight'), time: time(wake + 0.15), value: Math.round(pounds * 10) / 10 };
}

/** Returns the body fat, which the scale measures together with the weight. */
export function bodyfatOf({ id, luck, who }: DayOutline, { weight }: Pick<DayPlan, 'weight'>): Measurement | undefined {
  if (!weight) return undefined;
  const { pounds, fatPercent } = buildOf(who);
  const percent = fatPercent + (weight.value - pounds) * 0.42 + luck('bodyfat').between(-0.3, 0.3);
  return { id: id('bodyfat'), time: weight.time, value: Math.round(percent * 10) / 10 };
}

/** Days before `referenceDay` with an elevated and with a high blood pressure. */
const TENSE: Record<number, number> = { 12: 131, 15: 146 };

/** Returns the systolic blood pressure, measured after waking up on every third day. */
export function bloodPressureOf(
  outline: DayOutline,
  { restingBpm }: Pick<DayPlan, 'restingBpm'>,
): Measurement | undefined {
  if (!restingBpm || (outline.ago % 3 && outline.events.story !== 'full')) return undefined;
  const usual = Math.round(84 + 0.58 * restingBpm.value + outline.luck('pressure').between(-4, 4));
  const value = (outline.who.eventful && TENSE[wrapDaysAgo(outline.ago)]) || usual;
  return { id: outline.id('pressure'), time: restingBpm.time, value };
}

/**
 * Whether the person wears a glucose sensor. Only `eventful` people do: from 13 days before `referenceDay` on, and for two
 * weeks about half a year earlier.
 */
const wearsSensor = ({ ago, who, events }: DayOutline): boolean =>
  who.eventful && events.story !== 'gap' && (ago <= 13 || (ago >= 160 && ago <= 173));

/** By how much a dish raises glucose, in mg/dL. */
function peakAfter(dish: string): number {
  if (/pasta|pizza|sushi|smoothie/.test(dish)) return 66;
  if (/rice|oatmeal|potatoes/.test(dish)) return 40;
  return /sandwich|toast|granola|stir-fry|soup/.test(dish) ? 23 : 9;
}

/** Returns a glucose value for every ten minutes. */
function sensorReadings({ wake, bed, time, id, luck }: DayOutline, meals: DayPlan['meals']): Measurement[] {
  const chance = luck('glucose');
  const eaten = meals.filter(({ skipped }) => !skipped);
  return Array.from({ length: Math.floor(6 * (bed - wake)) }, (_, i) => {
    const at = time(wake + i / 6);
    const rise = eaten.reduce((sum, meal) => {
      const progress = Math.max(0, (at - meal.time) / HOUR / 0.75);
      return sum + peakAfter(meal.dish) * (progress * Math.exp(1 - progress)) ** 3;
    }, 0);
    return {
      id: id('glucose', i),
      time: at,
      value: Math.round(91 + rise + 2 * Math.sin(i / 3) + chance.between(-1, 1)),
    };
  });
}

/**
 * Returns the glucose values of a day. On the `full` and the `short` sample day (see `fullAndShortDay`) there are only a
 * few, as from a blood glucose meter instead of a sensor.
 */
export function glucoseOf(
  outline: DayOutline,
  { meals, workouts }: Pick<DayPlan, 'meals' | 'workouts'>,
): Measurement[] {
  const { wake, bed, time, id, luck, events } = outline;
  if (!wearsSensor(outline)) return [];
  if (events.story !== 'short' && events.story !== 'full') return sensorReadings(outline, meals);
  const chance = luck('glucose');
  const count = events.story === 'short' ? 3 : 12;
  return Array.from({ length: count }, (_, i) => {
    const at = time(wake + ((bed - wake - 0.4) * (i + 0.3)) / count);
    const eaten = meals
      .filter(({ skipped }) => !skipped)
      .map((meal) => (at - meal.time) / HOUR)
      .filter((hours) => hours > 0 && hours < 3);
    const rise = eaten.reduce((sum, hours) => sum + 68 * hours * Math.exp(1 - hours / 0.8), 0);
    const moved = workouts.some(({ end }) => at > end && at - end < HOUR) ? 9 : 0;
    return { id: id('glucose', i), time: at, value: Math.round(86 + rise - moved + chance.between(-5, 6)) };
  });
}

export function ketonesOf(outline: DayOutline): Measurement[] {
  const { time, id, luck, events, wake } = outline;
  if (!wearsSensor(outline)) return [];
  const chance = luck('ketones');
  const hours =
    events.story === 'short' ? [wake + 1, 16.5] : events.story !== 'full' && chance.chance(0.4) ? [wake + 0.7] : [];
  return hours.map((hour, i) => ({
    id: id('ketones', i),
    time: time(hour),
    value: Math.round(chance.between(0.3, 1.1) * 10) / 10,
  }));
}
