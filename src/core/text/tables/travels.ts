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

export const getTravelPastTenseVerb = (mode: Key): string => PAST_TENSE.get(mode) ?? titleCase(mode);

/** Texts about travels carry no icon. The pictures of the modes are with `PlacesHelpers`. */
export const getTravelIcon = (_mode: Key): undefined => undefined;
