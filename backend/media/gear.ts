/*
 * Turns a file name into an SVG picture of a workout, and also draws the one fixed picture of a
 * scale. The first number in the name selects colour, background and pose by remainder, so a name
 * keeps its picture without any stored state. Gear and figures are strings of shapes drawn around
 * the point (0, 0). `workoutPicture` picks one of them, then moves and scales it onto the finished
 * background.
 */
import {
  circle,
  ellipse,
  glow,
  group,
  line,
  mixColors,
  path,
  rect,
  slantedGradient,
  svgDocument,
} from '../drawing/svg';

/** `dumbbell`, `kettlebell` and `barbell` each draw a piece of gear around the point (0, 0). */
const dumbbell = (color: string) =>
  rect(-110, -13, 220, 26, '#c9d3da', { rx: 13 }) +
  [-1, 1]
    .map(
      (side) =>
        rect(side * 150 - 26, -92, 52, 184, mixColors(color, '#000000', 0.35), { rx: 18 }) +
        rect(side * 192 - 22, -72, 44, 144, color, { rx: 16 }) +
        rect(side * 150 - 26, -92, 16, 184, '#ffffff', { rx: 8, opacity: '.16' }),
    )
    .join('');

/**
 * The handle comes first so that the ball covers its two open ends. The lighter circle sits a
 * little up and to the left inside the darker one, which leaves a shaded rim at the lower right.
 */
const kettlebell = (color: string) =>
  line('M-62 -40C-96 -170 96 -170 62 -40', '#c9d3da', 34) +
  circle(0, 56, 122, mixColors(color, '#000000', 0.25)) +
  circle(-10, 46, 104, color) +
  ellipse(-44, 10, 30, 20, '#ffffff', { opacity: '.25', transform: 'rotate(-30 -44 10)' });

/**
 * Subtracting half of its width centres each plate on its distance, so the two sides mirror each
 * other: 232 with width 30 covers 217 to 247 on the right and -247 to -217 on the left.
 */
const barbell = (color: string) =>
  rect(-330, -8, 660, 16, '#c9d3da', { rx: 8 }) +
  [-1, 1]
    .map(
      (side) =>
        rect(side * 232 - 15, -150, 30, 300, mixColors(color, '#000000', 0.3), { rx: 12 }) +
        rect(side * 196 - 13, -128, 26, 256, color, { rx: 11 }) +
        rect(side * 264 - 10, -84, 20, 168, '#8fa1ad', { rx: 8 }),
    )
    .join('');

/**
 * `limbs` and `back` are SVG path data in the same coordinates as `head`, which is the centre of
 * the head.
 */
export type StickFigurePose = { head: readonly [number, number]; limbs: string; back: string };

/** Stick figures. `back` contains the limbs behind the body, which are drawn in a darker tone. */
const poses: readonly StickFigurePose[] = [
  // push-up
  { head: [206, -58], limbs: 'M-250 92L-60 34L150 -24M150 -24L168 96', back: 'M150 -24L118 96M-250 92L-232 104' },
  // lunge
  {
    head: [20, -226],
    limbs: 'M10 -160L0 -10L110 40L104 168M10 -150L60 -60L20 0',
    back: 'M0 -10L-90 80L-190 168M10 -150L-50 -70L-10 -10',
  },
  // squat
  { head: [70, -190], limbs: 'M44 -130L-50 20L90 40L50 168M44 -120L180 -100', back: 'M-50 20L60 60L20 168' },
  // balance
  {
    head: [-6, -222],
    limbs: 'M0 -156L0 0L8 170M0 -146L-70 -236L0 -290',
    back: 'M0 0L84 50L8 66M0 -146L70 -236L0 -290',
  },
];

/**
 * Later shapes cover earlier ones, so the back limbs must come first.
 */
export const stickFigure = (pose: StickFigurePose, color: string) =>
  line(pose.back, mixColors(color, '#0b1722', 0.45), 34) +
  line(pose.limbs, color, 38) +
  circle(pose.head[0], pose.head[1], 38, color);

/**
 * Picked by the same number as `tones`. Both lists have four entries, so the pairs are fixed; a
 * different length in one list would mix them anew.
 */
const grounds = [
  ['#2b4a63', '#0b1722'],
  ['#5d3a4c', '#170e1a'],
  ['#2f5a50', '#0a1a1a'],
  ['#5a4630', '#17100b'],
] as const;
const tones = ['#29befc', '#ff9f43', '#3ddc84', '#f5d547'] as const;

/**
 * Kept out of `poses` because the name selects it, not the number.
 */
const running: StickFigurePose = {
  head: [78, -214],
  limbs: 'M48 -150L-10 -6L84 60L40 150M48 -140L112 -66L176 -110',
  back: 'M-10 -6L-70 90L-190 70M48 -140L-40 -128L-70 -50',
};

/** Draws what belongs to a name such as "dumbbells_1", "gym_background_f", "bodyweight_3" or "core". */
export function workoutPicture(name: string): string {
  // A name without digits counts as 0, so "core" gets the first tone, the first background and the
  // push-up.
  const number = Number(/\d+/.exec(name)?.[0] ?? 0);
  const color = tones[number % tones.length] ?? tones[0];
  const [light, dark] = grounds[number % grounds.length] ?? grounds[0];
  // Must agree with the prefixes tested for `thing`, because it decides the position and scale
  // below.
  const isFigure = !/^(dumbbell|gym)/.test(name);
  // An odd number gives the barbell and an even one the kettlebell, so "gym_background_f" shows
  // the kettlebell. The barbell is reduced to .86 because gear is enlarged by 1.3 below: its half
  // length of 330 becomes about 369, which fits into the 450 beside the centre.
  const thing = name.startsWith('dumbbell')
    ? group({ transform: 'rotate(-18)' }, dumbbell(color))
    : name.startsWith('gym')
      ? number % 2
        ? group({ transform: 'rotate(-8) scale(.86)' }, barbell(color))
        : kettlebell(color)
      : stickFigure(name.startsWith('run') ? running : (poses[number % poses.length] ?? running), '#e8f1f6');
  // The ids `ground` and `lamp` must match the `url(#...)` fills. The shadow at 556 fits the
  // figures: feet at 168 in a pose land at 390 + 168 = 558.
  return svgDocument(
    900,
    700,
    slantedGradient('ground', [0, light], [1, dark]),
    glow('lamp', [0, color, 0.5], [1, color, 0]),
    rect(0, 0, 900, 700, 'url(#ground)'),
    path('M560 0L900 0L900 330L300 700H40Z', '#ffffff', { opacity: '.05' }),
    ellipse(450, 350, 430, 330, 'url(#lamp)'),
    ellipse(450, 556, 320, 30, '#000', { opacity: '.35' }),
    group({ transform: `translate(450 ${isFigure ? 390 : 350}) scale(${isFigure ? 1 : 1.3})` }, thing),
  );
}

/** Served for every product of the store, because the app shows only one of them: a bathroom scale. */
export const bathroomScale = (): string =>
  svgDocument(
    870,
    600,
    slantedGradient('ground', [0, '#14273a'], [1, '#060c14']),
    glow('lamp', [0, '#ff9f43', 0.3], [1, '#ff9f43', 0]),
    rect(0, 0, 870, 600, 'url(#ground)'),
    ellipse(435, 300, 420, 300, 'url(#lamp)'),
    rect(225, 90, 420, 420, '#e8f1f6', { rx: 64 }),
    rect(270, 270, 130, 195, '#c9d3da', { rx: 40 }),
    rect(470, 270, 130, 195, '#c9d3da', { rx: 40 }),
    circle(435, 185, 62, '#14273a'),
    line('M435 210L460 152', '#ff9f43', 9),
    circle(435, 210, 11, '#ff9f43'),
  );
