import type { ComputerSummary, ReceivedRecord, StepRecord } from '../records';
import type { TarrowState } from '../state';

/** Services only ever correct a day's steps upwards, so a lower count is outdated and ignored. */
export function storeSteps(
  state: TarrowState,
  userId: string,
  records: readonly ReceivedRecord<StepRecord>[] | undefined,
): void {
  for (const record of records ?? []) {
    if (!record?.date) continue;
    const day = state.user(userId).day(record.date);
    const count = record.steps ?? 0;
    if (day.steps && day.steps.count > count) continue;
    day.steps = { count, service: record.service, latestTime: record.endTime };
  }
}

/** A summary without any computer use does not replace an earlier one. */
export function storeComputerSummary(
  state: TarrowState,
  userId: string,
  summary: ReceivedRecord<ComputerSummary>,
): void {
  if (!summary?.date) return;
  const day = state.user(userId).day(summary.date);
  const { productive = 0, unproductive = 0, topPositive, topNegative, latest } = summary;
  if (!productive && !unproductive) return;
  day.computer = {
    totalSeconds: productive + unproductive,
    productiveSeconds: productive,
    productiveApps: topPositive,
    unproductiveApps: topNegative,
    latest,
  };
}
