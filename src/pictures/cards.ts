/*
 * Draws the coloured backgrounds of tiles and a hexagon. A tile stacks a vertical gradient, a
 * slanted sheen and a thin bright line along the top edge, so a new colour needs only two values.
 */
import { croppedDrawing, type Drawing, gradientStops, TINT_PLACEHOLDER } from './drawing';

/** The background of a day's tile: one dark colour, lit from above, with a slanted sheen. */
function tile(top: string, bottom: string, height = 190): Drawing {
  // The sheen fades to nothing at x = 210, the right end of its shape. At the bottom the shape
  // already stops at 90, where over half of the sheen's strength is left, and this makes the
  // slanted edge visible. The points use `height`, so the slant also reaches the bottom of the
  // taller tile.
  return croppedDrawing(340, height, [
    [
      'defs',
      {},
      [
        ['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops(top, bottom)],
        ['linearGradient', { id: 'sheen', x1: 0, y1: 0, x2: 1, y2: 0 }, gradientStops('#ffffff22', '#ffffff00')],
      ],
    ],
    ['rect', { width: 340, height, fill: 'url(#ground)' }],
    ['polygon', { points: `0,0 210,0 90,${height} 0,${height}`, fill: 'url(#sheen)' }],
    ['rect', { width: 340, height: 1, fill: '#ffffff', fillOpacity: 0.22 }],
  ]);
}

/** A hexagon whose corners point left and right. */
const hexagon: Drawing = {
  width: 60,
  height: 56,
  color: '#050f14',
  fit: 'stretch',
  shapes: [
    [
      'polygon',
      {
        points: '1,28 15,2 45,2 59,28 45,54 15,54',
        fill: TINT_PLACEHOLDER,
        stroke: '#91c9e6',
        strokeOpacity: 0.55,
        strokeLinejoin: 'round',
      },
    ],
  ],
};

export const cards = {
  'hexagon.png': hexagon,
  'card_green.png': tile('#3f9a5c', '#17462a'),
  'card_yellow.png': tile('#b99a2c', '#584512'),
  'card_orange.png': tile('#c9702f', '#5f2c0f'),
  'card_red.png': tile('#b83e4c', '#541520'),
  'card_dark.png': tile('#2c4258', '#101c29'),
  'card_dark_bottom.png': tile('#2c4258', '#0b141e', 280),
};
