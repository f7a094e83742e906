import type { NavigationState, PartialState } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { analytics } from '@/platform/analytics';
import type { RouteName } from './routes';

type FocusListener = (focused: string | undefined) => void;

const listeners: FocusListener[] = [];

function focusedName(state: NavigationState | PartialState<NavigationState> | undefined): string | undefined {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route?.state ? focusedName(route.state) : route?.name;
}

/** Called after every change of the stack. */
export function updateFocus(state: NavigationState | undefined): void {
  const focused = focusedName(state);
  try {
    analytics.logScreenView(focused);
  } catch (error) {
    console.log('Screen view was not logged', error);
  }
  // A listener may close a screen, which removes that screen's listeners. They must not be called any more.
  for (const listener of [...listeners]) if (listeners.includes(listener)) listener(focused);
}

export interface FocusProps {
  isComponentFocused: boolean;
}

/**
 * Adds the prop `isComponentFocused` to a screen, which tells whether its route is focused. The screen re-renders after
 * every change of the stack, even if the prop stays the same. Leave out `route` if only these re-renders are needed.
 */
export function withNavigationFocus<P extends object>(
  Screen: ComponentType<P & FocusProps>,
  route?: RouteName,
): ComponentType<P> {
  return function ScreenWithFocus(own) {
    const [focus, setFocus] = useState<FocusProps>({ isComponentFocused: true });
    useEffect(() => {
      const listener: FocusListener = (focused) => setFocus({ isComponentFocused: route === focused });
      listeners.push(listener);
      return () => {
        listeners.splice(listeners.indexOf(listener), 1);
      };
    }, []);
    return <Screen {...own} {...focus} />;
  };
}
