/** No screen shows less than a tenth of a unit. */
export const roundCoordinate = (value: number) => String(Math.round(value * 10) / 10);

/**
 * An undefined value leaves the attribute out of the tag, so optional ones can be passed without a
 * check.
 */
export type Attributes = Record<string, string | number | undefined>;

/**
 * One pass handles all five signs, so the ampersand of a new reference isn't escaped again.
 */
export const escapeXml = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Children go in as they are, since they are markup already; plain text has to pass through
 * escapeXml first. Numbers get one decimal: 0.25 becomes 0.3, while the string "0.25" keeps its
 * digits.
 */
export function tag(name: string, attributes: Attributes, ...children: string[]): string {
  let text = `<${name}`;
  for (const [key, value] of Object.entries(attributes)) {
    if (value !== undefined)
      text += ` ${key}="${typeof value === 'number' ? roundCoordinate(value) : escapeXml(value)}"`;
  }
  // An empty string still counts as a child, so a group without content gets an opening and a
  // closing tag.
  return children.length === 0 ? `${text}/>` : `${text}>${children.join('')}</${name}>`;
}

/**
 * In the shapes below, the further attributes are spread last and so override the ones before
 * them.
 */
export const rect = (x: number, y: number, width: number, height: number, fill: string, more: Attributes = {}) =>
  tag('rect', { x, y, width, height, fill, ...more });
export const circle = (cx: number, cy: number, r: number, fill: string, more: Attributes = {}) =>
  tag('circle', { cx, cy, r, fill, ...more });
export const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, more: Attributes = {}) =>
  tag('ellipse', { cx, cy, rx, ry, fill, ...more });
export const path = (d: string, fill: string, more: Attributes = {}) => tag('path', { d, fill, ...more });
/**
 * Without the fill of "none", SVG would fill the area of an open path with black.
 */
export const line = (d: string, stroke: string, width: number, more: Attributes = {}) =>
  tag('path', {
    d,
    fill: 'none',
    stroke,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...more,
  });
export const group = (attributes: Attributes, ...children: string[]) => tag('g', attributes, children.join(''));

type Stop = readonly [offset: number, color: string, opacity?: number];

/**
 * Offsets and opacities don't go through tag, whose rounding would move a stop from 0.25 to 0.3.
 */
const stops = (list: readonly Stop[]) =>
  list
    .map(
      ([offset, color, opacity]) =>
        `<stop offset="${offset}" stop-color="${color}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`,
    )
    .join('');

/**
 * The coordinates are fractions of the painted shape's box, so the colours run from its top to its
 * bottom at any size.
 */
export const verticalGradient = (id: string, ...list: Stop[]) =>
  tag('linearGradient', { id, x1: 0, y1: 0, x2: 0, y2: 1 }, stops(list));
export const slantedGradient = (id: string, ...list: Stop[]) =>
  tag('linearGradient', { id, x1: 0, y1: 0, x2: 1, y2: 1 }, stops(list));
export const glow = (id: string, ...list: Stop[]) => tag('radialGradient', { id }, stops(list));

/** `slice` works like `object-fit: cover`: the drawing fills a frame of any shape, and what doesn't fit is cut off. */
export const svgDocument = (width: number, height: number, ...children: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${children.join('')}</svg>`;

export type Point = readonly [x: number, y: number];

/** The lowest and the highest value. Doesn't spread the values into `Math.min`, which fails with too many arguments. */
export const minAndMax = (values: readonly number[]): [low: number, high: number] => [
  values.reduce((low, value) => Math.min(low, value), Number.POSITIVE_INFINITY),
  values.reduce((high, value) => Math.max(high, value), Number.NEGATIVE_INFINITY),
];

/**
 * Two points give "M10 20L30 40Z", where Z draws the line back to the first point. Needs at least
 * one point.
 */
export const polygon = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${roundCoordinate(x)} ${roundCoordinate(y)}`).join('L')}Z`;
export const polyline = (points: readonly Point[]) =>
  `M${points.map(([x, y]) => `${roundCoordinate(x)} ${roundCoordinate(y)}`).join('L')}`;

/**
 * Needs a hash sign and six hex digits. "#ff8000" gives 255, 128 and 0.
 */
function channels(color: string): [number, number, number] {
  const value = Number.parseInt(color.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** A colour between two others, written "#rrggbb". */
export function mixColors(from: string, to: string, share: number): string {
  const a = channels(from);
  const b = channels(to);
  // A share of 0.25 between 100 and 200 gives 125. The share must lie between 0 and 1 to keep each
  // channel at two digits.
  const mixed = a.map((value, i) => Math.round(value + ((b[i] ?? 0) - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** A colour with this opacity. */
export const withOpacity = (color: string, opacity: number): string => `rgba(${channels(color)},${opacity})`;
