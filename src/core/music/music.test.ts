/*
 * Checks how MusicStore converts, filters and lists songs, first with actions sent directly, then
 * with requests that get prepared answers. The `song` and `track` helpers build the two received
 * formats, which name the title differently and are converted by separate functions in the store.
 */
import { parseDayRange, parseLocalTime } from '@/core/tarrow/sampleRecords';
import { answerWith, offline } from '@/testing/backend';
import { MusicStore } from './MusicStore';
import { SongActionCreators } from './SongActionCreators';
import { SongActions } from './SongActions';

const song = (id: string, clock: string) => ({ id, title: id, startTime: parseLocalTime(clock) });
const track = (id: string, clock: string) => ({
  id,
  name: id,
  artist: 'Nina',
  albumArt: 'cover',
  startTime: parseLocalTime(clock),
});
const ids = (songs: { id?: string }[]) => songs.map(({ id }) => id);

// IDs and start times recur between the tests, so the store would reject them as duplicates
// without this.
beforeEach(() => SongActions.receiveUserLogout());

test('the name of an artist is undefined if missing, never null, because screens format it as text', () => {
  SongActions.receiveSongs({
    songs: [{ ...song('a', '2024-03-05 08:00'), artist: { name: null } }],
    tracks: [{ ...track('b', '2024-03-05 09:00'), artist: null }],
  });
  expect(MusicStore.getMusicByDay('2024-03-05').map(({ artist }) => artist)).toEqual([undefined, undefined]);
});

test('songs of both services have the same format, and a song that both contain is listed once', () => {
  // The track 'same second' has a new ID but starts together with 'a', so it is dropped and the
  // song's version stays.
  SongActions.receiveSongs({
    songs: [
      {
        ...song('a', '2024-03-05 08:00'),
        artist: { name: 'Nina', artistArt: 'face' },
        album: { name: 'Live' },
        service: 'spotify',
      },
    ],
    tracks: [track('same second', '2024-03-05 08:00'), track('b', '2024-03-05 09:00')],
  });
  // The ID 'a' is known, so this song is dropped although it starts two hours later.
  SongActions.receiveSongs({ songs: [song('a', '2024-03-05 10:00')] });
  expect(MusicStore.getMusicByDay('2024-03-05')).toMatchObject([
    { id: 'a', name: 'a', artist: 'Nina', album: 'Live', art: 'face', service: 'spotify' },
    { id: 'b', name: 'b', artist: 'Nina', art: 'cover', service: 'lastfm' },
  ]);
  expect(MusicStore.getMusicByDay('2024-03-06')).toEqual([]);
});

test('the songs of several days are listed by day, up to a limit', () => {
  const songs = ['04 08:00', '04 09:00', '05 08:00', '05 09:00', '06 08:00'].map((time, i) =>
    song(String(i), `2024-03-${time}`),
  );
  // Reversed, the songs arrive as 4, 3, 2, 1, 0. The store keeps this order within a day, so 4
  // March holds 1, 0 and 5 March holds 3, 2; a limit of 3 leaves 1, 0, 3.
  SongActions.receiveSongs({ songs: songs.reverse() });
  const days = parseDayRange('2024-03-04', '2024-03-06');
  expect(ids(MusicStore.getSongsForDays(days, 3))).toEqual(['1', '0', '3']);
  expect(MusicStore.getSongsForDays(days)).toHaveLength(5);
});

test('the latest song and those of a period are fetched; a failed request changes nothing', async () => {
  const requests = answerWith({
    'data/user/ann/latest/songs/': { songs: [{ id: 'a', start_time: '2024-03-05T13:00:00Z' }] },
    'data/user/ann/times/1/2/songs/': offline,
  });
  await SongActionCreators.fetchLatestSongsForUser('ann');
  await SongActionCreators.fetchSongsForTimeRange('ann', 1, 2);
  // The default `num` of 1 is sent as text, and the request for a period has no query.
  expect(requests.map(({ query }) => query)).toEqual([{ num: '1' }, {}]);
  expect(ids(MusicStore.getMusicByDay('2024-03-05'))).toEqual(['a']);
});
