/*
 * Draws the app's own icon, logos for other apps and simple phone screenshots, each as a complete
 * SVG document. The icon is fixed, while the other two are made from a name, which seeds the
 * generator together with a word for the kind of picture. The same name can therefore be used for
 * both without sharing one series of draws.
 */
import { circle, group, path, rect, slantedGradient, svgDocument } from '../drawing/svg';
import { seededRandom } from '../life/seed';

/** The app's icon: the same mark as on its launch screen. */
export const appIcon = () =>
  svgDocument(
    180,
    180,
    slantedGradient('ground', [0, '#123a63'], [1, '#050b14']),
    slantedGradient('tail', [0, '#8fe0ff'], [1, '#29befc']),
    rect(0, 0, 180, 180, 'url(#ground)'),
    group(
      { transform: 'translate(32 32) scale(2.75)' },
      '<path d="M27.26 34.26A16 16 0 1 1 35.22 24.94" fill="none" stroke="#fff" stroke-width="4.6"/>',
      path('M24.5 21H30.2L40 40H33.6Z', 'url(#tail)'),
    ),
  );

/**
 * Outlines for a square of 180 units, each filled with a single colour, so a new mark has to work
 * as one path in that space.
 */
const marks: Record<string, string> = {
  moon: 'M112 44A50 50 0 1 0 138 116A42 42 0 1 1 112 44Z',
  tree: 'M90 30L134 92H112L142 132H98V152H82V132H38L68 92H46Z',
  leaf: 'M42 132C34 70 78 36 142 38C148 100 108 146 56 134L44 148Z',
  drop: 'M90 30C118 70 134 90 134 112A44 44 0 0 1 46 112C46 90 62 70 90 30Z',
  sun: 'M90 54A36 36 0 1 1 89 54ZM84 24h12v18h-12ZM84 138h12v18h-12ZM24 84h18v12h-18ZM138 84h18v12h-18Z',
};

/** The logo of another app: colours and a mark that depend on its name. */
export function appLogo(name: string): string {
  const luck = seededRandom('emblem', name);
  // The colours are drawn before the mark; swapping the two would change the existing logos. With
  // "as const" each entry is typed as a pair, so both names are known to be strings.
  const [light, dark] = luck.pick([
    ['#5aa9ff', '#2455c9'],
    ['#ffb25a', '#e2632d'],
    ['#63d6a5', '#1c7f6a'],
    ['#c39bff', '#6c46c9'],
    ['#ff8fa3', '#c73a62'],
    ['#6fd3e6', '#1d6f93'],
  ] as const);
  return svgDocument(
    180,
    180,
    slantedGradient('ground', [0, light], [1, dark]),
    rect(0, 0, 180, 180, 'url(#ground)'),
    circle(90, 90, 64, '#ffffff', { opacity: '.12' }),
    path(luck.pick(Object.values(marks)), '#ffffff'),
  );
}

/** A screenshot as in a phone's photo library: notes, or a chart of another app. */
export function screenshot(name: string): string {
  const luck = seededRandom('screenshot', name);
  const rows = Array.from({ length: 14 }, (_, i) => {
    // The 14 rows start at y 170 and end with the one at 742, which fits the height of 844.
    const y = 170 + i * 44;
    // Notes get thin grey lines, other names get thick bars with the first of each three in
    // orange. The widest row, 326 from x 32, leaves the same margin of 32 on the right.
    return name.startsWith('notes')
      ? rect(32, y, luck.between(120, 326), 14, '#c9d3da', { rx: 7 })
      : rect(32, y, luck.between(60, 326), 26, i % 3 ? '#29befc' : '#f5a623', { rx: 6 });
  });
  return svgDocument(
    390,
    844,
    rect(0, 0, 390, 844, '#f7f9fa'),
    rect(32, 92, 170, 30, '#20303f', { rx: 8 }),
    rows.join(''),
  );
}
