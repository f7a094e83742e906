import { type StyleProp, Text, type TextStyle } from 'react-native';
import { HourFormat } from '@/core/text/HourFormat';

interface HourOptions {
  /** With 12 hours: "am" or "pm" after the number. */
  addSuffix?: boolean;
  /** "AM" and "PM". */
  uppercase?: boolean;
  /** With 12 hours: a space after the number, whether or not something follows it. */
  addSpace?: boolean;
  /** With 24 hours "16:00"; with 12 hours "Noon". */
  long?: boolean;
}

/** A whole hour, 0 to 23, as the axis of a chart names it. */
function hourLabel(hour: number, is24Hour: boolean, options: HourOptions = {}): string {
  const { addSuffix, uppercase, addSpace, long } = options;
  if (is24Hour) return `${hour}${long ? ':00' : ''}`;
  if (long && hour === 12) return 'Noon';
  const half = hour < 12 ? 'am' : 'pm';
  const suffix = addSuffix ? (uppercase ? half.toUpperCase() : half) : '';
  return `${hour % 12 || 12}${addSpace ? ' ' : ''}${suffix}`;
}

interface Props extends HourOptions {
  /** A whole hour, 0 to 23. */
  hour: number;
  style?: StyleProp<TextStyle>;
}

/**
 * An hour under a chart, in the device's clock convention. It ignores the system's font size setting, because its space is
 * fixed.
 */
export function TimeText({ hour, style, ...options }: Props) {
  return (
    <Text allowFontScaling={false} style={style}>
      {hourLabel(hour, HourFormat.is24HourFormat(), options)}
    </Text>
  );
}
