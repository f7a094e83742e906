import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Context } from 'hono';
import { renderedCard } from '../cards/picture';
import { cardPicturesOf } from '../cards/renderedCards';
import { PostedCards } from '../feeds/postedCards';
import { type Routes, refuse, withoutAccessCheck } from '../http';
import { screenshot } from './emblem';
import { exampleScreenshotFile } from './examples';
import { PHOTOGRAPHED_MEALS, photoFile } from './food/photos';
import { pictureAt } from './pictures';
import { recordingMinutes, singingBowls } from './sound';
import { venueIcon } from './venues';

type Bytes = Uint8Array<ArrayBuffer>;

const KEPT = { 'Cache-Control': 'public, max-age=86400' };

/** Words in the URL of a video, and the file that is served for them. All other URLs get the video of the tour. */
const videoFiles: readonly (readonly [words: RegExp, file: string])[] = [
  [/breath|medit/, 'breathe'],
  [/duzer/, 'food'],
  [/core/, 'core'],
  [/mobility/, 'mobility'],
  [/workout/, 'move'],
];

const videos = new Map<string, Bytes>();

function video(path: string): Bytes {
  const name = videoFiles.find(([words]) => words.test(path))?.[1] ?? 'tour';
  const known = videos.get(name);
  if (known) return known;
  const bytes = new Uint8Array(readFileSync(join(process.cwd(), 'backend/media/videos', `${name}.mp4`)));
  videos.set(name, bytes);
  return bytes;
}

/** The URL may end in ".jpg" although the picture is an SVG. Browsers go by the content type. */
const drawn = (c: Context, svg: string, more: Record<string, string> = KEPT) =>
  c.body(svg, 200, { 'Content-Type': 'image/svg+xml', ...more });

const photographed = (c: Context, file: string, type: string) =>
  c.body(new Uint8Array(readFileSync(file)), 200, { 'Content-Type': type, ...KEPT });

/** Supports range requests, by which players skip to another position. */
function played(c: Context, bytes: Bytes, type: string, more: Record<string, string> = KEPT): Response {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes', ...more };
  const asked = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('Range') ?? '');
  const from = Number(asked?.[1]);
  if (!asked || from >= bytes.length) return c.body(bytes, 200, headers);
  const to = Math.min(asked[2] ? Number(asked[2]) : bytes.length - 1, bytes.length - 1);
  return c.body(bytes.slice(from, to + 1), 206, {
    ...headers,
    'Content-Range': `bytes ${from}-${to}/${bytes.length}`,
  });
}

/** Serves the media host, the media storage and the venue icon host. The app has their URLs in src/settings.ts. */
export const addMediaRoutes: Routes = (app, backend) => {
  // Everybody who has the URL of a picture may see it: users share pictures by their URLs.
  const get = (path: string, show: (c: Context, part: (name: string) => string) => Response) =>
    app.get(
      path,
      withoutAccessCheck((c) => show(c, (name) => c.req.param(name) ?? '')),
    );
  for (const name of PHOTOGRAPHED_MEALS)
    get(`/media/images/food/${name}.jpg`, (c) => photographed(c, photoFile(name), 'image/jpeg'));
  get('/media/images/:path{.+}', (c, part) => {
    const example = exampleScreenshotFile(part('path'));
    return example ? photographed(c, example, 'image/webp') : drawn(c, pictureAt(part('path').replace(/\.\w+$/, '')));
  });
  get('/media/image/meals/orig/:user/:photo', (c, part) => drawn(c, pictureAt(`meals/${part('photo')}`)));
  get('/venues/:path{.+}', (c, part) => drawn(c, venueIcon(part('path'))));

  const postedCards = new PostedCards(backend);
  /** The picture of a card that a sample person has saved, or posted to the feed. It is drawn when it is requested. */
  function sampleCard(path: string): string | undefined {
    const [, user = '', image = ''] = /^image\/orig\/([^/]+)\/([^/]+)\.png$/.exec(path) ?? [];
    const owner = backend.people.byId(user);
    const cards = owner ? [...cardPicturesOf(backend, owner), ...postedCards.of(owner)] : [];
    return owner && cards.some((card) => card.render_image_id === image) ? renderedCard(owner, image) : undefined;
  }
  get('/storage/:path{.+}', (c, part) => {
    const path = part('path');
    const upload = backend.uploads.get(path);
    if (upload) {
      // An upload is only served with the type of an image or a video, whatever type was sent.
      const type = /^(image\/(png|jpe?g|gif|webp|heic)|video\/(mp4|quicktime|webm))$/.test(upload.type)
        ? upload.type
        : 'image/png';
      return played(c, new Uint8Array(upload.bytes), type, { 'X-Content-Type-Options': 'nosniff' });
    }
    // Responds with 404 for a deleted upload. A generated drawing or a sample video in its place would look like the user's
    // own.
    if (/^(image\/orig|profile\/picture|video)\//.test(path)) {
      const card = sampleCard(path);
      return card ? drawn(c, card, {}) : refuse(c, 'This is gone', 404);
    }
    const [, recording] = /([^/]+)\.(?:mp3|m4a|wav)$/.exec(path) ?? [];
    if (recording) return played(c, singingBowls(recordingMinutes(recording)), 'audio/wav');
    if (/\.(mp4|mov)$/.test(path)) return played(c, video(path), 'video/mp4');
    return drawn(c, screenshot(path));
  });
};
