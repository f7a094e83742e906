/*
 * Builds the pictures for places: a globe, a street map, a vignette and many icons, listed by file
 * name at the end. The icon set lacks a few icons, so `lines` wraps hand-written paths in the
 * set's own data format and `icon` treats them like the imported ones. For the globe, `graticule`
 * samples circles of latitude and longitude, `onGlobe` projects each point, and the result becomes
 * a single path. All of this is computed once, when the module loads.
 */
import type { LucideIconData } from 'lucide-react-native';
import { __iconData as bus } from 'lucide-react-native/icons/bus';
import { __iconData as cableCar } from 'lucide-react-native/icons/cable-car';
import { __iconData as car } from 'lucide-react-native/icons/car';
import { __iconData as carFront } from 'lucide-react-native/icons/car-front';
import { __iconData as carTaxiFront } from 'lucide-react-native/icons/car-taxi-front';
import { __iconData as chartPie } from 'lucide-react-native/icons/chart-pie';
import { __iconData as chessKnight } from 'lucide-react-native/icons/chess-knight';
import { __iconData as earth } from 'lucide-react-native/icons/earth';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as helicopter } from 'lucide-react-native/icons/helicopter';
import { __iconData as hourglass } from 'lucide-react-native/icons/hourglass';
import { __iconData as house } from 'lucide-react-native/icons/house';
import { __iconData as map } from 'lucide-react-native/icons/map';
import { __iconData as mapPinned } from 'lucide-react-native/icons/map-pinned';
import { __iconData as motorbike } from 'lucide-react-native/icons/motorbike';
import { __iconData as personCycling } from 'lucide-react-native/icons/person-cycling';
import { __iconData as personRunning } from 'lucide-react-native/icons/person-running';
import { __iconData as personSwimming } from 'lucide-react-native/icons/person-swimming';
import { __iconData as plane } from 'lucide-react-native/icons/plane';
import { __iconData as rectangleGoggles } from 'lucide-react-native/icons/rectangle-goggles';
import { __iconData as scooter } from 'lucide-react-native/icons/scooter';
import { __iconData as ship } from 'lucide-react-native/icons/ship';
import { __iconData as trainFront } from 'lucide-react-native/icons/train-front';
import { __iconData as trainFrontTunnel } from 'lucide-react-native/icons/train-front-tunnel';
import { __iconData as tramFront } from 'lucide-react-native/icons/tram-front';
import { croppedDrawing, type Drawing, gradientStops, icon, type Shape, TINT_PLACEHOLDER } from './drawing';

/** Builds an icon that the icon set lacks, in the same style. The paths are on a square of 24 by 24 units. */
const lines = (...paths: string[]): LucideIconData => ({ size: 24, node: paths.map((d) => ['path', { d }]) });

/**
 * Below the deck, two arcs of radius 1.8 draw each wheel as a full circle, from y 14.2 down to
 * 17.8 and back.
 */
const skateboard = lines(
  'M2.5 9C4 9 4.5 11.5 6.5 11.5h11c2 0 2.5-2.5 4-2.5',
  'M8 14.2a1.8 1.8 0 1 0 0 3.6a1.8 1.8 0 1 0 0-3.6',
  'M16 14.2a1.8 1.8 0 1 0 0 3.6a1.8 1.8 0 1 0 0-3.6',
);
/**
 * The second ski is the first one moved down by 4.5 units.
 */
const ski = lines(
  'M2.5 16.5L17.5 8.8c1.6-.8 3.2-.4 4 1',
  'M2.5 21L17.5 13.3c1.6-.8 3.2-.4 4 1',
  'M6.5 3l4 8',
  'M5 6.6l3-1.5',
);
const snowboard = lines(
  'M4.2 19.8a3.2 3.2 0 0 1 0-4.5L15.3 4.2a3.2 3.2 0 0 1 4.5 4.5L8.7 19.8a3.2 3.2 0 0 1-4.5 0Z',
  'M8.2 12.8l3 3',
  'M12.8 8.2l3 3',
);
const surfboard = lines(
  'M12 2c3 3 4 6.5 4 9.5 0 2-.5 3.8-1.5 5.3h-5C8.5 15.3 8 13.5 8 11.5 8 8.5 9 5 12 2Z',
  'M12 7.5v5',
  'M2 20.5c1.7 1.3 3.3 1.3 5 0s3.3-1.3 5 0 3.3 1.3 5 0 3.3-1.3 5 0',
);

/**
 * Projects a latitude and a longitude onto a globe that leans towards the viewer. Returns undefined for points on the far
 * side.
 */
function onGlobe(latitude: number, longitude: number): [x: number, y: number] | undefined {
  // The lean is in radians, about 26 degrees.
  const [lat, lon, lean] = [(latitude * Math.PI) / 180, (longitude * Math.PI) / 180, 0.45];
  // This is the cosine of the angle between the point and the direction to the viewer, so a
  // negative value means the far side. Latitude 0, longitude 0 gives 0.90 and is visible;
  // longitude 180 gives -0.90 and is not.
  if (Math.sin(lean) * Math.sin(lat) + Math.cos(lean) * Math.cos(lat) * Math.cos(lon) < 0) return undefined;
  const up = Math.cos(lean) * Math.sin(lat) - Math.sin(lean) * Math.cos(lat) * Math.cos(lon);
  // The centre (200, 230) and the radius 165 must match the 'sea' circle in `globe`, or the grid
  // slips off the sphere. The north pole lands at about (200, 81), and the point at latitude 0,
  // longitude 0 at about (200, 302). `up` is subtracted because y grows downwards.
  return [200 + 165 * Math.cos(lat) * Math.sin(lon), 230 - 165 * up];
}

function graticule(): string {
  const steps = (count: number, first: number, step: number) =>
    Array.from({ length: count }, (_, i) => first + i * step);
  // 24 meridians from -172 to 173 degrees, each with 46 points from pole to pole.
  const meridians = steps(24, -172, 15).map((lon) => steps(46, -90, 4).map((lat) => onGlobe(lat, lon)));
  // 11 parallels from -75 to 75 degrees. Their 91 points run from -180 to 180 inclusive, so that a
  // ring closes.
  const parallels = steps(11, -75, 15).map((lat) => steps(91, -180, 4).map((lon) => onGlobe(lat, lon)));
  // Hidden points add nothing to the path. A visible point continues the line only if the one
  // before it was visible too; otherwise it starts afresh with M. Without this, a straight stroke
  // would cut across the globe wherever a circle passes behind it.
  return [...meridians, ...parallels]
    .flatMap((line) =>
      line.map((at, i) => (at ? `${line[i - 1] ? 'L' : 'M'}${at[0].toFixed(1)} ${at[1].toFixed(1)}` : '')),
    )
    .join('');
}

/**
 * A dot with a pale halo. These are two shapes, so callers have to spread the result.
 */
const marker = (cx: number, cy: number, fill = '#ffffff'): Shape[] => [
  ['circle', { cx, cy, r: 10, fill, fillOpacity: 0.2 }],
  ['circle', { cx, cy, r: 3.5, fill }],
];
/**
 * The fill must be 'none', because SVG would otherwise fill the area that an open path encloses.
 */
const line = (d: string, stroke: string, strokeWidth: number, strokeOpacity = 1): Shape => [
  'path',
  { d, fill: 'none', stroke, strokeWidth, strokeOpacity, strokeLinecap: 'round', strokeLinejoin: 'round' },
];

/**
 * The shapes are painted from back to front. The 'air' circle is 35 units larger than the 'sea'
 * circle, so it shows as a glow around it, and the picture's lower edge cuts it off at 400. The
 * routes start and end exactly at the four markers, so move both together.
 */
const globe = croppedDrawing(400, 400, [
  [
    'defs',
    {},
    [
      ['radialGradient', { id: 'air' }, gradientStops('#29befcff', '#29befcff', '#29befcc0', '#29befc60', '#29befc00')],
      ['radialGradient', { id: 'sea', cx: 0.35, cy: 0.2, r: 0.85 }, gradientStops('#2a86cf', '#123f73', '#0a1830')],
    ],
  ],
  ['rect', { width: 400, height: 400, fill: '#101928' }],
  ['circle', { cx: 200, cy: 230, r: 200, fill: 'url(#air)' }],
  ['circle', { cx: 200, cy: 230, r: 165, fill: 'url(#sea)' }],
  line(graticule(), '#bfe6ff', 0.8, 0.22),
  line('M96 190Q150 92 246 142M246 142Q312 140 322 206M96 190Q150 170 182 244M246 142Q204 176 182 244', '#ffd66b', 1.6),
  ...marker(96, 190),
  ...marker(246, 142),
  ...marker(322, 206),
  ...marker(182, 244),
]);

/**
 * The route uses relative steps. From (82, 42) it passes (146, 61) and (157, 24), reaches the
 * second marker at (271, 58), turns at (261, 91) and ends at the third at (337, 114). A change to
 * one step shifts all later points away from their markers. The grid's flatter lines start as high
 * as -130 because they fall by 120 across the picture, and the upper right corner would stay empty
 * otherwise.
 */
const streets = croppedDrawing(400, 200, [
  ['rect', { width: 400, height: 200, fill: '#10233a' }],
  line('M-10 150C90 90 170 190 260 130S360 40 420 60', '#134a73', 26),
  line(
    Array.from({ length: 14 }, (_, i) => `M${i * 38 - 20} 0l-60 200M0 ${i * 34 - 130}l400 120`).join(''),
    '#9cc6e6',
    1,
    0.14,
  ),
  line('M82 42l64 19l11-37l114 34l-10 33l76 23', '#36e5ff', 3),
  ...marker(82, 42, '#ffb607'),
  ...marker(271, 58, '#24eda4'),
  ...marker(337, 114, '#ff7bc3'),
]);

/** Transparent in the middle, and tinted towards the edges. */
const vignette: Drawing = {
  width: 100,
  height: 100,
  color: '#000000',
  fit: 'stretch',
  shapes: [
    [
      'defs',
      {},
      [
        [
          'radialGradient',
          { id: 'edge', r: 0.72 },
          [0, 0, 0.3, 1].map((stopOpacity, index) => [
            'stop',
            { offset: index / 3, stopColor: TINT_PLACEHOLDER, stopOpacity },
          ]),
        ],
      ],
    ],
    ['rect', { width: 100, height: 100, fill: 'url(#edge)' }],
  ],
};

/**
 * Keys are file names, and means of transport have the prefix 'icons/'. Two keys may share one
 * icon, as the map's entries for cars show.
 */
export const places = {
  'globe.jpg': globe,
  'streets.jpg': streets,
  'vignette.png': vignette,
  'time_machine.png': icon(hourglass),
  'passport.png': icon(earth),
  'map.png': icon(map),
  'categories.png': icon(chartPie),
  'home.png': icon(house),
  'motion.png': icon(lines('M4 8h16', 'M9 12h11', 'M6 16h14')),
  'icon.png': icon(mapPinned, { size: 64, ground: ['#4fd0ff', '#1578bd'] }),

  // Means of transport.
  'icons/bike.png': icon(personCycling),
  'icons/boat.png': icon(ship),
  'icons/bus.png': icon(bus),
  'icons/car.png': icon(car),
  'icons/dive.png': icon(rectangleGoggles),
  'icons/helicopter.png': icon(helicopter),
  'icons/horse.png': icon(chessKnight),
  'icons/lift.png': icon(cableCar),
  'icons/lyft.png': icon(carFront),
  'icons/motorcycle.png': icon(motorbike),
  'icons/plane.png': icon(plane),
  'icons/run.png': icon(personRunning),
  'icons/scooter.png': icon(scooter),
  'icons/skateboard.png': icon(skateboard),
  'icons/ski.png': icon(ski),
  'icons/snowboard.png': icon(snowboard),
  'icons/steps.png': icon(footprints),
  'icons/subway.png': icon(trainFrontTunnel),
  'icons/surf.png': icon(surfboard),
  'icons/swim.png': icon(personSwimming),
  'icons/taxi.png': icon(carTaxiFront),
  'icons/train.png': icon(trainFront),
  'icons/tram.png': icon(tramFront),
  'icons/uber.png': icon(carFront),
};
