import { declareAction, Flux } from '@/core/flux';
import type { BloodPressureReading, ReceivedRecord } from './records';

/**
 * These actions have no effect, because no store listens to them. To store readings, dispatch `receiveBloodpressureData` of
 * `TarrowActions`.
 */
export const BloodPressureActions = Flux.createActions('BloodPressureActions', {
  receiveBloodPressures: declareAction<{ userId: string; bloodpressures?: ReceivedRecord<BloodPressureReading>[] }>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
