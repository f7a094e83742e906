/*
 * Builds the refresh control of a list, whose spinner runs for a fixed time after a pull and
 * doesn't wait for the handler's work.
 */
import { type ReactElement, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { isIos } from '@/platform/os';
import { useTimers } from '@/shared/useTimers';

const REFRESHING = 1200;

/** For lists of a day. Only iPhones have it. */
export function usePullToRefresh(handleRefresh?: () => void): ReactElement<RefreshControlProps> | undefined {
  const timers = useTimers();
  const [refreshing, setRefreshing] = useState(false);
  // Comes after the hooks, because React needs the same hooks in each render.
  if (!isIos) return undefined;
  const refresh = () => {
    setRefreshing(true);
    handleRefresh?.();
    timers.after(REFRESHING, () => setRefreshing(false));
  };
  return <RefreshControl refreshing={refreshing} onRefresh={refresh} tintColor="#15c0ff" />;
}
