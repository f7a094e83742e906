import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { appState } from '@/platform/appState';
import { useTimers } from '@/shared/hooks/useTimers';
import { NavigationService, type ScreenProps, withNavigationFocus } from '@/shared/navigation';
import { LaunchButton } from '../signin/launch/LaunchButton';
import { LaunchSplash } from '../signin/launch/LaunchSplash';
import { LaunchStyles as styles } from '../signin/launch/LaunchStyles';

/**
 * In milliseconds. After a link has opened the app, its screen takes this long to cover the resume screen. Only from then
 * on does a visible resume screen mean that the user has gone back.
 */
const REFOCUS_AFTER = 600;
/** In milliseconds. */
const RETRY = 15_000;

/**
 * The screen at the bottom of the stack after a launch or a long time in the background, and under every screen that a link
 * has opened. It resets the stack to the home screen as soon as the app is active, or when the user leaves the linked
 * screen.
 */
function BackgroundedScreen({ dontContinue, resetToHome }: ScreenProps<'Backgrounded'>) {
  const timers = useTimers();
  const [watchingForRefocus, setWatchingForRefocus] = useState(false);
  const [hasReset, setHasReset] = useState(false);

  useEffect(() => {
    timers.after(REFOCUS_AFTER, () => setWatchingForRefocus(true));
    // Usually the home screen reconnects the app, but it isn't mounted now. So this screen does, because a screen that a
    // link has opened on top may need the network.
    timers.every(RETRY, () => {
      if (UserStore.isOffline() && appState.isActive()) UserActionCreators.fetchViewer(true);
    });
  }, [timers]);

  useEffect(() => {
    if (dontContinue) return;
    // The app may have become active while this screen's code was still loading.
    if (appState.isActive()) resetToHome();
    return appState.listen((state) => {
      if (state === 'active') resetToHome();
    });
  }, [dontContinue, resetToHome]);

  // Runs after every render: any change of the stack re-renders this screen, and may have brought it to the top.
  useEffect(() => {
    if (hasReset || !dontContinue || !watchingForRefocus) return;
    const route = NavigationService.getCurrentRoute();
    console.log('Backgrounded screen route is', route);
    if (route !== 'Backgrounded') return;
    console.log('Lets reset!!!');
    setHasReset(true);
    resetToHome();
  });

  if (hasReset) return null;
  return (
    <View style={styles.container}>
      <LaunchSplash />
      <View style={[styles.resume, styles.buttonRow]}>
        <LaunchButton title="Welcome back!" subtitle="Tap here to start the app" onPress={resetToHome} />
      </View>
    </View>
  );
}

export default withNavigationFocus(BackgroundedScreen);
