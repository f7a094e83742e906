/*
 * Does the work behind the login form: it sends a login or asks for a reset link, and turns each
 * result into an Outcome for write.run. A successful login hands over the token and the viewer
 * before onSignedIn is called; a successful reset sets passwordReset instead.
 */
import { useState } from 'react';
import { ApiClient, type Outcome, withFailureAlert } from '@/core/api';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { acceptToken, sendAuthRequest } from '../authReply';
import { CANNOT_CONNECT, invalidLoginAlert } from '../messages';

/**
 * Compared with the number of checks that were answered, whether the address was found or not; a
 * lost connection uses up none. The count lives in the form's state, so a newly opened form starts
 * at zero.
 */
const RESET_ATTEMPTS = 3;
const SHORTEST_NAME = 5;

const REFUSED: Outcome = { ok: false, reason: 'refused' };
const LOST: Outcome = { ok: false, reason: 'lost' };

async function loginUser(email: string, password: string): Promise<Outcome> {
  const asked = await sendAuthRequest('user/verify/', { email, password });
  if (!asked.ok) return withFailureAlert(asked, () => alert(CANNOT_CONNECT));
  const { token, user } = asked.value;
  if (isIos && user) DefaultsStorage.storeNSUserDefaultValue(user.facebookId, 'facebook_id', () => {});
  // A reply that lacks the token or the user counts as a refused login, and returns before any
  // token is accepted.
  if (!token || !user) return withFailureAlert(REFUSED, invalidLoginAlert);
  acceptToken({ token, user });
  UserActions.receiveViewer(user);
  return { ok: true, value: undefined };
}

/** Signs a member in, or sends the link to reset a forgotten password. */
export function useLogin(onSignedIn: () => void) {
  const write = useWriteRequest();
  const [tries, setTries] = useState(0);
  const [passwordReset, setPasswordReset] = useState(false);

  function submit(email: string, password: string) {
    if (!email || !password) return alert('', 'Please fill out the form with your login details.');
    write.run(() => loginUser(email, password), { onStored: onSignedIn });
  }

  async function sendLoginLink(email: string): Promise<Outcome> {
    const answer = await ApiClient.getJson<{ taken: boolean }>('account/username/check', { email });
    // Without a network the response is empty, and the link could not be sent either.
    if (Object.keys(answer).length === 0) return withFailureAlert(LOST, () => alert(CANNOT_CONNECT));
    setTries(tries + 1);
    // Only an explicit false stops here. An answer without taken goes on to the reset request.
    if (answer.taken === false)
      return withFailureAlert(REFUSED, () => alert('Email does not exist!', `${email} is not a Quorvel account`));
    return UserActionCreators.resetPassword(email);
  }

  function forgot(email: string) {
    if (!email) return alert('You must enter your email first!');
    // One to four characters are ignored without a message, and so is a press while a request is
    // running.
    if (email.length < SHORTEST_NAME || write.busy) return;
    if (tries >= RESET_ATTEMPTS)
      return alert('You have passed the allowed reset attempts', 'Please contact Quorvel for assistance');
    // This title goes with a refused reset, as in 'Error restoring password | Not now'. The
    // failures wrapped in withFailureAlert above bring their own message.
    write.run(() => sendLoginLink(email), {
      alert: 'Error restoring password',
      onStored() {
        setPasswordReset(true);
        alert('Your new login link has been sent', `Check your email at ${email} for details!`);
      },
    });
  }

  return { busy: write.busy, passwordReset, submit, forgot };
}
