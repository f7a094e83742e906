/*
 * Lays out eight trackers in two rows around a central badge that shows how complete the recent
 * tracking is. Each tracker turns the day counts of the signal into a ring around its icon and a
 * line towards the badge, and a press opens its analytics. The signal arrives later than the first
 * render, so the circles start at 0 days and the badge says that it is loading. While the score is
 * off, the parent also passes `handleEnablePress`, which adds advice and a button to the badge;
 * the button calls it only once the signal is unlocked.
 */
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { PictureName } from '@/pictures';
import { alert } from '@/platform/alert';
import type { HomeTabProps } from '@/shared/home';
import { Picture } from '@/shared/picture';
import {
  bold,
  circle,
  defineSheet,
  fill,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  square,
  system,
  textStyle,
  useSheet,
  useTheme,
} from '@/shared/styling';
import { Button, Touchable } from '@/shared/ui';
import { getAccuracyPicture, type Streaks, type TrackingSignal } from './signal';

/**
 * Taken once when the module loads. The sizes and the choice between the titles "Meditation" and
 * "Mind" stay as they are until the app restarts.
 */
const { windowWidth, bigPhone } = getSizes();

/**
 * Describes a circle together with its line. The section is also the React key, so it must be
 * unique within a row.
 */
interface Tracker {
  title: string;
  icon: PictureName;
  /**
   * The count of days behind the ring. The line names its own count, so the ring and the line are
   * worked out separately.
   */
  count: keyof Streaks;
  /** The section of the analytics that a press opens. */
  section: string;
  /** The picture of the line between the tracker and the badge. It lights up when `count` reaches `litFrom` days. */
  line: [picture: PictureName, count: keyof Streaks, litFrom: number];
  /**
   * Moves the tracker down by `DROP`. The outer trackers of the upper row and the inner ones of
   * the lower row are lowered, which bends the two rows into an oval.
   */
  lowered?: boolean;
  smallTitle?: boolean;
}

// biome-ignore format: one tracker a line
const MIND: Tracker[] = [
  { title: 'Sleep', icon: 'icons/icon_sleep.png', count: 'sleepStreak', section: 'sleep', line: ['healthscore/line1.png', 'stepsStreak', 4], lowered: true },
  { title: 'Mood', icon: 'icons/icon_brain.png', count: 'moodStreak', section: 'mood', line: ['healthscore/line2.png', 'moodStreak', 4], smallTitle: true },
  { title: bigPhone ? 'Meditation' : 'Mind', icon: 'icons/icon_heart.png', count: 'meditationStreak', section: 'meditation', line: ['healthscore/line3b.png', 'meditationStreak', 4], smallTitle: true },
  { title: 'Digital', icon: 'icons/icon_computer.png', count: 'computerStreak', section: 'computer', line: ['healthscore/line4.png', 'computerStreak', 4], lowered: true },
];

// biome-ignore format: one tracker a line
const BODY: Tracker[] = [
  { title: 'Bodyfat', icon: 'icons/icon_core.png', count: 'weightStreak', section: 'weight', line: ['healthscore/line5.png', 'weightStreak', 3] },
  { title: 'Food Photos', icon: 'icons/icon_food.png', count: 'foodStreak', section: 'food', line: ['healthscore/line6.png', 'foodStreak', 4], lowered: true, smallTitle: true },
  { title: 'Exercise', icon: 'icons/icon_gym.png', count: 'stepsStreak', section: 'exercise', line: ['healthscore/line7.png', 'stepsStreak', 4], lowered: true },
  { title: 'Activity', icon: 'icons/icon_steps.png', count: 'stepsStreak', section: 'steps', line: ['healthscore/line8.png', 'stepsStreak', 4] },
];

/**
 * Ordered by days: the picture for n days is at index n - 1. The length matches the cap of 5 days
 * in `TrackerCircle`, so both have to change together.
 */
const RINGS = [
  'healthscore/ring1.png',
  'healthscore/ring2.png',
  'healthscore/ring3.png',
  'healthscore/ring4.png',
  'healthscore/ring5.png',
] as const;

export interface CirclesProps extends Pick<HomeTabProps, 'navigate'> {
  /** Undefined until the signal has been computed. */
  signal: TrackingSignal | undefined;
  /**
   * Adds the label "OFF" to the food tracker. Its ring, its line and its press work as before.
   */
  foodOff: boolean;
  userId: string;
}

interface Props extends CirclesProps {
  /** Passed only while the score is off. The badge then has a button that switches the score on. */
  handleEnablePress?: () => void;
}

/**
 * Shows how well the user has tracked the last week: eight trackers in an oval, around a badge with the overall result in
 * percent.
 */
export function HealthScoreOnboarding({ handleEnablePress, ...circles }: Props) {
  // The negative margins of the middle part make it overlap both rows, and its `zIndex` puts it on
  // top. `box-none` on it and `none` on the side labels let presses through to the circles
  // underneath, while the button in the badge still works. Without them, parts of the circles
  // would not react.
  const styles = useSheet(sheet);
  return (
    <View style={handleEnablePress ? styles.setup : styles.signal}>
      <View style={styles.row}>
        {MIND.map((tracker) => (
          <TrackerCircle key={tracker.section} tracker={tracker} {...circles} />
        ))}
      </View>
      <View pointerEvents="box-none" style={styles.middle}>
        <View pointerEvents="none" style={styles.side}>
          <Text style={styles.sideText}>Body</Text>
          <Picture name="arrows/arrow-down.png" style={styles.sideArrow} />
        </View>
        <Badge signal={circles.signal} handleEnablePress={handleEnablePress} />
        <View pointerEvents="none" style={styles.side}>
          <Picture name="arrows/arrow-up.png" style={styles.sideArrow} />
          <Text style={styles.sideText}>Mind</Text>
        </View>
      </View>
      <View style={styles.row}>
        {BODY.map((tracker) => (
          <TrackerCircle key={tracker.section} tracker={tracker} below {...circles} />
        ))}
      </View>
    </View>
  );
}

/**
 * Draws the title, the circle and then the line down to the badge. For the lower row, `below`
 * reverses both columns: the outer one puts the line above the circle, so that it points up to the
 * badge, and the inner one puts the title under the circle.
 */
function TrackerCircle({
  tracker,
  below,
  signal,
  foodOff,
  userId,
  navigate,
}: CirclesProps & { tracker: Tracker; below?: boolean }) {
  const { title, icon, count, section, lowered, smallTitle } = tracker;
  const [line, lineCount, litFrom] = tracker.line;
  const styles = useSheet(sheet);
  const { pick } = useTheme();
  // Seven days in a row still show as 5 of 5. Without a signal the count is 0.
  const days = Math.min(5, signal?.[count] ?? 0);
  // With 0 days the index is -1, which gives undefined, so no ring is drawn. With 3 days it is 2,
  // the third picture.
  const ring = RINGS[days - 1];
  // Compares the full count, not the one capped at 5. With a limit of 4, three days leave the line
  // dim and four light it. A lit line keeps the colors of its picture, while the others are
  // covered by a faint tint.
  const lit = (signal?.[lineCount] ?? 0) >= litFrom;
  // The food tracker differs from the rest in two ways: it can carry the "OFF" label, and its icon
  // is smaller.
  const food = section === 'food';
  return (
    <View style={[styles.place, below && styles.upward, lowered && styles.lowered]}>
      <Touchable
        label={`${title} tracking: ${days} of 5`}
        onPress={() => navigate('Analytics', { from: 'setup', section, userId })}
        style={[styles.tracker, below && styles.upward]}
      >
        {food && foodOff && <Text style={styles.off}>OFF</Text>}
        <Text numberOfLines={1} style={[styles.title, smallTitle && styles.titleSmall]}>
          {title}
        </Text>
        <View style={styles.circle}>
          <Picture name="gradients/gradient_top.png" tint={pick('#1b2b3d', '#fff')} style={fill} />
          <Picture name={icon} style={[styles.icon, food && styles.iconSmall]} />
          {ring && <Picture name={ring} style={fill} />}
        </View>
      </Touchable>
      <Picture name={line} tint={lit ? undefined : 'rgba(80,108,150,0.28)'} style={styles.line} />
    </View>
  );
}

/**
 * Shown on a press of the locked button, which stays pressable so that the user learns what is
 * still needed.
 */
const explainLock = () =>
  alert(
    'More information needed',
    'Track your sleep, steps and mood for at least 5 days in a row. This will provide the Quorvel AI enough info to have enough details for an accurate Health Score!',
  );

/**
 * The level has three states: "Loading..." without a signal, "Health" with fewer than three
 * completed trackers, and the percentage from three on. The advice needs only the handler, but the
 * button also needs the signal, so it doesn't appear as locked while the signal is still being
 * computed.
 */
function Badge({ signal, handleEnablePress }: Pick<Props, 'signal' | 'handleEnablePress'>) {
  const styles = useSheet(sheet);
  // The defaults cover the time without a signal. The completed count is then 0, which selects the
  // loading text, and `unlocked` is undefined, which counts as locked. The accuracy is rounded
  // only for display: 66.6 appears as 67%.
  const { onboardingNumCompleted = 0, onboardingAccuracy = 0, onboardingUnlocked: unlocked } = signal ?? {};
  return (
    <View style={styles.badge}>
      <View style={styles.level}>
        <Picture name={getAccuracyPicture(onboardingAccuracy)} style={styles.hexagon} />
        {onboardingNumCompleted < 3 ? (
          <Text style={styles.badgeTitle}>{signal ? 'Health' : 'Loading...'}</Text>
        ) : (
          <Text style={styles.percent}>{onboardingAccuracy.toFixed(0)}%</Text>
        )}
      </View>
      {handleEnablePress && (
        <Text style={[styles.advice, unlocked && styles.adviceUnlocked]}>
          {unlocked
            ? 'You added enough data for your\u00a0new Health Score!'
            : 'Set up at least 4 sections to get\u00a0your Health Score'}
        </Text>
      )}
      {handleEnablePress && signal && (
        <Button
          small
          kind="plain"
          label="Get Your Score"
          icon={unlocked ? undefined : 'lock_solid.png'}
          onPress={unlocked ? handleEnablePress : explainLock}
          style={unlocked ? styles.unlocked : styles.locked}
          textStyle={unlocked ? styles.unlockedText : styles.lockedText}
        />
      )}
    </View>
  );
}

/**
 * Limits the badge on wide screens. A window of 400 gives a badge about 199 wide and at least 144
 * high; from 600 on it stops growing at about 298 by 216. The circles, the lines and `DROP` still
 * follow the full window width.
 */
const WIDTH = Math.min(600, windowWidth);
/**
 * Used twice, and both uses must stay equal: as the top margin of lowered trackers and, negated,
 * as the vertical margin of the middle part. In a window 400 wide it is 52.
 */
const DROP = 0.13 * windowWidth;

const sheet = defineSheet(({ pick }) => {
  // The muted color shared by the titles, the icons and the side labels with their arrows. It
  // depends on the color scheme, whereas the badge keeps one dark background in both.
  const quiet = pick(paleBlue(0.65), '#515e76');
  return {
    setup: { minHeight: 320, marginTop: 32 },
    signal: { minHeight: 320, marginTop: 12, marginBottom: 32 },
    row: { flexDirection: 'row', alignItems: 'flex-start' },
    place: { flex: 1 },
    lowered: { marginTop: DROP },
    upward: { flexDirection: 'column-reverse' },
    tracker: { alignItems: 'center', gap: 6 },
    title: textStyle(system, ifSmall(11, 13), quiet, 16),
    titleSmall: { fontSize: ifSmall(10, 12) },
    off: { ...textStyle(bold, 10, quiet), paddingHorizontal: 6, borderWidth: 1, borderRadius: 7, borderColor: quiet },
    circle: {
      ...circle(0.16 * windowWidth),
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: pick('#11171d', '#d7dbe6'),
    },
    icon: iconStyle(ifSmall(30, 38), quiet),
    iconSmall: square(26),
    line: { width: '100%', height: 0.09 * windowWidth, marginVertical: 2 },

    // The negative margins pull both rows of circles towards the badge, so that the first and the last circle of each row
    // are beside the badge.
    middle: { flexDirection: 'row', alignItems: 'center', marginVertical: -DROP, zIndex: 1 },
    side: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
    sideText: textStyle(medium, 13, quiet),
    sideArrow: iconStyle(12, quiet),
    badge: {
      width: 1.42 * 0.35 * WIDTH,
      minHeight: 0.36 * WIDTH,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingVertical: 14,
      borderRadius: 0.16 * WIDTH,
      backgroundColor: '#151d30',
    },
    level: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    hexagon: iconStyle(24, paleBlue(pick(0.48, 0.88))),
    badgeTitle: textStyle(medium, 22),
    percent: textStyle(bold, 42, '#fff', 46),
    advice: { ...textStyle(system, ifSmall(10, 11), paleBlue(0.65)), marginHorizontal: 10, textAlign: 'center' },
    adviceUnlocked: textStyle(system, ifSmall(11, 12), '#71e244'),
    unlocked: { backgroundColor: '#408e26' },
    unlockedText: { color: '#fff', fontSize: 14 },
    locked: { paddingHorizontal: 10, borderWidth: 1, borderColor: paleBlue(0.32) },
    lockedText: { color: paleBlue(0.75), fontSize: ifSmall(12, 14) },
  };
});
