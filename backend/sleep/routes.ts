import { goneError, RefusedError, type Routes, requireSignIn, type SignedInRequest } from '../http';
import { type Day, dayOfId, daysUntil, formatUtc, parseTime } from '../life';
import { deleteStoredResponses } from '../store/responses';
import { findRecord, findRecordWithSameTimes, newRecordId } from '../written';
import { nightOn, predictedNightOn, type Sleep, scoreOf, sleepsOn } from './nights';

const LONGEST = 20 * 3_600_000;

export const addSleepRoutes: Routes = (app, backend) => {
  const { written } = backend;
  const times = (body: Record<string, unknown>) => {
    const [start, end] = [parseTime(body.start_time), parseTime(body.end_time)];
    if (start === undefined || end === undefined || end <= start)
      throw new RefusedError('The end needs to be after the start');
    if (end - start > LONGEST) throw new RefusedError('This sleep would be too long');
    return { start, end };
  };

  app.get(
    '/:username/ai/days/:from/:to/nights',
    requireSignIn(backend, 'activity', ({ owner, days }) => ({
      nights: days.map((day) => nightOn(backend, owner, day).night),
    })),
  );
  app.get(
    '/:username/ai/days/:from/:to/sleepai',
    requireSignIn(backend, 'activity', ({ owner, days }) => ({
      predictions: days.flatMap((day) => predictedNightOn(owner, day) ?? []),
    })),
  );
  app.get(
    '/:username/ai/days/:from/:to/sleepscores',
    requireSignIn(backend, 'activity', ({ owner, days }) => {
      const nights = days.map((day) => nightOn(backend, owner, day));
      const scores = nights.flatMap(({ score }) => score ?? []);
      return {
        scored_nights: nights.map(({ night, score }) =>
          score === undefined ? { night } : { night, score: scoreOf(score, night) },
        ),
        baseline: scores.length ? Math.round(scores.reduce((sum, score) => sum + score, 0) / scores.length) : undefined,
      };
    }),
  );
  app.get(
    '/:username/ai/night/:day/sleepscore',
    requireSignIn(backend, 'activity', ({ owner, days: [day = ''] }) => {
      const { night, score } = nightOn(backend, owner, day);
      return score === undefined ? { night } : { night, score: scoreOf(score, night) };
    }),
  );

  /**
   * How often each user has written a sleep. The number puts their writes in order. A timestamp would not do, since two
   * writes can happen within the same millisecond.
   */
  const orders = backend.store.table<number>('sleep-order');
  /**
   * Returns the fields that mark a sleep as the latest write of its night. Also deletes the stored responses to requests
   * that have added sleeps to this night. If the client repeats such a request, it runs again, and makes its sleep the
   * latest.
   */
  const writtenNow = ({ owner }: SignedInRequest, filed: Day) => {
    for (const { id } of sleepsOn(backend, owner, filed)) deleteStoredResponses(backend.store, id);
    return { midnight: owner.life.at(filed, 0), order: orders.set(owner.id, (orders.get(owner.id) ?? 0) + 1) };
  };
  const keep = <T extends object>(request: SignedInRequest, day: Day, members: T) => {
    const sleep = { ...members, id: newRecordId(day) };
    written.add(request.owner, 'sleep', day, { ...sleep, ...writtenNow(request, day) });
    return { sleep };
  };
  const add = (request: SignedInRequest) => {
    const { start, end } = times(request.body);
    const [day, span] = [request.owner.life.dayAt(end), { start_time: formatUtc(start), end_time: formatUtc(end) }];
    const same = findRecordWithSameTimes(written.recordsOn<Sleep>(request.owner, 'sleep', day, []), span);
    if (!same) return keep(request, day, { ...span, service: 'user' });
    // Two devices may enter the same night. It is stored once, so that one deletion removes it.
    written.change(request.owner, same.id, writtenNow(request, dayOfId(same.id)));
    return { sleep: { id: same.id, ...span, service: same.service } };
  };
  app.post('/v1/data/user/:user/create/sleep', requireSignIn(backend, 'activity', add));
  app.post(
    '/v1/data/user/:user/edit/:sleep/sleep',
    requireSignIn(backend, 'activity', (request) => {
      const id = request.param('sleep');
      const item = findRecord(id, (day) => sleepsOn(backend, request.owner, day));
      if (!item) throw goneError('There is no such sleep');
      const { start, end } = times(request.body);
      const changed = { start_time: formatUtc(start), end_time: formatUtc(end) };
      const { life } = request.owner;
      const [filed, stands, ends] = [dayOfId(id), life.dayAt(Date.parse(item.end_time)), life.dayAt(end)];
      // A corrected sleep keeps its id if it still ends on the same day. But a change of time zone may have moved the sleep
      // to a day that is two days from the one in its id. Then the sleep gets a new id, because `findRecord` might not find
      // the old one after another change of time zone.
      if (ends === filed || (ends === stands && Math.abs(daysUntil(filed, ends)) < 2)) {
        written.change(request.owner, id, { ...changed, ...writtenNow(request, filed) });
        return { sleep: { ...item, ...changed } };
      }
      written.delete(request.owner, id);
      return keep(request, ends, { ...item, ...changed });
    }),
  );
};
