import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { defineSheet, useSheet, useTheme } from '@/shared/styling';

interface Props {
  size?: 'small' | 'large';
  color?: string;
  /** Centred in all the available space. */
  fill?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function Spinner({ size = 'small', color, fill, style }: Props) {
  const { colors } = useTheme();
  const styles = useSheet(sheet);
  return (
    <ActivityIndicator
      accessibilityLabel="Loading"
      size={size}
      color={color ?? colors.textSoft}
      style={[fill && styles.fill, style]}
    />
  );
}

const sheet = defineSheet(() => ({ fill: { flexGrow: 1, padding: 32 } }));
