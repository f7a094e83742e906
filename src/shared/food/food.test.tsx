import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet, View } from 'react-native';
import { DateTime, now } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { alert } from '@/platform/alert';
import { settings } from '@/settings';
import { FoodAnalyticsSections as Sections } from '.';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

const navigate = jest.fn();
const photo = (name: string) => ({ id: name, imageUrl: `https://pictures.test/${name}` });
const shownPhotos = () =>
  screen.UNSAFE_getAllByType(Image).map(({ props }) => String(props.source.uri).replace('https://pictures.test/', ''));

// Loaded beforehand, so that nothing is drawn anew in the middle of a test.
beforeAll(() => loadDrawing('meals/duzer.png'));
beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: DateTime.local(2026, 2, 7, 12).valueOf() });
});

describe('a histogram', () => {
  const bars = () =>
    screen
      .UNSAFE_getAllByType(View)
      .map(({ props }) => StyleSheet.flatten(props.style)?.height)
      .filter((height) => /^\d+%$/.test(String(height)) && height !== '100%');
  const buckets = (...scores: number[]) => scores.map((score) => ({ score, count: 1, percent: score }));

  test.each([
    ['has an empty column where nothing was counted', buckets(10, 30, 40), ['10%', '0%', '30%', '40%'], ['10', '30']],
    ['leaves out nothing eaten, which still counts', buckets(0, 10, 20), ['10%', '20%'], ['20']],
    ['is empty from high to low', buckets(20, 10), [], []],
    ['ends when the last score is missing', [...buckets(10), {}], [], []],
  ])('%s', (_, bucketed, heights, labels) => {
    render(<Sections.AnalyticsFoodProcessing bucketed={bucketed} />);
    expect(bars()).toEqual(heights);
    expect(screen.queryAllByText(/^\d+$/).map(({ props }) => props.children)).toEqual(labels);
  });

  test('of grades names them by letter, the worst ones not at all', () => {
    render(<Sections.AnalyticsFoodScore bucketed={buckets(40, 80, 85, 90)} />);
    expect(screen.queryAllByText(/^[A-F][+-]?$/).map(({ props }) => props.children)).toEqual(['A-', 'A+']);
  });
});

test('the best and the worst meals show twelve photos each, of the meal or of its first item', () => {
  const low = Array.from({ length: 20 }, (_, index) => photo(`low${index}`));
  const high = [{ item: photo('item') }, { items: [photo('first'), photo('second')] }, { items: [] }];
  render(<Sections.AnalyticsFoodSugar low={low} high={high} />);
  expect(shownPhotos()).toEqual([...low.slice(0, 12).map(({ id }) => id), 'item', 'first']);
});

test.each([
  ['chickensal', [photo('a')], 'Chickensal...'],
  ['oat flake', [photo('a')], 'Oat flake'],
  ['oatmeal with', [{ ...photo('a'), caption: ' Oatmeal with nuts and honey ' }], 'Oatmeal with nuts and honey'],
])('the frequent meal %p is called by its caption or its key', (key, items, title) => {
  render(<Sections.AnalyticsFoodRepeat unwrapped meals={[{ key, count: 3, items }]} />);
  screen.getByText(title);
  expect(screen.queryByText('Frequent Meals')).toBeNull();
});

test('a meal is told by its first item, and a visit by its usual length', () => {
  const lunch = { ...photo('a'), meal: 'lunch', time: DateTime.local(2026, 2, 5) };
  const restaurant = { id: '1', name: 'Nove', categoryName: 'Italian', count: 3, duration: 5400, lastSeen: now() };
  render(
    <>
      <Sections.Meals meals={[{ items: [] }, { items: [lunch] }]} />
      <Sections.AnalyticsRestaurants restaurants={[restaurant]} navigate={navigate} />
    </>,
  );
  screen.getByText('Lunch on March 5');
  screen.getByText('Italian · Usually 30 minutes');
  screen.getByText('You went Just now');
  fireEvent.press(screen.getByRole('button'));
  expect(navigate).toHaveBeenCalledWith('Content', {
    url: `${settings.websiteBase}academy/food/restaurants/?embedded=true&in_app=true`,
    title: 'Restaurant Guide',
  });
});

test.each([
  ['', 'Food Camera'],
  ['text', 'Text Input'],
  ['off', 'Food Tracking Off'],
  ['carrier pigeon', undefined],
])('the strategy %p selects %p', (strategy, selected) => {
  const change = jest.fn();
  render(<Sections.FoodSettings foodTrackingStrategy={strategy} handleChangeAttribute={change} />);
  const chosen = screen.getAllByRole('radio').filter(({ props }) => props.accessibilityState.checked);
  expect(chosen.map(({ props }) => props.accessibilityLabel)).toEqual(selected ? [selected] : []);
  const back = screen.queryByLabelText('Turn food tracking back on');
  expect(back !== null).toBe(strategy === 'off');
  fireEvent.press(back ?? screen.getByLabelText('Food Camera'));
  expect(change).toHaveBeenCalledWith('food_tracking_strategy', 'Food Tracker', 'camera');
});

test('the box opens the day that it shows, and a batch only where places group the photos', () => {
  render(<Sections.FoodMethods navigate={navigate} viewer={{ tags: [] }} light />);
  screen.getByText('7');
  jest.setSystemTime(DateTime.local(2026, 2, 8, 1).valueOf());
  fireEvent.press(screen.getByLabelText('Today'));
  const [route, params] = navigate.mock.lastCall;
  expect([route, params.date.dayKey()]).toEqual(['Day', '2026-03-07']);
  expect(params).toMatchObject({ title: 'day', from: 'food', light: true, tab: 'food' });

  fireEvent.press(screen.getByLabelText('Batch'));
  expect(alert).toHaveBeenCalledWith('Batch upload requires having Places on', expect.any(String));
  screen.rerender(<Sections.FoodMethods navigate={navigate} viewer={{ tags: ['places'] }} />);
  fireEvent.press(screen.getByLabelText('Batch'));
  expect(navigate).toHaveBeenLastCalledWith('FoodBatch', { end: expect.anything() });
  expect(navigate.mock.lastCall[1].end.format('D HH:mm')).toBe('8 23:59');
});
