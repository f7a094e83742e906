import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import { inBrowser } from '@/platform/os';
import { type Navigation, NavigationContext } from './Navigation';
import { NavigationService } from './NavigationService';
import type { RouteName } from './routes';
import { close, push, replace, resetAction } from './stack';

/** Each throws the whole history away and starts again at one route. */
export interface Resets {
  resetToBeginning: () => void;
  resetToHome: () => void;
  resetToBackgrounded: () => void;
  resetToLoggedOut: () => void;
}

/** The navigator's own handle of one entry of the stack. */
interface Handle {
  dispatch(action: NavigationAction): void;
  getState(): NavigationState;
  canGoBack(): boolean;
  goBack(): void;
  setParams(params: object): void;
  isFocused(): boolean;
  addListener(event: 'transitionEnd', listener: (event: { data: { closing: boolean } }) => void): () => void;
}
export interface RouteHandles {
  navigation: Handle;
  route: { key: string; params?: object };
}

/** A time-out for the end of the opening animation: some screens open without one, and never get the event. */
const LONGEST_OPENING = 700;

const isOpen = (handle: Handle, key: string): boolean => handle.getState().routes.some((entry) => entry.key === key);

function navigationOf(handle: Handle, key: string): Navigation {
  return {
    navigate: NavigationService.navigate,
    push: (route, ...[params]) => push(handle, route, params),
    replace: (route, ...[params]) => replace(handle, handle.getState(), key, route, params),
    canGoBack: () => handle.canGoBack(),
    goBack: () => {
      if (handle.canGoBack()) handle.goBack();
    },
    close: () => close(handle, handle.getState(), key),
    // What ends with the screen changes them as it goes, and the entry has gone already.
    setParams(params) {
      if (isOpen(handle, key)) handle.setParams(params);
    },
    isFocused: () => handle.isFocused(),
    onOpened(run) {
      const stop = () => {
        clearTimeout(timer);
        unlisten();
      };
      const opened = () => {
        stop();
        run();
      };
      // Browsers don't animate: there the first frame is the opening.
      const timer = setTimeout(opened, inBrowser ? 16 : LONGEST_OPENING);
      const unlisten = handle.addListener('transitionEnd', (event) => {
        if (!event.data.closing) opened();
      });
      return stop;
    },
  };
}

function resetsOf(handle: Handle, key: string): Resets {
  const resetTo = (route: RouteName) => handle.dispatch(resetAction(route));
  /** A link may take the screen off the stack before it gets to go on: what the link opened must stay. */
  const goOnTo = (route: RouteName) => {
    if (isOpen(handle, key)) resetTo(route);
  };
  return {
    resetToBeginning: () => resetTo('Start'),
    resetToHome: () => goOnTo('Home'),
    resetToBackgrounded: () => {
      console.log('Resetting app to backgrounded state..');
      goOnTo('Backgrounded');
    },
    resetToLoggedOut: () => resetTo('LoggedOut'),
  };
}

/**
 * Makes a screen out of a component: it receives the four resets, the route's parameters and its
 * `navigation` as properties, later ones winning. The route table wraps every screen in it.
 */
export function withNavigationReset<P extends object>(Screen: ComponentType<P>): ComponentType<RouteHandles> {
  return function ScreenWithReset({ navigation: handle, route, ...own }) {
    const [resets] = useState(() => resetsOf(handle, route.key));
    const [navigation] = useState(() => navigationOf(handle, route.key));
    const props = { ...resets, ...route.params, ...own, navigation } as unknown as P;
    return (
      <NavigationContext.Provider value={navigation}>
        <Screen {...props} />
      </NavigationContext.Provider>
    );
  };
}
