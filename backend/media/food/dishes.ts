/*
 * Turns the name of a meal into a vessel and a list of parts to draw in it. The name is tested
 * against a table of patterns from top to bottom, the first match wins, and a salad stands in when
 * nothing matches. Each part is a function that still waits for a random source, so the table is
 * built once as the module loads, and its parts draw only when a caller hands them that source.
 * Order matters twice: entries are tried in sequence, and within an entry later parts are painted
 * over earlier ones.
 */
import { circle, ellipse } from '../../drawing/svg';
import {
  almond,
  appleSlice,
  at,
  avocadoHalf,
  avocadoSlice,
  banana,
  blueberry,
  broccoli,
  brownedCube,
  carrot,
  carrotStick,
  cucumber,
  type DishPart,
  granola,
  ice,
  leaf,
  lemon,
  pepper,
  potato,
  raspberry,
  row,
  scatteredCopies,
  smallOval,
  tomato,
  wholeBanana,
} from './ingredients';
import * as portions from './portions';

const { liquidSurface, rice, spoonSwirl } = portions;

/**
 * `mealPicture` looks up a scale for each of these, so a new vessel needs an entry there.
 * `vesselAround` has a branch of its own for 'board' and 'cup' and lets the other two share one,
 * where a new kind would come out looking like a bowl.
 */
export type Vessel = 'plate' | 'bowl' | 'board' | 'cup';
interface Dish {
  vessel: Vessel;
  /**
   * Painted in this order, in coordinates around the middle (0, 0); the caller scales them to the
   * vessel. A liquid surface or a bed of rice has to come before the pieces that lie on it, or it
   * would hide them.
   */
  parts: readonly DishPart[];
}

/**
 * Green flecks of 20 by 9 units, because `smallOval` takes half lengths. `radius` limits where
 * their middles fall, so a fleck can stick out a little further.
 */
const herbs = (count: number, radius: number) => scatteredCopies(count, radius, smallOval('#4f8f3a', 10, 4.5));
/**
 * Five slices with their middles at x = -48, -24, 0, 24 and 48. `row` also sets each one 4 units
 * lower and 3 degrees further round than the one before.
 */
const avocado = row(5, 24, avocadoSlice);
/** Sticks around a dip, like rays. */
const rays =
  (count: number, stick: DishPart): DishPart =>
  (luck) =>
    Array.from({ length: count }, (_, i) => {
      // Radians for cos and sin, while `at` takes degrees, so the same fraction of a turn is
      // worked out twice. With 18 sticks, stick 3 is a sixth of the way round: it lands at (67,
      // 116) and is turned by 60 degrees, which makes it point away from the middle.
      const angle = (i / count) * Math.PI * 2;
      return at(Math.round(Math.cos(angle) * 134), Math.round(Math.sin(angle) * 134), stick, (i / count) * 360)(luck);
    }).join('');

/** Whole dishes come before their ingredients: a "turkey sandwich" is a sandwich, and "banana bread" is not a banana. */
const dishes: readonly (readonly [words: RegExp, vessel: Vessel, ...parts: DishPart[]])[] = [
  [/burger/, 'board', portions.bun],
  [/pizza/, 'board', portions.pizza],
  [
    /sushi|maki/,
    'board',
    ...[-132, -44, 44, 132].map((x, i) => at(x, -108, portions.maki(i % 2 ? '#8fbf52' : '#ee7f55'))),
    ...[-132, -44, 44, 132].map((x, i) => at(x, -14, portions.maki(i % 2 ? '#ee7f55' : '#8fbf52'))),
    at(-104, 102, portions.nigiri, 78),
    at(-12, 102, portions.nigiri, 78),
    at(80, 102, portions.nigiri, 78),
    at(152, 86, () => circle(0, 0, 20, '#9dc65a')),
  ],
  [/burrito|wrap/, 'board', at(-10, -92, portions.burritoHalf, -6, 1.4), at(10, 92, portions.burritoHalf, 8, 1.4)],
  [
    /banana.bread/,
    'board',
    at(-92, -76, portions.mug('#a8713f')),
    at(-92, -76, portions.foamHeart, 0, 0.7),
    at(80, 76, portions.bananaBread, 12, 0.8),
    at(80, 80, scatteredCopies(5, 62, banana)),
  ],
  [
    /avocado.toast/,
    'plate',
    portions.toast,
    portions.spreadOnBread('#a9c558'),
    at(0, 4, portions.friedEgg, 0, 1.25),
    scatteredCopies(18, 92, smallOval('#b3392b', 3.4, 3)),
  ],
  [
    /scrambled/,
    'plate',
    at(24, -6, portions.toast),
    at(24, -4, portions.scrambledEggs, 0, 1.12),
    at(24, -4, scatteredCopies(14, 84, smallOval('#4f8f3a', 7, 3))),
    scatteredCopies(4, 34, tomato, -146, 66),
  ],
  [/sandwich|bagel|toast/, 'board', at(-8, -92, portions.sandwichHalf, -3), at(10, 92, portions.sandwichHalf, 2)],
  [
    /omelet|egg|brunch/,
    'plate',
    scatteredCopies(12, 70, leaf, -80, 50),
    at(-50, -60, portions.friedEgg),
    at(62, -20, portions.friedEgg),
    scatteredCopies(5, 40, tomato, 50, 90),
  ],
  [
    /granola|muesli|cereal/,
    'bowl',
    liquidSurface('#fbf8f1'),
    scatteredCopies(46, 92, granola, -62, -20),
    scatteredCopies(16, 66, blueberry, 80, 40),
  ],
  [
    /oat|porridge/,
    'bowl',
    liquidSurface('#e2cfa6'),
    scatteredCopies(90, 168, smallOval('#f2e5c6', 10, 6)),
    scatteredCopies(26, 96, blueberry, 20, 10),
  ],
  [
    /yog|skyr|chia/,
    'bowl',
    liquidSurface('#fbf8f1'),
    at(-60, -56, spoonSwirl('#e9e3d4')),
    scatteredCopies(20, 84, blueberry, 46, 36),
    scatteredCopies(8, 78, raspberry, 40, 40),
  ],
  [
    /smoothie|shake/,
    'cup',
    liquidSurface('#f1dda2', 140),
    spoonSwirl('#fbf0cc', 1.1),
    at(-34, 40, banana, 0, 1.7),
    at(34, 52, banana, 40, 1.7),
    scatteredCopies(4, 26, blueberry, 20, -40),
  ],
  [
    /lemon|water/,
    'cup',
    liquidSurface('#cfe6ea', 140),
    scatteredCopies(3, 80, ice),
    at(-36, 30, lemon, 20, 1.25),
    at(60, -30, lemon, 70),
  ],
  [/matcha|green.tea/, 'cup', liquidSurface('#9cbf5a', 140), liquidSurface('#b8d57e', 96)],
  [
    /coffee|latte|espresso|cappuccino|tea(?!k)/,
    'cup',
    liquidSurface('#8a5a34', 140),
    at(0, 0, portions.foamHeart, 0, 1.2),
  ],
  [
    /curry/,
    'bowl',
    liquidSurface('#d9822b'),
    at(-84, 0, rice(92, 132)),
    scatteredCopies(9, 84, portions.chickenChunk, 78, 0),
    scatteredCopies(7, 90, pepper, 80, 0),
    herbs(16, 120),
  ],
  [
    /lentil|soup|dal|stew|chili/,
    'bowl',
    liquidSurface('#b9742c'),
    scatteredCopies(120, 168, smallOval('#8d5420', 8, 6)),
    scatteredCopies(60, 160, smallOval('#d79b4b', 8, 6)),
    scatteredCopies(9, 140, carrot),
    scatteredCopies(5, 110, leaf),
    spoonSwirl('#fbf5e6', 0.8),
  ],
  [
    /pasta|spaghetti|noodle/,
    'plate',
    portions.noodles,
    () => ellipse(0, 0, 92, 82, '#c23b22') + ellipse(-8, -8, 72, 60, '#dc5433'),
    scatteredCopies(6, 62, tomato),
    scatteredCopies(26, 80, smallOval('#fff3d2', 9, 3)),
    at(6, -8, scatteredCopies(3, 20, leaf)),
  ],
  [
    /salmon.*(rice|bowl)|poke/,
    'bowl',
    rice(176, 176),
    at(-64, -62, portions.salmonStrips),
    at(80, -66, scatteredCopies(7, 46, cucumber)),
    at(70, 66, avocado),
    at(-70, 84, scatteredCopies(12, 52, carrot)),
    scatteredCopies(30, 160, smallOval('#3b3226', 4, 2.4)),
  ],
  [
    /salmon|fish|tuna|cod|trout/,
    'plate',
    scatteredCopies(8, 60, broccoli, 84, -82),
    scatteredCopies(6, 58, potato, -84, -78),
    at(0, 66, portions.salmon, 0, 1.25),
    at(-30, 66, lemon, 0, 0.8),
  ],
  [
    /steak|beef|lamb/,
    'plate',
    scatteredCopies(10, 58, leaf, 92, -74),
    scatteredCopies(8, 66, potato, -74, -76),
    at(10, 72, portions.steak, 0, 1.15),
  ],
  [
    /tofu|stir/,
    'bowl',
    rice(176, 176),
    scatteredCopies(8, 120, broccoli, 30, 10),
    scatteredCopies(14, 124, pepper, 30, 10),
    scatteredCopies(10, 120, carrot, 30, 10),
    scatteredCopies(12, 112, brownedCube(44, '#f0cf92'), 30, 10),
  ],
  [
    /quinoa/,
    'bowl',
    portions.quinoa(176, 176),
    scatteredCopies(9, 66, leaf, -90, -70),
    scatteredCopies(7, 56, tomato, 84, -84),
    at(-64, 68, avocadoHalf, -30),
    at(74, 66, avocadoHalf, 24),
    scatteredCopies(9, 60, almond),
  ],
  [
    /chicken|turkey/,
    'bowl',
    scatteredCopies(26, 150, leaf),
    scatteredCopies(6, 50, tomato, -94, -70),
    scatteredCopies(6, 50, cucumber, 92, -76),
    scatteredCopies(7, 50, pepper, -90, 76),
    at(24, 36, portions.chicken, -12, 1.2),
  ],
  [/chocolate/, 'board', at(4, 6, portions.chocolate)],
  [
    /cake|cookie|dessert/,
    'plate',
    portions.cake,
    scatteredCopies(9, 74, raspberry),
    scatteredCopies(7, 64, blueberry),
    at(60, -60, leaf),
  ],
  [
    /apple/,
    'plate',
    at(-30, -64, row(5, 38, appleSlice)),
    at(-50, 62, row(4, 38, appleSlice)),
    scatteredCopies(12, 48, almond, 116, 66),
  ],
  [/hummus|carrot/, 'plate', rays(18, carrotStick), portions.hummus],
  [/banana/, 'plate', at(0, 10, wholeBanana)],
];

/**
 * Drawn for a name that fits no pattern, such as "salad-bowl", so an unknown meal still gets a
 * picture. The avocado comes last to lie on top of the greens.
 */
const salad: Dish = {
  vessel: 'bowl',
  parts: [
    scatteredCopies(30, 150, leaf),
    scatteredCopies(8, 130, tomato),
    scatteredCopies(8, 130, cucumber),
    scatteredCopies(7, 120, pepper),
    at(0, 10, avocadoHalf, 20),
  ],
};

/** The first dish whose words are in the name of the picture. */
export function dishNamed(name: string): Dish {
  // The patterns are in lower case, hence the conversion. They match anywhere in the name, so
  // "oatmeal" is found by `oat`, and "steak" would count as tea if that pattern didn't refuse a
  // following "k". A dot stands for exactly one character, so "banana_bread" and "banana bread"
  // both fit. When adding an entry, check which earlier patterns could already catch its names:
  // "beef burrito" stops at the burrito and never reaches the beef.
  const found = dishes.find(([words]) => words.test(name.toLowerCase()));
  if (!found) return salad;
  // The pattern has done its work and is skipped. The rest of the entry is gathered into a new
  // array, so a caller can't change the table through it.
  const [, vessel, ...parts] = found;
  return { vessel, parts };
}
