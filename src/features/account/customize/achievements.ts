/*
 * Turns what the stores hold about the user into a flat set of counts and flags, against which the
 * icon rules are checked. It fetches nothing itself: data that has not arrived counts as not
 * achieved yet, and the caller calculates again when a store changes.
 */
import { CompanyStore } from '@/core/company/CompanyStore';
import { StatStore } from '@/core/stats/StatStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { DateTime } from '@/core/time';
import type { Competition, Viewer } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';

/**
 * Has to name each store that `buildAchievements` reads, or the icons would not update when that
 * store changes.
 */
export const ACHIEVEMENT_STORES = [UserStore, TarrowStore, CompanyStore, StatStore];

/**
 * Months count from zero here, so April is 3.
 */
const [JANUARY, APRIL] = [0, 3];
/**
 * The comparison is strict: joining on 31 December 2015 qualifies, joining on 1 January 2016 does
 * not.
 */
const OG_UNTIL = DateTime.local(2016, JANUARY, 1);
const BETA_UNTIL = DateTime.local(2015, APRIL, 1);

/** A competition that is still running neither adds to a streak nor ends it. */
export function countWins(competitions: readonly Competition[], viewerId: string) {
  let [wins, streak, longestStreak] = [0, 0, 0];
  for (const { remaining, winner } of competitions) {
    // The type check also keeps out null, because `null <= 0` is true in JavaScript.
    if (!(typeof remaining === 'number' && remaining <= 0)) continue;
    if (winner === viewerId) wins += 1;
    // Depends on the order of the list. Win, win, loss, win gives the streaks 1, 2, 0, 1, so the
    // longest is 2 and there are 3 wins.
    streak = winner === viewerId ? streak + 1 : 0;
    longestStreak = Math.max(longestStreak, streak);
  }
  return { wins, longestStreak };
}

/** Returns what the user has achieved towards unlocking app icons, as far as the stores know it. */
export function buildAchievements(viewer: Viewer) {
  const runs = TarrowStore.getLatestRuns(viewer.id);
  // A viewer without a creation time does not count as an early member.
  const joinedBefore = (day: DateTime) => viewer.createdTime?.isBefore(day) ?? false;
  // The leading 0 in `Math.max` matters when there are no runs, where the result would otherwise
  // be -Infinity. `|| 0` keeps a run without a distance from turning the maximum into NaN.
  return {
    hasPlaces: UserHelpers.hasPlacesTag(viewer),
    friendsCount: UserStore.getFriends().length,
    highlightsShared: StatStore.getYourHighlights(true).filter(({ feedItemId }) => feedItemId).length,
    runs: runs.length,
    bikes: TarrowStore.getLatestBikes(viewer.id).length,
    /** In metres. */
    longestRun: Math.max(0, ...runs.map(({ meters }) => meters || 0)),
    ...countWins(UserStore.getCompetitions(viewer.id), viewer.id),
    stepsMvpIsYou: CompanyStore.getStepsMvp().person?.id === viewer.id,
    isOg: joinedBefore(OG_UNTIL),
    isSuperOg: joinedBefore(BETA_UNTIL),
  };
}

/**
 * The referral flag is added to the type because the section supplies it from device storage, not
 * from the stores read above.
 */
export type Achievements = ReturnType<typeof buildAchievements> & { referralIcon1Unlocked: boolean };
