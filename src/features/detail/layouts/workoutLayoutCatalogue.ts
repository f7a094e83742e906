/*
 * Builds the layout options of a single workout. Each entry of the table tests the props for what
 * its layout draws on, such as a route, heart rates, calories or a photo, and passes the result to
 * `layoutOptionIf` with the texts and the picture. The helpers above share these tests and the
 * wording, so that related layouts agree on when they apply. The photo layouts also require that
 * there is no guest.
 */
import { NBSP } from '@/features/cards/entries/words';
import { type LayoutImage, type LayoutOptionBuilders, type LayoutPickerProps, layoutOptionIf } from './entries';
import { countOf, photoThumbnail } from './shared';

const NAMES = { run: `the${NBSP}run`, bike: `the${NBSP}ride`, gym: 'the workout' };
const MARKS = { run: 'steps_fill.png', bike: 'bike_fill.png', gym: 'workout_fill.png' } as const;

/**
 * A workout without a sport type is called "the workout". `markOf` has another default, the mark
 * of a run.
 */
const nameOf = ({ sportType = 'gym' }: LayoutPickerProps): string => NAMES[sportType];
/**
 * "your" without a guest; otherwise the guest's first name with 's, or "their" if there is none.
 */
function whose({ guest }: LayoutPickerProps): string {
  if (!guest) return 'your';
  return guest.firstName ? `${guest.firstName}'s` : 'their';
}

const hasTown = ({ location }: LayoutPickerProps): boolean => Boolean(location?.city || location?.state);
/**
 * A town is enough for a map, even without a single point.
 */
const hasMap = (props: LayoutPickerProps): boolean => countOf(props.item?.points) > 0 || hasTown(props);
/**
 * Whether the workout was outside. Unlike in `hasMap`, an empty list of points also counts, because the layout with a photo
 * works without a route, too.
 */
const wasOutside = (props: LayoutPickerProps): boolean => Boolean(props.item?.points) || hasTown(props);
/**
 * Needs at least 16 readings and a peak of 101 or more; a long but calm recording fails.
 */
const hasHeart = ({ item }: LayoutPickerProps): boolean =>
  (item?.heartrates?.count ?? 0) > 15 && (item?.heartrates?.maxHeartrate?.bpm ?? 0) > 100;
const burnt = ({ calories = 0 }: LayoutPickerProps, moreThan: number): boolean => calories > moreThan;

/**
 * A ride with neither points nor a place gets the mark of a run. An empty list of points still
 * counts as outside and keeps the bike.
 */
const markOf = (props: LayoutPickerProps): LayoutImage =>
  props.sportType === 'bike' && !wasOutside(props) ? MARKS.run : MARKS[props.sportType ?? 'run'];

export const workoutLayoutCatalogue: LayoutOptionBuilders = {
  sport_stats: (props) => layoutOptionIf(true, 'Stats', `The stats from ${nameOf(props)}`, 'stats.png'),
  sport_map2: (props) =>
    layoutOptionIf(hasMap(props), 'Minimal', `Simple, dark map of ${nameOf(props)}`, 'sport_map2.png'),
  sport_map1: (props) => layoutOptionIf(hasMap(props), 'Terrain', 'Hills, parks, beaches, etc.', 'sport_map1.png'),
  sport_map3: (props) =>
    layoutOptionIf(hasMap(props), 'Satellite', `Global imagery of ${nameOf(props)}`, 'sport_map3.png'),
  sport_elevation: (props) =>
    layoutOptionIf(
      (props.item?.climb ?? 0) > 45,
      'Elevation',
      `See ${whose(props)} total elevation gain`,
      'sport_elevation.png',
    ),

  // The food limits rise from 110 to 165 and 250, so 200 calories pass for cookies and donuts but
  // not for pizza.
  sport_cookies: (props) => layoutOptionIf(burnt(props, 110), 'Cookies', 'Calories burned in cookies!', 'cookie.jpg'),
  sport_donuts: (props) =>
    layoutOptionIf(
      burnt(props, 165),
      'Donuts',
      props.guest ? 'Calories burned in donuts!' : 'Wow, you burned a lot of calories!',
      'donut.jpg',
    ),
  sport_pizza: (props) => layoutOptionIf(burnt(props, 250), 'Pizza', `How many slices${NBSP}was that?`, 'pizza.jpg'),

  sport_cardio: (props) =>
    layoutOptionIf(hasHeart(props), 'Cardio', `See ${whose(props)} heart rate graph`, 'sport_heart.png'),
  sport_zones: (props) =>
    layoutOptionIf(
      hasHeart(props) && props.zones?.edges,
      'Zones',
      `See ${whose(props)} heart rate zones`,
      'heartzone.jpg',
    ),

  // A gym workout needs no place. The others must have been outside, as their text promises a map.
  sport_photo1: (props) => {
    const thumbnail = photoThumbnail(props, markOf(props));
    return props.sportType === 'gym'
      ? layoutOptionIf(!props.guest, 'Photo', 'Workout stats over your photo', thumbnail)
      : layoutOptionIf(!props.guest && wasOutside(props), 'Route', `Map ${nameOf(props)} over your photo`, thumbnail);
  },
  sport_photo2: (props) =>
    layoutOptionIf(!props.guest, 'Bar', `The stats from ${nameOf(props)}`, photoThumbnail(props, markOf(props))),
  // The duration comes last as a plain number, so 0 or a missing one fails the test.
  sport_photo3: (props) =>
    layoutOptionIf(
      !props.guest && (props.item?.meters ?? 0) > 100 && props.item?.duration,
      'Blurred',
      'Blurred image with your route',
      photoThumbnail(props, markOf(props), 'blurred'),
    ),
  sport_photo4: (props) =>
    layoutOptionIf(
      !props.guest && hasHeart(props),
      'Heart',
      'See your heart rate over a photo',
      photoThumbnail(props, 'heart_fill.png'),
    ),
};
