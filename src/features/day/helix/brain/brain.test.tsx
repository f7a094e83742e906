/*
 * Renders the brain graph and the app rows for one fixed day, and checks positions, texts and
 * chart addresses. The helpers build nights and computer days from a few numbers, then read back
 * flattened styles and the addresses handed to the mocked web view. Horizontal positions rest on
 * the test window's width, so noon is at 375 points.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { MoodScore } from '@/core/mood/records';
import type { SleepItem } from '@/core/sleep/records';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { AppRows } from './AppRows';
import { BrainGraph } from './BrainGraph';
import { DemoAppRows } from './DemoAppRows';
import { moodHue } from './moodHue';

// Turns the web view into a host element named 'Page', so that no page is loaded and `pages` can
// find the charts by that name.
jest.mock('@/shared/webview/AuthWebView', () => ({ AuthWebView: 'Page' }));

/**
 * Months count from zero, so this is March 13, as in the chart addresses below.
 */
const date = DateTime.local(2024, 2, 13);
/**
 * The slash in the username must arrive as `%2F`. Unencoded, it would add a segment to the path of
 * the address.
 */
const day = { date, title: 'March 13', username: 'ann/lee' };
/**
 * Takes hours from midnight. Negative ones lie on the day before.
 */
const sleep = (from: number, to: number, more?: SleepItem): SleepItem => ({
  id: `${from}`,
  startTime: date.add(from, 'hours'),
  endTime: date.add(to, 'hours'),
  ...more,
});
const computer = (more: Partial<ComputerDay>) =>
  ({ total: 9000, productiveApps: [], unproductiveApps: [], ...more }) as ComputerDay;

const pages = () =>
  screen.UNSAFE_queryAllByType('Page' as never).map(({ props }) => props.url.replace(settings.websiteBase, ''));
const styleOf = (element: { props: { style?: object } }) =>
  StyleSheet.flatten(element.props.style) as Record<string, unknown>;

// The night from -14 to -7 is over before midnight, so it has no pill. The one from -2 to 6 begins
// at -62.5 points and keeps its full width of 250. The half-hour nap is 15.6 points wide, and its
// height shrinks to the same value.
test('nights are shown at their times, but not if they ended before the day', () => {
  const edit = jest.fn();
  const nights = [sleep(-14, -7), sleep(-2, 6), sleep(13, 13.5)];
  render(<BrainGraph {...day} sleepForGraph={nights} handleSleepEdit={edit} />);
  const pills = screen.getAllByRole('button');
  const sizes = pills.map(styleOf).map(({ left, width, height }) => [left, width, height].map(Number).map(Math.round));
  // In points. In tests, the window is 750 points wide, so an hour takes up 31.25.
  expect(sizes).toEqual([
    [-62, 250, 28],
    [406, 16, 16],
  ]);
  screen.getByText('8 HRS');
  fireEvent.press(screen.getByText('SLEEP'));
  expect(edit).toHaveBeenCalledWith(nights[1]);
});

test('a detected night is shown if no other one is known', () => {
  const sleepAi = sleep(0, 7.5);
  render(<BrainGraph {...day} sleepForGraph={[sleep(-25, -17)]} sleepAi={sleepAi} />);
  screen.getByText('7.5 HRS');
  screen.rerender(<BrainGraph {...day} sleepForGraph={[sleep(0, 6)]} sleepAi={sleepAi} />);
  screen.getByText('6 HRS');
  expect(screen.queryByText('7.5 HRS')).toBeNull();
});

// The totals sit on both sides of the steps: 39 is below the lowest one, 40 and 59 share a height,
// and 60 starts the next. Noon is at 375 points, less an offset of 18.
test('the better a mood, the higher and the greener its circle', () => {
  const totals = [39, 40, 59, 60, 100];
  const moods = totals.map((total) => ({ key: `${total}`, total, time: date.add(12, 'hours') }) as MoodScore);
  render(<BrainGraph {...day} moods={moods} />);
  const circles = totals.map((total) => styleOf(screen.getByText(`${total}`).parent?.parent as never));
  expect(circles.map(({ top, left }) => [top, left])).toEqual(
    ['45%', '40%', '40%', '30%', '10%'].map((top) => [top, 357]),
  );
  expect(totals.map(moodHue)).toEqual([-2, 0, 42, 44, 132]);
});

test('the chart is loaded by username, and only if the computer was used long enough', () => {
  render(<BrainGraph {...day} computer={computer({ total: 301 })} light />);
  const query = '?style=line&sparkline=true&total=301&base=light';
  expect(pages()).toEqual([`ann%2Flee/productivity_webview/2024/03/13/${query}`]);
  screen.rerender(<BrainGraph {...day} computer={computer({ total: 300 })} />);
  expect(pages()).toEqual([]);
});

test('the most used apps have a row each: three productive ones and two others', () => {
  const uses = (names: string[], productivity: number) =>
    names.map((activity, i) => ({ activity, productivity, seconds: 3600 - i }));
  // 'brief' takes the second unproductive place and then fails with its 299 seconds. 'third' is
  // used long enough, but must not move up.
  const used = computer({
    productiveApps: [...uses(['notes & plans', 'calendar', 'mail', 'fourth'], 2)],
    unproductiveApps: [...uses(['news.com'], -2), { activity: 'brief', seconds: 299 }, ...uses(['third'], -1)],
  });
  const query = '?style=line&sparkline=true';
  const total = '&total=9000';
  render(<AppRows {...day} computer={used} />);
  expect(pages()).toEqual(
    ['notes%20%26%20plans', 'calendar', 'mail', 'news.com'].map(
      (app) => `ann%2Flee/productivity_webview/2024/03/13/1/${query}&app=${app}${total}`,
    ),
  );
  screen.getByText('News');
  // From here on, `screen` refers to this second render. The calendar row keeps its own name, but
  // loads the chart of 'simulator'.
  render(<DemoAppRows {...day} computer={used} />);
  expect(pages()[1]).toBe(`demo/productivity_webview/2019/12/15/1/${query}&demo=true&app=simulator${total}`);
  screen.getByText('Calendar');
});
