/*
 * Opens the sleep editor for a night and hands a predicted night to the saver. A save needs a
 * saver that isn't paused, a prediction with a length and a day whose sleep is marked as missing.
 */
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import { alert } from '@/platform/alert';
import { detectedNightSaver } from '@/shared/sleep';
import type { GetDay } from '../openDay';

/** A saved night takes some seconds to come back; until then the same one could be saved again. */
const PAUSE = 10_000;

export function sleepHandlers(getDay: GetDay) {
  // Shared by all calls of handleSleepSave, so that a second press meets the pause of the first.
  const saver = detectedNightSaver(PAUSE);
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
      if (saver.isPaused()) return;
      set({ startedSleepSave: true });
      timers.after(9000, () => set({ startedSleepSave: false }));
      if (!sleepAi?.duration) return;
      if (!sleep?.missing) return alert('Already saved a sleep for this day!');
      saver.save(viewer, sleepAi);
    },
  };
}
