import { act, fireEvent, screen } from '@testing-library/react-native';
import { Keyboard, TextInput } from 'react-native';

/** As long as a phone takes to do what the app tells it, and to say so. */
const ROUND_TRIP = 50;

/**
 * Types on an iPhone. It corrects the last word only as the field loses the focus, and says so after it has told of the
 * press on "done". A press on a button leaves the focus where it is. Needs time to be held.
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
