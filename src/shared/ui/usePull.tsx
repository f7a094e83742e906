import { type ReactElement, useState } from 'react';
import type { RefreshControlProps } from 'react-native';
import { useTimers } from '@/shared/hooks/useTimers';
import { PullControl } from './PullControl';

const SHOWN_FOR = 1200;
const BLUE = '#15c0ff';

export interface Pulling {
  /** Makes it one that can be pulled down. */
  onRefresh?: (() => unknown) | null;
  /** Whether the spinner shows. Left out, it shows for a moment after each pull. */
  refreshing?: boolean | null;
  refreshTint?: string;
}

/** The `refreshControl` of a scroll view or a list. `Page` and `List` have it built in. */
export function usePull(pulling: Pulling): ReactElement<RefreshControlProps> | undefined {
  const { onRefresh, refreshing, refreshTint = BLUE } = pulling;
  const timers = useTimers();
  const [justPulled, setJustPulled] = useState(false);
  if (!onRefresh) return undefined;
  const refresh = () => {
    setJustPulled(true);
    timers.after(SHOWN_FOR, () => setJustPulled(false));
    onRefresh();
  };
  return (
    <PullControl
      refreshing={refreshing ?? justPulled}
      onRefresh={refresh}
      tintColor={refreshTint}
      colors={[refreshTint]}
    />
  );
}
