import { now } from '@/core/time';
import { LocalNotificationsManager } from '@/platform/notifications';
import { isIos } from '@/platform/os';

const REMINDERS = [
  {
    identifier: 'food24',
    hours: 24,
    title: 'It’s time to track your meal!',
    body: 'It’s been a while since you added your food. Don’t forget to take a photo when you eat!',
  },
  {
    identifier: 'food48',
    hours: 47,
    title: 'What’d you eat today?',
    body: 'You haven’t entered your food recently. Upload photos from your latest meal now to keep your streak!',
  },
];

/** Postpones the reminders to log food. Call this after each new item: then they appear only if the user stops logging. */
export function rescheduleNextReminder(): void {
  if (!isIos) return;
  for (const { hours, ...reminder } of REMINDERS) {
    const date = now().add(hours, 'hours').startOf('minute').toUtcText();
    LocalNotificationsManager.scheduleNotification({ ...reminder, date, sound: false, uri: '/food/' });
  }
}
