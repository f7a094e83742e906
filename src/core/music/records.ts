import type { DateTime } from '@/core/time';

/** A song that was played, in the format for screens. */
export interface Song {
  id?: string;
  name?: string;
  artist?: string;
  album?: string;
  /** The URL of the cover. */
  art?: string;
  service?: string;
  startTime?: DateTime;
}

/** A song of the connected music service, as received. */
export interface ReceivedSong {
  id?: string;
  title?: string;
  artist?: { name?: string | null; artistArt?: string };
  album?: { name?: string; albumArt?: string };
  service?: string;
  startTime?: DateTime;
}

/** A song of a listening history, as received. */
export interface ReceivedTrack {
  id?: string;
  name?: string;
  artist?: string | null;
  albumArt?: string;
  startTime?: DateTime;
}
