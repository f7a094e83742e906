/** What can be measured on a day. Trends, scores, goals and reports all use the same table of measures. */
export { Facts } from './facts';
export { type Measure, measureOf } from './measures';
export type { Mood } from './mood';
export { breakdownOf, factorsFor, isComparable, totalScore } from './score';
export { meanOf, type Series, seriesOf, topicOfMeasure } from './series';
export { distance, duration, say, weight } from './words';
