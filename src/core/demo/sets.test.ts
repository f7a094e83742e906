/*
 * Checks the demo data through its builders, `DemoApi` and the store that receives the health
 * data. The tests of the days pass in a fixed time, while the last test holds the clock and moves
 * it on by hand. Many expected numbers are sums over the demo tables, so a change to a table
 * usually needs a change here.
 */
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { DateTime, now } from '@/core/time';
import { holdTime } from '@/testing/backend';
import { DemoApi } from './DemoApi';
import { buildDemoDays } from './days';

// The last five columns are compared in this order with the array in the test. The rows for 15:00
// and 15:01 pin down a boundary: one minute later, one more chunk has begun.
test.each([
  // Hour, minute, steps, chunks of steps, visits, whether there is a night, seconds of meditation.
  [5, 59, 0, 0, 2, false, 0],
  [11, 0, 3055, 0, 2, false, 0],
  [11, 25, 3310, 1, 2, false, 0],
  [12, 0, 3666, 4, 2, false, 0],
  [15, 0, 5500, 20, 3, true, 0],
  [15, 1, 5510, 21, 3, true, 0],
  [18, 40, 7740, 26, 4, true, 600],
  [21, 45, 9625, 43, 4, true, 600],
])('at %i:%i the demo’s current day contains only what has happened by then', (hour, minute, ...expected) => {
  const { steps, stepChunks, visits, sleep, mindfulness } = buildDemoDays(
    DateTime.local(2026, 5, 9, hour, minute),
  ).today;
  // A chunk that has not begun is still in the list, but has no id.
  const begun = stepChunks.filter(({ id }) => id).length;
  expect([steps.count, begun, visits.filter(Boolean).length, sleep !== null, mindfulness.duration]).toEqual(expected);
  // The lengths stay the same at any hour, because what is still to come keeps its place.
  expect([stepChunks.length, visits.length]).toEqual([43, 4]);
});

test('the steps of all quarters of an hour add up to those of the two days', () => {
  // One minute before midnight, so that the whole current day counts. The sums follow the order of
  // the object's properties.
  const days = Object.values(buildDemoDays(DateTime.local(2026, 5, 9, 23, 59)));
  expect(days.map(({ stepChunks }) => stepChunks.reduce((sum, { steps = 0 }) => sum + steps, 0))).toEqual([7291, 7769]);
});

test('the visits list sums up its places, shortens its long path and has no overlapping rows', () => {
  const { places, currentLocation, items, travels } = DemoApi.getVisitsListState();
  expect(places).toHaveLength(19);
  expect(places[0]).toBe(currentLocation);
  // The five stays at home: 37,012 + 18,698 + 38,877 + 5497 + 6517 seconds.
  expect(places.find(({ name }) => name === 'Home')).toMatchObject({ count: 5, time: 106_601 });
  const park = places.find(({ categoryName }) => categoryName === 'Park');
  expect(park).toMatchObject({ time: 548, scales: PlacesHelpers.getMapScalesForPlace({ time: 548 }) });
  // Newest first. Only the drive of 187 points is shortened, to 95.
  expect(travels.slice(0, 4).map(({ sampled }) => sampled?.length)).toEqual([13, 95, 28, 34]);

  expect(new Set(items.map(({ key }) => key)).size).toBe(items.length);
  const rows = items.filter((item) => item.type !== 'timestamp');
  // The rows run from newest to oldest, so the next row must end no later than this one starts.
  expect(rows.filter((row, index) => rows[index + 1]?.endTime.isAfter(row.startTime))).toEqual([]);
});

test('the health data are stored after a delay, as those of the last four days', () => {
  holdTime();
  const daysAgo = (days: number) => now().subtract(days, 'days').dayKey();
  // The dates asked for are far in the past on purpose: the response covers the last four days
  // regardless.
  DemoApi.Tarrow.fetchTarrowDateRangeData('demo', '2001-01-01', '2001-01-01');
  expect(TarrowStore.getStepsByDay('demo', daysAgo(0)).count).toBeFalsy();
  // As long as `RESPONSE_DELAY`. The check before it shows that nothing arrives synchronously.
  jest.advanceTimersByTime(24);
  const steps = [0, 1, 2, 3].map((days) => TarrowStore.getStepsByDay('demo', daysAgo(days)).count);
  expect(steps).toEqual([8418, 11_276, 7701, 15_556]);
  expect(TarrowStore.getFoodByDay('demo', daysAgo(3)).food).toHaveLength(8);
});
