import '@/testing/asAndroid';
import { AppState } from 'react-native';
import { hasBeenIdle } from '../frame/preventReload';

type Tell = (action: string, button?: number) => void;
interface Dialog {
  title: string;
  buttonPositive: string;
  buttonNegative?: string;
  buttonNeutral?: string;
  cancelable: boolean;
}

/** Behaves like Android: a new alert closes the one before, and one that is raised in the background is lost. */
const mockPhone = {
  isInFront: true,
  dialog: undefined as (Dialog & { tell: Tell }) | undefined,
  close(action: string, button?: number) {
    const closing = mockPhone.dialog;
    mockPhone.dialog = undefined;
    closing?.tell(action, button);
  },
  getConstants: () => ({
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: -1,
    buttonNegative: -2,
    buttonNeutral: -3,
  }),
  showAlert(dialog: Dialog, _: unknown, tell: Tell) {
    if (!mockPhone.isInFront) return;
    mockPhone.close('dismissed');
    mockPhone.dialog = { ...dialog, tell };
  },
};
jest.mock('react-native/Libraries/NativeModules/specs/NativeDialogManagerAndroid', () => ({
  __esModule: true,
  default: mockPhone,
}));

const listen = jest.spyOn(AppState, 'addEventListener');
const { alert } = require('.') as typeof import('.');

function put(state: 'active' | 'background') {
  mockPhone.isInFront = state === 'active';
  for (const [, listener] of listen.mock.calls) listener(state);
}
const title = () => mockPhone.dialog?.title;
const press = (button = -1) => mockPhone.close('buttonClicked', button);

jest.useFakeTimers();

test('an alert that is raised in the background is shown when the app resumes, and again until it is answered', () => {
  put('background');
  alert('The photo was not saved');
  expect(title()).toBeUndefined();
  put('active');
  expect(title()).toBe('The photo was not saved');
  put('background');
  put('active');
  expect(title()).toBe('The photo was not saved');
  press();
  put('active');
  expect(title()).toBeUndefined();
});

test('alerts are shown one after the other, and so is one that is raised by an answer', () => {
  const done = jest.fn();
  const askAgain = () => alert('Not sent', '', [{ text: 'Try again', onPress: done }]);
  alert('Not sent', '', [{ text: 'Try again', onPress: askAgain }]);
  // The same alert twice, as when two photos could not be uploaded.
  alert('Not saved');
  alert('Not saved');
  const shown = [];
  for (let presses = 0; presses < 3; presses++) {
    shown.push(title());
    press();
  }
  expect(shown).toEqual(['Not sent', 'Not saved', 'Not sent']);
  expect(done).toHaveBeenCalledTimes(1);
});

test('closing an alert with the back button counts as an answer', () => {
  alert('Send a photo', '', [{ text: 'Photo' }, { text: 'Video' }, { text: 'Camera' }, { text: 'Cancel' }]);
  put('active');
  expect(title()).toBe('Send a photo');
  mockPhone.close('dismissed');
  put('active');
  expect(title()).toBeUndefined();
  jest.advanceTimersByTime(1);
  expect(hasBeenIdle(1)).toBe(true);
});
