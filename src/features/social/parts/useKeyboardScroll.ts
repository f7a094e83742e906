import { useEffect, useRef } from 'react';
import { Keyboard, type ScrollView } from 'react-native';

/** The room for the keyboard is added as it opens, and only then can the page scroll that far. */
const ROOM_MADE_AFTER = 50;

/** A `ref` for a page that scrolls to `place` when the keyboard opens. Without a place it stays. */
export function useKeyboardScroll(place: (keyboardHeight: number) => number | undefined) {
  const page = useRef<ScrollView>(null);
  const latest = useRef(place);
  latest.current = place;
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const listener = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      const y = latest.current(endCoordinates.height);
      if (y !== undefined) timer = setTimeout(() => page.current?.scrollTo({ y: Math.max(0, y) }), ROOM_MADE_AFTER);
    });
    return () => {
      listener.remove();
      clearTimeout(timer);
    };
  }, []);
  return page;
}
