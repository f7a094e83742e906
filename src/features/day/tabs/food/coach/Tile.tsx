import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { type Label, ScaleEndLabels } from '@/shared/gauges';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

interface Props {
  title: string;
  /** The labels at the two ends of the tile's scale. */
  low?: Label;
  high?: Label;
  children: ReactNode;
}

/** One aspect of the food's quality. */
export function Tile({ title, low, high, children }: Props) {
  return (
    <View style={styles.tile}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.content}>{children}</View>
      {low && high && <ScaleEndLabels low={low} high={high} />}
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
    // On a lighter background, the red warnings would be hard to read.
    backgroundColor: '#050c14',
  },
  title: { fontFamily: fonts.medium, fontSize: 13, textAlign: 'center', color: '#ffffff' },
  content: { flex: 1, justifyContent: 'center', marginVertical: 8 },
});
