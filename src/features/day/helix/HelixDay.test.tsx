/*
 * Runs the whole day view on fake timers and checks what depends on time or on changing props: the
 * delayed variability label, the refresh indicator, the freeze while hidden, and the optional
 * paragraph and goal button. The tests start from `base`, a finished day that is showing, and
 * override what they need.
 */
import { act, render, screen } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { DateTime } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { HelixDay, type HelixDayProps } from '.';

jest.useFakeTimers();
beforeAll(() => loadDrawing('goals/icon.png'));

const date = DateTime.local(2024, 2, 13);
const base: HelixDayProps = {
  viewer: { username: 'ann' },
  title: 'yesterday',
  date,
  dayStart: date,
  dayEnd: date.endOf('day'),
  percent: 100,
  showing: true,
};

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('the highest of many heart rate variabilities has a label once the day has opened', () => {
  const heart = { latest: { id: 'h', bpm: 60, time: date } };
  // Nineteen hourly values falling from the highest, 72 down to 54, so the first sample is the
  // maximum.
  const samples = (highest: number) =>
    Array.from({ length: 19 }, (_, i) => ({ id: `${i}`, hrv: highest - i, time: date.add(i, 'hours') }));
  render(<HelixDay {...base} heart={heart} hrv={samples(72)} />);
  wait(799);
  expect(screen.queryByText('72 ms')).toBeNull();
  wait(1);
  screen.getByText('72 ms');
  screen.rerender(<HelixDay {...base} heart={heart} hrv={samples(80)} />);
  // No further wait is needed, because the opening delay runs once per mount.
  screen.getByText('80 ms');
});

test('pulling to refresh shows the indicator, whatever the parent does', () => {
  const control = () => screen.UNSAFE_getByType(RefreshControl).props;
  render(<HelixDay {...base} />);
  // `base` has no handleRefresh, so the indicator's 1.2 seconds cannot come from the parent.
  act(() => control().onRefresh());
  wait(1199);
  expect(control().refreshing).toBe(true);
  wait(1);
  expect(control().refreshing).toBe(false);
});

test('a day that is off screen does not re-render until the first change after it is shown again', () => {
  const slept = (hours: number, showing: boolean) => (
    <HelixDay {...base} showing={showing} sleep={{ duration: hours * 3600 }} />
  );
  render(slept(5, false));
  // What counts is whether the previous props were showing: 7 is still held back after a hidden 6,
  // whereas 9 is drawn while hiding because 8 was showing.
  for (const [hours, showing, shown] of [
    [6, false, 5],
    [7, true, 5],
    [8, true, 8],
    [9, false, 9],
    [10, false, 9],
  ] as const) {
    screen.rerender(slept(hours, showing));
    screen.getByText(`${shown}.0 hours`);
  }
});

test('the paragraph and the button for setting a goal are shown only where they belong', () => {
  const renderParagraph = () => <Text>A fine day.</Text>;
  const computer = { total: 20_000, productivity: 9000, productiveApps: [], unproductiveApps: [] } as unknown;
  const day = { ...base, computer: computer as ComputerDay, renderParagraph };
  const shown = () => ['A fine day.', 'Set goal'].filter((text) => screen.queryByText(text));
  render(<HelixDay {...day} />);
  expect(shown()).toEqual(['Set goal']);
  // `tw` brings in the paragraph, and `fullscreen` removes the goal button.
  screen.rerender(<HelixDay {...day} tw fullscreen />);
  expect(shown()).toEqual(['A fine day.']);
});
