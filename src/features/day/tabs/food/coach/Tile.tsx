import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fonts } from '@/shared/theme';

export const LABELS = {
  plain: 'rgba(205,225,255,0.64)',
  green: '#70ba39',
  orange: '#d87d24',
  red: '#f52249',
} as const;

export interface Label {
  text: string;
  color?: string;
}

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
      {low && high && (
        <View style={styles.labels}>
          <Text style={[styles.label, { color: low.color ?? LABELS.plain }]}>{low.text}</Text>
          <Text style={[styles.label, { color: high.color ?? LABELS.plain }]}>{high.text}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: '48%',
    minHeight: 120,
    marginBottom: 12,
    padding: 10,
    borderRadius: 10,
    backgroundColor: 'rgba(9,20,31,0.4)',
  },
  title: { fontFamily: fonts.medium, fontSize: 13, textAlign: 'center', color: '#ffffff' },
  content: { flex: 1, justifyContent: 'center', marginVertical: 8 },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontFamily: fonts.medium, fontSize: 11 },
});
