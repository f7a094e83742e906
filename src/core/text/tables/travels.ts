import { titleCase } from '../words';
import { type LookupKey, table } from './table';

const PAST_TENSE = table({
  walking: 'Walked',
  running: 'Ran',
  cycling: 'Cycled',
  train: 'Train',
  car: 'Drove',
  driving: 'Drove',
  transport: 'Traveled',
});

/** The back end adds "-smoothed" to the mode of a travel whose path it has smoothed. To the user, it is the same mode. */
export const baseTravelMode = (mode: LookupKey): string => mode?.replace('-smoothed', '') ?? '';

export const getTravelPastTenseVerb = (mode: LookupKey): string =>
  PAST_TENSE.get(baseTravelMode(mode)) ?? titleCase(baseTravelMode(mode));

/** Always undefined. The icons of travel modes are in `PlacesHelpers`. */
export const getTravelIcon = (_mode: LookupKey): undefined => undefined;
