import { act, fireEvent, screen } from '@testing-library/react-native';
import { Keyboard, TextInput } from 'react-native';

/** In milliseconds. iOS takes this long to carry out what the app requests, and to report it. */
const ROUND_TRIP = 50;

/**
 * Simulates typing on iOS, which corrects the last word only when the field loses focus. The event with the corrected text
 * follows the one for the "done" key. Pressing a button doesn't take the focus from the field. Requires fake timers.
 */
export function typeOnIphone(label: string, typed: string, corrected = typed) {
  const field = screen.getByLabelText(label);
  const tell = () => {
    fireEvent.changeText(field, corrected);
    fireEvent(field, 'blur');
  };
  const keyboard = {
    isOpen: true,
    done() {
      fireEvent(field, 'submitEditing');
      const { submitBehavior, multiline } = field.props;
      if ((submitBehavior ?? (multiline ? 'newline' : 'blurAndSubmit')) !== 'blurAndSubmit') return;
      keyboard.isOpen = false;
      tell();
    },
  };
  const focused = {
    blur() {
      keyboard.isOpen = false;
      setTimeout(() => act(tell), ROUND_TRIP);
    },
    focus() {
      keyboard.isOpen = true;
    },
  };
  jest
    .spyOn(TextInput.State, 'currentlyFocusedInput')
    .mockImplementation(() => (keyboard.isOpen ? focused : null) as never);
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => keyboard.isOpen && focused.blur());
  fireEvent(field, 'focus');
  fireEvent.changeText(field, typed);
  return keyboard;
}
