import { useEffect, useRef } from 'react';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useIsScreenFocused } from '@/shared/navigation';

const STORES = [UserStore];

/** Null if the user has logged out, because the screens of the account may still be open then. */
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
