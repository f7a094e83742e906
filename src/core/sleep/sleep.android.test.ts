/*
 * Checks which days Android requests again after a sleep changed: one that starts on the 4th and
 * ends on the 5th gives the range 3rd to 5th.
 */
import '@/testing/asAndroid';
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import { answerWith } from '@/testing/backend';
import { SleepActionCreators } from './SleepActionCreators';

test('on Android, a changed sleep is fetched again together with the previous day', async () => {
  const requests = answerWith({});
  await SleepActionCreators.refetchSleep(
    'ann',
    'ann',
    parseLocalTime('2024-03-04 23:00'),
    parseLocalTime('2024-03-05 07:00'),
  );
  expect(requests.at(-1)?.path).toBe('ann/ai/days/2024-03-03/2024-03-05/nights/');
});
