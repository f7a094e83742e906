import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { UserActions } from '@/core/user/UserActions';
import { appState } from '@/platform/appState';
import { answerWith, settled, signIn } from '@/testing/backend';
import { screenProps } from '@/testing/screenProps';
import StartScreen from './StartScreen';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(appState, 'isActive').mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

// The store is unsure about the person only until it has heard of one, or of none: the order of these tests matters.
test('a phone that has started the app by itself leaves it to the person to wait', async () => {
  jest.spyOn(appState, 'isActive').mockReturnValue(false);
  const props = screenProps();
  render(<StartScreen {...props} />);
  await wait(4000);
  expect(props.resetToLoggedOut).not.toHaveBeenCalled();
});

test('it waits four seconds for an answer, and for the person where there is no network', async () => {
  const requests = answerWith({ 'account/': () => new Promise(() => undefined) });
  const slow = screenProps();
  render(<StartScreen {...slow} />);
  await wait(3999);
  expect(slow.resetToLoggedOut).not.toHaveBeenCalled();
  await wait(1);
  expect(slow.resetToLoggedOut).toHaveBeenCalledTimes(1);
  screen.unmount();

  const offline = screenProps();
  UserActions.receiveOffline(undefined);
  render(<StartScreen {...offline} />);
  await wait(10_000);
  expect(offline.resetToLoggedOut).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Welcome back!' }));
  await act(settled);
  expect(requests).toMatchObject([{ path: 'account/' }]);
});

test('nobody is signed in: the ways in open at once', async () => {
  const props = screenProps();
  render(<StartScreen {...props} />);
  await act(async () => UserActions.receiveViewer(false));
  expect(props.resetToLoggedOut).toHaveBeenCalledTimes(1);
});

test.each([
  ['Home', true],
  ['Backgrounded', false],
] as const)('somebody who is signed in goes to %s when the app is in front: %s', (route, inFront) => {
  jest.spyOn(appState, 'isActive').mockReturnValue(inFront);
  answerWith({});
  signIn();
  const props = screenProps();
  render(<StartScreen {...props} />);
  expect(props[`resetTo${route}`]).toHaveBeenCalledTimes(1);
});
