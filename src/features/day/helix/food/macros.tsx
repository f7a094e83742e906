import { StyleSheet, Text, View } from 'react-native';
import type { NutrientWorkspace } from '@/core/food/records';
import { fonts } from '@/shared/theme';

const KINDS = [
  { key: 'carbohydrates', name: 'CARBS', line: '#e61624', text: '#f7334a', from: 10 },
  { key: 'fat', name: 'FAT', line: '#27abff', text: '#30bef3', from: 5 },
  { key: 'protein', name: 'PROTEIN', line: '#8ee645', text: '#7ee638', from: 5 },
] as const;

/** Carbohydrates, fat and protein side by side, as long as they are heavy. */
export const renderLine = (totals: NutrientWorkspace) => (
  <View style={styles.line}>
    {KINDS.map(({ key, line }) => (
      <View key={key} style={{ flexGrow: Math.max(0.1, totals[key]), minWidth: 4, backgroundColor: line }} />
    ))}
  </View>
);

/** How much of each, under its part of the line; what is hardly there is not named. */
export const renderColumns = (totals: NutrientWorkspace) => (
  <View style={styles.columns}>
    {KINDS.map(({ key, name, text, from }) => {
      const grams = totals[key];
      return (
        <View key={key} style={[styles.column, { flexGrow: Math.min(100, Math.max(1, grams)) }]}>
          {grams > from && (
            <>
              <Text style={styles.grams}>{Math.trunc(grams)}g</Text>
              <Text style={[styles.name, { color: text }]}>{name}</Text>
              {key === 'carbohydrates' && renderCarbohydrates(totals)}
            </>
          )}
        </View>
      );
    })}
  </View>
);

const renderCarbohydrates = ({ fiber, sugar }: NutrientWorkspace) => (
  <>
    {fiber > 5 && <Text style={styles.part}>{Math.round(fiber)}g fiber</Text>}
    {sugar > 10 && <Text style={styles.part}>{Math.round(sugar)}g sugar</Text>}
  </>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignSelf: 'stretch', height: 4, borderRadius: 2, overflow: 'hidden' },
  columns: { flexDirection: 'row', alignSelf: 'stretch' },
  column: { flexShrink: 1, flexBasis: 0, alignItems: 'center' },
  grams: { fontFamily: fonts.bold, fontSize: 16, color: '#ffffff' },
  name: { fontFamily: fonts.medium, fontSize: 9, letterSpacing: 1 },
  part: { fontFamily: fonts.regular, fontSize: 9, color: 'rgba(255,255,255,0.6)' },
});
