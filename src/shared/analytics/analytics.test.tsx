/*
 * Tests the parts of the analytics pages as the folder exports them, and gradeSection directly.
 * Several tests run over a table whose rows hold the input and what must be returned or shown. The
 * parts are rendered with mock handlers, then found by role, label or text and pressed. Web views
 * are replaced by a mock, so the trend card is judged by the address that it passes on.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { now } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { settings } from '@/settings';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { AuthWebView as MockWebView } from '@/shared/webview';
import { AnalyticsParts } from '.';
import { type GradeInputs, gradeSection } from './grading';

const { Grade, Header, SectionQuestionStatus, Tabs, TimeSelector, TrendCard } = AnalyticsParts;
// Only the web view is replaced. The mock draws nothing, but its element stays in the tree with
// its props, where the trend card's test reads the url.
jest.mock('@/shared/webview', () => ({ ...jest.requireActual('@/shared/webview'), AuthWebView: jest.fn(() => null) }));
// The arrow returns the result of loadDrawing, so if that is a promise, Jest waits for it before
// the first test.
beforeAll(() => loadDrawing('backgrounds/slant_left.png'));

/**
 * Scores stand beside measurements here. The expected text quotes hrvMs and rhrBpm, as 101 ms and
 * 55 bpm, not the scores 72 and 76.
 */
const sleepy = { sleepDuration: 70, heartHrv: 72, hrvMs: 101, heartResting: 76, rhrBpm: 55 };

// Steps of 60 and an activity of 80 must give their mean, 70. A pattern anchored at both ends
// allows no further sentence, so in the first row an HRV score of 0 must add nothing to the text.
// For body fat, 25 percent of 200 pounds is 50 pounds, which at 3,500 calories a pound makes
// 175,000.
test.each<[string, GradeInputs, number | undefined, RegExp]>([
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
  ['steps', { grades: { steps: 60 }, score: { scoreBreakdown: { activity: 80 } } }, 70, /have been average\. $/],
  ['weight', { score: { scoreBreakdown: { weight: 55 } } }, 70, /not tracked in the app/],
  [
    'weight',
    { tl: true, score: { scoreBreakdown: { weight: 55, pounds: 200, bodyfatPercent: 25 } } },
    55,
    /about 50 pounds of bodyfat stored \(around 175,000 calories\)$/,
  ],
  ['weight', { score: { scoreBreakdown: { pounds: 200 } } }, undefined, /around 200 pounds\. Track weight/],
  ['exercise', {}, undefined, /^You can exercise without/],
  [
    'exercise',
    { grades: { workouts: 70 }, latest: { endTime: now().subtract(3, 'day'), workoutType: 'Running' } },
    70,
    /^Your last workout was 3\.000 days ago \(Ran on \w+day\)\. You are getting some good exercise/,
  ],
  ['computer', {}, undefined, /^$/],
])('the grade of %s from %j', (section, inputs, grade, text) => {
  const graded = gradeSection(section, inputs);
  expect(graded.grade).toBe(grade);
  expect(graded.text).toMatch(text);
});

// Only the section is passed, so the part must also cope with grades that are missing altogether.
test('without a grade the page says so', () => {
  render(<Grade section="food" />);
  screen.getByText('?');
  screen.getByText(/^Not enough data to calculate a grade yet\. Your grade is combined/);
});

test.each([
  ['meditation', ['Data', 'Trends', 'Coach']],
  ['food', ['Data', 'Trends', 'Grades', 'Coach']],
  ['weight', ['Data', 'Trends', 'Grades']],
])('the tabs of %s', (section, names) => {
  const handleTabPress = jest.fn();
  render(<Tabs section={section} selected="data" handleTabPress={handleTabPress} />);
  const tabs = screen.getAllByRole('tab');
  expect(tabs.map(({ props }) => props.accessibilityLabel)).toEqual(names);
  fireEvent.press(screen.getByLabelText(names.at(-1) ?? ''));
  // Only the coach's tab sends the section along. For "weight" the last tab is the one labelled
  // Grades, whose name is "analytics".
  expect(handleTabPress).toHaveBeenCalledWith(...(names.includes('Coach') ? ['coach', section] : ['analytics']));
});

test.each([
  [{ minimumDays: 90, maximumDays: 365 }, ['3 months', '6 months', '1 year']],
  [{ minimumDays: 30 }, ['30 days', '3 months', '6 months']],
])('periods within %j', (range, names) => {
  const handleTimeSelector = jest.fn();
  // 45 equals none of the periods, so no option may be checked.
  render(<TimeSelector {...range} daysToGoBack={45} handleTimeSelector={handleTimeSelector} />);
  const options = screen.getAllByRole('radio');
  expect(options.map(({ props }) => props.accessibilityLabel)).toEqual(names);
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
  fireEvent.press(screen.getByText('3 months'));
  // Comparing the whole list of calls also proves that one press reports once, with the days as
  // the only argument.
  expect(handleTimeSelector.mock.calls).toEqual([[90]]);
});

const presses = {
  handleBackPress: jest.fn(),
  handleMeditationAddPress: jest.fn(),
  handleMoodPress: jest.fn(),
  handleSleepAddPress: jest.fn(),
};
// The last column tells whether a button labelled "Add" must be there. Of these rows only "mood"
// has one; "sleep" is shown to a guest and must go without.
test.each<[Partial<ComponentProps<typeof Header>>, string, boolean]>([
  [{ section: 'mood' }, 'WHY TRACK MOOD?', true],
  [{ section: 'weight' }, 'Body Composition', false],
  [{ section: 'sleep', guest: true }, 'Sleep', false],
  [{ section: 'exercise', subsection: 'Traditional Strength Training' }, 'Strength Training', false],
  [{ section: 'exercise', subsection: 'Other', subtitle: '4 times' }, 'General Workouts', false],
  [{ section: 'nutritionist', guest: true, user: { firstName: 'Ann' } }, 'Viewing food for Ann', false],
])('the header of %j reads "%s"', (props, text, canAdd) => {
  // The rows are Partial, so the empty section is there for the type; the section of each row,
  // spread after it, replaces it.
  render(<Header section="" {...props} {...presses} />);
  screen.getByText(text);
  expect(Boolean(screen.queryByLabelText('Add'))).toBe(canAdd);
});

test('a trend card asks for the days that it is about', () => {
  const urls = () => screen.UNSAFE_queryAllByType(MockWebView).map(({ props }) => props.url);
  // A year and a number of days are both given, and the address must follow the year.
  render(<TrendCard data="sleep" user={{ username: 'ann' }} daysToGoBack={90} year={2020} />);
  expect(urls()).toEqual([`${settings.websiteBase}ann/trend_webview/2020/01/01/365/?dark=true&base=dark&type=sleep`]);
  const first = now().subtract(90, 'day').format('YYYY/MM/DD');
  screen.rerender(<TrendCard data="sleep" user={{ username: 'ann' }} daysToGoBack={90} />);
  expect(urls()[0]).toContain(`/${first}/90/?`);
  screen.rerender(<TrendCard data="sleep" user={{}} daysToGoBack={90} />);
  expect(urls()).toEqual([]);
});

// 86 and 85 lie on either side of the limit for "Yes", and a 0 must read like a missing number.
test.each([
  [86, 'Yes'],
  [85, 'Mostly'],
  [0, 'Unknown'],
  [undefined, 'Unknown'],
])('%s answers "%s"', (number, answer) => {
  render(<SectionQuestionStatus number={number} />);
  screen.getByText(answer);
});

test('a part whose properties are the same is not drawn again', () => {
  // The spy still calls the real function, so it counts drawings without changing them.
  const draws = jest.spyOn(HealthScoreHelpers, 'getScoreGrade');
  // Both renders need this same object. memo compares props by identity, so an equal copy would
  // draw the part again and make two calls.
  const grades = { food: 80 };
  render(<Grade section="food" grades={grades} />);
  screen.rerender(<Grade section="food" grades={grades} />);
  expect(draws).toHaveBeenCalledTimes(1);
});
