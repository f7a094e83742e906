import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { BloodPressureActionCreators } from '@/core/tarrow/BloodPressureActionCreators';
import type { Endpoint } from '@/core/tarrow/intake/responses';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import type { Period, Section } from '@/features/cards/entries/card';
import { type DetailSubject, hasLeaderboard, isTodayOrYesterday, ownerIdOf, photoSlugOf } from './subject';
import { fetchCity, fetchWorkout } from './workout';

interface FetchParams {
  subject: DetailSubject;
  viewer: Viewer;
  id: string;
  username: string;
  /** Day keys. */
  first: string;
  last: string;
}

function nightsAround({ period, title, date, end = date }: DetailSubject): [DateTime, DateTime] {
  if (period !== 'day') return [date, end.add(1, 'day')];
  return isTodayOrYesterday(title) ? [now().subtract(2, 'days'), now()] : [date.subtract(1, 'day'), date.add(1, 'day')];
}

export function loadSleep(subject: DetailSubject, { id, username = '' }: Viewer, force = false): void {
  const [first, last] = nightsAround(subject);
  SleepActionCreators.fetchSmartSleepForDays(id, username, first.dayKey(), last.dayKey(), force);
}

/**
 * Resolves to false if the request for the days fails. Unless `force` is true, a past day isn't requested again if its data
 * contain steps and arrived after the day had ended.
 */
async function fetchDays({ subject, id, username, first, last }: FetchParams, force: boolean): Promise<boolean> {
  const isDay = subject.period === 'day';
  // The mark below is about other requests, which don't fetch places.
  PlacesActionCreators.fetchSmartVisitsByDays(id, username, first, last);
  const isComplete = first < now().dayKey() && TarrowStore.hasCompleteDays(id, [{ date: first }]);
  if (isDay && isComplete && !force && TarrowStore.getStepsByDay(id, first).count) return true;
  const answered = isDay
    ? TarrowActionCreators.fetchTarrowDataByDay(id, first, force)
    : TarrowActionCreators.fetchTarrowDateRangeData(id, first, last);
  return answered;
}

/**
 * Sends these requests every time, even if the store has workouts. Those may come from the response for an older day, so
 * newer workouts may be missing.
 */
function fetchLatestWorkouts({ id }: FetchParams): void {
  SportActionCreators.getLatestRuns(id, 3);
  SportActionCreators.getLatestGyms(id, 3);
  SportActionCreators.getLatestBikes(id, 3);
}

/** The charts of the latest weights go back a year. */
function fetchLatestWeights({ id }: FetchParams): void {
  const today = now();
  TarrowActionCreators.fetchWeightDateRangeData(id, today.subtract(1, 'year').dayKey(), today.dayKey());
}

const WITHOUT_FRIENDS: readonly Section[] = ['brain', 'core'];

/** Resolves to false if the leaderboard is needed, but its data could not be loaded. */
export async function fetchFriends(
  { section, period, date }: DetailSubject,
  userId: string,
  force: boolean,
): Promise<boolean> {
  const loaded = UserStore.hasLoadedFriends();
  // `loaded` is the time at which the store received the friends. On iOS, they may come from an older cached response, and
  // be out of date. A forced fetch therefore ignores `loaded`.
  const fresh = !force && loaded && !loaded.isBefore(now().subtract(10, 'minutes'));
  if (fresh || !hasLeaderboard(date) || (period === 'day' && WITHOUT_FRIENDS.includes(section))) return true;
  return UserActionCreators.fetchFriendsForUser(userId, true, force);
}

const fetchPhoto = ({ subject, viewer }: Pick<FetchParams, 'subject' | 'viewer'>) =>
  StatActionCreators.fetchStatForSlug(photoSlugOf(subject, viewer), true);

const fetchReadings =
  (kind: Endpoint) =>
  ({ id, first, last }: FetchParams) =>
    TarrowActionCreators.fetchEndpointDateRangeData(id, first, last, kind);

const RANGES = ['week', 'month'] as const;

/**
 * The requests, in the order in which they are sent. A day sends a request if `neededBy` contains the day's section, such
 * as "heart". A week or a month sends it if `neededBy` contains "week" or "month".
 */
const STEPS: [neededBy: (Section | Period)[], ask: (asking: FetchParams) => unknown][] = [
  [['overview', 'brain', 'heart', 'fitness', ...RANGES], ({ subject, viewer }) => loadSleep(subject, viewer)],
  [['overview', 'heart', 'fitness', ...RANGES], fetchLatestWorkouts],
  [['overview', 'core'], fetchLatestWeights],
  [['overview', 'heart'], ({ id }) => BloodPressureActionCreators.getLatestBloodPressures(id, 20)],
  [[...RANGES], ({ id, first, last }) => MoodActionCreators.fetchMoodsForDays(id, first, last)],
  [['overview', 'brain', 'fitness'], fetchPhoto],
  [['overview', 'brain', 'fitness', 'places'], () => AccountActionCreators.fetchViewerAccounts()],
  [[...RANGES], fetchReadings('menstrual')],
  [[...RANGES], fetchReadings('ketones')],
  [[...RANGES], ({ id, first, last }) => GoalActionCreators.fetchGoalsForUser(id, first, last)],
];

/**
 * Fetches everything that a day, a week or a month needs, except friends and step chunks. Resolves to whether the days
 * themselves were fetched.
 */
export function initialFetches(subject: DetailSubject, viewer: Viewer, force: boolean): Promise<boolean> {
  const { section, period, date, end = date } = subject;
  const { id, username = '' } = viewer;
  const asking = { subject, viewer, id, username, first: date.dayKey(), last: end.dayKey() };
  const answered = fetchDays(asking, force);
  for (const [neededBy, ask] of STEPS) if (neededBy.includes(period === 'day' ? section : period)) ask(asking);
  return answered;
}

/** Call this once the period's steps have loaded. `service` is where these steps come from, which isn't known before. */
export function fetchStepChunks(
  { period, date, end = date }: DetailSubject,
  userId: string,
  service: string,
  force = false,
): void {
  if (period === 'day') StepChunkActionCreators.fetchChunkedStepsForDay(userId, date.dayKey(), service, force);
  if (period === 'week')
    StepChunkActionCreators.fetchChunkedStepsForDays(userId, date.dayKey(), end.dayKey(), service, force);
}

export function initialSportFetches(subject: DetailSubject, viewer: Viewer, known: boolean): void {
  const { item, sportType = 'gym', guest } = subject;
  if (!guest) fetchPhoto({ subject, viewer });
  if (!item?.id) return;
  // Fetches the workout for its owner. Stored under the viewer's id, another user's workout would count as one of the
  // viewer's own.
  if (!known) fetchWorkout(item.id, sportType, ownerIdOf(subject, viewer));
  fetchCity(item.id, sportType);
  SportActionCreators.getHrZonesForWorkout(viewer.id, viewer.username ?? '', item.id, sportType);
}
