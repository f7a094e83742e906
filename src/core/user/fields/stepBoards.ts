import type { Dictionary } from '@/core/dictionary';
import type { StepLeaderboardRow, StoredUser, User, UserStepEntry } from '../records';

/** All stored users by id, and their ids by username in lower case. */
export interface StoredUsers {
  users: Dictionary<StoredUser>;
  usernames: Dictionary<string>;
  /**
   * The viewer's highest step count of each day, because several services may count the same day. The keys come from
   * `dayOf`. Other users have no entries here.
   */
  maxStepsForUserDay: Dictionary<number>;
}

export function addToUsernameIndex({ usernames }: StoredUsers, user: User): void {
  if (user.id && user.username) usernames[user.username.toLowerCase()] = user.id;
}

const dayOf = (userId: string, date: string | undefined) => `${userId}steps${date}`;

function userFromRow(row: StepLeaderboardRow, isPublic: boolean): User {
  return {
    id: row.id,
    username: row.username,
    name: row.name,
    firstName: row.name?.trim().split(' ')[0] || 'Unknown',
    gender: row.gender,
    birthday: row.birthday,
    photoUrl: row.photoUrl,
    visibility: isPublic ? 'public' : 'unknown',
    fromPublicLeaderboard: isPublic,
  };
}

/**
 * Takes the date of each entry from the text of its `startTime`, without converting the time to the device's time zone. So
 * a friend's day in another time zone keeps its date.
 */
function datedSteps(people: StoredUsers, userId: string, steps: UserStepEntry[]): UserStepEntry[] {
  return steps
    .filter((entry) => entry.startTime)
    .map((entry) => ({ ...entry, date: entry.startTime?.received?.slice(0, 10) ?? entry.startTime?.dayKey() }))
    .filter((entry) => !((people.maxStepsForUserDay[dayOf(userId, entry.date)] ?? 0) > (entry.steps ?? 0)));
}

/** Stores the rows of the friends' or the public step board. */
export function storeBoard(people: StoredUsers, rows: StepLeaderboardRow[], isPublic: boolean): void {
  for (const row of rows) {
    if (!row.id) continue;
    const known = people.users[row.id];
    const stepCount = row.steps?.length ?? 0;
    if (!known?.user && (!isPublic || stepCount > 1)) {
      // If the user is a colleague, a team member or a suggestion, the store already has more fields than this row. These
      // fields replace those of the row.
      const user = known ? { ...userFromRow(row, isPublic), ...known } : userFromRow(row, isPublic);
      people.users[row.id] = { user, steps: [], friend: !isPublic, public: isPublic, rebuilt: true };
      addToUsernameIndex(people, user);
    }
    const entry = people.users[row.id];
    if (entry && stepCount > 0) entry.steps = datedSteps(people, row.id, row.steps ?? []);
  }
}

/** Stores full records of friends. They replace the records that were made from a row of a board. */
export function storeFriends(people: StoredUsers, friends: User[]): void {
  for (const user of friends) {
    if (!user.id) continue;
    const known = people.users[user.id];
    if (!known?.user) people.users[user.id] = { user, steps: [], friend: true };
    else if (known.rebuilt) Object.assign(known, { user, rebuilt: false });
    else continue;
    addToUsernameIndex(people, user);
  }
}

/** Several services may count the same day: of the viewer's own entries, only the highest of each day stays. */
export function storeOwnSteps(people: StoredUsers, viewerId: string, steps: UserStepEntry[]): void {
  const best = people.maxStepsForUserDay;
  for (const { date, steps: count = 0 } of steps) {
    const day = dayOf(viewerId, date);
    if (count > 10 && count > (best[day] ?? 0)) best[day] = count;
  }
  people.users[viewerId] = {
    user: { id: viewerId },
    steps: steps.filter((entry) => entry.steps && entry.steps === best[dayOf(viewerId, entry.date)]),
    you: true,
  };
}
