/*
 * Derives everything the friends screens show from two stores in one pass, without storing
 * anything itself. Leaderboard entries become rows with bar lengths, and raw competitions become
 * duels seen from the viewer's side. Those duels are then reused to work out which friends can
 * still be challenged. The exported types are inferred from the builders, so a changed return
 * value changes them too.
 */
import { StatStore } from '@/core/stats/StatStore';
import type { Competition, LeaderboardEntry, User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { stepCountBarLength } from '@/shared/stepBar';
import { STEP_SCALES } from '../parts/stepScales';

export const FRIENDS_STORES = [UserStore, StatStore];

const COUNTED_DAYS = 6;
const RANKED = 150;
/** A competition stays on the list for two days after its end. */
const LISTED_SECONDS = 172_800;

export interface LeaderboardRow extends LeaderboardEntry {
  person: User;
  length: number;
}

function listingOf(entries: LeaderboardEntry[] = []) {
  // Both averages come from the unfiltered list, so an entry dropped below still affects the scale
  // of the bars.
  const [first, last] = [entries[0]?.average, entries.at(-1)?.average];
  const rows = entries.flatMap(({ person, ...entry }): LeaderboardRow[] => {
    // Entries without a named person are dropped, and so are those without steps, except the
    // viewer's own.
    if (!person?.name || !(entry.steps || entry.self)) return [];
    const { id, name, firstName, username, photoUrl } = person;
    const length = stepCountBarLength(entry.average ?? 0, first, last, STEP_SCALES.week);
    return [{ ...entry, person: { id, name, firstName, username, photoUrl }, length }];
  });
  // The position counts from 1: index 4 gives 5, and a list without the viewer gives -1 + 1 = 0.
  return { rows, position: entries.findIndex(({ self }) => self) + 1 };
}

function duelOf(competition: Competition, viewerId: string) {
  const { id, userIdTwo, startTime, endTime, remaining, winner, otherPerson } = competition;
  const [one, two] = [competition.scoreOne ?? 0, competition.scoreTwo ?? 0];
  // With scores 8000 and 9500, a viewer who is user two gets yours = 9500 and theirs = 8000.
  const [yours, theirs] = userIdTwo === viewerId ? [two, one] : [one, two];
  const running = (remaining ?? 0) > 0;
  return { id, startTime, endTime, yours, theirs, running, won: winner === viewerId, other: otherPerson?.user ?? {} };
}
export type FriendCompetition = ReturnType<typeof duelOf>;

export function buildFriendsState() {
  const viewer: User = UserStore.getViewer() ?? {};
  const viewerId = viewer.id ?? '';
  const friends = UserStore.getFriends();
  const all = UserStore.getCompetitions(viewerId);
  const competitions = all
    .filter(({ remaining }) => remaining && remaining > -LISTED_SECONDS)
    .map((competition) => duelOf(competition, viewerId))
    .filter(({ other }) => friends.some(({ id }) => id === other.id));
  // Finished duels are left out, so that friend no longer counts as busy.
  const busyWithYou = new Set([
    ...UserStore.getSentChallenges().map(({ challengeeId }) => challengeeId),
    ...competitions.filter(({ running }) => running).map(({ other }) => other.id),
  ]);
  // Wins are counted from the unfiltered competitions, so they outlast the two-day listing. With
  // no friends, `challengedAll` is true.
  return {
    viewer,
    friends,
    requests: UserStore.getRequests(),
    listings: {
      private: listingOf(UserStore.getAverageLeaderboard(COUNTED_DAYS, RANKED, viewerId).leaderboard),
      public: listingOf(UserStore.getAverageLeaderboard(COUNTED_DAYS, RANKED, viewerId, true).leaderboardPublic),
    },
    previewCards: [...StatStore.getFeed(), ...StatStore.getFeed(true)].slice(0, 3).map(({ image }) => image?.uri),
    challenges: UserStore.getChallenges().map(({ id, status, from }) => ({ id, status, from: from?.user })),
    competitions,
    challengedAll: friends.every(({ id }) => busyWithYou.has(id)),
    competitionsFetched: UserStore.getCompetitionsFetched(),
    wins: all.filter(({ remaining = 1, winner }) => remaining <= 0 && winner === viewerId).length,
  };
}
export type FriendsState = ReturnType<typeof buildFriendsState>;
export type LeaderboardType = keyof FriendsState['listings'];
