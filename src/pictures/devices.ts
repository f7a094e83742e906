/*
 * Draws simplified pictures of health devices from a few basic shapes on a square of 96 units. The
 * helpers return single shapes, and `shot` puts them on a common pale background in the order
 * given. That order matters, because each shape covers the ones before it: straps come first, then
 * cases, then what their screens show.
 */
import { croppedDrawing, type Drawing, gradientStops, type Shape } from './drawing';

const [DARK, STEEL, PALE, WHITE] = ['#121a24', '#46566a', '#c9d5e2', '#f7fafd'];

const box = (x: number, y: number, width: number, height: number, rx: number, fill: string): Shape => [
  'rect',
  { x, y, width, height, rx, fill },
];
const disc = (cx: number, cy: number, r: number, fill: string): Shape => ['circle', { cx, cy, r, fill }];
/**
 * Round caps add half the stroke width at both ends, so a thick line reaches further than its path
 * says.
 */
const line = (d: string, stroke: string, strokeWidth: number): Shape => [
  'path',
  { d, fill: 'none', stroke, strokeWidth, strokeLinecap: 'round', strokeLinejoin: 'round' },
];
/**
 * The steps up and down cancel out, so the line ends at the height where it began, 22 units
 * further right. On the watch it runs from 37 to 59, which leaves 8 on both sides of the screen.
 */
const pulse = (x: number, y: number, color: string) => line(`M${x} ${y}h5l3-7 5 14 3-7h6`, color, 2);

/** A device on a pale background, as on a product photo. */
const shot = (...shapes: Shape[]): Drawing =>
  croppedDrawing(96, 96, [
    [
      'defs',
      {},
      [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#eef4fa', '#b7c8da')]],
    ],
    ['rect', { width: 96, height: 96, fill: 'url(#ground)' }],
    ...shapes,
  ]);

/**
 * The same box is drawn twice, the grey one 3 units lower, so a strip of it shows below the plate
 * as its thickness. `face` comes last and lies on the plate.
 */
const scale = (plate: string, ...face: Shape[]) =>
  shot(box(19, 22, 58, 57, 11, '#8fa2b8'), box(19, 19, 58, 57, 11, plate), ...face);

/**
 * Some parts are hidden on purpose: the test strip of the glucose meter starts at 62, under a case
 * that ends at 67, so no gap shows. On the headband, the middle dot is at 30.5 because that is the
 * top of the curve, and the outer dots sit lower.
 */
export const devices = {
  'watch.jpg': shot(
    box(36, 10, 24, 76, 8, '#e0685a'),
    box(65, 38, 5, 10, 2, STEEL),
    box(29, 26, 38, 44, 12, DARK),
    pulse(37, 48, '#ff6b81'),
  ),
  'fitbit.jpg': shot(
    box(38, 10, 20, 76, 9, '#3f7f8c'),
    box(37, 27, 22, 42, 8, DARK),
    line('M43 57v-6m5 6V40m5 17V46', '#5fe0d0', 2.5),
  ),
  'garmin.jpg': shot(
    box(37, 10, 22, 76, 7, STEEL),
    line('M28 36l40 24M28 60l40-24', '#8fa2b8', 5),
    disc(48, 48, 22, DARK),
    line('M48 31a17 17 0 1 1-17 17', '#ff9f43', 2.5),
    line('M48 39v9l7 4', WHITE, 2),
  ),
  'withings.jpg': scale(
    DARK,
    line('M48 40v35M20 52h56', STEEL, 1.5),
    disc(48, 52, 7, PALE),
    box(39, 25, 18, 10, 2, '#7fd3ff'),
  ),
  'aria.jpg': scale(
    WHITE,
    disc(48, 36, 10, DARK),
    line('M43 36h10', '#5fe0d0', 3),
    line('M33 52v14M63 52v14', PALE, 8),
  ),
  'offline_scale.jpg': scale(
    '#6f93b8',
    ['path', { d: 'M33 43a15 15 0 0 1 30 0z', fill: WHITE }],
    line('M48 42l5-9', '#e0685a', 2),
    line('M36 54v13M60 54v13', '#55779b', 9),
  ),
  'oura.jpg': shot(
    ['ellipse', { cx: 50, cy: 49, rx: 21, ry: 24, fill: 'none', stroke: STEEL, strokeWidth: 8 }],
    ['ellipse', { cx: 45, cy: 48, rx: 21, ry: 24, fill: 'none', stroke: DARK, strokeWidth: 7 }],
    line('M27 37a21 24 0 0 1 14-13', PALE, 2),
  ),
  'glucose.jpg': shot(
    box(44, 62, 8, 22, 1, WHITE),
    disc(48, 80, 2.6, '#d93a4a'),
    box(31, 13, 34, 54, 12, '#2f5f86'),
    box(36, 21, 24, 22, 4, '#d6f0ff'),
    line('M41 29h14M41 36h8', DARK, 2.5),
    disc(48, 55, 5, WHITE),
  ),
  'bloodpressure.jpg': shot(
    line('M28 58c0 24 30 24 32 10', STEEL, 2.5),
    box(14, 24, 28, 38, 6, '#2f5f86'),
    box(14, 38, 28, 8, 0, '#244a69'),
    box(47, 32, 35, 38, 7, WHITE),
    box(51, 37, 27, 20, 3, DARK),
    pulse(53.5, 47, '#5fe0d0'),
  ),
  'muse.jpg': shot(
    line('M21 62c-4-42 58-42 54 0', DARK, 6),
    line('M21 58l3 13M75 58l-3 13', STEEL, 10),
    ...[38, 48, 58].map((x) => disc(x, x === 48 ? 30.5 : 32, 1.6, '#7fd3ff')),
  ),
  'dexcom.jpg': shot(
    ['ellipse', { cx: 48, cy: 48, rx: 33, ry: 24, fill: WHITE }],
    box(27, 37, 42, 22, 11, '#8fa2b8'),
    box(31, 40, 26, 16, 8, STEEL),
    disc(62, 48, 2.4, '#3ddc84'),
  ),
  'whoop.jpg': shot(
    box(34, 10, 28, 76, 8, DARK),
    line('M38 18h20M38 24h20M38 72h20M38 78h20', STEEL, 1.2),
    box(31, 31, 34, 34, 5, PALE),
    box(34, 34, 28, 28, 3, '#222e3c'),
  ),
};
