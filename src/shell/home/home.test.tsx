/*
 * Drives the home screen through the whole app: openHome sets the back end's answers, signs a user
 * in, opens Home and lets the first 100 ms pass. The tests then press tabs, open and leave
 * screens, or send the app to the background, and check the tab names, the navigation stack and
 * the requested paths. The tab contents are mocks that put their latest props into mockTabs,
 * through which a test calls the home screen as a tab would. The clock is held, so delayed work
 * runs only when a test advances it, and device storage and spies must be prepared before
 * openHome.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { getAllScheduledNotificationsAsync } from 'expo-notifications';
import { ApiClient } from '@/core/api';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import { AppBadges } from '@/platform/badge';
import { deviceStore } from '@/platform/deviceStore';
import { usePreventReload } from '@/platform/frame/preventReload';
import { LocalNotificationsManager, notifications } from '@/platform/notifications';
import type { HomeTab, HomeTabProps } from '@/shared/home';
import * as tabBarScore from '@/shared/home/scoreText';
import { useDraft } from '@/shared/hooks/useDraft';
import { NavigationService } from '@/shared/navigation';
import { type Answers, answerWith, offline, signIn } from '@/testing/backend';
import { loseNetwork } from '@/testing/localBackend';
import { advanceTime, holdTime, openApp, setAppState, stackOf } from '@/testing/openApp';

/**
 * Jest moves the jest.mock calls above the imports and lets their factories use only outside
 * variables whose names begin with "mock". A tab has no entry until it has rendered, and each
 * render replaces its entry.
 */
const mockTabs: { [T in HomeTab]?: HomeTabProps } = {};
const mockScrollToTop = jest.fn();

jest.mock('./tabs', () => {
  const tabOf = (tab: HomeTab) => async () => ({
    default: (props: HomeTabProps) => {
      mockTabs[tab] = props;
      // All mocked tabs hand over the same function, so its call count tells that a tab was
      // scrolled, but not which one.
      props.onRef({ scrollToTop: mockScrollToTop });
      return null;
    },
  });
  return { tabs: { academy: tabOf('academy'), reports: tabOf('reports'), food: tabOf('food') } };
});
jest.mock('../routes', () => {
  const { homeRoutes } = jest.requireActual('./routes');
  const { resumeRoutes } = jest.requireActual('../resume/routes');
  const blank = { screen: async () => ({ default: () => null }) };
  // Blank screens let Day and Content appear in the stack without their data or requests. The home
  // and resume routes stay real because their behavior is under test.
  return { routes: { ...homeRoutes, ...resumeRoutes, Start: blank, Day: blank, Content: blank } };
});

const user = { id: 'me', username: 'ann', verified: true, timezone: -5 };
const FEED = 'ann/ai/feed/latest/';

beforeEach(() => holdTime());
afterEach(async () => {
  // Signing out comes first, so that whatever it sets off still runs on the held clock.
  await act(async () => Credentials.logout());
  jest.useRealTimers();
});

/** Resolves to a function that returns the paths requested since its last call. */
async function openHome(more: User = {}, answers: Answers = {}): Promise<() => string[]> {
  // The extra fields go into the account answer as well as the signed-in user. Otherwise the first
  // account response would overwrite them. A test's own answers come last and can replace even the
  // account.
  const asked = answerWith({ 'account/': { status: 'ok', user: { ...user, ...more } }, ...answers });
  await act(async () => void signIn({ ...user, ...more }));
  await openApp(['Home']);
  await advanceTime(100);
  // Because splice empties the recorded list in place, a bare asked() serves to discard the
  // requests made so far.
  return () => asked.splice(0).map(({ path }) => path);
}
const press = (tab: string) => act(async () => fireEvent.press(screen.getByRole('tab', { name: tab })));
/**
 * This runs the real navigateFrom, which waits 24 ms before it navigates. A test must advance the
 * clock before it looks at the stack.
 */
const open = (tab: HomeTab, title: string) => act(async () => mockTabs[tab]?.navigate('Day', { date: now(), title }));
const goBack = () => act(async () => void NavigationService.goBack());

// Stored names are not the visible labels: "life" opens Reports. "constructor" is a property that
// every plain object inherits, so a careless lookup would accept it as a tab; it has to count as
// unknown and lead to Life.
test.each([
  ['life', [], 30, 'Reports'],
  [undefined, [], 6, 'Life'],
  [undefined, ['hscore'], 6, 'Health'],
  ['health', [], 6, 'Health'],
  ['food', ['hscore'], 30, 'Food'],
  ['constructor', [], 30, 'Life'],
])('on iOS, the landing tab %s, the tags %j and %d days of membership open %s', async (stored, tags, days, tab) => {
  if (stored) await deviceStore.set('landingTab', stored);
  await openHome({ tags, createdTime: now().subtract(days, 'days') });
  expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName(tab);
});

test('a hidden tab is not opened at the start, and is left when the user hides it', async () => {
  await deviceStore.set('landingTab', 'health');
  await deviceStore.set('hideScore', 'true');
  await openHome({ tags: ['hscore'], createdTime: now().subtract(30, 'days') });
  const selected = () => screen.getByRole('tab', { selected: true });
  expect(selected()).toHaveAccessibleName('Reports');
  await press('Food');
  expect(selected()).toHaveAccessibleName('Food');
  // The value "off" makes foodOff true in the home data while Food is the selected tab, so the
  // screen has to move to another one.
  const attributes = [{ slug: 'food_tracking_strategy', value: 'off', createdTime: now() }];
  await act(async () => UserActions.receiveAttributes({ userId: 'me', attributes }));
  expect(selected()).toHaveAccessibleName('Reports');
});

// The pairs 179/180 and 359/360 pin the limits from both sides: three minutes for Home alone, six
// with Day on top. With Content on top, even 9000 seconds leave the stack alone.
test.each([
  [179, undefined, ['Home']],
  [180, undefined, ['Backgrounded']],
  [359, 'Day', ['Home', 'Day']],
  [360, 'Day', ['Backgrounded']],
  [9000, 'Content', ['Home', 'Content']],
] as const)('on iOS, the stack after %d seconds in the background with %s open', async (seconds, above, stack) => {
  await openHome();
  // Calling NavigationService directly skips navigateFrom, and with it the 24 ms delay and the
  // change of `mounted`.
  if (above === 'Day') await act(async () => NavigationService.navigate('Day', { date: now() }));
  if (above === 'Content') await act(async () => NavigationService.navigate('Content'));
  await setAppState('background');
  await advanceTime(seconds * 1000);
  // The reset is not complete at the limit itself and needs this short extra time. The 179-second
  // case still ends below its limit, at 179.15 seconds.
  await advanceTime(150);
  expect(stackOf()).toEqual(stack);
});

test.each([
  ['a photo that is not stored', () => renderHook(() => usePreventReload(true))],
  [
    'a message that is not sent',
    () => {
      const message = renderHook(() => useDraft());
      act(() => message.result.current[1]('Dear coach'));
      return message;
    },
  ],
])('on iOS, a long time in the background resets the app only once it no longer shows %s', async (_, begin) => {
  await openHome();
  const { unmount } = begin();
  // Each round stays away for 240 seconds, beyond the 180-second limit for Home alone. The first
  // must keep Home because of the unsaved work. The unmount at its end removes that work, so the
  // second must reset.
  for (const stack of ['Home', 'Backgrounded']) {
    await setAppState('background');
    await advanceTime(240_000);
    await advanceTime(150);
    expect(stackOf()).toEqual([stack]);
    await setAppState('active');
    unmount();
  }
});

test('on iOS, an app that resumes just as its reset begins is reset completely', async () => {
  await openHome();
  await setAppState('background');
  await advanceTime(180_000);
  await setAppState('active');
  expect(stackOf()).toEqual(['Home']);
  // The stack reads "Home" before and after the reset, so names can't show it. Each new route gets
  // its own key, and a changed key proves that the old screen was replaced.
  const before = NavigationService.getRootState()?.routes[0]?.key;
  await advanceTime(150);
  await advanceTime(0);
  expect(stackOf()).toEqual(['Home']);
  expect(NavigationService.getRootState()?.routes[0]?.key).not.toBe(before);
});

test('on iOS, the home screen updates again after the app was in the background with a screen on top', async () => {
  await openHome();
  await advanceTime(30_000);
  await open('reports', 'a day');
  await setAppState('background');
  // One minute is below the reset limit, so the same home screen has to survive and recover.
  await advanceTime(60_000);
  await setAppState('active');
  await advanceTime(1000);
  await goBack();
  // The prop is true only if the screen has focus and `mounted` is true again, after navigateFrom
  // had set it to false.
  expect(mockTabs.reports?.isFocused).toBe(true);
});

test('a double tap opens one screen, and going back fetches the feed', async () => {
  const asked = await openHome();
  await advanceTime(30_000);
  asked();
  await open('reports', 'first');
  // No time has passed since the first press, so `mounted` is false and the elapsed time is below
  // SAME_PRESS. navigateFrom returns early, and the title stays "first".
  await open('reports', 'second');
  await advanceTime(100);
  expect(NavigationService.getRootState()?.routes.at(-1)?.params).toMatchObject({ title: 'first', light: true });
  expect(mockTabs.reports?.isFocused).toBe(false);
  await goBack();
  await advanceTime(500);
  expect(asked()).toEqual([FEED]);
  // Only about 600 ms have passed since the first press, far less than the 10,000 of SAME_PRESS.
  // This press therefore works only if going back has made `mounted` true.
  await open('reports', 'third');
  await advanceTime(100);
  expect(stackOf()).toEqual(['Home', 'Day']);
});

test('going back to the home screen fetches the health score only after a write', async () => {
  const SCORE = 'ann/ai/latest/healthscore/';
  const answers = { 'note/': {}, [SCORE]: { status: 'ok', score: { total_score: 82 } } };
  const asked = await openHome({ tags: ['hscore'] }, answers);
  const comeBack = async (write?: () => Promise<unknown>) => {
    await open('reports', 'day');
    await advanceTime(1000);
    // Discards what opening the screen requested, so that the result covers only the write and the
    // return.
    asked();
    await act(async () => void write?.());
    await goBack();
    await advanceTime(1000);
    return asked().includes(SCORE);
  };
  // The array's elements are awaited from left to right, so the visit without a write is over
  // before the one with a write begins.
  expect([await comeBack(), await comeBack(() => ApiClient.postJson('note'))]).toEqual([false, true]);
  expect(screen.getByRole('tab', { name: 'Health, score 82' })).toBeTruthy();
});

test('when a new day begins, the open app fetches what a fresh start fetches', async () => {
  const asked = await openHome();
  await advanceTime(30_000);
  asked();
  // The end of the day is its last millisecond, so one more reaches the next day. At 23:59:59.000
  // this advances by 999 + 1 = 1000 ms.
  await advanceTime(now().endOf('day').valueOf() + 1 - Date.now());
  await advanceTime(500);
  await advanceTime(500);
  expect(asked()).toEqual(expect.arrayContaining(['account/', 'account/friends/requests/', FEED]));
});

test('a screen that failed to open does not block the next one', async () => {
  await openHome();
  // Friends is not in the mocked route table, so Home stays the current route and navigateFrom
  // sets `mounted` back to true. Without that, the next press, 100 ms later, would be dropped as a
  // double tap.
  await act(async () => mockTabs.reports?.navigate('Friends'));
  await advanceTime(100);
  await open('reports', 'next');
  await advanceTime(100);
  expect(stackOf()).toEqual(['Home', 'Day']);
});

test('the tab bar has the right color scheme from its first render, and re-renders only if its own data change', async () => {
  const draws = jest.spyOn(tabBarScore, 'scoreText');
  await openHome();
  // Looks at the very first call, because a wrong scheme that is corrected later would show only
  // there.
  expect(draws.mock.calls[0]).toEqual([expect.objectContaining({ light: true })]);
  draws.mockClear();
  await act(async () => UserActions.receiveTags(['places']));
  // Proves that the new tags reached the tabs. Without this check, the next one would also pass if
  // nothing had rendered at all.
  expect(mockTabs.reports?.viewer.tags).toEqual(['places']);
  expect(draws).not.toHaveBeenCalled();
});

test('a tab stays mounted behind the others, and pressing it again scrolls to its top', async () => {
  await openHome();
  await press('Food');
  // The cast is needed because handleDimTabs belongs to the food tab's special props, not to the
  // common HomeTabProps.
  await act(async () => (mockTabs.food as unknown as { handleDimTabs: () => void }).handleDimTabs());
  expect(mockTabs.food?.showing).toBe(true);
  await press('Food');
  expect(mockScrollToTop).toHaveBeenCalledTimes(1);
  await press('Reports');
  // The mock records props only when it renders, so a false value here means that the tab was
  // rendered again, not removed.
  expect(mockTabs.food?.showing).toBe(false);
});

test('offline, the home screen says so and keeps its data, and fetches everything once the network is back', async () => {
  await openHome();
  answerWith({ 'account/': offline, [FEED]: offline });
  await advanceTime(30_000);
  expect(screen.getByRole('button', { name: 'Try again' })).toBeTruthy();
  expect(screen.getAllByRole('tab')).toHaveLength(5);

  const asked = answerWith({ 'account/': { status: 'ok', user } });
  await advanceTime(15_000);
  await advanceTime(500);
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
  expect(asked.map(({ path }) => path)).toEqual(expect.arrayContaining(['account/', FEED, 'data/user/me/insights/']));
});

test('the app also reconnects while a screen covers the home screen, which then fetches what it missed', async () => {
  await openHome();
  await open('reports', '');
  answerWith({ 'account/': offline, 'day/': offline });
  // One failed request is enough to put the app offline. The catch keeps the expected rejection
  // from failing the test.
  await act(async () => void (await ApiClient.getJson('day').catch(() => undefined)));
  // The account still can't be reached, so an attempt to reconnect in this time must leave the app
  // offline.
  await advanceTime(15_000);
  expect(UserStore.isOffline()).toBe(true);

  const asked = answerWith({ 'account/': { status: 'ok', user } });
  await advanceTime(15_000);
  expect(UserStore.isOffline()).toBe(false);
  await goBack();
  await advanceTime(700);
  expect(asked.map(({ path }) => path)).toEqual(expect.arrayContaining([FEED, 'data/user/me/insights/']));
});

test('requests that failed at the start are repeated as soon as any other request succeeds', async () => {
  await openHome();
  loseNetwork();
  await advanceTime(5000);
  const asked = answerWith({ 'account/': { status: 'ok', user } });
  UserActionCreators.fetchViewer(true);
  // These steps add up to 800 ms, much less than the 15 seconds that the reconnection tests allow,
  // so the repeats must follow from the successful account request.
  for (const moment of [0, 400, 400]) await advanceTime(moment);
  const expected = [FEED, 'account/friends/requests/', 'company/get/', 'data/user/me/insights/'];
  expect(asked.map(({ path }) => path)).toEqual(expect.arrayContaining(expected));
});

test("the app icon's badge counts new items, and an empty badge is cleared only once", async () => {
  const set = jest.spyOn(AppBadges, 'setBadgeNumberValue');
  const clear = jest.spyOn(AppBadges, 'clearBadges');
  await openHome({}, { 'account/friends/requests/': { friend_requests: [{ id: 'a', name: 'Bo' }] } });
  expect(clear).toHaveBeenCalledTimes(1);
  await advanceTime(5000);
  // One friend request, no challenges and no company requests give a multiplayerCount of 1 + 0 + 0
  // = 1.
  expect(set).toHaveBeenLastCalledWith(1, expect.any(Function));
});

// checkTimezone parses the stored value as text, so "-5" and -5 both equal the device's -5 and
// nothing is sent. "0" parses to 0, which differs.
test.each([
  ['-5', false],
  [-5, false],
  ['0', true],
  ['', true],
])('five hours west of UTC, with %j as the stored time zone: the new one is sent: %s', async (timezone, told) => {
  // Where clocks change in summer, the offset is not the same all year. A fixed day in January
  // keeps it at -5.
  jest.setSystemTime(new Date(2026, 0, 15));
  const asked = await openHome({ timezone });
  await advanceTime(12_000);
  expect(asked().includes('account/timezone/')).toBe(told);
});

test('everything that depends on the day is fetched again once the back end knows the new time zone', async () => {
  const TOLD = 'account/timezone/';
  const SCORE = 'ann/ai/latest/healthscore/';
  let reachable = false;
  const tags = ['hscore'];
  // A function is evaluated for each request, so setting `reachable` later changes the answer.
  // Until then setTimezone fails, and checkTimezone stops before it fetches anything again.
  const answer = () => (reachable ? { status: 'ok', user: { ...user, tags } } : offline);
  const asked = await openHome({ timezone: 3, tags }, { [TOLD]: answer });
  expect(asked()).toContain(TOLD);
  await advanceTime(200_000);
  asked();
  reachable = true;
  await setAppState('background');
  await setAppState('active');
  for (const _step of ['back', 'told', 'asked']) await advanceTime(600);
  const paths = asked();
  // Only requests from the time zone call onward count, since earlier ones used the old days. If
  // that call is missing, indexOf gives -1, slice keeps just the last path, and the check fails.
  expect(paths.slice(paths.indexOf(TOLD))).toEqual(expect.arrayContaining([TOLD, FEED, SCORE]));
});

test('the chosen reminders are scheduled again at every start', async () => {
  const schedule = jest.spyOn(LocalNotificationsManager, 'scheduleNotification');
  const attributes = [{ slug: 'meditationReminderTime', value: 'evenings' }];
  await openHome({}, { 'data/user/me/attributes/': { attributes } });
  await advanceTime(3000);
  // The exact list also rules out a reminder that is scheduled twice.
  expect(schedule.mock.calls.map(([{ identifier }]) => identifier)).toEqual(['meditationReminder3']);
});

test('on iOS, the chosen reminders are scheduled as soon as the user has allowed notifications in the settings', async () => {
  const attributes = [{ slug: 'meditationReminderTime', value: 'evenings' }];
  await openHome({}, { 'data/user/me/attributes/': { attributes } });
  await advanceTime(3000);
  await open('reports', 'the screen that leads to the settings');
  expect(await getAllScheduledNotificationsAsync()).toEqual([]);
  await setAppState('background');
  // Permission is granted while the app is in the background, as it would be in the settings. The
  // return alone must then schedule the reminder, although another screen covers Home.
  await notifications.requestPermission();
  await setAppState('active');
  expect(await getAllScheduledNotificationsAsync()).toEqual([{ identifier: 'meditationReminder3' }]);
});
