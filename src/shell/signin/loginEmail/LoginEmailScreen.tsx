/*
 * Shows the login form and leaves it once somebody is signed in. The fields live here, while
 * useLogin sends them, tracks whether a request is running and knows whether a reset link has been
 * sent. Two paths lead out after a sign-in, the callback given to useLogin and the effect that
 * watches the account, and both end in redirect, which acts once. On iOS a password manager can
 * fill both fields, but the person still has to submit them.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { getSizes } from '@/core/screen/ScreenSizes';
import { isIos } from '@/platform/os';
import { passwordManager } from '@/platform/passwordManager';
import type { Login } from '@/platform/passwordManager/types';
import { settings } from '@/settings';
import { withStraightApostrophes } from '@/shared/joining';
import type { ScreenProps } from '@/shared/navigation';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors, fonts } from '@/shared/theme';
import { Input, Touchable } from '@/shared/ui';
import { isSignedIn, useAccount } from '../account';
import { cancelPendingSignIn } from '../authReply';
import { FormPage } from '../parts/FormPage';
import { PillButton } from '../parts/PillButton';
import { usePreloadScreens } from '../usePreloadScreens';
import { useLogin } from './useLogin';

/** Returns a function that looks up a login in the password manager, or undefined if there is no manager. */
function usePasswordManager(onFound: (login: Login) => void): (() => void) | undefined {
  // Stays false until the check succeeds, so the key is missing on the first render and appears
  // later where a manager exists.
  const [supported, setSupported] = useState(false);
  useEffect(() => {
    // The empty handler keeps a failed check from becoming an unhandled rejection; the form then
    // works without the key. Outside iOS nothing is asked.
    if (isIos) passwordManager.isSupported().then(setSupported, () => {});
  }, []);
  if (!supported) return undefined;
  return () => {
    // Removes one slash from the end of the website's address before the lookup. A failed lookup
    // is ignored, which leaves the fields as they were.
    passwordManager.findLogin(settings.websiteBase.replace(/\/$/, '')).then(onFound, () => {});
  };
}

/** Signs a member in with a password, and a username or email address. */
export default function LoginEmailScreen({
  navigation,
  resetToBeginning,
  email: typed = '',
}: ScreenProps<'LoginEmail'>) {
  const account = useAccount();
  // The account record from the first render. useState ignores its argument on later renders, so
  // this value stays the same while account moves on, and the effect below can tell whether
  // anything has changed since opening.
  const [opened] = useState(account);
  // A ref, because it must be up to date at once: the account effect and useLogin's callback can
  // both call redirect for the same sign-in, without a render in between.
  const redirected = useRef(false);
  // The address passed to the screen sets only the first value, so a later change of the prop does
  // not overwrite what was typed. It also moves the initial focus from the name to the password.
  const [email, setEmail] = useState(typed);
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInput>(null);
  const { busy, passwordReset, submit, forgot } = useLogin(redirect);
  // Undefined where no manager is available, which also hides the key and removes the space
  // reserved for it in the password field.
  const findLogin = usePasswordManager((login) => {
    setEmail(login.username);
    setPassword(login.password);
  });

  usePreloadScreens('Home', 'Welcome');
  // Closing the form cancels a pending sign-in. On a shared computer, a late response could otherwise sign the user in
  // after they have left.
  useEffect(() => cancelPendingSignIn, []);

  /** Goes to the start screen, which knows where a signed-in user belongs. */
  function redirect() {
    if (redirected.current) return;
    redirected.current = true;
    resetToBeginning();
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the account is a new record after every change
  useEffect(() => {
    // On opening, isSignedIn decides, so a person who is already signed in is sent on. After a
    // change, a viewer with an id is both needed and enough; a token without a viewer does not
    // close the form yet.
    if (account === opened ? isSignedIn(account) : account.viewer?.id) redirect();
  }, [account]);

  // Once a reset link has been sent, passwordReset changes the placeholder and the button's label
  // and removes the link to ask again. What was typed so far stays in the fields.
  return (
    <FormPage onBack={navigation.goBack}>
      <View style={styles.column}>
        <Text style={styles.title} allowFontScaling={false} accessibilityRole="header">
          Members Login
        </Text>
        <Input
          autoCorrect={false}
          style={styles.field}
          label="Username or email"
          placeholderTextColor={PLACEHOLDER_COLOR}
          value={email}
          onChangeText={(text) => setEmail(withStraightApostrophes(text))}
          autoFocus={!typed}
          autoCapitalize="none"
          autoComplete="username"
          textContentType="username"
          keyboardType="email-address"
          returnKeyType="next"
          enablesReturnKeyAutomatically
          submitBehavior="submit"
          onSubmitEditing={() => passwordField.current?.focus()}
        />
        <View>
          <Input
            autoCorrect={false}
            ref={passwordField}
            style={[styles.field, findLogin && styles.fieldWithKey]}
            label="Password"
            placeholder={passwordReset ? 'Your latest password' : 'Password'}
            placeholderTextColor={PLACEHOLDER_COLOR}
            value={password}
            onChangeText={setPassword}
            autoFocus={Boolean(typed)}
            secureTextEntry
            autoCapitalize="none"
            autoComplete="current-password"
            textContentType="password"
            returnKeyType="done"
            enablesReturnKeyAutomatically
            onSubmitEditing={() => submit(email, password)}
          />
          {findLogin ? <PasswordKey onPress={findLogin} /> : null}
        </View>
        {passwordReset ? null : (
          <Touchable label="Forgot password?" onPress={() => forgot(email)} style={styles.forgot}>
            <Text style={styles.forgotText}>Forgot password?</Text>
          </Touchable>
        )}
        <PillButton
          label={passwordReset ? 'Log In with new password' : 'Log In'}
          busy={busy}
          onPress={() => submit(email, password)}
          style={styles.submit}
        />
        <Touchable
          label="Don’t have an account? Sign up now"
          onPress={() => navigation.navigate('Signup')}
          style={styles.signup}
        >
          <Text style={styles.signupText}>
            Don’t have an account?{'\u00a0\u00a0'}
            <Text style={styles.signupLink}>Sign up now</Text>
          </Text>
        </Touchable>
      </View>
    </FormPage>
  );
}

/** The button that fills in a login from the password manager. */
function PasswordKey({ onPress }: { onPress: () => void }) {
  // hitSlop widens the 24-pixel icon by 10 on each side, to a touch area of 44 by 44.
  return (
    <Touchable label="Use a saved login" onPress={onPress} hitSlop={10} style={styles.key}>
      <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" stroke={PLACEHOLDER_COLOR} strokeWidth={2}>
        <Circle cx={7.5} cy={15.5} r={4.5} />
        <Path d="M10.8 12.2L20 3M16 7l3 3" strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Touchable>
  );
}

/**
 * The components above read these constants only when they render, after the whole module has run,
 * so they can be defined down here.
 */
const { ipad } = getSizes();
const PLACEHOLDER_COLOR = '#1e71fc';
/**
 * Text in the password field stops 24 + 24 + 12 = 60 from the right edge, before the key. A top of
 * 13 centres the key in a field 50 high, (50 - 24) / 2. The Svg above has its own width and height
 * of 24, which must change along with this.
 */
const KEY = 24;

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 600, alignSelf: 'center', paddingHorizontal: 24 },
  title: {
    marginTop: 64,
    marginBottom: ipad ? 100 : 24,
    ...textStyle(medium, ifSmall(28, 34), colors.text, ifSmall(34, 42)),
    textAlign: 'center',
  },
  field: {
    minHeight: 50,
    marginBottom: 12,
    paddingHorizontal: 24,
    borderRadius: 25,
    backgroundColor: '#fff',
    fontSize: 17,
    color: '#0b1a26',
  },
  fieldWithKey: { paddingRight: 24 + KEY + 12 },
  key: { position: 'absolute', right: 24, top: 13, width: KEY, height: KEY },
  forgot: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
  forgotText: textStyle(regular, 15, colors.textSoft),
  submit: { minHeight: 52, marginTop: 4 },
  signup: { alignSelf: 'center', minHeight: 44, marginTop: 12, justifyContent: 'center', paddingHorizontal: 16 },
  signupText: { ...textStyle(regular, ifSmall(12, 13), colors.textSoft), textAlign: 'center' },
  signupLink: { fontFamily: fonts.medium, color: colors.text },
});
