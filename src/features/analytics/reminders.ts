import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { permissions } from '@/platform/permissions';

export type ReminderKind = 'meditation' | 'mood';

/** The choices are stored as attributes, so that they also apply on the user's other devices. */
export const REMINDER_SETTINGS = {
  meditation: { slug: 'meditationReminderTime', title: 'Meditation reminders' },
  mood: { slug: 'moodReminderTime', title: 'Mood Reminder' },
} as const;

const LINKS = { meditation: '/analytics/meditation/', mood: '/mood/' };

interface Reminder {
  identifier: string;
  kind: ReminderKind;
  /** The reminder is scheduled if the user has made one of these choices. */
  choices: readonly string[];
  at: readonly [hour: number, minute: number];
  /** The first reminder may come today. Without this, it comes tomorrow. */
  fromToday?: boolean;
  sound?: boolean;
  title: (firstName: string) => string;
  body: string;
}

const REMINDERS: readonly Reminder[] = [
  {
    identifier: 'meditationReminder1',
    kind: 'meditation',
    choices: ['mornings', '2x'],
    at: [7, 2],
    title: (name) => `Good morning ${name}!`,
    body: 'Start the day with a morning meditation!',
  },
  {
    identifier: 'meditationReminder3',
    kind: 'meditation',
    choices: ['evenings', '2x'],
    at: [20, 56],
    title: () => 'Ready for your evening meditation?',
    body: 'Let’s do a meditation this evening to start relaxing',
  },
  {
    identifier: 'moodReminder1',
    kind: 'mood',
    choices: ['mornings', '3x'],
    at: [7, 58],
    title: (name) => `✨ How are you doing ${name}?`,
    body: 'Good morning! Review your mood & sleep now to get started on your day...',
  },
  {
    identifier: 'moodReminder2',
    kind: 'mood',
    choices: ['3x'],
    at: [13, 1],
    fromToday: true,
    sound: true,
    title: (name) => `☀️ Hey ${name}, how’s your day?`,
    body: 'Measure your latest mood in the app and review your progress',
  },
  {
    identifier: 'moodReminder3',
    kind: 'mood',
    choices: ['evenings', '3x'],
    at: [20, 55],
    title: (name) => `Good evening ${name}!`,
    body: 'Track your mood or add a journal entry for what happened today...',
  },
];

function firstDateOf({ at: [hour, minute], fromToday }: Reminder): string {
  const present = now();
  const today = present.set('hour', hour).set('minute', minute);
  return (fromToday && today.isAfter(present) ? today : today.add(1, 'day')).toUtcText();
}

/**
 * Asks for the permission to send notifications, without which iOS accepts no reminders. If it is denied, explains how to
 * grant it.
 */
export async function askForReminders(): Promise<void> {
  if ((await notifications.requestPermission()) !== 'denied') return;
  alert(
    'Your reminders can’t reach you yet',
    'In Settings for Quorvel, set “Notifications” to “Allow Notifications.”',
    [
      { text: 'Not Now', style: 'cancel' },
      { text: 'Go to Settings', onPress: () => permissions.openSettings() },
    ],
  );
}

/** Schedules the reminders of this kind that `choice` includes, and cancels the others. */
export function syncReminders(kind: ReminderKind, choice = '', firstName = ''): void {
  if (!isIos) return;
  for (const reminder of REMINDERS.filter((each) => each.kind === kind)) {
    const { identifier, choices, title, body, sound = false } = reminder;
    if (choices.includes(choice))
      LocalNotificationsManager.scheduleNotification({
        identifier,
        repeatsDaily: true,
        date: firstDateOf(reminder),
        title: title(firstName),
        body,
        sound,
        uri: LINKS[kind],
      });
    else LocalNotificationsManager.cancelNotification(identifier);
  }
}

/**
 * Schedules the reminders that the viewer has chosen, and cancels the others. In a browser, the scheduled reminders are
 * lost whenever the page reloads.
 */
export function syncStoredReminders(): void {
  const { id, firstName } = UserStore.getViewer() ?? {};
  // Until the attributes are loaded, every choice would look like "off".
  if (!UserStore.hasAttributesOf(id)) return;
  const attributes = UserStore.getAttributesForUser(id);
  for (const kind of ['meditation', 'mood'] as const)
    syncReminders(kind, attributes[REMINDER_SETTINGS[kind].slug]?.value, firstName);
}
