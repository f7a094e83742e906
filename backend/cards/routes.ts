import { randomUUID } from 'node:crypto';
import type { Person } from '../account/person';
import { PostedCards } from '../feeds/postedCards';
import { RefusedError, type Routes, requireSignIn, type SignedInRequest } from '../http';
import { formatUtc } from '../life';
import { absoluteUrl, deleteUnusedFile } from '../store/uploads';
import { NO_DAY, newRecordId } from '../written';
import { paletteOf } from './palette';
import { cardPicturesOf, picturePath, type Stat } from './renderedCards';

const isPicture = (file: unknown): file is File =>
  file instanceof File && file.size > 0 && /^image\//.test(file.type || 'image/png');

/** Simulates the time that a photo needs for processing: the app has to wait for it. */
const PROCESSING_MS = 2000;

export const addCardRoutes: Routes = (app, backend) => {
  const { written, uploads } = backend;
  const statsFor = (owner: Person, origin: string): Stat[] =>
    cardPicturesOf(backend, owner).map(({ image, ...stat }) => {
      if (!image) return stat;
      const uri = absoluteUrl(image.uri, origin);
      const processed = backend.now() - Date.parse(stat.updated_time) >= PROCESSING_MS;
      return { ...stat, image: { id: image.id, uri, ...(processed && { processed_uri: uri, colors: image.colors }) } };
    });

  app.get(
    '/v1/data/user/:user/latest/stats',
    requireSignIn(backend, 'account', ({ owner, query, origin }) => ({
      stats: statsFor(owner, origin).slice(0, Math.min(Number(query('num')) || 5, 100)),
    })),
  );
  app.get(
    '/v1/image/stat/:slug',
    requireSignIn(backend, 'account', ({ viewer, param, origin }) => ({
      stats: statsFor(viewer, origin).find(({ slug }) => slug === param('slug')),
    })),
  );

  const postedCards = new PostedCards(backend);
  function deleteStat(owner: Person, { id, render_image_id, image }: Stat): void {
    written.delete(owner, id);
    for (const file of [render_image_id, image?.id])
      if (file) deleteUnusedFile(backend, owner, picturePath(owner, file));
  }

  /** Adds a route that deletes the viewer's card or photo whose id is at the end of the path. */
  const remove = (path: string, isMeant: (stat: Stat, id: string) => boolean) =>
    app.delete(
      path,
      requireSignIn(backend, 'account', ({ viewer, param }) => {
        const id = param('id');
        for (const stat of cardPicturesOf(backend, viewer).filter((one) => isMeant(one, id))) {
          // The card's post is deleted, too. It would have no picture, and would prevent the card from being posted again.
          if (stat.render_image_id) postedCards.withdraw(viewer, stat.slug);
          deleteStat(viewer, stat);
        }
        // Another device may have saved the card again with a new picture. Then only the card's post in the feed still has
        // the picture with this id, so the post is deleted here.
        const post = postedCards.of(viewer).find(({ render_image_id }) => render_image_id === id);
        if (post) postedCards.withdraw(viewer, post.slug);
        // A photo that was sent in a chat has no record of its own. Its file is deleted unless the message still exists.
        deleteUnusedFile(backend, viewer, picturePath(viewer, id));
        return {};
      }),
    );
  remove('/v1/image/delete/stat/:id', ({ render_image_id }, id) => render_image_id === id);
  remove('/v1/image/stat/:id', (stat, id) => stat.id === id);
  remove('/v1/image/:id', ({ image }, id) => image?.id === id);

  /** Stores the uploaded picture under a new id, and returns the id. */
  async function keep(
    { viewer, c }: SignedInRequest,
    name: string,
    pathOf: (image: string) => string,
  ): Promise<string> {
    const form = await c.req.parseBody();
    const file = form[name];
    if (!isPicture(file)) throw new RefusedError('This is not a picture');
    const image = newRecordId(viewer.life.today());
    uploads.set(pathOf(image), { type: file.type || 'image/png', bytes: await file.arrayBuffer() });
    return image;
  }

  /**
   * Finds the saved or posted picture of a card with the same content. The app recognises a posted card by the id of its
   * picture, so the same picture has to keep its id.
   */
  function findSameImage(owner: Person, slug: string, sent: string): string | undefined {
    const bytesOf = (image: string) => Buffer.from(uploads.get(picturePath(owner, image))?.bytes ?? new ArrayBuffer());
    const saved = cardPicturesOf(backend, owner).filter((stat) => stat.slug === slug);
    return [...saved, ...postedCards.postsOf(owner, slug)]
      .flatMap(({ render_image_id }) => render_image_id ?? [])
      .find((image) => bytesOf(image).equals(bytesOf(sent)));
  }

  app.post(
    '/v1/account/images/stat',
    requireSignIn(backend, 'account', async (request) => {
      const { viewer, query } = request;
      const [slug, renderSlug] = [query('slug'), query('renderSlug')];
      const sent = await keep(request, 'img', (id) => picturePath(viewer, id));
      const image = (renderSlug && findSameImage(viewer, renderSlug, sent)) || sent;
      if (image !== sent) uploads.delete(picturePath(viewer, sent));
      const stat = { id: randomUUID(), user_id: viewer.id, updated_time: formatUtc(backend.now()) };
      const add = (members: Omit<Stat, keyof typeof stat>) => {
        // Adds the new record before deleting the old ones: if both have the same picture, its file must stay.
        const before = cardPicturesOf(backend, viewer);
        written.add(viewer, 'stat', NO_DAY, { ...stat, ...members });
        for (const old of before)
          if (old.slug === members.slug && Boolean(old.image) === Boolean(members.image)) deleteStat(viewer, old);
      };
      if (renderSlug) add({ slug: renderSlug, render_image_id: image });
      // Photos for a chat belong to no card.
      else if (slug && !/^chat\d+$/.test(slug)) {
        const path = picturePath(viewer, image);
        add({ slug, image: { id: image, uri: `storage/${path}`, colors: paletteOf(uploads.get(path)?.bytes) } });
      }
      return { id: image };
    }),
  );
  app.post(
    '/v1/account/profile-picture',
    requireSignIn(backend, 'account', async (request) => {
      const pathOf = (image: string) => `profile/picture/${request.viewer.id}/${image}.jpg`;
      const image = await keep(request, 'picture', pathOf);
      const { photo_url: replaced } = request.viewer.user;
      request.viewer.change({ photo_url: `storage/${pathOf(image)}` });
      if (replaced) deleteUnusedFile(backend, request.viewer, replaced);
      return {};
    }),
  );
};
