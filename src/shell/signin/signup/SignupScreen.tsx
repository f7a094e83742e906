import { useEffect, useRef, useState } from 'react';
import { type ScrollView, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { alert } from '@/platform/alert';
import { analytics } from '@/platform/analytics';
import { openWebPage } from '@/platform/openWebPage';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { settings } from '@/settings';
import { useTimers } from '@/shared/hooks/useTimers';
import { type EmailCheckCache, useEmailAddress } from '@/shared/joining';
import type { ScreenProps } from '@/shared/navigation';
import { isSignedIn, readAccount } from '../account';
import { cancelPendingSignIn } from '../authReply';
import { FormPage } from '../parts/FormPage';
import { PillButton } from '../parts/PillButton';
import { usePreloadScreens } from '../usePreloadScreens';
import { AccountCreated, CreatingAccount } from './Progress';
import { SignupFields } from './SignupFields';
import { SignupHeader } from './SignupHeader';
import type { SignupForm } from './signupForm';
import { signupStyles as styles } from './styles';
import { useSignup } from './useSignup';

const known: EmailCheckCache = new Map();

const LOCATION_NOTICE =
  'For your information, this app can collect location data to enable Places & Travel tracking in Quorvel Track, even when the app is closed or not in use. ' +
  'You can turn this tracking on or off at any time in the settings. ' +
  'All your data is stored privately and securely as part of your membership, and is never sold or shared!\n\n' +
  'Ready to begin?';

const { windowHeight } = getSizes();
/** How far below the top of the window the password fields should end, so that the open keyboard doesn't cover them. */
const ABOVE_KEYBOARD = windowHeight / 2;

const openPage = (page: string) => openWebPage(`${settings.websiteBase}${page}/?from=app`);

/** Creates an account and signs the new member in. */
export default function SignupScreen({ navigation, resetToHome, ...opened }: ScreenProps<'Signup'>) {
  const { handleEmailChange, ...address } = useEmailAddress(known);
  const [typed, setTyped] = useState(() => ({
    firstName: '',
    lastName: '',
    password1: '',
    password2: '',
    gender: opened.gender ?? 'male',
    accepted: true,
  }));
  const form: SignupForm = { ...typed, ...address };
  const { submitting, completed, submit, cancel } = useSignup(opened);
  const timers = useTimers();
  const page = useRef<ScrollView>(null);
  const formTop = useRef(0);
  usePreloadScreens('Home', 'Welcome');

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, on opening
  useEffect(() => {
    if (isSignedIn(readAccount())) return resetToHome();
    if (opened.email) handleEmailChange(opened.email);
    if (isIos) responseCache?.clearAll();
    else alert('Welcome to Quorvel!', LOCATION_NOTICE);
    analytics.logEvent('signup_screen');
  }, []);

  // Editing the form cancels a pending sign-up. Otherwise, a late response could sign the user in to an account with the
  // mistyped email address that they are just correcting.
  // biome-ignore lint/correctness/useExhaustiveDependencies: an attempt is cancelled when the form changes
  useEffect(() => cancelPendingSignIn, [typed, form.email]);

  const change = (part: Partial<SignupForm>) => setTyped((before) => ({ ...before, ...part }));

  function handleSubmit() {
    if (submitting || completed) return;
    // Checks the address again if the last check got no response. The submission doesn't wait for it.
    handleEmailChange(form.email);
    submit(form);
  }

  /** Scrolls until both passwords are visible; `end` is where the second field ends in the form. */
  function handlePasswordFocus(end: number) {
    const y = Math.max(200, formTop.current + end - ABOVE_KEYBOARD);
    page.current?.scrollTo({ y, animated: true });
  }

  function handleContinue() {
    UserActionCreators.fetchViewer(true);
    timers.after(188, resetToHome);
  }

  if (submitting) return <CreatingAccount onCancel={cancel} />;
  if (completed) return <AccountCreated firstName={form.firstName} onContinue={handleContinue} />;
  return (
    <FormPage scroll={page} scene={0}>
      <SignupHeader form={form} onBack={navigation.goBack} onGender={(gender) => change({ gender })} />
      <View
        style={styles.form}
        onLayout={({ nativeEvent }) => {
          formTop.current = nativeEvent.layout.y;
        }}
      >
        <SignupFields
          form={form}
          knowsEmail={Boolean(opened.email)}
          onEmail={handleEmailChange}
          onChange={change}
          onPasswordFocus={handlePasswordFocus}
          onLogin={() => navigation.navigate('LoginEmail', { email: form.email })}
        />
        <PillButton label="Sign up for Quorvel" onPress={handleSubmit} style={styles.submit} />
        <Text style={styles.terms}>
          By signing up, you agree to our{' '}
          <Text style={styles.link} accessibilityRole="link" onPress={() => openPage('privacy')}>
            privacy policy
          </Text>
          {' & '}
          <Text style={styles.link} accessibilityRole="link" onPress={() => openPage('terms')}>
            terms.
          </Text>
          {'\u00a0'}You also subscribe to our newsletter, which you can leave at any time.
        </Text>
      </View>
    </FormPage>
  );
}
