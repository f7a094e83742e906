/*
 * Draws flat portraits as SVG strings: a person derived from a name, a neutral figure and an orb.
 * `portrait` seeds a random source with the name and takes skin, hair, clothes, background and
 * extras from it one after another, so the order of these draws is part of each person's looks.
 * The features are fixed paths on a sheet of 400 by 400 and fit only that one head.
 */
import { circle, ellipse, glow, line, mixColors, path, rect, slantedGradient, svgDocument } from '../drawing/svg';
import { seededRandom } from '../life/seed';

/**
 * Ordered from light to dark. `portrait` relies on the position, so a new tone must be put in its
 * place in this order.
 */
const skins = ['#f3cfb3', '#e8b58f', '#d39a70', '#b87b52', '#8d5a3b', '#6b4129'] as const;
const hairs = ['#1d1a1e', '#2f2320', '#5a3a26', '#8a5a32', '#c08a4a', '#7d7f86'] as const;
/**
 * For the three darker skins. The lighter ones choose from `hairs`.
 */
const darkHairs = ['#1d1a1e', '#2f2320', '#3b2a24'] as const;
const clothes = ['#274c77', '#3f6c51', '#8c3b4a', '#2d3142', '#c8553d', '#5b5f97', '#e0dfd5', '#1f7a8c'] as const;
/**
 * Each pair holds the start and the end of the background gradient.
 */
const grounds = [
  ['#7fb7dd', '#35618e'],
  ['#f2b880', '#c8675a'],
  ['#9bd1b5', '#3d7f79'],
  ['#c9b6e4', '#6c5b9e'],
  ['#f6d08a', '#d98c4a'],
  ['#a9b9c6', '#4f6475'],
] as const;

/** A haircut, as SVG paths that fit the head in `portrait`. `back` is drawn behind the head, and `front` over it. */
type Hair = { back?: string; front: string };

/**
 * These cuts have no `back`, so nothing is painted behind the head for them.
 */
const short: readonly [Hair, ...Hair[]] = [
  {
    front:
      'M127 172C118 96 162 74 206 76C256 78 284 112 273 174C268 150 258 138 246 130C214 140 168 138 148 128C136 138 130 152 127 172Z',
  },
  {
    front:
      'M128 166C112 110 150 66 202 70C262 70 290 110 272 168C266 142 256 128 240 122C222 110 176 110 158 124C142 134 134 146 128 166Z',
  },
  {
    front:
      'M126 176C120 120 140 84 176 78C196 60 262 68 276 112C282 136 276 160 274 174C268 156 262 142 252 136C228 142 190 128 172 112C160 130 136 142 126 176Z',
  },
];

/**
 * The third `back` is a bun above the head. Its arc ends 1 to the left of its start, because an
 * SVG arc with equal ends draws nothing.
 */
const long: readonly [Hair, ...Hair[]] = [
  {
    back: 'M116 180C104 92 156 64 202 66C252 66 300 96 286 184C284 226 296 262 300 296H102C108 258 118 220 116 180Z',
    front:
      'M126 178C122 112 160 82 196 84C190 108 160 128 146 140C134 152 130 162 126 178ZM196 84C248 82 280 116 274 180C270 150 250 132 228 122C212 112 200 100 196 84Z',
  },
  {
    back: 'M118 176C108 98 152 62 200 62C250 62 292 98 282 176C284 204 280 232 262 244H138C120 232 116 204 118 176Z',
    front: 'M126 172C124 110 164 80 210 82C250 86 280 112 274 176C268 148 256 134 244 130C208 138 160 136 126 172Z',
  },
  {
    back: 'M200 30a34 34 0 1 1 -1 0Z',
    front: 'M126 170C118 104 156 74 200 74C246 74 284 104 274 170C264 136 244 114 200 114C156 114 136 136 126 170Z',
  },
];

/** Draws a head and shoulders. The same name always results in the same person. */
export function portrait(name: string): string {
  const luck = seededRandom(`portrait ${name}`);
  // Markers in the name come first, and chance decides only when there are none. "female" also
  // contains "male", but the first test has already matched by then. `_f` must end a word, so
  // "coach_f" matches and "coach_f2" doesn't.
  const woman = /_f\b|woman|female/.test(name) || (!/_m\b|\bman|male/.test(name) && luck.chance(0.5));
  const skin = luck.pick(skins);
  // A darker skin tone for neck, ears and nose, which sets them off from the face.
  const shade = mixColors(skin, '#5a2a1c', 0.22);
  // "#b87b52" is at position 3, so it gets a colour from `darkHairs`, while "#d39a70" at position
  // 2 can get any from `hairs`.
  const hair = luck.pick(skins.indexOf(skin) < 3 ? hairs : darkHairs);
  const shirt = luck.pick(clothes);
  const [light, dark] = luck.pick(grounds);
  const cut = luck.pick(woman ? long : short);
  // For a woman the chance is not drawn at all, so the glasses then depend on the draw that would
  // have decided the beard.
  const beard = !woman && luck.chance(0.4);
  const glasses = luck.chance(0.22);
  // The order makes the layers: back hair, clothes, neck and ears, face, beard, front hair, then
  // the features. The beard must come before the mouth, which would otherwise vanish under it and
  // turns light to stand out. The glasses come last, over the eyes.
  return svgDocument(
    400,
    400,
    slantedGradient('ground', [0, light], [1, dark]),
    glow('halo', [0, '#ffffff', 0.35], [1, '#ffffff', 0]),
    rect(0, 0, 400, 400, 'url(#ground)'),
    circle(200, 170, 190, 'url(#halo)'),
    cut.back ? path(cut.back, mixColors(hair, '#000000', 0.18)) : '',
    path('M34 400C42 318 96 292 158 282H242C304 292 358 318 366 400Z', shirt),
    path('M160 280C172 318 228 318 240 280L234 268H166Z', mixColors(shirt, '#000000', 0.22)),
    path('M168 226V276C176 304 224 304 232 276V226Z', shade),
    ellipse(130, 182, 12, 18, shade),
    ellipse(270, 182, 12, 18, shade),
    path('M130 164C130 112 160 92 200 92S270 112 270 164C270 218 236 254 200 254S130 218 130 164Z', skin),
    beard
      ? path(
          'M130 170C132 226 166 264 200 264S268 226 270 170C262 200 240 208 222 204C210 198 190 198 178 204C160 208 138 200 130 170Z',
          hair,
          {
            opacity: '.9',
          },
        )
      : '',
    path(cut.front, hair),
    line('M158 156q12 -8 24 -1M218 155q12 -7 24 1', mixColors(hair, skin, 0.15), 5),
    circle(171, 175, 5, '#2a1d1a') + circle(229, 175, 5, '#2a1d1a'),
    line('M199 180q-6 16 3 17', shade, 4),
    line('M181 218q19 15 38 0', beard ? '#f6e6df' : '#a84a44', 5),
    glasses
      ? line(
          'M150 176a20 18 0 1 0 40 0a20 18 0 1 0 -40 0M210 176a20 18 0 1 0 40 0a20 18 0 1 0 -40 0M190 173q10 -6 20 0',
          '#22303c',
          4,
        )
      : '',
  );
}

/** The picture for a user without a photo. */
export const defaultPortrait = () =>
  svgDocument(
    400,
    400,
    slantedGradient('ground', [0, '#7e9bb0'], [1, '#3f5c73']),
    rect(0, 0, 400, 400, 'url(#ground)'),
    circle(200, 158, 66, '#dbe8f1'),
    path('M70 400C76 306 132 254 200 254S324 306 330 400Z', '#dbe8f1'),
  );

/** The automated coach: a calm orb with orbits, no face. */
export const aiCoachPortrait = () =>
  svgDocument(
    400,
    400,
    glow('orb', [0, '#e9fbff'], [0.3, '#6fd6ff'], [0.75, '#1769d8'], [1, '#0b2a6b']),
    glow('halo', [0, '#29befc', 0.55], [1, '#29befc', 0]),
    rect(0, 0, 400, 400, '#070e18'),
    circle(200, 200, 190, 'url(#halo)'),
    [0, 60, 120]
      .map(
        (turn) =>
          `<ellipse cx="200" cy="200" rx="150" ry="54" fill="none" stroke="#91c9e6" stroke-width="5" opacity=".65" transform="rotate(${turn} 200 200)"/>`,
      )
      .join(''),
    circle(200, 200, 62, 'url(#orb)'),
    circle(350, 200, 10, '#fff') + circle(125, 70, 8, '#91c9e6') + circle(125, 330, 7, '#29befc'),
  );
