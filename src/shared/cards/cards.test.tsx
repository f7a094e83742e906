/*
 * Checks the card helpers through the public CardLayoutHelpers object: which layouts have which
 * abilities, who may edit, how photo slugs are built, and which colours and axis labels come out.
 * Most cases are tables of plain inputs and exact results, so a changed threshold or colour shows
 * up as one failing row. Only the axis test renders anything, and it reads the texts back from the
 * screen.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { DateTime } from '@/core/time';
import { CardLayoutHelpers as Helpers } from '.';

/**
 * Months count from zero here: the 2 stands for March, which is why the slugs below contain
 * 2021-03-04.
 */
const at = (hour: number, minute = 0) => DateTime.local(2021, 2, 4, hour, minute);
const texts = () => screen.UNSAFE_queryAllByType(Text).map(({ props }) => props.children);

// Each row lists only the helpers that must say yes. A name left out must say no, so toString with
// an empty object proves that names inherited from Object.prototype are not taken for layouts.
test.each([
  ['map3_week', { isMapLayout: true, isZoomableLayout: true, isTightenableLayout: true }],
  ['map3_week_global', { isMapLayout: true, isZoomableLayout: true, isZoomedLayout: true }],
  ['steps2_tighten', { isMapLayout: true, isTightenableLayout: true, isTightenedLayout: true }],
  ['places_cluster_10', { isMapLayout: true }],
  ['map2_week', { isMapLayout: true }],
  ['sport_photo4', { isPhotoLayout: true }],
  ['toString', {}],
])('%s can do %j', (layout, expected) => {
  const names = [
    'isMapLayout',
    'isPhotoLayout',
    'isZoomableLayout',
    'isZoomedLayout',
    'isTightenableLayout',
    'isTightenedLayout',
  ] as const;
  expect(Object.fromEntries(names.filter((name) => Helpers[name](layout)).map((name) => [name, true]))).toEqual(
    expected,
  );
});

test('users can edit only their own measurements and workouts', () => {
  const { isEditable } = Helpers;
  expect([isEditable('sleep'), isEditable('map1', true), isEditable('map1')]).toEqual([true, true, false]);
  expect([isEditable('sleep', false, 'bob'), isEditable('sleep', true, 'bob')]).toEqual([false, false]);
});

test('the photos of a week, a day and a workout have different slugs', () => {
  // A sport replaces the period, so "event" with "run" ends in day_fitnessrun. An empty sport
  // counts as none and keeps the period.
  const slug = (period: string, sport?: string) => Helpers.getPageSlug({ id: '7' }, at(9), period, sport);
  expect([slug('week'), slug('day', ''), slug('event', 'run')]).toEqual([
    '7_2021-03-04_week_fitness',
    '7_2021-03-04_day_fitness',
    '7_2021-03-04_day_fitnessrun',
  ]);
});

// The first two rows pin the border: 8000 steps are still yellow, 8001 are green. An average goes
// before the count, so 9000 steps with an average of 2000 are red, while an average of 0 is passed
// over.
test.each([
  ['steps1', { steps: { count: 8000 } }, 'yellow'],
  ['steps1', { steps: { count: 8001 } }, 'green'],
  ['steps1', { steps: { count: 5000, average: 0 } }, 'orange'],
  ['steps1', { steps: { count: 9000, average: 2000 } }, 'red'],
  ['steps1', undefined, 'empty'],
  ['heart_latest', { heart: { latest: { bpm: 60 } } }, 'red'],
  ['heart1', { heart: { latest: { bpm: 60 } } }, 'empty'],
  ['map1', { visits: [] }, 'empty'],
  ['weight_latest', { weights: [1] }, 'orange'],
  ['sport_pizza', undefined, 'white'],
  ['constructor', undefined, 'dark'],
])('%s with %j is %s', (layout, data, color) => {
  expect(Helpers.getCardColor(layout, data)).toBe(color);
});

// Both spans split into five equal steps, of ten minutes and of one hour. The labels are the
// second to fourth steps: from 11:00 to 16:00 these are 1:00, 2:00 and 3:00, then the half of the
// day.
test.each([
  [() => Helpers.renderSpreadTimeTicks('arrows-down', at(7), at(7, 50)), ['7:20', '7:30', '7:40', 'AM']],
  [() => Helpers.renderSpreadTimeTicks('arrows-up', at(11), at(16)), ['1:00', '2:00', '3:00', 'PM']],
])('times along a span %#', (axis, expected) => {
  render(axis());
  expect(texts()).toEqual(expected);
});

// The hue is the steps divided by 80, so 1000 gives 12.5 and 8000 gives 100. It stops at 180:
// 20,000 steps would otherwise give 250. Zero steps have no text colour or tint, but still a hue.
test.each([
  [0, undefined, undefined, 'hsla(0, 82%, 35%, 0.98)'],
  [1000, '#e25a3a', '#ca4728', 'hsla(12.5, 82%, 35%, 0.98)'],
  [8000, '#eddc1d', '#bcba02', 'hsla(100, 82%, 35%, 0.98)'],
  [20_000, '#29c3b6', '#1ba356', 'hsla(180, 82%, 35%, 0.98)'],
])('%d steps are graded by colour', (steps, text, tint, hsl) => {
  expect([Helpers.getStepsTextColor(steps), Helpers.getStepsTintColor(steps), Helpers.getStepsColorHex(steps)]).toEqual(
    [text, tint, hsl],
  );
});

// The first way is 5:00 minutes per kilometre, good for a run but slow for a ride. The second is
// about 200 km/h, and gets the same colour as a missing way.
test.each([
  [{ meters: 5000, duration: 1500 }, '#22c180', '#ea8f2e'],
  [{ meters: 5000, duration: 90 }, '#8ad828', '#8ad828'],
  [undefined, '#8ad828', '#8ad828'],
])('the pace of %j as a run and as a ride', (way, run, ride) => {
  expect([Helpers.getRunPaceColor(way), Helpers.getBikePaceColor(way)]).toEqual([run, ride]);
});
