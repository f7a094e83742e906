import type { HiddenTopics } from '@/core/api';
import { Flux, payloadType } from '@/core/flux';
import type { Night, NightScore, ScoredNight, SleepItem, SleepPrediction } from './records';

export const SleepActions = Flux.createActions('SleepActions', {
  receiveSleep: payloadType<{ userId?: string; sleeps?: SleepItem[]; rewrite?: boolean }>(),
  receiveSmartSleep: payloadType<{ userId: string; nights?: Night[] }>(),
  receiveSleepScore: payloadType<{ userId: string; score: NightScore; night: Night }>(),
  receiveSleepFetched: payloadType<{ userId: string; date: string }>(),
  receiveSleepPredictions: payloadType<{ userId: string; predictions?: SleepPrediction[] }>(),
  receiveSleepScores: payloadType<{ userId?: string; baseline?: unknown; nights?: ScoredNight[] }>(),
  receiveSleepReset: payloadType(),
  receiveUnshared: payloadType<HiddenTopics>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
