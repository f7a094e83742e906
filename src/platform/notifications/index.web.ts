import { deliverLink } from '../links/index.web';
import { isIos } from '../os';
import { consent } from '../permissions/consent';
import type {
  LocalNotificationRequest,
  LocalNotifications,
  NotificationPermission,
  NotificationService,
} from './types';

export type { LocalNotificationRequest, NotificationPermission } from './types';

/** In ms. With a longer delay, `setTimeout` fires at once. */
const LONGEST_TIMER = 2 ** 31 - 1;

const pending = new Map<string, ReturnType<typeof setTimeout>>();
const listeners = new Set<(uri: string | undefined) => void>();
let hideBanner = () => {};
let permission: NotificationPermission = 'undetermined';

/** Except on iOS, a tapped notification arrives as a link. */
function open(uri: string): void {
  if (isIos) for (const listener of [...listeners]) listener(uri);
  else deliverLink(uri);
}

/**
 * Returns the time at which a reminder is next due. Days are counted by the calendar, so that daylight saving time does not
 * shift it.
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
      // Evaluated when it is needed, but part of the bundle, so that it also works offline.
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
  getPermission: async () => setPermission(await consent.given('notifications')),
  requestPermission: async () => setPermission(await consent.askOnce('notifications')),
  onOpened(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  getLaunching: async () => undefined,
};
