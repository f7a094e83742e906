export { DayTabBar } from './DayTabBar';
export { DAY_TAB_BAR_HEIGHT } from './sizes';
export type { DayTab } from './tabs';
