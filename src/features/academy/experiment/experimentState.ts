/*
 * Gathers what the experiment screen shows into one object: the records from the user store, the
 * days with their logged marks, the sorted journal and the flags that depend on the time. It
 * changes nothing and reads the clock afresh, so a caller has to build it again to see time pass.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import { daysOfExperiment } from '@/core/user/experimentDays';
import type { Experiment } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';

export interface JournalItem {
  kind: 'log' | 'note';
  key: string;
  time?: DateTime;
  text: string;
}

/** Newest first. Within the same second, notes come before log entries. */
function journalOf({ logEntries, notes }: Experiment): JournalItem[] {
  // The key is made from the place in the entry's own list, before sorting, so "log 0" and "note
  // 0" can't clash.
  const items = [
    ...(logEntries ?? []).map(({ time, activity }) => ({ kind: 'log', time, text: activity ?? '' }) as const),
    ...(notes ?? []).map(({ time, text }) => ({ kind: 'note', time, text: text ?? '' }) as const),
  ];
  // An item without a time counts as time 0 and ends up last.
  return items
    .map((item, index) => ({ ...item, key: `${item.kind} ${index}` }))
    .sort((a, b) => (a.time?.unix() ?? 0) - (b.time?.unix() ?? 0))
    .reverse();
}

export function buildExperimentState(id: string) {
  const viewer = UserStore.getViewer();
  const experiment = UserStore.getExperimentById(id);
  const { endTime, logEntries, userId } = experiment;
  const { first, last } = daysOfExperiment(experiment);
  const loggedDays = new Set(logEntries?.map(({ time }) => time?.dayKey()));
  // Counts from the first day, and is 0 while that is unknown, so neither `neglected` nor
  // `missedYesterday` can be true then. On the first day there is no yesterday to have missed.
  const daysIn = first ? now().diff(first, 'days') : 0;
  // `isCurrent` and `ended` are not opposites. For an end at 12:00:00, both are false at 12:00:30,
  // and `ended` turns true after 12:01:00. Without an end time both stay false.
  return {
    viewer,
    experiment,
    benefit: UserStore.getBenefitById(experiment.habit?.benefitId),
    user: UserStore.getUserById(userId),
    isSelf: userId === viewer?.id,
    guest: userId && userId !== viewer?.id ? { ...UserStore.getUserById(userId), id: userId } : undefined,
    isCurrent: Boolean(endTime?.isAfter(now())),
    ended: Boolean(endTime?.isBefore(now().subtract(1, 'minute'))),
    days: TextUtils.getDayRange(first, last).map((day) => ({ ...day, logged: loggedDays.has(day.date) })),
    items: journalOf(experiment),
    /** So little was logged that the experiment will not have a meaningful result. */
    neglected: (logEntries?.length ?? 0) < 2 && daysIn > 3,
    missedYesterday: daysIn > 0 && !loggedDays.has(now().subtract(1, 'day').dayKey()),
    review: experiment.review?.[0],
  };
}

export type ExperimentState = ReturnType<typeof buildExperimentState>;
