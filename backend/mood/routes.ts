import { Refusal, type Routes, signedIn } from '../http';
import { utc } from '../life';
import { newId } from '../written';

interface Answer {
  value?: unknown;
  v?: unknown;
  timeToDecide?: unknown;
}

export const addMoodRoutes: Routes = (app, backend) => {
  const { written } = backend;

  app.get(
    '/v1/data/user/:user/days/:from/:to/mood',
    signedIn(backend, ({ owner, days }) => ({
      mood: days.flatMap((day) => {
        const lived = owner.life.planOf(day).moods.map(({ id, time, trait, yes, decided, velocity }) => ({
          id,
          trait,
          value: String(yes),
          velocity,
          time_to_decide: decided,
          created_time: utc(time),
        }));
        return written.over(owner, 'mood', day, lived);
      }),
    })),
  );

  app.post(
    '/v1/create/mood',
    signedIn(backend, ({ viewer, body }) => {
      const results = Object.entries((body.results ?? {}) as Record<string, Answer>);
      if (!results.length) throw new Refusal('No card was answered');
      const now = backend.now();
      const day = viewer.life.dayAt(now);
      for (const [trait, { value, v, timeToDecide }] of results)
        written.add(viewer, 'mood', day, {
          id: newId(day),
          trait,
          value: String(value === true || value === 'true'),
          velocity: Number(v) || 0,
          time_to_decide: Number(timeToDecide) || 0,
          created_time: utc(now),
        });
      return {};
    }),
  );
};
