import { circle, ellipse, path, rect } from '../../drawing/svg';
import {
  at,
  avocado,
  banana,
  berry,
  broccoli,
  bun,
  crouton,
  cucumber,
  egg,
  fan,
  leaf,
  many,
  noodles,
  nut,
  type Part,
  pie,
  pool,
  prawn,
  rice,
  salmon,
  sushi,
  toast,
  tomato,
} from './ingredients';

export type Vessel = 'plate' | 'bowl' | 'board' | 'cup';
interface Dish {
  vessel: Vessel;
  parts: readonly Part[];
}

const dishes: readonly (Dish & { words: RegExp })[] = [
  {
    words: /burger|sandwich_bun/,
    vessel: 'board',
    parts: [at(-30, 10, bun), many(16, 60, () => rect(-36, -7, 72, 13, '#f0c04f', { rx: 4 }), 170, 60)],
  },
  { words: /pizza/, vessel: 'board', parts: [pie] },
  { words: /sushi|poke_roll|maki/, vessel: 'board', parts: [sushi] },
  {
    words: /toast|sandwich|bagel|avocado/,
    vessel: 'plate',
    parts: [toast, many(10, 80, avocado), at(0, 10, egg), many(14, 90, () => circle(0, 0, 3, '#b3392b'))],
  },
  {
    words: /omelet|egg|brunch/,
    vessel: 'plate',
    parts: [
      many(14, 70, leaf, -80, 40),
      at(-50, -50, egg),
      at(58, -20, egg),
      many(4, 40, tomato, 60, 90),
      at(-40, 70, many(4, 40, avocado)),
    ],
  },
  {
    words: /oat|porridge|granola|muesli|cereal/,
    vessel: 'bowl',
    parts: [
      pool('#e2cfa6'),
      many(80, 165, () => ellipse(0, 0, 9, 6, '#f0e2c1')),
      many(7, 60, banana, -60, 30),
      many(22, 75, berry, 60, -20),
      many(10, 60, nut, 0, 110),
    ],
  },
  {
    words: /yog|skyr|parfait|acai|chia|berr/,
    vessel: 'bowl',
    parts: [pool('#fbf8f1'), many(30, 90, berry, -40, 20), many(26, 70, nut, 80, -40), many(4, 60, leaf, 10, -90)],
  },
  { words: /matcha|green.tea/, vessel: 'cup', parts: [pool('#9cbf5a', 140), pool('#b8d57e', 96)] },
  {
    words: /coffee|latte|espresso|cappuccino|tea(?!k)/,
    vessel: 'cup',
    parts: [
      pool('#8a5a34', 140),
      () =>
        path('M0 74C-96 10 -60 -74 0 -34C60 -74 96 10 0 74Z', '#f3e2c6') +
        path('M0 46C-56 6 -36 -46 0 -18C36 -46 56 6 0 46Z', '#a8713f'),
    ],
  },
  {
    words: /smoothie|juice|shake/,
    vessel: 'cup',
    parts: [pool('#d95d7f', 140), many(8, 70, berry), many(2, 40, leaf, 60, -60)],
  },
  {
    words: /soup|ramen|pho|curry|chili|dal|stew/,
    vessel: 'bowl',
    parts: [
      pool('#d9822b'),
      many(12, 120, crouton),
      many(12, 130, () => ellipse(0, 0, 12, 5, '#4f8f3a')),
      at(50, -40, egg),
      many(5, 90, prawn, -50, 40),
    ],
  },
  {
    words: /pasta|spaghetti|noodle|pad/,
    vessel: 'plate',
    parts: [noodles('#f0c865'), many(8, 70, tomato), many(8, 80, leaf)],
  },
  {
    words: /salmon|fish|tuna|cod|trout/,
    vessel: 'plate',
    parts: [
      at(-70, -70, rice),
      many(7, 60, broccoli, 90, -70),
      at(10, 66, salmon),
      many(4, 30, () => circle(0, 0, 22, '#f4d13d') + circle(0, 0, 17, '#fbe98a'), -110, 70),
    ],
  },
  {
    words: /steak|beef|lamb/,
    vessel: 'plate',
    parts: [many(18, 80, leaf, -70, -70), many(6, 55, broccoli, 90, -60), at(20, 60, fan('#8c3b2e', 5))],
  },
  {
    words: /chicken|turkey|bowl|quinoa|burrito|taco|rice/,
    vessel: 'bowl',
    parts: [
      many(18, 150, leaf),
      at(-66, -60, rice),
      at(54, 66, fan('#d9a15c', 4)),
      many(5, 44, tomato, 96, -60),
      many(6, 40, avocado, -90, 70),
    ],
  },
  {
    words: /cake|cookie|dessert|chocolate|ice/,
    vessel: 'plate',
    parts: [
      () => circle(6, 9, 120, '#000', { opacity: '.2' }) + circle(0, 0, 120, '#5d3522') + circle(0, 0, 104, '#734530'),
      many(12, 80, berry),
      many(3, 50, leaf, 60, -50),
    ],
  },
  {
    words: /fruit|apple|snack|nut/,
    vessel: 'bowl',
    parts: [pool('#efe6d2'), many(40, 140, nut), many(24, 120, berry), many(7, 110, banana)],
  },
];

const salad: Dish = {
  vessel: 'bowl',
  parts: [
    many(26, 140, leaf),
    many(7, 120, tomato),
    many(7, 120, cucumber),
    many(5, 110, avocado),
    at(-20, 40, egg),
    many(10, 120, nut),
  ],
};

/** The first dish whose words stand in the picture's name. */
export const dishNamed = (name: string): Dish => dishes.find(({ words }) => words.test(name.toLowerCase())) ?? salad;
