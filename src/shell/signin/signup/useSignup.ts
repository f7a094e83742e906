/*
 * Runs the sign-up from a filled-in form to a signed-in viewer. `submit` checks the form and sends
 * the request, `createAccount` judges the reply, and `welcome` stores what came back and hands the
 * user to the store after a short delay. The attempt number ties these steps together: it is the
 * key of the running request and marks which attempt succeeded.
 */
import { useState } from 'react';
import { ApiClient, type Failure, type Outcome, withFailureAlert } from '@/core/api';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { isIos, os } from '@/platform/os';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import type { RouteParams } from '@/shared/navigation';
import { type AuthReply, acceptToken, sendAuthRequest } from '../authReply';
import { findFormError, type SignupForm, signupRequestBody } from './signupForm';

/** The answers from the product tour, if the user comes from there. */
export type TourAnswers = Pick<RouteParams['Signup'], 'devices' | 'goal' | 'workouts' | 'placesSelected'>;

const FAILED = 'Something went wrong trying to create the account';
const ADVICE =
  'Please make sure all the information is correctly filled out, that the email is valid and not used before and passwords match. If you still have problems, try signing up on the website or contact Quorvel.';

function keepTourAnswers(userId: string, { devices, goal, workouts, placesSelected }: TourAnswers): void {
  // Unanswered questions are skipped, so no empty attribute is written.
  const keep = (slug: string, title: string, value: string | undefined) => {
    if (value) UserActionCreators.setAttribute(userId, slug, title, value);
  };
  keep('devices', 'Devices', devices);
  keep('x_goal', 'What is your goal?', goal);
  keep('workouts', 'What kind of exercise do you do?', workouts);
  // Only a yes is recorded. Without selected places no attribute is written, not even a "no".
  keep('places_interest', 'Do you want to track places?', placesSelected ? 'yes' : undefined);
}

/**
 * A refusal that comes with a message is shown as it is. Any other failure gets the general title,
 * and the advice follows whatever message there is.
 */
function explain({ reason, message }: Failure): void {
  if (reason === 'refused' && message) alert('', message);
  else alert(FAILED, message ? `${message}\n\n${ADVICE}` : ADVICE);
}

/**
 * Creates the account and signs the new member in. The logged-out screen opens the home screen as soon as the store has the
 * viewer.
 */
export function useSignup(tour: TourAnswers) {
  const write = useWriteRequest();
  // A request that was sent can't be aborted. Cancelling only increases this number, so that the form no longer counts as
  // submitting, and can be submitted again.
  const [attempt, setAttempt] = useState(0);
  // Holds the number of the attempt that succeeded, and not a boolean, because a cancelled request
  // can still succeed. If attempt 0 is cancelled and then succeeds while `attempt` is 1,
  // `completed` becomes true and blocks a second account, but `submitting` stays false.
  const [successful, setSuccessful] = useState<number>();
  const completed = successful !== undefined;
  // After a success, the progress view stays until the home screen opens.
  const submitting = write.isBusy(String(attempt)) || successful === attempt;
  const timers = useTimers();

  function welcome(reply: AuthReply, { email, firstName, lastName }: SignupForm) {
    const { user } = reply;
    // `attempt` is the value from the render in which the form was submitted, so a later cancel
    // doesn't change it here.
    setSuccessful(attempt);
    DefaultsStorage.storeNSUserDefaultValue(user.facebookId, 'facebook_id', (error) => {
      if (error) console.log('Error storing the Facebook id', error);
    });
    acceptToken(reply);
    const { devices, workouts, goal } = tour;
    const name = `${firstName} ${lastName}`;
    const newsletter = { email, name, account: true, platform: os, devices, workouts, goal };
    // The result is not awaited, so the sign-up goes on without knowing whether the newsletter
    // request worked.
    ApiClient.getJsonFromWebsite('join-newsletter', newsletter, 0, true);
    if (user.id) keepTourAnswers(user.id, tour);
    // The viewer comes last because its arrival opens the home screen. By then the token has been
    // accepted and the tour answers have been handed over.
    timers.after(320, () => UserActions.receiveViewer(user));
  }

  async function createAccount(form: SignupForm): Promise<Outcome> {
    if (isIos) analytics.logEvent('sign_up');
    const asked = await sendAuthRequest('user/create', signupRequestBody(form));
    if (!asked.ok) return asked;
    const { token, user, error } = asked.value;
    // An error counts as a refusal even if a token came with it. If token or user is missing
    // without an error, the message is undefined and `explain` falls back to the general alert.
    if (!token || !user || error) return { ok: false, reason: 'refused', message: error };
    welcome({ token, user }, form);
    return { ok: true, value: undefined };
  }

  function submit(form: SignupForm) {
    if (submitting || completed) return;
    const fault = findFormError(form);
    if (fault) return alert('', fault);
    // The key is the attempt number. After a cancel the form asks about a new key, for which no
    // request is running.
    write.run(() => withFailureAlert(createAccount(form), explain), { key: String(attempt) });
  }

  return { submitting, completed, submit, cancel: () => setAttempt(attempt + 1) };
}
