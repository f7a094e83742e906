/*
 * Pins down the rules by which `TarrowStore` merges, replaces, hides and drops records. Each test
 * dispatches `TarrowActions` directly, without requests, and can read the getters at once because
 * the store handles an action synchronously. Later dispatches in a test build on the earlier ones,
 * so their order matters. All tests share one store, and the logout before each of them empties
 * it.
 */
import type { Endpoint } from './intake/responses';
import type { FoodItem } from './records';
import { meal, parseDayRange, parseLocalTime, sport, weight } from './sampleRecords';
import { TarrowActions, type TarrowData } from './TarrowActions';
import { TarrowStore } from './TarrowStore';

const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id);
const receive = (data: TarrowData) => TarrowActions.receiveTarrowData({ userId: 'ann', ...data });
const DAY = '2024-03-05';

beforeEach(() => TarrowActions.receiveUserLogout());

test('a reading is stored once, whichever list contains it, and a later copy changes nothing', () => {
  receive({ weights: [weight('w', `${DAY} 08:00`, 160)], bodyfat: [weight('w', `${DAY} 08:00`, 160)] });
  // This copy differs in both day and value, so an overwritten reading and a second entry would
  // both show up below.
  receive({ weights: [weight('w', '2024-03-06 08:00', 150)] });
  expect(TarrowStore.getLatestWeightsForUser('ann')).toMatchObject([{ id: 'w', pounds: 160 }]);
  expect(TarrowStore.getWeightsForDays('ann', parseDayRange(DAY, '2024-03-06'))).toHaveLength(1);
});

test('records without an id, time or value are ignored, the others are stored', () => {
  receive({
    weights: [null, {}, { id: 'timeless', pounds: 160 }, weight('w', `${DAY} 08:00`, 160)],
    heartrates: [null, { id: 'still', time: parseLocalTime(`${DAY} 08:00`), bpm: 0 }],
    foodItems: [{ id: 'dayless', time: parseLocalTime(`${DAY} 08:00`) }],
    steps: [{ steps: 5 }],
  });
  expect(ids(TarrowStore.getWeightsByDay('ann', DAY))).toEqual(['w']);
  // A heart rate of 0 counts as no value, so the day has no latest, lowest or highest sample.
  expect(TarrowStore.getHeartratesByDay('ann', DAY)).toEqual({});
});

test('heart rates are stored from single samples and from whole days', () => {
  const sample = (id: string, clock: string, bpm: number) => ({ id, time: parseLocalTime(`${DAY} ${clock}`), bpm });
  receive({ heartrates: [sample('a', '08:00', 60), { date: DAY, heartrates: [sample('b', '12:00', 60)] }] });
  // "a" arrives a second time, now inside a whole day, and must not be listed twice.
  receive({ heartratesRange: [{ date: DAY, heartrates: [sample('c', '07:00', 150), sample('a', '08:00', 60)] }] });
  // The list is in order of arrival, not of the clock: "c" was measured first, at 07:00, but came
  // last. The repeated "a" keeps its place.
  expect(ids(TarrowStore.getAllHeartratesForDay('ann', DAY))).toEqual(['a', 'b', 'c']);
  // The latest sample goes by time, so it is "b" at 12:00 although "c" arrived after it. "a" and
  // "b" tie at 60, and the earlier "a" stays the lowest.
  expect(TarrowStore.getHeartratesByDay('ann', DAY)).toMatchObject({
    latest: { id: 'b' },
    min: { id: 'a' },
    max: { id: 'c' },
  });
});

// Each row has the first count, the second count and what is held afterwards. The second one wins
// unless it is lower. For equal counts only the service reveals this: 8000 stays, but "fitbit"
// becomes "garmin".
test.each([
  ['a lower count', 8000, 5000, { count: 8000, service: 'fitbit' }],
  ['the same count', 8000, 8000, { count: 8000, service: 'garmin' }],
  ['a higher count', 8000, 9000, { count: 9000, service: 'garmin' }],
  ['a count after none', 0, 10, { count: 10, service: 'garmin' }],
])('a day of steps, then %s', (_, first, second, held) => {
  receive({ steps: [{ date: DAY, steps: first, service: 'fitbit' }] });
  receive({ steps: [{ date: DAY, steps: second, service: 'garmin' }] });
  expect(TarrowStore.getStepsByDay('ann', DAY)).toMatchObject(held);
});

test('a summary without computer use does not wipe an earlier one', () => {
  receive({
    computerActivity: { date: DAY, productive: 60, unproductive: 40, latest: parseLocalTime(`${DAY} 12:00`) },
  });
  receive({ computerActivityRange: [{ date: DAY, productive: 0, unproductive: 0 }] });
  // This summary does contain use, 2 in total, but has no `latest`, and it must not replace the
  // earlier one either.
  receive({ computerActivity: { date: DAY, productive: 1, unproductive: 1 } });
  // The total is 60 + 40 = 100, and the ratio is the productive share, 60 / 100, as text with two
  // decimals.
  expect(TarrowStore.getComputerActivityByDay('ann', DAY)).toMatchObject({ total: 100, ratio: '0.60' });
});

test('a newer copy of a meal replaces the old one, on another day too', () => {
  receive({ foodItems: [meal('m', `${DAY} 08:00`, { rating: 1 }), meal('n', `${DAY} 09:00`)] });
  // Unlike weights, where the first copy stays, a meal is replaced by its newer copy.
  receive({ foodItems: [meal('m', `${DAY} 10:00`, { rating: 4 })] });
  expect(TarrowStore.getFoodByDay('ann', DAY).food).toMatchObject([{ id: 'n' }, { id: 'm', rating: 4 }]);
  // The meal moves to the next day, so it must also disappear from the old one. Otherwise "m"
  // would be listed twice below.
  receive({ foodItems: [meal('m', '2024-03-06 08:00')] });
  const items = TarrowStore.getAllFoodItemsByDays('ann', parseDayRange(DAY, '2024-03-06'), true);
  expect(items.map(({ id, date }: FoodItem) => [id, date])).toEqual([
    ['m', '2024-03-06'],
    ['n', DAY],
  ]);
});

test('a forecast is stored apart from the weights, and its past readings only by day', () => {
  // A forecast response mixes past readings with forecasted points. The latter have no id and must
  // be kept nevertheless.
  const points = [
    weight('real', `${DAY} 08:00`, 160),
    { time: parseLocalTime('2024-03-09 08:00'), pounds: 159, forecasted: true },
    { time: parseLocalTime('2024-03-10 08:00'), pounds: 158, forecasted: true },
  ];
  TarrowActions.receiveWeightForecast({ userId: 'ann', weights: points });
  // A failed forecast brings no weights and must leave the two stored points alone.
  TarrowActions.receiveWeightForecast({ userId: 'ann', error: 'Too few weights' });
  expect(TarrowStore.getFutureWeights('ann')).toHaveLength(2);
  expect(TarrowStore.getLatestWeightsForUser('ann')).toEqual([]);
  // The reading known from the forecast now arrives as an ordinary weight. It must enter the
  // latest weights, yet still be listed only once for its day.
  receive({ weights: [weight('real', `${DAY} 08:00`, 160)] });
  expect(ids(TarrowStore.getWeightsByDay('ann', DAY))).toEqual(['real']);
  expect(ids(TarrowStore.getLatestWeightsForUser('ann'))).toEqual(['real']);
});

// The first range includes both its ends and crosses February 29 of a leap year. The second runs
// backwards, and then only its last element, 2024-03-01, counts as fetched.
test.each([
  ['2024-02-27', '2024-03-02', ['2024-02-27', '2024-02-28', '2024-02-29', '2024-03-01', '2024-03-02']],
  ['2024-03-05', '2024-03-01', ['2024-03-01']],
])('the range from %s to %s counts as fetched', (from, to, fetched) => {
  TarrowActions.receiveConfirmationRange({ userId: 'ann', range: [from, to] });
  // These days reach beyond both ranges, so a day marked by mistake just outside them would be
  // noticed.
  const days = parseDayRange('2024-02-20', '2024-03-10').map(({ date }) => date);
  expect(days.filter((date) => TarrowStore.getFetchedByDay('ann', date))).toEqual(fetched);
});

test('a workout gets its missing values, and is listed on each day that it touches', () => {
  // From 23:30 to 00:30 is 3600 seconds on two days. The ride has no type of its own and gets
  // "Cycling", while the yoga session keeps the one it has.
  const ride = sport('r', `${DAY} 23:30`, '2024-03-06 00:30', { distance: 20_000 });
  const yoga = sport('y', `${DAY} 07:00`, `${DAY} 08:00`, { workoutType: 'Yoga' });
  // Null, a workout without an end and a group without a list must all be skipped without losing
  // the valid ones.
  const sports = [
    { type: 'bikes' as const, sport: [ride, null, { id: 'endless', startTime: parseLocalTime(`${DAY} 07:00`) }] },
    { type: 'workouts' as const, sport: [yoga] },
    { type: 'runs' as const },
  ];
  TarrowActions.receiveTarrowSports({ userId: 'ann', sports });
  const held = { id: 'r', key: 'bikes', duration: 3600, meters: 20_000, workoutType: 'Cycling' };
  expect(TarrowStore.getSportsByDay('ann', DAY, 'bikes')).toMatchObject([held]);
  expect(TarrowStore.getSportsByDay('ann', '2024-03-06', 'bikes')).toMatchObject([held]);
  // Listed on two days, the ride is still a single entry among the latest.
  expect(TarrowStore.getLatestBikes('ann')).toMatchObject([held]);
  expect(TarrowStore.getLatestGyms('ann')).toMatchObject([{ id: 'y', key: 'workouts', workoutType: 'Yoga' }]);

  // The newer copy lies wholly on March 4, so the ride must leave both of its former days.
  const earlier = sport('r', '2024-03-04 10:00', '2024-03-04 11:00');
  TarrowActions.receiveTarrowSports({ userId: 'ann', sports: [{ type: 'bikes', sport: [earlier] }] });
  expect(TarrowStore.getDailyCountForDays('ann', parseDayRange('2024-03-04', '2024-03-06'), 'bikes')).toEqual({
    '2024-03-04': 1,
    '2024-03-05': 0,
    '2024-03-06': 0,
  });
});

test('responses of single endpoints are stored with their kind of data; other fields change nothing', () => {
  // `data` is a plain `object`, so a test can combine any fields with any endpoint.
  const send = (endpoint: Endpoint, data: object) =>
    TarrowActions.receiveExtraEndpointData({ userId: 'ann', endpoint, data });
  const run = (id: string) => sport(id, `${DAY} 07:00`, `${DAY} 08:00`);
  // `bikes` does not belong to the endpoint "runs", so "c" must not be stored.
  send('runs', { runs: [run('a')], runningWorkouts: [run('b')], bikes: [run('c')] });
  send('gyms', { gymWorkouts: [run('d')] });
  send('bloodlevel', { bloodLevel: [{ id: 'l', levelType: 'ferritin', value: 80 }] });
  send('photos', { photos: [{ id: 'p', time: parseLocalTime(`${DAY} 07:00`) }] });
  for (const endpoint of ['menstrual', 'bikes'] as const) send(endpoint, { photos: [{ id: 'q' }] });
  expect(ids(TarrowStore.getLatestRuns('ann'))).toEqual(['b', 'a']);
  expect(TarrowStore.getLatestBikes('ann')).toEqual([]);
  expect(TarrowStore.getSportById('d', 'ann', 'gym')).toMatchObject({ id: 'd' });
  expect(ids(TarrowStore.getBloodByType('ann', 'ferritin'))).toEqual(['l']);
  expect(ids(TarrowStore.getPhotosByDay('ann', DAY))).toEqual(['p']);
});

test('the first location and the first heart rate zones of a workout are kept', () => {
  TarrowActions.receiveRunLocation({ id: 'r', city: 'Lisbon' });
  // Runs and bikes share one set of locations by workout id, so "Porto" comes second for "r" and
  // is ignored.
  TarrowActions.receiveBikeLocation({ id: 'r', city: 'Porto' });
  // A response without zones does not count as the first, so the edges that follow are still
  // stored.
  TarrowActions.receiveWorkoutZones({ id: 'r', zones: {} });
  TarrowActions.receiveWorkoutZones({ id: 'r', zones: { zones: { edges: [90] } } });
  TarrowActions.receiveWorkoutZones({ id: 'r', zones: { zones: { edges: [100] } } });
  expect(TarrowStore.getLocation('r')).toEqual({ id: 'r', city: 'Lisbon' });
  expect(TarrowStore.getHeartrateZonesForWorkout('r')).toEqual({ edges: [90] });
});

test('the city of a colleague’s run is removed when they hide their places, even if the run is known only from the team’s board', () => {
  TarrowActions.receiveTarrowSports({
    userId: 'ann',
    sports: [{ type: 'runs', sport: [sport('own', `${DAY} 08:00`, `${DAY} 09:00`)] }],
  });
  // Only "own" is a stored workout, with "ann" as its owner. For the other id the store knows a
  // city but no owner.
  for (const id of ['own', 'on-the-board']) TarrowActions.receiveRunLocation({ id, city: 'Boston' });
  // A city is kept if its workout is known to be another user's. One without a known owner might
  // be Ben's, so it is removed as well.
  TarrowActions.receiveUnshared({ userId: 'ben', topics: ['places'] });
  expect([TarrowStore.getLocation('own').city, TarrowStore.getLocation('on-the-board').city]).toEqual([
    'Boston',
    undefined,
  ]);
});

test('a deleted record of any kind is hidden, and shown again if the back end did not delete it', () => {
  const ketones = ['k', 'l'].map((id) => ({ id, time: parseLocalTime(`${DAY} 08:00`), ketone: 1 }));
  TarrowActions.receiveKetones({ userId: 'ann', ketones });
  const listed = () => [
    ids(TarrowStore.getKetonesByDay('ann', DAY).items ?? []),
    ids(TarrowStore.getKetonesForDays('ann', parseDayRange(DAY, DAY)).items),
  ];
  // Deletions go by id alone, so the action for food hides a ketone reading too.
  TarrowActions.receiveFoodDelete('k');
  expect(listed()).toEqual([['l'], ['l']]);
  TarrowActions.receiveDeleteFailed('k');
  // Nothing was sent again, so the reading had only been hidden, not discarded.
  expect(listed()).toEqual([
    ['l', 'k'],
    ['l', 'k'],
  ]);
});

test('one user’s data are not shown for another one, nor after the next sign-in', () => {
  receive({ weights: [weight('w', `${DAY} 08:00`, 160)] });
  // Marks "w" as deleted before the logout. The logout must clear this mark along with the
  // records, or the weight received after it would stay hidden.
  TarrowActions.receiveFoodDelete('w');
  expect(TarrowStore.getLatestWeightForUser('ben')).toBeNull();
  TarrowActions.receiveUserLogout();
  expect(TarrowStore.getLatestWeightForUser('ann')).toBeNull();
  receive({ weights: [weight('w', `${DAY} 08:00`, 160)] });
  expect(TarrowStore.getLatestWeightForUser('ann')).toMatchObject({ id: 'w' });
});
