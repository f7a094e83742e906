/*
 * Drives the user store from outside: action creators send requests to a simulated back end, or
 * actions hand over data directly, and the store's getters are then read. All tests share one
 * store, so each starts with a logout and a new sign-in. Answers must be set before the action
 * that asks for them, and `settled()` must pass before the result is read. Tests that hold the
 * clock also have to release it.
 */
import { LocalNotificationsManager } from '@/platform/notifications';
import { responseCache } from '@/platform/responseCache';
import {
  type Answers,
  answerWith,
  holdTime,
  offline,
  refusedResponse,
  type SentRequest,
  settled,
  signIn,
} from '@/testing/backend';
import { scheduleChallengeReminder } from './challengeReminder';
import type { DnaSection, User } from './records';
import { UserActionCreators } from './UserActionCreators';
import { UserActions } from './UserActions';
import { UserStore } from './UserStore';

const day = '2026-01-05';
/**
 * The times carry a fixed offset, so the day of an entry can be read from its text whatever the
 * time zone of the device.
 */
const steps = (count: number, date = day, service = 'apple') => ({
  start_time: `${date}T00:00:00+05:00`,
  end_time: `${date}T23:00:00+05:00`,
  steps: count,
  service,
});
const row = (id: string, ...entries: object[]) => ({ id, username: `${id}-name`, name: `${id} Lee`, steps: entries });

const receiveFriends = async (friends: object[], annotated = true) => {
  // Offers the same list under both paths, so `annotated` alone decides which kind of list the
  // store receives.
  answerWith({
    'account/friends/annotated/viewer/new/': { friends },
    'account/friends/viewer/': { friends },
  });
  UserActionCreators.fetchFriendsForUser('viewer', annotated, true);
  await settled();
};
const receivePublic = async (friends: object[]) => {
  answerWith({ 'account/steps/timezone/annotated/': { friends } });
  UserActionCreators.fetchPublicLeaderboard();
  await settled();
};
/**
 * There is no `await` inside, so all the work is done when the call returns, and tests may call
 * this without waiting.
 */
const receiveOwnSteps = async (...entries: object[]) => {
  answerWith({});
  UserActions.receiveYourSteps({ viewerId: 'viewer', steps: entries });
};
const names = (rows: { person?: User }[] | undefined) => rows?.map(({ person }) => person?.id);

beforeEach(() => {
  // The logout has to come before the sign-in: it empties the store of the people whom earlier
  // tests put there, and many tests reuse the id "ann".
  UserActions.receiveUserLogout();
  answerWith({});
  signIn({ id: 'viewer', name: 'Vera' });
});

describe('friends', () => {
  test('the annotated list decides who is a friend, the plain one adds their full records', async () => {
    await receiveFriends([row('ann', steps(5)), row('bob')]);
    expect(names(UserStore.getFriends().map((person) => ({ person })))).toEqual(['ann', 'bob']);
    expect(UserStore.getUserByUsername('ann-name')).toMatchObject({ firstName: 'ann', visibility: 'unknown' });
    // The record so far was made from a board row. A full record replaces it as a whole, so the
    // exact comparison below finds no `firstName` or `visibility` left over.
    await receiveFriends([{ id: 'ann', username: 'ann-name', email: 'ann@example.com' }], false);
    expect(UserStore.getUserById('ann')).toEqual({ id: 'ann', username: 'ann-name', email: 'ann@example.com' });
    // A later board creates records only for people without one. So "eve" is new, while "ann"
    // keeps the full record with her email.
    await receiveFriends([row('ann'), row('bob'), row('eve')]);
    expect(UserStore.getUserById('ann').email).toBe('ann@example.com');
  });

  test.each([
    ['a colleague', () => UserActions.receiveCompanyMembers([{ id: 'ann', name: 'Ann', email: 'a@b.c' }])],
    ['a team member', () => UserActions.receiveRoster([{ user: { id: 'ann', name: 'Ann', email: 'a@b.c' } }])],
    [
      'a suggestion',
      () => UserActions.receiveFacebookFriends({ friends: [{ user: { id: 'ann', name: 'Ann', email: 'a@b.c' } }] }),
    ],
  ])('%s who is also a friend appears in the list of friends', async (_, meet) => {
    meet();
    // These sources store fields for "ann" but no `user`, so she does not count as a known user
    // yet.
    expect(UserStore.getUserById('ann')).toEqual({});
    await receiveFriends([row('ann', steps(7))]);
    // The row says "ann Lee", but the fields that were stored earlier win, so the name stays "Ann"
    // and the email survives. The steps still come from the row.
    expect(UserStore.getFriends()).toMatchObject([{ id: 'ann', name: 'Ann', email: 'a@b.c' }]);
    expect(UserStore.getLeaderboardForDay(day, 5, 'viewer')).toMatchObject([{ person: { id: 'ann' }, steps: 7 }]);
  });

  test('a failed request does not count as loaded', async () => {
    answerWith({ 'account/friends/annotated/viewer/new/': offline });
    UserActionCreators.fetchFriendsForUser('viewer', true, true);
    await settled();
    expect(UserStore.hasLoadedFriends()).toBe(false);
    // An empty list is an answer too: a viewer without friends must not look like one whose
    // friends are still loading.
    await receiveFriends([]);
    expect(UserStore.hasLoadedFriends()).not.toBe(false);
  });

  test('a removed friend leaves the list; one whose removal is refused stays', async () => {
    await receiveFriends([row('ann')]);
    answerWith({ 'account/friends/confirmed/ann/': refusedResponse() });
    // Puts an entry under "friends", so that the null at the end shows that it was dropped and not
    // that it never existed.
    await responseCache?.set('friends', 'ann', '2999-01-01T00:00:00Z');
    UserActionCreators.removeFriend('ann');
    await settled();
    expect(UserStore.getFriends()).toHaveLength(1);
    answerWith({});
    UserActionCreators.removeFriend('ann');
    await settled();
    expect(UserStore.getFriends()).toEqual([]);
    expect(UserStore.getFriendsWith('ann')).toBe('not-friends');
    expect(await responseCache?.get('friends')).toBeNull();
  });

  // The last column is the number of requests left. A confirmed friendship settles the request, so
  // it goes away although the rejection fails. If the answer is lost or refused, nothing is known,
  // and the request stays for another try.
  test.each([
    ['began', { status: true }, 'refused', 0],
    ['may have begun', offline, 'lost', 1],
    ['the back end does not tell of', refusedResponse(), 'refused', 1],
  ])(
    '"Skip" does not end a friendship that %s when another device accepted the request',
    async (_, answer, reason, left) => {
      UserActions.receiveFriendRequests([{ id: 'ann' }]);
      // The "GET" in the key limits this answer to the question whether the friendship exists.
      // Deleting uses the same path, and the check below proves that it was not tried.
      const sent = answerWith({ 'GET account/friends/confirmed/ann/': answer });
      expect(await UserActionCreators.rejectFriendRequest('ann')).toMatchObject({ ok: false, reason });
      expect(sent.map(({ method }) => method)).not.toContain('DELETE');
      expect(UserStore.getRequests()).toHaveLength(left);
    },
  );

  test('writes about a friendship are stored in the order of the presses, so a slow "Unfriend" deletes no later request', async () => {
    const stored: string[] = [];
    let duration = 5;
    const storeSlowly = async ({ method, path }: SentRequest) => {
      // Each request waits one round less than the one before: 5, then 4, and so on. If all were
      // sent at once, the last would be stored first, so the expected order can only come from
      // waiting for each other.
      for (let i = duration--; i > 0; i--) await settled();
      // Rejecting first asks whether a friendship exists. That question uses up a turn of the
      // delay but changes nothing, so it is left out of the list.
      if (method !== 'GET') stored.push(`${method} ${path}`);
      return { status: 'ok' };
    };
    const [friendship, request] = ['account/friends/confirmed/ann/', 'account/friends/requests/ann/'];
    answerWith({ [friendship]: storeSlowly, [request]: storeSlowly });
    const { removeFriend, sendFriendRequest, rejectFriendRequest, acceptFriendRequest } = UserActionCreators;
    const presses = [removeFriend, sendFriendRequest, rejectFriendRequest, acceptFriendRequest];
    await Promise.all(presses.map((press) => press('ann')));
    expect(stored).toEqual([`DELETE ${friendship}`, `POST ${request}`, `DELETE ${friendship}`, `POST ${friendship}`]);
  });

  test('a user who ended the friendship leaves the list of friends once their profile is opened', async () => {
    await receiveFriends([row('ann')]);
    holdTime();
    answerWith({
      'account/friends/confirmed/ann/': { status: false },
      'account/friends/annotated/viewer/new/': { friends: [] },
    });
    await UserActionCreators.checkFriendsWith('ann');
    // Time stands still by now, so the clock has to be moved by hand for timers due within two
    // seconds to run.
    await jest.advanceTimersByTimeAsync(2000);
    await settled();
    // Releasing the clock before the check keeps a failed check from leaving the held clock to
    // later tests.
    jest.useRealTimers();
    expect(UserStore.getFriends()).toEqual([]);
  });

  const reminder = { identifier: 'challengeviewer', date: '2026-01-06T11:00:00Z', title: '', body: '', sound: false };
  // The boolean tells whether the reminder must be cancelled. Only news that the competition with
  // "ann" is over may do that: a failed request says nothing about it, and "bob" is not the
  // opponent.
  test.each<[string, boolean, Answers, () => void]>([
    ['removing the opponent', true, {}, () => UserActionCreators.removeFriend('ann')],
    ['removing another friend', false, {}, () => UserActionCreators.removeFriend('bob')],
    [
      'a list of competitions without it',
      true,
      { 'data/user/viewer/competitions/': { competitions: [] } },
      () => UserActionCreators.fetchCompetitions('viewer', true),
    ],
    [
      'a failed request',
      false,
      { 'data/user/viewer/competitions/': offline },
      () => UserActionCreators.fetchCompetitions('viewer', true),
    ],
    [
      'a competition that no longer exists',
      true,
      { 'ann/competition/c/': { ...refusedResponse(), code: 'gone' } },
      () => UserActionCreators.getCompetitionInfo({ id: 'ann', username: 'ann' }, 'c'),
    ],
  ])('%s cancels the reminder of a competition: %s', async (_, ends, answers, learn) => {
    // The spy lives on from row to row, so its calls are cleared. Otherwise a cancellation in one
    // row would show up in the next.
    const cancel = jest.spyOn(LocalNotificationsManager, 'cancelNotification').mockClear();
    await scheduleChallengeReminder({ ...reminder, uri: '/challenge/viewer' }, 'ann');
    answerWith(answers);
    learn();
    await settled();
    expect(cancel.mock.calls).toEqual(ends ? [['challengeviewer']] : []);
  });

  // Only an answer with a `status` settles the question. A refused or lost request leaves
  // "loading", so that it is not mistaken for "no".
  test.each([
    [{ status: true }, 'friends', 'requested'],
    [{ status: false }, 'not-friends', 'not-requested'],
    [refusedResponse(), 'loading', 'loading'],
    [offline, 'loading', 'loading'],
  ])('the response %j about a friendship', async (answer, friends, requested) => {
    answerWith({ 'account/friends/confirmed/ann/': answer, 'account/friends/requests/ann/': answer });
    UserActionCreators.checkFriendsWith('ann');
    UserActionCreators.checkFriendRequestAlreadySent('ann');
    await settled();
    expect(UserStore.getFriendsWith('ann')).toBe(friends);
    expect(UserStore.getAlreadyFriendRequested('ann')).toBe(requested);
  });
});

describe('leaderboards', () => {
  const people = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];

  test('the board of a day has the best friends, and the viewer whatever their rank', async () => {
    await receiveFriends(
      people.map((id, i) => row(id, steps(100 * i), steps(90 * i, day, 'fitbit'), steps(9999, '2026-01-04'))),
    );
    const own = { person: UserStore.getViewer() ?? {}, steps: 50, you: true };
    const board = UserStore.getLeaderboardForDay(day, 5, 'viewer', own);
    // The limit of 5 covers the friends only. The viewer comes on top as a sixth row with 50
    // steps, although "c" with 200 did not make it.
    expect(names(board)).toEqual(['h', 'g', 'f', 'e', 'd', 'viewer']);
    expect(board[0]).toMatchObject({ steps: 700, service: 'apple' });
  });

  test('steps are dated with the server’s calendar day, not the device’s', async () => {
    // In UTC this is still 16:00 on 5 January. The date is cut from the text that was received, so
    // the friend's own day, the 6th, stays.
    await receiveFriends([row('ann', { start_time: '2026-01-06T01:00:00+09:00', steps: 12 })]);
    expect(UserStore.getUserinfo().ann?.steps?.[0]?.date).toBe('2026-01-06');
  });

  test('averages rank friends and the viewer; the viewer comes first among equals', async () => {
    await receiveFriends([row('ann', steps(10), steps(20)), row('bob', steps(15)), row('eve', steps(40)), row('idle')]);
    receiveOwnSteps({ date: day, steps: 15 });
    const { leaderboard, others } = UserStore.getAverageLeaderboard(6, 150, 'viewer');
    // "ann" has (10 + 20) / 2 = 15, as much as "bob" and the viewer. Ranking puts the last of
    // equal rows first, and the viewer's row is added last. The friends are ranked twice, which
    // restores their order.
    expect(names(leaderboard)).toEqual(['eve', 'viewer', 'ann', 'bob']);
    expect(leaderboard?.[1]).toMatchObject({ person: { name: 'Vera' }, you: true, average: 15, dayCount: 1 });
    expect(others?.map(({ person }) => person.user?.id)).toEqual(['idle']);
    // Here the limit of 2 includes the viewer, so only one friend is left beside them.
    expect(names(UserStore.getAverageLeaderboard(1, 2, 'viewer').leaderboard)).toEqual(['eve', 'viewer']);
  });

  test('the public board takes 90 people, and unknown ones only with more than one day of steps', async () => {
    await receivePublic([
      row('once', steps(5)),
      ...Array.from({ length: 99 }, (_, i) => row(`p${i}`, steps(1), steps(2))),
    ]);
    const { leaderboardPublic } = UserStore.getAverageLeaderboard(6, 150, 'viewer', true);
    // The 90 people taken are "once" and "p0" to "p88". "once" has a single entry and is not
    // stored, which leaves 89.
    expect(leaderboardPublic).toHaveLength(89);
    expect(UserStore.getUserById('once')).toEqual({});
    expect(UserStore.getUserById('p1')).toMatchObject({ visibility: 'public', fromPublicLeaderboard: true });
  });

  test('the viewer’s week consists of local days, also across a clock change', async () => {
    // It is already the 11th in UTC, but the expected path ends on the 10th, the local day. North
    // American clocks change on 8 March 2026, inside this week, so a day in it has only 23 hours.
    holdTime(new Date('2026-03-11T03:30:00Z'));
    const requests = answerWith({});
    UserActionCreators.fetchYourWeekSteps('viewer');
    await settled();
    jest.useRealTimers();
    expect(requests[0]?.path).toBe('data/user/viewer/days/2026-03-03/2026-03-10/steps/');
  });

  test('of the viewer’s own entries only the highest of each day counts, if it has more than 10 steps', () => {
    receiveOwnSteps(
      { date: 'mon', steps: 40 },
      { date: 'mon', steps: 60 },
      { date: 'tue', steps: 10 },
      { date: 'wed' },
    );
    // The 60 replaces the 40 of the same day. Exactly 10 steps are not enough for "tue", and "wed"
    // counts as 0, so neither day keeps an entry.
    expect(UserStore.getUserinfo().viewer?.steps).toEqual([{ date: 'mon', steps: 60 }]);
  });
});

test.each([
  ['few', 19, 10, 19],
  ['some', 25, 10, 25],
  ['many, of whom a few use the app a lot', 60, 10, 60],
  ['many', 61, 10, 30],
  ['many, for a user who signed up long ago', 61, 30, 61],
  ['many, for a user with an unknown sign-up date', 61, undefined, 61],
])('Facebook friends: %s', (_, count, daysSinceSignup, expected) => {
  // With 61 candidates, a newcomer sees those with more than 6 accounts: the 30 with an odd index,
  // who have 7. With 25 or 60, nobody passes the filter, and because 10 or fewer are too few, the
  // whole list is shown.
  UserActions.receiveFacebookFriends({
    friends: Array.from({ length: count }, (_, i) => ({
      id: `f${i}`,
      user: { id: `u${i}` },
      accounts: new Array(i % 2 && count > 60 ? 7 : 3),
    })),
  });
  expect(UserStore.getFacebookFriends(daysSinceSignup)).toHaveLength(expected);
  // A person who has already sent the viewer a request is no longer suggested, so "f1" moves to
  // the front. The request is matched by the id of the entry, the requested status by the id of
  // its user.
  UserActions.receiveFriendRequests([{ id: 'f0' }]);
  UserActions.receiveFriendRequestedStatus({ id: 'u1', status: true });
  const [first] = UserStore.getFacebookFriends();
  expect(first).toMatchObject({ id: 'f1', requested: true });
});

describe('accepted, rejected and sent requests show before the lists are fetched again', () => {
  // While the clock is held, no timer fires by itself, so a fetch that waits for one cannot supply
  // the results checked here.
  beforeEach(() => holdTime());
  afterEach(() => jest.useRealTimers());

  test('an accepted or rejected friend request is gone', async () => {
    UserActions.receiveFriendRequests([{ id: 'ann' }, { id: 'bob' }]);
    await UserActionCreators.acceptFriendRequest('ann');
    await UserActionCreators.rejectFriendRequest('bob');
    expect(UserStore.getRequests()).toEqual([]);
    expect(['ann', 'bob'].map((id) => UserStore.getFriendsWith(id))).toEqual(['friends', 'not-friends']);
  });

  test('a friend is challenged', async () => {
    await UserActionCreators.sendChallengeRequest('ann', 'Ann');
    expect(UserStore.getSentChallenges()).toMatchObject([{ challengeeId: 'ann' }]);
  });
});

describe('competitions', () => {
  beforeEach(() => holdTime());
  afterEach(() => jest.useRealTimers());

  test('an invitation shows who sent it, once that person is known', async () => {
    answerWith({
      'challenge/pending/': {
        pending_challenges: [
          { id: '1', challenger_id: 'ann', challengee_id: 'viewer' },
          { id: '2', challenger_id: 'bob' },
        ],
      },
      'challenge/invite/accept/': { status: 'ok' },
      'challenge/invite/reject/': refusedResponse(),
      'account/id/ann/': { user: { id: 'ann', username: 'ann' } },
    });
    UserActionCreators.getPendingChallenges();
    await settled();
    // Neither sender is known yet, so no invitation is shown. "ann" is fetched next, but "bob"
    // never is, so the second invitation stays hidden to the end.
    expect(UserStore.getChallenges()).toEqual([]);
    UserActionCreators.getUserById('ann');
    UserActionCreators.rejectChallengeRequest('1');
    await settled();
    // The back end refused the rejection, so the invitation is still open.
    expect(UserStore.getChallenges()).toMatchObject([{ id: '1', status: undefined, from: { user: { id: 'ann' } } }]);
    UserActionCreators.acceptChallengeRequest('1');
    await settled();
    // A failed fetch must not wipe the list or the status that was just accepted.
    answerWith({ 'challenge/pending/': offline });
    UserActionCreators.getPendingChallenges();
    await settled();
    expect(UserStore.getChallenges()).toMatchObject([{ status: 'accepted' }]);
  });

  test('details that were cached for over a minute are shown, then fetched again', async () => {
    holdTime(new Date('2026-01-05T12:00:00Z'));
    const challenge = {
      id: 'c',
      user_id_one: 'viewer',
      user_id_two: 'ann',
      end_time: '2026-01-05T13:00:00Z',
      score_a: 1,
    };
    const requests = answerWith({ 'vera/competition/c/': { challenge } });
    const ask = async () => {
      UserActionCreators.getCompetitionInfo({ username: 'vera' }, 'c');
      await settled();
    };
    await ask();
    // Exactly 60 seconds later the cached details are still fresh enough, so there is no second
    // request. One more second passes the limit.
    jest.setSystemTime(Date.now() + 60_000);
    await ask();
    expect(requests).toHaveLength(1);
    jest.setSystemTime(Date.now() + 1000);
    await ask();
    expect(requests).toHaveLength(2);
    // The clock stands at 12:01:01 and the end is at 13:00:00, which leaves 3600 - 61 = 3539
    // seconds.
    expect(UserStore.getCompetition('viewer', 'ann', 'c')).toMatchObject({ remaining: 3539, scoreA: 1 });
  });
});

test('markers are sorted by chromosome, all but one', async () => {
  expect(UserStore.getDnaCount()).toEqual({});
  const markers = [
    { id: 'rs1', chromosome: '2' },
    { id: 'rs1051730', chromosome: 2 },
    { id: 'rs3', chromosome: 'X' },
    { id: 'rs4', chromosome: 2 },
  ];
  answerWith({ 'data/user/viewer/dna/': { dna: { markers, gender: 'Female' } } });
  UserActionCreators.fetchDna('viewer');
  await settled();
  const sections = UserStore.getDnaMarkersByChromosome() as DnaSection[];
  expect(sections).toHaveLength(23);
  // A chromosome may come as text or as a number. "X" does not parse to a number, so its marker
  // lands in no section. The list must match in length too, which proves that the hidden marker is
  // absent.
  expect(sections[1]).toMatchObject({ id: 2, title: 2, data: [{ id: 'rs1' }, { id: 'rs4' }] });
  // The count covers all markers received, including the two that appear in no section.
  expect(UserStore.getDnaCount()).toBe(4);
});
