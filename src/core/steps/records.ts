import type { DateTime } from '@/core/time';

/** The steps of one short period of a day. */
export interface StepChunk {
  id: string;
  startTime: DateTime;
  endTime?: DateTime;
  steps?: number;
}
