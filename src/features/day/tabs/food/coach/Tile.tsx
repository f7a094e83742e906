import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { type Label, ScaleEnds } from '@/shared/gauges';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

interface Props {
  title: string;
  /** What the two ends of the tile's scale mean. */
  low?: Label;
  high?: Label;
  children: ReactNode;
}

/** One side of how good food is. */
export function Tile({ title, low, high, children }: Props) {
  return (
    <View style={styles.tile}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.content}>{children}</View>
      {low && high && <ScaleEnds low={low} high={high} />}
    </View>
  );
}

const styles = lazySheet({
  tile: {
    width: '48%',
    minHeight: 120,
    marginBottom: 12,
    padding: 10,
    borderRadius: 10,
    // On anything lighter the red warnings are hard to read.
    backgroundColor: '#050c14',
  },
  title: { fontFamily: fonts.medium, fontSize: 13, textAlign: 'center', color: '#ffffff' },
  content: { flex: 1, justifyContent: 'center', marginVertical: 8 },
});
