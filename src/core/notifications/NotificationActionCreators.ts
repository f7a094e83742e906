import {
  ApiClient,
  FOR_NOBODY,
  isAnswered,
  isRefused,
  type Outcome,
  path,
  refusal,
  requestsOf,
  SignedOut,
} from '@/core/api';
import { NotificationActions } from './NotificationActions';
import type { Notification } from './records';

const { read, write } = requestsOf(NotificationActions.receiveError);

/** The back end takes these writes as GETs. What was seen shows as read, whatever it answers. */
const markRead = (address: string, file: () => void): Promise<Outcome> =>
  write(async () => {
    const answer = await ApiClient.getJson(address);
    if (answer === FOR_NOBODY) throw new SignedOut();
    file();
    if (isRefused(answer)) throw refusal(answer);
    if (!isAnswered(answer)) throw new Error('There was no answer');
  });

export const NotificationActionCreators = {
  fetchNotifications(userId: string): Promise<boolean> {
    return read(
      ApiClient.getJson<{ notifications: Notification[] }>(
        path`data/user/${userId}/notificationfeed/`,
        null,
        3600,
        true,
      ),
      ({ notifications }) => {
        NotificationActions.receiveNotifications({ notifications });
      },
    );
  },
  markAllNotificationsRead: (): Promise<Outcome> =>
    markRead(path`data/read/notifications/`, NotificationActions.receiveNotificationsAllRead),
  markNotificationRead(id: string): Promise<Outcome> {
    NotificationActions.receiveNotificationRead(id);
    return markRead(path`data/read/notification/${id}/`, () => {
      console.log('marked as read!!');
      NotificationActions.receiveNotificationRead(id);
    });
  },
};
