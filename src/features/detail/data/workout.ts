/*
 * Requests, reads and deletes a single workout. A table keyed by sport supplies the requests and
 * the calorie estimate, so the functions around it need no branches by type. Fetching returns
 * nothing to display: the workout is read from the store afterwards, with the same id, type and
 * owner.
 */
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import type { Sport } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { alert } from '@/platform/alert';
import { CalorieEstimates, type SportName } from '@/shared/activities';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';

interface Kind {
  fetch: (id: string, ownerId: string, force?: boolean) => unknown;
  /**
   * Optional because a gym workout has no city request. `fetchCity` then does nothing and returns
   * undefined.
   */
  fetchCity?: (id: string) => unknown;
  calories: (sport: Partial<Sport>) => number;
}

const KINDS: Record<SportName, Kind> = {
  run: {
    fetch: (id, ownerId, force) => SportActionCreators.getRunById(id, ownerId, force),
    fetchCity: (id) => SportActionCreators.fetchCityForRun(id),
    calories: CalorieEstimates.caloriesForRun,
  },
  bike: {
    fetch: (id, ownerId, force) => SportActionCreators.getBikeById(id, ownerId, force),
    fetchCity: (id) => SportActionCreators.fetchCityForBike(id),
    calories: CalorieEstimates.caloriesForBike,
  },
  gym: {
    fetch: (id, ownerId) => SportActionCreators.getWorkoutById(id, ownerId),
    calories: CalorieEstimates.caloriesForGym,
  },
};

export const fetchWorkout = (id: string, type: SportName, ownerId: string, force = false): unknown =>
  KINDS[type].fetch(id, ownerId, force);

export const fetchCity = (id: string, type: SportName): unknown => KINDS[type].fetchCity?.(id);

/**
 * Returns a workout with its city, weather and calories, or undefined if it isn't known. `given` may contain only its id.
 */
export function readWorkout(given: Partial<Sport>, type: SportName, ownerId: string) {
  const { id = '' } = given;
  // The given record is used only if it has both a start time and heart rates. One with just an
  // id, or without heart rates, is replaced by the store's record.
  const sport = given.startTime && given.heartrates ? given : TarrowStore.getSportById(id, ownerId, type);
  const { startTime, endTime } = sport;
  if (!startTime) return undefined;
  // A missing or zero duration is derived from the times: 10:00 to 10:30 gives 1800 seconds.
  // Without an end time it stays undefined.
  const item = { ...sport, startTime, duration: sport.duration || endTime?.diff(startTime, 'second') };
  const location = TarrowStore.getLocation(id);
  // The state stands in for an unknown city, and an empty name becomes undefined.
  return {
    item,
    location,
    city: location.city || location.state || undefined,
    calories: KINDS[type].calories(item),
    weather: TarrowStore.getWeatherForTime(ownerId, startTime),
  };
}

export function useWorkoutDelete(viewerId: string, sport: Partial<Sport> | undefined, type: SportName) {
  const write = useWriteRequest();
  /** Asks the user first. Calls `onDeleted` once the workout is deleted. By default, this closes the screen. */
  function deleteWorkout(onDeleted = write.goBack): void {
    const { id, service, createdTime } = sport ?? {};
    // Without an id there is nothing to delete, so the screen closes and `onDeleted` isn't called.
    if (!id) {
      alert('Missing ID');
      write.goBack();
      return;
    }
    // Runs only when the user presses "Delete it". `onDeleted` is passed on as `onStored`, so it
    // isn't called here directly.
    const handleConfirm = () =>
      write.run(() => TarrowActionCreators.deleteSport(viewerId, id, type), {
        onStored: onDeleted,
        alert: 'This workout was not deleted',
      });
    alert(
      'Are you sure you want to permanently delete this workout?',
      // A workout that the user has typed in was not synced.
      createdTime && `It was synced from ${TextUtils.serviceName(service)} ${TextUtils.measureTimestamp(createdTime)}`,
      [
        { text: 'Keep it', style: 'cancel' },
        { text: 'Delete it', style: 'destructive', onPress: handleConfirm },
      ],
    );
  }
  return { deleting: write.busy, deleteWorkout };
}
