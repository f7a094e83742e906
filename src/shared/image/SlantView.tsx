import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';

interface Props {
  style?: StyleProp<ViewStyle>;
  light?: boolean;
  height?: number;
  color?: string;
}

/** The slanted edge in which a header ends: a triangle as tall as `height` at its left, nothing at its right. */
export function SlantView({ style, light, height, color }: Props) {
  const styled = StyleSheet.flatten(style)?.height;
  const tall = height || (typeof styled === 'number' && styled) || 64;
  const edge = { borderBottomWidth: 0.98 * tall, borderBottomColor: color || (light ? '#fff' : '#000') };
  return <View pointerEvents="none" style={[styles.triangle, edge, style, styles.flat]} />;
}

const styles = StyleSheet.create({
  // A box without a height, whose bottom and right borders meet along a diagonal: the bottom border is the triangle.
  triangle: {
    width: 0,
    backgroundColor: 'transparent',
    borderStyle: 'solid',
    borderRightWidth: getSizes().windowWidth,
    borderRightColor: 'transparent',
  },
  flat: { height: 0 },
});
