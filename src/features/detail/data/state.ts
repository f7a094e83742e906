/*
 * Assembles what a detail screen shows about a day, a range of days or a workout from what the
 * stores hold, and sends no requests itself. The exported function chooses one of three builders
 * by section and period, and returns undefined while the stores lack the subject, so it has to run
 * again after they change. A day is put together from a table whose rows pair sections with a
 * reader. A range is read in one pass, with extra fields that depend on whether it is a year. Both
 * share the step that clips visits and derives places from them.
 */
import { AccountStore } from '@/core/accounts/AccountStore';
import { GoalStore } from '@/core/goals/GoalStore';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { earlierOf, laterOf } from '@/core/places/order';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import { SleepStore } from '@/core/sleep/SleepStore';
import { StatStore } from '@/core/stats/StatStore';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DateTime, dayBoundsOf } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import type { Section } from '@/features/cards/entries/card';
import { ActivityHelpers } from '@/shared/activities';
import { type DetailData, type DetailSubject, hasLeaderboard, ownerIdOf, photoSlugOf } from './subject';
import { readWorkout } from './workout';

/**
 * What the readers in the table below get. `key` is the day key of `date`, so the two must
 * describe the same day. `id` is the viewer's own id.
 */
interface Day {
  viewer: Viewer;
  id: string;
  key: string;
  date: DateTime;
  photoSlug: string;
}

/** Clips visits that last past midnight to the given days. Otherwise a single day could show 27 hours at home. */
function placesOf(visits: Visit[], from: DateTime, to: DateTime) {
  // For a single day, both limits come from the same date. The upper one is moved a millisecond
  // past the day's own bound.
  const [first, last] = [dayBoundsOf(from).from, dayBoundsOf(to).to.add(1, 'millisecond')];
  // Works on copies, so the visits passed in keep their times. A visit from 21:00 yesterday until
  // 08:00 today counts from 00:00 when today is shown, which makes 8 hours instead of 11. A visit
  // without an end time stays without one.
  const within = visits.map((visit) => ({
    ...visit,
    startTime: laterOf(visit.startTime, first),
    endTime: visit.endTime && earlierOf(visit.endTime, last),
  }));
  const places = PlacesStore.getPlacesFromVisits(within);
  // `visits` go back unclipped, with their real times. Only the places and categories are based on
  // the clipped copies.
  return { visits, places, categories: PlacesStore.getCategoriesForPlaces(places) };
}

/**
 * Serves two rows of the table: one takes just `places` from the result, the other also keeps the
 * visits and categories.
 */
const placesOfDay = ({ id, key, date }: Day) => placesOf(PlacesStore.getVisitsByDay(id, key, date), date, date);

function leaderboardOf({ viewer, id, key, date }: Day): DetailData {
  // An empty object adds no keys when it is spread into the fitness data, so an older day has no
  // leaderboard fields at all.
  if (!hasLeaderboard(date)) return {};
  const { count, service, latestTime } = TarrowStore.getStepsByDay(id, key);
  // The viewer's own entry is built here from the day's steps and handed to the store along with
  // the friends' ranking. A day without a count enters with 0 steps.
  const own = { you: true, person: viewer, steps: count ?? 0, service, endTime: latestTime };
  return {
    leaderboard: UserStore.getLeaderboardForDay(key, getSizes().smallPhone ? 5 : 6, id, own),
    leaderboardLoaded: Boolean(UserStore.hasLoadedFriends()),
  };
}

/** The data that the cards of each section get about a day. The overview gets all of it. */
const PARTS_OF_A_DAY: [sections: Section[], read: (day: Day) => DetailData][] = [
  [
    ['brain'],
    ({ id, key }) => ({ music: MusicStore.getMusicByDay(key), mindfulness: TarrowStore.getMindfulnessByDay(id, key) }),
  ],
  [
    ['brain', 'heart', 'fitness', 'places'],
    ({ id, key }) => ({
      computer: TarrowStore.getComputerActivityByDay(id, key),
      heart: TarrowStore.getHeartratesByDay(id, key),
      steps: TarrowStore.getStepsByDay(id, key),
      stepChunks: StepStore.getChunkedStepsByDay(key, id),
    }),
  ],
  [['brain', 'heart', 'fitness'], ({ id, key }) => ({ sleep: SleepStore.getSleepByDay(id, key) })],
  [['brain', 'heart', 'fitness'], (day) => ({ places: placesOfDay(day).places })],
  [['brain', 'fitness'], ({ photoSlug }) => ({ image: StatStore.getImageBySlug(photoSlug) })],
  [
    ['heart'],
    ({ id, key }) => ({
      hrv: TarrowStore.getHrvByDay(id, key),
      bloodpressures: TarrowStore.getBloodpressureByDay(id, key),
    }),
  ],
  [
    ['heart', 'fitness'],
    ({ id, key }) => ({
      runs: TarrowStore.getSportsByDay(id, key, 'runs'),
      bikes: TarrowStore.getSportsByDay(id, key, 'bikes'),
      gyms: TarrowStore.getSportsByDay(id, key, 'gyms'),
    }),
  ],
  [
    ['core'],
    ({ id, key }) => ({
      water: TarrowStore.getWaterByDay(id, key),
      bloodsugar: TarrowStore.getBloodsugarByDay(id, key),
      ketones: TarrowStore.getKetonesByDay(id, key),
      weights: TarrowStore.getLatestWeightsForUser(id),
      bodyfats: TarrowStore.getLatestBodyfatsForUser(id),
    }),
  ],
  [
    ['fitness'],
    (day) => ({
      ...leaderboardOf(day),
      latestRuns: TarrowStore.getLatestRuns(day.id),
      latestBikes: TarrowStore.getLatestBikes(day.id),
      latestGyms: TarrowStore.getLatestGyms(day.id),
    }),
  ],
  [['places'], placesOfDay],
];

/**
 * Expects that the day has been fetched, which `buildDetailState` checks before it calls this.
 */
function buildDay(subject: DetailSubject, viewer: Viewer): DetailData {
  const { section, date } = subject;
  const day = { viewer, id: viewer.id, key: date.dayKey(), date, photoSlug: photoSlugOf(subject, viewer) };
  // Goals and accounts are outside the table because every section gets them.
  const data: DetailData = { goals: GoalStore.getGoalsOnDate(date), accounts: AccountStore.getViewerAccounts() };
  // Rows are merged in order, and a later row replaces a key that an earlier one has set. The
  // section "core" matches one row, "places" matches two, and "overview" runs them all.
  for (const [sections, read] of PARTS_OF_A_DAY)
    if (section === 'overview' || sections.includes(section)) Object.assign(data, read(day));
  return data;
}

/**
 * Lists each visit once, under the day on which it began: one from Monday 23:00 to Tuesday 07:00
 * appears under Monday only. A day on which no visit began has no key, so a lookup may give
 * undefined.
 */
function byDayOfStart(visits: readonly Visit[]): Record<string, Visit[]> {
  const days: Record<string, Visit[]> = {};
  for (const visit of visits) {
    const key = visit.startTime.dayKey();
    days[key] ??= [];
    days[key].push(visit);
  }
  return days;
}

function buildRange({ period, date, end = date, days = [] }: DetailSubject, viewer: Viewer): DetailData {
  const { id } = viewer;
  // Runs and bikes are read ahead of the rest because the totals below need the same lists.
  const runs = TarrowStore.getSportsForDays(id, days, 'runs');
  const bikes = TarrowStore.getSportsForDays(id, days, 'bikes');
  const places = placesOf(PlacesStore.getAllVisitsForDays(id, days), date, end);
  // Goals are taken from the third day, `days[2]`, and a range of three days or fewer gets none.
  const data: DetailData = {
    ...places,
    visitsData: byDayOfStart(places.visits),
    computer: TarrowStore.getTotalComputerActivityForDays(id, days),
    computerData: TarrowStore.getComputerActivityForDays(id, days),
    heart: TarrowStore.getHeartrateRangeForDays(id, days),
    heartData: TarrowStore.getHeartratesForDays(id, days),
    hrv: TarrowStore.getHrvForDays(id, days),
    weights: TarrowStore.getWeightsForDays(id, days),
    weightsData: TarrowStore.getWeightsInfoForDays(id, days),
    bodyfats: TarrowStore.getWeightsForDays(id, days, true),
    bodyfatsData: TarrowStore.getBodyfatsInfoForDays(id, days),
    runs,
    bikes,
    gyms: TarrowStore.getSportsForDays(id, days, 'gyms'),
    runDetails: ActivityHelpers.getActivityTotals(runs, 'run', viewer),
    bikeDetails: ActivityHelpers.getActivityTotals(bikes, 'bike', viewer),
    steps: TarrowStore.getTotalStepsForDays(id, days),
    stepsData: TarrowStore.getDailyStepsForDays(id, days),
    stepChunks: StepStore.getChunkedStepsForDays(days, id),
    photos: TarrowStore.getPhotosForDays(id, days),
    mindfulness: TarrowStore.getMindfulnessForDays(id, days),
    goals: days.length > 3 ? GoalStore.getGoalsOnDate(days[2]?.moment) : undefined,
  };
  // Only a year gets daily distances, gym counts and cities. It goes without sleep, moods, blood
  // sugar, ketones and accounts. The passport is looked up by the year of the first day.
  if (period === 'year')
    return {
      ...data,
      runsData: TarrowStore.getDailyDistanceForDays(id, days, 'runs'),
      bikesData: TarrowStore.getDailyDistanceForDays(id, days, 'bikes'),
      gymsData: TarrowStore.getDailyCountForDays(id, days, 'gyms'),
      cities: PlacesStore.getCitiesForPlaces(places.places).cities,
      passportCities: PlacesStore.getPassportInfo(id, date.format('YYYY')).cities,
    };
  // A week or a month gets an empty list of cities. The window for moods opens one millisecond
  // before the first day starts.
  return {
    ...data,
    cities: [],
    sleep: SleepStore.getSleepForDays(id, days),
    bloodsugar: TarrowStore.getBloodsugarForDays(id, days),
    ketones: TarrowStore.getKetonesForDays(id, days),
    moods: MoodStore.getMoodForDaysBetween(dayBoundsOf(date).from.subtract(1, 'millisecond'), dayBoundsOf(end).to),
    accounts: AccountStore.getViewerAccounts(),
  };
}

function buildWorkout(subject: DetailSubject, viewer: Viewer): DetailData | undefined {
  const { item, sportType = 'gym', guest } = subject;
  // A guest's workout is looked up under the guest's id, the same owner under which
  // `initialSportFetches` requests it. With the viewer's id here, the two would no longer match.
  const workout = readWorkout(item ?? {}, sportType, ownerIdOf(subject, viewer));
  if (!workout) return undefined;
  return {
    ...workout,
    sportType,
    zones: TarrowStore.getHeartrateZonesForWorkout(workout.item.id ?? ''),
    // The day's photo is the viewer's own, so it isn't shown behind another user's workout.
    image: guest ? undefined : StatStore.getImageBySlug(photoSlugOf(subject, viewer)),
  };
}

/**
 * Returns undefined until the subject has been fetched. For a year this checks only the first and the last day:
 * `useMonthsFetched` knows whether all of it is there.
 */
export function buildDetailState(subject: DetailSubject, viewer: Viewer): DetailData | undefined {
  const { section, period, date, days } = subject;
  // Comes before the checks of fetched days, because a workout depends on its own record and not
  // on whether its day has been loaded.
  if (section === 'sport') return buildWorkout(subject, viewer);
  if (period === 'day')
    return TarrowStore.getFetchedByDay(viewer.id, date.dayKey()) ? buildDay(subject, viewer) : undefined;
  return TarrowStore.getFetchedByDays(viewer.id, days) ? buildRange(subject, viewer) : undefined;
}
