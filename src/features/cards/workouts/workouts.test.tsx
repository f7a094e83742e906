/*
 * Checks the wording and the small decisions of the workout, record, food and landmark cards,
 * mostly with tables of an input and its expected texts. Workouts are built by `sport` relative to
 * one fixed midnight, so the results don't depend on the current date. Two tests render a
 * component and look for its texts, while the others call the functions directly. Many rows lie
 * right beside a limit, so that moving the limit makes a row fail.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Sport } from '@/core/tarrow/records';
import { DateTime } from '@/core/time';
import type { SportName } from '@/shared/activities';
import { renderFoodImage, renderFoodPointer } from '../event/foodVisualParts';
import { buildingHeight, closestBuilding } from '../event/landmarks';
import { distanceAndPace } from '../event/overlays';
import { statsSheetTitle, workoutWords } from '../texts/workoutTitles';
import { StepRow } from '../week/StepRow';
import { personalRecordTexts } from '../year/records';
import { GymHeader } from './headers';
import { timeSinceTexts } from './timeSince';

/**
 * This has to be a Monday, because the gym titles below expect that weekday.
 */
const midnight = DateTime.local(2026, 2, 2);
const at = (minutes: number) => midnight.add(minutes, 'minute');
/**
 * `from` counts minutes from midnight and `duration` is in seconds: `sport(600, 43)` lasts from
 * 10:00 to 10:43, with a duration of 2580. The id is the start minute, so two workouts with the
 * same start would share it. `more` is spread last and can replace any field.
 */
const sport = (from: number, minutes: number, more: Partial<Sport> = {}): Sport => ({
  id: `${from}`,
  startTime: at(from),
  endTime: at(from + minutes),
  duration: 60 * minutes,
  ...more,
});
/**
 * With no preference set, the expected texts are in miles and yards. Tests of kilometers and
 * meters pass `metric` instead.
 */
const viewer = {};
const metric = { displayPreferences: { units: 'metric' } } as const;
/**
 * Holds the fields that the rows don't care about. They spread it and add a name or a category.
 */
const visit = { id: 'v', startTime: at(0), endTime: at(1), latitude: 0, longitude: 0, duration: 0 };

// The workout at -90 lasts from 22:30 to 23:30 on the day before, and the one at 1500 starts at
// 01:00 on the day after, so neither belongs in this row. The two at "Iron Works" have the same
// visit and differ only in length: 70 minutes earn the place's name, 50 only "Gym".
test.each<[string, Sport, string | undefined]>([
  ['a short one', sport(600, 5), undefined],
  ['one of the day before', sport(-90, 60), undefined],
  ['one of the day after', sport(1500, 60), undefined],
  ['a plain one', sport(600, 90, { workoutType: 'Other' }), 'Workout'],
  ['one of a known type', sport(600, 60, { workoutType: 'Boxing' }), 'Boxing'],
  ['one of the app’s own', sport(600, 60, { workoutType: 'gym_1' }), 'Gym Training'],
  ['one of a type with a long name', sport(600, 90, { workoutType: 'Traditional Strength Training' }), 'Workout'],
  ['an hour at a place', sport(600, 70, { visit: { ...visit, name: 'Iron Works' } }), 'Iron Works'],
  ['less at a place', sport(600, 50, { visit: { ...visit, name: 'Iron Works' } }), 'Gym'],
  ['yoga', sport(600, 60, { visit: { ...visit, name: 'Lotus', categoryName: 'Yoga' } }), 'Yoga'],
  ['a long visit', sport(600, 150, { name: 'The Old Climbing Hall', categoryName: 'Climbing' }), 'Gym'],
])('a label for %s', (_, gym, expected) => {
  const onPress = jest.fn();
  render(<StepRow day={midnight} width={330} gyms={[gym]} onSportPress={onPress} />);
  // Where no label is expected, `/./` matches every non-empty text, so all of them are pressed and
  // none may lead to a call. Otherwise the whole list of calls is compared, which fails on a
  // missing label as well as on a second call.
  for (const text of screen.queryAllByText(expected ?? /./)) fireEvent.press(text);
  expect(onPress.mock.calls).toEqual(expected ? [[gym, 'gym', 'week']] : []);
});

// The last row has two names and expects the visit's to win. The workout of zero minutes gets a
// subtitle without a length.
test.each<[Sport, string, string]>([
  [sport(600, 43, { workoutType: 'yoga' }), 'Yoga', 'MONDAY · 43 MINUTES'],
  [sport(600, 50, { workoutType: 'dumbbells_1' }), 'Dumbbell Training', 'MONDAY · 50 MINUTES'],
  [sport(600, 0, { workoutType: 'Other' }), 'Workout', 'WORKOUT ON Monday'],
  [
    sport(600, 90, { name: 'Mine', categoryName: 'Gym', visit: { ...visit, name: 'Hall' } }),
    'Hall',
    'MONDAY · 1.5 HOURS',
  ],
])('the title of a gym card is its place or its type', (gym, title, subtitle) => {
  render(<GymHeader gym={gym} />);
  // `getByText` throws unless exactly one element matches, so no `expect` is needed.
  screen.getByText(title);
  screen.getByText(subtitle);
});

// biome-ignore format: a table
test.each<[SportName, number, Partial<Sport>, string | undefined, string, string]>([
  ['run', 40, { meters: 3219 }, 'Paris', 'Walked 2 miles', 'Paris walk'],
  ['run', 40, { meters: 3219, climb: 500 }, undefined, 'Hiked 2 miles', 'Hike'],
  ['run', 30, { meters: 1448 }, undefined, 'Ran 0.9 miles', 'Run'],
  ['run', 30, {}, undefined, 'Ran for 30 minutes', 'Run'],
  ['bike', 20, { meters: 1000 }, 'Paris', 'Cycled 20 minutes', 'Paris ride'],
  ['bike', 20, { meters: 1001 }, undefined, 'Rode 0.6 miles', 'Bike ride'],
  ['gym', 20, { workoutType: 'Swimming', meters: 100 }, undefined, 'Swam 20 minutes', 'Swim'],
  ['gym', 20, { workoutType: 'Swimming', meters: 101 }, undefined, 'Swam 110 yards', 'Swim'],
  ['gym', 20, { visit: { ...visit, name: 'Iron Works' } }, undefined, 'Worked out at Iron\u00A0Works', 'Iron Works'],
  ['gym', 20, { workoutType: 'core', service: 'x' }, undefined, 'Core Builder for\u00A020\u00A0minutes', 'Core Builder'],
  ['gym', 20, { workoutType: 'Other', name: 'Other' }, 'Paris', 'Worked out for 20 minutes', 'Paris'],
])('a %s of %d minutes with %j in %s', (sportType, minutes, more, city, sentence, title) => {
  const card = { item: sport(0, minutes, more), sportType, city, viewer };
  expect([workoutWords(card).sentence, statsSheetTitle(card).title]).toEqual([sentence, title]);
});

test('a swim is shown in metres, with its pace per hundred', () => {
  // 1500 m in 1800 seconds is 15 hundreds at 120 seconds each, hence 2:00.
  const item = sport(0, 30, { workoutType: 'Swimming', meters: 1500 });
  expect(distanceAndPace({ item, sportType: 'gym', viewer: metric })).toEqual([
    ['SWAM FOR', '1,500', 'meters'],
    ['PACE', '2:00', '/100m'],
  ]);
});

/**
 * The rows use 121 and 120 because a peak must exceed 120 to be mentioned.
 */
const peak = (bpm: number) => ({ heartrates: { maxHeartrate: { bpm } } });

// biome-ignore format: a table
test.each<[SportName, Partial<Sport>, (string | undefined)[]]>([
  ['run', { meters: 1609, ...peak(121) }, ['since you went running.', 'You ran 1 mile in 30 minutes', 'Your max heart rate was 121 bpm!']],
  ['bike', peak(120), ['since you went cycling.', 'You rode for 30 minutes', undefined]],
  ['gym', { workoutType: 'Other', ...peak(120) }, ['since you worked out.', 'You recently worked out', 'For 30 minutes']],
  ['gym', { workoutType: 'core' }, ['since you did Core Builder.', 'You recently worked out', 'For 30 minutes']],
  ['gym', { visit: { ...visit, name: 'Hall', categoryName: 'Gym' } }, ['since you went to the gym.', 'You went to Hall', 'For 30 minutes']],
  ['gym', { name: 'Rock', categoryName: 'Climbing Gym' }, ['since you went to climbing gym.', 'You went to Rock', 'For 30 minutes']],
])('the time since a %s with %j', (type, more, expected) => {
  // Each workout lasts 30 minutes. Only the exact category "Gym" gets an article, as the "Climbing
  // Gym" row shows.
  const texts = timeSinceTexts(sport(0, 30, more), type, viewer);
  expect([texts.since, texts.did, texts.more]).toEqual(expected);
});

// All records last an hour, so 12 km gives 5:00 per kilometer. A run of exactly 41,000 m is not
// yet a marathon.
test.each([
  ['longest', 'run', 42_200, 'MARATHON', 'Ran 42.2 kilometers'],
  ['longest', 'run', 41_000, 'LONGEST RUN', 'Ran 41 kilometers'],
  ['longest', 'bike', 42_200, 'LONGEST RIDE', 'Cycled 42 kilometers'],
  ['secondLongest', 'run', 21_100, '2ND LONGEST', '21.1 km'],
  ['fastest', 'run', 12_000, 'FASTEST', '5:00 min/km'],
] as const)('the %s %s of %d m', (rank, type, meters, label, value) => {
  expect(personalRecordTexts(rank, type, { meters, duration: 3600 }, metric)).toEqual({ label, value });
});

// The first check pins the two absent parts as null. The second only asks that the other two
// return something.
test('zero donuts have an arrow but no picture, and a jar of cookies has a picture but no arrow', () => {
  expect([renderFoodImage('donut', 0), renderFoodPointer('cookie', 16)]).toEqual([null, null]);
  expect([renderFoodPointer('donut', 0), renderFoodImage('cookie', 16)]).not.toContain(null);
});

// A climb must exceed a landmark's height to be compared with it: 381 m still gives the one of 301
// m, and 381.1 m the one of 381 m. A climb of zero gets a landmark too, although it doesn't reach
// its 46 m.
test.each([
  [0, 'statue_of_liberty', 46],
  [190, 'space_needle', 182],
  [381, 'eiffel', 301],
  [381.1, 'empire_state', 381],
  [829, 'burj_khalifa', 828],
])('a climb of %d m is compared with %s', (climb, landmark, height) => {
  expect(closestBuilding(climb)).toBe(landmark);
  expect(buildingHeight(landmark)).toBe(height);
});
