import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export const macroColors = { carbohydrates: '#c33165', fiber: '#454a5a', fat: '#0776ff', protein: '#11a330' };
/** Brighter variants of the same colours, for the meals in the chat and in the feed. */
export const vividMacroColors = { ...macroColors, carbohydrates: '#e61624', fat: '#27abff', protein: '#8ee645' };

const MACROS = ['carbohydrates', 'fat', 'protein'] as const;

interface Props {
  /** A food item or the totals of a meal, in grams. */
  food: Partial<Record<(typeof MACROS)[number], number | null>>;
  /** Every segment counts as at least so many grams. With 0, a nutrient without grams has no segment. */
  leastGrams?: number;
  /** The share of the carbohydrates that is drawn as fiber. */
  fiberPercent?: number;
  height?: number;
  colors?: typeof macroColors;
  style?: StyleProp<ViewStyle>;
}

/** Carbohydrates, fat and protein side by side, in proportion to their grams. */
export function MacroBar({ food, leastGrams = 0, fiberPercent = 0, height = 4, colors = macroColors, style }: Props) {
  return (
    <View style={[styles.bar, { height, borderRadius: height / 2 }, style]}>
      {MACROS.map((macro) => {
        const grams = Math.max(leastGrams, food[macro] ?? 0);
        if (grams <= 0) return null;
        return (
          <View
            key={macro}
            testID={macro}
            style={[styles.segment, { flexGrow: grams, backgroundColor: colors[macro] }]}
          >
            {macro === 'carbohydrates' && fiberPercent > 0 && (
              <View
                testID="fiber"
                style={{ height, width: `${Math.min(100, fiberPercent)}%`, backgroundColor: colors.fiber }}
              />
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignSelf: 'stretch', gap: 1, overflow: 'hidden' },
  segment: { flexBasis: 0, flexShrink: 1, minWidth: 2 },
});
