/*
 * Follows up on a finished survey with reminders and, for some users, a request for a review.
 * `checkNotifications` is the entry point, and the notification permission decides the path: a
 * denial ends it, a grant schedules directly, and otherwise an alert asks first. The user's
 * attributes must be loaded before that, since they tell whether reminders or a review request are
 * still wanted.
 */
import { now } from '@/core/time';
import { PushChannel } from '@/core/user/PushChannel';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { isStoreReviewAvailable, requestStoreReview } from '@/platform/storeReview';

/**
 * The limit is exclusive and is compared with the unrounded total: 70 is not above it, but 70.4
 * is, although the reminder says 70%.
 */
const GOOD_MOOD = 70;

function scheduleFutureNotifications({ id, firstName }: Viewer, total: number): void {
  // Users who have chosen daily reminders need no others.
  if (UserStore.getAttributesForUser(id).moodReminderTime?.value) return;
  const percent = Math.round(total);
  const greeting = `How are you feeling ${firstName ?? ''}?`;
  const invitation =
    total > GOOD_MOOD
      ? 'Take a moment to reflect on how you feel today and update your mood score...'
      : 'Are you still feeling that? Take a moment to check your mood...';
  // A total of 0 is treated as no score, so the first and last reminders then use wording without
  // a percentage.
  const reminders = [
    {
      identifier: 'mood24',
      hours: 24,
      title: greeting,
      body: total
        ? `Your last mood score was ${percent}%. ${invitation}`
        : 'Update your mood to keep your data accurate',
    },
    { identifier: 'mood48', hours: 47, title: greeting, body: 'It’s been a couple days since you checked your mood!' },
    {
      identifier: 'mood4',
      hours: 96,
      title: total ? `Your mood was last at ${percent}%` : 'Measure your mood in Quorvel',
      body: 'Has your mental state changed in the last few days? Updating your mood tracking just takes a few seconds...',
    },
  ];
  for (const { hours, ...reminder } of reminders) {
    // Seconds are cut off: a survey finished at 14:03:40 gives a first reminder at 14:03:00, 24
    // hours on.
    const date = now().add(hours, 'hours').startOf('minute').toUtcText();
    LocalNotificationsManager.scheduleNotification({ ...reminder, date, sound: false, uri: '/mood/' });
  }
}

/**
 * The attribute is set right after the request and checked before it, so a user who has it is not
 * asked again.
 */
async function askForReview({ id }: Viewer): Promise<void> {
  if (!(await isStoreReviewAvailable())) return console.log('Store review unavailable!');
  if (UserStore.getAttributesForUser(id).review_requested) return;
  requestStoreReview();
  UserActionCreators.setAttribute(id, 'review_requested', 'Review Requested', String(now().unix()));
}

/**
 * On iOS: schedules reminders to take the mood survey again, and asks a user in a good mood for a review in the App Store.
 */
export async function checkNotifications(viewer: Viewer, total: number): Promise<void> {
  if (!isIos) return;
  const permission = await notifications.getPermission();
  if (permission === 'denied') return;
  // If the user has opened the survey from a reminder, the attributes with their choices may not be fetched yet.
  if (!UserStore.hasAttributesOf(viewer.id)) await UserActionCreators.getAttributesForUser(viewer.id);
  // A review is requested only here, so a user who has just been asked for permission does not get
  // a second request.
  if (permission === 'granted') {
    scheduleFutureNotifications(viewer, total);
    if ((viewer.daysSinceSignup ?? 0) > 3 && total > GOOD_MOOD) await askForReview(viewer);
    return;
  }
  // Runs only if the user chooses to allow reminders; cancelling schedules nothing.
  const askNotifications = async () => {
    await notifications.requestPermission();
    PushChannel.associateUserId(viewer.id);
    scheduleFutureNotifications(viewer, total);
  };
  alert(
    'Set up important reminders',
    'Do you want to get notifications when it is time to track your mood again?\n\nThis will help keep your data accurate and unlock new trends and insights in Quorvel!',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Allow', onPress: askNotifications },
    ],
  );
}
