/*
 * Supplies parameters with which a test can open any route that needs some. `Needed` keeps the
 * names of those routes whose parameters an empty object doesn't satisfy, and the return type
 * demands an entry for each of them, while other routes may be left out. `paramsOf` in
 * pressEverything.ts takes the entry of one route and lets its own parameters override it.
 */
import { now } from '@/core/time';
import type { RouteName, RouteParams } from '@/shared/navigation';
import { habits } from '../../backend/academy/habits';
import { sampleId } from '../../backend/account/samplePeople';

/** The routes with required parameters. */
type Needed = { [R in RouteName]: object extends RouteParams[R] ? never : R }[RouteName];

/**
 * Fills in wherever a record's id is required. For FeedItem, Goal, Insight and LabsExperiment,
 * `paramsOf` replaces it with the id of a listed record, or with undefined if the list has none.
 */
const NOBODY = '33333333-3333-4333-8333-333333333333';

/**
 * Sample parameters for tests that open every route. A new route with required parameters only compiles once it is listed
 * here.
 */
export function routeSamples(viewerId: string): Pick<RouteParams, Needed> & Partial<RouteParams> {
  // Yesterday at midnight, from which the other times are derived. If it is Wednesday noon, this
  // is Tuesday 0:00, and the sleep below lasts from Monday 23:00 to Tuesday 7:00.
  const date = now().subtract(1, 'day').startOf('day');
  return {
    Day: { date, title: date.format('MMMM D') },
    Details: { section: 'overview', period: 'day', date },
    Report: { userId: viewerId },
    Dodedodez: { ownerId: viewerId, type: 'run', id: NOBODY },
    Quiz: { userId: viewerId },

    Meal: { date, dateString: date.dayKey(), meal: 'dinner', userId: viewerId },

    Coach: { userId: viewerId },
    XFeed: { ownerId: viewerId },

    Visit: { visitId: NOBODY },
    Travel: { travelId: NOBODY },
    CitiesMap: { start: date.subtract(30, 'days'), end: date },
    CityMap: { city: {} },
    Country: { countryCode: 'jp' },
    Map: { places: [], travels: [] },

    Insight: { insightId: NOBODY, userId: viewerId },
    LabsBenefit: { benefitId: 'd0bf91ec-1c66-11ea-b36a-062b83cbeec1' },
    LabsHabit: { habitId: habits[0]?.id ?? '', benefitId: habits[0]?.benefit_id ?? '' },
    LabsStartExperiment: { habitId: NOBODY, benefitId: 'd0bf91ec-1c66-11ea-b36a-062b83cbeec1' },
    LabsExperiment: { id: NOBODY },

    BloodAdd: { type: 'glucose' },
    EditSleep: {
      sleep: { id: NOBODY, service: 'healthkit', startTime: date.subtract(1, 'hour'), endTime: date.add(7, 'hours') },
    },
    Goal: { goalId: NOBODY },
    ItemAdd: { type: 'run' },
    SicknessAdd: { type: 'symptom' },
    Analytics: { userId: viewerId, section: 'steps' },
    Info: { item: 'steps' },

    Challenge: { userA: { id: viewerId }, userB: { id: sampleId('theo') }, id: NOBODY },
    FeedItem: { feedItemId: NOBODY },
    Profile: { userId: viewerId },

    DataReview: { userId: viewerId },
    ConnectBrowser: { service: 'fitbit' },
    Healthkit: { onlyFull: false },
    Service: { service: 'fitbit' },
  };
}
