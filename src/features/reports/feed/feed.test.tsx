/*
 * Tests the whole reports tab through what a user sees and does, with the backend's answers, the
 * clock and the dialogs under the tests' control. `openTab` sets the time, signs in, renders the
 * tab and returns two helpers: one lists the feed requests made since it was last asked, the other
 * renders again with changed props. Later calls of `answerWith` change the answers in the middle
 * of a test. Some tests look at the store instead of the screen, because a hidden tab draws
 * nothing.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AlgoFeedActions } from '@/core/feed/AlgoFeedActions';
import { FeedStore } from '@/core/feed/FeedStore';
import { InsightActions } from '@/core/insights/InsightActions';
import { InsightStore } from '@/core/insights/InsightStore';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { appState } from '@/platform/appState';
import { notifications } from '@/platform/notifications';
import { push } from '@/platform/push';
import type { TrackTabProps } from '@/shared/home';
import { IsTabVisibleContext } from '@/shared/hooks/useRefetchWhenStale';
import { answerWith, offline, signIn } from '@/testing/backend';
import { press, signOutAfterEach, wait } from '@/testing/person';
import * as cardKinds from '../cards/cardKinds';
import TrackTab from './TrackTab';

// Replaces dialogs by mocks, so tests can check their titles without anything opening.
jest.mock('@/platform/alert');
signOutAfterEach();
afterEach(() => jest.restoreAllMocks());

const [LATEST, SOCIAL] = ['ann/ai/feed/latest/', 'ann/ai/feed/social/'];
/**
 * The slug doubles as the title. The hour needs two digits, since "T9:00:00Z" is not a valid ISO
 * time.
 */
const card = (slug: string, hour = 10) => ({
  slug,
  title: slug,
  date: '2026-03-11',
  time: `2026-03-11T${hour}:00:00Z`,
});
/**
 * Answers only the request for the latest slice: `latest_data` has the header's figures and
 * `items` the cards.
 */
const feedOf = (latest_data: object, ...items: object[]) => ({ [LATEST]: { status: 'ok', items, latest_data } });
const navigate = jest.fn();

async function openTab(answers = feedOf({}, card('tour')), more: Partial<TrackTabProps> = {}, day = 11) {
  // Noon on the given day of March 2026; months count from 0. It comes before signing in and
  // rendering, so that all of that sees this date. Day 11 is a Wednesday and day 9 a Monday.
  jest.setSystemTime(new Date(2026, 2, day, 12));
  const asked = answerWith(answers);
  // `signIn()` runs even if `more` brings another viewer, so someone is signed in in each test.
  // That lets a test show one user the feed of another.
  const props = { viewer: signIn(), light: false, navigate, showing: true, isFocused: true, tl: false, ...more };
  // The context follows the `showing` prop, so the two cannot disagree. Changes are laid over the
  // first props and not over earlier changes.
  const tab = (change: Partial<TrackTabProps> = {}) => (
    <IsTabVisibleContext value={change.showing ?? props.showing}>
      <TrackTab {...props} {...change} />
    </IsTabVisibleContext>
  );
  render(tab());
  await wait(0);
  await wait(128);
  return {
    // Empties the log as it reads it, so a bare call throws away the requests so far.
    // "ann/ai/feed/latest/" becomes "latest/", and requests outside the feed are dropped.
    feeds: () =>
      asked
        .splice(0)
        .map(({ path }) => path.split('ai/feed/')[1])
        .filter(Boolean),
    update: (change: Partial<TrackTabProps>) => screen.rerender(tab(change)),
  };
}

/**
 * Calls the list's refresh handler directly in place of a gesture, then lets 1200 ms pass before
 * the next step.
 */
async function pull() {
  await act(async () => screen.getByTestId('feed').props.refreshControl.props.onRefresh());
  await wait(1200);
}
const slugs = () => FeedStore.getEntireFeed().map(({ slug }) => slug);

test.each([
  ['Wednesday', 11, ['latest/', 'days/2026-03-02/2026-03-08/', 'streaks/', 'social/']],
  ['Monday', 9, ['latest/', 'week/', 'days/2026-02-28/2026-03-06/', 'streaks/', 'social/']],
])('opened on a %s, a short feed fetches each slice once and ends in the older reports', async (_, day, slices) => {
  const { feeds } = await openTab(undefined, {}, day);
  expect(screen.getByText('Syncing new data')).toBeOnTheScreen();
  await wait(1000);
  // Compares the whole list, so a repeated or misplaced request fails too. The seven days end
  // three days before the opening day: 8 March for the 11th, 6 March for the 9th. Monday also asks
  // for the week.
  expect(feeds()).toEqual(slices);
  await press('2 days ago');
  expect(navigate.mock.lastCall?.[1].date.date()).toBe(day - 2);
});

test('the link to today opens the new day once midnight has passed, even offline', async () => {
  await openTab();
  // Waits until nothing else re-renders the feed.
  await wait(10_000);
  // With both slices failing, no new data can cause the change, only the passing of midnight.
  answerWith({ [LATEST]: offline, [SOCIAL]: offline });
  // From shortly after noon, twelve hours lead just into 12 March.
  await wait(12 * 3_600_000);
  await press('Today');
  expect(navigate.mock.lastCall?.[1].date.dayKey()).toBe('2026-03-12');
});

test('the older reports do not show while cards that would push them away are still to be rendered', async () => {
  // The slugs are equal, so the `item_id` has to tell the 30 cards apart.
  const cards = Array.from({ length: 30 }, (_, index) => ({ ...card('changelog'), item_id: `${index}` }));
  await openTab(feedOf({}, ...cards));
  await wait(1000);
  expect(slugs()).toHaveLength(30);
  // Syncing is over at this point, so it cannot be the reason why the older reports are absent.
  expect(screen.queryByText('Syncing new data')).toBeNull();
  expect(screen.queryByText('Older Reports')).toBeNull();
});

test('a hidden tab fills the store and renders nothing, and fetches again once it shows', async () => {
  const { feeds, update } = await openTab(undefined, { showing: false });
  // The store has the card although the rendered tree is null.
  expect([slugs(), screen.toJSON()]).toEqual([['tour'], null]);
  // Discards the requests of the hidden opening, so the next check sees only those made on
  // showing.
  feeds();
  update({ showing: true });
  await wait(180);
  expect(feeds()).toEqual(['latest/']);
  expect(screen.getByText('Start the tour')).toBeOnTheScreen();
});

test('deleting a meal leaves the other cards, and every slice is fetched again on return', async () => {
  const { feeds, update } = await openTab(feedOf({}, card('breakfast'), card('experiment')));
  feeds();
  answerWith({ 'data/user/42/delete/meal/food-item/': {} });
  // Hidden before the deletion, so the cards checked next are those left in the store and not a
  // fresh answer.
  update({ showing: false });
  await act(() => TarrowActionCreators.deleteFood('42', 'meal'));
  expect(slugs()).toEqual(['breakfast', 'experiment']);
  const asked = answerWith(feedOf({}, card('experiment')));
  update({ showing: true });
  await wait(500);
  // The fourth part of the path names the slice: "ann/ai/feed/latest/" gives "latest". Sorting
  // makes the order of the requests irrelevant.
  expect(asked.map(({ path }) => path.split('/')[3]).sort()).toEqual(['days', 'latest', 'social', 'streaks']);
  expect(slugs()).toEqual(['experiment']);
});

test('the third pull removes old cards, but not while offline', async () => {
  // Dated ten days before the test's today, which makes it an old card.
  await openTab(feedOf({}, { ...card('tour'), date: '2026-03-01' }));
  answerWith({ [LATEST]: offline });
  // Three failed pulls must neither remove the card nor count towards the three that do. The first
  // pull with an answer therefore still leaves it, and only two more take it away.
  for (let pulls = 0; pulls < 3; pulls++) await pull();
  expect(slugs()).toEqual(['tour']);
  answerWith({ ...feedOf({}, card('changelog')), [SOCIAL]: { status: 'ok', items: [card('sms')] } });
  await pull();
  expect(slugs()).toContain('tour');
  await pull();
  await pull();
  expect(slugs()).toEqual(['changelog', 'sms']);
});

test('equal cards, changes of other stores and a new card above re-render no card', async () => {
  // `tl` is needed for the alert, since the tab asks `InsightStore` only with it.
  await openTab(feedOf({}, card('changelog')), { tl: true });
  // Rendering a card calls `kindOf`, so the calls show which cards were drawn. The spy starts
  // after the opening and misses the first drawing on purpose.
  const drawn = jest.spyOn(cardKinds, 'kindOf');
  await pull();
  jest.spyOn(InsightStore, 'getAlert').mockReturnValue({ title: 'Cold' });
  // The mocked alert is read only when the store reports a change, and this action causes one.
  act(() => InsightActions.receiveError('anything that changes the store'));
  expect(screen.getByText('COLD')).toBeOnTheScreen();
  const userId = UserStore.getViewer()?.id ?? '';
  act(() => AlgoFeedActions.receiveAlgoFeedItems({ userId, items: [{ slug: 'sms', date: '2026-03-12' }] }));
  await wait(100);
  // Neither the pull with an equal answer nor the alert drew the first card again; only the card
  // added above was drawn.
  expect(drawn.mock.calls.map(([item]) => item.slug)).toEqual(['sms']);
});

test('on iOS the user passes the tour by doing what each stage asks for', async () => {
  await openTab();
  fireEvent.press(screen.getByRole('link', { name: 'Start the tour' }));
  // Each pair has a stage's title and what to press to pass it. The three in the middle are real
  // links of the feed, so they navigate, while "Continue" and "Get Started" do not.
  for (const [stage, button] of [
    ['Welcome to Quorvel!', 'Continue'],
    ['Tap here to open the daily reports', 'Today'],
    ['Tap here to open Places', 'Places & Travels'],
    ['Tap here to track Mood', 'MOOD Unknown'],
    ['Scroll down for more insights', 'Get Started'],
  ] as const) {
    await wait(200);
    expect(screen.getByText(stage)).toBeOnTheScreen();
    await press(button);
  }
  expect(screen.queryByText('Get Started')).toBeNull();
  expect(navigate.mock.calls.map(([route]) => route)).toEqual(['Day', 'Places', 'MoodAdd']);
  expect(alert).toHaveBeenCalledWith('You opened the daily report!', expect.any(String));
});

test('the pods show rounded figures but warn by the exact ones, and a known mood opens its history', async () => {
  // 49.6 is shown as 50% but still gets the warning colour, while 60 does not. The missing steps
  // read as syncing.
  await openTab(feedOf({ sleep: 49.6, mood: 60, weight: { pounds: 172.4 } }));
  // `getByRole` throws when nothing matches, so these lookups are checks in themselves.
  for (const name of ['SLEEP 50%', 'WEIGHT 172.4 lbs', 'STEPS Syncing...']) screen.getByRole('button', { name });
  expect(screen.getByText('SLEEP')).toHaveStyle({ color: '#ffbd2f' });
  expect(screen.getByText('MOOD')).not.toHaveStyle({ color: '#ffbd2f' });
  await press('MOOD 60%');
  // The count comes from `MoodStore`, which the figure in the feed does not fill.
  expect(screen.getByText('Measured 0 times')).toBeOnTheScreen();
  await press('Measure your mood now');
  expect(navigate.mock.lastCall?.[0]).toBe('MoodAdd');
});

test('blocked notifications hide the health alert behind a banner, until they are turned on', async () => {
  jest.spyOn(InsightStore, 'getAlert').mockReturnValue({ title: 'Cold' });
  jest.spyOn(notifications, 'getPermission').mockResolvedValue('denied');
  // Refused on the first request and granted on the second, to cover both outcomes of "Turn on".
  jest.spyOn(notifications, 'requestPermission').mockResolvedValueOnce('denied').mockResolvedValueOnce('granted');
  const tied = jest.spyOn(push, 'associateUserId');
  await openTab(undefined, { tl: true });
  await wait(9000);
  expect(screen.queryByText('COLD')).toBeNull();
  await press('Turn on');
  // A refusal must not register the device; only the grant after the second press does.
  expect(tied).not.toHaveBeenCalled();
  await press('Turn on');
  expect(jest.mocked(alert).mock.calls.map(([title]) => title)).toEqual([
    'Turn notifications on in your settings',
    'You’re all set!',
  ]);
  expect(tied).toHaveBeenCalledWith(UserStore.getViewer()?.id);
  expect(screen.getByText('COLD')).toBeOnTheScreen();
});

test('a user who allows notifications in the settings is no longer warned, and the device is registered for them', async () => {
  const status = jest.spyOn(notifications, 'getPermission').mockResolvedValue('denied');
  const tied = jest.spyOn(push, 'associateUserId');
  // Has to be in place before the tab opens, since it records the listeners that `comeBack` calls.
  const listen = jest.spyOn(appState, 'listen');
  const comeBack = () => act(async () => listen.mock.calls.forEach(([listener]) => void listener('active')));
  await openTab();
  await wait(9000);
  // Coming back without a change in the settings must leave the warning in place.
  await comeBack();
  expect(screen.getByText('Turn on')).toBeOnTheScreen();
  status.mockResolvedValue('granted');
  await comeBack();
  expect(screen.queryByText('Turn on')).toBeNull();
  // Exactly once, although the app became active twice.
  expect(tied).toHaveBeenCalledTimes(1);
});

test('the feed of another user leaves this device’s notifications alone', async () => {
  const checked = jest.spyOn(notifications, 'getPermission');
  // Differs from the signed-in user, so the permission must not even be read.
  await openTab(undefined, { viewer: { id: 'demo', username: 'demo' } });
  await wait(9000);
  expect(checked).not.toHaveBeenCalled();
});

test('unread messages lead to the chat', async () => {
  await openTab(undefined, { unreadChats: 2 });
  await press('2 unread messages');
  expect(navigate).toHaveBeenCalledWith('XFeed', { from: 'header', ownerId: UserStore.getViewer()?.id });
});

test('a consultation is offered until there has been one', async () => {
  // The offer needs loaded attributes. Before that, a missing consultation could just mean that it
  // is not known yet.
  const { update } = await openTab(undefined, { attributesLoaded: true });
  await press('Free consultation');
  expect(navigate).toHaveBeenCalledWith('Consult', { userId: UserStore.getViewer()?.id, from: 'feed' });
  update({ consultation: { value: 'ines' } });
  expect(screen.queryByText('Free consultation')).toBeNull();
});
