/*
 * Tests the score tab from the outside: a user is signed in, the back end's answers are set, the
 * tab is rendered, and the checks read the screen, the requests and the alerts. Signing in comes
 * before `open`, which renders with the viewer found in the store and starts the requests. Each
 * call of `answerWith` returns its own list of requests, so a test can count from a chosen moment.
 * Alerts and web pages are mocks, read back through `alerts` and `pages`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import type { ScoreTabProps, TabHandle } from '@/shared/home';
import { AuthWebView } from '@/shared/webview';
import { type Answers, answerWith, offline, refusedResponse, signIn } from '@/testing/backend';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { advanceTime } from '@/testing/openApp';
import { press, sendToBackgroundFor, signOutAfterEach } from '@/testing/person';
import ScoreTab from './ScoreTab';
import * as signal from './signal';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
// The rest of the module stays real; only AuthWebView becomes a component that renders nothing, so
// no page loads and its props can be inspected.
jest.mock('@/shared/webview', () => ({ ...jest.requireActual('@/shared/webview'), AuthWebView: jest.fn(() => null) }));
signOutAfterEach();

const SCORE = 'ann/ai/latest/healthscore/';
const navigate = jest.fn();
const alerts = () => jest.mocked(alert).mock.calls.map(([title]) => title);
/**
 * Has an entry for each render, not for each mounted page, so a page that renders again adds one.
 */
const pages = () => jest.mocked(AuthWebView).mock.calls.map(([props]) => props);

/**
 * The returned function renders again with the viewer who is in the store at that moment, so
 * `change({})` is enough to hand over a changed user. Its argument is laid over the props given to
 * `open`, not over earlier changes.
 */
async function open(props: Partial<ScoreTabProps> = {}) {
  const viewer = () => UserStore.getViewer() ?? UserStore.getDemoViewer();
  const tab = (changed: Partial<ScoreTabProps>) => (
    <ScoreTab viewer={viewer()} light={false} showing isFocused tw navigate={navigate} {...props} {...changed} />
  );
  render(tab({}));
  await advanceTime(1);
  await advanceTime(50);
  return (changed: Partial<ScoreTabProps>) => screen.rerender(tab(changed));
}

/**
 * Both parameters are spread last, so a test can replace the tag that has the score switched on,
 * or the empty list of attributes.
 */
function member(answers: Answers, user: User = {}) {
  const { id } = signIn({ tags: ['hscore'], ...user });
  return answerWith({ [`data/user/${id}/attributes/`]: { attributes: [] }, ...answers });
}
/**
 * The total of 70 is not what the bubble shows: with these data it reads 82 at an accuracy of 45
 * and 81 at 50.
 */
const scored = (accuracy: number) => ({
  score: {
    total_score: 70,
    created_time: now().toUtcText(),
    score_breakdown: { sleep: 84, sleep_tracked: 50, immune: 70, stress: 61 },
  },
  analysis: { accuracy, grades: { sleep: 90, steps: 90 } },
});

// The middle row sits on the boundary: 45 is enough for a number in the bubble, but the subtitle
// still asks for a week of tracking, and the health checks are absent.
test.each([
  [20, 'Health score', false],
  [45, 'Health score 82', false],
  [50, 'Health score 81', true],
])('with an accuracy of %d the bubble reads "%s"', async (accuracy, bubble, monitored) => {
  member({ [SCORE]: scored(accuracy) });
  await open();
  screen.getByLabelText('Sleep grade ?');
  expect(Boolean(screen.queryByText(/for a week to unlock/))).toBe(accuracy <= 45);
  for (const check of ['Immune System: alert', 'Cortisol Levels: fine', 'Meal Quality: fine'])
    expect(Boolean(screen.queryByLabelText(check))).toBe(monitored);
  await press(bubble);
  expect(navigate).toHaveBeenCalledWith('HealthScore', { from: 'pro' });
});

test('the week for the signal is fetched again by a pull, if its request had failed, and on a new day', async () => {
  member({ [SCORE]: scored(90) });
  await open();
  loseNetwork();
  // An offset of 5000 lies far beyond 0.8 of the window's height, so this scroll asks for the week
  // while the network is down.
  fireEvent.scroll(screen.getByTestId('health'), { nativeEvent: { contentOffset: { y: 5000 } } });
  await advanceTime(0);
  const requests = answerWith({ [SCORE]: scored(90) });
  // The day is read at each call, so after the time in the background only requests for the new
  // day count. That is why 1 is expected again, not 2.
  const weeks = () => requests.filter(({ path }) => path.endsWith(`${now().dayKey()}/tarrow/`)).length;
  act(() => screen.getByTestId('health').props.refreshControl.props.onRefresh());
  await advanceTime(0);
  expect(weeks()).toBe(1);
  await sendToBackgroundFor(24 * 60);
  await advanceTime(1000);
  expect(weeks()).toBe(1);
});

test('a lost response keeps the loading row, and an empty one says that data is missing', async () => {
  const handleHardRefresh = jest.fn();
  member({ [SCORE]: offline });
  await open({ handleHardRefresh });
  await advanceTime(10_000);
  // The loading row gets the handler only once the requests report the tab as loaded, so that has
  // to happen even when the score's response is lost.
  await press('Refresh and see score');
  expect(handleHardRefresh).toHaveBeenCalled();
  expect(screen.queryByText('Some important data is missing')).toBeNull();

  answerWith({});
  act(() => screen.getByTestId('health').props.refreshControl.props.onRefresh());
  await advanceTime(0);
  screen.getByText('Some important data is missing');
  expect(screen.queryByText(/Calculating|Health Monitoring/)).toBeNull();
});

test('hidden, it fetches the score but computes no signal and raises no alert; shown, a weak score is switched off', async () => {
  const computed = jest.spyOn(signal, 'computeTrackingSignal');
  const requests = member({ [SCORE]: scored(24) });
  // Hidden from the start, the tab has not mounted its list, so only the requests run.
  const change = await open({ showing: false });
  await advanceTime(5000);
  expect(requests.map(({ path }) => path)).toContain(SCORE);
  expect(computed).not.toHaveBeenCalled();
  expect(alerts()).toEqual([]);

  change({ showing: true });
  await advanceTime(2200);
  expect(computed).toHaveBeenCalled();
  expect(alerts()).toEqual(['Not enough data for a new Health Score']);
  screen.getByText('Get Your Score');
});

test('a weak score stays on, without an alert, when the back end does not switch it off', async () => {
  // The alert may appear only once the back end has agreed to switch the score off. After a
  // refusal Habit Labs is still there, which needs the score to be on.
  member({ [SCORE]: scored(24), 'POST leave/hscore/': refusedResponse() });
  await open();
  await advanceTime(2200);
  expect(alerts()).toEqual([]);
  screen.getByText('Habit Labs');
});

test('what changed behind another tab shows on the return', async () => {
  member({ [SCORE]: scored(90) });
  const change = await open();
  change({ showing: false });
  act(() => void signIn({ tags: [] }));
  // The store already holds a user without the tag, but the hidden tab keeps its old content until
  // it is shown again.
  screen.getByText('Habit Labs');
  change({ showing: true });
  screen.getByText('Get Your Score');
});

test('switching on fails with an alert while offline, and works at the next press', async () => {
  askLocalBackend();
  await signInAs('jonas@example.com');
  const change = await open();
  loseNetwork();
  await press('Get Your Score');
  expect(alerts()).toEqual(['Your Health Score was not switched on']);

  askLocalBackend();
  await press('Get Your Score');
  change({});
  await advanceTime(0);
  screen.getByLabelText(/^Health score \d\d$/);
});

test('a score that was switched on while the response got lost, or on another device, is fetched', async () => {
  member({ [SCORE]: scored(90) }, { tags: [] });
  const change = await open();
  act(() => void signIn({ tags: ['hscore'] }));
  // No button is pressed here: the tag that arrives with the new viewer must start the fetch by
  // itself.
  change({});
  await advanceTime(0);
  screen.getByLabelText(/^Health score \d\d$/);
});

test.each([
  ['new@example.com', 'More information needed'],
  ['pavel@example.com', 'One more day of complete tracking!'],
])('%s reads "%s", and the score stays off', async (email, title) => {
  const asked = askLocalBackend();
  await signInAs(email);
  await open();
  await press('Continue');
  expect(alerts()).toEqual([title]);
  expect(asked.join()).not.toContain('join');
});

test('only an open section has pages; it keeps their summaries, counts once, and closes with the tab’s button', async () => {
  const requests = member({ [SCORE]: scored(90) });
  let handle: TabHandle | null | undefined;
  await open({ onRef: (given) => (handle = given) });
  expect(pages()).toEqual([]);

  await press('Sleep: Great');
  const start = now().subtract(30, 'days').format('YYYY/MM/DD');
  expect(pages()).toHaveLength(4);
  expect(pages()[0]?.url).toContain(`ann/trend_webview/${start}/30/?type=sleep&bento=true`);
  act(() => pages()[0]?.onMessage?.('7h on average'));
  act(() => pages()[1]?.onMessage?.({ parsed: true }));
  await advanceTime(200);

  act(() => handle?.scrollToTop?.());
  // Closing the section takes the summary off the screen. Opening it again shows the text without
  // a new message from the page, because the map of summaries belongs to the list and not to the
  // section.
  expect(screen.queryByText('7h on average')).toBeNull();
  await press('Sleep: Great');
  screen.getByText('7h on average');
  await advanceTime(200);
  // Arrays must match in length here, so this also proves that the second opening sent no count.
  // The value is 1 because the stored attributes are empty.
  expect(requests.filter(({ method }) => method === 'POST').map(({ body }) => body)).toMatchObject([
    { slug: 'bento_sleep', value: '1' },
  ]);
});

test('an opening is not counted while the stored count is unknown, and a refused count shows nothing', async () => {
  const attributes = `data/user/${signIn().id}/attributes/`;
  const unknown = member({ [SCORE]: scored(90), [attributes]: offline });
  await open();
  await press('Sleep: Great');
  await advanceTime(200);
  expect(unknown.filter(({ method }) => method === 'POST')).toEqual([]);

  const known = answerWith({
    [attributes]: { attributes: [{ slug: 'bento_blood', value: '3' }] },
    'POST data/user/create/attribute/': refusedResponse(),
  });
  // Brings the stored 3 into the store, from which the next opening makes 4.
  await act(() => UserActionCreators.getAttributesForUser(UserStore.getViewer()?.id ?? '', true));
  await press('Blood: Unknown');
  await advanceTime(200);
  expect(known.find(({ method }) => method === 'POST')?.body).toMatchObject({ slug: 'bento_blood', value: '4' });
  expect(alerts()).toEqual([]);
});

test('the demo shows 84 and eight passed checks, and sends nothing, even for a signed-in user', async () => {
  member({});
  // Lets requests caused by signing in go out first, so that the list created next stays empty
  // unless the demo itself asks for something.
  await advanceTime(0);
  const requests = answerWith({});
  await open({ demo: true });
  expect(screen.getAllByLabelText(/: fine$/)).toHaveLength(8);
  expect(screen.queryByText('Signal Strength')).toBeNull();
  await press('Digital: Perfect');
  await advanceTime(11_000);
  expect(pages().map(({ demo }) => demo)).toEqual([true, true, true, true]);
  await press('Health score 84');
  expect(navigate).toHaveBeenCalledWith('HealthScore', { from: 'pro', demo: true });
  expect(requests).toEqual([]);
});
