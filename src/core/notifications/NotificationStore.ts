/*
 * Collects notifications until logout and offers them sorted, by day and as counts. A new one gets
 * its content ID and link once, on arrival. Read marks are kept apart, in a set of IDs, and
 * `getNotifications` copies them to the notifications; the unread count and the list by day go
 * through it, so they see the same marks. Links from the background wait in a separate queue.
 */
import { Flux, Store } from '@/core/flux';
import { type DateTime, now } from '@/core/time';
import { LocalNotificationsManager } from '@/platform/notifications';
import { extractContentId, linkOf } from './links';
import { NotificationActions } from './NotificationActions';
import type { Notification } from './records';

export interface NotificationDay {
  /** Both "YYYY-MM-DD". */
  key: string;
  date: string;
  title: string;
  data: Notification[];
}

/**
 * Titles depend on the current time, so a list built before midnight still says TODAY afterwards,
 * until it is built again.
 */
function dayTitle(day: DateTime): string {
  if (day.isSame(now(), 'day')) return 'TODAY';
  if (day.isSame(now().subtract(1, 'day'), 'day')) return 'YESTERDAY';
  return day.format('dddd, MMMM D').toUpperCase();
}

class NotificationStoreModel extends Store<typeof NotificationActions> {
  private notifications: Notification[] = [];
  /**
   * The set can hold `undefined`, too: of several notifications without an ID, just the first is
   * stored.
   */
  private received = new Set<string | undefined>();
  private read = new Set<string | undefined>();
  private fetched = false;
  private backgroundNotificationsQueue: string[] = [];

  constructor() {
    super();
    this.bindActions(NotificationActions);
  }
  private reset() {
    this.notifications = [];
    this.received = new Set();
    this.read = new Set();
    this.fetched = false;
    this.backgroundNotificationsQueue = [];
  }

  onReceiveNotifications({ notifications }: { notifications?: Notification[] }) {
    if (Array.isArray(notifications)) for (const notification of notifications) this.storeNotification(notification);
    // Set even if the list is missing, so a response without notifications counts as fetched.
    this.fetched = true;
  }
  private storeNotification(notification: Notification) {
    // A repeated notification keeps its first version. A `read` of true is taken over, but a later
    // false doesn't undo a mark.
    if (this.received.has(notification.id)) {
      if (notification.read) this.read.add(notification.id);
      return;
    }
    // Comes first, because it separates the content ID from the kind, and the link depends on
    // both.
    extractContentId(notification);
    this.fillNotificationUrlIfNeeded(notification);
    this.notifications.push(notification);
    this.received.add(notification.id);
  }
  onReceiveNotificationsAllRead() {
    for (const { id } of this.notifications) this.read.add(id);
  }
  onReceiveNotificationRead(id: string) {
    // An unknown ID is ignored, so it can't mark a notification that arrives later.
    if (this.received.has(id)) this.read.add(id);
  }
  onReceiveUserLogout() {
    this.reset();
    // Scheduled reminders contain data of the user, and would still appear after the logout.
    LocalNotificationsManager.cancelAll();
  }
  onReceiveError(error: unknown) {
    console.log('Notifications Store received error', error);
  }

  /** Newest first. */
  getNotifications(): Notification[] {
    for (const notification of this.notifications) if (this.read.has(notification.id)) notification.read = true;
    const time = ({ createdTime }: Notification) => createdTime?.valueOf() ?? 0;
    // Reversing puts later arrivals first, and the stable sort keeps that order for equal times. A
    // notification without a time counts as 0 and goes to the end. The copy leaves the stored
    // order of arrival unchanged.
    return [...this.notifications].reverse().sort((a, b) => time(b) - time(a));
  }
  getNotificationsByDay(): NotificationDay[] {
    const days = new Map<string, NotificationDay>();
    for (const notification of this.getNotifications()) {
      const { createdTime } = notification;
      // Without a time there is no day to assign it to, so it is left out here but still counted
      // by `getTotalCount`.
      if (!createdTime) continue;
      const key = createdTime.dayKey();
      const day = days.get(key) ?? { key, date: key, title: dayTitle(createdTime), data: [] };
      day.data.push(notification);
      days.set(key, day);
    }
    return [...days.values()];
  }
  getUnreadCount(): number {
    return this.getNotifications().filter(({ read }) => !read).length;
  }
  getFetched(): boolean {
    return this.fetched;
  }
  getTotalCount(): number {
    return this.notifications.length;
  }
  fillNotificationUrlIfNeeded(notification: Notification): void {
    // A link that came with the notification is kept; an empty one is replaced.
    notification.url ||= this.getNotificationUrl(notification);
  }
  getNotificationUrl(notification: Notification): string | undefined {
    return linkOf(notification);
  }

  /**
   * Keeps a link that arrived while the app was in the background. Doesn't notify listeners, because no screen shows it.
   */
  addBackgroundOpenedNotification(link: string): void {
    this.backgroundNotificationsQueue.push(link);
  }
  /** Returns the links that were kept, oldest first, and removes them. */
  getBackgroundOpenedNotifications(): string[] {
    return this.backgroundNotificationsQueue.splice(0);
  }
}

export const NotificationStore = Flux.createStore(NotificationStoreModel, 'NotificationStore');
