export { TAB_BAR_HEIGHT } from './barSizes';
export { HomeTabBar, type HomeTabBarProps } from './HomeTabBar';
export type * from './tabProps';
