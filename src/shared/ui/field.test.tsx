import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { TextInput } from 'react-native';
import { Input } from './form';

// Jest's mock of TextInput only takes props. These tests need the touch handling of React Native's own component.
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');

const touch = { currentTarget: { measure() {} }, persist() {}, nativeEvent: { touches: [], changedTouches: [] } };

test.each([
  ['a tap on a text field focuses it', false, 1],
  ['a scroll that begins on a text field does not focus it', true, 0],
])('%s', (_, scrolls, opened) => {
  const ref = createRef<TextInput>();
  render(<Input ref={ref} label="Notes" />);
  const field = screen.getByLabelText('Notes');
  fireEvent(field, 'responderGrant', touch);
  // As soon as the page scrolls, it asks the field to give up the touch.
  const isGiven = scrolls && field.props.onResponderTerminationRequest();
  fireEvent(field, isGiven ? 'responderTerminate' : 'responderRelease', touch);
  expect(ref.current?.focus).toHaveBeenCalledTimes(opened);
});

test('a field that was unmounted with its screen is no longer the focused one', () => {
  render(<Input label="Notes" />);
  fireEvent(screen.getByLabelText('Notes'), 'focus');
  expect(TextInput.State.currentlyFocusedInput()).toBeTruthy();
  act(() => screen.unmount());
  expect(TextInput.State.currentlyFocusedInput()).toBeNull();
});
