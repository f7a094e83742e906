import { Flux, payloadType } from '@/core/flux';
import type { BloodPressureReading, ReceivedRecord } from './records';

/**
 * These actions have no effect, because no store listens to them. To store readings, dispatch `receiveBloodpressureData` of
 * `TarrowActions`.
 */
export const BloodPressureActions = Flux.createActions('BloodPressureActions', {
  receiveBloodPressures: payloadType<{ userId: string; bloodpressures?: ReceivedRecord<BloodPressureReading>[] }>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
