import { View } from 'react-native';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { lazySheet, paleBlue } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

export interface BarFill {
  percent: number;
  color: string;
}

/** Returns how far `value` is between `base` and `top`, in percent: at least `least`, and at most 100. */
export const percentOf = (value: number, base: number, top: number, least = 0): number =>
  Math.max(least, Math.min(100, (100 * (value - base)) / (top - base)));

/** For values of which more is better: the colour goes from red through yellow to green. */
export const redToGreenFill = (percent: number): BarFill => ({
  percent,
  color: `hsla(${0.8 * percent + 10}, 95%, 45%, 0.95)`,
});

interface Props {
  days: readonly DayRangeEntry[];
  fillOf: (date: string) => BarFill | undefined;
  /** The side at which horizontal bars begin. If missing, the bars are vertical. */
  from?: 'left' | 'right';
  slim?: boolean;
  handleDayPress?: (date: string) => void;
}

/** With more days than this there is no room for gaps. */
const CROWDED = 100;

/** One thin bar for each day. */
export function DayBars({ days, fillOf, from, slim, handleDayPress }: Props) {
  const bars = days.map(({ date, moment }) => {
    const { percent, color: backgroundColor } = fillOf(date) ?? {};
    const length = `${percent ?? 0}%` as const;
    const fill = backgroundColor && (
      <View
        style={
          from ? { height: 1, width: length, backgroundColor } : [styles.fill, { height: length, backgroundColor }]
        }
      />
    );
    const style = from ? [styles.lying, styles[from]] : [styles.standing, slim && styles.slim];
    return handleDayPress ? (
      <Touchable key={date} label={moment.format('dddd, MMMM D')} onPress={() => handleDayPress(date)} style={style}>
        {fill}
      </Touchable>
    ) : (
      <View key={date} style={style}>
        {fill}
      </View>
    );
  });
  return <View style={[!from && styles.row, days.length <= CROWDED && styles.gaps]}>{bars}</View>;
}

const track = paleBlue(0.08);

const styles = lazySheet({
  row: { flexDirection: 'row', justifyContent: 'space-between', height: 80 },
  gaps: { gap: 1 },
  standing: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', borderRadius: 2, backgroundColor: track },
  slim: { maxWidth: 4 },
  fill: { width: 2, maxWidth: '100%', borderRadius: 1 },
  lying: { height: 4, justifyContent: 'center', backgroundColor: track },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
