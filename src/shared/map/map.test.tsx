/*
 * Checks the map's geometry with numbers that can be worked out by hand: where positions land, how
 * a line across the 180th meridian is split, which names find room. Most tests call the functions
 * directly, but the flights go through a rendered `JourneyMap`, so that projection, splitting and
 * path text are tested together.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { now } from '@/core/time';
import { JourneyMap, MapView } from '.';
import { positionLabels, type Spot } from './labels';
import { createProjection, type LngLat, thinOutPositions } from './projection';

test('the street map renders nothing and calls no handler', () => {
  const handler = jest.fn();
  render(<MapView places={[]} color="satellite" handlePlaceSelect={handler} handlePlaceDeselect={handler} />);
  expect(screen.toJSON()).toBeNull();
  expect(handler).not.toHaveBeenCalled();
});

test.each<[string, LngLat[], [number, number][]]>([
  [
    'as large as it goes, north on top',
    [
      [10, 0],
      [12, 0],
      [11, 0.1],
    ],
    [
      [20, 54],
      [180, 54],
      [100, 46],
    ],
  ],
  ['in the middle when it is one place', [[-71.06, 42.36]], [[100, 50]]],
])('a journey is drawn %s', (_, positions, expected) => {
  // An inset of 20 leaves 160 by 60 pixels for 2 by 0.1 degrees. The width allows 80 pixels a
  // degree, the height about 600, so the smaller scale wins.
  const drawn = positions.map(createProjection(positions, 200, 100, 20));
  expect(drawn.map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual(expected);
});

const TOKYO: [number, number] = [140, 36];
const SAN_FRANCISCO: [number, number] = [-122, 38];
const HONOLULU: [number, number] = [-158, 21];
const FIJI: [number, number] = [178, -18];
const PARIS: [number, number] = [2, 49];

// Tokyo and San Francisco are 262 degrees apart, drawn over 310 pixels, so a full turn is 426
// pixels. The line leaves at 40 + 426 = 466 and returns from 350 - 426 = -76. For the islands a
// turn would be only 332, so the map's width of 390 replaces it.
test.each([
  [
    'over the Pacific and back',
    [TOKYO, SAN_FRANCISCO, TOKYO],
    'M350 151L466 148M-76 151L40 148L-76 151M466 148L350 151',
  ],
  ['between islands near the 180th meridian', [FIJI, HONOLULU], 'M350 168L430 131M-40 168L40 131'],
  ['over the Atlantic', [PARIS, SAN_FRANCISCO], 'M350 131L40 169'],
])('a flight %s takes the short way, beyond the edges of the map if necessary', (_, way, expected) => {
  const flight = { id: 'flight', startTime: now(), endTime: now(), geoJsonCoordinates: way };
  render(<JourneyMap places={[]} travels={[flight]} />);
  // Nothing is drawn until a layout event reports a width.
  fireEvent(screen.getByRole('img'), 'layout', { nativeEvent: { layout: { width: 390, height: 300 } } });
  const [line] = screen.UNSAFE_getAllByType(Path);
  expect(line?.props.d?.replace(/\.\d/g, '')).toBe(expected);
});

test('names keep clear of the edge and of each other, the first ones first', () => {
  const spot = (name: string, x: number, y: number): Spot => ({ key: name, name, x, y, radius: 6 });
  // Home's name takes 111 to 136, right of its marker. Studio's would cross the edge there, so it
  // goes left, from 141 to 179.
  const labels = positionLabels(
    [spot('Home', 100, 50), spot('Studio', 190, 50), spot('', 20, 20), spot('A very long name indeed', 100, 62)],
    200,
    80,
  );
  expect(labels.map(({ name }) => name)).toEqual(['Home', 'Studio']);
  expect(labels[0]?.x).toBeGreaterThan(100);
  expect(labels[1]?.x).toBeLessThan(190);
});

test('no name is placed under what covers the top of the map', () => {
  const spots: Spot[] = [{ key: 'a', name: 'Home', x: 100, y: 50, radius: 6 }];
  expect(positionLabels(spots, 200, 100, 45)[0]?.y).toBeGreaterThan(60);
});

test('years of positions can be fitted, and thinned out without losing the ends of a travel', () => {
  const way = Array.from({ length: 300_001 }, (_, index): LngLat => [index / 30_000, 0]);
  expect(createProjection(way, 200, 100, 20)([10, 0]).x).toBeCloseTo(180);
  // The step is 300,003 / 1000, rounded up to 301. The last index, 300,000, is no multiple of it
  // and is kept only as an end.
  const [long = [], short] = thinOutPositions([way, way.slice(0, 2)], 1000);
  expect(long.length).toBeLessThan(1002);
  expect([long[0], long.at(-1), short]).toEqual([way[0], way.at(-1), way.slice(0, 2)]);
});
