/*
 * Keeps one post for each slug in a map, from which lookups, deletions and the sorted list all
 * work.
 */
import { newestFirst } from '@/core/tarrow/Timeline';
import { fromUnix } from '@/core/time';
import type { SocialFeedItem } from './records';

const UNKNOWN = fromUnix(0);

const timeOf = ({ createdTime }: SocialFeedItem) => createdTime ?? UNKNOWN;

/** Contains only the latest post of each card. */
export class SharedCardFeed {
  private readonly bySlug = new Map<string, SocialFeedItem>();
  fetched = false;

  take(slug: string, item: SocialFeedItem): void {
    const existing = this.bySlug.get(slug);
    // On equal times the later arrival wins. A post without a time counts as Unix time 0, so it
    // doesn't replace a dated one from after 1970.
    if (!existing || !timeOf(item).isBefore(timeOf(existing))) this.bySlug.set(slug, item);
  }
  delete(id: string): void {
    // A post that was replaced earlier doesn't come back, so the card leaves the feed.
    for (const [slug, item] of this.bySlug) if (item.id === id) this.bySlug.delete(slug);
  }

  itemOf(slug: string): SocialFeedItem | undefined {
    return this.bySlug.get(slug);
  }
  items(): SocialFeedItem[] {
    return [...this.bySlug.values()];
  }
  newestFirst(): SocialFeedItem[] {
    return newestFirst(this.items(), timeOf);
  }
}
