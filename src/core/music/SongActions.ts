import { Flux, payload } from '@/core/flux';
import type { ReceivedSong, ReceivedTrack } from './records';

export const SongActions = Flux.createActions('SongActions', {
  receiveSongs: payload<{ songs?: ReceivedSong[]; tracks?: ReceivedTrack[] }>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
