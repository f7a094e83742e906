/*
 * Checks the texts and sizes that the time overlay, the weather and the photos produce from given
 * props.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { DateTime } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { CurrentTimeOverlay } from './CurrentTimeOverlay';
import { DayPhotos } from './DayPhotos';
import { DayWeather } from './DayWeather';

beforeAll(() => loadDrawing('helix/now_dark.png'));

test.each([
  [15, ['3:36am', 'Let’s get some sleep!']],
  [50, ['3:36am', '12.0 hours left today']],
  [80.26, ['3:36am', '80.3%']],
  [95, []],
])('at %d %% of the day, the current time reads %j', (percent, texts) => {
  // The clock stands at noon, which alone gives the 12.0 hours left; the 3:36AM passed in is
  // merely displayed.
  jest.useFakeTimers({ now: new Date(2024, 2, 13, 12) });
  render(<CurrentTimeOverlay percent={percent} currentTime="3:36AM" />);
  expect(screen.queryAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});

const measuredTime = DateTime.local(2024, 2, 13);
const low = { id: 'a', temperatureCelsius: 4, summary: 'Fog', measuredTime };
const high = { id: 'b', temperatureCelsius: 11, summary: 'Clear', measuredTime };
const metric = { displayPreferences: { units: 'metric' } } as const;

// With 'today' the latest reading counts, Fog at 4, while another title gives the range and the
// summary of the warmest. Equal ends collapse to a single number without a unit.
test.each([
  ['today', { latest: low, min: low, max: high, count: 2 }, ['4° C', 'Fog']],
  ['March 13', { latest: low, min: low, max: high, count: 2 }, ['4–11° C', 'Clear']],
  ['March 13', { latest: low, min: low, max: low, count: 1 }, ['4', 'Fog']],
  ['today', {}, []],
])('the weather of %s', (title, weather, texts) => {
  render(<DayWeather weather={weather} title={title} viewer={metric} />);
  // Matches only word characters, en dashes, degree signs and spaces, so a glyph outside these is
  // not compared.
  expect(screen.queryAllByText(/^[\w–° ]+$/).map(({ props }) => props.children)).toEqual(texts);
});

test('photos keep their proportions', () => {
  const photos = [
    { id: 'wide', width: 4000, height: 3000, caption: 'The sea' },
    { id: 'unknown', width: 4000 },
  ];
  render(<DayPhotos photos={photos} />);
  const heights = ['The sea', 'Photo'].map(
    (name) => StyleSheet.flatten(screen.getByLabelText(name).props.style).height,
  );
  // The width is 726: three quarters of it for 4000 by 3000, and a square for the photo without a
  // height.
  expect(heights).toEqual([544.5, 726]);
});
