import { useEffect } from 'react';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';

const ID_LENGTH = 36;

/**
 * Whether a text looks like a user id. Ids are checked because they may come from links. The viewer's own id is always
 * valid.
 */
export const canBeUserId = (userId: string | undefined): boolean =>
  userId === UserStore.getViewer()?.id || userId?.length === ID_LENGTH;

/** Shows an alert once if a screen was opened with an invalid user id. */
export function useInvalidIdAlert(invalid: boolean, userId: string | undefined): void {
  useEffect(() => {
    if (invalid) alert('Invalid user ID', userId);
  }, [invalid, userId]);
}

/** Returns the user id that a screen was opened with. If it is invalid, shows an alert once and returns undefined. */
export function useValidUserId(userId: string | undefined): string | undefined {
  const invalid = userId !== undefined && !canBeUserId(userId);
  useInvalidIdAlert(invalid, userId);
  return invalid ? undefined : userId;
}
