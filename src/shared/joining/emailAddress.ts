import { useEffect, useRef, useState } from 'react';
import { ApiClient } from '@/core/api';
import { useTimers } from '@/shared/hooks/useTimers';

export interface EmailState {
  email: string;
  validEmail: boolean;
  emailWarning?: 'empty' | 'short' | 'taken';
}

/** Whether an address is taken, as far as the back end has said. Keep one for the run of the app. */
export type TakenAddresses = Map<string, boolean>;

export const EMPTY_EMAIL =
  'Enter your email address! You will need to verify it, so make sure to choose one you check frequently.';

const SHORTEST = 5;
const PAUSE = 220;

const emailFormat = (text: string): string => text.replace(/[^A-Za-z0-9_\-.@+]/g, '');

function shapeFault(email: string): 'empty' | 'short' | undefined {
  if (!email) return 'empty';
  return email.length < SHORTEST || !email.includes('@') || !email.includes('.') ? 'short' : undefined;
}

/**
 * The address of somebody who joins, judged while it is typed: by its shape, then by whether an account
 * has it. Until the back end has answered, the judgement on the address before it stands.
 */
export function useEmailAddress(known: TakenAddresses) {
  const [state, setState] = useState<EmailState>({ email: '', validEmail: false });
  const latest = useRef('');
  const timers = useTimers();

  // Since the form was last open, the owner may have deleted the account, to begin again with the same address.
  useEffect(() => {
    for (const [email, taken] of known) if (taken) known.delete(email);
  }, [known]);

  function judge(email: string, taken: boolean) {
    if (latest.current === email) setState({ email, validEmail: !taken, emailWarning: taken ? 'taken' : undefined });
  }

  async function validateEmail(email: string) {
    const { taken } = await ApiClient.getJson<{ taken: boolean }>('account/username/check', { email });
    // Without an answer nothing is known against the address: signing up asks the back end once more.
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
