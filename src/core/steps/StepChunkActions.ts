import type { HiddenTopics } from '@/core/api';
import { Flux, payloadType } from '@/core/flux';
import type { StepChunk } from './records';

export const StepChunkActions = Flux.createActions('StepChunkActions', {
  /** Without `userId`, the steps are the viewer's. */
  receiveChunkedSteps: payloadType<{ userId?: string; steps?: (Partial<StepChunk> | null)[] }>(),
  receiveUnshared: payloadType<HiddenTopics>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
