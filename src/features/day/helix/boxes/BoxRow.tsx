import type { ReactNode } from 'react';
import { View } from 'react-native';
import { lazySheet } from '@/shared/styling';

interface BoxRowProps {
  /** How much of the day has gone by: today the boxes reach only that far. */
  percent: number;
  /** One under the other. */
  stacked?: boolean;
  children: ReactNode;
}

/** A row of the day that holds boxes. Its children share the width, or stand one under the other. */
export function BoxRow({ percent, stacked, children }: BoxRowProps) {
  return (
    <View style={[styles.row, stacked ? styles.stacked : styles.across, { width: `${percent}%` }]}>{children}</View>
  );
}

/** A box with what belongs under it. */
export function BoxColumn({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

const styles = lazySheet({
  row: { padding: 4 },
  across: { flexDirection: 'row', alignItems: 'stretch' },
  stacked: { gap: 4 },
  // Equal shares across; in a stack as high as what is in it. Browsers share a stack's height out too, unless "auto" says
  // that nothing may be cut.
  column: { flexGrow: 1, flexShrink: 1, flexBasis: '0%', minHeight: 'auto', marginHorizontal: 3 },
});
