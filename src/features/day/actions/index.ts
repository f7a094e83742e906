import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import type { GetDay } from '../openDay';
import { refresh } from '../requests';
import { habitActions, journalActions } from '../tabs';
import { frameActions } from './frame';
import { navigationActions } from './navigation';
import { sleepActions } from './sleep';

/** Everything that can be pressed on the screen. Made once, so that no part is drawn again for a new handler. */
export function actionsOf(getDay: GetDay) {
  return {
    ...frameActions(getDay),
    ...navigationActions(getDay),
    ...sleepActions(getDay),
    ...journalActions(getDay),
    ...habitActions(getDay),
    handleRefresh: () => refresh(getDay),
    async refetchNutrition(): Promise<void> {
      const { date, data } = getDay();
      const day = date.dayKey();
      if (data.viewer?.id)
        await TarrowActionCreators.fetchEndpointDateRangeData(data.viewer.id, day, day, 'food-item', true);
    },
  };
}

export type DayActions = ReturnType<typeof actionsOf>;
