/*
 * Tests the login form from typing to the stored login, with a simulated back end that answers by
 * path. The requests list shows what the form sent, and the mocked alert shows what it told the
 * person. The tests of late responses hold an answer back with a promise and resolve it later, to
 * show that a closed form no longer acts on it. The signed-in user and the recorded alerts outlast
 * a single test, so both are cleared between tests.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Credentials } from '@/core/user/Credentials';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { type Answers, answerWith, offline, refusedResponse, type SentRequest, settled } from '@/testing/backend';
import { press } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import LoginEmailScreen from './LoginEmailScreen';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
/**
 * Joins the title and the text of each alert, so an alert with an empty title begins with ' | '.
 */
const alerts = () => jest.mocked(alert).mock.calls.map((texts) => texts.join(' | '));

const user = { id: '1', username: 'ann' };
/**
 * The back end's spelling is facebook_id, while useLogin reads facebookId, so the first test also
 * depends on the conversion between them.
 */
const reply = { token: { id: 'token' }, user: { ...user, facebook_id: '77' } };

beforeEach(() => jest.mocked(alert).mockClear());
// Logging out changes state that a mounted form watches, so it runs inside act.
afterEach(() => act(async () => Credentials.logout()));

/**
 * The props are spread into the result, so a test can check resetToBeginning together with the
 * requests.
 */
function open(answers: Answers, email?: string) {
  const requests = answerWith(answers);
  const props = screenProps();
  render(<LoginEmailScreen {...props} email={email} />);
  return { ...props, requests };
}
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

test('a member can sign in with a username, and stays signed in', async () => {
  const { requests, resetToBeginning } = open({ 'user/verify/': reply, 'account/': { status: 'ok', user } });
  // An empty form is stopped before any request. The alert from this press is the only one
  // expected at the end of the test.
  await press('Log In');
  expect(requests).toEqual([]);
  type('Username or email', 'ann');
  type('Password', 'secret');
  await press('Log In');
  expect(requests[0]).toMatchObject({ path: 'user/verify/', body: { email: 'ann', password: 'secret' } });
  expect(UserStore.getViewer()?.username).toBe('ann');
  // Once, although both the account change and the successful request lead to a redirect.
  expect(resetToBeginning).toHaveBeenCalledTimes(1);
  // Reads both values back from storage, whose callback gets the value as its second argument.
  // useLogin stores the Facebook id only on iOS, so the test needs isIos to be true.
  const kept = await Promise.all(
    (['AUTH_TOKEN', 'facebook_id'] as const).map(
      (key) => new Promise((resolve) => DefaultsStorage.getValueForKey(key, (_, value) => resolve(value))),
    ),
  );
  expect(kept).toEqual(['token', '77']);
  expect(alerts()).toEqual([' | Please fill out the form with your login details.']);
});

// Each row gives a name, the back end's answer and the start of the expected message.
test.each([
  ['a wrong password', refusedResponse('No'), /^Incorrect username or password/],
  ['a lost connection', offline, /^Unable to connect/],
])('%s shows a message, keeps the form and allows another attempt', async (_, answer, message) => {
  const { requests, resetToBeginning } = open({ 'user/verify/': answer }, 'ann@example.com');
  type('Password', 'secret');
  await press('Log In');
  // The second press gets through only if the form is no longer busy after the first failure.
  await press('Log In');
  expect(requests.map(({ path }) => path)).toEqual(['user/verify/', 'user/verify/']);
  expect(alerts()).toEqual([expect.stringMatching(message), expect.stringMatching(message)]);
  expect(screen.getByDisplayValue('ann@example.com')).toBeTruthy();
  expect(screen.getByDisplayValue('secret')).toBeTruthy();
  expect(resetToBeginning).not.toHaveBeenCalled();
});

// Three answers for Ann in two orders of arrival make six cases. In each of them Bob must end up
// signed in, and Ann's refusal or lost connection must stay silent.
test.each(
  [reply, refusedResponse('No'), offline].flatMap((answer) => [
    { answer, order: ['ann', 'bob'] },
    { answer, order: ['bob', 'ann'] },
  ]),
)(
  'of two attempts to sign in only the latest counts: responses in the order $order, with $answer for ann, the first',
  async ({ answer, order }) => {
    const arrive: Record<string, (answer: object) => void> = {};
    // Leaves the request open and files its resolve function under the email that was sent, so the
    // test can answer the two in the order it wants.
    const wait = ({ body }: SentRequest) =>
      new Promise<object>((resolve) => {
        arrive[(body as { email: string }).email] = resolve;
      });
    for (const name of ['ann', 'bob']) {
      open({ 'user/verify/': wait }, name);
      type('Password', 'secret');
      await press('Log In');
      // Closing Ann's form cancels her attempt, while Bob's form stays open to receive his answer.
      if (name === 'ann') screen.unmount();
    }
    const answers: Record<string, object> = {
      ann: answer,
      bob: { token: { id: 'token of Bob' }, user: { id: '2', username: 'bob' } },
    };
    // Settling after each answer lets its effects finish before the next one arrives.
    for (const name of order) {
      arrive[name]?.(answers[name] ?? {});
      await act(settled);
    }
    expect([UserStore.getAuthToken(), UserStore.getViewer()?.username]).toEqual(['token of Bob', 'bob']);
    expect(alerts()).toEqual([]);
  },
);

test.each([reply, refusedResponse('No')])(
  'after going back, the late response %j neither signs in nor shows a message',
  async (answer) => {
    // A promise runs its executor at once, so arrive already has its real function by the time the
    // form opens.
    let arrive = () => {};
    const late = new Promise<object>((resolve) => {
      arrive = () => resolve(answer);
    });
    open({ 'user/verify/': () => late }, 'ann');
    type('Password', 'secret');
    await press('Log In');
    // Closes the form while the request is still waiting; only then does the answer come.
    screen.unmount();
    arrive();
    await act(settled);
    expect(UserStore.getAuthToken()).toBeNull();
    expect(alerts()).toEqual([]);
  },
);

describe('a forgotten password', () => {
  const CHECK = 'account/username/check/';
  const RESET = 'user/forgot/password/';

  test('sends a link, and the form asks for the new password', async () => {
    const { requests } = open({ [CHECK]: { taken: true } }, 'ann@example.com');
    await press('Forgot password?');
    // The order matters: the address is checked first, and the link is requested only after the
    // check has found it.
    expect(requests.map(({ path }) => path)).toEqual([CHECK, RESET]);
    expect(alerts()).toEqual(['Your new login link has been sent | Check your email at ann@example.com for details!']);
    expect(screen.getByPlaceholderText('Your latest password')).toBeTruthy();
    expect(screen.getByRole('button', { name: 'Log In with new password' })).toBeTruthy();
    expect(screen.queryByText('Forgot password?')).toBeNull();
  });

  // Each row holds a name, the email, the answers, the expected paths and the expected alerts.
  // Four letters are below the minimum of five, so that press neither sends nor says anything.
  test.each<[string, string, Answers, string[], string[]]>([
    ['no address', '', {}, [], ['You must enter your email first!']],
    ['four letters', 'anna', {}, [], []],
    [
      'no connection',
      'ann@example.com',
      { [CHECK]: offline },
      [CHECK],
      ['Unable to connect to Quorvel. Please check phone settings and try again.'],
    ],
    [
      'a refused reset',
      'ann@example.com',
      { [CHECK]: { taken: true }, [RESET]: refusedResponse('Not now') },
      [CHECK, RESET],
      ['Error restoring password | Not now'],
    ],
  ])('with %s, the app does not claim to have sent a link', async (_, email, answers, asked, said) => {
    const { requests } = open(answers, email);
    await press('Forgot password?');
    expect(requests.map(({ path }) => path)).toEqual(asked);
    expect(alerts()).toEqual(said);
    expect(screen.getByText('Forgot password?')).toBeTruthy();
  });

  test('after three unknown addresses, no more are checked', async () => {
    const { requests } = open({ [CHECK]: { taken: false } }, 'bob@example.com');
    // The fourth press stops before a request, which gives three requests but four alerts.
    // slice(2) below keeps the last two: the third unknown address and the limit.
    for (let i = 0; i < 4; i++) await press('Forgot password?');
    expect(requests).toHaveLength(3);
    expect(alerts().slice(2)).toEqual([
      'Email does not exist! | bob@example.com is not a Quorvel account',
      'You have passed the allowed reset attempts | Please contact Quorvel for assistance',
    ]);
  });
});
