/*
 * Tests the goal helpers through `GoalHelpers`, from the week of a new goal and its texts to the
 * rendered row and the day's checklist. The clock is faked before each test, because weeks, goal
 * status and the freshness of a weight depend on the current time. The tables hold the exact
 * wording, so a change in rounding, units or spaces shows up as a failed row.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { DailyTodos, Goal, GoalType, Todo } from '@/core/goals/records';
import { DateTime } from '@/core/time';
import type { Units } from '@/core/user/records';
import { GoalHelpers, type TodoDay } from '.';

/**
 * Months count from 0, so 2 is March.
 */
const NOW = DateTime.local(2026, 2, 11, 12); // a Wednesday
const MONDAY = DateTime.local(2026, 2, 9);
/**
 * Must run before the code under test reads the time. Tests for another moment call it again, and
 * `beforeEach` sets the clock back to `NOW`.
 */
const at = (time: DateTime) => jest.useFakeTimers({ now: time.valueOf() });

beforeEach(() => {
  at(NOW);
});

/**
 * Makes a goal for the week that contains `NOW`. Leaving out `startValue` stands for a goal whose
 * starting point is unknown, which changes both the texts and the progress.
 */
const goal = (goalType: GoalType, goalValue: number, startValue?: number, progress?: object): Goal => ({
  id: 'g1',
  goalType,
  metadata: { goalValue, startValue },
  goalProgress: progress as Goal['goalProgress'],
  startTime: MONDAY,
  endTime: MONDAY.add(7, 'days'),
});
const viewer = (units: Units) => ({ displayPreferences: { units } });
/**
 * Makes non-breaking spaces visible as "~", so the expected texts also fix where a line must not
 * break.
 */
const plain = (text: string) => text.replaceAll('\u00a0', '~');

test.each<[string, string, boolean, DateTime]>([
  ['Saturday 23:00', '2026-03-09', false, DateTime.local(2026, 2, 14, 23)],
  ['Sunday 10:00', '2026-03-16', true, DateTime.local(2026, 2, 15, 10)],
  ['Monday 00:00', '2026-03-16', false, DateTime.local(2026, 2, 16)],
  ['the Saturday before the clocks change', '2026-03-02', false, DateTime.local(2026, 2, 7, 12)],
])('a goal set on %s covers the week from %s', (_, start, nextWeek, time) => {
  at(time);
  const week = GoalHelpers.getNextDeadline();
  expect(week).toMatchObject({ nextWeek, daysInGoal: 7 });
  expect(week.startline.format('YYYY-MM-DD HH:mm')).toBe(`${start} 00:00`);
  // Adding `startOf('day')` shows that the deadline is itself at midnight. This matters in the
  // week from 2 March where the clocks change on Sunday 8 March: seven days are then 167 hours,
  // and adding 168 hours would end at 01:00.
  expect(week.deadline.valueOf()).toBe(week.startline.add(7, 'days').startOf('day').valueOf());
});

// Rounding comes after the conversion to the viewer's units: one pound is about 0.45 kg, so the
// British text reads "Lose 0.5 kg". For body fat, 18.35 - 17 = 1.35 is written as 1.4.
test.each([
  ['weight', 180, 181, 'imperial', 'Lose 1 pound', 'Started at 181.0 last week'],
  ['weight', 180, 182, 'imperial', 'Lose 2.0 pounds', 'Started at 182.0 last week'],
  ['weight', 180, 181, 'british', 'Lose 0.5 kg', 'Started at 82.1 last week'],
  ['weight', 180, undefined, 'imperial', 'Reach 180.0 pounds', ''],
  ['bodyfat', 17, 18.35, 'imperial', 'Lose 1.4% bodyfat', 'Started at 18.4% last~week'],
  ['bodyfat', 17, undefined, 'imperial', 'Reach 17.0% bodyfat', ''],
  ['workout_count', 4, 3, 'imperial', 'Work out 4~times', "That's 1 more than last week!"],
  ['run_count', 3, 3, 'imperial', 'Run 3 times', 'Same as you did last week!'],
  ['run_distance', 20_000, undefined, 'canada', 'Run 20 km', ''],
  ['steps', 70_000, undefined, 'metric', 'Walk 70k steps', 'At least 10k each~day'],
  ['sleep', 201_600, undefined, 'metric', 'Sleep more than 8.0 hours each night', '56.0 hours total needed'],
  ['productive_hours', 90_000, undefined, 'metric', 'Work for 25.0~hours', ''],
] as const)('%s to %d from %p reads in %s units', (type, value, start, units, sentence, subtitle) => {
  const set = goal(type, value, start);
  expect(plain(GoalHelpers.getGoalDescription(set, viewer(units)))).toBe(sentence);
  expect(plain(GoalHelpers.getGoalDescription(set, viewer(units), true))).toBe(subtitle);
});

// The share of a weight goal is the distance covered over the whole distance: from 182 to 178, a
// weight of 181 gives 1 / 4 = 0.25 and 184 gives -2 / 4 = -0.5. If start and goal are both 182,
// the division by zero gives 0. Amounts written like the goal give 1, such as 3862 m for 3940 m,
// which both read 2.4 miles.
test.each<[GoalType, number, number | undefined, object, number, string, Units?]>([
  ['weight', 178, 182, { weight: 181 }, 0.25, 'Lost 1.0 lbs last week'],
  ['weight', 178, 182, { weight: 184 }, -0.5, 'Gained 2.0 lbs last week'],
  ['weight', 178, 182, { weight: 182 }, 0, 'Gained 0.0 lbs last week'],
  ['weight', 178, undefined, { weight: 181 }, 0, ''],
  ['weight', 182, 182, { weight: 181 }, 0, 'Lost 1.0 lbs last week'],
  ['weight', 150.15, 150.4, { weight: 150.2 }, 1, 'Lost 0.2 lbs last week'],
  ['weight', 150.15, 150.4, { weight: 150.3 }, 0.4, 'Lost 0.1 lbs last week'],
  ['weight', 150.33, 150.58, { weight: 150.36 }, 1, 'Lost 0.1 kg last week', 'metric'],
  ['bodyfat', 17.95, 18.2, { fatPercent: 18 }, 1, 'Lost 0.20% last week'],
  ['bodyfat', 17.95, 18.2, { fatPercent: 18.1 }, 0.4, 'Lost 0.10% last week'],
  ['bodyfat', 17, 18, { fatPercent: '17.5' }, 0.5, 'Lost 0.50% last week'],
  ['bodyfat', 17, 18, {}, 0, 'Weight not checked yet'],
  ['run_distance', 10_000, 0, { runDistance: 12_000 }, 1, 'Ran 7.5 miles'],
  ['run_distance', 3940, 0, { runDistance: 3862 }, 1, 'Ran 2.4 miles'],
  ['run_distance', 3940, 0, { runDistance: 3702 }, 0.94, 'Ran 2.3 miles'],
  ['run_count', 4, 0, { runCount: 1 }, 0.25, 'Ran 1 time'],
  ['productive_hours', 36_000, 0, { productiveHours: 300 }, 0.5, 'Worked 5.0 hours'],
  ['steps', 70_000, 0, { steps: 35_000 }, 0.5, '35,000 steps total'],
  ['meditation', 4320, 0, { meditationSeconds: 4200 }, 1, 'Meditated 1.2 hours'],
  ['meditation', 4320, 0, { meditationSeconds: 4140 }, 0.986, 'Meditated 1.1 hours'],
  ['meditation', 28_900, 0, { meditationSeconds: 27_720 }, 1, 'Meditated 7.7 hours'],
  ['meditation', 4440, 0, { meditationSeconds: 4440 }, 1, 'Meditated 1.2 hours'],
  ['sleep', 201_600, undefined, {}, 0, ''],
])('%s to %d from %p with %j has a progress of %p', (type, value, start, progress, share, text, units = 'imperial') => {
  const set = goal(type, value, start, progress);
  // `toBeCloseTo` compares to two decimals by default, so 0.94 matches 3702 / 3940 = 0.9396.
  expect(GoalHelpers.getProgressPercent(set, viewer(units))).toBeCloseTo(share);
  // `true` asks for the wording about last week, which only the weight and body fat texts take
  // into account.
  expect(GoalHelpers.getProgressText(set, viewer(units), true)).toBe(text);
});

// "constructor" is a property that plain objects inherit. The row makes sure that the lookup finds
// own entries only and does not return a function as a kind.
test.each([
  ['run_count', 'Running', 'green'],
  ['steps', 'Steps', 'green'],
  ['bedtime', 'Bedtime', 'purple'],
  ['water_intake', 'Water intake', undefined],
  ['constructor', 'Constructor', undefined],
])('the type %s is called %s', (type, name, color) => {
  expect(GoalHelpers.getGoalName(type)).toBe(name);
  expect(GoalHelpers.getGoalColor(type)).toBe(color);
});

// A weight that rose from 180 to 181 has a share of -0.5, which the status clamps to 0, so the row
// reads as if nothing had been done. At the end of the week 98.9 percent is still a miss, but
// sleep gets no cross because it has no progress to judge.
test.each([
  ['nothing done yet', goal('steps', 70_000), NOW, "Let's get started"],
  ['begins next week', goal('steps', 70_000), MONDAY.subtract(1, 'hour'), 'Starting soon!'],
  ['moved away from it', goal('weight', 178, 180, { weight: 181 }), NOW, "Let's get started"],
  ['98.9 percent at the end', goal('steps', 1000, 0, { steps: 989 }), MONDAY.add(7, 'days'), '×'],
  ['sleep, which is not measured', goal('sleep', 201_600), MONDAY.add(7, 'days'), 'View Progress'],
])('the row of a goal: %s', (_, set, time, text) => {
  // The clock has to be set before rendering, since the status of the goal is computed from the
  // current time.
  at(time);
  const onPress = jest.fn();
  render(GoalHelpers.renderGoal(set, null, onPress));
  screen.getByText(text);
  expect(screen.queryAllByText('×')).toHaveLength(text === '×' ? 1 : 0);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledWith('g1');
});

const todo = (type: GoalType, dayGoal: number, plaintext: string): Todo => ({ goal: {}, type, dayGoal, plaintext });

test('the checklist ticks what the day has reached', () => {
  // The day below falls just short of several of these goals. 950 of 1000 seconds and a focus of
  // 77 against 80 must still be ticked, which works only while `dailyTargets` has an `enough`
  // below 1 for both types.
  const todos: DailyTodos = {
    totalCount: 1,
    meditation: todo('meditation', 1000, 'Meditate'),
    computerFocus: todo('focus', 80, 'Stay focused'),
    bikeDistance: todo('bike_distance', 2340, 'Ride'),
    runDistance: todo('run_distance', 2340, 'Run'),
    steps: todo('steps', 10_000, 'Walk'),
    weight: todo('weight', 0, 'Check your weight'),
    goal: { type: 'goal', plaintext: 'Set your goals' },
  };
  const day: TodoDay = {
    mindfulness: { duration: 950 },
    computer: { ratio: '0.77' },
    // Both are less than 2.34 km, which the item writes as "2.3 km". Only the run is written the same.
    bikeDistance: 2240,
    runDistance: 2300,
    steps: { count: 10_000 },
    meals: { lunch: [{}], dinner: [] },
  };
  const navigate = jest.fn();
  // The weight is 25 hours old, one hour too old to count. The steps equal their goal, which is
  // not enough either, because that comparison is strict. Dinner has an empty list and counts as
  // not logged.
  const draw = (canSuggest: boolean) =>
    GoalHelpers.renderDayTodos(
      day,
      false,
      todos,
      { time: NOW.subtract(25, 'hours') },
      navigate,
      true,
      NOW,
      'me',
      canSuggest,
      viewer('metric'),
    );
  render(draw(true));
  const items = screen.getAllByRole('checkbox');
  // Compares the whole list at once, so the order of the items is tested along with their ticks.
  expect(
    items.map((item) => `${item.props.accessibilityState.checked ? '+' : '-'} ${item.props.accessibilityLabel}`),
  ).toEqual([
    '- Track your mood',
    '+ Meditate',
    '+ Stay focused',
    '- Ride',
    '+ Run',
    '- Walk',
    '- Check your weight',
    '- Log your breakfast',
    '+ Log your lunch',
    '- Log your dinner',
    '- Set your goals',
  ]);
  fireEvent.press(screen.getByLabelText('Log your lunch'));
  // The title is "Today" because the date of the checklist is the day of the faked clock.
  expect(navigate).toHaveBeenLastCalledWith('Meal', {
    date: NOW,
    dateString: '2026-03-11',
    title: 'Today',
    meal: 'lunch',
    userId: 'me',
  });
  fireEvent.press(screen.getByLabelText('Set your goals'));
  expect(navigate).toHaveBeenLastCalledWith('CreateGoal', { from: 'todo', stage: 'type' });
  screen.rerender(draw(false));
  expect(screen.queryByLabelText('Set your goals')).toBeNull();
});
