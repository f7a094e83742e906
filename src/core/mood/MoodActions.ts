/*
 * Declares the actions that carry moods, the end of a fetch, logout and errors to their listeners.
 */
import { declareAction, Flux } from '@/core/flux';
import type { MoodResult } from './records';

export const MoodActions = Flux.createActions('MoodActions', {
  receiveMoods: declareAction<MoodResult[] | undefined>(),
  receiveMoodFetched: declareAction(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
