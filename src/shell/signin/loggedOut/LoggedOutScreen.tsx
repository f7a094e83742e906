import { useEffect, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { ACCOUNT_REFUSED } from '@/core/user/creators/viewerLoading';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { appState } from '@/platform/appState';
import { useTimers } from '@/shared/hooks/useTimers';
import type { ScreenProps } from '@/shared/navigation';
import { type Account, isSignedIn, readAccount, useAccount } from '../account';
import { LaunchSplash } from '../launch/LaunchSplash';
import { LaunchStyles } from '../launch/LaunchStyles';
import { usePreloadScreens } from '../usePreloadScreens';
import { OfflineView } from './OfflineView';
import { OnlineView } from './OnlineView';
import { loggedOutStyles as styles } from './styles';
import { useIntro } from './useIntro';

const ACCOUNT_TIMEOUT = 5000;
/**
 * In milliseconds. The first request may fail if the app has only just resumed, or has just been allowed to use the
 * network.
 */
const SECOND_ATTEMPT_AFTER = 2000;

/** The first screen of a device on which nobody is signed in. */
export default function LoggedOutScreen({ navigation, resetToHome }: ScreenProps<'LoggedOut'>) {
  const account = useAccount();
  const timers = useTimers();
  const intro = useIntro(account.viewerFetched && !account.viewer);
  /**
   * What `useAccount` returned when `ACCOUNT_TIMEOUT` was over. While it still returns the same object, a user with an auth
   * token sees the offline page for guests.
   */
  const [timedOutAccount, setTimedOutAccount] = useState<Account>();
  /** The account at the time when the user last pressed the retry button. */
  const [retriedAccount, setRetriedAccount] = useState<Account>();
  /**
   * Whether the back end has responded. The store stays offline until it receives an account, which a guest doesn't have.
   */
  const [hasResponse, setHasResponse] = useState(false);
  const latest = useRef(account);
  latest.current = account;
  const username = account.viewer?.username;
  const isOffline = account.viewerFetched && account.offline && !hasResponse;
  usePreloadScreens('LoginEmail', 'Signup');

  // Also runs after a sign-in on a screen above this one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each user
  useEffect(() => {
    if (username) resetToHome();
  }, [username]);

  useEffect(() => {
    if (isSignedIn(readAccount())) return;
    timers.after(ACCOUNT_TIMEOUT, () => setTimedOutAccount(latest.current));
  }, [timers]);

  // At the very first start, iOS asks whether the app may use the local network, and blocks its requests until the user has
  // answered. The app then becomes active again, and retries.
  useEffect(() => {
    if (!isOffline) return;
    const retry = () =>
      UserActionCreators.fetchViewer(true, (message) => {
        if (message === ACCOUNT_REFUSED) setHasResponse(true);
      });
    return appState.listen((state) => {
      if (state !== 'active') return;
      retry();
      timers.after(SECOND_ATTEMPT_AFTER, retry);
    });
  }, [isOffline, timers]);

  function handleReconnectPress() {
    setRetriedAccount(account);
    UserActionCreators.fetchViewer(true, (message) => {
      const answered = message === ACCOUNT_REFUSED;
      if (answered) setHasResponse(true);
      // If the back end has responded, a guest sees the sign-in buttons and needs no message. A user with an auth token has
      // to be told why they are not signed in.
      if (!answered || account.auth) alert(message);
    });
  }

  return (
    <View style={LaunchStyles.container}>
      {isOffline ? (
        <OfflineView
          intro={intro}
          member={Boolean(account.auth) && account !== timedOutAccount}
          busy={account === retriedAccount}
          onRetry={handleReconnectPress}
        />
      ) : (
        <OnlineView
          intro={intro}
          onSignup={() => navigation.navigate('Signup', { email: '' })}
          onLogin={() => navigation.navigate('LoginEmail')}
          onTour={() => navigation.navigate('Tour', { from: 'login' })}
          onDemo={() => navigation.navigate('Demo', { from: 'intro' })}
        />
      )}
      <Animated.View style={[styles.fill, styles.splash, intro.splash]}>
        <LaunchSplash />
      </Animated.View>
    </View>
  );
}
