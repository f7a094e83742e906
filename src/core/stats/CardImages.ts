import { newestFirst, oldestFirst } from '@/core/tarrow/Timeline';
import { fromUnix } from '@/core/time';
import { settings } from '@/settings';
import type { Stat, StatPhoto } from './records';

const UNKNOWN = fromUnix(0);

const timeOf = ({ updatedTime }: Stat) => updatedTime ?? UNKNOWN;

/** The viewer's rendered cards, one for each slug, and the photos behind cards. */
export class CardImages {
  private renders: Stat[] = [];
  private readonly bySlug = new Map<string | undefined, Stat>();
  private readonly photos = new Map<string, StatPhoto>();
  /** Ids of deleted images, which cached responses may still contain. */
  private readonly deleted = new Set<string | undefined>();

  take(stat: Stat): void {
    const { slug, renderImageId, image } = stat;
    if (!slug) return;
    const existing = this.bySlug.get(slug);
    const isNewer = !existing || timeOf(stat).isAfter(timeOf(existing));
    if (renderImageId && !this.deleted.has(renderImageId) && isNewer) {
      stat.you = true;
      if (existing) this.drop(existing);
      this.renders.push(stat);
      this.bySlug.set(slug, stat);
    }
    if (image && !this.deleted.has(image.id)) this.photos.set(slug, image);
  }

  /**
   * Removes cards that are missing in `latest`, because they were deleted on another device. Unless `all` is set, the
   * response contained only the newest cards, so cards older than the oldest one in `latest` are kept.
   */
  dropMissing(latest: readonly Stat[], all: boolean): void {
    const since = all ? UNKNOWN : oldestFirst(latest, timeOf).map(timeOf)[0];
    const ids = new Set(latest.map(({ renderImageId }) => renderImageId));
    for (const render of this.renders)
      if (since && timeOf(render).isAfter(since) && !ids.has(render.renderImageId)) this.drop(render);
  }

  /** Marks the card as deleted, but leaves it in the list. */
  deleteStat(slug: string): void {
    for (const render of this.renders) {
      if (render.slug !== slug) continue;
      render.deleted = true;
      this.deleted.add(render.renderImageId);
    }
    this.bySlug.delete(slug);
  }
  /** `id` is that of a photo, or of a rendered card's image. */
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
