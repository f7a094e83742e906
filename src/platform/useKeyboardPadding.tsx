import { type ReactElement, useRef } from 'react';
import { type ScrollView, TextInput, View, type ViewProps } from 'react-native';
import { useInsets } from './insets';
import { isIos } from './os';
import { useKeyboardHeight } from './useKeyboardHeight';
import { windowSize } from './window';

/** In points. The distance between the focused field and the keyboard. */
const MARGIN = 16;

/** React Native's types lack this method. */
type WithContent = { getInnerViewRef(): View | null };

function scrollToField(page: ScrollView & Partial<WithContent>, keyboardTop: number): void {
  TextInput.State.currentlyFocusedInput()?.measureInWindow((_left, top, _width, height) => {
    const covered = top + height + MARGIN - keyboardTop;
    if (covered <= 0) return;
    page.getNativeScrollRef()?.measureInWindow((_x, pageTop) =>
      page.getInnerViewRef?.()?.measureInWindow((_y, contentTop) => {
        page.scrollTo({ y: pageTop - contentTop + covered });
      }),
    );
  });
}

interface KeyboardRoom {
  /** Render this element at the end of the scroll view. It is null while the keyboard is closed. */
  room: ReactElement<ViewProps> | null;
  /** Pass this to the scroll view, which calls it when a field inside gets the focus. */
  onFocus: () => void;
  onBlur: () => void;
}

/**
 * On Android, the keyboard covers the bottom of the app. This adds space for the keyboard at the end of a scroll view, and
 * scrolls the focused field above the keyboard. On iOS, `automaticallyAdjustKeyboardInsets` does both.
 */
export function useKeyboardPadding(getPage: () => ScrollView | null | undefined): KeyboardRoom {
  const keyboard = useKeyboardHeight(!isIos);
  const { bottom } = useInsets();
  const height = keyboard && keyboard + bottom;
  const focused = useRef(false);

  const show = () => {
    const page = height && focused.current && getPage();
    if (page) scrollToField(page, windowSize().height - height);
  };
  return {
    // Scrolls only after the layout of this element, because the page is too short before.
    room: height ? <View onLayout={show} style={{ height }} /> : null,
    onFocus() {
      focused.current = true;
      show();
    },
    onBlur() {
      focused.current = false;
    },
  };
}
