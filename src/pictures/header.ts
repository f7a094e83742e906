import { type Drawing, gradientStops, type Shape, TINT_PLACEHOLDER } from './drawing';

/** Rings that reach beyond the edges of the picture. */
const rings: Shape[] = [70, 118, 172, 232].map((r, index) => [
  'circle',
  { cx: 200, cy: 130, r, fill: 'none', stroke: TINT_PLACEHOLDER, strokeWidth: 1.4, strokeOpacity: 0.4 - index * 0.06 },
]);

// The rings' centre is a little above the middle of the picture, where the header has its button for unread messages.
const ring = (r: number, look: Shape[1]): Shape => [
  'circle',
  { cx: 200, cy: 192, r, fill: 'none', stroke: TINT_PLACEHOLDER, ...look },
];
/** A ring of `count` marks, drawn as the dashes of one line. */
const marks = (r: number, count: number, length: number): Shape =>
  ring(r, { strokeWidth: length, strokeDasharray: `1 ${(2 * Math.PI * r) / count - 1}` });

/**
 * The dial of an instrument. Its marks stay close to the middle, so that they don't touch the figures that `BodyStatsRing`
 * shows around them.
 */
const dial: Shape[] = [
  ring(44, { strokeOpacity: 0.5 }),
  ring(62, { strokeWidth: 16, strokeOpacity: 0.1 }),
  marks(80, 96, 4),
  marks(78.5, 24, 7),
  ring(84, { strokeOpacity: 0.8 }),
  ring(132, { strokeWidth: 72, strokeOpacity: 0.06 }),
  ring(190, { strokeOpacity: 0.25, strokeDasharray: '1 5' }),
];

/**
 * The right half of a body's outline, from the top of the head to the crotch. `x` is the distance from the middle, `y` the
 * distance from the top.
 */
type Half = readonly (readonly [x: number, y: number])[];

// biome-ignore format: a line for each part of the body
const MAN: Half = [
  [0, 6], [12, 9], [19, 20], [20, 34], [17, 48], [12, 58], [11, 68],
  [17, 76], [34, 83], [47, 90], [54, 104], [56, 124], [59, 148], [65, 170], [69, 196], [71, 220],
  [76, 234], [77, 250], [72, 261], [66, 253], [63, 238], [62, 222],
  [55, 200], [48, 174], [43, 152], [39, 128], [37, 142], [33, 168], [32, 188], [35, 210],
  [39, 236], [39, 268], [34, 304], [31, 324], [33, 352], [29, 384], [24, 412], [28, 430], [22, 436],
  [12, 434], [12, 412], [11, 380], [10, 350], [11, 322], [8, 296], [4, 262], [0, 240],
];
// biome-ignore format: a line for each part of the body
const WOMAN: Half = [
  [0, 8], [12, 11], [18, 21], [19, 35], [16, 48], [10, 58], [9, 69],
  [14, 77], [28, 84], [39, 90], [45, 103], [47, 124], [50, 148], [56, 170], [61, 196], [65, 218],
  [70, 231], [71, 246], [67, 256], [61, 249], [58, 235], [57, 220],
  [50, 200], [42, 174], [37, 150], [33, 124], [32, 140], [27, 160], [25, 177], [32, 200],
  [41, 228], [40, 264], [32, 304], [28, 324], [29, 352], [25, 384], [20, 412], [24, 430], [19, 436],
  [10, 434], [10, 412], [9, 380], [8, 350], [9, 322], [6, 296], [3, 260], [0, 236],
];

/**
 * Adds the mirrored left half, and returns the whole outline as a smooth path. Each point is the control point of a
 * quadratic curve, which begins and ends halfway to the neighbouring points.
 */
function outline(half: Half): string {
  const mirrored = half.slice(1, -1).map(([x, y]) => [-x, y] as const);
  const points = [...half, ...mirrored.reverse()];
  const middleAfter = (index: number) => {
    const [[x, y] = [0, 0], [nextX, nextY] = [0, 0]] = [points.at(index), points[(index + 1) % points.length]];
    return `${100 + (x + nextX) / 2} ${(y + nextY) / 2}`;
  };
  return `M${middleAfter(-1)}${points.map(([x, y], index) => `Q${100 + x} ${y} ${middleAfter(index)}`).join('')}Z`;
}

const SLICES = Array.from({ length: 62 }, (_, index) => `M10 ${7 * index}q90 12 180 0`).join('');

/** A body as a scanner would show it: in slices, and fading towards the feet. */
function body(half: Half): Drawing {
  const d = outline(half);
  const down = (id: string, ...colors: string[]): Shape => [
    'linearGradient',
    { id, x1: 0, y1: 0, x2: 0, y2: 1 },
    gradientStops(...colors),
  ];
  const shapes: Shape[] = [
    [
      'defs',
      {},
      [
        down('skin', '#3fb4ff66', '#1f86e866', '#1257b84d', '#0b2f6e1a', '#0b2f6e00'),
        down('edge', '#c4ecffff', '#7fd4ffee', '#3f9ff0aa', '#2a6fd044', '#2a6fd000'),
        ['radialGradient', { id: 'heart' }, gradientStops('#ffffffee', '#6fdcff77', '#29befc22', '#29befc00')],
        ['clipPath', { id: 'body' }, [['path', { d }]]],
      ],
    ],
    ['path', { d, fill: 'url(#skin)' }],
    [
      'path',
      { d: SLICES, fill: 'none', stroke: 'url(#edge)', strokeWidth: 0.6, strokeOpacity: 0.45, clipPath: 'url(#body)' },
    ],
    ['path', { d, fill: 'none', stroke: 'url(#edge)', strokeWidth: 5, strokeOpacity: 0.12 }],
    ['path', { d, fill: 'none', stroke: 'url(#edge)', strokeWidth: 1.1 }],
    ['circle', { cx: 108, cy: 120, r: 22, fill: 'url(#heart)' }],
  ];
  return { width: 200, height: 440, color: '#91c9e6', fit: 'contain', shapes };
}

export const header = {
  'rings1.png': { width: 400, height: 400, color: '#91c9e6', fit: 'contain', shapes: dial },
  'body_f_small.png': body(WOMAN),
  'body_m_small.png': body(MAN),
  'rings3.png': { width: 400, height: 300, color: '#91c9e6', fit: 'cover', shapes: rings },
} satisfies Record<string, Drawing>;
