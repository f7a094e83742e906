/*
 * Turns a card's data into the ordered strip of the layout picker. `getLayoutList` picks a table
 * of requests by period or section, `entriesOf` expands each request into its items, and
 * `processLayout` asks the layout's builder for an entry. A builder that returns undefined drops
 * out when the results are flattened, so the tables set the order and the builders decide what
 * appears. A year takes another path: each pod first has to describe its data, and then encloses
 * its own small entries between a heading and an end marker.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { Section } from '@/features/cards/entries/card';
import type { LayoutKey } from '@/features/cards/entries/layouts';
import { formatCount, NBSP } from '@/features/cards/entries/words';
import { isTodayOrYesterday } from '../data/subject';
import { dayLayoutCatalogue } from './dayLayoutCatalogue';
import {
  generateKey,
  type LayoutEntry,
  type LayoutItem,
  type LayoutOptionBuilders,
  type LayoutPickerProps,
  type LayoutPod,
  type LayoutStripEntry,
} from './entries';
import { formatTotalDistance, rangeLayoutCatalogue } from './rangeLayoutCatalogue';
import { countOf, getSecondsOnline, latestWeight, showsWeightInKilos } from './shared';
import { workoutLayoutCatalogue } from './workoutLayoutCatalogue';

/**
 * If two catalogues define the same slug, the later spread wins.
 */
const LayoutCatalogue: LayoutOptionBuilders = {
  ...dayLayoutCatalogue,
  ...workoutLayoutCatalogue,
  ...rangeLayoutCatalogue,
};

export function processLayout(
  slug: LayoutKey,
  item: LayoutItem | undefined,
  small: boolean,
  props: LayoutPickerProps,
): LayoutEntry | undefined {
  // Gives undefined both for a slug without a builder and for a builder that declines, and callers
  // treat the two alike.
  const offered = LayoutCatalogue[slug]?.(props, item);
  // The item's id becomes part of the key, as in `layout_runmap_0`, so that one layout can be
  // listed for several items. Ids must differ within a request, or their entries share a key.
  return offered && { ...offered, key: generateKey(slug, item?.id), slug, itemId: item?.id, small };
}

/**
 * A key alone lists the layout once. With a function, the layout is listed once for each item that the function returns,
 * such as each run of the day. `[undefined]` lists it once without an item, and `[]` not at all.
 */
type Request = LayoutKey | readonly [LayoutKey, (props: LayoutPickerProps) => (LayoutItem | undefined)[]];

/**
 * Keeps the order of the data, so the first five are whichever the list puts first. A missing list
 * gives no items, and thus no entries.
 */
const firstFive = (sports?: readonly Sport[]) => (sports ?? []).slice(0, 5).map((sport) => ({ id: sport.id, sport }));
const eachRun = ({ runs }: LayoutPickerProps) => firstFive(runs);
const eachRide = ({ bikes }: LayoutPickerProps) => firstFive(bikes);
const eachGym = ({ gyms }: LayoutPickerProps) => firstFive(gyms);
/**
 * A city is identified by its name: Oslo gets the id `city-Oslo` and the key
 * `layout_city_cluster_city-Oslo`.
 */
const eachCity = (list: 'cities' | 'passportCities', most: number) => (props: LayoutPickerProps) =>
  (props[list] ?? []).slice(0, most).map((city) => ({ id: `city-${city.city}`, city }));
const onceIf = (test: (props: LayoutPickerProps) => unknown) => (props: LayoutPickerProps) =>
  test(props) ? [undefined] : [];

/**
 * Lists a layout only for today and yesterday. Weight cards need this: they show the latest weight, which says nothing
 * about an older day.
 */
const lately = onceIf(({ title }) => isTodayOrYesterday(title));

/**
 * Shared by the fitness and overview lists, so a change here shows in both. The heart section
 * names its workouts itself, because it also wants `heartrun`.
 */
const WORKOUTS_OF_A_DAY: Request[] = [
  ['runmap', eachRun],
  ['bikemap', eachRide],
  ['heartgym', eachGym],
];
const WORKOUTS_OF_A_RANGE: Request[] = ['running_list', 'running_map', 'cycling_list', 'cycling_map', 'gyms_list'];
const TIME_SINCE: Request[] = ['timesince_gym', 'timesince_run', 'timesince_bike'];

// biome-ignore format: each list reads as the strip does, from left to right
const LISTS: Record<Section | 'week' | 'month', Request[]> = {
  week: [
    'week', 'sleep_week', 'steps_week', 'mindmap_week', 'computer_week', 'mood_week', 'weight_week', 'bodyfat_week',
    'map3_week', 'map2_week', 'map1_week', 'mindfulness_week', ...WORKOUTS_OF_A_RANGE, 'heart_week', 'glucose_week',
    'ketones_week', 'weight365', 'bodyfat365',
  ],
  month: [
    'month', 'sleep_month', 'steps_month', 'computer_month', 'cardio', 'mood_month', 'heart_month', 'weight_month',
    'bodyfat_month', ...WORKOUTS_OF_A_RANGE, 'map3_month', 'map2_month', 'map1_month',
    ['city_cluster', eachCity('cities', 5)], 'weeks_month', 'weight365', 'bodyfat365',
  ],
  brain: ['computer1', 'sleep', 'computer2', 'mindfulness', 'goals', 'computer_photo', 'helix'],
  heart: ['heart_latest', 'heart1', ['heartgym', eachGym], ['heartrun', eachRun], 'bp', 'heart_stacked', 'helix'],
  core: [
    'weight_latest', 'water', 'glucose', 'weight30', 'bodyfat30', 'helix_weight', 'weight90', 'bodyfat90', 'weight365',
    'bodyfat365',
  ],
  fitness: ['leaderboard', ...WORKOUTS_OF_A_DAY, 'steps1', 'goals', 'steps2', 'steps_photo', 'helix', ...TIME_SINCE],
  places: ['map1', 'map2', 'map3', 'timeline'],
  overview: [
    'cards', 'sleep', 'heart1', 'steps1', 'leaderboard', 'computer1', 'computer2', 'helix', ...WORKOUTS_OF_A_DAY,
    ['weight_latest', lately], ['weight30', lately], ['bodyfat30', lately], 'helix_weight', 'goals', 'glucose', 'water',
    'mindfulness', 'bp', 'steps_photo', 'map1', 'steps2', 'map2', 'map3', ...TIME_SINCE, 'challenge',
  ],
  sport: [
    'sport_stats', 'sport_photo1', 'sport_map2', 'sport_map1', 'sport_map3', 'sport_cookies', 'sport_donuts',
    'sport_pizza', 'sport_cardio', 'sport_zones', 'sport_photo2', 'sport_photo3', 'sport_photo4', 'sport_elevation',
  ],
};

interface Pod extends Pick<LayoutPod, 'type' | 'title' | 'image' | 'landing'> {
  /** The line under its title, or false if the year has too little data for a pod. */
  describe: (props: LayoutPickerProps) => string | false;
  /**
   * Expanded only if `describe` does not return false, and always as small entries.
   */
  requests: Request[];
}

/**
 * Both conditions are comparisons, so a failure yields exactly false, as `processLayoutPod`
 * expects. The limits are inclusive: five runs of 1000 meters reach 5000 and get a pod, four
 * longer ones do not.
 */
const distanceOf = (kind: 'runs' | 'bikes', leastMeters: number) => (props: LayoutPickerProps) =>
  countOf(props[kind]) >= 5 &&
  TextUtils.getTotalDistance(props[kind]) >= leastMeters &&
  `${formatTotalDistance(props[kind], props)}${NBSP}total`;

const PODS: Pod[] = [
  {
    type: 'steps',
    title: 'Steps',
    image: 'icons/icon_steps.png',
    landing: 'steps_calendar',
    // The default of 0 keeps the comparison a boolean when there are no steps. Exactly 100,000
    // steps are not yet enough.
    describe: ({ steps }) => (steps?.count ?? 0) > 100_000 && `${TextUtils.stepCountFormat(steps?.count)} total`,
    requests: ['steps_calendar', 'steps_year'],
  },
  {
    type: 'running',
    title: 'Running',
    image: 'icons/icon_run.png',
    landing: 'awards_runs',
    describe: distanceOf('runs', 5000),
    requests: ['awards_runs', 'running_calendar', 'donuts_runs', 'running_map', 'running_list'],
  },
  {
    type: 'gyms',
    title: 'Workouts',
    image: 'icons/icon_gym.png',
    landing: 'gyms_calendar',
    describe: ({ gyms }) => countOf(gyms) >= 5 && `${formatCount(countOf(gyms))} workouts`,
    requests: ['gyms_calendar', 'gyms_list'],
  },
  {
    type: 'cycling',
    title: 'Cycling',
    image: 'icons/icon_bike.png',
    landing: 'awards_bikes',
    describe: distanceOf('bikes', 10_000),
    requests: ['awards_bikes', 'cycling_calendar', 'donuts_bikes', 'cycling_map', 'cycling_list'],
  },
  {
    type: 'weight',
    title: 'Body',
    image: 'icons/icon_core.png',
    landing: 'weight_year',
    // Comparing with 0 matters: a bare count of 0 is not false, and would give a year without
    // weights a pod.
    describe: (props) =>
      countOf(props.weights) > 0 && `${latestWeight(props)} ${showsWeightInKilos(props) ? 'kg' : 'lbs'}`,
    requests: ['weight_year', 'bodyfat_year', 'weight_bodyfat_year'],
  },
  {
    type: 'digital',
    title: 'COMPUTER',
    image: 'icons/icon_computer.png',
    landing: 'computer_year',
    // 6000 seconds are an hour and 40 minutes; the division by 3600 turns them into hours for the
    // text.
    describe: (props) =>
      getSecondsOnline(props) >= 6000 && `${formatCount(getSecondsOnline(props) / 3600)} hours online`,
    requests: ['computer_year', 'computer_year_apps', 'computer_year_apps_productive', 'computer_calendar'],
  },
  {
    type: 'places',
    title: 'World Travel',
    image: 'icons/icon_location.png',
    landing: 'world_year',
    // Five places are enough for the pod. While `passportCities` is missing, the empty string
    // keeps the heading with a blank line under it, and both requests list nothing.
    describe: ({ places, passportCities }) =>
      countOf(places) >= 5 && (passportCities ? `${passportCities.length} cities` : ''),
    requests: [
      ['world_year', onceIf(({ passportCities }) => passportCities)],
      ['city_cluster', eachCity('passportCities', 15)],
    ],
  },
];

/**
 * An entry that is not offered becomes an empty array, which `flatMap` removes without leaving a
 * gap. The order is that of the requests, and within a request that of its items.
 */
const entriesOf = (requests: readonly Request[], small: boolean, props: LayoutPickerProps): LayoutEntry[] =>
  requests.flatMap((request) =>
    typeof request === 'string'
      ? (processLayout(request, undefined, small, props) ?? [])
      : request[1](props).flatMap((item) => processLayout(request[0], item, small, props) ?? []),
  );

/**
 * `describe` and `requests` are taken out here so that the rest can be spread into the heading,
 * which carries only plain fields.
 */
function processLayoutPod({ describe, requests, ...pod }: Pod, props: LayoutPickerProps): LayoutStripEntry[] {
  const description = describe(props);
  // Compares strictly with false, since an empty description is valid and must not suppress the
  // pod.
  if (description === false) return [];
  // The heading and the end marker are a pair that encloses the pod's entries. Both are returned
  // even if none of the requested layouts is offered.
  return [
    { ...pod, layoutType: 'pod', key: `pod_${pod.type}`, description },
    ...entriesOf(requests, true, props),
    { layoutType: 'endpod', key: `endpod_${pod.type}` },
  ];
}

/** Returns the layouts that a card's data can fill, in the order in which the layout picker shows them. */
export function getLayoutList(props: LayoutPickerProps): LayoutStripEntry[] {
  const { period, section } = props;
  if (period === 'year')
    return [...entriesOf(['year'], false, props), ...PODS.flatMap((pod) => processLayoutPod(pod, props))];
  // A week or month has one list whatever the section, so a heart card for a week shows the same
  // layouts as an overview of it. The section decides only for the remaining periods, such as a
  // day.
  return entriesOf(LISTS[period === 'week' || period === 'month' ? period : section], false, props);
}
