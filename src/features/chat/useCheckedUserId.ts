import { useEffect } from 'react';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';

const ID_LENGTH = 36;

/** The id that a screen was opened with. For one that can be nobody's it alerts once, and gives nothing. */
export function useCheckedUserId(userId: string | undefined): string | undefined {
  const invalid = userId !== undefined && userId !== UserStore.getViewer()?.id && userId.length !== ID_LENGTH;
  useEffect(() => {
    if (invalid) alert('Invalid user ID', userId);
  }, [invalid, userId]);
  return invalid ? undefined : userId;
}
