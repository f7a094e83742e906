import type { Units } from '../../src/core/user/records';
import { type Character, createLife, type Day, type Life } from '../life';
import type { Store, Table } from '../store/store';
import { absoluteUrl } from '../store/uploads';

export interface User {
  id: string;
  username: string;
  name: string;
  first_name: string;
  last_name: string;
  email: string;
  verified: boolean;
  /** Absent unless the user has changed this setting. */
  send_email?: boolean;
  theme?: { slug: string };
  photo_url?: string;
  cover?: { source: string };
  timezone: number;
  tags: readonly string[];
  display_preferences: Readonly<{ units: Units; hide_weight: boolean; hide_age: boolean }>;
  vault_configuration: Readonly<Record<string, boolean>>;
  steps_service: string;
  visibility: string;
  /** As in "1991-05-14". */
  birthday?: string;
  gender?: string;
  created_time: string;
}

export interface Attribute {
  id: string;
  slug: string;
  title: string;
  value: string;
  created_time: string;
}

export interface Service {
  service: string;
  scope: string;
  state: 'valid' | 'invalid';
}

let [latestMinute, latestOffset] = [Number.NaN, 0];

/**
 * This machine's UTC offset at a time, in minutes. Nearly every record of a response needs it, so the last result is
 * cached.
 */
export function serverUtcOffsetAt(time: number): number {
  const minute = Math.floor(time / 60_000);
  if (minute !== latestMinute) [latestMinute, latestOffset] = [minute, -new Date(time).getTimezoneOffset()];
  return latestOffset;
}

const wholeHours = (minutes: number): number => Math.trunc(minutes / 60);

/** A user with an account: the user as they signed up, merged with their changes. */
export class Person {
  readonly id: string;
  readonly life: Life;
  /** The sample person's initial data, which are not stored. */
  readonly sample: { attributes: Attribute[]; services: Service[] } = { attributes: [], services: [] };

  private readonly changes: Table<Partial<User>>;
  private readonly storedAttributes: Table<Attribute[]>;
  private readonly connections: Table<Service[]>;
  /** Nearly every record needs the user, so the merged object is cached until something changes. */
  private merged: { changes?: Partial<User>; user: User };

  /**
   * Without `who`, the person has no sample data. For `referenceDay` see `createLife`. With `usesServerTimeZone` the person
   * has this machine's time zone, including summer time, until their app sends another one.
   */
  constructor(
    private readonly initialUser: User,
    store: Store,
    private readonly now: () => number,
    referenceDay: Day,
    who?: Character,
    private readonly usesServerTimeZone = false,
  ) {
    this.id = initialUser.id;
    this.merged = { user: Object.freeze(initialUser) };
    this.changes = store.table('users');
    this.storedAttributes = store.table('attributes');
    this.connections = store.table('services');
    this.life = createLife(who, referenceDay, now, () => {
      const [machine, { timezone }] = [serverUtcOffsetAt(now()), this.user];
      // The app sends its UTC offset in whole hours, for example 5 for India instead of 5.5. If this machine's offset has
      // the same whole hours, its exact offset is used, because the app usually runs in a browser on the same machine.
      return wholeHours(machine) === timezone ? machine : timezone * 60;
    });
  }

  get user(): Readonly<User> {
    const changes = this.changes.get(this.id);
    const timezone =
      changes?.timezone ??
      (this.usesServerTimeZone ? wholeHours(serverUtcOffsetAt(this.now())) : this.initialUser.timezone);
    if (changes !== this.merged.changes || timezone !== this.merged.user.timezone)
      this.merged = { changes, user: Object.freeze({ ...this.initialUser, ...changes, timezone }) };
    return this.merged.user;
  }
  change(members: Partial<User>): void {
    this.changes.set(this.id, { ...this.changes.get(this.id), ...members });
  }

  /**
   * The current attribute of each slug: first those that were written, beginning with the latest, then those of the sample
   * data.
   */
  get attributes(): readonly Attribute[] {
    return mergeByKey(this.storedAttributes.get(this.id), this.sample.attributes, 'slug');
  }
  setAttribute(attribute: Attribute): void {
    this.storedAttributes.set(this.id, mergeByKey([attribute], this.storedAttributes.get(this.id) ?? [], 'slug'));
  }

  /** The id of the chosen coach, empty until the member has chosen one. The automated coach has an id, but no account. */
  get chosenCoachId(): string {
    return this.attributes.find(({ slug }) => slug === 'coach_select')?.value ?? '';
  }

  /** Connected services by their key. */
  get services(): ReadonlyMap<string, Service> {
    const all = [...this.sample.services, ...(this.connections.get(this.id) ?? [])];
    return new Map(all.map((one) => [one.service, one]));
  }
  connect(service: Service): void {
    this.connections.set(this.id, mergeByKey([service], this.connections.get(this.id) ?? [], 'service'));
  }
}

function mergeByKey<T>(newer: T[] | undefined, older: T[], key: keyof T): T[] {
  return newer ? [...newer, ...older.filter((old) => !newer.some((one) => one[key] === old[key]))] : older;
}

/** The fields are listed one by one, so that a new field stays private until it is added here. */
export function publicUserFields({ user }: Person, origin: string) {
  const { id, username, name, first_name, last_name, gender, tags, timezone, visibility, created_time } = user;
  return {
    id,
    username,
    name,
    first_name,
    last_name,
    gender,
    tags,
    timezone,
    visibility,
    created_time,
    photo_url: user.photo_url && absoluteUrl(user.photo_url, origin),
    cover: user.cover && { source: absoluteUrl(user.cover.source, origin) },
  };
}

export const unitsOf = ({ user: { display_preferences } }: Person) => ({
  display_preferences: { units: display_preferences.units },
});

/** All fields, for the user themselves. */
export function allUserFields(person: Person, origin: string) {
  return { send_email: true, ...person.user, ...publicUserFields(person, origin), ...ageOf(person) };
}

/** Returns the birthday and the age: whole years, and the billionths of a year since the last birthday. */
export function ageOf({ user: { birthday }, life }: Person): {
  birthday?: string;
  age_year?: number;
  age_remainder?: number;
} {
  if (!birthday) return {};
  const [year = 0, month = 1, day = 1] = birthday.slice(0, 10).split('-').map(Number);
  const today = life.today();
  const time = Date.parse(today) + life.now() - life.at(today, 0);
  const turning = (age: number) => Date.UTC(year + age, month - 1, day);
  const latest = Number(today.slice(0, 4)) - year;
  const age_year = turning(latest) > time ? latest - 1 : latest;
  const since = (time - turning(age_year)) / (turning(age_year + 1) - turning(age_year));
  return { birthday, age_year, age_remainder: Math.floor(since * 1e9) };
}
