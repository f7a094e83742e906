import { createContext, useContext } from 'react';
import { NavigationService } from './NavigationService';
import type { ParamsOf, RouteName, RouteParams } from './routes';
import { push, replace } from './stack';

/** How a screen moves through the app. `R` is the screen's own route. */
export interface Navigation<R extends RouteName = RouteName> {
  /** Returns to the entry of this route with these parameters, or opens it. */
  navigate<N extends RouteName>(route: N, ...params: ParamsOf<N>): void;
  /** Always opens a new entry. */
  push<N extends RouteName>(route: N, ...params: ParamsOf<N>): void;
  /** Puts a route in the place of the screen's own entry. */
  replace<N extends RouteName>(route: N, ...params: ParamsOf<N>): void;
  canGoBack(): boolean;
  goBack(): void;
  /** Takes the screen's own entry off the stack, also from under others. For going back after a wait. */
  close(): void;
  /** Changes some of the own entry's parameters. */
  setParams(params: Partial<RouteParams[R]>): void;
  isFocused(): boolean;
  /** Tells once that the opening animation is over; gives the way to stop waiting. */
  onOpened(run: () => void): () => void;
}

/** For parts that are drawn outside any route: they act on the whole stack. */
const outside: Navigation = {
  navigate: NavigationService.navigate,
  push: (route, ...[params]) => push(NavigationService, route, params),
  replace(route, ...[params]) {
    const state = NavigationService.getRootState();
    if (state) replace(NavigationService, state, undefined, route, params);
  },
  canGoBack: () => (NavigationService.getRootState()?.index ?? 0) > 0,
  goBack() {
    NavigationService.goBack();
  },
  close() {
    NavigationService.goBack();
  },
  setParams() {},
  isFocused: () => true,
  onOpened(run) {
    const timer = setTimeout(run, 0);
    return () => clearTimeout(timer);
  },
};

export const NavigationContext = createContext<Navigation>(outside);

/** The navigation of the screen that a part is drawn in, without handing it down. */
export const useNavigation = (): Navigation => useContext(NavigationContext);
