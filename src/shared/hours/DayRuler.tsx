import { memo } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { TimeText } from './TimeText';

interface Props {
  light?: boolean;
  dim?: boolean;
  /** The margin on its left and on its right. */
  sideSpacing?: number;
}

// The ticks are two paths, because 70 views would take longer to render than most rows of a day. One unit of x is the gap
// between two ticks.
const TICKS = Array.from({ length: 70 }, (_, tick) => tick);
const MINOR = TICKS.map((tick) => (tick % 3 === 2 ? '' : `M${tick} 0v6`)).join('');
const MAJOR = TICKS.map((tick) => (tick % 3 === 2 ? `M${tick} 0v10` : '')).join('');
const HOURS = Array.from({ length: 23 }, (_, index) => index + 1);

/**
 * A scale of the day's hours, from 1 to 23. The first tick stands for 0:20 and the last one for 23:20, but they are drawn
 * at the very edges. So most ticks and labels are slightly off the exact position of their time.
 */
export const DayRuler = memo(function DayRuler({ light, dim, sideSpacing }: Props) {
  const styles = sheet(light);
  const ink = light ? '#000' : '#fff';
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      pointerEvents="none"
      style={[styles.strip, { marginHorizontal: sideSpacing || 8 }, dim && styles.dim]}
    >
      <View style={styles.ticks}>
        <Svg width="100%" height={10} viewBox="0 0 69 10" preserveAspectRatio="none">
          <Path d={MINOR} stroke={ink} strokeOpacity={0.08} vectorEffect="non-scaling-stroke" />
          <Path d={MAJOR} stroke={ink} strokeOpacity={0.1} vectorEffect="non-scaling-stroke" />
        </Svg>
      </View>
      <View style={styles.hours}>
        {HOURS.map((hour) => (
          <TimeText key={hour} hour={hour} style={styles.hour} />
        ))}
      </View>
    </View>
  );
});

const sheet = defineSheet(({ pick }) => ({
  strip: { height: 20 },
  dim: { opacity: 0.6 },
  ticks: { position: 'absolute', top: 0, left: 0.5, right: 0.5 },
  hours: { position: 'absolute', top: 10, left: 3, right: -1, flexDirection: 'row' },
  hour: {
    flex: 1,
    marginTop: 2,
    marginLeft: 1,
    textAlign: 'center',
    fontFamily: fonts.system,
    fontSize: 8,
    lineHeight: 8,
    color: pick('rgba(255,255,255,0.75)', 'rgba(0,0,0,0.4)'),
  },
}));
