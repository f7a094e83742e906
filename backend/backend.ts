import type { People } from './account/people';
import type { Store } from './store/store';
import type { Uploads } from './store/uploads';
import type { Written } from './written';

/** What every route works with. All that is written through it lasts. */
export interface Backend {
  /** Milliseconds since 1970; tests choose it. */
  now: () => number;
  people: People;
  written: Written;
  uploads: Uploads;
  /** For what is neither an account, a record nor an upload: `store.table<T>('name')`. */
  store: Store;
  /** All routes of this back end. */
  routes: readonly { path: string }[];
}
