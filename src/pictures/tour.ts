import { croppedDrawing, type Drawing, gradientStops, type Shape, TINT_PLACEHOLDER } from './drawing';

const line = (d: string, stroke: string, strokeWidth: number, strokeOpacity = 1): Shape => [
  'path',
  { d, fill: 'none', stroke, strokeWidth, strokeOpacity, strokeLinecap: 'round', strokeLinejoin: 'round' },
];

const stop = (cx: number, cy: number, fill: string, r = 4): Shape[] => [
  ['circle', { cx, cy, r: r * 2.8, fill, fillOpacity: 0.22 }],
  ['circle', { cx, cy, r, fill }],
];

const STREETS = Array.from({ length: 22 }, (_, i) => `M${i * 16 - 64} -80V300M-80 ${i * 16 - 64}H300`).join('');
const AVENUES = 'M48 -80V300M144 -80V300M-80 64H300M-80 160H300';

interface TownLook {
  land: string;
  park: string;
  water: string;
  street: string;
  turn: number;
}

/** A town at a bay, seen from above. `day` is one day's route through its streets. */
function town({ land, park, water, street, turn }: TownLook, day: Shape[]): Drawing {
  const turned = { transform: `rotate(${turn} 100 100)` };
  return croppedDrawing(200, 200, [
    ['rect', { width: 200, height: 200, fill: land }],
    [
      'g',
      turned,
      [
        line(STREETS, street, 1, 0.22),
        ['path', { d: 'M50 98h44v44H50ZM146 130h46v28h-46ZM2 18h28v44H2Z', fill: park }],
        line(AVENUES, street, 2.4, 0.4),
      ],
    ],
    ['path', { d: 'M96 0C112 22 140 14 158 34S176 76 200 88V0Z', fill: water }],
    ['g', turned, day],
  ]);
}

const ROAD = 'M24 150C80 150 70 104 128 104S176 122 214 88 262 36 316 32';

export const tour = {
  'map_satellite.jpg': town({ land: '#59644f', park: '#2f5c34', water: '#17506b', street: '#f0ead2', turn: 14 }, [
    line('M48 64H112V112H160V160', '#ffd54a', 3),
    ...stop(48, 64, '#ffffff'),
    ...stop(112, 96, '#ffd54a'),
    ...stop(160, 160, '#ffffff'),
  ]),
  'map_dark.jpg': town({ land: '#0d1a29', park: '#10332f', water: '#050d17', street: '#6fa3cc', turn: -18 }, [
    line('M48 48V96H96', '#3ddc84', 3),
    line('M96 96H144V160H64', '#29befc', 3),
    ...stop(48, 48, '#ffffff'),
    ...stop(96, 96, '#ff9f43'),
    ...stop(144, 128, '#b888e6'),
    ...stop(64, 160, '#29befc'),
  ]),
  'roadmap.png': {
    ...croppedDrawing(340, 180, [
      [
        'defs',
        {},
        [['linearGradient', { id: 'under', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops('#29befc50', '#29befc00')]],
      ],
      line('M24 32H316M24 76H316M24 120H316', '#cde1ff', 1, 0.08),
      ['path', { d: `${ROAD}V180H24Z`, fill: 'url(#under)' }],
      line(ROAD, '#29befc', 3.5),
      ...stop(24, 150, '#ffffff', 5),
      ...stop(128, 104, '#29befc', 5),
      ...stop(214, 88, '#29befc', 5),
      ...stop(316, 32, '#17da8f', 7),
    ]),
    fit: 'contain',
  },
  'slant.png': {
    ...croppedDrawing(100, 100, [['polygon', { points: '0,0 100,0 0,100', fill: TINT_PLACEHOLDER }]]),
    fit: 'stretch',
  },
} satisfies Record<string, Drawing>;
