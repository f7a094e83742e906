/*
 * Gathers what the composer shows: the workout with its songs, points, heart rates and titles, and
 * the photos taken around it. The hooks request data through action creators and fetch functions,
 * and the state is rebuilt from the stores, so results reach the screen through the stores and not
 * as return values of the requests. Photos are separate: they come straight from the photo
 * library, once the times of the workout are known.
 */
import { useEffect, useRef, useState } from 'react';
import { MusicStore } from '@/core/music/MusicStore';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import type { DateTime } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { requestPhotoPermission } from '@/features/cards/entries/photos';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { type PhotoAsset, photoLibrary } from '@/platform/photoLibrary';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import type { RouteParams } from '@/shared/navigation';
import { fetchCity, fetchWorkout, readWorkout } from '../data/workout';
import { dodedodezTitles } from './titles';

type Params = RouteParams['Dodedodez'];

const STORES = [TarrowStore, MusicStore, UserStore];

/**
 * Gives undefined as long as either the viewer or the workout is missing, so callers get all of
 * the state or none of it.
 */
function buildDodedodezState({ id, type, ownerId }: Params) {
  const viewer = UserStore.getViewer();
  const workout = readWorkout({ id }, type, ownerId);
  if (!viewer || !workout) return undefined;
  const { item: sport, ...around } = workout;
  // Without an end time, the workout counts as ending when it starts, which keeps the time ranges
  // valid.
  const { startTime, endTime = startTime } = sport;
  // A run from 15:00 to 15:30 gets the songs that started after 14:50 and before 15:35. Songs
  // without a start time are left out.
  const [first, last] = [startTime.subtract(10, 'minutes'), endTime.add(5, 'minutes')];
  const songs = MusicStore.getMusicByDay(startTime.dayKey()).filter(
    (song) => song.startTime?.isAfter(first) && song.startTime.isBefore(last),
  );
  const [points, heart] = [sport.points ?? [], sport.heartrates ?? {}];
  return {
    ...{ viewer, type, sport, startTime, endTime, songs, points, heart },
    ...around,
    ...dodedodezTitles(sport, type, around.city, viewer),
  };
}

export type ComposerData = NonNullable<ReturnType<typeof buildDodedodezState>>;

function fetchWeatherAndSongs(ownerId: string, data: ComposerData | undefined): void {
  if (!data) return;
  const { startTime, endTime } = data;
  TarrowActionCreators.fetchWeather(ownerId, startTime.dayKey(), endTime.dayKey());
  // Reaches ten minutes further past the end than the filter in `buildDodedodezState`, so the
  // songs which that filter accepts lie within the requested range.
  const [first, last] = [startTime.subtract(10, 'minutes'), endTime.add(15, 'minutes')];
  SongActionCreators.fetchSongsForTimeRange(ownerId, first.unix(), last.unix());
}

/** Returns the workout with everything that can be placed on its picture, or undefined until it has loaded. */
export function useComposerData({ id, type, ownerId }: Params): ComposerData | undefined {
  const data = useStableStores(STORES, () => buildDodedodezState({ id, type, ownerId }), [id, type, ownerId]);
  // The timers below outlive the render that set them. Through this ref they see the data as it is
  // when they fire, not as it was when the effect ran.
  const latest = useRef(data);
  latest.current = data;

  const timers = useTimers();
  useEffect(() => {
    fetchWorkout(id, type, ownerId, true);
    // Gives the workout a moment to load, since its times are needed for these requests; without
    // data the call does nothing.
    timers.after(128, () => fetchWeatherAndSongs(ownerId, latest.current));
    timers.after(2000, () => {
      if (!latest.current) alert('Item not found', 'Perhaps it was deleted or resynced again with a different ID');
      analytics.logEvent('Dodedodez', { type });
    });
  }, [id, type, ownerId, timers]);
  useRefetchWhenStale(() => {
    fetchWorkout(id, type, ownerId, true);
    fetchCity(id, type);
    fetchWeatherAndSongs(ownerId, latest.current);
  });

  // A boolean, so the effect below runs again when the workout arrives but not at each later
  // change of the data.
  const arrived = Boolean(data);
  // biome-ignore lint/correctness/useExhaustiveDependencies: fetches again once the workout has loaded, when its city may be known
  useEffect(() => {
    fetchCity(id, type);
  }, [id, type, arrived]);

  return data;
}

const PAGE = 40;
const MOST_PHOTOS = 200;

/** The photos that were taken around the time of a workout. The list grows page by page. */
export function useGallery(startTime?: DateTime, endTime?: DateTime): readonly PhotoAsset[] {
  const [assets, setAssets] = useState<readonly PhotoAsset[]>([]);
  // Plain numbers, so the effect compares them by value and doesn't load the photos again for an
  // equal time in a new object.
  const createdAfter = startTime?.subtract(30, 'minutes').valueOf();
  const createdBefore = endTime?.add(10, 'minutes').valueOf();
  useEffect(() => {
    if (!createdAfter || !createdBefore) return;
    let open = true;
    // Loads one page, shows everything found so far, then calls itself with the next cursor. The
    // limit is checked between pages: after 160 photos a fifth page is loaded, and at 200 it
    // stops.
    const loadAssets = async (found: PhotoAsset[], after?: string): Promise<void> => {
      const page = await photoLibrary.list({ createdAfter, createdBefore, first: PAGE, after });
      const all = [...found, ...page.assets];
      // Drops a page that arrives after the screen has closed or the times have changed, and ends
      // the chain of requests.
      if (!open) return;
      setAssets(all);
      if (page.hasNextPage && all.length < MOST_PHOTOS) await loadAssets(all, page.endCursor);
    };
    // If permission is refused, the list stays as it is. If a later page fails, the photos already
    // found remain.
    requestPhotoPermission()
      .then((allowed) => (allowed ? loadAssets([]) : undefined))
      .catch((error) => console.log('The photo library could not be read', error));
    return () => {
      open = false;
    };
  }, [createdAfter, createdBefore]);
  return assets;
}
