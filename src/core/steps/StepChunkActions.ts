/*
 * Declares the messages that bring steps, hidden topics, logouts and errors to `StepStore`, which
 * has a handler named `on` plus the action's name for each.
 */
import type { HiddenTopics } from '@/core/api';
import { declareAction, Flux } from '@/core/flux';
import type { StepChunk } from './records';

export const StepChunkActions = Flux.createActions('StepChunkActions', {
  /** Without `userId`, the steps are the viewer's. */
  receiveChunkedSteps: declareAction<{ userId?: string; steps?: (Partial<StepChunk> | null)[] }>(),
  receiveUnshared: declareAction<HiddenTopics>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
