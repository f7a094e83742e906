import { type ReactElement, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';
import { useTimers } from '@/shared/useTimers';

const REFRESHING = 1200;
const BLUE = '#15c0ff';

/** For lists of a day: pulled down, they show for a moment that the day is asked for anew. */
export function usePullToRefresh(handleRefresh?: () => void): ReactElement<RefreshControlProps> {
  const timers = useTimers();
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    handleRefresh?.();
    timers.after(REFRESHING, () => setRefreshing(false));
  };
  return <RefreshControl refreshing={refreshing} onRefresh={refresh} tintColor={BLUE} colors={[BLUE]} />;
}
