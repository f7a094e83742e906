import {
  ApiClient,
  DISCARDED_RESPONSE,
  isGone,
  isRefused,
  type Outcome,
  path,
  post,
  refusedError,
  rejectUnlessDeleted,
  SignedOutError,
  updateStoresIfDeleted,
} from '@/core/api';
import { now } from '@/core/time';
import { cancelReminderAbout } from '../challengeReminder';
import type {
  DnaMarker,
  FacebookFriendEntry,
  FriendRequest,
  StepLeaderboardRow,
  User,
  UserStepEntry,
} from '../records';
import { runInSequence } from '../runInSequence';
import { UserActions } from '../UserActions';
import { UserStore } from '../UserStore';
import { read, withErrorLogging, write } from './requests';

const DAY = 86_400;
const PUBLIC_ROWS = 90;
/** Milliseconds that the back end needs to store a new friendship. */
const STORING_TIME = 1200;

function fetchUser(address: string): Promise<boolean> {
  return withErrorLogging('Fetching a user failed').read(
    ApiClient.getJson<{ user: User }>(address, null, DAY),
    ({ user }) => {
      if (user) UserActions.receiveUser(user);
    },
  );
}

/**
 * Fetches whether the user is a friend of the viewer, or whether a friend request was sent. Doesn't call `store` if the
 * back end refuses the request.
 */
function checkStatus(address: string, store: (status: boolean) => void): Promise<boolean> {
  return read(ApiClient.getJson(address), (response) => {
    if (response.status !== undefined && !isRefused(response)) store(Boolean(response.status));
  });
}

/**
 * Sends a write about the friendship with a user once the previous one has finished. Otherwise, a slow "Unfriend" would
 * also delete a friend request that was sent after it.
 */
const writeFriendship = (id: string, work: () => Promise<void>): Promise<Outcome> =>
  runInSequence(`friendship ${id}`, () => write(work));

async function endFriendship(id: string): Promise<void> {
  await rejectUnlessDeleted(ApiClient.deleteJson(path`account/friends/confirmed/${id}`));
  UserActions.receiveFriendRemoved({ id });
  cancelReminderAbout((opponent) => opponent === id);
}

/**
 * Fetches one of the two lists of friends. The plain list contains the full records of all friends. The annotated list
 * contains their steps, but lacks friends who don't share them. `UserStore.getFriends` returns only friends who are on the
 * annotated list.
 */
function fetchFriendsForUser(userId: string, annotated = false, force = false): Promise<boolean> {
  const address = annotated ? path`account/friends/annotated/${userId}/new/` : path`account/friends/${userId}/`;
  return read(
    ApiClient.getJson<{ friends: (User | StepLeaderboardRow)[] }>(address, null, DAY, force),
    ({ friends }) => {
      if (friends) UserActions.receiveFriends({ annotated, friends });
    },
  );
}

function fetchFriendsRequests(): Promise<boolean> {
  return read(
    ApiClient.getJson<{ friendRequests: FriendRequest[] }>('account/friends/requests/'),
    ({ friendRequests }) => {
      if (friendRequests) UserActions.receiveFriendRequests(friendRequests);
    },
  );
}

let refetching: ReturnType<typeof setTimeout> | undefined;
/**
 * Fetches both lists of friends after a delay. If the user accepts several friend requests in quick succession, the lists
 * are fetched only once.
 */
function refetchFriends(): void {
  clearTimeout(refetching);
  refetching = setTimeout(() => {
    const viewer = UserStore.getViewer();
    if (viewer) for (const annotated of [false, true]) fetchFriendsForUser(viewer.id, annotated, true);
  }, STORING_TIME);
}

export const peopleActionCreators = {
  getUserById: (id: string): Promise<boolean> => fetchUser(path`account/id/${id}/`),
  getUserByUsername: (username: string): Promise<boolean> => fetchUser(path`account/username/${username}/`),
  fetchFriendsForUser,
  fetchFriendsRequests,
  fetchFacebookFriends(viewerId: string): Promise<boolean> {
    return read(
      ApiClient.getJson<{ friends: FacebookFriendEntry[] }>(path`account/friends/find/${viewerId}/`, null, 3 * DAY),
      (response) => {
        if (response.friends) UserActions.receiveFacebookFriends(response);
        else if (response.error) UserActions.receiveError(response.error);
      },
    );
  },
  fetchYourWeekSteps(userId: string, force = false): Promise<boolean> {
    const today = now();
    const address = path`data/user/${userId}/days/${today.subtract(7, 'days').dayKey()}/${today.dayKey()}/steps`;
    return read(ApiClient.getJson<{ steps: UserStepEntry[] }>(address, null, DAY, force), ({ steps }) => {
      if (steps) UserActions.receiveYourSteps({ steps, viewerId: userId });
    });
  },
  fetchPublicLeaderboard(force = false): Promise<boolean> {
    return read(
      ApiClient.getJson<{ friends: StepLeaderboardRow[] }>('account/steps/timezone/annotated/', null, 3 * DAY, force),
      ({ friends }) => {
        if (friends) UserActions.receivePublicSteps({ public: friends.slice(0, PUBLIC_ROWS) });
      },
    );
  },

  checkFriendsWith(id: string): Promise<boolean> {
    return checkStatus(path`account/friends/confirmed/${id}`, (status) => {
      const before = UserStore.getFriendsWith(id);
      UserActions.receiveFriendStatus({ id, status });
      // Fetches the lists of friends again if the other user has accepted or ended the friendship since they were fetched.
      // Without `isNews`, every call would fetch them for a friend who hides their steps, because such a friend is never
      // listed.
      const isNews = UserStore.getFriendsWith(id) !== before;
      const isListed = UserStore.getFriends().some((friend) => friend.id === id);
      if (isNews && UserStore.hasLoadedFriends() && isListed !== status) refetchFriends();
    });
  },
  checkFriendRequestAlreadySent(id: string): Promise<boolean> {
    return checkStatus(path`account/friends/requests/${id}`, (status) =>
      UserActions.receiveFriendRequestedStatus({ id, status }),
    );
  },
  sendFriendRequest(id: string): Promise<Outcome> {
    return writeFriendship(id, async () => {
      await post(path`account/friends/requests/${id}`);
      UserActions.receiveFriendRequestedStatus({ id, status: true });
    });
  },
  acceptFriendRequest(id: string): Promise<Outcome> {
    return writeFriendship(id, async () => {
      await updateStoresIfDeleted(post(path`account/friends/confirmed/${id}`), fetchFriendsRequests);
      UserActions.receiveFriendStatus({ id, status: true });
      refetchFriends();
    });
  },
  rejectFriendRequest(id: string): Promise<Outcome> {
    return writeFriendship(id, async () => {
      // The DELETE request below would also end a friendship. If the request was accepted on another device, the two users
      // are friends already, so this has to be checked first.
      const response = await ApiClient.getJson(path`account/friends/confirmed/${id}`);
      if (response === DISCARDED_RESPONSE) throw new SignedOutError();
      if (response.status === undefined) throw new Error('Whether they are friends is not known');
      if (isRefused(response) && !isGone(response)) throw refusedError(response);
      if (response.status === true) {
        UserActions.receiveFriendStatus({ id, status: true });
        refetchFriends();
        throw refusedError({ error: 'You are friends already.' });
      }
      await endFriendship(id);
    });
  },
  removeFriend: (id: string): Promise<Outcome> => writeFriendship(id, () => endFriendship(id)),

  fetchDna(userId: string, force = false): Promise<boolean> {
    return read(
      ApiClient.getJson<{ dna: { markers?: DnaMarker[]; gender?: string } }>(
        path`data/user/${userId}/dna/`,
        null,
        30 * DAY,
        force,
      ),
      ({ dna }) => {
        UserActions.receiveDnaFetched({ userId });
        if (dna?.markers) UserActions.receiveDna({ userId, markers: dna.markers, gender: dna.gender });
      },
    );
  },
};
