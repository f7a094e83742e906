import type { Person } from '../account/person';
import type { Backend } from '../backend';
import type { Day } from '../life';
import { DayFacts } from '../measures';

interface Rule {
  field: 'steps' | 'sleep' | 'workouts' | 'meditation';
  /** What is counted on a day: steps, or seconds. */
  amount: (facts: DayFacts) => number;
  points: (amount: number) => number;
  /**
   * Set for steps and sleep, which everybody has every day. An amount of 0 means that nothing was measured, so the day is
   * left out of the average.
   */
  daily?: true;
}

/** Each of these fields earns at most ten points a day. */
const rules: Rule[] = [
  { field: 'steps', amount: ({ plan }) => plan.stepCount, points: (steps) => steps / 1000, daily: true },
  {
    field: 'sleep',
    amount: ({ night }) => night?.asleep ?? 0,
    points: (slept) => (slept ? 10 - 3 * Math.abs(slept / 3600 - 8) : 0),
    daily: true,
  },
  {
    field: 'workouts',
    amount: (facts) => facts.sports().reduce((sum, { duration }) => sum + duration, 0),
    points: (moved) => moved / 360,
  },
  { field: 'meditation', amount: ({ meditated }) => meditated, points: (sat) => sat / 60 },
];

const CONSISTENT = 5;
/** A bonus can be earned only after this many days of a challenge. */
const BONUS_DAYS = 3;

const total = (values: number[]): number => values.reduce((sum, value) => sum + value, 0);

/** The points that a person has earned on the days of a challenge. */
export function challengeScore(backend: Backend, person: Person, days: Day[]) {
  const today = person.life.dayAt(backend.now());
  const fields = rules.map(({ field, amount, points, daily }) => {
    const entries = days.map((day) => {
      const value = Math.round(amount(new DayFacts(backend, person, day)));
      const label = new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', { weekday: 'long', timeZone: 'UTC' });
      const earned = Math.round(Math.min(10, Math.max(0, points(value))));
      return { day, label, points: earned, [field === 'steps' ? 'steps' : 'duration']: value };
    });
    const past = entries.filter(({ day }) => day < today);
    const amountOf = (entry: (typeof past)[number]) => Number(field === 'steps' ? entry.steps : entry.duration);
    const known = past.filter((entry) => !daily || amountOf(entry));
    const bonus = (worth: number, earned: boolean) => (earned && past.length >= BONUS_DAYS ? worth : 0);
    const hasPulse = ({ day }: { day: Day }) => person.life.planOf(day).heart.length > 0;
    const isTracked = known.length === past.length;
    const bonuses = {
      consistency_bonus: bonus(
        10,
        past.every((entry) => entry.points >= CONSISTENT),
      ),
      improvement_bonus: bonus(5, (known.at(-1)?.points ?? 0) > (known[0]?.points ?? 0)),
      tracking_bonus: bonus(5, field === 'sleep' && isTracked),
      heart_bonus: bonus(3, field === 'sleep' && isTracked && past.every(hasPulse)),
    };
    return {
      field,
      days: entries,
      ...bonuses,
      average: Math.round(total(known.map(amountOf)) / (known.length || 1)),
      score: total([...entries.map((entry) => entry.points), ...Object.values(bonuses)]),
    };
  });
  return { fields, total: total(fields.map((field) => field.score)) };
}
