import type { AnyStore } from '@/core/flux';
import * as hook from '@/core/flux/useStores';
import { UserStore } from '@/core/user/UserStore';
import { stores } from './traces';

type Note = (name: string, store: unknown) => void;

const found = new Set<string>();
/** Hears which stores are read while a screen's state is built. */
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

for (const [name, store] of stores)
  for (const [field, initial] of Object.entries(store)) {
    // A getter that reads no field only calculates with what it is given.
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

// Whoever is signed in stays the same while a screen is open.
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
      `${place?.replace(/^ +at /, '')} reads ${name} without following it, so what arrives there last would not show. Add ${name} to the list of stores that the hook gets.`,
    );
  };
  // What is out of view follows nothing, and catches up when it is back.
  return useStores(followed, () => noting(followed.length ? noteUnfollowed : undefined, build), inputs);
}
Object.assign(hook, { useStores: useNotedStores });

/**
 * Since it was last asked, the stores that a screen's state was built from although the screen does not follow them.
 * What arrives there last would not show. It sees all screens that open after this file has been imported.
 */
export function unfollowedStores(): string[] {
  const texts = [...found];
  found.clear();
  return texts;
}
