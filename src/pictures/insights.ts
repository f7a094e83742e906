/*
 * Builds the pictures for insights as plain data: a table from file name to Drawing, filled once
 * when the module loads. `square` wraps shapes in a 100 by 100 drawing, and `beams`, `dots` and
 * `confetti` compute their shapes from a few numbers before they pass them to it. Shapes that are
 * to take the drawing's tint carry TINT_PLACEHOLDER, and the others name a fixed colour. Nothing
 * here is random, so a picture has the same shapes on every start.
 */
import { arc } from './arc';
import { type Drawing, type Shape, TINT_PLACEHOLDER } from './drawing';

const HEXAGON = 'M50 3L91.5 26.5V73.5L50 97L8.5 73.5V26.5Z';
/**
 * No fill is set here. SVG fills a path with black by default, so whoever spreads this must add a
 * fill of its own, after the spread.
 */
const outline = { d: HEXAGON, stroke: TINT_PLACEHOLDER, strokeLinejoin: 'round' };

function square(shapes: Shape[], fit: Drawing['fit'] = 'contain', color = '#3cd185'): Drawing {
  return { width: 100, height: 100, color, fit, shapes };
}

/** Straight beams that spread from one point. */
function beams(x: number, y: number, angles: number[], color = '#ffffff'): Drawing {
  const beam = (degrees: number, index: number): Shape => {
    const end = (offset: number) => {
      // SVG's y axis points down, so negative angles go up: from (0, 100), -82 degrees ends near
      // (22.3, -58.4). The length of 160 exceeds the square's diagonal of about 141, so a beam
      // from a corner ends outside the picture.
      const angle = ((degrees + offset) * Math.PI) / 180;
      return `${(x + 160 * Math.cos(angle)).toFixed(1)} ${(y + 160 * Math.sin(angle)).toFixed(1)}`;
    };
    // Each beam is a thin triangle. Its width cycles through 3, 5 and 7 degrees and its opacity
    // alternates between 0.55 and 1.
    return [
      'path',
      {
        d: `M${x} ${y}L${end(0)}L${end(3 + (index % 3) * 2)}Z`,
        fill: TINT_PLACEHOLDER,
        fillOpacity: 0.55 + (index % 2) * 0.45,
      },
    ];
  };
  return square(angles.map(beam), 'stretch', color);
}

/** A grid of dots that shrink towards one corner. */
function dots(step: number, largest: number): Drawing {
  let d = '';
  for (let y = step / 2; y < 100; y += step)
    for (let x = step / 2; x < 100; x += step) {
      // With a step of 10 and a largest radius of 4, the dot at (95, 95) gets 0.83 * 4 = 3.32. At
      // (5, 5) the factor would be -0.07, and the clamp makes it 0.
      const r = Number((largest * Math.max(0, (x + y) / 200 - 0.12)).toFixed(2));
      // Two half circles form a dot, starting at its left edge. Specks up to 0.15 are left out,
      // which keeps the path shorter.
      if (r > 0.15) d += `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;
    }
  return square([['path', { d, fill: TINT_PLACEHOLDER }]], 'cover', '#ffffff');
}

/** Confetti that is scattered by a fixed rule, so that the picture is always the same. */
function confetti(color: string, seed: number): Drawing {
  const shapes = Array.from({ length: 22 }, (_, index): Shape => {
    // 37 shares no factor with 100, so the 22 pieces all get different x values. Seed 1 puts the
    // first two at (13, 29) and (50, 36).
    const [x, y] = [(index * 37 + seed * 13) % 100, (index * index * 7 + seed * 29) % 100];
    const transform = `translate(${x} ${y}) rotate(${(index * 53 + seed * 31) % 180})`;
    return ['rect', { transform, width: 4.5, height: 1.7, rx: 0.4, fill: TINT_PLACEHOLDER }];
  });
  return square(shapes, 'cover', color);
}

export const insights = {
  // Under the translucent colour, the hexagon is dark. White numbers are therefore readable on it, even on a white page.
  'hex.png': square([
    ['path', { d: HEXAGON, fill: '#0b1a26' }],
    ['path', { ...outline, fill: TINT_PLACEHOLDER, fillOpacity: 0.2, strokeWidth: 3.5 }],
  ]),
  'hex_dots.png': square([
    [
      'path',
      {
        ...outline,
        fill: TINT_PLACEHOLDER,
        fillOpacity: 0.08,
        strokeWidth: 2.6,
        strokeLinecap: 'round',
        strokeDasharray: '0.1 5.6',
      },
    ],
  ]),
  'radar_base.png': square(
    [16, 31, 46].map((r) => [
      'circle',
      { cx: 50, cy: 50, r, fill: 'none', stroke: TINT_PLACEHOLDER, strokeWidth: 1.5 },
    ]),
    'contain',
    '#cde1ff',
  ),
  'radar_spinner.png': square(
    [
      ['path', { d: `${arc(50, 50, 46, 0, 0.16)}L50 50Z`, fill: TINT_PLACEHOLDER, fillOpacity: 0.3 }],
      [
        'path',
        {
          d: arc(50, 50, 46, 0.159, 0.16).replace(/A.*/, 'L50 50'),
          stroke: TINT_PLACEHOLDER,
          strokeWidth: 2,
          strokeLinecap: 'round',
        },
      ],
      ['circle', { cx: 66, cy: 24, r: 3, fill: '#ffffff' }],
    ],
    'contain',
    '#29befc',
  ),
  // Textures of the insight cards.
  'lasers.png': beams(0, 100, [-82, -70, -56, -44, -30, -17]),
  'lasers-left.png': beams(0, 0, [8, 22, 35, 49, 66]),
  'lasers-top.png': beams(100, 0, [100, 116, 129, 147, 163]),
  'dots3.png': dots(10, 4),
  'dots4.png': dots(7, 3.2),
  'dots5.png': dots(5, 2.2),
  'confetti-red.png': confetti('#f0486a', 1),
  'confetti-blue.png': confetti('#3f9df0', 4),
  'patch.png': {
    width: 108,
    height: 100,
    color: '#000000',
    fit: 'stretch',
    shapes: [['path', { d: 'M0 0H108C60 6 12 46 0 100Z', fill: TINT_PLACEHOLDER }]],
  },
} satisfies Record<string, Drawing>;
