import { CommonActions, type NavigationAction, type NavigationState, StackActions } from '@react-navigation/native';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { buildRouteKey } from './buildRouteKey';
import type { RouteName } from './routes';

/**
 * An object that dispatches navigation actions: the navigation container, or the `navigation` object that the navigator
 * passes to a screen.
 */
interface Target {
  dispatch(action: NavigationAction): void;
}

export type StackEntry = NavigationState['routes'][number];

/**
 * All entries of a stack need different keys. When `open` adds a second entry for the same route with the same parameters,
 * this is appended to its key. Comparisons ignore it, so that another press finds the second entry and opens no third one.
 */
const REOPENED = '\n';

/**
 * Goes back to the entry with the same key and replaces its parameters, or opens a new entry on top. It also opens a new
 * one if a screen in between holds unsaved input, because going back would close that screen.
 */
export function open(target: Target, state: NavigationState, route: RouteName, params?: object): void {
  const own = buildRouteKey(route, params);
  const position = state.routes.findLastIndex(({ key }) => key.trimEnd() === own.trimEnd());
  const entry = state.routes[position];
  const isBlocked =
    Boolean(entry) && doScreensPreventReload(state.routes.slice(position + 1, -1).map(({ key }) => key));
  const key = (entry?.key ?? own) + (isBlocked ? REOPENED : '');
  const below = entry && !isBlocked ? state.routes.slice(0, position) : state.routes;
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

/** Goes back to an entry, and closes the entries above it. `params` are added to the parameters of the entry. */
export function returnTo(target: Target, state: NavigationState, entry: StackEntry, params?: object): void {
  const below = state.routes.slice(0, state.routes.indexOf(entry));
  const routes = [...below, { ...entry, params: { ...entry.params, ...params } }];
  target.dispatch(CommonActions.reset({ ...state, index: below.length, routes }));
}

/** Removes one entry and leaves those above it. The bottom one can't be removed, because there is nothing to go back to. */
export function close(target: Target, state: NavigationState, key: string): void {
  if (state.routes.findIndex((entry) => entry.key === key) < 1) return;
  const routes = state.routes.filter((entry) => entry.key !== key);
  target.dispatch(CommonActions.reset({ ...state, index: routes.length - 1, routes }));
}

/** Replaces the whole stack with this one route. */
export const resetAction = (route: RouteName, params?: object): NavigationAction =>
  CommonActions.reset({ index: 0, routes: [{ name: route, params }] });
