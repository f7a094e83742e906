import { type ComponentType, useLayoutEffect, useState } from 'react';
import { type HomeTab, type HomeTabProps, PersistentTab } from '@/shared/home';
import { ScreenLoading } from '../navigator/ScreenLoading';
import { tabs } from './tabs';

type Tab = ComponentType<HomeTabProps>;

const loaded = new Map<HomeTab, Tab>();

async function load(tab: HomeTab): Promise<void> {
  // On phones, where all code is in one file, this runs the tab's code at once: not in the middle of React's work.
  await undefined;
  const found = await tabs[tab]();
  // The registry has tied each key to a screen that takes its properties.
  loaded.set(tab, found.default as Tab);
}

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
  // Not after the next frame: the code is on its way while the tab bar is painted.
  useLayoutEffect(() => {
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
  return state === 'failed' && <ScreenLoading failed onRetry={() => setState('loading')} />;
}

/** One tab of the home screen, whose code is loaded when it is first drawn. */
export function TabSlot(slot: Props) {
  return (
    <PersistentTab active={slot.active} light={slot.props.light} onBack={slot.onBack}>
      <TabContent {...slot} />
    </PersistentTab>
  );
}
