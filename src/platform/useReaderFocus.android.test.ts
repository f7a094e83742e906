/*
 * Runs the hook on a tree of plain objects that stand in for native views, with fake timers and a
 * spy on the accessibility events, so the test can compare the complete list of events sent.
 */
import '@/testing/asAndroid';
import { renderHook } from '@testing-library/react-native';
import { AccessibilityInfo, type View } from 'react-native';
import { useReaderFocus } from './useReaderFocus';

test('TalkBack, which passes panels by, comes to the first text in one', () => {
  jest.useFakeTimers();
  const told = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  const title = { nodeName: 'RN:Paragraph' };
  const header = { nodeName: 'RN:View', firstElementChild: title, nextElementSibling: { nodeName: 'RN:Paragraph' } };
  // The image comes first and holds no text, so the title is reached only through its sibling, one
  // level deeper.
  const panel = { nodeName: 'RN:View', firstElementChild: { nodeName: 'RN:Image', nextElementSibling: header } };
  const { result } = renderHook(() => useReaderFocus(true));
  result.current.current = panel as unknown as View;
  jest.advanceTimersByTime(300);
  expect(told.mock.calls).toEqual([[title, 'viewHoverEnter']]);
});
