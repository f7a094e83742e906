import { act, render, screen } from '@testing-library/react-native';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { answerWith, offline, refused, settled, signIn } from '@/testing/backend';
import { press, sendToBackgroundFor, signOutAfterEach, wait } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import LoggedOutScreen from './LoggedOutScreen';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

const CANNOT_CONNECT = 'Unable to connect to Quorvel. Please check phone settings and try again.';

signOutAfterEach();

async function open() {
  const props = screenProps();
  render(<LoggedOutScreen {...props} />);
  await act(settled);
  return props;
}

test('the ways in, and home as soon as somebody has signed in above it', async () => {
  answerWith({ 'account/': refused() });
  const { navigation, resetToHome } = await open();
  await press('Get started on Quorvel');
  await press('Log in to continue');
  expect(navigation.navigate.mock.calls).toEqual([['Signup', { email: '' }], ['LoginEmail']]);
  expect(resetToHome).not.toHaveBeenCalled();
  await act(async () => signIn());
  expect(resetToHome).toHaveBeenCalledTimes(1);
});

test('a visitor who starts offline gets in once the back end answers', async () => {
  answerWith({ 'account/': offline });
  UserActions.receiveAuthToken(null);
  await open();
  await press('Reload');
  expect(alert).toHaveBeenCalledWith(CANNOT_CONNECT);
  jest.mocked(alert).mockClear();
  answerWith({ 'account/': refused() });
  await press('Reload');
  expect(screen.getByRole('button', { name: 'Get started on Quorvel' })).toBeTruthy();
  expect(alert).not.toHaveBeenCalled();
});

test('the ways in come by themselves once the phone lets the app through, and a later loss leaves them there', async () => {
  answerWith({ 'account/': offline });
  UserActions.receiveAuthToken(null);
  await open();
  expect(screen.getByText('Cannot connect to Quorvel')).toBeTruthy();
  await sendToBackgroundFor(0);
  answerWith({ 'account/': refused() });
  await wait(2000);
  answerWith({ 'account/': offline });
  await sendToBackgroundFor(0);
  await wait(2000);
  expect(screen.getByRole('button', { name: 'Get started on Quorvel' })).toBeTruthy();
  expect(alert).not.toHaveBeenCalled();
});

test('a member offline is told so, counts as a guest after five seconds, and comes home with the network', async () => {
  answerWith({ 'account/': offline });
  UserActions.receiveAuthToken('token');
  const { resetToHome } = await open();
  expect(screen.getByRole('button', { name: 'Continue to your account' })).toBeTruthy();
  await act(async () => jest.advanceTimersByTime(5000));
  await press('Reload');
  expect(alert).toHaveBeenCalledWith(CANNOT_CONNECT);
  answerWith({ 'account/': { status: 'ok', user: { id: '1', username: 'ann' } } });
  await press('Continue to your account');
  expect(resetToHome).toHaveBeenCalledTimes(1);
});
