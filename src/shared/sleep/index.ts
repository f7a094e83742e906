import { type Outcome, unsentFailure } from '@/core/api';
import type { Night } from '@/core/sleep/records';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import type { User } from '@/core/user/records';

/**
 * Saves detected nights as entries of the user's own. Check `isPaused` before each save: it is true for `pause` ms after
 * the last one.
 */
export function createNightSaver(pause: number) {
  let lastSave = Number.NEGATIVE_INFINITY;
  return {
    isPaused: (): boolean => Date.now() - lastSave < pause,

    /**
     * Resolves once the saved night has been fetched, or the save has failed. Before that, the app still shows the night as
     * unsaved.
     */
    save(viewer: User | null | undefined, { startTime, endTime }: Night): Promise<Outcome> {
      const { id, username = '' } = viewer ?? {};
      if (!id || !startTime || !endTime) return unsentFailure();
      lastSave = Date.now();
      return new Promise((resolve) => {
        const saving = SleepActionCreators.createSleepItem(id, username, startTime, endTime, () => resolve(saving));
        saving.then((outcome) => outcome.ok || resolve(outcome));
      });
    },
  };
}
