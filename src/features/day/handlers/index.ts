import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import type { GetDay } from '../openDay';
import { refresh } from '../requests';
import { frameHandlers } from './frame';
import { habitHandlers } from './habits';
import { journalHandlers } from './journal';
import { navigationHandlers } from './navigation';
import { sleepHandlers } from './sleep';

/** Everything that can be pressed on the screen. Made once, so that no part is drawn again for a new handler. */
export function handlersOf(getDay: GetDay) {
  return {
    ...frameHandlers(getDay),
    ...navigationHandlers(getDay),
    ...sleepHandlers(getDay),
    ...journalHandlers(getDay),
    ...habitHandlers(getDay),
    handleRefresh: () => refresh(getDay),
    async refetchNutrition(): Promise<void> {
      const { date, data } = getDay();
      const day = date.dayKey();
      if (data.viewer?.id)
        await TarrowActionCreators.fetchEndpointDateRangeData(data.viewer.id, day, day, 'food-item', true);
    },
  };
}

export type DayHandlers = ReturnType<typeof handlersOf>;
