/*
 * Dispatches StatActions directly, without any requests, and checks what the getters of StatStore
 * return. Cards and posts arrive separately and are joined only when highlights are read, by the
 * id of the rendered image, so many tests send both and then change one side. The store writes to
 * the objects it receives, for example to lower `likes` or to mark a card as deleted, which is why
 * tests that send the same data twice build it anew.
 */
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import { now } from '@/core/time';
import type { SocialFeedItem, Stat } from './records';
import { StatActions } from './StatActions';
import { StatStore } from './StatStore';

/**
 * The image id is derived from the slug, so a post can refer to it as `image of day`. All cards
 * get the same time unless a test sets another.
 */
const render = (slug: string, more: Partial<Stat> = {}): Stat => ({
  slug,
  renderImageId: `image of ${slug}`,
  userId: 'ann',
  updatedTime: parseLocalTime('2024-03-05 08:00'),
  ...more,
});
const item = (id: string, slug: string, more: Partial<SocialFeedItem> = {}): SocialFeedItem => ({ id, slug, ...more });
const ids = (records: { id?: string }[]) => records.map(({ id }) => id);
const highlights = () => StatStore.getYourHighlights(true);

beforeEach(() => StatActions.receiveUserLogout());

test('a rendered card is listed once, and counts as posted while a post shows its image', () => {
  // The second `day` isn't newer than the first, so it is ignored, and `undrawn` has no rendered
  // image to list.
  StatActions.receiveViewerStats([render('day'), render('day', { renderImageId: 'later' }), { slug: 'undrawn' }]);
  const share = (id: string) =>
    StatActions.receiveFriendsFeedItems({
      items: [item(id, 'day_alt', { renderImageId: 'image of day', likes: 3 })],
      yourself: true,
    });
  share('a');
  expect(highlights()).toMatchObject([
    {
      you: true,
      feedItemId: 'a',
      totalLikes: 3,
      url: expect.stringMatching(/image\/orig\/ann\/image of day\.png$/),
    },
  ]);
  StatActions.receiveFeedItemDeleted('a');
  StatActions.receiveSingleStat(render('week'));
  expect(StatStore.getFeed()).toEqual([]);
  expect(StatStore.getFeedItemBySlug('day')).toBe(false);
  // Without a post there is nothing to count, so the 3 likes are gone as well. Both cards have the
  // same time, and `week`, received later, comes first.
  expect(highlights().map(({ slug, feedItemId, totalLikes }) => [slug, feedItemId, totalLikes])).toEqual([
    ['week', undefined, 0],
    ['day', undefined, 0],
  ]);
  share('b');
  expect(ids(StatStore.getFeed())).toEqual(['b']);
  expect(highlights()).toMatchObject([{ slug: 'week' }, { feedItemId: 'b' }]);

  // The card was rendered and saved again.
  StatActions.receiveViewerStats([
    render('day', { renderImageId: 'new', updatedTime: parseLocalTime('2024-03-05 09:00') }),
  ]);
  // The later time lets the new card replace the old one for `day`. Post `b` still shows the old
  // image, so the card no longer counts as posted.
  expect(highlights().map(({ renderImageId, feedItemId }) => [renderImageId, feedItemId])).toEqual([
    ['new', undefined],
    ['image of week', undefined],
  ]);
  // Neither post has a time, so `c`, the later arrival, takes the place of `b` in the feed.
  StatActions.receiveFriendsFeedItems({ items: [item('c', 'day', { renderImageId: 'new' })], yourself: true });
  expect(highlights()[0]).toMatchObject({ feedItemId: 'c' });
  // Deleting an image also deletes the post that shows it. As `b` was already replaced, the feed
  // is empty.
  StatActions.receiveImageDeleted('new');
  expect(StatStore.getFeed()).toEqual([]);
});

test('new likes are counted in the feed and the highlights, and a cached response doesn’t undo them', () => {
  // Each call makes a new object, because the store subtracts the viewer's own like from `likes`
  // on the object it receives.
  const liked = (likes: number, more = {}) => item('a', 'day', { renderImageId: 'image of day', likes, ...more });
  const shown = () => [StatStore.getFeedItemById('a')?.likes, highlights()[0]?.totalLikes];
  StatActions.receiveViewerStats([render('day')]);
  StatActions.receiveFriendsFeedItems({ items: [liked(1)], current: true });
  StatActions.receiveFriendsFeedItems({ items: [liked(3)], current: true });
  // Without `current`, a response about a known item is ignored, so the count stays at 3 instead
  // of falling back to 1.
  StatActions.receiveIndividualFeedItem({ item: liked(1) });
  expect(shown()).toEqual([3, 3]);
  // One of the four likes is the viewer's own. The item's `likes` doesn't include it, but `totalLikes` does.
  StatActions.receiveIndividualFeedItem({ item: liked(4, { liked: true }), current: true });
  expect(shown()).toEqual([3, 4]);
});

test('recent highlights are listed by day', () => {
  const daysAgo = (days: number) => now().subtract(days, 'days');
  // The limit is 200 days, so 201 falls outside and 199 inside. The full list further down has no
  // limit and still contains `old`.
  StatActions.receiveViewerStats([
    render('old', { updatedTime: daysAgo(201) }),
    render('a', { updatedTime: daysAgo(199) }),
    render('b', { updatedTime: daysAgo(1) }),
  ]);
  const days = StatStore.getYourHighlights();
  // The days are filled from a list sorted newest first, so yesterday's key comes before that of
  // 199 days ago.
  expect(Object.entries(days).map(([day, renders]) => [day, ...renders.map(({ slug }) => slug)])).toEqual([
    [daysAgo(1).dayKey(), 'b'],
    [daysAgo(199).dayKey(), 'a'],
  ]);
  expect(highlights().map(({ slug }) => slug)).toEqual(['b', 'a', 'old']);
});

test('a deleted image stays deleted, even if a cached response contains it, and can be replaced', () => {
  // New objects for each response, since the store keeps the cards themselves and sets `deleted`
  // on them. Reused ones would arrive already marked.
  const answer = () => [render('day', { image: { id: 'photo' } }), render('week')];
  StatActions.receiveViewerStats(answer());
  StatActions.receiveImageDeleted('photo');
  StatActions.receiveImageDeleted('image of day');
  StatActions.receiveStatImageDeletion('week');
  // The store remembers the ids of all three deleted images, so this response adds nothing. The
  // `week` that is listed is still the one marked before, whereas `day` was removed with its
  // image.
  StatActions.receiveViewerStats(answer());
  expect(highlights()).toMatchObject([{ slug: 'week', deleted: true }]);
  expect(StatStore.getImageBySlug('day')).toBeUndefined();
  // The new ids were never deleted, and no card is held for `day`, so the card is accepted
  // although its time is no later than before.
  StatActions.receiveSingleStat(render('day', { renderImageId: 'new', image: { id: 'new photo' } }));
  expect(highlights()).toMatchObject([{ renderImageId: 'new' }, { slug: 'week' }]);
  expect(StatStore.getImageBySlug('day')).toEqual({ id: 'new photo' });
});

test('both feeds contain only the latest post of each card, newest first', () => {
  const time = (clock: string) => ({ createdTime: parseLocalTime(`2024-03-05 ${clock}`) });
  StatActions.receivePublicFeedItems({ items: [item('everybody’s', 'a')] });
  StatActions.receiveFriendsFeedItems({
    items: [
      item('timeless', 'b'),
      item('early', 'c', time('08:00')),
      item('late', 'a', time('09:00')),
      item('tie', 'd', time('08:00')),
      item('again', 'c_alt', time('10:00')),
      item('first', 'a', time('07:00')),
      { id: 'cardless' },
    ],
  });
  // `again` loses its suffix and replaces `early` as the post of `c`. `first` from 07:00 doesn't
  // replace `late` from 09:00, and the item without a slug is skipped. `timeless` counts as the
  // oldest.
  expect(ids(StatStore.getFeed())).toEqual(['again', 'late', 'tie', 'timeless']);
  expect(ids(StatStore.getFeed(true))).toEqual(['everybody’s']);
  expect(StatStore.getFeedItemBySlug('a')).toMatchObject({ id: 'late' });
  StatActions.receiveFeedItemDeleted('late');
  // The friends' feed is searched first. It didn't keep `first`, so once `late` is deleted, the
  // post comes from the public feed.
  expect(StatStore.getFeedItemBySlug('a')).toMatchObject({ id: 'everybody’s' });
});

test('a card that was withdrawn on another device is removed only from the feed that lacks it', () => {
  const items = [item('kept', 'a'), item('withdrawn', 'b')];
  StatActions.receiveFriendsFeedItems({ items });
  // Even with copies, both feeds end up with the same stored objects, because the ids are already
  // known.
  StatActions.receivePublicFeedItems({ items: items.map((one) => ({ ...one })) });
  StatActions.receiveFriendsFeedItems({ items: [item('kept', 'a')], current: true });
  // `withdrawn` is still in the public feed, so it isn't marked as deleted there and both posts
  // remain.
  expect([ids(StatStore.getFeed()), StatStore.getFeed(true).length]).toEqual([['kept'], 2]);
});

test.each<[string, (item: SocialFeedItem) => void]>([
  ['the feed', (received) => StatActions.receivePublicFeedItems({ items: [received] })],
  ['its own request', (received) => StatActions.receiveIndividualFeedItem({ item: received })],
])('a card from %s counts other people’s likes and keeps its comments', (_, receive) => {
  const comment = (id: string, clock: string) => ({
    id,
    feedItemId: 'a',
    createdTime: parseLocalTime(`2024-03-05 ${clock}`),
  });
  // Of the 5 likes one is the viewer's, which leaves 4. The comments arrive newest first, to show
  // that they are sorted when read.
  receive(item('a', 'day', { liked: true, likes: 5, comments: [comment('2', '09:00'), comment('1', '08:00')] }));
  expect(StatStore.getFeedItemById('a')).toMatchObject({ likes: 4, liked: true });
  // Only the viewer's like is taken back, so the 4 likes of others stay.
  StatActions.receiveFeedItemUnlike('a');
  StatActions.receiveFeedItemComment(comment('3', '10:00'));
  // The same comment again, as when it arrives from two sources. Its id is already known, so it is
  // added once.
  StatActions.receiveFeedItemComment(comment('3', '10:00'));
  const held = StatStore.getFeedItemById('a');
  expect([held?.likes, held?.liked, ids(held?.comments ?? [])]).toEqual([4, false, ['1', '2', '3']]);
  expect(StatStore.getFeedItemById('b')).toBeUndefined();
});
