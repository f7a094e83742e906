import type { Unshared } from '@/core/api';
import { Flux, payload } from '@/core/flux';
import type { Night, NightScore, ScoredNight, SleepItem, SleepPrediction } from './records';

export const SleepActions = Flux.createActions('SleepActions', {
  receiveSleep: payload<{ userId?: string; sleeps?: SleepItem[]; rewrite?: boolean }>(),
  receiveSmartSleep: payload<{ userId: string; nights?: Night[] }>(),
  receiveSleepScore: payload<{ userId: string; score: NightScore; night: Night }>(),
  receiveSleepFetched: payload<{ userId: string; date: string }>(),
  receiveSleepPredictions: payload<{ userId: string; predictions?: SleepPrediction[] }>(),
  receiveSleepScores: payload<{ userId?: string; baseline?: unknown; nights?: ScoredNight[] }>(),
  receiveSleepReset: payload(),
  receiveUnshared: payload<Unshared>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
