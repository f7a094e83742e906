import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { GetDay } from '../openDay';

export type HabitSlot = 1 | 2 | 3;

export function habitHandlers(getDay: GetDay) {
  const handleInsightDoneSaved = () => alert('Habit activity logged...');

  return {
    handleLabsPress: () => getDay().navigation.navigate('Labs', { from: 'habit' }),
    logHabitPress(name: string, slot: HabitSlot) {
      const userId = UserStore.getViewer()?.id;
      if (!userId) return;
      const type = `habit${slot}`;
      const { write } = getDay();
      const time = write.timeOf(name, type);
      write.run(() => InsightActionCreators.sendOnce(userId, { message: name, type, time }), {
        key: type,
        onStored: handleInsightDoneSaved,
        alert: 'Your habit was not logged',
      });
    },
  };
}
