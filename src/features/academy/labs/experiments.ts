/*
 * Finds and fetches a user's experiments, and keeps this device's reminders in step with them on
 * iOS. Reminders have fixed identifiers that name no experiment, so they can be cancelled without
 * knowing which one they were for, and scheduling relies on there being one experiment at a time.
 * After a fetch for the current viewer, reminders that no experiment needs any more are cancelled.
 */
import { type DateTime, now } from '@/core/time';
import type { Experiment, Habit } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { LocalNotificationsManager } from '@/platform/notifications';
import { isIos } from '@/platform/os';

/** `experiments` must begin with the earliest. An experiment that has not started yet counts as running, too. */
export const runningExperiment = (experiments: readonly Experiment[]): Experiment | undefined =>
  experiments.find(({ endTime }) => endTime?.isAfter(now()));

export const fetchExperiments = (userId: string, daysBack: number, force: boolean): Promise<boolean> =>
  UserActionCreators.getExperimentsForUser(
    userId,
    now().subtract(daysBack, 'days').dayKey(),
    now().add(30, 'days').dayKey(),
    force,
    () => {
      // The viewer may have changed while the request was under way. Another user's list must not
      // decide about the reminders on this device.
      if (userId === UserStore.getViewer()?.id) dropOutdatedReminders(userId);
    },
  );

/**
 * Cancels this device's reminders if the user has no experiment left that needs them. If an experiment was cancelled on
 * another device, its reminders are still scheduled here. An experiment that ends today still needs its last reminders.
 */
function dropOutdatedReminders(userId: string): void {
  // For an experiment that ends at 17:00, the final reminder comes at 17:30. Comparing with the
  // end of the day keeps it scheduled in that half hour, when `runningExperiment` no longer finds
  // the experiment.
  const isDue = ({ endTime }: Experiment) => endTime?.endOf('day').isAfter(now());
  if (!UserStore.getExperiments(userId).some(isDue)) cancelReminders();
}

const EVENING_HABITS = ['Nightly', 'Evenings', 'Every night'];

function remindersOf(
  { title: habit, frequency }: Habit,
  end: DateTime,
): [time: DateTime, title: string, body: string][] {
  const hour = EVENING_HABITS.includes(frequency ?? '') ? 20 : 10;
  // Counts from today, so the reminders fit only if they are scheduled on the day the experiment
  // starts. After a start on Monday, `day(1)` is Tuesday and `day(6)` is Sunday, the final day,
  // each at 10:00, or at 20:00 for evening habits.
  const day = (number: number) => now().add(number, 'days').startOf('day').set('hour', hour);
  const remember = `🧪 Remember to ${habit} today`;
  return [
    [day(1), remember, 'Day 1 of your new experiment!'],
    [
      day(2),
      '🧪 Try to log your mood and extra notes today',
      'Second day of new experiment! Keep posting data for accurate results',
    ],
    [day(3), `🧪 Try to ${habit} again for your experiment`, 'You are almost halfway there!'],
    [day(4), remember, 'Are you noticing any effects so far?'],
    [day(5), '🧪 Check your results & log your latest activity', 'Try to avoid making other major changes this week'],
    [day(6), remember, 'The experiment is almost over! Keep your streak going for an accurate result'],
    [
      end.subtract(2, 'hours'),
      `🧪 Your ${habit} experiment is almost over!`,
      'Last chance to log your data and add notes! Soon you will post your review',
    ],
    [end.add(30, 'minutes'), '🧪 Your experiment has ended!', 'Review the results and post your final rating now'],
  ];
}

/**
 * Must equal the number of entries in `remindersOf`, six by day and two around `end`. If it were
 * smaller, the last ones would survive a cancellation.
 */
const REMINDERS = 8;
const identifierOf = (index: number) => `exp${index + 1}`;

export function scheduleReminders(habit: Habit, end: DateTime): void {
  if (!isIos) return;
  remindersOf(habit, end).forEach(([time, title, body], index) => {
    const identifier = identifierOf(index);
    LocalNotificationsManager.scheduleNotification({
      identifier,
      date: time.toUtcText(),
      title,
      body,
      sound: false,
      uri: '/labs/',
    });
  });
}

export function cancelReminders(): void {
  if (!isIos) return;
  for (let index = 0; index < REMINDERS; index++) LocalNotificationsManager.cancelNotification(identifierOf(index));
}
