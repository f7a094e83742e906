/*
 * Supplies the sleep score pictures, one arc per step, together with the ring they lie on and a
 * few icons. An arc and the ring are separate drawings meant to be stacked, so they share one
 * canvas, centre, radius and stroke width.
 */
import { __iconData as bird } from 'lucide-react-native/icons/bird';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as heart } from 'lucide-react-native/icons/heart';
import { __iconData as messageCircleMore } from 'lucide-react-native/icons/message-circle-more';
import { __iconData as rotateCcwClock } from 'lucide-react-native/icons/rotate-ccw-clock';
import { arc, scoreColor } from './arc';
import { type Drawing, icon, type Shape, TINT_PLACEHOLDER } from './drawing';

/**
 * The steps begin at 10, so there is no `sleep_5.png`. A score has to be brought to one of these
 * values before it becomes a name.
 */
const LEVELS = [10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100] as const;
type Level = (typeof LEVELS)[number];

function ring(color: string, shapes: Shape[]): Drawing {
  return { width: 120, height: 120, color, fit: 'contain', shapes };
}

/**
 * The stroke reaches 52 + 4 = 56 from the centre, which leaves 4 units free at each edge. Change
 * these numbers together with those in `score`, or the arc no longer covers the ring.
 */
const track: Shape = ['circle', { cx: 60, cy: 60, r: 52, fill: 'none', stroke: TINT_PLACEHOLDER, strokeWidth: 8 }];

function score(level: Level): Drawing {
  // The arc starts at the top: level 25 ends at the right, with a hue of 43. At level 100, `arc`
  // stops just short of its start so that it is still drawn.
  const d = arc(60, 60, 52, 0, level / 100);
  return ring(scoreColor(level), [
    ['path', { d, fill: 'none', stroke: TINT_PLACEHOLDER, strokeWidth: 8, strokeLinecap: 'round' }],
  ]);
}

export const algo = {
  'heart_solid.png': icon(heart, { solid: true }),
  'follow_news.png': icon(bird, { size: 96, ground: ['#6cc4f5', '#2380c4'] }),
  'follow_photos.png': icon(camera, { size: 96, ground: ['#f58a6b', '#b5358f'] }),
  'text_message.png': icon(messageCircleMore, { size: 96, ground: ['#6fe08a', '#22a04c'] }),
  'time_machine.png': icon(rotateCcwClock),
  // The sleep score of a night is an arc on top of a ring. Each score has its own arc, and all scores share the ring.
  'sleep_bg.png': ring('rgba(205,225,255,0.12)', [track]),
  ...(Object.fromEntries(LEVELS.map((level) => [`sleep_${level}.png`, score(level)])) as {
    [L in Level as `sleep_${L}.png`]: Drawing;
  }),
};
