import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { appState } from '@/platform/appState';
import { useTimers } from '@/shared/hooks/useTimers';
import type { ScreenProps } from '@/shared/navigation';
import { readAccount, useAccount } from '../account';
import { LaunchButton } from '../launch/LaunchButton';
import { LaunchSplash } from '../launch/LaunchSplash';
import { LaunchStyles } from '../launch/LaunchStyles';
import { type Destination, destinationOf } from './destination';

const PATIENCE = 4000;

/** Up while the app finds out whether somebody is signed in. */
export default function StartScreen({ resetToHome, resetToBackgrounded, resetToLoggedOut }: ScreenProps<'Start'>) {
  const account = useAccount();
  const timers = useTimers();
  const leaving = useRef(false);
  const [passing] = useState(() => destinationOf(account, appState.isActive()) !== undefined);

  function leaveFor(destination: Destination) {
    if (leaving.current) return;
    leaving.current = true;
    ({ Home: resetToHome, Backgrounded: resetToBackgrounded, LoggedOut: resetToLoggedOut })[destination]();
  }

  function routeToLoggedInOrOut() {
    const destination = destinationOf(readAccount(), appState.isActive());
    if (destination) leaveFor(destination);
    else timers.after(PATIENCE, delayedBootup);
  }

  /**
   * No answer yet. Offline, the button is the way to try again; otherwise the answer may come later too. Nor is anybody a
   * newcomer because the phone has started the app by itself and cannot read the sign-in while it is locked.
   */
  function delayedBootup() {
    const { viewer, offline } = readAccount();
    if (!viewer && !offline && appState.isActive()) leaveFor('LoggedOut');
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, on opening
  useEffect(routeToLoggedInOrOut, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the account is a new record after every change
  useEffect(() => {
    const destination = destinationOf(account, appState.isActive());
    if (destination) leaveFor(destination);
  }, [account]);

  function askAgain() {
    UserActionCreators.fetchViewer(false);
    routeToLoggedInOrOut();
  }

  // When the destination is known already, drawing the splash would only delay it.
  if (passing) return <View style={LaunchStyles.container} />;
  return (
    <View style={LaunchStyles.container}>
      <LaunchSplash />
      <View style={[LaunchStyles.resume, LaunchStyles.buttonRow]}>
        <LaunchButton dimmed title="Welcome back!" subtitle="Tap here to continue" onPress={askAgain} />
      </View>
    </View>
  );
}
