import type { Person } from '../account/people';
import type { Backend } from '../app';
import type { Day } from '../life';
import { nightOn } from '../sleep/nights';

interface Rule {
  field: 'steps' | 'sleep' | 'workouts' | 'meditation';
  /** What counts on a day: steps, or seconds. */
  amount: (backend: Backend, person: Person, day: Day) => number;
  points: (amount: number) => number;
}

const seconds = (spans: readonly { start: number; end: number }[]): number =>
  spans.reduce((sum, { start, end }) => sum + (end - start) / 1000, 0);

/** At most ten points a day in each field. */
const rules: Rule[] = [
  {
    field: 'steps',
    amount: (_, { life }, day) => life.planOf(day).stepCount,
    points: (steps) => steps / 1000,
  },
  {
    field: 'sleep',
    amount: (backend, person, day) => nightOn(backend, person, day).night.duration ?? 0,
    points: (slept) => (slept ? 10 - 3 * Math.abs(slept / 3600 - 8) : 0),
  },
  {
    field: 'workouts',
    amount: (_, { life }, day) => seconds(life.planOf(day).workouts),
    points: (moved) => moved / 360,
  },
  {
    field: 'meditation',
    amount: (_, { life }, day) => seconds(life.planOf(day).meditations),
    points: (sat) => sat / 60,
  },
];

const CONSISTENT = 5;

/** What somebody has earned on the days of a challenge. */
export function score(backend: Backend, person: Person, days: Day[]) {
  const today = person.life.dayAt(backend.now());
  const fields = rules.map(({ field, amount, points }) => {
    const entries = days.map((day) => {
      const value = Math.round(amount(backend, person, day));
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
