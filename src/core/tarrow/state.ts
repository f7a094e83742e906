import { DayBucket, type DayList, type DayLists } from './DayBucket';
import type { Endpoint } from './intake/responses';
import type {
  BloodLevel,
  ForecastWeight,
  HeartrateZones,
  Injury,
  MonthCounts,
  Sport,
  SportLocation,
  Symptom,
  Weight,
} from './records';
import type { SportKind } from './sportKinds';
import { Timeline } from './Timeline';

export class UserRecords {
  readonly days = new Map<string, DayBucket>();
  readonly weights = new Timeline<Weight>((weight) => weight.time);
  futureWeights: ForecastWeight[] = [];
  readonly bloodLevels = new Map<string, BloodLevel[]>();
  /** By id, the one that came last at the end. */
  readonly sports: Record<SportKind, Map<string, Sport>> = { runs: new Map(), bikes: new Map(), gyms: new Map() };
  /** The day under which each food item is filed. */
  readonly foodDays = new Map<string, string>();
  /** The days that have been asked for, each with the day on which its latest answer came. Empty where none has. */
  readonly fetchedDays = new Map<string, string>();
  months: MonthCounts[] = [];
  monthsFetched = false;

  /** The day's bucket, made when it is missing. */
  day(date: string): DayBucket {
    let day = this.days.get(date);
    if (!day) {
      day = new DayBucket();
      this.days.set(date, day);
    }
    return day;
  }
}

type SeenOnce = DayList | 'bloodLevels' | 'symptoms' | 'injuries';

/**
 * Everything received since somebody signed in: by person, then by day, so that a day is found at once
 * however many years are held. The modules in `intake/` write it, those in `getters/` read it.
 */
export class TarrowState {
  readonly users = new Map<string, UserRecords>();
  /** Of every kind. Deleted records stay where they are: `readList` leaves them out, and getters that read elsewhere. */
  readonly deletedIds = new Set<string>();
  readonly locations = new Map<string, SportLocation>();
  readonly zones = new Map<string, HeartrateZones>();
  /** Of everybody, in the order in which they came. */
  symptoms: Symptom[] = [];
  injuries: Injury[] = [];
  readonly fetchedKinds = new Set<Endpoint>();
  private readonly seen = new Map<SeenOnce, Set<string>>();

  /** The person's records, made when they are missing. */
  user(userId: string): UserRecords {
    let user = this.users.get(userId);
    if (!user) {
      user = new UserRecords();
      this.users.set(userId, user);
    }
    return user;
  }

  /** Whether a record comes for the first time. Most kinds are taken once: a newer copy changes nothing. */
  isNew(kind: SeenOnce, id: string): boolean {
    let ids = this.seen.get(kind);
    if (!ids) {
      ids = new Set();
      this.seen.set(kind, ids);
    }
    return ids.size < ids.add(id).size;
  }
  /** It may come again. */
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
  /** A day's records of one kind without the deleted ones, or undefined when there never was one. */
  readList<K extends DayList>(userId: UserId, date: string, kind: K): Timeline<DayLists[K]> | undefined {
    const list: Timeline<DayLists[K]> | undefined = this.readDay(userId, date)?.lists[kind];
    return this.deletedIds.size ? list?.without(this.deletedIds) : list;
  }
}

/** Screens ask before they know who is signed in: nobody has no records. */
export type UserId = string | null | undefined;
