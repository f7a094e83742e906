import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { TimeText } from '@/shared/hours';
import { Picture } from '@/shared/picture';
import { CardStyles as styles } from '../styles/CardStyles';
import { ArrowUp } from './ArrowUp';

type Row = StyleProp<ViewStyle>;
type Label = StyleProp<TextStyle>;

const DAY = [0, 2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22];
/** From noon to noon, for nights. */
const NIGHT = [12, 14, 16, 18, 20, 22, 0, 2, 4, 6, 8, 10];
const QUARTERS = [4, 8, 12, 16, 20];
const NIGHT_QUARTERS = [16, 20, 0, 4, 8];

/**
 * Labels the hours of a day along a chart, evenly spaced. The kinds "arrows", "arrows-up" and "line-up" label five hours,
 * and an arrow or a line at each hour points to the chart. Every other kind labels twelve hours, each with a border to its
 * left. The kind "long" has taller borders.
 */
export function renderTimeTicks(
  kind: string,
  light?: boolean,
  style?: Row,
  hideFirst?: boolean,
  textStyle?: Label,
  shifted?: boolean,
  addSuffix?: boolean,
) {
  if (kind === 'arrows' || kind === 'arrows-up' || kind === 'line-up')
    return (
      <View style={[styles.hourTicks, style]}>
        {(shifted ? NIGHT_QUARTERS : QUARTERS).map((hour) => (
          <View key={hour} style={styles.hourTick}>
            {kind === 'arrows-up' && <ArrowUp light={!light} />}
            {kind === 'line-up' && <View style={[styles.tickArrowLine, styles.tickArrowLineUp]} />}
            <TimeText
              hour={hour}
              addSuffix
              long
              style={[styles.hourTickText, kind === 'arrows-up' && styles.hourTickTextUp, textStyle]}
            />
            {kind === 'arrows' && <Picture name="arrows/arrow-down.png" style={styles.tickArrowImage} />}
          </View>
        ))}
        <View style={styles.hourTick} />
      </View>
    );
  const slot = [styles.timeTick, light && styles.timeTickLight, kind !== 'long' && styles.timeTickShort];
  const label = [styles.timeTickText, light && styles.timeTickTextLight, textStyle];
  return (
    <View style={[styles.timeTicks, style]}>
      {(shifted ? NIGHT : DAY).map((hour, index) => (
        <View key={hour} style={[slot, index === 0 && hideFirst && styles.timeTickHidden]}>
          {(index > 0 || !hideFirst) && <TimeText hour={hour} addSuffix={index > 0 && addSuffix} style={label} />}
        </View>
      ))}
    </View>
  );
}
