import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { CardStyles as styles } from '../styles/CardStyles';
import { ArrowUp } from './ArrowUp';

type Row = StyleProp<ViewStyle>;

/** A fifth of a span is a slot: its time stands at its end. */
const FIFTHS = [1, 2, 3, 4] as const;

function spanTicks(kind: string, start: DateTime, end: DateTime, style: Row, fromFifth: number, meridiem: boolean) {
  const up = kind === 'arrows-up';
  const label = [styles.hourTickText, up && styles.hourTickTextUp];
  const at = (fifth: number) => start.add((fifth * end.diff(start)) / 5, 'millisecond');
  return (
    <View style={[styles.hourTicks, style]}>
      {FIFTHS.map((fifth) => (
        <View key={fifth} style={styles.hourTick}>
          {fifth >= fromFifth && (
            <>
              {up && <ArrowUp />}
              <Time style={label}>{at(fifth).format('h:mm')}</Time>
              {!up && <Picture name="arrows/arrow-down.png" style={styles.tickArrowImage} />}
            </>
          )}
        </View>
      ))}
      <View style={styles.hourTick}>
        {meridiem && <Time style={[label, styles.hourAmPMTickText]}>{at(1).format('A')}</Time>}
      </View>
    </View>
  );
}

const Time = ({ style, children }: { style: StyleProp<TextStyle>; children: string }) => (
  <Text allowFontScaling={false} style={style}>
    {children}
  </Text>
);

/** Times along a workout, which ends with the half of the day that it began in. */
export const renderSpreadTimeTicks = (kind: string, start: DateTime, end: DateTime, style?: Row) =>
  spanTicks(kind, start, end, style, 2, true);

/** Times along a night. */
export const renderSleepTimeTicks = (kind: string, start: DateTime, end: DateTime, style?: Row) =>
  spanTicks(kind, start, end, style, 1, false);
