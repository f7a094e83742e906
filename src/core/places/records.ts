import type { DateTime } from '@/core/time';

export interface PlaceCategory {
  id?: string;
  foursquareId?: string;
  name?: string;
  shortName?: string;
  pluralName?: string;
  /** An address to which a size and ".png" are added. */
  iconPrefix?: string;
  /** Custom categories only. */
  color?: string;
  /** Groups of places carry this in place of `iconPrefix`. */
  icon?: string;
  /** The name of the wider category, such as "Food"; filled in on the phone. */
  parent?: string;
}

/** What a visit was identified as. A venue that somebody chose from the list is one, too. */
export interface Identification {
  name?: string;
  city?: string;
  country?: string;
  categoryList?: PlaceCategory[];
  /** A text in what the back end sends with a visit, a record in what it offers for one. */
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
  /** Seconds, of the whole stay. */
  duration: number;
  /** Absent or empty: not identified. */
  name?: string;
  city?: string;
  state?: string;
  country?: string;
  /** The main one first. */
  categories?: PlaceCategory[];
  categoryIconPrefix?: string;
  categoryName?: string;
  locationId?: string;
  service?: string;
  source?: string;
  identification?: Identification;
  createdTime?: DateTime;
  /** Shorter stays at the same spot that the back end has joined to this one. */
  merged?: { id?: string; startTime?: DateTime; endTime?: DateTime }[];
  /** Set on the phone: */
  type?: 'visit';
  key?: string;
  /** The record shows one day's part of a longer stay. */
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
  /** Set on the phone: */
  type?: 'travel';
  key?: string;
  /** Enough of the points to draw the way. */
  sampled?: TravelPoint[];
}

/** A venue that a visit may have been to. */
export interface NearbyPlace {
  name?: string;
  /** Metres from the asked point. */
  distance?: number;
  locationId?: { id?: string };
  categoryList?: PlaceCategory[];
  country?: string;
  streetAddress?: string;
  source?: string;
  /** Added on the phone: the number of own visits. */
  visits?: number;
  isAirport?: boolean;
}

export interface PassportPlace {
  name?: string;
  latitude?: number;
  longitude?: number;
}

/** A city as the passport of one year has it. */
export interface PassportCity {
  city?: string;
  state?: string;
  country?: string;
  countryCode?: string;
  /** Day keys. */
  daysSeen?: string[];
  /** Of all places with a name; `topPlaces` has only a few. */
  placesCount?: number;
  topPlaces?: PassportPlace[];
}
