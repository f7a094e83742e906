export { runningAge } from './age';
export { Ago, RunningAge, TickingTime } from './TickingTime';
export { useClock } from './useClock';
