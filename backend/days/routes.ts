import { foodOn } from '../food/records';
import { type Ask, hides, Refusal, type Routes, signedIn } from '../http';
import { addDays, type Day, utc } from '../life';
import { computerDay, computerUse } from './computer';
import { addDeleteRoute } from './deletes';
import { forecast } from './forecast';
import { injuriesOn, labResults, symptomsOn } from './labs';
import { months, photosOn } from './months';
import { dayOf, stepDay } from './records';
import { addSportRoutes, sportsOn } from './sports';
import { addWriteRoutes } from './writes';

/** What a list of days shows of a heart: its lowest, highest and latest beat. */
function extremes<T extends { bpm: number }>(beats: T[]): T[] {
  const sorted = [...beats].sort((a, b) => a.bpm - b.bpm);
  return [...new Set([sorted[0], sorted.at(-1), beats.at(-1)])].filter((beat) => beat !== undefined);
}

export const addDayRoutes: Routes = (app, backend) => {
  const get = (path: string, handle: (ask: Ask) => object) =>
    app.get(`/v1/data/user/:user/${path}`, signedIn(backend, handle));

  /** All that the app wants of some days at once, but for the members whose form differs. */
  const data = (ask: Ask) => {
    const { owner, days, origin } = ask;
    const all = days.map((day) => dayOf(backend, owner, day));
    const weighed = hides(ask, 'hide_weight') ? [] : all;
    return {
      weights: weighed.flatMap((day) => day.weights()),
      bodyfat: weighed.flatMap((day) => day.bodyfat()),
      hrv: all.flatMap((day) => day.hrv()),
      resting_heartrates: all.flatMap((day) => day.resting()),
      step_count: days.flatMap((day) => stepDay(owner, day) ?? []),
      mindfulness: all.flatMap((day) => day.sessions()),
      bloodsugar: all.flatMap((day) => day.bloodsugar()),
      water: all.flatMap((day) => day.water()),
      food_items: days.flatMap((day) => foodOn(backend, owner, day, origin)),
      runs: days.flatMap((day) => sportsOn(backend, owner, day, 'run')),
      bikes: days.flatMap((day) => sportsOn(backend, owner, day, 'bike')),
      workouts: days.flatMap((day) => sportsOn(backend, owner, day, 'workout')),
    };
  };
  const computer = (ask: Ask) =>
    hides(ask, 'hide_computer') ? [] : ask.days.flatMap((day) => computerDay(ask.owner, day) ?? []);

  get('date/:day/tarrow', (ask) => ({
    ...data(ask),
    activity: computer(ask)[0],
    heartrates: ask.days.flatMap((day) => dayOf(backend, ask.owner, day).heartrates()),
  }));
  get('days/:from/:to/tarrow', (ask) => {
    const fast = ask.query('fast') === 'true';
    const heartrates = ask.days.map((date) => {
      const beats = dayOf(backend, ask.owner, date).heartrates();
      return { date, heartrates: fast ? extremes(beats) : beats };
    });
    return {
      ...data(ask),
      activity: computer(ask),
      heartrates: heartrates.filter((day) => day.heartrates.length),
    };
  });
  get('theme/zero/counts', ({ owner }) => ({ months: months(owner) }));

  type Records = ReturnType<typeof dayOf>;
  const among = ({ owner, days }: Ask, take: (day: Records) => object[]) =>
    days.flatMap((day) => take(dayOf(backend, owner, day)));
  const ofDays = ({ owner, days }: Ask, take: (owner: Ask['owner'], day: Day) => object[] | object | undefined) =>
    days.flatMap((day) => take(owner, day) ?? []);

  get('days/:from/:to/steps', (ask) => ({ steps: ofDays(ask, stepDay) }));
  get('days/:from/:to/steps/chunked', (ask) => ({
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
  get('days/:from/:to/weights', (ask) => ({
    weights: hides(ask, 'hide_weight') ? [] : among(ask, readings),
  }));
  get('days/:from/:to/computer-activity', (ask) => ({
    activity: hides(ask, 'hide_computer') ? [] : ofDays(ask, computerUse),
  }));
  get('days/:from/:to/weather', (ask) => ({ weather: among(ask, (day) => day.weather()) }));
  for (const path of ['mindfulness', 'mindful-session'])
    get(`days/:from/:to/${path}`, (ask) => ({ session: among(ask, (day) => day.sessions()) }));
  get('days/:from/:to/bloodsugar', (ask) => ({ bloodsugar: among(ask, (day) => day.bloodsugar()) }));
  get('days/:from/:to/ketones', (ask) => ({ ketones: among(ask, (day) => day.ketones()) }));
  get('latest/bloodpressures', ({ owner, query }) => {
    const halfYear = Array.from({ length: 182 }, (_, ago) => addDays(owner.life.today(), -ago));
    const readings = halfYear.flatMap((day) => dayOf(backend, owner, day).bloodpressures().reverse());
    return { bloodpressures: readings.slice(0, Math.min(Number(query('num')) || 10, 200)) };
  });

  const written = (ask: Ask, kind: string, lived: (owner: Ask['owner'], day: Day) => { id: string }[]) =>
    ofDays(ask, (owner, day) => backend.written.over(owner, kind, day, lived(owner, day)));
  get('days/:from/:to/bloodlevel', (ask) => ({ blood_level: written(ask, 'bloodlevel', labResults) }));
  get('days/:from/:to/symptom', (ask) => ({ symptoms: written(ask, 'symptom', symptomsOn) }));
  get('days/:from/:to/injury', (ask) => ({ injuries: written(ask, 'injury', injuriesOn) }));
  get('days/:from/:to/menstrual', () => ({}));
  get('days/:from/:to/photos', (ask) => ({ photos: ofDays(ask, photosOn) }));

  app.get(
    '/v1/forecast/user/:user/weight',
    signedIn(backend, (ask) => {
      const today = ask.owner.life.today();
      const days = Array.from({ length: 60 }, (_, i) => addDays(today, i - 59));
      const weights = hides(ask, 'hide_weight') ? [] : days.flatMap((day) => dayOf(backend, ask.owner, day).weights());
      const future = forecast(weights, ask.owner.life.now());
      if (!future) throw new Refusal('There are not enough weights yet');
      return { weights: [...weights, ...future] };
    }),
  );

  addSportRoutes(app, backend);
  addWriteRoutes(app, backend);
  addDeleteRoute(app, backend);
};
