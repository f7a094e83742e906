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

/** Getters that read what the store holds. Their results are new; records are given as they are held. */
export const STATE_GETTERS = { ...days, ...ranges, ...lookups, ...venues, getPassportInfo };

/** Getters that work on what they are given. */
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
  /** Nobody has said yet what the top categories are. */
  getTopCategories: (_userId?: string | null): undefined => undefined,
};
