import { minAndMax, type Point, roundCoordinate } from '../../drawing/svg';

/**
 * Each chart is an SVG of 1000 by 1000 units that is stretched to the frame. The width of strokes is not scaled, so a chart
 * fits any size without knowing it.
 */
export const CHART_SIZE = 1000;

export const chartSvg = (...shapes: string[]): string =>
  `<svg viewBox="0 0 ${CHART_SIZE} ${CHART_SIZE}" preserveAspectRatio="none" aria-hidden="true">${shapes.join('')}</svg>`;

export const stroke = (d: string, color: string, width: number, more = ''): string =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" vector-effect="non-scaling-stroke" ${more}/>`;

/** A line of zero length with round ends is a dot, which stays round when the chart is stretched. */
export const dot = ([x, y]: Point, color: string, size: number): string =>
  stroke(`M${roundCoordinate(x)} ${roundCoordinate(y)}h0`, color, size);

export const horizontalLine = (y: number, color: string, dashed = false): string =>
  stroke(`M0 ${roundCoordinate(y)}H${CHART_SIZE}`, color, 1, dashed ? 'stroke-dasharray="3 4"' : '');

/** A vertical gradient. Stops go from the top of the chart down. */
export const verticalFade = (id: string, ...stops: [offset: number, color: string, opacity?: number][]): string =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${CHART_SIZE}">${stops
    .map(([offset, color, opacity = 1]) => `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`)
    .join('')}</linearGradient>`;

/** Fades out the area under a line towards the bottom, so that the chart has no visible edge on a screen. */
export const fadeToBottom = (shapes: string): string =>
  `${verticalFade('depth', [0.3, '#fff'], [1, '#fff', 0])}<mask id="sinking" maskUnits="userSpaceOnUse" x="0" y="0" width="${CHART_SIZE}" height="${CHART_SIZE}"><rect width="${CHART_SIZE}" height="${CHART_SIZE}" fill="url(#depth)"/></mask><g mask="url(#sinking)">${shapes}</g>`;

/** A smooth line through points from left to right that never overshoots them. */
export function curve(points: readonly Point[]): string {
  const slopes = points.slice(1).map(([x, y], i) => {
    const [x0, y0] = points[i] ?? [x, y];
    return x === x0 ? 0 : (y - y0) / (x - x0);
  });
  const tangent = (i: number): number => {
    const before = slopes[i - 1] ?? slopes[i] ?? 0;
    const after = slopes[i] ?? before;
    return before * after <= 0 ? 0 : (2 * before * after) / (before + after);
  };
  return points
    .map(([x, y], i) => {
      const last = points[i - 1];
      if (!last) return `M${roundCoordinate(x)} ${roundCoordinate(y)}`;
      const third = (x - last[0]) / 3;
      return `C${roundCoordinate(last[0] + third)} ${roundCoordinate(last[1] + third * tangent(i - 1))} ${roundCoordinate(x - third)} ${roundCoordinate(y - third * tangent(i))} ${roundCoordinate(x)} ${roundCoordinate(y)}`;
    })
    .join('');
}

export const areaUnderCurve = (points: readonly Point[], floor: number): string => {
  const first = points[0];
  const last = points.at(-1);
  return first && last
    ? `${curve(points)}L${roundCoordinate(last[0])} ${floor}L${roundCoordinate(first[0])} ${floor}Z`
    : '';
};

/** Maps values to y coordinates in the chart, with a margin above and below. */
export function scale(values: readonly number[], top = 120, bottom = 880): (value: number) => number {
  const [low, high] = minAndMax(values);
  const range = high - low || Math.abs(high) || 1;
  const start = high === low ? high - range / 2 : low;
  return (value) => bottom - ((value - start) / range) * (bottom - top);
}

/** The known values of a chart. `at` is the number of the day or week, and `size` the weight of the value. */
export type ChartValues = { at: number; value: number; size?: number }[];

/** Smooths a line: each point becomes the mean of its surroundings, with more weight on near points. */
export function smoothed(points: ChartValues, slots: number): ChartValues {
  const reach = slots / 16;
  if (points.length < 12) return points;
  return points.map(({ at }) => {
    let sum = 0;
    let whole = 0;
    for (const other of points) {
      const weight = (other.size ?? 1) * Math.exp(-(((other.at - at) / reach) ** 2));
      sum += weight * other.value;
      whole += weight;
    }
    return { at, value: sum / whole };
  });
}
