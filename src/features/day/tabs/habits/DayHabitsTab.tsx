import type { DailyTodos } from '@/core/goals/records';
import type { Weight } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { Attribute, User } from '@/core/user/records';
import type { TodoDay } from '@/shared/goals';
import type { Navigation } from '@/shared/navigation';
import type { DayUserState, Guest } from '../../data';
import type { HabitSlot } from './habitActions';

export interface DayHabitsTabProps extends TodoDay {
  date: DateTime;
  isToday: boolean;
  daysAgo: number;
  goalTodos: Partial<DailyTodos>;
  weight: Weight | null;
  attributes: Record<string, Attribute>;
  habitLogs: DayUserState['habitLogs'];
  foodTrackingStrategy: string;
  viewer: User | null;
  /** Somebody else's habits are not shown. */
  guest?: Guest;
  light?: boolean;
  navigation: Pick<Navigation, 'navigate'>;
  handleGoalCreatePress: () => void;
  handleLabsPress: () => void;
  logHabitPress: (name: string, slot: HabitSlot) => void;
}

/** What the week's goals ask of the day, and the habits to repeat. */
export function DayHabitsTab(_props: DayHabitsTabProps) {
  return null;
}
