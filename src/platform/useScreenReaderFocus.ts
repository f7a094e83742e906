import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, TextInput, type View } from 'react-native';
import { inBrowser, isIos } from './os';

/** In ms. Screen readers skip what is still fading in, and an event that is sent at once arrives before the panel. */
const DELAY = 250;

type NativeNode = NonNullable<View['firstElementChild']>;

function firstText(node: NativeNode): NativeNode | undefined {
  // An emoji above the title is hidden from screen readers.
  if (node.nodeName === 'RN:Paragraph' && /\p{L}/u.test(node.textContent ?? '')) return node;
  for (let child = node.firstElementChild; child; child = child.nextElementSibling) {
    const text = firstText(child);
    if (text) return text;
  }
}

/**
 * Moves the focus of VoiceOver and TalkBack into a panel that opens, so that they don't go on behind it. Pass the ref to
 * the panel.
 */
export function useScreenReaderFocus(open: boolean): RefObject<View | null> {
  const panel = useRef<View>(null);
  useEffect(() => {
    if (!open || inBrowser) return;
    const timer = setTimeout(() => {
      // Screen readers follow the keyboard focus to a field by themselves.
      if (!panel.current || TextInput.State.currentlyFocusedInput()) return;
      if (isIos) return AccessibilityInfo.sendAccessibilityEvent(panel.current, 'focus');
      // TalkBack never focuses a view that only contains others. When a finger seems to hover over a text, it focuses that,
      // or the button around it.
      const text = firstText(panel.current);
      if (text) AccessibilityInfo.sendAccessibilityEvent(text as View, 'viewHoverEnter');
    }, DELAY);
    return () => clearTimeout(timer);
  }, [open]);
  return panel;
}
