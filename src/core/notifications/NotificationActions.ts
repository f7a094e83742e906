/*
 * Declares the actions by which NotificationStore receives notifications, read marks, errors and
 * the logout; the mark for a single notification carries its ID.
 */
import { declareAction, Flux } from '@/core/flux';
import type { Notification } from './records';

export const NotificationActions = Flux.createActions('NotificationActions', {
  receiveNotifications: declareAction<{ notifications?: Notification[] }>(),
  receiveNotificationRead: declareAction<string>(),
  receiveNotificationsAllRead: declareAction(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
