/*
 * Draws the heading above one day's rows in the list and makes it pressable as a whole. The day is
 * first turned into a title, which is then replaced by TODAY or YESTERDAY where it applies. That
 * same distinction decides the spacing, the question under the label and whether the report pill
 * is shown.
 */
import { Text, View } from 'react-native';
import type { DateTime } from '@/core/time';
import { DemoFlag } from '@/settings';
import { Picture } from '@/shared/picture';
import { defineSheet, GUTTER, iconStyle, ifSmall, useSheet } from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { daysAgo } from '../days';

/**
 * The demo's two special days are recognised by comparing the finished title with fixed texts, so
 * a change of this format must be made in those texts too.
 */
const FORMAT = 'dddd, MMMM D';

interface Props {
  day: DateTime;
  /** The duration of the latest visit in hours, or 0 if it was not to the user's home. */
  homeHours: number;
  /**
   * Hides the report pill. DemoFlag alone doesn't hide it, although it does switch the labels to
   * the demo's fixed days.
   */
  demo: boolean;
  onPress: () => void;
}

export function VisitsDayHeader({ day, homeHours, demo, onPress }: Props) {
  const styles = useSheet(sheet);
  const title = day.format(FORMAT);
  // The demo's data come from fixed days in the past. Two of these days are labelled as today and yesterday.
  const canned = demo || DemoFlag;
  // Real days are compared by their day key, so the time of day in `day` doesn't matter.
  const today = canned ? title === 'Sunday, October 6' : day.dayKey() === daysAgo(0).dayKey();
  const yesterday = canned ? title === 'Saturday, October 5' : day.dayKey() === daysAgo(1).dayKey();
  // Today wins over yesterday, and other days show their date in capitals, such as "FRIDAY,
  // OCTOBER 4".
  const label = today ? 'TODAY' : yesterday ? 'YESTERDAY' : title.toUpperCase();
  return (
    <Touchable
      label={label}
      pressedOpacity={0.75}
      onPress={onPress}
      style={[styles.header, !today && !(canned && yesterday) && styles.later]}
    >
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        {today && (
          <Text style={styles.question}>{homeHours > 24 ? 'Stayed home all day' : 'Where have you been?'}</Text>
        )}
      </View>
      {!today && !demo && (
        <View style={styles.pill}>
          <Text style={styles.pillText}>Daily report</Text>
          <Picture name="arrows/arrow_white.png" style={styles.arrow} />
        </View>
      )}
    </Touchable>
  );
}

/**
 * `later` separates a day from the rows above it. Today goes without it, and so does the demo's
 * yesterday.
 */
const sheet = defineSheet(({ colors, text }) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: GUTTER, paddingBottom: 16 },
  later: { marginTop: 16, paddingTop: 16, borderTopWidth: 1, borderColor: colors.hairline },
  texts: { flex: 1, gap: 2 },
  label: { ...text.overline, fontSize: ifSmall(11, 12), letterSpacing: ifSmall(1, 1.8), color: '#319ffd' },
  question: { ...text.title, fontSize: ifSmall(22, 26) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 11,
    paddingRight: 5,
    paddingVertical: 4,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.hairline,
  },
  pillText: { ...text.caption, color: colors.textMuted },
  arrow: iconStyle(15, colors.text),
}));
