/*
 * Lets the viewer like and delete feed cards before the back end has answered. The returned
 * `pendingLikes` and `deleted` hold only unfinished changes, to be laid over the stored data. Each
 * entry is removed when its request ends, so after a failure the stored state shows again.
 */
import { useCallback, useState } from 'react';
import type { Outcome } from '@/core/api';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { StatStore } from '@/core/stats/StatStore';
import { Haptics } from '@/platform/haptics';
import { useDoubleTapGuard } from '@/shared/hooks/useDoubleTapGuard';
import { useTimers } from '@/shared/hooks/useTimers';
import { useWriteRequest } from '@/shared/hooks/useWriteRequest';

const LEAVES_AFTER = 256;

const isStoredAsLiked = (id: string) => Boolean(StatStore.getLiked()[id]);

/** Optimistic likes and deletes: they show at once, and are reverted if the back end refuses them. */
export function useFeedWrites() {
  const { run } = useWriteRequest();
  const timers = useTimers();
  const onTap = useDoubleTapGuard();
  // This one map is changed in place, so a running `sendLatest` sees later taps. React state gets
  // a copy each time, because only a new object causes a render.
  const [wantedLikes] = useState(() => new Map<string, boolean>());
  const [pendingLikes, setPendingLikes] = useState<ReadonlyMap<string, boolean>>(wantedLikes);
  const [deleted, setDeleted] = useState<readonly string[]>([]);

  const setLiked = useCallback(
    (id: string, liked: boolean) => {
      Haptics.l1();
      // An unfinished wish counts before the stored like, so asking twice for the same state sends
      // nothing more.
      if ((wantedLikes.get(id) ?? isStoredAsLiked(id)) === liked) return;
      wantedLikes.set(id, liked);
      setPendingLikes(new Map(wantedLikes));
      // Two requests could arrive in the wrong order, so a second change waits until the first request has finished.
      const sendLatest = async () => {
        let outcome: Outcome = { ok: true, value: undefined };
        // Repeats until the store matches the latest wish or a request fails. If the viewer
        // unlikes while the like is under way, the next round sends the unlike.
        while (outcome.ok && wantedLikes.get(id) !== isStoredAsLiked(id))
          outcome = await (wantedLikes.get(id)
            ? StatActionCreators.likeFeedItem(id)
            : StatActionCreators.unlikeFeedItem(id));
        wantedLikes.delete(id);
        setPendingLikes(new Map(wantedLikes));
        return outcome;
      };
      run(sendLatest, { key: `like ${id}` });
    },
    [run, wantedLikes],
  );

  const deleteCard = useCallback(
    (id: string) => {
      const send = async () => {
        // The card stays for 256 ms after sending, then is hidden while the answer is awaited.
        const leaving = timers.after(LEAVES_AFTER, () => setDeleted((ids) => [...ids, id]));
        const outcome = await StatActionCreators.deleteFeedItem(id);
        // Without this, an answer that comes within 256 ms would be followed by the timer, which
        // would add the id with nothing left to remove it.
        timers.clear(leaving);
        setDeleted((ids) => ids.filter((other) => other !== id));
        return outcome;
      };
      onTap(() => void run(send, { key: `delete ${id}`, alert: 'Your card was not deleted' }));
    },
    [run, timers, onTap],
  );

  return { pendingLikes, deleted, setLiked, deleteCard };
}
export type FeedWrites = ReturnType<typeof useFeedWrites>;
