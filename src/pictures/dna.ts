/*
 * Draws chromosome pairs and a double helix for the header. Each chromosome is reduced to a length
 * and a waist, from which `strand` derives two banded arms, and `pair` sets two strands side by
 * side. The results are keyed by number or by the letters of the last pair.
 */
import { croppedDrawing, type Drawing, gradientStops, type Shape } from './drawing';

/**
 * The length of a chromosome in millions of base pairs, and the position of its narrowest point as a fraction of that
 * length.
 */
type Build = readonly [length: number, waist: number];

// biome-ignore format: a table
const NUMBERED: readonly Build[] = [
  [248, 0.5], [242, 0.39], [198, 0.46], [190, 0.26], [182, 0.27], [171, 0.35], [159, 0.38], [145, 0.31],
  [138, 0.33], [134, 0.3], [135, 0.4], [133, 0.27], [114, 0.2], [107, 0.2], [102, 0.21], [90, 0.41],
  [83, 0.31], [80, 0.25], [59, 0.45], [64, 0.44], [47, 0.28], [51, 0.29],
];
const X: Build = [156, 0.39];
const Y: Build = [57, 0.27];

const SIDE = 48;
const WIDTH = 7;

function strand([length, waist]: Build, x: number, color: string): Shape[] {
  // The fixed 13 keeps short chromosomes visible. Length 248 gives 13 + 31 = 44 of the 48 units,
  // and 47 still gives about 19.
  const tall = 13 + length / 8;
  const top = (SIDE - tall) / 2;
  const meet = top + tall * waist;
  const arm = (from: number, to: number): Shape[] => {
    // Arms under 7.6 units get no bands. The first chromosome's upper arm is 22.3 long, so it gets
    // floor(18.3 / 3.6) = 5. The last band ends at least 2.9 before the arm does.
    const bands = Array.from({ length: Math.max(0, Math.floor((to - from - 4) / 3.6)) }, (_, band): Shape => {
      // The remainder cycles through three heights, 0.8, 1.35 and 1.9, and the length sets where
      // the cycle starts. Equal chromosomes therefore get equal bands.
      const height = 0.8 + ((band * 7 + length) % 3) * 0.55;
      return ['rect', { x, y: from + 2.8 + band * 3.6, width: WIDTH, height, fill: '#04121b', fillOpacity: 0.55 }];
    });
    return [['rect', { x, y: from, width: WIDTH, height: to - from, rx: 3.2, fill: color }], ...bands];
  };
  // The arms overlap by 0.6, so their rounded ends join without a gap and form the waist.
  return [...arm(top, meet + 0.3), ...arm(meet - 0.3, top + tall)];
}

function pair(left: Build, right: Build, place: number): Drawing {
  // The hue runs from 170 to 324 at place 22, so no two pairs share a colour.
  const color = `hsl(${170 + place * 7}, 80%, 68%)`;
  return {
    ...croppedDrawing(SIDE, SIDE, [...strand(left, 14.5, color), ...strand(right, 26.5, color)]),
    fit: 'contain',
  };
}

const chromosomes: Record<`chromosome_${string}.png`, Drawing> = Object.fromEntries([
  ...NUMBERED.map((build, index) => [`chromosome_${index + 1}.png`, pair(build, build, index)]),
  ['chromosome_XX.png', pair(X, X, 22)],
  ['chromosome_XY.png', pair(X, Y, 22)],
]);

/** A double helix across the picture: the nearer end of each rung is the larger and brighter one. */
function helix(): Drawing {
  const rungs = Array.from({ length: 44 }, (_, step): Shape[] => {
    const [x, turn] = [step * 10 - 20, step * 0.3];
    // Sine gives the height of an end and cosine its nearness. At step 0 the ends meet in the
    // middle with radii of 4.2 and 1.6, and at full swing they are almost equal.
    const [swing, depth] = [48 * Math.sin(turn), Math.cos(turn)];
    const end = (side: number, fill: string): Shape => [
      'circle',
      { cx: x, cy: 90 + side * swing, r: 2.9 + 1.3 * side * depth, fill, fillOpacity: 0.55 + 0.35 * side * depth },
    ];
    const rung = { x1: x, x2: x, y1: 90 - swing, y2: 90 + swing, stroke: '#91c9e6', strokeOpacity: 0.16 };
    return [['line', rung], end(1, '#29befc'), end(-1, '#b084ff')];
  });
  return croppedDrawing(390, 180, [
    [
      'defs',
      {},
      [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#101f45', '#000000')]],
    ],
    ['rect', { width: 390, height: 180, fill: 'url(#ground)' }],
    ['g', { transform: 'rotate(-8 195 90)' }, rungs.flat()],
  ]);
}

export const dna: typeof chromosomes & { 'header.jpg': Drawing } = { ...chromosomes, 'header.jpg': helix() };
