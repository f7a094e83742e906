import { Pressable, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { LaunchStyles as styles } from './LaunchStyles';

interface Props {
  title: string;
  subtitle: string;
  onPress: () => void;
  /** For a screen that goes on by itself, where the button is only a way to hurry. */
  dimmed?: boolean;
}

/** The one wide button of a launch screen. */
export function LaunchButton({ title, subtitle, onPress, dimmed }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityHint={subtitle}
      onPress={onPress}
      style={({ pressed }) => [styles.button, dimmed && styles.buttonDimmed, pressed && styles.buttonPressed]}
    >
      <View style={styles.buttonTexts}>
        <Text style={styles.buttonTitle} numberOfLines={1} adjustsFontSizeToFit>
          {title}
        </Text>
        <Text style={[styles.buttonSubtitle, dimmed && styles.buttonSubtitleDimmed]} numberOfLines={1}>
          {subtitle}
        </Text>
      </View>
      <Svg width={12} height={20} viewBox="0 0 12 20">
        <Path
          d="M2 2l8 8-8 8"
          fill="none"
          stroke="#fff"
          strokeWidth={2.4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Pressable>
  );
}
