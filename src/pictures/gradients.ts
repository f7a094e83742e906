import { type Drawing, type Shape, TINT_PLACEHOLDER } from './drawing';

/** Where a gradient is strongest and how far it reaches, in fractions of the picture. */
type Glow = [cx: number, cy: number, r: number, opacity: number];

const SIDE = 100;

function stretched(shapes: Shape[]): Drawing {
  return { width: SIDE, height: SIDE, color: '#2f5f86', fit: 'stretch', shapes };
}

/** The stops of a gradient that fades out gently. A linear one would show an edge where it ends. */
function fade(opacity: number): Shape[] {
  return [1, 0.74, 0.38, 0.1, 0].map((share, index) => [
    'stop',
    { offset: index / 4, stopColor: TINT_PLACEHOLDER, stopOpacity: Number((opacity * share).toFixed(3)) },
  ]);
}

function glows(...spots: Glow[]): Drawing {
  return stretched([
    [
      'defs',
      {},
      spots.map(([cx, cy, r, opacity], index) => [
        'radialGradient',
        { id: `glow${index}`, cx, cy, r, fx: cx, fy: cy },
        fade(opacity),
      ]),
    ],
    ...spots.map((_, index): Shape => ['rect', { width: SIDE, height: SIDE, fill: `url(#glow${index})` }]),
  ]);
}

function slope(y1: number, y2: number, x1 = 0, x2 = 0): Drawing {
  return stretched([
    ['defs', {}, [['linearGradient', { id: 'slope', x1, y1, x2, y2 }, fade(1)]]],
    ['rect', { width: SIDE, height: SIDE, fill: 'url(#slope)' }],
  ]);
}

/** Gradients from the caller's tint to transparent, stretched over whatever is below them. */
export const gradients = {
  'gradient_radial_top.png': glows([0.5, 0, 1, 1]),
  'gradient_radial_dirty.png': glows([0.42, 0.4, 0.75, 0.85], [0.9, 0.12, 0.45, 0.35], [0.1, 0.95, 0.5, 0.3]),
  'gradient_spot.png': glows([0.5, 0.5, 0.5, 1]),
  'gradient_top.png': slope(0, 1),
  'gradient_bottom.png': slope(1, 0),
  'gradient_right.png': slope(0, 0, 1),
  'gradient_left.png': slope(0, 0, 0, 1),
  'gradient_corner_top_left.png': glows([0, 0, 1, 1]),
  'gradient_corner_right.png': glows([1, 1, 1, 1]),
};
