import { CommonActions, type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { navigationKey } from './navigationKey';
import type { RouteName } from './routes';

/** Where actions go to: the container, or the handle that the navigator gives a screen. */
interface Target {
  dispatch(action: NavigationAction): void;
}

export type Entry = NavigationState['routes'][number];

/** Ends the key of an entry that is open a second time: a double press finds it all the same. */
const AGAIN = '\n';

/**
 * Returns to the entry that bears the key and gives it the new parameters, or puts it on top: also where something is begun
 * on a screen between, which would close unseen.
 */
export function open(target: Target, state: NavigationState, route: RouteName, params?: object): void {
  const own = navigationKey(route, params);
  const held = state.routes.findLastIndex(({ key }) => key.trimEnd() === own.trimEnd());
  const entry = state.routes[held];
  const isBlocked = Boolean(entry) && doScreensPreventReload(state.routes.slice(held + 1, -1).map(({ key }) => key));
  const key = (entry?.key ?? own) + (isBlocked ? AGAIN : '');
  const below = entry && !isBlocked ? state.routes.slice(0, held) : state.routes;
  target.dispatch(
    CommonActions.reset({ ...state, index: below.length, routes: [...below, { key, name: route, params }] }),
  );
}

export function push(target: Target, route: RouteName, params?: object): void {
  target.dispatch(StackActions.push(route, params));
}

export function replace(
  target: Target,
  state: NavigationState,
  source: string | undefined,
  route: RouteName,
  params?: object,
): void {
  target.dispatch({ ...StackActions.replace(route, params), source, target: source ? state.key : undefined });
}

/** Returns to an entry as the person has left it, with more parameters, and closes those above it. */
export function returnTo(target: Target, state: NavigationState, entry: Entry, params?: object): void {
  const below = state.routes.slice(0, state.routes.indexOf(entry));
  const routes = [...below, { ...entry, params: { ...entry.params, ...params } }];
  target.dispatch(CommonActions.reset({ ...state, index: below.length, routes }));
}

/** Removes one entry and leaves those above it. The bottom one stays: there is nothing to go back to. */
export function close(target: Target, state: NavigationState, key: string): void {
  if (state.routes.findIndex((entry) => entry.key === key) < 1) return;
  const routes = state.routes.filter((entry) => entry.key !== key);
  target.dispatch(CommonActions.reset({ ...state, index: routes.length - 1, routes }));
}

/** Throws the history away: the stack then holds this one route. */
export const resetAction = (route: RouteName, params?: object): NavigationAction =>
  CommonActions.reset({ index: 0, routes: [{ name: route, params }] });
