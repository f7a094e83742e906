/** What can be measured on a day. Trends, scores, goals and reports all use the same table of measures. */
export { DayFacts } from './facts';
export { type Measure, measureOf } from './measures';
export type { Mood } from './mood';
export { isScoreComparable, scoreFactorsOf, totalScore, visibleFactors } from './score';
export { meanOf, type Series, seriesOf, topicOfMeasure } from './series';
export { formatDistance, formatDuration, formatMeasure, formatWeight } from './words';
