/*
 * Compares how long the tracking signal takes with a year of data in the stores and with a week,
 * and allows twice the time. A timing fetches the data in parallel and computes the signal once as
 * a check before it measures.
 */
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { computeTrackingSignal } from '@/features/score/tab/signal';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { expectRatio, timeOf } from './measure';

async function timeWith(days: number): Promise<number> {
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  const range = [now().subtract(days, 'days').dayKey(), now().dayKey()] as const;
  await Promise.all([
    TarrowActionCreators.fetchTarrowDateRangeData(id, ...range),
    SleepActionCreators.fetchSleepScoreForDays(id, 'maya', ...range),
    MoodActionCreators.fetchMoodsForDays(id, ...range),
  ]);
  // The week has to pass this check as well, so a nearly empty result can't serve as the measure
  // for the year.
  expect(computeTrackingSignal(id).onboardingNumCompleted).toBeGreaterThan(20);
  const time = timeOf(() => computeTrackingSignal(id));
  await new Promise<void>((done) => Credentials.logout(done));
  return time;
}

test('working out the tracking signal', async () => {
  await expectRatio(
    'the tracking signal: a year in the stores, against a week',
    () => timeWith(365),
    () => timeWith(7),
    2,
  );
});
