import type { NativeModules } from 'react-native';

jest.unmock('@/platform/health/store');

const build = globalThis as { __DEV__?: boolean };
afterEach(() => {
  build.__DEV__ = true;
});

/** Loads the platform's modules as in a release build on iOS that has only these native modules. */
function release(modules: typeof NativeModules = {}) {
  jest.resetModules();
  const native: typeof import('react-native') = require('react-native');
  Object.assign(native.NativeModules, modules);
  build.__DEV__ = false;
  return {
    ...(require('./push') as typeof import('./push')),
    ...(require('./placesTracking') as typeof import('./placesTracking')),
    ...(require('./health') as typeof import('./health')),
    ...(require('./health/upload') as typeof import('./health/upload')),
    ...(require('./health/samsung') as typeof import('./health/samsung')),
    ...(require('./appIcon') as typeof import('./appIcon')),
  };
}

test('without the native modules no stand-in reports success', async () => {
  const { push, placesTracking, SamsungHealth, healthUpload, ...rest } = release();
  const calls = [
    () => push.associateUserId('ann'),
    push.triggerNotifications,
    () => healthUpload?.start('quick'),
    () => healthUpload?.start('full'),
    ...[placesTracking, SamsungHealth].flatMap(Object.values).filter((member) => typeof member === 'function'),
  ];
  for (const call of calls) await expect(call()).rejects.toThrow('is not available');
  for (const service of [push, placesTracking, SamsungHealth, healthUpload]) expect(service?.available).toBe(false);
  expect([rest.healthFood, rest.healthPermissions, rest.AppIconManager]).toEqual([undefined, undefined, undefined]);
});

test('a native module is found by its name, and its error is passed on', async () => {
  const associateUserId = jest.fn();
  const { push, healthUpload } = release({
    ParseHelper: { associateUserId },
    HealthKitPermissionsManager: {
      requestAuthorizationToShareTypesShimCallbackQuick: (done: () => void) => done(),
      requestAuthorizationToShareTypesShimCallback: (done: (error: string) => void) => done('refused'),
    },
  });
  await push.associateUserId('ann');
  expect(associateUserId).toHaveBeenCalledWith('ann');
  await healthUpload?.start('quick');
  await expect(healthUpload?.start('full')).rejects.toBe('refused');
});
