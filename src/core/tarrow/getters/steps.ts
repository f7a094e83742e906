/*
 * Reads the step count of a day and sums it up over several days. Each day has at most one step
 * record, so nothing has to be merged within a day.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DaySteps } from '../DayBucket';
import type { TarrowState, UserId } from '../state';
import type { StepTotals } from '../summaries';

export function getStepsByDay(state: TarrowState, userId: UserId, date: string): Partial<DaySteps> {
  return state.readDay(userId, date)?.steps ?? {};
}

export function getDailyStepsForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): Record<string, number> {
  if (!state.users.get(userId ?? '')?.days.size) return {};
  return Object.fromEntries(days.map(({ date }) => [date, state.readDay(userId, date)?.steps?.count ?? 0]));
}

export function getTotalStepsForDays(state: TarrowState, userId: UserId, days: readonly DayRangeEntry[]): StepTotals {
  const totals: StepTotals = { count: 0, average: 0, service: '' };
  let counted = 0;
  for (const { date, moment } of days) {
    const steps = state.readDay(userId, date)?.steps;
    // Days without a record do not lower the average. Counts of 1000 and 2001 with an empty day
    // between them give 3001 / 2, cut to 1500.
    if (!steps) continue;
    if (!counted) totals.service = steps.service ?? '';
    counted += 1;
    totals.count += Math.trunc(steps.count);
    // The first of equal days stays the top day. Its `date` is replaced by the moment of the day.
    if (!totals.topDay || steps.count > totals.topDay.count) totals.topDay = { ...steps, date: moment, moment };
  }
  // A total above 0 means that at least one day was counted, so this never divides by zero.
  if (totals.count) totals.average = Math.trunc(totals.count / counted);
  return totals;
}
