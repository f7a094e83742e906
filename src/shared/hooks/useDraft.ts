import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { memoizePerSession } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { deviceStore } from '@/platform/deviceStore';
import { beforeAutoReload, wasReloaded } from '@/platform/frame/autoReload';
import { usePreventReload } from '@/platform/frame/preventReload';

/** A symbol belongs to a single component. */
type DraftKey = string | symbol;

interface StoredDraft {
  value: unknown;
  /** The value that is being sent. The user may go on typing meanwhile. */
  sent?: unknown;
}

const listeners = new Set<() => void>();
const emitChange = () => {
  for (const listener of [...listeners]) listener();
};

/** An automatic reload, for example in another time zone, must not lose the drafts. */
async function restoreDrafts(drafts: Map<DraftKey, StoredDraft>): Promise<void> {
  const stored = await deviceStore.get('drafts');
  if (!stored) return;
  await deviceStore.remove('drafts');
  if (!(await wasReloaded())) return;
  for (const [key, value] of JSON.parse(stored)) if (!drafts.has(key)) drafts.set(key, { value });
  emitChange();
}

/** What the signed-in user has entered and not saved yet, by key. It is kept in memory, so that it outlives its screen. */
export const getDrafts = memoizePerSession(() => {
  const drafts = new Map<DraftKey, StoredDraft>();
  if (UserStore.getAuthToken()) restoreDrafts(drafts).catch((error) => console.log('No drafts restored', error));
  return drafts;
});
// Removes everything when the user signs out, and not only when the next one signs in.
UserStore.listen(getDrafts);
beforeAutoReload(async () => {
  const kept = [...getDrafts()].flatMap(([key, { value }]) => (typeof key === 'string' ? [[key, value]] : []));
  await deviceStore.set('drafts', JSON.stringify(kept));
});

function listen(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function setDraft(key: DraftKey, value: unknown, sent?: unknown): void {
  if (value !== undefined) getDrafts().set(key, { value, sent });
  else if (!getDrafts().delete(key)) return;
  emitChange();
}

/**
 * Like `useState`, but the value is there again when the user leaves the screen and comes back, until it is saved or the
 * user signs out. The key names what the value belongs to, such as a chat and its recipient. Pass the key to
 * `useWriteRequest` as `draft`, too. Without a key, the value is lost when the component unmounts.
 *
 * `hasChanged` tells whether the value has changed since the component was mounted.
 */
export function useDraftState<T>(
  key?: string,
): [value: T | undefined, setValue: (value?: T) => void, hasChanged: boolean] {
  const [ownKey] = useState(() => Symbol('draft'));
  const currentKey = key ?? ownKey;
  const draft = useSyncExternalStore(listen, () => getDrafts().get(currentKey));
  const found = useMemo(() => getDrafts().get(currentKey), [currentKey]);
  // A screen that opens while the value is being sent doesn't show it: the user would send it again. An emptied field shows
  // the stored text again.
  const isHidden = draft === found && (found?.value === found?.sent || found?.value === '');

  useEffect(() => () => setDraft(ownKey, undefined), [ownKey]);

  const setValue = useCallback(
    (value?: T) => setDraft(currentKey, value, getDrafts().get(currentKey)?.sent),
    [currentKey],
  );
  return [isHidden ? undefined : (draft?.value as T | undefined), setValue, draft !== found];
}

/**
 * Call this when a draft is sent, and the returned function when the write has ended. The draft is removed if it was
 * stored. If the write has failed, the draft stays. If the user has entered something else meanwhile, that stays.
 */
export function trackSentDraft(key: string): (isStored: boolean) => void {
  const drafts = getDrafts();
  const sent = drafts.get(key)?.value;
  setDraft(key, sent, sent);
  return (isStored) => {
    if (getDrafts() !== drafts) return;
    const latest = drafts.get(key)?.value;
    const isReplaced = latest !== sent && (isStored || latest);
    setDraft(key, isReplaced ? latest : isStored ? undefined : sent);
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
  const [typed, setTyped, hasChanged] = useDraftState<string>(key);
  const text = typed ?? stored;
  usePreventReload(hasChanged && text.trim() !== stored.trim());
  const latest = useRef({ text, stored });
  latest.current = { text, stored };
  const setText = useCallback(
    (text: string) => setTyped(text === latest.current.stored ? undefined : text),
    [setTyped],
  );
  const isUnchanged = useCallback((sent = latest.current.stored) => latest.current.text === sent, []);
  return [text, setText, isUnchanged];
}
