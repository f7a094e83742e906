import { useEffect } from 'react';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';

const ID_LENGTH = 36;

/** Ids come from links as well. The viewer's own is trusted whatever it looks like. */
export const canBeUserId = (userId: string | undefined): boolean =>
  userId === UserStore.getViewer()?.id || userId?.length === ID_LENGTH;

/** Says once that a screen was opened with an id that can be nobody's. */
export function useInvalidIdAlert(invalid: boolean, userId: string | undefined): void {
  useEffect(() => {
    if (invalid) alert('Invalid user ID', userId);
  }, [invalid, userId]);
}

/** The id that a screen was opened with. For one that can be nobody's it alerts once, and gives nothing. */
export function useCheckedUserId(userId: string | undefined): string | undefined {
  const invalid = userId !== undefined && !canBeUserId(userId);
  useInvalidIdAlert(invalid, userId);
  return invalid ? undefined : userId;
}
