/*
 * Builds the rows for heart rate, meditation and heart rate variability. Today shows the latest
 * heart rate and yesterday the range, so one day never gets both. Small helpers return an empty
 * string when their figure is missing, and `nonEmptyLines` then removes that line.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { SimpleDayProps } from '../stats';
import { type BuildRow, NBSP, nonEmptyLines } from './types';

const since = TextUtils.measureTimestamp;

/**
 * Durations are in seconds, so meditation of up to 100 seconds isn't mentioned; 600 gives "10
 * minutes of mindfulness".
 */
const meditationOf = ({ mindfulness }: SimpleDayProps): string =>
  (mindfulness?.duration ?? 0) > 100 ? `${TextUtils.durationFormat(mindfulness?.duration)} of mindfulness` : '';

const sourceOf = ({ heart }: SimpleDayProps): string => `From ${TextUtils.serviceName(heart?.latest?.service)}`;

/**
 * Takes the first resting entry and names the source of the latest heart rate, not one of its own.
 */
function restingOf(day: SimpleDayProps): string {
  const resting = day.restingHr?.[0]?.restingBpm;
  return resting ? `${sourceOf(day)} ·${NBSP}${resting} bpm resting` : '';
}

export const heartNowRow: BuildRow = (day, { statsCount }) => {
  const latest = day.heart?.latest;
  // A rate of 0 counts as no data.
  if (day.title !== 'today' || !latest?.bpm) return undefined;
  const meditation = meditationOf(day);
  // The source gets its own line only with fewer than 3 stats. Testing `meditation` first keeps a
  // lone "today!" from appearing when there was none.
  return {
    title: 'HEART',
    icon: 'icons/icon_heart.png',
    dimmed: true,
    section: 'heart',
    value: String(latest.bpm),
    units: ' bpm',
    size: 'crowded',
    details: nonEmptyLines(
      restingOf(day),
      `Synced ${since(latest.time)}`,
      statsCount < 3 && sourceOf(day),
      meditation && `${meditation} today!`,
    ),
  };
};

/** Left out on a day with a heart rate, because the heart's row then mentions the meditation. */
export const meditationRow: BuildRow = ({ heart, mindfulness }) => {
  if (heart?.latest?.bpm || !mindfulness?.duration) return undefined;
  const source = mindfulness.longest?.source;
  // Minutes are padded to two digits, so 300 seconds read 0:05 and 600 read 0:10.
  return {
    title: 'MIND',
    icon: 'icons/icon_brain.png',
    dimmed: true,
    section: 'mindfulness',
    value: `0:${String(Math.round(mindfulness.duration / 60)).padStart(2, '0')}`,
    units: ' meditation',
    size: 'small',
    details: nonEmptyLines(source && `From ${source}`),
  };
};

export const heartRangeRow: BuildRow = (day) => {
  const { title, heart, sleep } = day;
  // Needs a highest rate, while the lowest may be missing and is passed on as it is.
  if (title !== 'yesterday' || !heart?.max?.bpm) return undefined;
  const asleep = sleep?.heartrates?.avgHeartrate;
  // The resting rate takes precedence; the average during sleep stands in only when `restingOf`
  // returns an empty string.
  return {
    title: 'HEART',
    icon: 'icons/icon_heart.png',
    section: 'heart',
    value: TextUtils.rangeFormat(heart.min?.bpm, heart.max.bpm),
    units: `${NBSP}bpm`,
    size: 'crowded',
    details: nonEmptyLines(
      restingOf(day) || (asleep && `${sourceOf(day)} ·${NBSP}${asleep} bpm during sleep`),
      meditationOf(day),
    ),
  };
};

export const hrvRow: BuildRow = ({ hrv }) => {
  // Only the first sample is shown; an empty list gives undefined here and thus no row.
  const sample = hrv?.[0];
  if (!sample) return undefined;
  const { time, service, source } = sample;
  // For data from the phone's health platform, `source` is the name of the device.
  const measuredBy = (service === 'healthkit' && source) || TextUtils.serviceName(service);
  // No `size`, so the value isn't shrunk on crowded days. If `measuredBy` is empty, the separator
  // goes with it and the time stands alone.
  return {
    title: 'HRV',
    icon: 'icons/icon_heart.png',
    dimmed: true,
    section: 'heart',
    value: String(sample.hrv),
    units: `${NBSP}ms`,
    details: [`At ${TextUtils.time(time.format('LT'))}${measuredBy && ` · ${measuredBy}`}`],
  };
};
