import type { DateTime } from '@/core/time';

/** The steps of one short stretch of a day. */
export interface StepChunk {
  id: string;
  startTime: DateTime;
  endTime?: DateTime;
  steps?: number;
}
