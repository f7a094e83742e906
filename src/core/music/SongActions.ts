import { Flux, payload } from '@/core/flux';
import type { ReceivedSong, Track } from './records';

export const SongActions = Flux.createActions('SongActions', {
  receiveSongs: payload<{ songs?: ReceivedSong[]; tracks?: Track[] }>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
