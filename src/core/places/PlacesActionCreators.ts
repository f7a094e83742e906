import * as keeping from './creators/editing';
import * as fetching from './creators/fetching';
import * as identifying from './creators/identifying';

/** Everything that the app asks of the back end about visits, travels and venues, and tells it. */
export const PlacesActionCreators = { ...fetching, ...identifying, ...keeping };
