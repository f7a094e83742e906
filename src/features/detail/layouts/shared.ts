import type { Visit } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import { hoursText, keepFirstWordsTogether, NBSP } from '@/features/cards/entries/words';
import { CardLayoutHelpers } from '@/shared/cards';
import {
  type BuildLayoutOption,
  type LayoutImage,
  type LayoutPickerProps,
  layoutOptionIf,
  type Thumbnail,
} from './entries';

/** Helpers for the layouts of days, workouts and longer periods. */

export const countOf = (list?: readonly unknown[] | null): number => list?.length ?? 0;

export const getSecondsOnline = ({ computer }: LayoutPickerProps): number => computer?.total ?? 0;

export const timeOnlineText = (props: LayoutPickerProps): string =>
  `You were online for${NBSP}${hoursText(getSecondsOnline(props))} hours`;

/** Returns a thumbnail of the card's photo with `mark` over it. Without a photo, the thumbnail is the picture `plain`. */
export const photoThumbnail = (
  { image }: LayoutPickerProps,
  mark: LayoutImage,
  photoLook?: Thumbnail['photoLook'],
  plain: LayoutImage = 'sport_photo1.png',
): Thumbnail =>
  image?.processedUri ? { image: 'dark.png', photo: image.processedUri, photoLook, mark } : { image: plain };

const STEP_GROUNDS = ['green', 'yellow', 'orange', 'red'] as const;

export function stepsThumbnail({ steps }: LayoutPickerProps): Thumbnail {
  const tone = CardLayoutHelpers.getCardColor('steps1', { steps });
  return { image: `${STEP_GROUNDS.find((ground) => ground === tone) ?? 'dark'}.png`, mark: 'steps_fill.png' };
}

/**
 * Whether the entries of the layout picker show the user's weight in kilograms. For users with "british" units, they show
 * the weight in pounds, but changes of it in kilograms.
 */
export const showsWeightInKilos = ({ viewer }: LayoutPickerProps): boolean =>
  viewer.displayPreferences?.units === 'metric';

export const latestWeight = (props: LayoutPickerProps): string =>
  TextUtils.getFormattedWeight(props.weights?.[0]?.pounds, showsWeightInKilos(props));

/**
 * Returns the city to name in a map's description, or undefined if the user has travelled to another city. `earlier`
 * returns the city of one of the first visits, which is compared with the city of the latest visit.
 */
export function cityOfMap(
  latestFirst: readonly Visit[] | undefined,
  earlier: (inOrder: readonly Visit[]) => string | undefined,
): string | undefined {
  const city = earlier([...(latestFirst ?? [])].reverse());
  return city && city === latestFirst?.[0]?.city ? keepFirstWordsTogether(city) : undefined;
}

export const mindfulnessLayout =
  (leastSeconds: number): BuildLayoutOption =>
  ({ mindfulness }) => {
    const seconds = mindfulness?.duration ?? 0;
    const breathing = seconds < 300 || (seconds < 600 && countOf(mindfulness?.items) > 2);
    const description = `${TextUtils.durationFormat(seconds)} of ${breathing ? 'breathing' : 'meditation'}!`;
    return layoutOptionIf(seconds > leastSeconds, 'Mindful', description, 'mindfulness.png');
  };

export const placeCategoriesLayout: BuildLayoutOption = ({ visits, categories }) =>
  layoutOptionIf(
    countOf(visits) > 1 && countOf(categories) > 1,
    'Categories',
    'Types of places you went to',
    'map2.png',
  );

export const travelMapLayout: BuildLayoutOption = ({ visits }) =>
  layoutOptionIf(countOf(visits), 'Motion', 'How you traveled around town', 'map2.png');
