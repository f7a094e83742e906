/*
 * Runs the tour as a row of slides that scroll sideways, and keeps the answers so that the last
 * slide can use them. `usePager` owns the scrolling and the current index; pressing an answer or a
 * button ends in its `handleNextPress`. Goal, workouts and devices are also stored on the device
 * through answers.ts, while the choice about places stays in this component. Slides are mounted
 * bit by bit, but their backgrounds are all there from the start.
 */
import { type ReactNode, useCallback, useDeferredValue, useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { useInsets } from '@/platform/insets';
import { inBrowser, isIos } from '@/platform/os';
import { useTimers } from '@/shared/hooks/useTimers';
import { Picture } from '@/shared/picture';
import { COMMON_DEVICES, type MainGoal, WORKOUTS } from '@/shared/questionnaire';
import { fill, ifSmall } from '@/shared/styling';
import { Screen } from '@/shared/ui';
import { setSavedKey, useSelectedTiles } from './answers';
import { GuideSlide } from './GuideSlide';
import { DevicesSlide, GoalSlide, PlacesSlide, WorkoutsSlide } from './questionSlides';
import { SLIDE_ANIMATION_MS, SLIDE_INTERVAL, SLIDE_WIDTH, usePager } from './usePager';

const DARK = { ground: '#050b13', glow: '#152232' };

/**
 * The order here is the order on the screen. The names are literal types, so a slide without an
 * entry in `contents` does not compile. `ground` also colours the slanted edge of the slide that
 * follows.
 */
const tourSlides = [
  { name: 'intro', ...DARK },
  { name: 'workouts', ground: '#0953db', glow: '#2883f2' },
  { name: 'devices', ground: '#051837', glow: '#27566f' },
  { name: 'places', ...DARK },
  { name: 'signup', ...DARK },
] as const;
const LAST = tourSlides.length - 1;
/**
 * The distance between two slides, which is filled with plain colour. The slides are not made wider instead, because a
 * browser could stop scrolling in the middle of a slide that is wider than the window.
 */
const GAP = SLIDE_INTERVAL - SLIDE_WIDTH;

/** Four questions for new users, and a free guide that leads to the sign-up. */
export default function TourScreen() {
  const timers = useTimers();
  const { scroller, index, justClicked, handleNextPress, onScrollHandle } = usePager(tourSlides.length);
  const [goal, setGoal] = useState<MainGoal>();
  // The stored devices are read 300 ms after the opening and the workouts 900 ms after it, which
  // keeps the two reads apart and out of the first moments.
  const [devices, handleDevicePress] = useSelectedTiles(COMMON_DEVICES, 300);
  const [workouts, handleWorkoutPress] = useSelectedTiles(WORKOUTS, 900);
  const [placesSelected, setPlacesSelected] = useState(false);

  // Rendering all five slides at once would delay the opening. A slide renders when the one before it shows, and then stays
  // mounted.
  const [furthest, setFurthest] = useState(index);
  // Setting state while rendering makes React render again at once, before the children. The
  // condition ends this after one round, and scrolling back never lowers the value.
  if (index > furthest) setFurthest(index);
  // The first render gives max(0, 0) = 0, so only the intro is built. The deferred value then
  // becomes 1 and the next slide follows at low priority. On reaching slide 1 the result is still
  // 1 at first, and then 2.
  const lastRendered = Math.max(furthest, useDeferredValue(furthest + 1, 0));

  // The goal needs no separate button: choosing one stores it and moves on. The callback stays the
  // same between renders as long as `handleNextPress` does, which lets the memoized slide skip
  // them.
  const handleGoalPress = useCallback(
    (chosen: MainGoal) => {
      setGoal(chosen);
      setSavedKey('x_goal', chosen);
      handleNextPress();
    },
    [handleNextPress],
  );
  const handlePlacesSelectPress = useCallback(() => {
    setPlacesSelected(true);
    // Waits so that the check mark is seen before the slide leaves.
    timers.after(SLIDE_ANIMATION_MS, handleNextPress);
  }, [timers, handleNextPress]);

  // Creating these elements is cheap: a slide's component runs only once its element is placed in
  // the tree below.
  const contents = {
    intro: <GoalSlide onChoose={handleGoalPress} />,
    workouts: <WorkoutsSlide chosen={workouts} onToggle={handleWorkoutPress} onNext={handleNextPress} />,
    devices: <DevicesSlide chosen={devices} onToggle={handleDevicePress} onNext={handleNextPress} />,
    places: <PlacesSlide selected={placesSelected} onSelect={handlePlacesSelectPress} onSkip={handleNextPress} />,
    signup: <GuideSlide goal={goal} workouts={workouts} devices={devices} placesSelected={placesSelected} />,
  };

  return (
    <Screen background={DARK.ground} edges="none" avoidKeyboard>
      <ScrollView
        ref={scroller}
        horizontal
        accessibilityLabel="Tour"
        bounces={false}
        contentContainerStyle={styles.slides}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        // Browsers don't support `snapToInterval`. There, each slide is a snap point.
        {...(isIos && !inBrowser
          ? { snapToInterval: SLIDE_INTERVAL, decelerationRate: 'fast' }
          : { pagingEnabled: true })}
        scrollEventThrottle={isIos ? 200 : 50}
        onScroll={onScrollHandle}
      >
        {tourSlides.map((slide, place) => (
          <TourSlide key={slide.name} {...slide} place={place} showing={place === index}>
            {place <= lastRendered && contents[slide.name]}
          </TourSlide>
        ))}
      </ScrollView>
      {isIos && <ProgressBar index={index} />}
      {/* Blocks the screen for a moment after a press. Otherwise the second tap of a double tap would hit the next
          slide. */}
      {justClicked && <View style={fill} />}
    </Screen>
  );
}

interface SlideProps {
  ground: string;
  glow: string;
  place: number;
  showing: boolean;
  children: ReactNode;
}

function TourSlide({ ground, glow, place, showing, children }: SlideProps) {
  const { top, bottom } = useInsets();
  // Undefined for the first slide, which therefore has no slanted edge and starts at 0.
  const before = tourSlides[place - 1];
  // Each background begins halfway between the contents of two slides.
  const left = before ? -GAP / 2 : 0;
  // The background reaches across the whole gap, and the next slide, drawn later, covers its half
  // of it. With a gap of 40, a slide's ground starts 20 before its contents and runs 40 past them.
  // The last slide has nothing to its right to fill.
  const right = place === LAST ? 0 : -GAP;
  return (
    <View aria-hidden={!showing} style={styles.slide}>
      <View style={[fill, { left, right, backgroundColor: ground }]}>
        <Picture name="gradients/gradient_corner_right.png" tint={glow} style={fill} />
        {before && <Picture name="tour/slant.png" tint={before.ground} style={styles.slant} />}
      </View>
      <View style={[styles.contents, { paddingTop: top, paddingBottom: bottom }]}>{children}</View>
    </View>
  );
}

function ProgressBar({ index }: { index: number }) {
  const { top } = useInsets();
  // Created once and kept, so that a new index animates from where the bar is now.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const easing = Easing.inOut(Easing.exp);
    // The native driver cannot animate a width, so this runs in JavaScript.
    const moving = Animated.timing(progress, {
      toValue: index,
      duration: SLIDE_ANIMATION_MS,
      easing,
      useNativeDriver: false,
    });
    moving.start();
    // Stops the old movement when the index changes quickly or the bar unmounts, so two animations
    // never pull at the same value.
    return () => moving.stop();
  }, [index, progress]);
  // With five slides, `LAST` is 4, so the third slide (index 2) fills 50%. The bar is empty on the
  // first slide and full on the last.
  const width = progress.interpolate({ inputRange: [0, LAST], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Questions answered"
      aria-valuemin={0}
      aria-valuemax={LAST}
      aria-valuenow={index}
      style={[styles.track, { top: Math.max(top, BAR_TOP) }, index === LAST && styles.faint]}
    >
      <Animated.View style={[styles.filled, { width }]} />
    </View>
  );
}

const BAR_TOP = getSizes().ipx ? 42 : ifSmall(10, 24);

const styles = StyleSheet.create({
  slides: { columnGap: GAP },
  slide: { width: SLIDE_WIDTH, height: '100%' },
  contents: { flex: 1 },
  slant: { position: 'absolute', top: 0, bottom: 0, left: 0, width: isIos ? 100 : 16 },
  track: {
    position: 'absolute',
    left: 100,
    right: 100,
    height: 5,
    padding: 1,
    borderRadius: 4,
    backgroundColor: 'rgba(15,25,30,0.35)',
  },
  filled: { height: 3, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.88)' },
  faint: { opacity: 0.3 },
});
