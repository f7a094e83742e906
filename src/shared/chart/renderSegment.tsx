/*
 * Turns one segment of a series into SVG elements, in the manner of the chosen chart type.
 * `renderSegment` picks the drawing function, which uses the pen's scaling to get from data to
 * coordinates. Whatever can't be placed comes back as undefined, and React draws nothing for it.
 */
import type { ReactElement } from 'react';
import { Circle, Path } from 'react-native-svg';
import type { ChartScaling } from './scaling';
import type { ChartPoint, ChartSegment } from './segments';

export type ChartType = 'linear-chart' | 'dotted-linear-chart' | 'scatter-chart';

export interface Pen extends ChartScaling {
  strokeWidth: number;
  /** The gradient, as a `url(#…)` reference. */
  paint: string;
}

type Drawn = (ReactElement | undefined)[] | ReactElement | undefined;

function drawPath(points: readonly ChartPoint[], { createLine, paint, strokeWidth }: Pen, dashes?: number[]) {
  const path = createLine(points);
  if (!path) return undefined;
  const dashed = dashes && { strokeDasharray: dashes };
  // Without "none" a curve is filled with black.
  return <Path d={path} fill="none" stroke={paint} strokeWidth={strokeWidth} strokeLinecap="round" {...dashed} />;
}

/**
 * One coordinate that is not finite drops this dot alone, while in a path it drops the whole line.
 */
function drawDot({ x, y }: ChartPoint, radius: number, { xWalk, yWalk, paint }: Pen, key?: number) {
  const [across, up] = [xWalk(x), yWalk(y)];
  if (!Number.isFinite(across) || !Number.isFinite(up)) return undefined;
  return <Circle key={key} cx={across} cy={up} r={radius} fill={paint} />;
}

function renderSegmentLineChart({ type, segment }: ChartSegment, pen: Pen): Drawn {
  const { strokeWidth } = pen;
  if (type === 'point') return segment.map((point) => drawDot(point, 0.7 * strokeWidth, pen, 0));
  // Round caps lengthen each dash by one stroke width. At width 3 the dash of 0.75 looks 3.75 long
  // and the gap of 6 looks 3.
  return drawPath(segment, pen, type === 'missing' ? repeat(strokeWidth / 4, 2 * strokeWidth) : undefined);
}

function renderSegmentDottedChart({ type, segment }: ChartSegment, pen: Pen): Drawn {
  // Gaps and lone points stay empty in this type.
  return type === 'value' ? drawPath(segment, pen, repeat(1, 2 * pen.strokeWidth)) : undefined;
}

function renderPointsChart({ type, segment }: ChartSegment, pen: Pen): Drawn {
  if (type !== 'value') return undefined;
  // Dots are as wide as the stroke: radius 1.5 at width 3.
  return segment.map((point, index) => drawDot(point, 0.5 * pen.strokeWidth, pen, index));
}

const repeat = (dash: number, gap: number) => [dash, gap, dash, gap];

export function renderSegment(segment: ChartSegment, chartType: ChartType, pen: Pen): Drawn {
  if (chartType === 'dotted-linear-chart') return renderSegmentDottedChart(segment, pen);
  if (chartType === 'scatter-chart') return renderPointsChart(segment, pen);
  // Also catches any type not named above.
  return renderSegmentLineChart(segment, pen);
}
