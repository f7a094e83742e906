import type { Person } from '../account/person';
import type { Backend } from '../backend';
import type { DataTopic, IsTopicVisible } from '../gate';
import { addDays, type Day, daysFrom } from '../life';
import { DayFacts } from './facts';
import { measureOf } from './measures';

function averageOf(days: readonly DayFacts[], type: string): number | undefined {
  const values = days.flatMap((facts) => measureOf(type)?.of(facts) ?? []);
  return values.length ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined;
}
const totalOf = (days: readonly DayFacts[], type: string): number =>
  days.reduce((sum, facts) => sum + (measureOf(type)?.of(facts) ?? 0), 0);

/** 0 at `poor`, 100 at `great` and beyond. */
const grade = (value: number | undefined, poor: number, great: number): number | undefined =>
  value === undefined ? undefined : Math.round(Math.min(100, Math.max(0, ((value - poor) / (great - poor)) * 100)));

/** The rounded mean of the defined values. */
function roundedMean(...scores: (number | undefined)[]): number | undefined {
  const known = scores.filter((score) => score !== undefined);
  return known.length ? Math.round(known.reduce((sum, score) => sum + score, 0) / known.length) : undefined;
}

/** The factors that users can hide from others: for each topic, a pattern for the names of its factors. */
const hideable: Partial<Record<DataTopic, RegExp>> = {
  weight: /^(weight|bodyfat|pounds)/,
  computer: /^digital/,
  places: /^places/,
};

/** The factors that a reader may see. The score is then computed from these alone. */
export const visibleFactors = (sees: IsTopicVisible, factors: Record<string, number>): Record<string, number> => {
  const hidden = Object.entries(hideable).flatMap(([topic, names]) => (sees(topic as DataTopic) ? [] : names));
  return Object.fromEntries(Object.entries(factors).filter(([name]) => !hidden.some((names) => names.test(name))));
};

/** The factors of the health score for the week that ends on a day, without those that were not tracked. */
export function scoreFactorsOf(backend: Backend, owner: Person, day: Day): Record<string, number> {
  const week = daysFrom(addDays(day, -6), day).map((one) => new DayFacts(backend, owner, one));
  const of = (type: string) => averageOf(week, type);
  const sleepSeconds = of('sleep');
  const nights = week.filter(({ night }) => night).length;
  const fed = week.filter(({ food }) => food.length).length;
  const outside = week.filter(({ plan }) => plan.stays.length > 1).length;
  const known = week.some(({ isKnown }) => isKnown);
  const lived = week.some(({ isRecorded }) => isRecorded);
  const joined = owner.life.dayAt(Date.parse(owner.user.created_time));
  const since = week.filter((facts) => facts.day >= joined).length || week.length;
  /**
   * Grades the total of the week, where `great` is the amount for a whole week. If the phone recorded nothing, a total of
   * zero gets no grade: it only means that the user entered nothing.
   */
  const gradeTotal = (type: string, great: number) => {
    const total = totalOf(week, type);
    return lived || total ? grade(total, 0, (great * since) / week.length) : undefined;
  };
  const sleepDuration = grade(sleepSeconds, 4.5 * 3600, 7.8 * 3600);
  const heartResting = grade(of('rhr'), 82, 52);
  const heartHrv = grade(of('hrv'), 15, 72);
  const steps = grade(of('steps'), 1500, 11000);
  const workouts = gradeTotal('workouts', 4.5 * 3600);
  const mood = of('mood');
  const wellness = of('stress');
  const bodyfat = of('bodyfat');
  const factors: Record<string, number | undefined> = {
    sleep: roundedMean(sleepDuration, of('sleepscore')),
    sleep_duration: sleepDuration,
    sleep_tracked: known ? grade(nights, 0, 7) : undefined,
    sleep_hrv: heartHrv,
    activity: roundedMean(steps, workouts),
    activity_steps: steps,
    activity_workouts: workouts,
    heart: roundedMean(heartResting, heartHrv),
    heart_resting: heartResting,
    heart_hrv: heartHrv,
    vo2max: grade(of('vo2max'), 25, 48),
    readiness: of('sleepscore'),
    food: roundedMean(grade(of('protein'), 35, 105), grade(of('fiber'), 5, 28), grade(of('sugar'), 110, 35)),
    food_tracked: known ? grade(fed, 0, 7) : undefined,
    alcohol: grade(of('alcohol'), 30, 0),
    caffeine: grade(of('caffeine'), 400, 60),
    weight: grade(bodyfat, 38, 21),
    bodyfat_value: grade(bodyfat, 38, 21),
    glucose: grade(of('glucose'), 140, 92),
    mood,
    mood_energy: of('energy'),
    mood_happiness: of('happiness'),
    mood_wellness: wellness === undefined ? undefined : 100 - wellness,
    stress: wellness === undefined ? undefined : 100 - wellness,
    meditation: gradeTotal('meditation', 40 * 60),
    digital: of('focus'),
    digital_focus: of('focus'),
    digital_duration: grade(of('computer'), 11 * 3600, 5 * 3600),
    immune: week.some(({ plan }) => plan.story === 'cold') ? 32 : lived ? 88 : undefined,
    places_circadian: lived ? grade(outside, 0, 7) : undefined,
    places_variety: lived
      ? grade(new Set(week.flatMap(({ plan }) => plan.stays.map(({ place }) => place.key))).size, 1, 9)
      : undefined,
    sleep_seconds: sleepSeconds,
    // Rounded, because the app writes these values into sentences as they are.
    rhr_bpm: roundedMean(of('rhr')),
    hrv_ms: roundedMean(of('hrv')),
    bodyfat_percent: bodyfat,
    pounds: of('weight'),
  };
  return Object.fromEntries(
    Object.entries(factors).flatMap(([name, value]) =>
      value === undefined ? [] : [[name, Math.round(value * 10) / 10]],
    ),
  );
}

const weights = {
  sleep: 3,
  activity: 3,
  heart: 2,
  food: 2,
  mood: 1.5,
  weight: 1.5,
  digital: 0.5,
  immune: 1,
  meditation: 0.5,
};

/**
 * Whether a score can be compared with an earlier one. Every part of the earlier score has to be known now, too, and there
 * has to be at least one.
 */
export function isScoreComparable(factors: Record<string, number>, earlier: Record<string, number>): boolean {
  const counted = Object.keys(weights).filter((name) => earlier[name] !== undefined);
  return counted.length > 0 && counted.every((name) => factors[name] !== undefined);
}

/** The health score, 0 to 100, or undefined without any data. */
export function totalScore(factors: Record<string, number>): number | undefined {
  const known = Object.entries(weights).flatMap(([name, weight]) => {
    const factor = factors[name];
    return factor === undefined ? [] : [{ factor, weight }];
  });
  const whole = known.reduce((sum, { weight }) => sum + weight, 0);
  if (whole) return Math.round(known.reduce((sum, { factor, weight }) => sum + factor * weight, 0) / whole);
  // If the only data are food that is not analysed yet, the score says how regularly the food was logged.
  return factors.food_tracked ? Math.round(factors.food_tracked) : undefined;
}
