/*
 * Exercises the analytics and info screens from outside, by opening the app against a local
 * backend and reading the text, tabs and charts that come out. A test begins with `open`, which
 * fixes the clock, restarts the backend, signs a person in and opens a route. It then presses
 * labels with `press` and looks at the result through helpers such as `shown`, `charts` or
 * `inFront`. The spies on alerts and reminders are shared by the tests, so their recorded calls
 * are cleared before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getAllScheduledNotificationsAsync } from 'expo-notifications';
import { ApiClient } from '@/core/api';
import { MoodStore } from '@/core/mood/MoodStore';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TextUtils } from '@/core/text/TextUtils';
import { parseDay } from '@/core/time';
import * as alerts from '@/platform/alert';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import { NavigationService, type RouteName } from '@/shared/navigation';
import { AuthWebView } from '@/shared/webview';
import { answerWith, refusedResponse } from '@/testing/backend';
import { findMissingStoreListeners } from '@/testing/findMissingStoreListeners';
import { askLocalBackend, eraseWrittenData, loseNetwork, restartBackend, signInAs } from '@/testing/localBackend';
import { advanceTime, holdTime, openApp } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { sampleId, sampleToken } from '../../../backend/account/samplePeople';

// Only `AuthWebView` is replaced, and the rest of the module stays real. The replacement draws
// nothing, but its element stays in the tree with its props, which is where `charts` reads the
// addresses.
jest.mock('@/shared/webview', () => ({ ...jest.requireActual('@/shared/webview'), AuthWebView: jest.fn(() => null) }));
// Nothing scrolls here, so a list would never get beyond its first rows.
jest.mock('@/shared/ui/scrolling', () => {
  const scrolling = jest.requireActual('@/shared/ui/scrolling');
  return { ...scrolling, List: (props: object) => scrolling.List({ ...props, initialNumToRender: 20 }) };
});

/**
 * Alerts are silenced and only recorded. The two spies below still call the real methods, so
 * reminders are truly scheduled and can be read back from `expo-notifications`.
 */
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const schedule = jest.spyOn(LocalNotificationsManager, 'scheduleNotification');
const cancel = jest.spyOn(LocalNotificationsManager, 'cancelNotification');
signOutAfterEach();
beforeEach(eraseWrittenData);
beforeEach(() => jest.clearAllMocks());
afterEach(() => expect(findMissingStoreListeners()).toEqual([]));

/**
 * `params` is spread after the `userId` of the person who signs in, so a test can pass another
 * `userId` to look at somebody else. The returned `userId` is still that of the person signed in.
 * `before` runs between the sign-in and the first screen: a test that cuts the network there has a
 * signed-in user whose screens get no answer.
 */
async function open(who: string, route: RouteName, params: object, before?: () => void) {
  // Months count from 0, so this is noon on November 4, 2026, a Wednesday. The dates and day names
  // expected below depend on it.
  holdTime(new Date(2026, 10, 4, 12));
  restartBackend();
  const asked = askLocalBackend();
  const userId = await signInAs(`${who}@example.com`);
  before?.();
  await openApp([route, { userId, ...params }]);
  for (const ms of [700, 0, 0, 0, 1000]) await advanceTime(ms);
  return { asked, userId };
}

async function press(label: string | RegExp, wait = 100) {
  // `getAllByLabelText` throws if nothing matches, so a missing button fails the test here. Of
  // several matches, such as one Delete per row, the first is pressed.
  const [first] = screen.getAllByLabelText(label);
  if (first) fireEvent.press(first);
  await advanceTime(wait);
}

/**
 * Joins the text pieces on the screen with `|`, so that a pattern can tell where one piece ends:
 * `days\|Design Studio` needs two neighbouring pieces. Nested elements and null are objects and
 * drop out. Line breaks become spaces because `.` in a pattern does not match them, and `.*` has
 * to reach across the screen.
 */
const shown = () =>
  screen
    .getAllByText(/./)
    .flatMap(({ props }) => props.children)
    .filter((child) => typeof child !== 'object')
    .join('|')
    .replaceAll('\n', ' ');
const selected = (role: 'tab' | 'radio') =>
  screen
    .queryAllByRole(role, role === 'tab' ? { selected: true } : { checked: true })
    .map(({ props }) => props.accessibilityLabel);
/**
 * Shortens a chart's address to its number of days and its type: one that ends in
 * `/365/?type=sleep` becomes `365 sleep`.
 */
const charts = () =>
  screen.UNSAFE_queryAllByType(AuthWebView).map(({ props }) => props.url.replace(/.*\/(\d+)\/\?.*type=/, '$1 '));
const inFront = () => NavigationService.getRootState()?.routes.at(-1);

/**
 * Starts with the tab that is open already, so a screen without tabs is covered too, then adds the
 * text of each tab in order. A pattern such as `A.*B` can therefore find A on one tab and B on a
 * later one. No tab may show a failed calculation, a missing value or the loading text once its
 * time has passed.
 */
async function everyTab(): Promise<string> {
  let texts = shown();
  for (const label of screen.queryAllByRole('tab').map(({ props }) => props.accessibilityLabel)) {
    await press(label);
    texts += shown();
  }
  expect(texts).not.toMatch(/NaN|undefined|Analyzing history/);
  return texts;
}

// A row holds the section, a pattern for a user with history and one for a new user. The lookahead
// in the empty pattern for sleep rejects `0.0 hours` and `12:00 am` after the heading, which is
// what missing nights would give if they were counted as zeros.
describe.each([
  [
    'sleep',
    /RESTED.*bpm.*Are you well rested.*averaging around 7\.3 hours/,
    /No Recent Sleep Scores!(?!.*(0\.0 hours|12:00 am)).*No nights tracked yet/,
  ],
  ['steps', /Your average day is \d/, /No steps yet/],
  ['exercise', /times in last 70 days.*LONGEST STREAK/, /Not enough data.*Days you worked out/],
  ['computer', /Top apps in last 30 days\|Design Studio/, /0 hours tracked online today/],
  ['meditation', /Meditated \d+ days in a row!.*with Oak.*Completed/, /0 recent meditations.*No meditation tracked/],
  ['mood', /Tracked \d+ days in a row!.*Social levels.*% avg/, /Streaks.*No moods/],
  ['food', /\d+% coverage.*PROTEIN.*Meal Grades/, /0 meals added/],
  ['nutritionist', /Great job logging your food!/, /Daily food photos/],
  ['weight', /lbs & \d+\.\d\d%.*% bodyfat ≈.*WEIGHT FORECAST\|\d+ lbs/, /No recent weight/],
])('the section %s', (section, full, empty) => {
  test.each([
    ['sample', full],
    ['new', empty],
  ])('renders every tab for %s', async (who, texts) => {
    await open(who, 'Analytics', { section });
    expect(await everyTab()).toMatch(texts);
  });
});

test('while the section loads, the few known days don’t count as all', async () => {
  // The callback leaves one known day in the store and then a `fetch` that never settles, so the
  // section stays in its loading state. An average at this point would rest on that single day of
  // 9000 steps.
  await open('sample', 'Analytics', { section: 'steps' }, () => {
    TarrowActions.receiveTarrowData({ userId: sampleId('maya'), steps: [{ date: '2026-11-03', steps: 9000 }] });
    globalThis.fetch = () => new Promise(() => undefined);
  });
  await press('Trends');
  expect(shown()).not.toContain('Your average day');
});

test('offline, the meals of 30 days don’t count as those of a longer period', async () => {
  await open('sample', 'Analytics', { section: 'food' });
  await press('6 months');
  for (const ms of [0, 0, 0]) await advanceTime(ms);
  // Six months are now loaded, and `FoodPeriod` accepts a period that is no longer than the
  // longest one fetched so far. That is why three months can be shown offline, while a year needs
  // a request, which fails and must hide the total.
  expect(shown()).toContain('472 meals added');
  loseNetwork();
  await press('3 months');
  expect(shown()).toContain('237 meals added');
  await press('1 year');
  await advanceTime(5000);
  expect(shown()).toContain('This could not be loaded');
  expect(shown()).not.toContain('meals added');
  await press('30 days');
  expect(shown()).toContain('77 meals added');
});

test.each(['exercise', 'sleep'])('offline, loading ends for another user’s %s, too', async (section) => {
  await open('ines', 'Analytics', { section, userId: sampleId('maya') }, loseNetwork);
  await everyTab();
});

test.each([
  ['sample', 'weight', 'Trends'],
  ['new', 'weight', 'Data'],
  ['sample', 'computer', 'Data'],
  ['new', 'food', 'Trends'],
])('for the user "%s", a link to the trends of %s opens the tab %s', async (who, section, tab) => {
  await open(who, 'Analytics', { section, tab: 'trends' });
  expect(selected('tab')).toEqual([tab]);
});

test('a year reloads the charts, the next tab is back at 30 days, and a night opens its day', async () => {
  await open('sample', 'Analytics', { section: 'sleep', tab: 'trends' });
  await press('1 year');
  expect(charts()).toEqual(['365 sleep', '365 rhr', '365 hrv']);
  await press('Grades');
  await press('Trends');
  expect(charts()).toEqual(['30 sleep', '30 rhr', '30 hrv']);
  await press('Data');
  await press(/^Sleep on Tuesday night/);
  expect(inFront()?.name).toBe('Day');
  // Comparing JSON text turns the date into its serialized value and makes the order of the keys
  // count. The night belongs to November 4, the day on which it ends.
  expect(JSON.stringify(inFront()?.params)).toBe(
    JSON.stringify({ date: parseDay('2026-11-04'), title: 'day', from: 'analytics' }),
  );
});

test('a store change that does not affect the section re-renders no block and no chart', async () => {
  const { userId } = await open('sample', 'Analytics', { section: 'weight' });
  // The spy starts after the first render, so it records just the rows that are drawn again. In
  // the same way, the chart mock is cleared once the Trends tab has drawn its charts.
  const drawsRow = jest.spyOn(TextUtils, 'serviceName');
  const change = () => act(() => void TarrowActions.receiveConfirmation({ userId, date: '2020-01-01' }));
  change();
  expect(drawsRow).not.toHaveBeenCalled();
  await press('Trends');
  jest.mocked(AuthWebView).mockClear();
  change();
  expect(AuthWebView).not.toHaveBeenCalled();
});

test.each([
  ['Analytics', { section: 'weight' }],
  ['Analytics', { section: 'meditation' }],
  ['Info', { item: 'bodyfat', page: 'data' }],
  ['Info', { item: 'meditation', page: 'data' }],
  ['Info', { item: 'sleep', page: 'data' }],
] as const)('%s %j keeps a row whose delete is lost, and drops no other on a double tap', async (route, params) => {
  await open('greta', route, params);
  await press('Edit');
  const before = shown();
  loseNetwork();
  await press('Delete', 500);
  expect(alert).toHaveBeenCalledWith(expect.stringMatching(/was not deleted$/), expect.anything());
  expect(shown()).toBe(before);
  // Answers requests again and starts a new list of them, so the lost delete from above is not
  // counted.
  const asked = askLocalBackend();
  // After the first tap, the next row takes the place of the deleted one. The second tap of a double tap must not delete
  // that row, too.
  for (const wait of [150, 500]) await press('Delete', wait);
  expect(shown()).not.toBe(before);
  expect(asked.filter((address) => address.includes('/delete/'))).toHaveLength(1);
});

test('a night that was entered by hand is there when its form closes', async () => {
  await open('new', 'Analytics', { section: 'sleep' });
  expect(shown()).toContain('No Recent Sleep Scores!');
  await press('Add');
  await press('Save');
  await press('Continue', 1000);
  expect(shown()).toContain('Sleep on Tuesday night');
});

test('reminders follow the choice, and go back to the stored one when it is refused', async () => {
  const scheduled = () => schedule.mock.calls.map(([{ identifier }]) => identifier);
  await open('sample', 'Analytics', { section: 'mood' });
  await press('3x daily');
  expect(new Set(scheduled())).toEqual(new Set(['moodReminder1', 'moodReminder2', 'moodReminder3']));
  // The expected date has no milliseconds: in UTC, `2026-11-04T13:01:01.000Z` becomes
  // `2026-11-04T13:01:01Z`. The time is still ahead of the held noon, so the reminder falls on the
  // same day.
  expect(schedule).toHaveBeenCalledWith(
    expect.objectContaining({
      repeatsDaily: true,
      date: new Date(2026, 10, 4, 13, 1, 1).toISOString().replace('.000', ''),
    }),
  );

  jest.clearAllMocks();
  answerWith({ 'data/user/create/attribute/': refusedResponse() });
  await press('Off');
  // Three cancellations and three new schedules leave the phone as it was, with the old choice
  // still selected.
  expect([cancel.mock.calls.length, scheduled().length, selected('radio')]).toEqual([3, 3, ['3x daily']]);

  jest.clearAllMocks();
  askLocalBackend();
  await press('Off');
  expect([scheduled(), selected('radio')]).toEqual([[], ['Off']]);
});

test('the permission for notifications is requested with a reminder, and the user is told if it is denied', async () => {
  await open('sample', 'Analytics', { section: 'mood' });
  await press('Mornings');
  expect(await getAllScheduledNotificationsAsync()).toMatchObject([{ identifier: 'moodReminder1' }]);
  // `Once` limits the denial to a single request. Choosing Evenings uses it up and leads to the
  // alert, while Off has nothing to schedule and must not ask, hence one request for two choices.
  const ask = jest.spyOn(notifications, 'requestPermission').mockResolvedValueOnce('denied');
  for (const choice of ['Evenings', 'Off']) await press(choice);
  expect(alert.mock.calls).toEqual([['Your reminders can’t reach you yet', expect.anything(), expect.anything()]]);
  expect(ask).toHaveBeenCalledTimes(1);
});

test('no reminder is cancelled before the choices have arrived', async () => {
  // Without an answer the stored reminder times are undefined. Reading that as a choice of Off
  // would cancel reminders the user still wants.
  await open('sample', 'Analytics', { section: 'steps' }, loseNetwork);
  expect(cancel).not.toHaveBeenCalled();
});

test('a user without access reads that the data are not shared', async () => {
  await open('caleb', 'Analytics', { section: 'computer', userId: sampleId('theo') });
  expect(shown()).toContain('Theo does not share this with you');
});

test.each(['food', 'sleep', 'exercise', 'weight', 'meditation', 'mood'])(
  'a coach finds nothing to add, edit or set in a client’s %s',
  async (section) => {
    const { asked } = await open('ines', 'Analytics', { section, userId: sampleId('maya') });
    const texts = await everyTab();
    expect(texts).toContain(`Viewing ${section} for Maya`);
    expect(texts).not.toMatch(/\|Edit\||Food Camera|Set a (meditation )?reminder|Track a meditation|Measure your mood/);
    expect(screen.queryByLabelText('Add')).toBeNull();
    expect(asked.filter((address) => address.includes('/mood/'))).toEqual([]);
    // Looking at a client must not load moods into the store or cancel reminders that the coach
    // has set on this phone.
    expect([MoodStore.getMoodFetched(), cancel.mock.calls]).toEqual([false, []]);
  },
);

test.each([
  ['ines', 'the chosen coach too', 1],
  ['nuria', 'no coach', 0],
])('a nutritionist (%s) who is %s fetches a client’s weights %d times', async (who, _, times) => {
  const { asked } = await open(who, 'Analytics', { section: 'weight', userId: sampleId('maya') });
  expect(asked.filter((address) => address.includes('/weights/'))).toHaveLength(times);
});

test('a nutritionist can open the client’s last meal that waits for its analysis', async () => {
  const userId = sampleId('maya');
  await open('nuria', 'Analytics', { section: 'nutritionist', userId });
  await press('Open lunch on Sunday, November 1');
  expect(inFront()).toMatchObject({ name: 'Meal', params: { userId, dateString: '2026-11-01', meal: 'lunch' } });
});

test('an invalid id shows a single alert, however often the stores change', async () => {
  // `constructor` is a key that plain objects inherit, so a lookup by section name in an object
  // would find a function instead of nothing. The info screen gets the same name as an item
  // further down.
  await open('sample', 'Analytics', { section: 'constructor', userId: 'nobody' });
  act(() => void TarrowActions.receiveConfirmation({ userId: 'nobody', date: '2020-01-01' }));
  expect(alert.mock.calls).toEqual([['Invalid user ID', 'nobody']]);
});

test.each([
  ['steps', /[\d,]+ steps\|Synced.*Latest Steps from/, 3],
  ['weight', /\d\.\d\slbs.*Your Latest Weight Data.*Withings/, 3],
  ['bodyfat', /\d% bodyfat/, 3],
  ['sleep', /Slept.*InBed.*DADEZ OV/, 3],
  ['meditation', /recently\|\d+ sessions.*MANUAL ENTRY/, 3],
  ['computer', /RescueTime\|CONNECTED/, 3],
  ['rhr', /No recent resting heart rate/, 2],
  ['heart', /Wear Apple Watch/, 1],
  ['music', /Frequently Asked.*Some examples/, 0],
  ['calories', /No recent calories tracked!/, 0],
  ['constructor', /Constructor.*SOURCES/, 3],
])('the info screen of %s renders all its tabs', async (item, texts, graphs) => {
  await open('sample', 'Info', { item });
  expect(charts()).toHaveLength(graphs);
  expect(await everyTab()).toMatch(texts);
});

test.each(['locations', 'hrv', 'run', 'bike', 'gym', 'weather', 'dna', 'glucose'])(
  '%s has a header and a setup',
  async (item) => {
    await open('sample', 'Info', { item });
    TarrowActionCreators.fetchTarrowDateRangeData(sampleId('maya'), '2026-10-05', '2026-11-04', true);
    // The response with a month of data is parsed in steps.
    for (const ms of [0, 0, 0, 0]) await advanceTime(ms);
    expect(await everyTab()).toContain('SOURCES');
  },
);

test.each([
  ['steps', 'Trends'],
  ['exercise', undefined],
  ['meditation', undefined],
])('a day of %s opens that day', async (section, tab) => {
  await open('sample', 'Analytics', { section });
  if (tab) await press(tab);
  await press('Monday, November 2');
  expect(JSON.stringify(inFront()?.params)).toContain(JSON.stringify(parseDay('2026-11-02')));
});

test.each([
  ['sample', 'sleep', ['Coach', 'Sleep'], 'Chapter', { chapter: 'sleep' }],
  ['sample', 'food', ['Coach', 'Walk after eating'], 'LabsHabit', { habitId: 'd495188a-4935-11eb-973a-062b83cbeec1' }],
  ['sample', 'exercise', ['Running'], 'Analytics', { subsection: 'Running' }],
  ['sample', 'mood', ['Measure your mood right now'], 'MoodAdd', {}],
  ['sample', 'meditation', ['Track a meditation'], 'ItemAdd', { type: 'meditation' }],
  ['new', 'computer', ['Connect RescueTime Integration'], 'Service', { service: 'rescuetime' }],
])('%s in the section %s can press %j to open %s %j', async (who, section, labels, name, params) => {
  await open(who, 'Analytics', { section });
  for (const label of labels) await press(label);
  // `toMatchObject` allows further params. The labels before the last one only lead to the place
  // where the last can be pressed.
  expect(inFront()).toMatchObject({ name, params });
});

test('the info screen knows the weather although no day has been opened', async () => {
  await open('sample', 'Info', { item: 'weather' });
  expect(shown()).toMatch(/\d[°º]/);
});

test('the list of steps says so if a day has none', async () => {
  await open('kira', 'Info', { item: 'steps', page: 'data' });
  expect(screen.getAllByText(/^0 steps/)).not.toEqual([]);
});

test('without data the info screen offers only its setup', async () => {
  await open('new', 'Info', { item: 'weight', page: 'trends', empty: true });
  expect(screen.getAllByRole('tab')).toHaveLength(1);
  await press('Log your weight now');
  expect(inFront()).toMatchObject({ name: 'ItemAdd', params: { from: 'info', type: 'weight' } });
});

test('a nutritionist reads that a weight is not shared, although the app first finds out whether she is the coach', async () => {
  // Posts with Maya's own token while `ines` stays signed in, so the setting is Maya's. `open`
  // does not wait for the answer, but the request goes out before the app opens and sends its own.
  const hideWeight = () => {
    const headers = { 'X-Vantor-Token-Id': sampleToken('maya') };
    const body = JSON.stringify({ configuration: { hide_weight: true } });
    fetch(ApiClient.uri('account/vault'), { method: 'POST', headers, body });
  };
  await open('ines', 'Analytics', { section: 'weight', userId: sampleId('maya') }, hideWeight);
  expect(await everyTab()).toContain('Maya does not share this with you');
});
