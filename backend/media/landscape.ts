/*
 * Paints a landscape of 1200 by 900 as an SVG string, from a name and a kind of scene. `landscape`
 * seeds one random source with the name, picks light and sun from it, and hands all three to the
 * scene's function in `drawings`, which builds its layers from the helpers for ridges, trees and
 * water. Everything draws from that one source in sequence, so an added, removed or moved draw
 * changes whatever is drawn after it. Layers are painted from far to near.
 */
import {
  circle,
  ellipse,
  glow,
  line,
  mixColors,
  type Point,
  path,
  polygon,
  rect,
  roundCoordinate,
  svgDocument,
  verticalGradient,
} from '../drawing/svg';
import { type SeededRandom, seededRandom } from '../life/seed';

export type Scene = 'mountains' | 'lake' | 'sea' | 'dunes' | 'forest' | 'aurora' | 'clouds' | 'skyline';

/**
 * The colours of a landscape: the sky from the top down (`sky`), the haze at the horizon (`haze`), and the nearest ground
 * (`near`).
 */
type Light = { sky: readonly [string, string, string]; sun: string; haze: string; near: string; night?: boolean };

/**
 * The type demands at least one entry, so a pick from the list has something to return. `night`
 * turns on the stars.
 */
const lights: readonly [Light, ...Light[]] = [
  { sky: ['#1d3461', '#b56576', '#f8c08a'], sun: '#fff1cf', haze: '#e09f8f', near: '#1b2038' },
  { sky: ['#2b6cb0', '#7fb7dd', '#dcecf2'], sun: '#ffffff', haze: '#a9c9dc', near: '#173b3f' },
  { sky: ['#0b1a3a', '#274a78', '#7aa3b8'], sun: '#e8f4ff', haze: '#5d86a0', near: '#07121f', night: true },
  { sky: ['#3a1c56', '#a4456e', '#ff9e6d'], sun: '#ffe2b0', haze: '#c9648a', near: '#1c0f2b' },
  { sky: ['#0f4c5c', '#5fa8a0', '#f3e3b3'], sun: '#fffbe6', haze: '#9cc5b0', near: '#0b2b2e' },
  { sky: ['#27374d', '#6d8299', '#dde3e8'], sun: '#ffffff', haze: '#a9b7c3', near: '#16222d' },
  { sky: ['#5b2a3c', '#d9713f', '#fcd581'], sun: '#fff6d6', haze: '#eda25f', near: '#2b1220' },
];

/**
 * Reserved for the aurora; it is not in `lights`, so other scenes don't get it by chance.
 */
const night: Light = {
  sky: ['#050b1e', '#0c2742', '#1f5a63'],
  sun: '#eaf6ff',
  haze: '#1c4a58',
  near: '#03080f',
  night: true,
};

const WIDTH = 1200;
const HEIGHT = 900;

/** A ridge line: midpoint displacement, rough at first, finer with each halving. */
function ridge(luck: SeededRandom, base: number, height: number, roughness: number): Point[] {
  // Each round puts a new point between all neighbours, so the count goes 3, 5, 9, 17, 33, 65, 129
  // and stops after six rounds.
  let heights = [luck.between(-1, 1), luck.between(-1, 1), luck.between(-1, 1)];
  let reach = 0.9;
  while (heights.length < 120) {
    heights = heights.flatMap((value, i) => {
      const next = heights[i + 1];
      // The last point has no right neighbour and is kept alone. Without this case the line would
      // gain a point that is not a number.
      return next === undefined ? [value] : [value, (value + next) / 2 + luck.between(-reach, reach)];
    });
    // A smaller `roughness` shrinks the shifts faster and gives a smoother line: 0.4 for the
    // beach, 0.52 for mountains.
    reach *= roughness;
  }
  // Spreads the points evenly from the left edge to the right edge. The height is subtracted
  // because y grows downwards. The shifts can carry a value beyond 1, so a peak may rise more than
  // `height` above `base`.
  return heights.map((value, i) => [(i / (heights.length - 1)) * WIDTH, base - value * height]);
}

/**
 * Adds the two lower corners, so that the line becomes a filled area down to `bottom`.
 */
const ground = (points: readonly Point[], bottom: number, fill: string) =>
  path(polygon([...points, [WIDTH, bottom], [0, bottom]]), fill);

/**
 * Nearer ridges are lower on the sheet, flatter and darker. For the mountains, the middle ridge
 * has a share of 0.5, so its base is 615, its height 87.5 and its colour 53.5 % of the way from
 * haze to ground.
 */
function ridges(luck: SeededRandom, light: Light, from: number, to: number, bottom: number, roughness = 0.52): string {
  const count = 5;
  return Array.from({ length: count }, (_, i) => {
    const share = i / (count - 1);
    const base = from + (to - from) * share;
    return ground(
      ridge(luck, base, 105 - share * 35, roughness),
      bottom,
      mixColors(light.haze, light.near, 0.12 + share * 0.83),
    );
  }).join('');
}

function stars(luck: SeededRandom, count: number, lowest: number): string {
  return Array.from({ length: count }, () =>
    circle(luck.between(0, WIDTH), luck.between(0, lowest), luck.between(0.5, 1.9), '#fff', {
      opacity: String(luck.between(0.3, 0.95).toFixed(2)),
    }),
  ).join('');
}

/**
 * All trees of a call share one path and thus one colour. `base` is only roughly the foot, which
 * varies from 8 above to 14 below.
 */
function trees(luck: SeededRandom, base: number, color: string, count: number, size: number): string {
  let d = '';
  for (let i = 0; i < count; i++) {
    const x = luck.between(-20, WIDTH + 20);
    const height = size * luck.between(0.6, 1.25);
    const foot = base + luck.between(-8, 14);
    // Four overlapping triangles, each wider than the one above. A tree 100 high has tiers
    // starting 0, 20, 40 and 60 below the tip, each 34 high, so the lowest ends at 94, just above
    // the foot.
    for (let tier = 0; tier < 4; tier++) {
      const top = foot - height + tier * height * 0.2;
      const half = height * (0.08 + tier * 0.045);
      d += `M${roundCoordinate(x)} ${roundCoordinate(top)}L${roundCoordinate(x + half)} ${roundCoordinate(top + height * 0.34)}L${roundCoordinate(x - half)} ${roundCoordinate(top + height * 0.34)}Z`;
    }
  }
  return path(d, color);
}

function water(luck: SeededRandom, light: Light, top: number, sunX: number): string {
  const strokes = Array.from({ length: 46 }, (_, i) => {
    // The power crowds the strokes near the horizon and spreads them towards the viewer. In the
    // lake, stroke 15 has a depth of about 0.17 and lies at y 654, although a third of the strokes
    // are above it.
    const depth = (i / 45) ** 1.6;
    const y = top + 6 + depth * (HEIGHT - top);
    const width = luck.between(20, 90) * (0.5 + depth * 2);
    // Keeps the reflection under the sun, in a band that widens from 30 to 200 on either side.
    const x = sunX + luck.between(-1, 1) * (30 + depth * 170) - width / 2;
    return line(`M${roundCoordinate(x)} ${roundCoordinate(y)}h${roundCoordinate(width)}`, light.sun, 1.5 + depth * 4, {
      opacity: String(luck.between(0.12, 0.5).toFixed(2)),
    });
  }).join('');
  // Needs the gradient `water`, which `landscape` defines.
  return rect(0, top, WIDTH, HEIGHT - top, 'url(#water)') + strokes;
}

/**
 * The order of the keys matters: `landscapeScenes` takes it over, and pictures are chosen by
 * position in that list.
 */
const drawings: Record<Scene, (luck: SeededRandom, light: Light, sunX: number) => string> = {
  mountains: (luck, light) =>
    ridges(luck, light, 430, 800, HEIGHT) + trees(luck, 880, mixColors(light.near, '#000000', 0.35), 70, 110),
  // The water starts at 596, slightly above the ridges' lower edge at 600, so no gap shows. The
  // trees follow the water because they stand on its far shore.
  lake: (luck, light, sunX) =>
    ridges(luck, light, 400, 560, 600) +
    water(luck, light, 596, sunX) +
    trees(luck, 604, mixColors(light.near, light.haze, 0.12), 90, 46),
  sea: (luck, light, sunX) =>
    water(luck, light, 540, sunX) + ground(ridge(luck, 850, 26, 0.4), HEIGHT, mixColors(light.near, '#000000', 0.2)),
  // Each dune is painted twice: the whole shape first, then a darker area to the right of the
  // crest as its shaded side. Both use the same crest and the same right end, so they must be
  // changed together.
  dunes: (luck, light) =>
    Array.from({ length: 5 }, (_, i) => {
      const base = 500 + i * 80;
      const crest = luck.between(200, 1000);
      const d = `M0 ${base + 40}C${roundCoordinate(crest * 0.5)} ${base + 30} ${roundCoordinate(crest * 0.8)} ${base - 60} ${roundCoordinate(crest)} ${base - 66}`;
      const color = mixColors(light.haze, light.near, 0.1 + i * 0.17);
      return (
        path(`${d}S${roundCoordinate(crest + 260)} ${base + 70} ${WIDTH} ${base + 20}V${HEIGHT}H0Z`, color) +
        path(
          `M${roundCoordinate(crest)} ${base - 66}C${roundCoordinate(crest + 120)} ${base - 50} ${roundCoordinate(crest + 260)} ${base + 70} ${WIDTH} ${base + 20}V${HEIGHT}C${roundCoordinate(crest + 300)} ${base + 260} ${roundCoordinate(crest + 20)} ${base + 120} ${roundCoordinate(crest)} ${base - 66}Z`,
          mixColors(color, '#000000', 0.22),
        )
      );
    }).join(''),
  // Towards the front, the trees become fewer and larger: 70 of size 130 in the first row, 46 of
  // size 295 in the last.
  forest: (luck, light) =>
    [0, 1, 2, 3]
      .map((row) => {
        const color = mixColors(light.haze, light.near, 0.2 + row * 0.26);
        const base = 600 + row * 95;
        return (
          ground(ridge(luck, base, 30, 0.5), HEIGHT, color) +
          trees(luck, base + 20, color, 70 - row * 8, 130 + row * 55)
        );
      })
      .join(''),
  aurora: (luck, light) => {
    const ribbons = ['#4ff0b0', '#37c8c0', '#9a7bff'].map((color, i) => {
      const points: Point[] = [];
      // Shifts the waves of each ribbon, so that the three don't run in parallel.
      const shift = luck.between(0, 6);
      for (let x = 0; x <= WIDTH; x += 24) {
        points.push([x, 330 - i * 46 + Math.sin(x / 170 + shift) * 60 + Math.sin(x / 61 + shift * 2) * 16]);
      }
      return points
        .map(([x, y]) => {
          const height = 190 + Math.sin(x / 47 + shift * 3) * 70;
          // The strips are 30 wide but only 24 apart, so they overlap and leave no gaps. The
          // gradient applies to each strip's own box, so each one fades out at its top and bottom.
          return rect(x - 14, y - height, 30, height, `url(#ribbon${i})`, { opacity: '0.55' });
        })
        .join('')
        .concat(
          `<linearGradient id="ribbon${i}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${color}" stop-opacity="0"/><stop offset=".85" stop-color="${color}" stop-opacity=".6"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient>`,
        );
    });
    return ribbons.join('') + ridges(luck, light, 560, 760, HEIGHT) + trees(luck, 890, '#02060b', 80, 130);
  },
  clouds: (luck, light) =>
    Array.from({ length: 7 }, (_, layer) => {
      // The layers turn whiter towards the front: the share of haze falls from 0.75 to 0.15.
      const color = mixColors('#ffffff', light.haze, 0.75 - layer * 0.1);
      const y = 480 + layer * 66;
      return Array.from({ length: 16 }, (_, i) => {
        const radius = luck.between(60, 130) + layer * 8;
        return ellipse(
          i * 82 + luck.between(-40, 40),
          y + luck.between(0, 30) + radius * 0.4,
          radius,
          radius * 0.62,
          color,
          {
            opacity: '0.92',
          },
        );
      }).join('');
    }).join(''),
  skyline: (luck, light) =>
    [0, 1, 2]
      .map((row) => {
        const color = mixColors(light.haze, light.near, 0.3 + row * 0.33);
        let x = -20;
        let towers = '';
        let windows = '';
        // Starts left of the sheet and goes on until the right edge is passed, so towers are cut
        // off at both sides.
        while (x < WIDTH) {
          const width = luck.between(44, 104);
          const height = luck.between(90, 320) * (row === 1 ? 1.15 : 0.85);
          const top = 800 - height + row * 40;
          towers += `M${roundCoordinate(x)} ${HEIGHT}V${roundCoordinate(top)}h${roundCoordinate(width)}V${HEIGHT}Z`;
          if (luck.chance(0.25)) towers += `M${roundCoordinate(x + width / 2 - 3)} ${roundCoordinate(top)}v-54h6v54Z`;
          // The rearmost row gets no windows, as `row > 0` ends the loop at once.
          for (let wy = top + 14; row > 0 && wy < HEIGHT; wy += 17) {
            // Keeps a margin at both walls: a tower from 100 to 160 has windows at 108, 121, 134
            // and 147.
            for (let wx = x + 8; wx < x + width - 10; wx += 13) {
              if (luck.chance(0.28)) windows += `M${roundCoordinate(wx)} ${roundCoordinate(wy)}h5v7h-5Z`;
            }
          }
          x += width + luck.between(0, 12);
        }
        // The windows are a path of their own for their colour, painted after all towers of the
        // row but before the next row, which can hide them.
        return path(towers, color) + path(windows, '#ffd98a', { opacity: '0.75' });
      })
      .join(''),
};

export function landscape(name: string, scene: Scene): string {
  const luck = seededRandom(`landscape ${name}`);
  // The aurora makes no pick here, so its sun position is the first value drawn.
  const light = scene === 'aurora' ? night : luck.pick(lights);
  const sunX = luck.between(280, 920);
  // The clouds begin at about 480, so the sun is fixed well above them.
  const sunY = scene === 'clouds' ? 240 : luck.between(260, 400);
  // The sun is painted before the scene, so ridges and towers can hide it. The gradient ids must
  // match the `url(#...)` fills here and in `water`.
  return svgDocument(
    WIDTH,
    HEIGHT,
    verticalGradient('sky', [0, light.sky[0]], [0.42, light.sky[1]], [0.72, light.sky[2]]),
    verticalGradient('water', [0, mixColors(light.sky[2], light.haze, 0.5)], [0.35, light.sky[1]], [1, light.near]),
    glow('glow', [0, light.sun, 0.95], [0.16, light.sun, 0.42], [0.5, light.sun, 0.12], [1, light.sun, 0]),
    rect(0, 0, WIDTH, HEIGHT, 'url(#sky)'),
    light.night ? stars(luck, 220, 560) : '',
    scene === 'aurora' ? '' : circle(sunX, sunY, 330, 'url(#glow)') + circle(sunX, sunY, 34, light.sun),
    drawings[scene](luck, light, sunX),
  );
}

/**
 * Keys come in the order written in `drawings`. With eight scenes, a picture numbered 10 gets
 * position 2, the sea.
 */
export const landscapeScenes = Object.keys(drawings) as [Scene, ...Scene[]];
