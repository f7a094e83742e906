import { type DateTime, now } from '@/core/time';

const SUNDAY = 0;

export interface GoalWeek {
  /** Monday, 00:00. */
  startline: DateTime;
  /** The Monday after `startline`. */
  deadline: DateTime;
  nextWeek: boolean;
  daysInGoal: number;
}

/** Returns the week for a goal that is set now: the current week, or on a Sunday the one that begins tomorrow. */
export function getNextDeadline(): GoalWeek {
  const today = now();
  const nextWeek = today.day() === SUNDAY;
  const startline = today.add(nextWeek ? 1 : 0, 'day').startOf('isoWeek');
  return { startline, deadline: startline.add(7, 'days'), nextWeek, daysInGoal: 7 };
}
