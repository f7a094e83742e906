import { type RouteName, useOnOpened } from '@/shared/navigation';
import { preload } from '../navigator/screenOf';

/** Preloads the screens that can be opened from here. In a browser, each would otherwise start as a black page. */
export const usePreloadScreens = (...routes: RouteName[]): void =>
  useOnOpened(() => {
    for (const route of routes) preload(route);
  });
