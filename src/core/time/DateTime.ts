import { formatWith } from './format';

export type Unit = 'year' | 'quarter' | 'month' | 'week' | 'day' | 'hour' | 'minute' | 'second' | 'millisecond';
export type UnitName = Unit | `${Unit}s`;

const MINUTE = 60_000;
const SPAN: Record<'week' | 'day' | 'hour' | 'minute' | 'second' | 'millisecond', number> = {
  week: 7 * 86_400_000,
  day: 86_400_000,
  hour: 3_600_000,
  minute: MINUTE,
  second: 1000,
  millisecond: 1,
};
const MONTHS = { year: 12, quarter: 3, month: 1 } as const;

/** Responses contain thousands of times of the same few days, so each day's key is formatted only once. */
const dayKeys = new Map<number, string>();

const unitOf = (name: UnitName): Unit => (name.endsWith('s') ? name.slice(0, -1) : name) as Unit;

type ClockUnit = 'hour' | 'minute' | 'second' | 'millisecond';
const isClockUnit = (unit: Unit | 'isoWeek'): unit is ClockUnit =>
  unit === 'hour' || unit === 'minute' || unit === 'second' || unit === 'millisecond';

/**
 * An instant and the time zone in which it is read: either the device's own zone, with its daylight saving time, or a fixed
 * offset. Immutable: every operation returns a new `DateTime`.
 *
 * Responses contain tens of thousands of times. Creating a `DateTime` is cheap, because its fields are computed only when
 * they are read, and a fixed offset needs no zone rules.
 */
export class DateTime {
  /** A `Date` whose UTC fields, such as `getUTCHours()`, are the local ones of this time. Created when first needed. */
  private wallDate: Date | undefined = undefined;

  private constructor(
    private readonly instant: number,
    /** Minutes east of UTC, or null for the device's own zone. */
    private readonly fixedOffset: number | null,
    /** The string that the back end sent, if the instant was parsed from one. */
    readonly received: string | undefined,
  ) {}

  static at(instant: number, fixedOffset: number | null = null, received?: string): DateTime {
    return new DateTime(instant, fixedOffset, received);
  }

  /** In the device's zone. `month` counts from 0, as in `Date`. */
  static local(year: number, month: number, day = 1, hour = 0, minute = 0, second = 0, ms = 0): DateTime {
    const date = new Date(year, month, day, hour, minute, second, ms);
    // `Date` takes the years 0 to 99 for 1900 to 1999.
    if (year >= 0 && year < 100) date.setFullYear(year, month, day);
    return new DateTime(date.getTime(), null, undefined);
  }

  valueOf(): number {
    return this.instant;
  }
  isValid(): boolean {
    return !Number.isNaN(this.instant);
  }
  unix(): number {
    return Math.floor(this.instant / 1000);
  }
  toDate(): Date {
    return new Date(this.instant);
  }
  toISOString(): string {
    return this.toDate().toISOString();
  }
  toJSON(): string | null {
    return this.isValid() ? this.toISOString() : null;
  }
  toString(): string {
    return this.isValid() ? this.format() : 'Invalid date';
  }

  /** Minutes east of UTC at this instant. */
  utcOffset(): number {
    return this.fixedOffset ?? -new Date(this.instant).getTimezoneOffset();
  }
  /** The same instant in the device's own time zone. */
  toLocal(): DateTime {
    return new DateTime(this.instant, null, undefined);
  }
  toUtc(): DateTime {
    return this.toOffset(0);
  }
  /** The same instant at a fixed offset, in minutes east of UTC. */
  toOffset(minutes: number): DateTime {
    return new DateTime(this.instant, minutes, undefined);
  }

  /** The same date and time of day, but in the zone of `other`: usually not the same instant. */
  withZoneOf(other: DateTime): DateTime {
    return this.fixedOffset === other.fixedOffset ? this : other.fromWall(this.wall());
  }

  private wall(): Date {
    this.wallDate ??= new Date(this.instant + this.utcOffset() * MINUTE);
    return this.wallDate;
  }
  private fromWall(wall: Date): DateTime {
    if (this.fixedOffset !== null)
      return new DateTime(wall.getTime() - this.fixedOffset * MINUTE, this.fixedOffset, undefined);
    return DateTime.local(
      wall.getUTCFullYear(),
      wall.getUTCMonth(),
      wall.getUTCDate(),
      wall.getUTCHours(),
      wall.getUTCMinutes(),
      wall.getUTCSeconds(),
      wall.getUTCMilliseconds(),
    );
  }

  year(): number {
    return this.wall().getUTCFullYear();
  }
  /** 0 to 11. */
  month(): number {
    return this.wall().getUTCMonth();
  }
  /** Day of the month, from 1. */
  date(): number {
    return this.wall().getUTCDate();
  }
  /** Day of the week, Sunday is 0. */
  day(): number {
    return this.wall().getUTCDay();
  }
  hour(): number {
    return this.wall().getUTCHours();
  }
  minute(): number {
    return this.wall().getUTCMinutes();
  }
  second(): number {
    return this.wall().getUTCSeconds();
  }
  millisecond(): number {
    return this.wall().getUTCMilliseconds();
  }
  daysInMonth(): number {
    return new Date(Date.UTC(this.year(), this.month() + 1, 0)).getUTCDate();
  }
  dayOfYear(): number {
    return Math.round((Date.UTC(this.year(), this.month(), this.date()) - Date.UTC(this.year(), 0, 1)) / SPAN.day) + 1;
  }

  set(field: 'year' | 'month' | 'date' | 'hour' | 'minute' | 'second' | 'millisecond', value: number): DateTime {
    const wall = new Date(this.wall());
    if (field === 'year' || field === 'month') {
      const months = field === 'year' ? (value - this.year()) * 12 : value - this.month();
      return this.add(months, 'month');
    }
    if (field === 'date') wall.setUTCDate(value);
    else if (field === 'hour') wall.setUTCHours(value);
    else if (field === 'minute') wall.setUTCMinutes(value);
    else if (field === 'second') wall.setUTCSeconds(value);
    else wall.setUTCMilliseconds(value);
    return this.fromWall(wall);
  }

  /** Days and longer units are steps on the calendar, which keep the time of day. Shorter units are elapsed time. */
  add(amount: number, name: UnitName): DateTime {
    const unit = unitOf(name);
    if (isClockUnit(unit)) return new DateTime(this.instant + amount * SPAN[unit], this.fixedOffset, undefined);
    const wall = new Date(this.wall());
    if (unit === 'day' || unit === 'week') {
      wall.setUTCDate(wall.getUTCDate() + Math.round(amount * (unit === 'week' ? 7 : 1)));
    } else {
      const day = wall.getUTCDate();
      wall.setUTCDate(1);
      wall.setUTCMonth(wall.getUTCMonth() + Math.round(amount * MONTHS[unit]));
      const last = new Date(Date.UTC(wall.getUTCFullYear(), wall.getUTCMonth() + 1, 0)).getUTCDate();
      wall.setUTCDate(Math.min(day, last));
    }
    return this.fromWall(wall);
  }
  subtract(amount: number, unit: UnitName): DateTime {
    return this.add(-amount, unit);
  }

  /** Weeks begin on Sunday; `isoWeek` begins on Monday. */
  startOf(name: UnitName | 'isoWeek'): DateTime {
    const unit = name === 'isoWeek' ? name : unitOf(name);
    if (unit === 'millisecond') return this;
    if (!isClockUnit(unit)) return this.fromWall(this.wallAtStartOf(unit).wall());
    // Subtracts elapsed time, because the local fields are ambiguous in the hour that is repeated when daylight saving time
    // ends.
    const wall = this.wall().getTime();
    return this.subtract(wall - Math.floor(wall / SPAN[unit]) * SPAN[unit], 'millisecond');
  }
  endOf(name: UnitName | 'isoWeek'): DateTime {
    const unit = name === 'isoWeek' ? name : unitOf(name);
    // For days and longer units, the next unit's start is computed from the date. Adding a day to this unit's start would
    // keep its time of day. That is 1:00 instead of 0:00 if daylight saving time skipped midnight.
    const next = isClockUnit(unit)
      ? this.startOf(unit).add(1, unit)
      : this.fromWall(
          this.wallAtStartOf(unit)
            .add(1, unit === 'isoWeek' ? 'week' : unit)
            .wall(),
        );
    return next.subtract(1, 'millisecond');
  }
  /**
   * Returns 00:00 of the first day of this time's week, month or other `unit`. The result is in UTC, because daylight
   * saving time may skip that midnight in the local zone. `fromWall` converts the result to this time's zone.
   */
  private wallAtStartOf(unit: Exclude<Unit, ClockUnit> | 'isoWeek'): DateTime {
    const wall = new Date(this.wall());
    wall.setUTCHours(0, 0, 0, 0);
    if (unit === 'week') wall.setUTCDate(wall.getUTCDate() - wall.getUTCDay());
    else if (unit === 'isoWeek') wall.setUTCDate(wall.getUTCDate() - ((wall.getUTCDay() + 6) % 7));
    else if (unit === 'month') wall.setUTCDate(1);
    else if (unit === 'quarter') wall.setUTCMonth(wall.getUTCMonth() - (wall.getUTCMonth() % 3), 1);
    else if (unit === 'year') wall.setUTCMonth(0, 1);
    return DateTime.at(wall.getTime(), 0);
  }

  /** Returns how long this is after `other`, in whole units rounded towards zero unless `exact`. */
  diff(other: DateTime, name: UnitName = 'millisecond', exact = false): number {
    const unit = unitOf(name);
    const value =
      unit === 'year' || unit === 'quarter' || unit === 'month'
        ? this.monthsSince(other) / MONTHS[unit]
        : this.spansSince(other, unit);
    return exact ? value : Math.trunc(value) + 0;
  }
  private spansSince(other: DateTime, unit: keyof typeof SPAN): number {
    // When the clocks change, a calendar day has 23 or 25 hours, but still counts as one day.
    const clockChange = unit === 'day' || unit === 'week' ? (this.utcOffset() - other.utcOffset()) * MINUTE : 0;
    return (this.instant - other.instant + clockChange) / SPAN[unit];
  }
  private monthsSince(other: DateTime): number {
    const whole = (this.year() - other.year()) * 12 + (this.month() - other.month());
    const anchor = other.add(whole, 'month');
    const before = this.instant < anchor.instant;
    const neighbour = other.add(whole + (before ? -1 : 1), 'month');
    const part = (this.instant - anchor.instant) / Math.abs(neighbour.instant - anchor.instant);
    return whole + part;
  }

  isBefore(other: DateTime, unit?: UnitName): boolean {
    return unit ? this.endOf(unit).instant < other.instant : this.instant < other.instant;
  }
  isAfter(other: DateTime, unit?: UnitName): boolean {
    return unit ? other.instant < this.startOf(unit).instant : this.instant > other.instant;
  }
  isSame(other: DateTime, unit?: UnitName): boolean {
    if (!unit) return this.instant === other.instant;
    return this.startOf(unit).instant <= other.instant && other.instant <= this.endOf(unit).instant;
  }

  /** "YYYY-MM-DD", the key of a day in the stores. */
  dayKey(): string {
    const day = Math.floor((this.instant + this.utcOffset() * MINUTE) / SPAN.day);
    let key = dayKeys.get(day);
    if (key === undefined) {
      key = this.isValid() ? new Date(day * SPAN.day).toISOString().slice(0, 10) : 'Invalid date';
      dayKeys.set(day, key);
    }
    return key;
  }
  /** See `format.ts` for the letters; text in square brackets stays as it is. */
  format(pattern = 'YYYY-MM-DDTHH:mm:ssZ'): string {
    return this.isValid() ? formatWith(this, pattern) : 'Invalid date';
  }
  /** The format of times in request bodies: UTC, to the second. */
  toUtcText(): string {
    return `${this.toISOString().slice(0, 19)}Z`;
  }
}
