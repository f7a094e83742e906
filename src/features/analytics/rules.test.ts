/*
 * Pins down the calculations behind the analytics sections: streaks, meal tracking, weight
 * history, exercise totals and sleep bars. Most tests feed small made-up records straight into one
 * function. The exercise test instead sends its workouts through `TarrowActions` and reads them
 * back from `TarrowStore`, so it also covers how the store handles deletion. Apart from the sleep
 * bars, the records are dated relative to the present.
 */
import type { Sport } from '@/core/tarrow/records';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { getLastDays } from '@/core/text/days';
import { DateTime, now } from '@/core/time';
import { summariseExercise } from './sections/exercise';
import { mealTrackingProgressOf } from './sections/food';
import { SLEEP_BARS } from './sections/sleepBars';
import { weightHistoryOf } from './sections/weight';
import { getStreakLength } from './streak';

// The last character is the latest day. One missed day is bridged after five or more days but adds
// nothing: 'xxxxx.x.x.' has seven marked days and counts 7. Four days are too few to bridge a gap,
// and two missed days in a row end the streak.
test.each([
  ['xxxxxx.x', 7],
  ['xxxxxx..x', 1],
  ['xxxxxx..', 0],
  ['xxxx.x', 1],
  ['xxxxx.x.x.', 7],
])('the days %s are a streak of %i', (days, streak) => {
  expect(getStreakLength([...days].map((day) => day === 'x'))).toBe(streak);
});

/**
 * The days run from the oldest to today, which comes on top of the number asked for, hence
 * `tracked - 1`. The first `analysed` lunches count as identified, so the unidentified ones are
 * the latest.
 */
const lunches = (tracked: number, analysed: number) =>
  getLastDays(tracked - 1).map((day, index) => ({
    ...day,
    lunch: 'food' as const,
    lunchUnidentified: index >= analysed,
  }));

// The rows sit on both sides of the limits. Without a strategy, 16 meals with 9 analysed suffice,
// but neither 8 analysed nor 15 meals do. With 'fasting', 11 meals are enough even if none is
// analysed.
test.each([
  [16, 9, '', true],
  [16, 8, '', false],
  [15, 15, '', false],
  [11, 0, 'fasting', true],
  [10, 0, 'fasting', false],
])(
  '%i meals of which %i are analysed, with the strategy "%s", unlock trends: %s',
  (tracked, analysed, strategy, unlocked) => {
    expect(mealTrackingProgressOf(lunches(tracked, analysed), 30, strategy).trendsUnlocked).toBe(unlocked);
  },
);

test('coverage counts three meals for each day of the window, and the last unread meal is the latest one', () => {
  // 30 days of three meals make 90, and 46 of 90 is 51.1 percent.
  const { trackingPercent, lastUnread } = mealTrackingProgressOf(lunches(46, 2), 30);
  expect(trackingPercent).toBeCloseTo(51.1, 1);
  expect([lastUnread?.moment.dayKey(), lastUnread?.meal]).toEqual([now().dayKey(), 'lunch']);
});

test('a reading with both values is listed once, and body fat alone borrows the next newer weight', () => {
  const reading = (id: string, ago: number, values: object) => ({ id, time: now().subtract(ago, 'days'), ...values });
  const both = reading('both', 2, { pounds: 180, fatPercent: 21 });
  const bodyfats = [reading('newest', 1, { fatPercent: 20 }), both, reading('older', 3, { fatPercent: 22 })];
  // 'both' is in the two lists but must give one row. 'newest' has no newer weight to borrow and
  // gets 0, while 'older' takes 180 from 'both' and not 190 from the reading before it.
  const rows = weightHistoryOf([both, reading('oldest', 4, { pounds: 190 })], bodyfats);
  expect(rows.map(({ entry, lastPounds }) => `${entry.id} ${lastPounds}`)).toEqual([
    'newest 0',
    'both 180',
    'older 180',
    'oldest 190',
  ]);
});

test('a workout past midnight counts once, and a deleted one not at all', () => {
  const workout = (id: string, hours: number, workoutType: string): Sport => {
    const startTime = now().startOf('day').add(hours, 'hours');
    return { id, startTime, endTime: startTime.add(2, 'hours'), workoutType };
  };
  // 'late' starts an hour before today's midnight and ends an hour after it, so it touches two
  // days, yet Yoga must count 1.
  const sport = [workout('gone', -40, 'Yoga'), workout('early', -80, 'Rowing'), workout('late', -1, 'Yoga')];
  TarrowActions.receiveTarrowSports({ userId: 'ann', sports: [{ type: 'workouts', sport }] });
  // Must follow the receipt of the workouts. 'gone' is also Yoga, so if it survived, the count
  // would be 2.
  TarrowActions.receiveSportDelete({ user: 'ann', id: 'gone', type: 'workout' });
  const { categories, calendar } = summariseExercise(
    Object.values(TarrowStore.getExerciseForDays('ann', getLastDays(7))),
  );
  expect(categories.map(({ type, count }) => `${type} ${count}`)).toEqual(['Yoga 1', 'Rowing 1']);
  expect(Object.values(calendar.countsByWeekday)).toEqual([1, 1]);
  expect(calendar).toMatchObject({ currentStreak: 2, longestStreak: 2 });
});

const date = '2026-06-10';
/**
 * Hours from the midnight that begins `date`, with months counted from zero. Negative hours fall
 * on the evening before: `clock(-2)` is 22:00 on 9 June.
 */
const clock = (hours: number) => DateTime.local(2026, 5, 10).add(hours, 'hours');
// Waking at 7:00 fills 7 of 12 hours, hence 58.3. The expected undefined means that there is no
// bar at all, unlike '0.0', which is an empty bar.
test.each([
  ['bedtime', { date, startTime: clock(-2) }, '66.7'],
  ['bedtime', { date, startTime: clock(-7) }, '100.0'],
  ['waking', { date, endTime: clock(7) }, '58.3'],
  ['rhr', { rhr: { average: 45 } }, '16.7'],
  ['rhr', { rhr: { average: 38 } }, '10.0'],
  ['hrv', { hrv: false }, undefined],
  ['quality', { score: { total: 1 } }, '5.0'],
  ['duration', { duration: 7000 }, '0.0'],
] as const)('the bar of %s for %j is filled to %s', (measure, night, percent) => {
  // Rounding to a string keeps floating-point noise out of the comparison, and `?.` passes a
  // missing bar through as undefined.
  expect(SLEEP_BARS[measure](night)?.percent.toFixed(1)).toBe(percent);
});
