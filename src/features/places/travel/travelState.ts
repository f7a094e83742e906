import { ApiClient, path } from '@/core/api';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Travel } from '@/core/places/records';
import type { TravelStat } from '@/core/places/summaries';
import { getLastDays } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';

export interface TravelTypeEntry {
  name: string;
  /** The number of travels in the last two weeks. */
  count: number;
}

/**
 * Returns the modes of travel, the most used first. Until there are enough travels to show the user's habits, they keep
 * their default order.
 */
export function orderModes(stats: readonly Pick<TravelStat, 'activity' | 'count'>[]): TravelTypeEntry[] {
  const modes = PlacesHelpers.getCommonTravelTypes().map((name) => ({
    name,
    count: stats.find(({ activity }) => activity === name)?.count ?? 0,
  }));
  const used = modes.filter(({ count }) => count > 0);
  const hasHabits = used.length > 2 && used.reduce((sum, { count }) => sum + count, 0) > 10;
  return hasHabits ? modes.sort((a, b) => (b.count || 1) - (a.count || 1)) : modes;
}

const isWhole = (travel: Partial<Travel>): travel is Travel => Boolean(travel.id && travel.startTime && travel.endTime);

/** Returns undefined for a travel that the store does not hold. `mode` is one that was chosen a moment ago. */
export function buildTravelState(travelId: string, mode?: string) {
  const viewer = UserStore.getViewer();
  const stored = PlacesStore.getTravelById(travelId);
  if (!viewer || !isWhole(stored)) return undefined;
  const travel = mode ? { ...stored, activity: mode } : stored;
  const duration = TextUtils.getDuration(travel) ?? 0;
  return {
    viewer,
    travel,
    duration,
    visitBefore: PlacesStore.getVisitBefore(viewer.id, travel.endTime),
    visitAfter: PlacesStore.getVisitAfter(viewer.id, travel.endTime),
    validated: PlacesHelpers.validateTravel(travel.distance ?? 0, duration, travel.activity ?? ''),
    travelTypes: orderModes(PlacesStore.getTravelStatsForDays(viewer.id, getLastDays(14))),
  };
}
export type TravelState = NonNullable<ReturnType<typeof buildTravelState>>;

function lookOfMap(mode: string, style: string): [color: string, query: string] {
  const { lineColor, lightLineColor } = PlacesHelpers.getTravelColors(mode);
  if (style === 'satellite') return ['#cdecf5', `tiles=${settings.serviceSatelliteTiles}&opacity=0.75`];
  if (style === 'light') return [lightLineColor, `light=true&tiles=${settings.lightMapTiles}&opacity=0.75`];
  return [lineColor, `tiles=${settings.darkMapTiles}&opacity=0.8`];
}

/**
 * The URL of the web page that draws the route. The page expects the points in exactly this format, with brackets and a
 * trailing comma.
 */
export function routeMapUrl(username: string, { points = [], sampled, activity }: Travel, style: string): string {
  const drawn = sampled && points.length > 99 ? sampled : points;
  const pairs = drawn.map(({ lat, lon }) => `[${lat.toFixed(5)},${lon.toFixed(5)}],`).join('');
  const [color, query] = lookOfMap(activity ?? '', style);
  const page = ApiClient.getWebviewBase() + path`${username}/point-draw/`;
  return `${page}?color=${color.slice(1)}&points=[${pairs}]&${query}`;
}
