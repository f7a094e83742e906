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

const logError = (error: unknown) => console.log('Notifications:', error);

// Without this handler, the system shows no notifications while the app is in the foreground.
setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

let askedOnAndroid = false;

/**
 * Since Android 13, notifications need a permission. The screens ask for it only on iOS, so on Android the app asks with
 * the first reminder.
 */
async function askOnAndroid(): Promise<void> {
  if (isIos || askedOnAndroid) return;
  askedOnAndroid = true;
  const { granted, canAskAgain } = await getPermissionsAsync();
  if (!granted && canAskAgain) await requestPermissionsAsync();
}

export const LocalNotificationsManager: LocalNotifications = {
  scheduleNotification({ identifier, date, title, body, sound, uri, repeatsDaily }) {
    const time = new Date(date);
    askOnAndroid().catch(logError);
    scheduleNotificationAsync({
      identifier,
      content: { title, body, sound, data: { uri } },
      trigger: repeatsDaily
        ? { type: SchedulableTriggerInputTypes.DAILY, hour: time.getHours(), minute: time.getMinutes() }
        : { type: SchedulableTriggerInputTypes.DATE, date: time },
    }).catch(logError);
  },
  cancelNotification(identifier) {
    cancelScheduledNotificationAsync(identifier).catch(logError);
  },
  cancelAll() {
    cancelAllScheduledNotificationsAsync().catch(logError);
    dismissAllNotificationsAsync().catch(logError);
  },
};

function uriOf(response: NotificationResponse): string | undefined {
  const uri = response.notification.request.content.data?.uri;
  return typeof uri === 'string' ? uri : undefined;
}

/**
 * If a tapped notification launches the app, the library reports it twice: `getLaunching` returns it, and the listeners are
 * called. Only the first of these reports counts.
 */
const seen = new Set<string>();
function isFirstReport(response: NotificationResponse): boolean {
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
      if (isFirstReport(response)) listener(uriOf(response));
    });
    return () => subscription.remove();
  },
  async getLaunching() {
    const response = await getLastNotificationResponseAsync();
    return response && isFirstReport(response) ? { uri: uriOf(response) } : undefined;
  },
};
