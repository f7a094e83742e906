/*
 * Builds a small tree of plain objects with just the properties that `firstText` reads, lets the
 * hook's timer run out, and checks that a single event went to the title.
 */
import '@/testing/asAndroid';
import { renderHook } from '@testing-library/react-native';
import { AccessibilityInfo, type View } from 'react-native';
import { useScreenReaderFocus } from './useScreenReaderFocus';

test('TalkBack focuses the first text in a panel that opens', () => {
  jest.useFakeTimers();
  const told = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  const text = (textContent: string, next?: object) => ({
    nodeName: 'RN:Paragraph',
    textContent,
    nextElementSibling: next,
  });
  const title = text('Did you meditate today?', text('Log it here'));
  const header = { nodeName: 'RN:View', firstElementChild: title };
  // The emoji has no letter, so the search leaves this branch empty-handed and goes on to
  // `header`.
  const plate = { nodeName: 'RN:View', firstElementChild: text('🧘'), nextElementSibling: header };
  const panel = { nodeName: 'RN:View', firstElementChild: { nodeName: 'RN:Image', nextElementSibling: plate } };
  const { result } = renderHook(() => useScreenReaderFocus(true));
  result.current.current = panel as unknown as View;
  // The hook reads the ref when its 250 ms timer fires, so the panel must be set before this.
  jest.advanceTimersByTime(300);
  expect(told.mock.calls).toEqual([[title, 'viewHoverEnter']]);
});
