import { useContext, useEffect, useMemo, useState } from 'react';
import { type Failure, type Outcome, trackWrite } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { preventReloadWhile, usePreventReload } from '@/platform/frame/preventReload';
import { useNavigation } from '@/shared/navigation/Navigation';
import { IsTabVisible } from './useRefetchWhenStale';

export interface WriteOptions<T> {
  /** Clear what was typed and go back here, never before. Does not run once the screen has closed. */
  onStored?: (value: T) => void;
  /** Does not run once the screen has closed. */
  onFailed?: (failure: Failure) => void;
  /** The alert after a failure: its title, all that `alert` takes, or false where `onFailed` says it another way. */
  alert?: string | Parameters<typeof alert> | false;
  /** Writes with different keys, such as those of a list's rows, may be on their way side by side. */
  key?: string;
}

export interface Write {
  /** From the press until the answer, of any key. */
  busy: boolean;
  isBusy(key: string): boolean;
  /** Gives nothing for a press that was ignored because the one before has no answer yet. */
  run<T>(send: () => Promise<Outcome<T>>, options?: WriteOptions<T>): Promise<Outcome<T> | undefined>;
  /** Closes this screen and no other, whatever was opened over it meanwhile. */
  goBack(): void;
}

const ADVICE: Record<Failure['reason'], string> = {
  refused: 'Please try again.',
  lost: 'Please check your connection and try again.',
  unsent: 'Something that is needed is missing.',
};

function tell(failure: Failure, texts: WriteOptions<unknown>['alert'] = 'That was not saved'): void {
  if (failure.isHandled || texts === false) return;
  if (typeof texts === 'string') alert(texts, failure.message ?? ADVICE[failure.reason]);
  else alert(...texts);
}

/** How a screen saves what a person asks it to: one write at a time, and an alert when it fails. */
export function useWrite(): Write {
  const navigation = useNavigation();
  // Two presses can come before the next draw, so the guard cannot be the state that is drawn.
  const [screen] = useState(() => ({
    closed: false,
    waiting: new Set<string>(),
  }));
  const [waiting, setWaiting] = useState<readonly string[]>([]);
  const [failed, setFailed] = useState(false);
  const inHomeTab = useContext(IsTabVisible) !== undefined;
  // What was not saved is still on the screen, to be sent again. A home tab never closes, and would hold for ever.
  usePreventReload(failed && !inHomeTab);

  useEffect(() => {
    screen.closed = false;
    return () => {
      screen.closed = true;
    };
  }, [screen]);

  const actions = useMemo<Pick<Write, 'run' | 'goBack'>>(
    () => ({
      async run(send, { key = '', onStored, onFailed, alert: texts } = {}) {
        if (screen.waiting.has(key)) return undefined;
        const token = UserStore.getAuthToken();
        screen.waiting.add(key);
        setWaiting([...screen.waiting]);
        try {
          // Some ask for the stored values first: whoever leaves at once must not be taken to have written nothing.
          const outcome = await preventReloadWhile(() => trackWrite(send()));
          // Somebody who has left the screen still has to learn that nothing was saved, unless they signed out.
          if (!outcome.ok && UserStore.getAuthToken() === token) tell(outcome, texts);
          if (screen.closed) return outcome;
          setFailed(!outcome.ok);
          if (outcome.ok) onStored?.(outcome.value);
          else onFailed?.(outcome);
          return outcome;
        } finally {
          screen.waiting.delete(key);
          if (!screen.closed) setWaiting([...screen.waiting]);
        }
      },
      goBack() {
        if (!screen.closed) navigation.close();
      },
    }),
    [navigation, screen],
  );

  return useMemo(
    () => ({ ...actions, busy: waiting.length > 0, isBusy: (key) => waiting.includes(key) }),
    [actions, waiting],
  );
}
