import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import type { Travel, Visit } from './records';

/** For tests: a visit in the middle of New York, between two local times. */
export const visit = (id: string, from: string, to: string, more: Partial<Visit> = {}): Visit => ({
  id,
  startTime: parseLocalTime(from),
  endTime: parseLocalTime(to),
  latitude: 40.7722,
  longitude: -73.961,
  duration: parseLocalTime(to).diff(parseLocalTime(from), 'second'),
  service: 'quorvel',
  ...more,
});

export const travel = (id: string, from: string, to: string, more: Partial<Travel> = {}): Travel => ({
  id,
  startTime: parseLocalTime(from),
  endTime: parseLocalTime(to),
  service: 'places',
  activity: 'walking',
  distance: 1000,
  ...more,
});
