/*
 * Keeps one entry per user id in `people`, and the viewer's relations to these users as ids and
 * flags in `friends`. Step boards, complete users and simple member lists all fill the same
 * entries, and the simple lists only add users who are still missing. The getters turn ids into
 * users or leaderboard rows when they are called, so a user who arrives later appears without a
 * change to the lists. The viewer's own data come from `getViewer`, which the subclass provides.
 */
import { createDictionary, type Dictionary } from '@/core/dictionary';
import { type DateTime, now } from '@/core/time';
import type {
  FacebookFriendEntry,
  FriendRequest,
  LeaderboardEntry,
  RelationStatus,
  StepLeaderboardRow,
  StoredUser,
  User,
  UserStepEntry,
  Viewer,
} from '../records';
import { suggestFriends } from './facebookSuggestions';
import { type Averages, leaderboardByAverage, leaderboardForDay } from './leaderboards';
import { ProgrammeFields } from './ProgrammeFields';
import { addToUsernameIndex, type StoredUsers, storeBoard, storeFriends, storeOwnSteps } from './stepBoards';

/**
 * The index of usernames and the step maxima are derived from the users, so the three are created
 * and reset together.
 */
const nobody = (): StoredUsers => ({
  users: createDictionary(),
  usernames: createDictionary(),
  maxStepsForUserDay: createDictionary(),
});
/**
 * A missing entry in `status` or `requested` means that nothing is known yet, which differs from
 * false. `loaded` and `loadedPublic` hold the time of the last board, or false before the first.
 */
const noFriends = () => ({
  ids: [] as string[],
  publicIds: [] as string[],
  requests: [] as FriendRequest[],
  facebook: [] as FacebookFriendEntry[],
  status: createDictionary<boolean>(),
  requested: createDictionary<boolean>(),
  loaded: false as DateTime | false,
  loadedPublic: false as DateTime | false,
});

/** The part of `UserStore` that holds other people: friends, colleagues, suggestions and step boards. */
export abstract class PeopleFields extends ProgrammeFields {
  private people = nobody();
  private friends = noFriends();

  abstract getViewer(): Viewer | null;

  protected resetPeople(): void {
    this.people = nobody();
    this.friends = noFriends();
  }
  protected entryOf(id: string | undefined): StoredUser | undefined {
    return id ? this.people.users[id] : undefined;
  }
  /**
   * Leaves an existing entry as it is, so the few fields of a list can't overwrite fuller data,
   * and `mark` is not added either. The fields lie on the entry itself and not under `user`, where
   * `getUserById` looks.
   */
  private addBare(user: User | undefined, mark: Pick<StoredUser, 'group' | 'company' | 'friend'>): void {
    if (!user?.id || this.people.users[user.id]) return;
    this.people.users[user.id] = { ...user, ...mark };
    addToUsernameIndex(this.people, user);
  }

  onReceiveFriends({ annotated, friends }: { annotated: boolean; friends?: (User | StepLeaderboardRow)[] }) {
    if (!friends) return;
    // Rows that are not annotated are plain users. They are stored, but neither the list of
    // friends nor its loading time changes.
    if (!annotated) {
      storeFriends(this.people, friends as User[]);
      return;
    }
    // This order is the one in which `getFriends` returns them. Rows without an id are dropped.
    this.friends.ids = friends.flatMap(({ id }) => id ?? []);
    storeBoard(this.people, friends as StepLeaderboardRow[], false);
    this.friends.loaded = now();
  }
  onReceivePublicSteps({ public: rows }: { public: StepLeaderboardRow[] }) {
    // Only people with at least one step entry get onto the public board. If there are none, the
    // previous ids stay, but the rows are still stored and the loading time is renewed.
    const ids = rows.flatMap(({ id, steps }) => (id && steps?.length ? id : []));
    if (ids.length) this.friends.publicIds = ids;
    storeBoard(this.people, rows, true);
    this.friends.loadedPublic = now();
  }
  onReceiveYourSteps({ steps, viewerId }: { steps?: UserStepEntry[]; viewerId: string }) {
    if (steps && viewerId) storeOwnSteps(this.people, viewerId, steps);
  }
  onReceiveRoster(roster: { user?: User }[]) {
    for (const { user } of roster) this.addBare(user, { group: true });
  }
  onReceiveCompanyMembers(members: User[]) {
    for (const member of members) this.addBare(member, { company: true });
  }
  onReceiveUser(user: User) {
    if (!user.id) return;
    const known = this.people.users[user.id];
    // New users are not in the index of usernames yet. Neither is the viewer if `storeOwnSteps` has created their entry,
    // because it does so without a username.
    if (!known?.user?.username) addToUsernameIndex(this.people, user);
    // Exchanges only `user` and keeps the rest of the entry. An entry without `user`, such as one
    // from `addBare`, is replaced as a whole.
    if (known?.user) known.user = user;
    else this.people.users[user.id] = { user };
  }

  onReceiveFriendRequests(requests: FriendRequest[]) {
    this.friends.requests = requests;
  }
  onReceiveFacebookFriends({ friends }: { friends?: FacebookFriendEntry[] }) {
    if (!friends) return;
    this.friends.facebook = friends;
    for (const { user, requested } of friends) {
      // Only sets the flag. A row without `requested` doesn't take back a request that is already
      // known here.
      if (requested && user?.id) this.friends.requested[user.id] = true;
      this.addBare(user, { friend: false });
    }
  }
  onReceiveFriendStatus({ id, status }: RelationStatus) {
    this.friends.status[id] = status;
    // Once the two are friends, the open request is settled. With a false status, it stays in the
    // list.
    if (status) this.dropRequest(id);
  }
  onReceiveFriendRequestedStatus({ id, status }: RelationStatus) {
    this.friends.requested[id] = status;
  }
  onReceiveFriendRemoved({ id }: { id: string }) {
    // Both flags become false instead of being deleted, because a missing flag would be reported
    // as `loading`.
    this.friends.status[id] = false;
    this.friends.requested[id] = false;
    this.friends.ids = this.friends.ids.filter((friend) => friend !== id);
    this.dropRequest(id);
  }
  private dropRequest(id: string): void {
    this.friends.requests = this.friends.requests.filter((request) => request.id !== id);
  }

  /**
   * For the viewer's own id, the viewer's record takes precedence over the entry in the store. An
   * unknown id gives an empty object, so callers can read fields without a check.
   */
  getUserById(id: string | undefined): User {
    const viewer = this.getViewer();
    return id && id === viewer?.id ? viewer : (this.entryOf(id)?.user ?? {});
  }
  getUserByUsername(username: string | undefined): User {
    return this.getUserById(this.getIdByUsername(username));
  }
  getIdByUsername(username: string | undefined): string {
    // The name is looked up in lower case, so the index needs lower-case keys: `Ann` and `ann`
    // find the same user. An unknown name gives an empty id, for which `getUserById` returns an
    // empty object.
    return (username && this.people.usernames[username.toLowerCase()]) || '';
  }
  getUserinfo(): Dictionary<StoredUser> {
    return this.people.users;
  }
  getFriends(): User[] {
    // Friends whose user record is missing are skipped, so the result can be shorter than the list
    // of ids.
    return this.friends.ids.flatMap((id) => {
      const user = this.entryOf(id)?.user;
      return user?.id ? user : [];
    });
  }

  /** Pass the viewer's row as `ownRow`, in case the store doesn't have their steps of that day. */
  getLeaderboardForDay(
    date: string,
    limit: number,
    viewerId: string | undefined,
    ownRow?: LeaderboardEntry,
  ): LeaderboardEntry[] {
    // Has an undefined element for a friend without an entry; nothing is filtered before the rows
    // are built.
    const entries = this.friends.ids.map((id) => this.entryOf(id));
    return leaderboardForDay(entries, date, limit, viewerId, ownRow);
  }
  getAverageLeaderboard(
    days: number,
    limit: number,
    viewerId: string | undefined,
    isPublic = false,
  ): { leaderboard?: LeaderboardEntry[]; others?: Averages['others']; leaderboardPublic?: LeaderboardEntry[] } {
    // Both boards are computed from the same users and differ only in the ids. `others` is
    // returned for the friends' board alone.
    const ids = isPublic ? this.friends.publicIds : this.friends.ids;
    const { rows, others } = leaderboardByAverage(this.people.users, ids, days, limit, this.getUserById(viewerId));
    return isPublic ? { leaderboardPublic: rows } : { leaderboard: rows, others };
  }
  hasLoadedFriends(): DateTime | false {
    return this.friends.loaded;
  }
  hasLoadedPublic(): DateTime | false {
    return this.friends.loadedPublic;
  }

  getRequests(): FriendRequest[] {
    return this.friends.requests;
  }
  getRequestIds(): (string | undefined)[] {
    return this.friends.requests.map(({ id }) => id);
  }
  getFacebookFriends(daysSinceSignup?: number): FacebookFriendEntry[] {
    // Copies requests that were sent after the list had arrived onto its rows, so that they don't
    // look as if they were still open to invite.
    for (const row of this.friends.facebook)
      if (row.user?.id && this.friends.requested[row.user.id]) row.requested = true;
    // People who have already sent the viewer a request are not suggested as well.
    const waiting = new Set(this.getRequestIds());
    return suggestFriends(
      this.friends.facebook.filter(({ id }) => !waiting.has(id)),
      daysSinceSignup,
    );
  }
  getFriendsWith(userId: string): 'friends' | 'not-friends' | 'loading' {
    const status = this.friends.status[userId];
    // Undefined has to be tested first: it means that no answer has arrived, while false is the
    // answer that they are not friends.
    return status === undefined ? 'loading' : status ? 'friends' : 'not-friends';
  }
  /**
   * Tells whether a request to this user is known, with the same distinction between a missing
   * answer and false as `getFriendsWith`.
   */
  getAlreadyFriendRequested(userId: string): 'requested' | 'not-requested' | 'loading' {
    const status = this.friends.requested[userId];
    return status === undefined ? 'loading' : status ? 'requested' : 'not-requested';
  }
}
