import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { formatUtc, MINUTE } from '../life';
import { homes } from '../life/atlas';
import { newRecordId } from '../written';
import { type VisitRecord, visitsOf } from './visits';

/**
 * Adds a first visit when a user turns on places. A phone would report its location as soon as tracking starts, but this
 * back end gets no locations from phones.
 */
export function simulateFirstVisit(backend: Backend, owner: Person): void {
  const { life } = owner;
  const end = backend.now();
  const start = end - 12 * MINUTE;
  if (visitsOf(backend, owner, [...new Set([life.first, life.today()])], '').length) return;
  const [{ lat, lon, city }] = homes;
  const day = life.dayAt(start);
  backend.written.add<VisitRecord>(owner, 'visit', day, {
    id: newRecordId(day),
    start_time: formatUtc(start),
    end_time: formatUtc(end),
    duration: (end - start) / 1000,
    latitude: lat - 0.0011,
    longitude: lon + 0.0013,
    city: city.name,
    state: city.state,
    country: city.country,
    service: 'quorvel',
    created_time: formatUtc(end),
  });
}
