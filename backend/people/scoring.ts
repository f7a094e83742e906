import type { Person } from '../account/person';
import type { Backend } from '../backend';
import type { Day } from '../life';
import { Facts } from '../measures';

interface Rule {
  field: 'steps' | 'sleep' | 'workouts' | 'meditation';
  /** What counts on a day: steps, or seconds. */
  amount: (facts: Facts) => number;
  points: (amount: number) => number;
}

/** At most ten points a day in each field. */
const rules: Rule[] = [
  { field: 'steps', amount: ({ plan }) => plan.stepCount, points: (steps) => steps / 1000 },
  {
    field: 'sleep',
    amount: ({ night }) => night?.asleep ?? 0,
    points: (slept) => (slept ? 10 - 3 * Math.abs(slept / 3600 - 8) : 0),
  },
  {
    field: 'workouts',
    amount: (facts) => facts.sports().reduce((sum, { duration }) => sum + duration, 0),
    points: (moved) => moved / 360,
  },
  { field: 'meditation', amount: ({ meditated }) => meditated, points: (sat) => sat / 60 },
];

const CONSISTENT = 5;

/** What somebody has earned on the days of a challenge. */
export function score(backend: Backend, person: Person, days: Day[]) {
  const today = person.life.dayAt(backend.now());
  const fields = rules.map(({ field, amount, points }) => {
    const entries = days.map((day) => {
      const value = Math.round(amount(new Facts(backend, person, day)));
      const label = new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', { weekday: 'long', timeZone: 'UTC' });
      const earned = Math.round(Math.min(10, Math.max(0, points(value))));
      return { day, label, points: earned, [field === 'steps' ? 'steps' : 'duration']: value };
    });
    const past = entries.filter(({ day }) => day < today);
    const consistency_bonus = past.length > 2 && past.every((entry) => entry.points >= CONSISTENT) ? 10 : 0;
    const amounts = past.map((entry) => Number(field === 'steps' ? entry.steps : entry.duration));
    return {
      field,
      days: entries,
      consistency_bonus,
      average: Math.round(amounts.reduce((sum, value) => sum + value, 0) / (amounts.length || 1)),
      score: entries.reduce((sum, entry) => sum + entry.points, consistency_bonus),
    };
  });
  return { fields, total: fields.reduce((sum, field) => sum + field.score, 0) };
}
