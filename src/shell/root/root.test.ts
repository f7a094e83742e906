import { DateTime } from '@/core/time';
import { crashReporting } from '@/platform/crashReporting';
import { watchCrashReporter } from '@/platform/watchCrashReporter';
import { initMomentFormating } from './clockFormats';
import { forwardWatchCrashes } from './watchCrashes';

jest.mock('@/platform/hourFormat', () => ({ LOCALE: 'en-US', readHourFormat: () => '12' }));

test('times are written with two digits and a small suffix', () => {
  initMomentFormating();
  const at = (hour: number) => DateTime.local(2026, 0, 5, hour, 5).format('LT LTS');
  expect([at(9), at(13)]).toEqual(['09:05 am 09:05:00 am', '01:05 pm 01:05:00 pm']);
});

test('what a watch reports is recorded once', () => {
  const record = jest.spyOn(crashReporting, 'recordError').mockImplementation(() => {});
  const stop = forwardWatchCrashes();
  watchCrashReporter?.receive([{ error: 1 }, { error: 2 }, { error: 3 }]);
  watchCrashReporter?.receive([{ error: 4 }]);
  stop();
  watchCrashReporter?.receive([{ error: 5 }]);
  expect(record.mock.calls.flat()).toEqual([1, 2, 3, 4]);
});
