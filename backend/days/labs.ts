import type { Person } from '../account/person';
import { addDays, type Day, daysUntil, formatUtc, seededId, seededRandom } from '../life';

/** Blood levels as a laboratory reports them: the value a year ago, and now. */
const levels: [type: string, units: string, then: number, now: number][] = [
  ['Cholesterol', 'mg/dL', 204, 181],
  ['LDL', 'mg/dL', 126, 104],
  ['HDL', 'mg/dL', 54, 63],
  ['Triglycerides', 'mg/dL', 118, 84],
  ['Vitamin D 25-Hydroxy', 'ng/mL', 22, 41],
  ['Vitamin B12', 'ng/mL', 0.41, 0.52],
  ['Folate', 'ng/mL', 11.2, 14.6],
  ['Magnesium', 'mg/dL', 1.9, 2.1],
  ['Calcium', 'mg/dL', 9.3, 9.5],
];
/** The days with blood tests, counted from the person's first day with data. */
const visits = [20, 140, 262, 388];

export function labResults(owner: Person, day: Day) {
  const visit = daysUntil(owner.life.first, day);
  const time = owner.life.at(day, 8.25);
  if (!visits.includes(visit) || time > owner.life.now() || !owner.life.planOf(day).stays.length) return [];
  return levels.map(([level_type, units, then, now]) => ({
    id: seededId(day, 'lab', level_type),
    level_type,
    units,
    value: Math.round((then + ((now - then) * visit) / 388) * 100) / 100,
    time: formatUtc(time),
  }));
}

type Complaint = [kinds: string[], intensity: number, note: string];

const recovery: Complaint = [['coughing'], 0, 'Back on my feet'];
const complaints: Complaint[] = [
  [['sore throat', 'fatigued'], 3, ''],
  [['sore throat', 'runny nose', 'feverish', 'coughing'], 6, 'A cold from the office'],
  [['runny nose', 'coughing', 'headache'], 5, ''],
  [['coughing', 'runny nose'], 3, ''],
  [['coughing'], 1, ''],
];

/**
 * Returns the symptoms of a day. They are noted in the evenings of a cold, and once more on the day after it, as a
 * recovery.
 */
export function symptomsOn({ life }: Person, day: Day) {
  let since = 0;
  while (life.planOf(addDays(day, -since - 1)).story === 'cold') since++;
  const ill = life.planOf(day).story === 'cold';
  const time = life.at(day, 18);
  if ((!ill && !since) || time > life.now()) return [];
  const [kinds = [], intensity = 1, note = ''] = ill ? (complaints[since] ?? []) : recovery;
  return kinds.map((kind) => ({ id: seededId(day, 'symptom', kind), time: formatUtc(time), kind, intensity, note }));
}

/** Returns the injuries of a day: a knee hurts after some of the long runs. */
export function injuriesOn({ life }: Person, day: Day) {
  const run = life.planOf(day).workouts.find(({ sport, meters }) => sport === 'run' && meters > 13_000);
  const time = run ? run.end + 3_600_000 : Number.POSITIVE_INFINITY;
  if (time > life.now() || !seededRandom(day, 'knee').chance(0.6)) return [];
  const [body_part, note] = ['right knee', 'Too far, too soon'];
  return [{ id: seededId(day, 'injury'), time: formatUtc(time), body_part, intensity: 3, note }];
}
