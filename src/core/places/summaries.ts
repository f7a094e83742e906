import type { DateTime } from '@/core/time';
import type { MapMarkerStyle } from './mapMarkers';
import type { PassportCity, Travel, Visit } from './records';

/** The types that the getters of `PlacesStore` return. */

export type VisitActivity = Visit & { type: 'visit' };
export type TravelActivity = Travel & { type: 'travel' };
export type VisitOrTravel = VisitActivity | TravelActivity;

interface FeedDay {
  key: string;
  date: string;
  moment: DateTime;
}
export interface DayHeaderItem extends FeedDay {
  type: 'timestamp';
}
/** The row of a day without visits. */
export interface EmptyDayItem extends FeedDay {
  type: 'empty';
  id: string;
  startTime: DateTime;
  endTime: DateTime;
  duration: number;
}
/** A row of the list of days. */
export type PlacesFeedItem = DayHeaderItem | EmptyDayItem | (VisitOrTravel & { key: string });

/** A travel with the coordinates that a map needs. */
export interface MapTravel extends Travel {
  /** Longitude before latitude. */
  geoJsonCoordinates: [number, number][];
}

/**
 * Visits of the same name, or of the same position if they have no name: the fields of the first visit, with the totals of
 * all.
 */
export interface Place extends Visit {
  /** The number of visits. */
  count: number;
  /** The total duration of all visits, in seconds. */
  time: number;
  firstSeen: DateTime;
  lastSeen: DateTime;
}

export interface ParsedColor {
  red: number;
  green: number;
  blue: number;
  alpha: number;
}

export interface MarkerAppearance {
  colors: MapMarkerStyle<string>;
  opacities: MapMarkerStyle<number>;
  scales: MapMarkerStyle<number>;
  bgColor: ParsedColor;
  fgColor: ParsedColor;
}

interface Group {
  /** Seconds. */
  time: number;
  /** The number of visits. */
  count: number;
  places: Place[];
}
export interface PlaceCategoryGroup extends Group {
  id?: string;
  shortName?: string;
  name?: string;
  /** The start of the icon's URL, to which a size and ".png" are added. */
  icon?: string;
}
/** `places` contains only the first thirty places of the city. */
export interface PlaceCityGroup extends Group {
  city?: string;
  state?: string;
  country?: string;
  countryCode?: string;
  firstSeen: DateTime;
  lastSeen: DateTime;
}
export interface PlaceCountryGroup {
  name?: string;
  countryCode: string;
  /** The country's cities. */
  places: PlaceCityGroup[];
  count: number;
}

export interface TravelStat {
  /** The mode of travel. */
  activity: string;
  count: number;
  /** Seconds. */
  duration: number;
  /** Metres. */
  distance: number;
}

interface Stay {
  /** Each day once, earliest first. */
  daysSeen: string[];
  firstSeen?: DateTime;
  lastSeen?: DateTime;
}
/** A city of the passport, with its days from all years that were fetched. */
export type SeenCity = PassportCity & Stay;
export interface PassportCountry extends Stay {
  country?: string;
  countryCode: string;
}

/** The state of the list of visits and of its map. The map shows the `places` and `travels` of the last three days. */
export interface VisitsListState {
  /** Whether a response with visits has arrived. */
  fetched: boolean;
  /** The visit that ended last. */
  currentLocation?: Visit;
  /** How many hours `currentLocation` lasted. In spite of the name, that place need not be the user's home. */
  homeHours: number;
  /** The most recently visited place comes first. */
  places: Place[];
  travels: MapTravel[];
  /** The number of recent visits without a name. */
  unidentified: number;
  items: PlacesFeedItem[];
}
