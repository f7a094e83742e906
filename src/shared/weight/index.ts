export { WeightForecastChart } from './WeightForecastChart';
