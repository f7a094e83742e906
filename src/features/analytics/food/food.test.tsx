/*
 * Tests the nutrient sections and the food settings through what they put on the screen. `photo`
 * and `buckets` build the input, while `shownPhotos` and `bars` read photo names and bar heights
 * back from the props of the rendered elements.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet, View } from 'react-native';
import { loadDrawing } from '@/pictures';
import { FoodSettings } from './FoodSettings';
import * as Sections from './nutrients';

/**
 * The name is also the end of the address, so `shownPhotos` gets it back by cutting off the
 * prefix.
 */
const photo = (name: string) => ({ id: name, imageUrl: `https://pictures.test/${name}` });
const shownPhotos = () =>
  screen.UNSAFE_getAllByType(Image).map(({ props }) => String(props.source.uri).replace('https://pictures.test/', ''));

// Loaded beforehand, so that nothing re-renders in the middle of a test.
beforeAll(() => Promise.all([loadDrawing('meals/duzer.png'), loadDrawing('icons/icon_camera.png')]));

describe('a histogram', () => {
  // Recognises bars by a height in whole percent. A height of 100% is filtered out, so test data
  // must not contain a full bar.
  const bars = () =>
    screen
      .UNSAFE_getAllByType(View)
      .map(({ props }) => StyleSheet.flatten(props.style)?.height)
      .filter((height) => /^\d+%$/.test(String(height)) && height !== '100%');
  // The score doubles as the percentage, so an expected height tells which bucket it belongs to:
  // '30%' is the bar of score 30.
  const buckets = (...scores: number[]) => scores.map((score) => ({ score, count: 1, percent: score }));

  // This section counts in steps of 10, so the scores 10, 30 and 40 leave a gap at 20 that appears
  // as '0%'. In the last row, the bucket without a score empties the whole histogram, including
  // the valid bucket before it.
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

  // The pattern accepts a single letter from A to F with an optional sign, so other texts on the
  // screen don't disturb the result.
  test('of grades names them by letter, the worst ones not at all', () => {
    render(<Sections.AnalyticsFoodScore bucketed={buckets(40, 80, 85, 90)} />);
    expect(screen.queryAllByText(/^[A-F][+-]?$/).map(({ props }) => props.children)).toEqual(['A-', 'A+']);
  });
});

// Of the 20 low entries, the first 12 remain. Among the high ones, the second shows 'first' and
// never 'second', and the third has no photo and adds nothing. The low photos come first because
// their grid is rendered first.
test('the best and the worst meals show twelve photos each, of the meal or of its first item', () => {
  const low = Array.from({ length: 20 }, (_, index) => photo(`low${index}`));
  const high = [{ item: photo('item') }, { items: [photo('first'), photo('second')] }, { items: [] }];
  render(<Sections.AnalyticsFoodSugar low={low} high={high} />);
  expect(shownPhotos()).toEqual([...low.slice(0, 12).map(({ id }) => id), 'item', 'first']);
});

// An unknown strategy, as in the last row, leaves all radio buttons unchecked.
test.each([
  ['', 'Food Camera'],
  ['text', 'Text Input'],
  ['off', 'Food Tracking Off'],
  ['carrier pigeon', undefined],
])('the strategy %p selects %p', (strategy, selected) => {
  const change = jest.fn();
  render(<FoodSettings foodTrackingStrategy={strategy} handleChangeAttribute={change} />);
  const chosen = screen.getAllByRole('radio').filter(({ props }) => props.accessibilityState.checked);
  expect(chosen.map(({ props }) => props.accessibilityLabel)).toEqual(selected ? [selected] : []);
  const back = screen.queryByLabelText('Turn food tracking back on');
  expect(back !== null).toBe(strategy === 'off');
  // Tracking is turned back on with the extra button where there is one, otherwise the camera
  // option is pressed. Both ways must report the same change to 'camera'.
  fireEvent.press(back ?? screen.getByLabelText('Food Camera'));
  expect(change).toHaveBeenCalledWith('food_tracking_strategy', 'Food Tracker', 'camera');
});
