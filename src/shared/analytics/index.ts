export * as AnalyticsParts from './AnalyticsParts';
