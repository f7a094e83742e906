import '@/testing/asAndroid';
import { at } from '@/core/tarrow/sampleRecords';
import { answerWith } from '@/testing/backend';
import { SleepActionCreators } from './SleepActionCreators';

test('elsewhere than on iPhones a changed sleep is fetched with the day before', async () => {
  const requests = answerWith({});
  await SleepActionCreators.refetchSleep('ann', 'ann', at('2024-03-04 23:00'), at('2024-03-05 07:00'));
  expect(requests.at(-1)?.path).toBe('ann/ai/days/2024-03-03/2024-03-05/nights/');
});
