import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { memoizePerSession } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { deviceStore } from '@/platform/deviceStore';
import { beforeAutoReload, wasReloaded } from '@/platform/frame/autoReload';
import { usePreventReload } from '@/platform/frame/preventReload';

/** Drafts without a key are stored under a symbol of their component. */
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

/** Restores the drafts after an automatic reload, for example in another time zone. */
async function restoreDrafts(drafts: Map<DraftKey, StoredDraft>): Promise<void> {
  const stored = await deviceStore.get('drafts');
  if (!stored) return;
  await deviceStore.remove('drafts');
  if (!(await wasReloaded())) return;
  for (const [key, value] of JSON.parse(stored)) if (!drafts.has(key)) drafts.set(key, { value });
  emitChange();
}

/** Returns what the signed-in user has entered and not saved yet, by key. */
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
 * `useWriteRequest`, too. Without a key, the value is lost when the component unmounts.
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
  // A screen that opens while the value is being sent doesn't show it: the user would send it again. If the user had emptied
  // the field, it shows the stored text again.
  const isHidden = draft === found && (found?.value === found?.sent || found?.value === '');

  useEffect(() => () => setDraft(ownKey, undefined), [ownKey]);

  const setValue = useCallback(
    (value?: T) => setDraft(currentKey, value, getDrafts().get(currentKey)?.sent),
    [currentKey],
  );
  return [isHidden ? undefined : (draft?.value as T | undefined), setValue, draft !== found];
}

/**
 * Marks a draft as being sent. Returns a function to call when the write has ended. It removes a draft that was stored, but
 * not what the user has entered meanwhile.
 */
export function trackSentDraft(key: string): (isStored: boolean) => void {
  const drafts = getDrafts();
  const sent = drafts.get(key)?.value;
  setDraft(key, sent, sent);
  return (isStored) => {
    if (getDrafts() !== drafts) return;
    const latest = drafts.get(key)?.value;
    if (isStored) setDraft(key, latest === sent ? undefined : latest);
    else setDraft(key, latest || sent);
  };
}

export type Draft = [text: string, setText: (text: string) => void, isUnchanged: (sent?: string) => boolean];

/**
 * Holds a text while the user edits it, and keeps it under the key, as `useDraftState` does. Once the user has changed the
 * text, the app does not reload by itself until it is stored.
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
    // The stored text may change before the user comes back. It must not become a draft.
    (text: string) => setTyped(key && text === latest.current.stored ? undefined : text),
    [key, setTyped],
  );
  const isUnchanged = useCallback((sent = latest.current.stored) => latest.current.text === sent, []);
  return [text, setText, isUnchanged];
}
