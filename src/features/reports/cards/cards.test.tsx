/*
 * Checks the feed's cards from two sides: what `FeedCard` renders for an item, and which calls a
 * tap makes. Handlers that only note their arguments stand in for the feed, so an expected tap is
 * a list of calls and an empty list means that nothing opens. Tables of small items cover taps,
 * texts and cards that are left out, and single tests cover cards with buttons, strange data and
 * two helper functions. The tests share the held clock, `inputs` and `calls`, which is emptied
 * before each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { AlgoFeedItem } from '@/core/feed/records';
import { now, parseDay } from '@/core/time';
import { loadAllPictures } from '@/pictures';
import { crashReporting } from '@/platform/crashReporting';
import { WebView } from '@/platform/webview';
import { holdTime, signIn } from '@/testing/backend';
import { calendarDays } from './bodies/StrengthProgramPanel';
import { goalStatus } from './bodies/summaries';
import type { CardInputs } from './cardKind';
import { tapHandlerOf } from './cardKinds';
import { FeedCard } from './FeedCard';

// Must run before `now()` below, because the dates of the whole suite are derived from it when the
// module loads. Month 2 is March, so the held moment is noon on Wednesday, March 11, 2026.
// Expected texts such as "On Wednesday" and "3 DAYS AGO" depend on it.
holdTime(new Date(2026, 2, 11, 12));
const date = '2026-03-11';
const time = now();
/**
 * Changes only the hour of the held noon, so the minutes stay at zero: `at(7)` reads as 7:00 AM.
 */
const at = (hour: number) => time.set('hour', hour);
/**
 * An ISO week begins on Monday, so this is March 9, and the week ends on Sunday, March 15.
 */
const start = time.startOf('isoWeek');
const week = { start, end: start.endOf('isoWeek') };

/** The calls that the card has made to the feed's handlers. */
let calls: unknown[][] = [];
/**
 * The returned handler looks up `calls` when it is called, not when it is made. It therefore still
 * writes to the right list after a test has assigned a new one.
 */
const noting =
  (name: string) =>
  (...args: unknown[]) =>
    void calls.push([name, ...args]);
/**
 * The viewer's `timezone` of 1 is the base for the leaderboard's "hours ahead" and "hours behind"
 * below.
 */
const inputs: CardInputs = {
  viewer: { id: 'me', username: 'ann', timezone: 1 },
  light: false,
  // Noted without a name of its own, so a navigation begins with its route, as in `['Goal', {…}]`,
  // while the other handlers begin with the name given to `noting`.
  navigate: (...args) => void calls.push(args),
  handleDayPress: noting('day'),
  handleMoodPress: noting('mood'),
  handleTourStartPress: noting('tour'),
  handleExpanded: noting('expand'),
};
/**
 * The later spreads win: an item can bring its own `date` or `time`, and `more` can replace any of
 * the shared inputs.
 */
const draw = (item: AlgoFeedItem, more?: Partial<CardInputs>) =>
  render(<FeedCard item={{ date, time, ...item }} {...inputs} {...more} />);
/**
 * Compares only the given params, so a row names those that matter and a route may receive more.
 * The result is a list of one call, which can be compared with `calls` or spread into a longer
 * list.
 */
const opens = (route: string, params: object) => [[route, expect.objectContaining(params)]];
const day = (tab?: string) => [['day', date, tab]];
/**
 * The name is a blank, not a missing value, so these places count as unidentified only because the
 * tap handler trims names. The ids are needed too, since places without an id are not counted.
 */
const unnamed = (count: number) => Array.from({ length: count }, (_, id) => ({ id: `v${id}`, name: ' ' }));

beforeAll(loadAllPictures);
// A new list for each test keeps the calls of one row out of the next. Tests that check twice also
// empty it halfway.
beforeEach(() => {
  calls = [];
});

// Each row has a name, an item and the calls expected from a tap. A night ignores its "weekly"
// because its kind has a `tap` and no `periodFirst`, while a separator has no `tap` and so follows
// its period. Two unidentified places still open the day, and three open their own screen. The
// category "constructor" is a name that every plain object inherits, so it must not be found as a
// section.
test.each<[string, AlgoFeedItem, unknown[][]]>([
  ['a separator', { slug: 'timestamp', press: 'archives' }, day()],
  [
    'a week’s separator',
    { slug: 'timestamp', press: 'weekly', ...week },
    opens('Details', { period: 'week', date: start.endOf('day') }),
  ],
  [
    'a month’s separator',
    { slug: 'timestamp', press: 'monthly' },
    opens('Details', { period: 'month', date: time.startOf('month') }),
  ],
  ['a night, whatever period it names', { slug: 'sleep', press: 'weekly', ...week }, day()],
  ['a week without its end', { slug: 'weekly_report', start }, []],
  ['the objectives', { slug: 'todo_day' }, day('habits')],
  ['a fast', { slug: 'fasting_card' }, day('food')],
  ['two unidentified places', { slug: 'places_timeline', data: unnamed(2) }, day('places')],
  ['three of them', { slug: 'places_timeline', data: unnamed(3) }, opens('PlacesUnidentified', { from: 'algo' })],
  ['a meal', { slug: 'lunch' }, opens('Meal', { meal: 'lunch', dateString: date, userId: 'me' })],
  ['a workout of no type', { slug: 'workout', data: { startTime: time } }, opens('Details', { sportType: 'gym' })],
  ['a mood', { slug: 'mood_score', data: { mood: { total: 70 } } }, [['mood']]],
  ['no mood', { slug: 'mood_score' }, [['MoodAdd']]],
  ['a goal', { slug: 'weekly_goal_steps', goal: { id: 'g' } }, opens('Goal', { goalId: 'g' })],
  [
    'a score change',
    { slug: 'meditation', type: 'hscore_diff', category: 'vo2max' },
    opens('Analytics', { section: 'exercise' }),
  ],
  ['a score change of an unknown part', { slug: 'x', type: 'hscore_diff', category: 'constructor' }, []],
  ['a guide without an address', { slug: 'guide' }, []],
  ['an unknown kind', { slug: 'horoscope' }, day()],
])('a tap on %s', (_, item, expected) => {
  // Calls the handler without rendering the card. The `?.` covers untappable kinds, which have no
  // handler and so leave `calls` empty. Unlike `draw`, this adds a `date` but no `time`.
  tapHandlerOf({ date, ...item }, inputs)?.();
  expect(calls).toEqual(expected);
});

/**
 * 8047 meters are 5 miles, and the 5 calories are too few for the row below to expect a "CALORIES"
 * figure. `gym` has neither distance nor duration, so neither heading may appear.
 */
const [run, gym] = [
  { type: 'run', meters: 8047, duration: 2400, calories: 5, startTime: at(7), endTime: at(8), service: 'strava' },
  { type: 'workout', service: 'x', workoutType: 'gym_2' },
];
/**
 * "Mail" has the fewest seconds and is the one that the expected text "Editor, Notes" leaves out.
 */
const apps = [
  ['Editor', 900],
  ['Mail', 100],
  ['Notes', 300],
].map(([activity, seconds]) => ({ activity, seconds }));
const habit = { title: 'Cold Showers', description: 'Two minutes.' };

// The first list has texts that must appear, the second texts that must not. A string has to match
// a whole text, so "Happy" can be absent while "Very Happy" is shown; a pattern may match a part.
// Many numbers test conversions: 27,000 seconds are 7.5 hours, 12,600 are 3.5 hours, 3219 meters
// are 2 miles, and 33 hours are 1.375 days, of which ".3750000" is the fraction.
test.each<[string, AlgoFeedItem, (string | RegExp)[], (string | RegExp)[]]>([
  [
    'a run',
    { slug: 'workout', data: run },
    ['Ran 5 miles', 'WEDNESDAY 7:00 AM – 8:00 AM', 'With Strava'],
    ['CALORIES'],
  ],
  ['a workout of the programme', { slug: 'workout', data: gym }, ['Gym Training'], ['DISTANCE', 'TOTAL TIME']],
  [
    'a skipped meal',
    { slug: 'breakfast', items: [{ caption: 'Skipped' }, { caption: 'Tea' }] },
    ['Fasted in morning'],
    ['Tea'],
  ],
  [
    'an imported dish',
    { slug: 'dinner', items: [{ caption: 'Sync > App > Soup', time, calories: 2 }] },
    ['Imported', 'Soup', '12:00 pm'],
    [/cal$/],
  ],
  [
    'a night that overlaps another',
    { slug: 'sleep', sleep: { duration: 27_000 }, score: { total: 80, interruptions: 2, sleep: { overlaps: true } } },
    ['80%', 'Slept 7.5 hours'],
    ['INTERRUPTIONS', 'BRAIN'],
  ],
  [
    'a mood',
    { slug: 'mood_score', data: { mood: { total: 72.6, happiness: 91, energy: 70, social: 81, wellness: 80 } } },
    ['Mood was 73%', 'Very Happy', 'Sociable'],
    ['Happy', 'Strong', 'Calm'],
  ],
  [
    'computer time',
    { slug: 'computer', data: { computer: { productive: 12_600, unproductive: 14_400, topPositive: apps } } },
    ['3.5 HOURS', '4 HOURS', 'Editor, Notes'],
    [],
  ],
  [
    'objectives that are all done',
    { slug: 'todo_day', todos: [{ finished: true }, { finished: true }] },
    ['Completed all your goals! 🎉'],
    [],
  ],
  ['a single objective', { slug: 'todo_day', todos: [{ finished: true }] }, ['Today’s objectives'], []],
  [
    'a walk whose path was evened out',
    {
      slug: 'places_timeline',
      data: unnamed(2),
      travels: [{ id: 't', activity: 'walking-smoothed', startTime: at(10), endTime: at(11), distance: 3219 }],
    },
    ['Walked 2 miles'],
    [/smoothed/],
  ],
  ['a day at home', { slug: 'places_timeline', data: unnamed(1) }, ['No travels tracked', 'On Wednesday'], []],
  [
    'an experiment to review',
    { slug: 'experiment', data: { experiment: { id: 'e', habit }, days: [{ date: time }] } },
    ['EXPERIMENT FINISHED', 'Add your review'],
    ['Two minutes.', 'Now'],
  ],
  [
    'a long fast',
    { slug: 'fasting_card', data: { latestFood: { time: time.subtract(33, 'hours') } } },
    ['.3750000', 'Ate food', 'Ketosis', 'Start eating to end fast'],
    ['FUEL SOURCES'],
  ],
  [
    'a weight',
    {
      slug: 'latest_weight',
      data: {
        weightString: '172.00 pounds',
        weightDelta: { value: 1.25, title: '9 days' },
        bodyfatDelta: { value: 0 },
      },
    },
    ['172 lbs', '+1.3 lbs', 'In 9 days'],
    ['Bodyfat'],
  ],
  [
    'the separator of a day that was yesterday when it was loaded',
    { slug: 'timestamp', date: '2026-03-08', title: 'Sunday, March 8', subtitle: 'Yesterday' },
    ['3 DAYS AGO'],
    [],
  ],
  ['a week over two months', { slug: 'weekly_report', start: parseDay('2026-03-30') }, ['March 30–April 5'], []],
])('what %s reads', (_, item, shown, absent) => {
  draw(item);
  // `getByText` throws if a text is missing or appears twice, so each expected text must also be
  // unique on its card. `queryByText` returns null instead, which the check for absence needs.
  for (const text of shown) expect(screen.getByText(text)).toBeOnTheScreen();
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
});

// Every row has to render nothing at all. The insight has a title but is marked `empty`, the night
// has a duration but no score, and the picture has an id but no address.
test.each<[string, AlgoFeedItem]>([
  ['today’s separator', { slug: 'timestamp', subtitle: 'Today' }],
  ['an empty insight', { slug: 'insight', data: { empty: true, insight: { title: 'Walk' } } }],
  ['a night without a score', { slug: 'sleep', sleep: { duration: 100 } }],
  ['the question for a mood that is known', { slug: 'mood_score' }],
  ['a leaderboard of one', { slug: 'leaderboard_friends', data: [{}] }],
  ['a shared card without its picture', { slug: 'social_card', data: { image: { id: 'i' } } }],
])('%s is left out', (_, item) => {
  // The title makes the test stricter, because a card that wrongly fell back to the title-only
  // kind would then be visible. `latestMood` is what hides the mood question.
  draw({ title: 'Title', ...item }, { latestMood: 70 });
  expect(screen.toJSON()).toBeNull();
});

test('a workout shows its heart rate', () => {
  signIn();
  // `run` has no id, so one is added here, and the address of the web view has to contain it.
  draw({ slug: 'workout', data: { ...run, id: 'run1' } });
  expect(screen.UNSAFE_getByType(WebView).props.source.uri).toContain('heartsport_webview/run1/');
});

test('missing content breaks no card, and content of a strange shape only its own', () => {
  // The empty implementation replaces the real report and counts the calls, so an error that a
  // card's rendering caused can be noticed below.
  const recorded = jest.spyOn(crashReporting, 'recordError').mockImplementation();
  const slugs =
    'computer daily_meditation dinner eating_window experiment fasting_card guide hscore_diff insight latest_weight leaderboard_friends meditation monthly_report mood_score places_timeline readiness social_card todo_day weekly_goal weekly_report workout workout_program';
  for (const slug of slugs.split(' '))
    for (const data of [undefined, null, {}, [null, {}, {}]]) draw({ slug, data, items: data, todos: data });
  expect(recorded).not.toHaveBeenCalled();

  // React logs errors thrown while rendering, and the next draw causes one on purpose. The mock
  // keeps it out of the output.
  jest.spyOn(console, 'error').mockImplementation();
  // The number in the place of a string makes the body throw. The card must then render nothing
  // and report the error once, without the error reaching the test.
  draw({ slug: 'latest_weight', data: { weightString: 172 } });
  expect([screen.toJSON(), recorded.mock.calls.length]).toEqual([null, 1]);
});

test('a long leaderboard is collapsed, and shows whose day is further along', () => {
  // Friend 0 is two hours ahead of the viewer's 1 and has the offset as a string; friend 1 has 0,
  // which must not count as missing, and is an hour behind. The others share the viewer's offset
  // and get no note.
  const data = Array.from({ length: 13 }, (_, n) => ({
    person: { id: `p${n}`, name: `Friend ${n}`, timezone: n === 0 ? '3' : n === 1 ? 0 : 1 },
    steps: { steps: 9000 - n },
  }));
  // A function, because the rows have to be looked up again after the second draw.
  const rows = () => screen.getAllByRole('button', { name: /^Friend/ });
  draw({ slug: 'leaderboard_friends', data });
  expect(rows()).toHaveLength(9);
  expect(screen.getAllByText(/hours? /).map(({ props }) => props.children)).toEqual(['2 hours ahead', '1 hour behind']);
  fireEvent.press(screen.getByRole('button', { name: /^Friend 2/ }));
  fireEvent.press(screen.getByRole('button', { name: 'See more friends' }));
  // A press on the button only reports the card's date. The list grows when `expanded` comes back
  // as an input, which the second draw imitates.
  expect(calls).toEqual([...opens('Profile', { userId: 'p2' }), ['expand', date]]);
  draw({ slug: 'leaderboard_friends', data }, { expanded: true });
  expect(rows()).toHaveLength(13);
});

test('an objective opens its goal, and another can be set', () => {
  // A button for another goal needs a recent day and fewer than three objectives; `daysSince: 0`
  // and the single objective meet both.
  draw({ slug: 'todo_day', daysSince: 0, todos: [{ goal: { id: 'g' }, plaintext: 'Walk 5 miles' }] });
  fireEvent.press(screen.getByRole('button', { name: 'Walk 5 miles' }));
  fireEvent.press(screen.getByRole('button', { name: 'Add a goal' }));
  expect(calls).toEqual([...opens('Goal', { goalId: 'g' }), ...opens('CreateGoal', {})]);
});

test('the strength programme opens its workouts, and its calendar begins on a Monday', () => {
  // The offsets count from Monday, March 9, so the days run from Saturday, March 7 to Wednesday,
  // March 11. The two before the Monday are dropped, which leaves the three buttons expected
  // below.
  const days = [-2, -1, 0, 1, 2].map((offset) => ({ date: start.add(offset, 'days') }));
  const lastProgramWorkout = { endTime: time.subtract(2, 'days'), workoutType: 'gym_3' };
  draw({ slug: 'workout_program', data: { program: 'gym', days, lastProgramWorkout } });
  expect(screen.getByText('2 days since workout 3')).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: /March/ })).toHaveLength(3);
  expect(screen.queryByText('Your Tailored Workout Plan')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Workout 2' }));
  expect(calls).toEqual(
    opens('Content', { url: expect.stringContaining('exercise/gym/2/?'), title: 'Gym Program 2', workout: 'gym_2' }),
  );
  // Forgets the press on "Workout 2", so that the next expectation lists only the calls of the
  // second panel.
  calls = [];
  draw({ slug: 'workout_program', data: { program: 'gym', days } }, { workoutLink: 'https://plans.test/ann' });
  fireEvent.press(screen.getByRole('button', { name: 'Your Tailored Workout Plan' }));
  fireEvent.press(screen.getByRole('button', { name: 'Tuesday, March 10' }));
  // `days[3]` has offset 1, which is the Tuesday that was pressed. The handler gets the date
  // object of the data, not a string.
  expect(calls).toEqual([...opens('Content', { url: 'https://plans.test/ann' }), ['day', days[3]?.date]]);

  const log = (minutes: number, workoutType: string) => ({
    startTime: time,
    endTime: time.add(minutes, 'minutes'),
    workoutType,
  });
  // Three days are compared: one with workouts of 20 and 25 minutes is full, one with 7 minutes is
  // filled by 20 percent and has no label, and one without workouts has no fill.
  const fills = calendarDays(
    [[log(20, 'gym_1'), log(25, 'gym_2')], [log(7, 'Yoga')], []].map((logs) => ({ key: date, logs })),
  );
  expect(fills.map(({ fill }) => fill)).toEqual([{ percent: 100, label: '2' }, { percent: 20 }, undefined]);
});

// Both numbers are fractions from 0 to 1. Equal progress and time already mean "Needs work",
// except at the very start, and a goal at 0.995 has no status although its week is not over.
test.each([
  [0, 0, 'You’re ahead'],
  [0.6, 0.5, 'On track'],
  [0.5, 0.5, 'Needs work'],
  [0.9, 1, 'Not completed'],
  [0.995, 0.9, undefined],
])('a weekly goal at %d when %d of its week has gone', (progress, passed, status) => {
  expect(goalStatus(progress, passed)).toBe(status);
});

test('a sleep goal has no status, because the feed does not know its progress', () => {
  const times = { startTime: week.start, endTime: week.end };
  draw({
    slug: 'weekly_goal',
    goal: { ...times, slug: 'sleep_easy', goalType: 'sleep', metadata: { goalValue: 201_600 } },
  });
  // This is the assertion: `getByText` throws unless exactly one element has this text.
  screen.getByText('View Progress');
});
