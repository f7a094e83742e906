import { getCustomCategories } from '../customCategories';
import * as days from './days';
import * as grouping from './grouping';
import * as lookups from './lookups';
import {
  makeTravelsMappable,
  mergeContiguousTravels,
  mergeContiguousVisits,
  mergeDayActivitiesForDay,
  mergeDayActivitiesForDayChronological,
} from './merging';
import { getCityKey, getPassportFetched, getPassportInfo } from './passport';
import * as ranges from './ranges';
import * as venues from './venues';

/** Getters that read the store's state. They return new lists, but the stored records themselves. */
export const STATE_GETTERS = { ...days, ...ranges, ...lookups, ...venues, getPassportInfo };

/** Getters that use only their arguments. */
export const PURE_GETTERS = {
  ...grouping,
  mergeContiguousVisits,
  mergeContiguousTravels,
  mergeDayActivitiesForDay,
  mergeDayActivitiesForDayChronological,
  makeTravelsMappable,
  getCityKey,
  getPassportFetched,
  getCustomCategories,
  /** There are no top categories yet. */
  getTopCategories: (_userId?: string | null): undefined => undefined,
};
