export { runningAge } from './age';
export { RunningAge, TickingTime } from './TickingTime';
export { useClock } from './useClock';
