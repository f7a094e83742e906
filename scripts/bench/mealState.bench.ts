/*
 * Compares the time to build a meal's state after fetching a year of food and blood sugar with the
 * time after fetching 47 days, and allows at most 1.5 times as long.
 */
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { buildMealState } from '@/features/meals/mealState';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

async function timeWith(days: number): Promise<number> {
  askLocalBackend();
  const userId = await signInAs('sample@example.com');
  const from = now().subtract(days, 'days').dayKey();
  for (const endpoint of ['food-item', 'bloodsugar'] as const)
    await TarrowActionCreators.fetchEndpointDateRangeData(userId, from, now().dayKey(), endpoint);
  // Both cases build the same breakfast, four days ago, so only the amount of fetched data
  // differs.
  const date = now().subtract(4, 'days');
  const address = { userId, date, dateString: date.dayKey(), meal: 'breakfast' };
  // With few older food items, there would be little to go through, and the ratio would show
  // nothing.
  expect(buildMealState(address).oldFoodItems.length).toBeGreaterThan(50);
  const time = timeOf(() => buildMealState(address));
  await new Promise<void>((done) => Credentials.logout(done));
  return time;
}

test('building the state of a meal', async () => {
  await expectRatio(
    'the state of a meal: a year of food in the store, against 47 days',
    () => timeWith(365),
    () => timeWith(47),
    1.5,
  );
});
