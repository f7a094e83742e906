import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { AccountStore } from '@/core/accounts/AccountStore';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { GoalStore } from '@/core/goals/GoalStore';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { MoodStore } from '@/core/mood/MoodStore';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { StepStore } from '@/core/steps/StepStore';
import { BloodPressureActionCreators } from '@/core/tarrow/BloodPressureActionCreators';
import type { Sport } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore as store } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { type CardProps, layoutsOf } from '@/features/cards/entries/card';
import { ActivityHelpers, CalorieEstimates, type SportName } from '@/shared/activities';

/** A card without its choice of layout. */
export type SampleCard = Omit<CardProps, 'layout'>;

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

function placesOf(visits: CardProps['visits'] = []) {
  const places = PlacesStore.getPlacesFromVisits(visits);
  return { visits, places, categories: PlacesStore.getCategoriesForPlaces(places) };
}

async function day(viewer: Viewer, date: DateTime, title: string): Promise<SampleCard> {
  const [{ id }, key] = [viewer, date.dayKey()];
  await Promise.all([
    fetchDays(viewer, key, key),
    fetchLatestWorkouts(viewer),
    UserActionCreators.fetchFriendsForUser(id, true),
    AccountActionCreators.fetchViewerAccounts(),
    BloodPressureActionCreators.getLatestBloodPressures(id),
  ]);
  const steps = store.getStepsByDay(id, key);
  const own = { you: true, person: viewer, steps: steps.count ?? 0, service: steps.service };
  return {
    ...{ viewer, date, title, period: 'day', section: 'overview', steps },
    ...placesOf(PlacesStore.getVisitsByDay(id, key, date)),
    computer: store.getComputerActivityByDay(id, key),
    sleep: SleepStore.getSleepByDay(id, key),
    mindfulness: store.getMindfulnessByDay(id, key),
    heart: store.getHeartratesByDay(id, key),
    hrv: store.getHrvByDay(id, key),
    bloodpressures: store.getBloodpressureByDay(id, key),
    stepChunks: StepStore.getChunkedStepsByDay(key),
    runs: store.getSportsByDay(id, key, 'runs'),
    bikes: store.getSportsByDay(id, key, 'bikes'),
    gyms: store.getSportsByDay(id, key, 'gyms'),
    latestRuns: store.getLatestRuns(id),
    latestBikes: store.getLatestBikes(id),
    latestGyms: store.getLatestGyms(id),
    leaderboard: UserStore.getLeaderboardForDay(key, 6, id, own),
    leaderboardLoaded: true,
    weights: store.getLatestWeightsForUser(id),
    bodyfats: store.getLatestBodyfatsForUser(id),
    water: store.getWaterByDay(id, key),
    bloodsugar: store.getBloodsugarByDay(id, key),
    goals: GoalStore.getGoalsOnDate(date),
    accounts: AccountStore.getViewerAccounts(),
  };
}

async function range(viewer: Viewer, period: 'week' | 'month' | 'year', date: DateTime): Promise<SampleCard> {
  const { id, username = '' } = viewer;
  const end = date.add(1, period).subtract(1, 'day');
  const days = TextUtils.getDayRange(date, end);
  const year = date.format('YYYY');
  await Promise.all([
    fetchDays(viewer, date.dayKey(), end.dayKey()),
    PlacesActionCreators.getPassportInfo(id, username, year),
  ]);
  const [runs, bikes, gyms] = (['runs', 'bikes', 'gyms'] as const).map((kind) =>
    store.getSportsForDays(id, days, kind),
  );
  const places = placesOf(PlacesStore.getAllVisitsForDays(id, days));
  return {
    ...{ viewer, date, end, days, period, section: 'overview', title: 'Last Week', runs, bikes, gyms },
    ...places,
    weeks: days.filter(({ moment }) => moment.day() === 1),
    visitsData: PlacesStore.getVisitsForDaysByDay(id, days),
    cities: PlacesStore.getCitiesForPlaces(places.places).cities,
    passportCities: PlacesStore.getPassportInfo(id, year).cities,
    computer: store.getTotalComputerActivityForDays(id, days),
    computerData: store.getComputerActivityForDays(id, days),
    heart: store.getHeartrateRangeForDays(id, days),
    heartData: store.getHeartratesForDays(id, days),
    hrv: store.getHrvForDays(id, days),
    weightsData: store.getWeightsInfoForDays(id, days),
    bodyfatsData: store.getBodyfatsInfoForDays(id, days),
    runDetails: ActivityHelpers.getActivityTotals(runs, 'run', viewer),
    bikeDetails: ActivityHelpers.getActivityTotals(bikes, 'bike', viewer),
    runsData: store.getDailyDistanceForDays(id, days, 'runs'),
    bikesData: store.getDailyDistanceForDays(id, days, 'bikes'),
    gymsData: store.getDailyCountForDays(id, days, 'gyms'),
    steps: store.getTotalStepsForDays(id, days),
    stepsData: store.getDailyStepsForDays(id, days),
    stepChunks: StepStore.getChunkedStepsForDays(days),
    mindfulness: store.getMindfulnessForDays(id, days),
    sleep: SleepStore.getSleepForDays(id, days),
    moods: MoodStore.getMoodForDaysBetween(date, end.endOf('day')),
  };
}

const kinds = {
  run: { latest: store.getLatestRuns, calories: CalorieEstimates.caloriesForRun },
  bike: { latest: store.getLatestBikes, calories: CalorieEstimates.caloriesForBike },
  gym: { latest: store.getLatestGyms, calories: CalorieEstimates.caloriesForGym },
};

const workout =
  (sportType: SportName, fits: (sport: Sport) => unknown) =>
  async (viewer: Viewer): Promise<SampleCard> => {
    await fetchLatestWorkouts(viewer);
    const { latest, calories } = kinds[sportType];
    const item = latest(viewer.id).find(fits);
    const card = { viewer, period: 'event', section: 'sport', sportType, date: item?.startTime ?? now() } as const;
    if (!item) return card;
    await Promise.all([
      SportActionCreators.getHrZonesForWorkout(viewer.id, viewer.username ?? '', item.id, sportType),
      sportType !== 'gym' && SportActionCreators.fetchCityForRun(item.id),
    ]);
    const location = store.getLocation(item.id);
    const zones = store.getHeartrateZonesForWorkout(item.id);
    return { ...card, item, location, zones, city: location.city, calories: calories(item, viewer) };
  };

const daysAgo = (count: number) => now().startOf('day').subtract(count, 'days');
const dayAgo = (count: number) => (viewer: Viewer) =>
  day(viewer, daysAgo(count), daysAgo(count).format('MMMM D, YYYY'));
/** The last weekday before today, on which the sample person did everything. */
const toFullDay = () => [2, 3][now().day()] ?? 1;

/** What the cards can be tried on: each asks the back end and gives what a card of it is told. */
export const subjects = {
  Day: (viewer) => dayAgo(toFullDay())(viewer),
  Today: (viewer) => day(viewer, daysAgo(0), 'today'),
  'Guessed night': dayAgo(11),
  'High pressure': dayAgo(15),
  Gap: dayAgo(120),
  Week: (viewer) => range(viewer, 'week', daysAgo(7).startOf('isoWeek')),
  Month: (viewer) => range(viewer, 'month', daysAgo(75).startOf('month')),
  Year: (viewer) => range(viewer, 'year', daysAgo(90).startOf('year')),
  Run: workout('run', ({ service }) => service === 'strava'),
  Marathon: workout('run', ({ meters = 0 }) => meters > 42_000),
  Hike: workout('run', ({ climb = 0 }) => climb > 400),
  Ride: workout('bike', () => true),
  Swim: workout('gym', ({ workoutType }) => workoutType === 'Swimming'),
  Gym: workout('gym', ({ visit }) => visit),
} satisfies Record<string, (viewer: Viewer) => Promise<SampleCard>>;

/** Every layout of a card, with the first workout or city where it needs one. */
export function choicesOf(card: SampleCard): Pick<CardProps, 'layout' | 'id'>[] {
  const city = (card.period === 'year' ? card.passportCities : card.cities)?.[0]?.city;
  const items: Partial<Record<CardProps['layout'], string>> = {
    heartgym: card.gyms?.[0]?.id,
    heartrun: card.runs?.[0]?.id,
    runmap: card.runs?.[0]?.id,
    bikemap: card.bikes?.[0]?.id,
    city_cluster: city && `city-${city}`,
  };
  return layoutsOf(card).map((layout) => ({ layout, id: items[layout] }));
}
