import { isCompleted } from '@/core/goals/completion';
import type { Goal } from '@/core/goals/records';
import { clamp, toNumber } from '@/core/text/numeric';
import type { UserWithUnits } from '@/core/text/units';
import { now } from '@/core/time';
import { type GoalValues, kindOf } from './kinds';

const DAYS = 7;

const asShare = (value: number): number => clamp(value, 0, 1);

function termsOf({ metadata }: Goal, viewer: UserWithUnits): GoalValues {
  const start = toNumber(metadata?.startValue);
  return { goal: toNumber(metadata?.goalValue) || 0, start: Number.isNaN(start) ? undefined : start, viewer };
}

/**
 * Returns the sentence that describes the goal, such as "Lose 4.5% bodyfat". With `subtitle`, returns the line below it.
 */
export function getGoalDescription(goal: Goal, viewer: UserWithUnits, subtitle?: boolean): string {
  const kind = kindOf(goal.goalType);
  return (subtitle ? kind?.subtitle : kind?.sentence)?.(termsOf(goal, viewer)) ?? '';
}

export function goalTargetText(goal: Goal, viewer: UserWithUnits): string {
  const kind = kindOf(goal.goalType);
  return (kind?.target ?? kind?.sentence)?.(termsOf(goal, viewer)) ?? '';
}

const doneOf = ({ goalProgress }: Goal, field: string): number => toNumber(goalProgress?.[field]) || 0;

/**
 * Returns the progress as a fraction of at most 1. For a goal of weight or body fat, `done` is the current value, and the
 * progress is negative if the user has moved away from the goal.
 */
export function getProgressPercent(goal: Goal, viewer: UserWithUnits): number {
  const progress = kindOf(goal.goalType)?.progress;
  const done = progress ? doneOf(goal, progress.field) : 0;
  if (!progress || !done || done <= (progress.above ?? 0)) return 0;
  const terms = termsOf(goal, viewer);
  // A goal is stored with more decimals than its texts show. So an amount that is written like the goal has reached it.
  if (progress.write && progress.write(done, viewer) === progress.write(terms.goal, viewer)) return 1;
  const share = progress.share(done, terms);
  return Number.isFinite(share) ? Math.min(1, share) : 0;
}

export function getProgressText(goal: Goal, viewer: UserWithUnits, lastWeek?: boolean): string {
  const progress = kindOf(goal.goalType)?.progress;
  if (!progress) return '';
  const done = doneOf(goal, progress.field);
  return done ? progress.text(done, termsOf(goal, viewer), lastWeek) : progress.none;
}

export interface GoalStatus {
  /** 0 to 100. */
  percent: number;
  completed: boolean;
  /** How much of the goal's week has passed, 0 to 1. */
  passed: number;
  over: boolean;
  started: boolean;
  /** Whether progress is measured for this type of goal. */
  measured: boolean;
}

/** Returns the progress of a goal and of its week. The week counts as over in its last two hours already. */
export function goalStatusOf(goal: Goal, viewer: UserWithUnits): GoalStatus {
  const present = now();
  const percent = 100 * asShare(getProgressPercent(goal, viewer));
  const daysLeft = goal.endTime?.diff(present, 'day', true) ?? DAYS;
  const passed = asShare((DAYS - daysLeft) / DAYS);
  return {
    percent,
    completed: isCompleted(percent),
    passed,
    over: passed > 0.989,
    started: goal.startTime?.isBefore(present) ?? false,
    measured: Boolean(kindOf(goal.goalType)?.progress),
  };
}
