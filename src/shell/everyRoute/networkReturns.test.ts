import { screen } from '@testing-library/react-native';
import { placesTracking } from '@/platform/placesTracking';
import type { RouteName } from '@/shared/navigation';
import { routes } from '@/shell/routes';
import { signinRoutes } from '@/shell/signin/routes';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { advanceTime, openApp, stackOf } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { advanceTimeInSteps } from '@/testing/placesScreens';
import { routeSamples } from '@/testing/routeSamples';

signOutAfterEach();

/** Texts that these screens show once their responses have arrived. */
const LOADED_TEXTS: Partial<Record<RouteName, RegExp>> = {
  Academy: /^Know Your Baseline/,
  Add: /bpm resting$/,
  Attributes: /^Goals, [1-6] of 6 answered/,
  Chapter: /^Know Your Baseline/,
  Integrations: /^Strava, connected/,
  PlacesTimeline: /^Older/,
  PlacesUnidentified: /^(\d New Places? found!|You’re all done!)/,
  Referral: /^You referred/,
  Service: /^CONNECTED/,
  Settings: /^You have added \d friends/,
  Sleep: /^BEDTIME/,
  Sync: /history.has.been.uploaded/,
  XFeed: /^Optimize Your Sleep/,
};
const PARAMS: Partial<Record<RouteName, object>> = {
  Chapter: { chapter: 'baseline' },
  Service: { service: 'strava' },
  XFeed: { tab: 'support' },
};

/**
 * Requests that are rightly not repeated, by route. If a route leads to another one, the key is the route that is open at
 * the end of the test.
 */
const NOT_REPEATED: Partial<Record<string, RegExp>> = {
  // The screen gets the same friends from another response, which also has their latest steps.
  Friends: /account\/friends\/[^/]+\/$/,
  // The reports tab isn't selected, and sends these requests once it is.
  Home: /\/ai\/feed\/(days|social|streaks)\//,
};
const ADVICE =
  'These requests failed without a network, and were not repeated once it was back. Send them through `useDelayedFetches` or `useRequest`, or explain in NOT_REPEATED why the screen is complete without them:';

/**
 * Matches texts that say that there is no data, such as "No steps yet". Offline, a screen may only show such a text if it
 * is still true once the response has arrived. Texts about the connection itself are exempt.
 */
const EMPTY_CLAIM = /^no\b(?!.*\b(connection|internet|network)\b)|\byet\b/i;
const emptyClaims = () => screen.queryAllByText(EMPTY_CLAIM).map(({ props }) => [props.children].flat().join(''));
const UNTRUE_CLAIMS =
  'These texts are shown without a network, and turn out to be untrue. Pass the result of `useRequest` to the `EmptyState`, or show them only once there is a response:';

/**
 * Matches Unix timestamps in URLs. The URL for "the last three hours" changes all the time, so timestamps are ignored when
 * URLs are compared.
 */
const TIMES = /\b\d{10}\b/g;

/** Makes `ask` handle all requests from now on. Returns the set in which it records the URLs of all GET requests. */
function recordRequests(ask: typeof fetch): Set<string> {
  const asked = new Set<string>();
  globalThis.fetch = ((address: string, request?: RequestInit) => {
    if (request?.method === 'GET') asked.add(address.replace(/\?.*/, '').replace(TIMES, '…'));
    return ask(address, request);
  }) as typeof fetch;
  return asked;
}

// The screens for guests send a signed-in user to the home screen.
const names = (Object.keys(routes) as RouteName[]).filter((route) => !(route in signinRoutes));

test.each(names)('%s, opened without a network, fetches everything once the network is back', async (route) => {
  askLocalBackend();
  const viewerId = await signInAs('sample@example.com');
  // Otherwise the places screens only show how to turn on tracking.
  await placesTracking.setPlacesEnabled(true);
  const online = globalThis.fetch;
  loseNetwork();
  const lost = recordRequests(globalThis.fetch);
  // The same stack as after opening a link.
  await openApp(
    ['Backgrounded', { dontContinue: true }],
    [route, { ...routeSamples(viewerId)[route], ...PARAMS[route] }],
  );
  const about = LOADED_TEXTS[route];
  const isLoaded = () => !about || screen.queryAllByText(about).length + screen.queryAllByLabelText(about).length > 0;
  for (const moment of [700, 1500, 4000]) await advanceTime(moment);
  if (about) expect(isLoaded()).toBe(false);
  const claimsOffline = emptyClaims();

  const asked = recordRequests(online);
  await advanceTimeInSteps(21_000);
  const once = NOT_REPEATED[stackOf().at(-1) ?? ''];
  const notRepeated = [...lost].filter((address) => !asked.has(address) && !once?.test(address));
  expect(notRepeated.length ? [ADVICE, ...notRepeated] : []).toEqual([]);
  const still = emptyClaims();
  const untrue = claimsOffline.filter((text) => !still.includes(text));
  expect(untrue.length ? [UNTRUE_CLAIMS, ...untrue] : []).toEqual([]);
  expect(isLoaded()).toBe(true);
});
