/*
 * Runs the whole day screen on a fake clock against a local back end, and checks what a user would
 * see, press and be alerted to. Most tests call `open`, which signs in, empties the list of
 * requests and renders. They then call `wait`, which moves the clock in small steps and lets
 * requests settle between them, and query the screen by role and label. The tests share the
 * `alert` mock, the signed-in user and `globalThis.fetch`, which some of them replace to make
 * requests fail or hang, so the order of sign-in, replacement and waiting matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { type DateTime, now, parseDay } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { alert } from '@/platform/alert';
import { appState } from '@/platform/appState';
import { push } from '@/platform/push';
import type { RouteParams } from '@/shared/navigation';
import { answerWith, signIn } from '@/testing/backend';
import { askLocalBackend, fullAndShortDay, requestsSettled, signInAs } from '@/testing/localBackend';
import { simulateTallLists } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import DayScreen from './DayScreen';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
/**
 * Reads the mock at the time of the call, so it lists the titles of the alerts raised so far in
 * the current test, oldest first.
 */
const alerts = () => jest.mocked(alert).mock.calls.map(([title]) => title);

const today = now().startOf('day');
const { full, short } = fullAndShortDay(today.dayKey());
const dayOf = (key: string) => parseDay(key) as DateTime;
const MAYA = 'sample@example.com';

beforeEach(() => {
  // The clock stands still unless a test moves it. These three functions stay real, so that
  // awaited work can still finish in between.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  jest.mocked(alert).mockClear();
});
afterEach(async () => {
  // Logs out while the timers are still fake, so that nothing this schedules lands on the real
  // clock and runs into the next test.
  await act(async () => Credentials.logout());
  jest.useRealTimers();
});

/**
 * Advances in slices of at most 100 ms, so `wait(250)` makes steps of 100, 100 and 50. Requests
 * settle after each slice, so a timer that is set by a response can still fire in a later slice of
 * the same call. `look` runs after each slice and can catch a state that is gone by the end.
 */
async function wait(ms: number, look = () => {}) {
  for (let passed = 0; passed < ms; passed += 100) {
    await act(async () => {
      jest.advanceTimersByTime(Math.min(100, ms - passed));
      await requestsSettled();
    });
    look();
  }
}

/** Renders the screen. Returns its navigation and the URLs that it requests. */
async function open(email: string, params: RouteParams['Day']) {
  const asked = askLocalBackend();
  await signInAs(email);
  // Drops the requests of the sign-in. The array is emptied in place, because a new one would no
  // longer be the one that later requests are added to.
  asked.length = 0;
  const { navigation, ...props } = screenProps();
  render(<DayScreen {...props} navigation={navigation} {...params} />);
  return { ...navigation, asked };
}
const press = (role: 'button' | 'tab', name: string | RegExp) => fireEvent.press(screen.getByRole(role, { name }));

test('without its main data, a day does not say that the user has not meditated', async () => {
  const opening = open(MAYA, { date: dayOf(full) });
  // `open` has run up to its first `await` by now, so `askLocalBackend` has already been called.
  // The wrapper below is therefore in place before the screen renders.
  const ask = globalThis.fetch;
  globalThis.fetch = async (url, request) => {
    if (/tarrow/.test(String(url))) throw new TypeError('fetch failed');
    return ask(url, request);
  };
  await opening;
  await wait(5000);
  simulateTallLists();
  await wait(2000);
  // The sleep button proves that the report was drawn, so the missing text on the next line can't
  // come from an empty screen.
  expect(screen.getAllByRole('button', { name: /^SLEEP/ })).not.toHaveLength(0);
  expect(screen.queryByText('No meditation')).toBeNull();
});

test('the viewer’s own day shows all its data, and its parts open other screens', async () => {
  // The screen accepts any time of the day as its `date`, not only midnight.
  const { navigate, goBack } = await open(MAYA, { date: dayOf(full).add(15, 'hours') });
  await wait(3000);
  press('button', /^SLEEP, [678]\.\d hours/);
  const [opened, details] = navigate.mock.lastCall ?? [];
  expect(opened).toBe('Details');
  // Compared as text, because two `DateTime` objects of the same moment aren't identical. The
  // screen was opened with 15:00, yet Details gets the start of the day.
  expect(`${(details as RouteParams['Details']).date}`).toBe(`${dayOf(full)}`);
  simulateTallLists();
  await wait(2000);
  // Each row has the button's name, the route it opens and the params that matter.
  // `objectContaining` lets a route get further params.
  for (const [part, route, params] of [
    [/^Lentil soup/, 'Meal', { meal: 'lunch' }],
    ['Glucose', 'Details', { layout: 'glucose' }],
    [/^Ran \d/, 'Details', { section: 'sport', sportType: 'run' }],
    [/^Goal for steps/, 'Goal', { goalId: expect.any(String) }],
  ] as const) {
    press('button', part);
    expect(navigate).toHaveBeenLastCalledWith(route, expect.objectContaining(params));
  }
  for (const [tab, shown] of [
    ['Places, 1 missing', 'Unidentified Place'],
    ['Mind', 'What’s on your mind?'],
    ['Habits', 'Morning Sunshine'],
    ['Food', /^Ate/],
  ] as const) {
    press('tab', tab);
    expect(screen.getAllByText(shown)).not.toHaveLength(0);
  }
  press('button', 'Close');
  // `goBack` is a mock and removes nothing, so the tab bar disappears through the screen's own
  // reaction to the press.
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('tablist')).toBeNull();
});

test.each(['under the user’s eyes', 'while the app is in the background'])(
  'a day left open is no longer today once midnight passes %s',
  async (how) => {
    // The spy still calls the real `listen` and records the callbacks, so that the test can
    // announce the return to the foreground itself.
    const listen = jest.spyOn(appState, 'listen');
    await open('new@example.com', { date: today });
    await wait(1000);
    screen.getByText('TODAY');
    const midnight = today.add(1, 'day');
    await act(async () => {
      // Fires the timers on the way to midnight. Opened at 18:00, for example, the screen is moved
      // on by about six hours. The other branch sets the clock to 08:00 without firing a timer, so
      // only the `active` event can tell the screen about the new day.
      if (how.startsWith('under')) jest.advanceTimersByTime(midnight.valueOf() - Date.now());
      else {
        // Timers don't run in the background.
        jest.setSystemTime(midnight.add(8, 'hours').valueOf());
        for (const [tell] of listen.mock.calls) tell('active');
      }
      await requestsSettled();
    });
    screen.getByText('YESTERDAY');
    // The day shown is yesterday now, so there is a next day to go to and no alert may appear.
    press('button', 'Next day');
    expect(alerts()).not.toContain('Already on the latest day');
  },
);

test('the report stays mounted behind the other tabs, so that its charts need not load again', async () => {
  await open(MAYA, { date: dayOf(full) });
  await wait(3000);
  const sleep = () => screen.queryByRole('button', { name: /^SLEEP, / });
  const drawn = sleep();
  expect(drawn).not.toBeNull();
  press('tab', 'Mind');
  expect(sleep()).toBeNull();
  press('tab', 'Report');
  // The very same element shows that the report was only hidden. A report that was mounted again
  // would have a new one.
  expect(sleep() === drawn).toBe(true);
});

// In the last row `toPlaces` wins over `tab`.
test.each([
  [{}, 'Report'],
  [{ tab: 'journal' }, 'Mind'],
  [{ tab: 'journal', toPlaces: true }, 'Places, 1 missing'],
])('opened with %j, the day shows %s', async (params, selected) => {
  await open(MAYA, { date: dayOf(full), ...params });
  await wait(1000);
  expect(screen.getByRole('tab', { selected: true }).props.accessibilityLabel).toBe(selected);
});

test.each([
  ['with their user record', { username: 'theo', firstName: 'Theo', name: 'Theo Marchetti' }],
  ['only with their id', {}],
])('another user’s day, opened %s, is read-only', async (_, record) => {
  askLocalBackend();
  // Signs in as the other user only to learn their id. `open` then signs in the viewer and starts
  // a new list of requests.
  const id = await signInAs('theo');
  const { asked } = await open(MAYA, { date: dayOf(full), guest: { id, ...record } });
  await wait(3000);
  screen.getByText('Theo Marchetti');
  screen.getByText(/^Theo walked/);
  // The sleep card is there with its label but without the button role, because it can't be opened
  // on another user's day.
  screen.getByLabelText(/^SLEEP/);
  expect(screen.queryByRole('button', { name: /^SLEEP/ })).toBeNull();
  expect(asked.filter((address) => /mood|goals|songs|create/.test(address))).toEqual([]);
  press('tab', 'Mind');
  screen.getByText('Theo does not share this with you');
  expect(alerts()).toEqual([]);
});

test('a nutritionist sees only the report of a client’s day', async () => {
  await open('ines', { date: dayOf(full), guest: { id: '1' } });
  await wait(5000);
  // The report remains, here with its error text, while the tab bar is left out for a nutritionist
  // who views a guest.
  screen.getByText('This could not be loaded');
  expect(screen.queryByRole('tablist')).toBeNull();
});

test.each([
  ['is empty', () => {}],
  [
    'never loads',
    () => {
      globalThis.fetch = () => new Promise(() => {});
    },
  ],
])('a day that %s can be reloaded', async (_, prepare) => {
  await open('new@example.com', { date: today.subtract(3, 'days') });
  prepare();
  // The message may not show after 4.4 seconds but has to after 4.6, whether the day is empty or
  // still loading.
  await wait(4400);
  expect(screen.queryByText(/^No data found/)).toBeNull();
  await wait(200);
  screen.getByText(`No data found on ${today.subtract(3, 'days').format('MMMM D')}`);
  // Makes the back end answer again after the case in which `fetch` hangs, and counts from zero.
  // Two quick presses may send only one request for the day.
  const requests = askLocalBackend();
  press('button', 'Reload');
  press('button', 'Reload');
  await wait(3000);
  expect(requests.filter((address) => address.includes('/date/'))).toHaveLength(1);
});

// Marking stops between two and three days ago.
test.each([
  [0, 1],
  [2, 1],
  [3, 0],
])('a report of %d days ago is marked as read %d times', async (ago, times) => {
  const { asked } = await open('new@example.com', { date: today.subtract(ago, 'days') });
  await wait(1300);
  expect(asked.filter((address) => address.includes('create/attribute'))).toHaveLength(times);
});

test('notifications are offered, and accepting them registers the device', async () => {
  await open(MAYA, { date: today });
  await wait(700);
  const [question, , buttons] = jest.mocked(alert).mock.lastCall ?? [];
  expect(question).toBe('Get a reminder when your next report is ready?');
  // The mocked alert shows no dialog, so the test calls the button's callback itself.
  await act(async () => buttons?.find(({ text }) => text === 'Allow')?.onPress?.());
  expect(push.getChannel()).toBeTruthy();
});

test('a detected night is saved once, and can be saved again if the back end refuses it', async () => {
  await open(MAYA, { date: dayOf(short) });
  await wait(3000);
  const backend = globalThis.fetch;
  // The response has HTTP status 200, and the refusal is only in its body. A check of the HTTP
  // status alone would take this for a success.
  const refuse = jest.fn(async () => new Response('{"status":"not-ok","error":"Full"}'));
  globalThis.fetch = async (address, request) =>
    String(address).includes('create/sleep') ? refuse() : backend(address, request);

  press('button', 'Save');
  screen.getByRole('button', { name: 'Saving...' });
  // After 9.5 seconds the button reads "Save" again, but a press still sends nothing. After
  // another 600 ms, about 10.1 seconds from the first press, it saves again.
  await wait(9500);
  press('button', 'Save');
  screen.getByRole('button', { name: 'Save' });
  expect(refuse).toHaveBeenCalledTimes(1);

  await wait(600);
  globalThis.fetch = backend;
  press('button', 'Save');
  await wait(1000);
  // Only the last two alerts count, since others may have come before them.
  expect(alerts().slice(-2)).toEqual(['Error saving sleep', 'Sleep saved successfully!']);
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
});

test('a screen that closes at once sends no request and leaves no timer', async () => {
  const { asked } = await open(MAYA, { date: today });
  // Leaves the screen 80 ms after rendering, before its first request. The later wait would reveal
  // a request that was merely postponed.
  await act(async () => jest.advanceTimersByTime(80));
  screen.unmount();
  expect(jest.getTimerCount()).toBe(0);
  await wait(5000);
  expect(asked).toEqual([]);
});

/** Replaces the screen as the navigator does. */
function Stack({ first }: { first: RouteParams['Day'] }) {
  const [{ key, params }, setEntry] = useState({ key: 0, params: first });
  const [props] = useState(screenProps);
  // Set again on each render, so that it counts up from the current key. The new key mounts a new
  // `DayScreen`, while the navigation object stays the same.
  props.navigation.replace.mockImplementation((_, next) =>
    setEntry({ key: key + 1, params: next as RouteParams['Day'] }),
  );
  return <DayScreen key={key} {...props} {...params} />;
}

test('switching through twenty days never shows the data of another day', async () => {
  const days = Array.from({ length: 21 }, (_, ago) => today.subtract(ago, 'days'));
  const { id } = signIn();
  // Each day gets its own step count, so that a text reveals which day its data belongs to: seven
  // days ago has 5007 steps, today 5000.
  answerWith(
    Object.fromEntries(
      days.map((day, ago) => [
        `data/user/${id}/date/${day.dayKey()}/tarrow/`,
        { status: 'ok', step_count: [{ date: day.dayKey(), steps: 5000 + ago, service: 'healthkit' }] },
      ]),
    ),
  );
  render(<Stack first={{ date: today }} />);
  // Returns a check for `wait`. The weekday has to be that of the expected day, and a step count
  // may be absent but not another day's: 7 requires "5,007", 12 requires "5,012".
  const look = (ago: number) => () => {
    screen.getByText(days[ago]?.format('dddd') ?? '');
    for (const { props } of screen.queryAllByText(/walked/))
      expect(props.children).toContain(`5,0${ago < 10 ? 0 : ''}${ago}`);
  };
  await wait(500, look(0));
  for (const ago of [...days.keys()].slice(1)) {
    press('button', 'Previous day');
    // The old day is still shown 100 ms after the press, and the new one from the next slice on.
    await wait(100, look(ago - 1));
    await wait(500, look(ago));
    expect(screen.queryAllByText(/walked/)).toHaveLength(1);
  }
  // Goes back from 19 days ago to today, so that days which were already loaded are checked as
  // well.
  for (const ago of [...days.keys()].slice(0, -1).reverse()) {
    press('button', 'Next day');
    await wait(100, look(ago + 1));
    await wait(500, look(ago));
  }
  press('button', 'Next day');
  expect(alerts()).toContain('Already on the latest day');
  screen.unmount();
  expect(jest.getTimerCount()).toBe(0);
});
