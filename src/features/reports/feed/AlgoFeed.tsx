/*
 * Shows the feed as one virtualised list, with the header and latest reports on top, and lays the
 * tour, the top bar and the mood panel over it. `useFeedActions` supplies the handlers and the
 * state of tour, mood panel and expanded cards, which flow down to header and rows. Scroll, layout
 * and content size events all report to `useLoadingMore`, which calls `fetchMore` on a timer while
 * the end is near. Once `reachedEnd` is set, that timer stops, the syncing footer goes away and a
 * last row for older reports is added.
 */
import { memo, type RefObject, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { type FlatList, type NativeScrollEvent, type NativeSyntheticEvent, Text, View } from 'react-native';
import type { AlgoFeedItem, LatestStats } from '@/core/feed/records';
import type { HealthScoreAlert } from '@/core/insights/records';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Viewer } from '@/core/user/records';
import type { NotificationPermission } from '@/platform/notifications';
import { isIos } from '@/platform/os';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { useTimers } from '@/shared/hooks/useTimers';
import { ModalPanel } from '@/shared/modal';
import type { Navigation } from '@/shared/navigation';
import { defineSheet, useSheet, useTheme } from '@/shared/styling';
import { TopOverlay } from '@/shared/tabFrame';
import { List, Spinner } from '@/shared/ui';
import { FeedCard } from '../cards/FeedCard';
import { FeedHeader } from './FeedHeader';
import { FeedTourOverlay } from './FeedTourOverlay';
import { LatestReports } from './LatestReports';
import { MoodHistory } from './MoodHistoryBox';
import { ConsultationRow, OlderReportsBox, TimeMachineButton } from './signposts';
import { TOUR_STAGES } from './tourStages';
import { useFeedActions } from './useFeedActions';

/**
 * Read once when the module loads, so the scroll threshold and the footer's height don't follow a
 * later change of the window's size.
 */
const { windowHeight } = getSizes();
/**
 * The distance from the bottom of the window to the end of the content, in layout units, below
 * which more cards are fetched.
 */
const NEAR_END = 2000;

export type FeedList = FlatList<AlgoFeedItem>;

interface Props {
  list: RefObject<FeedList | null>;
  viewer: Viewer;
  /**
   * The feed sets the status bar's style only while this is true.
   */
  showing: boolean;
  navigate: Navigation['navigate'];
  tw?: boolean;
  yesterdayUnread?: boolean;
  unreadChats: number;
  offersConsultation: boolean;
  content: readonly AlgoFeedItem[];
  latestStats: LatestStats;
  /**
   * Until this is true, the header gets no stats at all, so that it can tell stats that are still
   * loading from stats that are empty.
   */
  statsFetched: boolean;
  warning: HealthScoreAlert;
  workoutLink?: string;
  reachedEnd: boolean;
  /**
   * Called repeatedly by a timer, so its identity should stay stable between renders: a new
   * function restarts the wait.
   */
  fetchMore: () => void;
  handleRefresh: () => void;
  permission?: NotificationPermission;
  handleNotificationsPermissionPress: () => void;
}

/**
 * The last row, once there are no more cards to fetch. It is not the list's footer: that would show under the last card
 * rendered so far, and move away under the user's finger while more cards render.
 */
const OLDER_REPORTS: AlgoFeedItem = { id: 'older reports' };

/**
 * The row for older reports has an id of its own, so it gets a key in the same way as the cards.
 */
const keyOf = ({ id = '' }: AlgoFeedItem) => id;

/** The header, the latest reports and the cards in one list, with the overlays above it. */
export const AlgoFeed = memo(function AlgoFeed(props: Props) {
  const { list, viewer, navigate, content, latestStats, workoutLink, reachedEnd } = props;
  const styles = useSheet(sheet);
  const { light } = useTheme();
  const timers = useTimers();
  const { mood } = latestStats;
  const { actions, tourStage, showMood, expanded } = useFeedActions({
    userId: viewer.id,
    light,
    hasMood: Boolean(mood),
    navigate,
    list,
  });
  // Passing false once the end is reached stops the timer, even if the user stays at the bottom.
  const measure = useLoadingMore(!reachedEnd, props.fetchMore);
  const [scrolledDown, setScrolledDown] = useState(false);
  const [refreshing, setRefreshing] = useState(false);

  // With a window 800 high, the feed counts as scrolled down beyond an offset of 240. That shows
  // the top overlay on iOS and, in light mode on other systems, changes the status bar's style.
  const handleScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    actions.passStage(TOUR_STAGES.scroll);
    measure({ offset: contentOffset.y });
    setScrolledDown(contentOffset.y > 0.3 * windowHeight);
  };

  // `handleRefresh` returns nothing to wait for, so the spinner hides after a fixed time, whether
  // or not new data has arrived. Further pulls are ignored until then.
  const handlePull = () => {
    if (refreshing) return;
    setRefreshing(true);
    props.handleRefresh();
    timers.after(isIos ? 800 : 1200, () => setRefreshing(false));
  };

  // The extra row must be the `OLDER_REPORTS` object itself, not a copy, because `renderRow`
  // recognises it by identity.
  const rows = useMemo(() => (reachedEnd ? [...content, OLDER_REPORTS] : content), [content, reachedEnd]);
  // The expanded state, the mood and the workout link go only to the kind of card that uses them,
  // so the props of other cards stay the same when these change. Whatever a row reads must also be
  // among the dependencies, or rows would go on showing old values.
  const renderRow = useCallback(
    ({ item }: { item: AlgoFeedItem }) =>
      item === OLDER_REPORTS ? (
        <OlderReportsBox actions={actions} />
      ) : (
        <FeedCard
          item={item}
          viewer={viewer}
          light={light}
          navigate={actions.navigate}
          handleDayPress={actions.handleDayPress}
          handleMoodPress={actions.handleMoodPress}
          handleTourStartPress={actions.handleTourStartPress}
          handleExpanded={actions.handleExpanded}
          expanded={item.slug === 'leaderboard_friends' && expanded.includes(item.date ?? '')}
          latestMood={item.slug === 'mood_score' ? mood : undefined}
          workoutLink={item.slug === 'workout_program' ? workoutLink : undefined}
        />
      ),
    [viewer, light, actions, expanded, mood, workoutLink],
  );

  // The overlays come after the list because later siblings are drawn on top of earlier ones.
  return (
    <View style={styles.feed}>
      {/* The status bar's text is white above the header, which is dark even in light mode. On iOS, it stays white when
          the header has scrolled away, because `TopOverlay` then puts a dark gradient behind the status bar. */}
      {props.showing && <StatusBarStyle light={light && scrolledDown && !isIos} />}
      <List
        ref={list}
        testID="feed"
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderRow}
        initialNumToRender={2}
        maxToRenderPerBatch={1}
        updateCellsBatchingPeriod={16}
        windowSize={7}
        indicatorStyle={light ? 'black' : 'white'}
        scrollEventThrottle={400}
        onScroll={handleScroll}
        onLayout={({ nativeEvent }) => measure({ window: nativeEvent.layout.height })}
        onContentSizeChange={(_, height) => measure({ content: height })}
        refreshing={refreshing}
        onRefresh={handlePull}
        fromTop
        ListHeaderComponent={
          <>
            <FeedHeader
              viewer={viewer}
              latestStats={props.statsFetched ? latestStats : undefined}
              unreadChats={props.unreadChats}
              warning={props.warning}
              permission={props.permission}
              handleNotificationsPermissionPress={props.handleNotificationsPermissionPress}
              actions={actions}
            />
            <LatestReports
              username={viewer.username}
              location={latestStats.currentLocation}
              tw={props.tw}
              yesterdayUnread={props.yesterdayUnread}
              actions={actions}
            />
            {props.offersConsultation && (
              <ConsultationRow onPress={() => navigate('Consult', { userId: viewer.id, from: 'feed' })} />
            )}
          </>
        }
        ListFooterComponent={
          reachedEnd ? null : (
            <View style={styles.syncing}>
              <Spinner color={SYNCING_BLUE} />
              <Text style={styles.syncingText}>Syncing new data</Text>
            </View>
          )
        }
      />
      {tourStage && <FeedTourOverlay stage={tourStage} onContinue={() => actions.passStage(tourStage)} />}
      <TopOverlay shown={isIos && scrolledDown} light={light}>
        <TimeMachineButton onPress={actions.handleTimeMachinePress} />
      </TopOverlay>
      <ModalPanel isVisible={showMood} close={actions.closeMood} useScaleAnimation>
        <MoodHistory
          handleStartPress={() => navigate('MoodAdd', { from: 'header' })}
          handleMoodAnalyticsPress={() => actions.handleAnalyticsPress('mood', 'algo')}
        />
      </ModalPanel>
    </View>
  );
});

/** Keeps fetching while the end of the list is near, since a list that is shorter than the window never scrolls. */
function useLoadingMore(moreToCome: boolean, fetchMore: () => void) {
  // Offset, window and content height arrive in separate events. The ref keeps the latest of each,
  // and storing them causes no render.
  const heights = useRef({ offset: 0, window: 0, content: 0 });
  // Starts as true so that fetching begins before anything has been measured.
  const [nearEnd, setNearEnd] = useState(true);
  useEffect(() => {
    if (!nearEnd || !moreToCome) return;
    // The first call comes after 300 ms, and the calls go on until the end is far enough away or
    // nothing more is to come. The timer doesn't check whether an earlier fetch is still running.
    const timer = setInterval(fetchMore, 300);
    return () => clearInterval(timer);
  }, [nearEnd, moreToCome, fetchMore]);
  // Takes just the heights that changed and merges them into the stored ones before judging the
  // distance.
  return (measured: Partial<typeof heights.current>) => {
    // With content 5000 high, a window of 800 and an offset of 2400, 1800 remain, which is below
    // `NEAR_END`, so fetching goes on. At an offset of 2000, 2200 remain and it stops.
    const { offset, window, content } = Object.assign(heights.current, measured);
    // While another tab is open, all measured heights are 0.
    if (window > 0 && content > 0) setNearEnd(content - offset - window < NEAR_END);
  };
}

const SYNCING_BLUE = '#175cf8';

/**
 * The syncing footer is part of the content's height, so its 0.6 of a window counts towards the
 * distance that `useLoadingMore` measures.
 */
const sheet = defineSheet(({ colors, text }) => ({
  feed: { flex: 1, overflow: 'hidden', backgroundColor: colors.background },
  syncing: { minHeight: 0.6 * windowHeight, alignItems: 'center', gap: 10, paddingTop: 48 },
  syncingText: { ...text.label, fontSize: 15, color: SYNCING_BLUE },
}));
