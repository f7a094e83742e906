/*
 * Compares how long the first page of visits takes to build with 420 days in the store and with 7,
 * where each run signs in, fetches the days, times only the building and logs out.
 */
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { Credentials } from '@/core/user/Credentials';
import { daysAgo } from '@/features/places/days';
import { buildVisitsListState } from '@/features/places/list/visitsListState';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

async function timeWith(back: number): Promise<number> {
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  const days = [daysAgo(back).dayKey(), daysAgo(0).dayKey()] as const;
  await Promise.all([
    PlacesActionCreators.fetchSmartVisitsByDays(id, 'maya', ...days),
    PlacesActionCreators.fetchTravelsByDays(id, 'maya', ...days),
  ]);
  // Makes sure that the store is filled before the timing: 420 days back must give more than 1680
  // items, and 7 more than 28.
  expect(buildVisitsListState(id, back).items.length).toBeGreaterThan(4 * back);
  const time = timeOf(() => buildVisitsListState(id, 4));
  await new Promise<void>((done) => Credentials.logout(done));
  return time;
}

test('building the first page of visits', async () => {
  await expectRatio(
    'the list of visits: all days in the store, against a week',
    () => timeWith(420),
    () => timeWith(7),
    2,
  );
});
