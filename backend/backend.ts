import type { People } from './account/people';
import type { Store } from './store/store';
import type { Uploads } from './store/uploads';
import type { WrittenRecords } from './written';

/** Passed to the routes of every domain: access to the stored data, and the current time. */
export interface Backend {
  /** Milliseconds since 1970; tests set it. */
  now: () => number;
  people: People;
  written: WrittenRecords;
  uploads: Uploads;
  /** For data other than accounts, records and uploads: `store.table<T>('name')`. */
  store: Store;
  routes: readonly { path: string }[];
}
