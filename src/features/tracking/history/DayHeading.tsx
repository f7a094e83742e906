/*
 * Renders the heading above one day's entries in a history list: a word for today and yesterday,
 * the formatted date for other days.
 */
import { Text } from 'react-native';
import { now, parseDay } from '@/core/time';
import { defineSheet, GUTTER, useSheet } from '@/shared/styling';

/** `day` is a day key. */
export function DayHeading({ day }: { day: string }) {
  const styles = useSheet(sheet);
  // Rebuilt at each render from the current time; a key that matches neither entry yields
  // undefined, which makes the text below fall back to the date.
  const recent = { [now().dayKey()]: 'TODAY', [now().subtract(1, 'day').dayKey()]: 'YESTERDAY' }[day];
  return (
    <Text role="heading" style={[styles.heading, recent ? styles.recent : null]}>
      {recent ?? parseDay(day)?.format('dddd, MMMM D').toUpperCase()}
    </Text>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  heading: {
    ...text.overline,
    marginHorizontal: GUTTER,
    marginTop: 20,
    marginBottom: 6,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
    color: 'rgba(255,255,255,0.6)',
  },
  recent: { fontSize: 16, lineHeight: 20, color: colors.text },
}));
