/*
 * Checks the state of the friends screen through the real stores: data goes in by the user actions
 * and is read back with `buildFriendsState`.
 */
import { parseDay } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserActions } from '@/core/user/UserActions';
import { answerWith, offline, settled, signIn } from '@/testing/backend';
import { signOutAfterEach } from '@/testing/person';
import { buildFriendsState } from './friendsState';

signOutAfterEach();
// Waits until the requests of the sign-in have ended, so that their empty answers cannot replace
// what a test puts in.
beforeEach(async () => {
  answerWith({});
  signIn();
  await settled();
});

/** A friend with these step counts on consecutive days. */
const friend = (name: string, counts: number[]) => ({
  id: name,
  name,
  steps: counts.map((steps, day) => ({ steps, startTime: parseDay(`2024-03-1${day}`) })),
});
const receive = (...friends: ReturnType<typeof friend>[]) => UserActions.receiveFriends({ annotated: true, friends });
const ranking = () => buildFriendsState().listings.private.rows.map(({ person, average }) => [person.name, average]);

test('friends are ranked by their six latest days, and by fewer where there are no more', () => {
  // Bo's 90,000 steps are on the oldest of seven days and drop out, which leaves 1000. Cy has two
  // days, so the average is 6000 / 2 = 3000.
  receive(friend('Bo', [90_000, 1000, 1000, 1000, 1000, 1000, 1000]), friend('Cy', [2000, 4000]));
  expect(ranking()).toEqual([
    ['Cy', 3000],
    ['Bo', 1000],
  ]);
});

test('a new friend shows although another has left', () => {
  receive(friend('Bo', [1000]));
  receive(friend('Cy', [2000]));
  expect(ranking()).toEqual([['Cy', 2000]]);
});

test('a failed fetch keeps the friend requests', async () => {
  // The request is stored first, so the failing fetch has something it could wrongly clear.
  UserActions.receiveFriendRequests([{ id: 'Bo' }]);
  answerWith({ 'account/friends/requests/': offline });
  await UserActionCreators.fetchFriendsRequests();
  expect(buildFriendsState().requests).toEqual([{ id: 'Bo' }]);
});
