/*
 * Declares the actions that carry sleep data to the stores, and the type of each payload.
 * `SleepStore` handles them in methods named after them, such as `onReceiveSmartSleep` for
 * `receiveSmartSleep`, so the names must change together. Many fields are optional, and handlers
 * have to cope with their absence.
 */
import type { HiddenTopics } from '@/core/api';
import { declareAction, Flux } from '@/core/flux';
import type { Night, NightScore, ScoredNight, SleepItem, SleepPrediction } from './records';

export const SleepActions = Flux.createActions('SleepActions', {
  receiveSleep: declareAction<{ userId?: string; sleeps?: SleepItem[]; rewrite?: boolean }>(),
  receiveSmartSleep: declareAction<{ userId: string; nights?: Night[] }>(),
  receiveSleepScore: declareAction<{ userId: string; score: NightScore; night: Night }>(),
  receiveSleepFetched: declareAction<{ userId: string; date: string }>(),
  receiveSleepPredictions: declareAction<{ userId: string; predictions?: SleepPrediction[] }>(),
  receiveSleepScores: declareAction<{ userId?: string; baseline?: unknown; nights?: ScoredNight[] }>(),
  receiveSleepReset: declareAction(),
  receiveUnshared: declareAction<HiddenTopics>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
