/*
 * Builds the one object that the parts of the profile read, from three stores and without fetching
 * anything. The id is settled first, and the day, the friendship and the competitions are then
 * looked up by it. Someone the stores don't know gets an empty string as id.
 */
import { SleepStore } from '@/core/sleep/SleepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';

export const PROFILE_STORES = [UserStore, TarrowStore, SleepStore];

/**
 * User ids have 36 characters. A shorter `userId` is taken for a username: `{ userId: 'theo' }`
 * becomes `{ username: 'theo' }`.
 */
const ID_LENGTH = 36;
/** Before this hour there is too little of today to show. */
const TODAY_FROM = 11;

export interface ProfileParams {
  userId?: string;
  username?: string;
}

/** A link may have a username in `userId`. Returns it as `username`. */
export const normalizeParams = ({ userId, username }: ProfileParams): ProfileParams =>
  userId && userId.length < ID_LENGTH && !username ? { username: userId } : { userId, username };

/**
 * At 10:59 this is yesterday, and from 11:00 on it is today. The title, date and data all follow
 * from the same choice.
 */
function dayOf(id: string) {
  const early = now().hour() < TODAY_FROM;
  const title: 'today' | 'yesterday' = early ? 'yesterday' : 'today';
  const date = now()
    .subtract(early ? 1 : 0, 'day')
    .startOf('day');
  const key = date.dayKey();
  return {
    title,
    date,
    steps: TarrowStore.getStepsByDay(id, key),
    computer: TarrowStore.getComputerActivityByDay(id, key),
    heart: TarrowStore.getHeartratesByDay(id, key),
    sleep: SleepStore.getSleepByDay(id, key),
    runs: TarrowStore.getSportsByDay(id, key, 'runs'),
    bikes: TarrowStore.getSportsByDay(id, key, 'bikes'),
    gyms: TarrowStore.getSportsByDay(id, key, 'gyms'),
    visits: [],
  };
}

/**
 * A count of zero is as empty as a missing record.
 */
export const isEmptyDay = ({ steps, heart, computer, sleep, runs, bikes, gyms }: ReturnType<typeof dayOf>) =>
  !(
    steps?.count ||
    heart?.latest ||
    computer?.total ||
    sleep?.duration ||
    [runs, bikes, gyms].some((kind) => kind?.length)
  );

export function buildProfileState({ userId, username }: ProfileParams) {
  const viewer: User = UserStore.getViewer() ?? {};
  // Without the `Boolean` test, a missing username would equal a viewer's missing username, and
  // the profile would wrongly count as one's own.
  const isOwnName = Boolean(username) && username?.toLowerCase() === viewer.username?.toLowerCase();
  const id = (isOwnName ? viewer.id : userId || UserStore.getIdByUsername(username)) ?? '';
  // An unknown person has the id '' and a missing viewer has `undefined`, so the two are not
  // mistaken for each other.
  const isSelf = id === viewer.id;
  const day = dayOf(id);
  const pending = UserStore.getChallenges();
  // Only the first competition in the list is used, and none for one's own profile.
  const [latest] = isSelf ? [] : UserStore.getCompetitionsBetween(viewer.id, id);
  return {
    viewer,
    id,
    user: UserStore.getUserById(id),
    isSelf,
    status: isSelf ? ('self' as const) : UserStore.getFriendsWith(id),
    requested: UserStore.getAlreadyFriendRequested(id),
    day,
    fetched: TarrowStore.hasCompleteDays(id, [{ date: day.date.dayKey() }]),
    competition: latest && { id: latest.id, start: latest.startTime, end: latest.endTime },
    inChallenge: (latest?.remaining ?? 0) > 0,
    receivedChallenge: pending.some(({ challengerId }) => challengerId === id),
    sentChallenge: [...UserStore.getSentChallenges(), ...pending].some(({ challengeeId }) => challengeeId === id),
    attributes: UserStore.getAttributesForUser(id),
    yourCoach: UserStore.getAttributesForUser(viewer.id).coach_select?.value,
  };
}
export type ProfileState = ReturnType<typeof buildProfileState>;
