/*
 * Opens links in the running app and checks which screens are on the stack afterwards. Without
 * unsaved work, a link replaces the stack by the resume screen and its own screen; with unsaved
 * work, it must keep that work and return to a matching screen or open on top. The tests open a
 * stack, call `handleOpenURL` and move the held clock on, because retries wait for timers. Others
 * cover time zones, links that arrive before the account, and unknown links.
 */
import { runInThisContext } from 'node:vm';
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { UserStore } from '@/core/user/UserStore';
import { deviceStore } from '@/platform/deviceStore';
import { usePreventReload } from '@/platform/frame/preventReload';
import { NavigationService } from '@/shared/navigation';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { advanceTime, holdTime, openApp, stackOf } from '@/testing/openApp';
import { handleOpenURL } from './DeepLinkHandler';

/**
 * Tells days apart, since `stackOf` gives only route names.
 */
const titleInFront = () => (NavigationService.getRootState()?.routes.at(-1)?.params as { title?: string })?.title;
const open = (link: string) => act(async () => handleOpenURL(link));
const signIn = () => act(() => signInAs('sample@example.com'));

beforeEach(async () => {
  holdTime();
  askLocalBackend();
  await deviceStore.set('hasSetupSync', 'yes');
});
// The account lives outside the screens, so it would carry over into the next test.
afterEach(async () => {
  await act(async () => Credentials.logout());
  jest.useRealTimers();
});

test('a link opens its screen; going back leads home, and then to each link that arrived meanwhile', async () => {
  await signIn();
  await openApp(['Home']);
  await open('quorvel://day/2026-01-31');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Backgrounded', 'Day']);

  // The resume screen is at the bottom now, so these links are stored and the open day stays in
  // front.
  for (const day of ['01', '02', '02']) await open(`/day/2026-02-${day}`);
  await advanceTime(1000);
  expect(titleInFront()).toBe('January 31');

  const goHome = async () => {
    act(() => void NavigationService.goBack());
    await advanceTime(0);
    expect(stackOf()).toEqual(['Home']);
  };
  await goHome();
  // This link closes the home screen before it has opened the others.
  await open('/day/2026-02-03');
  // The newest link comes first because the home screen was at the bottom when it arrived. The
  // stored links follow in order, and February 2 opens once although its link came twice.
  for (const title of ['February 3', 'February 1', 'February 2']) {
    for (const ms of [300, 1000]) await advanceTime(ms);
    expect(stackOf()).toEqual(['Backgrounded', 'Day']);
    expect(titleInFront()).toBe(title);
    await goHome();
  }
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home']);
});

test('a link closes no screen with unsaved work', async () => {
  await signIn();
  await openApp(['Home']);
  // The hook belongs to no screen on the stack: there is unsaved work, but none above the open
  // day.
  const photo = renderHook(() => usePreventReload(true));
  await open('/day/');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home', 'Day']);
  act(() => NavigationService.navigate('Friends'));
  // Finds the day below `Friends` and returns to it, closing `Friends`, which holds no unsaved
  // work.
  await open('/day/');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home', 'Day']);
  // With the unsaved work gone, the next link resets the stack again.
  photo.unmount();
  await open('/week/');
  expect(stackOf()).toEqual(['Backgrounded', 'Details']);
});

test('a notification that leads to the open chat keeps the text that is being written there', async () => {
  await signIn();
  await openApp(['Home'], ['XFeed', { from: 'xtab', ownerId: UserStore.getViewer()?.id }]);
  await advanceTime(1000);
  fireEvent.changeText(screen.getByLabelText(/^Message /), 'My knee');
  await open('/day/');
  // Matches the open chat although it was opened with another `from`, since that parameter is
  // ignored.
  await open('/x/');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home', 'XFeed']);
  expect(screen.getByDisplayValue('My knee')).toBeOnTheScreen();
});

test.each([
  ['ItemAdd', { type: 'run' }, 'MILES'],
  ['BloodAdd', { type: 'glucose' }, 'VALUE'],
  ['SicknessAdd', { type: 'symptom' }, 'Symptom'],
] as const)('an unsaved entry in %s survives a link to the day below it', async (route, params, field) => {
  await signIn();
  await openApp(['Home'], ['Day', { date: now().startOf('day') }], [route, params]);
  await advanceTime(1000);
  fireEvent.changeText(screen.getByLabelText(field), '82');
  await open('/day/');
  await open('/friends/');
  // Only the friends screen is above the newest day, so this returns there. The first link
  // couldn't return to the lower day, as the entry was above it.
  await open('/day/');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home', 'Day', route, 'Day']);
  act(() => void NavigationService.goBack());
  await advanceTime(1000);
  expect(screen.getByDisplayValue('82')).toBeOnTheScreen();
});

test('an unsaved entry survives a link to a screen further down, and navigating from there to the same day', async () => {
  await signIn();
  await openApp(['Home']);
  const go = async (...to: Parameters<typeof NavigationService.navigate>) => {
    act(() => NavigationService.navigate(...to));
    await advanceTime(1000);
  };
  const goToDay = () => go('Day', { date: now().startOf('day') });
  await go('Friends');
  await goToDay();
  await go('ItemAdd', { type: 'run' });
  fireEvent.changeText(screen.getByLabelText('MILES'), '82');
  await open('/friends/');
  await advanceTime(1000);
  // A double tap opens the day only once.
  for (const _ of [1, 2]) await goToDay();
  // The link put a second `Friends` on top, and navigating added a second day there instead of
  // going back to the one below the entry.
  expect(stackOf()).toEqual(['Home', 'Friends', 'Day', 'ItemAdd', 'Friends', 'Day']);
});

/**
 * A function, because the table below is built before the clock is held and the user signed in.
 */
const day = () => ({ date: now().startOf('day'), tab: 'journal' });
test.each([
  ['a note on a day', 'Day', day, 'Add journal', /note to your journal$/, 'Habits'],
  ['a message', 'XFeed', () => ({ ownerId: UserStore.getViewer()?.id }), undefined, /^Message /, 'History'],
  ['an answer', 'Attributes', () => ({}), undefined, 'What do you hope to have achieved in five years?', /^Sleep, /],
] as const)('%s that is half written on a hidden tab survives a link', async (_, route, params, way, field, tab) => {
  const tap = async (label: string | RegExp) => {
    fireEvent.press(screen.getByLabelText(label));
    await advanceTime(0);
  };
  await signIn();
  await openApp(['Home'], [route, params()]);
  for (const ms of [1000, 1000]) await advanceTime(ms);
  if (way) await tap(way);
  fireEvent.changeText(screen.getByLabelText(field), 'My knee');
  await tap(tab);
  // Confirms that the field is hidden, so the unsaved text must count even while its tab isn't
  // shown.
  expect(screen.queryByLabelText(field)).toBeNull();
  await open('/friends/');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home', route, 'Friends']);
});

describe('after a change of time zone', () => {
  /** Tests only have a copy of `process.env`, but the time zone is read from the original. */
  const environment: NodeJS.ProcessEnv = runInThisContext('process.env');
  const { TZ } = environment;
  const read = Date.prototype.getTimezoneOffset;
  const clock = jest.spyOn(Date.prototype, 'getTimezoneOffset');
  afterEach(() => {
    clock.mockImplementation(read);
    environment.TZ = TZ;
  });

  /**
   * Simulates a change of the time zone on a phone. JavaScript uses the old zone until it needs an offset that it has not
   * cached. Its cache holds 32 periods. Here, each period is a year, so JavaScript notices the new zone at the 33rd year.
   */
  function flyTo(zone: string): void {
    const asked = new Set<number>();
    clock.mockImplementation(function (this: Date) {
      // `add` returns the set, so its size includes this year: the 33rd distinct year switches the
      // zone before the offset is read.
      if (asked.add(this.getUTCFullYear()).size > 32) environment.TZ = zone;
      return read.call(this);
    });
  }

  // Midnight on November 5 in London is 00:00 UTC; midnight on November 4 in New York, five hours
  // behind, is 05:00 UTC.
  test.each([
    ['a link to today opens the day in the new time zone', false, '2026-11-05T00:00:00Z'],
    ['a link to today keeps the old time zone while there is unsaved work', true, '2026-11-04T05:00:00Z'],
  ])('%s', async (_, hasBegun, begins) => {
    await signIn();
    await openApp(['Home']);
    renderHook(() => usePreventReload(hasBegun));
    // Today is now November 4 in New York, but November 5 in London.
    jest.setSystemTime(new Date('2026-11-05T01:00:00Z'));
    flyTo('Europe/London');
    await open('/day/');
    expect(Object(NavigationService.getRootState()?.routes.at(-1)?.params).date.toUtcText()).toBe(begins);
  });
});

test("a link opens a coach's own day on top of a client's day", async () => {
  await act(() => signInAs('ines'));
  const client = { id: 'client', username: 'maya' };
  await openApp(['Home'], ['Day', { date: now().startOf('day'), guest: client }]);
  // Without unsaved work, the stack would be reset and the guest check never reached.
  renderHook(() => usePreventReload(true));
  await open('/day/');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home', 'Day', 'Day']);
});

test('a link waits for the account, and is dropped if nobody is signed in', async () => {
  await openApp(['LoggedOut']);
  await open('/day/');
  // Attempts run at 0, 1, 2 and 3 seconds. Signing in after 1.5 seconds is in time for the third;
  // in the second part, all four fail before anybody signs in.
  await advanceTime(1500);
  await signIn();
  expect(stackOf()).toEqual(['Home']);
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Backgrounded', 'Day']);

  await act(async () => Credentials.logout());
  await openApp(['LoggedOut']);
  await open('/day/');
  for (let second = 0; second < 4; second++) await advanceTime(1000);
  await signIn();
  await advanceTime(5000);
  expect(stackOf()).toEqual(['Home']);
});

test('an unknown link leaves the home screen open', async () => {
  await signIn();
  await openApp(['Home']);
  // The stack is closed only once a rule navigates, and no rule matches here.
  await open('/constructor/');
  await advanceTime(1000);
  expect(stackOf()).toEqual(['Home']);
});
