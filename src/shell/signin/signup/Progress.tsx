/*
 * Two full-page views that take the place of the sign-up form, one while the account is being
 * created and one when it exists. Neither keeps state: `SignupScreen` picks the view from
 * `submitting` and `completed`, in that order, and each button reports back through a callback.
 */
import { StyleSheet, Text, View } from 'react-native';
import { medium, regular, textStyle } from '@/shared/styling';
import { colors } from '@/shared/theme';
import { Spinner } from '@/shared/ui';
import { LogoMark } from '../launch/LogoMark';
import { PillButton } from '../parts/PillButton';
import { NightScene } from '../scene/NightScene';

/**
 * Cancelling brings the form back with its texts, because `SignupScreen` holds them. It doesn't
 * discard the request's answer: a late one still signs the person in unless the form was edited or
 * closed.
 */
export function CreatingAccount({ onCancel }: { onCancel: () => void }) {
  return (
    <View style={styles.page}>
      <NightScene />
      <View style={styles.content}>
        <Spinner size="large" color={colors.selected} />
        <Text style={styles.title}>Creating account...</Text>
      </View>
      <PillButton label="Cancel" onPress={onCancel} style={styles.cancel} />
    </View>
  );
}

export function AccountCreated({ firstName, onContinue }: { firstName: string; onContinue: () => void }) {
  return (
    <View style={styles.page}>
      <NightScene />
      <View style={styles.content}>
        <LogoMark size={64} />
        <Text style={styles.title}>Your new account has been created!</Text>
        <Text style={styles.text}>
          Welcome {firstName}! You are now ready to start tracking your life and to see what your days are made of.
        </Text>
      </View>
      <PillButton label="Get Started Now" onPress={onContinue} style={styles.start} />
    </View>
  );
}

/**
 * `content` takes all free height, which pushes the button to the bottom. Its bottom padding of 72
 * lifts the centred content by 36.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: 24, paddingBottom: 48, backgroundColor: colors.backgroundRaised },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 72 },
  title: { marginTop: 24, ...textStyle(medium, 26, colors.text, 32), textAlign: 'center' },
  text: { maxWidth: 420, marginTop: 12, ...textStyle(regular, 17, colors.textSoft, 24), textAlign: 'center' },
  cancel: { alignSelf: 'center', minWidth: 160 },
  start: { alignSelf: 'center', width: '100%', maxWidth: 420, minHeight: 56, backgroundColor: '#1767e8' },
});
