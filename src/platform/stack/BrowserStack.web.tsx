import { type DefaultRouterOptions, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props extends DefaultRouterOptions {
  children: ReactNode;
  screenOptions?: NativeStackNavigationOptions;
}

/** What showed the focus on each screen when another came over it. */
type Places = Map<string, HTMLElement>;

/** The keys are for the screen in front. One that opens again gets the focus back where it was. */
function useFocusInFront(front: string | undefined) {
  const screen = useRef<View>(null);
  const before = useRef<string>(undefined);
  const places = useRef<Places>(new Map()).current;
  useLayoutEffect(() => {
    const focused = document.activeElement;
    const element = screen.current as HTMLElement | null;
    if (before.current && focused instanceof HTMLElement && focused.matches(':focus-visible'))
      places.set(before.current, focused);
    before.current = front;
    // A field of the new screen may have it already, or an alert, which lies over all screens.
    const isInAlert = focused?.closest('[role="alertdialog"]');
    const isFree = focused === document.body || (!isInAlert && element?.parentElement?.contains(focused));
    if (!front || !element || !isFree || element.contains(focused)) return;
    const place = places.get(front);
    places.delete(front);
    // The focus in a field would bring up a phone's keyboard.
    const back = place && element.contains(place) && !place.matches('input, textarea') ? place : element;
    back.focus({ preventScroll: true });
  }, [front, places]);
  return screen;
}

/**
 * A browser has no native screens: they lie over each other, and the covered ones keep their state. The
 * library's own stand-in brings headers, animations and lists along, which half the app's code would be.
 */
export function BrowserStack({ children, initialRouteName, screenOptions }: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, {
    children,
    initialRouteName,
    screenOptions,
  });
  const front = useFocusInFront(state.routes[state.index]?.key);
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
  // Without a layout a list that still moves would find itself at its top, and draw the rows there.
  covered: { opacity: 0, pointerEvents: 'none', contentVisibility: 'hidden' } as object,
});
