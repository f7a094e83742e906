/*
 * Draws the top of the sign-up page from the current form values. It has no state: a pressed
 * gender goes to `SignupScreen` through `onGender`, and the changed form comes back with that
 * choice marked. The pictures lie at the back, and a slanted strip in the page's own colour forms
 * the lower edge.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { FittedText } from '@/platform/FittedText';
import { SlantView } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { fill, ifSmall, medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { BackArrow } from '../parts/BackArrow';
import type { Gender, SignupForm } from './signupForm';

/**
 * Pairs of form value and label, in display order. The value is what gets stored in the form and
 * compared with `gender`; the label is shown and read out.
 */
const GENDERS: readonly (readonly [Gender, string])[] = [
  ['male', 'Male'],
  ['female', 'Female'],
  ['other', 'Other'],
];

interface Props {
  form: SignupForm;
  onBack: () => void;
  onGender: (gender: Gender) => void;
}

/** Shows the name, a figure for the gender, and the email address as they are filled in. */
export function SignupHeader({ form: { firstName, lastName, email, gender }, onBack, onGender }: Props) {
  // The greeting waits for both names, so it doesn't change with each letter of the first: "Ann"
  // alone keeps "Start your account", and "Ann" with "Lee" gives "Hi Ann!". The address appears
  // once there is a last name. The slant comes last so that it is painted over the ground picture.
  return (
    <View style={styles.header}>
      <Picture name="gradients/gradient_radial_top.png" tint="#6cd0ff" style={styles.ground} />
      <Picture name={gender === 'male' ? 'signup/body_male.png' : 'signup/body_female.png'} style={styles.figure} />
      <BackArrow onPress={onBack} />
      <FittedText style={styles.title} accessibilityRole="header">
        {firstName && lastName ? `Hi ${firstName}!` : 'Start your account'}
      </FittedText>
      <View style={styles.genders} accessibilityRole="radiogroup" accessibilityLabel="Gender">
        {GENDERS.map(([key, label]) => (
          <Touchable
            key={key}
            role="radio"
            label={label}
            aria-checked={key === gender}
            onPress={() => onGender(key)}
            style={[styles.gender, key === gender && styles.genderChosen]}
          >
            <Text style={[styles.genderText, key === gender && styles.genderTextChosen]}>{label}</Text>
          </Touchable>
        ))}
      </View>
      {lastName ? <FittedText style={styles.email}>{email}</FittedText> : null}
      <SlantView style={styles.slant} color={colors.backgroundRaised} height={32} />
    </View>
  );
}

/**
 * Measured once, when the module loads. The component above can use the styles although they are
 * defined below it, because it reads them only when it renders.
 */
const { windowWidth, ipx } = getSizes();
const figure = ifSmall(128, 168);

/**
 * The header grows beyond 260 if its content needs it; with less content, `flex-end` keeps
 * everything at the bottom. The bottom padding of 40 leaves 8 between the gender row and the
 * slant, which is 32 high and takes no space of its own.
 */
const styles = StyleSheet.create({
  header: {
    width: windowWidth,
    minHeight: 260,
    marginBottom: ipx ? 16 : 12,
    paddingTop: ifSmall(20, 28),
    paddingBottom: 40,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    backgroundColor: '#0a2034',
  },
  ground: { ...fill, opacity: 0.2 },
  figure: { width: figure, height: figure },
  title: { marginTop: 8, ...textStyle(medium, ifSmall(24, 30), colors.text, ifSmall(30, 37)) },
  genders: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: 360,
    marginTop: 12,
    padding: 3,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: colors.hairline,
    backgroundColor: 'rgba(2,7,15,0.6)',
  },
  gender: { flex: 1, minHeight: 38, alignItems: 'center', justifyContent: 'center', borderRadius: 19 },
  genderChosen: { backgroundColor: '#334f7b' },
  genderText: textStyle(medium, 15, colors.textSoft),
  genderTextChosen: { color: colors.text },
  email: { marginTop: 8, ...textStyle(regular, 14, colors.textSoft) },
  slant: { position: 'absolute', left: 0, bottom: 0 },
});
