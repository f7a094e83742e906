import * as keeping from './creators/editing';
import * as fetching from './creators/fetching';
import * as identifying from './creators/identifying';

/** All requests about visits, travels and venues, both reads and writes. */
export const PlacesActionCreators = { ...fetching, ...identifying, ...keeping };
