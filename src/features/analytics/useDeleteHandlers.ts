import { useMemo } from 'react';
import type { Outcome } from '@/core/api';
import type { SleepItem } from '@/core/sleep/records';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import type { MindfulnessEntry, Weight } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import type { User } from '@/core/user/records';
import { useDoubleTapGuard } from '@/shared/hooks/useDoubleTapGuard';
import { useWriteRequest, type WriteOptions } from '@/shared/hooks/useWriteRequest';

export interface DeleteHandlers {
  handleWeightDelete(reading: Weight): void;
  handleMeditationDelete(entry: MindfulnessEntry): void;
  handleSleepDelete(item: SleepItem): void;
}

/**
 * The ids of stored entries are UUIDs, which have 36 characters. An entry with another id was composed by the back end,
 * which cannot delete it.
 */
export const canBeDeleted = ({ id }: MindfulnessEntry): boolean => id.length === 36;

/** Deletes the viewer's own records. The stores hide a record at once, and restore it if the request fails. */
export function useDeleteHandlers({ id: userId = '', username = '' }: User): DeleteHandlers {
  const { run } = useWriteRequest();
  const onTap = useDoubleTapGuard();
  return useMemo(() => {
    const remove = (send: () => Promise<Outcome>, options: WriteOptions<void>) => onTap(() => void run(send, options));
    return {
      handleWeightDelete: ({ id, pounds }) =>
        remove(
          () =>
            pounds
              ? TarrowActionCreators.deleteWeight(userId, id, pounds)
              : TarrowActionCreators.deleteBodyfat(userId, id),
          {
            key: id,
            alert: 'This reading was not deleted',
            // Fetches the forecast again, because it was based on the deleted weight.
            onStored: () => pounds && TarrowActionCreators.fetchWeightForecast(userId),
          },
        ),
      handleMeditationDelete: ({ id }) =>
        remove(() => TarrowActionCreators.deleteMeditation(userId, id), {
          key: id,
          alert: 'This meditation was not deleted',
        }),
      handleSleepDelete: (item) =>
        remove(() => SleepActionCreators.deleteSleepItem(userId, username, item), {
          key: item.id,
          alert: 'This sleep was not deleted',
        }),
    };
  }, [run, onTap, userId, username]);
}
