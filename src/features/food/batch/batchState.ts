import { PlacesStore } from '@/core/places/PlacesStore';
import type { PlacesFeedItem } from '@/core/places/summaries';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import type { PhotoAsset } from '@/platform/photoLibrary';

export interface BatchTimeRange {
  start: DateTime;
  end: DateTime;
}

export function batchTimeRange({ start, end = now() }: Partial<BatchTimeRange>): BatchTimeRange {
  return { start: (start ?? end.subtract(7, 'days')).startOf('day'), end: end.endOf('day') };
}

/** The end of a visit is reported late, so a visit that was still going on recently is assumed to continue. */
function withOngoingVisit(items: PlacesFeedItem[]): PlacesFeedItem[] {
  const latest = items.find((item) => item.type === 'visit');
  if (!latest?.endTime?.isAfter(now().subtract(3, 'hours'))) return items;
  return items.map((item) => (item === latest ? { ...latest, endTime: now() } : item));
}

export function buildFoodBatchState({ start, end }: BatchTimeRange) {
  const viewer = UserStore.getViewer();
  const days = TextUtils.getDayRange(start, end).reverse();
  const food = TarrowStore.getAllFoodItemsByDays(viewer?.id, days, true);
  const savedCaptions: Record<number, string | undefined> = Object.fromEntries(
    food.map(({ time, caption }) => [time?.unix(), caption ?? '']),
  );
  return {
    viewer,
    tw: UserStore.getAttributesForUser(viewer?.id).tw?.value === 'on',
    items: withOngoingVisit(PlacesStore.getFeedItemsForDaysByDay(viewer?.id, days)),
    /** Keyed by the second at which the food was eaten. For an uploaded photo, that is when it was taken. */
    savedCaptions,
  };
}

export type TimelineStay = Extract<PlacesFeedItem, { type: 'visit' | 'empty' }>;

/** Returns the first row of the timeline during which a photo was taken. */
export const findTimelineRow = (items: readonly PlacesFeedItem[], { creationTime }: PhotoAsset) =>
  items.find(
    (item) =>
      item.type !== 'timestamp' && item.startTime?.valueOf() < creationTime && creationTime < item.endTime?.valueOf(),
  );

export interface PhotoRow {
  type: 'photos';
  key: string;
  stay: TimelineStay;
  photos: readonly PhotoAsset[];
  columns: number;
  /** The first row of a visit also renders the visit itself. */
  first: boolean;
}
export type PhotoTimelineRow = PhotoRow | Extract<PlacesFeedItem, { type: 'timestamp' | 'travel' }>;

function linesOf(stay: TimelineStay, photos: readonly PhotoAsset[]): PhotoRow[] {
  const columns = photos.length > 9 ? 4 : 3;
  return Array.from({ length: Math.max(1, Math.ceil(photos.length / columns)) }, (_, line) => ({
    type: 'photos',
    key: `${stay.key} ${line}`,
    stay,
    photos: photos.slice(line * columns, (line + 1) * columns),
    columns,
    first: line === 0,
  }));
}

/**
 * Returns the timeline with the photos under their visits. Each line of photos is a row of the list, so that only the
 * visible part of a day with thousands of photos is rendered. Screenshots and photos taken while travelling are left out.
 */
export function buildPhotoTimeline(
  items: readonly PlacesFeedItem[],
  assets: readonly PhotoAsset[],
  daily: boolean,
): PhotoTimelineRow[] {
  const photosForRow = new Map(items.map((item): [PlacesFeedItem, PhotoAsset[]] => [item, []]));
  for (const asset of assets) {
    const row = asset.mediaSubtypes[0] !== 'screenshot' && findTimelineRow(items, asset);
    if (row) photosForRow.get(row)?.push(asset);
  }
  return items.flatMap((item): PhotoTimelineRow[] => {
    if (item.type === 'timestamp') return daily ? [] : [item];
    if (item.type === 'travel') return [item];
    return item.id ? linesOf(item, photosForRow.get(item) ?? []) : [];
  });
}
