import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { TextInput } from 'react-native';
import { Input } from './form';

// The usual imitation only takes properties. Here React Native's own field answers the phone.
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');

const touch = { currentTarget: { measure() {} }, persist() {}, nativeEvent: { touches: [], changedTouches: [] } };

test.each([
  ['a tap', false, 1],
  ['a scroll that begins there', true, 0],
])('%s on a text field', (_, scrolls, opened) => {
  const ref = createRef<TextInput>();
  render(<Input ref={ref} label="Notes" />);
  const field = screen.getByLabelText('Notes');
  fireEvent(field, 'responderGrant', touch);
  // The page asks the field for the touch as soon as it scrolls.
  const isGiven = scrolls && field.props.onResponderTerminationRequest();
  fireEvent(field, isGiven ? 'responderTerminate' : 'responderRelease', touch);
  expect(ref.current?.focus).toHaveBeenCalledTimes(opened);
});

test('nobody types any more in a field that has closed with its screen', () => {
  render(<Input label="Notes" />);
  fireEvent(screen.getByLabelText('Notes'), 'focus');
  expect(TextInput.State.currentlyFocusedInput()).toBeTruthy();
  act(() => screen.unmount());
  expect(TextInput.State.currentlyFocusedInput()).toBeNull();
});
