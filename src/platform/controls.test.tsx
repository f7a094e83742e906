import '@/testing/asAndroid';
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { scheduleNotificationAsync } from 'expo-notifications';
import { DeviceEventEmitter } from 'react-native';
import { DateField } from './dateTime';
import { KeyboardRoom } from './KeyboardRoom';
import { LocalNotificationsManager } from './notifications';

jest.mock('expo-notifications', () => ({
  SchedulableTriggerInputTypes: { DAILY: 'daily' },
  setNotificationHandler() {},
  getPermissionsAsync: async () => ({ granted: false, canAskAgain: true }),
  requestPermissionsAsync: () => mockAsk(),
  scheduleNotificationAsync: jest.fn(async () => ''),
}));
const mockAsk = jest.fn();

const at = (text: string) => new Date(text).getTime();

test('Android asks for the day, then for the time, and never gives one after the latest', async () => {
  const answers: Record<string, string> = { date: '2024-07-10T08:00', time: '2024-07-10T23:00' };
  jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation(({ mode = '', onValueChange }) => {
    onValueChange?.({ nativeEvent: { timestamp: 0, utcOffset: 0 } }, new Date(answers[mode] ?? ''));
  });
  const [value, latest] = [at('2024-07-01T08:00'), at('2024-07-10T09:00')];
  const onChange = jest.fn();
  render(<DateField label="Start" mode="datetime" {...{ value, latest, onChange }} />);
  await act(async () => fireEvent.press(screen.getByLabelText('Start')));
  expect(onChange.mock.calls).toEqual([[latest]]);
});

test('a page has room for the keyboard while that is open', () => {
  render(<KeyboardRoom />);
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 280 } }));
  expect(screen.root).toHaveStyle({ height: 280 });
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(screen.toJSON()).toBeNull();
});

test('a daily reminder goes by the local clock, and Android is asked for the permission once', async () => {
  const date = new Date('2024-07-01T21:30').toISOString();
  const reminder = { identifier: 'calm', date, title: '', body: '', sound: true, uri: '/', repeatsDaily: true };
  await act(async () => [reminder, reminder].forEach(LocalNotificationsManager.scheduleNotification));
  const trigger = { type: 'daily', hour: 21, minute: 30 };
  expect(scheduleNotificationAsync).toHaveBeenLastCalledWith(expect.objectContaining({ trigger }));
  expect(mockAsk).toHaveBeenCalledTimes(1);
});
