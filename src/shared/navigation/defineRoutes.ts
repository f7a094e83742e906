import type { ComponentType } from 'react';
import type { Navigation } from './Navigation';
import type { RouteName, RouteParams } from './routes';
import type { StackResetProps } from './withNavigationReset';

/** The props of a screen: the parameters of its route, its navigation and the functions that reset the stack. */
export type ScreenProps<R extends RouteName> = RouteParams[R] & StackResetProps & { navigation: Navigation<R> };

export interface ScreenOptions {
  /** Whether a swipe goes back. */
  gestureEnabled?: boolean;
  /**
   * Since iOS 26, a swipe from anywhere goes back, even one that was meant to move a slider but missed its thumb. If this
   * is false, only a swipe from the edge does.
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
 * Declares a feature's routes. A screen that doesn't accept the parameters of its route is a type error.
 *
 *     export const dayRoutes = defineRoutes({ Day: { screen: () => import('./DayScreen') } });
 */
export const defineRoutes = <T extends Partial<RouteTable>>(
  routes: T & { [K in Exclude<keyof T, RouteName>]: never },
): T => routes;
