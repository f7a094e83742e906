import { titleCase } from '../words';
import { type Key, table } from './table';

const PAST_TENSE = table({
  walking: 'Walked',
  running: 'Ran',
  cycling: 'Cycled',
  train: 'Train',
  car: 'Drove',
  driving: 'Drove',
  transport: 'Traveled',
});

/** The back end marks the mode of a travel whose path it has evened out. To the person it is the same mode. */
export const baseTravelMode = (mode: Key): string => mode?.replace('-smoothed', '') ?? '';

export const getTravelPastTenseVerb = (mode: Key): string =>
  PAST_TENSE.get(baseTravelMode(mode)) ?? titleCase(baseTravelMode(mode));

/** Texts about travels carry no icon. The pictures of the modes are with `PlacesHelpers`. */
export const getTravelIcon = (_mode: Key): undefined => undefined;
