/*
 * Tests the date field, the keyboard padding, the daily reminder and the slider as they behave on
 * Android. The import of asAndroid stands first because modules such as dateTime choose their
 * platform while they load. Native dialogs, measurements and notifications are replaced by fakes,
 * so each test supplies the answers of the phone itself.
 */
import '@/testing/asAndroid';
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { scheduleNotificationAsync } from 'expo-notifications';
import { DeviceEventEmitter, Dimensions, TextInput } from 'react-native';
import { DateField } from './dateTime';
import { LocalNotificationsManager } from './notifications';
import { Slider } from './slider';
import { useKeyboardPadding } from './useKeyboardPadding';

jest.mock('expo-notifications', () => ({
  SchedulableTriggerInputTypes: { DAILY: 'daily' },
  setNotificationHandler() {},
  getPermissionsAsync: async () => ({ granted: false, canAskAgain: true }),
  // Jest moves this mock above the imports, so mockAsk has no value yet when the module is
  // created. The arrow function reads it only when the permission is requested.
  requestPermissionsAsync: () => mockAsk(),
  scheduleNotificationAsync: jest.fn(async () => ''),
}));
const mockAsk = jest.fn();

/**
 * Text without a time zone is read as local time, so the tests give the same results in every
 * zone.
 */
const at = (text: string) => new Date(text).getTime();

test('on Android a date field asks for the day, then for the time, and never returns one after the latest', async () => {
  // The date dialog answers July 10, 08:00, which is before the latest time of 09:00 and is kept.
  // The time dialog then answers 23:00 on that day, which must be cut to 09:00.
  const answers: Record<string, string> = { date: '2024-07-10T08:00', time: '2024-07-10T23:00' };
  jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation(({ mode = '', onValueChange }) => {
    onValueChange?.({ nativeEvent: { timestamp: 0, utcOffset: 0 } }, new Date(answers[mode] ?? ''));
  });
  const [value, latest] = [at('2024-07-01T08:00'), at('2024-07-10T09:00')];
  const onChange = jest.fn();
  render(<DateField label="Start" mode="datetime" {...{ value, latest, onChange }} />);
  await act(async () => fireEvent.press(screen.getByLabelText('Start')));
  // Exactly one call is expected: the day alone must not be reported before the time is chosen.
  expect(onChange.mock.calls).toEqual([[latest]]);
});

test('a page makes room for the keyboard and scrolls the focused field above it', () => {
  const at = (top: number, height = 0) => ({
    measureInWindow: (tell: (...box: number[]) => void) => tell(0, top, 0, height),
  });
  const scrollTo = jest.fn();
  // The page begins below a header of 60 points, and is scrolled by 100 points.
  const page = { getNativeScrollRef: () => at(60), getInnerViewRef: () => at(-40), scrollTo };
  // Simulates a split screen with the app in the lower half: positions are relative to the top of the app, not of the
  // screen.
  const { get } = Dimensions;
  const half = { ...get('window'), height: 420 };
  jest.spyOn(Dimensions, 'get').mockImplementation((of) => (of === 'window' ? half : get(of)));
  // The window is 420 high and the keyboard 280, so the keyboard begins at 140.
  const keyboardTop = half.height - 280;
  const field = jest.spyOn(TextInput.State, 'currentlyFocusedInput');
  field.mockReturnValue(at(keyboardTop + 10, 30) as never);
  const { result } = renderHook(() => useKeyboardPadding(() => page as never));
  const open = () => act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 280 } }));
  const layOut = () => act(() => result.current.room?.props.onLayout?.({} as never));

  open();
  expect(result.current.room?.props.style).toEqual({ height: 280 });
  layOut();
  // Opening the keyboard makes room, but the page must not scroll before onFocus was called.
  expect(scrollTo).not.toHaveBeenCalled();
  act(() => result.current.onFocus());
  // The field spans 150 to 180, so it ends 40 below the top of the keyboard. With the margin of 16
  // and the 100 already scrolled, the page must scroll to 156.
  expect(scrollTo.mock.calls).toEqual([[{ y: 100 + 10 + 30 + 16 }]]);

  // Now the field spans 80 to 110 and ends 30 above the keyboard, more than the margin. Another
  // layout must therefore not scroll again.
  field.mockReturnValue(at(keyboardTop - 60, 30) as never);
  layOut();
  expect(scrollTo).toHaveBeenCalledTimes(1);
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(result.current.room).toBeNull();
});

test('a daily reminder is scheduled in local time, and Android asks for the permission once', async () => {
  // The reminder carries its date in UTC. The expected trigger of 21:30 proves that it is
  // converted back to local time.
  const date = new Date('2024-07-01T21:30').toISOString();
  const reminder = { identifier: 'calm', date, title: '', body: '', sound: true, uri: '/', repeatsDaily: true };
  // Both calls start without waiting for each other, and the mocked permission always remains
  // undecided. The second call must therefore not ask again by itself.
  await act(async () => [reminder, reminder].forEach(LocalNotificationsManager.scheduleNotification));
  const trigger = { type: 'daily', hour: 21, minute: 30 };
  expect(scheduleNotificationAsync).toHaveBeenLastCalledWith(expect.objectContaining({ trigger }));
  expect(mockAsk).toHaveBeenCalledTimes(1);
});

test('a slider calls onRelease when the finger lifts, and at once when TalkBack changes the value', () => {
  const onRelease = jest.fn();
  render(<Slider label="Size" min={80} max={980} step={60} value={140} onRelease={onRelease} />);
  const slider = screen.getByLabelText('Size');
  fireEvent(slider, 'slidingStart', 140);
  for (const metres of [200, 260]) fireEvent(slider, 'valueChange', metres);
  expect(onRelease).not.toHaveBeenCalled();
  fireEvent(slider, 'slidingComplete', 260);
  // The value prop is still 140, because the test doesn't render the slider again. So one step of
  // 60 gives 200, not 320.
  fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName: 'increment' } });
  expect(onRelease.mock.calls).toEqual([[260], [200]]);
});
