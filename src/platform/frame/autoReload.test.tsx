/*
 * Launches the app's frame on a simulated phone and checks when it restarts itself. `startApp`
 * loads fresh modules, renders the frame and returns handles that change the window, the clock and
 * the conditions for a reload. The device store, the zone and the `restart` mock live outside
 * those modules, so they carry over between launches within a test. Timers are faked and fire only
 * when a test advances the time.
 */
import { deviceStore } from '../deviceStore';

const restart = jest.fn();
let zone = 'New York';
jest.useFakeTimers();

/** Simulates a launch: loads every module again, while the device's storage keeps its values. */
function startApp() {
  // `autoReload` records the width and zone and takes the stored reason while it is being
  // imported, so only a fresh import acts as a new launch.
  jest.resetModules();
  jest.doMock('../deviceStore', () => ({ deviceStore }));
  jest.doMock('../timeZone', () => ({ readTimeZone: () => zone }));
  jest.doMock('expo', () => ({ reloadAppAsync: restart }));
  const { AppState, Dimensions, TextInput } = require('react-native') as typeof import('react-native');
  const { act, render } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native');
  const { AppFrame } = require('.') as typeof import('.');
  const { wasReloaded } = require('./autoReload') as typeof import('./autoReload');
  const { preventReload, postponeReload } = require('./preventReload') as typeof import('./preventReload');

  AppState.currentState = 'active';
  const listen = jest.spyOn(AppState, 'addEventListener');
  const isAtHome = jest.fn(() => true);
  const canOpen = jest.fn(async () => true);
  const upright = Dimensions.get('window');
  const pass = (milliseconds = 5000) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  const become = async (change: Partial<typeof upright>, milliseconds?: number) => {
    const window = { ...upright, ...change };
    act(() => Dimensions.set({ window, screen: window }));
    await pass(milliseconds);
  };
  /** Brings the app back from the background. */
  const comeBack = () =>
    act(() => {
      for (const [, listener] of listen.mock.calls) listener('active');
    });
  render(
    <AppFrame isAtHome={isAtHome} canOpen={canOpen}>
      {null}
    </AppFrame>,
  );
  const turned = { width: upright.height, height: upright.width };
  return {
    AppState,
    TextInput,
    become,
    canOpen,
    comeBack,
    wasReloaded,
    isAtHome,
    preventReload,
    pass,
    postponeReload,
    turned,
  };
}

beforeEach(async () => {
  zone = 'New York';
  // A reload reason left by an earlier test would make the next launch count as an automatic
  // reload.
  await deviceStore.clear();
  restart.mockReset();
});

test('the app reloads after the window has kept a new width, but not for a shorter change, a new height or in the background', async () => {
  const { AppState, become, turned } = startApp();
  await become({ height: 300 });
  // One second is less than the 2000 ms that a new width must last, and turning back then stops
  // the timer.
  await become(turned, 1000);
  await become({});
  AppState.currentState = 'background';
  await become(turned);
  expect(restart).not.toHaveBeenCalled();

  AppState.currentState = 'active';
  await become(turned);
  expect(restart).toHaveBeenCalledTimes(1);
});

type App = ReturnType<typeof startApp>;
// Each function sets up one obstacle and returns another that removes it, so the test can show
// that this obstacle alone held back the reload.
test.each<[string, (app: App) => () => void]>([
  [
    'another screen is open',
    ({ isAtHome }) => {
      isAtHome.mockReturnValue(false);
      return () => isAtHome.mockReturnValue(true);
    },
  ],
  [
    'the user types',
    ({ TextInput }) => {
      const typing = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({} as never);
      return () => typing.mockRestore();
    },
  ],
  ['a reload is prevented', ({ preventReload }) => preventReload()],
  [
    'the back end does not respond',
    ({ canOpen }) => {
      canOpen.mockResolvedValue(false);
      return () => canOpen.mockResolvedValue(true);
    },
  ],
  [
    'the user presses one thing after the other',
    ({ postponeReload }) => {
      // A press every 1000 ms restarts the 2000 ms of idling before they can run out.
      const pressing = setInterval(postponeReload, 1000);
      return () => clearInterval(pressing);
    },
  ],
])('the app does not reload while %s', async (_, begin) => {
  const app = startApp();
  const end = begin(app);
  await app.become(app.turned, 60_000);
  expect(restart).not.toHaveBeenCalled();
  end();
  // This covers the 5000 ms retry delay after a failed `canOpen`, as well as the 2000 ms of
  // idling.
  await app.pass(10_000);
  expect(restart).toHaveBeenCalledTimes(1);
});

test('the app does not reload if the phone is rotated back before the back end has responded', async () => {
  const { become, canOpen, pass, turned } = startApp();
  let answer = (_: boolean) => {};
  canOpen.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await become(turned);
  await become({});
  // Turning back has cancelled the effect, so the pending `reload` finds `canReload()` false,
  // removes the reason it has stored and doesn't restart.
  answer(true);
  await pass();
  expect([canOpen.mock.calls.length, restart.mock.calls.length]).toEqual([1, 0]);
});

test('the app reloads in another time zone, both when it resumes and while it stays open', async () => {
  const phone = startApp();
  await phone.pass(120_000);
  expect(restart).not.toHaveBeenCalled();
  zone = 'London';
  phone.comeBack();
  await phone.pass();
  expect(restart).toHaveBeenCalledTimes(1);

  const { pass } = startApp();
  zone = 'Tokyo';
  // The zone is read once a minute while the app stays open, so a full minute must pass before the
  // change is noticed.
  await pass(60_000);
  await pass();
  expect(restart).toHaveBeenCalledTimes(2);
});

test('a reload waits for what the user has begun just before it', async () => {
  const { become, wasReloaded, preventReload, pass, turned } = startApp();
  await wasReloaded();
  let finish = () => {};
  // The reload stores its reason after `canOpen` has answered and just before the last `canReload`
  // check, so the user's work begins between the two.
  const writing = jest.spyOn(deviceStore, 'set').mockImplementationOnce(async () => {
    finish = preventReload();
  });
  await become(turned);
  expect([writing.mock.calls.length, restart.mock.calls.length]).toEqual([1, 0]);
  finish();
  await pass();
  expect(restart).toHaveBeenCalledTimes(1);
});

test('the app does not reload in a browser that stores nothing, because that would sign the user out', async () => {
  // One refusal is enough: `reload` returns false, `isReloading` stays true, and the timer doesn't
  // try again for this width.
  jest.spyOn(deviceStore, 'keepsAll').mockReturnValueOnce(false);
  const { become, turned } = startApp();
  await become(turned, 60_000);
  expect(restart).not.toHaveBeenCalled();
});

test('the app does not reload forever if the phone reports a wrong width at every launch', async () => {
  const told = [];
  for (const _start of ['by a person', 'by itself', 'by a person']) {
    const { become, wasReloaded, turned } = startApp();
    await become(turned);
    told.push([await wasReloaded(), restart.mock.calls.length]);
  }
  // The first launch stores its reason and restarts. The second takes that reason, meets the same
  // width and zone, and stays. As the reason is now removed, the third counts as a launch by a
  // person and restarts again.
  expect(told).toEqual([
    [false, 1],
    [true, 1],
    [false, 2],
  ]);
});
