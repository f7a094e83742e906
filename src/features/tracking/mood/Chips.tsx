/*
 * Draws mood chips as colored pills in a row that wraps; the texts are the keys, so they must
 * differ within a list.
 */
import { Text, View } from 'react-native';
import { textColorOn } from '@/core/text/colors';
import { defineSheet, pillShape, useSheet } from '@/shared/styling';
import type { MoodChip } from './moodChips';

export function Chips({ chips }: { chips: readonly MoodChip[] }) {
  const styles = useSheet(sheet);
  // An empty view would still count as a child and add the parent's gap in a history row.
  if (!chips.length) return null;
  return (
    <View style={styles.chips}>
      {chips.map(({ text, color }) => (
        <View key={text} style={pillShape(color ?? 'rgba(255,255,255,0.2)')}>
          <Text style={[styles.text, color ? { color: textColorOn(color) } : null]}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

const sheet = defineSheet(({ text }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  text: { ...text.label, fontSize: 13, lineHeight: 17 },
}));
