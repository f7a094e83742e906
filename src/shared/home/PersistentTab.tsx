import { memo, type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { inBrowser } from '@/platform/os';
import { IsTabVisibleContext } from '@/shared/hooks/useRefetchWhenStale';
import { invisible, ThemeProvider } from '@/shared/styling';
import { ErrorBoundary } from '@/shared/ui/ErrorBoundary';

interface Props {
  active: boolean;
  light: boolean;
  /** Switches to another tab, if this one has failed to render. */
  onBack: () => void;
  children: ReactNode;
}

/** Holds one tab. A hidden tab stays mounted, but doesn't re-render until it is shown again. */
export const PersistentTab = memo(
  function PersistentTab({ active, light, onBack, children }: Props) {
    const content = (
      <IsTabVisibleContext value={active}>
        <ThemeProvider light={light}>
          <ErrorBoundary onBack={onBack}>{children}</ErrorBoundary>
        </ThemeProvider>
      </IsTabVisibleContext>
    );
    // A tab that is hidden when it mounts renders its content only after the visible tab has rendered. A tab that is shown
    // again appears with its old content first, and then updates.
    const drawn = useDeferredValue(content, active ? content : null);
    return (
      <View style={[styles.slot, !active && styles.hidden]} aria-hidden={!active}>
        {drawn}
      </View>
    );
  },
  (before, now) => !before.active && !now.active,
);

const styles = StyleSheet.create({
  slot: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  hidden: inBrowser ? invisible : { display: 'none' },
});
