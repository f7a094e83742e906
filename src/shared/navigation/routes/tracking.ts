/*
 * Types what the screens for logging and viewing health records are opened with. Adding screens
 * that serve several kinds of record, such as `BloodAdd` and `ItemAdd`, require a `type`.
 * `EditSleep` is handed the record itself, because an id could not identify a predicted sleep.
 */
import type { Night, SleepItem } from '@/core/sleep/records';
import type { DateTime } from '@/core/time';
import type { CommonParams } from './commonParams';

/** A single sleep record, a whole night, or a predicted sleep, which has no `id`. */
export type SleepToEdit = SleepItem & Pick<Night, 'source'>;

export interface TrackingRoutes {
  Add: CommonParams;
  Attributes: CommonParams & { tab?: string };
  Birthday: CommonParams;
  BloodAdd: CommonParams & { type: string; subtype?: string };
  BloodHistory: CommonParams;
  CreateGoal: CommonParams & { stage?: string };
  EditSleep: CommonParams & { sleep: SleepToEdit };
  Goal: CommonParams & { goalId: string };
  ItemAdd: CommonParams & { type: string; startTime?: DateTime; endTime?: DateTime };
  MoodAdd: CommonParams & { quick?: boolean; demo?: boolean };
  MoodHistory: CommonParams;
  SicknessAdd: CommonParams & { type: string };
  SicknessHistory: CommonParams;
  Sleep: CommonParams;
  Analytics: CommonParams & { userId: string; section: string; subsection?: string; tab?: string; skipQuiz?: boolean };
  Info: CommonParams & { item: string; page?: string; empty?: boolean };
}
