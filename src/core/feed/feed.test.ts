import { answerWith, holdTime, offline, settled } from '@/testing/backend';
import { AlgoFeedActionCreators } from './AlgoFeedActionCreators';
import { AlgoFeedActions } from './AlgoFeedActions';
import { FeedStore } from './FeedStore';
import type { AlgoFeedItem } from './records';

const card = (slug: string, date: string, more: object = {}) => ({
  slug,
  date,
  time: `${date}T12:00:00-04:00`,
  ...more,
});
const once = { only_show_once: true };
const idsOf = (cards: AlgoFeedItem[]) => cards.map(({ id }) => id);
const receive = async (...items: object[]) => {
  answerWith({ 'ann/ai/feed/week/': { items } });
  AlgoFeedActionCreators.getWeekFeed('42', 'ann', true);
  await settled();
};

beforeEach(() => AlgoFeedActions.receiveUserLogout());

test('a card is listed once, whichever response contains it, with its newest content', async () => {
  await receive(card('run', '2021-03-04', { item_id: 'a' }), card('run', '2021-03-04', { item_id: 'b' }));
  await receive(card('steps', '2021-03-04', { title: 'Old' }));
  const requests = answerWith({
    'ann/ai/feed/days/2021-03-01/2021-03-05/': { items: [card('steps', '2021-03-04', { title: 'New' })] },
  });
  AlgoFeedActionCreators.getDaysFeed('42', 'ann', '2021-03-01', '2021-03-05');
  await settled();
  expect(requests).toHaveLength(1);
  expect(idsOf(FeedStore.getEntireFeed())).toEqual(['42run_2021-03-04a', '42run_2021-03-04b', '42steps_2021-03-04']);
  expect(FeedStore.getEntireFeed()[2]).toMatchObject({ title: 'New' });
});

test('a response removes only the cards that its feed no longer contains for its days', async () => {
  holdTime(new Date(2021, 2, 5, 12));
  const fetchAll = async (
    answers: Record<'latest' | 'days/2021-03-01/2021-03-02' | 'social' | 'streaks', object[]>,
  ) => {
    const feeds = Object.entries(answers).map(([feed, items]) => [`ann/ai/feed/${feed}/`, { items }]);
    answerWith(Object.fromEntries(feeds));
    await AlgoFeedActionCreators.getLatestFeed('42', 'ann', true);
    await AlgoFeedActionCreators.getDaysFeed('42', 'ann', '2021-03-01', '2021-03-02', true);
    await AlgoFeedActionCreators.getSocialFeed('42', 'ann', true);
    await AlgoFeedActionCreators.getStreaksFeed('42', 'ann', true);
    return FeedStore.getEntireFeed().map(({ slug }) => slug);
  };
  await receive(card('weekly_report', '2021-03-04'), card('run', '2021-02-27'));
  const all = {
    latest: [
      card('weekly_goal_steps', '2021-03-05'),
      card('lunch', '2021-03-04'),
      // The response for March 1 and 2 arrives later and lacks this card, but must not remove it.
      card('latest_weight', '2021-03-02', once),
    ],
    'days/2021-03-01/2021-03-02': [card('sleep', '2021-03-02'), card('dinner', '2021-03-02')],
    social: [card('leaderboard_friends', '2021-03-04')],
    streaks: [card('insight', '2021-03-05')],
  };
  expect(await fetchAll(all)).toHaveLength(9);
  const changed = { ...all, latest: [card('todo_day', '2021-03-05')], social: [] };
  changed['days/2021-03-01/2021-03-02'] = [card('sleep', '2021-03-02')];
  expect(await fetchAll(changed)).toEqual(['insight', 'todo_day', 'weekly_report', 'sleep', 'run']);
  expect(await fetchAll({ ...changed, latest: [] })).toContain('todo_day');
});

test('cards are sorted by day and time, newest first, and of equal times the less interesting comes first', async () => {
  const late = '2021-03-05T20:00:00.900-05:00';
  await receive(
    card('old', '2021-03-04'),
    card('nine', '2021-03-05', { interestingness: 9 }),
    card('five', '2021-03-05', { interestingness: 5 }),
    card('timeless', '2021-03-05', { time: null }),
    card('late, dull', '2021-03-05', { time: late, interestingness: 2 }),
    card('late', '2021-03-05', { time: '2021-03-05T20:00:00-05:00', interestingness: 1 }),
    card('timestamp', '2021-03-05'),
  );
  const slugs = FeedStore.getFreeFeed().map(({ slug }) => slug);
  expect(slugs).toEqual(['late', 'late, dull', 'five', 'nine', 'timeless', 'old']);
  expect(FeedStore.getEntireFeed()).toHaveLength(7);
});

test('of cards that are shown once, only the newest of their kind is shown, including reports', async () => {
  await receive(
    card('fasting_card', '2021-03-04', once),
    card('annual_report', '2021-03-04', once),
    card('fasting_card', '2021-03-05', { time: null }),
    card('annual_report', '2021-03-05'),
    card('simple_monthly_report', '2021-03-05'),
  );
  expect(idsOf(FeedStore.getEntireFeed())).toEqual(['42fasting_card_2021-03-05']);
  expect(FeedStore.getFastingCard()).toBe(false);
  expect(idsOf(FeedStore.getMonths())).toEqual([
    '42annual_report_2021-03-05',
    '42simple_monthly_report_2021-03-05',
    '42annual_report_2021-03-04',
  ]);
});

test('the report of the current month is listed once, even if it was fetched on several days', async () => {
  const report = (date: string) => card('simple_monthly_report', date);
  for (const today of ['2021-03-04', '2021-03-05']) {
    answerWith({ 'ann/ai/feed/history/': { items: [report('2021-02-28'), report(today)] } });
    await AlgoFeedActionCreators.getYearFeed('42', 'ann', true);
  }
  expect(FeedStore.getMonths().map(({ date }) => date)).toEqual(['2021-03-05', '2021-02-28']);
});

test('a day with only the card about friends is left out', async () => {
  await receive(card('social_card', '2021-03-05'), card('social_card', '2021-03-04'), card('steps', '2021-03-04'));
  expect(FeedStore.getEntireFeed().map(({ date }) => date)).toEqual(['2021-03-04', '2021-03-04']);
});

test('the latest card of a kind is the one with the latest time, not the newest day', async () => {
  await receive(
    card('daily_meditation', '2021-03-05', { time: '2021-03-01T12:00:00Z' }),
    card('daily_meditation', '2021-03-04', { item_id: 'first' }),
    card('daily_meditation', '2021-03-04', { item_id: 'second' }),
  );
  expect(FeedStore.getFreeMeditation()).toMatchObject({ itemId: 'first' });
  expect(FeedStore.getLatestCardBySlug('constructor')).toBe(false);
});

test.each([
  [{ items: [card('steps', '2021-03-05')], latest_data: { steps: 5000 } }, { steps: 5000 }, true],
  [{ latest_data: { steps: 5000 } }, {}, false],
  [offline, {}, false],
])(
  'the latest values are stored only together with cards, and the callback always runs',
  async (answer, latest, loaded) => {
    answerWith({ 'ann/ai/feed/latest/': answer });
    const callback = jest.fn();
    AlgoFeedActionCreators.getLatestFeed('42', 'ann', false, callback);
    await settled();
    expect(callback).toHaveBeenCalledTimes(1);
    expect([FeedStore.getLatest(), FeedStore.getStatsLoaded()]).toEqual([latest, loaded]);
    AlgoFeedActionCreators.clearFeed();
    expect([FeedStore.getLatest(), FeedStore.getStatsLoaded(), FeedStore.getEntireFeed()]).toEqual([{}, false, []]);
  },
);

test.each([[offline], [{ items: [card('annual_report', '2020-12-31')] }]])(
  'the years count as loaded after any response',
  async (answer) => {
    answerWith({ 'ann/ai/feed/history/': answer });
    expect(FeedStore.getYearsLoaded()).toBe(false);
    AlgoFeedActionCreators.getYearFeed('42', 'ann');
    await settled();
    expect([FeedStore.getYearsLoaded(), FeedStore.getMonthsLoaded()]).toEqual([true, false]);
  },
);
