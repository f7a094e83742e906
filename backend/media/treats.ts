/*
 * Turns a name into an SVG picture of cookies, donuts, pizza slices or a cookie jar. The exported
 * function reads the kind and count from the name; pizza is put together there, and loose sweets
 * go through a grid. Each sweet is drawn around 100 100 in a square of 200 units, and enclosing
 * groups then move, turn or scale it. Cookies and donuts take their irregularities from one random
 * sequence per picture, so the order and number of draws are part of the result.
 */
import { circle, group, line, mixColors, path, rect, roundCoordinate, svgDocument } from '../drawing/svg';
import { type SeededRandom, seededRandom } from '../life/seed';

/**
 * Pictures of sweets that have as much energy as a workout used. The background is transparent, because the app lays the
 * pictures on its cards.
 */

const SIZE = 200;

function cookie(luck: SeededRandom): string {
  const chips = Array.from({ length: 11 }, (_, i) => {
    // Steps of 2.4 radians, about 137.5 degrees, keep neighbouring chips apart. The square root in
    // the distance spreads them evenly over the area, from about 13 units for the first to 68 for
    // the last, inside the dough's radius of 83.
    const angle = i * 2.4 + luck.between(-0.2, 0.2);
    const distance = 21 * Math.sqrt(i + 0.4);
    const at = {
      transform: `rotate(${roundCoordinate(luck.between(0, 360))} ${roundCoordinate(100 + Math.cos(angle) * distance)} ${roundCoordinate(100 + Math.sin(angle) * distance)})`,
    };
    return rect(92 + Math.cos(angle) * distance, 93 + Math.sin(angle) * distance, 17, 14, '#4b2a19', { rx: 6, ...at });
  }).join('');
  return (
    circle(100, 108, 88, '#000', { opacity: '.22' }) +
    circle(100, 100, 88, '#a9682f') +
    circle(99, 97, 83, '#d39a56') +
    circle(92, 88, 62, '#e2af6c', { opacity: '.7' }) +
    chips
  );
}

const glazes = ['#f48fb1', '#7a4a2b', '#fdf3e3', '#8fd3e8', '#f6c453'] as const;
/**
 * Two circles, each made of two half arcs because a single arc can't close on its own start. The
 * inner one becomes a hole through the even-odd fill rule that the callers set.
 */
const ring = (outer: number, inner: number) =>
  `M${100 - outer} 100a${outer} ${outer} 0 1 0 ${outer * 2} 0a${outer} ${outer} 0 1 0 ${-outer * 2} 0ZM${100 - inner} 100a${inner} ${inner} 0 1 1 ${inner * 2} 0a${inner} ${inner} 0 1 1 ${-inner * 2} 0Z`;

function donut(luck: SeededRandom, index: number): string {
  // Colours go round in turn, so the sixth donut (index 5) has the first glaze again.
  const glaze = glazes[index % glazes.length] ?? glazes[0];
  const sprinkles = Array.from({ length: 26 }, (_, i) => {
    const angle = i * 0.9 + luck.between(-0.2, 0.2);
    // With half a length of 6 added, a sprinkle stays on the glaze, which covers the radii from 31
    // to 78.
    const distance = luck.between(42, 68);
    const x = 100 + Math.cos(angle) * distance;
    const y = 97 + Math.sin(angle) * distance;
    return rect(x - 6, y - 2, 12, 4, luck.pick(['#fff', '#ffd54f', '#4fc3f7', '#81c784', '#ff7043']), {
      rx: 2,
      transform: `rotate(${luck.whole(0, 180)} ${roundCoordinate(x)} ${roundCoordinate(y)})`,
    });
  }).join('');
  return (
    path(ring(86, 24), '#000', { 'fill-rule': 'evenodd', opacity: '.22', transform: 'translate(0 8)' }) +
    path(ring(86, 24), '#d9a05b', { 'fill-rule': 'evenodd' }) +
    path(ring(78, 31), glaze, { 'fill-rule': 'evenodd', transform: 'translate(0 -2)' }) +
    line('M40 82A64 64 0 0 1 96 36', mixColors(glaze, '#ffffff', 0.6), 7, { opacity: '.8' }) +
    sprinkles
  );
}

/** One of eight slices, its tip at the middle of the pie. */
function slice(index: number): string {
  const point = (angle: number, radius: number) =>
    `${roundCoordinate(100 + Math.cos(angle) * radius)} ${roundCoordinate(100 + Math.sin(angle) * radius)}`;
  // Leaves 0.03 radians free on both sides, so neighbours are about 5.7 units apart at the crust's
  // radius of 95.
  const from = (index * Math.PI) / 4 + 0.03;
  const to = from + Math.PI / 4 - 0.06;
  const wedge = (radius: number) => `M100 100L${point(from, radius)}A${radius} ${radius} 0 0 1 ${point(to, radius)}Z`;
  // Pairs of a share of the slice's angle and a distance from the tip. The outermost piece ends at
  // 66 + 8.5 = 74.5, within the cheese at 81.
  const salami = [
    [0.3, 66],
    [0.72, 54],
    [0.5, 36],
  ].map(([share = 0, radius = 0]) => {
    const [x = '', y = ''] = point(from + (to - from) * share, radius).split(' ');
    return circle(Number(x), Number(y), 8.5, '#b8321f') + circle(Number(x) - 2, Number(y) - 2, 3, '#dd6a4b');
  });
  return path(wedge(95), '#b9763a') + path(wedge(84), '#c8391f') + path(wedge(81), '#f6c64f') + salami.join('');
}

/**
 * Fills rows from left to right and calls `thing` in that order, which sweets sharing a random
 * sequence depend on.
 */
const grid = (count: number, columns: number, thing: (index: number) => string, step = SIZE) =>
  Array.from({ length: count }, (_, i) =>
    group({ transform: `translate(${(i % columns) * step} ${Math.floor(i / columns) * step})` }, thing(i)),
  ).join('');

function pieces(kind: string, count: number): string {
  // Kind and count are the only variable parts of the seed.
  const luck = seededRandom('treats', kind, count);
  const thing = (i: number) => (kind === 'cookies' ? cookie(luck) : donut(luck, i));
  // The app has a square, a wide or a tall frame for the picture, depending on the kind and number of sweets. The drawing
  // has the same shape.
  const tall = count >= 10 || (kind === 'donuts' && count === 6);
  const wide = count <= 3 && kind === 'cookies';
  // Five cookies get 3 columns and 2 rows, six donuts 2 and 3, and twelve of either kind 3 and 4.
  const columns = wide ? count : tall ? (count >= 10 ? 3 : 2) : Math.ceil(Math.sqrt(count));
  const rows = Math.ceil(count / columns);
  const side = columns * SIZE;
  const height = tall || wide ? rows * SIZE : side;
  const last = count % columns;
  // Centres an incomplete last row. Five cookies leave two in a row of three, which moves them by
  // (3 - 2) * 200 / 2 = 100. A remainder of 0 means a full row, which stays in place.
  const shift = (i: number) => (last && Math.floor(i / columns) === rows - 1 ? ((columns - last) * SIZE) / 2 : 0);
  const centred = (i: number) => group({ transform: `translate(${shift(i)} 0)` }, thing(i));
  return svgDocument(
    side,
    height,
    group({ transform: `translate(0 ${(height - rows * SIZE) / 2})` }, grid(count, columns, centred)),
  );
}

function jar(): string {
  const luck = seededRandom('cookie jar');
  // Stacks rows of three from the bottom upwards, every second row 24 units to the right. Cookie
  // 16 is in row 5, at 42 + 84 + 24 = 150 and 446 - 290 = 156.
  const cookies = Array.from({ length: 17 }, (_, i) =>
    group(
      {
        transform: `translate(${42 + (i % 3) * 84 + (Math.floor(i / 3) % 2) * 24} ${446 - Math.floor(i / 3) * 58}) scale(.62)`,
      },
      cookie(luck),
    ),
  ).join('');
  // The translucent glass must follow the cookies to lie over them, and the lid comes last to
  // cover the rim.
  return svgDocument(
    400,
    600,
    cookies,
    path(
      'M60 150H340C372 190 372 230 372 260V540Q372 580 332 580H68Q28 580 28 540V260C28 230 28 190 60 150Z',
      '#bfe3f2',
      { opacity: '.28' },
    ),
    line('M62 240V500', '#ffffff', 12, { opacity: '.6' }),
    rect(52, 96, 296, 62, '#c0392b', { rx: 18 }) +
      rect(52, 96, 296, 22, '#e05a4b', { rx: 11 }) +
      circle(200, 80, 26, '#c0392b'),
  );
}

/** Draws the picture for a name such as "cookies3", "donut6", "pizza5" or "cookiesjar". */
export function sweetsPicture(name: string): string {
  if (name.includes('jar')) return jar();
  // The first number in the name counts; without one it is 1, and "cookies20" gives 12.
  const count = Math.min(Number(/\d+/.exec(name)?.[0] ?? 1), 12);
  if (name.startsWith('pizza')) {
    const slices = Array.from({ length: Math.min(count, 8) }, (_, i) => slice(i)).join('');
    // One or two slices point downwards, and are enlarged to fill the picture.
    const turn = -90 - count * 22.5;
    // Read from right to left: the tip moves to the origin, the slices turn and grow there, and
    // the tip lands at 100 186. One slice then reaches up to 186 - 95 * 1.85, about 10.
    const few = `translate(100 186) scale(${count === 1 ? 1.85 : 1.3}) rotate(${turn}) translate(-100 -100)`;
    return svgDocument(200, 200, group({ transform: count <= 2 ? few : `rotate(${turn} 100 100)` }, slices));
  }
  return pieces(name.startsWith('donut') ? 'donuts' : 'cookies', count);
}
