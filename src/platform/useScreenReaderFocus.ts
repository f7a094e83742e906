import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, TextInput, type View } from 'react-native';
import { inBrowser, isIos } from './os';

/** In ms. Readers pass by what is still fading in, and an event that is sent at once arrives before the panel. */
const SHOWS = 250;

type Drawn = NonNullable<View['firstElementChild']>;

function firstText(drawn: Drawn): Drawn | undefined {
  // An emoji over the title is hidden from readers.
  if (drawn.nodeName === 'RN:Paragraph' && /\p{L}/u.test(drawn.textContent ?? '')) return drawn;
  for (let child = drawn.firstElementChild; child; child = child.nextElementSibling) {
    const text = firstText(child);
    if (text) return text;
  }
}

/** Has VoiceOver and TalkBack go on in a panel that opens, and not behind it. The panel takes the ref. */
export function useScreenReaderFocus(open: boolean): RefObject<View | null> {
  const panel = useRef<View>(null);
  useEffect(() => {
    if (!open || inBrowser) return;
    const timer = setTimeout(() => {
      // They follow the focus to a field by themselves.
      if (!panel.current || TextInput.State.currentlyFocusedInput()) return;
      if (isIos) return AccessibilityInfo.sendAccessibilityEvent(panel.current, 'focus');
      // TalkBack never stops at what only holds other things. Told of a finger on a text, it comes to that, or to the
      // button around it.
      const text = firstText(panel.current);
      if (text) AccessibilityInfo.sendAccessibilityEvent(text as View, 'viewHoverEnter');
    }, SHOWS);
    return () => clearTimeout(timer);
  }, [open]);
  return panel;
}
