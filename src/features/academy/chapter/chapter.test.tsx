/*
 * Runs the chapter page and the progress functions against a simulated back end, and checks what
 * is sent, stored, shown and scheduled. Several tests open the app as a prepared member and press
 * buttons, while writes.refuses makes chosen writes fail and writes.sent lists the requests.
 * Others store newer values directly, as another device would, and then call a progress function.
 * The last group fills the stores by hand at a fixed time to check the calculations. Delayed work,
 * such as the reminders after 300 ms, needs an explicit advanceTime.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ApiClient } from '@/core/api';
import { InsightActions } from '@/core/insights/InsightActions';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { LocalNotificationsManager } from '@/platform/notifications';
import { NavigationService } from '@/shared/navigation';
import { AuthWebView } from '@/shared/webview';
import { answerWith, holdTime, offline, signIn } from '@/testing/backend';
import { eraseWrittenData } from '@/testing/localBackend';
import { openAs, pressOnce, pressTwice, screenLoaded, takeAlertTitles } from '@/testing/member';
import { advanceTime, openApp, stackOf } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { buildChapterState, practiceProgressOf } from './chapterState';
import { finishChapter, markTodayDone, moveToInsight, startChapter } from './progress';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
// Keeps the other exports and replaces only the web view, which renders nothing and records its
// props. The read helper takes the address of the guide from them.
jest.mock('@/shared/webview', () => ({ ...jest.requireActual('@/shared/webview'), AuthWebView: jest.fn(() => null) }));
/**
 * A spy without a replacement still calls the real method. Its calls add up, so the steps below
 * compare counts or clear it first.
 */
const scheduled = jest.spyOn(LocalNotificationsManager, 'scheduleNotification');
signOutAfterEach();
beforeEach(eraseWrittenData);

const NOT_SAVED = 'Your progress was not saved';

/** Opens a guide, loads its page as the web view would, and comes back. */
async function read(title: string) {
  await pressOnce(title);
  await screenLoaded();
  const url = jest.mocked(AuthWebView).mock.lastCall?.[0].url ?? '';
  expect(url.startsWith(`${ApiClient.getWebviewBase()}guides/`)).toBe(true);
  await fetch(url, { headers: { 'X-Vantor-Token-Id': UserStore.getAuthToken() ?? '' } });
  await act(async () => NavigationService.goBack());
  await advanceTime(1000);
}

test('a chapter can be completed, and each step repeated after a refusal', async () => {
  const { id, writes } = await openAs('new', ['Insights'], ['Chapter', { chapter: 'goals' }]);
  const stored = (slug: string) => UserStore.getAttributesForUser(id)[slug]?.value;
  // Presses a button while writes are refused, and expects one alert and no new reminder.
  // Afterwards it accepts writes again and empties the sent list, so the next checks see only the
  // retry.
  const refusedOnce = async (button: string, refuses: typeof writes.refuses = () => true) => {
    const reminders = scheduled.mock.calls.length;
    writes.refuses = refuses;
    await pressOnce(button);
    // Longer than the 300 ms delay in scheduleReminders, so a reminder that was set in spite of
    // the refusal would be counted.
    await advanceTime(2000);
    expect([takeAlertTitles(), scheduled.mock.calls.length]).toEqual([[NOT_SAVED], reminders]);
    writes.refuses = () => false;
    writes.sent.length = 0;
  };

  await refusedOnce('Start Chapter');
  await pressTwice('Start Chapter');
  await advanceTime(300);
  // Two presses give one set of writes. The number comes last, because insightOf takes a number
  // that is clearly older than its chapter for that of the previous chapter.
  expect(writes.sent.map(({ body }) => body.slug)).toEqual(['goals_start', 'roadmap_chapter', 'insight']);
  expect(scheduled).toHaveBeenLastCalledWith(expect.objectContaining({ identifier: 'insight3', uri: '/chapter/' }));

  await read('Longevity & Lifespan Guide');
  expect(screen.getByText(/^Finish reading the science guides/)).toBeTruthy();
  await read('Muscle & Strength Guide · Intro');
  expect(screen.getAllByText('You read this just now')).toHaveLength(2);
  expect(screen.getByText('2 more insights remaining')).toBeTruthy();

  await refusedOnce('Mark as done today');
  await pressTwice('Mark as done today');
  await pressOnce('I did this today!');
  expect(writes.sent.map(({ body }) => body.message)).toEqual(['roadmap,goals,1']);
  expect(takeAlertTitles()).toEqual(['Great job!', 'Already saved!']);

  await refusedOnce('Finish this insight');
  // Not awaited, so the move is still under way when the feed update arrives. The page must
  // already show the next insight although the store still holds 1.
  fireEvent.press(screen.getByLabelText('Finish this insight'));
  act(() => InsightActions.receiveFeedItems({ ownerId: id, items: [] }));
  expect([stored('insight'), screen.queryByText('BONUS INSIGHT')]).toEqual(['1', expect.anything()]);
  await advanceTime(0);
  await pressOnce('Continue to next insight');
  expect(takeAlertTitles()).toEqual([
    'You completed Write down your why',
    'Nice job finishing this insight',
    'You completed Tell someone',
  ]);
  // Lets the reminders of the third insight be scheduled now. Otherwise they would fall into the
  // two seconds of refusedOnce and change its count.
  await advanceTime(300);

  // Refuses only the first write of storeFinish, so the chapter and its last insight must stay
  // current and the button can be pressed again.
  await refusedOnce('Finish this insight', ({ body }) => body.slug === 'goals_finished');
  expect([stored('roadmap_chapter'), stored('insight')]).toEqual(['goals', '3']);
  await pressOnce('Finish this insight');
  expect(takeAlertTitles()).toEqual(['You have completed the Set Your Goals chapter']);
  expect([stored('roadmap_chapter'), stored('insight')]).toEqual(['', '0']);
  expect(writes.sent.flatMap(({ body }) => body.message ?? [])).toEqual(['roadmap,goals,3', 'goals']);
  expect(screen.getByText('FINISHED')).toBeTruthy();
  await advanceTime(2000);
  expect(stackOf()).toEqual(['Insights']);
});

// The route names no chapter, like the uri of the reminders, so the app has to choose the page
// itself.
test.each([
  ['sample', 'Chapter', 'Eat Better Food'],
  ['theo', 'Academy', 'Getting Started'],
])('a reminder takes %s to the %s', async (name, route, text) => {
  await openAs(name, ['Chapter']);
  await screenLoaded();
  expect(stackOf()).toEqual([route]);
  expect(screen.getByText(text)).toBeTruthy();
});

test('a start that is stored only in part neither changes the running chapter nor takes over its insight, and can be continued', async () => {
  const { id, writes } = await openAs('sample', ['Insights'], ['Chapter', { chapter: 'goals' }]);
  const [running, next] = [() => buildChapterState('food'), () => buildChapterState('goals')];
  const { currentInsightNumber, insightStarted } = running();
  expect(currentInsightNumber).toBe(2);
  // Refuses one attribute, then fetches the attributes again, so the checks compare with what the
  // back end holds.
  const startWithout = async (slug: string) => {
    writes.refuses = ({ body }) => body.slug === slug;
    await pressOnce('Start Chapter');
    await act(() => UserActionCreators.getAttributesForUser(id, true));
  };

  await startWithout('roadmap_chapter');
  expect(running()).toMatchObject({ isCurrentChapter: true, currentInsightNumber, insightStarted });
  // Now the chapter is stored, but the insight is still the 2 of the food chapter. It is more than
  // a minute older than the new chapter, so insightOf ignores it and the number becomes 0.
  await startWithout('insight');
  expect(next()).toMatchObject({ isCurrentChapter: true, currentInsightNumber: 0 });
  writes.refuses = () => false;
  for (const guide of ['Longevity & Lifespan Guide', 'Muscle & Strength Guide · Intro']) await read(guide);
  await pressOnce('Start the first insight');
  expect(next().currentInsightNumber).toBe(1);
});

const storeElsewhere = (slug: string, value: string) =>
  ApiClient.postJson('data/user/create/attribute', null, { slug, title: '', value }, []);

test('a chapter that was started on another device keeps its progress, and each day is marked once', async () => {
  const { id, writes } = await openAs('theo', ['Insights'], ['Chapter', { chapter: 'sleep' }]);
  await storeElsewhere('roadmap_chapter', 'sleep');
  await storeElsewhere('insight', '2');
  await pressOnce('Start Chapter');
  expect(buildChapterState('sleep').currentInsightNumber).toBe(2);

  // practiceDays counts a mark only if it was created after the insight was stored, so the clock
  // must move on first.
  await advanceTime(1000);
  const mark = { owner_id: id, message: 'roadmap,sleep,2', type: 'did_insight' };
  await ApiClient.postJson('xfeed/create', null, mark, []);
  await act(() => markTodayDone(id, 'sleep', 2));
  await act(() => markTodayDone(id, 'sleep', 1));
  expect(buildChapterState('sleep').doneToday).toBe(true);
  // The three are the test's own two attributes and its mark. The start and both calls of
  // markTodayDone sent nothing.
  expect(writes.sent).toHaveLength(3);
});

test('of two chapters that are started in quick succession, the second stays, even if the first start is slow', async () => {
  const { id } = await openAs('new', ['Chapter', { chapter: 'goals' }]);
  scheduled.mockClear();
  const ask = globalThis.fetch;
  // Holds back the first write of the goals chapter for a second. Without the queue in
  // sendIfCurrent, the sleep chapter would be stored meanwhile and then replaced by goals.
  globalThis.fetch = async (address, request) => {
    if (String(request?.body).includes('goals_start')) await new Promise((resolve) => setTimeout(resolve, 1000));
    return ask(address, request);
  };
  const starts = ['goals', 'sleep'].map((slug) => startChapter(id, slug, slug));
  for (const ms of [0, 1000, 300]) await advanceTime(ms);
  expect(await Promise.all(starts)).toMatchObject([{ ok: true }, { ok: true }]);
  await act(() => UserActionCreators.getAttributesForUser(id, true));
  expect(buildChapterState('sleep')).toMatchObject({ isCurrentChapter: true, currentInsightNumber: 1 });
  // The second start clears the timer of the first before its 300 ms are over, so no reminder of
  // goals is left.
  const reminders = new Set(scheduled.mock.calls.map(([{ title }]) => title));
  expect([...reminders]).toEqual([expect.stringContaining('Optimize Your Sleep')]);
});

test('progress that was made on another device is neither reset nor finished', async () => {
  const { id, writes } = await openAs('sample', ['Chapter', { chapter: 'food' }]);
  await storeElsewhere('insight', '4');
  // Insight 4 is stored, and 4 < 3 fails in isBeforeInsight, so nothing is sent and the app takes
  // over the 4.
  await act(() => moveToInsight(id, 'food', 3));
  expect(buildChapterState('food').currentInsightNumber).toBe(4);
  await storeElsewhere('roadmap_chapter', 'goals');
  await act(() => finishChapter(id, 'food', 4));
  expect(buildChapterState('goals').isCurrentChapter).toBe(true);
  expect(writes.sent).toHaveLength(2);
});

// Either gap keeps known false: without attributes hasAttributesOf fails, and without a record the
// slug of the chapter doesn't match.
test.each([
  ['the attributes', offline, 'food'],
  ['its record', { attributes: [] }, 'unheard_of'],
])('a chapter cannot be started without %s', async (_, attributes, chapter) => {
  const { id } = signIn();
  answerWith({
    [`data/user/${id}/attributes/`]: attributes,
    'ann/ai/academy/': { chapters: [{ slug: 'food', title: 'Food' }] },
  });
  await openApp(['Chapter', { chapter }]);
  await screenLoaded();
  expect(screen.getByRole('button', { name: 'Start Chapter' })).toBeDisabled();
});

test('a guide without an address says so, and opens no page', async () => {
  const { id } = signIn();
  answerWith({
    [`data/user/${id}/attributes/`]: { attributes: [{ slug: 'roadmap_chapter', value: 'food' }] },
    'ann/ai/academy/': { chapters: [{ slug: 'food', title: 'Food', guides: [{ title: 'Protein Guide' }] }] },
  });
  await openApp(['Chapter', { chapter: 'food' }]);
  await screenLoaded();
  takeAlertTitles();
  await pressOnce('Protein Guide');
  expect([takeAlertTitles(), stackOf()]).toEqual([['This guide is not available'], ['Chapter']]);
});

describe('an insight of seven days, begun on a Monday', () => {
  const insight = { number: 1, title: 'Walk', daysToFinish: 7 };

  function practise(day: number, marks: number, tags: string[] = []) {
    // The clock stands at 15:00 and the insight starts at 9:00 on day 0, so a mark made on the
    // first day still counts as later than the start.
    holdTime(new Date(2026, 5, 1 + day, 15));
    const { id } = signIn({ tags });
    const createdTime = now().subtract(day, 'days').set('hour', 9);
    UserActions.receiveAcademyChapters([{ slug: 'steps', title: 'Steps', guides: [], insights: [insight] }]);
    const attributes = [
      { slug: 'roadmap_chapter', value: 'steps' },
      { slug: 'insight', value: '1', createdTime },
    ];
    UserActions.receiveAttributes({ userId: id, attributes });
    const mark = (ago: number, message: string) => ({
      id: `${message} ${ago}`,
      type: 'did_insight',
      message,
      createdTime: now().subtract(ago, 'days'),
    });
    // The marks run back from today without a gap. The extra one belongs to another chapter and
    // must not count.
    const items = [
      ...Array.from({ length: marks }, (_, ago) => mark(ago, 'roadmap,steps,1')),
      mark(40, 'roadmap,sleep,1'),
    ];
    InsightActions.receiveFeedItems({ ownerId: id, items });
    return buildChapterState('steps');
  }

  // On day 0 elapsed is just under 1, so 7 - elapsed - 1 is just over 5 and rounds up to 6 days
  // remaining. Continuing takes 0.8 * 7 = 5.6 marks, so 5 are too few and 6 are enough. On day 6
  // elapsed is almost 7, no longer below 6, so it stops being too early. From then on the strip
  // also shows tomorrow, which makes 8 days, and on day 20 it keeps the latest 8 of 22.
  test.each([
    [0, 0, 'Repeat for at least 7 days', false, true, 7],
    [0, 1, '6 days remaining', false, true, 7],
    [4, 5, '2 days remaining', false, true, 7],
    [5, 6, 'Great work doing this insight!', true, true, 7],
    [6, 6, 'Great work doing this insight!', true, false, 8],
    [20, 0, 'Repeat for at least 7 days', false, false, 8],
  ])('%d days later, with %d marks: "%s"', (day, marks, status, offersContinue, tooEarly, strip) => {
    const state = practise(day, marks);
    expect(practiceProgressOf(insight, state)).toMatchObject({ status, offersContinue, tooEarly });
    expect(state.currentInsightDays).toHaveLength(strip);
  });

  test('an admin may skip it', async () => {
    practise(1, 0, ['admin']);
    const requests = answerWith({});
    await openApp(['Chapter', { chapter: 'steps' }]);
    await pressOnce('Continue to next insight');
    // The press only asks for confirmation. The move is sent by the first button of the alert,
    // which is taken from its third argument below.
    expect(requests.filter(({ method }) => method === 'POST')).toEqual([]);
    await act(async () => jest.mocked(alert).mock.lastCall?.[2]?.[0]?.onPress?.());
    await advanceTime(300);
    expect(requests).toContainEqual(
      expect.objectContaining({ body: expect.objectContaining({ slug: 'insight', value: '2' }) }),
    );
  });
});
