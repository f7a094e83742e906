import { type RouteName, useOpened } from '@/shared/navigation';
import { preload } from '../navigator/screenOf';

/** Asks for the screens that people go on to from here: in a browser each would begin as a black page. */
export const useNextScreens = (...routes: RouteName[]): void =>
  useOpened(() => {
    for (const route of routes) preload(route);
  });
