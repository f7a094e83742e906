import { type DateTime, now } from '@/core/time';

const SUNDAY = 0;

export interface GoalWeek {
  /** Monday, 00:00. */
  startline: DateTime;
  /** The Monday after it. */
  deadline: DateTime;
  nextWeek: boolean;
  daysInGoal: number;
}

/** The week of a goal that is set now: the current one, and on a Sunday the one that begins tomorrow. */
export function getNextDeadline(): GoalWeek {
  const today = now();
  const nextWeek = today.day() === SUNDAY;
  const startline = today.add(nextWeek ? 1 : 0, 'day').startOf('isoWeek');
  return { startline, deadline: startline.add(7, 'days'), nextWeek, daysInGoal: 7 };
}
