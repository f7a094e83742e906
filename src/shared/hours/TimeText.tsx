import { type StyleProp, Text, type TextStyle } from 'react-native';
import { HourFormat } from '@/core/text/HourFormat';

interface HourOptions {
  /** In the 12-hour format, adds "am" or "pm" to the number. */
  addSuffix?: boolean;
  /** Writes "AM" and "PM" instead. */
  uppercase?: boolean;
  /** In the 12-hour format, adds a space after the number, even if no suffix follows. */
  addSpace?: boolean;
  /** Writes "16:00" in the 24-hour format, and "Noon" in the 12-hour format. */
  long?: boolean;
}

/** Formats a whole hour, 0 to 23, for the axis of a chart. */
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
