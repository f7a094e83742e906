/*
 * Compares the time to build the coach tab's state with a year in the stores and with 25 days. A
 * timing fetches the three kinds of data in parallel, builds the state once to check it, and then
 * takes the shortest of 100 builds.
 */
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { buildCoachTabState } from '@/features/coach/tab/coachTabState';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

/** Fetches no attributes, so the member counts as still setting up the app. In this state, the tab reads the most data. */
async function timeWith(days: number): Promise<number> {
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  // Counting today, 24 gives 25 days.
  const range = [now().subtract(days, 'days').dayKey(), now().dayKey()] as const;
  await Promise.all([
    TarrowActionCreators.fetchEndpointDateRangeData(id, ...range, 'food-item'),
    TarrowActionCreators.fetchWeightDateRangeData(id, ...range),
    SleepActionCreators.fetchSmartSleepForDays(id, 'maya', ...range),
  ]);
  const { totalMeals, weightCount, nights } = buildCoachTabState(id);
  // The least of the three is above 0 only if meals, weights and nights have all arrived: 80, 12
  // and 0 would fail here.
  expect(Math.min(totalMeals, weightCount, nights)).toBeGreaterThan(0);
  const time = timeOf(() => buildCoachTabState(id));
  await new Promise<void>((done) => Credentials.logout(done));
  return time;
}

test("building the coach tab's state", async () => {
  await expectRatio(
    "the coach tab's state: a year in the stores, against 25 days",
    () => timeWith(365),
    () => timeWith(24),
    1.5,
  );
});
