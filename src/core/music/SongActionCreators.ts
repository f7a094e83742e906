import { ApiClient, path, type Query } from '@/core/api';
import type { ReceivedSong, Track } from './records';
import { SongActions } from './SongActions';

async function fetchSongs(address: string, query: Query | null, cacheSeconds: number): Promise<void> {
  try {
    const { songs, tracks } = await ApiClient.getJson<{ songs: ReceivedSong[]; tracks: Track[] }>(
      address,
      query,
      cacheSeconds,
    );
    SongActions.receiveSongs({ songs, tracks });
  } catch (error) {
    SongActions.receiveError(error);
  }
}

export const SongActionCreators = {
  fetchLatestSongsForUser: (userId: string, num = 1): Promise<void> =>
    fetchSongs(path`data/user/${userId}/latest/songs/`, { num }, 300),

  /** From and to are Unix seconds. */
  fetchSongsForTimeRange: (userId: string, from: number, to: number): Promise<void> =>
    fetchSongs(path`data/user/${userId}/times/${from}/${to}/songs/`, null, 3600),
};
