import { Flux, payload } from '@/core/flux';
import type { BloodPressureReading, Received } from './records';

/**
 * These actions have no effect, because no store listens to them. To store readings, dispatch `receiveBloodpressureData` of
 * `TarrowActions`.
 */
export const BloodPressureActions = Flux.createActions('BloodPressureActions', {
  receiveBloodPressures: payload<{ userId: string; bloodpressures?: Received<BloodPressureReading>[] }>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
