import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { CardStyles as styles } from '../styles/CardStyles';
import { ArrowUp } from './ArrowUp';

type Row = StyleProp<ViewStyle>;

/** The workout is divided into five equal slots. These are the ends of the first four slots, in fifths of the workout. */
const FIFTHS = [1, 2, 3, 4] as const;

/**
 * Times along a workout, in five equal slots. The first slot is left empty for a title, the next three show the time at
 * their end, and the last one shows AM or PM.
 */
export function renderSpreadTimeTicks(kind: string, start: DateTime, end: DateTime, style?: Row) {
  const up = kind === 'arrows-up';
  const label = [styles.hourTickText, up && styles.hourTickTextUp];
  const at = (fifth: number) => start.add((fifth * end.diff(start)) / 5, 'millisecond');
  return (
    <View style={[styles.hourTicks, style]}>
      {FIFTHS.map((fifth) => (
        <View key={fifth} style={styles.hourTick}>
          {fifth > 1 && (
            <>
              {up && <ArrowUp />}
              <Time style={label}>{at(fifth).format('h:mm')}</Time>
              {!up && <Picture name="arrows/arrow-down.png" style={styles.tickArrowImage} />}
            </>
          )}
        </View>
      ))}
      <View style={styles.hourTick}>
        <Time style={[label, styles.hourAmPMTickText]}>{at(1).format('A')}</Time>
      </View>
    </View>
  );
}

const Time = ({ style, children }: { style: StyleProp<TextStyle>; children: string }) => (
  <Text allowFontScaling={false} style={style}>
    {children}
  </Text>
);
