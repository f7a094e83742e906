import { useSyncExternalStore } from 'react';
import type { Outcome } from '@/core/api';
import { UserStore } from '@/core/user/UserStore';
import { useWrite, type WriteOptions } from '@/shared/hooks/useWrite';

/** Shared by all screens: a request that was answered on one must not be answered again on another. */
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

UserStore.listen(() => {
  if (handled.size && !UserStore.getViewer()) replace([]);
});

/** Answers each request or invitation once until sign-out. An answer that failed does not count. */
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
        if (!outcome.ok) replace([...handled].filter((other) => other !== key));
        return outcome;
      };
      write.run(sendOnce, { alert: 'Your answer was not sent', ...options, key });
    },
  };
}
