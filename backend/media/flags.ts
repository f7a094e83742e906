/*
 * Draws country flags as SVG pictures of 300 by 200. Flags made of plain stripes are kept as short
 * texts that one function expands, and the others have a drawing function each, often built from
 * shared pieces such as a star, a cross or the stripes again. These pieces return bare shapes, so
 * they can be joined and layered; the document is put around them at the very end.
 */
import { circle, line, path, polygon, rect, svgDocument, tag } from '../drawing/svg';

/**
 * Many drawings below have coordinates written out for 300 by 200, so changing these two numbers
 * alone would pull the flags apart.
 */
const WIDTH = 300;
const HEIGHT = 200;

/** Flags that consist of stripes, one below the other ("h") or side by side ("v"). "*2" makes a stripe twice as wide. */
const bands: Record<string, string> = {
  AM: 'h d90012 0033a0 f2a800',
  AT: 'h ed2939 ffffff ed2939',
  BE: 'v 111111 fae042 ed2939',
  BG: 'h ffffff 00966e d62612',
  BO: 'h d52b1e f9e300 007934',
  CI: 'v f77f00 ffffff 009e60',
  CO: 'h fcd116*2 003893 ce1126',
  DE: 'h 111111 dd0000 ffce00',
  EE: 'h 0072ce 111111 ffffff',
  ES: 'h aa151b f1bf00*2 aa151b',
  FR: 'v 0055a4 ffffff ef4135',
  GA: 'h 009e60 fcd116 3a75c4',
  GN: 'v ce1126 fcd116 009460',
  HU: 'h ce2939 ffffff 477050',
  ID: 'h ce1126 ffffff',
  IE: 'v 169b62 ffffff ff883e',
  IT: 'v 009246 ffffff ce2b37',
  LT: 'h fdb913 006a44 c1272d',
  LU: 'h ed2939 ffffff 00a1de',
  LV: 'h 9e3039*2 ffffff 9e3039*2',
  MC: 'h ce1126 ffffff',
  ML: 'v 14b53a fcd116 ce1126',
  NG: 'v 008751 ffffff 008751',
  NL: 'h ae1c28 ffffff 21468b',
  PE: 'v d91023 ffffff d91023',
  PL: 'h ffffff dc143c',
  RO: 'v 002b7f fcd116 ce1126',
  RU: 'h ffffff 0039a6 d52b1e',
  TH: 'h a51931 f4f5f8 2d2a4a*2 f4f5f8 a51931',
  UA: 'h 0057b7 ffd700',
};

/**
 * For "h fcd116*2 003893 ce1126" the shares are 2, 1 and 1 of 4, which gives stripes of 100, 50
 * and 50 from top to bottom.
 */
function banded(spec: string): string {
  const [direction, ...parts] = spec.split(' ');
  const shares = parts.map((part) => Number(part.split('*')[1] ?? 1));
  const whole = shares.reduce((sum, share) => sum + share, 0);
  // The edge reached so far, as a fraction from 0 to 1. Each stripe moves it on, so the stripes
  // have to be handled in order.
  let at = 0;
  return parts
    .map((part, i) => {
      const from = at;
      at += (shares[i] ?? 1) / whole;
      // The first six characters are the colour; this cuts off a "*2".
      const color = `#${part.slice(0, 6)}`;
      // The extra half unit reaches under the next stripe, so no thin gap shows between them.
      return direction === 'h'
        ? rect(0, from * HEIGHT, WIDTH, (at - from) * HEIGHT + 0.5, color)
        : rect(from * WIDTH, 0, (at - from) * WIDTH + 0.5, HEIGHT, color);
    })
    .join('');
}

/** A flag with a Nordic cross, whose edge has a colour of its own. */
const crossed = (ground: string, edge: string, cross: string): string =>
  rect(0, 0, WIDTH, HEIGHT, ground) +
  line('M108 0V200M0 100H300', edge, 50, { 'stroke-linecap': 'butt' }) +
  line('M108 0V200M0 100H300', cross, 26, { 'stroke-linecap': 'butt' });

/**
 * Ten corners, 36 degrees apart, alternate between the full size and 0.4 of it. The first is
 * straight above the middle, so the star stands upright, and the size is the distance from the
 * middle to a tip.
 */
const star = (x: number, y: number, size: number, color: string): string =>
  path(
    polygon(
      Array.from({ length: 10 }, (_, i) => {
        const reach = i % 2 ? size * 0.4 : size;
        const angle = (i * Math.PI) / 5;
        return [x + reach * Math.sin(angle), y - reach * Math.cos(angle)] as const;
      }),
    ),
    color,
  );

/**
 * Each red line lies on a wider white one, which leaves a white edge of 13 on both sides. The
 * diagonals come first so that the upright cross covers them.
 */
const union = (): string =>
  rect(0, 0, WIDTH, HEIGHT, '#012169') +
  line('M0 0L300 200M300 0L0 200', '#fff', 40) +
  line('M0 0L300 200M300 0L0 200', '#c8102e', 14) +
  line('M150 0V200M0 100H300', '#fff', 66, { 'stroke-linecap': 'butt' }) +
  line('M150 0V200M0 100H300', '#c8102e', 40, { 'stroke-linecap': 'butt' });

/**
 * These are functions so that a flag is drawn when it is asked for, not all of them on loading.
 */
const drawn: Record<string, () => string> = {
  // Stripes are 15.4 apart but 16 high, so they overlap slightly. The blue field is 107.7 high,
  // the height of seven stripes. The 20 stars fill four rows of five: star 7 is in column 2 of row
  // 1, counted from 0.
  US: () =>
    Array.from({ length: 13 }, (_, i) => rect(0, (i * HEIGHT) / 13, WIDTH, 16, i % 2 ? '#ffffff' : '#b22234')).join(
      '',
    ) +
    rect(0, 0, 124, 107.7, '#3c3b6e') +
    Array.from({ length: 20 }, (_, i) => star(15 + (i % 5) * 23.5, 14 + Math.floor(i / 5) * 26.5, 7, '#fff')).join(''),
  PT: () =>
    rect(0, 0, WIDTH, HEIGHT, '#da291c') +
    rect(0, 0, 120, HEIGHT, '#046a38') +
    circle(120, 100, 36, 'none', { stroke: '#ffe900', 'stroke-width': 9 }) +
    path('M102 78H138V108A18 18 0 0 1 102 108Z', '#fff', { stroke: '#da291c', 'stroke-width': 6 }) +
    [96, 110].map((y) => circle(120, y, 4, '#002d72')).join(''),
  // The white stripe takes two of four shares, from x 75 to 225, with the leaf around its middle
  // at 150.
  CA: () =>
    banded('v d80621 ffffff*2 d80621') +
    path(
      'M150 32L161 54L176 48L171 82L189 66L193 76L212 73L204 98L214 104L178 130L182 144L152 139L153 168H147L148 139L118 144L122 130L86 104L96 98L88 73L107 76L111 66L129 82L124 48L139 54Z',
      '#d80621',
    ),
  GB: union,
  // The twelve stars are 30 degrees apart on a circle; they are moved but not turned, so each
  // stands upright.
  EU: () =>
    rect(0, 0, WIDTH, HEIGHT, '#003399') +
    Array.from({ length: 12 }, (_, i) => (i * Math.PI) / 6)
      .map((angle) => star(150 + 66 * Math.sin(angle), 100 - 66 * Math.cos(angle), 11, '#ffcc00'))
      .join(''),
  // The cross flag is drawn in full size and halved, so it fills the upper left quarter. The
  // defaults of 0 are for the type checker, which does not know the length of the inner lists;
  // each pair here has both numbers.
  AU: () =>
    rect(0, 0, WIDTH, HEIGHT, '#012169') +
    tag('g', { transform: 'scale(.5)' }, union()) +
    star(75, 152, 22, '#fff') +
    [
      [222, 36],
      [258, 78],
      [188, 88],
      [222, 164],
      [240, 104],
    ]
      .map(([x = 0, y = 0]) => star(x, y, 12, '#fff'))
      .join(''),
  JP: () => rect(0, 0, WIDTH, HEIGHT, '#fff') + circle(150, 100, 60, '#bc002d'),
  CH: () =>
    rect(0, 0, WIDTH, HEIGHT, '#d52b1e') + line('M150 42V158M92 100H208', '#fff', 38, { 'stroke-linecap': 'butt' }),
  BR: () =>
    rect(0, 0, WIDTH, HEIGHT, '#009b3a') +
    path('M150 18L278 100L150 182L22 100Z', '#fedf00') +
    circle(150, 100, 42, '#002776'),
  CN: () =>
    rect(0, 0, WIDTH, HEIGHT, '#ee1c25') +
    star(52, 52, 30, '#ff0') +
    [
      [102, 20],
      [122, 42],
      [122, 70],
      [102, 92],
    ]
      .map(([x = 0, y = 0]) => star(x, y, 10, '#ff0'))
      .join(''),
  // Where the edge has the colour of the ground, as here and for FI and SE, the cross shows no
  // border.
  DK: () => crossed('#c8102e', '#c8102e', '#fff'),
  FI: () => crossed('#fff', '#fff', '#003580'),
  IS: () => crossed('#02529c', '#fff', '#dc1e35'),
  NO: () => crossed('#ba0c2f', '#fff', '#00205b'),
  SE: () => crossed('#006aa7', '#006aa7', '#fecc00'),
  IN: () => banded('h ff9933 ffffff 138808') + circle(150, 100, 26, 'none', { stroke: '#000080', 'stroke-width': 5 }),
  MX: () => banded('v 006847 ffffff ce1126') + circle(150, 100, 22, 'none', { stroke: '#8a6d3b', 'stroke-width': 8 }),
  // The square of 111 covers the height of five of the nine stripes.
  GR: () =>
    Array.from({ length: 9 }, (_, i) => rect(0, (i * HEIGHT) / 9, WIDTH, 22.5, i % 2 ? '#fff' : '#0d5eaf')).join('') +
    rect(0, 0, 111, 111, '#0d5eaf') +
    line('M55.5 0V111M0 55.5H111', '#fff', 22, { 'stroke-linecap': 'butt' }),
  CZ: () => banded('h ffffff d7141a') + path('M0 0L150 100L0 200Z', '#11457e'),
  // The red circle is smaller and lies 13 further right, so it leaves 23 of white on the left and
  // passes the white edge by 3 on the right, which opens the crescent.
  TR: () =>
    rect(0, 0, WIDTH, HEIGHT, '#e30a17') +
    circle(112, 100, 50, '#fff') +
    circle(125, 100, 40, '#e30a17') +
    star(178, 100, 25, '#fff'),
  VN: () => rect(0, 0, WIDTH, HEIGHT, '#da251d') + star(150, 104, 62, '#ff0'),
};

/** Draws the flag of a country by its two-letter code. If there is no drawing of the flag, shows the code. */
export function flag(name: string): string {
  // Codes work in either case: "de" and "DE" give the same flag.
  const code = name.toUpperCase();
  // The name becomes part of the markup here, so it is let in only if it consists of exactly two
  // letters; otherwise the text stays empty.
  const bare = `<text x="150" y="128" text-anchor="middle" fill="#fff" font-family="Barlow, sans-serif" font-size="84" font-weight="600">${/^[A-Z]{2}$/.test(code) ? code : ''}</text>`;
  // A drawing takes precedence over stripes if a code should ever be in both tables.
  const shape = Object.hasOwn(drawn, code)
    ? drawn[code]?.()
    : Object.hasOwn(bands, code)
      ? banded(bands[code] ?? '')
      : rect(0, 0, WIDTH, HEIGHT, '#35536b') + bare;
  return svgDocument(WIDTH, HEIGHT, shape ?? '');
}
