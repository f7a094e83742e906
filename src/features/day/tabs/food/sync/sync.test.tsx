/*
 * Tests the exchange of food between a day and the health platform, from the plain conversions up
 * to presses on the rendered `FoodSync`. `show` decides what the platform answers and `press` acts
 * on a button by its label; both wait for pending work, so the expectations after them see the
 * final screen. The mocks are shared by the tests, hence the reset before each. Expected times and
 * keys assume a zone five hours behind UTC.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { meal, parseLocalTime } from '@/core/tarrow/sampleRecords';
import { DateTime } from '@/core/time';
import * as alerts from '@/platform/alert';
import { type HealthFood, type HealthSample, healthFood } from '@/platform/health';
import * as forms from '@/platform/upload';
import { answerWith, refusedResponse, settled, signIn } from '@/testing/backend';
import { FoodSync } from './FoodSync';
import { getMergedFoodItems } from './healthEntries';
import { toFoodSyncRecord } from './toFoodSyncRecord';

const health = healthFood as HealthFood;
const sendForm = jest.spyOn(forms, 'sendForm');
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const refetchNutrition = jest.fn(async () => undefined);

/**
 * Months count from 0 here, so the 2 is March.
 */
const date = DateTime.local(2024, 2, 5);
/**
 * `hour` may be a fraction, since it is turned into minutes: 10 + 59 / 60 gives 659 minutes after
 * midnight, which is 10:59.
 */
const sample = (hour: number, value: number, more: Partial<HealthSample> = {}): HealthSample => ({
  value,
  startDate: date.add(hour * 60, 'minutes').toISOString(),
  sourceName: 'Diary',
  ...more,
});
const banana = (hour = 9, meal?: string) => sample(hour, 105, { metadata: { HKFoodType: 'Banana', HKFoodMeal: meal } });
/**
 * The key of `banana()`: its source, its name and its start in Unix seconds, here 14:00 UTC or
 * 9:00 local time. It has to change along with the default hour above.
 */
const BANANA = 'Sync > Diary > Banana > 1709647200';

async function show(food: FoodItem[], energy?: HealthSample[]) {
  // Without `energy`, the spy of an earlier test is removed, so that exported food can be read
  // back. With it, the other kinds answer with an empty list.
  const readSamples = jest.spyOn(health, 'readSamples');
  if (energy) readSamples.mockImplementation(async (kind) => (kind === 'energy' ? energy : []));
  else readSamples.mockRestore();
  render(<FoodSync date={date} userId="ann" food={food} refetchNutrition={refetchNutrition} />);
  await act(settled);
}
async function press(name: string, times = 1) {
  // Looked up once and pressed without waiting in between, so a second press comes while the first
  // is still being handled.
  const button = screen.getByRole('button', { name });
  for (let i = 0; i < times; i++) fireEvent.press(button);
  await act(settled);
}

// `clearAllMocks` forgets calls but keeps implementations, so the status 500 of one test would
// leak into later ones if `sendForm` didn't get its answer again.
beforeEach(() => {
  jest.clearAllMocks();
  signIn();
  sendForm.mockResolvedValue({ status: 200, text: '{"food_item": {"id": "new"}}' });
});

test('food is exported with the exact grams of its known nutrients', () => {
  // Calcium is 250 / 1,000 = 0.25 grams and folate 400 / 1,000,000 = 0.0004. A plain conversion to
  // text would print the vitamin B12 as "5e-7".
  const nutrients = {
    calcium: 250,
    iron: 8,
    folate: 400,
    vitaminARae: 450,
    vitaminB12: 0.5,
    iodine: 90,
    saturatedFat: 2.25,
  };
  const known = { caption: 'Egg', meal: 'breakfast', calories: 155.46, sugar: 0, caffeine: 95, nutrients };
  expect(toFoodSyncRecord(meal('id', '2024-03-05 08:30', known))).toEqual({
    foodUUID: 'id',
    foodName: 'Egg',
    mealType: 'Breakfast',
    date: parseLocalTime('2024-03-05 08:30').toISOString(),
    biotin: 0,
    energy: '155.46',
    sugar: '0',
    caffeine: '0.095',
    calcium: '0.25',
    iron: '0.008',
    folate: '0.0004',
    vitaminA: '0.00045',
    vitaminB12: '0.0000005',
    fatSaturated: '2.25',
  });
});

test('samples of the same food become one entry, with the latest amount of each kind', () => {
  const named = (id: string) => ({ metadata: { HKFoodType: 'Egg', HKExternalUUID: id } });
  // The two unnamed samples at 9:00 share a key, so 90 replaces 70. Those at 12:00 agree in name
  // and time, but their ids b and c keep them apart. Entry c exists through its protein alone.
  const entries = getMergedFoodItems({
    hkEnergySamples: [sample(12, 80, named('b')), sample(9, 70), sample(9, 90)],
    hkProteinSamples: [sample(12, 6.3, named('b')), sample(12, 1, named('c'))],
    hkCarbSamples: [],
    hkFatSamples: [],
  });
  expect(entries).toMatchObject([
    { key: 'Sync > Diary > ? > 1709647200', name: '?', calories: 90 },
    { key: 'Sync > Diary > Egg > 1709658000 > b', calories: 80, protein: 6.3 },
    { key: 'Sync > Diary > Egg > 1709658000 > c', protein: 1 },
  ]);
});

test('pressing export twice writes once, and the entry is not offered for import', async () => {
  const save = jest.spyOn(health, 'saveFood');
  await show([meal('latte', '2024-03-05 15:00', { caption: 'Latte', calories: 101.2 })]);
  await press('Export Latte', 2);
  expect(save).toHaveBeenCalledTimes(1);
  // The one mark is on the app's own row, because the entry that was read back has this app as its
  // source.
  expect(screen.getAllByLabelText('Synced')).toHaveLength(1);
  screen.getByText('101 cal · from Quorvel');
  expect(screen.queryByRole('button')).toBeNull();
});

test('a failed export shows an alert, and can be retried', async () => {
  jest.spyOn(health, 'saveFood').mockRejectedValueOnce(new Error('Not allowed'));
  await show([meal('tea', '2024-03-05 16:00', { caption: 'Tea', calories: 30 })]);
  await press('Export Tea');
  expect(alert.mock.calls).toEqual([['Export failed', expect.any(String)]]);
  await press('Export Tea');
  screen.getByLabelText('Synced');
});

test('pressing import twice creates one item with its nutrients', async () => {
  const requests = answerWith({});
  await show([], [banana()]);
  await press('Import Banana', 2);
  expect(sendForm).toHaveBeenCalledTimes(1);
  const fields = sendForm.mock.lastCall?.[1].map((part) => [part.name, 'text' in part && part.text]);
  expect(Object.fromEntries(fields ?? [])).toMatchObject({
    caption: BANANA,
    date: '2024-03-05',
    meal_type: 'breakfast',
    time: expect.stringMatching(/^2024-03-05T14:00:[0-5]\dZ$/),
  });
  // The nutrients go in a request of their own, for the id that the upload returned. Fat is 0
  // because `show` gives no fat samples.
  expect(requests.map(({ body }) => body)).toMatchObject([
    { food_item_id: 'new', calories: 105, fat: 0, analysis_duration: 10, notes: 'Imported from Apple Health' },
  ]);
  expect(refetchNutrition).toHaveBeenCalledTimes(1);
});

// Breakfast lasts through 10:59 and lunch starts at 11:00. The name "Dinner" wins over the early
// hour, whereas "Snack" is no slot of its own.
test.each([
  [10 + 59 / 60, undefined, 'breakfast'],
  [11, 'Snack', 'lunch'],
  [17, undefined, 'dinner'],
  [8, 'Dinner', 'dinner'],
])('food eaten at hour %d as %s is stored as %s', async (hour, name, slot) => {
  answerWith({});
  await show([], [banana(hour, name)]);
  await press('Import Banana');
  expect(sendForm.mock.lastCall?.[1]).toContainEqual({ name: 'meal_type', text: slot });
});

test('a failed upload shows an alert, and can be retried', async () => {
  sendForm.mockResolvedValue({ status: 500, text: '' });
  await show([], [banana()]);
  await press('Import Banana');
  await press('Import Banana');
  expect(sendForm).toHaveBeenCalledTimes(2);
  expect(alert).toHaveBeenLastCalledWith('Upload failed', 'Please try again');
});

test('an import without its nutrients shows an alert, and the day is fetched again', async () => {
  // The upload itself succeeds, so the item exists and the day has to be fetched again to show it.
  answerWith({ 'POST food-item/update/nutrients/': refusedResponse() });
  await show([], [banana()]);
  await press('Import Banana');
  expect(alert.mock.calls).toEqual([['Imported without its nutrients', expect.any(String)]]);
  expect(refetchNutrition).toHaveBeenCalled();
});

// The first case is food that was imported, the second is food of the app whose id an entry
// carries.
test.each([
  ['its caption', meal('1', '2024-03-05 09:00', { caption: BANANA }), {}],
  ['its id', meal('own', '2024-03-05 09:00', { caption: 'Banana' }), { HKExternalUUID: 'own' }],
])('an imported entry is recognised by %s', async (_, item, metadata) => {
  await show([item], [sample(9, 105, { metadata: { HKFoodType: 'Banana', ...metadata } })]);
  expect(screen.queryByRole('button', { name: /Import/ })).toBeNull();
});
