import { deviceStore } from '@/platform/deviceStore';
import { type LocalNotificationRequest, LocalNotificationsManager } from '@/platform/notifications';

const KEY = 'challenge_reminder';

/** The device shows it a day later, when the app may have been closed: whom it speaks of is kept beside it. */
export async function scheduleChallengeReminder(reminder: LocalNotificationRequest, opponentId = ''): Promise<void> {
  LocalNotificationsManager.scheduleNotification(reminder);
  await deviceStore.set(KEY, JSON.stringify({ opponentId, identifier: reminder.identifier })).catch(() => undefined);
}

export const hasReminder = async (): Promise<boolean> => Boolean(await deviceStore.get(KEY).catch(() => null));

/** Takes the reminder back if it speaks of somebody with whom there is nothing to win any more. */
export async function cancelReminderAbout(isOver: (opponentId: string) => boolean): Promise<void> {
  const kept = await deviceStore.get(KEY).catch(() => null);
  if (!kept) return;
  const { opponentId, identifier } = JSON.parse(kept);
  if (!isOver(opponentId)) return;
  LocalNotificationsManager.cancelNotification(identifier);
  await deviceStore.remove(KEY).catch(() => undefined);
}
