import { titleCase } from '../words';
import { createLookupTable, type LookupKey } from './lookupTable';

const PAST_TENSE = createLookupTable({
  walking: 'Walked',
  running: 'Ran',
  cycling: 'Cycled',
  train: 'Train',
  car: 'Drove',
  driving: 'Drove',
  transport: 'Traveled',
});

/** The back end adds "-smoothed" to the mode of a travel whose path it has smoothed. To the user, it is the same mode. */
export const removeSmoothedSuffix = (mode: LookupKey): string => mode?.replace('-smoothed', '') ?? '';

export const getTravelPastTenseVerb = (mode: LookupKey): string =>
  PAST_TENSE.get(removeSmoothedSuffix(mode)) ?? titleCase(removeSmoothedSuffix(mode));

/** Always undefined. The icons of travel modes are in `PlacesHelpers`. */
export const getTravelIcon = (_mode: LookupKey): undefined => undefined;
