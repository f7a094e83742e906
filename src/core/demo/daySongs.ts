/*
 * Builds the music of one demo day from a fixed table of plays. The full list of songs comes
 * first, and the selections by artist and by album cover are then copied from it by index.
 */
import type { Song } from '@/core/music/records';
import type { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { demoId } from './builders';

const CAST = 'Harbor Lights Cast';

/**
 * The other tables refer to these rows by index, and the ids are made from it, so a row inserted
 * in the middle shifts both.
 */
const PLAYS = [
  ['19:00', 'Slow Satellite', 'Marlowe Grey', 'Orbit'],
  ['19:00', 'Paper Summer', 'The Lanterns', 'Daylight Saving'],
  ['19:06', 'Northbound', 'The Lanterns', 'Daylight Saving'],
  ['18:00', 'Glasshouse', 'Ada Vale', 'Glasshouse'],
  ['18:12', 'Slow Satellite', 'Marlowe Grey', 'Orbit'],
  ['18:24', 'Tin Roof', 'The Lanterns', 'Early Years'],
  ['18:30', 'Low Tide', 'Juniper Coast', 'Saltwater'],
  ['18:36', 'One More Morning', 'Original Cast of Harbor Lights', 'Harbor Lights'],
  ['18:42', 'Afterglow', 'Marlowe Grey', 'Night Drive'],
  ['22:00', 'Stillness', 'Oren Field', 'Rooms'],
] as const;

/**
 * One song for each artist that the demo shows: its index in `PLAYS`, the hour that replaces its start time, and a shorter
 * name of the artist if there is one.
 */
const ARTISTS = [
  [0, 19],
  [1, 19],
  [3, 18],
  [6, 18],
  [7, 18, CAST],
  [9, 7],
] as const;
const COVERS = [
  [0, 19],
  [1, 19],
  [7, 18],
] as const;

export function buildMusic(day: DateTime): { songs: Song[]; artists: Song[]; albumArt: Song[] } {
  const songs = PLAYS.map(([clock, name, artist, album], index): Song => {
    const cover = `${settings.mediaHost}images/albums/${album.toLowerCase().replaceAll(' ', '-')}.jpg`;
    return {
      id: demoId('song', index),
      ...{ name, artist, album, service: 'lastfm' },
      ...(index < PLAYS.length - 1 && { art: cover }),
      startTime: day.set('hour', Number(clock.slice(0, 2))).set('minute', Number(clock.slice(3))),
    };
  });
  // Only the hour is set here, so `day` must be a midnight. The entry [7, 18, CAST] moves the song
  // of 18:36 to 18:00 and replaces its artist, but the copy keeps the song's id.
  const copy = ([index, hour, artist]: readonly [number, number, string?]): Song => ({
    ...songs[index],
    ...(artist && { artist }),
    startTime: day.set('hour', hour),
  });
  return { songs, artists: ARTISTS.map(copy), albumArt: COVERS.map(copy) };
}
