import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, fill, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import { useClock } from '@/shared/ticking';
import { formatFastingTime, ringPicture } from './stages';

/** A ring that grows with the hours of a fast. It is as wide as its container; the counter goes inside. */
export function FastingRing({ hours, children }: { hours: number; children?: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.ring}>
      <Picture name="fasting/ring.png" style={fill} />
      <Picture name={ringPicture(hours)} style={fill} />
      {children}
    </View>
  );
}

interface CounterProps {
  hours: number;
  /** The words after the unit, such as "fasting" or "since eating". */
  caption: string;
}

/** Shows the length of a fast. The number doesn't update by itself. */
export function FastingCounter({ hours, caption }: CounterProps) {
  const { whole, decimals, unit } = formatFastingTime(hours);
  const styles = useSheet(sheet);
  return (
    <View style={styles.counter}>
      <Text allowFontScaling={false} style={styles.whole}>
        {whole}
      </Text>
      <Text allowFontScaling={false} style={styles.decimals}>
        .{decimals}
      </Text>
      <Text allowFontScaling={false} style={styles.unit}>
        {unit} {caption}
      </Text>
    </View>
  );
}

interface TimerProps {
  lastFoodTime: DateTime | null | undefined;
  running: boolean;
}

/** Shows the time since the last food, and updates it about twenty times a second. */
export function PreciseFastingTimer({ lastFoodTime, running }: TimerProps) {
  const present = useClock(running);
  const hours = lastFoodTime ? (present - lastFoodTime.valueOf()) / 3_600_000 : 0;
  return hours ? <FastingCounter hours={hours} caption="since eating" /> : null;
}

const sheet = defineSheet(({ colors }) => ({
  ring: { width: '100%', aspectRatio: 1 },
  counter: { ...fill, bottom: '4%', alignItems: 'center', justifyContent: 'center' },
  whole: textStyle(bold, 42, colors.text, 44),
  decimals: { ...textStyle(medium, ifSmall(14, 21), colors.text), opacity: 0.7, fontVariant: ['tabular-nums'] },
  unit: { ...textStyle(medium, ifSmall(9, 11), colors.textSoft), marginTop: 2 },
}));
