import { Text, View } from 'react-native';
import { SlantView } from '@/shared/image';
import { Picture } from '@/shared/picture';
import { colors } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { BackArrow } from '../parts/BackArrow';
import { OneLine } from '../parts/OneLine';
import { headerStyles as styles } from './headerStyles';
import type { Gender, SignupForm } from './signupForm';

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

/** The person takes shape while the form is filled in. */
export function SignupHeader({ form: { firstName, lastName, email, gender }, onBack, onGender }: Props) {
  return (
    <View style={styles.header}>
      <Picture name="gradients/gradient_radial_top.png" tint="#6cd0ff" style={styles.ground} />
      <Picture name={gender === 'male' ? 'signup/body_male.png' : 'signup/body_female.png'} style={styles.figure} />
      <BackArrow onPress={onBack} />
      <OneLine style={styles.title} accessibilityRole="header">
        {firstName && lastName ? `Hi ${firstName}!` : 'Start your account'}
      </OneLine>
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
      {lastName ? <OneLine style={styles.email}>{email}</OneLine> : null}
      <SlantView style={styles.slant} color={colors.groundRaised} height={32} />
    </View>
  );
}
