import { useRef, useState } from 'react';
import { alert } from '@/platform/alert';
import { settings } from '@/settings';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';
import { EMPTY_EMAIL_MESSAGE, type EmailCheckCache, emailFreeGuide, useEmailAddress } from '@/shared/joining';
import { useNavigation } from '@/shared/navigation';
import { COMMON_DEVICES, joinTileKeys, WORKOUTS } from '@/shared/questionnaire';
import type { TourAnswers } from './answers';

const known: EmailCheckCache = new Map();

/** In ms. How long the screen confirms that the guide was sent, before the sign-up opens. */
const HAND_OFF_MS = 1200;

/** Returns a question about an address that is valid, but probably mistyped. */
export function findEmailTypo(email: string): string | undefined {
  if (email.endsWith('.con')) return 'Did you enter .con instead of .com for your email?';
  if (email.indexOf('gmail.') > 0 && !email.includes(settings.webmailDomain))
    return 'Did you enter the wrong gmail address?';
  return undefined;
}

/**
 * Checks an e-mail address, has the guide sent to it, and continues with the sign-up or, if it already has an account, with
 * the login.
 */
export function useFreeGuideRequest(answers: TourAnswers) {
  const navigation = useNavigation();
  const timers = useTimers();
  const write = useWriteRequest();
  const { email, validEmail, emailWarning, handleEmailChange } = useEmailAddress(known);
  const [readyToSignup, setReadyToSignup] = useState(false);
  const taken = emailWarning === 'taken';
  // A ref, because `handleSent` needs the latest values: the check of the address may end while the request for the guide
  // is still pending.
  const latest = useRef({ emailWarning, answers });
  latest.current = { emailWarning, answers };

  function signUp(opened?: { from: string }) {
    const { goal, devices, workouts, placesSelected } = latest.current.answers;
    navigation.navigate('Signup', {
      ...opened,
      email,
      goal,
      devices: joinTileKeys(COMMON_DEVICES, devices),
      workouts: joinTileKeys(WORKOUTS, workouts),
      placesSelected,
    });
  }

  function handleSent() {
    setReadyToSignup(true);
    if (latest.current.emailWarning) navigation.navigate('LoginEmail', { from: 'roadmap', email });
    else timers.after(HAND_OFF_MS, () => signUp({ from: 'roadmap' }));
  }

  function handleSubmit() {
    if (write.busy) return;
    handleEmailChange(email);
    if (!email) return alert('', EMPTY_EMAIL_MESSAGE);
    if (!validEmail && !taken) return;
    write.run(() => emailFreeGuide({ email, goal: answers.goal ?? '', taken }), {
      onStored: handleSent,
      alert: 'Your guide could not be sent',
    });
  }

  function handleSignupPress() {
    // Cancels the timer with which `handleSent` opens the sign-up. Otherwise both this press and the timer could open it.
    timers.clear();
    if (!email) return alert('Enter a valid email first');
    if (taken)
      return alert(
        `${email} is already registered`,
        'You need to log back in to your account instead of creating a new one!',
        [
          { text: 'Cancel', style: 'cancel' },
          { text: 'Continue', onPress: () => navigation.navigate('LoginEmail', { email }) },
        ],
      );
    const doubt = validEmail ? findEmailTypo(email) : 'Enter a valid email address';
    if (doubt) alert(doubt, email);
    else signUp();
  }

  return {
    email,
    validEmail,
    taken,
    sending: write.busy,
    readyToSignup,
    handleEmailChange,
    handleSubmit,
    handleSignupPress,
  };
}
