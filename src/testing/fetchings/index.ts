import type { Fetchings } from './asking';
import { days } from './days';
import { feeds } from './feeds';
import { people } from './people';
import { places } from './places';
import { sports } from './sports';

export type { Person } from './asking';

/** Every request for data, by the creators that make it. */
export const FETCHINGS: Fetchings[] = [...people, ...days, ...sports, ...places, ...feeds];
