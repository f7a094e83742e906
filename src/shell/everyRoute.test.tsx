/*
 * Opens each route of the route table with a full account, an empty account and no network. Each
 * time it expects no console errors, no failure notice and no request outside the website's base
 * address. It then logs out and expects that no traces of the viewer remain.
 */
import { act, screen } from '@testing-library/react-native';
import { Credentials } from '@/core/user/Credentials';
import { settings } from '@/settings';
import type { RouteName } from '@/shared/navigation';
import { answered, askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { holdTime, openApp, pass } from '@/testing/openApp';
import { routeSamples } from '@/testing/routeSamples';
import { tracesOf } from '@/testing/traces';
import { routes } from './routes';

/** Screens ask for more as time goes on: the home screen's last request leaves after 25 seconds. */
const MOMENTS = [20, 400, 1500, 4000, 9000, 12_000];

/**
 * The spy on `console.error` fills this list instead of printing, and it is emptied before each
 * test, so a failure is blamed on the right route.
 */
const errors: unknown[][] = [];

beforeEach(() => {
  holdTime();
  jest.spyOn(console, 'error').mockImplementation((...texts) => errors.push(texts));
  errors.length = 0;
});
afterEach(() => jest.useRealTimers());

describe.each([
  ['a full account', 'sample@example.com', true],
  ['an empty account', 'new@example.com', true],
  ['no network', 'sample@example.com', false],
])('with %s', (_, email, online) => {
  test.each(Object.keys(routes) as RouteName[])('%s opens, and logging out leaves nothing', async (route) => {
    const asked = askLocalBackend();
    const viewerId = await signInAs(email);
    // The network goes only after the sign-in, which supplies the viewer's id for the sample
    // parameters.
    if (!online) loseNetwork();
    await openApp([route, routeSamples(viewerId)[route]]);
    // The moments add up to 26,920 milliseconds, just past the 25 seconds of the last request.
    for (const moment of MOMENTS) await pass(moment);
    expect(errors).toEqual([]);
    expect(screen.queryByText('This screen could not be loaded')).toBeNull();
    expect(asked.filter((address) => !address.startsWith(settings.websiteBase))).toEqual([]);

    // Waiting inside `act` lets React apply the updates that the logout and late responses cause
    // before traces are looked for.
    await act(async () => {
      Credentials.logout();
      await answered();
    });
    expect(await tracesOf(viewerId)).toEqual([]);
  });
});
