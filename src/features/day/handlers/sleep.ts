import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { alert } from '@/platform/alert';
import type { GetDay } from '../openDay';

/** A saved night takes some seconds to come back; until then the same one could be saved again. */
const PAUSE = 10_000;

export function sleepHandlers(getDay: GetDay) {
  let lastSave = Number.NEGATIVE_INFINITY;
  const handleSleepEdit = (sleep: SleepItem | SleepPrediction) => getDay().navigation.navigate('EditSleep', { sleep });

  return {
    handleSleepEdit,
    handlePredictedSleepEdit() {
      const { sleepAi } = getDay().data;
      if (sleepAi?.duration) handleSleepEdit(sleepAi);
    },
    handleSleepSave() {
      const { data, timers, set } = getDay();
      const { sleep, sleepAi, viewer } = data;
      if (Date.now() - lastSave < PAUSE) return;
      set({ startedSleepSave: true });
      timers.after(9000, () => set({ startedSleepSave: false }));
      if (!sleepAi?.duration) return;
      if (!sleep?.missing) return alert('Already saved a sleep for this day!');
      const { startTime, endTime } = sleepAi;
      if (!viewer?.id || !startTime || !endTime) return;
      lastSave = Date.now();
      SleepActionCreators.createSleepItem(viewer.id, viewer.username ?? '', startTime, endTime);
    },
  };
}
