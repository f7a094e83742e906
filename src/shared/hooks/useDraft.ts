import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { memoizePerSession } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { usePreventReload } from '@/platform/frame/preventReload';

interface StoredDraft {
  value: unknown;
  isSending?: boolean;
}

/** What the signed-in user has entered and not saved yet. It is kept in memory, so that it outlives its screen. */
const getDrafts = memoizePerSession(() => new Map<string, StoredDraft>());
// Removes everything when the user signs out, and not only when the next one signs in.
UserStore.listen(getDrafts);
const listeners = new Set<() => void>();

function listen(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function setDraft(key: string, draft?: StoredDraft): void {
  if (draft) getDrafts().set(key, draft);
  else if (!getDrafts().delete(key)) return;
  for (const listener of [...listeners]) listener();
}

let unnamedDrafts = 0;

/**
 * Like `useState`, but the value is there again when the user leaves the screen and comes back, until it is saved or the
 * user signs out. The key names what the value belongs to, such as a chat and its recipient. Pass the key to
 * `useWriteRequest` as `draft`, too. Without a key, the value is lost when the component unmounts.
 */
export function useDraftState<T>(key?: string): [value: T | undefined, setValue: (value?: T) => void] {
  const [ownKey] = useState(() => `unnamed ${unnamedDrafts++}`);
  const currentKey = key ?? ownKey;
  const draft = useSyncExternalStore(listen, () => getDrafts().get(currentKey));
  // A screen that opens while the value is being sent doesn't show it: the user would send it again. An emptied field shows
  // the stored text again.
  const hidden = useMemo(() => {
    const found = getDrafts().get(currentKey);
    return found?.isSending || found?.value === '' ? found : undefined;
  }, [currentKey]);

  useEffect(() => () => setDraft(ownKey), [ownKey]);

  const setValue = useCallback(
    (value?: T) => setDraft(currentKey, value === undefined ? undefined : { value }),
    [currentKey],
  );
  return [draft === hidden ? undefined : (draft?.value as T | undefined), setValue];
}

/**
 * Call this when a draft is sent, and the returned function when the write has ended. The draft is removed if it was
 * stored. It stays if the write has failed, or if the user has changed it meanwhile.
 */
export function trackSentDraft(key: string): (isStored: boolean) => void {
  const drafts = getDrafts();
  const sent = { value: drafts.get(key)?.value, isSending: true };
  if (sent.value !== undefined) setDraft(key, sent);
  return (isStored) => {
    if (getDrafts().get(key) === sent) setDraft(key, isStored ? undefined : { value: sent.value });
  };
}

export type Draft = [text: string, setText: (text: string) => void, isUnchanged: (sent?: string) => boolean];

/**
 * Holds a text while the user edits it, and keeps it under the key, as `useDraftState` does. As long as the text differs from
 * the stored one, the app does not reload by itself.
 *
 * Without a key, call this in a component that stays mounted even when the text field is unmounted, for example behind
 * another tab. When the response to a write arrives, call `isUnchanged` with the text that was sent. If it returns false,
 * the user has typed since, and the field must not be cleared. Without an argument, it compares with the stored text.
 */
export function useDraft(key?: string, stored = ''): Draft {
  // Undefined until the user types. Until then, the field shows the stored text, which may change on another device.
  const [typed, setText] = useDraftState<string>(key);
  const text = typed ?? stored;
  usePreventReload(text.trim() !== stored.trim());
  const latest = useRef({ text, stored });
  latest.current = { text, stored };
  const isUnchanged = useCallback((sent = latest.current.stored) => latest.current.text === sent, []);
  return [text, setText, isUnchanged];
}
