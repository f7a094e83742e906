export { ageInYears } from './age';
export { TickingAge, TickingTime, TimeAgo } from './TickingTime';
export { useClock } from './useClock';
