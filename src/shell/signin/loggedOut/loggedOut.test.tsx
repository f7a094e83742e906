/*
 * Runs the logged-out screen against a simulated back end, from the first account request to the
 * buttons a person sees. Each test sets the answer to 'account/' before it opens the screen, and
 * three of them change it later to let the network come and go. Navigation, resetToHome and alert
 * are mocks, so the tests can read where the app would go while the screen stays in place.
 */
import { act, render, screen } from '@testing-library/react-native';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { answerWith, offline, refusedResponse, settled, signIn } from '@/testing/backend';
import { press, sendToBackgroundFor, signOutAfterEach, wait } from '@/testing/person';
import { screenProps } from '@/testing/screenProps';
import LoggedOutScreen from './LoggedOutScreen';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

const CANNOT_CONNECT = 'Unable to connect to Quorvel. Please check phone settings and try again.';

signOutAfterEach();

/**
 * Renders the screen and lets pending work settle before it hands over the props, whose mocks the
 * tests inspect.
 */
async function open() {
  const props = screenProps();
  render(<LoggedOutScreen {...props} />);
  await act(settled);
  return props;
}

test('the logged-out screen leads to sign-up and login, and home after a sign-in on top of it', async () => {
  answerWith({ 'account/': refusedResponse() });
  const { navigation, resetToHome } = await open();
  await press('Get started on Quorvel');
  await press('Log in to continue');
  expect(navigation.navigate.mock.calls).toEqual([['Signup', { email: '' }], ['LoginEmail']]);
  expect(resetToHome).not.toHaveBeenCalled();
  // Signs in without the screen's own buttons, as a screen on top of it would. Until then the
  // refused account answer must not have led home.
  await act(async () => signIn());
  expect(resetToHome).toHaveBeenCalledTimes(1);
});

test('a guest who starts offline sees the sign-in buttons once the back end responds', async () => {
  answerWith({ 'account/': offline });
  UserActions.receiveAuthToken(null);
  await open();
  await press('Reload');
  expect(alert).toHaveBeenCalledWith(CANNOT_CONNECT);
  // Drops the alert of the failed attempt, so that the last check covers only the successful one.
  jest.mocked(alert).mockClear();
  answerWith({ 'account/': refusedResponse() });
  await press('Reload');
  expect(screen.getByRole('button', { name: 'Get started on Quorvel' })).toBeTruthy();
  expect(alert).not.toHaveBeenCalled();
});

test('the sign-in buttons appear as soon as iOS allows network access, and stay if the network is lost again', async () => {
  answerWith({ 'account/': offline });
  UserActions.receiveAuthToken(null);
  await open();
  expect(screen.getByText('Cannot connect to Quorvel')).toBeTruthy();
  // Leaves the app and returns at once. The screen then has to try again by itself within two
  // seconds, since nobody presses Reload here.
  await sendToBackgroundFor(0);
  answerWith({ 'account/': refusedResponse() });
  await wait(2000);
  // Once the back end has responded, a later failed check must not take the buttons away.
  answerWith({ 'account/': offline });
  await sendToBackgroundFor(0);
  await wait(2000);
  expect(screen.getByRole('button', { name: 'Get started on Quorvel' })).toBeTruthy();
  expect(alert).not.toHaveBeenCalled();
});

test('an offline member sees a button to continue, is treated as a guest after five seconds, and can still get home', async () => {
  answerWith({ 'account/': offline });
  UserActions.receiveAuthToken('token');
  const { resetToHome } = await open();
  expect(screen.getByRole('button', { name: 'Continue to your account' })).toBeTruthy();
  // The token alone makes this person a member. After the five seconds the Reload button must be
  // there as well, beside the one to continue.
  await act(async () => jest.advanceTimersByTime(5000));
  await press('Reload');
  expect(alert).toHaveBeenCalledWith(CANNOT_CONNECT);
  answerWith({ 'account/': { status: 'ok', user: { id: '1', username: 'ann' } } });
  await press('Continue to your account');
  expect(resetToHome).toHaveBeenCalledTimes(1);
});
