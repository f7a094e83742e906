/*
 * Builds an 800 by 800 SVG of a meal on a table. `mealPicture` asks `dishNamed` for the vessel and
 * the parts, then stacks the table, the plank lines, the vessel, the food and a soft glow, from
 * the bottom to the top. One random source, seeded with the name, goes through all of it, so tint,
 * angles and scatter follow from the name.
 */
import { circle, glow, group, mixColors, rect, roundCoordinate, slantedGradient, svgDocument } from '../../drawing/svg';
import { seededRandom } from '../../life/seed';
import { dishNamed, type Vessel } from './dishes';

const tables = [
  ['#c9a27a', '#a87d55'],
  ['#4b535c', '#2c333b'],
  ['#dcd6cb', '#b9b1a3'],
  ['#7a5a43', '#553b2a'],
  ['#37474f', '#1f2b31'],
] as const;

function vesselAround(kind: Vessel, color: string): string {
  // Sits 30 to the right of the vessel's middle and 46 below it. The fill refers to the 'shadow'
  // glow that `mealPicture` defines, so both must keep the same id.
  const shadow = (radius: number) => circle(430, 446, radius + 14, 'url(#shadow)');
  if (kind === 'board') {
    return (
      rect(118, 128, 600, 580, '#000', { rx: 60, opacity: '.25' }) +
      rect(100, 106, 600, 580, '#b98a58', { rx: 60 }) +
      rect(112, 118, 576, 556, '#c99a66', { rx: 52 })
    );
  }
  if (kind === 'cup') {
    return (
      shadow(270) +
      circle(400, 400, 262, mixColors(color, '#9aa4ac', 0.16)) +
      circle(400, 400, 214, color) +
      rect(560, 372, 130, 56, color, { rx: 28 }) +
      circle(400, 400, 172, mixColors(color, '#8a939b', 0.25))
    );
  }
  const rim = kind === 'plate' ? 250 : 222;
  return (
    shadow(310) +
    circle(400, 400, 304, color) +
    circle(400, 400, 296, mixColors(color, '#ffffff', 0.4)) +
    circle(400, 400, rim, mixColors(color, '#77818a', kind === 'plate' ? 0.1 : 0.3))
  );
}

/** A meal seen from above. The words in the name ("chicken_bowl", "oatmeal") decide what is on the plate. */
export function mealPicture(name: string): string {
  // The draws share this one source, so their order counts: table, plank angle, vessel colour,
  // turn of the food (not for a board), then the parts. An extra draw early on changes everything
  // after it.
  const luck = seededRandom(`food ${name}`);
  const dish = dishNamed(name);
  const [light, dark] = luck.pick(tables);
  // Six thin lines, 140 apart. The group around them enlarges them to 1040 wide, so that they
  // still reach the edges when tilted by up to 14 degrees.
  const planks = Array.from({ length: 6 }, (_, i) => rect(0, i * 140 - 20, 800, 3, '#000', { opacity: '.12' })).join(
    '',
  );
  // Fits parts of about 180 units into the vessel: on a plate 180 * 1.34 is 241, inside the rim of
  // 250, and in a bowl 180 * 1.19 is 214, inside 222.
  const size = { plate: 1.34, bowl: 1.19, cup: 1.18, board: 1.42 }[dish.vessel];
  return svgDocument(
    800,
    800,
    slantedGradient('table', [0, light], [1, dark]),
    glow('shadow', [0.78, '#000000', 0.42], [1, '#000000', 0]),
    glow('light', [0, '#fff6de', 0.35], [1, '#fff6de', 0]),
    rect(0, 0, 800, 800, 'url(#table)'),
    group(
      { transform: `rotate(${roundCoordinate(luck.between(-14, 14))} 400 400) scale(1.3) translate(-92 -92)` },
      planks,
    ),
    group(
      { transform: 'translate(400 400) scale(1.18) translate(-400 -400)' },
      vesselAround(dish.vessel, luck.pick(['#f4f2ec', '#e7ecee', '#dfe5e1', '#3d4a54'])),
      group(
        {
          transform: `translate(400 400) rotate(${dish.vessel === 'board' ? -8 : roundCoordinate(luck.between(-40, 40))}) scale(${size})`,
        },
        ...dish.parts.map((part) => part(luck)),
      ),
    ),
    circle(180, 120, 520, 'url(#light)'),
  );
}
