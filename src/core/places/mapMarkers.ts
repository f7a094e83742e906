import { parentOf } from './categories';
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

export function getMapColorsForPlace({ categories, parent }: MarkedPlace): MapMarkerStyle<string> {
  const main = categories?.[0];
  const slug = main ? (main.shortName ?? '').toLowerCase().replace('&', '').replace(' ', '-') : 'missing';
  const wider = parent || (main && parentOf(main));
  const colors = COLORS.get(slug) ?? COLORS.get(wider?.toLowerCase() ?? '');
  return { ...(colors ?? { foreground: '#91c9e6', background: '#4171a2' }) };
}

type Look = readonly [opacity: readonly [number, number], scale: readonly [number, number]];

/** The longer the stay, the larger the marker: each look holds below so many seconds. */
const LOOKS: readonly (readonly [under: number, look: Look])[] = [
  [
    660,
    [
      [1, 0.1],
      [0.09, 0.4],
    ],
  ],
  [
    2700,
    [
      [1, 0.1],
      [0.15, 0.45],
    ],
  ],
  [
    4320,
    [
      [1, 0.11],
      [0.2, 0.5],
    ],
  ],
  [
    7200,
    [
      [1, 0.12],
      [0.25, 0.15],
    ],
  ],
  [
    50_400,
    [
      [1, 0.15],
      [0.25, 0.65],
    ],
  ],
];
const NO_TIME: Look = [
  [0.1, 0.4],
  [0.35, 0.65],
];
const HOME: Look = [
  [0.7, 0.16],
  [0.35, 0.75],
];

function lookOf({ time = Infinity }: MarkedPlace): Look {
  return time === 0 ? NO_TIME : (LOOKS.find(([under]) => time < under)?.[1] ?? HOME);
}

const style = ([foreground, background]: readonly [number, number]): MapMarkerStyle<number> => ({
  foreground,
  background,
});

export const getMapOpacitiesForPlace = (place: MarkedPlace): MapMarkerStyle<number> => style(lookOf(place)[0]);
export const getMapScalesForPlace = (place: MarkedPlace): MapMarkerStyle<number> => style(lookOf(place)[1]);
