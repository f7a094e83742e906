import { Flux, payloadType } from '@/core/flux';
import type { Notification } from './records';

export const NotificationActions = Flux.createActions('NotificationActions', {
  receiveNotifications: payloadType<{ notifications?: Notification[] }>(),
  receiveNotificationRead: payloadType<string>(),
  receiveNotificationsAllRead: payloadType(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
