import { Alert, type AlertButton, AppState } from 'react-native';

const listen = jest.spyOn(AppState, 'addEventListener');
const { alert } = require('.') as typeof import('.');

const native = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const pressAll = (text: string) => {
  for (const [, , buttons] of native.mock.calls)
    buttons?.find((button: AlertButton) => button.text === text)?.onPress?.();
};

test('on iOS an alert is shown once when "Save" is pressed twice, and accepts one answer', () => {
  const save = jest.fn();
  const ask = () => alert('Is this right?', '300 mg/dl', [{ text: 'Go back' }, { text: 'Yes', onPress: save }]);
  ask();
  ask();
  pressAll('Yes');
  pressAll('Yes');
  expect(save).toHaveBeenCalledTimes(1);
  ask();
  pressAll('Yes');
  expect(save).toHaveBeenCalledTimes(2);
});

test('on iOS an alert that is raised in the background is shown once the app resumes', () => {
  native.mockClear();
  AppState.currentState = 'background';
  alert('The photo was not saved');
  expect(native).not.toHaveBeenCalled();
  for (const state of ['background', 'active', 'inactive', 'active'] as const) {
    AppState.currentState = state;
    for (const [, listener] of listen.mock.calls) listener(state);
  }
  expect(native).toHaveBeenCalledTimes(1);
});
