/*
 * Shows the user's visits and travels as one scrolling feed, with a map above it on iOS. The hook
 * supplies the feed and the means to refresh or extend it, and this code decides what to draw from
 * that state: a spinner before the first data, an explanation if there are no places, or else the
 * list. Scrolling feeds back into the hook by asking for older days ahead of time. Demo data take
 * the same path, but opening a row or asking for more gives a notice instead.
 */
import { memo, type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { type FlatList, type NativeScrollEvent, Text, useWindowDimensions, View } from 'react-native';
import type { PlacesFeedItem } from '@/core/places/summaries';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { useInsets } from '@/platform/insets';
import { isIos } from '@/platform/os';
import { DemoFlag } from '@/settings';
import type { TabHandle } from '@/shared/home';
import { useNavigation } from '@/shared/navigation';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';
import { BackButton, Button, EmptyState, List, LoadFailure, Spinner } from '@/shared/ui';
import { daysAgo } from '../days';
import { TRACKING_UNAVAILABLE_TEXT } from '../setup/useTracking';
import { TravelRow, VisitRow } from './rows';
import { useVisitsList, type VisitsFetchers } from './useVisitsList';
import { VisitsDayHeader } from './VisitsDayHeader';
import { MAP_HEIGHT, VisitsMapHeader } from './VisitsMapHeader';

/** In points: when less than this is left to scroll, older days are fetched. */
const NEAR_END = 1400;

/**
 * Stands in for opening a row and for loading older days while the list shows demo data.
 */
const retailBlocker = () =>
  alert(
    'You are browsing a demo with fake data',
    'Once you set up your own account, you’ll be able to see more details in your own actual life history.',
  );

/** The result of the latest request for the visits of the last days, and the day on which it was sent. */
export interface VisitsRequestResult {
  /**
   * A day key, compared with today's key to tell whether the result still counts.
   */
  day: string;
  /**
   * False leads to the failure message with its retry, true to the text about detecting locations.
   */
  answered: boolean;
}

/**
 * Includes the fetchers because the whole props object is handed to `useVisitsList`, which picks
 * them from it.
 */
interface Props extends VisitsFetchers {
  viewer: Viewer;
  demo: boolean;
  /**
   * Only passed on to the Day screen.
   */
  light: boolean;
  inTab: boolean;
  /**
   * Switches off work that is pointless while the list is hidden: the repeated requests for first
   * data, the map's status bar style and the clock of the card below the map.
   */
  showing: boolean;
  /** Hides the settings. */
  readonly: boolean;
  /** Whether this build can't track. The list then shows what other devices have tracked. */
  unavailable: boolean;
  /**
   * Missing until there is a result. A list without places shows a spinner until then.
   */
  latest?: VisitsRequestResult;
  handleSettingsOpen: () => void;
  handleGpsSettings: () => void;
  ref?: Ref<TabHandle>;
}

/** Day by day, the latest first: where the user was, and how they got there. */
export function VisitsList(props: Props) {
  const { viewer, demo, light, inTab, showing, readonly, unavailable, handleSettingsOpen, ref } = props;
  const styles = useSheet(sheet);
  const { navigate } = useNavigation();
  const { top } = useInsets();
  // Either source of demo mode counts here. `demo` itself is still passed to the rows, as the day
  // header combines it with DemoFlag on its own.
  const canned = demo || DemoFlag;
  const list = useVisitsList(viewer.id, canned, showing, props);
  const { currentLocation } = list;
  // The hours matter only if the latest visit is to the place named exactly "Home". The 0 keeps
  // today's header from saying that the user stayed home.
  const homeHours = currentLocation?.name === 'Home' ? list.homeHours : 0;

  const scroller = useRef<FlatList<PlacesFeedItem>>(null);
  // The handle can be made once because it reads the ref at the time of the call. While a spinner
  // is shown in place of the list, the call does nothing.
  useImperativeHandle(ref, () => ({ scrollToTop: () => scroller.current?.scrollToOffset({ offset: 0 }) }), []);

  // Kept stable between renders, since a new function would defeat the memo of every row.
  const open = useCallback(
    (item: PlacesFeedItem) => {
      // Must come first, so that demo items never reach the real screens. Day headers are handled
      // next because they open by date and need no id, unlike visits and travels.
      if (canned) retailBlocker();
      else if (item.type === 'timestamp') {
        const date = item.moment;
        navigate('Day', { date, title: date.format('MMMM D'), from: 'visitHeader', tab: 'places', light });
      } else if (!item.id) alert(item.type === 'visit' ? 'Invalid visit' : 'Invalid travel');
      else if (item.type === 'visit') navigate('Visit', { from: 'places', visitId: item.id });
      else navigate('Travel', { from: 'travels', travelId: item.id });
    },
    [canned, light, navigate],
  );
  // Only day headers receive the real hours. Visits and travels get a constant 0, so a change in
  // the hours doesn't redraw them.
  const renderItem = useCallback(
    ({ item }: { item: PlacesFeedItem }) => (
      <Row
        item={item}
        viewer={viewer}
        demo={demo}
        homeHours={item.type === 'timestamp' ? homeHours : 0}
        onOpen={open}
      />
    ),
    [viewer, demo, homeHours, open],
  );

  // True at first because the list opens at the top, with the map under the status bar.
  const [mapOnTop, setMapOnTop] = useState(true);
  function handleScroll({ contentSize, contentInset, contentOffset, layoutMeasurement }: NativeScrollEvent) {
    // Switches 64 points before the map has fully scrolled away. With a map of 340 points that is
    // at an offset of 276.
    setMapOnTop(contentOffset.y < MAP_HEIGHT - 64);
    // What remains below the visible part. A content height of 3000, no inset, an offset of 1000
    // and a view of 800 leave 1200, which is under NEAR_END and loads older days.
    const left = contentSize.height + (contentInset?.bottom ?? 0) - contentOffset.y - layoutMeasurement.height;
    // This can run on many scroll events in a row. `loadOlder` ignores calls that follow within
    // 800 ms of one it has accepted.
    if (left < NEAR_END && !canned) list.loadOlder();
  }

  // Nothing is known yet. With real data, the hook keeps asking every ten seconds while this
  // screen is focused and showing.
  if (!list.fetched) return <Spinner fill />;
  const hasPlaces = currentLocation?.id && list.places.length > 0;
  // Outside iOS the explanation replaces the whole list. On iOS it takes the map's place in the
  // list header, so the days stay below it.
  if (!hasPlaces && !isIos) return <Detecting {...props} refresh={list.refresh} refreshing={list.refreshing} />;
  const mapHeader = hasPlaces && isIos && (
    <VisitsMapHeader
      currentLocation={currentLocation}
      places={list.places}
      travels={list.travels}
      unidentified={list.unidentified}
      inTab={inTab}
      showing={showing}
      underClock={mapOnTop}
      demo={canned}
      onSettings={readonly ? undefined : handleSettingsOpen}
    />
  );
  // An unknown signup age counts as old enough, so the button for older days is hidden only for
  // accounts known to be younger than three days.
  const hasHistory = (viewer.daysSinceSignup ?? Infinity) >= 3;
  // Goes into the footer, so a failed request leaves the days already loaded in view.
  const failure = list.request.isError && <LoadFailure what="Some days" {...list.request} style={styles.failure} />;
  return (
    <List
      ref={scroller}
      data={list.items}
      keyExtractor={({ key }) => key}
      renderItem={renderItem}
      initialNumToRender={8}
      maxToRenderPerBatch={4}
      style={!isIos && { marginTop: top }}
      contentContainerStyle={!isIos && styles.bare}
      onRefresh={list.refresh}
      refreshing={list.refreshing}
      refreshTint="#00aeef"
      fromTop={isIos}
      scrollEventThrottle={isIos ? 600 : undefined}
      onScroll={isIos ? ({ nativeEvent }) => handleScroll(nativeEvent) : undefined}
      ListHeaderComponent={
        <>
          {/* On iOS the back button lies on the map. */}
          {!isIos && !inTab && <BackButton style={styles.back} />}
          {hasPlaces ? mapHeader : <Detecting {...props} refresh={list.refresh} refreshing={list.refreshing} />}
          {hasPlaces && unavailable && <Text style={styles.notice}>{TRACKING_UNAVAILABLE_TEXT}</Text>}
        </>
      }
      ListFooterComponent={
        (currentLocation || failure) && (
          <View style={styles.footer}>
            {failure}
            {currentLocation && hasHistory && !demo && (
              <Button
                kind="secondary"
                label={list.loadingOlder ? 'Loading...' : 'View older'}
                underlay="#2563f1"
                onPress={canned ? retailBlocker : list.loadOlder}
              />
            )}
          </View>
        )
      }
    />
  );
}

interface RowProps {
  item: PlacesFeedItem;
  viewer: Viewer;
  demo: boolean;
  homeHours: number;
  onOpen: (item: PlacesFeedItem) => void;
}

/**
 * Memoised because each load of older days renders the list again. It relies on `onOpen` and the
 * items keeping their identity.
 */
const Row = memo(function Row({ item, viewer, demo, homeHours, onOpen }: RowProps) {
  // Read inside the row, so a new font scale redraws it even if its props are unchanged.
  const { fontScale } = useWindowDimensions();
  const onPress = () => onOpen(item);
  switch (item.type) {
    case 'timestamp':
      return <VisitsDayHeader day={item.moment} homeHours={homeHours} demo={demo} onPress={onPress} />;
    case 'visit':
      return <VisitRow visit={item} multiplier={fontScale} onPress={onPress} />;
    case 'travel':
      return <TravelRow travel={item} viewer={viewer} onPress={onPress} />;
    default:
      return null;
  }
});

const DETECTING =
  'Your Places tracking is now active! Check back later today to see new places that were detected. Note this feature requires background access and “Always Allow” permissions to function in the background. If you have issues with visits not showing, you may need to review the app permissions or try reinstalling the app.';

/**
 * Goes through three stages in order: waiting for today's request, its failure, and an answer
 * without places. Only the last may claim that nothing was found.
 */
function Detecting(props: Props & Pick<ReturnType<typeof useVisitsList>, 'refresh' | 'refreshing'>) {
  const { inTab, readonly, unavailable, latest, handleSettingsOpen, handleGpsSettings } = props;
  const styles = useSheet(sheet);
  const { goBack } = useNavigation();
  const back = !inTab && <Button kind="secondary" label="Go back" onPress={goBack} />;
  // Shows a spinner until a request that was sent today has ended. The result of an earlier day's request says nothing
  // about the places since then.
  if (latest?.day !== daysAgo(0).dayKey()) return <Spinner style={styles.detecting} />;
  // The retry is the hook's `refresh`. Its busy state lasts 2.4 seconds from the press, however
  // long the requests take.
  if (!latest.answered)
    return (
      <LoadFailure what="Recent places" isFetching={props.refreshing} refetch={props.refresh} style={styles.detecting}>
        {back}
      </LoadFailure>
    );
  return (
    <EmptyState
      icon="nav/places_icon.png"
      title={unavailable ? 'No recent places' : 'Detecting locations...'}
      message={unavailable ? TRACKING_UNAVAILABLE_TEXT : DETECTING}
      style={styles.detecting}
    >
      {back}
      {!readonly && isIos && <Button kind="secondary" label="Review Settings" onPress={handleSettingsOpen} />}
      {!readonly && !isIos && !unavailable && (
        <Button kind="secondary" label="Check GPS settings" onPress={handleGpsSettings} />
      )}
    </EmptyState>
  );
}

const sheet = defineSheet(({ colors, text }) => {
  // For the footer, a window of 1200 points with a map of 460 gives 1200 - 460 - 232 = 508. A
  // window of 844 gives about 241, so the minimum of 320 applies.
  const { windowHeight } = getSizes();
  return {
    bare: { paddingTop: 20 },
    back: { marginLeft: GUTTER, marginBottom: 12 },
    detecting: { minHeight: windowHeight },
    notice: { ...text.detail, margin: GUTTER, padding: 14, borderRadius: 14, backgroundColor: colors.card },
    failure: { paddingHorizontal: 0 },
    // Leaves empty space below the list. The user can then scroll even the oldest day up to where the latest day is when
    // the list opens.
    footer: { minHeight: 50, margin: 32, marginBottom: Math.max(320, windowHeight - MAP_HEIGHT - 232) },
  };
});
