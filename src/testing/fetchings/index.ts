import type { Fetchings } from './asking';
import { days } from './days';
import { feeds } from './feeds';
import { people } from './people';
import { places } from './places';
import { sports } from './sports';

export type { Person } from './asking';

/** All requests that load data, grouped by their action creators. */
export const FETCHINGS: Fetchings[] = [...people, ...days, ...sports, ...places, ...feeds];
