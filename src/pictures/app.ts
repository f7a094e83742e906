/*
 * Holds the general pictures: icons, the logo, hand-drawn arrows, an avatar and watermarks. Small
 * helpers return either a shape to place inside a drawing or a complete drawing. The logo's mark
 * is one such shape, so the logo and the watermark reuse it at different sizes. `satisfies` checks
 * that each entry is a drawing but keeps the exact names as the table's type.
 */
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as check } from 'lucide-react-native/icons/check';
import { __iconData as lock } from 'lucide-react-native/icons/lock';
import { __iconData as star } from 'lucide-react-native/icons/star';
import { __iconData as triangleExclamationPoint } from 'lucide-react-native/icons/triangle-exclamation-point';
import { __iconData as x } from 'lucide-react-native/icons/x';
import { croppedDrawing, type Drawing, gradientStops, icon, type Shape, TINT_PLACEHOLDER } from './drawing';

/** The app's logo: an almost closed circle with a tail. */
function mark(x: number, y: number, scale: number, tail: string): Shape {
  // The circle has its centre at 20 20 and a radius of 16, and the tail ends at 40 40, so at scale
  // 1 the mark fits a box of 42. The scale applies before the shift, so `x` and `y` count in units
  // of the surrounding drawing. In the logo, 21 + 40 × 1.28 = 72.2, which leaves about as much
  // space after the mark as before it.
  return [
    'g',
    { transform: `translate(${x} ${y}) scale(${scale})` },
    [
      ['path', { d: 'M27.26 34.26A16 16 0 1 1 35.22 24.94', fill: 'none', stroke: TINT_PLACEHOLDER, strokeWidth: 4.6 }],
      ['path', { d: 'M24.5 21H30.2L40 40H33.6Z', fill: tail }],
    ],
  ];
}

function rings(...radii: number[]): Drawing {
  // Each ring is fainter than the one before: 0.75, 0.55, 0.35. List radii from the inside out to
  // fade outwards, and pass at most four, because a fifth would get a negative opacity. A radius
  // must stay below 49.4 for its stroke to fit the box.
  return {
    width: 100,
    height: 100,
    color: '#ffffff',
    fit: 'contain',
    shapes: radii.map((r, index) => [
      'circle',
      {
        cx: 50,
        cy: 50,
        r,
        fill: 'none',
        stroke: TINT_PLACEHOLDER,
        strokeWidth: 1.2,
        strokeOpacity: 0.75 - index * 0.2,
      },
    ]),
  };
}

/** A thick curved arrow that looks hand-drawn. `bow` is the path of its curve, `head` the path of its head. */
function pointer(width: number, height: number, bow: string, head: string): Drawing {
  const stroke = {
    fill: 'none',
    stroke: TINT_PLACEHOLDER,
    strokeWidth: 6,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  };
  // `head` starts with its own move command, so joining the strings gives two separate lines in
  // one path. Its middle point lies at or next to the end of the curve, which makes the tip.
  const shapes: Shape[] = [['path', { ...stroke, d: `${bow}${head}` }]];
  return { width, height, color: '#14202b', fit: 'contain', shapes };
}

/** Pictures that belong to no part of the app in particular. Their names have no folder. */
export const app = {
  'alert.png': icon(triangleExclamationPoint, { color: '#ff9f43', size: 24 }),
  'avatar.png': croppedDrawing(96, 96, [
    [
      'defs',
      {},
      [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#4a6b84', '#27394a')]],
    ],
    ['rect', { width: 96, height: 96, fill: 'url(#ground)' }],
    ['circle', { cx: 48, cy: 37, r: 16, fill: '#b9d3e4' }],
    ['path', { d: 'M14 96c2-21 16-33 34-33s32 12 34 33z', fill: '#b9d3e4' }],
  ]),
  'camera.png': icon(camera),
  'check.png': icon(check, { size: 24, stroke: 2.5 }),
  'close.png': icon(x, { size: 24, stroke: 2 }),
  'cookie_pointer.png': pointer(48, 48, 'M8 42C8 26 18 14 38 9', 'M27 4L39 9L32 20'),
  'donut_pointer.png': pointer(64, 44, 'M56 38C54 20 36 10 9 15', 'M19 5L8 15L21 25'),
  'lock.png': icon(lock),
  'lock_solid.png': icon(lock, { size: 16, stroke: 2.5 }),
  'logo.png': croppedDrawing(96, 96, [
    [
      'defs',
      {},
      [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#14283a', '#060d15')]],
    ],
    ['rect', { width: 96, height: 96, fill: 'url(#ground)' }],
    mark(21, 21, 1.28, '#29befc'),
  ]),
  'pizza_pointer.png': pointer(64, 44, 'M56 6C50 26 32 34 9 28', 'M21 18L8 28L19 39'),
  'star.png': icon(star, { size: 20, solid: true }),
  'watermark.png': {
    width: 42,
    height: 42,
    color: '#ffffff',
    fit: 'contain',
    shapes: [mark(0, 0, 1, TINT_PLACEHOLDER)],
  },
  'watermark_rings.png': rings(34, 41, 48),
  'watermark_rings_avatar.png': rings(44, 48.5),
} satisfies Record<string, Drawing>;
