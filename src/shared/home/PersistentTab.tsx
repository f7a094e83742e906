import { memo, type ReactNode, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { inBrowser } from '@/platform/os';
import { IsTabVisible } from '@/shared/hooks/useRefetchWhenStale';
import { invisible, ThemeProvider } from '@/shared/styling';
import { ErrorBoundary } from '@/shared/ui/ErrorBoundary';

interface Props {
  active: boolean;
  light: boolean;
  /** Leaves a tab that could not be drawn. */
  onBack: () => void;
  children: ReactNode;
}

/**
 * The place of one tab. A tab stays mounted behind the others, and does not redraw there: it gets what
 * it missed when it shows again.
 */
export const PersistentTab = memo(
  function KeptTab({ active, light, onBack, children }: Props) {
    const content = (
      <IsTabVisible value={active}>
        <ThemeProvider light={light}>
          <ErrorBoundary onBack={onBack}>{children}</ErrorBoundary>
        </ThemeProvider>
      </IsTabVisible>
    );
    // What nobody sees yet waits until what they do see is drawn, and a tab that comes back shows before it catches up.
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
