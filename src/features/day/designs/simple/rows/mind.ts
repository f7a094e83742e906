/*
 * Builds the rows for sleep, time online and mood. Recorded and detected sleep have separate
 * builders that share the title worked out in the stats. The detected night and the mood name no
 * section; instead they can ask for buttons through `extra`, which guests don't get.
 */
import { HourFormat } from '@/core/text/HourFormat';
import { toNumber } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import { type BuildRow, nonEmptyLines } from './types';

const since = TextUtils.measureTimestamp;

export const sleepRow: BuildRow = ({ sleep }, { sleepTitle, statsCount }) => {
  if (!sleep?.duration) return undefined;
  const { startTime, score, service } = sleep;
  // Covers 22:00 to 4:59. A start at midnight gives "Slept at 12:00 am", while one at 21:30 or
  // 5:00 leaves the line out, as does a missing start.
  const atNight = startTime && (startTime.hour() >= 22 || startTime.hour() <= 4);
  const clock = HourFormat.is24HourFormat() ? 'LT' : 'h:mm a';
  // A night the user entered is credited to the app itself, others to their service. The source
  // makes way once there are 5 stats.
  return {
    title: 'SLEEP',
    icon: 'icons/icon_sleep.png',
    section: 'sleep',
    value: sleepTitle,
    units: ' hours',
    size: 'crowded',
    details: nonEmptyLines(
      atNight && `Slept at ${startTime.format(clock).toLowerCase()}`,
      score?.total && `${score.total}% rested`,
      statsCount < 5 && `From ${service === 'user' ? 'Dadez OV' : TextUtils.serviceName(service)}`,
    ),
  };
};

/** The past night as estimated by the back end. Only shown if no sleep was recorded. */
export const detectedSleepRow: BuildRow = ({ sleepAi, guest }, { sleepTitle, showSleepAi }) => {
  if (!showSleepAi || !sleepAi?.duration) return undefined;
  // Guests see the estimate without the buttons for saving or editing it.
  return {
    title: 'DADEZ OV',
    icon: 'icons/icon_sleep.png',
    value: sleepTitle,
    units: ' hours',
    size: 'crowded',
    details: nonEmptyLines(sleepAi.startTime && `Detected sleep around ${sleepAi.startTime.format('h a')}`),
    extra: guest ? undefined : 'saveSleep',
  };
};

export const onlineTimeRow: BuildRow = ({ computer, title, yesterday }, { statsCount }) => {
  // The total is in seconds and must exceed ten minutes: 600 gives no row, 601 gives 0.2 hours.
  if (!computer || computer.total <= 600) return undefined;
  const synced = title === 'today' ? since(computer.latestTime) : 'from RescueTime';
  // The ratio arrives as text, so '0.58' is turned into a number before it becomes 58%. With no
  // productive time the line is left out.
  return {
    title: 'ONLINE',
    icon: 'icons/icon_computer.png',
    section: 'brain',
    value: (computer.total / 3600).toFixed(1),
    units: ' hours',
    size: 'crowded',
    details: nonEmptyLines(
      !yesterday && statsCount < 4 && `Synced ${synced}`,
      // Rounded, not cut off: in floating point 100 × 0.29 is just under 29.
      computer.productivity > 0 && `${Math.round(100 * toNumber(computer.ratio))}% productive`,
    ),
  };
};

/**
 * In seconds, like `moodTimeSince`: a mood 31 minutes old is at 1860 and brings the button back,
 * one of 20 minutes at 1200 doesn't.
 */
const HALF_AN_HOUR = 1800;

export const moodRow: BuildRow = ({ hideMood, guest, title, multiplier = 1 }, { latestMood, moodTimeSince }) => {
  // A day without a mood is worth a row only today, when one can still be tracked.
  if (hideMood || guest || (title !== 'today' && !latestMood)) return undefined;
  const row = { title: 'MOOD', icon: 'icons/icon_mood.png', dimmed: true } as const;
  if (!latestMood) return { ...row, details: [], extra: 'checkMood' };
  const { total = 0, energy, happiness, wellness, time } = latestMood;
  // Keeps the figures presentable: energy of 120 becomes 100, and wellness of 101 would make
  // stress -1 but is raised to 1.
  const [lively, happy, stressed] = [Math.min(100, energy), Math.min(100, happiness), Math.max(1, 100 - wellness)];
  // From a multiplier of 1.2 the long line of percentages is left out, which the tests describe as
  // large letters.
  return {
    ...row,
    value: String(Math.round(total)),
    units: '%',
    details: nonEmptyLines(
      multiplier < 1.2 &&
        `${Math.round(lively)}% energy · ${Math.round(happy)}% happy · ${Math.round(stressed)}% stressed`,
      `Tracked in app ${since(time)}`,
    ),
    extra: moodTimeSince > HALF_AN_HOUR ? 'checkMood' : undefined,
  };
};
