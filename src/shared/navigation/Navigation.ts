import { createContext, useContext } from 'react';
import { NavigationService } from './NavigationService';
import type { ParamsOf, RouteName, RouteParams } from './routes';
import { push, replace } from './stack';

/** What a screen can do with the navigation stack. `R` is the screen's own route. */
export interface Navigation<R extends RouteName = RouteName> {
  /** Goes back to the entry of this route with the same parameters, or opens a new one. */
  navigate<N extends RouteName>(route: N, ...params: ParamsOf<N>): void;
  /** Always opens a new entry. */
  push<N extends RouteName>(route: N, ...params: ParamsOf<N>): void;
  /** Replaces the screen's own entry. */
  replace<N extends RouteName>(route: N, ...params: ParamsOf<N>): void;
  canGoBack(): boolean;
  goBack(): void;
  /**
   * Removes the screen's own entry, even if other entries are on top of it. Use this to go back after an `await`, when the
   * user may have opened another screen.
   */
  close(): void;
  /** Changes some parameters of the screen's own entry. */
  setParams(params: Partial<RouteParams[R]>): void;
  isFocused(): boolean;
  /** Calls `run` once the opening animation has ended. Returns a function that cancels the call. */
  onOpened(run: () => void): () => void;
}

/** The default for components outside any screen: these functions act on the whole stack. */
const rootNavigation: Navigation = {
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

export const NavigationContext = createContext<Navigation>(rootNavigation);

/** Returns the navigation of the screen that contains the component. */
export const useNavigation = (): Navigation => useContext(NavigationContext);
