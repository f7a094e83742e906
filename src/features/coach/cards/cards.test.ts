/*
 * Tests the calculations behind the coach cards without rendering anything: the readings of
 * targets, the scores of the setup and the rules for data reviews. The clock is held at noon on 14
 * March 2021 before each test, and some tests then move it. Two small helpers build the attributes
 * that the functions read.
 */
import { type DateTime, now } from '@/core/time';
import { holdTime } from '@/testing/backend';
import type { Attributes } from '../tab/coachTabState';
import { currentDataReview, isDataReviewRequested } from './dataReview';
import { HEALTH_TARGET_GROUPS } from './healthTargets';
import { SETUP_SECTIONS, SETUP_STEPS } from './setup';

// The day on which American clocks go forward.
beforeEach(() => holdTime(new Date(2021, 2, 14, 12)));
// Gives the real clock back, so that the held time can't leak out of a test.
afterEach(() => jest.useRealTimers());

/**
 * Wraps plain strings as attributes without a `createdTime`. Tests that depend on age use
 * `reviewOf` instead.
 */
const attributesOf = (values: Record<string, string | undefined>): Attributes =>
  Object.fromEntries(Object.entries(values).map(([slug, value]) => [slug, { value }]));

// Times are seconds from midnight and may be negative: -7200 is 10:00 pm, and 27000 seconds of
// sleep later it is 19800, or 5:30 am. Eight hours from midnight must read 8:00 am even though the
// clocks skip an hour that day. Fat counts 9 calories a gram (70 gives 630) and carbs 4 (250 gives
// 1,000).
test.each([
  [{}, []],
  [{ coach_bedtime: '0', coach_sleep_duration: '28800' }, ['8.0 hours', '12:00 am', '8:00 am']],
  [{ coach_bedtime: '-7200', coach_sleep_duration: '27000' }, ['7.5 hours', '10:00 pm', '5:30 am']],
  [{ coach_bedtime: '-7200' }, ['10:00 pm']],
  [{ coach_steps: '10,000', tdee: '2400' }, ['10k steps', '2,400 cal']],
  [{ target_energy_balance: '0' }, ['Neutral']],
  [{ target_energy_balance: '-500' }, ['-500 cal']],
  [{ target_energy_balance: '1300' }, ['+1,300 cal']],
  [{ coach_fat: '70', coach_carbs: '250', coach_fiber: '30' }, ['70g', '630 cal', '250g', '1,000 cal', '30g']],
  [{ coach_fasting_duration: '16', eating_window_start: '43200' }, ['16:8', '12:00 pm', '8:00 pm']],
  [{ coach_fasting_duration: '16', coach_protein: 'plenty' }, ['16:8']],
])('the targets %j read %j', (values, texts) => {
  // Texts are collected in the order of the groups, each followed by its calories, and missing
  // ones are dropped. Reordering the targets therefore changes the expected lists.
  const readings = HEALTH_TARGET_GROUPS.flatMap(({ targets }) => targets.map(({ read }) => read(attributesOf(values))));
  expect(readings.flatMap((reading) => [reading?.text, reading?.calories]).filter(Boolean)).toEqual(texts);
});

// Scores may pass 100. Weight is measured against 7, so 8 gives 114, and sleep against 6, so 7
// nights give 117. The labels contain non-breaking spaces, which must match exactly.
test.each([
  ['food', 0, 0, '0 meals logged'],
  ['food', 1, 20, '1 meals logged'],
  ['food', 40, 100, '40 meals logged'],
  ['weight', 1, 14, 'Weight checked once\u00a0this week'],
  ['weight', 8, 114, 'Logged 8 weight measurements'],
  ['sleep', 6, 100, 'Saved 6 nights of\u00a0sleep this week'],
  ['sleep', 7, 117, 'All your sleep was tracked this week!'],
] as const)('the %s pod at %d scores %d', (section, count, score, label) => {
  const baseline = { totalMeals: count, weightCount: count, nights: count };
  expect([Math.round(SETUP_SECTIONS[section].score(baseline)), SETUP_SECTIONS[section].graphLabel(baseline)]).toEqual([
    score,
    label,
  ]);
});

// Both counts are needed: plenty of weights don't make up for a ninth meal. The nights stay at 0,
// so sleep isn't required.
test.each([
  [8, 7, false],
  [9, 1, false],
  [9, 2, true],
])('%d meals and %d weights finish the baseline: %s', (totalMeals, weightCount, finished) => {
  expect(SETUP_STEPS.baseline({ totalMeals, weightCount, nights: 0 }).finished).toBe(finished);
});

const reviewOf = (createdTime: DateTime) => ({ data_review_by: { value: 'coach', createdTime } });

// A review lasts 90 days and the rest is rounded down: after 30 days and an hour, 59 full days
// remain. Past 90 days there is no current review. From 14 July, 90 days back reach only
// mid-April, clear of the clock change in March.
test.each([
  [89.5 * 24, 0],
  [30 * 24 + 1, 59],
  [90 * 24 + 1, undefined],
])('a review of %d hours ago has %s days left', (hours, daysLeft) => {
  jest.setSystemTime(new Date(2021, 6, 14, 12));
  expect(currentDataReview(reviewOf(now().subtract(hours, 'hours')))?.daysLeft).toBe(daysLeft);
});

// The expected order fits the day modulo 3: day 3 gives the first tip, days 4 and 31 the second,
// and day 5 the third, which isn't set and reads as an empty string.
test('the tips take turns by the day of the month', () => {
  const tips = [3, 4, 5, 31].map((date) => {
    jest.setSystemTime(new Date(2021, 2, date));
    return currentDataReview({ ...reviewOf(now()), ...attributesOf({ tip1: 'one', tip2: 'two' }) })?.tip;
  });
  expect(tips).toEqual(['one', 'two', '', 'two']);
});

// The request is 100 days old, so a review from 200 days ago doesn't answer it but one from 95
// days ago does, even though that one is too old to be current.
test('a request counts until a review is written after it', () => {
  const asked = { data_review_status: { value: 'requested', createdTime: now().subtract(100, 'days') } };
  const reviews = [{}, reviewOf(now().subtract(200, 'days')), reviewOf(now().subtract(95, 'days'))];
  expect(reviews.map((review) => isDataReviewRequested({ ...asked, ...review }))).toEqual([true, true, false]);
});
