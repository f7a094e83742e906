import { useContext, useEffect, useMemo, useState } from 'react';
import { type Failure, type Outcome, trackWrite } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { preventReloadWhile, usePreventReload } from '@/platform/frame/preventReload';
import { useNavigation } from '@/shared/navigation/Navigation';
import { trackSentDraft } from './useDraft';
import { IsTabVisibleContext } from './useRefetchWhenStale';

export interface WriteOptions<T> {
  /**
   * Called when the write is stored, unless the screen has closed. Clear the input or leave the screen only in this
   * callback: if the write fails, the user still needs the input.
   */
  onStored?: (value: T) => void;
  /** Not called if the screen has closed. */
  onFailed?: (failure: Failure) => void;
  /**
   * The alert after a failure: its title, or all arguments of `alert`. Pass false if `onFailed` shows the failure in
   * another way.
   */
  alert?: string | Parameters<typeof alert> | false;
  /** Writes with different keys, such as those of a list's rows, may be pending at the same time. */
  key?: string;
  /** The name of the pressed button, if several share the key: see `buttonProps`. */
  button?: string;
  /** The key of the draft that is sent. The draft is removed once it is stored, even if the screen has closed. */
  draftKey?: string;
}

export interface WriteRequest {
  /** Whether a write with any key is pending. */
  busy: boolean;
  isBusy(key: string): boolean;
  /**
   * Returns the props of one of several buttons that share a key, such as "Accept" and "Deny". While the write is pending,
   * the pressed button is busy and the others are disabled.
   */
  buttonProps(button: string, key?: string): { busy: boolean; disabled: boolean };
  /** Resolves to undefined if the press was ignored, because the write before it is still pending. */
  run<T>(send: () => Promise<Outcome<T>>, options?: WriteOptions<T>): Promise<Outcome<T> | undefined>;
  /** Closes this screen only, even if another one has been opened on top of it. */
  goBack(): void;
}

const ADVICE: Record<Failure['reason'], string> = {
  refused: 'Please try again.',
  lost: 'Please check your connection and try again.',
  unsent: 'Something that is needed is missing.',
};

function showFailure(failure: Failure, texts: WriteOptions<unknown>['alert'] = 'That was not saved'): void {
  if (failure.isHandled || texts === false) return;
  if (typeof texts === 'string') alert(texts, failure.message ?? ADVICE[failure.reason]);
  else alert(...texts);
}

/** Saves what the user enters on a screen: one write at a time, with an alert if it fails. */
export function useWriteRequest(): WriteRequest {
  const navigation = useNavigation();
  // A second press may come before the next render. So pending writes are also kept outside the React state, where a press
  // can check them at once.
  const [screen] = useState(() => ({
    isClosed: false,
    /** The name of the pressed button by the write's key. */
    pending: new Map<string, string | undefined>(),
  }));
  const [pending, setPending] = useState<ReadonlyMap<string, string | undefined>>(new Map());
  const [hasFailed, setHasFailed] = useState(false);
  const inHomeTab = useContext(IsTabVisibleContext) !== undefined;
  // After a failure, the screen still shows the unsaved input, which a reload would lose. A home tab never closes, and
  // would prevent reloads forever.
  usePreventReload(hasFailed && !inHomeTab);

  useEffect(() => {
    screen.isClosed = false;
    return () => {
      screen.isClosed = true;
    };
  }, [screen]);

  const actions = useMemo<Pick<WriteRequest, 'run' | 'goBack'>>(
    () => ({
      async run(send, { key = '', button, draftKey, onStored, onFailed, alert: texts } = {}) {
        if (screen.pending.has(key)) return undefined;
        const token = UserStore.getAuthToken();
        screen.pending.set(key, button);
        setPending(new Map(screen.pending));
        const endSending = draftKey ? trackSentDraft(draftKey) : undefined;
        let isStored = false;
        try {
          // Some writes fetch the stored values first. They must count as pending from the press on, because the user may
          // leave the screen before they are sent.
          const outcome = await preventReloadWhile(() => trackWrite(send()));
          isStored = outcome.ok;
          // The alert appears even if the user has left the screen, but not after a sign-out.
          if (!outcome.ok && UserStore.getAuthToken() === token) showFailure(outcome, texts);
          if (screen.isClosed) return outcome;
          setHasFailed(!outcome.ok);
          if (outcome.ok) onStored?.(outcome.value);
          else onFailed?.(outcome);
          return outcome;
        } finally {
          endSending?.(isStored);
          screen.pending.delete(key);
          if (!screen.isClosed) setPending(new Map(screen.pending));
        }
      },
      goBack() {
        if (!screen.isClosed) navigation.close();
      },
    }),
    [navigation, screen],
  );

  return useMemo(
    () => ({
      ...actions,
      busy: pending.size > 0,
      isBusy: (key) => pending.has(key),
      buttonProps(button, key = '') {
        const isPressed = pending.get(key) === button;
        return { busy: isPressed, disabled: pending.has(key) && !isPressed };
      },
    }),
    [actions, pending],
  );
}
