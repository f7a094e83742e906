/*
 * Puts the score tab together: header, grades, trend sections and boxes in one scrolling page,
 * with a range bar laid over it. ScoreTab runs the requests from its first mount, and ScoreList,
 * mounted once the tab has been shown, draws the result. There the score state and the tracking
 * signal go into useScoreActivation, whose `scoreEnabled` decides which rows appear. useSections
 * tracks the open sections and says when the range bar is due; the number of days chosen in the
 * bar goes back into each section row.
 */
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { MIN_ACCURACY_FOR_SCORE } from '@/core/text/scores';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { DemoFlag, settings } from '@/settings';
import type { ScoreTabProps } from '@/shared/home';
import { NavigationService, resetAction, useNavigation } from '@/shared/navigation';
import { ThemeProvider } from '@/shared/styling';
import { HEADER_HEIGHT, SLANT_HEIGHT, TopOverlay } from '@/shared/tabFrame';
import { Deferred, Page } from '@/shared/ui';
import { ScoreSectionRow } from '../sections/ScoreSectionRow';
import { SECTION_KEYS } from '../sections/sections';
import { HabitLabsBox, HealthWarningsBox, TrackingSignalBox } from './boxes';
import { GradesRow } from './GradesRow';
import { HealthScoreOnboarding } from './HealthScoreOnboarding';
import { LoadingRow, QuizRow, RangeBar, RecommendationRow, TrendsPanel } from './rows';
import { ScoreHeader } from './ScoreHeader';
import { ScoreTabStyles } from './ScoreTabStyles';
import { useScoreState, useTrackingSignal } from './scoreState';
import { useScoreActivation } from './useScoreActivation';
import { type ScoreRequests, useScoreRequests } from './useScoreRequests';
import { useSections } from './useSections';

/**
 * Read once when the module loads, so the scroll threshold does not follow a later change of the
 * window.
 */
const { windowHeight } = getSizes();

const NOT_CALCULATED =
  'Your latest health score has not been computed. Make sure you have enough data and then reopen the app. You need to track enough data in Quorvel before we can calculate it for you —\u00a0especially your recent steps and sleep, which can be reviewed in the Track tab.';

/** The home screen mounts this tab hidden, for its requests. Nothing is rendered until it first shows. */
export default function ScoreTab(props: ScoreTabProps) {
  const requests = useScoreRequests(props.viewer, props.demo ?? false);
  const [seen, setSeen] = useState(false);
  // Setting state during render makes React render again at once. It is never set back, so the
  // list stays mounted behind other tabs and keeps its open sections and summaries.
  if (props.showing && !seen) setSeen(true);
  // The first render takes long, so it is deferred until the tab bar has responded to the press.
  const isRendered = useDeferredValue(seen);
  return (
    <ThemeProvider light={props.light}>{isRendered && <ScoreList {...props} requests={requests} />}</ThemeProvider>
  );
}

function ScoreList(props: ScoreTabProps & { requests: ScoreRequests }) {
  const { viewer, showing, isFocused, light, tw = false, demo = false, navigate, onRef, requests } = props;
  const styles = ScoreTabStyles(light);
  const navigation = useNavigation();
  // Either the prop or the setting turns on demo mode. Where `demo` alone is tested, as for the
  // exit button, the tracking signal and its box, the setting by itself changes nothing.
  const demoMode = demo || DemoFlag;
  // The score state follows `showing` alone; the signal and the activation also wait for the
  // focus.
  const inView = showing && isFocused;

  const state = useScoreState(showing, demoMode);
  const { score, scoreAnalysis, scoreDelta, grades, tl, foodOff } = state;
  const signal = useTrackingSignal(viewer.id, inView && !demo);
  const { scoreEnabled, handleEnablePress } = useScoreActivation({ state, signal, requests, inView });
  const { opened, showTopControls, handleSectionToggle, closeAll } = useSections(viewer.id, demoMode);
  const [daysToGoBack, setDaysToGoBack] = useState(30);
  const [headerOnTop, setHeaderOnTop] = useState(true);
  // Writing to this map renders nothing by itself. It lives as long as the list, so it outlasts
  // the closing of a section.
  const [trendMessages] = useState(() => new Map<string, string>());

  const list = useRef<ScrollView>(null);
  useEffect(() => {
    // The scroll is handed to closeAll instead of being started beside it, so closeAll decides
    // when it runs.
    onRef?.({ scrollToTop: () => closeAll(() => list.current?.scrollTo({ y: 0, animated: true })) });
    // Withdraws the handle on unmount, and before a new one is given when `onRef` or `closeAll`
    // changes, so the parent is not left with an outdated one.
    return () => onRef?.(null);
  }, [onRef, closeAll]);

  // In a window 800 points high, each scroll event beyond 640 calls fetchDataOnce, so that
  // function has to bear repeated calls.
  function handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset;
    // Turns false once the header has scrolled away down to its slant. While the value stays the
    // same, setting it again changes nothing.
    setHeaderOnTop(y < HEADER_HEIGHT - SLANT_HEIGHT);
    // The tracking signal is at the end of the list, so its data are fetched only when the user scrolls down.
    if (y > 0.8 * windowHeight) requests.fetchDataOnce();
  }

  // Demo mode is tested first because it opens the screen whatever the score is. Otherwise a total
  // of 0 is treated like a missing one and brings the alert.
  function handleHealthScoreOpen() {
    if (demoMode) navigate('HealthScore', { from: 'pro', demo: true });
    else if (score?.totalScore) navigate('HealthScore', { from: 'pro' });
    else alert('Health score not calculated yet', NOT_CALCULATED);
  }

  function handleLearnPress() {
    if (demoMode) alert('Feature not enabled for this demo');
    else navigate('Content', { url: settings.scoreExplainer, title: 'The Health Score' });
  }

  // Without a previous screen there is nothing to go back to, so the navigation is reset to Start.
  function handleExitPress() {
    if (props.canGoBack) navigation.goBack();
    else NavigationService.dispatch(resetAction('Start'));
  }

  // Shared by TrackingSignalBox and HealthScoreOnboarding, of which at most one is rendered,
  // depending on `scoreEnabled`.
  const circles = { signal, foodOff, userId: viewer.id, navigate };
  // False on any platform but iOS, where the header then never counts as covered and its emblem
  // keeps its size.
  const showRangeBar = isIos && showTopControls;
  // An unknown signup age counts as 0 and so blocks the recommendation; day 5 is the first to
  // pass. An unknown accuracy, by contrast, counts as 100 below and does not hold the row back.
  const mayAsk = isIos && scoreEnabled && !demoMode && (viewer.daysSinceSignup ?? 0) > 4;
  return (
    <View style={styles.container}>
      {/* The header and the gradient behind the range bar are dark even in light mode, so the status bar's text must be
          white there. */}
      {light && inView && (headerOnTop || showRangeBar) && <StatusBarStyle />}
      <Page
        ref={list}
        testID="health"
        onRefresh={requests.refresh}
        refreshing={requests.refreshing}
        fromTop
        onScroll={handleScroll}
        scrollEventThrottle={100}
        indicatorStyle={light ? 'black' : 'white'}
        bounces={!demo}
      >
        <ScoreHeader
          state={state}
          enabled={scoreEnabled}
          signal={signal}
          tw={tw}
          demo={demoMode}
          covered={showRangeBar}
          handleHealthScorePress={handleHealthScoreOpen}
          handleLearnPress={handleLearnPress}
          handleEnablePress={handleEnablePress}
          handleExitPress={demo ? handleExitPress : undefined}
        />
        <GradesRow
          state={state}
          enabled={scoreEnabled}
          tw={tw}
          userId={demoMode ? undefined : viewer.id}
          navigate={navigate}
          handleEnablePress={handleEnablePress}
        />
        {scoreEnabled && !state.scoreFetched && (
          <LoadingRow onRefresh={requests.tabLoaded ? props.handleHardRefresh : undefined} />
        )}
        {!state.longevityScore && (
          <QuizRow
            scored={scoreEnabled && Boolean(score)}
            onPress={() => navigate('Quiz', { quiz: 'longevity', userId: viewer.id })}
          />
        )}
        <TrendsPanel titled={tw}>
          {SECTION_KEYS.map((section) => (
            <ScoreSectionRow
              key={section}
              section={section}
              opened={opened.includes(section)}
              handleSectionToggle={handleSectionToggle}
              // Hidden while the score is off. The store may have it all the same, because other screens fetch it for their
              // grades.
              {...(scoreEnabled && { score, scoreDelta, grades })}
              tl={tl}
              viewer={viewer}
              daysToGoBack={daysToGoBack}
              trendMessages={trendMessages}
              demo={demoMode}
              navigate={navigate}
            />
          ))}
        </TrendsPanel>
        <Deferred>
          {mayAsk && (scoreAnalysis?.accuracy ?? 100) >= MIN_ACCURACY_FOR_SCORE && (
            <RecommendationRow userId={viewer.id} />
          )}
          {scoreEnabled && <HabitLabsBox navigate={navigate} />}
          {scoreEnabled && <HealthWarningsBox score={score} accuracy={scoreAnalysis?.accuracy} />}
          {scoreEnabled && !demo && <TrackingSignalBox {...circles} accuracy={scoreAnalysis?.accuracy} />}
          {!scoreEnabled && <HealthScoreOnboarding {...circles} handleEnablePress={handleEnablePress} />}
        </Deferred>
        {tw && <View style={styles.spacer} />}
        <View style={styles.footer} />
      </Page>
      <TopOverlay shown={showRangeBar} light={light} showMs={720} hideMs={900}>
        <RangeBar daysToGoBack={daysToGoBack} handleTimePress={setDaysToGoBack} />
      </TopOverlay>
    </View>
  );
}
