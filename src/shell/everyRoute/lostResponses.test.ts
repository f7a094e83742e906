/*
 * Loads screens without a network and checks that they admit the failure instead of claiming that
 * there is no data. The network is then restored, and pressing "Try again" must remove the failure
 * notice. The account has sample data, and each row names the claim that its screen must not make.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { RouteName } from '@/shared/navigation';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { advanceTime, openApp } from '@/testing/openApp';
import { press, signOutAfterEach } from '@/testing/person';
import { routeSamples } from '@/testing/routeSamples';

signOutAfterEach();

const FAILURE = 'This could not be loaded';

// The claim is matched as part of a longer text. Where a tab is named, it is pressed before the
// check, as its content isn't shown at first.
test.each<[route: RouteName, params: object, claim: string, tab: string]>([
  ['Analytics', { section: 'computer', tab: 'data' }, '0 hours tracked online today', ''],
  ['Analytics', { section: 'steps', tab: 'trends' }, 'No steps yet', ''],
  ['CardFeed', {}, 'No cards yet', ''],
  ['Company', {}, 'No team yet', ''],
  ['Day', {}, 'No data found', ''],
  ['Details', { layout: 'steps1' }, 'No steps', ''],
  ['Food', {}, 'No meals to show yet', ''],
  ['HealthScore', {}, 'No Health Score yet', ''],
  ['Info', { page: 'data' }, 'Nothing recorded yet', ''],
  ['MoodHistory', {}, 'No moods in the last 60 days', ''],
  ['Profile', {}, 'Nothing tracked today', ''],
  ['Sleep', {}, 'No nights yet', ''],
  ['TimeMachine', {}, 'No monthly reports', 'Months'],
  ['TimeMachine', {}, 'No recent workouts', 'Workouts'],
])('%s with %j does not claim "%s" after a network error, and can retry', async (route, params, claim, tab) => {
  askLocalBackend();
  const viewerId = await signInAs('sample@example.com');
  const online = globalThis.fetch;
  loseNetwork();
  // Later spreads win: the route's sample parameters come first, then the viewer's id for
  // Analytics, then the parameters of the row.
  await openApp([
    route,
    { ...routeSamples(viewerId)[route], ...(route === 'Analytics' && { userId: viewerId }), ...params },
  ]);
  for (const moment of [700, 1500, 4000]) await advanceTime(moment);
  if (tab) fireEvent.press(screen.getByLabelText(tab));
  await advanceTime(700);
  expect(screen.queryByText(claim, { exact: false })).toBeNull();
  // Without this, a blank screen would pass too. `getByText` throws unless exactly one element
  // matches, so a second notice also fails the test.
  screen.getByText(FAILURE);

  // Must come before the press, or the retry would fail like the first attempt.
  globalThis.fetch = online;
  await press('Try again');
  // Long responses are parsed in several steps, which take several passes.
  for (const moment of [700, 0, 0, 0]) await advanceTime(moment);
  expect(screen.queryByText(FAILURE)).toBeNull();
});
