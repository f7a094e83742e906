import { deliverLink } from '../links/index.web';
import { isIos } from '../os';
import type {
  LocalNotificationRequest,
  LocalNotifications,
  NotificationPermission,
  NotificationService,
} from './types';

export type { LocalNotificationRequest, NotificationPermission } from './types';

/** Browsers run longer timers at once. */
const LONGEST_TIMER = 2 ** 31 - 1;

const pending = new Map<string, ReturnType<typeof setTimeout>>();
const listeners = new Set<(uri: string | undefined) => void>();
let hideBanner = () => {};
let permission: NotificationPermission = 'undetermined';

/** Elsewhere than on an iPhone a tapped notification arrives as a link does. */
function open(uri: string): void {
  if (isIos) for (const listener of [...listeners]) listener(uri);
  else deliverLink(uri);
}

function wait(request: LocalNotificationRequest): void {
  const ms = Date.parse(request.date) - Date.now();
  if (Number.isNaN(ms)) return;
  const timer = setTimeout(
    () => {
      if (ms > LONGEST_TIMER) return wait(request);
      pending.delete(request.identifier);
      // Read when it is needed, but there without a network too.
      const { showBanner } = require('./banner.web') as typeof import('./banner.web');
      hideBanner = showBanner(request, () => open(request.uri));
    },
    Math.min(Math.max(ms, 0), LONGEST_TIMER),
  );
  pending.set(request.identifier, timer);
}

/** Reminders show over the page while it is open, and end with it. */
export const LocalNotificationsManager: LocalNotifications = {
  scheduleNotification(request) {
    LocalNotificationsManager.cancelNotification(request.identifier);
    wait(request);
  },
  cancelNotification(identifier) {
    clearTimeout(pending.get(identifier));
    pending.delete(identifier);
  },
  cancelAll() {
    for (const identifier of [...pending.keys()]) LocalNotificationsManager.cancelNotification(identifier);
    hideBanner();
  },
};

export const notifications: NotificationService = {
  getPermission: async () => permission,
  async requestPermission() {
    permission = 'granted';
    return permission;
  },
  onOpened(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  getLaunching: async () => undefined,
};
