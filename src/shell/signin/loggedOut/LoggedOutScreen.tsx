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
import { useNextScreens } from '../useNextScreens';
import { OfflineView } from './OfflineView';
import { OnlineView } from './OnlineView';
import { loggedOutStyles as styles } from './styles';
import { useIntro } from './useIntro';

const PATIENCE = 5000;
/** In ms. A phone that wakes, or has just let the app use the network, may still lose the first request. */
const SECOND_TRY = 2000;

/** Where a device on which nobody is signed in begins. */
export default function LoggedOutScreen({ navigation, resetToHome }: ScreenProps<'LoggedOut'>) {
  const account = useAccount();
  const timers = useTimers();
  const intro = useIntro(account.viewerFetched && !account.viewer);
  /** The account when the wait for it ran out. Until it changes, nobody counts as signed in. */
  const [gaveUpOn, setGaveUpOn] = useState<Account>();
  /** The account as it was when the person last asked for it. */
  const [askedIn, setAskedIn] = useState<Account>();
  /** The store stays offline until an account arrives, which never happens for a guest. */
  const [reached, setReached] = useState(false);
  const latest = useRef(account);
  latest.current = account;
  const username = account.viewer?.username;
  const isCutOff = account.viewerFetched && account.offline && !reached;
  useNextScreens('LoginEmail', 'Signup');

  // Whoever signs in on a screen above this one ends here too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each person
  useEffect(() => {
    if (username) resetToHome();
  }, [username]);

  useEffect(() => {
    if (isSignedIn(readAccount())) return;
    timers.after(PATIENCE, () => setGaveUpOn(latest.current));
  }, [timers]);

  // At the very first start an iPhone asks whether the app may use the local network, and holds its requests off meanwhile.
  useEffect(() => {
    if (!isCutOff) return;
    const lookAgain = () =>
      UserActionCreators.fetchViewer(true, (message) => {
        if (message === ACCOUNT_REFUSED) setReached(true);
      });
    return appState.listen((state) => {
      if (state !== 'active') return;
      lookAgain();
      timers.after(SECOND_TRY, lookAgain);
    });
  }, [isCutOff, timers]);

  function handleReconnectPress() {
    setAskedIn(account);
    UserActionCreators.fetchViewer(true, (message) => {
      const answered = message === ACCOUNT_REFUSED;
      if (answered) setReached(true);
      // A guest just gets the sign-in buttons; a member is told why they are not signed in.
      if (!answered || account.auth) alert(message);
    });
  }

  return (
    <View style={LaunchStyles.container}>
      {isCutOff ? (
        <OfflineView
          intro={intro}
          member={Boolean(account.auth) && account !== gaveUpOn}
          busy={account === askedIn}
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
