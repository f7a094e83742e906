/*
 * Requests songs and hands both lists of the response, songs and tracks, to MusicStore through
 * SongActions. Both creators go through `fetchSongs` and differ in address, query and cache time:
 * 300 seconds for the latest songs, 3600 for a period.
 */
import { ApiClient, createRequestHelpers, path, type Query } from '@/core/api';
import type { ReceivedSong, ReceivedTrack } from './records';
import { SongActions } from './SongActions';

const { read } = createRequestHelpers(SongActions.receiveError);

function fetchSongs(address: string, query: Query | null, cacheSeconds: number): Promise<boolean> {
  return read(
    ApiClient.getJson<{ songs: ReceivedSong[]; tracks: ReceivedTrack[] }>(address, query, cacheSeconds),
    ({ songs, tracks }) => {
      SongActions.receiveSongs({ songs, tracks });
    },
  );
}

export const SongActionCreators = {
  fetchLatestSongsForUser: (userId: string, num = 1): Promise<boolean> =>
    fetchSongs(path`data/user/${userId}/latest/songs/`, { num }, 300),

  /** `from` and `to` are Unix seconds. */
  fetchSongsForTimeRange: (userId: string, from: number, to: number): Promise<boolean> =>
    fetchSongs(path`data/user/${userId}/times/${from}/${to}/songs/`, null, 3600),
};
