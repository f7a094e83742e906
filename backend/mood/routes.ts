/*
 * Lists the mood cards answered in a range of days, and stores newly answered ones. Both routes
 * work on the same 'mood' records: what the second adds under the viewer's current day, the first
 * reads back through `moodsOn`, renamed and with text for the answer.
 */
import { asObject, RefusedError, type Routes, requireSignIn, signedInPersonOrDemo } from '../http';
import { formatUtc, type MoodCard } from '../life';
import { newRecordId } from '../written';
import { moodsOn } from './records';

export const addMoodRoutes: Routes = (app, backend) => {
  app.get(
    '/v1/data/user/:user/days/:from/:to/mood',
    requireSignIn(
      backend,
      'private',
      ({ owner, days }) => ({
        mood: days
          .flatMap((day) => moodsOn(backend, owner, day))
          .map(({ id, time, trait, yes, decided, velocity }) => ({
            id,
            trait,
            value: String(yes),
            velocity,
            time_to_decide: decided,
            created_time: formatUtc(time),
          })),
      }),
      signedInPersonOrDemo,
    ),
  );

  app.post(
    '/v1/create/mood',
    requireSignIn(backend, 'account', ({ viewer, body }) => {
      const results = Object.entries(asObject(body.results));
      if (!results.length) throw new RefusedError('No card was answered');
      // Read once, so that all cards of one request share the same time and day.
      const time = backend.now();
      const day = viewer.life.dayAt(time);
      for (const [trait, answer] of results) {
        const { value, v, timeToDecide } = asObject(answer);
        // Only true or "true" counts as yes. A missing or non-numeric speed or decision time
        // becomes 0.
        backend.written.add<MoodCard>(viewer, 'mood', day, {
          id: newRecordId(day),
          time,
          trait,
          yes: value === true || value === 'true',
          velocity: Number(v) || 0,
          decided: Number(timeToDecide) || 0,
        });
      }
      return {};
    }),
  );
};
