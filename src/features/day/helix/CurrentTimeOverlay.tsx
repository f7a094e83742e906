/*
 * Lays a highlight over the day's remaining part, starting at the current time, and writes the
 * time and a short remark on it. The share of the day that has passed decides the position, the
 * wording and the font sizes. From 92 percent on, only the highlight is left.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { Picture } from '@/shared/picture';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { legibleTextSheet } from './legible';

interface Props {
  /** How much of the day has gone by, in percent, unrounded. */
  percent: number;
  /**
   * Already formatted by the caller; it is only lower-cased here, so 3:36AM becomes 3:36am.
   */
  currentTime: string;
  light?: boolean;
}

/**
 * Both limits are inclusive: 20 still gives the sleep line, and 75 already gives a percentage,
 * such as 80.3% for 80.26.
 */
function describeRest(percent: number): string {
  if (percent <= 20) return 'Let’s get some sleep!';
  if (percent >= 75) return `${percent.toFixed(1)}%`;
  // The time left is read from the clock, not derived from `percent`, and handed over in seconds:
  // at noon about 43,200, shown as 12.0 hours.
  const time = now();
  return `${TextUtils.durationFormat((time.endOf('day').valueOf() - time.valueOf()) / 1000)} left today`;
}

/** Covers the part of the day that is still to come. */
export const CurrentTimeOverlay = memo(function CurrentTimeOverlay({ percent, currentTime, light }: Props) {
  const styles = sheet(light);
  return (
    <View pointerEvents="none" style={[styles.overlay, { left: `${percent}%` }]}>
      <Picture name={light ? 'helix/now_light.png' : 'helix/now_dark.png'} fit="stretch" style={styles.highlight} />
      {percent < 92 && (
        <View
          style={[
            legibleTextSheet(light).ground,
            styles.texts,
            percent < 55 && styles.roomyTexts,
            percent > 84 && styles.lateTexts,
          ]}
        >
          <Text style={[styles.time, percent > 80 && styles.smallTime]}>{currentTime.toLowerCase()}</Text>
          <Text style={[styles.rest, percent >= 75 && styles.smallRest]}>{describeRest(percent)}</Text>
        </View>
      )}
    </View>
  );
});

/**
 * Later entries in a style array win, so roomyTexts and lateTexts replace the offsets of texts.
 */
const sheet = defineSheet(({ colors }) => ({
  overlay: { position: 'absolute', top: 88, bottom: 80, right: 4, maxWidth: 240, maxHeight: 600 },
  highlight: { position: 'absolute', top: 0, bottom: 0, left: 0, width: '120%', minWidth: 75, maxWidth: 220 },
  texts: { position: 'absolute', top: '43%', left: '8%', margin: -4, padding: 4, borderRadius: 6 },
  roomyTexts: { top: '30%', left: '12%', marginLeft: 0 },
  // Late in the day, the remaining part is narrower than the text, which is then aligned to the right edge of the screen.
  lateTexts: { left: 'auto', right: 0, alignItems: 'flex-end' },
  time: { fontFamily: fonts.bold, fontSize: 15, color: colors.text },
  smallTime: { fontSize: 11 },
  rest: { fontFamily: fonts.regular, fontSize: 11, opacity: 0.7, color: colors.text },
  smallRest: { fontSize: 8.5 },
}));
