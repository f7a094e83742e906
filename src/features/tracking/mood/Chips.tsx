import { Text, View } from 'react-native';
import { defineSheet, pillShape, textShadow, useSheet } from '@/shared/styling';
import type { Meaning } from './meanings';

export function Chips({ meanings }: { meanings: readonly Meaning[] }) {
  const styles = useSheet(sheet);
  if (!meanings.length) return null;
  return (
    <View style={styles.chips}>
      {meanings.map(({ text, color = 'rgba(255,255,255,0.2)' }) => (
        <View key={text} style={pillShape(color)}>
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

const sheet = defineSheet(({ text }) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  text: { ...text.label, ...textShadow(0.35), fontSize: 13, lineHeight: 17 },
}));
