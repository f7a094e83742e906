import { NotStoredError, type Store } from '../store/store';
import { serverUtcOffsetAt } from './person';

/** When the data file was created, and this machine's UTC offset at that time, in minutes. */
export interface DataFileCreation {
  time: number;
  offset: number;
}

/**
 * Returns when the data file was created: the sample data are generated relative to that day. If they were relative to
 * today, a past day would change every night, while the names and notes that users gave it stayed.
 */
export function getDataFileCreation(store: Store, now: number): DataFileCreation {
  const kept = store.table<DataFileCreation>('beginning', { shared: true });
  const known = kept.get('data');
  if (known) return known;
  // Earlier versions didn't store this time, and generated the sample data relative to the current day. For their data
  // files, the latest `created_time` of the users' own data is used. The sample data then look as they did on that day.
  const last = ['attributes', 'records']
    .flatMap((name) => store.table<{ created_time?: string }[]>(name).values().flat())
    .map(({ created_time = '' }) => Date.parse(created_time))
    .reduce((latest, time) => (time > latest && time <= now ? time : latest), 0);
  const time = last || now;
  const beginning = { time, offset: serverUtcOffsetAt(time) };
  try {
    return kept.set('data', beginning);
  } catch (error) {
    // A full disk must not prevent the start: everything can still be read.
    if (error instanceof NotStoredError) return beginning;
    throw error;
  }
}
