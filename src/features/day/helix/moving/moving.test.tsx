/*
 * Renders the boxes and the strip of this folder, and the weight box, with made-up days, and
 * checks them mostly through their accessibility labels. The helpers at the top build workouts,
 * viewers and goals, so that each case names just what matters to it. Presses are checked by the
 * arguments that reach the handlers.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Sport } from '@/core/tarrow/records';
import { DateTime } from '@/core/time';
import type { Units, User } from '@/core/user/records';
import { loadDrawing } from '@/pictures';
import { WeightButtons } from '../WeightButtons';
import { FitnessStack } from './FitnessStack';
import { StepsAndWorkoutButtons } from './StepsAndWorkoutButtons';

beforeAll(() => loadDrawing('goals/icon.png'));

const date = DateTime.local(2024, 2, 13);
/**
 * Starts at noon and lasts the given minutes. `more` is spread last, so it can replace any of
 * these fields.
 */
const sport = (id: string, minutes: number, more: Partial<Sport>): Sport => ({
  id,
  startTime: date.add(12, 'hours'),
  endTime: date.add(12 * 60 + minutes, 'minutes'),
  ...more,
});
const viewer = (units?: Units, hideWeight?: boolean): User => ({ displayPreferences: { units, hideWeight } });
/**
 * The goal of 5000 explains the percentages below: 2500 metres give 50%, and 12,345 steps stop at
 * 100%.
 */
const goal = (id: string) => ({ goal: { id }, type: 'steps', dayGoal: 5000, plaintext: '' }) as const;
/**
 * A title other than "today" and a full day keep the boxes uncompacted, and the empty create
 * button adds no labels.
 */
const base = { viewer: viewer(), title: 'March 13', percent: 100, renderGoalCreateButton: () => null };
const labels = () => screen.getAllByLabelText(/./).map(({ props }) => props.accessibilityLabel);

// 800 metres are too short to be mentioned. A name of its own beats the visited place only
// together with a `categoryName`, and a place needs at least two letters.
test.each([
  ['a short run', { workoutType: 'Running', meters: 800 }, 'Ran', []],
  ['a run in miles', { workoutType: 'Running', meters: 5200 }, 'Ran 3.2 miles', []],
  [
    'a gym',
    { workoutType: 'Other', visit: { name: 'Ironbark' }, duration: 2700 },
    'Workout',
    ['At Ironbark', '45 minutes'],
  ],
  [
    'a gym by its own name',
    { visit: { name: 'Ironbark' }, categoryName: 'Yoga', name: 'Slow River' },
    'Workout',
    ['At Slow River'],
  ],
  ['a place of one letter', { workoutType: 'Other', visit: { name: 'X' } }, 'Workout', []],
])('%s', (_, workout, name, lines) => {
  // Even runs are passed as gym workouts here: the verb follows `workoutType`, and the list
  // matters only without one.
  const gyms = [sport('a', 40, workout as Partial<Sport>)];
  render(<StepsAndWorkoutButtons {...base} gyms={gyms} workoutsCount={1} />);
  screen.getByText('Syncing...');
  expect(labels()[1]).toBe(name);
  // "At" and the place are separate children of one text, while a duration is a single string.
  // Joining them makes both comparable.
  expect(screen.queryAllByText(/^At|minutes$/).map(({ props }) => [props.children].flat().join(''))).toEqual(lines);
});

test('two workouts of each kind have a button, and goals for distances replace the one for the number of workouts', () => {
  const open = jest.fn();
  const runs = ['a', 'b', 'c'].map((id) => sport(id, 30, { workoutType: 'Running' }));
  const goalTodos = { runDistance: goal('r'), bikeDistance: goal('b'), workouts: goal('w'), steps: goal('s') };
  const handlers = { handleWorkoutPress: open, handleGoalPress: open };
  const day = { runs, workoutsCount: 3, runDistance: 2500, steps: { count: 12_345, service: 'healthkit' }, goalTodos };
  render(<StepsAndWorkoutButtons {...base} {...handlers} {...day} />);
  expect(labels()).toEqual([
    'STEPS, 12.3k steps, From Health',
    'Goal for steps, 100%',
    'Ran',
    'Ran',
    'Goal for running, 50%',
    'Goal for cycling, 0%',
  ]);
  // There are six labels but five calls, because without `handleDayPress` the steps box reports
  // nothing. The third run has no button.
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(open.mock.calls).toEqual([['s'], [runs[0], 'run'], [runs[1], 'run'], ['r'], ['b']]);
});

// At 65% with steps the box is compact, which rules out the short title "GYM"; without steps it is
// not. At 75% the title is long anyway. A past day without workouts has no such box, despite its
// goal.
test.each([
  ['today', 65, { count: 100 }, 'WORKOUTS, No workouts yet!'],
  ['today', 65, {}, 'GYM, No workouts yet!'],
  ['today', 75, {}, 'WORKOUTS, No workouts yet!'],
  ['March 13', 100, { count: 100 }, undefined],
])('%s at %d %%, with %j, the goal to work out', (title, percent, steps, label) => {
  render(
    <StepsAndWorkoutButtons
      {...base}
      title={title}
      percent={percent}
      steps={steps}
      goalTodos={{ workouts: goal('w') }}
    />,
  );
  expect(labels().find((each) => /No workouts/.test(each))).toBe(label);
});

test('workouts are shown among the steps, with their emoji if there is space', () => {
  const open = jest.fn();
  const workouts = [
    sport('run', 10, { workoutType: 'Running' }),
    sport('ride', 40, { workoutType: 'Cycling', key: 'runs' }),
    sport('lifting', 45, { workoutType: 'Yoga', key: 'workouts' }),
  ];
  // All three arrive in `gyms`, so the kinds come from the workouts: the ride stays a "bike"
  // although its `key` is "runs". The run covers only 0.7% of the day, too little for an emoji.
  render(<FitnessStack gyms={workouts} date={date} handleWorkoutPress={open} />);
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(['🚴', '🧘‍♀️']);
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  expect(open.mock.calls.map(([, kind]) => kind)).toEqual(['run', 'bike', 'gym']);
});

// 150 pounds are 68.04 kg, shown as 68.0, and 23.46 is rounded to 23.5. With `hideWeight` there is
// no box to find.
test.each([
  [viewer('british'), true, 'WEIGHT, 68.0 kg, 23.5% bodyfat, From Health'],
  [viewer('canada'), false, 'WEIGHT, 150.0 lbs, 23.5% bodyfat, From Health'],
  [viewer('imperial', true), false, undefined],
])('a weight for %j', (person, metric, label) => {
  const reading = { id: 'w', time: date, pounds: 150, fatPercent: 23.46, service: 'healthkit' };
  render(<WeightButtons weight={reading} bodyfat={reading} viewer={person} metric={metric} percent={100} />);
  expect(screen.queryByLabelText(/WEIGHT/)?.props.accessibilityLabel).toBe(label);
});
