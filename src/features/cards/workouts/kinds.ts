/*
 * Holds in one table what differs between running and cycling, so that lists and maps can be
 * written once and take the sport as a parameter. `list`, `latest` and `totals` are names of card
 * properties, looked up as `card[list]`; `as const` keeps them as literal types, which that lookup
 * needs.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import { CardLayoutHelpers } from '@/shared/cards';
import { textColors } from '../parts/CardText';

/** The kinds of workouts that cover a distance. */
export type DistanceSport = 'run' | 'bike';

/**
 * Undefined is allowed so that callers can pass on a workout's missing duration unchecked.
 */
type Amount = number | undefined;

/** Everything that differs between running and cycling, for all cards. */
export const distanceSports = {
  run: {
    list: 'runs',
    latest: 'latestRuns',
    totals: 'runDetails',
    icon: 'icons/icon_run.png',
    label: 'Running',
    verb: 'ran',
    color: textColors.good,
    paceColor: CardLayoutHelpers.getRunPaceColor,
    /** "7:45 min/mi". */
    tempo: (meters: Amount, seconds: Amount, viewer: UserWithUnits) =>
      TextUtils.formattedPace(meters, seconds, ':', viewer, false),
  },
  bike: {
    list: 'bikes',
    latest: 'latestBikes',
    totals: 'bikeDetails',
    icon: 'icons/icon_bike.png',
    label: 'Cycling',
    verb: 'rode',
    color: '#d0a00f',
    paceColor: CardLayoutHelpers.getBikePaceColor,
    /** "25 mph". */
    tempo: (meters: Amount, seconds: Amount, viewer: UserWithUnits) =>
      TextUtils.formattedSpeed(meters, seconds, true, viewer),
  },
} as const;
