import { useState } from 'react';
import { type Answer, ApiClient } from '@/core/api';
import { DefaultsStorage } from '@/core/user/DefaultsStorage';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { NETWORK_FAILED } from '@/platform/http';
import { isIos, os } from '@/platform/os';
import type { RouteParams } from '@/shared/navigation';
import { useTimers } from '@/shared/useTimers';
import { type AuthReply, acceptToken, reportFailure } from '../authReply';
import { CANNOT_CONNECT } from '../messages';
import { accountOf, faultOf, type SignupForm } from './signupForm';

/** What the product tour has asked before it led here. */
export type TourAnswers = Pick<RouteParams['Signup'], 'devices' | 'goal' | 'workouts' | 'placesSelected'>;

const FAILED = 'Something went wrong trying to create the account';
const ADVICE =
  'Please make sure all the information is correctly filled out, that the email is valid and not used before and passwords match. If you still have problems, try signing up on the website or contact Quorvel.';

function keepTourAnswers(userId: string, { devices, goal, workouts, placesSelected }: TourAnswers): void {
  const keep = (slug: string, title: string, value: string | undefined) => {
    if (value) UserActionCreators.setAttribute(userId, slug, title, value);
  };
  keep('devices', 'Devices', devices);
  keep('x_goal', 'What is your goal?', goal);
  keep('workouts', 'What kind of exercise do you do?', workouts);
  keep('places_interest', 'Do you want to track places?', placesSelected ? 'yes' : undefined);
}

/** Creates the account and signs its owner in. Once the store has the new viewer, the logged-out screen goes home. */
export function useSignup(tour: TourAnswers) {
  const [submitting, setSubmitting] = useState(false);
  const [completed, setCompleted] = useState(false);
  const timers = useTimers();

  function welcome(reply: AuthReply, { email, firstName, lastName }: SignupForm) {
    const { user } = reply;
    setCompleted(true);
    DefaultsStorage.storeNSUserDefaultValue(user.facebookId, 'facebook_id', (error) => {
      if (error) console.log('Error storing the Facebook id', error);
    });
    acceptToken(reply);
    const { devices, workouts, goal } = tour;
    const name = `${firstName} ${lastName}`;
    const newsletter = { email, name, account: true, platform: os, devices, workouts, goal };
    ApiClient.getJsonFromWebsite('join-newsletter', newsletter, 0, true);
    if (user.id) keepTourAnswers(user.id, tour);
    timers.after(320, () => UserActions.receiveViewer(user));
  }

  function explainFailure(error: unknown) {
    reportFailure(error);
    const offline = error instanceof Error && error.message === NETWORK_FAILED;
    alert(FAILED, offline ? `${CANNOT_CONNECT}\n\n${ADVICE}` : ADVICE);
    setSubmitting(false);
  }

  function take(reply: Answer<AuthReply>, form: SignupForm) {
    const { token, user, error } = reply;
    if (token && user && !error) return welcome({ token, user }, form);
    alert(error ? '' : FAILED, error || ADVICE);
    setSubmitting(false);
  }

  function submit(form: SignupForm) {
    if (submitting || completed) return;
    const fault = faultOf(form);
    if (fault) return alert('', fault);
    setSubmitting(true);
    if (isIos) analytics.logEvent('sign_up');
    ApiClient.postJson<AuthReply>('user/create', null, accountOf(form)).then(
      (reply) => take(reply, form),
      explainFailure,
    );
  }

  return { submitting, completed, submit, cancel: () => setSubmitting(false) };
}
