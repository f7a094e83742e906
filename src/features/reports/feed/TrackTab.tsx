/*
 * Gathers what the feed needs from three stores and two hooks and passes it to `AlgoFeed`. The
 * hooks run here, outside `WhileSeen`, so requests and store updates go on while nothing is drawn.
 * Cards travel as a map and an order, and are joined into a list again just before rendering.
 */
import { useImperativeHandle, useMemo, useRef } from 'react';
import { FeedStore } from '@/core/feed/FeedStore';
import { useStores } from '@/core/flux';
import { InsightStore } from '@/core/insights/InsightStore';
import { UserStore } from '@/core/user/UserStore';
import type { TrackTabProps } from '@/shared/home';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { ThemeProvider } from '@/shared/styling';
import { WhileSeen } from '../WhileSeen';
import { AlgoFeed, type FeedList } from './AlgoFeed';
import { useFeedRequests } from './useFeedRequests';
import { useNotifications } from './useNotifications';

/**
 * One fixed array for each group of stores, so the hooks below see the same value on each render.
 */
const [FEED, INSIGHTS, USER] = [[FeedStore], [InsightStore], [UserStore]];

/**
 * Until the figures have loaded, the feed counts as empty even if the store already has cards.
 */
function buildTrackState() {
  const statsFetched = FeedStore.getStatsLoaded();
  const feed = statsFetched ? FeedStore.getEntireFeed() : [];
  // Stored by id, so that a card counts as unchanged when others are added above it.
  const cards = Object.fromEntries(feed.map((card) => [card.id, card]));
  return { statsFetched, latestStats: FeedStore.getLatest(), cards, order: feed.map(({ id = '' }) => id) };
}

/** The reports tab. It fetches the feed even while it is hidden, since the life tab shows the same cards. */
export default function TrackTab(props: TrackTabProps) {
  const { viewer, light, navigate, showing, isFocused, onRef, tl, handleRefetchAttributes } = props;
  const list = useRef<FeedList>(null);
  // The list is looked up at the time of the call, so the handle never goes stale, and scrolling
  // does nothing while no list is mounted.
  useImperativeHandle(
    onRef,
    () => ({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }) }),
    [],
  );

  const { statsFetched, latestStats, cards, order } = useStableStores(FEED, buildTrackState, []);
  // Rebuilt only when the cards or their order change. An id without a card is skipped.
  const content = useMemo(() => order.flatMap((id) => cards[id] ?? []), [cards, order]);
  // Without `tl` the store is not asked, and the empty object means no alert in the header.
  const warning = useStableStores(INSIGHTS, () => (tl ? InsightStore.getAlert(viewer.id) : {}), [tl, viewer.id]);
  const workoutLink = useStores(USER, () => UserStore.getAttributesForUser(viewer.id).workout_link?.value, [viewer.id]);
  const { reachedEnd, fetchMore, handleRefresh } = useFeedRequests(viewer, showing, handleRefetchAttributes);
  const { permission, handleNotificationsPermissionPress } = useNotifications(viewer.id);

  return (
    <WhileSeen seen={showing && isFocused}>
      <ThemeProvider light={light}>
        <AlgoFeed
          list={list}
          viewer={viewer}
          showing={showing}
          navigate={navigate}
          tw={props.tw}
          yesterdayUnread={props.yesterdayUnread}
          unreadChats={props.unreadChats ?? 0}
          offersConsultation={Boolean(props.attributesLoaded) && !props.consultation?.value}
          content={content}
          latestStats={latestStats}
          statsFetched={statsFetched}
          warning={warning}
          workoutLink={workoutLink}
          reachedEnd={reachedEnd}
          fetchMore={fetchMore}
          handleRefresh={handleRefresh}
          permission={permission}
          handleNotificationsPermissionPress={handleNotificationsPermissionPress}
        />
      </ThemeProvider>
    </WhileSeen>
  );
}
