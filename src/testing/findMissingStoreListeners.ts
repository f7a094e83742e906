import type { AnyStore } from '@/core/flux';
import * as hook from '@/core/flux/useStores';
import { UserStore } from '@/core/user/UserStore';
import { allStores } from './traces';

type Note = (name: string, store: unknown) => void;

const found = new Set<string>();
/** Called with each store that is read. Only set while a screen's state is being built. */
let note: Note | undefined;

function noting<T>(by: Note | undefined, read: () => T): T {
  const outer = note;
  note = by;
  try {
    return read();
  } finally {
    note = outer;
  }
}

for (const [name, store] of allStores)
  for (const [field, initial] of Object.entries(store)) {
    // A store's functions need no tracking. If they return stored data, they read it from the tracked fields.
    if (typeof initial === 'function') continue;
    let value = initial;
    Object.defineProperty(store, field, {
      get: () => {
        note?.(name, store);
        return value;
      },
      set: (next) => {
        value = next;
      },
    });
  }

// The signed-in user doesn't change while a screen is open, so a screen may read it without listening to `UserStore`.
const { getViewer } = UserStore;
UserStore.getViewer = () => noting(undefined, () => getViewer.call(UserStore));

const { useStores } = hook;
function useNotedStores<T>(followed: readonly AnyStore[], build: () => T, inputs: unknown[]): T {
  const noteUnfollowed: Note = (name, store) => {
    if (followed.some((each) => each === store)) return;
    const caller = { stack: '' };
    Error.captureStackTrace(caller, useNotedStores);
    const [, place] = caller.stack.split('\n').filter((line) => !line.includes('useStableStores'));
    found.add(
      `${place?.replace(/^ +at /, '')} reads ${name} without listening to it, so the screen would miss its later changes. Add ${name} to the list of stores that the hook gets.`,
    );
  };
  // A hidden screen or tab listens to no store, because it updates when it is shown again. What it reads is not reported.
  return useStores(followed, () => noting(followed.length ? noteUnfollowed : undefined, build), inputs);
}
Object.assign(hook, { useStores: useNotedStores });

/**
 * Returns a message for each store that a screen reads without listening to it, because the screen would miss later changes
 * of that store. Each call returns only what was found since the previous call. Only works for screens that open after this
 * file was imported.
 */
export function findMissingStoreListeners(): string[] {
  const texts = [...found];
  found.clear();
  return texts;
}
