import { useEffect, useRef } from 'react';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useIsScreenFocused } from '@/shared/navigation';

const STORES = [UserStore];

/** Returns null after a logout, which may happen while an account screen is still open. */
export const useViewer = (): Viewer | null => useStableStores(STORES, () => UserStore.getViewer(), []);

export function refreshViewer(): void {
  if (UserStore.getViewer()) UserActionCreators.fetchViewer(true);
}

/** Refetches the viewer when the screen regains focus after more than `away` milliseconds. */
export function useRefreshOnReturn(away: number): void {
  const isFocused = useIsScreenFocused();
  const leftAt = useRef<number>(undefined);
  useEffect(() => {
    if (isFocused && leftAt.current !== undefined && Date.now() - leftAt.current > away) refreshViewer();
    leftAt.current = isFocused ? undefined : Date.now();
  }, [isFocused, away]);
}
