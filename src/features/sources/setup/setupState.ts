/*
 * Works out from the stores which kinds of data a member has, and the captions to show for them.
 * `buildSetupState` takes the viewer and hands over to `findInWeek`, then adds the latest song by
 * itself. It only reads what the stores hold and requests nothing, so it has to run again whenever
 * one of them changes.
 */
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import type { DataKind } from './kinds';

/**
 * The stores that the functions below read. Keep the list in step with them, or a change in a
 * store left out would go unnoticed by whoever listens to this list.
 */
export const SETUP_STORES = [TarrowStore, MusicStore, PlacesStore, SleepStore, MoodStore, UserStore];

export interface TimeRange {
  start: DateTime;
  end: DateTime;
}

/** Which kinds have data: true or a caption if there are any. A kind has no entry until its data have been fetched. */
export type FoundData = Partial<Record<DataKind, boolean | string>>;

function findInWeek(viewer: Viewer, { start, end }: TimeRange): FoundData | undefined {
  const { id } = viewer;
  const days = TextUtils.getDayRange(start, end);
  // Until the week is fetched, no kind gets an entry, so missing data are not mistaken for an
  // empty account.
  if (!TarrowStore.getFetchedByDays(id, days)) return undefined;

  const distance = (meters?: number) => TextUtils.formattedDistance(meters, true, viewer, 1, true);
  const run = TarrowStore.getSportsForDays(id, days, 'runs').at(-1);
  const ride = TarrowStore.getSportsForDays(id, days, 'bikes').at(-1);
  const gym = TarrowStore.getSportsForDays(id, days, 'gyms').at(-1);
  // A ride of 12000 metres is captioned by its distance. One of 1000 metres or less, or without a
  // distance, is captioned by its duration.
  const ridden =
    (ride?.meters ?? 0) > 1000 ? distance(ride?.meters) : TextUtils.durationFormat(TextUtils.getDuration(ride));
  const meditated = TarrowStore.getMindfulnessForDays(id, days).duration;
  // The count is a number once known: 0 gives false, 5 gives the caption, and anything else leaves
  // the kind undefined, as not yet fetched.
  const markers = UserStore.getDnaCount();
  return {
    steps: Boolean(TarrowStore.getTotalStepsForDays(id, days).average),
    sleep: SleepStore.getSleepForDays(id, days).nights.length > 0,
    computer: Boolean(TarrowStore.getTotalComputerActivityForDays(id, days)?.total),
    weather: PlacesStore.getAllVisitsForDays(id, days).length > 0,
    rhr: Boolean(TarrowStore.getHeartrateRangeForDays(id, days).min),
    hrv: TarrowStore.getHrvForDays(id, days).length > 0,
    mood: MoodStore.getMoodForDaysBetween(start, end).length > 0,
    meditation: Boolean(meditated) && `${TextUtils.durationFormat(meditated)} last week`,
    run: Boolean(run) && `Ran ${TextUtils.formattedDistanceOrDuration(run?.meters, run?.duration, viewer)}`,
    bike: Boolean(ride) && `Cycled ${ridden}`,
    gym: gym?.endTime ? `Worked out ${TextUtils.measureTimestamp(gym.endTime)}` : Boolean(gym),
    weight: Boolean(TarrowStore.getWeightsInfoForDays(id, days).last),
    bodyfat: Boolean(TarrowStore.getBodyfatsInfoForDays(id, days).last),
    music: false,
    dna: typeof markers === 'number' ? markers > 0 && 'Synced from 23&me' : undefined,
  };
}

export function buildSetupState(week: TimeRange) {
  const viewer = UserStore.getViewer();
  const findings = (viewer && findInWeek(viewer, week)) ?? {};
  // The last day comes first, so a song from the day before is used only if the last day has none.
  // This does not wait for the week, so music can be the only finding.
  const [song] = [week.end, week.end.subtract(1, 'day')].flatMap((day) => MusicStore.getMusicByDay(day.dayKey()));
  if (song) findings.music = `${song.artist ?? ''} - ${TextUtils.songNameFormat(song.name)}`;
  return { userId: viewer?.id ?? '', username: viewer?.username ?? '', findings, offline: UserStore.isOffline() };
}
