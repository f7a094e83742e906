import { type Answer, ApiClient, accepted, isRefused, path, post, stored } from '@/core/api';
import { now } from '@/core/time';
import { responseCache } from '@/platform/responseCache';
import type { BoardRow, DnaMarker, FacebookFriendEntry, FriendRequest, User, UserStepEntry } from '../records';
import { UserActions } from '../UserActions';
import { run, runLogged } from './requests';

const DAY = 86_400;
const PUBLIC_ROWS = 90;

function fetchUser(address: string): void {
  runLogged('Fetching a user failed', async () => {
    const { user } = await ApiClient.getJson<{ user: User }>(address, null, DAY);
    if (user) UserActions.receiveUser(user);
  });
}

/** Whether two people are friends, or a request was sent. A refusal says neither. */
function checkStatus(address: string, file: (status: boolean) => void): void {
  run(async () => {
    const answer: Answer = await ApiClient.getJson(address);
    if (answer.status !== undefined && !isRefused(answer)) file(Boolean(answer.status));
  });
}

function endFriendship(id: string, done?: () => void): void {
  run(async () => {
    await accepted(ApiClient.deleteJson(path`account/friends/confirmed/${id}`));
    done?.();
    UserActions.receiveFriendRemoved({ id });
  });
}

export const peopleCreators = {
  getUserById: (id: string): void => fetchUser(path`account/id/${id}/`),
  getUserByUsername: (username: string): void => fetchUser(path`account/username/${username}/`),
  /** The annotated list carries the friends' steps, and it alone says who they are. */
  fetchFriendsForUser(userId: string, annotated = false, force = false): void {
    run(async () => {
      const address = annotated ? path`account/friends/annotated/${userId}/new/` : path`account/friends/${userId}/`;
      const { friends } = await ApiClient.getJson<{ friends: (User | BoardRow)[] }>(address, null, DAY, force);
      if (friends) UserActions.receiveFriends({ annotated, friends });
    });
  },
  fetchFriendsRequests(): void {
    run(async () => {
      const { friendRequests } = await ApiClient.getJson<{ friendRequests: FriendRequest[] }>(
        'account/friends/requests/',
      );
      UserActions.receiveFriendRequests(friendRequests ?? []);
    });
  },
  fetchFacebookFriends(facebookId: string): void {
    run(async () => {
      const answer = await ApiClient.getJson<{ friends: FacebookFriendEntry[] }>(
        path`account/friends/find/${facebookId}/`,
        null,
        3 * DAY,
      );
      if (answer.friends) UserActions.receiveFacebookFriends(answer);
      else if (answer.error) UserActions.receiveError(answer.error);
    });
  },
  fetchYourWeekSteps(userId: string): void {
    run(async () => {
      const today = now();
      const address = path`data/user/${userId}/days/${today.subtract(7, 'days').dayKey()}/${today.dayKey()}/steps`;
      const { steps } = await ApiClient.getJson<{ steps: UserStepEntry[] }>(address, null, DAY);
      if (steps) UserActions.receiveYourSteps({ steps, viewerId: userId });
    });
  },
  fetchPublicLeaderboard(): void {
    run(async () => {
      const { friends } = await ApiClient.getJson<{ friends: BoardRow[] }>(
        'account/steps/timezone/annotated/',
        null,
        3 * DAY,
      );
      if (friends) UserActions.receivePublicSteps({ public: friends.slice(0, PUBLIC_ROWS) });
    });
  },

  checkFriendsWith(id: string): void {
    checkStatus(path`account/friends/confirmed/${id}`, (status) => UserActions.receiveFriendStatus({ id, status }));
  },
  checkFriendRequestAlreadySent(id: string): void {
    checkStatus(path`account/friends/requests/${id}`, (status) =>
      UserActions.receiveFriendRequestedStatus({ id, status }),
    );
  },
  sendFriendRequest(id: string): void {
    run(async () => {
      await post(path`account/friends/requests/${id}`);
      UserActions.receiveFriendRequestedStatus({ id, status: true });
    });
  },
  acceptFriendRequest(id: string): void {
    run(async () => {
      await stored(post(path`account/friends/confirmed/${id}`));
    });
  },
  rejectFriendRequest: (id: string): void => endFriendship(id),
  /** The friend would come back with the kept list. */
  removeFriend: (id: string): void => endFriendship(id, () => responseCache?.clearAll()),

  fetchDna(userId: string, force = false): void {
    run(async () => {
      const { dna } = await ApiClient.getJson<{ dna: { markers?: DnaMarker[]; gender?: string } }>(
        path`data/user/${userId}/dna/`,
        null,
        30 * DAY,
        force,
      );
      UserActions.receiveDnaFetched({ userId });
      if (dna?.markers) UserActions.receiveDna({ userId, markers: dna.markers, gender: dna.gender });
    });
  },
};
