/*
 * Draws a square album cover whose colours and pattern depend on the album's name. The name seeds
 * one generator, which first picks a set of tones, then a design, and is then passed on to that
 * design for its own random sizes. An extra draw anywhere along this path would change what comes
 * after it.
 */
import { circle, line, mixColors, rect, roundCoordinate, slantedGradient, svgDocument } from '../drawing/svg';
import { type SeededRandom, seededRandom } from '../life/seed';

type Tones = readonly [ground: string, first: string, second: string];

const tones: readonly Tones[] = [
  ['#f2e8d5', '#d1495b', '#20303f'],
  ['#152238', '#f4a259', '#5b8e7d'],
  ['#f6bd60', '#3d405b', '#f7ede2'],
  ['#2d3047', '#e0a3ff', '#6fffe9'],
  ['#e63946', '#f1faee', '#1d3557'],
  ['#0b3c49', '#f0f3bd', '#e4572e'],
];

const designs: readonly ((luck: SeededRandom, colors: Tones) => string)[] = [
  (luck, [, first, second]) =>
    [230, 180, 130, 80, 34].map((r, i) => circle(300 + luck.between(-14, 14), 320, r, i % 2 ? second : first)).join(''),
  (luck, [, first, second]) =>
    Array.from({ length: 13 }, (_, i) => {
      // Bars stand on a common foot at y 520, so the tallest, 420, reaches up to y 100.
      const height = luck.between(60, 420);
      return rect(70 + i * 36, 520 - height, 22, height, i % 3 ? first : second, { rx: 11 });
    }).join(''),
  (luck, [, first, second]) =>
    Array.from({ length: 15 }, (_, i) => {
      // The curve's first half rises towards a point this far above the baseline; T mirrors that
      // point, so the second half dips equally.
      const lift = luck.between(10, 90);
      return line(
        `M0 ${120 + i * 28}Q150 ${roundCoordinate(120 + i * 28 - lift)} 300 ${120 + i * 28}T600 ${120 + i * 28}`,
        i % 4 ? first : second,
        9,
      );
    }).join(''),
  (_, [ground, first, second]) =>
    circle(220, 300, 170, first) +
    circle(380, 300, 170, second, { opacity: '.85' }) +
    rect(0, 470, 600, 130, mixColors(ground, first, 0.4)),
];

export function albumCover(name: string): string {
  const luck = seededRandom('music', name);
  const colors = luck.pick(tones);
  return svgDocument(
    600,
    600,
    slantedGradient('ground', [0, colors[0]], [1, mixColors(colors[0], colors[2], 0.3)]),
    rect(0, 0, 600, 600, 'url(#ground)'),
    luck.pick(designs)(luck, colors),
  );
}
