import { Fragment, memo, useId, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Defs, LinearGradient, Stop, Svg } from 'react-native-svg';
import { inBrowser } from '@/platform/os';
import { type ChartType, renderSegment } from './renderSegment';
import { type ChartRange, type GradientStop, getChartScaling } from './scaling';
import { getSegments } from './segments';

export interface GradientChartProps extends ChartRange {
  chartType?: ChartType;
  strokeWidth?: number;
}

/**
 * One series as a smooth line whose colour shows how high a value is. Gaps are bridged with dashes. It has no axes and no
 * labels: lay it over your own.
 */
export const GradientChart = memo(function GradientChart(props: GradientChartProps) {
  const { data, width, height, margin = 0, strokeWidth = 3, chartType = 'linear-chart' } = props;
  if (__DEV__ && !props.color && !props.gradientData)
    console.error("One of props 'color' or 'gradientData' has to be specified in 'GradientChart'.");
  // Only new `data` causes a recalculation. Callers create the other props anew at every render. If these props were
  // dependencies, every render would cause a recalculation.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const scaling = useMemo(() => getChartScaling(props), [data]);
  const segments = useMemo(() => getSegments(data), [data]);
  // In a browser SVG ids are global to the page, so each chart's gradient needs its own.
  const name = `Gradient${useId()}`;
  const pen = { ...scaling, strokeWidth, paint: `url(#${name})` };

  return (
    <Svg width={width} height={height} viewBox={`-${margin} -${margin} ${width} ${height}`} style={styles.upwards}>
      <Defs>
        <LinearGradient id={name} gradientUnits="userSpaceOnUse" x1={0} y1={-margin} x2={0} y2={height - margin}>
          {inDrawingOrder(scaling.gradient).map(({ color, percentValue = 0, opacity = '1' }, index) => (
            <Stop
              // biome-ignore lint/suspicious/noArrayIndexKey: a colour may come twice
              key={index}
              offset={Number.isFinite(percentValue) ? percentValue : 0}
              stopColor={color}
              stopOpacity={opacity}
            />
          ))}
        </LinearGradient>
      </Defs>
      {segments.map((segment, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: segments have no ids
        <Fragment key={index}>{renderSegment(segment, chartType, pen)}</Fragment>
      ))}
    </Svg>
  );
});

/** iOS and Android sort the stops themselves. In a browser the highest one would hide all that come after it. */
const inDrawingOrder = (stops: GradientStop[]): GradientStop[] =>
  inBrowser ? [...stops].sort((a, b) => (a.percentValue ?? 0) - (b.percentValue ?? 0)) : stops;

const styles = StyleSheet.create({ upwards: { transform: [{ scaleY: -1 }] } });
