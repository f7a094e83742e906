export { StepCountBar, type StepCountBarProps } from './StepCountBar';
export { type BarScale, stepCountBarLength } from './stepCountBarLength';
