import { __iconData as moonStar } from 'lucide-react-native/icons/moon-star';
import { gradientStops, icon, type Shape } from './drawing';
import { landscape, ridge, sky, stars } from './scenery';

const FLOOR = 218;
const WOOD = '#0d1433';
const PANE = 'M212 158V104a38 38 0 0 1 76 0v54z';

const path = (d: string, fill: string, more = {}): Shape => ['path', { d, fill, ...more }];
const line = (d: string, stroke: string, strokeWidth: number, more = {}): Shape =>
  path(d, 'none', { stroke, strokeWidth, strokeLinecap: 'round', ...more });
const box = (x: number, y: number, width: number, height: number, rx: number, fill: string): Shape => [
  'rect',
  { x, y, width, height, rx, fill },
];
const downwards = (id: string, ...colors: string[]): Shape => [
  'linearGradient',
  { id, x1: 0, y1: 0, x2: 0, y2: 1 },
  gradientStops(...colors),
];

const paints: Shape = [
  'defs',
  {},
  [
    downwards('floor', '#141c48', '#080d24', '#050917'),
    downwards('night', '#27418f', '#6a7fd0'),
    downwards('beam', '#b9ccff30', '#b9ccff00'),
    downwards('duvet', '#93a6f5', '#5a6cd0', '#3a479f'),
    ['radialGradient', { id: 'moon' }, gradientStops('#fff6d970', '#c9d6ff20', '#c9d6ff00')],
    ['radialGradient', { id: 'lamp' }, gradientStops('#ffc27a70', '#ff9d5c1c', '#ff9d5c00')],
    ['clipPath', { id: 'pane' }, [path(PANE, '#fff')]],
  ],
];

const archedWindow: Shape[] = [
  ['circle', { cx: 258, cy: 104, r: 96, fill: 'url(#moon)', opacity: 0.55 }],
  [
    'g',
    { clipPath: 'url(#pane)' },
    [
      path(PANE, 'url(#night)'),
      ...stars(150).filter(([, { cx }]) => Number(cx) > 212),
      ['circle', { cx: 266, cy: 96, r: 34, fill: 'url(#moon)' }],
      path('M268 85a11 11 0 1 0 9 16a10 10 0 0 1-9-16z', '#fff6d9'),
      ridge('#3b4c9c', [150, 150, 150, 150, 150, 146, 132, 144, 136]),
      ridge('#222e6e', [150, 150, 150, 150, 150, 140, 150, 145, 152]),
    ],
  ],
  line(`${PANE}M250 66v92M212 118h76`, WOOD, 2.5),
  box(206, 157, 88, 4, 2, '#3b4890'),
  path(`M212 161h76l-34 ${FLOOR - 161}H130z`, 'url(#beam)'),
];

const nightstand: Shape[] = [
  ['circle', { cx: 37, cy: 166, r: 58, fill: 'url(#lamp)' }],
  line(`M25 206l-2 ${FLOOR - 206}M49 206l2 ${FLOOR - 206}M37 170v12`, WOOD, 2.4),
  box(31, 182, 12, 4, 2, WOOD),
  path('M30 154h14l5 17H25z', '#ffd9a3'),
  box(19, 186, 36, 21, 3, '#27306b'),
  line('M33 196h8', '#e2b985', 1.6),
];

const bed: Shape[] = [
  ['ellipse', { cx: 152, cy: FLOOR + 1, rx: 104, ry: 4, fill: '#03061a', fillOpacity: 0.55 }],
  line(`M76 208l-3 ${FLOOR - 208}M226 208l3 ${FLOOR - 208}`, WOOD, 4),
  box(63, 154, 10, 56, 5, '#36428c'),
  box(66, 199, 172, 11, 4, '#2b3577'),
  box(73, 186, 163, 15, 6, '#c5cff5'),
  path('M75 172c1-4 8-4 16-2s20 6 22 10-2 7-8 7H82c-6 0-9-9-7-15z', '#eef1ff'),
  // A person who sleeps on their side.
  ['circle', { cx: 99, cy: 169, r: 9.5, fill: '#e3b49d' }],
  path('M106 162c-4-6-15-5-18 3c-2 5-1 10 4 12c3-1 5-4 5-8c4-1 7-3 9-7z', '#1b1838'),
  path(
    'M108 176c2-9 9-15 19-14c12 1 18 8 30 6c12-2 18-4 28-1c14 4 22 11 38 11c11 0 16 7 16 16v9c0 3-2 4-5 4H113c-6 0-7-20-5-31z',
    'url(#duvet)',
  ),
  path('M108 176c2-9 9-15 19-14c-6 9-7 28-3 45h-11c-6 0-7-20-5-31z', '#dbe2ff'),
  line('M150 174c-3 9-3 18-1 27M186 175c4 8 5 17 4 26M216 184c3 5 4 11 4 17', '#2b3688', 1.2, { strokeOpacity: 0.35 }),
];

const plant: Shape[] = [
  path('M281 200c-10-4-16-12-16-22c9 3 15 11 16 22zM282 200c-5-10-4-21 2-30c4 10 3 21-2 30z', '#27697c'),
  path('M283 200c2-10 8-16 17-18c-1 9-7 16-17 18z', '#1e5268'),
  path(`M272 199h20l-3 ${FLOOR - 199}h-14z`, '#2b3577'),
];

/** A bed by the window at night. The upper left of the wall and the floor are left empty for text. */
export const bedroom = landscape(
  sky('#0a1230', '#17215a', '#232c6e', '#232c6e'),
  paints,
  box(0, FLOOR, 320, 320 - FLOOR, 0, 'url(#floor)'),
  archedWindow,
  nightstand,
  bed,
  plant,
);

export const sleep = {
  'icon.png': icon(moonStar, { size: 48 }),
  'bed.jpg': bedroom,
};
