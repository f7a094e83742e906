import type { DateTime } from '@/core/time';
import type { Opened } from './opened';

export interface TrackingRoutes {
  Add: Opened;
  Attributes: Opened & { tab?: string };
  Birthday: Opened;
  BloodAdd: Opened & { type: string; subtype?: string };
  BloodHistory: Opened;
  CreateGoal: Opened & { stage?: string };
  EditSleep: Opened & { sleep: object };
  Goal: Opened & { goalId: string };
  ItemAdd: Opened & { type: string; startTime?: DateTime; endTime?: DateTime };
  MoodAdd: Opened & { quick?: boolean };
  MoodHistory: Opened;
  SicknessAdd: Opened & { type: string };
  SicknessHistory: Opened;
  Sleep: Opened;
  Analytics: Opened & { userId: string; section: string; subsection?: string; tab?: string };
  Info: Opened & { item: string; page?: string; empty?: boolean };
}
