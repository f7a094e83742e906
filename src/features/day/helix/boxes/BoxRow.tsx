import type { ReactNode } from 'react';
import { View } from 'react-native';
import { lazySheet } from '@/shared/styling';

interface BoxRowProps {
  /** How much of the day has gone by, in percent. The row has this width, so today's boxes end at the current time. */
  percent: number;
  /** The boxes are below each other. */
  stacked?: boolean;
  children: ReactNode;
}

/** Boxes of equal width, side by side. If they are `stacked`, they are below each other, and each is as wide as the row. */
export function BoxRow({ percent, stacked, children }: BoxRowProps) {
  return (
    <View style={[styles.row, stacked ? styles.stacked : styles.across, { width: `${percent}%` }]}>{children}</View>
  );
}

/** Holds a box and the elements below it, such as the bar of its goal. */
export function BoxColumn({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

const styles = lazySheet({
  row: { padding: 4 },
  across: { flexDirection: 'row', alignItems: 'stretch' },
  stacked: { gap: 4 },
  // Side by side, boxes have equal widths. In a stack, each is as high as its content. Browsers would also divide the
  // height equally, which `minHeight: 'auto'` prevents.
  column: { flexGrow: 1, flexShrink: 1, flexBasis: '0%', minHeight: 'auto', marginHorizontal: 3 },
});
