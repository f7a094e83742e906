import type { NearbyPlace, PassportCity, Travel, Visit } from './records';

/** In the order in which they came; a record that came again is the last one. */
export interface DayPlaces {
  visits: Visit[];
  travels: Travel[];
}

export class UserPlaces {
  readonly days = new Map<string, DayPlaces>();
  /** By year. */
  readonly passport = new Map<string, PassportCity[]>();
  /** How many visits were seen at each venue. */
  readonly visitsPerPlace = new Map<string, number>();

  /** The day's lists, made when they are missing. */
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

export const pointKey = (latitude: Coordinate, longitude: Coordinate): string => `${latitude},${longitude}`;
export const searchKey = (latitude: Coordinate, longitude: Coordinate, keyword: string): string =>
  `${pointKey(latitude, longitude)}-${keyword}`;

/** Where people have been, since somebody signed in. `intake.ts` writes it, `getters/` reads it. */
export class PlacesState {
  readonly users = new Map<string, UserPlaces>();
  readonly visits = new Map<string, Visit>();
  readonly travels = new Map<string, Travel>();
  /** Venues by the point for which they were asked. */
  readonly nearby = new Map<string, NearbyPlace[]>();
  readonly searches = new Map<string, NearbyPlace[]>();
  /** The ids of the visits around a spot. */
  readonly visitsByLocation = new Map<string, Set<string>>();
  /** Of everybody, in the order in which they came. */
  readonly passportYears = new Set<string>();
  /** Whether any visits have arrived, or the news that there are none. */
  fetched = false;

  /** The person's records, made when they are missing. */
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

/** Screens ask before they know who is signed in: nobody has been nowhere. */
export type UserId = string | null | undefined;
