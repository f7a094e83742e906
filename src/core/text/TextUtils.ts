import * as bodyMeasures from './bodyMeasures';
import * as colors from './colors';
import * as days from './days';
import { describeDay } from './describeDay';
import * as distances from './distances';
import * as durations from './durations';
import * as names from './names';
import * as numbers from './numbers';
import * as paces from './paces';
import * as route from './route';
import * as scores from './scores';
import * as academy from './tables/academy';
import * as benefits from './tables/benefits';
import * as categories from './tables/categories';
import * as coaches from './tables/coaches';
import * as emotions from './tables/emotions';
import * as goals from './tables/goals';
import * as guides from './tables/guides';
import * as habits from './tables/habits';
import * as meditations from './tables/meditations';
import * as scoreImages from './tables/scoreImages';
import * as services from './tables/services';
import * as travels from './tables/travels';
import * as weatherIcons from './tables/weatherIcon';
import * as workouts from './tables/workouts';
import * as temperature from './temperature';
import * as times from './times';
import * as words from './words';

export type { DayRangeEntry, MonthRangeEntry } from './days';
export type { DescribedDay } from './describeDay';

/**
 * Formats values as text, and maps keys to names and images. Each topic has a file in this folder, whose exports are all
 * available here.
 */
export const TextUtils = {
  ...numbers,
  ...words,
  ...names,
  ...durations,
  ...times,
  ...days,
  describeDay,
  ...scores,
  ...colors,
  ...route,

  // These functions write values in the units that the viewer has chosen.
  ...distances,
  ...paces,
  ...bodyMeasures,
  ...temperature,

  // Look-up tables.
  ...services,
  ...workouts,
  ...travels,
  ...categories,
  ...emotions,
  ...weatherIcons,
  ...goals,
  ...benefits,
  ...academy,
  ...habits,
  ...guides,
  ...meditations,
  ...scoreImages,
  ...coaches,
};
