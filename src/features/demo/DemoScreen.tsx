import { lazy, Suspense, useCallback, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { Credentials } from '@/core/user/Credentials';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { onSystemColorScheme, systemColorScheme } from '@/platform/appearance';
import { onBackPress } from '@/platform/backButton';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { isIos } from '@/platform/os';
import { StatusBarStyle } from '@/platform/StatusBarStyle';
import { type HomeTab, HomeTabBar, PersistentTab, TAB_BAR_HEIGHT } from '@/shared/home';
import { useDemoData } from '@/shared/hooks/useDemoData';
import {
  type Navigation,
  NavigationService,
  type RouteName,
  type ScreenProps,
  useIsScreenFocused,
} from '@/shared/navigation';
import { defineSheet } from '@/shared/styling';
import { Spinner } from '@/shared/ui';
import { IsDemoContext } from '@/shared/webview';

// Loaded lazily, as on the home screen. Static imports would add this code to the initial bundle, and delay the first
// screen.
const ScoreTab = lazy(() => import('@/features/score/entries/tab'));
const TrackTab = lazy(() => import('@/features/reports/entries/tab'));

const TABS: readonly HomeTab[] = ['insights', 'reports'];

/** All other screens require a signed-in user. */
const OPEN_TO_VISITORS: readonly RouteName[] = ['HealthScore', 'Quiz'];

const navigate: Navigation['navigate'] = (route, ...params) => {
  // The reports link to the signed-in user's score. In the demo, that link opens the demo's score.
  if (route === 'HealthScore') NavigationService.navigate('HealthScore', { from: 'pro', demo: true });
  else if (UserStore.getViewer() || OPEN_TO_VISITORS.includes(route)) NavigationService.navigate(route, ...params);
  else alert('Feature not enabled for this demo');
};

/** Two tabs for people who have no account yet: the health tab with canned data, and the reports of the demo account. */
export default function DemoScreen({ from, canGoBack, navigation }: ScreenProps<'Demo'>) {
  const light = useSyncExternalStore(onSystemColorScheme, systemColorScheme) !== 'dark';
  const styles = sheet(light);
  const isFocused = useIsScreenFocused();
  const [tab, setTab] = useState<HomeTab>('insights');
  const [opened, setOpened] = useState([tab]);

  // Loads the data of the health tab in parallel with its code.
  useDemoData(true);

  const handleTabSwitch = useCallback((chosen: HomeTab) => {
    setOpened((tabs) => (tabs.includes(chosen) ? tabs : [...tabs, chosen]));
    setTab(chosen);
  }, []);

  const handleBackButton = useEffectEvent(() => {
    if (!navigation.isFocused() || canGoBack || tab === 'reports') return false;
    handleTabSwitch('reports');
    return true;
  });
  useEffect(() => (isIos ? undefined : onBackPress(() => handleBackButton())), []);

  useEffect(() => analytics.logEvent('Demo', { from }), [from]);

  useEffect(Credentials.beginDemo, []);

  const common = { viewer: UserStore.getDemoViewer(), light, isFocused, navigate };
  return (
    <View style={styles.ground}>
      <StatusBarStyle light={light} />
      <NavigationBarStyle light={light} />
      <View style={styles.tabs}>
        <IsDemoContext value>
          {TABS.filter((key) => opened.includes(key)).map((key) => (
            <PersistentTab key={key} active={key === tab} light={light} onBack={navigation.goBack}>
              <Suspense fallback={<Spinner fill />}>
                {key === 'insights' ? (
                  <ScoreTab {...common} showing={key === tab} demo canGoBack={canGoBack} />
                ) : (
                  <TrackTab {...common} showing={key === tab} tl={false} />
                )}
              </Suspense>
            </PersistentTab>
          ))}
        </IsDemoContext>
      </View>
      <HomeTabBar only={TABS} selected={tab} tabSwitch={handleTabSwitch} light={light} isRetailDemo showHealthScore />
    </View>
  );
}

const sheet = defineSheet(({ pick }) => ({
  ground: { flex: 1, backgroundColor: pick('#000', '#fff') },
  tabs: { flex: 1, marginBottom: TAB_BAR_HEIGHT },
}));
