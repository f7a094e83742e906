import { useMemo, useState } from 'react';
import { type Outcome, unsent } from '@/core/api';
import { runInSequence } from '@/core/user/runInSequence';
import { useWrite, type WriteOptions } from './useWrite';

export interface ChoiceWrite {
  /** From the press until the answer. */
  busy: boolean;
  /**
   * `question` names what is chosen, in the whole app. Gives nothing for a repeat of the choice that is on its way,
   * and for a choice that a later one has replaced.
   */
  choose(
    question: string,
    value: unknown,
    send: () => Promise<Outcome>,
    options?: Omit<WriteOptions<void>, 'key'>,
  ): Promise<Outcome | undefined>;
}

/** How a screen stores which of several things somebody has chosen: the last press wins, however late the answers are. */
export function useChoiceWrite(): ChoiceWrite {
  const { run, busy } = useWrite();
  const [latest] = useState(() => new Map<string, { value: unknown }>());
  const choose = useMemo((): ChoiceWrite['choose'] => {
    let presses = 0;
    return async (question, value, send, { onStored, onFailed, alert } = {}) => {
      if (latest.get(question)?.value === value) return undefined;
      const press = { value };
      latest.set(question, press);
      const isLatest = () => latest.get(question) === press;
      const sendInTurn = async (): Promise<Outcome> => {
        const outcome = await runInSequence(`choice ${question}`, () => (isLatest() ? send() : unsent()));
        // Nobody needs to hear that a choice failed which they have taken back.
        return outcome.ok || isLatest() ? outcome : { ...outcome, isHandled: true };
      };
      const outcome = await run(sendInTurn, {
        key: String(++presses),
        alert,
        onStored: () => isLatest() && onStored?.(),
        onFailed: (failure) => isLatest() && onFailed?.(failure),
      });
      if (!isLatest()) return undefined;
      latest.delete(question);
      return outcome;
    };
  }, [run, latest]);
  return useMemo(() => ({ busy, choose }), [busy, choose]);
}
