import type { ComponentType } from 'react';
import type { Navigation } from './Navigation';
import type { RouteName, RouteParams } from './routes';
import type { Resets } from './withNavigationReset';

/** What a screen receives: its route's parameters, its navigation and the ways to start over. */
export type ScreenProps<R extends RouteName> = RouteParams[R] & Resets & { navigation: Navigation<R> };

export interface ScreenOptions {
  /** The swipe that goes back. */
  gestureEnabled?: boolean;
  /**
   * From iOS 26 on a swipe from anywhere goes back, also one that was to move a slider and missed its knob. Where this is
   * false, only a swipe from the edge does.
   */
  fullScreenGestureEnabled?: boolean;
  animation?: 'none' | 'default';
}

export interface RouteEntry<R extends RouteName> {
  /** Loaded when first opened; the module's default export is the screen. */
  screen: () => Promise<{ default: ComponentType<ScreenProps<R>> }>;
  options?: ScreenOptions | ((params: Partial<RouteParams[R]>) => ScreenOptions);
}

export type RouteTable = { [R in RouteName]: RouteEntry<R> };

/**
 * Declares a feature's routes. A screen that does not take its route's parameters does not compile.
 *
 *     export const dayRoutes = defineRoutes({ Day: { screen: () => import('./DayScreen') } });
 */
export const defineRoutes = <T extends Partial<RouteTable>>(
  routes: T & { [K in Exclude<keyof T, RouteName>]: never },
): T => routes;
