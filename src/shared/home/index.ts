export { TAB_BAR_HEIGHT } from './barSizes';
export { HomeTabBar, type HomeTabBarProps } from './HomeTabBar';
export { KeptTab } from './KeptTab';
export type * from './tabProps';
