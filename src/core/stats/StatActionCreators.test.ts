/*
 * Calls the card and feed action creators with prepared backend answers and reads the outcome from
 * StatStore, the recorded requests and the mocked alert. An answer given as a function is
 * evaluated for each request, which lets a test change the response between calls. Since the store
 * is shared, a logout before each test replaces its whole state, including the remembered ids of
 * deleted images, which would otherwise hide cards in later tests.
 */
import * as alerts from '@/platform/alert';
import { answerWith, offline, rawResponse, refusedResponse, settled } from '@/testing/backend';
import { StatActionCreators } from './StatActionCreators';
import { StatActions } from './StatActions';
import { StatStore } from './StatStore';

const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const ids = (records: { id?: string }[]) => records.map(({ id }) => id);

beforeEach(() => {
  StatActions.receiveUserLogout();
  alert.mockClear();
});

test('a card that was shared before is shared under another slug', async () => {
  // Each request takes the next answer, and once both are used up every further one is refused.
  const answers = [refusedResponse('It is there already'), { feed_item: { id: 'a', slug: 'day_alt' } }];
  const requests = answerWith({ 'data/user/create/feeditem/': () => answers.shift() ?? refusedResponse() });
  await StatActionCreators.publishToFeed('day', 'image');
  expect(requests.map(({ body }) => body)).toEqual([
    { slug: 'day', image_id: 'image' },
    { slug: 'day_alt', image_id: 'image' },
  ]);
  // The store removes the suffix from the slug, so the post is found under the card's own slug
  // `day`.
  expect(StatStore.getFeed()).toMatchObject([{ id: 'a', slug: 'day', self: true }]);
  expect(alert).not.toHaveBeenCalled();
  // Now both slugs are refused, which makes two more requests and leads to the alert. The call
  // without an image sends nothing, so the count stays at 4.
  await StatActionCreators.publishToFeed('day', 'image');
  expect(alert).toHaveBeenCalledWith(expect.stringContaining('Error posting this card'));
  await StatActionCreators.publishToFeed('day', undefined);
  expect(requests).toHaveLength(4);
});

// Only the last case may change the store. In the others, an early update would show as a like or
// a lost card.
test.each([
  ['a refusal', refusedResponse(), false],
  ['a server error', rawResponse({}, 500), false],
  ['no network', offline, false],
  ['success', { status: 'ok' }, true],
])('likes and deletions are shown after %s: %s', async (_, answer, done) => {
  StatActions.receiveFriendsFeedItems({ items: [{ id: 'a', slug: 'day' }] });
  StatActions.receiveViewerStats([
    { slug: 'day', renderImageId: 'drawn', image: { id: 'photo' } },
    { slug: 'week', renderImageId: 'other' },
  ]);
  answerWith({
    'data/user/create/feeditem/like/': answer,
    'data/user/delete/feeditem/': answer,
    'DELETE image/photo/': answer,
    'DELETE image/delete/stat/drawn/': answer,
    'DELETE image/stat/stat/': answer,
  });
  await StatActionCreators.likeFeedItem('a');
  await StatActionCreators.deleteFeedItem('a');
  await StatActionCreators.deleteImage('photo');
  await StatActionCreators.deleteRenderImage('drawn');
  await StatActionCreators.deleteStat({ id: 'stat', slug: 'week' });
  // Deleting a post doesn't remove its like from the store, so the like can still be checked here.
  expect(StatStore.getLiked().a ?? false).toBe(done);
  expect(StatStore.getFeed()).toHaveLength(done ? 0 : 1);
  expect(StatStore.getImageBySlug('day')).toEqual(done ? undefined : { id: 'photo' });
  // The two deletions differ: `deleteRenderImage` takes `day` out of the list, while `deleteStat`
  // leaves `week` in it, marked as deleted. Neither card has a time, and the one received later
  // comes first.
  const held = StatStore.getYourHighlights(true).map(({ slug, deleted }) => [slug, Boolean(deleted)]);
  expect(held).toEqual(
    done
      ? [['week', true]]
      : [
          ['week', false],
          ['day', false],
        ],
  );
});

test('a card that was deleted on another device disappears with the next response, and older ones stay', async () => {
  const stat = (slug: string, day: number) => ({
    slug,
    render_image_id: slug,
    updated_time: `2024-03-0${day}T08:00:00Z`,
  });
  let stats = [stat('new', 3), stat('removed', 2), stat('old', 1)];
  // The function reads `stats` anew for each request, so assigning the variable changes the next
  // response.
  answerWith({ 'data/user/ann/latest/stats/': () => ({ stats }) });
  const held = async (num: number) => {
    await StatActionCreators.fetchLatestStatData('ann', num, true);
    return StatStore.getYourHighlights(true).map(({ slug }) => slug);
  };
  expect(await held(3)).toEqual(['new', 'removed', 'old']);
  stats = [stat('new', 3)];
  // One card was requested and one came, so there may be others. Cards are dropped only if they
  // are newer than the oldest one received, here day 3, so days 2 and 1 stay.
  expect(await held(1)).toEqual(['new', 'removed', 'old']);
  stats = [stat('new', 3), stat('old', 1)];
  // The oldest card received is now from day 1. `removed` from day 2 is newer than that and absent
  // from the response, so it goes.
  expect(await held(2)).toEqual(['new', 'old']);
  stats = [];
  // No cards for a request of 2 means that the viewer has none left, so all are dropped. Without
  // that knowledge, an empty response would remove nothing, as it has no oldest card to compare
  // with.
  expect(await held(2)).toEqual([]);
});

test('feeds, cards and single stats are fetched', async () => {
  const requests = answerWith({
    'ann/feed/public/': { feed: [{ id: 'a', slug: 'a', comments: null }] },
    'ann/feed/friends/': offline,
    'account/friends/feeditem/id/b/': { feed_item_id: { id: 'b', user_id: 'ann', slug: 'b' } },
    'account/friends/feeditem/id/c/': offline,
    'data/user/ann/latest/stats/': { stats: [{ slug: 'day', render_image_id: 'drawn' }] },
    'image/stat/week/': { stats: { slug: 'week', image: { id: 'photo' } } },
  });
  expect([StatStore.getPublicFeedFetched(), StatStore.getFriendsFeedFetched()]).toEqual([false, false]);
  await StatActionCreators.getPublicFeed('ann');
  await StatActionCreators.getFriendFeed('ann');
  await StatActionCreators.getFeedItem('b', 'ann');
  await StatActionCreators.getFeedItem('c', 'ann');
  await StatActionCreators.fetchLatestStatData('ann');
  await StatActionCreators.fetchStatForSlug('week', true);
  // The friends' feed counts as fetched although its request failed.
  expect([StatStore.getPublicFeedFetched(), StatStore.getFriendsFeedFetched()]).toEqual([true, true]);
  expect([ids(StatStore.getFeed(true)), StatStore.getFeed()]).toEqual([['a'], []]);
  // Item `b` is the viewer's own because its `user_id` equals the id passed to the call. The
  // failed request for `c` stores nothing.
  expect([StatStore.getFeedItemById('b')?.self, StatStore.getFeedItemById('c')]).toEqual([true, undefined]);
  // `week` came without a rendered image, so it supplies only a photo and isn't listed as a
  // highlight.
  expect(StatStore.getYourHighlights(true)).toMatchObject([{ slug: 'day' }]);
  expect(StatStore.getImageBySlug('week')).toEqual({ id: 'photo' });
  // The last two requests are those for the latest stats and for `week`, so this depends on the
  // order of the calls above. The number 5 is the default when none is passed.
  expect(requests.slice(-2).map(({ query }) => query)).toEqual([
    { num: '5' },
    { params: 'w=1200&h=1200&fm=pjpg&crop=entropy&fit=crop&q=55' },
  ]);
});

test('the comment of a notification is shown, even if the cached item lacks it', async () => {
  const comments: object[] = [];
  answerWith({ 'account/friends/feeditem/id/b/': () => ({ feed_item_id: { id: 'b', slug: 'b', comments } }) });
  for (const comment of ['Wow', 'Again?']) {
    comments.push({ id: comment, comment });
    await StatActionCreators.getFeedItem('b');
    // A known item takes new comments only from a response that is neither cached nor stale, so
    // the test lets pending work finish before it goes on. Comments are stored by id, so `Wow`
    // isn't doubled when it arrives a second time.
    await settled();
  }
  expect(StatStore.getFeedItemById('b')?.comments).toMatchObject([{ comment: 'Wow' }, { comment: 'Again?' }]);
});
