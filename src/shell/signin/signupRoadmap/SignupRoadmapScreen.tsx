/*
 * Shows the email form for the free guide and decides where the user goes next. Each change of the
 * text goes to the address check, whose result sets the border, the button and the route: a taken
 * address leads to the login, a free one orders the guide and leads to the sign-up. The GO button,
 * the keyboard's done key and the large button all end in `handleSubmit`, so its guards cover the
 * three of them.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { xGoalText } from '@/core/text/tables/goals';
import { alert } from '@/platform/alert';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { useTimers } from '@/shared/hooks/useTimers';
import {
  EMPTY_EMAIL_MESSAGE,
  type EmailCheckCache,
  type EmailState,
  emailFreeGuide,
  useEmailAddress,
} from '@/shared/joining';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { bold, ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Input, Touchable } from '@/shared/ui';
import { LaunchButton } from '../launch/LaunchButton';
import { INVALID_EMAIL } from '../messages';
import { FormPage } from '../parts/FormPage';

/**
 * Lives outside the component, so the results outlast one visit to the screen.
 */
const known: EmailCheckCache = new Map();

/** Offers a free guide in exchange for an email address, and then leads to the sign-up. */
export default function SignupRoadmapScreen({ navigation, goal = '' }: ScreenProps<'SignupRoadmap'>) {
  // The handler is split off so that `address` holds just the state that `latest` keeps.
  const { handleEmailChange, ...address } = useEmailAddress(known);
  const { email, validEmail, emailWarning } = address;
  // The input shows this text exactly as typed, while `email` is the address as the check reports
  // it.
  const [typed, setTyped] = useState('');
  // A ref changes at once, without waiting for a render, so a second press right after the first
  // already sees it. It is not reset, so one visit orders the guide at most once.
  const sent = useRef(false);
  const timers = useTimers();
  /** The latest result of the address check, which may change while `emailFreeGuide` is pending. */
  const latest = useRef<EmailState>(address);
  // Written on every render. `handleSubmit` keeps the constants of the render it was created in
  // and needs this ref to see a newer result.
  latest.current = address;
  const taken = emailWarning === 'taken';

  useEffect(() => {
    if (isIos) responseCache?.clearAll();
  }, []);

  const logIn = () => navigation.navigate('LoginEmail', { from: 'roadmap', email });

  async function handleSubmit() {
    // Comes before the `sent` guard, so a taken address still leads to the login after a guide was
    // ordered.
    if (taken) return logIn();
    if (sent.current) return;
    // Starts the check again for the current address. `email` and `validEmail` below keep the
    // values of this render, and a new result is seen only through `latest`.
    handleEmailChange(email);
    if (!email) return alert('', EMPTY_EMAIL_MESSAGE);
    if (!validEmail) return alert('', INVALID_EMAIL);
    // Set before the await, and only after the address has passed, so an invalid entry can be
    // corrected and sent.
    sent.current = true;
    await emailFreeGuide({ email });
    // The user may have left during the request, and navigating then would pull them out of
    // another screen.
    if (timers.closed) return;
    // Any warning leads to the login here, not just `taken`, and it is read from the ref because
    // it may have arrived during the request.
    if (latest.current.emailWarning) logIn();
    else navigation.navigate('Signup', { from: 'roadmap', email, sentGuide: true });
  }

  return (
    <FormPage onBack={() => navigation.goBack()}>
      <Picture
        name={goal === 'stronger' ? 'signup/guide_muscle.png' : 'signup/guide_bodyfat.png'}
        style={styles.guide}
      />
      <View style={styles.form}>
        <View style={styles.row}>
          <Input
            autoCorrect={false}
            label="Enter your email for free guide"
            placeholderTextColor={PLACEHOLDER_COLOR}
            value={typed}
            onChangeText={(text) => {
              setTyped(text);
              handleEmailChange(text);
            }}
            autoFocus
            autoCapitalize="none"
            autoComplete="email"
            textContentType="emailAddress"
            keyboardType="email-address"
            returnKeyType="done"
            onSubmitEditing={handleSubmit}
            style={[styles.field, validEmail && styles.fieldValid]}
          />
          <Touchable label="GO" onPress={handleSubmit} style={styles.go} pressedStyle={styles.goPressed}>
            <Text style={styles.goText}>GO</Text>
          </Touchable>
        </View>
        {validEmail || taken ? (
          <LaunchButton
            title={taken ? 'Welcome back!' : 'Get the free guide'}
            subtitle={taken ? 'Let’s get you logged back in to read all the guides in the app...' : undefined}
            onPress={handleSubmit}
          />
        ) : (
          <>
            <Text style={styles.offer}>
              Get the complete guide with the science and{'\u00a0'}strategies to{' '}
              {xGoalText(goal).toLowerCase().replace(' ', '\u00a0')}!
            </Text>
            <Text style={styles.terms}>
              Enter your email above to get a copy of the free guide & the free monthly Quorvel newsletter
            </Text>
          </>
        )}
      </View>
    </FormPage>
  );
}

/**
 * Read once when the module loads, so a later change of the window size doesn't reach these
 * styles. The component above can use the constants because it reads them only when it renders.
 */
const { windowWidth, windowHeight, ipx } = getSizes();
const PLACEHOLDER_COLOR = '#7c9bb3';
/**
 * Field and GO button share this height, and half of it as radius makes their ends round: 52 gives
 * a radius of 26 and a button 67.6 wide.
 */
const height = ifSmall(44, 52);

const styles = StyleSheet.create({
  guide: {
    width: windowWidth - 16,
    height: 0.28 * (windowHeight - 16),
    marginTop: 8,
    marginHorizontal: 8,
    borderRadius: 16,
  },
  form: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    marginTop: ipx ? 24 : 8,
    paddingHorizontal: ifSmall(12, 20),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: ifSmall(14, 20) },
  field: {
    flex: 1,
    height,
    paddingHorizontal: 18,
    borderRadius: height / 2,
    borderWidth: 2,
    borderColor: '#1e71fc',
    backgroundColor: 'rgba(50,80,108,0.42)',
    fontSize: ifSmall(14, 16),
    color: colors.text,
  },
  fieldValid: { borderColor: colors.good },
  go: {
    width: height * 1.3,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: height / 2,
    backgroundColor: '#1767e8',
  },
  goPressed: { backgroundColor: colors.selected },
  goText: textStyle(bold, ifSmall(15, 17)),
  offer: { ...textStyle(medium, ifSmall(17, 21), colors.text, ifSmall(23, 28)), textAlign: 'center' },
  terms: {
    marginTop: 10,
    ...textStyle(regular, ifSmall(13, 15), colors.textSoft, ifSmall(18, 21)),
    textAlign: 'center',
  },
});
