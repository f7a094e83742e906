/*
 * Logs one of three numbered habits as a message of the signed-in user. A press starts a write
 * under the habit's own key, which first fetches today's feed items and sends the message only if
 * the store has none of that type.
 */
import type { Outcome } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { GetDay } from '../displayedDay';

export type HabitSlot = 1 | 2 | 3;

/** A habit counts once a day, so this first checks whether it was logged on another device. */
async function logOnce(userId: string, message: string, type: string): Promise<Outcome> {
  const today = now().dayKey();
  await InsightActionCreators.fetchXFeedItems(userId, today, today, true);
  // A habit that is already logged counts as a success, so the caller gets no error for it.
  if (InsightStore.getMealSubject(userId, today, type)) return { ok: true, value: undefined };
  return InsightActionCreators.sendMessage(userId, message, type);
}

export function habitHandlers(getDay: GetDay) {
  const handleInsightDoneSaved = () => alert('Habit activity logged...');

  return {
    handleLabsPress: () => getDay().navigation.navigate('Labs', { from: 'habit' }),
    logHabitPress(name: string, slot: HabitSlot) {
      const userId = UserStore.getViewer()?.id;
      if (!userId) return;
      // Slot 2 gives 'habit2', which is both the key of the write and the type that logOnce looks
      // for.
      const type = `habit${slot}`;
      const { write } = getDay();
      write.run(() => logOnce(userId, name, type), {
        key: type,
        onStored: handleInsightDoneSaved,
        alert: 'Your habit was not logged',
      });
    },
  };
}
