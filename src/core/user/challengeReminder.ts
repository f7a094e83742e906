import { deviceStore } from '@/platform/deviceStore';
import { type LocalNotificationRequest, LocalNotificationsManager } from '@/platform/notifications';

const KEY = 'challenge_reminder';

/**
 * Schedules the notification, and stores the opponent's id on the device, because the app may be restarted before
 * `cancelReminderAbout` needs the id.
 */
export async function scheduleChallengeReminder(reminder: LocalNotificationRequest, opponentId = ''): Promise<void> {
  LocalNotificationsManager.scheduleNotification(reminder);
  await deviceStore.set(KEY, JSON.stringify({ opponentId, identifier: reminder.identifier })).catch(() => undefined);
}

export const hasReminder = async (): Promise<boolean> => Boolean(await deviceStore.get(KEY).catch(() => null));

/** Cancels the reminder if the competition with its opponent is over. */
export async function cancelReminderAbout(isOver: (opponentId: string) => boolean): Promise<void> {
  const kept = await deviceStore.get(KEY).catch(() => null);
  if (!kept) return;
  const { opponentId, identifier } = JSON.parse(kept);
  if (!isOver(opponentId)) return;
  LocalNotificationsManager.cancelNotification(identifier);
  await deviceStore.remove(KEY).catch(() => undefined);
}
