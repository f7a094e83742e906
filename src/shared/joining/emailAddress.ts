import { useEffect, useRef, useState } from 'react';
import { ApiClient } from '@/core/api';
import { useTimers } from '@/shared/hooks/useTimers';

export interface EmailState {
  email: string;
  validEmail: boolean;
  emailWarning?: 'empty' | 'short' | 'taken';
}

/** Caches whether an email address already has an account. Create one map and keep it while the app runs. */
export type EmailCheckCache = Map<string, boolean>;

export const EMPTY_EMAIL_MESSAGE =
  'Enter your email address! You will need to verify it, so make sure to choose one you check frequently.';

const SHORTEST = 5;
const PAUSE = 220;

/** Replaces typographic apostrophes, which iOS may type by itself. In email addresses, apostrophes are straight. */
export const withStraightApostrophes = (text: string): string => text.replaceAll('’', "'");

const emailFormat = (text: string): string => withStraightApostrophes(text).replace(/[^A-Za-z0-9_\-.@+']/g, '');

function shapeFault(email: string): 'empty' | 'short' | undefined {
  if (!email) return 'empty';
  return email.length < SHORTEST || !email.includes('@') || !email.includes('.') ? 'short' : undefined;
}

/**
 * Validates the email address of a new user while it is typed: first its format, then whether it has an account already.
 * Until the back end has responded, the result for the previous address stays.
 */
export function useEmailAddress(known: EmailCheckCache) {
  const [state, setState] = useState<EmailState>({ email: '', validEmail: false });
  const latest = useRef('');
  const timers = useTimers();

  // The account of a taken address may have been deleted since the form was last open, so taken addresses are checked
  // again.
  useEffect(() => {
    for (const [email, taken] of known) if (taken) known.delete(email);
  }, [known]);

  function judge(email: string, taken: boolean) {
    if (latest.current === email) setState({ email, validEmail: !taken, emailWarning: taken ? 'taken' : undefined });
  }

  async function validateEmail(email: string) {
    const { taken } = await ApiClient.getJson<{ taken: boolean }>('account/username/check', { email });
    // Without a response the address counts as free: the back end checks it again at the sign-up.
    if (typeof taken === 'boolean') known.set(email, taken);
    judge(email, taken === true);
  }

  function handleEmailChange(text: string) {
    const email = emailFormat(text);
    latest.current = email;
    const emailWarning = shapeFault(email);
    const taken = known.get(email);
    if (emailWarning) setState({ email, validEmail: false, emailWarning });
    else if (taken !== undefined) judge(email, taken);
    else {
      setState((before) => ({ ...before, email }));
      timers.after(PAUSE, () => {
        if (latest.current === email) validateEmail(email);
      });
    }
  }

  return { ...state, handleEmailChange };
}
