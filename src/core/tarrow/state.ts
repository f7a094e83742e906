import { DayBucket, type DayRecordKind, type DayRecordTypes } from './DayBucket';
import type { Endpoint } from './intake/responses';
import type {
  BloodLevel,
  HeartrateZones,
  Injury,
  MonthCounts,
  Sport,
  SportLocation,
  Symptom,
  Weight,
  WeightForecastPoint,
} from './records';
import type { SportKind } from './sportKinds';
import { Timeline } from './Timeline';

export class UserRecords {
  readonly days = new Map<string, DayBucket>();
  readonly weights = new Timeline<Weight>((weight) => weight.time);
  futureWeights: WeightForecastPoint[] = [];
  readonly bloodLevels = new Map<string, BloodLevel[]>();
  /** By id, in the order in which they arrived. */
  readonly sports: Record<SportKind, Map<string, Sport>> = { runs: new Map(), bikes: new Map(), gyms: new Map() };
  /** The day under which each food item is stored. */
  readonly foodDays = new Map<string, string>();
  /**
   * The days that have been requested, each with the day on which its latest response arrived. It is an empty string if none
   * has arrived, or if the user has hidden data since.
   */
  readonly fetchedDays = new Map<string, string>();
  months: MonthCounts[] = [];
  monthsFetched = false;

  /** Returns the data of a day, which are created if missing. */
  day(date: string): DayBucket {
    let day = this.days.get(date);
    if (!day) {
      day = new DayBucket();
      this.days.set(date, day);
    }
    return day;
  }
}

type SeenOnce = DayRecordKind | 'bloodLevels' | 'symptoms' | 'injuries';

/**
 * Everything received since the user signed in, by user and then by day: so the time to find a day doesn't grow with the
 * number of years. The modules in `intake/` write it, those in `getters/` read it.
 */
export class TarrowState {
  readonly users = new Map<string, UserRecords>();
  /**
   * Ids of deleted records of any kind. The records themselves stay in the lists: `readList` leaves them out, and getters
   * that read other lists have to do so themselves.
   */
  readonly deletedIds = new Set<string>();
  readonly locations = new Map<string, SportLocation>();
  readonly zones = new Map<string, HeartrateZones>();
  /**
   * Symptoms and injuries have one list for all users, because only the viewer's own are fetched. In the order of arrival.
   */
  symptoms: Symptom[] = [];
  injuries: Injury[] = [];
  readonly fetchedKinds = new Set<Endpoint>();
  private readonly seen = new Map<SeenOnce, Set<string>>();

  /** Returns the records of a user, which are created if missing. */
  user(userId: string): UserRecords {
    let user = this.users.get(userId);
    if (!user) {
      user = new UserRecords();
      this.users.set(userId, user);
    }
    return user;
  }

  /**
   * Returns whether the record is new, and remembers its id. Most kinds of records are stored only once: later copies are
   * ignored.
   */
  isNew(kind: SeenOnce, id: string): boolean {
    let ids = this.seen.get(kind);
    if (!ids) {
      ids = new Set();
      this.seen.set(kind, ids);
    }
    return ids.size < ids.add(id).size;
  }
  /** After this call, a record with this id counts as new. */
  forget(kind: SeenOnce, id: string): void {
    this.seen.get(kind)?.delete(id);
  }
  forgetAll(ids: ReadonlySet<string>): void {
    for (const seen of this.seen.values()) for (const id of ids) seen.delete(id);
  }
  hasSeen(kind: SeenOnce, id: string): boolean {
    return this.seen.get(kind)?.has(id) ?? false;
  }

  readDay(userId: UserId, date: string): DayBucket | undefined {
    return this.users.get(userId ?? '')?.days.get(date);
  }
  /** Returns the day's records of one kind without the deleted ones, or undefined if there never were any. */
  readList<K extends DayRecordKind>(userId: UserId, date: string, kind: K): Timeline<DayRecordTypes[K]> | undefined {
    const list: Timeline<DayRecordTypes[K]> | undefined = this.readDay(userId, date)?.lists[kind];
    return this.deletedIds.size ? list?.without(this.deletedIds) : list;
  }
}

/** Null or undefined until the viewer is loaded. Screens call the getters even before that, and get no records. */
export type UserId = string | null | undefined;
