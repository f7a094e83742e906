import { type ComponentType, memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HomeTab, HomeTabProps } from '@/shared/home';
import { TabComing } from './TabComing';
import { tabs } from './tabs';

type Tab = ComponentType<HomeTabProps>;

const loaded = new Map<HomeTab, Tab>();

/** The tab's screen; nothing while it is on its way. */
function useTab(tab: HomeTab): Tab | undefined {
  const [screen, setScreen] = useState(() => loaded.get(tab));
  useEffect(() => {
    if (screen) return;
    let open = true;
    tabs[tab]?.().then(({ default: found }) => {
      // The registry has tied each key to a screen that takes its properties.
      loaded.set(tab, found as Tab);
      if (open) setScreen(() => found as Tab);
    });
    return () => {
      open = false;
    };
  }, [screen, tab]);
  return screen;
}

interface Props {
  tab: HomeTab;
  active: boolean;
  props: HomeTabProps;
}

/**
 * The place of one tab. A tab stays mounted behind the others, and does not redraw there: it gets what
 * it missed when it shows again.
 */
export const TabSlot = memo(
  function TabSlot({ tab, active, props }: Props) {
    const Screen = useTab(tab);
    return (
      <View style={[styles.slot, !active && styles.hidden]} aria-hidden={!active}>
        {Screen ? <Screen {...props} /> : !tabs[tab] && <TabComing tab={tab} light={props.light} />}
      </View>
    );
  },
  (before, now) => !before.active && !now.active,
);

const styles = StyleSheet.create({
  slot: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  hidden: { display: 'none' },
});
