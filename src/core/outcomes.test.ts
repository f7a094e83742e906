/*
 * Checks what the promise of each listed write resolves to when the back end accepts, refuses or
 * can't be reached, and who then shows the alert. The calls are collected in one table, WRITES,
 * and the same tests run over its rows. signInAndAnswerAll starts a new session before a write and
 * sets one answer for every request, so a row needs arguments but no paths. Further tests cover
 * records that are already gone, a sign-out during a write, and the boolean that a fetch resolves
 * to.
 */
import * as alerts from '@/platform/alert';
import * as forms from '@/platform/upload';
import { answerWith, holdTime, offline, rawResponse, refusedResponse, settled, signIn } from '@/testing/backend';
import { findMissingActionCreators } from '@/testing/findMissingActionCreators';
import { AccountActionCreators } from './accounts/AccountActionCreators';
import type { Outcome } from './api';
import { CompanyActionCreators } from './company/CompanyActionCreators';
import { TeamActionCreators } from './company/TeamActionCreators';
import { AlgoFeedActionCreators } from './feed/AlgoFeedActionCreators';
import { GoalActionCreators } from './goals/GoalActionCreators';
import { InsightActionCreators } from './insights/InsightActionCreators';
import { MoodActionCreators } from './mood/MoodActionCreators';
import { SongActionCreators } from './music/SongActionCreators';
import { NotificationActionCreators } from './notifications/NotificationActionCreators';
import { PlacesActionCreators } from './places/PlacesActionCreators';
import * as places from './places/sampleRecords';
import { SleepActionCreators } from './sleep/SleepActionCreators';
import { StatActionCreators } from './stats/StatActionCreators';
import { uploadUrl } from './stats/uploads';
import { SportActionCreators } from './steps/SportActionCreators';
import { StepChunkActionCreators } from './steps/StepChunkActionCreators';
import { BloodPressureActionCreators } from './tarrow/BloodPressureActionCreators';
import { TarrowActionCreators } from './tarrow/TarrowActionCreators';
import { now } from './time';
import { UserActionCreators } from './user/UserActionCreators';
import { UserActions } from './user/UserActions';

/**
 * The arguments of each action creator that resolves to an `Outcome`. The compiler reports an action creator that is
 * missing in the table.
 */
type Writes<C> = {
  /**
   * Creators with another result, such as fetches that resolve to a boolean, are mapped to `never`
   * and so drop out of the table. `never[]` as the parameters lets the condition match a function
   * with any parameter list. What remains is each creator's own argument tuple, so wrong arguments
   * in a row don't compile either.
   */
  [K in keyof C as C[K] extends (...args: never[]) => Promise<Outcome<unknown>> ? K : never]: C[K] extends (
    ...args: infer A
  ) => unknown
    ? A
    : never;
};
/**
 * Filled while WRITES is built at load, so it must be declared before that constant.
 */
const listed: object[] = [];
/**
 * Registers the object even if its table is empty. An empty table states that the object has no
 * writes: as soon as one is added, `{}` no longer satisfies Writes.
 */
function writesOf<C extends object>(creators: C, writes: Writes<C>) {
  listed.push(creators);
  return callsOf(creators, writes);
}
/**
 * Pairs each name with a function that makes the call later, after the test has signed in and set
 * its answer. The creator is called without its object, so it can't rely on `this`.
 */
const callsOf = (creators: object, writes: object) =>
  Object.entries(writes).map(([name, args]): [string, () => Promise<Outcome>] => [
    name,
    () => Reflect.get(creators, name)(...args),
  ]);

const DAY = '2024-03-05';
const time = now();
const utc = time.toUtcText();
/**
 * One visit has to suit all calls below that take one. The `locationId` is there for
 * forgetIdentification, which needs it, and 'moves' is a service whose visits identifyOldVisit
 * sends.
 */
const visit = places.visit('v', `${DAY} 10:00`, `${DAY} 11:00`, { service: 'moves', locationId: 'l' });
const travel = places.travel('t', `${DAY} 11:00`, `${DAY} 12:00`);
const week = { start_time: utc, end_time: utc, public: true };
const photo = { uri: 'a.png' };

/**
 * `flat` removes one level, which leaves [name, call] pairs for test.each. A name can occur twice,
 * such as createRun for places and for sports; each pair still has its own call.
 */
const WRITES = [
  writesOf(AccountActionCreators, {
    connectAccount: ['strava', 'id', 'token'],
    connectHealthkit: ['quick'],
    connectSamsungAccount: [],
  }),
  writesOf(CompanyActionCreators, { acceptRequest: ['id'], rejectRequest: ['id'] }),
  writesOf(GoalActionCreators, {
    createGoalForUser: [{ ...week, slug: 'steps_easy', goal_type: 'steps', goal_value: 1, userId: 'ann' }, 'ann'],
    deleteGoal: ['id'],
  }),
  writesOf(InsightActionCreators, {
    markInsightOpened: ['id', 'ann'],
    rateInsight: ['id', 1, 'ann'],
    askQuestion: ['ann', 'coach', 'id', 'Why?'],
    deleteQuestion: ['ann', 'insight', 'id'],
    sendMessage: ['ann', 'Hello', 'message'],
    createXFeedItem: ['ann', 'Hello', 'message'],
  }),
  writesOf(NotificationActionCreators, { markAllNotificationsRead: [], markNotificationRead: ['id'] }),
  writesOf(PlacesActionCreators, {
    identifyGVisit: ['ann', visit, { name: 'Home' }],
    identifyGVisitAlternate: ['ann', visit, { name: 'Home' }],
    identifyOldVisit: ['ann', visit, { name: 'Home' }],
    forgetIdentification: ['ann', visit],
    setTravelType: ['ann', travel, 'car'],
    deleteVisit: ['ann', 'ann', visit],
    deleteTravel: ['ann', 'ann', travel],
    createVisit: [{}, 'ann'],
    createRun: [{}, 'ann'],
    createBike: [{}, 'ann'],
  }),
  writesOf(AlgoFeedActionCreators, {}),
  writesOf(BloodPressureActionCreators, {}),
  writesOf(SongActionCreators, {}),
  writesOf(StepChunkActionCreators, {}),
  writesOf(MoodActionCreators, { saveSurvey: [{}] }),
  writesOf(SleepActionCreators, {
    createSleepItem: ['ann', 'ann', time, time],
    editSleepItem: ['ann', 'ann', 'id', time, time],
    deleteSleepItem: ['ann', 'ann', { id: '1'.repeat(36), startTime: time, endTime: time }],
  }),
  writesOf(SportActionCreators, { createRun: ['ann', {}], createBike: ['ann', {}], createWorkout: ['ann', {}] }),
  writesOf(StatActionCreators, {
    publishToFeed: ['slug', 'id'],
    likeFeedItem: ['id'],
    unlikeFeedItem: ['id'],
    deleteFeedItem: ['id'],
    commentOnFeedItem: ['id', 'Nice'],
    deleteStat: [{ id: 'id' }],
    deleteStatByIdAndSlug: ['id', 'slug'],
    deleteImage: ['id'],
    deleteRenderImage: ['id'],
    upload: [uploadUrl('images/'), { name: 'img', filename: 'a.png', type: 'image/png' }, 'a.png'],
    uploadCardBackgroundImage: ['slug', photo],
    uploadRenderImage: ['slug', 'a.png'],
    uploadChatPhoto: ['a.png'],
    uploadProfilePicture: [photo],
    uploadFoodImage: ['', '', 'lunch', DAY, 'Soup', '', utc, ''],
    uploadVideo: ['a.mp4', 'ann'],
  }),
  writesOf(TarrowActionCreators, {
    saveEntry: ['ann', 'weight', {}],
    saveBloodLevel: ['ann', {}],
    updateFoodTime: ['ann', 'id', utc, time, { id: 'id', time, date: DAY, meal: 'lunch' }],
    updateFoodCaption: ['ann', 'id', 'Soup'],
    updateFoodRating: ['ann', 'id', 3],
    updateFoodRatingNote: ['ann', 'id', 'Good'],
    updateFoodNutrients: ['ann', 'id', {}, null, 1, 'ann'],
    deleteSport: ['ann', 'id', 'run'],
    deleteWeight: ['ann', 'id'],
    deleteBodyfat: ['ann', 'id'],
    deleteMeditation: ['ann', 'id'],
    deleteFood: ['ann', 'id'],
    deleteInjury: ['ann', 'id'],
    deleteSymptom: ['ann', 'id'],
  }),
  writesOf(TeamActionCreators, {
    markAsOpened: ['team'],
    markAllAsOpened: [],
    replyToMessage: ['team', 'id', '👍', 'ann'],
    deleteReplyToMessage: ['team', 'id', 'ann'],
    sendTeamInvite: ['team', 'bob'],
    acceptTeamInvite: ['team'],
    rejectTeamInvite: ['team'],
    acceptTeamRequest: ['id'],
    rejectTeamRequest: ['id'],
  }),
  writesOf(UserActionCreators, {
    requestAccount: [],
    changeUsername: ['anna'],
    setVisibility: ['public'],
    setStepsService: ['fitbit'],
    setDateOfBirth: ['03/09/1990'],
    setDisplayPreferences: [{}],
    setVaultPreferences: [{}],
    sendFeedback: ['Hello'],
    setTimezone: [1],
    platformHeartbeat: ['ios'],
    joinPlacesBeta: [],
    joinHealthscore: [],
    leaveHealthscore: [],
    joinAlgo: [],
    resetPassword: ['ann@example.com'],
    sendFriendRequest: ['bob'],
    acceptFriendRequest: ['bob'],
    rejectFriendRequest: ['bob'],
    removeFriend: ['bob'],
    sendChallengeRequest: ['bob', 'Bob'],
    acceptChallengeRequest: ['id'],
    rejectChallengeRequest: ['id'],
    redeemReferralReward: ['app_icon_1'],
    setAttribute: ['ann', 'goal', 'Goal', 'Sleep'],
    setOpenedChat: ['ann'],
    setUnreadCount: ['ann', 1],
    setCoachCount: ['ann', 1],
    startExperiment: ['ann', 'habit', utc, utc, 'Sleep', 1],
    cancelExperiment: ['ann', 'id'],
    rateExperiment: ['id', 'habit', 1, 1, 1, 'Good'],
    setExperimentSuccess: ['id', true],
    createLogEntry: ['id', time, 'walk'],
    createNote: ['id', time, 'Good'],
  }),
].flat();

/** A response that contains every field that any of the action creators needs. */
const ACCEPTED = {
  status: 'ok',
  goal: { id: 'id' },
  feed_item: { id: 'id' },
  feed_comment: { id: 'id' },
  token: { id: 'a' },
  user: { id: 'ann' },
};

const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
jest.spyOn(console, 'warn').mockImplementation(() => undefined);
// Sends uploads through `fetch`, without their form data, so that they meet the same answers as
// the other writes. If `fetch` rejects, this function does, too.
jest.spyOn(forms, 'sendForm').mockImplementation(async (address) => {
  const response = await fetch(address, { method: 'POST' });
  return { status: response.status, text: await response.text() };
});

/**
 * Signs out first because one test calls this several times, and the state of the previous round
 * would carry over. Signing in may send requests of its own; these get the empty answers and are
 * awaited before the real answer is set.
 */
async function signInAndAnswerAll(answer: object): Promise<void> {
  UserActions.receiveUserLogout();
  answerWith({});
  signIn({ id: 'ann' });
  await settled();
  // The proxy returns the answer for whatever path is looked up, so no write needs its address
  // listed.
  answerWith(new Proxy({}, { get: () => answer }));
  // Comes last, so that alerts from signing out or in are not counted against the write.
  alert.mockClear();
}

beforeEach(() => holdTime());
afterEach(() => jest.useRealTimers());

test('the list of writing action creators is complete', () => {
  expect(findMissingActionCreators(listed)).toEqual([]);
});

// Runs the same write four times, once per answer. A 500 counts as lost, not as refused, even
// though a response came. Only the refusal is checked for a message.
test.each(WRITES)('%s resolves to whether the write was stored, refused or lost', async (_, write) => {
  await signInAndAnswerAll(ACCEPTED);
  expect(await write()).toMatchObject({ ok: true });
  for (const [answer, failure] of [
    [refusedResponse('Not now'), { reason: 'refused', message: 'Not now' }],
    [offline, { reason: 'lost' }],
    [rawResponse({ error: 'Broken' }, 500), { reason: 'lost' }],
  ] as const) {
    await signInAndAnswerAll(answer);
    const outcome = await write();
    expect(outcome).toMatchObject({ ok: false, ...failure });
    // Exactly one alert must appear: from the action creator if `isHandled` is set, otherwise from the screen.
    expect(alert).toHaveBeenCalledTimes(!outcome.ok && outcome.isHandled ? 1 : 0);
  }
});

/**
 * The lookahead checks only what directly follows the verb: rejectFriendRequest stays in, because
 * "Friend" follows, while rejectRequest, rejectTeamInvite and deleteReplyToMessage are left out.
 */
const deletions = WRITES.filter(([name]) =>
  /^(delete|remove|reject|cancel)(?!Reply|Team|Challenge|Request)/.test(name),
);
test.each(deletions)('%s succeeds if the record was already deleted on another device', async (_, write) => {
  // The code 'gone' turns this refusal into a success: the record no longer exists, which is what
  // the deletion wanted.
  await signInAndAnswerAll({ ...refusedResponse('This was removed already'), code: 'gone' });
  expect(await write()).toMatchObject({ ok: true });
});

// For these two, 'gone' is ambiguous: the request may have vanished because it was accepted
// elsewhere, so reporting a success would be wrong. The list of requests must be fetched as well.
test.each([
  ['challenge', () => UserActionCreators.rejectChallengeRequest('id'), 'challenge/pending/'],
  ['request to the company', () => CompanyActionCreators.rejectRequest('id'), 'company/user/request/list/'],
])('declining a %s fails if it was accepted on another device', async (_, decline, list) => {
  await signInAndAnswerAll({});
  const requests = answerWith(
    new Proxy({}, { get: () => ({ ...refusedResponse('There is no such request'), code: 'gone' }) }),
  );
  expect(await decline()).toMatchObject({ ok: false, reason: 'refused' });
  expect(requests.map(({ path }) => path)).toContain(list);
});

test.each(WRITES)('%s shows no alert if the user signs out before the response', async (_, write) => {
  // The response never arrives, so the write can only resolve if signing out ends it. Otherwise
  // the `await` below would run into the timeout of the test.
  await signInAndAnswerAll(() => new Promise(() => undefined));
  const writing = write();
  await settled();
  UserActions.receiveUserLogout();
  signIn({ id: 'bob' }, 'another token');
  // `isHandled` tells the caller that nothing is left to show, which keeps ann's failure from
  // appearing to bob.
  expect(await writing).toMatchObject({ ok: false, isHandled: true });
  expect(alert).not.toHaveBeenCalled();
});

// Fetches resolve to a plain boolean, not to an Outcome, so they are not in WRITES. An empty list
// is still a success.
test.each([
  ['a success', { attributes: [] }, true],
  ['a refusal', refusedResponse(), false],
  ['no network', offline, false],
])('after %s, a fetch resolves to whether it succeeded', async (_, answer, answered) => {
  await signInAndAnswerAll(answer);
  expect(await UserActionCreators.getAttributesForUser('ann')).toBe(answered);
});
