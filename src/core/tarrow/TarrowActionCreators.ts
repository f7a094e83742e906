import * as deleting from './creators/deleting';
import * as entries from './creators/entries';
import * as fetching from './creators/fetching';
import * as saving from './creators/saving';

/** Everything that the app asks of the back end about people's days, and tells it. */
export const TarrowActionCreators = { ...fetching, ...saving, ...entries, ...deleting };
