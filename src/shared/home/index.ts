export { TAB_BAR_HEIGHT } from './barSizes';
export { HomeTabBar, type HomeTabBarProps } from './HomeTabBar';
export { PersistentTab } from './PersistentTab';
export type * from './tabProps';
