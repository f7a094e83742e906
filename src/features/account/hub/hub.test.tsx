/*
 * Checks the counting of connections on its own, then drives the whole account screen through
 * canned responses and a clock that the tests move by hand. Each screen test opens the hub,
 * advances the time until the responses have landed, and then looks at texts, navigation or
 * recorded requests.
 */
import { act, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { NavigationService } from '@/shared/navigation';
import { advanceTime, stackOf } from '@/testing/openApp';
import { NOW, open, resetBeforeEach, tap } from '@/testing/screens';
import * as tools from './AccountToolsGrid';
import { serviceConnectionsOf } from './accountState';

resetBeforeEach();

// The second and third rows differ in the state of Facebook: only a valid connection adds music,
// and an invalid one never asks for attention.
test.each([
  [{}, 0, 0],
  [{ facebook: { state: 'invalid', scope: 'user_actions.music' } }, 1, 0],
  [{ facebook: { state: 'valid', scope: 'email,user_actions.music' } }, 2, 0],
  [{ fitbit: { state: 'invalid' }, strava: { state: 'valid' } }, 2, 1],
] as const)('of %j, %d are syncing and %d need attention', (services, syncingCount, invalidCount) => {
  expect(serviceConnectionsOf({ status: {}, cached: {}, ...services })).toMatchObject({ syncingCount, invalidCount });
});

// An account that is 399 days old reaches back into an earlier calendar year, hence two buttons.
// The end of the year may serialise as either of two dates.
test('the connections show when they arrive, and the reports follow the age of the account', async () => {
  jest.setSystemTime(NOW);
  const answers = { 'account/connections/': { status: 'ok', fitbit: { state: 'invalid' } } };
  await open('Account', {}, answers, { createdTime: now().subtract(399, 'days') });
  await advanceTime(400);
  screen.getByText('Needs Attention');
  expect(screen.getAllByText(/^\d{4} (Report|Preview)$/)).toHaveLength(2);
  await tap('2022 Preview');
  expect(JSON.stringify(NavigationService.getRootState()?.routes.at(-1)?.params)).toMatch(
    /2022-01-01T.*20(22-12-31|23-01-01)T/,
  );
});

test('coaches find their clients here', async () => {
  const clients = [{ id: 'bo', name: 'Bo Lund', username: 'bo' }];
  await open('Account', {}, { 'ann/xclients/': { clients } }, { username: 'ann', tags: ['coach'] });
  await advanceTime(400);
  await tap('Your 1 Clients');
  expect(stackOf()).toEqual(['Birthday', 'Account', 'Clients']);
});

test('the age ticks without re-rendering the hub, stops while another screen covers it, and a long absence refetches', async () => {
  const grid = jest.spyOn(tools, 'AccountToolsGrid');
  const { requests } = await open('Account', {}, {}, { ageYear: 30 });
  await advanceTime(1100);
  const age = () => screen.getByText(/years old/, { includeHiddenElements: true }).props.children;
  const [before, draws] = [age(), grid.mock.calls.length];
  await advanceTime(500);
  expect(age()).not.toBe(before);
  // Without this check, a spy that was never called would pass the next line with 0 equal to 0.
  expect(draws).toBeGreaterThan(0);
  expect(grid).toHaveBeenCalledTimes(draws);

  // The limit is exclusive: an absence of exactly 5000 ms does not refetch, one of 5001 ms does.
  for (const [away, fetches] of [
    [5000, 0],
    [5001, 1],
  ] as const) {
    await tap('Send Feedback');
    const covered = age();
    await advanceTime(away);
    expect(age()).toBe(covered);
    // Empties the recorded array in place, so that only requests made after the return are
    // counted.
    requests.length = 0;
    await act(async () => void NavigationService.goBack());
    await advanceTime(0);
    expect(requests.filter(({ path }) => path === 'account/')).toHaveLength(fetches);
  }
});
