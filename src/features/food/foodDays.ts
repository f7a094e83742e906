import type { TarrowStore } from '@/core/tarrow/TarrowStore';

/** A day's meals at a glance. Of a day that the store lacks, only the date is known. */
export type FoodDay = ReturnType<typeof TarrowStore.getFoodInfoByDays>[number];

/** The days that people still remember well enough to fill in. */
export const RECENT_DAYS = [
  { daysAgo: 0, title: 'Today' },
  { daysAgo: 1, title: 'Yesterday' },
  { daysAgo: 2, title: '2 days ago' },
];
