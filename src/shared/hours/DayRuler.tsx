import { memo } from 'react';
import { View } from 'react-native';
import { defineSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { TimeText } from './TimeText';

interface Props {
  light?: boolean;
  dim?: boolean;
  /** The margin on its left and on its right. */
  sideSpacing?: number;
}

const TICKS = Array.from({ length: 70 }, (_, tick) => ({ tick, major: tick % 3 === 2 }));
const HOURS = Array.from({ length: 23 }, (_, index) => index + 1);

/** The hours of a day, for the eye to find its way by: it is spread evenly and measures nothing. */
export const DayRuler = memo(function DayRuler({ light, dim, sideSpacing }: Props) {
  const styles = sheet(light);
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      pointerEvents="none"
      style={[styles.strip, { marginHorizontal: sideSpacing || 8 }, dim && styles.dim]}
    >
      <View style={styles.ticks}>
        {TICKS.map(({ tick, major }) => (
          <View key={tick} style={[styles.tick, major && styles.major]} />
        ))}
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
  ticks: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', justifyContent: 'space-between' },
  tick: { width: 1, height: 6, opacity: 0.08, backgroundColor: pick('#fff', '#000') },
  major: { height: 10, opacity: 0.1 },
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
