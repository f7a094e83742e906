/*
 * Lists the photos of one day or, ranked by popularity, of several days.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { Photo } from '../records';
import type { TarrowState, UserId } from '../state';

export function getPhotosByDay(state: TarrowState, userId: UserId, date: string): Photo[] {
  return state.readList(userId, date, 'photos')?.all() ?? [];
}

/**
 * Favorites add at most 200 points: 10 likes and 500 favorites make 40 + 200 = 240, as much as 60
 * likes alone.
 */
const popularity = ({ likes = 0, favorites = 0 }: Photo): number => 4 * likes + Math.min(200, favorites);

/** Most popular first. */
export function getPhotosForDays(state: TarrowState, userId: UserId, days: readonly DayRangeEntry[]): Photo[] {
  // Sorts the new array made by `flatMap`, so the lists of the days keep their order.
  return days.flatMap(({ date }) => getPhotosByDay(state, userId, date)).sort((a, b) => popularity(b) - popularity(a));
}
