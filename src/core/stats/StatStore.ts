import { createDictionary, type Dictionary } from '@/core/dictionary';
import { Flux, Store } from '@/core/flux';
import type { Payloads } from '@/core/flux/actions';
import { oldestFirst } from '@/core/tarrow/Timeline';
import { fromUnix, now } from '@/core/time';
import { CardImages } from './CardImages';
import type { FeedComment, SocialFeedItem, Stat, StatPhoto } from './records';
import { removeReshareSuffix } from './reshareSuffix';
import { SharedCardFeed } from './SharedCardFeed';
import { StatActions } from './StatActions';

type Payload = Payloads<typeof StatActions>;

const UNKNOWN = fromUnix(0);
const HIGHLIGHT_DAYS = 200;

const empty = () => ({
  images: new CardImages(),
  friends: new SharedCardFeed(),
  public: new SharedCardFeed(),
  items: new Map<string, SocialFeedItem>(),
  comments: new Map<string, FeedComment[]>(),
  seenComments: new Set<string | undefined>(),
  liked: createDictionary<boolean>(),
  lastSeenTimestamp: 0,
});

/** The viewer's rendered cards, the cards that people share, and their likes and comments. */
class StatStoreModel extends Store<typeof StatActions> {
  private state = empty();

  constructor() {
    super();
    this.bindActions(StatActions);
  }
  onReceiveUserLogout() {
    this.state = empty();
  }
  onReceiveError(error: unknown) {
    console.log('Stat Store received error', error);
  }

  onReceiveViewerStats(stats: Stat[] | undefined) {
    for (const stat of stats ?? []) this.state.images.take(stat);
  }
  onReceiveLatestStats({ stats, all }: Payload['receiveLatestStats']) {
    this.state.images.dropMissing(stats, all);
  }
  onReceiveSingleStat(stat: Stat | undefined) {
    if (stat) this.onReceiveViewerStats([stat]);
  }
  onReceiveStatImageDeletion(slug: string) {
    this.state.images.deleteStat(slug);
  }
  onReceiveImageDeleted(id: string) {
    this.state.images.deleteImage(id);
    const post = this.getFeedItemByImage(id);
    if (post?.id) this.onReceiveFeedItemDeleted(post.id);
  }

  onReceiveFriendsFeedItems({ items, yourself, current }: Payload['receiveFriendsFeedItems']) {
    if (items && current) this.dropMissing(this.state.friends, items);
    for (const item of items ?? []) {
      if (yourself) item.self = true;
      this.takeInto(this.state.friends, item, yourself || current);
    }
  }
  onReceivePublicFeedItems({ items, current }: Payload['receivePublicFeedItems']) {
    if (items && current) this.dropMissing(this.state.public, items);
    for (const item of items ?? []) this.takeInto(this.state.public, item, current);
  }
  onReceiveIndividualFeedItem({ item, current }: Payload['receiveIndividualFeedItem']) {
    if (item?.id) this.storeItem(item.id, item, current);
  }
  onReceiveFriendsFeedFetched() {
    this.state.friends.fetched = true;
  }
  onReceivePublicFeedFetched() {
    this.state.public.fetched = true;
  }
  onReceiveFeedItemDeleted(id: string) {
    this.state.friends.delete(id);
    this.state.public.delete(id);
    const item = this.state.items.get(id);
    if (item) item.deleted = true;
  }
  onReceiveFeedItemLike(id: string) {
    this.state.liked[id] = true;
  }
  onReceiveFeedItemUnlike(id: string) {
    delete this.state.liked[id];
  }
  onReceiveFeedItemComment(comment: FeedComment) {
    if (comment.feedItemId) this.addComment(comment.feedItemId, comment);
  }
  onReceiveFeedOpened(unixSeconds: number) {
    this.state.lastSeenTimestamp = unixSeconds;
  }

  /** Removes cards that are missing in the feed, because they were withdrawn on another device or by a friend. */
  private dropMissing(feed: SharedCardFeed, items: readonly SocialFeedItem[]): void {
    const ids = new Set(items.map(({ id }) => id));
    const other = feed === this.state.friends ? this.state.public : this.state.friends;
    for (const item of feed.items()) {
      if (!item.id || ids.has(item.id)) continue;
      feed.delete(item.id);
      item.deleted = !other.items().includes(item);
    }
  }
  private takeInto(feed: SharedCardFeed, received: SocialFeedItem, current?: boolean): void {
    const { id, slug } = received;
    if (!id || !slug) return;
    const item = this.storeItem(id, received, current);
    item.deleted = false;
    feed.take(removeReshareSuffix(slug), item);
  }
  /**
   * Stores the content of an item in the one object that all screens read, so that they all show the same. If the item is
   * known, a cached or stale response doesn't change it.
   */
  private storeItem(id: string, received: SocialFeedItem, current?: boolean): SocialFeedItem {
    const existing = this.state.items.get(id);
    if (existing && !current) return existing;
    this.storeReactions(received);
    const item = Object.assign(existing ?? {}, received);
    this.state.items.set(id, item);
    return item;
  }
  /** Stores the viewer's like and the comments of an item. Afterwards, `likes` counts only other people's likes. */
  private storeReactions(item: SocialFeedItem): void {
    const { id, liked, likes, comments } = item;
    if (item.slug) item.slug = removeReshareSuffix(item.slug);
    if (!id) return;
    this.state.liked[id] = Boolean(liked);
    if (liked) item.likes = (likes ?? 1) - 1;
    for (const comment of comments ?? []) this.addComment(id, comment);
  }
  private addComment(itemId: string, comment: FeedComment): void {
    if (this.state.seenComments.has(comment.id)) return;
    this.state.seenComments.add(comment.id);
    this.state.comments.set(itemId, [...(this.state.comments.get(itemId) ?? []), comment]);
  }

  /** The viewer's rendered cards, newest first. Without `all`, those of the last 200 days, by day. */
  getYourHighlights(all: true): Stat[];
  getYourHighlights(all?: false): Dictionary<Stat[]>;
  getYourHighlights(all?: boolean): Stat[] | Dictionary<Stat[]> {
    const renders = this.state.images.newestFirst().map((render) => {
      const { id, likes = 0 } = this.getFeedItemByImage(render.renderImageId) ?? {};
      const totalLikes = id ? Math.max(0, likes) + (this.state.liked[id] ? 1 : 0) : 0;
      return { ...render, feedItemId: id, totalLikes };
    });
    if (all) return renders;
    const days = createDictionary<Stat[]>();
    const counted = new Set<string | undefined>();
    const since = now().subtract(HIGHLIGHT_DAYS, 'days');
    for (const render of renders) {
      const { slug, updatedTime } = render;
      if (counted.has(slug) || !updatedTime || updatedTime.isBefore(since)) continue;
      counted.add(slug);
      const key = updatedTime.dayKey();
      days[key] ??= [];
      days[key].push(render);
    }
    return days;
  }
  /** The public feed or that of friends, newest first. */
  getFeed(ofEverybody = false): SocialFeedItem[] {
    return (ofEverybody ? this.state.public : this.state.friends).newestFirst();
  }
  getFeedItemById(id: string): SocialFeedItem | undefined {
    const item = this.state.items.get(id);
    return item && { ...this.populateFeedItemWithComments(item), liked: Boolean(this.state.liked[id]) };
  }
  /**
   * Returns the viewer's post with this image. It is in the friends' feed, which also contains the viewer's own posts. A
   * card that was saved again has a new image, so it no longer counts as posted.
   */
  getFeedItemByImage(renderImageId: string | undefined): SocialFeedItem | undefined {
    return this.state.friends.items().find((item) => renderImageId && item.renderImageId === renderImageId);
  }
  getFeedItemBySlug(slug: string): SocialFeedItem | false {
    const item = this.state.friends.itemOf(slug) ?? this.state.public.itemOf(slug);
    return item ? this.populateFeedItemWithComments(item) : false;
  }
  /** Adds all known comments to an item, oldest first. */
  populateFeedItemWithComments(item: SocialFeedItem): SocialFeedItem {
    const comments = this.state.comments.get(item.id ?? '');
    if (comments) item.comments = oldestFirst(comments, ({ createdTime }) => createdTime ?? UNKNOWN);
    return item;
  }
  getImageBySlug(slug: string): StatPhoto | undefined {
    return this.state.images.photoOf(slug);
  }
  getFriendsFeedFetched(): boolean {
    return this.state.friends.fetched;
  }
  getPublicFeedFetched(): boolean {
    return this.state.public.fetched;
  }
  /** Whether the viewer likes an item, by item id. Always returns the same object, whose contents change. */
  getLiked(): Dictionary<boolean> {
    return this.state.liked;
  }
  /** When the viewer last opened the feed, in Unix seconds, or 0. */
  getLastSeenTimestamp(): number {
    return this.state.lastSeenTimestamp;
  }
}

export const StatStore = Flux.createStore(StatStoreModel, 'StatStore');
