import { newestFirst, oldestFirst } from '@/core/tarrow/Timeline';
import { fromUnix } from '@/core/time';
import { settings } from '@/settings';
import type { Stat, StatPhoto } from './records';

const UNKNOWN = fromUnix(0);

const timeOf = ({ updatedTime }: Stat) => updatedTime ?? UNKNOWN;

/** The viewer's drawn cards, one for each, and the photos behind cards. */
export class CardImages {
  private renders: Stat[] = [];
  private readonly bySlug = new Map<string | undefined, Stat>();
  private readonly photos = new Map<string, StatPhoto>();
  /** Kept answers bring deleted images again. */
  private readonly deleted = new Set<string | undefined>();

  take(stat: Stat): void {
    const { slug, renderImageId, image } = stat;
    if (!slug) return;
    const held = this.bySlug.get(slug);
    const isNews = !held || timeOf(stat).isAfter(timeOf(held));
    if (renderImageId && !this.deleted.has(renderImageId) && isNews) {
      stat.you = true;
      if (held) this.drop(held);
      this.renders.push(stat);
      this.bySlug.set(slug, stat);
    }
    if (image && !this.deleted.has(image.id)) this.photos.set(slug, image);
  }

  /** What the latest stats no longer hold was removed on another device. Older cards were not asked for. */
  dropMissing(latest: readonly Stat[], all: boolean): void {
    const since = all ? UNKNOWN : oldestFirst(latest, timeOf).map(timeOf)[0];
    const ids = new Set(latest.map(({ renderImageId }) => renderImageId));
    for (const render of this.renders)
      if (since && timeOf(render).isAfter(since) && !ids.has(render.renderImageId)) this.drop(render);
  }

  /** The drawn card stays among the viewer's, marked. */
  deleteStat(slug: string): void {
    for (const render of this.renders) {
      if (render.slug !== slug) continue;
      render.deleted = true;
      this.deleted.add(render.renderImageId);
    }
    this.bySlug.delete(slug);
  }
  /** A photo or the image of a drawn card. */
  deleteImage(id: string): void {
    this.deleted.add(id);
    for (const [slug, photo] of this.photos) if (photo.id === id) this.photos.delete(slug);
    for (const render of this.renders) if (render.renderImageId === id) this.drop(render);
  }
  private drop(render: Stat): void {
    this.renders = this.renders.filter((other) => other !== render);
    if (this.bySlug.get(render.slug) === render) this.bySlug.delete(render.slug);
  }

  photoOf(slug: string): StatPhoto | undefined {
    return this.photos.get(slug);
  }
  newestFirst(): Stat[] {
    for (const render of this.renders)
      render.url = `${settings.mediaStorage}image/orig/${render.userId}/${render.renderImageId}.png`;
    return newestFirst(this.renders, timeOf);
  }
}
