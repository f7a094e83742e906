import type { TarrowStore } from '@/core/tarrow/TarrowStore';

/** Which meals a day has. If the store doesn't know the day, only its date is set. */
export type FoodDay = ReturnType<typeof TarrowStore.getFoodInfoByDays>[number];

/** The days that users still remember well enough to fill in. */
export const RECENT_DAYS = [
  { daysAgo: 0, title: 'Today' },
  { daysAgo: 1, title: 'Yesterday' },
  { daysAgo: 2, title: '2 days ago' },
];
