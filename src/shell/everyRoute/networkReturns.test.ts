import { screen } from '@testing-library/react-native';
import type { RouteName } from '@/shared/navigation';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { openApp, pass } from '@/testing/openApp';
import { eachSignsOut } from '@/testing/person';
import { routeSamples } from '@/testing/routeSamples';

eachSignsOut();

test.each<[route: RouteName, about: RegExp]>([
  ['Academy', /^Know Your Baseline/],
  ['Add', /bpm resting$/],
  ['Attributes', /^Goals, [1-6] of 6 answered/],
  ['Chapter', /^Know Your Baseline/],
  ['Integrations', /^Strava, connected/],
  ['PlacesTimeline', /^Older/],
  ['PlacesUnidentified', /^(\d New Places? found!|You’re all done!)/],
  ['Referral', /^You referred/],
  ['Settings', /^You have added \d friends/],
  ['Sleep', /^BEDTIME/],
  ['Sync', /history.has.been.uploaded/],
])('%s, which was opened without a network, tells %s once there is one', async (route, about) => {
  askLocalBackend();
  const viewerId = await signInAs('sample@example.com');
  const online = globalThis.fetch;
  loseNetwork();
  // As a link opens it.
  await openApp(
    ['Backgrounded', { dontContinue: true }],
    [route, { ...routeSamples(viewerId)[route], ...(route === 'Chapter' && { chapter: 'baseline' }) }],
  );
  const told = () => [...screen.queryAllByText(about), ...screen.queryAllByLabelText(about)].length;
  for (const moment of [700, 1500]) await pass(moment);
  expect(told()).toBe(0);

  globalThis.fetch = online;
  // Long answers are read in steps.
  for (const moment of [15_000, 700, 0, 0, 0, 0]) await pass(moment);
  expect(told()).toBeGreaterThan(0);
});
