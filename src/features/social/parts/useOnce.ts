import { useSyncExternalStore } from 'react';
import type { Outcome } from '@/core/api';
import { useWrite, type WriteOptions } from '@/shared/hooks/useWrite';

/** Shared by all screens: what is being answered on one must not be answered again on another. */
let handled: ReadonlySet<string> = new Set();
const watchers = new Set<() => void>();

function replace(keys: string[]): void {
  handled = new Set(keys);
  for (const watcher of watchers) watcher();
}

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

/**
 * Answers a request or an invitation once, however often it is pressed. What is stored takes it off the list, and a
 * friend whose request was skipped may ask again.
 */
export function useOnce(kind: 'friend' | 'challenge' | 'join') {
  const write = useWrite();
  const keys = useSyncExternalStore(watch, () => handled);
  return {
    isHandled: (id: string | undefined) => keys.has(`${kind} ${id}`),
    answer(id: string | undefined, send: (id: string) => Promise<Outcome>, options?: WriteOptions<void>): void {
      const key = `${kind} ${id}`;
      if (!id || handled.has(key)) return;
      const sendOnce = async () => {
        replace([...handled, key]);
        const outcome = await send(id);
        replace([...handled].filter((other) => other !== key));
        return outcome;
      };
      write.run(sendOnce, { alert: 'Your answer was not sent', ...options, key });
    },
  };
}
