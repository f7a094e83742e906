import { Flux, payloadType } from '@/core/flux';
import type { MoodResult } from './records';

export const MoodActions = Flux.createActions('MoodActions', {
  receiveMoods: payloadType<MoodResult[] | undefined>(),
  receiveMoodFetched: payloadType(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
