import { arc } from './arc';
import { type Drawing, type Shape, TINT_PLACEHOLDER } from './drawing';

const DAY = 24;
const OUTER = 45;
const INNER = 39.5;

/** The hours at which the body switches to another fuel. The colours in between are mixed. */
const COLORS: [hour: number, rgb: number[]][] = [
  [0, [224, 76, 69]],
  [5, [241, 166, 48]],
  [16, [230, 248, 33]],
  [24, [84, 228, 46]],
  [48, [41, 190, 252]],
];

function colorAt(hour: number): string {
  const next = COLORS.findIndex(([from]) => from > hour);
  const [start, from] = COLORS.at(next < 0 ? -1 : next - 1) ?? [0, []];
  const [end, to] = COLORS[next] ?? [start + 1, from];
  const share = Math.min(1, (hour - start) / (end - start));
  return `rgb(${from.map((value, index) => Math.round(value + share * ((to[index] ?? value) - value))).join(',')})`;
}

const square = (shapes: Shape[]): Drawing => ({ width: 100, height: 100, color: '#91c9e6', fit: 'contain', shapes });

/**
 * A ring for a fast of this length. The full circle is one day, and the second day continues on an inner ring. Short
 * strokes make the colour change gradually.
 */
function stage(hours: number): Drawing {
  return square(
    Array.from({ length: 2 * hours }, (_, step): Shape => {
      const hour = step / 2;
      const second = hour >= DAY;
      const from = (hour % DAY) / DAY;
      const d = arc(50, 50, second ? INNER : OUTER, from, from + 0.5 / DAY);
      return [
        'path',
        { d, fill: 'none', stroke: colorAt(hour), strokeWidth: second ? 2.5 : 5, strokeLinecap: 'round' },
      ];
    }),
  );
}

export const fasting = {
  'ring.png': square([
    [
      'circle',
      { cx: 50, cy: 50, r: OUTER, fill: 'none', stroke: TINT_PLACEHOLDER, strokeOpacity: 0.14, strokeWidth: 5 },
    ],
    ...Array.from({ length: DAY }, (_, hour): Shape => {
      const d = arc(50, 50, INNER, hour / DAY - 0.0015, hour / DAY + 0.0015);
      return [
        'path',
        { d, fill: 'none', stroke: TINT_PLACEHOLDER, strokeOpacity: hour % 6 ? 0.25 : 0.6, strokeWidth: 2 },
      ];
    }),
  ]),
  'stage1.png': stage(1.5),
  'stage2.png': stage(4),
  'stage3.png': stage(7),
  'stage4.png': stage(10),
  'stage5.png': stage(13),
  'stage6.png': stage(16),
  'stage7.png': stage(19),
  'stage8.png': stage(22),
  'stage9.png': stage(24),
  'stage10.png': stage(30),
  'stage11.png': stage(36),
  'stage12.png': stage(43),
  'stage13.png': stage(48),
} satisfies Record<string, Drawing>;
