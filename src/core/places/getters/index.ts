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
import { getCityKey, getPassportFetched, getPassportInfo, hasPassportOf } from './passport';
import * as ranges from './ranges';
import * as venues from './venues';

/**
 * Getters that read the store's state. The lists that they return are new, but the records in them are those of the store.
 */
export const STATE_GETTERS = { ...days, ...ranges, ...lookups, ...venues, getPassportInfo, hasPassportOf };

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
  /** Always undefined, because there are no top categories yet. */
  getTopCategories: (_userId?: string | null): undefined => undefined,
};
