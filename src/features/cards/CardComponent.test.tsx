/*
 * Renders whole cards from sample records and checks what is visible, which screen or handler a
 * press reaches, and which web pages begin to load. `show` mounts a new card from the defaults of
 * `day()`, while `change` re-renders the latest one, so that the card's own state, such as its
 * watermark, survives. Web views are replaced with plain views that log their URLs in `mockLoads`.
 * That log, the viewed pages and the navigation mock are shared by the tests, so they are emptied
 * before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { parseDayRange, parseLocalTime, sport } from '@/core/tarrow/sampleRecords';
import { now } from '@/core/time';
import { images } from '@/platform/images';
import { permissions } from '@/platform/permissions';
import { settings } from '@/settings';
import { ActivityHelpers } from '@/shared/activities';
import { NavigationContext } from '@/shared/navigation/Navigation';
import { holdTime } from '@/testing/backend';
import { press, wait } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import { CardComponent } from './CardComponent';
import type { CardProps } from './CardProps';
import { _viewed } from './frame/CachedPages';

/** The URL of each page that began to load. */
const mockLoads: string[] = [];
// Jest moves this call above the imports, so the factory has to `require` its modules, and may
// only use outer variables whose names begin with "mock". The effect logs a URL when a page mounts
// or its URL changes, but not on a plain re-render. A page that was unmounted and mounted again
// would therefore be logged twice.
jest.mock('@/shared/webview', () => {
  const { useEffect } = require('react');
  const { View } = require('react-native');
  return {
    AuthWebView({ url }: { url: string }) {
      useEffect(() => void mockLoads.push(url), [url]);
      return <View testID="page" />;
    },
  };
});

const DAY = '2024-03-05';
const beat = (bpm: number) => ({ id: `${bpm}`, bpm, time: parseLocalTime(`${DAY} 12:00`) });
/**
 * 5,000 meters are 3.107 miles, so 1,800 seconds make 579 seconds per mile. This is the "9:39
 * min/mi" that a later test presses.
 */
const run = sport('r1', `${DAY} 07:00`, `${DAY} 07:30`, { meters: 5000, duration: 1800, service: 'strava' });
/**
 * The slash in the username is deliberate: it has to appear as `%2F` in the address of a page.
 */
const viewer = { id: 'ann', name: 'Ann Lee', username: 'ann/lee', timezone: 1 };
const day = (): CardProps => ({
  ...{
    viewer,
    layout: 'cards',
    period: 'day',
    section: 'overview',
    date: parseLocalTime(`${DAY} 00:00`),
    title: 'today',
  },
  computer: { total: 4000 },
  heart: { latest: beat(60), min: beat(50), max: beat(150) },
  runs: [run],
  latestRuns: [run],
});
/**
 * Monday to Sunday, so `days[1]` is the Tuesday that `DAY` names, and `days[6]` ends the week.
 */
const days = parseDayRange('2024-03-04', '2024-03-10');
const range = { date: days[0]?.moment, end: days[6]?.moment, days };

const { navigation } = screenProps();
const card = (props: Partial<CardProps>) => (
  <NavigationContext value={navigation}>
    <CardComponent {...day()} {...props} />
  </NavigationContext>
);
/**
 * The empty `act` lets promises and effects that are already pending finish before the test goes
 * on.
 */
const show = async (props: Partial<CardProps>) => {
  render(card(props));
  await act(async () => {});
};
const change = (props: Partial<CardProps>) => screen.rerender(card(props));

beforeEach(() => {
  // The viewed pages are kept at module level and outlive a card. Without this, a layout from an
  // earlier test would be preloaded and would change the counts in `mockLoads`.
  _viewed.clear();
  // Empties the array in place, because the mocked web view holds on to this same array.
  mockLoads.length = 0;
  jest.clearAllMocks();
});
// Also runs after a failed test, so that held time cannot leak into the next one.
afterEach(() => jest.useRealTimers());

describe('pages', () => {
  test.each([
    ['cards', 0],
    ['helix', 2],
    ['heart_stacked', 5],
  ] as const)('%s loads %d, and only once, even if other layouts are shown meanwhile', async (layout, count) => {
    await show({ layout });
    // Same layout with new data: the pages must not load again.
    change({ layout, steps: { count: 9000 } });
    change({ layout: 'water' });
    // While another layout is shown, the pages are out of reach of the query. They must still stay
    // mounted, because mounting them again on return would add to `mockLoads` and break the last
    // expectation.
    expect(screen.queryAllByTestId('page')).toHaveLength(0);
    change({ layout });
    expect(screen.queryAllByTestId('page')).toHaveLength(count);
    expect(mockLoads).toHaveLength(count);
  });

  test('a new card preloads the pages of layouts that were shown before, for its own day', async () => {
    await show({ layout: 'heart1' });
    // The second card has the default layout "cards", which loads no pages of its own, as the
    // table above shows. The load for March 6 can thus only come from the remembered "heart1".
    await show({ date: parseLocalTime('2024-03-06 00:00') });
    expect(mockLoads).toEqual(
      ['05', '06'].map((date) => `${settings.websiteBase}ann%2Flee/heartday_webview/2024/03/${date}/?base=dark`),
    );
  });

  test('the pages of workouts are kept separately, and the page of a city is loaded by its name', async () => {
    const runs = [run, { ...run, id: 'r2' }];
    await show({ runs });
    // Three selections but two loads: the return to "r1" finds its page still there. Only the
    // selected workout's page is visible.
    for (const id of ['r1', 'r2', 'r1']) change({ runs, layout: 'runmap', id });
    expect(screen.getAllByTestId('page')).toHaveLength(1);
    await show({
      ...range,
      period: 'year',
      layout: 'city_cluster',
      id: 'city-Oslo',
      passportCities: [{ city: 'Oslo' }],
    });
    expect(mockLoads).toEqual([/\/r1\//, /\/r2\//, /cityname=Oslo&/].map((part) => expect.stringMatching(part)));
  });
});

test('a counter runs while its layout is visible, but not in pictures or while it is hidden', async () => {
  // Months count from 0 here, so this is March 6, the day after the run.
  holdTime(new Date(2024, 2, 6));
  const drawn = jest.fn();
  const counted = (layout: CardProps['layout'], sharing = false) => (
    <Profiler id="card" onRender={drawn}>
      {card({ layout, sharing })}
    </Profiler>
  );
  // Reads the number as it is displayed, with or without decimals. Inside this test, the name
  // hides the outer `days`.
  const days = () => screen.getByText(/^[\d.]+ days$/).props.children;
  render(counted('timesince_run'));
  const before = days();
  await wait(2000);
  expect(days()).not.toEqual(before);
  screen.rerender(counted('timesince_run', true));
  // The number may differ from the one before the switch. What matters is that it then stands
  // still, so that a snapshot is consistent.
  const pictured = days();
  await wait(100_000);
  expect(days()).toEqual(pictured);
  screen.rerender(counted('water'));
  // Forgets the renders caused by the switch itself. Any later one would come from a counter that
  // still ticks behind the visible layout.
  drawn.mockClear();
  await wait(2000);
  expect(drawn).not.toHaveBeenCalled();
});

test('the corner switches from the logo to the photo to nothing, and a guest’s photo stays', async () => {
  // Lists which of the two pictures are in the tree, so an empty list means that the corner is
  // empty.
  const marks = () =>
    ['watermark.png', 'watermark_rings_avatar.png'].filter((name) => screen.UNSAFE_queryAllByProps({ name }).length);
  await show({});
  const seen = [marks()];
  // Three presses lead back to the logo. The layout changes after each press, which shows that the
  // choice belongs to the card and not to one layout.
  for (const layout of ['water', 'bp', 'cards'] as const) {
    await press('Change the watermark');
    change({ layout });
    seen.push(marks());
  }
  expect(seen).toEqual([['watermark.png'], ['watermark_rings_avatar.png'], [], ['watermark.png']]);
  await show({ guest: { id: 'bob' } });
  expect([marks(), screen.queryByLabelText('Change the watermark')]).toEqual([['watermark_rings_avatar.png'], null]);
});

test.each([
  ['granted', undefined, false],
  ['unavailable', undefined, false],
  ['denied', 'granted', false],
  ['denied', 'denied', true],
  ['blocked', 'granted', false],
  ['blocked', 'blocked', true],
] as const)('adding a photo with access %s, then %s', async (held, answer, missing) => {
  const photo = { uri: 'file://a.jpg', fileName: 'a.jpg', type: 'image/jpeg' };
  jest.spyOn(permissions, 'check').mockResolvedValue(held);
  // Rows without an answer expect no prompt to matter: access that is "granted" or "unavailable"
  // goes straight to the picker. The fallback only gives the mock a value.
  jest.spyOn(permissions, 'request').mockResolvedValue(answer ?? 'unavailable');
  jest.spyOn(images, 'pickPhoto').mockResolvedValue(photo);
  const [handleImageTap, handlePhotoPermissionMissing] = [jest.fn(), jest.fn()];
  await show({ layout: 'steps_photo', handleImageTap, handlePhotoPermissionMissing });
  await press('ADD A PHOTO');
  // These are lists of calls. `[[photo]]` is one call with the photo, and `[[]]` is one call
  // without arguments, so exactly one of the two handlers runs, and only once.
  expect([handleImageTap.mock.calls, handlePhotoPermissionMissing.mock.calls]).toEqual(
    missing ? [[], [[]]] : [[[photo]], []],
  );
});

test.each<Partial<CardProps>>([
  { layout: 'steps_photo' },
  { layout: 'computer_photo' },
  { layout: 'sport_photo2', period: 'event', item: run, sportType: 'run' },
])('case %#: a photo is visible behind the stats until it is deleted', async (props) => {
  const image = { id: 'p1', processedUri: 'https://photos.example/me.jpg' };
  const isSeen = () => JSON.stringify(screen.toJSON()).includes(image.processedUri);
  await show({ ...props, image });
  expect(isSeen()).toBe(true);
  // The image is still passed here, so the flag alone has to hide it.
  change({ ...props, image, justDeletedPhoto: true });
  expect(isSeen()).toBe(false);
});

const week = { ...range, period: 'week', layout: 'week' } as const;
/**
 * Bob's time zone is text and the viewer's is a number, Eve has none, and the last entry is the
 * viewer. The test of time zones below relies on these differences.
 */
const friends: Partial<CardProps> = {
  layout: 'leaderboard',
  leaderboardLoaded: true,
  leaderboard: [
    { person: { id: 'bob', name: 'Bob', timezone: '-2' }, steps: 9000, service: 'fitbit' },
    { person: { id: 'eve', name: 'Eve' }, steps: 8000, service: 'garmin' },
    { person: viewer, steps: 0, you: true },
  ],
};
const guessed = { layout: 'sleep', sleep: { service: 'predicted', duration: 27_000 } } as const;

// biome-ignore format: a table
test.each<[Partial<CardProps>, string, string, object]>([
  [week, 'Tuesday, March\u00A05', 'Day', { date: days[1]?.moment, from: 'weekCard' }],
  [week, 'Places Map', 'CitiesMap', { start: range.date, end: range.end }],
  [{ ...range, period: 'month', layout: 'weeks_month', weeks: parseDayRange('2024-03-03', '2024-03-04') }, 'Week 2', 'Details', { period: 'week', date: range.date, end: range.end, title: 'Weekly Report' }],
  [{ ...range, period: 'month', layout: 'month' }, 'Tuesday, March\u00A05', 'Day', { date: days[1]?.moment, from: 'monthCard' }],
  [{ layout: 'goals', goals: [] }, 'Set a goal for this week', 'CreateGoal', { stage: 'type' }],
  [friends, 'Bob, 9,000 steps', 'Profile', { userId: 'bob', from: 'leaderboard' }],
  [guessed, 'Adjust times', 'EditSleep', { sleep: guessed.sleep }],
  [{ layout: 'steps1' }, 'Refresh', 'Info', { item: 'steps' }],
  [{ layout: 'computer1', computer: null, accounts: { facebook: {} } }, 'Connect RescueTime', 'Service', { service: 'rescuetime' }],
])('case %#: its button opens the right screen', async (props, button, route, params) => {
  await show(props);
  await press(button);
  // Compares dates by their JSON, because equal dates may be different objects.
  const written = (value: unknown) => JSON.parse(JSON.stringify(value));
  // The lists must have equal lengths, so a press may navigate only once. The parameters may have
  // more fields than the row names.
  expect(written(navigation.navigate.mock.calls)).toMatchObject(written([[route, params]]));
});

test.each<[Partial<CardProps>, string]>([
  [week, 'Places Map'],
  [friends, '+ Add friends'],
  [guessed, 'Save this sleep'],
  [{ layout: 'runmap', id: 'r1' }, 'VIEW'],
])('case %#: a shared picture has no button', async (props, button) => {
  await show(props);
  // Throws if the button is missing, so the check below cannot pass merely because a text was
  // misspelled.
  screen.getByText(button);
  change({ ...props, sharing: true });
  expect(screen.queryByText(button)).toBeNull();
});

test('a friend’s day is ahead or behind only if both time zones are known', async () => {
  // Bob is at -2 and the viewer at 1, which makes -3 hours: "3 hours behind". Eve's row names her
  // service instead.
  await show(friends);
  expect(screen.getAllByText(/hour|^from/).map(({ props }) => props.children)).toEqual([
    '3 hours behind',
    'from Garmin',
  ]);
  // The viewer's own row does not open a profile.
  expect(screen.queryByRole('button', { name: /Ann/ })).toBeNull();
});

test('workouts open their own card, and the totals of a map have four modes', async () => {
  const onSportPress = jest.fn();
  await show({ layout: 'runmap', id: 'r1', onSportPress });
  await press('View workout');
  change({ ...week, layout: 'running_list', onSportPress });
  fireEvent.press(screen.getByText('9:39 min/mi'));
  const yoga = { ...run, name: 'Yoga' };
  change({ ...week, layout: 'gyms_list', gyms: [yoga], onSportPress });
  fireEvent.press(screen.getByText('Yoga'));
  expect(onSportPress.mock.calls).toEqual([
    [run, 'run', 'map'],
    [run, 'run', 'list'],
    [yoga, 'gym', 'list'],
  ]);
  change({ ...week, layout: 'running_map' });
  const modes = [];
  // Reads the labels before each press. The fifth reading shows that the fourth mode is followed
  // by the first.
  for (let presses = 0; presses < 5; presses++) {
    modes.push(
      screen
        .getAllByText(/:$/)
        .map(({ props }) => props.children)
        .join(' '),
    );
    await press('Show other totals');
  }
  expect(modes).toEqual([
    'TOTAL DISTANCE:',
    'TOTAL TIME:',
    'AVERAGE PACE:',
    'TOTAL TIME: TOTAL DISTANCE: AVERAGE PACE:',
    'TOTAL DISTANCE:',
  ]);
});

// The first row has a past year, whose data is final, and the second the current year, hence the
// "yet".
test.each<[Partial<CardProps>, string]>([
  [{ period: 'year', layout: 'year', steps: { count: 10_000 } }, 'Not enough data'],
  [{ period: 'year', layout: 'year', date: now() }, 'Not enough data yet'],
  [{ layout: 'map1', visits: [] }, 'No data yet'],
])('case %#: a card without data says so', async (props, words) => {
  await show(props);
  screen.getByText(words);
});

test('a row of the year switches the layout, and a record opens its workout', async () => {
  const [onLayoutPress, onSportPress] = [jest.fn(), jest.fn()];
  // Six runs of 5 km are 30 km or 18.6 miles, shown as 19. All six are the same object, so the
  // longest run has to be `run` itself.
  const runDetails = ActivityHelpers.getActivityTotals(Array(6).fill(run));
  const year = { period: 'year', runDetails, onLayoutPress, onSportPress } as const;
  await show({ ...year, layout: 'year' });
  await press('RUNNING, Ran 19 miles');
  change({ ...year, layout: 'awards_runs' });
  await press('See Details, LONGEST RUN');
  expect([onLayoutPress.mock.calls, onSportPress.mock.calls]).toEqual([[['awards_runs']], [[run, 'run', 'annual']]]);
});
