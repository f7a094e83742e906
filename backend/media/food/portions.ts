/*
 * Draws the larger portions that fill most of a vessel: liquids, grains, noodles, meat, bread, and
 * whole items such as a pizza or a mug. They are put together from the helpers in the ingredients
 * module and have the same form, a function from a random source to SVG text around (0, 0).
 * Portions that need a colour or a size are functions that return such a part. Most shapes are
 * built from the bottom up, with shadow, edge, face and details in that order, so moving a line
 * changes what is hidden.
 */
import { circle, ellipse, group, line, mixColors, path, rect, roundCoordinate } from '../../drawing/svg';
import { at, type DishPart, roundSlice, row, scatteredCopies, shadowed, smallOval } from './ingredients';

// Drinks, soups, rice and noodles

export const liquidSurface =
  (color: string, radius = 178): DishPart =>
  () =>
    circle(0, 0, radius, color) +
    line(
      `M${roundCoordinate(-radius * 0.7)} ${roundCoordinate(-radius * 0.3)}a${roundCoordinate(radius * 0.8)} ${roundCoordinate(radius * 0.8)} 0 0 1 ${roundCoordinate(radius * 0.9)} ${roundCoordinate(-radius * 0.42)}`,
      '#ffffff',
      7,
      { opacity: '.25' },
    );
/** The trace of a spoon in yogurt, hummus and the like. */
export const spoonSwirl = (color: string, size = 1): DishPart =>
  at(0, 0, () => line('M-8 4C-20 -22 26 -32 40 0C52 42 -16 70 -56 36C-96 -6 -56 -86 10 -84', color, 9), 0, size);
/**
 * `width` and `height` are radii. The grains are scattered in a circle and then stretched to the
 * oval, because `scatteredCopies` knows only circles; the stretch enlarges the grains as well.
 */
const mound =
  (width: number, height: number, color: string, grain: DishPart): DishPart =>
  (luck) => {
    // The number of grains grows with the area: 113 for the default rice of 92 by 74, but 516 for
    // 176 by 176. The radius of 94 is measured against the 100 that the scale below divides by, so
    // the middles of the grains stay within 94% of the mound.
    const grains = scatteredCopies(Math.round((width * height) / 60), 94, grain)(luck);
    return (
      ellipse(4, 8, width, height, '#000', { opacity: '.14' }) +
      ellipse(0, 0, width, height, color) +
      group({ transform: `scale(${width / 100} ${height / 100})` }, grains)
    );
  };
/**
 * The colour is picked inside the grain, which runs once per copy. Picked outside, it would be the
 * same for the whole mound.
 */
export const rice = (width = 92, height = 74) =>
  mound(width, height, '#e6dcc2', (luck) => smallOval(luck.pick(['#fffdf4', '#f5edd8', '#fffdf4']), 9, 3.4)(luck));
export const quinoa = (width = 150, height = 150) =>
  mound(width, height, '#dcc797', (luck) => circle(0, 0, 5, luck.pick(['#f3e6c0', '#ead7a6', '#c9a468'])));
export const noodles: DishPart = (luck) =>
  ellipse(0, 4, 150, 140, '#cf9a45') +
  Array.from({ length: 46 }, () => {
    // Sets both the start and the curve of one strand. A radius of 100 gives an arc from (-100, 0)
    // to (60, -45), which is then turned around the middle by a random angle, so 46 strands of
    // different sizes tangle.
    const radius = luck.between(18, 132);
    return line(
      `M${roundCoordinate(-radius)} 0a${roundCoordinate(radius)} ${roundCoordinate(radius * 0.86)} 0 0 1 ${roundCoordinate(radius * 1.6)} ${roundCoordinate(-radius * 0.45)}`,
      luck.pick(['#f0c865', '#f6d98a']),
      8,
      { transform: `rotate(${luck.whole(0, 359)})` },
    );
  }).join('');

// Meat, fish and eggs

const slice =
  (color: string, edge: string): DishPart =>
  () => {
    const d = 'M-62 -18C-30 -34 36 -32 62 -12C64 14 36 26 0 26C-38 26 -64 10 -62 -18Z';
    // The face is the same outline, narrowed to 0.86 and flattened to 0.7, so the edge colour
    // stays visible around it.
    return shadowed(d, path(d, edge), path(d, color, { transform: 'translate(1 3) scale(.86 .7)' }));
  };
export const chicken = row(5, 32, slice('#f3dcae', '#c98a42'));
/**
 * Six slices have no middle one, so they start at half steps: -77.5 is rounded to -77, and the
 * last one lies at 78.
 */
export const steak = row(6, 31, slice('#b8514a', '#4d2a1e'));
export const chickenChunk: DishPart = () => {
  const d = 'M-24 -14C-12 -28 18 -24 26 -6C30 12 14 24 -6 22C-24 20 -32 4 -24 -14Z';
  return shadowed(d, path(d, '#b8752f'), path(d, '#e9b267', { transform: 'translate(-1 -2) scale(.78)' }));
};
export const salmon: DishPart = () => {
  const d = 'M-100 -44C-40 -66 70 -58 104 -26C112 10 90 42 40 48C-20 54 -96 42 -108 4C-112 -18 -108 -36 -100 -44Z';
  return shadowed(
    d,
    path(d, '#ee8a5f'),
    line('M-70 -40q14 40 -6 74M-30 -50q16 50 -4 92M14 -52q16 48 0 96M58 -46q12 40 0 80', '#fbc7a6', 7),
  );
};
/**
 * Shared by `salmonStrips`, which lays four side by side, and `nigiri`, which puts one on rice.
 */
const salmonStrip: DishPart = () => {
  const d = 'M-54 -18Q0 -32 54 -16Q62 4 50 18Q0 28 -52 18Q-62 2 -54 -18Z';
  return shadowed(d, path(d, '#f07f52'), line('M-34 -18l12 34M-10 -22l12 42M14 -21l12 40M36 -18l8 30', '#fcc5a4', 4));
};
export const salmonStrips = row(4, 36, salmonStrip);
export const friedEgg: DishPart = () => {
  const d = 'M-56 -8C-60 -48 -14 -58 12 -50C44 -54 66 -24 56 6C58 40 18 52 -8 46C-38 54 -62 26 -56 -8Z';
  return shadowed(
    d,
    path(d, '#fffdf6'),
    circle(0, -3, 23, '#f0980f'),
    circle(0, -4, 20, '#f9b32a'),
    circle(-6, -11, 6, '#ffdf8e'),
  );
};
/**
 * Each lump has a darker copy of itself 3 right and 4 down. Without it, the 34 overlapping lumps
 * would run together into one yellow patch.
 */
export const scrambledEggs: DishPart = scatteredCopies(34, 86, (luck) => {
  const color = luck.pick(['#f9d44f', '#fce07a', '#f4c436']);
  const d = 'M-24 -6C-22 -26 4 -24 10 -18C30 -20 32 6 20 14C10 28 -10 20 -16 16C-30 14 -32 2 -24 -6Z';
  return (
    path(d, mixColors(color, '#a8690c', 0.42), { transform: 'translate(3 4)' }) +
    path(d, color) +
    line('M-12 -8Q0 -16 10 -8', '#fff3bd', 4)
  );
});

// Bread

const bread =
  (crust: string, crumb: string): DishPart =>
  () => {
    const d = 'M-120 -84C-150 -130 -60 -146 0 -136C60 -146 150 -130 120 -84V104Q120 128 96 128H-96Q-120 128 -120 104Z';
    // The crumb is the crust's outline at 0.9, which leaves a brown border all round.
    return shadowed(d, path(d, crust), path(d, crumb, { transform: 'scale(.9)' }));
  };
export const toast = bread('#b9743a', '#eccb96');
export const bananaBread = bread('#7d4a22', '#d8a860');
/**
 * Draws only the spread, sized to stay within the crumb of `bread`, so the toast has to be painted
 * first.
 */
export const spreadOnBread =
  (color: string): DishPart =>
  () =>
    path('M-92 -84C-60 -124 70 -120 96 -84C108 -20 92 60 88 96C40 112 -50 108 -90 92C-106 40 -82 -20 -92 -84Z', color) +
    line(
      'M-64 -70Q0 -50 62 -76M-70 -20Q0 6 74 -24M-66 34Q4 58 70 28M-58 80Q0 92 60 76',
      mixColors(color, '#ffffff', 0.35),
      7,
      {
        opacity: '.6',
      },
    );
/**
 * Draws a line of scallops, each 36 wide except the narrower last one. A quadratic curve reaches
 * only halfway to its control point, so `waves(-24, 12, ...)` sags from -24 to -18, not to -12.
 * Positive heights hang down, as y grows downwards in SVG.
 */
const waves = (y: number, height: number, color: string) => {
  const steps = [-108, -72, -36, 0, 36, 72, 108].map((x) => `Q${x - 18} ${y + height} ${x} ${y}`);
  return line(`M-144 ${y}${steps.join('')}Q126 ${y + height} 140 ${y}`, color, 15);
};
/** Half a sandwich with its cut side up: every layer shows. */
export const sandwichHalf: DishPart = () =>
  rect(-146, -62, 300, 144, '#000', { rx: 26, opacity: '.2' }) +
  rect(-150, -72, 300, 40, '#a9652b', { rx: 19 }) +
  rect(-144, -62, 288, 30, '#f3dcb0', { rx: 9 }) +
  rect(-144, 44, 288, 28, '#f3dcb0', { rx: 9 }) +
  rect(-150, 60, 300, 18, '#a9652b', { rx: 9 }) +
  rect(-144, -34, 288, 80, '#e7b49a') +
  waves(-24, 12, '#63a844') +
  rect(-140, -12, 132, 13, '#d8412f', { rx: 6 }) +
  rect(2, -12, 136, 13, '#d8412f', { rx: 6 }) +
  rect(-148, 2, 296, 9, '#f8c537', { rx: 3 }) +
  waves(18, 9, '#f0cdb6') +
  waves(34, 9, '#dca38a');
/**
 * The roll lies on its side with the cut end at the left, around x = -74. The browned spots are
 * centred at x = 20, and the cut end is drawn after them, so it covers those that stray there. The
 * filling comes last.
 */
export const burritoHalf: DishPart = (luck) =>
  rect(-86, -50, 190, 124, '#000', { rx: 46, opacity: '.2' }) +
  rect(-94, -60, 190, 122, '#e9cd98', { rx: 46 }) +
  scatteredCopies(12, 56, smallOval('#c4915a', 9, 5), 20, 0)(luck) +
  ellipse(-74, 0, 40, 60, '#d8b377') +
  ellipse(-74, 0, 33, 52, '#fbf5e3') +
  scatteredCopies(
    16,
    34,
    (chance) => circle(0, 0, 8, chance.pick(['#4b2a1f', '#d8412f', '#69a84a', '#f0c33c'])),
    -74,
    0,
  )(luck);
/**
 * The green circle is 10 units larger than the bun above it, so only a rim of it shows.
 */
export const bun: DishPart = (luck) =>
  circle(8, 12, 150, '#000', { opacity: '.2' }) +
  circle(0, 0, 158, '#5c9a41') +
  circle(0, 0, 148, '#c8782f') +
  circle(-18, -20, 116, '#dc9445') +
  scatteredCopies(60, 120, smallOval('#fbeccb', 7))(luck);
/**
 * Sauce shows as a ring of 8 units between the cheese and the crust. Four lines through the middle
 * make eight slices; they are drawn last, so that the cuts also run through the toppings.
 */
export const pizza: DishPart = (luck) =>
  circle(8, 12, 188, '#000', { opacity: '.2' }) +
  circle(0, 0, 190, '#c98a45') +
  circle(0, 0, 170, '#c23b27') +
  circle(0, 0, 162, '#f0b545') +
  scatteredCopies(13, 138, (chance) => ellipse(0, 0, chance.between(24, 36), 24, '#fff3d6'))(luck) +
  scatteredCopies(11, 136, roundSlice([24, '#b92f22'], [18, '#e0583f'], [6, '#f3b07a']))(luck) +
  [0, 45, 90, 135]
    .map((turn) => line('M-188 0H188', '#8f5522', 3, { transform: `rotate(${turn})`, opacity: '.55' }))
    .join('');

// Small plates

export const maki =
  (filling: string): DishPart =>
  () =>
    circle(5, 7, 41, '#000', { opacity: '.18' }) +
    circle(0, 0, 41, '#1c2a26') +
    circle(0, 0, 34, '#f7f4ea') +
    circle(0, 0, 15, filling) +
    circle(-4, -4, 6, mixColors(filling, '#ffffff', 0.4));
export const nigiri: DishPart = (luck) =>
  rect(-60, -27, 126, 66, '#000', { rx: 30, opacity: '.16' }) +
  rect(-64, -33, 126, 66, '#f7f4ea', { rx: 30 }) +
  at(0, -3, salmonStrip, 0, 1.14)(luck);
/**
 * Of the 20 places in 4 columns and 5 rows, the filter drops three at the top right: (2, 0), (3,
 * 0) and (3, 1). One loose square is then drawn near that corner.
 */
export const chocolate: DishPart = () =>
  [0, 1, 2, 3]
    .flatMap((x) => [0, 1, 2, 3, 4].map((y) => [x, y] as const))
    // A piece is broken off, and lies beside the bar.
    .filter(([x, y]) => !(x > 1 && y === 0) && !(x === 3 && y === 1))
    .map(([x, y]) => group({ transform: `translate(${x * 64 - 124} ${y * 64 - 124})` }, square))
    .join('') + group({ transform: 'translate(86 -136) rotate(24)' }, square);
/**
 * Plain text, made once when the module loads. `chocolate` can refer to it from above because it
 * reads it only when called; code that runs during loading would have to come after this line.
 */
const square =
  rect(-27, -25, 64, 64, '#000', { opacity: '.2' }) +
  rect(-32, -32, 64, 64, '#3a1f14') +
  rect(-24, -24, 48, 48, '#552f1f', { rx: 4 }) +
  line('M-21 21V-21H21', '#82513a', 4);
/**
 * Belongs after the carrot sticks in the list of parts: they reach in to 86 units from the middle,
 * and this dish of radius 94 covers their inner ends.
 */
export const hummus: DishPart = (luck) =>
  circle(4, 8, 96, '#000', { opacity: '.2' }) +
  circle(0, 0, 94, '#f7f4ec') +
  circle(0, 0, 82, '#dfc184') +
  spoonSwirl('#f0dcae', 0.8)(luck) +
  ellipse(4, 0, 20, 14, '#c99a1e', { opacity: '.8' }) +
  scatteredCopies(16, 60, smallOval('#b5462a', 3, 2))(luck);
export const cake: DishPart = () =>
  circle(6, 9, 120, '#000', { opacity: '.2' }) + circle(0, 0, 120, '#4d2a1b') + circle(0, 0, 104, '#6d412d');
/**
 * The handle is drawn first and starts at x = 70, inside the cup's radius of 90, so the cup hides
 * where it begins.
 */
export const mug =
  (drink: string): DishPart =>
  () =>
    rect(70, -16, 66, 34, '#f4f2ec', { rx: 16 }) +
    circle(5, 8, 92, '#000', { opacity: '.2' }) +
    circle(0, 0, 90, '#f4f2ec') +
    circle(0, 0, 76, drink);
/**
 * The smaller heart has the colour that the banana bread entry passes to `mug`, so there only a
 * pale outline of foam remains. Change the two together.
 */
export const foamHeart: DishPart = () =>
  path('M0 74C-96 10 -60 -74 0 -34C60 -74 96 10 0 74Z', '#f3e2c6') +
  path('M0 46C-56 6 -36 -46 0 -18C36 -46 56 6 0 46Z', '#a8713f');
