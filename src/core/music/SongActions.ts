/*
 * Declares the actions by which MusicStore receives songs, errors and the logout, in its
 * `onReceive…` methods.
 */
import { declareAction, Flux } from '@/core/flux';
import type { ReceivedSong, ReceivedTrack } from './records';

export const SongActions = Flux.createActions('SongActions', {
  receiveSongs: declareAction<{ songs?: ReceivedSong[]; tracks?: ReceivedTrack[] }>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
