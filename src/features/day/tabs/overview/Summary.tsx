/*
 * Centered text about the day, in smaller type if it is long.
 */
import { Text } from 'react-native';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';

/**
 * In characters, and exclusive: a text of 60 keeps the large type, one of 61 gets the small one,
 * whose size and line height override the base style.
 */
const LONG = 60;

/** The day in a sentence or two. */
export function Summary({ text, light }: { text: string; light: boolean }) {
  const styles = sheet(light);
  return <Text style={[styles.text, text.length > LONG && styles.long]}>{text}</Text>;
}

const sheet = defineSheet(({ colors }) => ({
  text: {
    marginBottom: 20,
    marginHorizontal: 24,
    fontFamily: fonts.regular,
    fontSize: ifSmall(20, 24),
    lineHeight: ifSmall(26, 31),
    textAlign: 'center',
    color: colors.text,
  },
  long: { fontSize: ifSmall(16, 19), lineHeight: ifSmall(22, 26) },
}));
