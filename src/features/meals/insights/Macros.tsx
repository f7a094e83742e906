/*
 * Shows the macros of some food as a bar, and as columns of grams that are meant to stand below
 * it. Both take the same `food`, and leave out amounts too small to matter.
 */
import { Text, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { FittedText } from '@/platform/FittedText';
import { MacroBar, macroColors } from '@/shared/meals';
import { defineSheet, useSheet } from '@/shared/styling';
import { roundToWhole } from '../items';

type Food = Pick<FoodItem, 'carbohydrates' | 'fat' | 'protein' | 'fiber'>;

const COLUMNS = [
  ['carbohydrates', 'CARBS'],
  ['fat', 'FAT'],
  ['protein', 'PROTEIN'],
] as const;

/**
 * A fiber share of 5 percent or less is passed on as 0.
 */
export const WideMacroBar = ({ food, fiberPercent = 0 }: { food: Food; fiberPercent?: number }) => (
  <MacroBar food={food} leastGrams={1} fiberPercent={fiberPercent > 5 ? fiberPercent : 0} height={8} />
);

/** The grams below a macro bar, each roughly under its section of the bar. */
export function MacroColumns({ food, alwaysCarbs }: { food: Food; alwaysCarbs?: boolean }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.columns}>
      {COLUMNS.map(([macro, label]) => {
        // Columns of 1 gram or less are dropped. `alwaysCarbs` keeps the one for carbs, even at 0
        // g.
        const grams = food[macro] ?? 0;
        const isCarbs = macro === 'carbohydrates';
        if (grams <= 1 && !(isCarbs && alwaysCarbs)) return null;
        // With a flex basis of 0, the columns share the row by their grams. Growth stops at 100,
        // so 150 g and 50 g are laid out as 2 to 1.
        return (
          <View key={macro} style={[styles.column, { flexGrow: Math.min(100, grams) }]}>
            <Text style={[styles.grams, { color: macroColors[macro] }]}>{`${roundToWhole(grams)}g`}</Text>
            <FittedText style={styles.label}>{label}</FittedText>
            {isCarbs && (food.fiber ?? 0) > 2 && (
              <Text style={styles.fiber}>{`${roundToWhole(food.fiber)}g fiber`}</Text>
            )}
          </View>
        );
      })}
    </View>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  columns: { flexDirection: 'row' },
  column: { flexBasis: 0, minWidth: 64 },
  grams: { ...text.value, textAlign: 'center' },
  label: { ...text.overline, textAlign: 'center', color: colors.textMuted },
  fiber: { ...text.caption, textAlign: 'center' },
}));
