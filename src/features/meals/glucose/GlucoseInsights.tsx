/*
 * Draws one card for each meal cluster, with its glucose curve, photos of the food and a verdict
 * on the response. A card gets its grade from getGlucoseData and its points from curveOf.
 * Horizontal positions come from placeOf and vertical ones from heightOf, for the curve as well as
 * for the labels and photos laid over it. A change to either scale has to go through these
 * functions, or the overlays no longer match the curve.
 */
import { memo, useMemo } from 'react';
import { Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { BloodsugarReading } from '@/core/tarrow/records';
import { clamp } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { FittedText } from '@/platform/FittedText';
import { RemoteImage } from '@/platform/RemoteImage';
import { type ChartPoint, GradientChart } from '@/shared/chart';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, iconStyle, ifSmall, textShadow, textStyle, useSheet } from '@/shared/styling';
import { GLUCOSE_WINDOW, type MealCluster } from '../mealState';
import { type GlucoseResponse, getGlucoseData, glucoseOf } from './grading';

/**
 * Compared with the `readings` prop, which the caller counts, and not with the readings inside the
 * clusters.
 */
const LEAST_READINGS = 5;
const [MARGIN, COLUMN, HEIGHT] = [10, ifSmall(84, 100), 180];
/**
 * Measured once, when the module loads. The chart and everything placed over it share this width.
 * With a column of 100, a window of 400 leaves 400 - 20 - 100 - 12 = 268.
 */
const WIDTH = getSizes().windowWidth - 2 * MARGIN - COLUMN - 12;

/** The chart reaches from 50 to 180 mg/dL. */
const heightOf = (glucose: number): number => (glucose - 50) / 130;
/**
 * Distance from the top edge, so higher glucose gives a smaller number: 115 mg/dL is halfway up
 * and gives 90. Levels outside the scale stay on the nearest edge, at 0 or 180.
 */
const topOf = (glucose: number): number => HEIGHT * (1 - clamp(heightOf(glucose), 0, 1));

const GUIDES = [130, 110, 90];
/**
 * The levels are converted with the scale of the curve, but without a clamp: 140 becomes 0.69,
 * while 10 becomes -0.31 and lies below the chart.
 */
const STOPS = (
  [
    [140, '#f73265'],
    [120, '#e2e033'],
    [100, '#0c7c3e'],
    [75, '#325475'],
    [10, '#757f21'],
  ] as const
).map(([glucose, color]) => ({ percentValue: heightOf(glucose), color }));

/** Returns the horizontal position in the chart, from 0 to 1. */
const placeOf = (time: DateTime, { startTime }: MealCluster): number =>
  (time.diff(startTime, 'seconds') + GLUCOSE_WINDOW.before) / (GLUCOSE_WINDOW.before + GLUCOSE_WINDOW.after);

/** Points with a height of 0 aren't drawn. One at each end keeps the curve on the same scale as its labels and photos. */
function curveOf(cluster: MealCluster): ChartPoint[] {
  // 180 mg/dL gives 99 and 115 gives 49.5. A reading of 50 or less, or one without a level,
  // becomes 0 and so isn't drawn.
  const points = (cluster.glucose ?? []).map((reading) => ({
    x: placeOf(reading.time, cluster),
    y: clamp(99 * heightOf(glucoseOf(reading)), 0, 100),
  }));
  // Readings come newest first, so the point at the right edge leads and the one at the left edge
  // ends the list. This keeps x descending throughout.
  return [{ x: 1, y: 0 }, ...points, { x: 0, y: 0 }];
}

function eatenOf({ items, startTime }: MealCluster): string {
  const names = items
    .slice(0, 5)
    .map(({ caption }) => TextUtils.foodName(caption) || '?')
    .join(', ');
  // Names that are too short to tell anything are replaced by the time. One item called "Egg"
  // passes with 3 characters, but two unnamed items give "?, ?", which has 4 and needs 5.
  return names.length >= (items.length > 1 ? 5 : 3) ? names : `at ${TextUtils.displayTime(startTime)}`;
}

export function GlucoseInsights({ clusters, readings }: { clusters: MealCluster[]; readings: number }) {
  // Stays above the early return, because React needs the same hooks to run in every render.
  const styles = useSheet(sheet);
  if (!clusters.length || readings < LEAST_READINGS) return null;
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <Picture name="icons/icon_glucose.png" style={styles.icon} />
        <Text role="heading" style={styles.title}>
          GLUCOSE INSIGHTS
        </Text>
      </View>
      {clusters.map((cluster) => (
        <MealGlucoseCard key={cluster.startTime.unix()} cluster={cluster} />
      ))}
    </View>
  );
}

/**
 * Memoised on the identity of `cluster`. mealClustersOf creates new objects on each call, so a
 * rebuilt state redraws the cards.
 */
const MealGlucoseCard = memo(function MealGlucoseCard({ cluster }: { cluster: MealCluster }) {
  const styles = sheet();
  // Undefined if no reading falls in the 90 minutes after eating. The verdict and both labels are
  // then left out, but the curve can still appear, since its window also covers the half hour
  // before the meal and the time up to two hours after it.
  const response = getGlucoseData(cluster);
  const curve = useMemo(() => curveOf(cluster), [cluster]);
  // A cluster can last longer than the chart's window. An item 9000 seconds after the start would
  // be at (9000 + 1800) / 9000 = 1.2, so it is held at the right edge.
  const leftOf = (time: DateTime) => WIDTH * Math.min(1, placeOf(time, cluster));
  const label = (reading: BloodsugarReading, offset: number) => (
    <Text style={[styles.level, { left: leftOf(reading.time), top: topOf(glucoseOf(reading)) + offset }]}>
      {reading.glucose}
    </Text>
  );
  return (
    <View style={styles.card}>
      <Picture name="gradients/gradient_top.png" style={styles.sheen} />
      <View style={styles.columns}>
        <View style={styles.column}>
          <FittedText style={styles.time}>{TextUtils.displayTime(cluster.startTime)}</FittedText>
          {response && <Verdict {...response} />}
        </View>
        <View style={styles.chart}>
          {GUIDES.map((glucose) => (
            <View key={glucose} style={[styles.guide, { top: topOf(glucose) }]}>
              <Text style={styles.guideLevel}>{glucose}</Text>
            </View>
          ))}
          {cluster.items.map(({ id, time, imageUrl }) => (
            <View key={id} style={[styles.marker, { left: leftOf(time) }]}>
              <View style={styles.thumbnail}>
                {imageUrl ? (
                  <RemoteImage source={{ uri: imageUrl }} resizeMode="cover" style={fill} />
                ) : (
                  <Picture name="icons/icon_food_hollow.png" style={styles.icon} />
                )}
              </View>
              <Picture name="arrows/arrow_down.png" style={styles.pointer} />
              <View style={styles.plumb} />
            </View>
          ))}
          {cluster.glucose && (
            <GradientChart
              data={curve}
              width={WIDTH}
              height={HEIGHT}
              margin={2}
              strokeWidth={1.4}
              yMinProp={1}
              yMaxProp={100}
              gradientData={STOPS}
            />
          )}
          {response && label(response.maxItem, -22)}
          {response && label(response.minItem, 5)}
        </View>
      </View>
      <Text numberOfLines={1} style={styles.eaten}>{`After eating ${eatenOf(cluster)}`}</Text>
    </View>
  );
});

function Verdict({ severity, spikeLabel }: GlucoseResponse) {
  const styles = sheet();
  // A severity of 60 takes the color of a score of 63. The text on it is black where that is
  // readable, and white otherwise.
  const backgroundColor = HealthScoreHelpers.getHealthScoreColor(1.05 * severity);
  const color = TextUtils.isReadable('#000000', backgroundColor) ? '#000' : '#fff';
  return (
    <View style={[styles.pill, { backgroundColor }]}>
      <FittedText style={[styles.spike, { color }]}>{spikeLabel}</FittedText>
    </View>
  );
}

/**
 * Some of these numbers depend on each other. The chart's top margin of 56 makes room for the
 * markers, which start 44 above it. The negative left margins of `marker` and `level` are half
 * their widths, which centers them on their position in time.
 */
const sheet = defineSheet(({ colors, text }) => ({
  block: { gap: 10, paddingHorizontal: MARGIN, paddingTop: 22 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, marginBottom: 2 },
  icon: iconStyle(20, colors.textSoft),
  title: { ...text.overline, fontSize: 13 },
  card: { minHeight: 214, borderRadius: 18, overflow: 'hidden', backgroundColor: '#0b1723' },
  sheen: { ...fill, tintColor: '#182e44' },
  columns: { flexDirection: 'row' },
  column: { width: COLUMN, gap: 6, paddingLeft: 14, paddingTop: 14 },
  time: { ...text.value, fontSize: ifSmall(16, 20) },
  pill: { paddingHorizontal: 6, paddingVertical: 3, borderRadius: 11 },
  spike: { ...textStyle(bold, ifSmall(11, 12)), textAlign: 'center' },
  chart: { width: WIDTH, height: HEIGHT, marginTop: 56 },
  guide: { position: 'absolute', left: 0, right: 0, height: 1, backgroundColor: colors.hairline },
  guideLevel: {
    ...text.caption,
    position: 'absolute',
    left: -36,
    top: -8,
    width: 30,
    fontSize: 11,
    textAlign: 'right',
  },
  marker: { position: 'absolute', top: -44, bottom: 12, width: 36, marginLeft: -18, alignItems: 'center' },
  thumbnail: {
    width: 36,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    overflow: 'hidden',
    backgroundColor: '#28425b',
  },
  pointer: iconStyle(12, colors.textSoft),
  plumb: { flex: 1, width: 1, backgroundColor: colors.pressed },
  level: {
    ...textStyle(bold, 14),
    ...textShadow(0.9),
    position: 'absolute',
    width: 40,
    marginLeft: -20,
    textAlign: 'center',
  },
  eaten: { ...text.caption, marginTop: -8, paddingHorizontal: 14, paddingBottom: 12, color: colors.textMuted },
}));
