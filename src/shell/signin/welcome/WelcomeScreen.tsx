import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { alert } from '@/platform/alert';
import { onBackPress } from '@/platform/backButton';
import { deviceStore } from '@/platform/deviceStore';
import { type Focus, type ScreenProps, useOpened, withNavigationFocus } from '@/shared/navigation';
import { useTimers } from '@/shared/useTimers';
import { readAccount, useAccount } from '../account';
import { refreshAccount, registerNewsletter } from './firstRun';
import { Step } from './Step';
import { welcomeStyles as styles } from './styles';
import { useSetup } from './useSetup';
import { WelcomeHeader } from './WelcomeHeader';
import { isPhoneLayout, type StepKey, welcomeSteps } from './welcomeSteps';

/** Leads somebody whose device is not set up yet from step to step. */
function WelcomeScreen({ navigation, resetToHome, isComponentFocused }: ScreenProps<'Welcome'> & Focus) {
  const { viewer } = useAccount();
  const { setup, goTo, askForNotifications } = useSetup(isComponentFocused, viewer?.daysSinceSignup);
  const timers = useTimers();
  const focused = useRef(isComponentFocused);
  focused.current = isComponentFocused;

  // Back would lead to a home that is not set up.
  useEffect(() => onBackPress(() => focused.current), []);

  useOpened(() => {
    timers.after(400, () => refreshAccount(readAccount().viewer));
    timers.after(900, () => registerNewsletter(readAccount().viewer));
  });

  async function handleHomePress() {
    if (isPhoneLayout(setup)) {
      if (!setup.syncedHealthkit)
        return alert(
          'Data missing',
          'Sync your steps from Apple Health first, so you will be able to see data in the app',
        );
      if (!setup.notificationsAllowed && !setup.notificationsAsked)
        return alert('', 'Please set up notifications so we can send you important reminders');
    }
    await deviceStore.set('hasSetupSync', 'yes').catch(() => {});
    resetToHome();
  }

  if (!viewer) return null;

  const handlers: Record<StepKey, () => void> = {
    healthkit() {
      if (!setup.syncedHealthkit) navigation.navigate('Healthkit', { onlyFull: false, onlyQuick: true });
    },
    places() {
      goTo('places');
      navigation.navigate('PlacesSetup', { from: 'welcome' });
    },
    integrations() {
      goTo('integrations');
      navigation.navigate('Integrations', { from: 'welcome' });
    },
    account() {
      goTo('account');
      navigation.navigate('Settings', { from: 'welcome' });
    },
    notifications: () => askForNotifications(viewer.id),
    home: handleHomePress,
  };

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <WelcomeHeader viewer={viewer} />
      <View style={styles.steps}>
        {welcomeSteps(setup).map((step, i) => (
          <Step key={step.key} step={step} number={i + 1} onPress={handlers[step.key]} />
        ))}
      </View>
    </ScrollView>
  );
}

export default withNavigationFocus(WelcomeScreen, 'Welcome');
