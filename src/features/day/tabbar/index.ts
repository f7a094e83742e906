export { DayTabBar } from './DayTabBar';
export { DAY_TAB_BAR_ROOM } from './sizes';
export type { DayTab } from './tabs';
