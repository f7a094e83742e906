/*
 * Faked back end answers pass through `InsightActionCreators` into `InsightStore`, and the tests
 * check what its getters make of them: the health score with its parts, the insights of a coach,
 * and the lists of clients. Answers are written in snake case and read back in camel case. The
 * store outlives a test, so each one starts with a logout, at a fixed time against which publish
 * times and ages are measured.
 */
import { answerWith, offline, refusedResponse, settled, signIn } from '@/testing/backend';
import { InsightActionCreators } from './InsightActionCreators';
import { InsightActions } from './InsightActions';
import { InsightStore } from './InsightStore';

/**
 * Passes over null, which some getters return instead of an empty list.
 */
const ids = (records: readonly { id?: string }[] | null) => records?.map(({ id }) => id);
/**
 * Called without arguments, it delivers an empty list, which is not the same as a failed request.
 */
const receiveInsights = async (...insights: object[]) => {
  answerWith({ 'data/user/ann/insights/': { insights } });
  InsightActionCreators.getUserInsights('ann', true);
  await settled();
};

beforeEach(() => {
  // This is 12:00 in UTC, the zone in which the insights below have their times.
  jest.useFakeTimers({ now: new Date('2024-06-10T08:00:00-04:00') });
  InsightActions.receiveUserLogout();
});
afterEach(() => jest.useRealTimers());

describe('the health score', () => {
  const receiveScore = async (answer: object) => {
    answerWith({ 'ann/ai/latest/healthscore/': answer });
    InsightActionCreators.getLatestHealthScore('ann', 'ann');
    await settled();
  };

  test('comes with its analysis, its change and its alert', async () => {
    const alert = { status: 'warning', title: 'Rest' };
    const analysis = { accuracy: 80, grades: { sleep: 70 } };
    await receiveScore({ score: { total_score: 81 }, analysis, delta: -2, delta_message: 'Down', alert });
    expect(InsightStore.getHealthScore('ann')).toEqual({ totalScore: 81 });
    expect(InsightStore.getHealthScoreAnalysis('ann')).toEqual(analysis);
    expect(InsightStore.getGrades('ann')).toEqual({ sleep: 70 });
    // The answer had no list of differences, so an empty one is filled in.
    expect(InsightStore.getHealthScoreDelta('ann')).toEqual({ delta: -2, message: 'Down', diffs: [] });
    expect(InsightStore.getAlert('ann')).toEqual(alert);

    // This answer lacks the analysis and the change. Both must be reset rather than kept from the
    // answer before, and the status "ok" turns the alert into an empty object.
    await receiveScore({ score: { total_score: 82 }, alert: { status: 'ok' } });
    expect([InsightStore.getGrades('ann'), InsightStore.getAlert('ann')]).toEqual([undefined, {}]);
    expect(InsightStore.getHealthScoreDelta('ann')).toEqual({ delta: 0, message: '', diffs: [] });
  });

  test('counts as fetched once a response has arrived, and an earlier score is kept', async () => {
    expect(InsightStore.getScoreFetched('ann')).toBe(false);
    await receiveScore(offline);
    expect(InsightStore.getScoreFetched('ann')).toBe(false);
    // An answer without a score still counts as fetched, so a screen can tell "no score" from "not
    // loaded yet".
    await receiveScore({ status: 'ok' });
    expect([InsightStore.getScoreFetched('ann'), InsightStore.getHealthScore('ann')]).toEqual([true, undefined]);
    await receiveScore({ score: { total_score: 81 } });
    // Unlike the analysis, a score that is missing from a later answer doesn't erase the earlier
    // one.
    await receiveScore({});
    expect(InsightStore.getHealthScore('ann')).toEqual({ totalScore: 81 });
  });
});

describe('insights', () => {
  // Splitting this category gives three parts, of which only the first two are used: "sleep" and
  // "duration".
  const newest = { id: 'new', created_time: '2024-06-01T12:00:00Z', category: 'sleep_duration_x' };
  // Published one second before the clock of these tests, so it already shows.
  const older = { id: 'old', created_time: '2024-05-01T12:00:00Z', publish_time: '2024-06-10T11:59:59Z' };

  test('show once they are published, newest first', async () => {
    const planned = { id: 'planned', created_time: '2024-06-09T12:00:00Z', publish_time: '2024-06-10T12:01:00Z' };
    await receiveInsights(older, planned, newest);
    expect(ids(InsightStore.getInsightsByUserId('ann'))).toEqual(['new', 'old']);
    expect(ids(InsightStore.getPreviousInsights('ann'))).toEqual(['old']);
    expect(InsightStore.getInsightById('ann', 'planned')).toBeNull();
    // No new answer is needed, as publish times are compared at each read. The extra second
    // matters: `publishedInsights` asks for a time strictly before now, so at 12:01:00 the insight
    // would still be hidden.
    jest.setSystemTime(new Date('2024-06-10T12:01:01Z'));
    expect(InsightStore.getLatestInsight('ann')?.id).toBe('planned');
  });

  test('say whether they were read, and split their category once', async () => {
    // Year 1 stands for "never read" and must not set `opened`. "_core" has nothing before the
    // underscore, so it is left whole.
    await receiveInsights({ ...newest, read_time: '0001-01-01T00:00:00Z' }, { ...older, category: '_core' });
    // The split changes the stored insight itself. The second round finds just "sleep" and must
    // not lose the subcategory that the first one set.
    for (let i = 0; i < 2; i++)
      expect(InsightStore.getLatestInsight('ann')).toMatchObject({ category: 'sleep', subcategory: 'duration' });
    expect(InsightStore.getLatestInsight('ann')?.opened).toBeUndefined();
    expect(InsightStore.getInsightById('ann', 'old')).toMatchObject({ category: '_core' });
    await receiveInsights({ ...newest, read_time: '2024-06-02T00:00:00Z' });
    expect(InsightStore.getLatestInsight('ann')?.opened).toBe(true);
    // The last answer had one insight and replaced the whole list, so `old` is gone.
    expect(InsightStore.getPreviousInsights('ann')).toBeNull();
  });

  test('are the latest for three months, and stay in the list', async () => {
    // Three months before the clock is March 10, 12:00 UTC. `a` is one second inside that limit,
    // `b` almost a day outside.
    await receiveInsights({ id: 'a', created_time: '2024-03-10T12:00:01Z' });
    expect(InsightStore.getLatestInsight('ann')?.id).toBe('a');
    await receiveInsights({ id: 'b', created_time: '2024-03-09T12:00:00Z' });
    expect(InsightStore.getLatestInsight('ann')).toBeNull();
    expect(ids(InsightStore.getInsightsByUserId('ann'))).toEqual(['b']);
  });

  test('are kept when a later response contains none', async () => {
    await receiveInsights(newest);
    // Neither this empty list nor the failed request after it may take away what is stored.
    await receiveInsights();
    answerWith({ 'data/user/ann/insights/': offline });
    InsightActionCreators.getUserInsights('ann', true);
    await settled();
    expect(ids(InsightStore.getInsightsByUserId('ann'))).toEqual(['new']);
    expect(InsightStore.getInsightsFetched()).toBe(true);
  });

  test.each([
    [{ status: 'ok' }, 5],
    [refusedResponse(), 1],
    [offline, 1],
  ])('change their rating only if the back end accepts it: %j', async (answer, rating) => {
    // Starts from a rating of 1, so a 5 that was set too early and not taken back would be
    // noticed.
    await receiveInsights({ ...newest, rating: 1 });
    answerWith({ 'data/user/set/insight/rating/': answer });
    InsightActionCreators.rateInsight('new', 5, 'ann');
    await settled();
    expect(InsightStore.getLatestInsight('ann')?.rating).toBe(rating);
  });

  // The calls are wrapped in functions because the table is built before any test runs, when
  // neither the clock nor the answers are set up.
  test.each([
    ['opened', () => InsightActionCreators.markInsightOpened('new', 'ann'), { insight_id: 'new' }],
    [
      'asked about',
      () => InsightActionCreators.askQuestion('ann', '', 'new', 'Why?'),
      { insight_id: 'new', question: 'Why?' },
    ],
  ])('are fetched again after one was %s', async (_, act, body) => {
    const requests = answerWith({ 'data/user/ann/insights/': { insights: [newest] } });
    act();
    await settled();
    // The order counts: the list must be requested after the change was sent, or it could still
    // show the old state.
    expect(requests).toMatchObject([{ method: 'POST', body }, { path: 'data/user/ann/insights/' }]);
    // The store was empty before, so the insight can only come from that second request.
    expect(ids(InsightStore.getInsightsByUserId('ann'))).toEqual(['new']);
  });
});

// `uncounted` opened the chat last of all but has no unread number, so it ranks at the end. The
// time "90" is a string and must be compared as a number: as text it would come after 100.
test('clients are sorted by unread messages, and all users by photos without an analysis', async () => {
  const clients = [
    { id: 'never opened', coach_unread: 3 },
    { id: 'uncounted', x_lastopen: '999' },
    { id: 'early', coach_unread: 3, x_lastopen: '90' },
    { id: 'late', coach_unread: 3, x_lastopen: 100 },
    { id: 'most', coach_unread: 12 },
  ];
  // Sorted upwards this gives a, c, b, d, with the missing number taken as the highest. Reversing
  // it also swaps the equal `a` and `c`.
  const all = [{ id: 'a', missing: 1 }, { id: 'b', missing: 9 }, { id: 'c', missing: 1 }, { id: 'd' }];
  answerWith({ 'coach/xclients/': { clients, all } });
  InsightActionCreators.fetchClients('coach');
  await settled();
  expect(ids(InsightStore.getYourClients())).toEqual(['most', 'late', 'early', 'never opened', 'uncounted']);
  expect(ids(InsightStore.getAllClients())).toEqual(['d', 'b', 'c', 'a']);
  // The answer had no such list, which reads as empty.
  expect(InsightStore.getUnassignedClients()).toEqual([]);
  answerWith({ 'coach/xclients/': offline });
  InsightActionCreators.fetchClients('coach', true);
  await settled();
  expect(InsightStore.getYourClients()).toHaveLength(5);
  InsightActions.receiveUserLogout();
  expect(InsightStore.getYourClients()).toEqual([]);
});

test('on iOS, the health score is cached until the end of the day', async () => {
  signIn();
  // Kept in a variable because the test changes the score in it later, and the faked back end then
  // answers with the new one.
  const answer = { score: { total_score: 70 }, analysis: {}, delta: 0, delta_message: 'Up 5 since last week' };
  answerWith({ 'ann/ai/latest/healthscore/': answer });
  const scoreAt = async (time: string) => {
    jest.setSystemTime(new Date(`${time}-04:00`));
    await InsightActionCreators.getLatestHealthScore('ann', 'ann');
    return InsightStore.getHealthScore('ann')?.totalScore;
  };
  expect(await scoreAt('2024-06-10T21:00:00')).toBe(70);
  answer.score.total_score = 75;
  // Still 70 although the back end has 75 by now, so the value comes from the cache. On the next
  // morning it is requested again.
  expect(await scoreAt('2024-06-10T23:59:00')).toBe(70);
  expect(await scoreAt('2024-06-11T07:00:00')).toBe(75);
});
