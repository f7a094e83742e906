/*
 * Draws a meal seen from above, chosen by the words in its name. A table links word patterns to a
 * vessel and a list of parts; each part is a function that draws itself around (0, 0) and leaves
 * its place, size and turn to the caller. The main function lays the table, sets the vessel on it
 * and adds the parts in order, later ones on top. The random choices all come from one set of dice
 * seeded with the name, so an added or moved draw changes the rest of the picture.
 */
import { circle, ellipse, glow, group, line, mix, n, path, picture, rect, slantedGradient } from '../drawing/svg';
import { type Dice, dice } from '../life/seed';

/** Draws one part of a dish around the middle (0, 0), within about 200 units. */
type Part = (luck: Dice) => string;

/** Places copies of a small thing at random within a circle, farther ones first. */
function scatter(luck: Dice, count: number, radius: number, thing: (luck: Dice) => string, x = 0, y = 0): string {
  return Array.from({ length: count }, () => {
    const angle = luck.between(0, Math.PI * 2);
    // The square root spreads the copies evenly over the area; without it they would crowd in the
    // middle. A draw of 0.25 gives half the radius, and a circle of half the radius has a quarter
    // of the area.
    const distance = Math.sqrt(luck.next()) * radius;
    const turn = luck.between(0, 360);
    // SVG applies the last transform first, so the thing turns around its own middle and is then
    // moved to its place.
    return group(
      {
        transform: `translate(${n(x + Math.cos(angle) * distance)} ${n(y + Math.sin(angle) * distance)}) rotate(${n(turn)})`,
      },
      thing(luck),
    );
  }).join('');
}

/**
 * The shadow is the same outline in black, moved a little down and right. It has to come first to
 * lie beneath the drawing.
 */
const shadowed = (shape: string, drawn: string) =>
  path(shape, '#000', { opacity: '.18', transform: 'translate(5 7)' }) + drawn;

/**
 * The veins are a lighter mix of the leaf's own colour, so they suit whichever green was picked.
 */
const leaf = (luck: Dice) => {
  const color = luck.pick(['#4f8f3a', '#6aa84a', '#86bd5a', '#3c7a36']);
  const d = 'M-46 0C-30 -34 20 -38 46 0C20 34 -30 36 -46 0Z';
  return shadowed(d, path(d, color) + line('M-40 0H36M-14 0l14 -18M-14 0l14 18', mix(color, '#ffffff', 0.35), 2));
};
/**
 * The four seeds are one ellipse, 9 from the middle, turned around the middle to 45, 135, 225 and
 * 315 degrees.
 */
const tomato = () =>
  circle(4, 5, 25, '#000', { opacity: '.18' }) +
  circle(0, 0, 25, '#d8412f') +
  circle(0, 0, 19, '#ef6b4e') +
  [0, 90, 180, 270].map((turn) => ellipse(9, 0, 6, 4, '#f7b27a', { transform: `rotate(${turn + 45})` })).join('');
const cucumber = () =>
  circle(3, 4, 24, '#000', { opacity: '.15' }) +
  circle(0, 0, 24, '#4d8b3f') +
  circle(0, 0, 20, '#cfe8b0') +
  circle(0, 0, 9, '#b5d996');
const avocado = () => {
  const d = 'M-44 12C-36 -28 30 -30 46 8C30 -6 -24 -8 -44 12Z';
  return shadowed(d, path(d, '#4c7a34') + path('M-40 8C-32 -20 28 -22 42 4C28 -8 -24 -8 -40 8Z', '#c9dc82'));
};
const egg = () =>
  ellipse(4, 6, 46, 38, '#000', { opacity: '.16' }) +
  ellipse(0, 0, 46, 38, '#fffdf6') +
  circle(2, -1, 19, '#f6a91c') +
  circle(-4, -7, 6, '#ffd477');
/**
 * Slightly more than half are small and blue, the others larger and red, so one bowl gets a
 * mixture.
 */
const berry = (luck: Dice) =>
  luck.chance(0.55)
    ? circle(3, 4, 13, '#000', { opacity: '.2' }) + circle(0, 0, 13, '#35427a') + circle(-4, -4, 4, '#8d9cd0')
    : circle(3, 4, 17, '#000', { opacity: '.2' }) + circle(0, 0, 17, '#c62f48') + circle(-5, -6, 5, '#ee8796');
const banana = () =>
  circle(3, 4, 22, '#000', { opacity: '.15' }) +
  circle(0, 0, 22, '#f4dd92') +
  circle(0, 0, 17, '#fbeebd') +
  circle(0, 0, 4, '#cfae62');
const nut = () =>
  ellipse(2, 3, 15, 9, '#000', { opacity: '.2' }) + ellipse(0, 0, 15, 9, '#b07a44') + line('M-9 0H9', '#8c5c2e', 1.5);
const grain = () => ellipse(0, 0, 8, 3.4, '#fbf7ea');
/**
 * The stem comes first, so the nine overlapping florets cover its top.
 */
const broccoli = (luck: Dice) =>
  rect(-6, 6, 12, 26, '#8fbf62', { rx: 5 }) +
  Array.from({ length: 9 }, () =>
    circle(
      luck.between(-20, 20),
      luck.between(-18, 8),
      luck.between(9, 14),
      luck.pick(['#2f7034', '#3f8a40', '#54a04b']),
    ),
  ).join('');
/**
 * Takes the colour first and returns the drawing function, so that one shape serves for different
 * kinds of meat.
 */
const slice = (color: string) => () => {
  const d = 'M-58 -16C-30 -30 34 -28 58 -10C60 12 34 22 0 22C-36 22 -60 8 -58 -16Z';
  return shadowed(
    d,
    path(d, color) + line('M-40 -10l70 26M-20 -18l66 24', mix(color, '#3a1f12', 0.35), 4, { opacity: '.6' }),
  );
};
/**
 * The same arc twice: a thick one for the body and a thin pale one on it as the highlight.
 */
const prawn = () => line('M-20 10a22 22 0 1 1 34 8', '#f28b66', 14) + line('M-20 10a22 22 0 1 1 34 8', '#ffc4a6', 4);
const crouton = () =>
  rect(-10, -10, 24, 24, '#000', { rx: 4, opacity: '.15' }) +
  rect(-13, -13, 24, 24, '#d59a4e', { rx: 4 }) +
  rect(-8, -8, 14, 14, '#ebc07e', { rx: 3 });

const salmon: Part = () => {
  const d = 'M-100 -44C-40 -66 70 -58 104 -26C112 10 90 42 40 48C-20 54 -96 42 -108 4C-112 -18 -108 -36 -100 -44Z';
  return shadowed(
    d,
    path(d, '#ee8a5f') +
      line('M-70 -40q14 40 -6 74M-30 -50q16 50 -4 92M14 -52q16 48 0 96M58 -46q12 40 0 80', '#fbc7a6', 7),
  );
};
/**
 * Each slice lies 32 further right and 5 lower than the one before and is turned 3 degrees more.
 * They overlap, with the last on top; five slices go from x -70 to 58.
 */
const fan =
  (color: string, count: number): Part =>
  () =>
    Array.from({ length: count }, (_, i) =>
      group({ transform: `translate(${-70 + i * 32} ${i * 5 - 10}) rotate(${64 + i * 3})` }, slice(color)()),
    ).join('');
const rice: Part = (luck) =>
  ellipse(4, 8, 92, 72, '#000', { opacity: '.14' }) + ellipse(0, 0, 92, 72, '#efe8d4') + scatter(luck, 130, 80, grain);
/**
 * The darker ellipse beneath fills the gaps between the strands, so the plate does not show
 * through.
 */
const noodles =
  (color: string): Part =>
  (luck) =>
    ellipse(0, 0, 150, 140, mix(color, '#7a4a1e', 0.3)) +
    Array.from({ length: 44 }, () => {
      // Each strand is an arc with a radius and a turn of its own, which tangles them. The radius
      // stays at 128 or less to keep the arcs near the ellipse.
      const radius = luck.between(18, 128);
      const turn = luck.between(0, 360);
      return line(
        `M${n(-radius)} 0a${n(radius)} ${n(radius * 0.86)} 0 0 1 ${n(radius * 1.6)} ${n(-radius * 0.45)}`,
        luck.chance(0.5) ? color : mix(color, '#ffffff', 0.25),
        8,
        {
          transform: `rotate(${n(turn)})`,
        },
      );
    }).join('');

/**
 * Moves a finished part as a whole, so a part never needs to know its place in the dish.
 */
const at =
  (x: number, y: number, part: Part): Part =>
  (luck) =>
    group({ transform: `translate(${x} ${y})` }, part(luck));
/**
 * Turns a scattered thing into a part. Nothing is drawn until the dice are passed in, which is why
 * the dish table can be built once and used for different names. Here x and y are the middle of
 * the circle.
 */
const many =
  (count: number, radius: number, thing: (luck: Dice) => string, x = 0, y = 0): Part =>
  (luck) =>
    scatter(luck, count, radius, thing, x, y);
/**
 * A filling with a pale streak of light. The default radius fits the bowl: scaled by 1.19 it is
 * about 212, inside the bowl's inner circle of 222. Cups pass 140, which becomes 165 inside 172.
 */
const pool =
  (color: string, radius = 178): Part =>
  () =>
    circle(0, 0, radius, color) +
    line(
      `M${-radius * 0.7} ${-radius * 0.3}a${radius * 0.8} ${radius * 0.8} 0 0 1 ${radius * 0.9} ${-radius * 0.42}`,
      '#ffffff',
      7,
      { opacity: '.25' },
    );

/**
 * Crust and crumb are the same outline; the crumb is scaled to 0.9, which leaves an even border.
 */
const toast: Part = () => {
  const d = 'M-120 -84C-150 -130 -60 -146 0 -136C60 -146 150 -130 120 -84V104Q120 128 96 128H-96Q-120 128 -120 104Z';
  return shadowed(d, path(d, '#b9743a') + path(d, '#eccb96', { transform: 'scale(.9)' }));
};
const bun: Part = (luck) =>
  circle(8, 12, 150, '#000', { opacity: '.2' }) +
  circle(0, 0, 158, '#5c9a41') +
  circle(0, 0, 148, '#c8782f') +
  circle(-18, -20, 116, '#dc9445') +
  many(70, 120, () => ellipse(0, 0, 7, 4, '#fbeccb'))(luck);
/**
 * Four lines through the middle cut the pizza into eight. They come last so that the cuts run over
 * the toppings too.
 */
const pie: Part = (luck) =>
  circle(8, 12, 182, '#000', { opacity: '.2' }) +
  circle(0, 0, 184, '#c98a45') +
  circle(0, 0, 164, '#c23b27') +
  circle(0, 0, 158, '#f2c14e') +
  many(9, 128, () => circle(0, 0, 27, '#b22d23') + circle(-5, -6, 9, '#d95a45'))(luck) +
  many(12, 134, () => ellipse(0, 0, 18, 9, '#3c7a36'))(luck) +
  [0, 45, 90, 135]
    .map((turn) => line('M-182 0H182', '#9d642c', 3, { transform: `rotate(${turn})`, opacity: '.6' }))
    .join('');
/**
 * Two rows of four rolls. Adding column and row makes the two fillings alternate like a
 * chessboard. No dice are used, so the rolls are the same for each name.
 */
const sushi: Part = () =>
  [-110, -36, 38, 112]
    .map((x, i) =>
      [-62, 62]
        .map((y) =>
          group(
            { transform: `translate(${x} ${y})` },
            circle(5, 7, 35, '#000', { opacity: '.18' }) +
              circle(0, 0, 35, '#1c2a26') +
              circle(0, 0, 29, '#f7f4ea') +
              circle(0, 0, 12, (i + (y > 0 ? 1 : 0)) % 2 ? '#ee7f55' : '#8fbf52'),
          ),
        )
        .join(''),
    )
    .join('');

type Vessel = 'plate' | 'bowl' | 'board' | 'cup';
/**
 * The patterns are tested against the name in lower case, so they must be written in lower case.
 * They must not have the g flag either, as test() would then continue from its last position on
 * the next call.
 */
type Dish = { words: RegExp; vessel: Vessel; parts: readonly Part[] };

/**
 * Kept apart because it serves both the salad at the end of the table and the fallback for a name
 * that matches nothing.
 */
const greens = many(26, 140, leaf);

/** The first dish whose words stand in the picture's name; the last one takes every other name. */
const dishes: readonly Dish[] = [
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
  {
    words: /./,
    vessel: 'bowl',
    parts: [
      greens,
      many(7, 120, tomato),
      many(7, 120, cucumber),
      many(5, 110, avocado),
      at(-20, 40, egg),
      many(10, 120, nut),
    ],
  },
];

/**
 * Pairs of a light and a dark shade for the two ends of the table's gradient.
 */
const tables = [
  ['#c9a27a', '#a87d55'],
  ['#4b535c', '#2c333b'],
  ['#dcd6cb', '#b9b1a3'],
  ['#7a5a43', '#553b2a'],
  ['#37474f', '#1f2b31'],
] as const;

/**
 * Works in the coordinates of the whole picture, around (400, 400), unlike the parts. The shadow
 * refers to a gradient by its id, so the result has to be placed in a picture that defines
 * "shadow".
 */
function vesselAround(kind: Vessel, color: string): string {
  const shadow = (radius: number) => circle(430, 446, radius + 14, 'url(#shadow)');
  if (kind === 'board') {
    return (
      rect(118, 128, 600, 580, '#000', { rx: 60, opacity: '.25' }) +
      rect(100, 106, 600, 580, '#b98a58', { rx: 60 }) +
      rect(112, 118, 576, 556, '#c99a66', { rx: 52 })
    );
  }
  // Saucer, cup, handle, inside: the handle starts at x 560, and the inside, which reaches 572, is
  // painted after it and covers its end.
  if (kind === 'cup') {
    return (
      shadow(270) +
      circle(400, 400, 262, mix(color, '#9aa4ac', 0.16)) +
      circle(400, 400, 214, color) +
      rect(560, 372, 130, 56, color, { rx: 28 }) +
      circle(400, 400, 172, mix(color, '#8a939b', 0.25))
    );
  }
  // A bowl gets a smaller and darker inner circle than a plate, which makes it look deeper.
  const rim = kind === 'plate' ? 250 : 222;
  return (
    shadow(310) +
    circle(400, 400, 304, color) +
    circle(400, 400, 296, mix(color, '#ffffff', 0.4)) +
    circle(400, 400, rim, mix(color, '#77818a', kind === 'plate' ? 0.1 : 0.3))
  );
}

/** A meal seen from above. The words of its name ("chicken_bowl", "oatmeal") choose what is on the plate. */
export function food(name: string): string {
  // The seed keeps the case of the name while the search for a dish ignores it.
  const luck = dice(`food ${name}`);
  const words = name.toLowerCase();
  // The first match counts: "chicken_soup" is a soup, because that row stands before the chicken.
  // In the row for coffee, "tea" must not be followed by "k", or a steak would be served in a cup.
  // The fallback is for an empty name, which even the last pattern does not match.
  const dish = dishes.find((candidate) => candidate.words.test(words)) ?? { vessel: 'bowl', parts: [greens] };
  const [light, dark] = luck.pick(tables);
  // The gaps between six planks, 140 apart. They are enlarged by 1.3 below, to run from about x
  // -120 to 920, so their ends stay out of sight when the table is turned by up to 14 degrees.
  const planks = Array.from({ length: 6 }, (_, i) => rect(0, i * 140 - 20, 800, 3, '#000', { opacity: '.12' })).join(
    '',
  );
  // Brings parts drawn within about 200 units to the size of each vessel; on a plate they reach
  // about 268 of its 304.
  const size = { plate: 1.34, bowl: 1.19, cup: 1.18, board: 1.42 }[dish.vessel];
  // Arguments are evaluated in order, so the dice give the turn of the planks, the colour of the
  // vessel, the turn of the dish and then the parts. Food on a board has a fixed tilt of -8 and
  // uses no draw for it. The warm light comes last and falls on everything.
  return picture(
    800,
    800,
    slantedGradient('table', [0, light], [1, dark]),
    glow('shadow', [0.78, '#000000', 0.42], [1, '#000000', 0]),
    glow('light', [0, '#fff6de', 0.35], [1, '#fff6de', 0]),
    rect(0, 0, 800, 800, 'url(#table)'),
    group({ transform: `rotate(${n(luck.between(-14, 14))} 400 400) scale(1.3) translate(-92 -92)` }, planks),
    group(
      { transform: 'translate(400 400) scale(1.18) translate(-400 -400)' },
      vesselAround(dish.vessel, luck.pick(['#f4f2ec', '#e7ecee', '#dfe5e1', '#3d4a54'])),
      group(
        {
          transform: `translate(400 400) rotate(${dish.vessel === 'board' ? -8 : n(luck.between(-40, 40))}) scale(${size})`,
        },
        ...dish.parts.map((part) => part(luck)),
      ),
    ),
    circle(180, 120, 520, 'url(#light)'),
  );
}
