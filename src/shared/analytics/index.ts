export * as AnalyticsParts from './AnalyticsParts';
export { AnalyticsStyles } from './AnalyticsStyles';
