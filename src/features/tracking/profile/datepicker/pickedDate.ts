import { leftPad } from '@/core/text/numbers';
import { parseDay } from '@/core/time';

export type Field = 'month' | 'day' | 'year';
/** Empty until chosen. */
export type Choice = number | '' | null | undefined;
export type Choices = { [F in Field]?: Choice };

/** Every member is an empty text while the date is not complete, or none of the calendar's. */
export interface PickedDate {
  /** "YYYY-MM-DD". */
  dateString: string;
  day: number | '';
  month: number | '';
  year: number | '';
  /** "MM/DD/YYYY". */
  customString: string;
}

export const NO_DATE: PickedDate = { dateString: '', day: '', month: '', year: '', customString: '' };

/** The date, `false` where the calendar has no such day, or nothing while a part is missing. */
export function pickDate({ month, day, year }: Choices): PickedDate | false | undefined {
  if (!month || !day || !year) return undefined;
  const [mm, dd] = [leftPad(month, 2), leftPad(day, 2)];
  const dateString = `${year}-${mm}-${dd}`;
  return parseDay(dateString) ? { dateString, day, month, year, customString: `${mm}/${dd}/${year}` } : false;
}
