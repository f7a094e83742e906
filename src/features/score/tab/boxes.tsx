/*
 * Renders three boxes of the score tab that stay dark in either theme: habit experiments, health
 * warnings and signal strength. Each passes an emblem, a title, a text and its own content to the
 * private `Box`, which adds the frame, the glow and the dark theme. The boxes hold no state of
 * their own: score, accuracy and circles arrive as props, and a tap on a tile leaves through
 * `navigate`.
 */
import { memo, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { HealthScoreRecord } from '@/core/insights/records';
import type { PictureName } from '@/pictures';
import type { HomeTabProps } from '@/shared/home';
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
  ThemeProvider,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { BENEFITS } from '../benefits';
import { Glow } from '../Glow';
import { type CirclesProps, HealthScoreOnboarding } from './HealthScoreOnboarding';
import { ScoreTabStyles } from './ScoreTabStyles';
import { getAccuracyPicture } from './signal';

/**
 * `children` are placed below the heading and outside its padding, so each box has to set the
 * spacing of its own content.
 */
interface BoxProps {
  emblem: ReactNode;
  title: string;
  text: string;
  glow?: string;
  children: ReactNode;
}

function Box({ emblem, title, text, glow = paleBlue(0.14), children }: BoxProps) {
  // Called directly, not through `useSheet`, because this component sits above the `ThemeProvider`
  // that it renders. A hook here would see the theme of the surrounding tab.
  const styles = ScoreTabStyles(false);
  return (
    <ThemeProvider light={false}>
      <View style={[styles.block, styles.box]}>
        <Glow tint={glow} height={260} />
        <View style={styles.boxHeading}>
          {emblem}
          <Text role="heading" style={styles.boxTitle}>
            {title}
          </Text>
          <Text style={styles.boxText}>{text}</Text>
        </View>
        {children}
      </View>
    </ThemeProvider>
  );
}

/** The tile without a `benefitId` opens all experiments. */
const TILES: { title: string; icon: PictureName; benefitId?: string }[] = [
  { title: 'Metabolic Health', icon: 'labs/benefits/icon_bodyfat.png', benefitId: BENEFITS.metabolism },
  { title: 'Optimize Sleep', icon: 'labs/benefits/icon_sleep.png', benefitId: BENEFITS.sleep },
  { title: 'Increase Strength', icon: 'labs/benefits/icon_stronger.png', benefitId: BENEFITS.strength },
  { title: 'Stress & Anxiety', icon: 'labs/benefits/icon_stress.png', benefitId: BENEFITS.stress },
  { title: 'Productivity &\u00a0Focus', icon: 'labs/benefits/icon_productivity.png', benefitId: BENEFITS.focus },
  { title: 'Experiment History', icon: 'labs/benefits/icon_productivity.png' },
];

/**
 * Titles double as React keys, so two tiles must not share one. `memo` helps only while the parent
 * passes the same `navigate` function; a new one on each render would undo it.
 */
export const HabitLabsBox = memo(function HabitLabsBox({ navigate }: Pick<HomeTabProps, 'navigate'>) {
  const styles = useSheet(sheet);
  return (
    <Box
      emblem={<Picture name="icons/icon_labs.png" style={styles.flask} />}
      title="Habit Labs"
      text={
        'How can you improve your Health Score? Try some science-based habits to see what works for you, with\u00a0simple weeklong experiments.'
      }
    >
      <View style={styles.tiles}>
        {TILES.map(({ title, icon, benefitId }) => (
          <Touchable
            key={title}
            label={title}
            onPress={() => (benefitId ? navigate('LabsBenefit', { benefitId }) : navigate('Labs', { from: 'score' }))}
            style={[styles.tile, !benefitId && styles.tileGrey]}
          >
            <Glow tint={benefitId ? '#2d9fff' : '#4b5c76'} />
            <Picture name={icon} style={styles.tileIcon} />
            <Text style={styles.tileTitle}>{title}</Text>
          </Touchable>
        ))}
      </View>
    </Box>
  );
});

/** Many users don't track their food. So an `optional` check, which needs food tracking, passes if there is no value. */
const CHECKS = [
  [
    { label: 'Immune System', factor: 'immune', above: 70 },
    { label: 'Jetlag Recovery', factor: 'placesCircadian', above: 75 },
    { label: 'Meal Quality', factor: 'processing', above: 60, optional: true },
    { label: 'Blood Glucose', factor: 'sugar', above: 60, optional: true },
  ],
  [
    { label: 'Sleep Debt', factor: 'sleepDuration', above: 55 },
    { label: 'Bodyfat Gain', factor: 'bodyfatDelta', above: 65 },
    { label: 'Muscle Loss', factor: 'protein', above: 60, optional: true },
    { label: 'Cortisol Levels', factor: 'stress', above: 60 },
  ],
];

/**
 * Eight early warnings. Without a score, or if the score's `accuracy` is low, they could be false alarms, so nothing is
 * rendered then.
 */
export const HealthWarningsBox = memo(function HealthWarningsBox({
  score,
  accuracy,
}: {
  score?: HealthScoreRecord;
  accuracy?: number;
}) {
  // Has to stay above the early return, because React needs the same hooks to run on each render.
  const styles = useSheet(sheet);
  // A total of 0 counts as no score. An unknown accuracy is taken as 100, so it does not hide the
  // box: 49 hides it, 50 or `undefined` does not.
  if (!score?.totalScore || (accuracy ?? 100) < 50) return null;
  // The sweep comes after the base so that it is painted on top. Its angle is fixed in the sheet;
  // nothing here animates it.
  const radar = (
    <View style={styles.radar}>
      <Picture name="insights/radar_base.png" tint={paleBlue(0.42)} style={fill} />
      <Picture name="insights/radar_spinner.png" style={styles.sweep} />
    </View>
  );
  return (
    <Box
      emblem={radar}
      title="Health Monitoring"
      text={
        'Quorvel is constantly monitoring new data from all\u00a0your trackers to detect changes and give you an early warning of potential issues'
      }
    >
      <View style={styles.checks}>
        {CHECKS.map((column) => (
          <View key={column[0]?.label} style={styles.column}>
            {column.map(({ label, factor, above, optional }) => {
              const value = score.scoreBreakdown?.[factor];
              // The comparison is strict: for Sleep Debt, 55 gives an alert and 56 passes. A value
              // of 0 is handled like a missing one, so the result is then `optional`: Meal Quality
              // passes, while Sleep Debt, which has no such flag, gets `undefined` and shows the
              // alert.
              const passes = value ? value > above : optional;
              // Grouped into one accessible element, because only the picture shows the result. A
              // screen reader gets it in words, such as "Sleep Debt: alert".
              return (
                <View
                  key={label}
                  accessible
                  role="img"
                  accessibilityLabel={`${label}: ${passes ? 'fine' : 'alert'}`}
                  style={styles.check}
                >
                  <Picture name={passes ? 'check.png' : 'alert.png'} style={passes ? styles.passed : styles.alert} />
                  <Text style={styles.checkLabel}>{label}</Text>
                </View>
              );
            })}
          </View>
        ))}
      </View>
    </Box>
  );
});

/** `accuracy` comes from the back end. It is used until the tab has computed the accuracy itself. */
export const TrackingSignalBox = memo(function TrackingSignalBox({
  accuracy,
  ...circles
}: CirclesProps & { accuracy?: number }) {
  // With `||`, a computed accuracy of 0 also falls back to the one from the back end. The bands
  // replace the default ones of `getAccuracyPicture`: 65 exceeds 30 and 60, which selects the
  // third hexagon. If both values are missing, the first one is shown.
  const hexagon = getAccuracyPicture(circles.signal?.onboardingAccuracy || accuracy, [30, 60, 80, 98]);
  return (
    <Box
      emblem={<Picture name={hexagon} style={square(90)} />}
      title="Signal Strength"
      glow="#1d2025"
      text="Your Health Score is recalculated each day as new data comes in. As you track more of your life in the app, your Health Score will accurately reflect your actual health and be able to detect potential issues"
    >
      <HealthScoreOnboarding {...circles} />
    </Box>
  );
});

/**
 * Uses no theme values, because the boxes call `useSheet` outside the dark `ThemeProvider` that
 * `Box` renders. A colour that depends on the theme would not reliably get its dark variant here.
 */
const sheet = defineSheet(() => ({
  flask: { ...iconStyle(128, paleBlue(1)), opacity: 0.6 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 7, paddingBottom: 14 },
  tile: {
    width: '30%',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 4,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: '#1d4cd3',
  },
  tileGrey: { backgroundColor: '#3e4a5c' },
  tileIcon: { ...iconStyle(42), opacity: 0.64 },
  tileTitle: { ...textStyle(bold, ifSmall(14, 16)), textAlign: 'center' },

  radar: square(128),
  sweep: { ...fill, transform: [{ rotate: '-33deg' }] },
  checks: { flexDirection: 'row', justifyContent: 'space-evenly', paddingBottom: 32 },
  column: { gap: 14 },
  check: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  passed: iconStyle(16, paleBlue(0.32)),
  alert: square(16),
  checkLabel: textStyle(medium, ifSmall(14, 16), 'rgba(255,255,255,0.8)'),
}));
