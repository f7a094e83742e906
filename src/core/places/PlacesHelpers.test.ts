/*
 * Pins down the helpers that decide how places and travels look on the map, and the small
 * calculations beside them. Several tables put cases on both sides of a limit, so a changed
 * threshold shows up as a failing row. No store or request is involved: the helpers are called
 * with plain values.
 */
import { PlacesHelpers } from './PlacesHelpers';
import type { PlaceCategory } from './records';

const DIM = 'rgba(50,80,108,0.75)';

// Accent and text colours are separate results: the brewery gets two different ones, and a
// category with only a parent gets an accent but the default text colour.
test.each<[PlaceCategory | undefined, string, string]>([
  [undefined, DIM, 'rgba(200,225,255,0.5)'],
  [{ shortName: 'Sushi', parent: 'Gym / Fitness' }, '#87e43b', '#87e43b'],
  [{ shortName: 'Pizza', parent: 'Food' }, '#e9101f', '#e9101f'],
  [{ shortName: 'Resort', parent: 'Travel' }, '#39d152', '#39d152'],
  [{ shortName: 'Brewery', parent: 'Nightlife' }, '#9a9cff', '#8626df'],
  [{ parent: 'Restaurant' }, '#f5a700', 'rgba(200,225,255,0.5)'],
])('the colours of %p', (category, accent, text) => {
  expect([PlacesHelpers.getCategoryColor(category), PlacesHelpers.getCategoryTextColor(category)]).toEqual([
    accent,
    text,
  ]);
});

test('an icon shows the parent category, which is stored on the category', () => {
  const category: PlaceCategory = { icon: 'https://venues/food/pie_' };
  expect(PlacesHelpers.getCategoryColor(category)).toBe('#f5a700');
  expect(PlacesHelpers.getCategoryIsFood(category)).toBe(true);

  const visit = { categories: [{ name: 'Yoga Studio', iconPrefix: '/food' }, { iconPrefix: '/food' }] };
  // The same object comes back, changed in place. The name outweighs the icon for the yoga studio,
  // and '/food' without a closing slash leads to no parent, so no key is added.
  expect(PlacesHelpers.addParentInfoToVisit(visit)).toBe(visit);
  expect(visit.categories).toMatchObject([{ parent: 'Gym / Fitness' }, { iconPrefix: '/food' }]);
  expect(visit.categories[1]).not.toHaveProperty('parent');
});

test.each([
  [{}, '#139eff'],
  [{ categories: [{ shortName: 'Coffee Shop' }] }, '#f1710a'],
  [{ categories: [{ shortName: 'Wine Bar' }] }, '#bfcdf9'],
  [{ categories: [{ shortName: 'Bed & Breakfast' }] }, '#91c9e6'],
  [{ categories: [{ shortName: 'Bed & Breakfast', iconPrefix: '/food/' }] }, '#ffb607'],
  [{ categories: [{ shortName: 'Constructor' }], parent: 'Travel' }, '#08ead7'],
])('the marker of %p', (place, foreground) => {
  expect(PlacesHelpers.getMapColorsForPlace(place).foreground).toBe(foreground);
});

// 7199 and 7200 seconds lie on the two sides of two hours, where the background grows from 0.15 to
// 0.65. A stay of unknown length looks like one of 14 hours.
test.each([
  [0, 0.1, 0.35, 0.65],
  [179, 1, 0.09, 0.4],
  [660, 1, 0.15, 0.45],
  [7199, 1, 0.25, 0.15],
  [7200, 1, 0.25, 0.65],
  [50_400, 0.7, 0.35, 0.75],
  [undefined, 0.7, 0.35, 0.75],
])('the marker of a stay of %p seconds', (time, opacity, foreground, background) => {
  expect(PlacesHelpers.getMapOpacitiesForPlace({ time }).foreground).toBe(opacity);
  expect(PlacesHelpers.getMapScalesForPlace({ time })).toEqual({ foreground, background });
});

// 5000 metres in 600 seconds is 30 km/h, too fast to walk; in 3600 seconds it is 5 km/h. A
// duration of zero fails.
test.each([
  [5000, 600, 'walking', false],
  [5000, 3600, 'walking', true],
  [50_000, 0, 'driving', false],
  [100_000, 3600, 'taxi', true],
  [99_999, 600, 'airplane', false],
  [9_000_000, 1, 'cycling', true],
])('%d metres in %d seconds by %s: %p', (meters, seconds, mode, possible) => {
  expect(PlacesHelpers.validateTravel(meters, seconds, mode)).toBe(possible);
});

test('every mode has its icon, and unknown ones that of walking', () => {
  const modes = PlacesHelpers.getCommonTravelTypes();
  expect(new Set(modes.map(PlacesHelpers.getIconForType)).size).toBe(24);
  expect(PlacesHelpers.getTravelColors('bus')).toMatchObject({ lineColor: '#e0ad32', icon: 'places/icons/bus.png' });
  expect(PlacesHelpers.getTravelColors('toString')).toMatchObject({
    lightLineColor: '#36e5ff',
    icon: 'places/icons/steps.png',
  });
});

test.each([
  [100, 100],
  [101, 52],
  [600, 202],
  [601, 17],
  [1001, 42],
])('a path of %d points keeps %d', (count, kept) => {
  // Points equal their index, so the first and last values prove that both ends of the path
  // survive the sampling.
  const points = Array.from({ length: count }, (_, index) => index);
  const sampled = PlacesHelpers.samplePoints(points);
  expect(sampled).toHaveLength(kept);
  expect([sampled[0], sampled.at(-1)]).toEqual([0, count - 1]);
});

test('distances and formatted coordinates', () => {
  expect(PlacesHelpers.getLocationKey({ latitude: 40.7722112, longitude: -73.9610087 })).toBe('40.77,-73.96');
  expect(PlacesHelpers.getDistanceBetween(0, 0, 0, 90)).toBeCloseTo((6_371_000 * Math.PI) / 2, 3);
  expect(PlacesHelpers.latFormat(-33.8688)).toBe('33°\u00a052′ 7″\u00a0S');
  // In floating point, 10.1 − 10 falls just short of 0.1, so plain truncation would give 5′ 59″.
  expect(PlacesHelpers.longFormat(10.1)).toBe('10°\u00a06′ 0″\u00a0E');
});

// The lookup is case-sensitive, so 'russia' finds nothing. The 365 names share 241 codes.
test('countries are found by all of their exact names', () => {
  const codes = PlacesHelpers.getCountryCodes();
  expect(['Kosova', 'Deutschland', 'UK', 'ශ්\u200dරී ලංකාව', 'russia'].map((name) => codes.get(name))).toEqual([
    'XK',
    'DE',
    'GB',
    'LK',
    undefined,
  ]);
  expect([codes.size, new Set(codes.values()).size]).toEqual([365, 241]);
});
