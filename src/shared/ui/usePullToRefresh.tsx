import { type ReactElement, useState } from 'react';
import type { RefreshControlProps } from 'react-native';
import { useInsets } from '@/platform/insets';
import { useTimers } from '@/shared/hooks/useTimers';
import { PullControl } from './PullControl';

const SHOWN_FOR = 1200;
const BLUE = '#15c0ff';

export interface PullToRefreshProps {
  /** Turns on pull to refresh. */
  onRefresh?: (() => unknown) | null;
  /** Whether the spinner shows. By default, it shows for a moment after each pull. */
  refreshing?: boolean | null;
  refreshTint?: string;
  /** The view begins at the screen's top edge, where the status bar and the notch would hide the spinner. */
  fromTop?: boolean;
}

/** The `refreshControl` of a scroll view or a list. `Page` and `List` have it built in. */
export function usePullToRefresh(pulling: PullToRefreshProps): ReactElement<RefreshControlProps> | undefined {
  const { onRefresh, refreshing, refreshTint = BLUE, fromTop } = pulling;
  const { top } = useInsets();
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
      {...(fromTop && { progressViewOffset: top, style: inFront })}
    />
  );
}

/**
 * iOS puts the spinner behind the content. With `fromTop`, the spinner is further down, where the content's background
 * would hide it.
 */
const inFront = { zIndex: 1 };
