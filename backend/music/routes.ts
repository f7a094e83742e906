import type { Person } from '../account/person';
import { RefusedError, type Routes, requireSignIn, type SignedInRequest } from '../http';
import { addDays, type Day, daysFrom, formatUtc } from '../life';

/** How many days back the latest songs are searched. */
const LOOK_BACK = 60;

const slug = (name: string): string => encodeURIComponent(name.toLowerCase().replace(/[^\p{L}\d]+/gu, '-'));

/** In the order in which they were played. */
const songsOn = ({ life }: Person, day: Day, origin: string) =>
  life.planOf(day).songs.map(({ id, start, title, artist, album }) => ({
    id,
    title,
    artist: { name: artist, artist_art: `${origin}media/images/artists/${slug(artist)}.jpg` },
    album: { name: album, album_art: `${origin}media/images/albums/${slug(album)}.jpg` },
    service: 'spotify',
    start_time: formatUtc(start),
  }));

export const addMusicRoutes: Routes = (app, backend) => {
  // `tracks` is for songs of a second service, which records a listening history. This back end has no such service, so the
  // list is always empty.
  const get = (path: string, handle: (request: SignedInRequest) => object[]) =>
    app.get(
      `/v1/data/user/:user/${path}`,
      requireSignIn(backend, 'activity', (request) => ({ songs: handle(request), tracks: [] })),
    );

  get('latest/songs', ({ owner, query, origin }) => {
    const wanted = Math.min(Number(query('num')) || 1, 200);
    const songs: object[] = [];
    const today = owner.life.today();
    for (let ago = 0; ago < LOOK_BACK && songs.length < wanted; ago++)
      songs.push(...songsOn(owner, addDays(today, -ago), origin).reverse());
    return songs.slice(0, wanted);
  });
  get('times/:start/:end/songs', ({ owner, param, origin }) => {
    const [start, end] = [Number(param('start')) * 1000, Number(param('end')) * 1000];
    if (Number.isNaN(new Date(start + end).getTime())) throw new RefusedError('When was that?');
    const [from, to] = [formatUtc(start), formatUtc(end)];
    const days = daysFrom(owner.life.dayAt(start), owner.life.dayAt(end));
    return days
      .flatMap((day) => songsOn(owner, day, origin))
      .filter(({ start_time }) => start_time >= from && start_time <= to);
  });
};
