/*
 * Holds a thin vertical line that fades out at both ends; '40' is 64 / 255, so its middle is about
 * a quarter opaque.
 */
import { type Drawing, gradientStops } from './drawing';

export const grades = {
  'divider.png': {
    width: 2,
    height: 70,
    color: '#cde1ff',
    fit: 'stretch',
    shapes: [
      [
        'defs',
        {},
        [
          [
            'linearGradient',
            { id: 'fade', x1: 0, y1: 0, x2: 0, y2: 1 },
            gradientStops('#cde1ff00', '#cde1ff40', '#cde1ff00'),
          ],
        ],
      ],
      ['rect', { width: 1, height: 70, fill: 'url(#fade)' }],
    ],
  },
} satisfies Record<string, Drawing>;
