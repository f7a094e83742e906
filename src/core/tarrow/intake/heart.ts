/*
 * Stores heart rate samples and keeps the latest, lowest and highest sample of a day up to date.
 * `storeHeartrates` unpacks whole days, drops samples without a bpm and passes the rest to
 * `storeNewRecords`, which calls `noteExtremes` just for those it newly stored.
 */
import type { DayBucket } from '../DayBucket';
import type { HeartrateDay, HeartrateSample, ReceivedRecord } from '../records';
import type { TarrowState } from '../state';
import { storeNewRecords } from './newRecords';

function noteExtremes(sample: HeartrateSample, day: DayBucket): void {
  if (!day.latestHeartrate || sample.time.isAfter(day.latestHeartrate.time)) day.latestHeartrate = sample;
  // The comparison is strict, so on a tie the sample stored first stays the minimum; the maximum
  // works alike.
  if (!day.minHeartrate || sample.bpm < day.minHeartrate.bpm) day.minHeartrate = sample;
  if (!day.maxHeartrate || sample.bpm > day.maxHeartrate.bpm) day.maxHeartrate = sample;
}

const isDay = (entry: ReceivedRecord<HeartrateSample | HeartrateDay>): entry is HeartrateDay =>
  Array.isArray((entry as Partial<HeartrateDay> | null)?.heartrates);

/** `received` may mix single samples with whole days of samples. */
export function storeHeartrates(
  state: TarrowState,
  userId: string,
  received: readonly ReceivedRecord<HeartrateSample | HeartrateDay>[] | undefined,
): void {
  const storeSamples = (samples: readonly ReceivedRecord<HeartrateSample>[]): void =>
    storeNewRecords(
      state,
      userId,
      'heartrates',
      samples.filter((sample) => sample?.bpm),
      noteExtremes,
    );
  for (const entry of received ?? [])
    storeSamples(isDay(entry) ? entry.heartrates : [entry as ReceivedRecord<HeartrateSample>]);
}
