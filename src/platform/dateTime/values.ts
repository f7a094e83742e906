import type { DateMode, DateQuestion } from './types';

type Bounds = Pick<DateQuestion, 'earliest' | 'latest'>;

/**
 * Returns the time, or the nearest time within the bounds. Date pickers limit only the day, so a time on the last day may
 * still be too late.
 */
export const clampToBounds = (time: number, { earliest = -Infinity, latest = Infinity }: Bounds): number =>
  Math.min(Math.max(time, earliest), latest);

const PARTS: Record<DateMode, [from: number, to: number]> = { date: [0, 10], time: [11, 16], datetime: [0, 16] };

/** Returns the value of a browser's date input: "2024-03-09", "18:30" or "2024-03-09T18:30", in the device's time zone. */
export function toDateInputValue(time: number, mode: DateMode): string {
  const local = new Date(time - new Date(time).getTimezoneOffset() * 60_000);
  return local.toISOString().slice(...PARTS[mode]);
}

/** Parses the value of a date input. Returns undefined while it is incomplete. */
export function parseDateInputValue(text: string, question: Omit<DateQuestion, 'label'>): number | undefined {
  const { mode, value } = question;
  const [from, to] = PARTS[mode];
  if (text.length !== to - from) return undefined;
  const before = toDateInputValue(value, 'datetime');
  const time = new Date(before.slice(0, from) + text + before.slice(to)).getTime();
  return Number.isNaN(time) ? undefined : clampToBounds(time, question);
}
