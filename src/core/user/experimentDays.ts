import { type DateTime, parseDay } from '@/core/time';
import { experimentSpan } from './experimentSpan';
import type { Experiment } from './programmeRecords';

/** Returns the midnights at which an experiment's first and last day begin. */
export function daysOfExperiment({ startTime, endTime }: Experiment): { first?: DateTime; last?: DateTime } {
  if (!startTime) return {};
  const begun = startTime.startOf('day').isSame(startTime) ? startTime.dayKey() : undefined;
  const { from, to } = experimentSpan(startTime.valueOf(), (endTime ?? startTime).valueOf(), begun);
  return { first: parseDay(from), last: endTime && parseDay(to) };
}
