/*
 * Decides which layouts a week, month or year can offer, and words each offer. The table at the
 * end maps a layout key to a builder that takes the picker's props and gives a title, a
 * description and an image. Small factories above it take a threshold, a sport or a wording, so
 * that several keys share one rule. The builders hold no state and don't call one another, so they
 * can run in any order. Descriptions passed to `offerIf` are worked out before it sees its
 * condition, so they have to cope with missing data.
 */
import type { Sport } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import {
  bodyfatChange,
  formatCount,
  joinFirstWords,
  NBSP,
  weightChange,
  wholeDistance,
} from '@/features/cards/entries/words';
import { type BuildOffer, type Catalogue, type LayoutImage, type LayoutPickerProps, offerIf } from './entries';
import {
  categoriesMap,
  cityOfMap,
  countOf,
  motionMap,
  offerMindfulness,
  onlineSeconds,
  stepThumbnail,
  timeOnlineText,
} from './shared';

const nights =
  (moreThan: number): BuildOffer =>
  ({ sleep }) => {
    // Without sleep data the count is 0. The comparison is strict, so `nights(0)` needs one night
    // and `nights(5)` needs six.
    const count = sleep?.nightsTracked ?? 0;
    return offerIf(count > moreThan, 'Sleep', `Tracked ${count} nights${NBSP}of sleep`, 'sleep_dark.png');
  };

/**
 * With `mood(1)` the entry needs two moods, and with `mood(5)` six, so the plural "times" fits
 * wherever the condition holds.
 */
const mood =
  (moreThan: number): BuildOffer =>
  ({ moods }) =>
    offerIf(countOf(moods) > moreThan, 'Mood', `Checked ${countOf(moods)} times`, 'mood.jpg');

/**
 * The count alone decides. The average only fills the text, and is undefined there when the props
 * have no steps.
 */
const steps: BuildOffer = (props) =>
  offerIf(
    props.steps?.count,
    'Steps',
    `Average ${formatCount(props.steps?.average)} steps${NBSP}per day`,
    stepThumbnail(props),
  );

const weight: BuildOffer = ({ weights, weightsData, viewer }) => {
  // A missing change counts as 0 and so ends up as "stayed the same".
  const pounds = weightsData?.poundsDelta ?? 0;
  const { verb, amount } = weightChange(pounds, viewer);
  // The limit is in pounds, whatever units the viewer uses, and applies to gains and losses alike:
  // -0.2 reads as no change, while exactly 0.25 is worded as one.
  const description = Math.abs(pounds) < 0.25 ? 'Your weight stayed the same' : `You ${verb} ${amount}`;
  // Two conditions on two sources: the list of weights can't be empty, and the summary must count
  // at least three.
  return offerIf(countOf(weights) && (weightsData?.count ?? 0) > 2, 'Weight', description, 'weight_blue.png');
};

const bodyfat: BuildOffer = ({ bodyfats, bodyfatsData }) => {
  const points = bodyfatsData?.fatDelta ?? 0;
  const { verb, amount } = bodyfatChange(points);
  // A change of 0.05 in either direction counts as none; 0.1 is already named.
  const description = Math.abs(points) < 0.1 ? 'Percentage stayed the same' : `You ${verb} ${amount} percent bodyfat`;
  // Unlike for weight, the summary only has to exist; no least count is asked of it.
  return offerIf(countOf(bodyfats) && bodyfatsData, 'Bodyfat', description, 'bodyfat.png');
};

const simpleMap: BuildOffer = ({ visits }) => {
  // `cityOfMap` passes the visits oldest first. With 11 or more the eleventh is taken, with 2 to
  // 10 the second, and with one the first. The fallback is for a missing visit, not a missing
  // city: if the eleventh visit has no city, the text says "where you went".
  const city = cityOfMap(visits, (all) => (all[10] ?? all[1] ?? all[0])?.city);
  return offerIf(countOf(visits), 'Map', `Simple map of ${city ?? 'where you went'}`, 'locations.png');
};

/**
 * Periods not named here, such as a week, fall back to 1 in `hasEnough`.
 */
const LEAST_WORKOUTS: Partial<Record<LayoutPickerProps['period'], number>> = { month: 3, year: 5 };

type Kind = 'runs' | 'bikes' | 'gyms';
/**
 * For gyms the left side is false, so 1 applies in each period. Two gym workouts are enough in a
 * month, but two runs aren't, because a month asks for three.
 */
const hasEnough = (props: LayoutPickerProps, kind: Kind): boolean =>
  countOf(props[kind]) >= ((kind !== 'gyms' && LEAST_WORKOUTS[props.period]) || 1);

export const totalDistance = (sports: readonly Sport[] | undefined, { viewer }: LayoutPickerProps): string =>
  wholeDistance(TextUtils.getTotalDistance(sports), viewer);

/**
 * In a year the title is "List" instead of the sport's own.
 */
const list =
  (kind: Kind, title: string, did: string, image: LayoutImage): BuildOffer =>
  (props) => {
    const count = countOf(props[kind]);
    // One run gives "1 time" and four give "4 times". A count of 0 also gets a text, but
    // `hasEnough` is false then.
    const description = `${did} ${count}${NBSP}time${count > 1 ? 's' : ''}`;
    return offerIf(hasEnough(props, kind), props.period === 'year' ? 'List' : title, description, image);
  };

/**
 * Uses the same test as `list`, so a sport's list and map depend on the same number of workouts.
 * `describe` gets the finished distance and puts it into the sport's own sentence.
 */
const routes =
  (kind: Kind, describe: (distance: string) => string, image: LayoutImage): BuildOffer =>
  (props) =>
    offerIf(
      hasEnough(props, kind),
      'Map',
      describe(totalDistance(props[kind], props)),
      props.period === 'year' ? 'sport_map2.png' : image,
    );

const city: BuildOffer = ({ period, cities }, item) => {
  const { city: name, count, placesCount } = item?.city ?? {};
  // The larger of the two counts must be at least 3. In a month, at least three cities are needed
  // too, so a month spent in one or two cities fails the test.
  const known = Math.max(count ?? 0, placesCount ?? 0) > 2 && (period !== 'month' || countOf(cities) >= 3);
  // `||` also skips a count of 0: with 0 and a `placesCount` of 4, the text is "4 places".
  return offerIf(known && name, name ?? '', `${count || placesCount} places`, 'locations.png');
};

/** A year's entries are small: they have no description. */
const small =
  (title: string, image: LayoutImage, test: (props: LayoutPickerProps) => unknown): BuildOffer =>
  (props) =>
    test(props) ? { title, image } : undefined;

/**
 * Strict, so `over(5, 'runs')` starts at the sixth run. The limit is fixed when the table is
 * built; the props come with each call.
 */
const over = (count: number, kind: Kind | 'weights' | 'bodyfats') => (props: LayoutPickerProps) =>
  countOf(props[kind]) > count;
const onlineOver = (seconds: number) => (props: LayoutPickerProps) => onlineSeconds(props) > seconds;

/**
 * The list, map and city rows have no period in their keys. Their builders read `props.period`
 * instead, so one row serves several periods.
 */
export const rangeCatalogue: Catalogue = {
  week: ({ date }) => offerIf(true, 'Week', `The week of ${joinFirstWords(date.format('MMMM D'))}`, 'week.png'),
  sleep_week: nights(0),
  steps_week: steps,
  // Either source is enough: more than ten minutes online, or at least 11 music entries.
  mindmap_week: (props) =>
    offerIf(
      onlineSeconds(props) > 600 || countOf(props.music) > 10,
      'Mind Map',
      'Daily patterns of work & play',
      'mindmap.png',
    ),
  computer_week: (props) => offerIf(onlineSeconds(props) > 600, 'Computer', timeOnlineText(props), 'prod1.png'),
  mood_week: mood(1),
  weight_week: weight,
  bodyfat_week: bodyfat,
  map1_week: simpleMap,
  map2_week: categoriesMap,
  map3_week: motionMap,
  mindfulness_week: offerMindfulness(120),
  heart_week: ({ heart }) => offerIf(heart?.max, 'Heart', `Heart rate over${NBSP}the week`, 'heart.png'),
  glucose_week: ({ bloodsugar }) =>
    offerIf(countOf(bloodsugar?.items) > 1, 'Glucose', 'Week of blood sugar data', 'glucose.jpg'),
  ketones_week: ({ ketones }) =>
    offerIf(countOf(ketones?.items) > 1, 'Ketones', 'Week of blood ketone data', 'glucose.jpg'),

  running_list: list('runs', 'Running', 'Went running', 'running.png'),
  cycling_list: list('bikes', 'Cycling', 'Went cycling', 'cycling.png'),
  gyms_list: list('gyms', 'Workouts', 'Worked out', 'gym.png'),
  running_map: routes('runs', (distance) => `See the ${distance}${NBSP}you ran`, 'running.png'),
  cycling_map: routes('bikes', (distance) => `Rode ${distance}`, 'cycling.png'),
  city_cluster: city,

  month: ({ date }) => offerIf(true, date.format('MMMM'), `Monthly report for ${date.format('MMMM')}`, 'month.png'),
  sleep_month: nights(5),
  steps_month: steps,
  // Both limits must be passed: more than five hours in total and at least 11 days. The rounded
  // figure is therefore at least 5 when the condition holds; 19,800 seconds give 5.5 and show as
  // 6.
  computer_month: (props) =>
    offerIf(
      onlineSeconds(props) > 18_000 && (props.computer?.dayCount ?? 0) > 10,
      'Computer',
      `You were online for${NBSP}${Math.round(onlineSeconds(props) / 3600)} hours`,
      'computer.png',
    ),
  cardio: ({ hrv }) => offerIf(countOf(hrv) > 12, 'Cardio', 'Heart trends & analysis', 'heart.png'),
  mood_month: mood(5),
  heart_month: ({ heart }) => offerIf((heart?.days ?? 0) > 20, 'Heart', `Heart rate over${NBSP}the month`, 'heart.png'),
  weight_month: weight,
  bodyfat_month: bodyfat,
  map1_month: simpleMap,
  map2_month: categoriesMap,
  map3_month: motionMap,
  weeks_month: () => offerIf(true, 'Weeks', 'All weekly reports from the month', 'week.png'),

  // 2021 has its own picture; other years, earlier or later, share the one named for 2022.
  year: ({ date }) =>
    offerIf(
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
