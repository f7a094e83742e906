export { StepCountBar, type StepCountBarProps } from './StepCountBar';
export { type BarScale, stepBarLength } from './stepBarLength';
