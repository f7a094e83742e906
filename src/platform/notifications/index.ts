import {
  addNotificationResponseReceivedListener,
  cancelAllScheduledNotificationsAsync,
  cancelScheduledNotificationAsync,
  dismissAllNotificationsAsync,
  getLastNotificationResponseAsync,
  getPermissionsAsync,
  type NotificationResponse,
  requestPermissionsAsync,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { isIos } from '../os';
import type { LocalNotifications, NotificationService } from './types';

export type { LocalNotificationRequest, NotificationPermission } from './types';

const report = (error: unknown) => console.log('Notifications:', error);

// Without a handler a phone shows nothing while the app is open.
setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

let askedOnAndroid = false;

/** From Android 13 on nothing shows without a permission, and the screens only ask on iPhones. */
async function askOnAndroid(): Promise<void> {
  if (isIos || askedOnAndroid) return;
  askedOnAndroid = true;
  const { granted, canAskAgain } = await getPermissionsAsync();
  if (!granted && canAskAgain) await requestPermissionsAsync();
}

export const LocalNotificationsManager: LocalNotifications = {
  scheduleNotification({ identifier, date, title, body, sound, uri, repeatsDaily }) {
    const time = new Date(date);
    askOnAndroid().catch(report);
    scheduleNotificationAsync({
      identifier,
      content: { title, body, sound, data: { uri } },
      trigger: repeatsDaily
        ? { type: SchedulableTriggerInputTypes.DAILY, hour: time.getHours(), minute: time.getMinutes() }
        : { type: SchedulableTriggerInputTypes.DATE, date: time },
    }).catch(report);
  },
  cancelNotification(identifier) {
    cancelScheduledNotificationAsync(identifier).catch(report);
  },
  cancelAll() {
    cancelAllScheduledNotificationsAsync().catch(report);
    dismissAllNotificationsAsync().catch(report);
  },
};

function uriOf(response: NotificationResponse): string | undefined {
  const uri = response.notification.request.content.data?.uri;
  return typeof uri === 'string' ? uri : undefined;
}

/** The tap that launched the app is told to listeners as well: whoever comes first takes it. */
const seen = new Set<string>();
function isNew(response: NotificationResponse): boolean {
  const id = `${response.notification.request.identifier} ${response.notification.date}`;
  if (seen.has(id)) return false;
  seen.add(id);
  return true;
}

export const notifications: NotificationService = {
  getPermission: async () => (await getPermissionsAsync()).status,
  requestPermission: async () => (await requestPermissionsAsync()).status,
  onOpened(listener) {
    const subscription = addNotificationResponseReceivedListener((response) => {
      if (isNew(response)) listener(uriOf(response));
    });
    return () => subscription.remove();
  },
  async getLaunching() {
    const response = await getLastNotificationResponseAsync();
    return response && isNew(response) ? { uri: uriOf(response) } : undefined;
  },
};
