import { screen } from '@testing-library/react-native';
import { placesTracking } from '@/platform/placesTracking';
import type { RouteName } from '@/shared/navigation';
import { routes } from '@/shell/routes';
import { signinRoutes } from '@/shell/signin/routes';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { openApp, pass, stackOf } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { live } from '@/testing/placesScreens';
import { routeSamples } from '@/testing/routeSamples';

signOutAfterEach();

/** What these tell once they have their answers. */
const TOLD: Partial<Record<RouteName, RegExp>> = {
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

/** What a screen rightly asks for once, by the name of the screen that is in front in the end. */
const ASKED_ONCE: Partial<Record<string, RegExp>> = {
  // The same friends come with their latest steps.
  Friends: /account\/friends\/[^/]+\/$/,
  // The reports are out of view, and ask when they show.
  Home: /\/ai\/feed\/(days|social|streaks)\//,
};
const ADVICE =
  'These addresses were lost, and not asked again once the network was back. Ask through `useTimedFetches` or `useRequest`, or say in ASKED_ONCE why the screen is complete without:';

/**
 * "No steps yet": without an answer only what the device itself knows may be said, and that stays true with one. Only "No
 * connection" rightly goes.
 */
const DENIAL = /^no\b(?!.*\b(connection|internet|network)\b)|\byet\b/i;
const denials = () => screen.queryAllByText(DENIAL).map(({ props }) => [props.children].flat().join(''));
const DENIED =
  'These texts are said without a network, and turn out to be untrue. Give the answer of `useRequest` to the `EmptyState`, or say them only once it is there:';

/** Seconds since 1970: "the last three hours" are others a moment later. */
const TIMES = /\b\d{10}\b/g;

/** From now on `ask` answers. Gives the addresses from which something is read. */
function noteAsked(ask: typeof fetch): Set<string> {
  const asked = new Set<string>();
  globalThis.fetch = ((address: string, request?: RequestInit) => {
    if (request?.method === 'GET') asked.add(address.replace(/\?.*/, '').replace(TIMES, '…'));
    return ask(address, request);
  }) as typeof fetch;
  return asked;
}

// Whoever is signed in gets from the screens for visitors to home.
const names = (Object.keys(routes) as RouteName[]).filter((route) => !(route in signinRoutes));

test.each(names)('%s, which was opened without a network, is complete once there is one', async (route) => {
  askLocalBackend();
  const viewerId = await signInAs('sample@example.com');
  // Otherwise the places make room for the way to turn it on.
  await placesTracking.setPlacesEnabled(true);
  const online = globalThis.fetch;
  loseNetwork();
  const lost = noteAsked(globalThis.fetch);
  // As a link opens it.
  await openApp(
    ['Backgrounded', { dontContinue: true }],
    [route, { ...routeSamples(viewerId)[route], ...PARAMS[route] }],
  );
  const about = TOLD[route];
  const told = () => !about || screen.queryAllByText(about).length + screen.queryAllByLabelText(about).length > 0;
  for (const moment of [700, 1500, 4000]) await pass(moment);
  if (about) expect(told()).toBe(false);
  const denied = denials();

  const asked = noteAsked(online);
  await live(21_000);
  const once = ASKED_ONCE[stackOf().at(-1) ?? ''];
  const forgotten = [...lost].filter((address) => !asked.has(address) && !once?.test(address));
  expect(forgotten.length ? [ADVICE, ...forgotten] : []).toEqual([]);
  const still = denials();
  const untrue = denied.filter((text) => !still.includes(text));
  expect(untrue.length ? [DENIED, ...untrue] : []).toEqual([]);
  expect(told()).toBe(true);
});
