import { Text, View } from 'react-native';
import { colors } from '@/shared/theme';
import { Spinner } from '@/shared/ui';
import { LogoMark } from '../launch/LogoMark';
import { PillButton } from '../parts/PillButton';
import { NightScene } from '../scene/NightScene';
import { progressStyles as styles } from './progressStyles';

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
