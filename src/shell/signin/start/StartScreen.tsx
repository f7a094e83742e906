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

const ACCOUNT_TIMEOUT = 4000;

/** Shown while the app finds out whether the user is signed in. */
export default function StartScreen({ resetToHome, resetToBackgrounded, resetToLoggedOut }: ScreenProps<'Start'>) {
  const account = useAccount();
  const timers = useTimers();
  const leaving = useRef(false);
  const [isDestinationKnown] = useState(() => destinationOf(account, appState.isActive()) !== undefined);

  function leaveFor(destination: Destination) {
    if (leaving.current) return;
    leaving.current = true;
    ({ Home: resetToHome, Backgrounded: resetToBackgrounded, LoggedOut: resetToLoggedOut })[destination]();
  }

  function routeToLoggedInOrOut() {
    const destination = destinationOf(readAccount(), appState.isActive());
    if (destination) leaveFor(destination);
    else timers.after(ACCOUNT_TIMEOUT, delayedBootup);
  }

  /**
   * If the account has not arrived in time, opens the logged-out screen, which goes home if the account arrives later. But
   * the start screen stays open in two cases:
   * - The device is offline: the button of the start screen retries.
   * - The system has launched the app in the background: while the device is locked, the auth token can't be read.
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

  function retry() {
    UserActionCreators.fetchViewer(false);
    routeToLoggedInOrOut();
  }

  // The destination is already known, and rendering the splash would only delay it.
  if (isDestinationKnown) return <View style={LaunchStyles.container} />;
  return (
    <View style={LaunchStyles.container}>
      <LaunchSplash />
      <View style={[LaunchStyles.resume, LaunchStyles.buttonRow]}>
        <LaunchButton dimmed title="Welcome back!" subtitle="Tap here to continue" onPress={retry} />
      </View>
    </View>
  );
}
