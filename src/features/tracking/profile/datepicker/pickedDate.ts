import { leftPad } from '@/core/text/numbers';
import { parseDay } from '@/core/time';

export type DatePart = 'month' | 'day' | 'year';
/** Empty until the user has chosen. */
export type DatePartValue = number | '' | null | undefined;
export type PartialDate = { [F in DatePart]?: DatePartValue };

/** Every field is an empty text if the date is incomplete or does not exist. */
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

/** Returns the date, `false` if there is no such day, or undefined while a part is missing. */
export function toPickedDate({ month, day, year }: PartialDate): PickedDate | false | undefined {
  if (!month || !day || !year) return undefined;
  const [mm, dd] = [leftPad(month, 2), leftPad(day, 2)];
  const dateString = `${year}-${mm}-${dd}`;
  return parseDay(dateString) ? { dateString, day, month, year, customString: `${mm}/${dd}/${year}` } : false;
}
