/*
 * Draws a named building as a dark silhouette before an evening sky, as an SVG string. The name
 * has two uses: it selects the outline, and it seeds the random choice of sky colours and sun
 * position, so a landmark looks the same on each request. Two landmarks get extra lines, whose
 * coordinates are tied to their outlines in `shapes`.
 */
import { circle, glow, line, mixColors, path, rect, svgDocument, verticalGradient } from '../drawing/svg';
import { seededRandom } from '../life/seed';

/** Silhouettes on a 400 by 600 sheet, standing on the line at 540. */
const shapes: Record<string, string> = {
  burj_khalifa:
    'M198 20H202L204 120L210 122V200L218 204V290L228 294V370L240 374V450L254 454V540H146V454L160 450V374L172 370V294L182 290V204L190 200V122L196 120Z',
  wtc: 'M198 30H202V120H228L250 500V540H150V500L172 120H198Z',
  empire_state:
    'M198 40H202V104L212 110V140H226V196H240V250H256V420H286V540H114V420H144V250H160V196H174V140H188V110L198 104Z',
  eiffel:
    'M197 50H203L208 130L218 240H182L192 130ZM176 252H224L230 262L244 372H156L170 262ZM146 384H254L262 398L318 540H268C256 470 230 446 200 446S144 470 132 540H82L138 398Z',
  golden_gate:
    'M100 180H112V250H132V180H144V540H132V300H112V540H100ZM256 180H268V250H288V180H300V540H288V300H268V540H256ZM0 430H400V446H0Z',
  space_needle:
    'M198 60H202V150L262 176L270 190L232 206H222L212 300L228 540H172L188 300L178 206H168L130 190L138 176L198 150Z',
  pyramids: 'M210 210L390 540H30ZM96 400L170 540H20Z',
  statue_of_liberty_full:
    'M238 70L250 60L256 84L248 98L240 168L226 184L232 240L244 380H156L166 236L170 190L186 168L180 146L186 128L178 112L194 122L200 106L206 122L222 112L214 130L220 150L228 156L234 96ZM150 384H250V420H268V480H290V540H110V480H132V420H150Z',
  leaning_tower:
    'M182 170H262L268 206H276L270 232L264 262L258 292L252 322L246 352L240 382L234 412L228 442L222 472L212 540H106L120 472L126 442L132 412L138 382L144 352L150 322L156 292L162 262L168 232L164 206H176Z',
};

/** Draws a landmark at dusk. The app's cards compare the height of a climb with it. */
export function landmark(name: string): string {
  // The colours are drawn before the sun's position. Another draw in between would move the sun in
  // the existing pictures.
  const luck = seededRandom('landmark', name);
  // An unknown name gets the statue, but its own sky, since the seed is still the name asked for.
  const shape = shapes[name] ?? shapes.statue_of_liberty_full ?? '';
  // `top` also darkens into the colour of the silhouette and the ground, so building and sky stay
  // in one range of colours.
  const [top, middle, low] = luck.pick([
    ['#16213e', '#7b4b94', '#f6a97a'],
    ['#0f2e4d', '#4b86a8', '#f5d6a8'],
    ['#2a1a3e', '#b1567a', '#ffb980'],
  ] as const);
  // The heights of the floors, equal to the corners in the outline of the tower. The lines below
  // shift left by 1 for each 5 down, as the walls do: at 232 they run from 168 to 270, at 472 from
  // 120 to 222.
  const levels = name === 'leaning_tower' ? [232, 262, 292, 322, 352, 382, 412, 442, 472] : [];
  // The cable passes over the towers at x 122 and 278, the middle of each pair of legs in the
  // outline.
  const cables =
    name === 'golden_gate'
      ? line('M0 300Q60 250 122 184Q200 480 278 184Q340 250 400 300', mixColors(top, '#000000', 0.35), 5)
      : '';
  // The ground is painted last, so it overlaps the foot of the building at 540 and hides the
  // straight lower edge.
  return svgDocument(
    400,
    600,
    verticalGradient('sky', [0, top], [0.55, middle], [0.9, low]),
    glow('sun', [0, '#fff4d8', 0.9], [0.25, '#fff4d8', 0.35], [1, '#fff4d8', 0]),
    rect(0, 0, 400, 600, 'url(#sky)'),
    circle(luck.between(110, 290), 430, 210, 'url(#sun)'),
    path('M0 500Q90 470 190 496T400 484V600H0Z', mixColors(top, middle, 0.45)),
    path(shape, mixColors(top, '#000000', 0.35)),
    cables,
    levels
      .map((y) => line(`M${168 - (y - 232) / 5} ${y}H${270 - (y - 232) / 5}`, middle, 2.5, { opacity: '.7' }))
      .join(''),
    path('M0 540Q120 526 220 538T400 530V600H0Z', mixColors(top, '#000000', 0.5)),
  );
}
