/*
 * Requests a user's latest runs whenever the id changes, and returns the first in the store, or
 * undefined while there is none.
 */
import { useEffect } from 'react';
import { useStores } from '@/core/flux';
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import type { Sport } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';

const stores = [TarrowStore];

export function useLatestRun(userId: string): Sport | undefined {
  useEffect(() => {
    SportActionCreators.getLatestRuns(userId);
  }, [userId]);
  return useStores(stores, () => TarrowStore.getLatestRuns(userId)[0], [userId]);
}
