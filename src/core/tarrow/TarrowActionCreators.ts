import * as deleting from './creators/deleting';
import * as entries from './creators/entries';
import * as fetching from './creators/fetching';
import * as saving from './creators/saving';

/** All requests about users' days, both reads and writes. */
export const TarrowActionCreators = { ...fetching, ...saving, ...entries, ...deleting };
