import * as days from './days';
import * as durations from './durations';
import * as numbers from './numbers';
import * as times from './times';
import * as words from './words';

export type { DayRangeEntry, MonthRangeEntry } from './days';

/** Turns the app's values into the texts it shows. Each topic is a short file beside this one. */
export const TextUtils = {
  ...numbers,
  ...words,
  ...durations,
  ...times,
  ...days,
};
