export { ageInYears } from './age';
export { RunningAge, TickingTime, TimeAgo } from './TickingTime';
export { useClock } from './useClock';
