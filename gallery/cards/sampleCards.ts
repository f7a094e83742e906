/*
 * Turns a named subject, such as a day, a year or a swim, into the props of a card. Each subject
 * first fetches what it needs, which fills the stores, and only then has `cardOf` read the stores.
 * The results of the requests themselves are not used, so a subject that skips a fetch gets
 * whatever the stores already hold. `sampleLayouts` then lists the layouts for these props, with
 * the id that some of them need.
 */
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { BloodPressureActionCreators } from '@/core/tarrow/BloodPressureActionCreators';
import type { Sport } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore as store } from '@/core/tarrow/TarrowStore';
import { type DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { type CardProps, layoutsOf } from '@/features/cards/entries/card';
import { buildDetailState, type DetailParams, toDetailSubject } from '@/features/detail/entries/state';
import type { SportName } from '@/shared/activities';

/** The props of a card, except for its layout. */
export type SampleCard = Omit<CardProps, 'layout'>;

/**
 * Both ends are day keys, and a single day passes the same key twice. If one request fails, the
 * whole promise rejects.
 */
const fetchDays = ({ id, username = '' }: Viewer, from: string, to: string) =>
  Promise.all([
    TarrowActionCreators.fetchTarrowDateRangeData(id, from, to),
    PlacesActionCreators.fetchSmartVisitsByDays(id, username, from, to),
    StepChunkActionCreators.fetchChunkedStepsForDays(id, from, to),
    SleepActionCreators.fetchSleepScoreForDays(id, username, from, to),
    MoodActionCreators.fetchMoodsForDays(id, from, to),
    GoalActionCreators.fetchGoalsForUser(id, from, to),
  ]);

const fetchLatestWorkouts = ({ id }: Viewer) =>
  Promise.all([
    SportActionCreators.getLatestRuns(id, 60),
    SportActionCreators.getLatestBikes(id),
    SportActionCreators.getLatestGyms(id, 60),
  ]);

/** Builds the card's props from the stores, as the detail screen does. */
function cardOf(viewer: Viewer, params: DetailParams): SampleCard {
  const subject = toDetailSubject(params);
  // The built state replaces fields of the same name in the subject.
  return { ...subject, ...buildDetailState(subject, viewer), viewer };
}

async function day(viewer: Viewer, date: DateTime, title: string): Promise<SampleCard> {
  await Promise.all([
    fetchDays(viewer, date.dayKey(), date.dayKey()),
    fetchLatestWorkouts(viewer),
    UserActionCreators.fetchFriendsForUser(viewer.id, true),
    AccountActionCreators.fetchViewerAccounts(),
    BloodPressureActionCreators.getLatestBloodPressures(viewer.id),
  ]);
  return cardOf(viewer, { section: 'overview', period: 'day', date, title });
}

async function range(viewer: Viewer, period: 'week' | 'month' | 'year', date: DateTime): Promise<SampleCard> {
  // The end is the last day of the period, not the first day after it: a month from January 1 ends
  // on January 31.
  const end = date.add(1, period).subtract(1, 'day');
  // The passport is asked for by the year of the first day, so a week that starts on December 29
  // gets the year that is ending.
  await Promise.all([
    fetchDays(viewer, date.dayKey(), end.dayKey()),
    PlacesActionCreators.getPassportInfo(viewer.id, viewer.username ?? '', date.format('YYYY')),
  ]);
  const card = cardOf(viewer, { section: 'overview', period, date, end, title: 'Last Week' });
  // The detail screen only passes cities to the card of a year. The card of a month can show them, too, so they are added
  // here.
  return { ...card, cities: PlacesStore.getCitiesForPlaces(card.places ?? []).cities };
}

const latest = { run: store.getLatestRuns, bike: store.getLatestBikes, gym: store.getLatestGyms };

/**
 * Takes the sport and a test first, and returns the loader that `cardSubjects` needs. Only the
 * truthiness of the test's result counts, so the gym subject can simply return the visit.
 */
const workout =
  (sportType: SportName, fits: (sport: Sport) => unknown) =>
  async (viewer: Viewer): Promise<SampleCard> => {
    await fetchLatestWorkouts(viewer);
    // Takes the first match in the store's order, which is why the lists must have been fetched
    // before.
    const item = latest[sportType](viewer.id).find(fits);
    // Without a match there is nothing more to fetch, and the card is built without an item and
    // dated now. For a gym workout, the second entry is `false`, which `Promise.all` accepts as a
    // finished value.
    if (item)
      await Promise.all([
        SportActionCreators.getHrZonesForWorkout(viewer.id, viewer.username ?? '', item.id, sportType),
        sportType !== 'gym' && SportActionCreators.fetchCityForRun(item.id),
      ]);
    return cardOf(viewer, { section: 'sport', period: 'event', sportType, item, date: item?.startTime ?? now() });
  };

const daysAgo = (count: number) => now().startOf('day').subtract(count, 'days');
const dayAgo = (count: number) => (viewer: Viewer) =>
  day(viewer, daysAgo(count), daysAgo(count).format('MMMM D, YYYY'));
/** Returns how many days ago the last weekday before today was. On weekdays, the sample person has data of every kind. */
const daysSinceLastWeekday = () => [2, 3][now().day()] ?? 1;

/** The subjects that cards can show. Each fetches its data, and resolves to the props of a card. */
export const cardSubjects = {
  // The day is worked out on each load, not when the module is evaluated. Sunday gives 2 and
  // Monday 3, which both lead to Friday; the other days give 1.
  Day: (viewer) => dayAgo(daysSinceLastWeekday())(viewer),
  Today: (viewer) => day(viewer, daysAgo(0), 'today'),
  'Guessed night': dayAgo(11),
  'High pressure': dayAgo(15),
  Gap: dayAgo(120),
  // Going back 7 days and then to Monday gives the last complete week: on Wednesday the 17th, it
  // runs from Monday the 8th to Sunday the 14th.
  Week: (viewer) => range(viewer, 'week', daysAgo(7).startOf('isoWeek')),
  // A month that began before the day 75 days ago is over by now: on March 20, this shows January.
  Month: (viewer) => range(viewer, 'month', daysAgo(75).startOf('month')),
  // In January and February this is the previous year, and from April on the current one, up to
  // its last day.
  Year: (viewer) => range(viewer, 'year', daysAgo(90).startOf('year')),
  Run: workout('run', ({ service }) => service === 'strava'),
  Marathon: workout('run', ({ meters = 0 }) => meters > 42_000),
  Hike: workout('run', ({ climb = 0 }) => climb > 400),
  Ride: workout('bike', () => true),
  Swim: workout('gym', ({ workoutType }) => workoutType === 'Swimming'),
  Gym: workout('gym', ({ visit }) => visit),
} satisfies Record<string, (viewer: Viewer) => Promise<SampleCard>>;

/** Every layout of a card, with the first workout or city where it needs one. */
export function sampleLayouts(card: SampleCard): Pick<CardProps, 'layout' | 'id'>[] {
  const city = (card.period === 'year' ? card.passportCities : card.cities)?.[0]?.city;
  // Layouts that aren't listed here get no id. The check of the city keeps a missing one from
  // becoming the text "city-undefined".
  const items: Partial<Record<CardProps['layout'], string>> = {
    heartgym: card.gyms?.[0]?.id,
    heartrun: card.runs?.[0]?.id,
    runmap: card.runs?.[0]?.id,
    bikemap: card.bikes?.[0]?.id,
    city_cluster: city && `city-${city}`,
  };
  return layoutsOf(card).map((layout) => ({ layout, id: items[layout] }));
}
