/**
 * What can be measured on a day: one table for trends, scores, goals and reports.
 */
export { Facts } from './facts';
export { type Measure, measureOf } from './measures';
export type { Mood } from './mood';
export { breakdownOf, factorsFor, isAsWhole, totalScore } from './score';
export { meanOf, type Series, seriesOf, topicOfMeasure } from './series';
export { distance, duration, say, weight } from './words';
