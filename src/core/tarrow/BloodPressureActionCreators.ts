/*
 * Requests a user's latest blood pressure readings, 50 unless `num` says otherwise, and dispatches
 * them with the user's id; the promise gives only a boolean, so callers take the readings from the
 * store.
 */
import { ApiClient, path } from '@/core/api';
import { read } from './creators/requests';
import type { BloodPressureReading, ReceivedRecord } from './records';
import { TarrowActions } from './TarrowActions';

/** The readings are stored in `TarrowStore`. */
export const BloodPressureActionCreators = {
  getLatestBloodPressures: (userId: string, num = 50): Promise<boolean> =>
    read(
      ApiClient.getJson<{ bloodpressures: ReceivedRecord<BloodPressureReading>[] }>(
        path`data/user/${userId}/latest/bloodpressures/`,
        { num },
      ),
      ({ bloodpressures }) => {
        TarrowActions.receiveBloodpressureData({ userId, bloodpressures });
      },
    ),
};
