/*
 * Checks the food getters of TarrowStore from the outside: each test puts records in through
 * TarrowActions and reads them back by user and day. The records carry only the fields that a test
 * is about, and their short ids make the expected order and grouping easy to read. The tests share
 * one store and the user 'ann', so they rely on the logout that runs before each of them.
 */
import type { FoodItem } from '../records';
import { meal, parseDayRange, parseLocalTime } from '../sampleRecords';
import { TarrowActions } from '../TarrowActions';
import { TarrowStore } from '../TarrowStore';

const ids = (records: readonly { id?: string }[] | undefined) => records?.map(({ id }) => id);
const receive = (...foodItems: FoodItem[]) => TarrowActions.receiveTarrowData({ userId: 'ann', foodItems });
const DAY = '2024-03-05';
const NEXT = '2024-03-06';
const eaten = { calories: 500, analyzedBy: 'coach' };
const skipped = { caption: 'Skipped' };

beforeEach(() => TarrowActions.receiveUserLogout());

test("a day's meals, with the place where each was eaten", () => {
  receive(
    meal('b', `${DAY} 08:00`, { foodItemType: 'dinner', meal: 'breakfast', ...eaten }),
    meal('l', `${DAY} 12:00`),
    meal('d', `${DAY} 19:00`, { meal: 'dinner', gvisitId: 'v' }),
    meal('s', `${DAY} 07:00`, { meal: 'breakfast', ...skipped }),
    meal('gone', `${DAY} 13:00`, eaten),
  );
  TarrowActions.receiveFoodDelete('gone');
  const stay = (id: string, from: string, to: string) => ({
    id,
    startTime: parseLocalTime(`${DAY} ${from}`),
    endTime: parseLocalTime(`${DAY} ${to}`),
    latitude: 1,
    longitude: 2,
    duration: 3600,
  });
  // Meal l at 12:00 lies within both w and x, and w is expected. Meal d at 19:00 lies within none
  // of the stays, so it can get v only through its `gvisitId`.
  const visits = [stay('v', '01:00', '02:00'), stay('w', '11:00', '13:00'), stay('x', '12:00', '13:00')];
  const day = TarrowStore.getFoodByDay('ann', DAY, visits);
  // The skipped meal s stays in the breakfast list but not in `food`. Meal b is a breakfast
  // although its `foodItemType` says dinner.
  expect([ids(day.breakfast), ids(day.lunch), ids(day.dinner), ids(day.food)]).toEqual([
    ['s', 'b'],
    ['l'],
    ['d'],
    ['b', 'l', 'd'],
  ]);
  expect(day.food?.map((item) => item.visit?.id)).toEqual([undefined, 'w', 'v']);
  // Meals l and d have neither calories nor `analyzedBy`, which makes 2. The total stays at the
  // 500 of b, because the deleted meal no longer adds its own 500.
  expect(day).toMatchObject({ needAnalysis: 2, totals: { calories: 500, needAnalysis: 2 } });
  expect(TarrowStore.getFoodByDay('ann', NEXT)).toEqual({});
});

test.each([
  [{ caffeine: 300 }, ['High caffeine']],
  [{ caffeine: 15 }, []],
  [{ protein: 20, carbohydrates: 60, fat: 40, fiber: 40 }, ['Slightly keto', 'Low carb', 'Only 20g protein']],
  [{ carbohydrates: 90, fat: 5, protein: 5, alcohol: 14.7 }, ['Unhealthy', '14g alcohol']],
  [{ protein: 60, carbohydrates: 40 }, ['High protein']],
])('food with %p is tagged %p', (amounts, labels) => {
  receive(meal('m', `${DAY} 12:00`, amounts));
  expect(TarrowStore.getFoodByDay('ann', DAY).tags?.map(({ label }) => label)).toEqual(labels);
});

test('deleted meals are not counted', () => {
  receive(
    meal('a', `${DAY} 08:00`, eaten),
    meal('gone', `${DAY} 12:00`, eaten),
    meal('water', `${DAY} 13:00`, { water: 5 }),
  );
  TarrowActions.receiveFoodDelete('gone');
  const days = parseDayRange(DAY, DAY);
  expect(ids(TarrowStore.getAllFoodItemsByDays('ann', days))).toEqual(['a']);
  // The 5 of water is not above the limit of 5, so that item shows up only when all items are
  // asked for.
  expect(ids(TarrowStore.getAllFoodItemsByDays('ann', days, true))).toEqual(['water', 'a']);
  expect(TarrowStore.getFoodInfoByDays('ann', days)).toMatchObject([
    { calories: 500, items: [{ id: 'a' }, { id: 'water' }] },
  ]);
});

// From 20:00 to 08:30 are 12.5 hours, cut to 12. A gap must be longer than 5 hours to be reported,
// so 01:00 gives nothing and 02:00 gives 6.
test.each([
  ['08:30', 12],
  ['01:00', undefined],
  ['02:00', 6],
])('after a dinner at 20:00, a breakfast at %s makes %p hours of fasting', (clock, fasting) => {
  receive(meal('d', `${DAY} 20:00`, eaten), meal('b', `${NEXT} ${clock}`, eaten));
  expect(TarrowStore.getFoodInfoByDays('ann', parseDayRange(DAY, NEXT))[1]?.fasting).toBe(fasting);
});

test('the summary of each day’s meals', () => {
  const day = (id: string, date: string, ...meals: [string, Partial<FoodItem>][]) =>
    meals.map(([name, more], i) =>
      meal(`${id}${i}`, `${date} ${8 + i < 10 ? '0' : ''}${8 + i}:00`, { meal: name, ...more }),
    );
  // The second dinner of 5 calories would count as fasting by itself, but it must not undo the
  // 'food' that the first dinner has set.
  receive(
    ...day('a', DAY, ['breakfast', skipped], ['lunch', skipped], ['dinner', skipped]),
    ...day('b', NEXT, ['breakfast', { calories: 5 }], ['lunch', {}], ['dinner', eaten], ['dinner', { calories: 5 }]),
  );
  const [fasted, ate, unknown] = TarrowStore.getFoodInfoByDays('ann', parseDayRange(DAY, '2024-03-07'));
  expect(fasted).toMatchObject({ breakfast: 'fasting', dinner: 'fasting', fasting: 24, skipped: true, items: [] });
  expect(ate).toMatchObject({
    breakfast: 'fasting',
    lunch: 'food',
    lunchUnidentified: true,
    dinner: 'food',
    // Usually 8: the hours from midnight to the first meal. They are computed, because `parseLocalTime` uses the current
    // UTC offset, while midnight has the offset of its day.
    fasting: ate && parseLocalTime(`${NEXT} 08:00`).diff(ate.moment, 'hour'),
  });
  // A day without data comes back as it was passed in, so its meals are absent rather than false.
  expect(unknown).not.toHaveProperty('breakfast');
  expect(TarrowStore.getFoodInfoByDays('ben', parseDayRange(DAY, NEXT))).toEqual([]);
});
