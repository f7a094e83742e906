/*
 * Draws the dark, slanted top of the score tab and reports presses through the handlers in its
 * props. ScoreHeader paints the backdrop and picks one of two bodies: ScoreInfo when the score is
 * on, SetupMessage when it is off. Both put their emblem inside Ducking, which moves it out of the
 * range bar's way when `covered` changes. The value of that animation is the only state kept here;
 * texts, number and buttons are worked out in each render from the score state, its accuracy and
 * the tracking signal.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, Text } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { MIN_ACCURACY_FOR_SCORE } from '@/core/text/scores';
import { TextUtils } from '@/core/text/TextUtils';
import { useInsets } from '@/platform/insets';
import { inBrowser } from '@/platform/os';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { Picture } from '@/shared/picture';
import {
  bold,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  square,
  system,
  textStyle,
  useTheme,
} from '@/shared/styling';
import { HEADER_HEIGHT, SLANT_HEIGHT, SlantedHeader } from '@/shared/tabFrame';
import { Button, Touchable } from '@/shared/ui';
import type { ScoreTabState } from './scoreState';
import { getAccuracyPicture, type TrackingSignal } from './signal';
import { weekSentence } from './weekSentence';

const { bigPhone, windowWidth } = getSizes();
/**
 * Emblem sizes in points follow the window's width up to 600: a width of 390 gives 140.4 and 78,
 * and from 600 on they stay at 216 and 120.
 */
const [BUBBLE, HEXAGON] = [0.36 * Math.min(600, windowWidth), 0.2 * Math.min(600, windowWidth)];
/** In points: how much of the header's content the range bar covers. */
const RANGE_BAR_REACH = 44;

interface Props {
  state: ScoreTabState;
  enabled: boolean;
  signal: TrackingSignal | undefined;
  tw: boolean;
  demo: boolean;
  /** Whether the range bar covers the top of the header. */
  covered: boolean;
  handleHealthScorePress: () => void;
  handleLearnPress: () => void;
  handleEnablePress: () => void;
  /** Passed only on the demo screen, whose header has a button to leave it. */
  handleExitPress?: () => void;
}

/** Shows the score and how the week went. While the score is off, shows how close the user is to unlocking it. */
export function ScoreHeader(props: Props) {
  const { state, enabled, demo, covered, handleExitPress } = props;
  const styles = sheet();
  const { light } = useTheme();
  const top = Math.max(20, useInsets().top);
  // The demo badge and the exit button are positioned absolutely, so the panel's padding does not
  // move them and they need their own offset. With an inset of 47 they sit at 47, or at 47 + 44 +
  // 16 = 107 while the bar covers the header.
  const corners = { top: covered ? top + RANGE_BAR_REACH + 16 : top };
  // The `||` binds tighter than the `?`, so the header is 16% lower only while the score is off
  // and there is no longevity score either.
  const minHeight = (enabled || state.longevityScore ? 1 : 0.84) * HEADER_HEIGHT;
  return (
    <SlantedHeader light={light} style={[styles.panel, { minHeight, paddingTop: top + 12 }]}>
      <Picture name="gradients/gradient_top.png" tint="#000" style={fill} />
      <Picture name="header/rings3.png" style={styles.rings} />
      <Picture name="gradients/gradient_bottom.png" tint="#081d2f" style={styles.dusk} />
      {enabled ? <ScoreInfo {...props} /> : <SetupMessage {...props} />}
      {demo && <Text style={[styles.demo, corners]}>DEMO DATA</Text>}
      {handleExitPress && (
        <Touchable label="Exit" hitSlop={12} onPress={handleExitPress} style={[styles.exit, corners]}>
          <Text style={styles.exitText}>← Exit</Text>
        </Touchable>
      )}
    </SlantedHeader>
  );
}

/**
 * Shrinks the emblem towards its bottom when the range bar appears and would cover it. Moving the emblem down would also
 * move the row below it, which the user has just pressed.
 */
function Ducking({ size, covered, children }: { size: number; covered: boolean; children: ReactNode }) {
  // Starts at 0 even if the emblem mounts while covered, so it then shrinks from its full size.
  const [ducked] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = Animated.timing(ducked, {
      toValue: covered ? 1 : 0,
      duration: 720,
      easing: Easing.out(Easing.exp),
      useNativeDriver: !inBrowser,
    });
    move.start();
    // When `covered` changes halfway, the next animation goes on from the value reached, without a
    // jump.
    return () => move.stop();
  }, [covered, ducked]);
  const between = (...outputRange: number[]) => ducked.interpolate({ inputRange: [0, 1], outputRange });
  // Scaling works around the centre, so losing 44 points of height takes 22 from the top and 22
  // from the bottom; the shift of 22 puts the bottom back. A size of 140.4 ends at a scale of
  // about 0.69. The translation must come first, or it would be scaled too. `size` must exceed 44
  // and match the drawn height, or the bottom would move.
  const transform = [
    { translateY: between(0, RANGE_BAR_REACH / 2) },
    { scale: between(1, 1 - RANGE_BAR_REACH / size) },
  ];
  return <Animated.View style={{ justifyContent: 'center', transform }}>{children}</Animated.View>;
}

/**
 * A total of 0 counts as missing, like no score at all. Otherwise the delta's own message wins,
 * and only without one does the displayed number decide: 73 suggests recovery, 74 gives praise.
 */
function titleOf({ score, scoreDelta }: ScoreTabState, displayed: number): string {
  if (!score?.totalScore) return 'Some important data is missing';
  return (
    scoreDelta?.message || (displayed < 74 ? 'Let’s focus on recovery this week' : 'Great job tracking your life!')
  );
}

function ScoreInfo({ state, tw, demo, covered, handleHealthScorePress, handleLearnPress }: Props) {
  const styles = sheet();
  const { score, scoreAnalysis, scoreFetched, tl } = state;
  // The demo's score comes without an accuracy.
  const accuracy = demo ? 100 : (scoreAnalysis?.accuracy ?? 0);
  // Accuracy works in two steps. Up to MIN_ACCURACY_FOR_SCORE the bubble gets 0 and its label has
  // no number. Above that the number shows, but up to and including 45 the subtitle still asks for
  // a week of tracking and the arrow is left out. The title uses `displayed`, which neither step
  // changes.
  const strong = accuracy > 45;
  const scored = Boolean(score?.totalScore);
  const displayed = TextUtils.getRoundedHealthScoreNumber(score, scoreAnalysis, tl);
  const totalScore = accuracy > MIN_ACCURACY_FOR_SCORE ? displayed : 0;
  const { text, color } = strong
    ? weekSentence(state.scoreDelta)
    : { text: 'Track your steps, sleep, mood and exercise for a week to unlock your Health Score!', color: undefined };
  return (
    <>
      <Touchable
        label={totalScore ? `Health score ${Math.round(totalScore)}` : 'Health score'}
        pressedOpacity={0.8}
        onPress={handleHealthScorePress}
        style={demo ? styles.bubbleLower : styles.bubble}
      >
        <Ducking size={BUBBLE} covered={covered}>
          {HealthScoreHelpers.renderHealthScoreBubble({ totalScore })}
          {scored && strong && <Picture name="arrows/arrow_white.png" style={styles.arrow} />}
        </Ducking>
      </Touchable>
      {scoreFetched && (
        <>
          <Text role="heading" style={styles.title}>
            {titleOf(state, displayed)}
          </Text>
          <Text style={[styles.subtitle, text.length > 50 && styles.subtitleLong, color ? { color } : null]}>
            {text}
          </Text>
        </>
      )}
      {!demo && scored && tw && <Pill label="Learn More" onPress={handleHealthScorePress} />}
      {!demo && !scored && scoreFetched && <Pill label="How it Works" onPress={handleLearnPress} />}
    </>
  );
}

/**
 * Without a signal the introductory texts show and there is no button. The two flags are read
 * separately: `onboardingUnlocked` changes the heading and adds the button,
 * `onboardingAlmostUnlocked` changes only the sentence.
 */
function SetupMessage({ signal, covered, handleEnablePress }: Props) {
  const styles = sheet();
  return (
    <>
      <Ducking size={HEXAGON} covered={covered}>
        <Picture name={getAccuracyPicture(signal?.onboardingAccuracy)} style={styles.hexagon} />
      </Ducking>
      <Text role="heading" style={[styles.title, styles.titleBig]}>
        {signal?.onboardingUnlocked ? 'Your Health Score is ready!' : 'Health & Longevity'}
      </Text>
      <Text style={styles.subtitle}>
        {signal?.onboardingAlmostUnlocked
          ? 'Great job setting up your tracking! Keep going for a few more days to unlock your score.'
          : 'Quorvel helps you monitor your longevity and healthspan through your Health Score, which recalculates daily from your data'}
      </Text>
      {signal?.onboardingUnlocked && <Pill green label="See your Health Score" onPress={handleEnablePress} />}
    </>
  );
}

function Pill({ label, green, onPress }: { label: string; green?: boolean; onPress: () => void }) {
  const styles = sheet();
  return (
    <Button
      small
      label={label}
      underlay="#00aeef"
      onPress={onPress}
      style={[styles.pill, green && styles.pillGreen]}
      textStyle={styles.pillText}
    />
  );
}

/**
 * The panel's bottom padding keeps the content 20 points clear of the slant. In `dusk` the `top`
 * has to follow the spread of `fill` to override it, so that the gradient begins at 60% of the
 * height.
 */
const sheet = defineSheet(() => ({
  panel: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: SLANT_HEIGHT + 20,
    backgroundColor: '#0f273f',
  },
  rings: { ...fill, opacity: 0.3528 },
  dusk: { ...fill, top: '60%' },
  bubble: { marginTop: bigPhone ? 12 : 0 },
  bubbleLower: { marginTop: bigPhone ? 24 : 16 },
  arrow: { ...iconStyle(28), position: 'absolute', right: -10, opacity: 0.24 },
  hexagon: square(HEXAGON),
  title: {
    ...textStyle(medium, ifSmall(16, 19), 'rgba(255,255,255,0.9)', ifSmall(22, 28)),
    marginTop: 12,
    marginHorizontal: '5%',
    textAlign: 'center',
  },
  titleBig: { fontSize: ifSmall(20, 24) },
  subtitle: {
    ...textStyle(system, ifSmall(13, 14), paleBlue(0.75), 19),
    marginTop: 4,
    marginHorizontal: '7%',
    textAlign: 'center',
  },
  subtitleLong: { marginHorizontal: '5%' },
  pill: { marginTop: 14, paddingHorizontal: 20, backgroundColor: paleBlue(0.14) },
  pillGreen: { minHeight: 42, backgroundColor: '#56a33c' },
  pillText: { color: '#fff' },
  demo: {
    ...textStyle(bold, 11, '#e7c60e'),
    position: 'absolute',
    right: 16,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 1.5,
    borderRadius: 13,
    borderColor: '#e7c60e',
    letterSpacing: 1,
  },
  exit: { position: 'absolute', left: 16, paddingVertical: 2 },
  exitText: textStyle(medium, 16, paleBlue(0.88)),
}));
