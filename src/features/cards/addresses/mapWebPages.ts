import { createLookupTable } from '@/core/text/tables/lookupTable';
import { settings } from '@/settings';

/** What the user has selected on a card with cities. */
export interface SelectedCity {
  /**
   * The city that the map shows: 0 for the most visited city, 1 for the next. The website calls this parameter `cluster`.
   */
  cluster: number;
  /** A city's name, URL-encoded. */
  city: string;
}

/** A map of the places where a user was. */
export interface MapWebPage {
  /**
   * The days on the map. "day" is the card's date, and "days" are all days that the card covers. "year" is the calendar
   * year of the card's date, and "autumn" is the part of that year from September on.
   */
  span: 'day' | 'days' | 'year' | 'autumn';
  query: string | ((chosen: SelectedCity) => string);
  /** The end of the query: `drawn` for a drawn map, `photographed` for satellite imagery. */
  drawn: string;
  photographed: string;
}

/** On satellite imagery, routes are white. */
const fromAbove = (opacity: number) => `&tiles=${settings.serviceSatelliteTiles}&color=fff&opacity=${opacity}`;

const map = (
  span: MapWebPage['span'],
  drawn: number,
  photographed: number,
  query: MapWebPage['query'],
): MapWebPage => ({
  span,
  query,
  drawn: `&opacity=${drawn}`,
  photographed: fromAbove(photographed),
});

// Each of these functions is for several similar maps in the table below, which differ mainly in their zoom level.
const sports = (padding: number, framing: string) =>
  map('days', 0.95, 0.4, `padding=${padding}&travel=sport&copy=left&${framing}&beta=on`);
const placesOfDay = (padding: number, framing: string) =>
  map('day', 0.8, 0.6, `padding=${padding}&travel=focus&label=dots&copy=bottom&${framing}&breakdown=on&beta=on`);
const placesOfDays = (padding: number, framing: string) =>
  map('days', 0.8, 0.4, `padding=${padding}&travel=focus&label=dots&copy=both&breakdown=on&${framing}&beta=on`);
const cities = (padding: number, tighten: number) =>
  map(
    'days',
    0.8,
    0.6,
    ({ cluster }) =>
      `padding=${padding}&travel=all&copy=bottom&tighten=${tighten}&info=city&cluster=${cluster}&beta=on`,
  );

const everywhere = map('days', 0.75, 0.4, 'padding=24&travel=all&cluster=global&beta=on');
/** For maps that ignore the card's satellite switch. */
const fixed = { drawn: '', photographed: '' };

export const mapWebPages = createLookupTable<MapWebPage>({
  map1: {
    ...map('day', 0.75, 0.6, 'padding=42&travel=all&copy=both&label=number&beta=on'),
    drawn: '&color=1099f9&opacity=0.75',
  },
  map1_week: map('days', 0.75, 0.4, 'padding=24&travel=all&cluster=smart&label=number&beta=on'),
  map1_month: map('days', 0.75, 0.4, 'padding=24&travel=all&cluster=smart&tighten=0.04&label=number&beta=on'),
  map1_month_global: { ...everywhere, photographed: `${everywhere.photographed}&label=dots` },
  map1_month_tighten: map('days', 0.75, 0.4, 'padding=12&travel=all&cluster=smart&tighten=0.01&label=number&beta=on'),

  map2: map('day', 0.95, 0.5, 'padding=56&travel=all&copy=left&beta=on'),
  map2_week: sports(56, 'cluster=smart'),
  map2_month: sports(56, 'cluster=smart'),
  map2_month_global: sports(56, 'cluster=global'),
  map2_month_tighten: sports(24, 'cluster=smart&tighten=0.01'),

  map3: placesOfDay(24, 'cluster=smart'),
  map3_global: placesOfDay(24, 'cluster=global'),
  map3_tighten: placesOfDay(8, 'cluster=smart&tighten=0.01'),
  map3_week: placesOfDays(36, 'cluster=smart'),
  map3_month: placesOfDays(36, 'cluster=smart'),
  map3_week_global: placesOfDays(42, 'cluster=global'),
  map3_month_global: placesOfDays(42, 'cluster=global'),
  map3_week_tighten: placesOfDays(42, 'cluster=smart&tighten=0.01'),
  map3_month_tighten: placesOfDays(16, 'cluster=smart&tighten=0.01'),

  map4_week: cities(42, 0.04),
  map4_month: cities(56, 0.05),
  city_cluster: map(
    'days',
    0.8,
    0.45,
    ({ city }) => `padding=24&copy=bottom&info=city&travel=walk&cluster=city&cityname=${city}`,
  ),

  steps2: map('day', 0.88, 0.68, 'padding=32&travel=walk&copy=bottom'),
  steps2_global: map('day', 0.88, 0.68, 'padding=32&travel=all&copy=bottom&cluster=global'),
  steps2_tighten: map('day', 0.88, 0.68, 'padding=8&travel=all&copy=bottom&cluster=smart&tighten=0.01'),
  steps_month: map('days', 0.8, 0.45, 'padding=32&travel=walk&label=dots&copy=topleft&cluster=motion'),
  running_map: map('days', 0.88, 0.6, 'padding=16&label=dots&travel=run&places=skip&cluster=motion'),
  cycling_map: map('days', 0.88, 0.6, 'padding=16&label=dots&travel=bike&places=skip&cluster=motion&accent=orange'),

  steps_year: map(
    'autumn',
    0.8,
    0.45,
    'padding=8&travel=walk&places=skip&copy=topleft&label=dots&cluster=smart&tighten=0.008',
  ),
  places_year: map(
    'year',
    0.8,
    0.45,
    'padding=32&travel=sport&copy=left&label=circle&unidentified=on&cluster=smart&tighten=0.008',
  ),
  world_year: {
    span: 'year',
    query: `padding=62&travel=none&copy=bottom&label=dots&cluster=global${fromAbove(0.64)}`,
    ...fixed,
  },
  map_unidentified: {
    span: 'day',
    query: 'padding=24&travel=all&copy=both&opacity=0.55&unidentified=on&cluster=global',
    ...fixed,
  },
});
