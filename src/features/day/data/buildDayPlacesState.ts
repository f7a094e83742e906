/*
 * Derives a day's visits, travels and places from what `PlacesStore` holds for the day's owner.
 */
import { PlacesStore } from '@/core/places/PlacesStore';
import type { DateTime } from '@/core/time';
import { type Guest, ownerOf, singleDayRange } from './person';
import type { DayPlacesState } from './records';

export function buildDayPlacesState(day: DateTime, guest?: Guest): DayPlacesState {
  const userId = ownerOf(guest)?.id;
  // Merged before anything else, so that places, activity and the count below rest on the same
  // visits. A name of only spaces counts as unidentified.
  const visits = PlacesStore.mergeContiguousVisits(PlacesStore.getVisitsByDay(userId, day.dayKey(), day, true));
  const travels = PlacesStore.getMapTravelsForDays(userId, singleDayRange(day));
  return {
    visits,
    places: PlacesStore.getPlacesFromVisits(visits, true),
    travels,
    mergedActivity: PlacesStore.mergeDayActivitiesForDayChronological(visits, travels),
    unidentifiedCount: visits.filter(({ name }) => !name?.trim()).length,
  };
}
