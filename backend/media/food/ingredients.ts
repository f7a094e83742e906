/*
 * Supplies the small pieces of food and the functions that arrange them. A piece is a function
 * from a random source to SVG text, drawn around (0, 0); `at`, `scatteredCopies` and `row` take
 * such a function and return another, so arrangements can be nested freely. Nothing here keeps
 * state: variety comes from the source, which is passed down to each piece and read in drawing
 * order. A few helpers return plain text instead and have to be called inside a piece.
 */
import { circle, ellipse, group, line, mixColors, path, rect } from '../../drawing/svg';
import type { SeededRandom } from '../../life/seed';

/** Draws one part of a dish around the middle (0, 0), within about 180 units. */
export type DishPart = (luck: SeededRandom) => string;

/**
 * The golden angle, in radians. `scatteredCopies` turns by this angle from one copy to the next. As with the seeds of a
 * sunflower, the copies are then spread evenly, and don't form rows.
 */
const TURN = 2.4;

/**
 * SVG applies the transforms from right to left: the part is scaled, then turned, then moved. So x
 * and y are not affected by `scale`, and the part turns around its own middle. `turn` is in
 * degrees, clockwise when positive.
 */
export const at =
  (x: number, y: number, part: DishPart, turn = 0, scale = 1): DishPart =>
  (luck) =>
    group({ transform: `translate(${x} ${y}) rotate(${turn}) scale(${scale})` }, part(luck));

/** Scatters copies of a small part over a circle, each at a random angle. */
export const scatteredCopies =
  (count: number, radius: number, thing: DishPart, x = 0, y = 0): DishPart =>
  (luck) => {
    // Almost a full turn in radians, so that two groups with the same count don't show the same
    // pattern.
    const start = luck.between(0, 6);
    return Array.from({ length: count }, (_, i) => {
      const angle = start + i * TURN;
      // The square root spreads the copies evenly over the area; without it they would crowd in
      // the middle. The distance shrinks as `i` grows, so inner copies are painted over outer
      // ones. With 4 copies, a radius of 100 and a draw of 0.5 each time, the distances are about
      // 94, 79, 61 and 35. The draw stays below 1, which keeps the last value under the root above
      // zero.
      const distance = Math.sqrt((count - i - luck.between(0.2, 0.8)) / count) * radius;
      return at(
        Math.round(x + Math.cos(angle) * distance),
        Math.round(y + Math.sin(angle) * distance),
        thing,
        luck.whole(0, 359),
      )(luck);
    }).join('');
  };

/** Slices that lean on each other, from the left to the right. */
export const row =
  (count: number, step: number, slice: DishPart): DishPart =>
  (luck) =>
    Array.from({ length: count }, (_, i) =>
      at(Math.round((i - (count - 1) / 2) * step), i * 4, slice, 66 + i * 3)(luck),
    ).join('');

/**
 * Paints `shape` only as the shadow, moved 5 right and 7 down. The caller has to pass the visible
 * shape again among `drawn`, and what comes later there covers what comes earlier.
 */
export const shadowed = (shape: string, ...drawn: string[]) =>
  path(shape, '#000', { opacity: '.18', transform: 'translate(5 7)' }) + drawn.join('');

/**
 * Returns text, not a `DishPart`, so that a piece can add to it. The highlight is a third of the
 * radius and lies up and to the left, opposite the shadow.
 */
export const ball = (radius: number, color: string) =>
  circle(3, 4, radius, '#000', { opacity: '.2' }) +
  circle(0, 0, radius, color) +
  circle(-radius / 3, -radius / 3, radius / 3, mixColors(color, '#ffffff', 0.45));

/** A round slice, from its skin to its middle. */
export const roundSlice =
  (...rings: readonly (readonly [radius: number, color: string])[]): DishPart =>
  () =>
    circle(3, 5, rings[0]?.[0] ?? 0, '#000', { opacity: '.16' }) +
    rings.map(([radius, color]) => circle(0, 0, radius, color)).join('');

/**
 * The light top is 0.74 of the size and moved up and left, so more of the browned side shows at
 * the right and the bottom. For a size of 44, about 6 units show at the right and 5 at the left.
 */
export const brownedCube =
  (size: number, color: string): DishPart =>
  () =>
    rect(4 - size / 2, 6 - size / 2, size, size, '#000', { rx: size / 5, opacity: '.17' }) +
    rect(-size / 2, -size / 2, size, size, mixColors(color, '#6b3a12', 0.35), { rx: size / 5 }) +
    rect(-size * 0.38, -size * 0.4, size * 0.74, size * 0.74, color, { rx: size / 6 });

/**
 * `length` and `width` are radii: the default oval measures 16 by 8.
 */
export const smallOval =
  (color: string, length = 8, width = 4): DishPart =>
  () =>
    ellipse(0, 0, length, width, color);

// Greens and vegetables

export const leaf: DishPart = (luck) => {
  // Drawn anew for each leaf, so the copies in one scatter differ in colour.
  const color = luck.pick(['#4f8f3a', '#6aa84a', '#86bd5a', '#3c7a36']);
  const d = 'M-46 0C-30 -34 20 -38 46 0C20 34 -30 36 -46 0Z';
  return shadowed(d, path(d, color), line('M-40 0H36M-14 0l14 -18M-14 0l14 18', mixColors(color, '#ffffff', 0.35), 2));
};
export const tomato: DishPart = () =>
  circle(4, 5, 25, '#000', { opacity: '.18' }) +
  circle(0, 0, 25, '#d8412f') +
  circle(0, 0, 19, '#ef6b4e') +
  [45, 135, 225, 315].map((turn) => ellipse(9, 0, 6, 4, '#f7b27a', { transform: `rotate(${turn})` })).join('');
/**
 * Rings must go from the largest to the smallest, since each is painted over the one before. The
 * first radius also sets the size of the shadow.
 */
export const cucumber = roundSlice([24, '#4d8b3f'], [20, '#cfe8b0'], [9, '#b5d996']);
export const carrot = roundSlice([17, '#d9691c'], [14, '#f28b30'], [6, '#f7a950']);
export const carrotStick: DishPart = () =>
  rect(-44, -6, 94, 20, '#000', { rx: 8, opacity: '.16' }) +
  rect(-48, -11, 94, 20, '#e5751f', { rx: 7 }) +
  rect(-44, -9, 86, 7, '#f7a04a', { rx: 3 });
/**
 * One red is listed twice, which gives it two of the four places. The dark line is wider and 2
 * units lower than the bright one, so it shows as an edge, mostly underneath.
 */
export const pepper: DishPart = (luck) => {
  const color = luck.pick(['#d63a2b', '#f0a922', '#d63a2b', '#e9732a']);
  return line('M-26 10Q0 -18 28 8', mixColors(color, '#40100a', 0.35), 15) + line('M-26 8Q0 -20 28 6', color, 11);
};
/**
 * The stem is drawn first, so that the nine random circles of the crown cover its top.
 */
export const broccoli: DishPart = (luck) =>
  rect(-7, 6, 14, 28, '#8fbf62', { rx: 5 }) +
  Array.from({ length: 9 }, () =>
    circle(
      luck.between(-20, 20),
      luck.between(-18, 8),
      luck.between(9, 14),
      luck.pick(['#2f7034', '#3f8a40', '#54a04b']),
    ),
  ).join('');
export const potato: DishPart = () =>
  ellipse(4, 6, 33, 25, '#000', { opacity: '.18' }) +
  ellipse(0, 0, 33, 25, '#b97a2e') +
  ellipse(-1, -2, 27, 19, '#e8bd62') +
  [-12, 3, 14].map((x, i) => ellipse(x, i % 2 ? 6 : -6, 4, 1.6, '#4f7d33')).join('');
export const avocadoSlice: DishPart = () => {
  const d = 'M-56 22C-52 -34 52 -34 56 22C34 2 -34 2 -56 22Z';
  return shadowed(d, path(d, '#54803a'), path('M-51 17C-45 -23 45 -23 51 17C30 0 -30 0 -51 17Z', '#d5e08c'));
};
/**
 * One outline drawn three times, at full size, at 0.92 and at 0.76, gives the skin and two shades
 * of flesh. The stone is a `ball`, moved down into the wide end.
 */
export const avocadoHalf: DishPart = () => {
  const d = 'M0 -78C26 -78 30 -44 44 -14C66 34 40 74 0 74C-40 74 -66 34 -44 -14C-30 -44 -26 -78 0 -78Z';
  return shadowed(
    d,
    path(d, '#33502a'),
    path(d, '#a9c85c', { transform: 'scale(.92)' }),
    path(d, '#e2e89c', { transform: 'translate(0 2) scale(.76)' }),
    group({ transform: 'translate(0 20)' }, ball(23, '#7a4a26')),
  );
};

// Fruit and nuts

export const blueberry: DishPart = () => ball(14, '#3a4a8c') + circle(2, 3, 4, '#27335f');
export const raspberry: DishPart = () =>
  ball(17, '#c62f48') +
  [0, 72, 144, 216, 288].map((turn) => circle(10, 0, 5, '#e2566b', { transform: `rotate(${turn})` })).join('');
export const banana = roundSlice([23, '#f0d479'], [19, '#fbeebd'], [4, '#cfae62']);
export const wholeBanana: DishPart = () => {
  const d = 'M-150 -8C-110 96 84 108 146 -62L160 -84L136 -92L126 -70C84 26 -46 44 -132 -24C-146 -34 -158 -26 -150 -8Z';
  return shadowed(
    d,
    path(d, '#f4cf3f'),
    line('M-140 -12C-84 62 76 62 136 -66', '#d3a521', 5),
    path('M142 -64L160 -84L136 -92L126 -72Z', '#7d5a26'),
    circle(-144, -20, 8, '#5d4220'),
  );
};
export const appleSlice: DishPart = () => {
  const d = 'M-62 24C-56 -40 56 -40 62 24C36 6 -36 6 -62 24Z';
  return shadowed(
    d,
    path(d, '#c4302b'),
    path('M-56 18C-48 -26 48 -26 56 18C34 3 -34 3 -56 18Z', '#fbf0cf'),
    ellipse(0, 1, 4, 7, '#6b3f1e'),
  );
};
/**
 * `roundSlice` returns a part, so it is called here to get its text. Three lines through the
 * middle divide the slice into six segments.
 */
export const lemon: DishPart = (luck) =>
  roundSlice([42, '#f0c419'], [37, '#fdf6cf'], [32, '#f9dc4f'])(luck) +
  line('M0 -31V31M-27 -15L27 15M-27 15L27 -15', '#fdf6cf', 3);
export const almond: DishPart = () => {
  const d = 'M-22 0C-14 -16 10 -15 24 0C10 15 -14 16 -22 0Z';
  return shadowed(d, path(d, '#a9672f'), line('M-14 0H16', '#cf9355', 2));
};
export const granola: DishPart = (luck) =>
  ellipse(2, 4, 15, 11, '#000', { opacity: '.18' }) +
  ellipse(0, 0, 15, 11, luck.pick(['#b5793a', '#c98f4b', '#9c6430'])) +
  ellipse(-3, -3, 7, 4, '#e8c489');
/**
 * Both squares are partly transparent, so the drink underneath shows through. That is why the ice
 * has to come after the liquid.
 */
export const ice: DishPart = () =>
  rect(-30, -30, 60, 60, '#ffffff', { rx: 12, opacity: '.55' }) +
  rect(-20, -20, 30, 30, '#ffffff', { rx: 8, opacity: '.5' });
