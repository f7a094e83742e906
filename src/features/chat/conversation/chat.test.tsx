/*
 * Renders the chat screen against a faked backend and drives it as a user would: text is typed,
 * buttons are tapped, and the clock is moved by hand so that polls, waits and responses happen at
 * chosen moments. The checks then look at the texts on the screen, the requests that were posted,
 * the alerts and the navigation stack. Most tests start with `openChat`, whose default answers
 * describe a user with a coach, and hold a response back with `later` to act while a request is
 * under way. Two tables at the start check the choice of a tab and the sorting of entries into
 * tabs without rendering.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl, ScrollView } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { parseLocalTime } from '@/core/tarrow/sampleRecords';
import * as backButton from '@/platform/backButton';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { images } from '@/platform/images';
import { LocalNotificationsManager } from '@/platform/notifications';
import * as addresses from '@/platform/openUrl';
import { permissions } from '@/platform/permissions';
import { settings } from '@/settings';
import { NavigationService } from '@/shared/navigation';
import { type Answers, offline, refusedResponse, type SentRequest, signIn } from '@/testing/backend';
import { failWithNetworkError, interceptUploads } from '@/testing/foodUploads';
import { advanceTime, setAppState, stackOf } from '@/testing/openApp';
import {
  alert,
  alertTitles,
  NOW,
  open,
  resetBeforeEach,
  respondInSequence,
  tap,
  type,
  VIEWER_API_PATH,
  VIEWER_ID,
} from '@/testing/screens';
import * as rows from '../rows/describe';
import { isEntryInTab } from './feed';
import { initialChatTab } from './people';

resetBeforeEach();

const COACH = settings.consultationCoachId;
const CLIENT = '33333333-3333-4333-8333-333333333333';
/**
 * The short range of days that a poll asks for. A full load of the history begins at 2026-08-06
 * instead, so the start date tells the two kinds of request apart.
 */
const RECENT = 'days/2026-11-02/2026-11-05/xfeed/';
const [SEND, ATTRIBUTES] = ['xfeed/create/', `${VIEWER_API_PATH}/attributes/`];
const RETRY = 'Failed to send message, tap here to retry';

/**
 * The id doubles as the number of seconds after `NOW` at which the message was created, so '40' is
 * 40 seconds later. It must be numeric, because `toISOString` throws on an invalid date.
 */
const said = (id: string, message: string, author_id = VIEWER_ID, type = 'message') => ({
  id,
  message,
  author_id,
  type,
  created_time: new Date(NOW.getTime() + Number(id) * 1000).toISOString(),
});
/**
 * Answers that should replace values given earlier in a test carry a later `created_time` than
 * this default.
 */
const attributes = (values: Record<string, string>, created_time = '2026-01-01T00:00:00Z') => ({
  attributes: Object.entries(values).map(([slug, value]) => ({ slug, value, created_time })),
});
/**
 * `Object` turns the missing body of a request into an empty object, so such requests are filtered
 * out rather than throwing. The values keep the order in which they were posted.
 */
const written = (requests: SentRequest[], slug: string) =>
  requests.filter(({ body }) => Object(body).slug === slug).map(({ body }) => Object(body).value);
/**
 * Presses a button of the latest alert, whose buttons are the third argument. A text that matches
 * no button presses nothing and raises no error, so a wrong label shows up only in a later
 * expectation.
 */
const answerAlert = (text: string) =>
  act(async () => void alert.mock.lastCall?.[2]?.find((button) => button.text === text)?.onPress?.());

function later() {
  // The executor of a promise runs at once, so `give` is already the real `resolve` when it is
  // returned below; the empty function only satisfies the compiler until then.
  let give = (_: object) => {};
  const answer = new Promise<object>((resolve) => {
    give = resolve;
  });
  // Each call of `answer` returns the same promise, so all requests that use it wait together and
  // settle with the one value passed to `give`. If `give` is never called, they hang for the whole
  // test.
  return { answer: () => answer, give };
}

async function openChat(answers: Answers = {}) {
  // The coach has 2 unread messages and the viewer 1. Hence one new message makes later tests
  // expect '3' for `coach_unread`, and opening the chat makes them expect '0' for `x_unread`.
  const coached = { [ATTRIBUTES]: attributes({ coach_select: COACH, coach_unread: '2', x_unread: '1' }) };
  // The answers of the test are spread last, so they can replace the attributes that are given
  // here.
  const opened = await open('XFeed', { ownerId: VIEWER_ID }, { ...coached, ...answers }, { username: 'maya' });
  await advanceTime(300);
  return opened;
}

async function send(text: string) {
  type(/^Message /, text);
  await tap('Send');
}

test.each([
  [{}, undefined, 'support'],
  [{}, 'all', 'everything'],
  [{ coachId: COACH }, 'all', 'coach'],
  [{ coachId: COACH, selectedAI: true }, undefined, 'everything'],
  [{ asCoach: true }, undefined, 'coach'],
  [{ asCoach: true, attributesKnown: true, coachId: COACH }, undefined, 'coach'],
  [{ asCoach: true, attributesKnown: true }, undefined, 'support'],
  [{ asCoach: true }, 'support', 'support'],
])('%j with the parameter %s opens on %s', (people, wanted, tab) => {
  // The defaults describe a user without a coach whose attributes have not been loaded, and each
  // row changes only what it is about. For a coach, a missing client's coach leads to the support
  // tab only once the attributes are known; until then the coach tab is assumed, unless the
  // parameter asks for another.
  expect(
    initialChatTab({ asCoach: false, attributesKnown: false, coachId: '', selectedAI: false, ...people }, wanted),
  ).toBe(tab);
});

test.each([
  ['food_feedback', COACH, 'coach everything'],
  ['food_feedback', CLIENT, 'support everything'],
  ['coach_select', VIEWER_ID, 'coach support everything'],
  ['goal', VIEWER_ID, 'support'],
  ['lunch', VIEWER_ID, 'everything'],
])('%s by %s is listed in: %s', (type, authorId, tabs) => {
  const all = ['coach', 'support', 'everything'] as const;
  // Food feedback follows its author: with the client's id, `authorId === coachId` is false, which
  // matches the support tab and not the coach tab. A goal is hidden from the full history, while a
  // type that no tab lists, such as lunch, appears only there. The filter keeps the order of
  // `all`, which the expected strings rely on.
  expect(all.filter((tab) => isEntryInTab({ id: '1', type, authorId }, tab, COACH)).join(' ')).toBe(tabs);
});

test.each([
  ['Your Coach', ''],
  ['Chat', 'Hello'],
])('when the coach is known only later, the tab is "%s" after typing "%s"', async (tab, typed) => {
  const late = later();
  await openChat({ [ATTRIBUTES]: late.answer });
  // Typing must come before the attributes arrive. Switching tabs afterwards would take the user
  // away from the text and its recipient, so the tab is expected to change only when nothing has
  // been typed.
  if (typed) type(/^Message /, typed);
  late.give(attributes({ coach_select: COACH }));
  await advanceTime(0);
  expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName(tab);
});

test('a typed message waits in its own tab for its own recipient, even if the chat is closed meanwhile', async () => {
  // A function, because the label changes with the recipient and the field must be looked up again
  // after each change of tab and each new opening.
  const field = () => screen.getByLabelText(/^Message /);
  await openChat();
  type('Message your coach', 'My knee hurts');
  await tap('Chat');
  expect(field()).toHaveDisplayValue('');
  type('Message the Quorvel team', 'My watch is lost');
  await tap('Your Coach');
  expect(field()).toHaveDisplayValue('My knee hurts');
  await tap('Back');
  screen.unmount();

  await openChat();
  expect(field()).toHaveDisplayValue('My knee hurts');
  await tap('Chat');
  expect(field()).toHaveDisplayValue('My watch is lost');

  screen.unmount();

  // The newer attribute names another coach, so the draft for the former coach must not turn up in
  // a message to the new one.
  await openChat({ [ATTRIBUTES]: attributes({ coach_select: CLIENT }, '2026-02-01T00:00:00Z') });
  expect(field()).toHaveDisplayValue('');
});

test('opening marks the chat as read and moves the reminder', async () => {
  const schedule = jest.spyOn(LocalNotificationsManager, 'scheduleNotification');
  const { posted } = await openChat();
  expect(written(posted(), 'x_unread')).toEqual(['0']);
  // Months count from 0, so this is 7 November at 06:00 local time. The expected date has no
  // milliseconds, whereas `toISOString` writes them.
  const date = new Date(2026, 10, 7, 6).toISOString().replace('.000', '');
  expect(schedule).toHaveBeenCalledWith(expect.objectContaining({ identifier: 'xchat', uri: '/x/', date }));
});

test('it polls every 45 s but not when closed, and a keystroke or a poll renders only new rows', async () => {
  const items = [said('1', 'Good morning', COACH)];
  // The answer is a function that returns the same array each time, so a message pushed into
  // `items` later is delivered by the next poll.
  const { requests } = await openChat({ [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }) });
  await advanceTime(8000);
  const polls = () => requests.filter(({ path }) => path.endsWith(RECENT)).length;
  const before = polls();
  // Spying begins after the first rows have been drawn, so only the rows described from here on
  // are counted.
  const drawn = jest.spyOn(rows, 'describeItem');
  type(/^Message /, 'Hi');
  await advanceTime(44_000);
  expect(polls()).toBe(before);
  await advanceTime(1000);
  // The poll is due at 45 seconds, not at 44. Neither the keystroke nor a poll that brings the
  // same rows may describe a row again, hence 0 calls.
  expect([polls(), drawn.mock.calls.length]).toEqual([before + 1, 0]);

  items.push(said('2', 'Are you there?', COACH));
  await advanceTime(45_000);
  expect(drawn.mock.calls.map(([{ message }]) => message)).toEqual(['Are you there?']);
  await tap('Back');
  // This is longer than two polling intervals, so a timer that survived the closing would raise
  // the count.
  await advanceTime(100_000);
  expect(polls()).toBe(before + 2);
});

test('messages that arrive in the open chat are marked as read, but not while the app is in the background', async () => {
  const items = [said('1', 'Good morning', COACH)];
  const { posted } = await openChat({ [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }) });
  await advanceTime(9000);
  const marks = () => written(posted(), 'x_unread').length;
  const atFirst = marks();
  // Waits one full polling interval, so that the item has been delivered, and returns the marks
  // since `atFirst`, not those of this item alone.
  const arrive = async (item: (typeof items)[0]) => {
    items.push(item);
    await advanceTime(45_000);
    return marks() - atFirst;
  };
  // The results are cumulative: 1, 1, 2. The message that comes in the background adds nothing
  // while the app is away, and one more mark has followed by the time the app has been active for
  // another poll.
  expect(await arrive(said('2', 'Are you there?', COACH))).toBe(1);
  await setAppState('background');
  expect(await arrive(said('3', 'Hello?', COACH))).toBe(1);
  await setAppState('active');
  expect(await arrive(said('4', 'Yes'))).toBe(2);
});

test('all messages of a new chat are rendered, even if the list is too short to scroll', async () => {
  const items = [said('1', 'Good morning', COACH)];
  await openChat({ [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }) });
  await advanceTime(9000);
  const list = screen.UNSAFE_getAllByType(ScrollView).find(({ props }) => props.inverted) as ReactTestInstance;
  // The test renderer lays nothing out, so both events are fired by hand. Content and list are
  // both 600 high, which leaves nothing to scroll and so no scroll event that could ask for more
  // rows.
  fireEvent(list, 'layout', { nativeEvent: { layout: { width: 390, height: 600 } } });
  fireEvent(list, 'contentSizeChange', 390, 600);
  for (const id of '23456789') items.push(said(id, `Talk ${id}`, COACH));
  // The list renders a few rows more each time.
  for (let second = 0; second < 50; second++) await advanceTime(1000);
  expect(screen.getAllByText(/^(Good|Talk) /)).toHaveLength(9);
});

test('a chat whose history failed to load is not called empty, and can be loaded again', async () => {
  const first = later();
  // The first request stays open until the test refuses it, which makes the loading text visible
  // first; the second answer is kept for the tap on the retry button.
  const days = respondInSequence(first.answer(), { items: [said('1', 'Good morning', COACH)] });
  await openChat({ [`${VIEWER_API_PATH}/days/2026-08-06/2026-11-05/xfeed/`]: days });
  await advanceTime(1000);
  screen.getByText('Loading history...');
  first.give(refusedResponse());
  await advanceTime(0);
  screen.getByText('This could not be loaded');
  await tap('Try again');
  screen.getByText('Good morning');
});

test('photos, videos and days of a chat open', async () => {
  // Replaced so that no address is really opened. Only the photo goes through it; the video is
  // shown inside the app.
  const opening = jest.spyOn(addresses, 'openUrl').mockResolvedValue(true);
  const items = [said('1', 'https://a.example/plate.png', COACH), said('2', 'https://a.example/film.mp4', COACH)];
  await openChat({ [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }) });
  await tap('Photo');
  expect(opening).toHaveBeenCalledWith('https://a.example/plate.png');
  await tap('Play Video');
  screen.getByLabelText('Video');
  await tap('History');
  await tap('Today');
  expect(stackOf()).toEqual(['Birthday', 'XFeed', 'Day']);
});

test('the words after the address of a photo or an article are shown in full', async () => {
  const items = [said('1', 'https://a.example/plate.png Enough?'), said('2', 'https://a.example/article Is it true?')];
  await openChat({ [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }) });
  const texts = screen.getAllByText(/(Enough|true)\?$/);
  // React Native cuts a text off only when `numberOfLines` is set, so undefined means that it is
  // shown in full.
  expect(texts.map(({ props }) => props.numberOfLines)).toEqual([undefined, undefined]);
});

test('a message shows once, even if a poll brings it before the response to its own request', async () => {
  const [reply, items] = [later(), [said('1', 'ok')]];
  const { posted } = await openChat({ [SEND]: reply.answer, [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }) });
  await send('k');
  await send('ok');
  // The stored 'ok' and the one on its way make two rows. The single letter 'k' only brings up an
  // alert, so one message is being sent and the count goes from 2 to 3 once.
  expect([screen.getAllByText('ok').length, screen.getAllByText('Sending...').length]).toEqual([2, 1]);
  expect(written(posted(), 'coach_unread')).toEqual(['3']);
  await tap('Back');
  expect(alert.mock.calls).toEqual([
    ['Enter a message'],
    ['Please wait', 'Your messages are still waiting to be sent', undefined],
  ]);

  // The poll delivers the record before the response does. The waiting row must become this row,
  // and the late response with the same id must not add a third.
  items.push(said('2', 'ok'));
  await advanceTime(9000);
  expect([screen.getAllByText('ok').length, screen.queryByText('Sending...')]).toEqual([2, null]);
  reply.give({ item: items[1] });
  await advanceTime(0);
  await tap('Back');
  expect(stackOf()).toEqual(['Birthday']);
});

test.each([
  ['a slow one', 900, ['One', 'Two', 'Three']],
  ['one that hangs', 30_000, ['Two', 'Three']],
])(
  'messages are stored in the order in which they were sent, and wait five seconds at most for %s',
  async (_, delay, expected) => {
    const stored: string[] = [];
    // The later messages are the faster ones: sent side by side, 'Three' would be stored first
    // after 10 ms. The expected order therefore proves that each waits for the one before it.
    const delays: Record<string, number> = { One: delay, Two: 400, Three: 10 };
    const answer = async ({ body }: SentRequest) => {
      const { message } = Object(body);
      await new Promise((resolve) => setTimeout(resolve, delays[message]));
      // `push` returns the new length, so the first message stored gets the id '1', whichever it
      // is.
      return { item: said(String(stored.push(message)), message) };
    };
    await openChat({ [SEND]: answer });
    for (const text of ['One', 'Two', 'Three']) await send(text);
    // Eight seconds cover the longest wait of five plus 400 and 10 ms, but not the 30 seconds of
    // the request that hangs, which is why 'One' is missing from the second expectation.
    for (let second = 0; second < 8; second++) await advanceTime(1000);
    expect(stored).toEqual(expected);
  },
);

test('a failed message stays visible beside a stored one with the same text, and a retry stores it once', async () => {
  const reply = later();
  const { posted } = await openChat({
    [SEND]: respondInSequence(reply.answer(), { item: said('1', 'ok') }, { item: said('2', 'ok') }),
  });
  // The chat has to block both ways out, the swipe and a reload, as long as a message could be
  // lost. Route 1 is the chat, above the start screen.
  const mayClose = () => [
    Object(NavigationService.getRootState()?.routes[1]?.params).canSwipeBack,
    !doScreensPreventReload(),
  ];
  await send('ok');
  await send('ok');
  reply.give(refusedResponse());
  await advanceTime(0);
  expect([screen.getAllByText('ok').length, ...mayClose()]).toEqual([2, false, false]);
  await tap(RETRY, 2);
  expect([screen.getAllByText('ok').length, screen.queryByText(RETRY), ...mayClose()]).toEqual([2, null, true, true]);
  // Two messages take three requests, but the coach's count is written only twice: a retry must
  // not count its message again.
  expect(posted().filter(({ path }) => path.endsWith(SEND))).toHaveLength(3);
  expect(written(posted(), 'coach_unread')).toHaveLength(2);
});

test('a text that is sent twice is stored twice, even if the first request fails while the second message waits', async () => {
  const first = later();
  await openChat({ [SEND]: respondInSequence(first.answer(), { item: said('1', 'ok') }, { item: said('2', 'ok') }) });
  await send('ok');
  await send('ok');
  first.give(offline);
  await advanceTime(0);
  await advanceTime(0);
  // Nobody taps the retry text here, so it is gone only if the lost message was sent again without
  // help. The third answer is there for that extra request.
  expect([screen.getAllByText('ok').length, screen.queryByText(RETRY)]).toEqual([2, null]);
});

test('a message that still waits when another user signs in is not sent', async () => {
  // The response never comes, so 'One' stays under way and 'Two' waits behind it.
  const { posted } = await openChat({ [SEND]: later().answer });
  await send('One');
  await send('Two');
  act(() => void signIn({ id: 'bob' }, 'token of bob'));
  // Longer than the five seconds that a message waits at most, so 'Two' would have been sent by
  // now if it were still queued.
  await advanceTime(6000);
  expect(posted().filter(({ path }) => path.endsWith(SEND))).toHaveLength(1);
});

test('typing the text of a failed message again sends that message again, and the coach gets it once', async () => {
  const items = [said('1', 'Good morning', COACH)];
  const stored = said('2', 'Hello');
  const { posted } = await openChat({
    [SEND]: respondInSequence(offline, { item: stored }, { item: said('3', 'Hello') }),
    [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }),
  });
  await send('Hello');
  screen.getByText(RETRY);
  items.push(stored);
  await send('Hello');
  await advanceTime(54_000);
  expect([screen.getAllByText('Hello').length, screen.queryByText(RETRY)]).toEqual([1, null]);
  expect(posted().filter(({ path }) => path.endsWith(SEND))).toHaveLength(2);
  expect(written(posted(), 'coach_unread')).toHaveLength(1);
});

test.each([
  ['it was stored', 2, 0, [1, 0, true, 2]],
  ['it was stored, and the phone had no network for an hour', 2, 60, [1, 0, false, 1]],
  ['the same was written on another device later', 40, 0, [2, 1, false, 1]],
])('a lost response, when a poll brings a message with the same text: %s', async (_, second, minutes, expected) => {
  const items = [said('1', 'Good morning', COACH)];
  // A message created 2 seconds after `NOW` is close enough to the failed attempt to be taken for
  // it. One created 40 seconds after is taken for another message, so the failed one stays beside
  // it.
  const stored = said(String(second), 'Hello');
  const { posted } = await openChat({
    [SEND]: respondInSequence(offline, { item: stored }),
    [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }),
  });
  await send('Hello');
  screen.getByText(RETRY);
  await advanceTime(minutes * 60_000);
  items.push(stored);
  await advanceTime(54_000);
  const shown = [screen.getAllByText('Hello').length, screen.queryAllByText(RETRY).length, !doScreensPreventReload()];
  // The expected values are the rows with the text, the rows with a retry, whether a reload is
  // allowed, and the requests sent. In the first case a second request confirms the message, which
  // lifts the block on reloading; after an hour the retry text is gone too, but no second request
  // is made and the block remains.
  expect([...shown, posted().filter(({ path }) => path.endsWith(SEND)).length]).toEqual(expected);
});

test('while a lost message is sent again after a poll, the same text can be sent once more, and both are stored', async () => {
  const items = [said('1', 'Good morning', COACH)];
  const retry = later();
  const stored = ['3', '4'].map((id) => ({ item: said(id, 'Hello') }));
  await openChat({
    [SEND]: respondInSequence(offline, retry.answer(), ...stored),
    [`${VIEWER_API_PATH}/${RECENT}`]: () => ({ items }),
  });
  await send('Hello');
  items.push(said('2', 'Hello'));
  await advanceTime(9000);
  await send('Hello');
  // The new message waits five seconds at most for the retry that hangs, then goes out and
  // receives the id '3'. When the retry fails, its next attempt receives '4'; with '2' from the
  // poll that makes three rows.
  await advanceTime(5000);
  retry.give(offline);
  for (let i = 0; i < 3; i++) await advanceTime(0);
  expect([screen.getAllByText('Hello').length, screen.queryByText(RETRY)]).toEqual([3, null]);
});

test.each([
  ['that never arrived', '2', ['3', '3']],
  ['of which only the response got lost', '3', ['3']],
])('a message that is sent again counts once for the coach, after an update %s', async (_, stored, counts) => {
  // Both variables are read by the functions below at the time of each request, so assigning them
  // later changes what the backend answers.
  let [answer, unread]: [object, object] = [offline, attributes({ coach_select: COACH, coach_unread: '2' })];
  const { posted } = await openChat({
    [SEND]: () => answer,
    'data/user/create/attribute/': () => answer,
    [ATTRIBUTES]: () => unread,
  });
  await send('Hello');
  // The stored count shows whether the first update arrived. With '2' it did not, so '3' is
  // written again; with '3' only its response was lost, and a second write would count the message
  // twice.
  [answer, unread] = [{ status: 'ok' }, attributes({ coach_unread: stored }, '2026-01-02T00:00:00Z')];
  await tap(RETRY);
  expect(written(posted(), 'coach_unread')).toEqual(counts);
});

test('the back key does not drop a failed message unless it is discarded', async () => {
  const listen = jest.spyOn(backButton, 'onBackPress');
  await openChat({ [SEND]: offline });
  await send('Hello');
  // Calls the listener that was registered last. Returning true tells the platform that the key
  // has been handled, so the chat stays until the alert is answered.
  expect(listen.mock.lastCall?.[0]()).toBe(true);
  expect(stackOf()).toContain('XFeed');
  await answerAlert('Discard');
  expect(stackOf()).toEqual(['Birthday']);
});

test('back from a section that the menu opened, the back key closes the menu and keeps the draft', async () => {
  const listeners: (() => boolean)[] = [];
  // Keeps the listeners in the order of registration and removes each when its screen
  // unsubscribes, which lets the test imitate the platform below.
  jest.spyOn(backButton, 'onBackPress').mockImplementation((listener) => {
    listeners.push(listener);
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  });
  await openChat();
  type(/^Message /, 'A long story');
  await tap('Menu');
  await advanceTime(300);
  await tap('Weight');
  await advanceTime(700);
  act(() => void NavigationService.goBack());
  await advanceTime(700);
  // The newest listener is asked first, and `some` stops at the first that returns true, as the
  // platform does. An older listener of the chat must not get the key while the menu is open.
  act(() => void listeners.toReversed().some((listener) => listener()));
  await advanceTime(700);
  expect([stackOf(), screen.queryByLabelText('Weight')]).toEqual([['Birthday', 'XFeed'], null]);
  screen.getByDisplayValue('A long story');
});

const clientAnswers = {
  [`account/id/${CLIENT}/`]: {
    user: { id: CLIENT, name: 'Kaito Brennan-Ishikawa', first_name: 'Kaito', timezone: -5 },
  },
  [SEND]: { item: { ...said('1', 'Well done'), created_time: parseLocalTime('2026-11-04 07:05').toISOString() } },
};

test('a coach writes to a client and refreshes the chat, marks nothing as read and is offered no avatar there', async () => {
  const { posted } = await open('XFeed', { ownerId: CLIENT }, clientAnswers, { tags: ['coach'], timezone: '2' });
  await advanceTime(300);
  await send('Well done');
  // The client is at -5 and the coach at 2, which is 7 hours apart; 07:05 for the coach is
  // therefore 12:05 am for the client.
  for (const text of ['Kaito', 'You are 7 hours ahead!', /^07:05 am \(12:05 am local\)/]) screen.getByText(text);
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  // Matching an array also checks its length, so the refresh and the opening have posted nothing
  // else, in particular no `x_unread`.
  expect(posted().map(({ body }) => body)).toMatchObject([
    { owner_id: CLIENT, message: 'Well done', type: 'message' },
    expect.objectContaining({ slug: 'coach_unread', value: '0', user_id: CLIENT }),
  ]);
  expect(posted()[1]?.path).toContain('coach/attribute');
  await tap('Chat');
  screen.getByLabelText('FAQs');
  expect(screen.queryByLabelText(/avatar$/)).toBeNull();
});

test('a coach without the record of the client sees the day of the client, and never their own', async () => {
  const walked = (steps: number) => ({ step_count: [{ date: '2026-11-04', steps, service: 'fitbit' }] });
  const dayOf = (id: string) => `data/user/${id}/date/2026-11-04/tarrow/`;
  const { requests } = await open(
    'XFeed',
    { ownerId: CLIENT },
    {
      [`account/id/${CLIENT}/`]: offline,
      [`data/user/${CLIENT}/days/2026-08-06/2026-11-05/xfeed/`]: { items: [said('1', 'Good morning', CLIENT)] },
      [dayOf(VIEWER_ID)]: walked(5191),
      [dayOf(CLIENT)]: walked(8264),
    },
    { tags: ['coach'] },
  );
  await advanceTime(900);
  await tap('History');
  await tap('Today');
  for (let second = 0; second < 5; second++) await advanceTime(1000);
  expect(stackOf().at(-1)).toBe('Day');
  expect(requests.map(({ path }) => path).filter((path) => path.endsWith('/tarrow/'))).toEqual([dayOf(CLIENT)]);
  expect(screen.queryByText(/walked/)).toBeNull();
});

test('new messages add to the stored count of those that the coach has not read', async () => {
  let stored = attributes({ coach_select: COACH, coach_unread: '7' });
  const { posted } = await openChat({ [ATTRIBUTES]: () => stored });
  // The count changes on the server after the chat has opened. The first message must start from
  // this 0 rather than the 7 loaded earlier, and the second must build on the 1 just written
  // although the answer still says 0.
  stored = attributes({ coach_unread: '0' }, '2026-01-02T00:00:00Z');
  for (const text of ['Hello', 'Are you there?']) await send(text);
  expect(written(posted(), 'coach_unread')).toEqual(['1', '2']);
});

test('a user who is no coach loads nothing of another user’s chat', async () => {
  const { requests } = await open('XFeed', { ownerId: CLIENT }, clientAnswers);
  // Longer than a polling interval, so polls are covered as well as the first load.
  await advanceTime(60_000);
  screen.getByText('Loading history...');
  expect([screen.queryByLabelText('Send'), requests.filter(({ path }) => path.includes(CLIENT))]).toEqual([null, []]);
});

describe('uploads', () => {
  const file = { uri: 'file:///picked', fileName: 'picked', type: '' };
  // The last step lets the promise of the picker settle, so the upload has begun when this
  // returns, provided that the picker has answered.
  const choose = async (kind: string) => {
    await tap('Camera');
    await answerAlert(`Upload ${kind} to coach`);
    await advanceTime(0);
  };
  beforeEach(() => {
    jest.spyOn(images, 'pickPhoto').mockResolvedValue(file);
    jest.spyOn(images, 'pickVideo').mockResolvedValue(file);
  });

  test('a photo is still posted, and counts for the coach, when the chat has closed', async () => {
    const [uploads, stored] = [interceptUploads(), later()];
    uploads.answer = stored.answer;
    const { posted } = await openChat();
    await choose('photo');
    screen.getByText('Photo is uploading...');
    await tap('Back');
    stored.give({ id: 'photo-1' });
    await advanceTime(0);
    // The id from the upload's response becomes part of the address that is posted as the message.
    const message = expect.objectContaining({ type: 'image', message: expect.stringContaining('photo-1.png') });
    expect(posted().map(({ body }) => body)).toContainEqual(message);
    expect(written(posted(), 'coach_unread')).toEqual(['3']);
  });

  test('a photo whose upload fails after the chat has closed shows an alert', async () => {
    const [uploads, answer] = [interceptUploads(), later()];
    uploads.answer = answer.answer;
    await openChat();
    await choose('photo');
    await tap('Back');
    answer.give(refusedResponse());
    await advanceTime(0);
    // With the chat closed there is no banner to show the failure, so an alert has to.
    expect(alertTitles().at(-1)).toBe('Photo upload failed');
  });

  test('the chat stays open while a video uploads, and a failure shows until the next upload', async () => {
    const [uploads, stored] = [interceptUploads(), later()];
    const { posted } = await openChat();
    uploads.answer = failWithNetworkError;
    await choose('video');
    await advanceTime(5000);
    screen.getByText('Upload failed');
    uploads.answer = stored.answer;
    await choose('video');
    await tap('Back');
    expect(alert).toHaveBeenLastCalledWith('Please wait', 'Video is still uploading..');
    stored.give({ status: 'ok' });
    await advanceTime(0);
    expect(written(posted(), 'coach_unread')).toEqual(['3']);
    // `getByRole` throws when there is more than one match, so this also proves that the earlier
    // failure banner has gone.
    expect(screen.getByRole('alert')).toHaveTextContent('Video posted!');
    await advanceTime(1800);
    expect(screen.queryByRole('alert')).toBeNull();
  });

  test('a video that is still being prepared shows a banner, and is sent even if the chat has closed', async () => {
    const [uploads, film] = [interceptUploads(), later()];
    jest.spyOn(images, 'pickVideo').mockReturnValueOnce(film.answer() as Promise<typeof file>);
    await openChat();
    await choose('video');
    expect(screen.getByRole('alert')).toHaveTextContent('Video is being prepared...');
    await tap('Back');
    expect(stackOf()).toContain('XFeed');
    await answerAlert('Leave');
    // Leaving closes the chat while the picker is still busy, so nothing has been uploaded yet;
    // the upload starts only once the file is given.
    expect([stackOf(), uploads.sent.length]).toEqual([['Birthday'], 0]);
    film.give(file);
    await advanceTime(0);
    expect(uploads.sent).toHaveLength(1);
  });

  test('a video that is ready only after another user has signed in is not sent', async () => {
    const [uploads, film] = [interceptUploads(), later()];
    jest.spyOn(images, 'pickVideo').mockReturnValueOnce(film.answer() as Promise<typeof file>);
    await openChat();
    await choose('video');
    // The user changes before the file is ready, so the upload has to check who is signed in after
    // the wait, not only when the video is chosen.
    act(() => void signIn({ id: 'bob' }));
    film.give(file);
    await advanceTime(0);
    expect(uploads.sent).toEqual([]);
  });

  test('a cancelled, a failed and a repeated choice of a video each show the right banner', async () => {
    // No upload is ever answered, so the banner of the last row stays at uploading.
    interceptUploads().answer = later().answer;
    await openChat();
    // The rows share one open chat and build on each other: the failure stays while the next video
    // is prepared and goes when an upload starts. The third choice never settles, yet the fourth
    // is still accepted.
    for (const [choice, banners, alerts] of [
      [async () => undefined, [], 0],
      [() => Promise.reject(new Error('Put aside')), ['Upload failed'], 1],
      [() => new Promise<undefined>(() => {}), ['Upload failed', 'Video is being prepared...'], 0],
      [async () => file, ['Video is uploading...'], 0],
    ] as const) {
      // Clears the alerts of the rows before, so that each row counts its own.
      alert.mockClear();
      jest.spyOn(images, 'pickVideo').mockImplementationOnce(choice);
      await choose('video');
      const told = alertTitles().filter((title) => title === 'Video upload failed').length;
      expect([screen.queryAllByRole('alert').map(({ children }) => children[0]), told]).toEqual([banners, alerts]);
    }
  });

  test('without access to the photos, the permission is requested and nothing is picked', async () => {
    const uploads = interceptUploads();
    jest.spyOn(permissions, 'check').mockResolvedValueOnce('denied');
    const request = jest.spyOn(permissions, 'request');
    await openChat();
    await choose('photo');
    // The file of the picker is still set up to succeed, so an empty `sent` shows that the denied
    // permission stopped the upload.
    expect([alertTitles().at(-1), request.mock.calls, uploads.sent]).toEqual(['Photo access needed', [['photo']], []]);
  });
});
