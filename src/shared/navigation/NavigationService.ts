import { CommonActions, type NavigationAction, type NavigationState } from '@react-navigation/native';
import type { ParamsOf, RouteName } from './routes';
import { open } from './stack';

export interface NavigatorHandle {
  dispatch(action: NavigationAction): void;
  /** Undefined until the first screen has rendered. */
  getRootState(): NavigationState | undefined;
}

const RETRY = 500;
let container: NavigatorHandle | undefined;

/** Controls the navigator from code outside any screen. Screens use their `navigation` prop instead. */
export const NavigationService = {
  setTopLevelNavigator(navigator: NavigatorHandle): void {
    container = navigator;
  },
  isMounted: (): boolean => container !== undefined,

  /** If there is no navigator yet, tries again until there is. */
  navigate<R extends RouteName>(route: R, ...[params]: ParamsOf<R>): void {
    const state = container?.getRootState();
    if (container && state) open(container, state, route, params);
    else setTimeout(() => NavigationService.navigate(route, ...([params] as ParamsOf<R>)), RETRY);
  },
  dispatch(action: NavigationAction): void {
    container?.dispatch(action);
  },
  /** Returns whether there was a screen to go back to. */
  goBack(): boolean {
    if (!container?.getRootState()?.index) return false;
    container.dispatch(CommonActions.goBack());
    return true;
  },

  getRootState: (): NavigationState | undefined => container?.getRootState(),
  /** The route at the bottom of the stack. */
  getZeroIndexRoute(): RouteName | undefined {
    const first = container?.getRootState()?.routes[0];
    if (!first) console.warn("getZeroIndexRoute method didn't work correctly");
    return first?.name as RouteName | undefined;
  },
  /** The route at the top of the stack. */
  getCurrentRoute(): RouteName | undefined {
    const last = container?.getRootState()?.routes.at(-1);
    if (!last) console.warn("getCurrentRoute method didn't work correctly");
    return last?.name as RouteName | undefined;
  },
};
