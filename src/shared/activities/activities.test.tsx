/*
 * Checks the calorie estimates, the totals and the drawn bars and dots with exact numbers. Small
 * builders create step chunks and workouts from minutes after one fixed midnight, so that a
 * position can be worked out by hand. The render functions are called directly, and the tests read
 * the flattened style of the elements that they return.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { StepChunk } from '@/core/steps/records';
import type { Sport } from '@/core/tarrow/records';
import { DateTime } from '@/core/time';
import { CalorieEstimates, ActivityHelpers as Helpers } from '.';

const midnight = DateTime.local(2026, 2, 2);
const at = (minutes: number) => midnight.add(minutes, 'minute');
/**
 * The id is the start in minutes, which is how the dot test recognises chunks by their keys.
 */
const chunk = (from: number, minutes: number, steps: number): StepChunk => ({
  id: `${from}`,
  startTime: at(from),
  endTime: at(from + minutes),
  steps,
});
/**
 * The duration is in seconds and agrees with the two times, unless `more` overrides it.
 */
const sport = (from: number, minutes: number, more: Partial<Sport> = {}): Sport => ({
  id: `${from}`,
  startTime: at(from),
  endTime: at(from + minutes),
  duration: 60 * minutes,
  ...more,
});
const styleOf = (element?: ReactElement) =>
  StyleSheet.flatten((element as ReactElement<{ style: object }>).props.style);

// In the second case, 8 kcal is implausible, so the distance counts: 10,000 m are 6.21 miles,
// times 0.75 and 150 pounds gives 699. In the third, the missing distance pushes the estimate past
// 5000, so 300,000 is divided by 1000.
test.each([
  [{ calories: 350 }, 350],
  [{ calories: 8, meters: 10_000, duration: 3600 }, 699],
  [{ calories: 300_000, duration: 1800 }, 300],
  [{ calories: 5200, meters: 42_000, duration: 15_000 }, 5200],
  [{ caloriesBurned: '420.7' }, 420],
  [{ duration: 1800 }, 0],
])('a run of %j burns %d kcal', (run, expected) => {
  expect(CalorieEstimates.caloriesForRun(run)).toBe(expected);
});

// The third case reports 110 kcal after division by 1000, but the hourly estimate of 125 still
// wins, because a corrected figure counts from 5000 on and after more than four hours.
test.each([
  ['caloriesForBike', { duration: 7200 }, 1300],
  ['caloriesForGym', { duration: 1800 }, 125],
  ['caloriesForGym', { duration: 1800, calories: 110_000 }, 125],
  ['caloriesForBike', { duration: 18_000, calories: 5600 }, 5600],
] as const)('%s of %j is %d', (name, activity, expected) => {
  expect(CalorieEstimates[name](activity)).toBe(expected);
});

test('totals name the best of more than three activities, and one without a distance is the shortest', () => {
  const runs = [sport(1, 30, { meters: 5000 }), sport(2, 60, { meters: 8000 }), sport(3, 20, { meters: 4000 })];
  expect(Helpers.getActivityTotals(runs)).toMatchObject({ count: 3, distance: 17_000, time: 6600, longest: {} });
  const totals = Helpers.getActivityTotals([...runs, sport(4, 10)], 'run');
  expect([totals.fastest.id, totals.longest.id, totals.secondLongest.id]).toEqual(['3', '2', '1']);
  // The fourth run has no distance and adds no calories, although it counts as an activity.
  expect(totals.calories).toBe(349 + 559 + 279);
  expect(Helpers.getActivityTotals(undefined)).toMatchObject({ count: 0, pace: 0, speed: 0 });
});

// On a day 300 points wide, 30 minutes take 6.25 points, less 1 for the gap. 700 steps give a
// height of 50, and the unevenness at 3.75% takes off 2.
test.each([
  ['an hour of many steps', chunk(0, 60, 1400), { left: '0%', width: 6, height: 98, top: 1 }],
  ['half an hour', chunk(54, 30, 700), { left: '3.75%', width: expect.closeTo(5.25), height: 48, top: 26 }],
  ['nine steps', chunk(0, 2, 9), { width: 2, height: 0, opacity: 0.05 }],
  ['24 steps', chunk(0, 2, 24), { opacity: 0.15 }],
])('a bar for %s', (_, steps, expected) => {
  const [bar] = Helpers.renderStepChunksForDay([steps, chunk(100, 2, 2)], midnight, 300);
  expect(styleOf(bar)).toMatchObject(expected);
});

test('renders a dot for each chunk that starts in the period, but none for one that starts at its end', () => {
  const chunks = [chunk(59, 5, 100), chunk(60, 5, 100), chunk(119, 5, 1000), chunk(120, 5, 100)];
  const dots = Helpers.renderStepChunksBetween(chunks, at(60), at(120), 300);
  expect(dots.map(({ key }) => key)).toEqual(['60', '119']);
  // The chunk starts at 295 and spans 24 points after the gap, so a dot of 16 begins 4 points
  // further right.
  expect(styleOf(dots[1])).toMatchObject({ left: 299, width: 16, height: 16, top: 8, backgroundColor: '#aaff38' });
});
