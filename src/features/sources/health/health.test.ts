import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { AccountActions } from '@/core/accounts/AccountActions';
import { AccountStore } from '@/core/accounts/AccountStore';
import { now } from '@/core/time';
import { deviceStore } from '@/platform/deviceStore';
import { healthUpload } from '@/platform/health/upload';
import { responseCache } from '@/platform/responseCache';
import { newAlerts, openAs, opened, pressOnce, pressTwice } from '@/testing/member';
import { holdTime, pass } from '@/testing/openApp';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

beforeEach(async () => {
  holdTime();
  AccountActions.receiveUserLogout();
  await Promise.all([deviceStore.clear(), responseCache?.clearAll()]);
});
afterEach(() => jest.useRealTimers());

const hear = (name: string, event: object) => act(async () => DeviceEventEmitter.emit(name, event));

test('a full sync gets over a refused permission and a refused request, and ends in the confirmation', async () => {
  const { writes } = await openAs('new', ['Sync']);
  await pressOnce('Sync complete history');
  await opened();
  if (healthUpload) jest.spyOn(healthUpload, 'start').mockRejectedValueOnce(new Error('refused'));
  await pressOnce('Start Full Sync');
  expect([newAlerts(), writes.sent]).toEqual([['The sync could not start'], []]);

  writes.refuses = () => true;
  await pressTwice('Start Full Sync');
  expect(newAlerts()).toEqual(['Apple Health was not connected to your account']);
  expect(writes.sent).toEqual([{ path: 'account/connect/healthkit/', body: { scope: 'full' } }]);
  writes.refuses = () => false;
  await pressOnce('Send again');
  expect(AccountStore.getMaxHealthkitSync()).toBe('full');

  for (let half = 0; half < 7; half++) await pass(250);
  for (const text of ['LOADING WORKOUTS', '77k found', '365 days']) expect(screen.getByText(text)).toBeTruthy();
  for (let half = 7; half < 18; half++) await pass(250);
  expect(screen.getByText('Upload Complete!')).toBeTruthy();
  await pressOnce('Continue');
  expect(screen.getByText(/has been uploaded/)).toBeTruthy();
});

test.each([
  ['true', 'Upload Complete!'],
  ['false', 'The upload did not finish'],
])('only twenty silent seconds after a stage has ended with %s bring "%s"', async (completed, ending) => {
  await openAs('new', ['Healthkit', { onlyFull: false }]);
  await hear('TotalUpdate', { stage: 'sleep', sleepTotal: 3 });
  await pass(30_000);
  await hear('Completed', { stage: 'sleep', completed });
  await pass(19_000);
  await hear('SyncUpdate', { stage: 'heartrate', count: 1, totalCount: 9 });
  await pass(19_000);
  expect(screen.queryByLabelText('Continue')).toBeNull();
  await pass(1000);
  expect(screen.getByText(ending)).toBeTruthy();
});

test('an old account that never synced is not told that it has', async () => {
  await openAs('uma', ['Sync']);
  expect(screen.queryByText(/has been uploaded/)).toBeNull();
  await pressOnce('Sync recent data');
  expect(newAlerts()).toEqual(['Repeat Quick Sync']);
});

test.each([
  [23.9, 1],
  [24, 0],
])('a quick sync %d hours ago holds the full one back %d times', async (hours, alerts) => {
  await deviceStore.set('lastQuickSyncTimestampX', String(now().unix() - hours * 3600));
  await openAs('hugo', ['Sync']);
  await pressOnce('Sync complete history');
  expect(newAlerts()).toHaveLength(alerts);
});
