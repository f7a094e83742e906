import type { ReactNode } from 'react';
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { DayData, Guest } from '../data';

/** The section that opens when a row of the day is pressed. */
export type DaySection = 'sleep' | 'brain' | 'heart' | 'mindfulness' | 'food' | 'glucose' | 'fitness' | 'core';

export type WorkoutKind = 'run' | 'bike' | 'gym';

/** The press handlers of a day. A row without its handler shows its data, but can't be pressed. */
export interface HelixHandlers {
  handleDayPress?: (section: DaySection) => void;
  handleGoalPress?: (goalId: string) => void;
  handleGoalCreatePress?: () => void;
  handleSleepEdit?: (sleep: SleepItem | SleepPrediction) => void;
  handleSleepSave?: () => void;
  handlePredictedSleepEdit?: () => void;
  handleWorkoutPress?: (workout: Sport, kind: WorkoutKind) => void;
  handleMoodPress?: () => void;
  handleMealPress?: (meal: string | undefined) => void;
  /** Called when the user pulls to refresh. */
  handleRefresh?: () => void;
}

export interface HelixDayProps extends DayData, HelixHandlers {
  /** Whose day it is. */
  viewer: User | null;
  /** "today", "yesterday" or the date. */
  title: string;
  /** The start of the day. `dayStart` is the same time. */
  date: DateTime;
  dayStart: DateTime;
  dayEnd: DateTime;
  /** How much of the day has gone by: 100 for every day but today. */
  percent: number;
  /** Whether the day is today. If so, a marker shows the current time. */
  today?: boolean;
  /** Whether the day is on screen. Changes while it isn't are rendered later. */
  showing?: boolean;
  light?: boolean;
  /** Another user, whose day is read-only. */
  guest?: Guest;
  /** Whether the day belongs to the demo, which shows fixed data. */
  demo?: boolean;
  fullscreen?: boolean;
  /** The system's font scale. */
  multiplier?: number;
  /** Hints for beginners are on: the paragraph is shown above the day. */
  tw?: boolean;
  renderParagraph?: () => ReactNode;
  /** The automatically detected night is being saved. */
  startedSleepSave?: boolean;
}

/** The kinds of data for which a day offers to set a goal. */
export type NewGoalKind = 'computer' | 'meditation' | 'steps' | 'workouts';

/** Renders a button for setting a goal, or nothing where that isn't possible. */
export type RenderGoalCreateButton = (kind: NewGoalKind, compact: boolean) => ReactNode;
