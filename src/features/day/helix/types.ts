import type { ReactNode } from 'react';
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { DayData, Guest } from '../data';

/** What a row of the day leads to when it is pressed. */
export type DaySection = 'sleep' | 'brain' | 'heart' | 'mindfulness' | 'food' | 'glucose' | 'fitness' | 'core';

export type WorkoutKind = 'run' | 'bike' | 'gym';

/** What can be pressed in a day. A row whose handler is missing shows its data and does nothing. */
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
  /** The list was pulled down. */
  handleRefresh?: () => void;
}

export interface HelixDayProps extends DayData, HelixHandlers {
  /** Whose day it is. */
  viewer: User | null;
  /** "today", "yesterday" or the date. */
  title: string;
  /** The first instant of the day: every position is measured from it. */
  date: DateTime;
  dayStart: DateTime;
  dayEnd: DateTime;
  /** How much of the day has gone by: 100 for every day but today. */
  percent: number;
  /** Marks the present time. */
  today?: boolean;
  /** The day is on screen. What changes while it is not is drawn later. */
  showing?: boolean;
  light?: boolean;
  /** Somebody else's day, which can only be read. */
  guest?: Guest;
  /** The canned day of the demo account. */
  demo?: boolean;
  fullscreen?: boolean;
  /** How much larger than usual the system draws text. */
  multiplier?: number;
  /** Hints for beginners are on: the paragraph stands above the day. */
  tw?: boolean;
  renderParagraph?: () => ReactNode;
  /** The night that the phone noticed is being saved. */
  startedSleepSave?: boolean;
}

/** The kinds of data that a goal can be set for in a day's boxes. */
export type GoalCreateKind = 'computer' | 'meditation' | 'steps' | 'workouts';

/** Invites to set a goal where there is none; draws nothing where goals are not set. */
export type RenderGoalCreateButton = (kind: GoalCreateKind, compact: boolean) => ReactNode;
