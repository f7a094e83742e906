/*
 * Starts an upload of health data and passes its progress on to listeners. `start` turns the
 * callback of the service into a promise that settles when the upload has begun. Everything after
 * that arrives as events on `DeviceEventEmitter`, so listeners should subscribe before `start`.
 * The simulation takes the same callbacks and emits on the same emitter, so `upload` treats both
 * alike.
 */
import { DeviceEventEmitter } from 'react-native';
import { deviceStore } from '../deviceStore';
import { findService, requireService } from '../nativeService';
import { inBrowser, isIos } from '../os';
import { simulatedPermissions } from '../permissions/simulatedPermissions';
import type { HealthUpload, UploadEvents, UploadScope, UploadStage, UploadTotalField } from './types';

const DAYS: Record<UploadScope, number> = { quick: 30, full: 365 };
/**
 * Each row has the stage, its average number of entries per day, and the field for its total.
 * "steps" has no field, because its event carries two times instead.
 */
const STAGES: readonly (readonly [UploadStage, perDay: number, UploadTotalField?])[] = [
  ['sleep', 0.95, 'sleepTotal'],
  ['heartrate', 212, 'heartTotal'],
  ['weight', 0.4, 'weightTotal'],
  ['workout', 0.55, 'workoutTotal'],
  ['steps', 1],
  ['bloodpressure', 0.1, 'bloodPressureTotal'],
  ['bloodsugar', 0.2, 'bloodSugarTotal'],
  ['menstrual', 0, 'menstrualTotal'],
  ['bodyfat', 0.15, 'bodyFatTotal'],
];
const HALF_STAGE_MS = 250;

const tell = <Name extends keyof UploadEvents>(name: Name, event: UploadEvents[Name]) =>
  DeviceEventEmitter.emit(name, event);
const pause = () => new Promise((over) => setTimeout(over, HALF_STAGE_MS));

/** Simulates an upload: emits its events, but sends nothing. */
async function playUpload(scope: UploadScope): Promise<void> {
  const last = Date.now();
  const span = {
    firstStepDate: new Date(last - DAYS[scope] * 86_400_000).toISOString(),
    lastStepDate: new Date(last).toISOString(),
  };
  for (const [stage, perDay, field] of STAGES) {
    // For example, "heartrate" in a quick upload has 212 * 30 = 6360 entries, and its first
    // `SyncUpdate` reports 3180. A total of 0, as for "menstrual", still goes through all the
    // events.
    const totalCount = Math.round(perDay * DAYS[scope]);
    await pause();
    // Only this event calls the workout stage "fitness". The others keep the name from `STAGES`.
    tell('CurrentUpdate', { current: stage === 'workout' ? 'fitness' : stage });
    tell('TotalUpdate', { stage, ...(field ? { [field]: totalCount } : span) });
    tell('SyncUpdate', { stage, count: Math.floor(totalCount / 2), totalCount });
    await pause();
    tell('SyncUpdate', { stage, count: totalCount, totalCount });
    tell('Completed', { stage, completed: 'true' });
  }
}

async function startStandIn(scope: UploadScope): Promise<void> {
  // Outside browsers, the simulation needs no permission. In a browser, it asks only if the
  // permission is not given yet.
  const allowed =
    !inBrowser || (await simulatedPermissions.given('health')) || (await simulatedPermissions.ask('health'));
  if (!allowed) throw new Error('Access to the health data was refused.');
  await deviceStore.set('healthkit', 'yes');
  if (scope === 'full') await deviceStore.set('healthkitFull', 'yes');
  // Not awaited, because `start` has to resolve when the upload begins. The first event follows
  // 250 ms later.
  playUpload(scope);
}

type Done = (error?: unknown) => void;

const requests = findService('HealthKitPermissionsManager', {
  // On success, `done` is called without an argument, since any truthy argument would count as an
  // error.
  requestAuthorizationToShareTypesShimCallbackQuick: (done: Done) => startStandIn('quick').then(() => done(), done),
  requestAuthorizationToShareTypesShimCallback: (done: Done) => startStandIn('full').then(() => done(), done),
});
const timer = findService('HealthKitInitialSyncManager', { stopTimer() {}, startTimer() {} });

const upload: HealthUpload = {
  available: !!requests,
  start: (scope) =>
    new Promise((begun, failed) => {
      // This runs inside the promise's executor, so an error thrown by `requireService` rejects
      // the promise.
      const service = requireService(requests, 'Apple Health sync');
      const done: Done = (error) => (error ? failed(error) : begun());
      if (scope === 'quick') service.requestAuthorizationToShareTypesShimCallbackQuick(done);
      else service.requestAuthorizationToShareTypesShimCallback(done);
    }),
  on(name, listener) {
    const subscription = DeviceEventEmitter.addListener(name, listener);
    return () => subscription.remove();
  },
  // Without the timer service, both calls do nothing, whereas `start` rejects without its service.
  stopTimer: () => timer?.stopTimer(),
  startTimer: () => timer?.startTimer(),
};

/** Only available on iOS. */
export const healthUpload: HealthUpload | undefined = isIos ? upload : undefined;
