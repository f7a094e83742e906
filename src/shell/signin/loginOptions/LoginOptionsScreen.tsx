/*
 * Offers two ways to sign in, of which only the password button leads on, to the LoginEmail
 * screen. A person who is already signed in is sent home once the screen has opened. The sizes are
 * worked out when the module loads, and the components read them later, when they render.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { ScreenProps } from '@/shared/navigation';
import { ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { isSignedIn, readAccount } from '../account';
import { FormPage } from '../parts/FormPage';
import { PillButton } from '../parts/PillButton';

/** Lets a member choose how to sign in. */
export default function LoginOptionsScreen({ navigation, resetToHome }: ScreenProps<'LoginOptions'>) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: checked once, on opening
  useEffect(() => {
    // readAccount is asked once per mount, because of the empty dependency list. A sign-in that
    // happens later does not trigger this reset.
    if (isSignedIn(readAccount())) resetToHome();
  }, []);

  return (
    <FormPage onBack={navigation.goBack} scene={0.14} ground="#02070f">
      <View style={styles.column}>
        <PillButton
          label="Login with Facebook"
          // Signing in with Facebook no longer works. The button stays for the members who look for it.
          readOnly
          icon={<FacebookMark />}
          style={styles.facebook}
          textStyle={styles.facebookText}
        />
        <View style={styles.divider} />
        <Text style={styles.title}>Don’t use Facebook?</Text>
        <Text style={styles.text}>Log back in with your account email</Text>
        <PillButton
          label="Log in with password"
          onPress={() => navigation.navigate('LoginEmail')}
          style={styles.password}
          textStyle={styles.passwordText}
        />
      </View>
    </FormPage>
  );
}

/**
 * The drawing uses a viewBox of 32 by 32, so it scales to a mark of 28 or 32 without a change to
 * the path.
 */
function FacebookMark() {
  return (
    <Svg width={FACEBOOK_MARK} height={FACEBOOK_MARK} viewBox="0 0 32 32" style={styles.mark}>
      <Path
        d="M32 16A16 16 0 1 0 13.5 31.8V20.6H9.4V16h4.1v-3.5c0-4 2.4-6.2 6-6.2 1.8 0 3.6.3 3.6.3v4h-2c-2 0-2.6 1.2-2.6 2.5V16H23l-.7 4.6h-3.8v11.2A16 16 0 0 0 32 16Z"
        fill="#fff"
      />
    </Svg>
  );
}

const { windowWidth, bigPhone, ipx } = getSizes();
/**
 * Three quarters of the window, for example 300 of 400. Both buttons and the divider share it, so
 * their edges line up.
 */
const width = windowWidth * 0.75;
const FACEBOOK_MARK = bigPhone ? 32 : 28;

/**
 * The column starts lower on larger phones: 80 or 144 from the top, plus 140 when ipx is set, so a
 * phone that is both big and ipx gets 284.
 */
const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    marginTop: (bigPhone ? 144 : 80) + (ipx ? 140 : 0),
    marginHorizontal: ifSmall(16, 32),
  },
  facebook: { width, minHeight: 56, backgroundColor: '#2f55a4' },
  facebookText: { fontSize: bigPhone ? 16 : ifSmall(12, 14) },
  mark: { marginRight: 12 },
  divider: { width, height: 1, marginVertical: 36, backgroundColor: colors.hairline },
  title: { ...textStyle(medium, ifSmall(20, 24)), textAlign: 'center' },
  text: { marginTop: 6, ...textStyle(regular, ifSmall(14, 16), colors.textSoft), textAlign: 'center' },
  password: { width, height: 48, marginTop: 24 },
  passwordText: { fontSize: bigPhone ? 16 : ifSmall(13, 14) },
});
