import { Text, View } from 'react-native';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { Touchable } from '@/shared/ui/Touchable';
import { LaunchStyles as styles } from './LaunchStyles';

interface Props {
  title: string;
  subtitle?: string;
  onPress: () => void;
  /** Makes the button fainter, for a screen that continues by itself and where the button is only a shortcut. */
  dimmed?: boolean;
}

/** The wide button of the launch screens. */
export function LaunchButton({ title, subtitle, onPress, dimmed }: Props) {
  return (
    <Touchable
      label={title}
      value={subtitle}
      onPress={onPress}
      style={[styles.button, dimmed && styles.buttonDimmed]}
      pressedStyle={styles.buttonPressed}
    >
      <View style={styles.buttonTexts}>
        <FittedText style={styles.buttonTitle}>{title}</FittedText>
        {subtitle ? (
          <Text style={[styles.buttonSubtitle, dimmed && styles.buttonSubtitleDimmed]}>{subtitle}</Text>
        ) : null}
      </View>
      <Picture name="arrows/arrow_white.png" />
    </Touchable>
  );
}
