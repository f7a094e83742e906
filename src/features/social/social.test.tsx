/*
 * Drives the social screens through the whole app: the tests open a route, press buttons by their
 * accessible names, and check the texts on the screen or the requests that were sent. Two back
 * ends answer them. The local one has sample accounts and stores what is written, while
 * `answerWith` gives fixed answers and records the requests. `open` comes first, because it signs
 * in and lets the screen load, and a test changes the answers only after that. Some tests near the
 * end check calculations without a screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl, Share } from 'react-native';
import { ApiClient } from '@/core/api';
import { CompanyActionCreators } from '@/core/company/CompanyActionCreators';
import { CompanyActions } from '@/core/company/CompanyActions';
import { CompanyStore } from '@/core/company/CompanyStore';
import { StatActions } from '@/core/stats/StatActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { Credentials } from '@/core/user/Credentials';
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { CardLayoutHelpers } from '@/shared/cards';
import { NavigationService, type RouteName } from '@/shared/navigation';
import { answerWith, refusedResponse, signIn } from '@/testing/backend';
import { askLocalBackend, eraseWrittenData, loseNetwork, signInAs } from '@/testing/localBackend';
import { advanceTime, openApp } from '@/testing/openApp';
import { signOutAfterEach } from '@/testing/person';
import { answerAlert } from '@/testing/placesScreens';
import { sampleId, sampleToken } from '../../../backend/account/samplePeople';
import { buildChallengeState, reminderFor } from './challenge/challengeState';
import { progressForTier } from './referral/rewards';

// The rest of the module stays real. The mocked `alert` shows nothing and presses none of its
// buttons, so a test that needs an answer has to give it with `answerAlert`.
jest.mock('@/platform/alert', () => ({ ...jest.requireActual('@/platform/alert'), alert: jest.fn() }));
// Nothing scrolls here, so a list would never get beyond its first rows.
jest.mock('@/shared/ui/scrolling', () => {
  // Inside the factory, a normal import of this module would lead back to the mock itself.
  const scrolling = jest.requireActual('@/shared/ui/scrolling');
  return { ...scrolling, List: (props: object) => scrolling.List({ ...props, initialNumToRender: 20 }) };
});
signOutAfterEach();
// The local back end keeps what a test writes. Without this, a request accepted in one test would
// be missing in the next.
beforeEach(eraseWrittenData);

/**
 * A full id of 36 characters, so the profile does not take it for a username.
 */
const MARCUS = 'd23f0824-128b-4f33-8c5c-7fd0a6a3a450';

/**
 * The first match, or undefined if there is none, so that a test can also expect a button to be
 * absent.
 */
const button = (name: string | RegExp) => screen.queryAllByRole('button', { name })[0];
/**
 * If no button matches, `getByRole` throws an error that names what was looked for.
 */
const tap = (name: string | RegExp) => fireEvent.press(button(name) ?? screen.getByRole('button', { name }));
/**
 * Advancing by 0 ms lets the work run that the press has started without a delay. `tap` leaves it
 * pending, for tests that act in between.
 */
async function press(name: string | RegExp) {
  tap(name);
  await advanceTime(0);
}
/** Waits until the screen has loaded. This takes several steps, because some timers start only after a response. */
async function rest() {
  // Together 2.5 seconds of the test's clock.
  for (let i = 0; i < 5; i++) await advanceTime(500);
}
/**
 * The back end has to be chosen before the sign-in, which already sends requests to it.
 */
async function open(account: string, route: RouteName, params?: object) {
  askLocalBackend();
  await signInAs(account);
  // In the app, the home screen has usually fetched the company before another screen opens.
  await CompanyActionCreators.fetchCompany();
  await openApp([route, params]);
  await rest();
}
const alerted = () => jest.mocked(alert).mock.calls.map(([title]) => title);

describe('a write that fails changes nothing, and the next press sends it again', () => {
  // The columns are the account, the route, its parameters, the button to press, and the text that
  // appears once the write is stored.
  test.each<[string, RouteName, object | undefined, string, string | RegExp]>([
    ['maya', 'Friends', undefined, 'Accept Hana Brooks', '@hana'],
    ['maya', 'Friends', undefined, 'Start Competition', /^\d\.\d+ days left$/],
    ['paloma', 'Friends', undefined, 'Challenge your friends this week', 'Challenge sent!'],
    ['maya', 'Profile', { username: 'amara' }, 'Challenge Amara', 'Challenge request sent!'],
    ['noah', 'Profile', { username: 'Dario' }, 'Send friend request', 'Friend request sent!'],
    [
      'noah',
      'Profile',
      { userId: MARCUS, coach: true },
      'Select Marcus to be your coach?',
      'Marcus is now your coach!',
    ],
    ['maya', 'Invite', { from: 'header' }, 'Add Vera Lindholm as Friend', 'Friend request sent!'],
    ['maya', 'Company', undefined, 'Accept Keiko Tanabe', '@keiko'],
    ['maya', 'Referral', undefined, 'Redeem Quorvel Shirt', '-120 points'],
  ])('%s on %s with %j: %s', async (account, route, params, label, result) => {
    await open(account, route, params);
    // Counts the matches, because the text may be on the screen before the press, for example for
    // another person.
    const shown = () => screen.queryAllByText(result).length;
    const before = shown();

    // The network is lost only after the screen has loaded, so it is the write that fails and not
    // the loading.
    loseNetwork();
    await press(label);
    await rest();
    expect(shown()).toBe(before);
    // A title such as "You got a new Quorvel Shirt" would announce a success that never happened.
    expect(alerted().filter((title) => /^You /.test(title))).toEqual([]);

    askLocalBackend();
    // This also proves that the button came back after the failure, since `press` throws if it is
    // missing.
    await press(label);
    await rest();
    expect(shown()).toBeGreaterThan(before);
  });
});

test.each<[RouteName, string | RegExp, string]>([
  ['Friends', /^Theo Marchetti, .* daily/, 'You’re friends with Theo!'],
  ['Friends', 'Add friends on Quorvel', 'SEARCH BY USERNAME'],
  ['Company', /^Theo: /, "See Theo's heart rate graph"],
])('on %s a press on %s opens "%s"', async (route, label, there) => {
  await open('maya', route);
  await press(label);
  await rest();
  screen.getByText(there);
});

test('the run of a colleague who is missing from the list of members does not become the viewer’s', async () => {
  await open('maya', 'Company');
  const [maya, theo] = [sampleId('maya'), sampleId('theo')];
  // The run is taken from the sample data while its owner is still a member. The later steps need
  // its id and its times.
  const run = CompanyStore.getWorkouts().find((one) => one.userId === theo && one.workoutType === 'Running');
  const { id, startTime, endTime, workoutType } = run ?? {};
  act(() => {
    // From here on the run has an owner whose name can't be found, which is why the button below
    // says "Someone".
    CompanyActions.receiveCompanyMembers({ members: CompanyStore.getMembers().filter((one) => one.id !== theo) });
    // These workouts have no `heartrates`. So the next screen reads the run from `TarrowStore`, which has to store it under
    // Theo's id.
    const workouts = [{ id, startTime, endTime, workoutType, userId: theo }];
    CompanyActions.receiveCompanyWorkoutMembers({ members: [{ userId: theo, workouts }] });
  });
  await press(/^Someone: Ran/);
  await rest();
  screen.getByText('RUNNING');
  // These two buttons belong to one's own runs. If either showed, the screen would treat the
  // viewer as the runner.
  expect([button('Edit'), button('Share this card!')]).toEqual([undefined, undefined]);
  const runsOf = (person: string) => TarrowStore.getSportsByDay(person, startTime?.dayKey() ?? '', 'runs');
  // The run has to be stored under its owner and must not appear under the viewer as well.
  expect([theo, maya].map((person) => runsOf(person).some((one) => one.id === id))).toEqual([true, false]);
});

test('of hundreds of colleagues, only those near the visible part of the board are rendered', async () => {
  await open('maya', 'Company');
  const members = Array.from({ length: 500 }, (_, place) => ({
    id: `colleague ${place}`,
    username: `colleague${place}`,
    name: `Colleague ${place}`,
  }));
  const date = now().dayKey();
  // The steps fall from 9000 for number 0 to 8501 for number 499, so it is known who is at the top
  // of the board and who is at its far end.
  act(() => {
    CompanyActions.receiveCompanyMembers({ members });
    CompanyActions.receiveCompanySteps({
      steps: members.map(({ id }, place) => ({ id, steps: [{ date, steps: 9000 - place }] })),
    });
  });
  expect(button(/^Colleague 0, /)).toBeTruthy();
  expect(button(/^Colleague 499, /)).toBeUndefined();
});

test('choosing a coach sends them a single message', async () => {
  await open('lina', 'Profile', { userId: MARCUS, coach: true });
  // Set up after the screen has loaded, so the list holds only what happens from the press on.
  const sent = answerWith({});
  await press('Select Marcus to be your coach?');
  // `toMatchObject` also compares the length of an array, so a second message would fail the test.
  expect(sent.filter(({ path }) => path === 'xfeed/create/').map(({ body }) => body)).toMatchObject([
    { message: MARCUS, type: 'coach_select' },
  ]);
});

test('the referral link names the user who gets the points', async () => {
  // Stands in for the system's share sheet, and reports that the user has shared something.
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
  await open('maya', 'Referral');
  await press('Send your referral link!');
  // The payload is encoded inside the link, so its colon appears as `%3A`.
  expect(share).toHaveBeenCalledWith({
    message: expect.stringContaining(encodeURIComponent(`referral:${sampleId('maya')}`)),
  });
});

test('a second reward waits until the list shows the first, since the points may be spent', async () => {
  await open('maya', 'Referral');
  // The points stay at 300, enough for both rewards (5 + 95), and the list stays empty. So only
  // the wait for the list can hold back the second press.
  const sent = answerWith({ 'data/user/points/': { points: 300 }, 'data/user/redemptions/': { redemptions: [] } });
  for (const reward of ['Custom app icon', 'Free month of OS']) {
    await press(`Redeem ${reward}`);
    await rest();
  }
  expect(sent.filter(({ path }) => path === 'data/user/redeem/')).toHaveLength(1);
});

test('a double tap redeems one reward, even if its second tap ends after the reward has arrived', async () => {
  await open('maya', 'Referral');
  // The least that a button needs from a touch event. The handlers are called directly, because
  // `fireEvent.press` can't split a tap into its start and its end.
  const touch = { currentTarget: { measure() {} }, persist() {}, nativeEvent: {} };
  const { onResponderGrant, onResponderRelease } = button('Redeem Custom app icon')?.props ?? {};
  // The second tap begins while the reward can still be redeemed.
  act(() => onResponderGrant(touch));
  // The first tap is complete here, and its redemption arrives during the wait.
  await press('Redeem Custom app icon');
  await rest();
  // The second tap ends on a button whose reward is already redeemed.
  act(() => onResponderRelease(touch));
  await rest();
  // A second request would be refused and raise an alert. The redeemed icon raises none of its
  // own, because it costs only 5 points.
  expect(alert).not.toHaveBeenCalled();
});

test('if the list of rewards cannot be loaded, the known one stays, and the back end decides about the next press', async () => {
  await open('maya', 'Referral');
  const ask = globalThis.fetch;
  // Matches the three requests that read lists, but not `data/user/redeem/`, so the redemption
  // itself still reaches the back end.
  const lists = /data\/user\/(points|redemptions|referrals)\//;
  globalThis.fetch = async (address, request) => {
    if (lists.test(String(address))) throw new TypeError('fetch failed');
    return ask(address, request);
  };
  // The first press redeems the reward, but the lists can't be refetched, so the button stays
  // enabled. The second press is therefore sent too, and the back end refuses it.
  for (const _ of [1, 2]) {
    await press('Redeem Custom app icon');
    await rest();
  }
  expect(alerted()).toEqual(['Your reward was not redeemed']);
  // The points fetched before the failure are still on the screen.
  screen.getByText(/^You currently have \d+ points/);
});

test('many requests are collapsed, and a skipped one shows again after signing out', async () => {
  // Each request on the screen has one "Accept" button, so this counts the visible requests.
  const waiting = () => screen.queryAllByRole('button', { name: /^Accept/ }).length;
  await open('paloma', 'Friends');
  screen.getByText('You won 3 competitions!');
  screen.getByText('YOU WON!');
  expect(waiting()).toBe(7);
  await press('Wow, you’re popular! See 2 more requests...');
  // The 7 from before and the 2 that were collapsed.
  expect(waiting()).toBe(9);

  // This back end confirms everything and stores nothing, so the request is still there afterwards.
  answerWith({});
  await press('Skip Elif Aydin');
  await rest();
  expect(waiting()).toBe(8);
  screen.unmount();
  // Signing out has to forget the skip. The request itself was never deleted, so the local back
  // end delivers it again.
  await act(async () => Credentials.logout());
  await open('paloma', 'Friends');
  expect(button('Skip Elif Aydin')).toBeTruthy();
});

test('a user who was skipped can send another request', async () => {
  await open('maya', 'Friends');
  // Kept from before the skip, so that the same request can arrive a second time below.
  const requests = UserStore.getRequests();
  await press('Skip Ruben Castell');
  await rest();
  expect(button('Skip Ruben Castell')).toBeUndefined();
  await act(async () => UserActions.receiveFriendRequests(requests));
  expect(button('Skip Ruben Castell')).toBeTruthy();
});

test('a friend who was removed can be sent a request again', async () => {
  await open('maya', 'Profile', { username: 'jonas' });
  await press('Unfriend');
  // "Unfriend" only opens a question. The removal starts with this answer.
  await answerAlert('Remove');
  await rest();
  expect(button('Send friend request')).toBeTruthy();
});

test('a friend who has ended the friendship is gone when the board is opened again', async () => {
  await open('maya', 'Friends');
  expect(screen.queryByText('@lina')).toBeTruthy();
  screen.unmount();
  // Sent with the friend's own token and past the app, so the app's stores know nothing of it and
  // still have the old list.
  await fetch(ApiClient.uri(`account/friends/confirmed/${sampleId('maya')}`), {
    method: 'DELETE',
    headers: { 'X-Vantor-Token-Id': sampleToken('lina') },
  });
  // Not `open`, which would sign in again. The board has to correct the list that is already in
  // the store.
  await openApp(['Friends', undefined]);
  await rest();
  expect(screen.queryByText('@lina')).toBeNull();
});

test('the latest cards of the user are above the feed, and can be added to it', async () => {
  await open('maya', 'Friends');
  await press('Shared Cards');
  await rest();
  // Some cards may be shared already, so the test compares the count before and after.
  const shared = screen.getAllByText('Shared!').length;
  await press('Add to feed');
  await rest();
  expect(screen.getAllByText('Shared!')).toHaveLength(shared + 1);
});

test('a new user sees people nearby first, and a store change that leaves the list equal re-renders no bar', async () => {
  await open('noah', 'Friends');
  expect(screen.getAllByText('PUBLIC')).toHaveLength(12);
  // Called when a bar of steps is drawn, so it shows whether the bars were rendered again.
  const drawn = jest.spyOn(CardLayoutHelpers, 'getStepsColorHex');
  await press('See More');
  expect(screen.getAllByText('PUBLIC').length).toBeGreaterThan(12);
  // Proves that the spy notices bars being drawn. Without this, the last expectation could pass
  // for the wrong reason.
  expect(drawn).toHaveBeenCalled();

  drawn.mockClear();
  await act(async () => UserActions.receiveFriendRequests([{ id: 'x', name: 'Xa' }]));
  // The change did reach the screen, so the missing calls below are not due to a change that got
  // lost.
  expect(button('Accept Xa')).toBeTruthy();
  expect(drawn).not.toHaveBeenCalled();
});

test('a pull on the company page fetches only after a minute, and then all the reports that it shows', async () => {
  await open('theo', 'Company');
  expect(button(/^Accept/)).toBeUndefined();
  const asked = answerWith({});
  // The spinner has to appear with each pull and be gone after 680 ms, even if nothing is fetched.
  const pull = async () => {
    await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(true);
    await advanceTime(680);
    expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(false);
  };
  await pull();
  // The page was opened less than a minute ago, so this pull sends nothing.
  expect(asked).toEqual([]);
  await advanceTime(60_000);
  await pull();
  // The end of the path for a report that runs from 14 days ago to today.
  const reports = `${now().subtract(14, 'days').dayKey()}/${now().dayKey()}/stats/`;
  expect(asked.some(({ path }) => path.endsWith(reports))).toBe(true);
});

test('one’s own profile opens by username, with the day', async () => {
  await open('maya', 'Profile', { username: 'maya' });
  screen.getByText('PREVIEW YOUR PROFILE');
  screen.getByText('STEPS');
});

// The first name belongs to nobody, so the lookup ends without a user. The second user exists, but
// is private and not a friend of the viewer.
test.each([
  ['nobodyhere', 'Profile not found'],
  ['dario', 'Dario’s profile is private'],
])('a link to %s says why there is nothing to see: %s', async (username, said) => {
  await open('paloma', 'Profile', { username });
  screen.getByText(said);
});

test('the profile of a friend that a link opens shows the competition with them', async () => {
  await open('maya', 'Profile', { username: 'theo' });
  // The user, the friendship and the competitions are fetched one after another.
  await rest();
  expect(button('You are competing with Theo!')).toBeTruthy();
  expect(button('Challenge Theo')).toBeUndefined();
});

test('a competition that no longer exists is reported as over', async () => {
  await open('maya', 'Profile', { username: 'theo' });
  const [userA, userB] = [UserStore.getUserByUsername('maya'), UserStore.getUserByUsername('theo')];
  // The users are real, but the stores have no competition with this id.
  await act(async () => NavigationService.navigate('Challenge', { userA, userB, id: 'ended' }));
  await rest();
  screen.getByText('This challenge is over');
  // The screen must not keep waiting for a competition that will not arrive.
  expect(screen.queryByText('Loading...')).toBeNull();
});

test('"Nobody found" shows only after a response, and the search ignores capitals', async () => {
  const search = async (name: string) => {
    const field = screen.getByLabelText('Enter a friend’s username');
    fireEvent.changeText(field, name);
    fireEvent(field, 'submitEditing');
    await advanceTime(0);
  };
  await open('noah', 'Invite', { from: 'header' });
  // A search without a network has to report a failure, and must not claim that nobody was found.
  loseNetwork();
  await search('Owen');
  askLocalBackend();
  await search('nobody');
  // The capital, the space and the exclamation mark are all ignored, so this still finds `owen`.
  await search('Ow en!');
  // Exactly two alerts: one for the lost network and one for the unknown name. The third search
  // found someone.
  expect(alerted()).toEqual(['The search did not work', expect.stringMatching(/^Nobody found with username nobody\./)]);
  await press('Owen Pryce, owen');
  await rest();
  expect(button('Send friend request')).toBeTruthy();
});

describe('shared cards', () => {
  // One word serves as id, slug, owner and name. `more` comes last, so it can override any of
  // them.
  const card = (id: string, more = {}) => ({
    id,
    slug: id,
    userId: id,
    name: id,
    image: { uri: `${id}.png` },
    createdTime: now(),
    ...more,
  });
  async function openFeed(route: RouteName, params?: object) {
    answerWith({});
    signIn();
    await advanceTime(0);
    // The cards are put into the store directly, since the answers of this back end contain none.
    StatActions.receivePublicFeedItems({
      items: [card('Bo', { likes: 41 }), card('Cy', { sample: true }), card('Me', { self: true })],
    });
    await openApp([route, params]);
    await advanceTime(500);
  }
  // Finds a number from 40 to 49, which covers 41 likes and the 42 after one more.
  const heartOfBo = () => screen.getByText(/^4\d$/).props.children;

  test('a like shows at once and re-renders one card; a quick unlike follows it; a refused one is reverted', async () => {
    await openFeed('CardFeed');
    const sent = answerWith({});
    // Counts the rendered cards by the calls for their timestamps. The single call below means
    // that the other cards were left alone.
    const drawn = jest.spyOn(TextUtils, 'measureTimestamp');
    fireEvent.press(screen.getByText('41'));
    expect([heartOfBo(), drawn.mock.calls.length]).toEqual([42, 1]);
    // No time has passed since the like, so its request is still running. The expectation on
    // `sent` checks that the unlike goes out after it and not in its place.
    tap('Unlike');
    expect(heartOfBo()).toBe(41);
    await advanceTime(0);
    expect(sent.map(({ path }) => path)).toEqual([
      'data/user/create/feeditem/like/',
      'data/user/delete/feeditem/like/',
    ]);

    // Now the back end refuses the like, so the count has to fall back from 42 to 41.
    answerWith({ 'data/user/create/feeditem/like/': refusedResponse() });
    fireEvent.press(screen.getByText('41'));
    await advanceTime(0);
    expect(heartOfBo()).toBe(41);
  });

  // The limits are exclusive: 899 ms still likes a card in the feed and 900 ms does not, and on
  // the card's own screen the limit is 240 ms. The third row is a sample card, which can't be
  // liked even with two quick taps.
  test.each<[RouteName, string, number, boolean]>([
    ['CardFeed', 'Card by Bo', 899, true],
    ['CardFeed', 'Card by Bo', 900, false],
    ['CardFeed', 'Card by Cy', 100, false],
    ['FeedItem', 'The card', 239, true],
    ['FeedItem', 'The card', 240, false],
  ])('on %s two taps on "%s", %i ms apart, like it: %s', async (route, image, gap, liked) => {
    await openFeed(route, { feedItemId: 'Bo' });
    await press(image);
    await advanceTime(gap);
    await press(image);
    expect(Boolean(button('Unlike'))).toBe(liked);
  });

  test('a card whose delete is refused comes back', async () => {
    await openFeed('CardFeed');
    // The refusal takes a second, which leaves time to see the card disappear first.
    answerWith({
      'data/user/delete/feeditem/': () => new Promise((resolve) => setTimeout(() => resolve(refusedResponse()), 1000)),
    });
    await press('Delete');
    await advanceTime(256);
    expect(button('Delete')).toBeUndefined();
    // At 1256 ms in all, the refusal has arrived.
    await advanceTime(1000);
    expect(button('Delete')).toBeTruthy();
  });

  test('a comment stays in its field until it is stored', async () => {
    await openFeed('FeedItem', { feedItemId: 'Bo' });
    fireEvent.changeText(screen.getByLabelText('Add a comment'), 'Nice ');
    // The answer is still the empty one from `openFeed`, without a comment in it, so the app
    // reports an error and keeps the text.
    await press('Post Comment');
    expect(alerted()).toEqual(['Something went wrong']);

    const sent = answerWith({ 'data/user/create/feeditem/comment/': { feed_comment: { id: 'c', comment: 'Nice ' } } });
    // Two presses with no time between them must send the comment only once.
    tap('Post Comment');
    await press('Post Comment');
    expect(sent.map(({ body }) => body)).toMatchObject([{ feed_item_id: 'Bo', comment: 'Nice ' }]);
    screen.getByText('1 comment');
    expect(screen.getByLabelText('Add a comment').props.value).toBe('');

    fireEvent.changeText(screen.getByLabelText('Add a comment'), 'Where was that?');
    tap('Post Comment');
    // Typed while the first comment is being sent. When that one is stored, the field must not be
    // cleared, or the new text would be lost.
    fireEvent.changeText(screen.getByLabelText('Add a comment'), 'And when?');
    await advanceTime(0);
    expect(screen.getByLabelText('Add a comment').props.value).toBe('And when?');
  });
});

// The titles fit what is left a day later: 95 hours become 71, almost 3 days, 59 become 35, and 30
// become 6. With 20 hours the competition is over by then, so there is no reminder.
test.each([
  [95, '3 days left in competition'],
  [59, '1 days left in competition'],
  [30, 'A few hours left in competition'],
  [20, undefined],
])('with %i hours to go, tomorrow’s reminder says %s', (hours, title) => {
  // `reminderFor` takes seconds.
  expect(reminderFor(hours * 3600)?.title).toBe(title);
});

test.each([
  [4, true],
  [6, false],
])('%i hours after the end, a friend five hours further west can still win: %s', (hours, undecided) => {
  const endTime = now().subtract(hours, 'hours');
  UserActions.receiveCompetitionInfo({ challenge: { id: 'theirs', endTime, scoreA: 9, scoreB: 5 } });
  // West of UTC by five hours, a day ends five hours later. So after 4 hours that friend can still
  // add steps, and after 6 hours the result stands. The time zone is a number in one user and a
  // string in the other, and both forms have to work.
  const [east, west] = [
    { id: 'east', timezone: 0 },
    { id: 'west', timezone: '-5' },
  ];
  expect(buildChallengeState(east, west, 'theirs')).toMatchObject({ inProgress: false, undecided });
});

// With 170 points, the first three tiers (5, 95 and 120) are full, and the fourth is at (170 -
// 120) / (220 - 120) = 0.5.
test.each([
  [0, [0, 0, 0, 0]],
  [50, [1, 0.5, 0, 0]],
  [170, [1, 1, 1, 0.5]],
])('%i points fill the tiers in turn', (points, filled) => {
  expect(filled.map((_, place) => progressForTier(place, points))).toEqual(filled);
});
