/*
 * Tests where the start screen leads, and when, with fake timers and a mocked app state. Each test
 * renders the screen with its own props and checks which reset function was called. The account
 * changes through the backend, the user actions or `signIn`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { UserActions } from '@/core/user/UserActions';
import { appState } from '@/platform/appState';
import { answerWith, settled, signIn } from '@/testing/backend';
import { screenProps } from '@/testing/screenProps';
import StartScreen from './StartScreen';

beforeEach(() => {
  jest.useFakeTimers();
  // Set again before each test, because some tests switch the app to the background.
  jest.spyOn(appState, 'isActive').mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

/**
 * The async callback lets promises and state updates that follow from the timers finish inside
 * `act`.
 */
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

// These tests share one store. The first two need it as it is before the app knows whether anybody is signed in, and the
// later ones end that state. So the order of the tests matters.
test('the start screen stays if the system has launched the app in the background', async () => {
  jest.spyOn(appState, 'isActive').mockReturnValue(false);
  const props = screenProps();
  render(<StartScreen {...props} />);
  await wait(4000);
  expect(props.resetToLoggedOut).not.toHaveBeenCalled();
});

test('waits four seconds for the account, and offline until the user retries', async () => {
  // A promise that never settles: the account request goes out, but no answer arrives.
  const requests = answerWith({ 'account/': () => new Promise(() => undefined) });
  const slow = screenProps();
  render(<StartScreen {...slow} />);
  // One millisecond short of the timeout of 4000, so this and the next step pin the exact limit.
  await wait(3999);
  expect(slow.resetToLoggedOut).not.toHaveBeenCalled();
  await wait(1);
  expect(slow.resetToLoggedOut).toHaveBeenCalledTimes(1);
  screen.unmount();

  const offline = screenProps();
  UserActions.receiveOffline(undefined);
  render(<StartScreen {...offline} />);
  // Well past the timeout, to show that being offline keeps the screen open and doesn't just delay
  // it.
  await wait(10_000);
  expect(offline.resetToLoggedOut).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Welcome back!' }));
  await act(settled);
  // The array must match in length too, so the retry is the only request in this test.
  expect(requests).toMatchObject([{ path: 'account/' }]);
});

test('the logged-out screen opens at once if nobody is signed in', async () => {
  const props = screenProps();
  render(<StartScreen {...props} />);
  // `false` means that the account was fetched and nobody is signed in, unlike a viewer that has
  // not arrived yet.
  await act(async () => UserActions.receiveViewer(false));
  expect(props.resetToLoggedOut).toHaveBeenCalledTimes(1);
});

test.each([
  ['Home', true],
  ['Backgrounded', false],
] as const)('a signed-in user goes to %s if the app is active: %s', (route, inFront) => {
  jest.spyOn(appState, 'isActive').mockReturnValue(inFront);
  answerWith({});
  signIn();
  const props = screenProps();
  render(<StartScreen {...props} />);
  // Both effects of the screen find the destination on mounting, so a single call also proves that
  // it leaves only once.
  expect(props[`resetTo${route}`]).toHaveBeenCalledTimes(1);
});
