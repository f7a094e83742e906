/*
 * Checks the links, order, read state and day titles of notifications, the queue of background
 * links, and what a logout removes. Notifications enter through actions, and the store's getters
 * show the result. The last test also uses a simulated phone, because the logout reaches beyond
 * the store to scheduled reminders.
 */
import { getAllScheduledNotificationsAsync, getPresentedNotificationsAsync } from 'expo-notifications';
import { parseDateTime } from '@/core/time';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import { notifications as phone } from '@/testing/phone';
import { NotificationActions } from './NotificationActions';
import { NotificationStore } from './NotificationStore';
import type { Notification } from './records';

const at = (text: string) => parseDateTime(text) ?? undefined;
const receive = (...notifications: Notification[]) => NotificationActions.receiveNotifications({ notifications });

// The store doesn't list a known ID again, and the tests reuse IDs such as '1' and 'a', so it has
// to be emptied first.
beforeEach(() => NotificationActions.receiveUserLogout());

// The received kind is split at the underscore: 'run_8812' becomes the kind 'run' and the content
// ID '8812'. 'facebookfriend_12_34' keeps just 12, but 'feedpost_7_b' keeps 7_b. Reports have no
// content ID; their links depend on the creation date, and the daily one opens the day before, 8
// March. 'constructor' must get no link, though plain objects inherit a property of that name.
test.each([
  ['run_8812', 'run', '8812', '/run/2021-03-09/8812'],
  ['bike', 'bike', undefined, '/bike/2021-03-09/'],
  ['facebookfriend_12_34', 'facebookfriend', '12', '/facebookfriend/12'],
  ['feedpost_7_b', 'feedpost', '7_b', '/feed/7_b'],
  ['goal', 'goal', undefined, undefined],
  ['daily-reports', 'daily-reports', undefined, '/day/2021-03-08'],
  // The notification is created on Tuesday, 9 March 2021. Its week begins on Monday, 8 March.
  ['weekly-reports', 'weekly-reports', undefined, '/week/2021-03-08'],
  ['monthly-reports', 'monthly-reports', undefined, '/month/2021-03-01'],
  ['constructor', 'constructor', undefined, undefined],
])('a notification of the kind %s', (received, kind, contentId, url) => {
  receive({ id: '1', kind: received, createdTime: at('2021-03-09T17:00:00Z') });
  expect(NotificationStore.getNotifications()).toMatchObject([{ kind }]);
  expect(NotificationStore.getNotifications()[0]).toEqual(expect.objectContaining({ url }));
  expect(NotificationStore.getNotifications()[0]?.contentId).toBe(contentId);
});

// The day before is Sunday, 7 March, which belongs to the week from 1 March.
test('the link of a Monday’s weekly report opens the previous week', () => {
  receive({ id: '1', kind: 'weekly-reports', createdTime: at('2021-03-08T17:00:00Z') });
  expect(NotificationStore.getNotifications()[0]?.url).toBe('/week/2021-03-01');
});

test('notifications are listed once, newest first, and stay marked as read', () => {
  receive({ id: 'a', createdTime: at('2021-03-01T17:00:00Z') }, { id: 'b', createdTime: at('2021-03-05T17:00:00Z') });
  // Known by its ID, 'a' isn't listed again, but its read mark is taken over. The unknown ID in
  // the next call changes nothing, so 'b' remains as the one unread notification.
  receive({ id: 'a', createdTime: at('2021-03-01T17:00:00Z'), read: true });
  NotificationActions.receiveNotificationRead('unknown');
  expect(NotificationStore.getNotifications().map(({ id }) => id)).toEqual(['b', 'a']);
  expect(NotificationStore.getUnreadCount()).toBe(1);
  expect(NotificationStore.getNotificationsByDay()).toMatchObject([
    { key: '2021-03-05', title: 'FRIDAY, MARCH 5', data: [{ id: 'b' }] },
    { key: '2021-03-01', title: 'MONDAY, MARCH 1', data: [{ id: 'a' }] },
  ]);
  NotificationActions.receiveNotificationsAllRead();
  expect(NotificationStore.getUnreadCount()).toBe(0);
});

test('links that arrived in the background are returned once, and not after a logout', () => {
  NotificationStore.addBackgroundOpenedNotification('/day/');
  NotificationStore.addBackgroundOpenedNotification('/mood/');
  expect(NotificationStore.getBackgroundOpenedNotifications()).toEqual(['/day/', '/mood/']);
  expect(NotificationStore.getBackgroundOpenedNotifications()).toEqual([]);
  NotificationStore.addBackgroundOpenedNotification('/day/');
  NotificationActions.receiveUserLogout();
  expect(NotificationStore.getBackgroundOpenedNotifications()).toEqual([]);
});

test('a logout removes scheduled reminders, and those on the lock screen', async () => {
  await notifications.requestPermission();
  const texts = { title: 'Your last score was 82%', body: '', sound: false, uri: '/mood/' };
  const date = '2026-11-04T17:00:00Z';
  LocalNotificationsManager.scheduleNotification({ identifier: 'mood', date, repeatsDaily: true, ...texts });
  // Shows the reminder as if it had fired, so that the logout has both a presented and a scheduled
  // one to remove.
  phone.show('mood');
  expect(await getPresentedNotificationsAsync()).toHaveLength(1);
  NotificationActions.receiveUserLogout();
  expect(await getPresentedNotificationsAsync()).toEqual([]);
  expect(await getAllScheduledNotificationsAsync()).toEqual([]);
});
