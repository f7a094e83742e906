/*
 * Checks the back end from outside in two ways: its list of routes against the tables in the
 * README, and its sample data through the app's own code. The second test replaces the global
 * `fetch` with calls to an in-memory back end, so requests by the app's action creators fill the
 * app's stores without a network. It then reads the stores as the screens would and compares them
 * with the expected day. The steps must keep that order, because the stores have nothing to return
 * until the requests have finished.
 */
import { readFileSync } from 'node:fs';
import { AlgoFeedActionCreators } from '@/core/feed/AlgoFeedActionCreators';
import { FeedStore } from '@/core/feed/FeedStore';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { GoalStore } from '@/core/goals/GoalStore';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { MoodStore } from '@/core/mood/MoodStore';
import { MusicStore } from '@/core/music/MusicStore';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { StepChunkActionCreators } from '@/core/steps/StepChunkActionCreators';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { parseDay } from '@/core/time';
import { signIn as signInToApp } from '@/testing/backend';
import { createBackend } from './app';
import { fullAndShortDay } from './life';
import { signIn } from './testing';

test('every route of the API is documented in README.md', () => {
  // Replaces README placeholders such as `<id>` and route parameters such as `:id`, with or
  // without a pattern in braces, by the same sign. So `/v1/a/<id>` and `/v1/a/:key` both become
  // `/v1/a/…`, and the names may differ.
  const inWords = (method: string, path: string) => `${method} ${path.replace(/<[^>]+>|:\w+({[^/]+})?/g, '…')}`;
  // Matches only table rows that begin with a method, and captures the whole second cell, which
  // may list several paths.
  const rows = readFileSync(`${__dirname}/README.md`, 'utf8').matchAll(/^\| (GET|POST|DELETE) \| ([^|]+)/gm);
  const described = [...rows].flatMap(([, method = '', paths = '']) =>
    [...paths.matchAll(/`(.+?)\/`/g)].map(([, path]) => inWords(method, `/v1/${path}`)),
  );
  // Leaves out the website's pages and the middleware, which Hono also lists among its routes.
  const routes = createBackend().routes.filter(({ path }) => path.startsWith('/v1/'));
  const missing = routes.map(({ method, path }) => inWords(method, path)).filter((route) => !described.includes(route));
  // Comparing with an empty list makes a failure print the missing routes. The check goes one way:
  // a documented path without a route doesn't fail.
  expect(missing).toEqual([]);
});

test('the app’s stores return the records of the full sample day', async () => {
  const backend = createBackend();
  const { id, token } = await signIn('maya', backend);
  // Must be in place before the first action creator runs, since those fetch through the global
  // function.
  globalThis.fetch = (async (address: string, init?: RequestInit) =>
    backend.request(address, init)) as typeof globalThis.fetch;
  signInToApp({ id, username: 'maya' }, token);

  // The Swedish locale writes dates as YYYY-MM-DD. The day is the local one, whereas `toISOString`
  // would give the UTC day, which differs for some hours in most time zones.
  const { full: day } = fullAndShortDay(new Date().toLocaleDateString('sv'));
  const start = parseDay(day);
  if (!start) throw new Error(day);
  const end = start.endOf('day');
  // Everything below reads the stores synchronously, so all requests must have finished first. The
  // two for places report through a callback and are wrapped in promises for that reason.
  await Promise.all([
    TarrowActionCreators.fetchTarrowDataByDay(id, day),
    StepChunkActionCreators.fetchChunkedStepsForDay(id, day),
    SleepActionCreators.fetchSleepScoreForDays(id, 'maya', day, day),
    SleepActionCreators.fetchSleepAiForDays(id, 'maya', day, day),
    MoodActionCreators.fetchMoodsForDays(id, day, day),
    GoalActionCreators.fetchGoalsForUser(id, day, day),
    SongActionCreators.fetchSongsForTimeRange(id, start.unix(), end.unix()),
    new Promise<void>((done) => PlacesActionCreators.fetchSmartVisitsByDays(id, 'maya', day, day, false, done)),
    new Promise<void>((done) => PlacesActionCreators.fetchTravelsByDays(id, 'maya', day, day, false, done)),
  ]);

  // The back end computes the mood for the feed's header, and the app computes it for the mood history. One screen shows
  // both, so they must be equal.
  await AlgoFeedActionCreators.getDaysFeed(id, 'maya', day, day);
  // If the feed has no such card, `told` is undefined and the match below fails, so the test also
  // proves that the card exists.
  const told = FeedStore.getEntireFeed().find(({ slug }) => slug === 'mood_score');
  const total = MoodStore.getMoodForDaysBetween(start, end)[0]?.total ?? 0;
  // `closeTo` allows a difference below 0.005 by default, enough for rounding errors from adding
  // up in a different order.
  expect(told).toMatchObject({ data: { mood: { total: expect.closeTo(total) } } });

  const days = TextUtils.getDayRange(start, start);
  // The visits are read before the meals because `getFoodByDay` takes them as an argument.
  const visits = PlacesStore.getVisitsByDay(id, day, start, true);
  const meals = TarrowStore.getFoodByDay(id, day, visits);
  // The day's step count and the chunks come from separate requests, so their sum serves as the
  // expected value for `steps` below. A chunk without steps counts as 0.
  const chunks = StepStore.getChunkedStepsByDay(day, id).reduce((sum, { steps = 0 }) => sum + steps, 0);
  // Optional chaining turns a missing record into undefined, which neither a number nor
  // `expect.any(Number)` matches, so gaps show up in one combined diff. Counts are exact where the
  // sample day fixes them; for measured values any number will do. The undefined among the visits
  // is a place without a name.
  expect({
    steps: TarrowStore.getStepsByDay(id, day).count,
    night: SleepStore.getSleepByDay(id, day)?.score?.total,
    prediction: SleepStore.getSleepAiByDay(id, day)?.key,
    moods: MoodStore.getMoodForDaysBetween(start, end).map(({ results }) => results.length),
    goals: GoalStore.getDailyTodos({}, start).totalCount,
    songs: MusicStore.getMusicByDay(day).length,
    visits: visits.map(({ name }) => name),
    travels: PlacesStore.getTravelsByDay(id, day).length,
    apps: TarrowStore.getComputerActivityByDay(id, day)?.productiveApps?.length,
    heartrate: TarrowStore.getLatestHeartrateByDay(id, day)?.bpm,
    hrv: TarrowStore.getHrvByDay(id, day).length,
    resting: TarrowStore.getRestingHeartrateByDay(id, day).length,
    glucose: TarrowStore.getBloodsugarByDay(id, day).items?.length,
    meditation: TarrowStore.getMindfulnessByDay(id, day).duration,
    meals: [meals.breakfast, meals.lunch, meals.dinner].map((meal) => meal?.length),
    sports: (['runs', 'bikes', 'gyms'] as const).map((kind) => TarrowStore.getSportsForDays(id, days, kind).length),
    weight: TarrowStore.getLatestWeightByDay(id, day)?.pounds,
    fat: TarrowStore.getLatestBodyfatByDay(id, day)?.fatPercent,
  }).toEqual({
    steps: chunks,
    night: expect.any(Number),
    prediction: day,
    moods: [5],
    goals: 4,
    songs: 5,
    visits: ['Home', undefined, 'Harborlight Studio', 'Home', 'Home'],
    travels: 3,
    apps: 3,
    heartrate: expect.any(Number),
    hrv: 5,
    resting: 1,
    glucose: 12,
    meditation: expect.any(Number),
    meals: [1, 2, 1],
    sports: [1, 1, 1],
    weight: expect.any(Number),
    fat: expect.any(Number),
  });
});
