import { useMemo, useState } from 'react';
import { type Outcome, unsent } from '@/core/api';
import { runInSequence } from '@/core/user/runInSequence';
import { useWrite, type WriteOptions } from './useWrite';

export interface ChoiceWrite {
  /** From the press until the response. */
  busy: boolean;
  /**
   * `choice` identifies what is chosen, and must be unique in the app. Resolves to undefined if the same value is pending
   * already, or if a later choice has replaced this one.
   */
  choose(
    choice: string,
    value: unknown,
    send: () => Promise<Outcome>,
    options?: Omit<WriteOptions<void>, 'key'>,
  ): Promise<Outcome | undefined>;
}

/** Stores which of several options the user has chosen. The last press wins, however late the responses arrive. */
export function useChoiceWrite(): ChoiceWrite {
  const { run, busy } = useWrite();
  const [latest] = useState(() => new Map<string, { value: unknown }>());
  const choose = useMemo((): ChoiceWrite['choose'] => {
    let presses = 0;
    return async (choice, value, send, { onStored, onFailed, alert } = {}) => {
      if (latest.get(choice)?.value === value) return undefined;
      const press = { value };
      latest.set(choice, press);
      const isLatest = () => latest.get(choice) === press;
      const sendInSequence = async (): Promise<Outcome> => {
        const outcome = await runInSequence(`choice ${choice}`, () => (isLatest() ? send() : unsent()));
        // A choice that the user has replaced may fail without an alert.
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
