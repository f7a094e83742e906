import { Flux, payload } from '@/core/flux';
import type { Notification } from './records';

export const NotificationActions = Flux.createActions('NotificationActions', {
  receiveNotifications: payload<{ notifications?: Notification[] }>(),
  receiveNotificationRead: payload<string>(),
  receiveNotificationsAllRead: payload(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
