/*
 * Draws a thin bar split into three coloured parts, whose widths follow the amounts of three
 * nutrients.
 */
import { StyleSheet, View } from 'react-native';
import type { NutrientWorkspace } from '@/core/food/records';

/**
 * `as const` keeps the keys as literal types, so the compiler checks `totals[key]` against the
 * fields of `NutrientWorkspace`.
 */
const KINDS = [
  { key: 'carbohydrates', line: '#e61624' },
  { key: 'fat', line: '#27abff' },
  { key: 'protein', line: '#8ee645' },
] as const;

/** Carbohydrates, fat and protein side by side, as long as they are heavy. */
export const renderLine = (totals: NutrientWorkspace) => (
  <View style={styles.line}>
    {KINDS.map(({ key, line }) => (
      <View key={key} style={{ flexGrow: Math.max(0.1, totals[key]), minWidth: 4, backgroundColor: line }} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignSelf: 'stretch', height: 4, borderRadius: 2, overflow: 'hidden' },
});
