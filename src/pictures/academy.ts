import type { LucideIconData } from 'lucide-react-native';
import { __iconData as apple } from 'lucide-react-native/icons/apple';
import { __iconData as bicepsFlexed } from 'lucide-react-native/icons/biceps-flexed';
import { __iconData as brain } from 'lucide-react-native/icons/brain';
import { __iconData as candy } from 'lucide-react-native/icons/candy';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as gauge } from 'lucide-react-native/icons/gauge';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as timer } from 'lucide-react-native/icons/timer';
import { __iconData as wind } from 'lucide-react-native/icons/wind';
import { dials, emptyDial } from './dial';
import { type Drawing, icon } from './drawing';

const topics = {
  goals: [target, '#ffb84d', '#e0662f'],
  baseline: [gauge, '#59d4ff', '#2277d8'],
  food: [apple, '#a8e05f', '#3a9b4a'],
  breathwork: [wind, '#8fe3e0', '#2e8fa8'],
  meditation: [brain, '#b79bff', '#6a4fd0'],
  muscle: [bicepsFlexed, '#ff9d7a', '#d0443f'],
  sleep: [moon, '#8d9bff', '#3f49b8'],
  steps: [footprints, '#5fe0b0', '#17907a'],
  sugar: [candy, '#ff9ccb', '#c93f86'],
  timing: [timer, '#ffd65c', '#d9902a'],
  workouts: [dumbbell, '#ff8a5c', '#b8455f'],
} satisfies Record<string, readonly [LucideIconData, string, string]>;

type Topic = keyof typeof topics;

const inFolder = <Folder extends string>(
  folder: Folder,
  look: (from: string, to: string) => readonly [string, string],
) =>
  Object.fromEntries(
    Object.entries(topics).map(([topic, [data, from, to]]) => [
      `${folder}/${topic}.png`,
      icon(data, { ground: look(from, to), size: 64 }),
    ]),
  ) as Record<`${Folder}/${Topic}.png`, Drawing>;

const gaugeDial = { start: -135, sweep: 270, stroke: 6 };

/** The chapters' emblems, in colour and for chapters still locked, and how far a chapter is done. */
export const academy = {
  ...inFolder('color', (from, to) => [from, to]),
  ...inFolder('bw', () => ['#74858f', '#3c4b56']),
  'chapter/meter_bg.png': emptyDial(gaugeDial),
  ...dials('chapter/meter', { ...gaugeDial, colors: ['#ffffff', '#bfe6ff'] }),
};
