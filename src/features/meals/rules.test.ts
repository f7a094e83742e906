/*
 * Checks the rules of the meals feature by worked examples, from the grouping and timing of meals
 * to the sums of an analysis workspace, the scoring of glucose and the order and wording of a
 * queue. Many cases are tables whose rows pair an input with its exact result, so a changed limit
 * or text shows up as one failing row. Two helpers build times and food items around one default
 * day, and the cases hand these straight to the functions under test. Where a function takes the
 * present as an argument, a fixed clock is passed, which keeps the result independent of when the
 * tests run.
 */
import type { FoodDetails } from '@/core/food/foodDatabase';
import type { CoachClient } from '@/core/insights/records';
import type { FoodItem } from '@/core/tarrow/records';
import { DateTime } from '@/core/time';
import { correctedMealTime, presumedMealTime, skippedMealTime } from './adding/times';
import { findRepeatableItems } from './analysis/repeatableItems';
import {
  CLEARED_WORKSPACE,
  macroWarning,
  scaledBy,
  withNonZeroCalories,
  withNutrientsOf,
  withPortion,
  workspaceOf,
} from './analysis/workspace';
import { getGlucoseData } from './glucose/grading';
import { calorieRange, formatAnalysisWait } from './insights/words';
import { isTimeForMeal, mealClustersOf } from './mealState';
import { nextMeal, previousMeal } from './neighbours';
import {
  byPriority,
  formatUsualAnalysts,
  formatWaitingTime,
  formatWorkload,
  getCoachClientLabels,
} from './queue/queue';
import { notesOf } from './rows/rowNotes';

/**
 * The text carries no time zone, so `Date` reads it as local time. The default day equals the
 * `date` in `food`, which keeps the two members of an item in agreement.
 */
const at = (clock: string, day = '2024-03-01') => DateTime.at(new Date(`${day}T${clock}`).valueOf());
/**
 * The given members are spread last and so replace the defaults. Items share the id `a` unless a
 * test sets another one.
 */
const food = (members: Partial<FoodItem> = {}): FoodItem => ({
  id: 'a',
  date: '2024-03-01',
  time: at('12:00'),
  ...members,
});

// The gap to the preceding item can't decide alone: 14:35 starts a new group after 55 minutes,
// while 13:00 stays in its group after 60. Measured from the first item of the group, 13:40 is 100
// minutes away and stays, and 14:01 is 121 minutes away and doesn't.
test.each([
  [
    ['12:00', '12:50', '13:40', '14:35'],
    [3, 1],
  ],
  [
    ['12:00', '13:00', '14:01'],
    [2, 1],
  ],
])('food at %j is eaten in groups of %j', (times, sizes) => {
  // The skipped meal at 08:00 is in the input but in none of the expected sizes, so it must not
  // form a group of its own.
  const items = [food({ caption: 'Skipped', time: at('08:00') }), ...times.map((time) => food({ time: at(time) }))];
  expect(mealClustersOf(items).map((cluster) => cluster.items.length)).toEqual(sizes);
});

// Being current and being reachable differ: at 16:00 lunch is no longer current, but the arrow
// from breakfast still leads to it.
test.each([
  ['09:59', ['breakfast'], []],
  ['12:00', ['lunch'], ['lunch']],
  ['15:30', ['lunch', 'dinner'], ['lunch', 'dinner']],
  ['16:00', ['dinner'], ['lunch', 'dinner']],
])('at %s the current meals are %j, and the next arrow can lead to %j', (clock, current, reachable) => {
  const meals = ['breakfast', 'lunch', 'dinner'];
  expect(meals.filter((meal) => isTimeForMeal({ dateString: '2024-03-01', meal }, at(clock)))).toEqual(current);
  // `nextMeal` is asked from each of the three meals. Where it gives nothing, the empty array
  // makes `flatMap` drop the entry, as for dinner, which leads nowhere in these rows.
  expect(meals.flatMap((meal) => nextMeal({ date: at('00:00'), meal }, at(clock))?.meal ?? [])).toEqual(reachable);
});

// Steps back over both a day and a month. 2024 is a leap year, so the day before March 1 is
// February 29.
test('before the first breakfast of a month comes the last dinner of the one before', () => {
  const { date, meal } = previousMeal({ date: at('08:00'), meal: 'breakfast' });
  expect([date.dayKey(), meal]).toEqual(['2024-02-29', 'dinner']);
});

// The described time depends on the opened slot and the present, the skipped time on the slot
// alone. Lunch opened at 10:00 is described at the present, 10:05, yet skipped at 12:00.
test.each([
  ['breakfast', '15:00', '23:00', '09:00', '08:00'],
  ['dinner', '19:30', '23:00', '19:30', '19:00'],
  ['lunch', '10:00', '10:05', '10:05', '12:00'],
])('%s, opened for %s at %s, is described at %s and skipped at %s', (meal, opened, present, described, skipped) => {
  const slot = { date: at(opened), meal };
  const times = [presumedMealTime(slot, 0, at(present)), skippedMealTime(slot)];
  expect(times.map((time) => time.format('HH:mm'))).toEqual([described, skipped]);
});

// Small amounts get no note: 4.9g of sugar is left out and 6.5g is shown, and 6g of protein is
// left out while 12g is shown. Water given both directly and among the nutrients is noted once, in
// the form of the direct one.
test.each<[Partial<FoodItem>, string[]]>([
  [{ calories: 250, fiber: 6, protein: 12, sugar: 4.9 }, ['6g fiber', '12g protein']],
  [{ calories: 90, sugar: 6.5, protein: 6, caffeine: 80, alcohol: 1 }, ['6.5g sugar', '80mg\u00a0caffeine ']],
  [{ calories: 1, nutrients: { water: 250 } }, ['Minimal calories', '250g water']],
  [{ water: 300 }, ['300g\u00a0water ']],
  [{ water: 250, nutrients: { water: 250 } }, ['250g\u00a0water ']],
])('the row of %j notes %j', (members, notes) => expect(notesOf(food(members))).toEqual(notes));

describe('a workspace', () => {
  const stored = workspaceOf(food({ calories: 200, fat: 10 }));
  const details: FoodDetails = {
    serving_weight_grams: 56.7,
    full_nutrients: [
      { attr_id: 208, value: 100 },
      { attr_id: 204, value: 4 },
      { attr_id: 320, value: 30 },
    ],
  };
  // Half of the serving in `details`, as 28.35 / 56.7 = 0.5. Its 100 calories, 4g of fat and 30 of
  // vitamin A therefore count as 50, 2 and 15.
  const half = { option: { serving_weight: 28.35 }, details, result: { food_name: 'feta' } };

  test('opens with the macros of an item that has no other nutrients', () => {
    expect(stored).toMatchObject({ calories: 200, fat: 10 });
  });

  test('is replaced by its first source, unless it was scaled, and later sources are added', () => {
    // The stored 200 calories are gone after the first portion: the result is 50, not 250.
    const once = withPortion(stored, half);
    expect(once).toMatchObject({ calories: 50, fat: 2, vitamin_a_rae: 15, events: ['28.35g of feta (50 calories)'] });
    // The second source is added to the first: 50 + 9 = 59 calories, and 15 + 5 = 20 of vitamin A,
    // although the two sources spell that nutrient differently.
    expect(withNutrientsOf(once, food({ calories: 9, nutrients: { vitaminARae: 5 } }))).toMatchObject({
      calories: 59,
      vitamin_a_rae: 20,
    });
    // Scaling by 50 means 50% more, which gives 300 calories and 15g of fat. Because the user's
    // stored values were adjusted, they are kept, and the portion makes them 350 and 17.
    expect(withPortion(scaledBy(stored, 50), half)).toMatchObject({ calories: 350, fat: 17 });
  });

  test('counts an emptied or missing field as 0, and a food without a weight as one serving', () => {
    // `NaN` stands for the emptied field. Added to as it is, it would turn the sum into `NaN`
    // instead of 4.
    const emptied = { ...scaledBy(CLEARED_WORKSPACE, 10), fat: Number.NaN };
    // Neither the option nor the details have a weight here, so the nutrients count in full, and
    // the event says `unknown g`.
    const unweighed = { ...half, option: {}, details: { ...details, serving_weight_grams: null } };
    expect(withPortion(emptied, unweighed)).toMatchObject({
      fat: 4,
      vitamin_a_rae: 30,
      events: ['Adjusted by 10%', 'unknown g of feta (100 calories)'],
    });
  });

  test('is saved with a trace of calories unless it holds water', () => {
    // A missing number of calories becomes 0.9 just as 0 does, but an item with water keeps its 0.
    const saved = [CLEARED_WORKSPACE, { calories: Number.NaN }, { calories: 0, water: 250 }].map(withNonZeroCalories);
    expect(saved.map(({ calories }) => calories)).toEqual([0.9, 0.9, 0]);
  });

  // A gram of carbohydrates or protein counts as 4 calories and one of fat as 9. The first row
  // adds up to 200 + 80 + 90 = 370 of 500, and the missing 130 at 7 calories per gram make about
  // 19g of alcohol. Protein of 27g gives 108, and being 8 above 100 brings no warning. The message
  // is split at its no-break spaces, and the second piece is compared.
  test.each([
    [{ calories: 500, carbohydrates: 50, protein: 20, fat: 10 }, '130 calories missing, is it 19g alcohol?'],
    [{ calories: 100, protein: 30 }, '20 cal high, too many of a macro?'],
    [{ calories: 1000 / 6, protein: 50 }, '33.33 cal high, too many of a macro?'],
    [{ calories: 100, protein: 27 }, undefined],
    [{ calories: Number.NaN, protein: 27 }, undefined],
  ])('with %j warns: %s', (workspace, warning) => expect(macroWarning(workspace)?.split('\u00a0')[1]).toBe(warning));
});

// Letter case doesn't matter for a match. A caption of one letter or none finds no similar or same
// meals, even though another caption is empty too, but it still gets the recent ones.
test.each([
  ['Chicken salad', [2, 1, 3]],
  ['C', [0, 0, 3]],
  ['', [0, 0, 3]],
])('"%s" has this many similar, same and recent meals: %j', (caption, counts) => {
  const item = food({ caption });
  const others = ['Grilled chicken', 'chicken salad', ''].map((other, i) => food({ id: `${i}`, caption: other }));
  // The item itself is in the list that is searched, as in real use, and must not be offered:
  // three recent meals are expected from four items.
  const { similar, sameStart, recent } = findRepeatableItems(item, [item, ...others]);
  expect([similar.length, sameStart.length, recent.length]).toEqual(counts);
});

// The bounds fit 5% below and 10% above: 500 gives 475 and 550, and the lower one is shown as 480.
// For waits, the upper end stays at 42 from 6 to 20 photos while the lower end still grows.
test('calories and waits are shown as ranges', () => {
  expect([1000, 999, 500, 21].map(calorieRange)).toEqual(['950–1,100', '950–1,100', '480–550', '20–23']);
  expect([1, 3, 6, 20].map((photos) => formatAnalysisWait(photos).match(/\d+–\d+/)?.[0])).toEqual([
    '2–8',
    '4–24',
    '7–42',
    '16–42',
  ]);
});

// In these rows a lower severity goes with a worse label, from 83.75 for a stable level down to
// 7.5 for an extreme spike. Readings before the meal may be missing, but without one after it
// there is no response.
test.each([
  [[95, 100], [110, 140, 125], 25.5, 'High Spike'],
  [[90], [100, 105], 83.75, 'Stable'],
  [[120], [130, 118], 56.5, 'Slight Spike'],
  [[], [150], 64, 'Elevated'],
  [[], [100, 160], 7.5, 'Extreme Spike'],
  [[90], [], undefined, undefined],
])('glucose of %j before eating and %j after it scores %s: %s', (before, after, severity, spikeLabel) => {
  const startTime = at('12:00');
  const reading = (glucose: number, minutes: number) => ({ id: '', glucose, time: startTime.add(minutes, 'minutes') });
  // Readings after the meal are placed at 0, 45 and 90 minutes. The one of 200 at 91 minutes would
  // be the highest in each row, so it shows that the window has closed by then.
  const glucose = [
    ...before.map((level) => reading(level, -5)),
    ...after.map((level, i) => reading(level, 45 * i)),
    reading(200, 91),
  ];
  const response = getGlucoseData({ startTime, glucose });
  expect([response?.severity, response?.spikeLabel]).toEqual([severity, spikeLabel]);
});

describe('the queue', () => {
  // The clients are passed in another order than the expected one. Staff come after a member who
  // waited a day, despite waiting ten times as long, and the new member passes `few` with half its
  // wait.
  test('puts long waits, few photos and new members first, and members without these numbers last', () => {
    const member = { timesince: 7200, missing: 10, tagged: 50 };
    const clients: CoachClient[] = [
      { name: 'no wait', ...member, timesince: 0 },
      { name: 'no count', timesince: 7200 },
      { name: 'many', ...member, missing: 40 },
      { name: 'staff', ...member, timesince: 864_000, staff: true },
      { name: 'few', ...member },
      { name: 'new', ...member, tagged: 4, timesince: 3600 },
      { name: 'a day', ...member, timesince: 86_400 },
    ];
    expect(byPriority(clients).map(({ name }) => name)).toEqual([
      'a day',
      'staff',
      'new',
      'few',
      'many',
      'no wait',
      'no count',
    ]);
  });

  const INES = '6513270e-269e-4d37-b2a7-4de452e6b438';
  // The time is photos times average seconds: 12 × 40 = 480 seconds, or 8 minutes. With 12 × 20 =
  // 240 seconds it is left out. A wait of 144,000 seconds is 40 hours, which reads as low priority
  // for a coach and as delayed for others.
  test.each<[CoachClient, string[]]>([
    [{}, ['All done!']],
    [{ timesince: 14_400, missing: 12, tagged: 11, averageDuration: 40 }, ['12 photos · 8 min']],
    [{ timesince: 60, missing: 12, tagged: 10, averageDuration: 20 }, ['New Upload!', 'Easy (20s)', '12 photos']],
    [{ timesince: 144_000, coach: true, missing: 1 }, ['Low Priority', '1 photos', '40 hours old']],
    [
      {
        timesince: 144_000,
        tagged: 21,
        averageDuration: 51,
        analyzers: [{ analystId: INES, count: 20 }, { count: 13 }],
      },
      ['Delayed', 'Difficult (51s)', 'All 21 done!', '40 hours old', 'Mostly Ines'],
    ],
  ])('says of %j: %j', (client, lines) => {
    const hints = getCoachClientLabels(client).map(({ text }) => text);
    expect(
      [...hints, formatWorkload(client), formatWaitingTime(client), formatUsualAnalysts(client)].filter(Boolean),
    ).toEqual(lines);
  });
});

// The picker changes the clock but keeps the date, so a dinner moved across midnight needs its day
// shifted: from 01:10 to 23:30 goes back a day, from 23:50 to 00:20 goes forward. A breakfast
// moved by 13 hours keeps its day.
test.each([
  ['dinner', '2024-03-02T01:10', '2024-03-02T23:30', '2024-03-01T23:30'],
  ['dinner', '2024-03-01T23:50', '2024-03-01T00:20', '2024-03-02T00:20'],
  ['dinner', '2024-03-01T18:00', '2024-03-01T21:00', '2024-03-01T21:00'],
  ['breakfast', '2024-03-01T08:00', '2024-03-01T21:00', '2024-03-01T21:00'],
] as const)('a %s at %s that is corrected to %s was eaten at %s', (meal, before, picked, eaten) => {
  const [from, to, result] = [before, picked, eaten].map((time) => DateTime.at(Date.parse(time)));
  expect(correctedMealTime(to as DateTime, from as DateTime, meal).format()).toBe(result?.format());
});
