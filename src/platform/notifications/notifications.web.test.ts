import { showBanner } from './banner.web';
import { LocalNotificationsManager, notifications } from './index.web';

const mockHide = jest.fn();
jest.mock('./banner.web', () => ({ showBanner: jest.fn(() => mockHide) }));

const DAY = 86_400_000;
const remind = (identifier: string, ms: number, title = identifier) =>
  LocalNotificationsManager.scheduleNotification({
    identifier,
    date: new Date(Date.now() + ms).toISOString(),
    title,
    body: '',
    sound: false,
    uri: `/${title}/`,
  });
const shown = () => jest.mocked(showBanner).mock.calls.map(([{ title }]) => title);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(showBanner).mockClear();
});
afterEach(() => jest.useRealTimers());

test('a reminder is shown when it is due, and a tap on it reports its link', () => {
  remind('food', 1000, 'old');
  remind('food', 2000);
  remind('sleep', 1000);
  LocalNotificationsManager.cancelNotification('sleep');
  // This delay is longer than the longest one of `setTimeout`.
  remind('year', 365 * DAY);
  jest.advanceTimersByTime(364 * DAY);
  expect(shown()).toEqual(['food']);

  const listener = jest.fn();
  notifications.onOpened(listener);
  jest.mocked(showBanner).mock.lastCall?.[1]();
  expect(listener).toHaveBeenCalledWith('/food/');
});

test('no reminder is shown after signing out', () => {
  remind('food', 1000);
  remind('sleep', 2000);
  jest.advanceTimersByTime(1000);
  LocalNotificationsManager.cancelAll();
  jest.advanceTimersByTime(2 * DAY);
  expect(shown()).toEqual(['food']);
  expect(mockHide).toHaveBeenCalled();
});

test('a daily reminder keeps its hour from day to day, also when its first date has passed', () => {
  jest.setSystemTime(new Date('2024-03-08T12:00'));
  const date = new Date('2024-03-08T08:00').toISOString();
  const times: string[] = [];
  jest.mocked(showBanner).mockImplementation(() => {
    times.push(`${new Date().getDate()}. ${new Date().getHours()}h`);
    return mockHide;
  });
  const texts = { title: 'Breathe', body: '', sound: false, uri: '/' };
  LocalNotificationsManager.scheduleNotification({ identifier: 'daily', date, repeatsDaily: true, ...texts });
  jest.advanceTimersByTime(3 * DAY);
  LocalNotificationsManager.cancelNotification('daily');
  jest.advanceTimersByTime(3 * DAY);
  expect(times).toEqual(['9. 8h', '10. 8h', '11. 8h']);
});
