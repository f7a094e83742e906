import { useMemo, useState } from 'react';
import { type Outcome, unsentFailure } from '@/core/api';
import { runInSequence } from '@/core/user/runInSequence';
import { useWriteRequest, type WriteOptions } from './useWriteRequest';

export interface ChoiceWriteRequest {
  /** Whether a choice is being stored. */
  busy: boolean;
  /**
   * `choice` names the setting that gets the value, and must be unique in the app. Resolves to undefined if the same value
   * is being stored already, or if the user has chosen another value in the meantime.
   */
  choose(
    choice: string,
    value: unknown,
    send: () => Promise<Outcome>,
    options?: Omit<WriteOptions<void>, 'key'>,
  ): Promise<Outcome | undefined>;
}

/** Stores which of several options the user has chosen. The last press wins, however late the responses arrive. */
export function useChoiceWriteRequest(): ChoiceWriteRequest {
  const { run, busy } = useWriteRequest();
  const [latest] = useState(() => new Map<string, { value: unknown }>());
  const choose = useMemo((): ChoiceWriteRequest['choose'] => {
    let presses = 0;
    return async (choice, value, send, { onStored, onFailed, alert } = {}) => {
      if (latest.get(choice)?.value === value) return undefined;
      const press = { value };
      latest.set(choice, press);
      const isLatest = () => latest.get(choice) === press;
      const sendInSequence = async (): Promise<Outcome> => {
        const outcome = await runInSequence(`choice ${choice}`, () => (isLatest() ? send() : unsentFailure()));
        // If the user has chosen another value in the meantime, a failure of this one needs no alert.
        return outcome.ok || isLatest() ? outcome : { ...outcome, isHandled: true };
      };
      const outcome = await run(sendInSequence, {
        key: String(++presses),
        alert,
        onStored: () => isLatest() && onStored?.(),
        onFailed: (failure) => isLatest() && onFailed?.(failure),
      });
      if (!isLatest()) return undefined;
      latest.delete(choice);
      return outcome;
    };
  }, [run, latest]);
  return useMemo(() => ({ busy, choose }), [busy, choose]);
}
