import type { DateTime } from '@/core/time';

export interface PlaceCategory {
  id?: string;
  foursquareId?: string;
  name?: string;
  shortName?: string;
  pluralName?: string;
  /** The start of the icon's URL, to which a size and ".png" are added. */
  iconPrefix?: string;
  /** Custom categories only. */
  color?: string;
  /** Groups of places have this instead of `iconPrefix`. */
  icon?: string;
  /** The name of the wider category, such as "Food". Set by the app. */
  parent?: string;
}

/** The place that a visit was identified as: one that the user entered, or a venue from the list. */
export interface Identification {
  name?: string;
  city?: string;
  country?: string;
  categoryList?: PlaceCategory[];
  /** A string in the records of visits, an object in the list of venues. */
  locationId?: string | { id?: string };
  streetAddress?: string;
  latitude?: number;
  longitude?: number;
  /** "user" for a custom place. */
  source?: string;
}

/** A stay at one place. */
export interface Visit {
  id: string;
  startTime: DateTime;
  endTime: DateTime;
  latitude: number;
  longitude: number;
  /** Seconds of the whole stay. */
  duration: number;
  /** Missing or empty if the visit was not identified. */
  name?: string;
  city?: string;
  state?: string;
  country?: string;
  /** The main category comes first. */
  categories?: PlaceCategory[];
  categoryIconPrefix?: string;
  categoryName?: string;
  locationId?: string;
  service?: string;
  source?: string;
  identification?: Identification;
  createdTime?: DateTime;
  /** Shorter stays at the same spot that the back end has merged into this one. */
  merged?: { id?: string; startTime?: DateTime; endTime?: DateTime }[];
  /** Set by the app: */
  type?: 'visit';
  key?: string;
  /** The record is cut to one day's part of a longer stay. */
  truncatedStart?: boolean;
  truncatedEnd?: boolean;
}

export interface TravelPoint {
  lat: number;
  lon: number;
  /** Unix seconds. */
  time?: number;
}

/** A movement between two places. */
export interface Travel {
  id: string;
  userId?: string;
  service?: string;
  startTime: DateTime;
  endTime: DateTime;
  /** A travel mode, at times followed by "-smoothed". */
  activity?: string;
  /** Metres. */
  distance?: number;
  points?: TravelPoint[];
  /** Set by the app: */
  type?: 'travel';
  key?: string;
  /** Enough of the points to draw the path. */
  sampled?: TravelPoint[];
}

/** A venue near a visit, which the user may choose as its place. */
export interface NearbyPlace {
  name?: string;
  /** Metres from the requested point. */
  distance?: number;
  locationId?: { id?: string };
  categoryList?: PlaceCategory[];
  country?: string;
  streetAddress?: string;
  source?: string;
  /** Added by `getNearbyPlaces`: the number of the user's own visits. */
  visits?: number;
  isAirport?: boolean;
}

export interface PassportPlace {
  name?: string;
  latitude?: number;
  longitude?: number;
}

/** A city in the passport of one year. */
export interface PassportCity {
  city?: string;
  state?: string;
  country?: string;
  countryCode?: string;
  /** Day keys. */
  daysSeen?: string[];
  /** The number of all places with a name, of which `topPlaces` contains only a few. */
  placesCount?: number;
  topPlaces?: PassportPlace[];
}
