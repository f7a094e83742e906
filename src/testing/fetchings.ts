/*
 * Gathers data requests for one person together with functions that read what the stores hold
 * afterwards, grouped by the action creators that send them. The dates are worked out once while
 * the module loads, and requests and reads use the same ones. Most entries call an action creator
 * directly. Those about a single record go through `after`, which waits for a loading request,
 * looks the record up in a store and only then sends the real request. The small finders above the
 * table are shared by requests and readers, so both sides settle on the same visit, workout or
 * habit.
 */
import { AccountActionCreators } from '@/core/accounts/AccountActionCreators';
import { AccountStore } from '@/core/accounts/AccountStore';
import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import { CompanyStore } from '@/core/company/CompanyStore';
import { TeamActionCreators } from '@/core/company/TeamActionCreators';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { FeedStore } from '@/core/feed/FeedStore';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { GoalStore } from '@/core/goals/GoalStore';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { NotificationActionCreators } from '@/core/notifications/NotificationActionCreators';
import { NotificationStore } from '@/core/notifications/NotificationStore';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { StatStore } from '@/core/stats/StatStore';
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now, parseDay } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { sampleDays } from '../../backend/life';
import { answered } from './localBackend';

/**
 * Computed once at import, so every entry works with the same day even if midnight passes while
 * the requests run. A clock that is changed after the import has no effect on this value, although
 * the reader of fetchLatestSongsForUser calls now() afresh each time.
 */
const { full } = sampleDays(now().dayKey());
/**
 * The cast tells the compiler that parsing succeeded, but checks nothing at run time. Were the
 * result null or undefined, the subtraction on the next line would throw and the module wouldn't
 * load. Entries use `day` where they need date arithmetic, a year or unix times, and `full` where
 * they need the key.
 */
const day = parseDay(full) as DateTime;
/**
 * Six days back, so that the range counts seven days with both ends included: if `full` is the
 * 10th, this is the 4th. Range requests send this key with `full`, while many of their readers
 * check just the day of `full`. Experiments are the exception and start a full year before `day`.
 */
const from = day.subtract(6, 'days').dayKey();
/**
 * Spans the same two ends as `from` and `full`, but as the range that the stores take. visitOf and
 * the reader of fetchXFeedItems search in it, so if one of the ends moves, the other constants
 * have to move along, or the readers would look at days that were not requested.
 */
const days = TextUtils.getDayRange(day.subtract(6, 'days'), day);
/**
 * The habit requests and the `habit` finder must share this id, because a finder for another
 * benefit would miss what was just loaded. The team requests for roster, messages and invitations
 * take the same value as their first argument, so changing it affects those entries too.
 */
const BENEFIT = 'd0bf91ec-1c66-11ea-b36a-062b83cbeec1';

/**
 * Makes `id` and `username` required strings whatever User says of them, so the entries can pass
 * them on without checks. Whoever runs an entry has to supply a person with both. Entries that use
 * just one of them destructure it, while those that handle a second id keep `me` whole, so that
 * the person's id isn't hidden by the record's. In getCompetitionInfo, for example, `id` is the
 * competition and `me` is the person.
 */
export type Person = User & { id: string; username: string };
/** A request, and what the store then knows. No store keeps the answers of those without `read`. */
export type Fetching = [ask: (me: Person) => unknown, read?: (me: Person) => unknown];

/** Requests about one record need one: these find it first. */
async function after<T>(ask: unknown, find: () => T | undefined, next: (found: T) => unknown): Promise<void> {
  // The loading request has already been started by the caller, since `ask` is its result and not
  // a function. Awaiting it makes a rejection end the whole chain here, before the store is
  // searched or the second request is sent. If `ask` isn't a promise, the await simply goes on
  // with it.
  await ask;
  // The store is searched only once this wait is over as well. The result of `ask` itself is
  // thrown away, because the record is taken from the store and not from the answer.
  await answered();
  // Has to be called here and not by the caller, as the store may hold nothing yet when `after` is
  // entered. That is why `find` is a function while `ask` is a value.
  const found = find();
  // Without a record the second request is skipped and the promise still resolves, so a caller
  // can't tell this from success except by reading the store. If the person has no runs,
  // getRunById sends just the request for the latest runs. The test is for truth, so an empty id
  // counts as not found too. getPendingChallenges passes a finder that returns true, which makes
  // its second request follow in any case. The await passes a failure of that request on to the
  // caller.
  if (found) await next(found);
}
/**
 * Finds the first visit within `days` that has a name, passing over those where it is absent or
 * empty. The coordinate requests use it to choose a place and their readers call it again to ask
 * about the same one. It returns undefined when no visit fits, so the readers use optional
 * chaining and `after` sends no look-up.
 */
const visitOf = ({ id }: Person) => PlacesStore.getAllVisitsForDays(id, days).find(({ name }) => name);
/**
 * Serves both as the request of fetchSmartVisitsByDays and as the first step of the two coordinate
 * look-ups. It asks for `from` to `full`, the same span that visitOf searches. With a narrower
 * span the finder could come back empty and the look-ups would never be sent.
 */
const fetchVisits = ({ id, username }: Person) =>
  PlacesActionCreators.fetchSmartVisitsByDays(id, username, from, full, true);
/**
 * These return the whole record and not just its id, so they can act as readers for the latest
 * lists and as finders for `after`. Readers of details add `?.id ?? ''` to get a string even when
 * there is no record. Each relies on the position in the list: if a newer record came first
 * between request and read, the reader would look at a different one.
 */
const sports = {
  // Used by the run, city and heart rate entries, which load the latest runs first. An empty list
  // gives undefined, and `after` then stops before the detail request.
  run: (me: Person) => TarrowStore.getLatestRuns(me.id)[0],
  // The bike entries read `points` from getSportById without a null check, as the run entry does,
  // so that store call has to return an object even for an empty id.
  bike: (me: Person) => TarrowStore.getLatestBikes(me.id)[0],
  // The gym entry reads the whole sport from getSportById and not its `points`, so its result says
  // whether the store gave a record, not whether that record has a track.
  gym: (me: Person) => TarrowStore.getLatestGyms(me.id)[0],
};
/**
 * Loads the company before each request that needs its id, so these entries don't depend on
 * fetchCompany having run earlier. With no company in the store the id is undefined, and `next`
 * isn't called. fetchMembers is passed as it stands and receives the id as its single argument,
 * while the requests by days need a wrapper to add `from` and `full`. fetchRequests takes no id
 * and so is called directly.
 */
const withCompany = (next: (id: string) => unknown) =>
  after(CompanyActionCreators.fetchCompany(true), () => CompanyStore.getCompany()?.id, next);
/**
 * The two optional steps cover a benefit that has no list in the store and a list with no habits.
 * Both give undefined, which makes `after` skip getReviewsForHabit. The reader of that entry calls
 * this again and passes the outcome to the store even when it is undefined. Since it is also the
 * reader of fetchHabitsForBenefit, that entry yields one id and not the list of habits.
 */
const habit = () => UserStore.getHabitsForBenefit(BENEFIT)?.[0]?.id;

/** Every request for data, by the creators that make it. */
export const FETCHINGS: [creators: object, Record<string, Fetching>][] = [
  [
    AccountActionCreators,
    {
      fetchViewerAccounts: [
        () => AccountActionCreators.fetchViewerAccounts(),
        () => Object.values(AccountStore.getViewerAccounts() ?? {}).filter(({ service }) => service),
      ],
    },
  ],
  [
    CompanyActionCreators,
    {
      fetchCompany: [() => CompanyActionCreators.fetchCompany(true), () => CompanyStore.getCompany()],
      fetchMembers: [() => withCompany(CompanyActionCreators.fetchMembers), () => CompanyStore.getMembers()],
      fetchRequests: [() => CompanyActionCreators.fetchRequests(), () => CompanyStore.getRequests()],
      fetchStepsByDays: [
        () => withCompany((id) => CompanyActionCreators.fetchStepsByDays(id, from, full)),
        (me) => CompanyStore.getStepsByDay(me.id, full),
      ],
      fetchStatsByDays: [
        () => withCompany((id) => CompanyActionCreators.fetchStatsByDays(id, from, full)),
        () => CompanyStore.getStats(),
      ],
      fetchWorkoutsByDays: [
        () => withCompany((id) => CompanyActionCreators.fetchWorkoutsByDays(id, from, full)),
        () => CompanyStore.getWorkouts(),
      ],
      fetchComputerByDays: [() => withCompany((id) => CompanyActionCreators.fetchComputerByDays(id, from, full))],
    },
  ],
  [
    TeamActionCreators,
    {
      fetchGroupsForUser: [({ id }) => TeamActionCreators.fetchGroupsForUser(id)],
      fetchTeamRoster: [() => TeamActionCreators.fetchTeamRoster(BENEFIT, true)],
      fetchTeamMessages: [() => TeamActionCreators.fetchTeamMessages(BENEFIT, 0)],
      fetchUserInvites: [() => TeamActionCreators.fetchUserInvites()],
      fetchTeamInvited: [() => TeamActionCreators.fetchTeamInvited(BENEFIT)],
      fetchGroupRequests: [() => TeamActionCreators.fetchGroupRequests()],
    },
  ],
  [
    AlgoFeedActionCreators,
    {
      getLatestFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getLatestFeed(id, username, true),
        () => FeedStore.getLatest(),
      ],
      getDaysFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getDaysFeed(id, username, from, full, true),
        () => FeedStore.getEntireFeed(),
      ],
      getSocialFeed: [({ id, username }) => AlgoFeedActionCreators.getSocialFeed(id, username, true)],
      getStreaksFeed: [({ id, username }) => AlgoFeedActionCreators.getStreaksFeed(id, username, true)],
      getWeekFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getWeekFeed(id, username, true),
        () => FeedStore.getEntireFeed(),
      ],
      getYearFeed: [
        ({ id, username }) => AlgoFeedActionCreators.getYearFeed(id, username, true),
        () => FeedStore.getEntireFeed(),
      ],
      getMonthFeed: [() => AlgoFeedActionCreators.getMonthFeed()],
    },
  ],
  [
    GoalActionCreators,
    {
      fetchGoalsForUser: [
        ({ id }) => GoalActionCreators.fetchGoalsForUser(id, from, full, true),
        () => GoalStore.getGoalsOnDate(day),
      ],
    },
  ],
  [
    InsightActionCreators,
    {
      getLatestHealthScore: [
        ({ id, username }) => InsightActionCreators.getLatestHealthScore(id, username, true),
        ({ id }) => InsightStore.getHealthScore(id),
      ],
      getUserInsights: [
        ({ id }) => InsightActionCreators.getUserInsights(id, true),
        ({ id }) => InsightStore.getInsightsByUserId(id),
      ],
      fetchXFeedItems: [
        ({ id }) => InsightActionCreators.fetchXFeedItems(id, from, full, true),
        ({ id }) => InsightStore.getFeedItemsByDays(id, days),
      ],
      fetchXFeedItemsExtra: [({ id, username }) => InsightActionCreators.fetchXFeedItemsExtra(id, username)],
      fetchClients: [({ username }) => InsightActionCreators.fetchClients(username, true)],
    },
  ],
  [
    MoodActionCreators,
    {
      fetchMoodsForDays: [
        ({ id }) => MoodActionCreators.fetchMoodsForDays(id, from, full, true),
        () => MoodStore.getMoodForDaysBetween(day.subtract(1, 'second'), day.endOf('day')),
      ],
    },
  ],
  [
    SongActionCreators,
    {
      fetchLatestSongsForUser: [
        ({ id }) => SongActionCreators.fetchLatestSongsForUser(id, 50),
        () => MusicStore.getSongsForDays(TextUtils.getDayRange(day, now())),
      ],
      fetchSongsForTimeRange: [
        ({ id }) => SongActionCreators.fetchSongsForTimeRange(id, day.unix(), day.endOf('day').unix()),
        () => MusicStore.getMusicByDay(full),
      ],
    },
  ],
  [
    NotificationActionCreators,
    {
      fetchNotifications: [
        ({ id }) => NotificationActionCreators.fetchNotifications(id),
        () => NotificationStore.getNotifications(),
      ],
    },
  ],
  [
    PlacesActionCreators,
    {
      fetchSmartVisitsByDays: [fetchVisits, ({ id }) => PlacesStore.getVisitsByDay(id, full)],
      fetchTravelsByDays: [
        ({ id, username }) => PlacesActionCreators.fetchTravelsByDays(id, username, from, full, true),
        ({ id }) => PlacesStore.getTravelsByDay(id, full),
      ],
      fetchAndroidTravelsByDay: [
        ({ id }) => PlacesActionCreators.fetchAndroidTravelsByDay(id, full),
        ({ id }) => PlacesStore.getTravelsByDay(id, full),
      ],
      getIdentificationsForLatLong: [
        (me) =>
          after(
            fetchVisits(me),
            () => visitOf(me),
            ({ latitude = 0, longitude = 0 }) =>
              PlacesActionCreators.getIdentificationsForLatLong(me.id, latitude, longitude),
          ),
        (me) => PlacesStore.getNearbyPlaces(visitOf(me)?.latitude, visitOf(me)?.longitude),
      ],
      getIdentificationsForLatLongSearch: [
        (me) =>
          after(
            fetchVisits(me),
            () => visitOf(me),
            ({ latitude = 0, longitude = 0 }) =>
              PlacesActionCreators.getIdentificationsForLatLongSearch(me.id, latitude, longitude, 'a'),
          ),
        (me) => PlacesStore.getSearchResults(visitOf(me)?.latitude, visitOf(me)?.longitude, 'a'),
      ],
      getPassportInfo: [
        ({ id, username }) => PlacesActionCreators.getPassportInfo(id, username, `${day.year()}`, true),
        ({ id }) => PlacesStore.getPassportInfo(id, `${day.year()}`),
      ],
    },
  ],
  [
    SleepActionCreators,
    {
      fetchSmartSleepForDays: [
        ({ id, username }) => SleepActionCreators.fetchSmartSleepForDays(id, username, from, full, true),
        ({ id }) => SleepStore.getSleepByDay(id, full),
      ],
      fetchSleepAiForDays: [
        ({ id, username }) => SleepActionCreators.fetchSleepAiForDays(id, username, from, full, true),
      ],
      fetchSleepScoreForDay: [
        ({ id, username }) => SleepActionCreators.fetchSleepScoreForDay(id, username, full, true),
        ({ id }) => SleepStore.getSleepByDay(id, full)?.score,
      ],
      fetchSleepScoreForDays: [
        ({ id, username }) => SleepActionCreators.fetchSleepScoreForDays(id, username, from, full, true),
        ({ id }) => SleepStore.getSleepByDay(id, full)?.score,
      ],
    },
  ],
  [
    StatActionCreators,
    {
      fetchLatestStatData: [
        ({ id }) => StatActionCreators.fetchLatestStatData(id, 5, true),
        () => StatStore.getYourHighlights(true),
      ],
      fetchStatForSlug: [() => StatActionCreators.fetchStatForSlug('week')],
      getPublicFeed: [
        ({ username }) => StatActionCreators.getPublicFeed(username, true),
        () => StatStore.getFeed(true),
      ],
      getFriendFeed: [({ username }) => StatActionCreators.getFriendFeed(username, true), () => StatStore.getFeed()],
      getFeedItem: [
        ({ id, username }) =>
          after(
            StatActionCreators.getPublicFeed(username, true),
            () => StatStore.getFeed(true)[0]?.id,
            (item) => StatActionCreators.getFeedItem(item, id),
          ),
        () => StatStore.getFeedItemById(StatStore.getFeed(true)[0]?.id ?? ''),
      ],
    },
  ],
  [
    SportActionCreators,
    {
      getLatestRuns: [({ id }) => SportActionCreators.getLatestRuns(id), sports.run],
      getLatestBikes: [({ id }) => SportActionCreators.getLatestBikes(id), sports.bike],
      getLatestGyms: [({ id }) => SportActionCreators.getLatestGyms(id), sports.gym],
      getRunById: [
        (me) =>
          after(
            SportActionCreators.getLatestRuns(me.id),
            () => sports.run(me),
            ({ id }) => SportActionCreators.getRunById(id, me.id, true),
          ),
        (me) => TarrowStore.getSportById(sports.run(me)?.id ?? '', me.id, 'run').points,
      ],
      getBikeById: [
        (me) =>
          after(
            SportActionCreators.getLatestBikes(me.id),
            () => sports.bike(me),
            ({ id }) => SportActionCreators.getBikeById(id, me.id, true),
          ),
        (me) => TarrowStore.getSportById(sports.bike(me)?.id ?? '', me.id, 'bike').points,
      ],
      getWorkoutById: [
        (me) =>
          after(
            SportActionCreators.getLatestGyms(me.id),
            () => sports.gym(me),
            ({ id }) => SportActionCreators.getWorkoutById(id, me.id),
          ),
        (me) => TarrowStore.getSportById(sports.gym(me)?.id ?? '', me.id, 'gym'),
      ],
      fetchCityForRun: [
        (me) =>
          after(
            SportActionCreators.getLatestRuns(me.id),
            () => sports.run(me),
            ({ id }) => SportActionCreators.fetchCityForRun(id),
          ),
        (me) => TarrowStore.getLocation(sports.run(me)?.id ?? ''),
      ],
      fetchCityForBike: [
        (me) =>
          after(
            SportActionCreators.getLatestBikes(me.id),
            () => sports.bike(me),
            ({ id }) => SportActionCreators.fetchCityForBike(id),
          ),
        (me) => TarrowStore.getLocation(sports.bike(me)?.id ?? ''),
      ],
      getHrZonesForWorkout: [
        (me) =>
          after(
            SportActionCreators.getLatestRuns(me.id),
            () => sports.run(me),
            ({ id }) => SportActionCreators.getHrZonesForWorkout(me.id, me.username, id, 'run'),
          ),
        (me) => TarrowStore.getHeartrateZonesForWorkout(sports.run(me)?.id ?? ''),
      ],
    },
  ],
  [
    StepChunkActionCreators,
    {
      fetchChunkedStepsForDay: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDay(id, full, undefined, true),
        () => StepStore.getChunkedStepsByDay(full),
      ],
      fetchChunkedStepsForDays: [
        ({ id }) => StepChunkActionCreators.fetchChunkedStepsForDays(id, from, full, undefined, true),
        () => StepStore.getChunkedStepsByDay(full),
      ],
    },
  ],
  [
    TarrowActionCreators,
    {
      fetchTarrowDataByDay: [
        ({ id }) => TarrowActionCreators.fetchTarrowDataByDay(id, full, true),
        ({ id }) => TarrowStore.getStepsByDay(id, full),
      ],
      fetchTarrowDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchTarrowDateRangeData(id, from, full, true),
        ({ id }) => TarrowStore.getStepsByDay(id, full),
      ],
      fetchTarrowMonthsData: [
        ({ id }) => TarrowActionCreators.fetchTarrowMonthsData(id, true),
        ({ id }) => TarrowStore.getMonthsHistory(id),
      ],
      fetchWeightDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchWeightDateRangeData(id, from, full, true),
        ({ id }) => TarrowStore.getLatestWeightForUser(id),
      ],
      fetchWeightForecast: [
        ({ id }) => TarrowActionCreators.fetchWeightForecast(id),
        ({ id }) => TarrowStore.getFutureWeights(id),
      ],
      fetchEndpointByDay: [
        ({ id }) => TarrowActionCreators.fetchEndpointByDay(id, full, 'food-item', true),
        ({ id }) => TarrowStore.getFoodByDay(id, full),
      ],
      fetchEndpointDateRangeData: [
        ({ id }) => TarrowActionCreators.fetchEndpointDateRangeData(id, from, full, 'bloodsugar', true),
        ({ id }) => TarrowStore.getBloodsugarByDay(id, full),
      ],
      fetchRawComputer: [
        ({ id }) => TarrowActionCreators.fetchRawComputer(id, from, full, true),
        ({ id }) => TarrowStore.getRawComputerActivityByDay(id, full),
      ],
      fetchWeather: [
        ({ id }) => TarrowActionCreators.fetchWeather(id, from, full),
        ({ id }) => TarrowStore.getWeatherByDay(id, full),
      ],
    },
  ],
  [
    UserActionCreators,
    {
      fetchViewer: [() => UserActionCreators.fetchViewer(true), () => UserStore.getViewer()],
      fetchViewerState: [() => UserActionCreators.fetchViewerState(true)],
      getUserById: [({ id }) => UserActionCreators.getUserById(id), ({ id }) => UserStore.getUserById(id)],
      getUserByUsername: [
        ({ username }) => UserActionCreators.getUserByUsername(username),
        ({ username }) => UserStore.getUserByUsername(username),
      ],
      fetchFriendsForUser: [
        ({ id }) => UserActionCreators.fetchFriendsForUser(id, true, true),
        () => UserStore.getFriends(),
      ],
      fetchFriendsRequests: [() => UserActionCreators.fetchFriendsRequests(), () => UserStore.getRequests()],
      fetchFacebookFriends: [() => UserActionCreators.fetchFacebookFriends('1')],
      fetchYourWeekSteps: [({ id }) => UserActionCreators.fetchYourWeekSteps(id)],
      fetchPublicLeaderboard: [() => UserActionCreators.fetchPublicLeaderboard(), () => UserStore.hasLoadedPublic()],
      fetchDna: [({ id }) => UserActionCreators.fetchDna(id, true), () => UserStore.getDnaMarkers()],
      getPendingChallenges: [
        ({ id }) =>
          after(
            UserActionCreators.fetchFriendsForUser(id, true, true),
            () => true,
            () => UserActionCreators.getPendingChallenges(),
          ),
        () => [...UserStore.getChallenges(), ...UserStore.getSentChallenges()],
      ],
      fetchCompetitions: [
        ({ id }) => UserActionCreators.fetchCompetitions(id, true),
        ({ id }) => UserStore.getCompetitions(id),
      ],
      getCompetitionInfo: [
        (me) =>
          after(
            UserActionCreators.fetchCompetitions(me.id, true),
            () => UserStore.getCompetitions(me.id)[0]?.id,
            (id) => UserActionCreators.getCompetitionInfo(me, id, true),
          ),
        (me) => UserStore.getCompetition(me.id, undefined, UserStore.getCompetitions(me.id)[0]?.id),
      ],
      fetchReferrals: [() => UserActionCreators.fetchReferrals(), () => UserStore.getReferrals()],
      fetchReferralPoints: [() => UserActionCreators.fetchReferralPoints(), () => UserStore.getReferralPoints()],
      fetchReferralRedemptions: [() => UserActionCreators.fetchReferralRedemptions()],
      getAttributesForUser: [
        ({ id }) => UserActionCreators.getAttributesForUser(id, true),
        ({ id }) => UserStore.getAttributesForUser(id),
      ],
      getAttributesForCoach: [({ id }) => UserActionCreators.getAttributesForCoach(id, true)],
      fetchBenefits: [() => UserActionCreators.fetchBenefits(), () => UserStore.getBenefits()],
      fetchHabitsForBenefit: [() => UserActionCreators.fetchHabitsForBenefit(BENEFIT), habit],
      getReviewsForHabit: [
        () =>
          after(UserActionCreators.fetchHabitsForBenefit(BENEFIT), habit, (id) =>
            UserActionCreators.getReviewsForHabit(id),
          ),
        () => UserStore.getReviewsForHabit(habit()),
      ],
      getExperimentsForUser: [
        ({ id }) => UserActionCreators.getExperimentsForUser(id, day.subtract(1, 'year').dayKey(), full, true),
        ({ id }) => UserStore.getExperiments(id),
      ],
      getAcademy: [
        ({ id, username }) => UserActionCreators.getAcademy(id, username, true),
        ({ id }) => UserStore.getAcademy(id),
      ],
    },
  ],
];
