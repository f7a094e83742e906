import type { Night, SleepItem } from '@/core/sleep/records';
import type { DateTime } from '@/core/time';
import type { Opened } from './opened';

/** A part of a night, a whole night, or an estimate, which has no id. */
export type SleepToEdit = SleepItem & Pick<Night, 'source'>;

export interface TrackingRoutes {
  Add: Opened;
  Attributes: Opened & { tab?: string };
  Birthday: Opened;
  BloodAdd: Opened & { type: string; subtype?: string };
  BloodHistory: Opened;
  CreateGoal: Opened & { stage?: string };
  EditSleep: Opened & { sleep: SleepToEdit };
  Goal: Opened & { goalId: string };
  ItemAdd: Opened & { type: string; startTime?: DateTime; endTime?: DateTime };
  MoodAdd: Opened & { quick?: boolean; demo?: boolean };
  MoodHistory: Opened;
  SicknessAdd: Opened & { type: string };
  SicknessHistory: Opened;
  Sleep: Opened;
  Analytics: Opened & { userId: string; section: string; subsection?: string; tab?: string; skipQuiz?: boolean };
  Info: Opened & { item: string; page?: string; empty?: boolean };
}
