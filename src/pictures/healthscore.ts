import { arc } from './arc';
import { croppedDrawing, type Drawing, gradientStops, type Shape, TINT_PLACEHOLDER } from './drawing';

function square(shapes: Shape[], color = '#29befc'): Drawing {
  return { width: 100, height: 100, color, fit: 'contain', shapes };
}

/** A hexagon that fills as the signal grows stronger. */
function signal(level: 1 | 2 | 3 | 4 | 5): Drawing {
  const scale = 0.16 + 0.135 * level;
  const d = 'M0 -46L40 -23V23L0 46L-40 23V-23Z';
  const join = { d, stroke: TINT_PLACEHOLDER, strokeLinejoin: 'round' };
  return square(
    [
      [
        'path',
        {
          ...join,
          transform: 'translate(50 50)',
          fill: TINT_PLACEHOLDER,
          fillOpacity: 0.1,
          strokeWidth: 4,
          strokeOpacity: 0.55,
        },
      ],
      [
        'path',
        { ...join, transform: `translate(50 50) scale(${scale.toFixed(3)})`, fill: TINT_PLACEHOLDER, strokeWidth: 6 },
      ],
    ],
    '#91c9e6',
  );
}

/**
 * A line that connects a circle with the badge between the two rows of circles. `below` mirrors the line, for the lower
 * row.
 */
function line(dx: number, below = false): Drawing {
  const d = `M50 0C50 52 ${50 + dx * 0.35} 62 ${50 + dx} 92`;
  const transform = below ? 'translate(0 100) scale(1 -1)' : 'translate(0 0)';
  return {
    ...square([
      [
        'g',
        { transform },
        [
          ['path', { d, fill: 'none', stroke: TINT_PLACEHOLDER, strokeWidth: 2.4, strokeLinecap: 'round' }],
          ['circle', { cx: 50 + dx, cy: 92, r: 3.4, fill: TINT_PLACEHOLDER }],
        ],
      ],
    ]),
    fit: 'stretch',
  };
}

/** A circle of five segments, of which one is bright for each day of a streak. */
function streak(days: 1 | 2 | 3 | 4 | 5): Drawing {
  return square(
    [0, 1, 2, 3, 4].map((day) => [
      'path',
      {
        d: arc(50, 50, 47, day / 5 + 0.018, (day + 1) / 5 - 0.018),
        fill: 'none',
        stroke: TINT_PLACEHOLDER,
        strokeOpacity: day < days ? 1 : 0.16,
        strokeWidth: 4.5,
        strokeLinecap: 'round',
      },
    ]),
  );
}

const [A, B] = ['m-10 14l10-28 10 28m-16-9h12', 'm-8 14v-28h8a6.5 6.5 0 0 1 0 13h-8 9a7.5 7.5 0 0 1 0 15z'];
const GRADES = [
  [A, '#56b881'],
  [B, '#a3c26b'],
  [B, '#e2b35f'],
  [A, '#56b881'],
  [B, '#a3c26b'],
] as const;

/**
 * Each letter is drawn many times, with ever wider and nearly transparent strokes. This looks blurred without a filter,
 * which phones draw slowly.
 */
const veiledGrades = GRADES.flatMap(([letter, stroke], index) =>
  [10, 13, 16, 19, 22, 26, 30, 34].map(
    (strokeWidth): Shape => [
      'path',
      {
        d: `M${64 + 58 * index} 52${letter}`,
        fill: 'none',
        stroke,
        strokeWidth,
        strokeOpacity: 1.2 / strokeWidth,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      },
    ],
  ),
);

export const healthscore = {
  'hex1.png': signal(1),
  'hex2.png': signal(2),
  'hex3.png': signal(3),
  'hex4.png': signal(4),
  'hex5.png': signal(5),
  'line1.png': line(44),
  'line2.png': line(22),
  'line3b.png': line(-22),
  'line4.png': line(-44),
  'line5.png': line(44, true),
  'line6.png': line(22, true),
  'line7.png': line(-22, true),
  'line8.png': line(-44, true),
  'ring1.png': streak(1),
  'ring2.png': streak(2),
  'ring3.png': streak(3),
  'ring4.png': streak(4),
  'ring5.png': streak(5),
  // Blurred grades, which are shown until the user enables the health score.
  'grades_blurred.png': croppedDrawing(360, 148, [
    [
      'defs',
      {},
      [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#142434', '#0b1520')]],
    ],
    ['rect', { width: 360, height: 148, fill: 'url(#ground)' }],
    ...veiledGrades,
  ]),
};
