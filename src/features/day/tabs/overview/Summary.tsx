import { StyleSheet, Text } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, daylight, fonts } from '@/shared/theme';

const LONG = 60;

/** The day in a sentence or two. */
export function Summary({ text, light }: { text: string; light: boolean }) {
  const { text: color } = light ? daylight : colors;
  return <Text style={[styles.text, text.length > LONG && styles.long, { color }]}>{text}</Text>;
}

const { smallPhone } = getSizes();

const styles = StyleSheet.create({
  text: {
    marginBottom: 20,
    marginHorizontal: 24,
    fontFamily: fonts.regular,
    fontSize: smallPhone ? 20 : 24,
    lineHeight: smallPhone ? 26 : 31,
    textAlign: 'center',
  },
  long: { fontSize: smallPhone ? 16 : 19, lineHeight: smallPhone ? 22 : 26 },
});
