/*
 * Tests the grading rules as plain functions, and the components around them by rendering them and
 * looking for their text. Most cases are table rows that pair an input with the expected wording,
 * so a change of wording in the code needs a change here. The clock is held just for the grading
 * table, whose exercise text counts days back from the present.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { DateTime } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { holdTime } from '@/testing/backend';
import { ExerciseStreaks } from '../sections/ExerciseSections';
import { Grade } from './Grade';
import { type GradeInputs, getSectionGrade } from './grading';
import { Header } from './Header';
import { SectionQuestionStatus } from './SectionQuestionStatus';
import { TimeSelector } from './TimeSelector';

/**
 * A Wednesday, so three days earlier is the Sunday that the exercise row expects. At 17:00 UTC the
 * date is the same in time zones from UTC-12 up to, but not including, UTC+7.
 */
const NOW = Date.parse('2026-11-11T17:00:00Z');

// The arrow function returns the result of the load, so if that is a promise Jest waits for it
// before the first test.
beforeAll(() => loadDrawing('backgrounds/slant_left.png'));
// Puts real timers back, so that a faked clock does not carry over into the next test.
afterEach(() => jest.useRealTimers());

/**
 * Values picked near the bounds: 70 is above 65 for sleep, 76 is just above 75 for heart rate, and
 * 101 ms is just above 100, which makes the HRV "great" although its score of 72 alone would be
 * "decent".
 */
const sleepy = { sleepDuration: 70, heartHrv: 72, hrvMs: 101, heartResting: 76, rhrBpm: 55 };

// The columns are section, inputs, expected grade and expected text. Steps of 60 with an activity
// of 80 average to 70. A weight score of 55 is raised to 70 unless `tl` is set. At 200 pounds and
// 25 percent, fat is 50 pounds, and 50 times 3500 gives 175,000 calories. The last row has a
// section without a grader, so its text stays empty.
test.each<[string, Partial<GradeInputs>, number | undefined, RegExp]>([
  [
    'sleep',
    { grades: { sleep: 80 }, score: { scoreBreakdown: { heartHrv: 0 } } },
    80,
    /^Your recent sleep has been good\. $/,
  ],
  [
    'sleep',
    { grades: { sleep: 60 }, score: { scoreBreakdown: sleepy } },
    60,
    /improved\. You are sleeping enough on most nights\. Your HRV at night has been great at around 101 ms\. Your heart rate while sleeping is decent around 55 bpm\. $/,
  ],
  ['sleep', {}, undefined, /^Not enough data to calculate a grade yet\. $/],
  ['steps', { grades: { steps: 60 }, score: { scoreBreakdown: { activity: 80 } } }, 70, /have been average\. $/],
  ['weight', { score: { scoreBreakdown: { weight: 55 } } }, 70, /not tracked in the app/],
  [
    'weight',
    { tl: true, score: { scoreBreakdown: { weight: 55, pounds: 200, bodyfatPercent: 25 } } },
    55,
    /about 50 pounds of bodyfat stored \(around 175,000 calories\)$/,
  ],
  ['weight', { score: { scoreBreakdown: { pounds: 200 } } }, undefined, /around 200 pounds\. Track weight/],
  ['exercise', {}, undefined, /^Not enough data to calculate a grade yet\. You can exercise without/],
  [
    'exercise',
    { grades: { workouts: 70 }, latest: { endTime: DateTime.at(NOW).subtract(3, 'day'), workoutType: 'Running' } },
    70,
    /^Your last workout was 3\.000 days ago \(Ran on Sunday\)\. You are getting some good exercise/,
  ],
  ['computer', {}, undefined, /^$/],
])('the grade of %s from %j', (section, inputs, grade, text) => {
  // Must come before the grading, which measures the days since the workout against the current
  // time.
  holdTime(new Date(NOW));
  // The row's inputs are spread last, so a row can switch `tl` on.
  const graded = getSectionGrade(section, { tl: false, ...inputs });
  expect(graded.grade).toBe(grade);
  expect(graded.text).toMatch(text);
});

test('without a grade the page says so', () => {
  render(<Grade section="food" tl={false} />);
  screen.getByText('?');
  screen.getByText(/^Not enough data to calculate a grade yet\. Your grade is combined/);
});

test.each([
  [90, ['3 months', '6 months', '1 year']],
  [30, ['30 days', '3 months', '6 months', '1 year']],
])('periods from %i days', (minimumDays, names) => {
  const handleTimeSelector = jest.fn();
  // 45 matches no period, which is why no radio may be checked below.
  render(<TimeSelector minimumDays={minimumDays} daysToGoBack={45} handleTimeSelector={handleTimeSelector} />);
  const options = screen.getAllByRole('radio');
  expect(options.map(({ props }) => props.accessibilityLabel)).toEqual(names);
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
  fireEvent.press(screen.getByText('3 months'));
  // Comparing the whole list of calls also proves that one press makes one call.
  expect(handleTimeSelector.mock.calls).toEqual([[90]]);
});

// The workout rows cover the ways a type is renamed: "Traditional " is cut, "Other" gets a title
// of its own, and a final digit as in dumbbells_1 stays as a number after the name.
test.each<[Partial<ComponentProps<typeof Header>>, string]>([
  [{ section: 'mood' }, 'WHY TRACK MOOD?'],
  [{ section: 'weight' }, 'Body Composition'],
  [{ section: 'exercise', subsection: 'Traditional Strength Training' }, 'Strength Training'],
  [{ section: 'exercise', subsection: 'Other' }, 'General Workouts'],
  [{ section: 'exercise', subsection: 'dumbbells_1' }, 'Dumbbell Training 1'],
  [{ section: 'nutritionist', guest: { firstName: 'Ann' } }, 'Viewing food for Ann'],
])('the header of %j reads "%s"', (props, text) => {
  render(<Header section="" {...props} handleBackPress={jest.fn()} />);
  screen.getByText(text);
});

test.each([
  ['Running', 'Days you ran'],
  ['Yoga', 'Days you did yoga'],
  ['Other', 'Days you worked out'],
])('the calendar of the type %s is titled "%s"', (category, title) => {
  const nothing = { days: [], countsByWeekday: {}, currentStreak: 0, longestStreak: 0 };
  render(<ExerciseStreaks {...nothing} category={category} handleDayPress={jest.fn()} />);
  screen.getByText(title);
});

// Bounds are exclusive, so 85 falls to the next answer. A score of 0 is not above the last bound
// of 0 and reads "Unknown", the same as no score.
test.each([
  [86, 'Yes'],
  [85, 'Mostly'],
  [0, 'Unknown'],
  [undefined, 'Unknown'],
])('a score of %s answers "%s"', (number, answer) => {
  render(<SectionQuestionStatus number={number} />);
  screen.getByText(answer);
});

// Counts calls of getScoreGrade as a measure of how often Grade draws. Both renders must share one
// `grades` object, because memo compares by identity and an equal copy would draw again.
test('a component whose props are equal does not re-render', () => {
  const draws = jest.spyOn(HealthScoreHelpers, 'getScoreGrade');
  const grades = { food: 80 };
  render(<Grade section="food" grades={grades} tl={false} />);
  screen.rerender(<Grade section="food" grades={grades} tl={false} />);
  expect(draws).toHaveBeenCalledTimes(1);
});
