/*
 * Fetches a user's food items by whole days: `from` and `to` lose their time of day.
 */
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import type { DateTime } from '@/core/time';

export const fetchFood = (userId: string, from: DateTime, to: DateTime, force: boolean): Promise<boolean> =>
  TarrowActionCreators.fetchEndpointDateRangeData(userId, from.dayKey(), to.dayKey(), 'food-item', force);
