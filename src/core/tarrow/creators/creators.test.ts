/*
 * Runs the action creators against a simulated back end and checks what screens would then get
 * from the store's getters. A test sets the answers by address with `answerWith`, which returns
 * the list of requests, then calls a creator, waits for it and reads the store. An address without
 * an answer of its own counts as a success. The store and the mocks are shared, so the store is
 * emptied before each test, and mocks are cleared where earlier calls would distort a check.
 */
import { responseCache } from '@/platform/responseCache';
import { answerWith, offline, rawResponse, refusedResponse, settled, signIn } from '@/testing/backend';
import type { FoodItem } from '../records';
import { meal, parseDayRange, parseLocalTime, sport, weight } from '../sampleRecords';
import { TarrowActionCreators } from '../TarrowActionCreators';
import { TarrowActions } from '../TarrowActions';
import { TarrowStore } from '../TarrowStore';

const DAY = '2024-03-05';
const done = jest.fn();
const clear = jest.spyOn(responseCache as NonNullable<typeof responseCache>, 'clearAll');

beforeEach(() => {
  signIn({ id: 'ann' });
  // Replaces the whole state, including the IDs of deleted records. Several tests use the ID `x`,
  // which would otherwise stay hidden after the first deletion.
  TarrowActions.receiveUserLogout();
});

test('all data of a day are stored, and it counts as fetched even if the request failed', async () => {
  // Noon UTC falls on this date in time zones from 12 hours behind UTC to just under 12 hours
  // ahead, so the records belong to the same day on most machines.
  const time = `${DAY}T12:00:00Z`;
  answerWith({
    'data/user/ann/date/2024-03-05/tarrow/': {
      step_count: [{ date: DAY, steps: 5000 }],
      activity: { date: DAY, productive: 60, unproductive: 0, latest: time },
      bodyfat: [{ id: 'f', time, fat_percent: 20 }],
      food_items: [{ id: 'm', time, date: DAY, calories: 100 }],
      runs: [{ id: 'r', start_time: time, end_time: `${DAY}T13:00:00Z` }],
    },
    'data/user/ann/date/2024-03-06/tarrow/': offline,
  });
  for (const date of [DAY, '2024-03-06']) TarrowActionCreators.fetchTarrowDataByDay('ann', date);
  await settled();
  expect(TarrowStore.getStepsByDay('ann', DAY)).toMatchObject({ count: 5000 });
  expect(TarrowStore.getComputerActivityByDay('ann', DAY)).toMatchObject({ total: 60 });
  expect(TarrowStore.getLatestBodyfatByDay('ann', DAY)).toMatchObject({ id: 'f' });
  expect(TarrowStore.getFoodByDay('ann', DAY).food).toHaveLength(1);
  expect(TarrowStore.getSportsByDay('ann', DAY, 'runs')).toHaveLength(1);
  expect(TarrowStore.getFetchedByDays('ann', parseDayRange(DAY, '2024-03-06'))).toBe(true);
});

test('all data of a range are stored, and `fast` is sent if set', async () => {
  const requests = answerWith({
    'data/user/ann/days/2024-03-01/2024-03-05/tarrow/': {
      activity: [{ date: DAY, productive: 60 }],
      heartrates: [{ date: DAY, heartrates: [{ id: 'h', time: `${DAY}T12:00:00Z`, bpm: 60 }] }],
    },
  });
  TarrowActionCreators.fetchTarrowDateRangeData('ann', '2024-03-01', DAY, true);
  TarrowActionCreators.fetchTarrowDateRangeData('ann', '2024-03-01', DAY);
  await settled();
  // The flag arrives as text, and a call without it sends no such field, not even `false`.
  expect(requests.map(({ query }) => query)).toEqual([{ fast: 'true' }, {}]);
  expect(TarrowStore.getComputerActivityByDay('ann', DAY)).toMatchObject({ total: 60 });
  expect(TarrowStore.getLatestHeartrateByDay('ann', DAY)).toMatchObject({ id: 'h' });
  // The response has no data for 3 March; it counts as fetched because it lies within the
  // requested range.
  expect(TarrowStore.getFetchedByDay('ann', '2024-03-03')).toBe(true);
});

interface Deletion {
  run: () => void;
  address: string;
  /**
   * How many records of this kind a screen would show for the day, without the hidden ones.
   */
  shown: () => number;
}
const DELETIONS: Record<string, Deletion> = {
  weight: {
    run: () => TarrowActionCreators.deleteWeight('ann', 'x', 160),
    address: 'weight',
    shown: () => TarrowStore.getWeightsByDay('ann', DAY).length,
  },
  'body fat': {
    // No separate body fat record is stored for these tests: the one shown comes from the weight
    // `x`, which is created with a fourth argument of 20.
    run: () => TarrowActionCreators.deleteBodyfat('ann', 'x'),
    address: 'bodyfat',
    shown: () => TarrowStore.getBodyfatsByDay('ann', DAY).length,
  },
  meditation: {
    run: () => TarrowActionCreators.deleteMeditation('ann', 'x'),
    address: 'mindfulsession',
    shown: () => TarrowStore.getMindfulnessByDay('ann', DAY).items?.length ?? 0,
  },
  meal: {
    run: () => TarrowActionCreators.deleteFood('ann', 'x'),
    address: 'food-item',
    shown: () => TarrowStore.getAllFoodItemsByDays('ann', parseDayRange(DAY, DAY), true).length,
  },
  workout: {
    // A workout has three names here: `gym` for the creator, `workout` in the URL and `gyms` for
    // the getter. Of these deletions, only this one passes a callback.
    run: () => TarrowActionCreators.deleteSport('ann', 'x', 'gym', done),
    address: 'workout',
    shown: () => TarrowStore.getSportsByDay('ann', DAY, 'gyms').length,
  },
};

describe.each(Object.entries(DELETIONS))('a deleted %s', (_, { run, address, shown }) => {
  const path = `DELETE data/user/ann/delete/x/${address}/`;
  const [startTime, endTime] = [parseLocalTime(`${DAY} 08:00`), parseLocalTime(`${DAY} 09:00`)];
  beforeEach(() => {
    TarrowActions.receiveTarrowData({
      userId: 'ann',
      weights: [weight('x', `${DAY} 08:00`, 160, 20)],
      mindfulness: [{ id: 'x', startTime, endTime }],
      foodItems: [meal('x', `${DAY} 08:00`)],
    });
    const gyms = [sport('x', `${DAY} 08:00`, `${DAY} 09:00`)];
    TarrowActions.receiveTarrowSports({ userId: 'ann', sports: [{ type: 'workouts', sport: gyms }] });
  });

  test('is gone at once and stays gone', async () => {
    const requests = answerWith({});
    expect(shown()).toBe(1);
    run();
    // Read before an answer is awaited, so it is the creator that hides the record, not the
    // response.
    expect(shown()).toBe(0);
    await settled();
    expect(requests.map((request) => `${request.method} ${request.path}`)).toEqual([path]);
    expect(shown()).toBe(0);
  });

  test.each([
    ['refuses', refusedResponse()],
    ['is out of reach', offline],
  ])('shows again when the back end %s', async (__, answer) => {
    // Deleting a workout in the test above calls `done`, and that call would still count here.
    done.mockClear();
    answerWith({ [path]: answer });
    run();
    expect(shown()).toBe(0);
    await settled();
    expect(shown()).toBe(1);
    expect(done).not.toHaveBeenCalled();
  });
});

test('changing a meal that was deleted on another device fails and removes it', async () => {
  const eaten = meal('x', `${DAY} 08:00`);
  TarrowActions.receiveTarrowData({ userId: 'ann', foodItems: [eaten] });
  // The code `gone` is what makes the store drop the meal; a refusal without it leaves the meal in
  // place. The outcome is a failure either way, with the back end's message.
  answerWith({ 'food-item/update/caption/': { ...refusedResponse('This food is gone'), code: 'gone' } });
  const outcome = await TarrowActionCreators.updateFoodCaption('ann', 'x', 'Soup', eaten);
  expect(outcome).toMatchObject({ ok: false, message: 'This food is gone' });
  expect(TarrowStore.getFoodByDay('ann', DAY).food).toEqual([]);
});

test('symptoms are hidden once the back end has deleted them', async () => {
  const symptoms = [
    { id: 'a', time: parseLocalTime(`${DAY} 08:00`) },
    { id: 'b', time: parseLocalTime(`${DAY} 08:00`) },
  ];
  TarrowActions.receiveSymptoms({ userId: 'ann', symptoms });
  // Only `b` is refused. Symptoms are hidden after a successful answer, so `a` disappears and `b`
  // stays visible throughout.
  answerWith({ 'data/user/ann/delete/b/symptom/': refusedResponse() });
  for (const { id } of symptoms) TarrowActionCreators.deleteSymptom('ann', id);
  await settled();
  expect(TarrowStore.getSymptomsAndInjuriesByDay('ann')).toMatchObject({ [DAY]: [{ id: 'b' }] });
});

const item = (): FoodItem => meal('m', `${DAY} 08:00`, { meal: 'breakfast' });
/**
 * The body is what must be sent besides the meal's ID. The nutrients show how it is derived: the
 * 90 calories have a field of their own, iron goes into `nutrients`, alcohol, which wasn't given,
 * is sent as 0, and the notes are sent as an empty text.
 */
const EDITS: Record<string, [address: string, run: (edited: FoodItem) => void, body: object]> = {
  time: [
    'time',
    (edited) =>
      TarrowActionCreators.updateFoodTime('ann', 'm', `${DAY}T14:00:00Z`, parseLocalTime(`${DAY} 09:00`), edited),
    { time: `${DAY}T14:00:00Z` },
  ],
  caption: [
    'caption',
    (edited) => TarrowActionCreators.updateFoodCaption('ann', 'm', 'Soup', edited, done),
    { caption: 'Soup' },
  ],
  rating: ['rating', (edited) => TarrowActionCreators.updateFoodRating('ann', 'm', 4, edited, done), { rating: 4 }],
  note: [
    'rating-note',
    (edited) => TarrowActionCreators.updateFoodRatingNote('ann', 'm', 'Good', edited, done),
    { rating_note: 'Good' },
  ],
  nutrients: [
    'nutrients',
    (edited) =>
      TarrowActionCreators.updateFoodNutrients('ann', 'm', { calories: 90, iron: 2 }, edited, 7, 'coach', done),
    { calories: 90, alcohol: 0, nutrients: { iron: 2 }, analysis_duration: 7, analyzed_by: 'coach', notes: '' },
  ],
};

test.each(Object.entries(EDITS))('an edit of the %s of a meal clears the cache', async (_, edit) => {
  const [address, run, body] = edit;
  const requests = answerWith({});
  clear.mockClear();
  run(item());
  await settled();
  expect(requests).toMatchObject([{ path: `food-item/update/${address}/`, body: { food_item_id: 'm', ...body } }]);
  // Cached responses may still contain the meal as it was before the edit, so a success clears
  // them.
  expect(clear).toHaveBeenCalledTimes(1);

  // After a refusal the back end still has the old meal, so the cached responses stay and the
  // callback isn't run.
  done.mockClear();
  answerWith({ [`food-item/update/${address}/`]: refusedResponse() });
  clear.mockClear();
  run(item());
  await settled();
  expect(clear).not.toHaveBeenCalled();
  expect(done).not.toHaveBeenCalled();
});

test('a meal shows both of two simultaneous edits, but none that was refused', async () => {
  answerWith({ 'food-item/update/caption/': refusedResponse() });
  const edited = item();
  TarrowActions.receiveTarrowData({ userId: 'ann', foodItems: [edited, meal('n', `${DAY} 08:30`)] });
  // The three edits don't wait for each other and start from the same `edited` meal, so one that
  // wrote back the whole meal as it was at the start would undo the others.
  TarrowActionCreators.updateFoodNutrients('ann', 'm', { calories: 90 }, edited, 7, 'coach');
  TarrowActionCreators.updateFoodCaption('ann', 'm', 'Soup', edited);
  TarrowActionCreators.updateFoodTime('ann', 'm', '', parseLocalTime(`${DAY} 09:00`), edited);
  await settled();
  // The new time of 09:00 puts `m` after `n`, which was eaten at 08:30, although `m` began at
  // 08:00. The order thus proves the edit of the time, and the 90 calories that of the nutrients.
  expect(TarrowStore.getFoodByDay('ann', DAY).food).toMatchObject([{ id: 'n' }, { id: 'm', calories: 90 }]);
  expect(TarrowStore.getFoodByDay('ann', DAY).breakfast?.at(-1)?.caption).not.toBe('Soup');
});

test('cached month counts are shown, fetched again once they are stale, and kept if that fails', async () => {
  const months = Array.from({ length: 5 }, (_, i) => ({ month: `2023-0${i + 1}-01`, step_count: 5 }));
  const requests = answerWith({ 'data/user/ann/theme/zero/counts/': { months } });
  // Returns the number of requests so far. The clock is put back after each call, so the seconds
  // count from the present and don't add up.
  const fetchAfter = async (seconds: number) => {
    const present = Date.now();
    const clock = jest.spyOn(Date, 'now').mockReturnValue(present + seconds * 1000);
    TarrowActionCreators.fetchTarrowMonthsData('ann');
    await settled();
    clock.mockRestore();
    return requests.length;
  };
  // The first call finds nothing cached and sends a request. At 17,000 seconds the cached counts
  // are recent enough; at 18,100 they are past the limit of 18,000, and a second request follows.
  expect([await fetchAfter(0), await fetchAfter(17_000), await fetchAfter(18_100)]).toEqual([1, 1, 2]);
  answerWith({ 'data/user/ann/theme/zero/counts/': offline });
  TarrowActionCreators.fetchTarrowMonthsData('ann', true);
  await settled();
  expect(TarrowStore.getMonthsHistory('ann')).toHaveLength(5);
});

test('a forecast is removed once the back end responds that there are too few weights', async () => {
  const weights = [{ id: 'f', time: `${DAY}T12:00:00Z`, pounds: 140, forecasted: true }];
  const tooFew = refusedResponse('There are not enough weights yet');
  const left = [];
  // The last two answers are both refusals, but the first of them has status 500, a server error,
  // after which the forecast stays.
  for (const answer of [{ weights }, offline, rawResponse(refusedResponse('Something went wrong'), 500), tooFew]) {
    answerWith({ 'forecast/user/ann/weight/': answer });
    await TarrowActionCreators.fetchWeightForecast('ann');
    left.push(TarrowStore.getFutureWeights('ann').length);
  }
  expect(left).toEqual([1, 1, 1, 0]);
});

test('glucose counts as fetched before the callback runs', async () => {
  answerWith({ 'data/user/ann/days/2024-03-05/2024-03-05/bloodsugar/': offline });
  // Records what the flag was at the moment of the callback. If the callback ran first, this would
  // return false.
  const fetched = jest.fn(() => TarrowStore.getTypeFetched('bloodsugar'));
  TarrowActionCreators.fetchEndpointDateRangeData('ann', DAY, DAY, 'bloodsugar', false, fetched);
  await settled();
  expect(fetched).toHaveReturnedWith(true);
  expect(TarrowStore.getTypeFetched('ketones')).toBe(false);
});
