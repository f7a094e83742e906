/*
 * Words the latest value of each kind of data for the info screen. The functions read what the
 * stores hold at the time of the call and return either a `value` or a `missing` text, often with
 * a label on when and from where it was synced. They start no request themselves, so data that has
 * not arrived yet reads as missing. Some look through the days of the range, others at its last
 * day or at today and yesterday.
 */
import { MusicStore } from '@/core/music/MusicStore';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import type { SportKind } from '@/core/tarrow/sportKinds';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { dayKeyDaysAgo } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import { weighsInKilograms } from '@/core/text/units';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { isIos } from '@/platform/os';
import type { LatestValue } from './item';
import type { ViewerAndDateRange } from './range';

/**
 * Taken off `TextUtils` and called without it, so these must not depend on `this`.
 */
const { durationFormat, measureTimestamp, numberFormat, serviceName } = TextUtils;

/**
 * Drops whichever part is unknown: both give "Synced … · From …", a name alone gives "From …", and
 * neither gives an empty string.
 */
const syncedFrom = (time: DateTime | undefined, name: string | undefined) =>
  [time && `Synced ${measureTimestamp(time)}`, name && `From ${name}`].filter(Boolean).join(' · ');
/**
 * For records that carry the key of a service, which is turned into its display name. Records with
 * a ready `source` name go to `syncedFrom` directly.
 */
const synced = (time: DateTime | undefined, service: string | undefined) => syncedFrom(time, serviceName(service));

/**
 * The last entry counts as the latest, which relies on the store listing the oldest first.
 * Undefined if there is none.
 */
const latestSport = ({ userId, days }: ViewerAndDateRange, kind: SportKind) =>
  TarrowStore.getSportsForDays(userId, days, kind).at(-1);
const distance = (meters: number | undefined, viewer: User) =>
  TextUtils.formattedDistance(meters ?? 0, true, viewer, 1, true);

/**
 * One flag decides both the number and the unit, so the two cannot disagree. The non-breaking
 * space keeps them on the same line.
 */
export function weightText(pounds: number | undefined, viewer: User): string {
  const metric = weighsInKilograms(viewer);
  return `${TextUtils.getFormattedWeight(pounds, metric, 1)}\u00a0${TextUtils.getWeightUnitMetric(metric)}`;
}

export function latestSteps({ userId, viewer, dataEnd }: ViewerAndDateRange): LatestValue {
  const { count, latestTime, service } = TarrowStore.getStepsByDay(userId, dataEnd.dayKey());
  // The time decides, not the count: a day that has synced with a count of 0 shows "0 steps".
  // Without a time, the label names the service set for the viewer.
  if (!latestTime) return { missing: 'No steps synced today', label: synced(undefined, viewer.stepsService) };
  return { value: `${numberFormat(count) || 0} steps`, label: synced(latestTime, service) };
}

export function latestSong({ dataEnd }: ViewerAndDateRange): LatestValue {
  // Takes the first song of the day as the latest; on a day without songs it is undefined and the
  // check below catches it.
  const [song] = MusicStore.getMusicByDay(dataEnd.dayKey());
  if (!song?.name) return { missing: 'Track songs from apps like Spotify or iTunes with lastfm integration' };
  return {
    value: `Listened to ${TextUtils.songNameFormat(song.name)}`,
    label: `${song.artist ? `By ${song.artist} · \u00a0` : ''}${measureTimestamp(song.startTime)}`,
  };
}

export function latestRun(range: ViewerAndDateRange): LatestValue {
  const latest = latestSport(range, 'runs');
  return latest
    ? {
        value: `Ran ${TextUtils.formattedDistanceOrDuration(latest.meters, latest.duration, range.viewer)}`,
        label: synced(latest.endTime, latest.service),
      }
    : {
        missing: 'No running workout today',
        label: 'We suggest using Strava on your phone or the Quorvel Apple Watch app!',
      };
}

export function latestRide(range: ViewerAndDateRange): LatestValue {
  const latest = latestSport(range, 'bikes');
  if (!latest) return { missing: 'No cycling today', label: 'We suggest using Strava or the Quorvel Apple Watch app!' };
  // A ride of 100 meters or less, or without a distance, is described by its duration, as it may
  // have been recorded without one.
  const length =
    (latest.meters ?? 0) > 100 ? distance(latest.meters, range.viewer) : durationFormat(TextUtils.getDuration(latest));
  return { value: `Rode\u00a0${length}`, label: synced(latest.endTime, latest.service) };
}

export function latestGymWorkout(range: ViewerAndDateRange): LatestValue {
  const latest = latestSport(range, 'gyms');
  if (!latest) return { missing: 'No gym workouts logged', button: { label: 'Track a workout', type: 'workout' } };
  // The first name that says something wins: "Other" with the type "Yoga" gives "Yoga", and if
  // both are empty or "Other" the text is "Workout".
  return {
    value: [latest.name, latest.workoutType].find((name) => name && name !== 'Other') ?? 'Workout',
    label: synced(latest.endTime, latest.service),
    button: { label: 'Log a workout', type: 'workout' },
  };
}

export function latestNight({ userId, days }: ViewerAndDateRange): LatestValue {
  const night = SleepStore.getSleepForDays(userId, days).nights.at(-1);
  // A night with a duration of 0 is treated like no night at all.
  if (night?.duration)
    return {
      value: `Slept ${durationFormat(night.duration)}`,
      label: `Tracked ${measureTimestamp(night.endTime)} · from ${TextUtils.sleepSource(night)}`,
    };
  // Continues the sentence of the label below, hence the leading comma.
  const others = isIos ? ', or you can sync it from other apps through Apple Health.' : '';
  return { missing: 'No recent sleep', label: `Quorvel can automatically detect sleep with Dadez OV${others}` };
}

export function latestHeartrate({ userId, days }: ViewerAndDateRange): LatestValue {
  const { latest } = TarrowStore.getHeartrateRangeForDays(userId, days);
  return latest?.bpm
    ? { value: `${numberFormat(latest.bpm)} bpm`, label: synced(latest.time, latest.service) }
    : { missing: 'Wear Apple Watch at night for automatic heart rate tracking' };
}

export function latestHrv({ userId, days }: ViewerAndDateRange): LatestValue {
  const latest = TarrowStore.getHrvForDays(userId, days).at(-1);
  return latest?.hrv
    ? { value: `${latest.hrv} ms`, label: syncedFrom(latest.time, latest.source) }
    : { missing: 'No recent HRV', label: 'Wear an Apple Watch for automatic tracking' };
}

export function latestRestingHeartrate({ userId }: ViewerAndDateRange): LatestValue {
  // Today's readings come before yesterday's, so the first one is from today if there is one. If
  // today is empty and yesterday has 58, the result is 58.
  const [latest] = [0, 1].flatMap((ago) => TarrowStore.getRestingHeartrateByDay(userId, dayKeyDaysAgo(ago)));
  return latest?.restingBpm
    ? { value: `${latest.restingBpm} bpm`, label: syncedFrom(latest.time, latest.source) }
    : { missing: 'No recent resting heart rate', label: 'Wear your Apple Watch at night to track' };
}

export function latestMeditation({ userId, days }: ViewerAndDateRange): LatestValue {
  const { duration, count } = TarrowStore.getMindfulnessForDays(userId, days);
  // Both outcomes offer the button. `as const` keeps `type` a literal, which `LatestValue`
  // requires.
  const button = { label: 'Log your meditation time', type: 'meditation' } as const;
  if (!duration) return { missing: 'No recent meditation tracked!', button };
  return { value: `${durationFormat(duration)} recently`, label: `${count} session${count > 1 ? 's' : ''}`, button };
}

export function latestWeather({ userId, viewer }: ViewerAndDateRange): LatestValue {
  // The empty list makes a day without weather vanish from the result. An `undefined` would stay
  // in first place and hide yesterday's measurement.
  const [latest] = [0, 1].flatMap((ago) => TarrowStore.getWeatherByDay(userId, dayKeyDaysAgo(ago)).latest ?? []);
  // Found before the outcome is known, because the "missing" text has a glyph too: cloudy, which
  // also stands in for a measurement without an icon.
  const glyph = TextUtils.weatherIcon(latest?.icon ? latest : { icon: 'cloudy' });
  return latest
    ? { value: TextUtils.temperatureFormat(latest, viewer), label: measureTimestamp(latest.measuredTime), glyph }
    : { missing: 'No recent weather', label: 'Set up Places & start a new visit for automatic tracking', glyph };
}

export function latestWeight({ userId, viewer }: ViewerAndDateRange): LatestValue {
  const latest = TarrowStore.getLatestWeightForUser(userId);
  if (!latest)
    return {
      missing: 'No recent weight',
      label: 'Enter it directly or connect a wifi scale!',
      button: { label: 'Log your weight now', type: 'weight' },
    };
  return {
    value: weightText(latest.pounds, viewer),
    label: synced(latest.time, latest.service),
    button: { label: 'Log your weight', type: 'weight' },
  };
}

export function latestBodyfat({ userId }: ViewerAndDateRange): LatestValue {
  const [latest] = TarrowStore.getLatestBodyfatsForUser(userId);
  const button = { label: 'Log your bodyfat', type: 'bodyfat' } as const;
  // A reading of 0 counts as missing. Others are rounded to one decimal, so 21.46 becomes "21.5%
  // bodyfat".
  if (!latest?.fatPercent) return { missing: 'No recent bodyfat measured', button };
  return { value: `${latest.fatPercent.toFixed(1)}% bodyfat`, label: synced(latest.time, latest.service), button };
}

export function latestLocation({ userId, days }: ViewerAndDateRange): LatestValue {
  // Here the first entry is used, unlike for sports and nights, so the visits must come with the
  // latest first.
  const [visit] = PlacesStore.getAllVisitsForDays(userId, days);
  if (!visit) return { missing: 'No recent locations' };
  // `||` rather than `??`, so that a name made up of spaces, which is empty after trimming, also
  // becomes "Unidentified place".
  return { value: visit.name?.trim() || 'Unidentified place', label: synced(visit.endTime, visit.service) };
}

export function latestComputerTime({ userId }: ViewerAndDateRange): LatestValue {
  // Today if it has any time, otherwise yesterday. A day with a total of 0 is skipped.
  const day = [0, 1]
    .map((ago) => TarrowStore.getComputerActivityByDay(userId, dayKeyDaysAgo(ago)))
    .find((each) => each?.total);
  if (!day) return { missing: 'No recent computer time' };
  // At most the first four apps, in the order of the store; with none, the label below leaves this
  // part out.
  const apps = day.productiveApps
    .slice(0, 4)
    .map(({ activity, seconds }) => `${durationFormat(seconds)} in ${TextUtils.filteredAppName(activity)}`);
  return {
    value: `Online ${durationFormat(day.total)}`,
    label: [apps.join(', '), synced(day.latestTime, undefined)].filter(Boolean).join('\u00a0 · '),
  };
}
