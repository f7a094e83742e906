import { drawCurve } from './curve';
import type { ChartPoint } from './segments';

export interface GradientStop {
  color: string;
  /** In the units of `y`. Takes precedence over `percentValue`, but a `value` of 0 is ignored. */
  value?: number;
  /** From 0 at the bottom to 1 at the top. */
  percentValue?: number;
  opacity?: number | string;
}

export interface ChartRange {
  data: readonly ChartPoint[];
  width: number;
  height: number;
  margin?: number;
  color?: string;
  gradientData?: readonly GradientStop[];
  /** The axes end at these values, unless the data has higher ones. */
  xMaxProp?: number;
  yMaxProp?: number;
  /** The y axis begins at this value, whatever the data is. */
  yMinProp?: number;
  /** Both axes begin at 0, so that the line fits axes that the caller has drawn. */
  fromZero?: boolean;
}

type Extent = [low: number, high: number];
type Scale = (value: number | undefined) => number;

export interface ChartScaling {
  xWalk: Scale;
  yWalk: Scale;
  createLine: (points: readonly ChartPoint[]) => string | undefined;
  gradient: GradientStop[];
}

/** Returns no finite number if the ends of the range are equal. */
const scaleLinear =
  ([low, high]: Extent, length: number): Scale =>
  (value = Number.NaN) =>
    ((value - low) / (high - low)) * length;

function getExtents(data: readonly ChartPoint[]): { x: Extent; y: Extent } {
  const x: Extent = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
  const y: Extent = [...x];
  for (const point of data) {
    if (!Number.isFinite(point.x) || point.y === undefined || !Number.isFinite(point.y)) continue;
    x[0] = Math.min(x[0], point.x);
    x[1] = Math.max(x[1], point.x);
    y[0] = Math.min(y[0], point.y);
    y[1] = Math.max(y[1], point.y);
  }
  return { x, y };
}

function getGradientScale({ gradientData, color = '#000' }: ChartRange, [low, high]: Extent): GradientStop[] {
  return (gradientData ?? [{ color, percentValue: 1 }]).map((stop) =>
    stop.value ? { ...stop, percentValue: (stop.value - low) / (high - low) } : stop,
  );
}

export function getChartScaling(chart: ChartRange): ChartScaling {
  const { data, width, height, margin = 0, xMaxProp, yMaxProp, yMinProp, fromZero } = chart;
  const { x, y } = getExtents(data);
  if (xMaxProp) x[1] = Math.max(x[1], xMaxProp);
  if (yMaxProp) y[1] = Math.max(y[1], yMaxProp);
  if (fromZero) [x[0], y[0]] = [0, 0];
  if (yMinProp) y[0] = yMinProp;
  const xWalk = scaleLinear(x, width - 2 * margin);
  const yWalk = scaleLinear(y, height - 2 * margin);
  return {
    xWalk,
    yWalk,
    createLine: (points) => drawCurve(points.map((point) => [xWalk(point.x), yWalk(point.y)])),
    gradient: getGradientScale(chart, y),
  };
}
