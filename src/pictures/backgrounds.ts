/*
 * Composes large backgrounds on a square of 400 units, mostly by laying shapes over a vertical
 * gradient. Patterns such as the honeycomb, the helix and the rings are calculated and run past
 * the edges, so no border shows. The slanted edges are simple tinted triangles instead, stretched
 * to the block they belong to.
 */
import { croppedDrawing, type Drawing, gradientStops, type Shape, TINT_PLACEHOLDER } from './drawing';
import { bedroom } from './sleep';

/**
 * Spread this before the other shapes, since its rectangle covers the whole square.
 */
const ground = (from: string, to: string): Shape[] => [
  ['defs', {}, [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops(from, to)]]],
  ['rect', { width: 400, height: 400, fill: 'url(#ground)' }],
];

/** Hexagons side by side, as one path. */
function honeycomb(r: number): string {
  // `r` is both the side of a hexagon and the distance from its centre to a corner. Columns are √3
  // × r apart and rows 1.5 × r, so neighbours share their sides: for 26, about 45 and 39.
  const [dx, dy] = [r * Math.sqrt(3), r * 1.5];
  let d = '';
  for (let row = 0; row * dy < 400 + r; row++)
    for (let column = 0; column * dx < 400 + dx; column++) {
      // Odd rows move left by half a hexagon to fit between the others. The loop's extra `dx`
      // makes up for this, so these rows still reach the right edge.
      const x = column * dx - (row % 2 ? dx / 2 : 0);
      const h = dx / 2;
      // Starts at the top corner and goes clockwise, and `z` draws the sixth side. Shared sides
      // are drawn twice, but within one path the faint stroke doesn't get stronger there.
      d += `M${x.toFixed(1)} ${(row * dy - r).toFixed(1)}l${h.toFixed(1)} ${r / 2}v${r}l${-h.toFixed(1)} ${r / 2}l${-h.toFixed(1)} ${-r / 2}v${-r}z`;
    }
  return d;
}

/** Two strands that wind round each other, with the rungs between them. */
function helix(): Shape[] {
  // `side` mirrors the wave about x = 200. The 56 points run from y = -20 to 420, past both edges.
  const at = (index: number, side: 1 | -1) =>
    `${(200 + side * 88 * Math.sin(index * 0.24)).toFixed(1)} ${index * 8 - 20}`;
  const strand = (side: 1 | -1) => `M${Array.from({ length: 56 }, (_, index) => at(index, side)).join('L')}`;
  // Every second point gets a rung, so the highest index is 54, still on the strands.
  const rungs = Array.from({ length: 28 }, (_, index) => `M${at(index * 2, 1)}L${at(index * 2, -1)}`).join('');
  return [
    ['path', { d: rungs, stroke: '#5fa8d8', strokeOpacity: 0.3, strokeWidth: 2 }],
    [
      'path',
      { d: strand(1), fill: 'none', stroke: '#29befc', strokeOpacity: 0.8, strokeWidth: 5, strokeLinejoin: 'round' },
    ],
    [
      'path',
      { d: strand(-1), fill: 'none', stroke: '#7c8cf0', strokeOpacity: 0.7, strokeWidth: 5, strokeLinejoin: 'round' },
    ],
  ];
}

/** A triangle that gives a block a slanted edge. */
function slant(points: string, color: string): Drawing {
  return { width: 100, height: 100, color, fit: 'stretch', shapes: [['polygon', { points, fill: TINT_PLACEHOLDER }]] };
}

const ICINGS = ['#f0508f', '#6b3a22', '#f77fb0', '#8f5ce0', '#e8405c'];
const SPRINKLES = ['#ffffff', '#ffe066', '#6fe3ff'];

/** Iced rings in staggered rows, seen from above. */
function donuts(): Shape[] {
  return Array.from({ length: 25 }, (_, index): Shape => {
    const row = Math.floor(index / 5);
    // Odd rows shift left by half the spacing of 104. Index 7 is row 1, column 2, so x = 208 - 52
    // - 4 = 152 and y = 108.
    const [x, y] = [(index % 5) * 104 - (row % 2) * 52 - 4, row * 92 + 16];
    const ring = (r: number, stroke: string, strokeWidth: number, more = {}): Shape => [
      'circle',
      { r, fill: 'none', stroke, strokeWidth, ...more },
    ];
    // Dashes of 3 units with wide gaps look like scattered sprinkles. Their radii of 22, 29 and 36
    // keep them on the icing, which covers 15.5 to 42.5.
    const sprinkles = SPRINKLES.map((color, at) =>
      ring(22 + at * 7, color, 3, {
        strokeDasharray: `3 ${19 + at * 6}`,
        strokeDashoffset: at * 9,
        strokeLinecap: 'round',
      }),
    );
    // Each ring turns about its own centre, so the sprinkles lie differently. `row * 2` shifts the
    // icings from row to row, as five per row would otherwise line up in columns. The remainder is
    // 0 to 4, so the lookup finds a colour.
    return [
      'g',
      { transform: `translate(${x} ${y}) rotate(${index * 47})` },
      [ring(30, '#e0a45e', 36), ring(29, ICINGS[(index + row * 2) % 5] ?? '#f0508f', 27), ...sprinkles],
    ];
  });
}

const HEART =
  'M200 340C90 262 52 206 52 156c0-46 34-78 76-78 30 0 56 16 72 44 16-28 42-44 72-44 42 0 76 32 76 78 0 50-38 106-148 184z';

export const backgrounds = {
  'bed.jpg': bedroom,
  'donuts.jpg': croppedDrawing(400, 400, [
    ...ground('#a3245e', '#6e1845'),
    ...donuts(),
    ['rect', { width: 400, height: 400, fill: '#5c0f38', fillOpacity: 0.3 }],
  ]),
  'heart.png': croppedDrawing(400, 400, [
    [
      'defs',
      {},
      [['linearGradient', { id: 'heart', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#ff55772a', '#ff557706')]],
    ],
    ['path', { d: HEART, fill: 'url(#heart)' }],
  ]),
  'glow.jpg': croppedDrawing(400, 400, [
    ...ground('#0d1b2a', '#050a10'),
    [
      'defs',
      {},
      [
        ['radialGradient', { id: 'warm', cx: 0.75, cy: 0.2, r: 0.7 }, gradientStops('#3f7cf090', '#3f7cf000')],
        ['radialGradient', { id: 'cool', cx: 0.15, cy: 0.85, r: 0.7 }, gradientStops('#19b7a870', '#19b7a800')],
      ],
    ],
    ['rect', { width: 400, height: 400, fill: 'url(#warm)' }],
    ['rect', { width: 400, height: 400, fill: 'url(#cool)' }],
  ]),
  'helix_bg1.jpg': croppedDrawing(400, 400, [...ground('#0f2234', '#050a10'), ...helix()]),
  'hex.png': croppedDrawing(400, 400, [
    ...ground('#14283a', '#070e18'),
    ['path', { d: honeycomb(26), fill: 'none', stroke: '#91c9e6', strokeOpacity: 0.06, strokeWidth: 1.5 }],
  ]),
  'slant_dark.png': slant('0,100 100,0 100,100', '#0a121b'),
  'slant_left.png': slant('0,0 100,100 0,100', '#000000'),
};
