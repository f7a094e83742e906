/*
 * Shows numbered setup steps under a greeting and lets the user into the app from the last one.
 * useSetup keeps what is done, welcomeSteps turns that into rows, and the screen joins each row to
 * a handler by its key. Pressing places, integrations or account leaves a mark and opens another
 * screen; the tick appears after the return, when useSetup reads the marks. The home step checks
 * what an iPhone still needs, stores that the setup is finished and then resets to the home
 * screen.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { Viewer } from '@/core/user/records';
import { alert } from '@/platform/alert';
import { onBackPress } from '@/platform/backButton';
import { NavigationBarStyle } from '@/platform/NavigationBarStyle';
import { useNotchHeight } from '@/shared/hooks/useNotchHeight';
import { useTimers } from '@/shared/hooks/useTimers';
import { FallbackImage, SlantView } from '@/shared/image';
import { type FocusProps, type ScreenProps, useOnOpened, withNavigationFocus } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { lightColors } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { storeFinishedSetup } from '../../home/setupCheck';
import { readAccount, useAccount } from '../account';
import { NightScene } from '../scene/NightScene';
import { refreshAccount, registerNewsletter } from './firstRun';
import { welcomeStyles as styles } from './styles';
import { useSetup } from './useSetup';
import { isPhoneLayout, type StepKey, type WelcomeStep, welcomeSteps } from './welcomeSteps';

/** Guides the user through the steps of setting up the app on this device. */
function WelcomeScreen({ navigation, resetToHome, isComponentFocused }: ScreenProps<'Welcome'> & FocusProps) {
  const { viewer } = useAccount();
  const { setup, goTo, askForNotifications } = useSetup(isComponentFocused, viewer?.daysSinceSignup);
  const timers = useTimers();
  // The back handler below is registered once, so on its own it would keep the focus value of the
  // first render. The ref lets it read the latest one, and it stops holding the button back while
  // another screen is in front.
  const focused = useRef(isComponentFocused);
  focused.current = isComponentFocused;

  // Disables the back button, which would open the home screen before the app is set up.
  useEffect(() => onBackPress(() => focused.current), []);

  useOnOpened(() => {
    // The viewer is read when the timer fires, not when it is set, so a change within those 400 ms
    // is picked up.
    timers.after(400, () => refreshAccount(readAccount().viewer));
    timers.after(900, () => registerNewsletter(readAccount().viewer));
  });

  async function handleHomePress() {
    // Android and iPad skip both checks. A refused permission passes the second one, since
    // notificationsAsked is then true. Places and the username are not checked here: they can only
    // dim the home step.
    if (isPhoneLayout(setup)) {
      if (!setup.syncedHealthkit)
        return alert(
          'Data missing',
          'Sync your steps from Apple Health first, so you will be able to see data in the app',
        );
      if (!setup.notificationsAllowed && !setup.notificationsAsked)
        return alert('', 'Please set up notifications so we can send you important reminders');
    }
    // The write must finish before the screen is left. If it rejects, the reset does not happen.
    await storeFinishedSetup();
    resetToHome();
  }

  // Has to stay below the hooks, because React needs them to run in the same order on each render.
  if (!viewer) return null;

  // A step whose handler is undefined becomes read-only. That happens to HealthKit once it is
  // synced, while the other steps stay pressable even when done.
  const handlers: Record<StepKey, (() => void) | undefined> = {
    healthkit: setup.syncedHealthkit
      ? undefined
      : () => navigation.navigate('Healthkit', { onlyFull: false, onlyQuick: true }),
    places() {
      // The mark must be set by the time this screen regains focus, because that is when it is
      // turned into a tick.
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
      <NavigationBarStyle light />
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

interface Props {
  step: WelcomeStep;
  number: number;
  /** Undefined if there is nothing left to do. */
  onPress: (() => void) | undefined;
}

/**
 * The spoken label carries the done state, because the check picture replaces the number. Being
 * dimmed does not disable a row; only a missing onPress does.
 */
function Step({ step: { name, done, dimmed, nameDimmed, arrow }, number, onPress }: Props) {
  return (
    <Touchable
      label={done ? `${name}, done` : name}
      onPress={onPress}
      readOnly={!onPress}
      style={[styles.step, dimmed && styles.stepDimmed]}
      pressedStyle={styles.stepPressed}
    >
      <View style={[styles.number, done && styles.numberDone]}>
        {done ? (
          <Picture name="check.png" tint="#fff" style={styles.check} />
        ) : (
          <Text style={styles.numberText}>{number}</Text>
        )}
      </View>
      <Text style={[styles.name, nameDimmed && styles.nameDimmed, done && styles.nameDone]}>{name}</Text>
      {arrow ? <Picture name="arrows/arrow_right.png" tint={lightColors.textQuiet} /> : null}
    </Touchable>
  );
}

const { smallPhone, shortPhone } = getSizes();
const RETURNING_AFTER = 20;

function WelcomeHeader({ viewer: { photoUrl, firstName, daysSinceSignup = 0 } }: { viewer: Viewer }) {
  const notch = useNotchHeight();
  // The comparison is strict, so day 21 is the first that counts as returning. A missing
  // daysSinceSignup becomes 0 and gets the greeting for new users.
  const returning = daysSinceSignup > RETURNING_AFTER;
  return (
    <View style={styles.header}>
      <View style={styles.sky}>
        <NightScene />
      </View>
      <View style={[styles.headerTexts, { marginTop: notch }]}>
        {photoUrl && !smallPhone ? (
          <View style={styles.avatarFrame}>
            <FallbackImage source={{ uri: photoUrl }} style={styles.avatar} />
          </View>
        ) : null}
        <Text style={styles.hello}>Hi {firstName}</Text>
        <Text style={styles.title} accessibilityRole="header">
          {returning ? 'Welcome back!' : 'Welcome to Quorvel!'}
        </Text>
        {!shortPhone && daysSinceSignup < RETURNING_AFTER ? (
          <Text style={styles.intro}>
            This app will track your time at home, computer usage, stress levels, home workouts and sleep quality to
            help you stay healthy
          </Text>
        ) : null}
        <Text style={styles.next}>{returning ? 'Let’s set up the app again...' : 'Let’s get you set up...'}</Text>
      </View>
      <SlantView light style={styles.slant} />
    </View>
  );
}
