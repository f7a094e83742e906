import { useState } from 'react';
import { ApiClient } from '@/core/api';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { type AuthReply, acceptToken, reportFailure } from '../authReply';
import { CANNOT_CONNECT, invalidLoginAlert } from '../messages';

const RESET_ATTEMPTS = 3;
const SHORTEST_NAME = 5;

/** The two things that a member can ask the back end for: to be let in, and a new password. */
export function useLogin(onSignedIn: () => void) {
  const [busy, setBusy] = useState(false);
  const [tries, setTries] = useState(0);
  const [passwordReset, setPasswordReset] = useState(false);

  function loginUser(answer: Partial<AuthReply>) {
    const { token, user } = answer;
    if (isIos && user) DefaultsStorage.storeNSUserDefaultValue(user.facebookId, 'facebook_id', () => {});
    if (!token || !user) return invalidLoginAlert();
    acceptToken({ token, user });
    UserActions.receiveViewer(user);
    onSignedIn();
  }

  function submit(email: string, password: string) {
    if (!email || !password) return alert('', 'Please fill out the form with your login details.');
    if (busy) return;
    setBusy(true);
    ApiClient.postJson<AuthReply>('user/verify/', null, { email, password })
      .then(loginUser, (error) => {
        alert(CANNOT_CONNECT);
        reportFailure(error);
      })
      .finally(() => setBusy(false));
  }

  async function forgot(email: string) {
    if (!email) return alert('You must enter your email first!');
    if (email.length < SHORTEST_NAME || busy) return;
    if (tries >= RESET_ATTEMPTS)
      return alert('You have passed the allowed reset attempts', 'Please contact Quorvel for assistance');
    setBusy(true);
    const answer = await ApiClient.getJson<{ taken: boolean }>('account/username/check', { email });
    setBusy(false);
    // Without a network there is no answer at all, and no link could be sent either.
    if (Object.keys(answer).length === 0) return alert(CANNOT_CONNECT);
    setTries(tries + 1);
    if (answer.taken === false) return alert('Email does not exist!', `${email} is not a Quorvel account`);
    UserActionCreators.resetPassword(email, () => {
      setPasswordReset(true);
      alert('Your new login link has been sent', `Check your email at ${email} for details!`);
    });
  }

  return { busy, passwordReset, submit, forgot };
}
