import { type DefaultRouterOptions, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props extends DefaultRouterOptions {
  children: ReactNode;
  screenOptions?: NativeStackNavigationOptions;
}

/** For each covered screen, the element that had the visible focus, by the key of the screen's route. */
type FocusedElements = Map<string, HTMLElement>;

/**
 * Moves the keyboard focus to the top screen. If the screen was covered before, focuses the element that was focused then.
 */
function useTopScreenFocus(front: string | undefined) {
  const screen = useRef<View>(null);
  const before = useRef<string>(undefined);
  const focusedElements = useRef<FocusedElements>(new Map()).current;
  useLayoutEffect(() => {
    const focused = document.activeElement;
    const element = screen.current as HTMLElement | null;
    if (before.current && focused instanceof HTMLElement && focused.matches(':focus-visible'))
      focusedElements.set(before.current, focused);
    before.current = front;
    // Leaves the focus alone if the new screen already has it, for example in a field. The same applies if an alert has it,
    // because alerts are above all screens.
    const isInAlert = focused?.closest('[role="alertdialog"]');
    const isFree = focused === document.body || (!isInAlert && element?.parentElement?.contains(focused));
    if (!front || !element || !isFree || element.contains(focused)) return;
    const lastFocused = focusedElements.get(front);
    focusedElements.delete(front);
    // If a text field had the focus, the screen itself is focused: on a phone, focusing the field would open the keyboard.
    const back =
      lastFocused && element.contains(lastFocused) && !lastFocused.matches('input, textarea') ? lastFocused : element;
    back.focus({ preventScroll: true });
  }, [front, focusedElements]);
  return screen;
}

/**
 * Puts the screens on top of each other. Covered screens stay mounted and keep their state. The navigation library has its
 * own version for browsers, but its headers, animations and lists would be half of the app's code.
 */
export function BrowserStack({ children, initialRouteName, screenOptions }: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, {
    children,
    initialRouteName,
    screenOptions,
  });
  const front = useTopScreenFocus(state.routes[state.index]?.key);
  return render(
    state.routes.map(({ key }, index) => {
      const covered = index !== state.index;
      const descriptor = descriptors[key];
      const { contentStyle } = (descriptor?.options ?? {}) as NativeStackNavigationOptions;
      return (
        <View
          key={key}
          ref={covered ? undefined : front}
          tabIndex={-1}
          aria-hidden={covered}
          style={[styles.screen, contentStyle, covered && styles.covered]}
        >
          {descriptor?.render()}
        </View>
      );
    }),
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, outlineStyle: 'none' } as object,
  // `display: none` would remove the layout of a covered screen. A list that is still scrolling would then measure that it
  // is at its top, and render the rows there.
  covered: { opacity: 0, pointerEvents: 'none', contentVisibility: 'hidden' } as object,
});
