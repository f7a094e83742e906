import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { now } from '@/core/time';
import { buildMealState } from '@/features/meals/mealState';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

test('building the state of a meal', async () => {
  askLocalBackend();
  const userId = await signInAs('sample@example.com');
  const date = now().subtract(4, 'days');
  const address = { userId, date, dateString: date.dayKey(), meal: 'breakfast' };
  const timeWith = async (days: number) => {
    const from = now().subtract(days, 'days').dayKey();
    for (const endpoint of ['food-item', 'bloodsugar'])
      await TarrowActionCreators.fetchEndpointDateRangeData(userId, from, now().dayKey(), endpoint);
    expect(buildMealState(address).oldFoodItems.length).toBeGreaterThan(50);
    return timeOf(() => buildMealState(address), 500);
  };
  const weeks = await timeWith(47);
  expectRatio('the state of a meal: a year of food in the store, against 47 days', await timeWith(365), weeks, 1.5);
});
