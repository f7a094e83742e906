import type { Person } from '../account/person';
import type { Backend } from '../backend';
import type { DataTopic } from '../gate';
import { addDays, type Day } from '../life';
import { DayFacts } from './facts';
import { type Measure, measureOf } from './measures';
import { scoreFactorsOf, totalScore } from './score';

const healthScore: Series['measure'] = {
  topic: 'account',
  unit: 'plain',
  shape: 'line',
  better: 'up',
  color: '#3ddc84',
};

export interface Series {
  measure: Omit<Measure, 'of' | 'seconds'>;
  values: { day: Day; value: number | undefined; seconds?: number }[];
}

/** The mean of the known values. Where a measure has `seconds`, they are the weights. */
export function meanOf(values: Series['values']): number {
  let [sum, parts] = [0, 0];
  for (const { value, seconds = 1 } of values) {
    if (value === undefined) continue;
    sum += value * seconds;
    parts += seconds;
  }
  return sum / parts;
}

/** The topic that gives access to a trend of this type. Unknown types have no data, so everybody may ask for them. */
export const topicOfMeasure = (type: string): DataTopic =>
  measureOf(type)?.topic ?? (type === 'healthscore' ? healthScore.topic : 'profile');

/** A measure over some days; undefined for an unknown type. */
export function seriesOf(backend: Backend, owner: Person, type: string, days: readonly Day[]): Series | undefined {
  const measure = measureOf(type);
  if (measure) {
    const values = days.map((day) => {
      const facts = new DayFacts(backend, owner, day);
      return { day, value: measure.of(facts), seconds: measure.seconds?.(facts) };
    });
    return { measure, values };
  }
  if (type !== 'healthscore') return undefined;
  const latest = owner.life.today();
  // Each score covers a week, so for a long period one value a week is enough.
  const step = days.length > 100 ? 7 : 1;
  const scoreOn = (day: Day) => totalScore(scoreFactorsOf(backend, owner, day));
  const score = (day: Day, i: number) => {
    if (day > latest || i % step) return undefined;
    // Today has only begun, so yesterday's score is shown if there is one.
    return (day === latest ? scoreOn(addDays(day, -1)) : undefined) ?? scoreOn(day);
  };
  return { measure: healthScore, values: days.map((day, i) => ({ day, value: score(day, i) })) };
}
