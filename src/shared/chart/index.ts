export { GradientChart, type GradientChartProps } from './GradientChart';
export type { GradientStop } from './scaling';
export type { ChartPoint } from './segments';
