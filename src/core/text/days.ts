import { type DateTime, now, parseDay } from '@/core/time';

/** An entry of a list of days. Store methods whose names end in "ForDays" take such a list. */
export interface DayRangeEntry {
  date: string;
  /** 00:00 of that day. */
  moment: DateTime;
}

export interface MonthRangeEntry extends DayRangeEntry {
  past: boolean;
  current: boolean;
  future: boolean;
}

type Time = DateTime | null | undefined;

function nextMidnight(moment: DateTime): DateTime {
  const next = moment.add(1, 'day');
  // If daylight saving time skips midnight, `moment` is 1:00. `next` is then 1:00 too, but that day begins at midnight.
  return next.hour() ? next.startOf('day') : next;
}

/** Returns every day from that of `start` to that of `end`, both included. */
export function getDayRange(start: Time, end: Time): DayRangeEntry[] {
  const days: DayRangeEntry[] = [];
  if (!start?.isValid() || !end?.isValid()) return days;
  const last = end.dayKey();
  for (let moment = start.startOf('day'); ; moment = nextMidnight(moment)) {
    const date = moment.dayKey();
    if (!moment.isBefore(end) && date !== last) return days;
    days.push({ date, moment });
  }
}

/** Returns the first day of every month from that of `start` to that of `end`, both included. */
export function getMonthRange(start: Time, end: Time): MonthRangeEntry[] {
  const months: MonthRangeEntry[] = [];
  if (!start?.isValid() || !end?.isValid()) return months;
  const last = end.startOf('month').dayKey();
  const current = now().startOf('month').dayKey();
  for (let moment = start.startOf('month'); ; moment = moment.add(1, 'month')) {
    const date = moment.dayKey();
    if (date > last) return months;
    months.push({ date, moment, past: date < current, current: date === current, future: date > current });
  }
}

/** Splits sorted day keys into runs of consecutive days. Without any keys, returns one empty run. */
export function getContiguousChunks(dayKeys: readonly string[]): DayRangeEntry[][] {
  let run: DayRangeEntry[] = [];
  const runs = [run];
  let previous: DateTime | undefined;
  for (const date of dayKeys) {
    const moment = parseDay(date);
    if (!moment) continue;
    if (previous && moment.diff(previous, 'day') >= 2) {
      run = [];
      runs.push(run);
    }
    run.push({ date, moment });
    previous = moment;
  }
  return runs;
}

/** Returns today and the `days` days before it: one day more than `days`. */
export const getLastDays = (days: number): DayRangeEntry[] => getDayRange(now().subtract(days, 'days'), now());

export const dayKeyDaysAgo = (days: number): string => now().subtract(days, 'days').dayKey();
