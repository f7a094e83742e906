import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bold, centred, textStyle } from '@/shared/styling';

interface Props {
  count?: number;
  size?: number;
  /** Positions the badge on its icon or button. */
  style?: StyleProp<ViewStyle>;
}

/** A count of unread things, or nothing while there are none. */
export function Badge({ count, size = 18, style }: Props) {
  if (!count) return null;
  return (
    <View pointerEvents="none" style={[styles.badge, { minWidth: size, height: size, borderRadius: size / 2 }, style]}>
      <Text allowFontScaling={false} style={textStyle(bold, Math.round(0.62 * size))}>
        {count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    ...centred,
    paddingHorizontal: 4,
    backgroundColor: '#f0353f',
  },
});
