/*
 * Holds the rules by which a week, a month or a year gets its layout options. Each key in the
 * closing table leads to a function of the picker's props, which tests whether there is enough
 * data and composes the title, text and thumbnail. Rules used by more than one key are named
 * constants or factories, so changing one of them changes all the keys that use it. Nothing is
 * cached: counts and totals are read from the props on each call. The tests often yield a number
 * or an object instead of a boolean, and only their truthiness matters.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import {
  bodyfatChange,
  formatCount,
  keepFirstWordsTogether,
  NBSP,
  roundedDistance,
  weightChange,
} from '@/features/cards/entries/words';
import { ActivityHelpers } from '@/shared/activities';
import {
  type BuildLayoutOption,
  type LayoutImage,
  type LayoutOptionBuilders,
  type LayoutPickerProps,
  layoutOptionIf,
} from './entries';
import {
  cityOfMap,
  countOf,
  getSecondsOnline,
  mindfulnessLayout,
  placeCategoriesLayout,
  stepsThumbnail,
  timeOnlineText,
  travelMapLayout,
} from './shared';

/**
 * The outer call fixes the limit while the table is built; the inner function runs later with the
 * props.
 */
const nights =
  (moreThan: number): BuildLayoutOption =>
  ({ sleep }) => {
    // Missing sleep data is treated like a period with no tracked nights, which fails even the
    // lowest limit, `nights(0)`.
    const count = sleep?.nightsTracked ?? 0;
    return layoutOptionIf(count > moreThan, 'Sleep', `Tracked ${count} nights${NBSP}of sleep`, 'sleep_dark.png');
  };

/**
 * The limit itself isn't enough: five moods in a month fail `mood(5)`, and six pass.
 */
const mood =
  (moreThan: number): BuildLayoutOption =>
  ({ moods }) =>
    layoutOptionIf(countOf(moods) > moreThan, 'Mood', `Checked ${countOf(moods)} times`, 'mood.jpg');

/**
 * A step count of 0 is falsy and fails just like missing steps. The thumbnail's colour comes from
 * `stepsThumbnail`, which looks at the same steps.
 */
const steps: BuildLayoutOption = (props) =>
  layoutOptionIf(
    props.steps?.count,
    'Steps',
    `Average ${formatCount(props.steps?.average)} steps${NBSP}per day`,
    stepsThumbnail(props),
  );

const weight: BuildLayoutOption = ({ weights, weightsData, viewer }) => {
  // The change keeps its sign for `weightChange`; the sign is only dropped for the comparison
  // below.
  const pounds = weightsData?.poundsDelta ?? 0;
  const { verb, amount } = weightChange(pounds, viewer);
  // A change of 0.2 pounds up or down is reported as none, and 0.25 is the smallest one that is
  // put into words. Converting to the viewer's units doesn't move this limit.
  const description = Math.abs(pounds) < 0.25 ? 'Your weight stayed the same' : `You ${verb} ${amount}`;
  // An empty list gives 0 and ends the test early. Otherwise the summary needs a count of 3 or
  // more.
  return layoutOptionIf(countOf(weights) && (weightsData?.count ?? 0) > 2, 'Weight', description, 'weight_blue.png');
};

const bodyfat: BuildLayoutOption = ({ bodyfats, bodyfatsData }) => {
  const points = bodyfatsData?.fatDelta ?? 0;
  const { verb, amount } = bodyfatChange(points);
  // The limit is in percentage points: -0.05 reads as unchanged, and -0.1 is named as a change.
  const description = Math.abs(points) < 0.1 ? 'Percentage stayed the same' : `You ${verb} ${amount} percent bodyfat`;
  // `bodyfatsData` is tested as an object, so a summary with a change of 0 still passes.
  return layoutOptionIf(countOf(bodyfats) && bodyfatsData, 'Bodyfat', description, 'bodyfat.png');
};

const simpleMap: BuildLayoutOption = ({ visits }) => {
  // Compares an early visit with the latest. Of 5 visits in order of time the second is used, and
  // of 20 the eleventh. `cityOfMap` gives undefined when the two cities differ, and the text then
  // avoids naming one.
  const city = cityOfMap(visits, (all) => (all[10] ?? all[1] ?? all[0])?.city);
  return layoutOptionIf(countOf(visits), 'Map', `Simple map of ${city ?? 'where you went'}`, 'locations.png');
};

/**
 * Holds for runs and bike rides only; `hasEnough` doesn't look here for gyms.
 */
const LEAST_WORKOUTS: Partial<Record<LayoutPickerProps['period'], number>> = { month: 3, year: 5 };

type Kind = 'runs' | 'bikes' | 'gyms';
/**
 * The `|| 1` covers both gyms and periods without an entry, and makes sure that an empty list
 * never passes. Four rides are enough for a month but not for a year, which needs five.
 */
const hasEnough = (props: LayoutPickerProps, kind: Kind): boolean =>
  countOf(props[kind]) >= ((kind !== 'gyms' && LEAST_WORKOUTS[props.period]) || 1);

/**
 * Hands over the total time along with the distance, both taken from the same list, so the two
 * describe the same workouts.
 */
export const formatTotalDistance = (sports: readonly Sport[] | undefined, { viewer }: LayoutPickerProps): string =>
  roundedDistance(TextUtils.getTotalDistance(sports), viewer, ActivityHelpers.getActivityTotals(sports).time);

/**
 * `did` is the start of the sentence: "Went running" with 3 runs becomes "Went running 3 times".
 */
const list =
  (kind: Kind, title: string, did: string, image: LayoutImage): BuildLayoutOption =>
  (props) => {
    const count = countOf(props[kind]);
    const description = `${did} ${count}${NBSP}time${count > 1 ? 's' : ''}`;
    return layoutOptionIf(hasEnough(props, kind), props.period === 'year' ? 'List' : title, description, image);
  };

/**
 * The year replaces the sport's image with the shared map picture, while the sentence from
 * `describe` stays the same in all periods.
 */
const routes =
  (kind: Kind, describe: (distance: string) => string, image: LayoutImage): BuildLayoutOption =>
  (props) =>
    layoutOptionIf(
      hasEnough(props, kind),
      'Map',
      describe(formatTotalDistance(props[kind], props)),
      props.period === 'year' ? 'sport_map2.png' : image,
    );

const city: BuildLayoutOption = ({ period, cities }, item) => {
  // `item` is optional and may have no city; the empty object then leaves all three values
  // undefined, and the test below fails.
  const { city: name, count, placesCount } = item?.city ?? {};
  // Counts of 1 and 3 pass, because the larger one is compared. Only a month also looks at the
  // number of cities, so a week or a year can offer its sole city.
  const known = Math.max(count ?? 0, placesCount ?? 0) > 2 && (period !== 'month' || countOf(cities) >= 3);
  return layoutOptionIf(known && name, name ?? '', `${count || placesCount} places`, 'locations.png');
};

/** A year's entries are small: they have no description. */
const small =
  (title: string, image: LayoutImage, test: (props: LayoutPickerProps) => unknown): BuildLayoutOption =>
  (props) =>
    test(props) ? { title, image } : undefined;

const over = (count: number, kind: Kind | 'weights' | 'bodyfats') => (props: LayoutPickerProps) =>
  countOf(props[kind]) > count;
/**
 * Missing computer data counts as 0 seconds. `onlineOver(6000)` asks for more than 100 minutes in
 * the whole year.
 */
const onlineOver = (seconds: number) => (props: LayoutPickerProps) => getSecondsOnline(props) > seconds;

/**
 * Where one person's data may be sparse, several keys can fail together: the three keys with
 * `onlineOver(6000)` share one limit, and the streaks need twice as much.
 */
export const rangeLayoutCatalogue: LayoutOptionBuilders = {
  week: ({ date }) =>
    layoutOptionIf(true, 'Week', `The week of ${keepFirstWordsTogether(date.format('MMMM D'))}`, 'week.png'),
  sleep_week: nights(0),
  steps_week: steps,
  // Music can make up for little time online, so this may pass where `computer_week`, with the
  // same limit of 600 seconds, fails.
  mindmap_week: (props) =>
    layoutOptionIf(
      getSecondsOnline(props) > 600 || countOf(props.music) > 10,
      'Mind Map',
      'Daily patterns of work & play',
      'mindmap.png',
    ),
  computer_week: (props) =>
    layoutOptionIf(getSecondsOnline(props) > 600, 'Computer', timeOnlineText(props), 'prod1.png'),
  mood_week: mood(1),
  weight_week: weight,
  bodyfat_week: bodyfat,
  map1_week: simpleMap,
  map2_week: placeCategoriesLayout,
  map3_week: travelMapLayout,
  mindfulness_week: mindfulnessLayout(120),
  heart_week: ({ heart }) => layoutOptionIf(heart?.max, 'Heart', `Heart rate over${NBSP}the week`, 'heart.png'),
  // A single reading isn't enough; two are the least, as for ketones below.
  glucose_week: ({ bloodsugar }) =>
    layoutOptionIf(countOf(bloodsugar?.items) > 1, 'Glucose', 'Week of blood sugar data', 'glucose.jpg'),
  ketones_week: ({ ketones }) =>
    layoutOptionIf(countOf(ketones?.items) > 1, 'Ketones', 'Week of blood ketone data', 'glucose.jpg'),

  running_list: list('runs', 'Running', 'Went running', 'running.png'),
  cycling_list: list('bikes', 'Cycling', 'Went cycling', 'cycling.png'),
  gyms_list: list('gyms', 'Workouts', 'Worked out', 'gym.png'),
  running_map: routes('runs', (distance) => `See the ${distance}${NBSP}you ran`, 'running.png'),
  cycling_map: routes('bikes', (distance) => `Rode ${distance}`, 'cycling.png'),
  city_cluster: city,

  month: ({ date }) =>
    layoutOptionIf(true, date.format('MMMM'), `Monthly report for ${date.format('MMMM')}`, 'month.png'),
  sleep_month: nights(5),
  steps_month: steps,
  // A few long days don't suffice: 40 hours spread over 10 days fail, and 6 hours over 11 days
  // pass.
  computer_month: (props) =>
    layoutOptionIf(
      getSecondsOnline(props) > 18_000 && (props.computer?.dayCount ?? 0) > 10,
      'Computer',
      `You were online for${NBSP}${Math.round(getSecondsOnline(props) / 3600)} hours`,
      'computer.png',
    ),
  cardio: ({ hrv }) => layoutOptionIf(countOf(hrv) > 12, 'Cardio', 'Heart trends & analysis', 'heart.png'),
  mood_month: mood(5),
  // Counts days and not readings, and needs at least 21 of them. A missing number counts as 0.
  heart_month: ({ heart }) =>
    layoutOptionIf((heart?.days ?? 0) > 20, 'Heart', `Heart rate over${NBSP}the month`, 'heart.png'),
  weight_month: weight,
  bodyfat_month: bodyfat,
  map1_month: simpleMap,
  map2_month: placeCategoriesLayout,
  map3_month: travelMapLayout,
  weeks_month: () => layoutOptionIf(true, 'Weeks', 'All weekly reports from the month', 'week.png'),

  year: ({ date }) =>
    layoutOptionIf(
      true,
      'Annual Report',
      `See everything you did in${NBSP}${date.format('YYYY')}`,
      date.year() === 2021 ? 'year_2021.jpg' : 'year_2022.jpg',
    ),
  steps_calendar: small('Days', 'month.png', (props) => props.steps?.count),
  steps_year: small('Map', 'sport_map2.png', (props) => props.steps?.count && countOf(props.visits)),
  awards_runs: small('Records', 'trophy.png', over(5, 'runs')),
  running_calendar: small('Streaks', 'month.png', over(25, 'runs')),
  donuts_runs: small('Donuts', 'sport_donut.png', over(5, 'runs')),
  gyms_calendar: small('Streaks', 'month.png', over(15, 'gyms')),
  awards_bikes: small('Records', 'trophy.png', over(5, 'bikes')),
  cycling_calendar: small('Streaks', 'month.png', over(15, 'bikes')),
  donuts_bikes: small('Donuts', 'sport_donut.png', over(5, 'bikes')),
  weight_year: small('Weight', 'weight_blue.png', over(0, 'weights')),
  bodyfat_year: small('Bodyfat', 'bodyfat_yellow.png', over(0, 'bodyfats')),
  weight_bodyfat_year: small('Both', 'weight_green.png', (props) => countOf(props.weights) && countOf(props.bodyfats)),
  computer_year: small('Time', 'prod1.png', onlineOver(6000)),
  computer_year_apps: small('Apps', 'prod_dark.png', onlineOver(6000)),
  computer_year_apps_productive: small('Productive', 'prod_dark.png', onlineOver(6000)),
  computer_calendar: small('Streaks', 'month.png', onlineOver(12_000)),
  world_year: small('World', 'map2.png', () => true),
};
