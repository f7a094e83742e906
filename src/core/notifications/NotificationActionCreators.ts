/*
 * Fetches notifications and marks them as read, on the back end and in the store. Both ways of
 * marking share `markRead`, which takes the address and the action for the store. Its errors are
 * thrown inside `write`, from which callers get an Outcome.
 */
import {
  ApiClient,
  createRequestHelpers,
  DISCARDED_RESPONSE,
  isRefused,
  isSuccessful,
  type Outcome,
  path,
  refusedError,
  SignedOutError,
} from '@/core/api';
import { NotificationActions } from './NotificationActions';
import type { Notification } from './records';

const { read, write } = createRequestHelpers(NotificationActions.receiveError);

/**
 * The back end expects these writes as GET requests. `markInStore` is called even if the request has failed, so the
 * notifications are shown as read anyway.
 */
const markRead = (address: string, markInStore: () => void): Promise<Outcome> =>
  write(async () => {
    const response = await ApiClient.getJson(address);
    // Has to come before `markInStore`, so that a discarded response doesn't change the store.
    if (response === DISCARDED_RESPONSE) throw new SignedOutError();
    markInStore();
    if (isRefused(response)) throw refusedError(response);
    if (!isSuccessful(response)) throw new Error('There was no answer');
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
    // Marks the notification before the request, so the store needn't wait for the answer. The
    // second call, after the response, does no harm, because the store keeps read IDs in a set.
    NotificationActions.receiveNotificationRead(id);
    return markRead(path`data/read/notification/${id}/`, () => {
      console.log('marked as read!!');
      NotificationActions.receiveNotificationRead(id);
    });
  },
};
