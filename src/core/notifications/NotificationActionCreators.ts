import { ApiClient, path } from '@/core/api';
import { NotificationActions } from './NotificationActions';
import type { Notification } from './records';

export const NotificationActionCreators = {
  async fetchNotifications(userId: string): Promise<void> {
    try {
      const { notifications } = await ApiClient.getJson<{ notifications: Notification[] }>(
        path`data/user/${userId}/notificationfeed/`,
        null,
        3600,
        true,
      );
      NotificationActions.receiveNotifications({ notifications });
    } catch (error) {
      NotificationActions.receiveError(error);
    }
  },
  async markAllNotificationsRead(): Promise<void> {
    try {
      await ApiClient.getJson(path`data/read/notifications/`);
      NotificationActions.receiveNotificationsAllRead();
    } catch (error) {
      NotificationActions.receiveError(error);
    }
  },
  async markNotificationRead(id: string): Promise<void> {
    NotificationActions.receiveNotificationRead(id);
    try {
      await ApiClient.getJson(path`data/read/notification/${id}/`);
      console.log('marked as read!!');
      NotificationActions.receiveNotificationRead(id);
    } catch (error) {
      NotificationActions.receiveError(error);
    }
  },
};
