/*
 * Chooses how a place's marker looks on the map. The colors depend on the main category, with the
 * wider category as a second choice. Opacities and scales depend on the time spent there: both
 * come from the same row of one table, so they change at the same durations.
 */
import { parentCategoryOf } from './categories';
import type { PlaceCategory } from './records';

export interface MapMarkerStyle<Value extends string | number = string | number> {
  foreground: Value;
  background: Value;
}

export interface MarkedPlace {
  categories?: PlaceCategory[];
  parent?: string;
  /** Seconds spent there. */
  time?: number;
}

/**
 * Slugs are separated by spaces, so a name of two words needs a hyphen here, as in `tea-shop`.
 */
const GROUPS: readonly (readonly [slugs: string, foreground: string, background: string])[] = [
  ['missing home building residence', '#139eff', '#0043ec'],
  ['restaurant food gourmet mexican vietnamese', '#ffb607', '#ef9800'],
  ['coffee tea-shop coffee-shop bakery café tea-room', '#f1710a', '#e4671c'],
  ['sushi japanese', '#ff7bc3', '#ec3a9b'],
  ['italian pizza', '#e9101f', '#e9101f'],
  ['gastropub nightlife nightclub entertainment-service bar theater cocktail wine-bar', '#bfcdf9', '#3a42eb'],
  ['hotel travel airport airport-gate airport-terminal airport-lounge train-station', '#08ead7', '#08ead7'],
  ['outdoors beach outdoors-recreation resort salad', '#24eda4', '#21d9ca'],
  ['medical', '#8e14ff', '#a810ff'],
  ['gym-fitness climbing-gym', '#4eff00', '#10e068'],
  ['tech-startup', '#5c88a8', '#668ead'],
];

const COLORS = new Map(
  GROUPS.flatMap(([slugs, foreground, background]) =>
    slugs.split(' ').map((slug) => [slug, { foreground, background }] as const),
  ),
);

/**
 * "Train Station" becomes `train-station` and is found directly. A short name that is not in the
 * table, with the parent "Food", gets the colors of `food`.
 */
export function getMapColorsForPlace({ categories, parent }: MarkedPlace): MapMarkerStyle<string> {
  const main = categories?.[0];
  const slug = main ? (main.shortName ?? '').toLowerCase().replace('&', '').replace(' ', '-') : 'missing';
  const wider = parent || (main && parentCategoryOf(main));
  const colors = COLORS.get(slug) ?? COLORS.get(wider?.toLowerCase() ?? '');
  // The copy keeps callers from changing an object that the table still holds.
  return { ...(colors ?? { foreground: '#91c9e6', background: '#4171a2' }) };
}

/**
 * The style of a place's marker, if the user stayed there for less than `under` seconds. A marker consists of a foreground
 * and a background, each with an opacity and a scale.
 */
type StayStyle = readonly [
  under: number,
  foregroundOpacity: number,
  backgroundOpacity: number,
  foregroundScale: number,
  backgroundScale: number,
];

/** The longer the stay, the larger the marker. The fourth style is an exception: its background is small. */
const STAY_STYLES: readonly StayStyle[] = [
  [660, 1, 0.1, 0.09, 0.4],
  [2700, 1, 0.1, 0.15, 0.45],
  [4320, 1, 0.11, 0.2, 0.5],
  [7200, 1, 0.12, 0.25, 0.15],
  [50_400, 1, 0.15, 0.25, 0.65],
];
/**
 * For 50,400 seconds (14 hours) or more, and for places whose time is unknown.
 */
const LONG_STAY: StayStyle = [Infinity, 0.7, 0.16, 0.35, 0.75];
const NO_STAY: StayStyle = [0, 0.1, 0.4, 0.35, 0.65];

/**
 * Zero is tested first, or it would match the row for stays under 660 seconds. Limits are
 * exclusive: exactly 660 gets the second row. An unknown time counts as `Infinity`, which is below
 * no limit.
 */
const stayStyleOf = ({ time = Infinity }: MarkedPlace): StayStyle =>
  time === 0 ? NO_STAY : (STAY_STYLES.find(([under]) => time < under) ?? LONG_STAY);

/**
 * An hour, 3600 seconds, falls into the row of 4320 and gives opacities of 1 and 0.11.
 */
export function getMapOpacitiesForPlace(place: MarkedPlace): MapMarkerStyle<number> {
  const [, foreground, background] = stayStyleOf(place);
  return { foreground, background };
}

export function getMapScalesForPlace(place: MarkedPlace): MapMarkerStyle<number> {
  // Skips the limit and both opacities; an hour gives scales of 0.2 and 0.5.
  const [, , , foreground, background] = stayStyleOf(place);
  return { foreground, background };
}
