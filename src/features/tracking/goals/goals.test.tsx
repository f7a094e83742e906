/*
 * Tests goals from the choice of a level to the display of a week. The first tests call the level
 * functions directly with made-up figures for last week. The others feed records or back end
 * answers into the stores, then check either an opened screen or the result of daysOfGoal and
 * getGoalWeekData. They share the dates in week and GOALS, and resetBeforeEach is registered for
 * all of them, so each test has to set up the records it needs.
 */
import { screen } from '@testing-library/react-native';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { GoalStore } from '@/core/goals/GoalStore';
import { sport } from '@/core/tarrow/sampleRecords';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TextUtils } from '@/core/text/TextUtils';
import { parseDay } from '@/core/time';
import { LocalNotificationsManager } from '@/platform/notifications';
import { GoalHelpers } from '@/shared/goals';
import { answerWith, offline, refusedResponse } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import {
  alertTitles,
  open,
  resetBeforeEach,
  respondInSequence,
  tap,
  VIEWER_API_PATH,
  VIEWER_ID,
} from '@/testing/screens';
import { GOAL_CATEGORIES } from './categories';
import { daysOfGoal, getGoalWeekData } from './goalDays';
import type { LastWeek } from './lastWeek';
import type { GoalLevel } from './levels';

resetBeforeEach();

/**
 * A week in which nothing was done. The tests spread their own figures over it, so a row names
 * only what matters to it.
 */
const IDLE: LastWeek = {
  steps: 0,
  runs: { count: 0, distance: 0 },
  bikes: { count: 0, distance: 0 },
  totalWorkouts: 0,
  computer: { productivity: 0, total: 0, ratio: 0, apps: [] },
  mindfulness: { duration: 0, count: 0 },
};
/**
 * Spreading replaces computer as a whole, so the fields that a row does not set must be copied
 * from IDLE here.
 */
const worked = (productivity: number, ratio: number) => ({ computer: { ...IDLE.computer, productivity, ratio } });

// The rows sit around the limits in levels.ts. For example, 1500 steps are raised to a base of
// 2000, and 7 * 2000 is 14000. A distance of 6000 drops the second running level, as 6600 is not
// above 7000. One workout yields 2, 1 and 3, of which the 1 is left out because it is not more
// than 2.
test.each<[string, Partial<LastWeek>, string]>([
  ['steps', {}, 'easy 35000, medium 38500, hard 42000'],
  ['steps', { steps: 1500 }, 'easy 14000, medium 15400, hard 16800'],
  ['running', { runs: { count: 2, distance: 6000 } }, 'easy 6000, medium 2, hard 4'],
  ['running', { runs: { count: 6, distance: 21_000 } }, 'medium 21000, hard 23100, hard 7'],
  ['cycling', { bikes: { count: 5, distance: 0 } }, 'easy 5000, medium 5500, medium 5, hard 6'],
  ['cycling', { bikes: { count: 8, distance: 1000 } }, 'easy 1000, medium 1100, hard 6'],
  ['workout', {}, 'easy 2'],
  ['workout', { totalWorkouts: 1 }, 'easy 2, hard 3'],
  ['workout', { totalWorkouts: 4 }, 'medium 4, medium 5, hard 7'],
  ['workout', { totalWorkouts: 9 }, 'medium 5, medium 6, hard 7'],
  ['weight', {}, ''],
  ['weight', { pounds: 150 }, 'easy 149.75, medium 149.5, hard 149'],
  ['computer', {}, ''],
  ['computer', worked(1000, 0), 'easy 1000, medium 1050, hard 1100, medium 55, hard 60'],
  ['computer', worked(140_000, 0.96), 'easy 140000, medium 147000, medium 95'],
  ['meditation', { mindfulness: { duration: 5399, count: 1 } }, 'easy 2100, medium 4200, hard 6300'],
  ['meditation', { mindfulness: { duration: 30_000, count: 1 } }, 'easy 12600, medium 25200, hard 37800'],
])('%s after a week of %j offers: %s', (key, week, offered) => {
  const category = GOAL_CATEGORIES.find((each) => each.key === key);
  // Metric units reach only the texts. The expected amounts stay in metres, seconds and pounds.
  const levels = category?.levels({ ...IDLE, ...week }, { displayPreferences: { units: 'metric' } });
  // Rounding to two decimals hides floating point remainders from products such as 1.1 * base. A
  // key without a category would give undefined here, not an empty text, so the rows that offer
  // nothing still prove that the category exists.
  expect(levels?.map(({ difficulty, goal }) => `${difficulty} ${Number(goal.toFixed(2))}`).join(', ')).toBe(offered);
});

// The subtitle shows a rounded weight while the goal is stored unrounded, so the two could
// disagree about when the goal is reached. This checks that they agree for 1000 starting weights,
// from 130 to 229.9 pounds.
test('the weight that a new goal names reaches it, and a tenth of a pound more does not', () => {
  const levelsOf = GOAL_CATEGORIES.find(({ key }) => key === 'weight')?.levels;
  const shareOf = ({ start, goal, type }: GoalLevel, weight: number) => {
    const metadata = { startValue: start, goalValue: goal };
    return GoalHelpers.getProgressPercent({ goalType: type, metadata, goalProgress: { weight } }, {});
  };
  // The toFixed call removes floating point remainders, so every start is an exact tenth as a user
  // would enter it.
  const weights = Array.from({ length: 1000 }, (_, tenths) => Number((130 + tenths / 10).toFixed(1)));
  const levels = weights.flatMap((pounds) => levelsOf?.({ ...IDLE, pounds }, {}) ?? []);
  const wrong = levels.filter((level) => {
    // parseFloat stops at the first character that is not part of the number, so a unit after the
    // weight does no harm.
    const named = Number.parseFloat(level.subtitle.replace('Goal of ', ''));
    return shareOf(level, named) < 1 || shareOf(level, Number((named + 0.1).toFixed(1))) >= 1;
  });
  // The count of 3000, three levels for each weight, keeps the test from passing with an empty
  // list if the category is not found.
  expect([levels.length, wrong]).toEqual([3000, []]);
});

/**
 * In the time zone of the tests, midnight is at 05:00 UTC in winter. The end is the midnight after
 * Sunday, so the last day of this week is 2026-11-08.
 */
const week = { start_time: '2026-11-02T05:00:00Z', end_time: '2026-11-09T05:00:00Z' };
const GOALS = `${VIEWER_API_PATH}/days/2026-10-25/2026-11-11/goals/`;

// The sequences give one answer per request, so their order matters: last week and the goals fail
// once and then load, while creating a goal is refused, then offline, then accepted.
test('a goal is made once all of last week is known, and Start works again after a failure', async () => {
  const schedule = jest.spyOn(LocalNotificationsManager, 'scheduleNotification').mockImplementation(() => undefined);
  for (const date of ['2026-10-26', '2026-11-02']) TarrowActions.receiveConfirmation({ userId: VIEWER_ID, date });
  const { posted } = await open(
    'CreateGoal',
    { from: 'todo' },
    {
      [`${VIEWER_API_PATH}/days/2026-10-26/2026-11-02/tarrow/`]: respondInSequence(offline, {
        step_count: [{ date: '2026-10-28', steps: 10_000 }],
      }),
      [`${VIEWER_API_PATH}/days/2026-10-26/2026-11-09/goals/`]: respondInSequence(offline, {
        goals: [{ id: 'b', goal_type: 'meditation', ...week }],
      }),
      'goal/create/': respondInSequence(refusedResponse(), offline, { status: 'ok', goal: { id: 'a' } }),
    },
  );
  // The reminder has been scheduled although both loads failed.
  expect(schedule.mock.lastCall).toMatchObject([{ identifier: 'goal', date: '2026-11-09T19:53:59Z' }]);
  screen.getByText('This could not be loaded');
  await tap('Try again');
  // The getBy queries throw when nothing matches, so these lines are checks too. This label shows
  // that the goals were loaded again along with the steps.
  screen.getByLabelText('Meditate regularly, goal set');
  await tap('Be more active');
  await tap('12k daily');
  // The first two taps fail and raise an alert each, the third creates the goal, and the fourth is
  // answered with "Please wait". That makes three requests, which the check of the posted bodies
  // confirms.
  for (const _ of [1, 2, 3, 4]) await tap('Start');
  expect(alertTitles()).toEqual(['Error making goal', 'Error making goal', 'Please wait']);
  // The only day with steps sets the average to 10000. The hard level adds a fifth, which gives
  // 12000 a day and 84000 for the week, and the start is 7 * 10000.
  const goal = { ...week, slug: 'steps_hard', goal_type: 'steps', start_value: 70_000, goal_value: 84_000 };
  expect(posted().map(({ body }) => body)).toEqual(
    Array(3).fill({ ...goal, userId: VIEWER_ID, public: false, suggested: 'todo' }),
  );
  await advanceTime(32);
  expect(stackOf()).toEqual(['Birthday']);
});

test('a new goal is based on the days of last week as they are now, even if they were fetched before', async () => {
  // The days are marked as known before any steps exist. Levels made from that state would use the
  // base of 5000 and end at 6000 a day, so finding 12k proves that the screen waited for the new
  // answer.
  TarrowActions.receiveConfirmationRange({ userId: VIEWER_ID, range: ['2026-10-26', '2026-11-02'] });
  const steps = { step_count: [{ date: '2026-10-28', steps: 10_000 }] };
  await open('CreateGoal', { from: 'todo' }, { [`${VIEWER_API_PATH}/days/2026-10-26/2026-11-02/tarrow/`]: steps });
  await tap('Be more active');
  screen.getByLabelText('12k daily');
});

test('a goal that arrives after its screen shows its own week, and comes back when deleting it fails', async () => {
  const goal = { id: 'a', goal_type: 'sleep', metadata: { goal_value: 180_000 }, ...week };
  // The night of 27000 seconds is 7.5 hours and 15% of the goal of 180000, which are the texts
  // expected below.
  const nights = [{ key: '2026-11-03', date: '2026-11-03', duration: 27_000, resting_actual: 52, ...week }];
  await open(
    'Goal',
    { goalId: 'a' },
    { [GOALS]: { goals: [goal] }, 'ann/ai/days/2026-11-02/2026-11-08/nights/': { nights }, 'goal/delete/a/': offline },
  );
  await advanceTime(0);
  // 02 and 08 are the first and last day of the goal's own week. The text match collapses repeated
  // spaces, so a single space before the heart is enough.
  for (const text of ['02', '08', 'Slept for 7.5 hours', '15% complete', '52 bpm 💕'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  await tap('Delete this goal');
  // The goal screen is already closed when the failure is reported, so the alert is the only sign
  // of it apart from the goal's return to the store.
  expect([stackOf(), alertTitles()]).toEqual([['Birthday'], ['Your goal was not deleted']]);
  expect(GoalStore.getActiveGoals()).toMatchObject([{ id: 'a' }]);
});

// The first two weeks last 169 and 167 hours because the clocks change. The goal from Auckland
// starts at 06:00 on Sunday in the time zone of the tests, yet must count from Monday, so the
// local date of the start time is not enough.
test.each([
  ['set here, in the week in which summer time ends', '2026-10-26T04:00:00Z', '2026-11-02T05:00:00Z', '2026-10-26'],
  ['set here, in the week in which it begins', '2026-03-02T05:00:00Z', '2026-03-09T04:00:00Z', '2026-03-02'],
  ['set in Los Angeles', '2026-11-02T08:00:00Z', '2026-11-09T08:00:00Z', '2026-11-02'],
  ['set in Auckland', '2026-11-01T11:00:00Z', '2026-11-08T11:00:00Z', '2026-11-02'],
])('a goal that was %s covers Monday to Sunday', async (_, start_time, end_time, monday) => {
  answerWith({ [GOALS]: { goals: [{ id: 'a', start_time, end_time }] } });
  await GoalActionCreators.fetchGoalsForUser(VIEWER_ID, '2026-10-25', '2026-11-11');
  const start = parseDay(monday);
  const days = TextUtils.getDayRange(start, start?.add(6, 'days'));
  expect(daysOfGoal(GoalStore.getGoalById('a')).map(({ date }) => date)).toEqual(days.map(({ date }) => date));
  // One day more on either side shows that the goal is not found on the Sunday before or on the
  // Monday after.
  const around = TextUtils.getDayRange(start?.subtract(1, 'day'), start?.add(7, 'days'));
  expect(around.filter(({ moment }) => GoalStore.getGoalsOnDate(moment).length)).toEqual(days);
});

test.each([
  ['Yoga', '12:45', 'Yoga for 45 min'],
  ['Yoga', '13:30', 'Yoga for 1.5 hrs'],
  ['Other', '13:30', '1.5 hrs'],
])('in the week of a goal, a workout of type %s from 12:00 to %s reads %s', (workoutType, end, label) => {
  const workout = sport('a', '2026-11-03 12:00', `2026-11-03 ${end}`, { workoutType });
  TarrowActions.receiveTarrowSports({ userId: VIEWER_ID, sports: [{ type: 'workouts', sport: [workout] }] });
  TarrowActions.receiveConfirmation({ userId: VIEWER_ID, date: '2026-11-03' });
  const days = TextUtils.getDayRange(parseDay('2026-11-03'), parseDay('2026-11-03'));
  // With workoutCounts at 0 the result would be the hint instead of the days.
  const goal = { id: 'a', goalType: 'workout_count' as const, goalProgress: { workoutCounts: 1 } };
  expect(getGoalWeekData(goal, { id: VIEWER_ID }, days)).toMatchObject({ days: [{ labels: [label] }] });
});

// No goals are provided here, so the loading text has to give way to the message by itself once
// enough time has passed.
test('a goal that does not arrive is reported as not found after a while', async () => {
  await open('Goal', { goalId: 'a' });
  expect(screen.getByText('Loading goal...')).toBeOnTheScreen();
  await advanceTime(2500);
  expect(screen.getByText('Goal not found')).toBeOnTheScreen();
});
