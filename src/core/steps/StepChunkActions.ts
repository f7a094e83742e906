import type { Unshared } from '@/core/api';
import { Flux, payload } from '@/core/flux';
import type { StepChunk } from './records';

export const StepChunkActions = Flux.createActions('StepChunkActions', {
  /** Without `userId`, the steps are the viewer's. */
  receiveChunkedSteps: payload<{ userId?: string; steps?: (Partial<StepChunk> | null)[] }>(),
  receiveUnshared: payload<Unshared>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
