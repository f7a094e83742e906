/*
 * Lists the trips that a user made on a day, as the responses send them: those of the planned day,
 * plus those of the sample outing if it falls on that day, in order of time, with the written
 * changes applied last.
 */
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Day, formatUtc } from '../life';
import { sampleOutingOf } from './outing';

export function travelsOn({ written }: Backend, owner: Person, day: Day) {
  const outing = sampleOutingOf(owner);
  const ways = [...owner.life.planOf(day).trips, ...(outing?.day === day ? outing.ways : [])];
  const lived = ways
    .sort((a, b) => a.start - b.start)
    .map(({ id, start, end, activity, meters, points }) => ({
      id,
      user_id: owner.id,
      service: 'places',
      start_time: formatUtc(start),
      end_time: formatUtc(end),
      activity,
      distance: meters,
      points: points.map(({ lat, lon, time }) => ({ lat, lon, time: time / 1000 })),
    }));
  return written.recordsOn(owner, 'travel', day, lived);
}
