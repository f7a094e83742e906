import { Flux, payload } from '@/core/flux';
import type { BloodPressureReading, Received } from './records';

/** No store listens to these: readings are stored through `receiveBloodpressureData` of `TarrowActions`. */
export const BloodPressureActions = Flux.createActions('BloodPressureActions', {
  receiveBloodPressures: payload<{ userId: string; bloodpressures?: Received<BloodPressureReading>[] }>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
