import type { DataRequests } from './common';
import { days } from './days';
import { feeds } from './feeds';
import { people } from './people';
import { places } from './places';
import { sports } from './sports';

export type { Person } from './common';

/** All requests that load data, grouped by their action creators. */
export const DATA_REQUESTS: DataRequests[] = [...people, ...days, ...sports, ...places, ...feeds];
