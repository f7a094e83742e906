import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { GetDay } from '../openDay';

export type HabitSlot = 1 | 2 | 3;

export function habitHandlers(getDay: GetDay) {
  // A second press before the answer would count the habit twice.
  const logging = new Set<HabitSlot>();
  const handleInsightDoneSaved = (logged: boolean) => {
    if (logged) alert('Habit activity logged...');
  };

  return {
    handleLabsPress: () => getDay().navigation.navigate('Labs', { from: 'habit' }),
    handleInsightDoneSaved,
    logHabitPress(name: string, slot: HabitSlot) {
      const userId = UserStore.getViewer()?.id;
      if (!userId || logging.has(slot)) return;
      logging.add(slot);
      InsightActionCreators.sendMessage(userId, name, `habit${slot}`, (logged) => {
        logging.delete(slot);
        handleInsightDoneSaved(logged);
      });
    },
  };
}
