import type { NearbyPlace, PassportCity, Travel, Visit } from './records';

/** A day's visits and travels, in the order in which they arrived. A record that arrives again moves to the end. */
export interface DayPlaces {
  visits: Visit[];
  travels: Travel[];
}

export class UserPlaces {
  readonly days = new Map<string, DayPlaces>();
  /** By year. */
  readonly passport = new Map<string, PassportCity[]>();

  /** Returns the lists of a day, which are created if missing. */
  day(date: string): DayPlaces {
    let day = this.days.get(date);
    if (!day) {
      day = { visits: [], travels: [] };
      this.days.set(date, day);
    }
    return day;
  }
}

export type Coordinate = number | undefined;

export const getPointKey = (latitude: Coordinate, longitude: Coordinate): string => `${latitude},${longitude}`;
export const getSearchResultsKey = (latitude: Coordinate, longitude: Coordinate, keyword: string): string =>
  `${getPointKey(latitude, longitude)}-${keyword}`;

/** Where people have been: everything received since the user signed in. `storing.ts` writes it, `getters/` reads it. */
export class PlacesState {
  readonly users = new Map<string, UserPlaces>();
  readonly visits = new Map<string, Visit>();
  readonly travels = new Map<string, Travel>();
  /** The venues near each requested position, by `getPointKey`. */
  readonly nearby = new Map<string, NearbyPlace[]>();
  readonly searches = new Map<string, NearbyPlace[]>();
  /** The ids of the visits in each grid cell, by `getLocationKey`. */
  readonly visitsByLocation = new Map<string, Set<string>>();
  /**
   * The years for which the passport of any user has arrived, in order of arrival. A passport lists the cities that a user
   * visited in one year.
   */
  readonly passportYears = new Set<string>();
  /** Whether a list of visits has arrived, even an empty one. */
  fetched = false;

  /** Returns the records of a user, which are created if missing. */
  user(userId: string): UserPlaces {
    let user = this.users.get(userId);
    if (!user) {
      user = new UserPlaces();
      this.users.set(userId, user);
    }
    return user;
  }
  readDay(userId: UserId, date: string): Readonly<DayPlaces> | undefined {
    return this.users.get(userId ?? '')?.days.get(date);
  }
}

/** Missing until the viewer is loaded. Screens call the getters before that, and get no records. */
export type UserId = string | null | undefined;
