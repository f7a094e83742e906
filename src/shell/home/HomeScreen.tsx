/*
 * Draws the home screen from the state that a `Home` object holds: the opened tabs, the offline
 * bar and the tab bar. `useHome` supplies the object and `propsOfTabs` derives the tabs' props
 * from it, while the callbacks and refs made here act on that same object. Opened tabs stay
 * mounted, and switching only changes which one is active and showing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { UserHelpers } from '@/core/user/UserHelpers';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { DemoFlag } from '@/settings';
import { type HomeTab, HomeTabBar, TAB_BAR_HEIGHT, type TabHandle } from '@/shared/home';
import { withNavigationFocus } from '@/shared/navigation';
import { defineSheet } from '@/shared/styling';
import { isInsightNew } from './badges';
import type { Home, HomeProps } from './Home';
import { LandingView } from './LandingView';
import { OfflineBar } from './OfflineBar';
import { createTabCallbacks, propsOfTabs } from './propsOfTabs';
import { TabSlot } from './TabSlot';
import { useHome } from './useHome';

/**
 * Also the order in which the tabs are rendered. A tab that is missing here would be neither
 * mounted nor given a ref.
 */
const SLOTS: readonly HomeTab[] = ['academy', 'reports', 'places', 'insights', 'food', 'coaching'];

function tabRefsOf(home: Home) {
  const refOf = (tab: HomeTab) => (handle: TabHandle | null) => {
    // A null handle removes the entry, so that `home.tabs` doesn't keep handles of tabs that are
    // gone.
    if (handle) home.tabs.set(tab, handle);
    else home.tabs.delete(tab);
  };
  // `Object.fromEntries` loses the key type. The cast is right only as long as `SLOTS` lists every
  // `HomeTab`.
  return Object.fromEntries(SLOTS.map((tab) => [tab, refOf(tab)])) as Record<HomeTab, ReturnType<typeof refOf>>;
}

/** Renders the main tabs above the tab bar. */
function HomeScreen(props: HomeProps) {
  const home = useHome(props);
  // Created once, from the `home` of the first render, and so relies on `useHome` returning the
  // same object each time. The refs below do too; new ones on each render would change the `onRef`
  // of every tab.
  const [operations] = useState(() => createTabCallbacks(home));
  const [tabRefs] = useState(() => tabRefsOf(home));
  const tabProps = propsOfTabs(home, operations);
  // Must stay below the hooks, since React needs the same hooks to run on each render.
  if (!tabProps) return null;

  const { state } = home;
  const { common, special } = tabProps;
  const { light, viewer, tw } = common;
  const styles = sheet(light);
  // While iOS is still "loading", `initialized` starts with just the reports, so that is the one
  // tab mounted along with the landing view.
  const isMounted = (tab: HomeTab) => state.initialized.has(tab) || (tab === 'reports' && state.tab === tab);
  // In the tab bar, `xBubble` is a sum: a new insight, 3 unread chats and an unread data review
  // make 5.
  return (
    <View style={styles.ground}>
      <StatusBarStyle light={light} />
      <NavigationBarStyle light={light} />
      {state.tab === 'loading' && <LandingView firstName={viewer.firstName} light={light} />}
      <View style={styles.tabs} pointerEvents="box-none">
        {SLOTS.filter(isMounted).map((tab) => {
          const active = state.tab === tab;
          // In the background the active tab stops showing, except for the reports. As
          // `backgrounded` is only set on iOS, this equals `active` elsewhere.
          const showing = active && (tab === 'reports' || !state.backgrounded);
          // Going back leads to the academy, and from the academy to the reports. In the props, a
          // tab's special values override the common ones, and `showing` and `onRef` override
          // both.
          return (
            <TabSlot
              key={tab}
              tab={tab}
              active={active}
              onBack={() => operations.handleTabSwitch(tab === 'academy' ? 'reports' : 'academy')}
              props={{ ...common, ...special[tab], showing, onRef: tabRefs[tab] }}
            />
          );
        })}
      </View>
      {state.isOffline && <OfflineBar onRetry={operations.handleReconnect} />}
      <HomeTabBar
        selected={state.tab}
        tabSwitch={operations.handleTabSwitch}
        light={light}
        trainingWheels={tw}
        hideCoach={state.hideCoach}
        hideScore={state.hideScore}
        foodOff={state.foodOff}
        dimmed={state.dimmed}
        unreadChats={state.unreadChats}
        latestBubble={state.yesterdayUnread ? 1 : 0}
        xBubble={(isInsightNew(state) ? 1 : 0) + (state.unreadChats ?? 0) + (state.dataReviewUnread ? 1 : 0)}
        healthScore={
          state.healthScore &&
          TextUtils.getRoundedHealthScoreNumber(
            state.healthScore,
            state.scoreAnalysis,
            UserHelpers.hasStrictGrades(state.attributes),
          )
        }
        showHealthScore={state.hasHealthscore || DemoFlag}
        // Without an alert, the store returns a new empty object each time, which would re-render the tab bar.
        alert={state.healthAlert?.type ? state.healthAlert : undefined}
        isRetailDemo={DemoFlag}
      />
    </View>
  );
}

/**
 * The wrapper supplies the focus props, which `Home.isFocused` reads.
 */
export default withNavigationFocus(HomeScreen, 'Home');

/**
 * The margin keeps the bottom of the tabs clear of the tab bar.
 */
const sheet = defineSheet(({ colors }) => ({
  ground: { flex: 1, backgroundColor: colors.background },
  tabs: { flex: 1, marginBottom: TAB_BAR_HEIGHT },
}));
