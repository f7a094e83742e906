import { foodFor } from '../food/records';
import type { Topic } from '../gate';
import { type GatedFields, RefusedError, type Routes, type SignedInRequest, signedIn, visibleFields } from '../http';
import { addDays, type Day, utc } from '../life';
import type { RecordKind } from '../written';
import { computerDay, computerUse } from './computer';
import { addDeleteRoute } from './deletes';
import { forecast } from './forecast';
import { injuriesOn, labResults, symptomsOn } from './labs';
import { months, photosOn } from './months';
import { dayOf, stepDay } from './records';
import { addSportRoutes, sportsAmong } from './sports';
import { addWriteRoutes } from './writes';

/** What a list of days shows of a heart: its lowest, highest and latest beat. */
function extremes<T extends { bpm: number }>(beats: T[]): T[] {
  const sorted = [...beats].sort((a, b) => a.bpm - b.bpm);
  return [...new Set([sorted[0], sorted.at(-1), beats.at(-1)])].filter((beat) => beat !== undefined);
}

export const addDayRoutes: Routes = (app, backend) => {
  const get = (path: string, topics: Topic | readonly Topic[], handle: (ask: SignedInRequest) => object) =>
    app.get(`/v1/data/user/:user/${path}`, signedIn(backend, topics, handle));

  type Records = ReturnType<typeof dayOf>;
  const among = ({ owner, days }: SignedInRequest, take: (day: Records) => object[]) =>
    days.flatMap((day) => take(dayOf(backend, owner, day)));
  const ofDays = (
    { owner, days }: SignedInRequest,
    take: (owner: SignedInRequest['owner'], day: Day) => object[] | object | undefined,
  ) => days.flatMap((day) => take(owner, day) ?? []);

  const computer = ({ owner, days }: SignedInRequest) => days.flatMap((day) => computerDay(owner, day) ?? []);

  /** All that the app wants of some days at once, but for the members whose form differs. */
  const data: GatedFields = {
    weights: ['weight', (ask) => among(ask, (day) => day.weights())],
    bodyfat: ['weight', (ask) => among(ask, (day) => day.bodyfat())],
    hrv: ['activity', (ask) => among(ask, (day) => day.hrv())],
    resting_heartrates: ['activity', (ask) => among(ask, (day) => day.resting())],
    step_count: ['movement', (ask) => ofDays(ask, stepDay)],
    mindfulness: ['activity', (ask) => among(ask, (day) => day.sessions())],
    bloodsugar: ['nutrition', (ask) => among(ask, (day) => day.bloodsugar())],
    water: ['food', (ask) => among(ask, (day) => day.water())],
    food_items: ['food', (ask) => foodFor(backend, ask)],
    runs: ['movement', (ask) => sportsAmong(backend, ask, 'run')],
    bikes: ['movement', (ask) => sportsAmong(backend, ask, 'bike')],
    workouts: ['movement', (ask) => sportsAmong(backend, ask, 'workout')],
  };
  // A friend's profile draws their day, and the nutrition team a meal in its day.
  const asked = ['activity', 'nutrition'] as const;
  get('date/:day/tarrow', asked, (ask) =>
    visibleFields(ask, {
      ...data,
      activity: ['computer', () => computer(ask)[0]],
      heartrates: ['activity', () => among(ask, (day) => day.heartrates())],
    }),
  );
  get('days/:from/:to/tarrow', asked, (ask) => {
    const fast = ask.query('fast') === 'true';
    const heartrates = () =>
      ask.days.flatMap((date) => {
        const beats = dayOf(backend, ask.owner, date).heartrates();
        return beats.length ? { date, heartrates: fast ? extremes(beats) : beats } : [];
      });
    return visibleFields(ask, { ...data, activity: ['computer', computer], heartrates: ['activity', heartrates] });
  });
  get('theme/zero/counts', 'account', ({ owner }) => ({ months: months(owner) }));

  get('days/:from/:to/steps', 'movement', (ask) => ({ steps: ofDays(ask, stepDay) }));
  get('days/:from/:to/steps/chunked', 'movement', (ask) => ({
    steps: ofDays(ask, ({ life }, day) =>
      life.planOf(day).steps.map(({ id, start, end, steps }) => ({
        id,
        start_time: utc(start),
        end_time: utc(end),
        steps,
      })),
    ),
  }));
  const readings = (day: Records) => [...day.weights(), ...day.bodyfat().filter((reading) => !('pounds' in reading))];
  get('days/:from/:to/weights', 'weight', (ask) => ({
    weights: among(ask, readings),
  }));
  get('days/:from/:to/computer-activity', 'computer', (ask) => ({
    activity: ofDays(ask, computerUse),
  }));
  get('days/:from/:to/weather', 'activity', (ask) => ({ weather: among(ask, (day) => day.weather()) }));
  for (const path of ['mindfulness', 'mindful-session'])
    get(`days/:from/:to/${path}`, 'activity', (ask) => ({ session: among(ask, (day) => day.sessions()) }));
  get('days/:from/:to/bloodsugar', 'nutrition', (ask) => ({ bloodsugar: among(ask, (day) => day.bloodsugar()) }));
  get('days/:from/:to/ketones', 'private', (ask) => ({ ketones: among(ask, (day) => day.ketones()) }));
  get('latest/bloodpressures', 'private', ({ owner, query }) => {
    const halfYear = Array.from({ length: 182 }, (_, ago) => addDays(owner.life.today(), -ago));
    const readings = halfYear.flatMap((day) => dayOf(backend, owner, day).bloodpressures().reverse());
    return { bloodpressures: readings.slice(0, Math.min(Number(query('num')) || 10, 200)) };
  });

  const written = (
    ask: SignedInRequest,
    kind: RecordKind,
    lived: (owner: SignedInRequest['owner'], day: Day) => { id: string }[],
  ) => ofDays(ask, (owner, day) => backend.written.over(owner, kind, day, lived(owner, day)));
  get('days/:from/:to/bloodlevel', 'private', (ask) => ({ blood_level: written(ask, 'bloodlevel', labResults) }));
  get('days/:from/:to/symptom', 'private', (ask) => ({ symptoms: written(ask, 'symptom', symptomsOn) }));
  get('days/:from/:to/injury', 'private', (ask) => ({ injuries: written(ask, 'injury', injuriesOn) }));
  get('days/:from/:to/menstrual', 'private', () => ({}));
  get('days/:from/:to/photos', 'activity', (ask) => ({ photos: ofDays(ask, photosOn) }));

  app.get(
    '/v1/forecast/user/:user/weight',
    signedIn(backend, 'weight', (ask) => {
      const today = ask.owner.life.today();
      const days = Array.from({ length: 60 }, (_, i) => addDays(today, i - 59));
      const weights = days.map((day) => dayOf(backend, ask.owner, day).weights());
      const latest = weights.flatMap((ofDay) => ofDay.at(-1) ?? []);
      const future = forecast(latest, ask.owner.life.now());
      if (!future) throw new RefusedError('There are not enough weights yet');
      return { weights: [...weights.flat(), ...future] };
    }),
  );

  addSportRoutes(app, backend);
  addWriteRoutes(app, backend);
  addDeleteRoute(app, backend);
};
