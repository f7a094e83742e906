/*
 * Registers the routes that read a user's data by day, and then those for sports, writing and
 * deleting. A request passes `requireSignIn` with the topic it needs, and its handler gets the
 * owner and the days asked for. The handlers build the records day by day and join them into one
 * flat list, in which days without data leave no gap. The two `tarrow` routes bundle many such
 * lists and give each field a topic of its own, so one response can hold fields of different
 * visibility.
 */
import { foodOfDays } from '../food/records';
import type { DataTopic } from '../gate';
import {
  type FieldsWithTopics,
  RefusedError,
  type Routes,
  requireSignIn,
  type SignedInRequest,
  visibleResponseFields,
} from '../http';
import { addDays, type Day, formatUtc } from '../life';
import type { RecordKind } from '../written';
import { computerSummary, computerUse } from './computer';
import { addDeleteRoute } from './deletes';
import { forecastWeight } from './forecast';
import { injuriesOn, labResults, symptomsOn } from './labs';
import { monthlyTotals, photosOn } from './months';
import { dayRecords, stepSummary } from './records';
import { addSportRoutes, sportsOfDays } from './sports';
import { addWriteRoutes } from './writes';

/** The heart rates that lists of days show: the lowest, the highest and the latest. */
function extremes<T extends { bpm: number }>(beats: T[]): T[] {
  // Sorts a copy, because the last element of the original order is still needed as the latest
  // beat.
  const sorted = [...beats].sort((a, b) => a.bpm - b.bpm);
  // The set compares objects by identity, so a beat that is both the latest and an extreme appears
  // once. Rates of 70, 120 and 60 give 60 and 120. An empty list gives three times undefined,
  // which the filter removes.
  return [...new Set([sorted[0], sorted.at(-1), beats.at(-1)])].filter((beat) => beat !== undefined);
}

export const addDayRoutes: Routes = (app, backend) => {
  const get = (path: string, topics: DataTopic | readonly DataTopic[], handle: (request: SignedInRequest) => object) =>
    app.get(`/v1/data/user/:user/${path}`, requireSignIn(backend, topics, handle));

  type Records = ReturnType<typeof dayRecords>;
  // `take` chooses the list of a day, and the lists of all requested days are joined in the order
  // of the days.
  const among = ({ owner, days }: SignedInRequest, take: (day: Records) => object[]) =>
    days.flatMap((day) => take(dayRecords(backend, owner, day)));
  // `take` may return a list, a single object or undefined. `flatMap` unpacks lists and keeps
  // single objects, and the empty list in place of undefined makes a day without data disappear.
  const ofDays = (
    { owner, days }: SignedInRequest,
    take: (owner: SignedInRequest['owner'], day: Day) => object[] | object | undefined,
  ) => days.flatMap((day) => take(owner, day) ?? []);

  const computer = ({ owner, days }: SignedInRequest) => days.flatMap((day) => computerSummary(owner, day) ?? []);

  /**
   * The fields that both `tarrow` routes return in the same form: the route for one day, and the route for several days.
   */
  const data: FieldsWithTopics = {
    weights: ['weight', (request) => among(request, (day) => day.weights())],
    bodyfat: ['weight', (request) => among(request, (day) => day.bodyfat())],
    hrv: ['activity', (request) => among(request, (day) => day.hrv())],
    resting_heartrates: ['activity', (request) => among(request, (day) => day.resting())],
    step_count: ['movement', (request) => ofDays(request, stepSummary)],
    mindfulness: ['activity', (request) => among(request, (day) => day.sessions())],
    bloodsugar: ['nutrition', (request) => among(request, (day) => day.bloodsugar())],
    water: ['food', (request) => among(request, (day) => day.water())],
    food_items: ['food', (request) => foodOfDays(backend, request)],
    runs: ['movement', (request) => sportsOfDays(backend, request, 'run')],
    bikes: ['movement', (request) => sportsOfDays(backend, request, 'bike')],
    workouts: ['movement', (request) => sportsOfDays(backend, request, 'workout')],
  };
  // Access to one of these topics is enough to load a day: friends need it for a profile, and nutritionists to see a meal
  // within its day.
  const asked = ['activity', 'nutrition'] as const;
  // Here `activity` is a single object, or undefined without computer use, while the route for
  // several days returns a list.
  get('date/:day/tarrow', asked, (request) =>
    visibleResponseFields(request, {
      ...data,
      activity: ['computer', () => computer(request)[0]],
      heartrates: ['activity', () => among(request, (day) => day.heartrates())],
    }),
  );
  get('days/:from/:to/tarrow', asked, (request) => {
    const fast = request.query('fast') === 'true';
    // Beats stay grouped by date here, unlike in the route for one day, and days without beats are
    // left out. With `fast=true` a day has at most three beats.
    const heartrates = () =>
      request.days.flatMap((date) => {
        const beats = dayRecords(backend, request.owner, date).heartrates();
        return beats.length ? { date, heartrates: fast ? extremes(beats) : beats } : [];
      });
    return visibleResponseFields(request, {
      ...data,
      activity: ['computer', computer],
      heartrates: ['activity', heartrates],
    });
  });
  get('theme/zero/counts', 'account', ({ owner }) => ({ months: monthlyTotals(backend, owner) }));

  get('days/:from/:to/steps', 'movement', (request) => ({ steps: ofDays(request, stepSummary) }));
  get('days/:from/:to/steps/chunked', 'movement', (request) => ({
    steps: ofDays(request, ({ life }, day) =>
      life.planOf(day).steps.map(({ id, start, end, steps }) => ({
        id,
        start_time: formatUtc(start),
        end_time: formatUtc(end),
        steps,
      })),
    ),
  }));
  // A record that combines weight and body fat is in both lists. It is kept among the weights and
  // dropped from the body fat, where having `pounds` gives it away, so it is not sent twice. A
  // record with only `fat_percent` stays.
  const readings = (day: Records) => [...day.weights(), ...day.bodyfat().filter((reading) => !('pounds' in reading))];
  get('days/:from/:to/weights', 'weight', (request) => ({
    weights: among(request, readings),
  }));
  get('days/:from/:to/computer-activity', 'computer', (request) => ({
    activity: ofDays(request, computerUse),
  }));
  get('days/:from/:to/weather', 'activity', (request) => ({ weather: among(request, (day) => day.weather()) }));
  for (const path of ['mindfulness', 'mindful-session'])
    get(`days/:from/:to/${path}`, 'activity', (request) => ({ session: among(request, (day) => day.sessions()) }));
  get('days/:from/:to/bloodsugar', 'nutrition', (request) => ({
    bloodsugar: among(request, (day) => day.bloodsugar()),
  }));
  get('days/:from/:to/ketones', 'private', (request) => ({ ketones: among(request, (day) => day.ketones()) }));
  get('latest/bloodpressures', 'private', ({ owner, query }) => {
    // Counts back from today, which is `ago` 0, to 181 days ago. Each day's list is reversed as
    // well, so that the order runs backwards within a day just as it does across days.
    const halfYear = Array.from({ length: 182 }, (_, ago) => addDays(owner.life.today(), -ago));
    const readings = halfYear.flatMap((day) => dayRecords(backend, owner, day).bloodpressures().reverse());
    // A missing, zero or unreadable `num` means 10 readings, and more than 200 are not returned:
    // 500 gives 200.
    return { bloodpressures: readings.slice(0, Math.min(Number(query('num')) || 10, 200)) };
  });

  // Does for these kinds what `dayRecords` does for the others: `lived` supplies the records that
  // exist without the user's input, and `recordsOn` applies what was written.
  const written = (
    request: SignedInRequest,
    kind: RecordKind,
    lived: (owner: SignedInRequest['owner'], day: Day) => { id: string }[],
  ) => ofDays(request, (owner, day) => backend.written.recordsOn(owner, kind, day, lived(owner, day)));
  get('days/:from/:to/bloodlevel', 'private', (request) => ({
    blood_level: written(request, 'bloodlevel', labResults),
  }));
  get('days/:from/:to/symptom', 'private', (request) => ({ symptoms: written(request, 'symptom', symptomsOn) }));
  get('days/:from/:to/injury', 'private', (request) => ({ injuries: written(request, 'injury', injuriesOn) }));
  get('days/:from/:to/menstrual', 'private', () => ({}));
  get('days/:from/:to/photos', 'activity', (request) => ({ photos: ofDays(request, photosOn) }));

  app.get(
    '/v1/forecast/user/:user/weight',
    requireSignIn(backend, 'weight', (request) => {
      const today = request.owner.life.today();
      // The path names no days, so the handler makes its own range of 60, oldest first: `i` 0 is
      // 59 days ago and `i` 59 is today. The forecast and the response both rely on this order.
      const days = Array.from({ length: 60 }, (_, i) => addDays(today, i - 59));
      const weights = days.map((day) => dayRecords(backend, request.owner, day).weights());
      // Takes the last weight of each day, so that weighing twice on one day does not count
      // double. Days without a weight are skipped.
      const latest = weights.flatMap((ofDay) => ofDay.at(-1) ?? []);
      const future = forecastWeight(latest, request.owner.life.now());
      if (!future) throw new RefusedError('There are not enough weights yet');
      // The response contains every weight of the 60 days, not just the ones used for the
      // forecast, followed by the predicted ones.
      return { weights: [...weights.flat(), ...future] };
    }),
  );

  addSportRoutes(app, backend);
  addWriteRoutes(app, backend);
  addDeleteRoute(app, backend);
};
