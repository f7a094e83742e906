/*
 * Checks which rows of the day have content, depending on the time of day and the data. The tests
 * call `rowsOf` directly and look only at whether a row's content is truthy, so no component is
 * rendered. Each case changes a few fields of `full`, a day with data for most rows.
 */
import type { FoodItem } from '@/core/tarrow/records';
import { DateTime } from '@/core/time';
import { type RowsData, rowsOf } from './rows';

const date = DateTime.local(2024, 2, 13);
const at = (hour: number) => date.add(hour, 'hours');
/**
 * As the only item it is both the first and the last meal, and the food row needs a time for both.
 */
const lunch = { id: 'salad', time: at(13), date: '2024-03-13' } as FoodItem;
const totals = (calories: number) => ({ totals: { calories } }) as RowsData['meals'];

/**
 * There is no `sleep` here, which counts as a night that isn't missing. The 101 calories are just
 * above the limit of 100 for the food totals.
 */
const full = {
  viewer: { username: 'ann' },
  title: 'March 13',
  date,
  dayStart: date,
  dayEnd: date.endOf('day'),
  visits: [{ id: 'home' }],
  computer: { total: 20_000 },
  sleepAi: { duration: 27_000 },
  heart: { latest: { bpm: 60 }, max: { bpm: 150 } },
  weather: { count: 1 },
  meals: totals(101),
  mealItems: [lunch],
} as unknown as RowsData;

function drawnRows(change: Partial<RowsData>): string[] {
  const { percent = 100, ...others } = change;
  // `wholePercent` is derived here, so the two can't contradict each other. At 49.6 it is already
  // 50, yet the rows that start at 50 stay empty, because `rowsOf` compares the exact `percent`.
  const day = { ...full, ...others, percent, wholePercent: Math.round(percent) };
  return rowsOf(day).flatMap(({ id, content }) => (content ? id : []));
}

const rulers = ['dayRuler', 'dayRuler2'];
const allDay = ['brainGraph', 'heartAndMeditation', 'glucose', 'fitness', 'stepsAndWorkouts', 'weight'];

test('rows are added as the day goes on', () => {
  const night = { sleep: { missing: true }, title: 'today' };
  const firstSeen: Record<string, number> = {};
  // The percentages ascend and `??=` keeps the first one, so each id ends up with its earliest
  // appearance. Both kinds of night are needed, since `sleepAI` wants a missing one and
  // `sleepAndComputer` the opposite.
  for (const percent of [0, 9.9, 10, 15, 20, 25, 30, 40, 49.6, 50])
    for (const sleep of [night, { title: 'today' }])
      for (const id of drawnRows({ ...sleep, percent })) firstSeen[id] ??= percent;
  expect(firstSeen).toEqual({
    ...{ dayRuler: 0, dayRuler2: 0, sleepAI: 10, heart: 10 },
    ...{ places: 15, brainGraph: 15, appRows: 15, musicTimeline: 15, fitness: 20, sleepAndComputer: 25 },
    ...{ mood: 30, heartAndMeditation: 30, stepsAndWorkouts: 30, weight: 30, music: 30, glucose: 40 },
    ...{ food: 50, foodTotals: 50, weather: 50 },
  });
});

// Each case has a name, the change to `full`, rows that must have content and rows that must not.
// Rows in neither list are not checked. With a recorded night, the mood is hidden because the
// title is still 'March 13' and not 'today'.
test.each<[string, Partial<RowsData>, string[], string[]]>([
  ['without visits', { visits: [] }, allDay, ['places', ...rulers]],
  [
    'of another user',
    { guest: { id: 'bo' }, sleep: { missing: true }, title: 'today' },
    ['places', 'heart'],
    ['sleepAI', 'appRows', 'mood'],
  ],
  ['whose night is missing', { sleep: { missing: true } }, ['sleepAI'], ['sleepAndComputer']],
  ['whose night was not detected', { sleep: { missing: true }, sleepAi: {} }, allDay, ['sleepAI', 'sleepAndComputer']],
  ['with a recorded night', { sleep: { duration: 27_000 } }, ['sleepAndComputer'], ['sleepAI', 'mood']],
  ['with hardly any food', { meals: totals(100), mealItems: [] }, allDay, ['food', 'foodTotals']],
  ['without a pulse or weather', { heart: {}, weather: {}, computer: null }, allDay, ['heart', 'weather', 'appRows']],
])('a day %s', (_, change, shown, hidden) => {
  const ids = drawnRows(change);
  expect(ids).toEqual(expect.arrayContaining(shown));
  // Comparing the filtered ids with an empty list makes a failure name the rows that shouldn't be
  // there.
  expect(ids.filter((id) => hidden.includes(id))).toEqual([]);
});
