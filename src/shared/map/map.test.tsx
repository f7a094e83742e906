import { render, screen } from '@testing-library/react-native';
import { MapView } from '.';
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
  const drawn = positions.map(createProjection(positions, 200, 100, 20));
  expect(drawn.map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual(expected);
});

test('names keep clear of the edge and of each other, the first ones first', () => {
  const spot = (name: string, x: number, y: number): Spot => ({ key: name, name, x, y, radius: 6 });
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
  const [long = [], short] = thinOutPositions([way, way.slice(0, 2)], 1000);
  expect(long.length).toBeLessThan(1002);
  expect([long[0], long.at(-1), short]).toEqual([way[0], way.at(-1), way.slice(0, 2)]);
});
