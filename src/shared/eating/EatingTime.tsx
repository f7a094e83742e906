import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { fonts } from '@/shared/theme';

const { windowWidth } = getSizes();
const LONG = 18_000;
const TEN_HOURS = 36_000;

/** The space between the marks of the first and the last meal. */
function widthOf(eatingSeconds: number): number {
  const whole = (eatingSeconds / 86_400) * windowWidth;
  return eatingSeconds > LONG ? Math.max(40, whole - 68) : Math.max(60, whole - 35);
}

interface Props {
  start: DateTime;
  eatingSeconds: number;
  date: DateTime;
  /**
   * How far the labels of the first and the last meal are moved inwards. Near midnight, they would otherwise be cut off.
   * The moved labels take this space from the duration between them.
   */
  taken: { left: number; right: number };
}

/**
 * Shows how long the user was eating: from the food that broke the fast to the last food of the day. Renders nothing if
 * there is too little space.
 */
export function EatingTime({ start, eatingSeconds, date, taken }: Props) {
  const left = TextUtils.getTimePercentOfDay(start, date);
  const width = widthOf(eatingSeconds) - taken.left - taken.right;
  if (left > 80 || width < 50) return null;
  const short = eatingSeconds < TEN_HOURS;
  return (
    <View pointerEvents="none" style={[styles.pill, { left: `${left}%`, marginLeft: 32 + taken.left, width }]}>
      <Text allowFontScaling={false} numberOfLines={1} style={styles.time}>
        {TextUtils.durationFormat(eatingSeconds, short)}
      </Text>
      <Text allowFontScaling={false} numberOfLines={1} style={styles.label}>
        Eating {short ? '' : 'Time'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: 1,
    height: 27,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(6,14,22,0.45)',
  },
  time: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 14, color: '#ffffff' },
  label: { fontFamily: fonts.regular, fontSize: 8, lineHeight: 10, color: 'rgba(205,225,255,0.7)' },
});
