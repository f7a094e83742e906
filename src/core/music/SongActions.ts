import { Flux, payloadType } from '@/core/flux';
import type { ReceivedSong, ReceivedTrack } from './records';

export const SongActions = Flux.createActions('SongActions', {
  receiveSongs: payloadType<{ songs?: ReceivedSong[]; tracks?: ReceivedTrack[] }>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
