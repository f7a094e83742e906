export { StepBar, type StepBarProps } from './StepBar';
export { type BarScale, stepBarLength } from './stepBarLength';
