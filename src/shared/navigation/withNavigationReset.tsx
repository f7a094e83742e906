import type { NavigationAction, NavigationState } from '@react-navigation/native';
import { type ComponentType, useState } from 'react';
import { inBrowser } from '@/platform/os';
import { type Navigation, NavigationContext } from './Navigation';
import { NavigationService } from './NavigationService';
import type { RouteName } from './routes';
import { close, push, replace, resetAction } from './stack';

/** Each function replaces the whole stack with one route. */
export interface StackResetProps {
  resetToBeginning: () => void;
  resetToHome: () => void;
  resetToBackgrounded: () => void;
  resetToLoggedOut: () => void;
}

/** The `navigation` object that the navigator passes to the screen of a stack entry. */
interface Handle {
  dispatch(action: NavigationAction): void;
  getState(): NavigationState;
  canGoBack(): boolean;
  goBack(): void;
  setParams(params: object): void;
  isFocused(): boolean;
  addListener(event: 'transitionEnd', listener: (event: { data: { closing: boolean } }) => void): () => void;
}
export interface NavigatorScreenProps {
  navigation: Handle;
  route: { key: string; params?: object };
}

/**
 * In milliseconds. After this time, a screen counts as opened even without a `transitionEnd` event. Some screens open
 * without an animation, and never get this event.
 */
const OPENING_TIMEOUT = 700;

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
    // A screen's effects may call this while they clean up, when its entry is no longer in the stack.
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
      // Browsers don't animate, so one frame is enough.
      const timer = setTimeout(opened, inBrowser ? 16 : OPENING_TIMEOUT);
      const unlisten = handle.addListener('transitionEnd', (event) => {
        if (!event.data.closing) opened();
      });
      return stop;
    },
  };
}

function resetsOf(handle: Handle, key: string): StackResetProps {
  const resetTo = (route: RouteName) => handle.dispatch(resetAction(route));
  /** If a link has removed this screen from the stack, this does nothing: the screen that the link has opened must stay. */
  const resetIfOpen = (route: RouteName) => {
    if (isOpen(handle, key)) resetTo(route);
  };
  return {
    resetToBeginning: () => resetTo('Start'),
    resetToHome: () => resetIfOpen('Home'),
    resetToBackgrounded: () => {
      console.log('Resetting app to backgrounded state..');
      resetIfOpen('Backgrounded');
    },
    resetToLoggedOut: () => resetTo('LoggedOut'),
  };
}

/**
 * Turns a component into a screen. Its props are the four resets, the parameters of the route, and `navigation`. If several
 * have the same name, the later one in this list wins. The route table wraps every screen in this.
 */
export function withNavigationReset<P extends object>(Screen: ComponentType<P>): ComponentType<NavigatorScreenProps> {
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
