/*
 * Collects what the list of visits needs from PlacesStore into one plain object. Places and
 * travels cover the last two days, while the feed items reach back at least five.
 */
import { latestFirst } from '@/core/places/order';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { PlacesFeedItem, VisitsListState } from '@/core/places/summaries';
import { getLastDays } from '@/core/text/days';

const LEAST_DAYS_BACK = 5;

/** Rows are compared after every change of the store. They do not show the points of a route, so these are left out. */
const withoutPoints = (item: PlacesFeedItem): PlacesFeedItem =>
  item.type === 'travel' ? { ...item, points: undefined, sampled: undefined } : item;

export function buildVisitsListState(userId: string, daysToGoBack: number): VisitsListState {
  const recent = getLastDays(2);
  const visits = PlacesStore.getAllVisitsForDays(userId, recent);
  // Without visits this is undefined and `homeHours` is 0. A duration of 5400 gives 1.5.
  const [currentLocation] = visits;
  // A `daysToGoBack` of 3 still asks for 5 days, and 12 asks for 12.
  const days = getLastDays(Math.max(LEAST_DAYS_BACK, daysToGoBack)).reverse();
  return {
    fetched: PlacesStore.getFetched(),
    currentLocation,
    homeHours: (currentLocation?.duration ?? 0) / 3600,
    places: latestFirst(PlacesStore.getPlacesFromVisits(visits, true), ({ lastSeen }) => lastSeen),
    travels: PlacesStore.getMapTravelsForDays(userId, recent),
    unidentified: PlacesStore.getUnidentifiedVisits(userId).length,
    items: PlacesStore.getFeedItemsForDaysByDay(userId, days).map(withoutPoints),
  };
}
