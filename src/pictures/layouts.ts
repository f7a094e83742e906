/*
 * Builds a table from file name to small drawing when the module loads. Most entries go through
 * `tile`, which paints a gradient from `grounds` on a square and may lay an icon over it. The
 * entries with "fill" in their names skip the tile and call `icon` directly, so they have no
 * ground behind them. The extension in a key has no influence on the drawing: .jpg and .png
 * entries are built in the same way.
 */
import type { LucideIconData } from 'lucide-react-native';
import { __iconData as activity } from 'lucide-react-native/icons/activity';
import { __iconData as appWindow } from 'lucide-react-native/icons/app-window';
import { __iconData as brainCircuit } from 'lucide-react-native/icons/brain-circuit';
import { __iconData as calendarDays } from 'lucide-react-native/icons/calendar-days';
import { __iconData as calendarRange } from 'lucide-react-native/icons/calendar-range';
import { __iconData as camera } from 'lucide-react-native/icons/camera';
import { __iconData as chartNoAxesColumn } from 'lucide-react-native/icons/chart-no-axes-column';
import { __iconData as chartNoAxesColumnIncreasing } from 'lucide-react-native/icons/chart-no-axes-column-increasing';
import { __iconData as cookie } from 'lucide-react-native/icons/cookie';
import { __iconData as dna } from 'lucide-react-native/icons/dna';
import { __iconData as donut } from 'lucide-react-native/icons/donut';
import { __iconData as droplet } from 'lucide-react-native/icons/droplet';
import { __iconData as dumbbell } from 'lucide-react-native/icons/dumbbell';
import { __iconData as eighthNotes } from 'lucide-react-native/icons/eighth-notes';
import { __iconData as faceSlightlySmiling } from 'lucide-react-native/icons/face-slightly-smiling';
import { __iconData as flower } from 'lucide-react-native/icons/flower';
import { __iconData as footprints } from 'lucide-react-native/icons/footprints';
import { __iconData as glassWater } from 'lucide-react-native/icons/glass-water';
import { __iconData as heart } from 'lucide-react-native/icons/heart';
import { __iconData as heartPulse } from 'lucide-react-native/icons/heart-pulse';
import { __iconData as image } from 'lucide-react-native/icons/image';
import { __iconData as laptop } from 'lucide-react-native/icons/laptop';
import { __iconData as layers } from 'lucide-react-native/icons/layers';
import { __iconData as list } from 'lucide-react-native/icons/list';
import { __iconData as map } from 'lucide-react-native/icons/map';
import { __iconData as mapPin } from 'lucide-react-native/icons/map-pin';
import { __iconData as moon } from 'lucide-react-native/icons/moon';
import { __iconData as mountain } from 'lucide-react-native/icons/mountain';
import { __iconData as percent } from 'lucide-react-native/icons/percent';
import { __iconData as personArmsSpread } from 'lucide-react-native/icons/person-arms-spread';
import { __iconData as personCycling } from 'lucide-react-native/icons/person-cycling';
import { __iconData as personRunning } from 'lucide-react-native/icons/person-running';
import { __iconData as pizza } from 'lucide-react-native/icons/pizza';
import { __iconData as route } from 'lucide-react-native/icons/route';
import { __iconData as satellite } from 'lucide-react-native/icons/satellite';
import { __iconData as sparkles } from 'lucide-react-native/icons/sparkles';
import { __iconData as target } from 'lucide-react-native/icons/target';
import { __iconData as trees } from 'lucide-react-native/icons/trees';
import { __iconData as trendingDown } from 'lucide-react-native/icons/trending-down';
import { __iconData as trophy } from 'lucide-react-native/icons/trophy';
import { __iconData as weight } from 'lucide-react-native/icons/weight';
import { croppedDrawing, type Drawing, gradientStops, icon, type Shape } from './drawing';

/**
 * The colours of a tile's ground, with the top one first and the darker bottom one second. `tile`
 * spreads a pair straight into `gradientStops`, so the order within a pair decides which end is
 * light. The names double as the type of `tile`'s first parameter: a new entry can be used at
 * once, while renaming or removing one makes the compiler point at the tiles that still ask for
 * it. `as const` keeps the pairs read-only and fixed at two colours.
 */
const grounds = {
  blue: ['#2f86c4', '#123a5c'],
  dark: ['#2a3c4e', '#0f1822'],
  green: ['#3f9a5c', '#17462a'],
  yellow: ['#b99a2c', '#584512'],
  orange: ['#c9702f', '#5f2c0f'],
  red: ['#b83e4c', '#541520'],
  violet: ['#6f5bd0', '#2b2266'],
  teal: ['#2a9d94', '#0f4442'],
  pink: ['#c9487a', '#561a36'],
  brown: ['#a8744a', '#4a2c18'],
} as const;

/**
 * Width and height of a tile. The numbers for the icon inside `tile` are chosen for this side and
 * don't follow it: an offset of 14, an icon of 30 and another 14 make 58. If the side changes,
 * they must change too, or the icon is no longer in the centre. The "fill" icons at the end of the
 * table repeat 58 as a literal, so they need the same care to stay as large as the tiles.
 */
const SIDE = 58;

/**
 * Draws one square tile. Without `data` the result is the bare gradient, as in `tile('dark')` for
 * layout_dark.png. With `data`, only the shapes of the finished icon are taken over, and its own
 * size and other Drawing fields are dropped, because the outer drawing sets these. The icon is
 * therefore built at its final size of 30 and then only moved into place by the group around it.
 */
function tile(ground: keyof typeof grounds, data?: LucideIconData): Drawing {
  // The order matters, because later shapes are painted over earlier ones: first the definition,
  // then the ground, then the icon. The gradient's x1 and x2 are equal and y runs from 0 to 1, so
  // the colours change from top to bottom only. Its id and the `url(#ground)` below must be
  // renamed together, or the rectangle loses its fill. When there is no icon, an empty array is
  // spread, so the list never contains an undefined entry.
  return croppedDrawing(SIDE, SIDE, [
    ['defs', {}, [['linearGradient', { id: 'ground', x1: 0, y1: 0, x2: 0, y2: 1 }, gradientStops(...grounds[ground])]]],
    ['rect', { width: SIDE, height: SIDE, fill: 'url(#ground)' }],
    ...(data ? ([['g', { transform: 'translate(14 14)' }, icon(data, { size: 30 }).shapes]] satisfies Shape[]) : []),
  ]);
}

/**
 * Small pictures of what a card shows, for the layout picker. Those with "fill" in their names are icons to place over a
 * photo.
 */
export const layouts = {
  'layout_bodyfat.png': tile('teal', percent),
  'layout_bodyfat_blue.png': tile('blue', percent),
  'layout_bodyfat_green.png': tile('green', percent),
  'layout_bodyfat_yellow.png': tile('yellow', percent),
  'layout_cards.png': tile('dark', layers),
  'layout_computer.png': tile('blue', laptop),
  'layout_cookie.jpg': tile('brown', cookie),
  'layout_cycling.png': tile('teal', personCycling),
  'layout_dark.png': tile('dark'),
  'layout_donut.jpg': tile('pink', donut),
  'layout_glucose.jpg': tile('red', droplet),
  'layout_goals.jpg': tile('orange', target),
  'layout_green.png': tile('green'),
  'layout_gym.png': tile('violet', dumbbell),
  'layout_heart.png': tile('red', heartPulse),
  'layout_heart_latest.png': tile('red', heart),
  'layout_heart_stacked.png': tile('red', activity),
  'layout_heartrun.png': tile('red', personRunning),
  'layout_heartzone.jpg': tile('red', chartNoAxesColumnIncreasing),
  'layout_helix.jpg': tile('blue', dna),
  'layout_helix_core.png': tile('blue', personArmsSpread),
  'layout_locations.png': tile('teal', mapPin),
  'layout_map2.png': tile('teal', map),
  'layout_mindfulness.png': tile('violet', flower),
  'layout_mindmap.png': tile('violet', brainCircuit),
  'layout_month.png': tile('dark', calendarDays),
  'layout_mood.jpg': tile('yellow', faceSlightlySmiling),
  'layout_orange.png': tile('orange'),
  'layout_photo.png': tile('dark', camera),
  'layout_pizza.jpg': tile('orange', pizza),
  'layout_prod1.png': tile('blue', laptop),
  'layout_prod_dark.png': tile('dark', appWindow),
  'layout_red.png': tile('red'),
  'layout_running.png': tile('orange', personRunning),
  'layout_sleep_dark.png': tile('violet', moon),
  'layout_sport_cookie.png': tile('brown', cookie),
  'layout_sport_donut.png': tile('pink', donut),
  'layout_sport_elevation.png': tile('green', mountain),
  'layout_sport_heart.png': tile('red', heartPulse),
  'layout_sport_map1.png': tile('green', trees),
  'layout_sport_map2.png': tile('dark', route),
  'layout_sport_map3.png': tile('blue', satellite),
  'layout_sport_music.png': tile('violet', eighthNotes),
  'layout_sport_photo1.png': tile('dark', image),
  'layout_stats.png': tile('dark', chartNoAxesColumn),
  'layout_steps_dark.png': tile('dark', footprints),
  'layout_timeline.png': tile('teal', list),
  'layout_trophy.png': tile('yellow', trophy),
  'layout_water.jpg': tile('blue', glassWater),
  'layout_week.png': tile('blue', calendarRange),
  'layout_weight.png': tile('dark', weight),
  'layout_weight_blue.png': tile('blue', trendingDown),
  'layout_weight_green.png': tile('green', trendingDown),
  'layout_weight_yellow.png': tile('yellow', trendingDown),
  'layout_year_2021.jpg': tile('violet', sparkles),
  'layout_year_2022.jpg': tile('blue', sparkles),
  'layout_yellow.png': tile('yellow'),
  'layout_yoga.png': tile('violet', flower),
  'layout_bike_fill.png': icon(personCycling, { size: 58 }),
  'layout_computer_fill.png': icon(laptop, { size: 58 }),
  'layout_heart_fill.png': icon(heartPulse, { size: 58 }),
  'layout_steps_fill.png': icon(footprints, { size: 58 }),
  'layout_workout_fill.png': icon(dumbbell, { size: 58 }),
};
