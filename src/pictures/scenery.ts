import type { LucideIconData } from 'lucide-react-native';
import { croppedDrawing, type Drawing, gradientStops, icon, type Shape } from './drawing';

const [WIDTH, HEIGHT] = [320, 320];

/** The sky, from the top to the horizon. */
function sky(...colors: string[]): Shape[] {
  return [
    ['defs', {}, [['linearGradient', { id: 'sky', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops(...colors)]]],
    ['rect', { width: WIDTH, height: HEIGHT, fill: 'url(#sky)' }],
  ];
}

/** The sun or the moon, with the light around it. */
function light(cx: number, cy: number, r: number, color: string): Shape[] {
  return [
    [
      'defs',
      {},
      [
        [
          'radialGradient',
          { id: 'light', cx: 0.5, cy: 0.5, r: 0.5 },
          gradientStops(`${color}90`, `${color}30`, `${color}00`),
        ],
      ],
    ],
    ['circle', { cx, cy, r: r * 4.5, fill: 'url(#light)' }],
    ['circle', { cx, cy, r, fill: color }],
  ];
}

/** A ridge of soft hills or sharp mountains through the given heights, filled down to the bottom of the picture. */
function ridge(color: string, heights: number[], soft = true): Shape {
  const step = WIDTH / (heights.length - 1);
  const points = heights.map((y, index) => [index * step, y] as const);
  const path = points.slice(1).map(([x, y], index) => {
    const [fromX, fromY] = points[index] ?? [0, y];
    const middle = (fromX + x) / 2;
    return soft ? `C${middle} ${fromY} ${middle} ${y} ${x} ${y}` : `L${x} ${y}`;
  });
  return ['path', { d: `M0 ${heights[0]}${path.join('')}V${HEIGHT}H0Z`, fill: color }];
}

/** Stars at fixed places, the same every time. */
function stars(count: number): Shape[] {
  return Array.from({ length: count }, (_, index) => [
    'circle',
    {
      cx: (index * 97) % WIDTH,
      cy: (index * index * 31) % 170,
      r: 0.7 + (index % 3) * 0.4,
      fill: '#ffffff',
      fillOpacity: 0.35 + (index % 4) * 0.15,
    },
  ]);
}

function landscape(...layers: (Shape | Shape[])[]): Drawing {
  return croppedDrawing(
    WIDTH,
    HEIGHT,
    layers.flatMap((layer): Shape[] => (Array.isArray(layer[0]) ? (layer as Shape[]) : [layer as Shape])),
  );
}

/** A glow on a dark background. A large icon is placed in the glow, where no text covers it. */
function poster(glow: string, turn = 0, data?: LucideIconData): Drawing {
  const [cx, cy] = [0.72 - turn * 0.2, 0.3 + turn * 0.14];
  return croppedDrawing(WIDTH, HEIGHT, [
    [
      'defs',
      {},
      [
        [
          'radialGradient',
          { id: 'glow', cx, cy, r: 0.85, fx: cx, fy: cy },
          gradientStops(`${glow}f0`, `${glow}70`, `${glow}00`),
        ],
        ['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#17222e', '#070c12')],
      ],
    ],
    ['rect', { width: WIDTH, height: HEIGHT, fill: 'url(#ground)' }],
    ['rect', { width: WIDTH, height: HEIGHT, fill: 'url(#glow)' }],
    ...[90, 140, 196].map(
      (r): Shape => [
        'circle',
        { cx: WIDTH * cx, cy: HEIGHT * cy, r, fill: 'none', stroke: '#ffffff', strokeOpacity: 0.09, strokeWidth: 1.5 },
      ],
    ),
    ...(data
      ? ([
          [
            'g',
            { transform: `translate(${78 - turn * 14} 78) rotate(${turn * -6} 82 82)`, opacity: 0.92 },
            icon(data, { size: 164, stroke: 1.1 }).shapes,
          ],
        ] satisfies Shape[])
      : []),
  ]);
}

export { landscape, light, poster, ridge, sky, stars };
