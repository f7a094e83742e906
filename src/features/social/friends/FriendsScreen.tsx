/*
 * Puts the friends screen together as one list of blocks: requests, challenges, leaderboard and
 * footer, below the header. What is shown comes from `buildFriendsState`, which is read again as
 * the stores change; the fetches return nothing to the screen and deliver through those stores.
 * The same set of fetches serves the opening of the screen and a pull to refresh.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import type { FriendRequest } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { Haptics } from '@/platform/haptics';
import { isIos } from '@/platform/os';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { Button, type ContentBlock, ContentBlockList, Screen } from '@/shared/ui';
import { FriendRequests } from '../parts/FriendRequests';
import { ChallengesSection } from './ChallengesSection';
import { FriendsFooter } from './FriendsFooter';
import { FriendsHeader } from './FriendsHeader';
import { buildFriendsState, FRIENDS_STORES, type LeaderboardType } from './friendsState';
import { LeaderboardBar, LeaderboardSection } from './Leaderboard';

const { fetchFriendsForUser, fetchPublicLeaderboard } = UserActionCreators;

/** New users have hardly any friends here yet, so they see people nearby first. */
const NEWCOMER_DAYS = 10;
const ROWS = { few: 12, all: 99 };

export default function FriendsScreen() {
  const styles = useSheet(sheet);
  const state = useStableStores(FRIENDS_STORES, buildFriendsState, []);
  const { viewer, friends } = state;
  // A viewer whose `daysSinceSignup` is missing counts as 10 days old. As 10 is not below
  // `NEWCOMER_DAYS`, that viewer starts with the friends' listing.
  const { id = '', username = '', daysSinceSignup = NEWCOMER_DAYS } = viewer;

  // Only the first render uses this choice. A viewer loaded later does not switch the listing.
  const [listing, setListing] = useState<LeaderboardType>(daysSinceSignup < NEWCOMER_DAYS ? 'public' : 'private');
  const [expanded, setExpanded] = useState(false);
  // Serves both the viewer's own choice and the automatic switch in `checkFriends`, so the public
  // listing is requested in either case.
  const show = (chosen: LeaderboardType) => {
    if (chosen === 'public') fetchPublicLeaderboard();
    setListing(chosen);
  };
  // An empty list proves nothing until the friends have loaded. Without that check, a slow answer
  // would send a viewer who has friends to the public listing.
  const checkFriends = () => {
    if (listing === 'private' && UserStore.hasLoadedFriends() && !friends.length) show('public');
  };

  // Without an id there is nobody to fetch for, so `when` is then false.
  const signedIn = { when: Boolean(id), key: id };
  useDelayedFetches(
    [
      [0, () => fetchFriendsForUser(id), 'once'],
      [600, checkFriends, 'once'],
    ],
    signedIn,
  );
  // Entries that pass on `force` leave it to the caller whether the cache may answer, while a
  // literal `true` does not. The public leaderboard is requested here only while it is the chosen
  // listing.
  const fetchData = useDelayedFetches(
    [
      // Always skips the cache, because other users may have accepted or ended a friendship in the meantime.
      [100, () => fetchFriendsForUser(id, true, true)],
      [150, () => StatActionCreators.getFriendFeed(username, true)],
      [150, (force) => StatActionCreators.getPublicFeed(username, force)],
      [150, (force) => listing === 'public' && fetchPublicLeaderboard(force)],
      [200, (force) => UserActionCreators.fetchYourWeekSteps(id, force)],
      [200, () => UserActionCreators.fetchFriendsRequests()],
      [400, () => UserActionCreators.getPendingChallenges()],
      [400, () => UserActionCreators.fetchCompetitions(id, true)],
      [900, (force) => StatActionCreators.fetchLatestStatData(id, 5, force)],
      [1000, (force) => CompanyActionCreators.fetchCompany(force)],
    ],
    signedIn,
  );
  const pull = useRefresh(fetchData);

  // `rows` is cut only when the bars are made, since its full length decides on both the button
  // and `tight`. With 30 rows, 12 bars and the button show at first, and 30 bars without it after
  // the press; their height does not change.
  const { rows, position } = state.listings[listing];
  const isPublic = listing === 'public';
  // The leaderboard's bars are separate rows of this screen's list, so that only those near the visible part are rendered.
  const blocks: ContentBlock[] = [
    <Requests key="requests" requests={state.requests} />,
    <ChallengesSection key="competitions" {...state} />,
    <LeaderboardSection
      key="leaderboard"
      listing={listing}
      position={position}
      visibility={viewer.visibility}
      onChoose={show}
    />,
    ...rows
      .slice(0, expanded ? ROWS.all : ROWS.few)
      .map((row) => (
        <LeaderboardBar key={`bar ${row.person.id}`} row={row} isPublic={isPublic} tight={rows.length > 5} />
      )),
    rows.length > ROWS.few && !expanded && (
      <Button key="more" kind="secondary" label="See More" onPress={() => setExpanded(true)} style={styles.wide} />
    ),
    <FriendsFooter key="promotions" viewer={viewer} />,
  ];

  return (
    <Screen light={false} background="#000" edges="none">
      <ContentBlockList
        header={<FriendsHeader previewCards={state.previewCards} friendsCount={friends.length} />}
        blocks={blocks}
        {...pull}
        fromTop
      />
    </Screen>
  );
}

/** The spinner stops at the first change of a store, or after a moment without any. */
function useRefresh(fetchData: () => void) {
  const [refreshing, setRefreshing] = useState(false);
  // The stores are listened to only during a refresh. The cleanup runs when the refresh ends or
  // the screen goes, and it must pass the same `stop` to `unlisten` that `listen` was given.
  useEffect(() => {
    if (!refreshing) return;
    const stop = () => setRefreshing(false);
    const timer = setTimeout(stop, isIos ? 800 : 1200);
    for (const store of FRIENDS_STORES) store.listen(stop);
    return () => {
      clearTimeout(timer);
      for (const store of FRIENDS_STORES) store.unlisten(stop);
    };
  }, [refreshing]);
  const onRefresh = () => {
    // A pull during a running refresh is ignored, so the fetches are not started twice.
    if (refreshing) return;
    setRefreshing(true);
    fetchData();
  };
  return { refreshing, onRefresh };
}

function Requests({ requests }: { requests: FriendRequest[] }) {
  const styles = useSheet(sheet);
  const [room, setRoom] = useState(8);
  // Keeps one place free for the button. 8 requests all show, but of 9 only 7 do, and the button
  // offers 2 more. So it does not appear for a single hidden request.
  const shown = requests.length > room ? requests.slice(0, room - 1) : requests;
  const rest = requests.length - shown.length;

  const expand = () => {
    setRoom(1000);
    Haptics.l1();
  };

  return (
    <View>
      <FriendRequests requests={shown} />
      {rest > 0 && (
        <Button
          small
          kind="plain"
          label={`Wow, you’re popular! See ${rest} more requests...`}
          onPress={expand}
          style={styles.wide}
        />
      )}
    </View>
  );
}

const sheet = defineSheet(() => ({ wide: { marginHorizontal: GUTTER, marginTop: 10 } }));
