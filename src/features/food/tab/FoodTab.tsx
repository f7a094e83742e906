/*
 * Draws the food tab as one list: the capture header on top, then the rows that `rowsOf` picks
 * from the loaded data, each drawn by the entry for its id in `drawings`. A photo from the header
 * goes through `handlePhoto` into the state here and opens the upload panel above the list.
 * `inView` ties the parts together: data loading, timer, camera, status bar and panel all depend
 * on whether the user can see the tab.
 */
import { type ReactElement, useEffect, useMemo, useRef, useState } from 'react';
import { type FlatList, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { usePreventReload } from '@/platform/frame/preventReload';
import { isIos } from '@/platform/os';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { type FoodTabProps, TAB_BAR_HEIGHT } from '@/shared/home';
import { defineSheet } from '@/shared/styling';
import { HEADER_HEIGHT, SLANT_HEIGHT, TopOverlay } from '@/shared/tabFrame';
import { Button, List, Spinner } from '@/shared/ui';
import { calculateMeal } from '../mealSlots';
import { BOX_MARGIN } from './boxes/FoodBox';
import { FoodTimerCard, FoodTimingBox } from './boxes/FoodTimerCard';
import { GradesBox } from './boxes/GradesBox';
import { GuidesBox } from './boxes/GuidesBox';
import { FrequentMealsBox, RestaurantsBox, SelfAnalysisBox } from './boxes/insights';
import { HistoryButton, OnboardingBox } from './boxes/progress';
import { FoodCaptureHeader } from './header/FoodCaptureHeader';
import { createFoodTabLinks } from './links';
import { type CapturedPhoto, PhotoUploadPanel } from './PhotoUploadPanel';
import { type FoodTabRow, keyOfRow, rowsOf } from './rows';
import { useFoodData } from './useFoodData';

const { windowHeight } = getSizes();

export default function FoodTab(props: FoodTabProps) {
  const { viewer, light, tw, tl, guidesRead, navigate, onRef, handleDimTabs, handleUndimTabs } = props;
  const styles = sheet(light);
  // False as soon as one of the three conditions fails: another tab is showing, another screen has
  // the focus, or the tab is in the background.
  const inView = props.showing && props.isFocused && !props.backgrounded;
  const { state, analytics, hasCameraPermission, showFoodTimer, refreshing, refresh } = useFoodData(props, inView);
  const { attributes, foodStreaks, totalMeals } = state;
  // Keeps the same links between renders, until one of their inputs changes.
  const links = useMemo(() => createFoodTabLinks(navigate, viewer.id, light), [navigate, viewer.id, light]);

  const list = useRef<FlatList<FoodTabRow>>(null);
  // Hands the parent a way to scroll up, and takes it back on unmount, so that the parent holds no
  // handle to a list that is gone.
  useEffect(() => {
    onRef({ scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: true }) });
    return () => onRef(null);
  }, [onRef]);
  const [scrolledDown, setScrolledDown] = useState(false);
  const [headerOnTop, setHeaderOnTop] = useState(true);

  // The last photo stays set after its panel has closed, so that the panel can fade out.
  const [photo, setPhoto] = useState<CapturedPhoto & { number: number }>();
  const [panelOpen, setPanelOpen] = useState(false);
  // A reload would close the panel, and lose a photo or label that is not stored yet. So reloads are blocked even while
  // another tab is visible.
  usePreventReload(panelOpen);
  // Out of view, the panel hides but counts as open. It comes back with the tab, with its upload
  // and label intact.
  const panelShows = panelOpen && inView;
  // The cleanup undims the tabs when the panel closes, when the tab goes out of view, and on
  // unmount. So each dimming is matched by one undimming.
  useEffect(() => {
    if (!panelShows) return;
    handleDimTabs();
    return handleUndimTabs;
  }, [panelShows, handleDimTabs, handleUndimTabs]);

  function handlePhoto(uri: string) {
    // Fixes the meal and day at the moment of the photo, so that a slow upload or a later retry
    // cannot move it to another meal. The number grows with each photo, 1, 2 and so on, and serves
    // as the panel's key: a new number mounts a fresh panel.
    setPhoto((last) => ({ uri, ...calculateMeal('camera'), number: (last?.number ?? 0) + 1 }));
    setPanelOpen(true);
  }

  // The `Record` type makes the compiler demand a drawing for each row id, so a new kind of row
  // cannot be added to the list without one here.
  const drawings: Record<FoodTabRow['id'], (row: FoodTabRow) => ReactElement> = {
    nutritionist: () => <Button label="Start Food Analysis" onPress={links.nutritionist} style={styles.nutritionist} />,
    loading: () => <Spinner style={styles.loading} />,
    // The card also counts as not showing once the user has scrolled far down, which spares the
    // work for a timer out of sight.
    fasting: () => (
      <FoodTimerCard
        userId={viewer.id}
        state={state}
        showing={inView && !scrolledDown}
        showFoodTimer={showFoodTimer}
        tw={tw}
        links={links}
      />
    ),
    food_timing: ({ daysAgo = 1 }) => (
      <FoodTimingBox daysAgo={daysAgo} days={foodStreaks} attributes={attributes} links={links} />
    ),
    history_button: () => (
      <HistoryButton totalMeals={totalMeals} streak={state.currentMealStreak} days={foodStreaks} links={links} />
    ),
    guides: () => <GuidesBox guidesRead={guidesRead} tw={tw} links={links} />,
    self_analysis: () => <SelfAnalysisBox days={foodStreaks} tw={tw} links={links} />,
    onboarding: () => (
      <OnboardingBox
        count={state.onboardingCount}
        days={foodStreaks}
        guidesRead={guidesRead}
        attributes={attributes}
        tw={tw}
        links={links}
      />
    ),
    grades: () => <GradesBox scores={state.score?.scoreBreakdown} attributes={attributes} tl={tl} />,
    frequent_meals: () => <FrequentMealsBox meals={analytics.repeatMeals} tw={tw} />,
    restaurants: () => <RestaurantsBox restaurants={analytics.restaurants} tw={tw} navigate={navigate} />,
  };

  // The panel sits beside the list and not in it, so scrolling cannot unmount it. It stays mounted
  // after closing, because `photo` remains set, and is replaced when the next photo arrives.
  return (
    <View style={styles.tab}>
      {/* The header and the shade behind the status bar are always dark. In the light color scheme, the status bar's
          text therefore has to be made white. */}
      {light && inView && (headerOnTop || scrolledDown) && <StatusBarStyle />}
      <List
        ref={list}
        data={rowsOf({ ...state, ...analytics, showFoodTimer, tw, daysSinceSignup: viewer.daysSinceSignup ?? 0 })}
        keyExtractor={keyOfRow}
        renderItem={({ item }) => drawings[item.id](item)}
        ListHeaderComponent={
          <FoodCaptureHeader
            userId={viewer.id}
            state={state}
            repeatMeals={analytics.repeatMeals}
            cameraUsable={inView && hasCameraPermission}
            scrolledDown={scrolledDown}
            panelOpen={panelOpen}
            tw={tw}
            links={links}
            onPhoto={handlePhoto}
          />
        }
        contentContainerStyle={styles.rows}
        indicatorStyle={light ? 'black' : 'white'}
        initialNumToRender={1}
        maxToRenderPerBatch={1}
        // Some boxes are taller than the screen. With a smaller `windowSize`, scrolling reaches rows that aren't rendered
        // yet.
        windowSize={7}
        refreshing={refreshing}
        onRefresh={refresh}
        fromTop
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          // Only iOS ever sets this, so elsewhere the overlay stays hidden and scrolling alone
          // does not pause the timer card. On a window 800 high, the switch comes beyond 400.
          setScrolledDown(isIos && contentOffset.y > windowHeight / 2);
          // Setting a state to the value it already has does not render the tab again, so these
          // frequent events cost little until a limit is crossed.
          setHeaderOnTop(contentOffset.y < HEADER_HEIGHT - SLANT_HEIGHT);
        }}
      />
      <TopOverlay shown={scrolledDown} light={light} hideMs={480}>
        {null}
      </TopOverlay>
      {photo && (
        <PhotoUploadPanel
          key={photo.number}
          photo={photo}
          visible={panelShows}
          userId={viewer.id}
          coachId={props.coachId}
          endsChosenFast={state.fastingMode === 'fasting' && state.manualMode}
          onMeal={links.meal}
          onClose={() => setPanelOpen(false)}
        />
      )}
    </View>
  );
}

/**
 * The space below the last row has to clear the tab bar. On a window 800 high, the first value is
 * 120; on a low window, the bar's height plus 24 can be the larger one.
 */
const sheet = defineSheet(({ colors }) => ({
  tab: { flex: 1, backgroundColor: colors.background },
  rows: { paddingBottom: Math.max(0.15 * windowHeight, TAB_BAR_HEIGHT + 24) },
  nutritionist: { marginHorizontal: BOX_MARGIN, marginVertical: 12 },
  loading: { minHeight: 0.4 * windowHeight },
}));
