import type { HeartrateDay, HeartrateSample, Received } from '../records';
import type { TarrowState } from '../state';
import { dayKeyOf } from './dayKeys';
import { fileOnce } from './once';

/** Takes samples, and days of samples, mixed as answers mix them. */
export function fileHeartrates(
  state: TarrowState,
  userId: string,
  received: readonly Received<HeartrateSample | HeartrateDay>[] | undefined,
): void {
  const samples = (received ?? []).flatMap((entry): Received<HeartrateSample>[] =>
    entry && 'heartrates' in entry ? (entry.heartrates ?? []) : [entry as Received<HeartrateSample>],
  );
  for (const sample of fileOnce(state, userId, 'heartrates', samples, ({ bpm }) => bpm)) {
    const day = state.user(userId).day(dayKeyOf(sample.time));
    if (!day.latestHeartrate || sample.time.isAfter(day.latestHeartrate.time)) day.latestHeartrate = sample;
    if (!day.minHeartrate || sample.bpm < day.minHeartrate.bpm) day.minHeartrate = sample;
    if (!day.maxHeartrate || sample.bpm > day.maxHeartrate.bpm) day.maxHeartrate = sample;
  }
}
