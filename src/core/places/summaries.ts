import type { DateTime } from '@/core/time';
import type { MapMarkerStyle } from './mapMarkers';
import type { PassportCity, Travel, Visit } from './records';

/** What the getters of `PlacesStore` work out from visits and travels. */

export type VisitActivity = Visit & { type: 'visit' };
export type TravelActivity = Travel & { type: 'travel' };
export type Activity = VisitActivity | TravelActivity;

interface FeedDay {
  key: string;
  date: string;
  moment: DateTime;
}
export interface TimestampItem extends FeedDay {
  type: 'timestamp';
}
/** Stands for a day of which no visits are held. */
export interface EmptyDayItem extends FeedDay {
  type: 'empty';
  id: string;
  startTime: DateTime;
  endTime: DateTime;
  duration: number;
}
/** A row of the list of days. */
export type PlacesFeedItem = TimestampItem | EmptyDayItem | (Activity & { key: string });

/** For maps. */
export interface MapTravel extends Travel {
  /** Longitude before latitude. */
  geoJsonCoordinates: [number, number][];
}

/** The visits of one name, told by the first of them. */
export interface Place extends Visit {
  /** Visits. */
  count: number;
  /** Whole seconds, of all visits. */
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

/** How a map marks a place. */
export interface MapExtras {
  colors: MapMarkerStyle<string>;
  opacities: MapMarkerStyle<number>;
  scales: MapMarkerStyle<number>;
  bgColor: ParsedColor;
  fgColor: ParsedColor;
}

interface Group {
  /** Seconds. */
  time: number;
  /** Visits. */
  count: number;
  places: Place[];
}
export interface PlaceCategoryGroup extends Group {
  id?: string;
  shortName?: string;
  name?: string;
  /** The category's icon prefix. */
  icon?: string;
}
/** Holds the places first met, up to thirty. */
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
  /** Its cities. */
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
  /** Each day once, the earliest first. */
  daysSeen: string[];
  firstSeen?: DateTime;
  lastSeen?: DateTime;
}
/** A city with the days of every year that was asked for. */
export type SeenCity = PassportCity & Stay;
export interface PassportCountry extends Stay {
  country?: string;
  countryCode: string;
}

/** All that the list of visits shows. The map's records are those of the last three days. */
export interface VisitsListState {
  /** Whether any answer about visits has come. */
  fetched: boolean;
  /** The stay that ended last. */
  currentLocation?: Visit;
  /** How long that stay lasted, wherever it was. */
  homeHours: number;
  /** The last seen first. */
  places: Place[];
  travels: MapTravel[];
  /** How many recent visits wait for a name. */
  unidentified: number;
  items: PlacesFeedItem[];
}
