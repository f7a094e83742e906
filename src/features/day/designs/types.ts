import type { ReactNode } from 'react';
import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { DayData } from '../data';
import type { WorkoutKind } from '../helix';

/** The totals of a day's food, in grams. Water is in millilitres. */
export interface DayNutrients {
  totalCalories?: number;
  totalCarbs?: number;
  totalFat?: number;
  totalProtein?: number;
  totalWater?: number;
}

/** The section that opens when a part of the day is pressed. */
export type DesignSection =
  'sleep' | 'brain' | 'heart' | 'mindfulness' | 'core' | 'glucose' | 'meals' | 'fitness' | 'places';

/** The props of the compact designs of a day. */
export interface DayDesignProps extends DayData {
  /** Whose day it is. */
  viewer: User;
  title: 'today' | 'yesterday';
  /** The first instant of the day. */
  date: DateTime;
  nutrients?: DayNutrients;
  /**
   * While this is false, changes aren't rendered until the day is on screen again. If it is left out, the day never
   * re-renders.
   */
  showing?: boolean;
  light?: boolean;
  /** The automatically detected night is being saved. */
  startedSleepSave?: boolean;

  handleDayPress?: (section: DesignSection) => void;
  handleSleepSave?: () => void;
  handlePredictedSleepEdit?: () => void;
  handleMoodPress?: () => void;
  handleWorkoutPress?: (workout: Sport, kind: WorkoutKind) => void;
  /** Called when the user pulls to refresh. */
  handleRefresh?: () => void;

  // Content that the parent adds between the parts of the day.
  renderParagraph?: () => ReactNode;
  renderObjectives?: () => ReactNode;
  renderMeals?: () => ReactNode;
  renderOverlay?: () => ReactNode;
  renderBottomButtons?: () => ReactNode;
}
