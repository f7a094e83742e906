/*
 * Checks the goal store together with its actions, its requests and the daily checklist. Goals
 * either go straight in through `receive` or come from a faked back end that answers by path. Most
 * dates lie in one fixed week of March 2024, so results that depend on the real current day need
 * goals of their own or a faked clock.
 */
import { parseDayRange } from '@/core/tarrow/sampleRecords';
import { DateTime, now } from '@/core/time';
import * as alerts from '@/platform/alert';
import { answerWith, offline, refusedResponse } from '@/testing/backend';
import { GoalActionCreators } from './GoalActionCreators';
import { GoalActions } from './GoalActions';
import { GoalStore } from './GoalStore';
import type { Goal, GoalType, NewGoal } from './records';

/**
 * Replaces the real alert, so that nothing is displayed and the calls can be examined.
 */
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
/** In the device's time zone, like the days for which goals are fetched. */
const at = (clock: string) => DateTime.at(Date.parse(clock));
const WEDNESDAY = at('2024-03-06 12:00');
const SATURDAY = at('2024-03-09 12:00');

/** A goal for the week from Monday, 4 March 2024. */
const goal = (id: string, goalType?: GoalType, goalValue?: number, more: Partial<Goal> = {}): Goal => ({
  id,
  goalType,
  metadata: { goalValue },
  startTime: at('2024-03-04 00:00'),
  endTime: at('2024-03-11 00:00'),
  createdTime: at('2024-03-04 08:00'),
  ...more,
});
/**
 * Puts goals into the store without a request, for the same user that the fetching tests use.
 */
const receive = (...goals: Goal[]) => GoalActions.receiveGoals({ userId: 'ann', goals });
const ids = (goals: Goal[]) => goals.map(({ id }) => id);

// The tests share one store. Logging out empties it, which the test of fetching relies on when it
// expects that nothing has been fetched yet.
beforeEach(() => {
  GoalActions.receiveUserLogout();
  alert.mockClear();
});

// Amounts are divided by 7: 126,000 seconds a week are 18,000 a day, or 5 hours. The fraction in
// 70,000.9 steps is cut off first. Focus is a percentage and stays as it is. The last three rows
// yield no entry: weight is due only today, sleep has no rule, and a value of 0 counts as no goal.
test.each<[GoalType, number, string, number | undefined, string | undefined]>([
  ['steps', 70_000.9, 'steps', 10_000, 'Walk 10k steps'],
  ['productive_hours', 126_000, 'computerHours', 18_000, 'Work for 5 hrs'],
  ['focus', 72.6, 'computerFocus', 72.6, 'Stay 73% focused'],
  ['workout_count', 3, 'workouts', 1, 'Go to the gym'],
  ['workout_count', 14, 'workouts', 2, 'Work out 2 times'],
  ['bike_distance', 70_000, 'bikeDistance', 10_000, 'Bike at least 10.0 km'],
  ['bike_count', 5, 'bikeCount', 1, 'Go cycling once'],
  ['run_distance', 35_000, 'runDistance', 5000, 'Run at least 5.0 km'],
  ['run_count', 5, 'runCount', 1, 'Run once'],
  ['meditation', 4200, 'meditation', 600, 'Meditate 10 min'],
  ['weight', 150, 'weight', undefined, undefined],
  ['sleep', 200_000, 'sleep', undefined, undefined],
  ['steps', 0, 'steps', undefined, undefined],
])('what a week’s goal of type %s and %d requires on a weekday', (type, value, key, dayGoal, plaintext) => {
  receive(goal('g', type, value));
  const todos = GoalStore.getDailyTodos({ displayPreferences: { units: 'metric' } }, WEDNESDAY);
  // No row yields more than one entry, so the suggestion to set goals is expected in all of them.
  // Spreading an undefined `plaintext` adds no key.
  expect(todos).toEqual({
    ...(plaintext && { [key]: { goal: GoalStore.getGoalById('g'), type, dayGoal, plaintext } }),
    totalCount: plaintext ? 1 : 0,
    goal: { type: 'goal', plaintext: 'Set your goals' },
  });
});

test('there are no work goals on weekends, and weighing is due only today', () => {
  // The fixed week contains the Saturday, and the current week is needed because weighing depends
  // on the real date. The start time in each id keeps the goals of the two weeks apart.
  for (const startTime of [WEDNESDAY, now()].map((time) => time.startOf('isoWeek'))) {
    const week = { startTime, endTime: startTime.add(7, 'days') };
    receive(
      goal(`${startTime} 1`, 'steps', 70_000, week),
      goal(`${startTime} 2`, 'meditation', 4200, week),
      goal(`${startTime} 3`, 'focus', 70, week),
      goal(`${startTime} 4`, 'productive_hours', 7, week),
      goal(`${startTime} 5`, 'weight', 150, week),
      goal(`${startTime} 6`, 'bodyfat', 20, week),
    );
  }
  const keys = (...time: [ReturnType<typeof at>?]) => Object.keys(GoalStore.getDailyTodos(null, ...time));
  // Two entries are just enough to suppress the suggestion, so there is no `goal` key.
  expect(keys(SATURDAY).sort()).toEqual(['meditation', 'steps', 'totalCount']);
  // Checks only for these two keys, because the work goals come and go with the weekday on which
  // the test runs.
  expect(keys(now())).toEqual(expect.arrayContaining(['weight', 'bodyfat']));
  // Without a day, work goals are listed even if the test runs on a weekend, and weighing is
  // missing.
  expect(keys().sort()).toEqual(['computerFocus', 'computerHours', 'meditation', 'steps', 'totalCount']);
});

test('a goal applies from its first midnight until shortly before its end', () => {
  // The goal that was created later is received first, so the expected order shows that goals are
  // sorted by creation time and not by arrival.
  receive(goal('late', 'steps', 1, { createdTime: at('2024-03-05 08:00') }), goal('early', 'run_count', 1));
  const on = (clock: string) => ids(GoalStore.getGoalsOnDate(at(clock)));
  expect(on('2024-03-04 00:00')).toEqual(['early', 'late']);
  expect(on('2024-03-10 23:54')).toEqual(['early', 'late']);
  // The goal ends at midnight, and five minutes before that it no longer applies.
  expect(on('2024-03-10 23:55')).toEqual([]);
  // Without a date, the current time is used, and the week of these goals is long past.
  expect(GoalStore.getGoalsOnDate()).toEqual([]);
  // The range begins three days before the goals do, and each goal is listed once although it
  // covers several of the days.
  expect(ids(GoalStore.getGoalsForDays('ann', parseDayRange('2024-03-01', '2024-03-07')))).toEqual(['early', 'late']);
  expect(GoalStore.getGoalsForDays('ann', [])).toEqual([]);
  expect(GoalStore.getActiveGoals()).toEqual([]);
});

test('goals are kept when a later response lacks them or the request fails', async () => {
  const done = jest.fn();
  const fetch = () => GoalActionCreators.fetchGoalsForUser('ann', '2024-03-01', '2024-03-08', false, done);
  expect([GoalStore.getGoalsFetched(), GoalStore.getGoalsUpdated()]).toEqual([false, '']);
  // The second answer adds a goal and changes a known one, and the third is a failed connection.
  // Neither may remove what is already stored.
  for (const answer of [
    { goals: [{ id: 'a', slug: 'old' }] },
    { goals: [{ id: 'b' }, { id: 'a', slug: 'new' }] },
    offline,
  ]) {
    answerWith({ 'data/user/ann/days/2024-03-01/2024-03-08/goals/': answer });
    await fetch();
  }
  // The callback also runs after the failed request.
  expect(done).toHaveBeenCalledTimes(3);
  expect([GoalStore.getGoalById('a').slug, GoalStore.getGoalById('b').id]).toEqual(['new', 'b']);
  expect(GoalStore.getGoalById('c')).toEqual({});
  expect(GoalStore.getGoalsFetched()).toBe(true);
  expect(Number(GoalStore.getGoalsUpdated())).toBeGreaterThan(0);
});

/**
 * The week is 167 hours long, one less than seven full days, as happens where clocks go forward
 * during it.
 */
const wanted: NewGoal = {
  slug: 'steps_easy',
  userId: 'ann',
  public: true,
  start_time: '2024-03-04T05:00:00Z',
  end_time: '2024-03-11T04:00:00Z',
  goal_type: 'steps',
  goal_value: 70_000,
};

test('a new goal is shown at once, and the weeks around today are fetched again', async () => {
  // The fetched range depends on the current day. From 6 March, it reaches 10 days back to 25
  // February and 7 days ahead to 13 March.
  jest.useFakeTimers({ now: WEDNESDAY.valueOf() });
  const requests = answerWith({ 'goal/create/': { goal: { id: 'g', goal_type: 'steps' } } });
  await GoalActionCreators.createGoalForUser(wanted, 'ann');
  jest.useRealTimers();
  expect(requests.map(({ path }) => path)).toEqual(['goal/create/', 'data/user/ann/days/2024-02-25/2024-03-13/goals/']);
  expect(requests[0]?.body).toEqual(wanted);
  // The response says `goal_type`, but the stored goal has `goalType`.
  expect(GoalStore.getGoalById('g').goalType).toBe('steps');
});

test('a refused goal shows an alert', async () => {
  const requests = answerWith({ 'goal/create/': refusedResponse('Too many goals') });
  await GoalActionCreators.createGoalForUser(wanted, 'ann');
  expect(alert).toHaveBeenCalledWith('Error making goal');
  // After a refusal, the goals are not fetched again.
  expect(requests).toHaveLength(1);
});

test('a deleted goal is removed before the response arrives', async () => {
  receive(goal('g', 'steps', 1), goal('h', 'steps', 1));
  const requests = answerWith({ 'goal/delete/g/': refusedResponse() });
  const deleted = GoalActionCreators.deleteGoal('g');
  // Runs before the response is awaited, so the goal must disappear synchronously, and only that
  // one.
  expect([GoalStore.getGoalById('g'), GoalStore.getGoalById('h').id]).toEqual([{}, 'h']);
  await deleted;
  expect(requests).toMatchObject([{ method: 'DELETE' }]);
  // The refusal does not bring the goal back.
  expect(GoalStore.getGoalById('g')).toEqual({});
});
