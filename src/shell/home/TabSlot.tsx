import { type ComponentType, memo, useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HomeTab, HomeTabProps } from '@/shared/home';
import { LookProvider } from '@/shared/styling';
import { ErrorBoundary } from '@/shared/ui/ErrorBoundary';
import { ScreenLoading } from '../navigator/ScreenLoading';
import { TabComing } from './TabComing';
import { tabs } from './tabs';

type Tab = ComponentType<HomeTabProps>;

const loaded = new Map<HomeTab, Tab>();

async function load(tab: HomeTab): Promise<void> {
  const found = await tabs[tab]?.();
  // The registry has tied each key to a screen that takes its properties.
  if (found) loaded.set(tab, found.default as Tab);
}

/** Asks for a tab's module before the tab is drawn. Without a network the tab says so itself. */
export const preloadTab = (tab: HomeTab): void => void load(tab).catch(() => {});

interface Props {
  tab: HomeTab;
  active: boolean;
  props: HomeTabProps;
  /** Leaves a tab that could not be drawn. */
  onBack: () => void;
}

function TabContent({ tab, props }: Props) {
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const Screen = loaded.get(tab);
  const missing = !Screen && state === 'loading';
  useEffect(() => {
    if (!missing) return;
    let open = true;
    load(tab).then(
      () => open && setState('ready'),
      () => open && setState('failed'),
    );
    return () => {
      open = false;
    };
  }, [missing, tab]);
  if (Screen) return <Screen {...props} />;
  if (!tabs[tab]) return <TabComing tab={tab} light={props.light} />;
  return state === 'failed' && <ScreenLoading failed onRetry={() => setState('loading')} />;
}

/**
 * The place of one tab. A tab stays mounted behind the others, and does not redraw there: it gets what
 * it missed when it shows again.
 */
export const TabSlot = memo(
  function TabSlot(slot: Props) {
    // What nobody sees yet waits until what they do see is drawn.
    const drawn = useDeferredValue(true, slot.active);
    return (
      <View style={[styles.slot, !slot.active && styles.hidden]} aria-hidden={!slot.active}>
        <LookProvider light={slot.props.light}>
          <ErrorBoundary onBack={slot.onBack}>{drawn && <TabContent {...slot} />}</ErrorBoundary>
        </LookProvider>
      </View>
    );
  },
  (before, now) => !before.active && !now.active,
);

const styles = StyleSheet.create({
  slot: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  hidden: { display: 'none' },
});
