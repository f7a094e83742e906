import { Text, View } from 'react-native';
import type { SleepItem, SleepPrediction } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { getSpanPercentOfDay, percentToPoints } from '../axis';

interface Look {
  date: DateTime;
  light?: boolean;
  zoomed: boolean;
  /** Shows no text, for a night in many parts that are too narrow for it. */
  hidesText: boolean;
  /** The back end has predicted this night, and the user hasn't confirmed it. */
  isDetected?: boolean;
  onPress?: (sleep: SleepItem | SleepPrediction) => void;
}

export const isInBed = (sleep: SleepItem): boolean => sleep.sleepType === 'InBed';
const isGuess = (sleep: SleepItem): boolean => sleep.service === 'predicted' || isInBed(sleep);

/** Renders a part of a night at its time. The time before midnight lies outside the row, and isn't visible. */
export function renderSleepGraphic(sleep: SleepItem, { date, light, zoomed, hidesText, isDetected, onPress }: Look) {
  const styles = sheet(light);
  const { left, right, width: span } = getSpanPercentOfDay(sleep, date);
  if (span < 0.1 || (left < 0 && right < 0)) return null;
  const tallest = zoomed ? 34 : 28;
  const width = percentToPoints(span);
  const [cutLeft, cutRight] = [Math.max(0, -left), Math.max(0, right - 100)];
  // The visible width, in percent of the day. The icon and the texts below are left out if they would not fit into it on
  // the narrowest phone.
  const seen = span - cutLeft - cutRight;
  const height = Math.min(tallest, width < 28 ? width : tallest);
  const guess = isDetected || isGuess(sleep);
  const duration = TextUtils.durationFormat(TextUtils.getDuration(sleep), true);
  const look = guess ? styles.guess : styles.confirmed;
  return (
    <Touchable
      key={sleep.id ?? 'prediction'}
      readOnly={!onPress}
      onPress={() => onPress?.(sleep)}
      label={`Sleep, ${duration}`}
      style={[styles.pill, look, { left: percentToPoints(left), width, height, bottom: 10 + (tallest - height) / 2 }]}
      underlay="#1a34f1"
    >
      {!isInBed(sleep) && (
        // Centred in the visible part of the pill.
        <View
          style={[styles.content, { marginLeft: percentToPoints(cutLeft), marginRight: percentToPoints(cutRight) }]}
        >
          {seen > 28 && left < 8 && (
            <Picture
              name="icons/icon_sleep.png"
              tint={light ? '#3fd4ff' : guess ? 'rgba(255,255,255,0.35)' : '#2993ff'}
              style={styles.icon}
            />
          )}
          {span > 15 && seen > 12 && !hidesText && <Text style={styles.title}>SLEEP</Text>}
          {seen > 21 && !hidesText && (
            <Text numberOfLines={1} style={styles.duration}>
              {duration.toUpperCase()}
            </Text>
          )}
        </View>
      )}
    </Touchable>
  );
}

const sheet = defineSheet(({ pick }) => ({
  pill: { position: 'absolute', borderRadius: 17, justifyContent: 'center', overflow: 'hidden' },
  confirmed: {
    backgroundColor: pick('rgba(25,30,60,0.92)', 'rgba(255,255,255,0.95)'),
    borderWidth: 1,
    borderColor: pick('#1c83ec', 'rgba(255,255,255,0.95)'),
    boxShadow: pick(undefined, '0 1px 5px rgba(20,50,80,0.25)'),
  },
  guess: {
    backgroundColor: pick('rgba(25,48,60,0.22)', undefined),
    borderWidth: pick(1, 0.75),
    borderColor: pick('rgba(205,225,255,0.35)', '#3fd4ff'),
  },

  // On a small phone, a night is hardly wider than its text. So the gap and the letter spacing are smaller there.
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    maxWidth: 180,
    gap: ifSmall(3, 6),
  },
  icon: { width: 20, height: 20 },
  title: {
    fontFamily: fonts.bold,
    fontSize: 9,
    letterSpacing: ifSmall(0.5, 1.5),
    color: pick('#9ec8f2', '#1c5c8a'),
  },
  duration: {
    fontFamily: fonts.medium,
    fontSize: 9,
    letterSpacing: ifSmall(0, 0.5),
    color: pick('#ffffff', '#1c5c8a'),
  },
}));
