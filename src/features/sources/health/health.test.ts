/*
 * Runs the health sync screens against a simulated upload and back end, with the clock under the
 * tests' control. The tests open the app as some member, press buttons, let time pass in steps or
 * emit upload events by hand, and then check the visible text, the alert titles and the requests
 * to the account. Taking the alert titles also empties their list, so a later check sees only
 * newer ones.
 */
import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { AccountActions } from '@/core/accounts/AccountActions';
import { now } from '@/core/time';
import { deviceStore } from '@/platform/deviceStore';
import { healthUpload } from '@/platform/health/upload';
import { responseCache } from '@/platform/responseCache';
import { eraseWrittenData } from '@/testing/localBackend';
import { openAs, pressOnce, pressTwice, screenLoaded, takeAlertTitles } from '@/testing/member';
import { advanceTime, holdTime } from '@/testing/openApp';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

beforeEach(async () => {
  eraseWrittenData();
  holdTime();
  AccountActions.receiveUserLogout();
  // A `lastQuickSyncTimestampX` left behind by one test could hold the full sync back in the next.
  await Promise.all([deviceStore.clear(), responseCache?.clearAll()]);
});
afterEach(() => jest.useRealTimers());

/**
 * The async `act` lets React apply the event and run the effects that follow, such as the report
 * to the account, before the test goes on.
 */
const hear = (name: string, event: object) => act(async () => DeviceEventEmitter.emit(name, event));

/** Lets the simulated upload continue for `quarters` times 250 ms. */
async function upload(quarters: number) {
  for (let quarter = 0; quarter < quarters; quarter++) await advanceTime(250);
}

/**
 * Needs `writes.refuses` to be on beforehand: the upload ends after 18 steps (4.5 s), and the
 * refused report then raises the one alert.
 */
async function playUntold() {
  await upload(7);
  for (const text of ['LOADING WORKOUTS', '77k found', '365 days']) expect(screen.getByText(text)).toBeTruthy();
  await upload(11);
  expect(screen.getByText('Upload Complete!')).toBeTruthy();
  expect(takeAlertTitles()).toEqual(['Apple Health was not connected to your account']);
}

test('a full sync is offered until it has finished and the account knows about it', async () => {
  const { writes } = await openAs('new', ['Sync']);
  await pressOnce('Sync complete history');
  await screenLoaded();
  // Only the next call rejects; later ones reach the simulated upload. The failed start must also
  // unlock the button, or the presses below would do nothing.
  if (healthUpload) jest.spyOn(healthUpload, 'start').mockRejectedValueOnce(new Error('refused'));
  await pressOnce('Start Full Sync');
  expect([takeAlertTitles(), writes.sent]).toEqual([['The sync could not start'], []]);

  await pressTwice('Start Full Sync');
  writes.refuses = () => true;
  await playUntold();
  await pressOnce('Continue');

  await pressOnce('Sync complete history');
  await screenLoaded();
  await pressOnce('Start Full Sync');
  await playUntold();
  writes.refuses = () => false;
  writes.sent.length = 0;
  await pressOnce('Send again');
  expect(writes.sent).toEqual([{ path: 'account/connect/healthkit/', body: { scope: 'full' } }]);
  await pressOnce('Continue');
  expect(screen.getByText(/has been uploaded/)).toBeTruthy();
});

// In the second row, heart rate stays at 1 of 9 and counts as failed once the silence ends the
// upload. In the third, sleep itself ended with `false`. One failed stage is enough to keep the
// account from being told.
test.each([
  ['true', 9, 'Upload Complete!', 1],
  ['true', 1, 'The upload did not finish', 0],
  ['false', 9, 'The upload did not finish', 0],
])(
  'twenty silent seconds after a stage has ended with %s and another at %d of 9: "%s"',
  async (completed, count, ending, told) => {
    if (healthUpload) jest.spyOn(healthUpload, 'start').mockResolvedValueOnce();
    const { writes } = await openAs('new', ['Healthkit', { onlyFull: true }]);
    await pressOnce('Start Full Sync');
    await hear('TotalUpdate', { stage: 'sleep', sleepTotal: 3 });
    // No stage has ended yet, so even 30 s of silence must not finish the upload.
    await advanceTime(30_000);
    await hear('Completed', { stage: 'sleep', completed });
    await hear('Completed', { stage: 'weight', completed: 'true' });
    await advanceTime(19_000);
    await hear('SyncUpdate', { stage: 'heartrate', count, totalCount: 9 });
    // This makes 38 s since the last `Completed`, but only 19 s since the `SyncUpdate` that
    // restarted the wait.
    await advanceTime(19_000);
    expect(screen.queryByLabelText('Continue')).toBeNull();
    await advanceTime(1000);
    expect([screen.queryByText(ending), writes.sent.length]).toEqual([expect.anything(), told]);
  },
);

test('an old account that never synced does not look synced, and its quick sync is not taken for a full one', async () => {
  const { writes } = await openAs('uma', ['Sync']);
  expect(screen.queryByText(/has been uploaded/)).toBeNull();
  await pressOnce('Sync recent data');
  await screenLoaded();
  expect(takeAlertTitles()).toEqual([]);
  await pressOnce('Quick Sync');
  await upload(18);
  expect(writes.sent).toEqual([{ path: 'account/connect/healthkit/', body: { scope: 'quick' } }]);
});

test.each([
  [23.9, 1],
  [24, 0],
])('a quick sync %d hours ago holds the full one back %d times', async (hours, alerts) => {
  // At 24 * 3600 = 86,400 s the full sync is no longer held back; the limit itself counts as over.
  await deviceStore.set('lastQuickSyncTimestampX', String(now().unix() - hours * 3600));
  await openAs('hugo', ['Sync']);
  await pressOnce('Sync complete history');
  expect(takeAlertTitles()).toHaveLength(alerts);
});
