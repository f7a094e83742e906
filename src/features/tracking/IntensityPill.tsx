import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import { defineSheet, pillShape, useSheet } from '@/shared/styling';

/** From this intensity on, the pill's colour is too dark for dark text. */
const RED = 8;

/** A short text on the colour for the intensity of a symptom or an injury. */
export function IntensityPill({ intensity, children }: { intensity: number; children: ReactNode }) {
  const styles = useSheet(sheet);
  return (
    <View style={[styles.pill, { backgroundColor: TextUtils.getColorForIntensity(intensity) }]}>
      <Text style={[styles.text, intensity >= RED && styles.onRed]}>{children}</Text>
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  pill: { ...pillShape(colors.panel), borderRadius: 15, paddingHorizontal: 13, paddingVertical: 5 },
  text: { ...text.label, fontSize: 15, lineHeight: 20, color: colors.onSelected },
  onRed: { color: colors.text },
}));
