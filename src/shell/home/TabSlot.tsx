import { type ComponentType, useLayoutEffect, useState } from 'react';
import { type HomeTab, type HomeTabProps, PersistentTab } from '@/shared/home';
import { ScreenLoading } from '../navigator/ScreenLoading';
import { tabs } from './tabs';

type Tab = ComponentType<HomeTabProps>;

const loaded = new Map<HomeTab, Tab>();

async function load(tab: HomeTab): Promise<void> {
  // On phones, all code is in one bundle, so `import()` runs the tab's code at once. This pause lets React finish the
  // current update first.
  await undefined;
  const found = await tabs[tab]();
  // The cast is safe: the type of `tabs` already checks that each component takes the props of its tab.
  loaded.set(tab, found.default as Tab);
}

interface Props {
  tab: HomeTab;
  active: boolean;
  props: HomeTabProps;
  /** Leaves a tab that could not be rendered. */
  onBack: () => void;
}

function TabContent({ tab, props }: Props) {
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const Screen = loaded.get(tab);
  const missing = !Screen && state === 'loading';
  // A layout effect starts to load the code before the tab bar is painted. `useEffect` might start only after that.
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

/** One tab of the home screen. Its code is loaded when it is first rendered. */
export function TabSlot(slot: Props) {
  return (
    <PersistentTab active={slot.active} light={slot.props.light} onBack={slot.onBack}>
      <TabContent {...slot} />
    </PersistentTab>
  );
}
