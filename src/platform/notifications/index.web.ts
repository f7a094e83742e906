import { openLinkInApp } from '../links/index.web';
import { isIos } from '../os';
import { simulatedPermissions } from '../permissions/simulatedPermissions';
import type {
  LocalNotificationRequest,
  LocalNotifications,
  NotificationPermission,
  NotificationService,
} from './types';

export type { LocalNotificationRequest, NotificationPermission } from './types';

/** In ms. The longest delay of `setTimeout`. With a longer one, it fires at once. */
const LONGEST_TIMER = 2 ** 31 - 1;

const pending = new Map<string, ReturnType<typeof setTimeout>>();
const listeners = new Set<(uri: string | undefined) => void>();
let hideBanner = () => {};
let permission: NotificationPermission = 'undetermined';

/**
 * Opens the link of a tapped notification. On iOS, the listeners get the link. On Android, the link opens the app like any
 * other link. `isIos` tells which of the two systems the browser build imitates.
 */
function open(uri: string): void {
  if (isIos) for (const listener of [...listeners]) listener(uri);
  else openLinkInApp(uri);
}

/**
 * Returns the time at which a reminder is next due. A daily reminder keeps its time of day when daylight saving time begins
 * or ends.
 */
function dueTime({ date, repeatsDaily }: LocalNotificationRequest): number {
  const first = new Date(date);
  if (!repeatsDaily) return first.getTime();
  const next = new Date();
  next.setHours(first.getHours(), first.getMinutes(), 0, 0);
  if (next.getTime() <= Date.now()) next.setDate(next.getDate() + 1);
  return next.getTime();
}

function schedule(request: LocalNotificationRequest): void {
  const ms = dueTime(request) - Date.now();
  if (Number.isNaN(ms)) return;
  const timer = setTimeout(
    () => {
      if (ms > LONGEST_TIMER) return schedule(request);
      pending.delete(request.identifier);
      if (request.repeatsDaily) schedule(request);
      if (permission === 'denied') return;
      // `require` runs the banner's code only when it is needed. The code is still part of the bundle, so reminders also
      // work offline.
      const { showBanner } = require('./banner.web') as typeof import('./banner.web');
      hideBanner = showBanner(request, () => open(request.uri));
    },
    Math.min(Math.max(ms, 0), LONGEST_TIMER),
  );
  pending.set(request.identifier, timer);
}

/** Reminders are shown on the page while it is open, and are lost when it closes. */
export const LocalNotificationsManager: LocalNotifications = {
  scheduleNotification(request) {
    LocalNotificationsManager.cancelNotification(request.identifier);
    schedule(request);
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

function setPermission(allowed: boolean | undefined): NotificationPermission {
  if (allowed === undefined) permission = 'undetermined';
  else permission = allowed ? 'granted' : 'denied';
  return permission;
}

export const notifications: NotificationService = {
  getPermission: async () => setPermission(await simulatedPermissions.given('notifications')),
  requestPermission: async () => setPermission(await simulatedPermissions.askOnce('notifications')),
  onOpened(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  getLaunching: async () => undefined,
};
