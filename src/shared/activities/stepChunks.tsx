/*
 * Turns chunks of steps into absolutely positioned views on a time axis: bars for a whole day, or
 * dots for any period. Both renderers convert times to percentages and then to points, leave one
 * point free between neighbours, and let the number of steps decide size and colour. The caller
 * supplies the container and may replace the basic style.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { StepChunk } from '@/core/steps/records';
import { clamp } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';

type Style = StyleProp<ViewStyle>;
type Chunks = readonly StepChunk[] | null | undefined;

/**
 * A bar has its full height from 1400 steps on. The time of day (`at`) changes the height a little. Otherwise, neighbouring
 * bars with equal steps would look like one wide bar.
 */
function heightOf(steps: number, at: number, highest: number): number {
  // With `highest` at 100, 700 steps give 50, and 1400 or more give 100.
  const height = Math.min(steps / 1400, 1) * highest;
  // For times from midnight on, the remainder lies between 0 and 3.75, so at a `highest` of 100
  // this adds from -2 to just under 5.5.
  const uneven = (highest / 50) * ((at % 3.75) - 1);
  // The minimum of 1 is applied before the unevenness, so the result can be below 0 or above
  // `highest`. The caller raises negative heights to 0.
  return Math.min(height > 0 ? Math.max(1, height) : 0, highest) + uneven;
}

const fadeOf = (steps: number): ViewStyle | undefined =>
  steps < 10 ? { opacity: 0.05 } : steps < 25 ? { opacity: 0.15 } : undefined;

/** Renders one bar for each chunk of steps. `width` is the width of the whole day. */
export function renderStepChunksForDay(
  chunks: Chunks,
  dayStart: DateTime,
  width: number,
  barStyle: Style = styles.stepChunkBar,
  maxHeight?: number,
  alignment: 'center' | 'bottom' | 'top' = 'center',
  lowStyle?: Style,
  highStyle?: Style,
): ReactElement[] {
  // A `maxHeight` of 0 also becomes 100.
  const highest = maxHeight || 100;
  const bars: ReactElement[] = [];
  for (const { id, startTime, endTime, steps = 0 } of chunks ?? []) {
    // A missing number of steps counts as 0, so such a chunk is left out too.
    if (!startTime || steps < 3) continue;
    const start = TextUtils.getTimePercentOfDay(startTime, dayStart);
    const end = TextUtils.getTimePercentOfDay(endTime, dayStart);
    const height = heightOf(steps, start, highest);
    // `left` is a percentage of the container but the bar's width is in points, so the container
    // must be `width` points wide for the two to agree. The limits keep a two-minute bar visible
    // at 2 points and an hour's bar slim at 6.
    const place: ViewStyle = {
      position: 'absolute',
      left: `${start}%`,
      top: alignment === 'center' ? (highest - height) / 2 : alignment === 'bottom' ? highest - height : 0,
      width: clamp((width * (end - start)) / 100 - 1, 2, 6),
      height: Math.max(0, height),
    };
    // Later styles win: the fade for fewer than 25 steps overrides an opacity in `lowStyle`.
    const style = [barStyle, place, steps < 400 && lowStyle, fadeOf(steps), steps > 1100 && highStyle];
    bars.push(<View key={id} style={style} />);
  }
  return bars;
}

/** Renders one dot for each chunk of steps that starts in [start, end). The dots are centred 16 points below the top. */
export function renderStepChunksBetween(
  chunks: Chunks,
  start: DateTime,
  end: DateTime,
  width: number,
  dotStyle: Style = styles.stepChunkCircle,
): ReactElement[] {
  // Converts a time to points from the left edge.
  const across = (time: DateTime | undefined) =>
    time ? (width * TextUtils.getTimePositionBetween(time, start, end)) / 100 : 0;
  // As the end is excluded, a chunk on the border of two adjoining periods is drawn in just one of
  // them.
  const within = (chunks ?? []).filter(
    ({ startTime }) => startTime && !startTime.isBefore(start) && startTime.isBefore(end),
  );
  return within.map(({ id, startTime, endTime, steps = 0 }) => {
    const x = across(startTime);
    const span = across(endTime) - x - 1;
    // From 650 steps on, a dot fills its time span, up to 16 points. With 325 steps and a span of
    // 10 points it measures 5. It never shrinks below 2.
    const size = Math.max(2, Math.min(steps / 650, 1) * Math.min(16, span));
    const place: ViewStyle = {
      position: 'absolute',
      left: x + (span - size) / 2,
      top: 16 - size / 2,
      width: size,
      height: size,
      borderRadius: size / 2,
    };
    // Later tints win, so 1000 steps, which match the last two conditions, get the colour of the
    // last. From 50 to 350 steps, `dotStyle` keeps its own colour.
    const tints = [
      steps < 5 && styles.stepChunkCircleTiny,
      steps < 50 && styles.stepChunkCircleSmall,
      steps > 350 && styles.stepChunkCircleHigh,
      steps > 900 && styles.stepChunkCircleMax,
    ];
    return <View key={id} style={[dotStyle, place, tints]} />;
  });
}

/**
 * For dots, the radius is replaced by half their size.
 */
const chunk = { position: 'absolute', borderRadius: 2 } as const;

/**
 * The renderers read these styles as default parameters when they are called, so the constant may
 * stand below them, but neither can be called with its defaults until the module has loaded.
 */
const styles = StyleSheet.create({
  stepChunkBar: { ...chunk, backgroundColor: 'rgba(255,255,255,0.4)' },
  stepChunkCircle: { ...chunk, backgroundColor: '#ded215' },
  stepChunkCircleHigh: { backgroundColor: '#74dc20' },
  stepChunkCircleMax: { backgroundColor: '#aaff38' },
  stepChunkCircleSmall: { backgroundColor: '#dd8c00', opacity: 0.2 },
  stepChunkCircleTiny: { backgroundColor: '#c23413', opacity: 0.05 },
});
