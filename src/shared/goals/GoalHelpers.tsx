import type { ReactElement } from 'react';
import type { DailyTodos, Goal } from '@/core/goals/records';
import type { Weight } from '@/core/tarrow/records';
import type { UserWithUnits } from '@/core/text/units';
import type { DateTime } from '@/core/time';
import type { Navigation } from '@/shared/navigation';
import {
  getDefaultGoal,
  getGoalColor,
  getGoalName,
  getIconImage,
  goalBackground,
  goalColor,
  goalTint,
} from './appearance';
import { DayTodos } from './DayTodos';
import type { TodoDay } from './dayChecklist';
import { GoalRow } from './GoalRow';
import { getNextDeadline } from './goalWeek';
import { getGoalDescription, getProgressPercent, getProgressText } from './measures';

/** The texts, colours and progress of goals, so that they are the same on every screen. */
export const GoalHelpers = {
  getNextDeadline,
  getDefaultGoal,

  getGoalName,
  getGoalColor,
  goalTint,
  goalBackground,
  goalColor,
  getIconImage,

  getGoalDescription,
  getProgressPercent,
  getProgressText,

  /** A goal as a row of a list. */
  renderGoal: (
    goal: Goal,
    viewer: UserWithUnits,
    onPress: (goalId: string) => void,
    hideArrow?: boolean,
    light?: boolean,
  ): ReactElement => <GoalRow goal={goal} viewer={viewer} onPress={onPress} hideArrow={hideArrow} light={light} />,

  /** A checklist of what the goals require on one day. */
  renderDayTodos: (
    day: TodoDay,
    light: boolean | undefined,
    todos: DailyTodos,
    weight: Partial<Weight> | null | undefined,
    navigate: Navigation['navigate'],
    withMeals: boolean,
    date: DateTime,
    userId: string,
    canSuggest: boolean,
    viewer: UserWithUnits,
  ): ReactElement => (
    <DayTodos
      day={day}
      light={light}
      todos={todos}
      weight={weight}
      navigate={navigate}
      withMeals={withMeals}
      date={date}
      userId={userId}
      canSuggest={canSuggest}
      viewer={viewer}
    />
  ),
};
