import { Flux, payload } from '@/core/flux';
import type { MoodResult } from './records';

export const MoodActions = Flux.createActions('MoodActions', {
  receiveMoods: payload<MoodResult[] | undefined>(),
  receiveMoodFetched: payload(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
