/*
 * Checks the way from the action creators through the actions to the stores, with `answerWith`
 * supplying a response for each address. The requests are started without being awaited, so
 * `settled` must run before a test looks at a store. The stores outlive a single test, which is
 * why they are emptied before each one.
 */
import { parseDayRange, parseLocalTime } from '@/core/tarrow/sampleRecords';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { answerWith, offline, settled, signIn } from '@/testing/backend';
import { SportActionCreators } from './SportActionCreators';
import { StepChunkActionCreators } from './StepChunkActionCreators';
import { StepChunkActions } from './StepChunkActions';
import { StepStore } from './StepStore';

const DAY = '2024-03-05';
const ids = (records: readonly { id: string }[]) => records.map(({ id }) => id);

beforeEach(() => {
  signIn({ id: 'ann' });
  // The two stores listen to different sets of actions, so each needs its own logout. These
  // actions empty the stores but leave "ann" signed in, and the tests rely on her being the
  // viewer.
  StepChunkActions.receiveUserLogout();
  TarrowActions.receiveUserLogout();
});

test("a friend's steps are stored separately from the viewer's", async () => {
  // Responses use snake case, such as `start_time`, while the stores hold `startTime`.
  const chunk = (id: string) => ({ steps: [{ id, start_time: `${DAY}T12:00:00Z`, steps: 5 }] });
  const requests = answerWith({
    'data/user/ann/days/2024-03-05/2024-03-05/steps/chunked/': chunk('own'),
    'data/user/ben/days/2024-03-05/2024-03-05/steps/chunked/': chunk('his'),
  });
  StepChunkActionCreators.fetchChunkedStepsForDay('ann', DAY, 'healthkit');
  StepChunkActionCreators.fetchChunkedStepsForDays('ben', DAY, DAY);
  await settled();
  expect(requests.map(({ query }) => query)).toEqual([{ type: 'healthkit' }, {}]);
  expect(ids(StepStore.getChunkedStepsByDay(DAY))).toEqual(['own']);
  // The second day has no steps but must still appear, with an empty list.
  expect(StepStore.getChunkedStepsForDays(parseDayRange(DAY, '2024-03-06'), 'ben')).toMatchObject({
    [DAY]: [{ id: 'his' }],
    '2024-03-06': [],
  });
});

test('steps that arrive again replace the old record, and move to the end', () => {
  const chunk = (id: string, steps: number) => ({ id, startTime: parseLocalTime(`${DAY} 08:00`), steps });
  // Null and the record without a time must be dropped. `toMatchObject` compares the length of
  // arrays, so either of them would make the check below fail.
  StepChunkActions.receiveChunkedSteps({ steps: [chunk('a', 1), chunk('b', 2), null, { id: 'timeless' }] });
  StepChunkActions.receiveChunkedSteps({ steps: [chunk('a', 3)] });
  expect(StepStore.getChunkedStepsByDay(DAY)).toMatchObject([{ id: 'b' }, { id: 'a', steps: 3 }]);
});

test('after a failed request for a city, the next response is stored', async () => {
  // One request fails and the other succeeds without naming a place. Neither may store anything,
  // or the real cities further down would come too late.
  answerWith({ 'city/runId/r/': offline, 'city/bikeId/b/': { status: 'ok' } });
  SportActionCreators.fetchCityForRun('r');
  SportActionCreators.fetchCityForBike('b');
  await settled();
  expect([TarrowStore.getLocation('r'), TarrowStore.getLocation('b')]).toEqual([{}, {}]);
  answerWith({ 'city/runId/r/': { city: 'Lisbon' }, 'city/bikeId/b/': { country: 'Portugal' } });
  SportActionCreators.fetchCityForRun('r');
  SportActionCreators.fetchCityForBike('b');
  await settled();
  expect([TarrowStore.getLocation('r'), TarrowStore.getLocation('b')]).toMatchObject([
    { city: 'Lisbon' },
    { country: 'Portugal' },
  ]);
});

test('the latest workouts, single ones and their zones', async () => {
  // The end time is needed, because the store ignores workouts without one.
  const sport = (id: string) => ({ id, start_time: `${DAY}T12:00:00Z`, end_time: `${DAY}T13:00:00Z` });
  const requests = answerWith({
    'data/user/ann/latest/runs/': { runs: [sport('a')], workouts: [sport('b')] },
    'data/user/ann/latest/gyms/': { gym_workouts: [sport('c')], gyms: [sport('d')] },
    'data/bike/e/': { bike: sport('e') },
    'data/workout/f/': {},
    'ann/ai/heartratezones/a/': { zones: { edges: [90] } },
  });
  SportActionCreators.getLatestRuns('ann');
  SportActionCreators.getLatestGyms('ann', 3);
  SportActionCreators.getBikeById('e', 'ann');
  // The response for "f" is empty, so a null workout is dispatched, which must not disturb the
  // others.
  SportActionCreators.getWorkoutById('f', 'ann');
  SportActionCreators.getHrZonesForWorkout('ann', 'ann', 'a', 'run');
  await settled();
  expect(requests.map(({ query }) => query).slice(0, 2)).toEqual([{ num: '5', points: 'true' }, { num: '3' }]);
  // All these workouts start at the same time, and then the one stored later comes first: "b" is
  // in the second group of its response, so it precedes "a".
  expect([ids(TarrowStore.getLatestRuns('ann')), ids(TarrowStore.getLatestGyms('ann'))]).toEqual([
    ['b', 'a'],
    ['d', 'c'],
  ]);
  // The response has no workout type; the store derives "Cycling" from the group "bikes".
  expect(TarrowStore.getSportById('e', 'ann', 'bike')).toMatchObject({ workoutType: 'Cycling' });
  expect(TarrowStore.getHeartrateZonesForWorkout('a')).toEqual({ edges: [90] });
});
