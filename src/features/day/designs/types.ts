import type { ReactNode } from 'react';
import type { Sport } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import type { DayData } from '../data';
import type { WorkoutKind } from '../helix';

/** A day's food in sums: grams, and millilitres of water. */
export interface DayNutrients {
  totalCalories?: number;
  totalCarbs?: number;
  totalFat?: number;
  totalProtein?: number;
  totalWater?: number;
}

/** What a part of the day leads to when it is pressed. */
export type DesignSection =
  'sleep' | 'brain' | 'heart' | 'mindfulness' | 'core' | 'glucose' | 'meals' | 'fitness' | 'places';

/** What the compact ways of drawing a day are given. */
export interface DayDesignProps extends DayData {
  /** Whose day it is. */
  viewer: User;
  title: 'today' | 'yesterday';
  /** The first instant of the day. */
  date: DateTime;
  nutrients?: DayNutrients;
  /** What changes while the day is not on screen is drawn later. Without it a day is drawn once. */
  showing?: boolean;
  light?: boolean;
  /** The night that the phone noticed is being saved. */
  startedSleepSave?: boolean;

  handleDayPress?: (section: DesignSection) => void;
  handleSleepSave?: () => void;
  handlePredictedSleepEdit?: () => void;
  handleMoodPress?: () => void;
  handleWorkoutPress?: (workout: Sport, kind: WorkoutKind) => void;
  /** The day was pulled down. */
  handleRefresh?: () => void;

  // What the host draws between the parts of the day.
  renderParagraph?: () => ReactNode;
  renderObjectives?: () => ReactNode;
  renderMeals?: () => ReactNode;
  renderOverlay?: () => ReactNode;
  renderBottomButtons?: () => ReactNode;
}
