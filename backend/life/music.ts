/*
 * Chooses a day's songs from a fixed list and lines them up in time, from the first departure on.
 * A single generator makes all choices in sequence, so an added or moved draw changes the later
 * ones of the same day.
 */
import type { DayOutline } from './outline';
import type { Song } from './types';

const albums: { artist: string; album: string; titles: string[] }[] = [
  { artist: 'Nora Vale', album: 'Paper Lanterns', titles: ['Slow Harbor', 'Paper Lanterns', 'Northbound', 'Tin Roof'] },
  { artist: 'The Low Tides', album: 'Salt & Wire', titles: ['Undertow', 'Salt & Wire', 'Night Ferry'] },
  { artist: 'Kite Season', album: 'Bright Weather', titles: ['Bright Weather', 'Runaway Kite', 'Second Summer'] },
  { artist: 'Ivo Marlen', album: 'Études for Rain', titles: ['Rain Étude No. 2', 'Window Light', 'Grey Piano'] },
  { artist: 'Juno Park', album: 'Neon Garden', titles: ['Neon Garden', 'Midnight Bloom', 'Glasshouse', 'Overgrown'] },
  { artist: 'Casa Verde', album: 'Largo', titles: ['Largo do Mar', 'Azulejo', 'Tarde'] },
];

/** Returns the songs of a day. The person listens to music on the way to work, and on some evenings. */
export function songsOf({ time, id, luck, events, plannedTrips }: DayOutline): Song[] {
  const chance = luck('music');
  const { story } = events;
  if (story === 'short' || story === 'gap') return [];
  const artists = chance.some(albums, story === 'full' ? 3 : chance.whole(1, 4));
  // This is an upper limit: one artist with three titles gives three songs even if the count is 9,
  // and 0 gives none.
  const count = story === 'full' ? 5 : chance.whole(0, 9);
  const first = artists.flatMap(({ titles, ...by }) => titles.map((title) => ({ title, ...by })));
  // Begins with one song of each artist.
  const songs = [...artists.map((by) => first.find(({ artist }) => artist === by.artist)), ...first]
    .filter((song, i, all) => song && all.indexOf(song) === i)
    .slice(0, count);
  let at = time(Math.min(plannedTrips[0]?.leaves ?? 20, 18));
  return songs.flatMap((song, i) => {
    if (!song) return [];
    const start = at;
    // The third song is followed by a pause of nine hours. With songs of 200 seconds from 8:00,
    // the third starts at 8:06:40 and the fourth at 17:10.
    at += chance.whole(150, 290) * 1000 + (i === 2 ? 9 * 3_600_000 : 0);
    return [{ id: id('song', i), start, ...song }];
  });
}
