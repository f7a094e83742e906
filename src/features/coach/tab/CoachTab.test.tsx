/*
 * Runs the coach tab against a simulated backend and checks what a member sees, where buttons lead
 * and which requests are sent. `open` signs a member in, sets the answers, renders the tab and
 * waits for it to settle. After that, tests push data into the stores with `arrive` or the action
 * objects and press buttons by their label. Alerts, opened addresses and navigation are mocks
 * whose calls are compared. Several tests compare whole lists of requests, writes or renders, so
 * an extra one fails them too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { FlatList } from 'react-native';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightActions } from '@/core/insights/InsightActions';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { now } from '@/core/time';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { clipboard } from '@/platform/clipboard';
import { openUrl } from '@/platform/openUrl';
import * as sharing from '@/platform/sharing';
import { settings } from '@/settings';
import type { CoachTabProps } from '@/shared/home';
import { type Answers, answerWith, offline, refusedResponse, signIn } from '@/testing/backend';
import { press, signOutAfterEach, wait } from '@/testing/person';
import { OFFERED_COACHES } from '../cards/people';
import CoachTab from './CoachTab';
import * as building from './coachTabState';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/platform/openUrl', () => ({ openUrl: jest.fn(async () => true) }));
// Without a layout the list would never get beyond its first cards.
jest.mock('@/shared/ui', () => {
  // The rest of the kit stays real. `initialNumToRender` comes after the spread props, so it wins
  // over a value that the tab passes.
  const kit = jest.requireActual('@/shared/ui');
  return { ...kit, List: (props: object) => <kit.List {...props} initialNumToRender={30} /> };
});
signOutAfterEach();

const ID = '22222222-2222-4222-8222-222222222222';
const [INES = ''] = OFFERED_COACHES;
const ATTRIBUTES = `data/user/${ID}/attributes/`;
const WRITE = 'data/user/create/attribute/';
/**
 * Holds a start date, so opening the tab with it writes none, and tests that compare writes see
 * their own alone.
 */
const COACHED = { coach_select: INES, current_chapter: '3', x_start: '2021-01-01' };

const navigate = jest.fn();
const drawn = jest.fn();
const alerts = () => jest.mocked(alert).mock.calls.map(([title]) => title);
const ago = (days: number) => now().subtract(days, 'days').dayKey();
const listOf = (values: object) => Object.entries(values).map(([slug, value]) => ({ slug, value }));
/**
 * The cards are strings in the data of the list, so this gives their order and includes cards that
 * are not mounted.
 */
const cards = (): string => screen.UNSAFE_getByType(FlatList).props.data.join(' ');
/**
 * Puts attributes straight into the store, without a request. Those received with `written` do not
 * end the loading state, as a test below shows.
 */
const arrive = (values: object, written = false) =>
  act(() => UserActions.receiveAttributes({ userId: ID, attributes: listOf(values), written }));

/** Without `values`, the response with the attributes never arrives. */
async function open(values?: object, answers: Answers = {}, first: Partial<CoachTabProps> = {}) {
  const viewer = signIn({ id: ID, username: 'ann lee' });
  // `answers` is spread last, so a test can replace even the answer for the attributes.
  const requests = answerWith({ [ATTRIBUTES]: values ? { attributes: listOf(values) } : offline, ...answers });
  const props = { viewer, light: false, showing: true, isFocused: true, tw: true, scoreEnabled: true, unreadChats: 0 };
  const rest = { dataReviewUnread: false, navigate, onRef: jest.fn(), handleTabSwitch: jest.fn() };
  // The profiler calls `drawn` for each commit of the tab, which lets a test count renders.
  const tab = (changed: Partial<CoachTabProps>) => (
    <Profiler id="tab" onRender={drawn}>
      <CoachTab {...props} {...rest} {...changed} />
    </Profiler>
  );
  render(tab(first));
  for (const ms of [0, 150, 300, 300, 700]) await wait(ms);
  return {
    requests,
    written: () => requests.filter(({ method }) => method === 'POST').map(({ body }) => body),
    // Starts from the default props again, not from `first` or an earlier change, so `change({})`
    // brings the tab back to showing and focused.
    change: (changed: Partial<CoachTabProps>) => screen.rerender(tab(changed)),
  };
}

/**
 * Expected for a newcomer and a beginner, and gone for a member under way or with the AI coach.
 */
const STEPS =
  'coaches_title coaches setup_title food_setup weight_setup sleep_setup roadmap_preview_title roadmap_preview';
/**
 * Expected once a human coach is chosen, during setup as well as later.
 */
const BLOCK = 'food_repeat your_coach history your_roadmap';

test.each([
  ['a newcomer', {}, `${STEPS} data_review targets`, 'Human Chat'],
  ['a beginner with a coach', { coach_select: INES }, `${STEPS} data_review targets ${BLOCK}`, 'Chat with Ines'],
  ['a member under way', COACHED, `insight data_review targets ${BLOCK}`, 'Chat with Ines'],
  ['a member with the AI coach', { coach_select: settings.aiCoachAccountId }, 'data_review targets', 'Human Chat'],
])('the cards and the chat of %s', async (_, values, expected, chat) => {
  // The backend offers both insights in every row, yet the insight card is expected just for the
  // member under way.
  const insights = ['a', 'b'].map((id) => ({ id, title: id, created_time: now().toUtcText() }));
  await open({ ...values, npsx: '9' }, { [`data/user/${ID}/insights/`]: { insights } });
  expect(cards()).toBe(`quizzes ${expected} refer duzer spacer`);
  await press(chat);
  // Gives false for the newcomer and the chosen account id for the others, the AI coach included.
  const hasCoach = 'coach_select' in values && values.coach_select;
  expect(navigate).toHaveBeenCalledWith('XFeed', { from: 'pro', ownerId: ID, hasCoach });
});

test('the coach’s latest insight opens from its card, and an earlier one from the history', async () => {
  // The older insight comes first in the answer, so a tab that simply took the first one would
  // fail.
  const insights = [3, 1].map((days) => ({
    id: `${days}`,
    title: `Tip of ${ago(days)}`,
    created_time: now().subtract(days, 'days').toUtcText(),
  }));
  await open(COACHED, { [`data/user/${ID}/insights/`]: { insights } });
  for (const button of ['See your insight', 'Insight History', `Tip of ${ago(3)}`]) await press(button);
  expect(navigate.mock.calls).toMatchObject(['1', '3'].map((insightId) => ['Insight', { insightId }]));
});

test.each([
  [
    'a newcomer meets the coaches and begins to log',
    {},
    ['See Profile of Ines Halvorsen', 'Learn more', 'Add sleep'],
    [['Profile', { userId: INES }], ['Content'], ['Analytics', { section: 'sleep' }]],
  ],
  [
    'a member reads about their coach and asks for another one',
    COACHED,
    ['Your Coach', 'Read their profile', 'Request to switch coaches'],
    [['Profile', { userId: INES }], ['Feedback']],
  ],
])('%s', async (_, values, buttons, opened) => {
  await open(values);
  for (const button of buttons) await press(button);
  // An expected entry without params gets an empty object, which matches whatever object was
  // passed.
  expect(navigate.mock.calls).toMatchObject(opened.map(([route, params = {}]) => [route, params]));
});

test('a data review that was read can be read again', async () => {
  await open(COACHED);
  // Sent without `arrive`, because `listOf` has no place for the `createdTime` that dates the
  // review.
  const attributes = [{ slug: 'data_review_by', value: INES, createdTime: now().subtract(1, 'day') }];
  act(() => UserActions.receiveAttributes({ userId: ID, attributes, written: true }));
  await press('Data Review');
  expect(navigate).toHaveBeenCalledWith('DataReview', { userId: ID });
});

test('choosing a coach finishes step 1, and the call is booked on their page or in the chat', async () => {
  const { requests } = await open({});
  expect(requests.filter(({ path }) => /\/(nights|weights)\/$/.test(path))).toHaveLength(2);
  expect(screen.getAllByText('See Profile')).toHaveLength(2);
  // One for each target in the table: 3 + 1 + 3 + 5 + 3 = 15. Adding a target changes this number.
  expect(screen.getAllByText('Not set')).toHaveLength(15);

  arrive({ coach_select: INES }, true);
  // Throws unless exactly one element has the label, so no other step may be finished.
  screen.getByLabelText('Finished');
  await press('Schedule your call now');
  expect(openUrl).toHaveBeenCalledWith(`${settings.schedulingSite}ines-halvorsen`);

  // For an id that is not a known coach, the press gives an alert and opens the chat instead of a
  // booking page.
  arrive({ coach_select: 'a stranger' }, true);
  await press('Schedule your call now');
  expect(alerts()).toEqual(['Please message your coach to coordinate your call']);
  expect(navigate).toHaveBeenCalledWith('XFeed', expect.objectContaining({ hasCoach: 'a stranger' }));
});

test.each([
  ['missing', {}, 1],
  ['stored', COACHED, 0],
])('a start date that is %s', async (_, values, writes) => {
  const { written } = await open(values);
  // For 0 writes the expected array is empty, and `toMatchObject` compares the length of arrays,
  // so any write fails that row.
  expect(written()).toMatchObject(Array(writes).fill({ slug: 'x_start', value: ago(0) }));
});

test('no start date is written unless fresh attributes lack it, since another device may have written one', async () => {
  // These attributes lack a start date but are not the answer to the tab's own request, which
  // `open` without values never delivers.
  arrive({ coach_select: INES });
  const { written } = await open();
  expect(written()).toEqual([]);
});

test('a demo build leaves its shared account without a start date', async () => {
  const flag = jest.replaceProperty(jest.requireActual('@/settings'), 'DemoFlag', true);
  const { written } = await open({});
  // Restored before the expectation, so a failing one does not leave the flag on for later tests.
  flag.restore();
  expect(written()).toEqual([]);
});

test('a reading of body fat alone, or one that was deleted, is no weigh-in', async () => {
  await open({});
  const time = now().subtract(1, 'day');
  const weights = ['kept', 'deleted'].map((id, minutes) => ({ id, time: time.add(minutes, 'minutes'), pounds: 160 }));
  act(() => {
    TarrowActions.receiveTarrowData({ userId: ID, weights, bodyfat: [{ id: 'fat', time, fatPercent: 20 }] });
    TarrowActions.receiveWeightDelete({ user: ID, id: 'deleted', pounds: 160 });
  });
  // One of two weighings is left and the body fat reading adds none, hence the text for a count of
  // 1.
  screen.getByText('Weight checked once\u00a0this week');
});

test('while the attributes are missing it writes nothing, and after a while the cards show and stay', async () => {
  arrive({ tw: 'on' }, true);
  const { written } = await open();
  expect([cards(), written()]).toEqual(['loading spacer', []]);
  // Together with the 1450 ms that `open` waits, this passes the time after which the tab stops
  // waiting for attributes.
  await wait(7000);
  arrive({ tw: 'off' }, true);
  expect(cards()).toContain('targets');
});

test('attributes that arrive late while the tab is hidden load each older suggested day once', async () => {
  const oats = {
    id: 'o',
    caption: 'Oats',
    meal: 'breakfast',
    date: ago(30),
    time: now().subtract(30, 'days').set('hour', 8).toUtcText(),
  };
  const older = `data/user/${ID}/days/${ago(30)}/${ago(30)}/food-item/`;
  const { requests, change } = await open(undefined, { [older]: { food_items: [oats] } }, { showing: false });
  // Three slugs name the same day, which must still be loaded once. The day 10 days ago and the
  // text "soon" must cause no further request.
  const repeats = { breakfast_repeat_1: ago(30), breakfast_repeat_3: ago(30), dinner_repeat_2: ago(30) };
  // The second round repeats the same attributes, to show that a day already asked for is not
  // asked for again.
  for (let times = 0; times < 2; times++) {
    arrive({ ...COACHED, ...repeats, lunch_repeat_1: ago(10), lunch_repeat_2: 'soon' });
    await wait(0);
  }
  // `slice(1)` leaves out the first food request, so that the request for the older day remains.
  expect(
    requests
      .map(({ path }) => path)
      .filter((path) => path.endsWith('food-item/'))
      .slice(1),
  ).toEqual([older]);

  change({ showing: true });
  await wait(200);
  await press('Suggested Meals');
  // Breakfast names the day twice and dinner once, yet Oats shows twice in all. Lunch gets no
  // heading.
  expect([screen.getAllByText('Oats').length, screen.getAllByText('Or').length]).toEqual([2, 1]);
  expect(screen.getAllByText(/^TO EAT FOR/).map(({ children }) => children[0])).toEqual([
    'TO EAT FOR BREAKFAST',
    'TO EAT FOR DINNER',
  ]);
  await press('Suggested Meals');
  expect(screen.queryByText('Oats')).toBeNull();
});

test.each([{ showing: false }, { isFocused: false }])('with %j it renders once, on return', async (away) => {
  const { change } = await open(COACHED);
  change(away);
  // Lets delayed work from opening and leaving the tab end before the counting starts.
  await wait(9000);
  const build = jest.spyOn(building, 'buildCoachTabState');
  build.mockClear();
  drawn.mockClear();
  for (let grams = 1; grams <= 50; grams++) {
    arrive({ coach_fiber: `${grams}` }, true);
    act(() => InsightActions.receiveScoreFetched({ userId: ID }));
  }
  // The loop made 100 store changes, two per round, and none may cause work while the tab is away.
  expect([build.mock.calls.length, drawn.mock.calls.length]).toEqual([0, 0]);
  change({});
  // One build and one render cover all the missed changes, and the fiber target shows the last of
  // the 50 values.
  expect([build.mock.calls.length, drawn.mock.calls.length]).toEqual([1, 1]);
  await press('Daily Fiber: 50g');
  expect(navigate).toHaveBeenCalledWith('Attributes', { from: 'x', tab: 'food' });
});

describe('asking for a review', () => {
  // `food_tracked` is 51, just above half, so `sleep_tracked` decides whether a review can be
  // asked for. The total of 70 becomes the width of the progress bar.
  async function renderRoot(sleep_tracked: number, props?: Partial<CoachTabProps>) {
    const score = { total_score: 70, score_breakdown: { sleep_tracked, food_tracked: 51 } };
    await open(COACHED, { 'ann/ai/latest/healthscore/': { score } }, props);
    // Fetches the score into the store directly, so it is there even for a tab that has
    // `scoreEnabled` off.
    await act(() => InsightActionCreators.getLatestHealthScore(ID, 'ann'));
  }

  test('needs more than half of the nights', async () => {
    await renderRoot(50);
    expect(screen.getByTestId('progress')).toHaveStyle({ width: '70%' });
    await press('Submit for review');
    expect(alerts()).toEqual(['Fill out your tracking and goals']);
  });

  test('needs a score that was turned on, not one that another screen has fetched', async () => {
    // A score with 51 nights would be enough, so the refusal comes from the flag alone.
    await renderRoot(51, { scoreEnabled: false });
    await press('Submit for review');
    expect(alerts()).toEqual(['Fill out your tracking and goals']);
  });

  test.each([refusedResponse(), offline])('can be tried again after a failure, and goes once', async (failure) => {
    await renderRoot(51);
    // `answerWith` returns the requests made under these answers. The list holds the message
    // alone: when it fails, the status attribute is not set.
    const failed = answerWith({ 'xfeed/create/': failure });
    await press('Submit for review');
    expect(failed.map(({ path }) => path)).toEqual(['xfeed/create/']);

    const sent = answerWith({});
    // The second press follows without a wait in between, and still the message must go out once.
    fireEvent.press(screen.getByRole('button', { name: 'Submit for review' }));
    await press('Submit for review');
    // After success the button has a new label, and pressing it gives an alert without another
    // request.
    await press('Waiting for review');
    expect(sent.map(({ body }) => body)).toMatchObject([{ type: 'data_review_request' }, { value: 'requested' }]);
    expect(alerts()).toEqual([
      'Your data was not submitted',
      'Your data has been submitted for review!',
      'You have already submitted your data',
    ]);
  });
});

test.each([
  [{ status: 'ok' }, false],
  [refusedResponse(), true],
  [offline, true],
])('a rating answered with %j keeps its card: %s', async (answer, stays) => {
  await open(COACHED, { [WRITE]: answer });
  // `fireEvent` does not wait, so the thanks can be checked before the card goes.
  fireEvent.press(screen.getByRole('radio', { name: '9' }));
  await wait(0);
  expect(screen.queryByText('Thanks!') === null).toBe(stays);
  await wait(2400);
  expect(cards().includes('nps')).toBe(stays);
});

test('the referral link is encoded, and called copied only when it was', async () => {
  const link = `${settings.websiteBase}ann%20lee/duzer-discount/`;
  const copy = jest.spyOn(clipboard, 'copy').mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const sendText = jest.spyOn(sharing, 'composeMessage').mockResolvedValue();
  await open(COACHED);
  await press('Copy Link');
  expect(alerts()).toEqual(['The link could not be copied']);
  await press('Copy Link');
  screen.getByText('Copied!');
  expect(copy).toHaveBeenLastCalledWith(link);
  await wait(1500);
  screen.getByText('Copy Link');
  await press('Send by e-mail');
  // Inside the mail address the link is encoded once more, so its %20 becomes %2520. The text
  // message takes the link as it is.
  expect(openUrl).toHaveBeenCalledWith(expect.stringContaining(encodeURIComponent(link)));
  await press('Send as a text message');
  expect(sendText).toHaveBeenCalledWith(expect.stringContaining(link));
});

test('a pull refetches what the coach may have changed, and its spinner ends', async () => {
  const { requests } = await open(COACHED);
  const list = () => screen.UNSAFE_getByType(FlatList);
  const spinning = () => list().props.refreshControl.props.refreshing;
  // Empties the array in place, because later requests are added to this same one.
  requests.length = 0;
  act(() => list().props.refreshControl.props.onRefresh());
  expect(spinning()).toBe(true);
  await wait(1400);
  // The paths end in a slash, so the last name is the second piece from the end. The set drops
  // repeats.
  const asked = new Set(requests.map(({ path }) => path.split('/').at(-2)));
  expect([[...asked].sort(), spinning()]).toEqual([['attributes', 'food-item', 'insights', 'xfeed'], false]);
});
