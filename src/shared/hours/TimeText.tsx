import { type StyleProp, Text, type TextStyle } from 'react-native';
import { HourFormat } from '@/core/text/HourFormat';
import { type HourLook, hourLabel } from './hourLabel';

interface Props extends HourLook {
  /** A whole hour, 0 to 23. */
  hour: number;
  style?: StyleProp<TextStyle>;
}

/** An hour under a chart, in the device's clock convention. Labels keep their size: they stand in fixed room. */
export function TimeText({ hour, style, ...look }: Props) {
  return (
    <Text allowFontScaling={false} style={style}>
      {hourLabel(hour, HourFormat.is24HourFormat(), look)}
    </Text>
  );
}
