import { type ReactElement, useRef } from 'react';
import { type ScrollView, TextInput, View, type ViewProps } from 'react-native';
import { useInsets } from './insets';
import { isIos } from './os';
import { useKeyboardHeight } from './useKeyboardHeight';
import { windowSize } from './window';

/** Between the field and the keyboard, in points. */
const MARGIN = 16;

/** Missing from the types of React Native. */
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
  /** To be rendered at the end of the scroll view. Null while the keyboard is closed. */
  room: ReactElement<ViewProps> | null;
  /** For the scroll view, which calls it when a field inside gets the focus. */
  onFocus: () => void;
  onBlur: () => void;
}

/**
 * On Android, the keyboard covers an app that renders from edge to edge. This adds space for it at the end of a scroll
 * view, and scrolls the focused field above it. On iOS, `automaticallyAdjustKeyboardInsets` does both.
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
    // The page can only scroll that far once this space is laid out.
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
