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

/** A linked screen takes this long at most to come in front of this one. */
const REFOCUS_AFTER = 600;
/** In milliseconds. */
const RETRY = 15_000;

/**
 * Where the app rests: after a start out of sight until the person comes, and under every screen that
 * a link has opened until the person leaves it.
 */
function BackgroundedScreen({ dontContinue, resetToHome }: ScreenProps<'Backgrounded'>) {
  const timers = useTimers();
  const [watchingForRefocus, setWatchingForRefocus] = useState(false);
  const [hasReset, setHasReset] = useState(false);

  useEffect(() => {
    timers.after(REFOCUS_AFTER, () => setWatchingForRefocus(true));
    // Home is not there to look for the network, and the linked screen waits for it.
    timers.every(RETRY, () => {
      if (UserStore.isOffline() && appState.isActive()) UserActionCreators.fetchViewer(true);
    });
  }, [timers]);

  useEffect(() => {
    if (dontContinue) return;
    // The person may have come back while this screen's code was still loading.
    if (appState.isActive()) resetToHome();
    return appState.listen((state) => {
      if (state === 'active') resetToHome();
    });
  }, [dontContinue, resetToHome]);

  // Every change of the stack redraws this screen, and may be the one that uncovers it.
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
