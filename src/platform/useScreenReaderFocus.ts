import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, TextInput, type View } from 'react-native';
import { inBrowser, isIos } from './os';

/**
 * In ms. The time between the opening of a panel and the event that moves the focus into the panel. An earlier event would
 * have no effect, because screen readers ignore a panel that is still fading in.
 */
const DELAY = 250;

type NativeNode = NonNullable<View['firstElementChild']>;

function firstText(node: NativeNode): NativeNode | undefined {
  // Skips texts without letters, such as an emoji above the title, which is hidden from screen readers.
  if (node.nodeName === 'RN:Paragraph' && /\p{L}/u.test(node.textContent ?? '')) return node;
  for (let child = node.firstElementChild; child; child = child.nextElementSibling) {
    const text = firstText(child);
    if (text) return text;
  }
}

/**
 * When a panel opens, moves the focus of VoiceOver and TalkBack into it. Otherwise they would continue to read what is
 * behind the panel. Pass the returned ref to the panel.
 */
export function useScreenReaderFocus(open: boolean): RefObject<View | null> {
  const panel = useRef<View>(null);
  useEffect(() => {
    if (!open || inBrowser) return;
    const timer = setTimeout(() => {
      // If a text field of the panel has the keyboard focus, screen readers move there by themselves.
      if (!panel.current || TextInput.State.currentlyFocusedInput()) return;
      if (isIos) return AccessibilityInfo.sendAccessibilityEvent(panel.current, 'focus');
      // TalkBack never focuses a view that only contains other views. But this event simulates a finger over a text, and
      // TalkBack then focuses the text, or the button around it.
      const text = firstText(panel.current);
      if (text) AccessibilityInfo.sendAccessibilityEvent(text as View, 'viewHoverEnter');
    }, DELAY);
    return () => clearTimeout(timer);
  }, [open]);
  return panel;
}
