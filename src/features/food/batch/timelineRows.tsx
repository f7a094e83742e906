/*
 * Renders two kinds of rows for a day timeline: a heading for a day, and a stretch of travel
 * between places. The travel row derives its duration from the two time stamps, and that number
 * then decides the line's height and which texts appear. Both rows are memoised and take their
 * styles from the shared sheet at the end, whose column widths are exported for use elsewhere.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { PlacesHelpers } from '@/core/places/PlacesHelpers';
import type { Travel } from '@/core/places/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { defineSheet, GUTTER, ifSmall } from '@/shared/styling';

/** The columns of the timeline: times, then the bubbles and the lines between them. */
export const TIMES_WIDTH = ifSmall(48, 56);
export const RAIL_WIDTH = ifSmall(62, 70);

export const BatchDayHeader = memo(function BatchDayHeader({ day }: { day: DateTime }) {
  const styles = sheet();
  const today = day.isSame(now(), 'day');
  // Calendar days are compared, not spans of 24 hours: at 1 am, a time two hours ago already
  // counts as YESTERDAY.
  const earlier = day.isSame(now().subtract(1, 'day'), 'day') ? 'YESTERDAY' : day.format('dddd, MMMM D').toUpperCase();
  return (
    <View style={[styles.day, today && styles.today]}>
      <Text role="heading" style={styles.dayTitle}>
        {today ? 'TODAY' : earlier}
      </Text>
    </View>
  );
});

/**
 * Steps, not a scale: 300 s gives 40, 900 s gives 32, 1800 s gives 48 and 3000 s gives 60. NaN
 * fails each comparison and ends at 32.
 */
function lineHeight(seconds: number): number {
  if (seconds < 360) return 40;
  if (seconds > 2400) return 60;
  return seconds > 1200 ? 48 : 32;
}

export const BatchTravelRow = memo(function BatchTravelRow(props: { travel: Travel; viewer?: Viewer | null }) {
  const { travel, viewer } = props;
  const styles = sheet();
  const [mode, meters] = [travel.activity ?? '', travel.distance ?? 0];
  // If either time is missing this is NaN, so the checks against 600 and 900 below fail and the
  // line stands without texts.
  const seconds = (travel.endTime?.valueOf() - travel.startTime?.valueOf()) / 1000;
  const { fillColor, textColor } = PlacesHelpers.getTravelColors(mode);
  // False when the distance and duration don't suit the activity; the label then shows the bare
  // amount.
  const verb = PlacesHelpers.validateTravel(meters, seconds, mode) && TextUtils.getTravelPastTenseVerb(mode);
  const amount =
    meters > 10 ? TextUtils.formattedDistance(meters, true, viewer, 1, true) : TextUtils.durationFormat(seconds);
  return (
    <View style={styles.travel}>
      <Text style={styles.duration}>
        {seconds > 900 ? TextUtils.durationFormat(seconds, true).replace('minutes', 'min') : ''}
      </Text>
      <View style={styles.rail}>
        <View style={[styles.line, { height: lineHeight(seconds), backgroundColor: fillColor }]} />
      </View>
      {seconds > 600 && (
        <Text style={[styles.label, { color: textColor }]}>{verb ? `${verb}\u00a0${amount}` : amount}</Text>
      )}
    </View>
  );
});

const sheet = defineSheet(({ colors, text }) => ({
  day: {
    marginTop: 24,
    marginHorizontal: GUTTER,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderColor: colors.hairline,
  },
  today: { marginTop: 0 },
  dayTitle: { ...text.overline, fontSize: 13, letterSpacing: 2, color: colors.selected },
  travel: { flexDirection: 'row', alignItems: 'center' },
  duration: { ...text.caption, width: TIMES_WIDTH, fontSize: 11, textAlign: 'right' },
  rail: { width: RAIL_WIDTH, alignItems: 'center' },
  line: { width: 7, borderRadius: 4 },
  label: { ...text.caption, flex: 1 },
}));
