/*
 * Draws a set of pictures as vector shapes and collects them in one table, keyed by names that
 * look like image files. Plain symbols come from icon data handed to `icon`, while the dials and
 * the blurred rows are composed here from SVG paths. The table is built once, when the module
 * loads, so a lookup returns a finished drawing.
 */
import { __iconData as apple } from 'lucide-react-native/icons/apple';
import { __iconData as bicepsFlexed } from 'lucide-react-native/icons/biceps-flexed';
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as candy } from 'lucide-react-native/icons/candy';
import { __iconData as clipboardCheck } from 'lucide-react-native/icons/clipboard-check';
import { __iconData as clock } from 'lucide-react-native/icons/clock';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as listChecks } from 'lucide-react-native/icons/list-checks';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as wind } from 'lucide-react-native/icons/wind';
import { arc, scoreColor } from './arc';
import { croppedDrawing, type Drawing, icon, type Shape, TINT_PLACEHOLDER } from './drawing';

const METERS = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100] as const;
type Meter = (typeof METERS)[number];

/** A dial with a gap at the bottom, filled up to `level` per cent. */
function dial(level: Meter): Drawing {
  // The arc starts at 0.64 of a turn, lower left, and a full one ends at 1.36, lower right, which
  // leaves 0.28 open around the bottom. Level 50 ends at 0.64 + 0.36 = 1, exactly at the top. The
  // lowest ink lies near 81.6, so a height of 84 is enough.
  const [from, whole] = [0.64, 0.72];
  const line = { fill: 'none', strokeWidth: 7, strokeLinecap: 'round' };
  return {
    width: 100,
    height: 84,
    color: scoreColor(level),
    fit: 'contain',
    shapes: [
      ['path', { ...line, d: arc(50, 50, 44, from, from + whole), stroke: '#8fb0c8', strokeOpacity: 0.22 }],
      ['path', { ...line, d: arc(50, 50, 44, from, from + (whole * level) / 100), stroke: TINT_PLACEHOLDER }],
    ],
  };
}

/**
 * `Object.fromEntries` forgets the exact keys, so the cast restores them. The compiler doesn't
 * compare the two templates: change the name in one and the other must follow.
 */
const meters = Object.fromEntries(METERS.map((level) => [`chapter/meter_${level}.png`, dial(level)])) as {
  [M in Meter as `chapter/meter_${M}.png`]: Drawing;
};

/** Blurred rows of insights. Phones draw no blur, so each shape is drawn several times, in ever wider, faint strokes. */
function blurredRows(): Drawing {
  // A width of 7 gives strokes from 1 to 25. All seven overlap in the middle and add up to about
  // 14% opacity, while only the widest reaches the rim. `width` must stay above 6, or the
  // narrowest stroke has no width left.
  const soft = (d: string, width: number) =>
    [-6, -2, 2, 6, 10, 14, 18].map(
      (spread): Shape => [
        'path',
        { d, stroke: TINT_PLACEHOLDER, strokeWidth: width + spread, strokeOpacity: 0.022, strokeLinecap: 'round' },
      ],
    );
  // Each row is a round blot with a short bar and a longer bar beside it. The blot is a line of
  // length 0.1, which its round caps turn into a disc.
  const rows = [210, 160, 240].flatMap((length, row) => {
    const y = 40 + 82 * row;
    return [
      ...soft(`M46 ${y + 8}h0.1`, 36),
      ...soft(`M92 ${y - 4}h${length - 50}`, 11),
      ...soft(`M92 ${y + 22}h${length}`, 7),
    ];
  });
  // `fit` has to follow the spread to replace the value that `croppedDrawing` set.
  return { ...croppedDrawing(390, 260, rows, '#91c9e6'), fit: 'stretch' };
}

const GREY = { size: 48, ground: ['#8d949c', '#4d545c'] } as const;

export const academy = {
  'chapter/blurred_insights.png': blurredRows(),
  'chapter/ticks.png': icon(listChecks),
  'color/goals.png': icon(target, { size: 48, ground: ['#ff8a65', '#d9533a'] }),
  'color/baseline.png': icon(clipboardCheck, { size: 48, ground: ['#64b5f6', '#2f7fd0'] }),
  'color/food.png': icon(apple, { size: 48, ground: ['#8bd46a', '#4a9a3c'] }),
  'color/breathwork.png': icon(wind, { size: 48, ground: ['#5fd8d0', '#2597a3'] }),
  'color/meditation.png': icon(brain, { size: 48, ground: ['#b48cf2', '#7a4fd0'] }),
  'color/muscle.png': icon(bicepsFlexed, { size: 48, ground: ['#f58aa6', '#cf4a70'] }),
  'color/sleep.png': icon(moon, { size: 48, ground: ['#7f8cf5', '#4650c4'] }),
  'color/steps.png': icon(footprints, { size: 48, ground: ['#4fd0ff', '#1787cc'] }),
  'color/sugar.png': icon(candy, { size: 48, ground: ['#ff9ac8', '#d9548f'] }),
  'color/timing.png': icon(clock, { size: 48, ground: ['#ffc85c', '#dd8f1f'] }),
  'color/workouts.png': icon(dumbbell, { size: 48, ground: ['#9fb4c6', '#57728a'] }),
  'bw/goals.png': icon(target, GREY),
  'bw/baseline.png': icon(clipboardCheck, GREY),
  'bw/food.png': icon(apple, GREY),
  'bw/breathwork.png': icon(wind, GREY),
  'bw/meditation.png': icon(brain, GREY),
  'bw/muscle.png': icon(bicepsFlexed, GREY),
  'bw/sleep.png': icon(moon, GREY),
  'bw/steps.png': icon(footprints, GREY),
  'bw/sugar.png': icon(candy, GREY),
  'bw/timing.png': icon(clock, GREY),
  'bw/workouts.png': icon(dumbbell, GREY),
  ...meters,
};
