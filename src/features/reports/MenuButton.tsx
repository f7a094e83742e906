import { type StyleProp, View, type ViewStyle } from 'react-native';
import { defineSheet, square, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

interface Props {
  onPress: () => void;
  /** Makes the icon easier to see, for new users. */
  bright?: boolean;
  style: StyleProp<ViewStyle>;
}

/** The menu button in a tab's corner, which opens the account. */
export function MenuButton({ onPress, bright, style }: Props) {
  const styles = useSheet(sheet);
  const bar = [styles.bar, bright && styles.bright];
  return (
    <Touchable label="Menu" onPress={() => onPress()} style={[styles.button, style]}>
      <View style={bar} />
      <View style={bar} />
      <View style={bar} />
    </Touchable>
  );
}

const sheet = defineSheet(({ colors }) => ({
  button: { ...square(50), alignItems: 'center', justifyContent: 'center', gap: 7 },
  bar: { width: 26, height: 1, opacity: 0.42, backgroundColor: colors.text },
  bright: { height: 2, opacity: 0.88 },
}));
