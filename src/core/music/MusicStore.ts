/*
 * Keeps played songs in one format, grouped by the day on which they started. Received songs and
 * tracks are converted, pass the check for duplicates in `addSong` and are appended to their day,
 * so a day lists them in order of arrival, not of time. The map and both sets have to be emptied
 * together, as on logout, or songs that are no longer stored would be rejected as duplicates.
 */
import { Flux, Store } from '@/core/flux';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { ReceivedSong, ReceivedTrack, Song } from './records';
import { SongActions } from './SongActions';

const songOf = ({ id, title, artist, album, service, startTime }: ReceivedSong): Song => ({
  id,
  name: title,
  artist: artist?.name ?? undefined,
  album: album?.name,
  art: album?.albumArt || artist?.artistArt,
  service,
  startTime,
});

const songOfTrack = (track: ReceivedTrack): Song => ({
  ...track,
  artist: track.artist ?? undefined,
  art: track.albumArt,
  service: 'lastfm',
});

/** The songs that were played, by day. */
class MusicStoreModel extends Store<typeof SongActions> {
  private days = new Map<string, Song[]>();
  private ids = new Set<string>();
  private seconds = new Set<number>();

  constructor() {
    super();
    this.bindActions(SongActions);
  }
  onReceiveUserLogout() {
    this.days = new Map();
    this.ids = new Set();
    this.seconds = new Set();
  }
  onReceiveError(error: unknown) {
    console.log('Song Store received error', error);
  }
  onReceiveSongs({ songs, tracks }: { songs?: ReceivedSong[]; tracks?: ReceivedTrack[] }) {
    // Songs come first, so if a track of the same response started in the same second, the song's
    // version is kept.
    for (const song of songs ?? []) this.addSong(songOf(song));
    for (const track of tracks ?? []) this.addSong(songOfTrack(track));
  }
  /**
   * The music service and the listening history may both contain the same song, under different ids. Two songs that started
   * in the same second are the same one.
   */
  private addSong(song: Song): void {
    const { id, startTime } = song;
    // A song without an ID or a start time is dropped, because it could be neither compared nor
    // assigned to a day.
    if (!id || !startTime || this.ids.has(id) || this.seconds.has(startTime.unix())) return;
    this.ids.add(id);
    this.seconds.add(startTime.unix());
    const date = startTime.dayKey();
    const day = this.days.get(date) ?? [];
    day.push(song);
    this.days.set(date, day);
  }

  getMusicByDay(date: string): Song[] {
    // A copy, so that callers can't add to or reorder the stored day.
    return [...(this.days.get(date) ?? [])];
  }
  getSongsForDays(days: readonly DayRangeEntry[], limit?: number): Song[] {
    const songs = days.flatMap(({ date }) => this.days.get(date) ?? []);
    // A limit of 0 means no limit.
    return limit ? songs.slice(0, limit) : songs;
  }
}

export const MusicStore = Flux.createStore(MusicStoreModel, 'MusicStore');
