export { defineRoutes, type RouteEntry, type RouteTable, type ScreenOptions, type ScreenProps } from './defineRoutes';
export { type Navigation, useNavigation } from './Navigation';
export { type Focus, updateFocus, withNavigationFocus } from './NavigationFocus';
export { type Container, NavigationService } from './NavigationService';
export { navigationKey } from './navigationKey';
export type { Opened, ParamsOf, RouteName, RouteParams } from './routes';
export { resetAction } from './stack';
export { useOpened } from './useOpened';
export { type Resets, type RouteHandles, withNavigationReset } from './withNavigationReset';
