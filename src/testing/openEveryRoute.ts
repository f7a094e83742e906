import { act, fireEvent, screen } from '@testing-library/react-native';
import { Credentials } from '@/core/user/Credentials';
import { settings } from '@/settings';
import type { RouteName } from '@/shared/navigation';
import { routes } from '@/shell/routes';
import { signinRoutes } from '@/shell/signin/routes';
import { findBrokenTexts } from './findBrokenTexts';
import { findLostInput } from './findLostInput';
import { findMissingStoreListeners } from './findMissingStoreListeners';
import { askLocalBackend, requestsSettled, signInAs } from './localBackend';
import { advanceTime, holdTime, openApp, WAITS_UNTIL_LOADED } from './openApp';
import { routeSamples } from './routeSamples';
import { findLeftoverUserData } from './traces';

const LOADING = /^loading/i;
const loading = () =>
  [...screen.queryAllByText(LOADING), ...screen.queryAllByLabelText(LOADING)].map(
    ({ props }) => props.accessibilityLabel ?? props.children,
  );

interface Circumstances {
  email: string;
  /** Runs after the sign-in, before the route opens. */
  prepare?: (route: RouteName) => void;
  now?: Date;
}

/**
 * Runs one test for each route. Each call has a file of its own, because Jest runs files in parallel, but not the tests in
 * a file.
 */
export function openEveryRoute({ email, prepare, now }: Circumstances): void {
  const errors: unknown[][] = [];

  beforeEach(() => {
    holdTime(now);
    jest.spyOn(console, 'error').mockImplementation((...texts) => errors.push(texts));
    errors.length = 0;
    // `findMissingStoreListeners` returns its messages and clears them. Without this call, messages of a failed test would
    // count against the next screen.
    findMissingStoreListeners();
  });
  afterEach(() => jest.useRealTimers());

  test.each(Object.keys(routes) as RouteName[])('%s opens, and logging out leaves nothing', async (route) => {
    const asked = askLocalBackend();
    const viewerId = await signInAs(email);
    prepare?.(route);
    const open = async () => {
      await openApp([route, routeSamples(viewerId)[route]]);
      for (const moment of WAITS_UNTIL_LOADED) await advanceTime(moment);
    };
    await open();
    expect(errors).toEqual([]);
    expect(findBrokenTexts()).toEqual([]);
    expect(screen.queryByText('This screen could not be loaded')).toBeNull();
    // All responses have arrived, unless `prepare` has cut the network or changed them. No screen may still say that it is
    // loading.
    if (!prepare) expect(loading()).toEqual([]);
    expect(asked.filter((address) => !address.startsWith(settings.websiteBase))).toEqual([]);
    // The sign-in screens are left out: what the user types there is not kept.
    if (!(route in signinRoutes)) expect(await findLostInput(open)).toEqual([]);
    // The home screen only loads a tab when it is pressed.
    for (const tab of route === 'Home' ? screen.queryAllByRole('tab') : []) {
      fireEvent.press(tab);
      await advanceTime(700);
    }
    expect(findMissingStoreListeners()).toEqual([]);

    await act(async () => {
      Credentials.logout();
      await requestsSettled();
    });
    expect(await findLeftoverUserData(viewerId)).toEqual([]);
  });
}
