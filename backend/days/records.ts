/*
 * Turns the plan of a day into the records that the routes send, with times in UTC and the field
 * names of the responses. A caller asks for a day, gets a set of functions over one shared plan
 * and calls those it needs, so the other lists are never built. Water and weather come straight
 * from the plan, while the other lists pass through `written.recordsOn`. The heart rate range of a
 * span and the steps of a day are worked out separately.
 */
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Day, type DayPlan, formatUtc, type HeartRate, type Measurement, type Span, seededRandom } from '../life';
import type { RecordKind } from '../written';

const beatOf = ({ id, time, bpm }: HeartRate) => ({ id, time: formatUtc(time), bpm, service: 'healthkit' });

/** Returns the lowest and the highest heart rate during a workout or a meditation, or undefined if none was measured. */
export function heartRatesDuring({ heart }: DayPlan, { start, end }: Span) {
  // Both ends of the span count. `filter` makes a new array, so sorting by rate leaves the order
  // of the plan's own beats as it was. Beats of 90, 60 and 120 give 60 as the lowest, 120 as the
  // highest and a count of 3.
  const beats = heart.filter(({ time }) => time >= start && time <= end).sort((a, b) => a.bpm - b.bpm);
  const [least, most] = [beats[0], beats.at(-1)];
  return least && most && { min_heartrate: beatOf(least), max_heartrate: beatOf(most), count: beats.length };
}

/**
 * Returns a function for each kind of record, which returns the user's records of the day. They include what the user has
 * added and changed, but not what was deleted.
 */
export function dayRecords({ written }: Backend, owner: Person, day: Day) {
  const plan = owner.life.planOf(day);
  // `lived` holds what the plan contains for the day. It has to be in the same form as written
  // records, because both end up in one list.
  const now = <T extends { id: string }>(kind: RecordKind, lived: T[]): T[] =>
    written.recordsOn(owner, kind, day, lived);
  const service = 'healthkit';
  // Turns a reading that may be missing into a list of one or no records, so that days without it
  // add nothing.
  const one = <T>(reading: Measurement | undefined, record: (reading: Measurement) => T): T[] =>
    reading ? [record(reading)] : [];
  // Some scales send weight and body fat as one record, which is then in both lists.
  const combined = () => {
    const { weight, bodyfat } = plan;
    // The choice is seeded with the id of the weight, so `weights` and `bodyfat` agree on it
    // although each calls this function by itself. An unseeded choice could put the combined
    // record in only one of the lists.
    if (!weight || !bodyfat || plan.story === 'full' || !seededRandom(weight.id, 'scale').chance(0.35))
      return undefined;
    const scale = owner.services.has('withings') ? 'withings' : service;
    // The id and the time are those of the weight, so both lists contain the same record.
    return [
      { id: weight.id, time: formatUtc(weight.time), pounds: weight.value, fat_percent: bodyfat.value, service: scale },
    ];
  };
  return {
    weights: () =>
      now(
        'weight',
        combined() ??
          one(plan.weight, ({ id, time, value }) => ({ id, time: formatUtc(time), pounds: value, service })),
      ),
    bodyfat: () =>
      now(
        'bodyfat',
        combined() ??
          one(plan.bodyfat, ({ id, time, value }) => ({ id, time: formatUtc(time), fat_percent: value, service })),
      ),
    heartrates: () => now('heartrate', plan.heart.map(beatOf)),
    hrv: () =>
      now(
        'hrv',
        plan.hrv.map(({ id, time, value }) => ({ id, time: formatUtc(time), hrv: value, service, source: 'Watch' })),
      ),
    resting: () =>
      now(
        'resting',
        one(plan.restingBpm, ({ id, time, value }) => ({
          id,
          time: formatUtc(time),
          resting_bpm: value,
          service,
          source: 'Watch',
        })),
      ),
    sessions: () =>
      now(
        'mindfulsession',
        plan.meditations.map(({ id, start, end, source, otherApp }) => ({
          id,
          start_time: formatUtc(start),
          end_time: formatUtc(end),
          service: otherApp ? service : 'x',
          source,
          heartrates: heartRatesDuring(plan, { start, end }),
        })),
      ),
    bloodsugar: () =>
      now(
        'bloodsugar',
        plan.glucose.map(({ id, time, value }) => ({
          id,
          time: formatUtc(time),
          glucose: value,
          service,
          source: 'Meter',
        })),
      ),
    // The plan has only the systolic value. The diastolic one is derived from it: 120 gives 76.8,
    // rounded to 77.
    bloodpressures: () =>
      now(
        'bloodpressure',
        one(plan.pressure, ({ id, time, value }) => ({
          id,
          time: formatUtc(time),
          systolic: value,
          diastolic: Math.round(0.64 * value),
          service,
        })),
      ),
    ketones: () =>
      now(
        'ketones',
        plan.ketones.map(({ id, time, value }) => ({
          id,
          time: formatUtc(time),
          ketone: value,
          service,
          source: 'Meter',
        })),
      ),
    water: () => plan.drinks.map(({ id, time, value }) => ({ id, time: formatUtc(time), milliliter: value })),
    weather: () =>
      plan.weather.map(({ id, time, celsius, summary, icon }) => ({
        id,
        measured_time: formatUtc(time),
        temperature_celsius: celsius,
        summary,
        icon,
      })),
  };
}

/** The steps of a day; undefined if none were counted. */
export function stepSummary({ life, user }: Person, day: Day) {
  const { stepCount, steps } = life.planOf(day);
  // A count of 0 is treated like a missing one, so such a day has no summary.
  if (!stepCount) return undefined;
  return {
    date: day,
    steps: stepCount,
    service: user.steps_service,
    start_time: formatUtc(life.at(day, 0)),
    end_time: formatUtc(steps.at(-1)?.end ?? 0),
  };
}
