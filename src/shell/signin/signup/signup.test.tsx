/*
 * Tests the sign-up screen as a person uses it: they type into labelled fields, press buttons, and
 * check the alerts, the requests and the signed-in user. `open` renders the screen against
 * prepared answers and returns a way to look up the requests by path. Time matters throughout,
 * since the address is checked only after a pause in typing, so the tests wait before they look.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { type Answers, answerWith, offline, refusedResponse } from '@/testing/backend';
import { press, signOutAfterEach, wait } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import SignupScreen from './SignupScreen';
import { generateUsername } from './signupForm';

// Jest moves this call above the imports, so the screen gets the mock as well.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
/**
 * Joins title and text, so that a test can match words in either.
 */
const lastAlert = () => jest.mocked(alert).mock.lastCall?.join(' | ');

const CHECK = 'account/username/check/';
const ADDRESS = 'Your email address';
const filled = {
  'First name': 'Ann',
  'Last name': 'Lee',
  'Choose a password': 'ten green bottles',
  'Repeat password': 'ten green bottles',
};

signOutAfterEach();

/**
 * `params` are the values that the screen is opened with, such as an address from an earlier
 * screen. `requests` goes on filling while the screen works, so `asked` has to be called after the
 * step that should send something.
 */
function open(answers: Answers, params = {}) {
  const requests = answerWith(answers);
  const props = screenProps();
  render(<SignupScreen {...props} {...params} />);
  return { ...props, requests, asked: (path: string) => requests.filter((request) => request.path === path) };
}
const type = (texts: Record<string, string>) => {
  for (const [label, text] of Object.entries(texts)) fireEvent.changeText(screen.getByLabelText(label), text);
};

test('an email address is checked while it is typed, and only once', async () => {
  const { asked, navigation } = open({ [CHECK]: ({ query }) => ({ taken: query.email === 'bob@example.com' }) });
  type({ [ADDRESS]: 'bob@exämple' });
  // The ä is dropped while typing, and the rest stays.
  expect(screen.getByDisplayValue('bob@exmple')).toBeTruthy();
  type({ [ADDRESS]: 'bob@example.com' });
  // The pause before a check is 220, counted from the last change. At 219 nothing may have been
  // sent, not even for the first, incomplete address; the next tick sends the request.
  await wait(219);
  expect(asked(CHECK)).toHaveLength(0);
  await wait(1);
  await press('Log In');
  expect(navigation.navigate).toHaveBeenCalledWith('LoginEmail', { email: 'bob@example.com' });
  type({ [ADDRESS]: 'ann@example.com' });
  await wait(220);
  expect(screen.queryByText(/already been used/)).toBeNull();
  type({ [ADDRESS]: 'bob@example.com' });
  await wait(220);
  expect(screen.getByText(/already been used/)).toBeTruthy();
  // Three pauses but two requests: the second visit to bob's address is answered from memory.
  expect(asked(CHECK)).toHaveLength(2);
});

test('an email address is free again after its account was deleted', async () => {
  // The same address is opened twice with opposite answers. The second screen has to ask again, or
  // the first verdict would still be shown.
  for (const taken of [true, false]) {
    open({ [CHECK]: { taken } }, { email: 'dan@example.com' });
    await wait(220);
    expect(screen.queryAllByText(/already been used/)).toHaveLength(taken ? 1 : 0);
    screen.unmount();
  }
});

test('without a network no email address counts as taken, and it is checked again later', async () => {
  const { asked } = open({ [CHECK]: offline }, { email: 'cat@example.com' });
  await wait(220);
  expect(screen.queryByText(/already been used/)).toBeNull();
  // Submitting starts another check of the address before the form is validated. That is why a
  // second request goes out although the missing name stops the sign-up.
  await press('Sign up for Quorvel');
  expect(lastAlert()).toBe(' | Enter your name');
  await wait(220);
  expect(asked(CHECK)).toHaveLength(2);
});

// Each case spoils one entry of `filled`; the last one lacks just the final letter of the repeated
// password.
test.each([
  [{ 'First name': '' }, 'Enter your name'],
  [{ 'Choose a password': '' }, 'Choose a password'],
  [{ 'Repeat password': '' }, 'Confirm your password to make sure it is correct.'],
  [{ 'Repeat password': 'ten green bottle' }, "The two passwords entered don't match!"],
])('with %j the form is not sent', async (missing, message) => {
  const { asked } = open({ [CHECK]: { taken: false } }, { email: 'ann@example.com' });
  await wait(220);
  type({ ...filled, ...missing });
  await press('Sign up for Quorvel');
  expect(lastAlert()).toContain(message);
  expect(asked('user/create/')).toHaveLength(0);
});

test('a new member is signed in, and the answers from the tour are stored', async () => {
  const user = { id: '1', username: 'ann_lee_1' };
  // What earlier screens have collected. `devices` goes to both the newsletter and the user's
  // attributes, and `placesSelected: true` is sent as "yes".
  const tour = { email: 'ann@example.com', goal: 'bodyfat', devices: 'fitbit,garmin', placesSelected: true };
  const { asked } = open(
    { [CHECK]: { taken: false }, 'user/create/': { token: { id: 'token' }, user }, 'account/': { status: 'ok', user } },
    tour,
  );
  await wait(220);
  type(filled);
  // The form starts with "male", so only a different choice shows that the press reaches the
  // request.
  fireEvent.press(screen.getByRole('radio', { name: 'Female' }));
  await press('Sign up for Quorvel');
  expect(asked('user/create/')).toMatchObject([
    { body: { email: 'ann@example.com', name: 'Ann Lee', gender: 'female', timezone: expect.any(Number) } },
  ]);
  expect(asked('join-newsletter/')).toMatchObject([{ query: { email: 'ann@example.com', devices: tour.devices } }]);
  // `toMatchObject` ignores additional properties but not additional array items, so exactly these
  // three requests are expected, in this order. The header shows that the token from the new
  // account is already in use.
  expect(asked('data/user/create/attribute/')).toMatchObject([
    { body: { slug: 'devices', value: tour.devices }, headers: { 'X-Vantor-Token-Id': 'token' } },
    { body: { slug: 'x_goal', value: 'bodyfat' } },
    { body: { slug: 'places_interest', value: 'yes' } },
  ]);
  await wait(320);
  expect(UserStore.getViewer()?.id).toBe('1');
});

// In both cases no account comes back, so the form must reappear with every text still in it.
test.each([
  ['a refusal', refusedResponse('That password is too weak.'), /That password is too weak/],
  ['a lost connection', offline, /Unable to connect/],
])('%s shows the reason and keeps the form', async (_, answer, message) => {
  open({ [CHECK]: { taken: false }, 'user/create/': answer }, { email: 'ann@example.com' });
  await wait(220);
  type(filled);
  await press('Sign up for Quorvel');
  expect(lastAlert()).toMatch(message);
  for (const [label, text] of Object.entries(filled)) expect(screen.getByLabelText(label).props.value).toBe(text);
});

// The last column is the expected token. "Cancel" alone doesn't stop a late sign-in; the effect in
// `SignupScreen` does, as its cleanup runs when the form changes and also when the screen closes.
test.each([
  ['unchanged', () => {}, 'token'],
  ['with another address', () => type({ [ADDRESS]: 'una@example.com' }), null],
  ['with another name', () => type({ 'Last name': 'Li' }), null],
  ['closed', () => screen.unmount(), null],
])('after "Cancel", a late response signs in only if the form is unchanged: %s', async (_, change, token) => {
  // Keeps the promise's resolver, so that the test decides when the server answers. The promise
  // runs its callback at once, so `arrive` is already the resolver when the screen opens.
  let arrive = (_answer: object) => {};
  const late = new Promise<object>((resolve) => {
    arrive = resolve;
  });
  open({ [CHECK]: { taken: false }, 'user/create/': () => late });
  // The address is mistyped on purpose, and the second case corrects it.
  type({ ...filled, [ADDRESS]: 'una@exmaple.com' });
  await wait(220);
  await press('Sign up for Quorvel');
  await press('Cancel');
  // Has to happen before the answer arrives, as a change made later would find the person already
  // signed in.
  change();
  arrive({ token: { id: 'token' }, user: { id: '1', username: 'una' } });
  await wait(320);
  expect(UserStore.getAuthToken()).toBe(token);
});

test('the keyboard covers neither password field', async () => {
  open({});
  await wait(0);
  const { windowHeight } = getSizes();
  // Puts the second field at the very bottom of the window. In a window 800 high it ends at 752 +
  // 48 = 800, so the page scrolls by 800 - 400 = 400.
  const layout = { y: windowHeight - 48, height: 48 };
  // The layout must come before the focus, because focusing the first field passes on the end
  // measured so far.
  fireEvent(screen.getByLabelText('Repeat password'), 'layout', { nativeEvent: { layout } });
  fireEvent(screen.getByLabelText('Choose a password'), 'focus');
  const scrolled = jest.mocked(ScrollView.prototype.scrollTo).mock.lastCall?.[0];
  expect(scrolled).toEqual({ y: expect.any(Number), animated: true });
  // What is left is where the second field now ends, 400 in the example, and the limit is 440. The
  // margin above one half leaves room for small changes of the layout.
  expect(windowHeight - (scrolled as { y: number }).y).toBeLessThan(0.55 * windowHeight);
});

// Spaces become underscores in the first name and vanish from the last. The long pair is shortened
// to five letters and an initial, and names without usable letters fall back to "member". The
// number at the end varies, so only its length is checked.
test.each([
  ['Ann', 'Lee', /^ann_lee_\d{1,4}$/],
  ['Mary Ann', 'van Dyk', /^mary_ann_vandyk_\d{1,4}$/],
  ['Maximilianus', 'Longworth', /^maxim_l_\d{1,4}$/],
  ['李', '王', /^member_\d{1,5}$/],
])('%s %s gets a valid username', (first, last, username) => {
  expect(generateUsername(first, last)).toMatch(username);
});
