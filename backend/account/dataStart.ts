import { NotStoredError, type Store } from '../store/store';
import { serverOffsetAt } from './person';

/** When the data were begun, and how many minutes east of UTC this machine's clock was then. */
export interface DataStart {
  time: number;
  offset: number;
}

/**
 * Sample lives are told from the day on which the data were begun. It is kept with them: told anew from every today,
 * a past day would be another one tomorrow, under the names and notes that people have given it.
 */
export function getDataStart(store: Store, now: number): DataStart {
  const kept = store.table<DataStart>('beginning', { shared: true });
  const known = kept.get('data');
  if (known) return known;
  // Older files don't say. What was written last in them was written to the days as they were told then.
  const last = ['attributes', 'records']
    .flatMap((name) => store.table<{ created_time?: string }[]>(name).values().flat())
    .map(({ created_time = '' }) => Date.parse(created_time))
    .reduce((latest, time) => (time > latest && time <= now ? time : latest), 0);
  const time = last || now;
  const beginning = { time, offset: serverOffsetAt(time) };
  try {
    return kept.set('data', beginning);
  } catch (error) {
    // A full disk is no reason not to start: everything can still be read.
    if (error instanceof NotStoredError) return beginning;
    throw error;
  }
}
