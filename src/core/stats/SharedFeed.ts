import { newestFirst } from '@/core/tarrow/Timeline';
import { fromUnix } from '@/core/time';
import type { SocialFeedItem } from './records';

const UNKNOWN = fromUnix(0);

/** One feed of shared cards. It holds one item per card until that is deleted. */
export class SharedFeed {
  private readonly items: SocialFeedItem[] = [];
  private readonly bySlug = new Map<string, SocialFeedItem>();
  fetched = false;

  /** Whether the card was not in the feed before. */
  take(item: SocialFeedItem): boolean {
    if (!item.slug || this.bySlug.has(item.slug)) return false;
    item.deleted = false;
    this.items.push(item);
    this.bySlug.set(item.slug, item);
    return true;
  }
  delete(id: string): void {
    for (const item of this.items) {
      if (item.id !== id) continue;
      item.deleted = true;
      if (item.slug && this.bySlug.get(item.slug) === item) this.bySlug.delete(item.slug);
    }
  }

  itemOf(slug: string): SocialFeedItem | undefined {
    return this.bySlug.get(slug);
  }
  /** What the viewer has shared. */
  own(): SocialFeedItem[] {
    return this.items.filter(({ self, deleted }) => self && !deleted);
  }
  newestFirst(): SocialFeedItem[] {
    const shown = this.items.filter(({ id, deleted }) => id && !deleted);
    return newestFirst(shown, ({ createdTime }) => createdTime ?? UNKNOWN);
  }
}
