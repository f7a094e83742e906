/*
 * Draws the card with minerals on the left and vitamins on the right. The lists in
 * `micronutrients` say which field of the totals each row reads and how it is scaled, so a new
 * nutrient is a new list entry and needs no change here. `amountOf` formats the amounts for both
 * the grids and the vitamin rows.
 */
import { Text, View } from 'react-native';
import type { NutrientWorkspace } from '@/core/food/records';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { cardStyles } from '../cardStyles';
import { MINERALS, type Micronutrient, PHYTONUTRIENTS, VITAMINS } from './micronutrients';
import { Amount, NutrientHeading } from './parts';

/**
 * The phytonutrients appear below the minerals only if `totals.phytos` is set. The other rows are
 * drawn even when their amount is zero or missing, so the layout of those lists stays the same
 * from food to food.
 */
export function MicronutrientCard({ totals }: { totals: NutrientWorkspace }) {
  return (
    <View style={cardStyles.card}>
      <Text style={cardStyles.title}>Micronutrient Breakdown</Text>
      <Text style={cardStyles.subtitle}>
        The essential nutrients that your body cannot produce itself and gets from food
      </Text>
      <View style={styles.columns}>
        <View style={styles.wide}>
          <NutrientHeading title="MINERALS" color="#c646a3" />
          <NutrientGrid nutrients={MINERALS} totals={totals} />
          {totals.phytos ? (
            <>
              <NutrientHeading title="PHYTONUTRIENTS" small />
              <NutrientGrid nutrients={PHYTONUTRIENTS} totals={totals} />
            </>
          ) : null}
        </View>
        <View style={styles.narrow}>
          <NutrientHeading title="VITAMINS" color="#30babc" />
          {VITAMINS.map((vitamin) => (
            <View key={vitamin.label} style={styles.vitamin}>
              <Text style={styles.letter}>{vitamin.label}</Text>
              <Amount value={amountOf(vitamin, totals)} unit={vitamin.unit} />
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}

/**
 * A missing amount counts as 0. The division comes before the rounding: 996.708 mg of sodium with
 * `per` 1000 becomes 0.996708 and reads "1.0", and 539.784 of lycopene with two decimals reads
 * "0.54".
 */
const amountOf = ({ field, per = 1, decimals = 1 }: Micronutrient, totals: NutrientWorkspace): string =>
  ((totals[field] ?? 0) / per).toFixed(decimals);

/**
 * Lays the nutrients out in the order of their list, from left to right and then down. The label
 * is the key, so a list must not contain the same label twice. `long` only shrinks the label's
 * type; the cell keeps its size.
 */
function NutrientGrid({ nutrients, totals }: { nutrients: readonly Micronutrient[]; totals: NutrientWorkspace }) {
  return (
    <View style={styles.grid}>
      {nutrients.map((nutrient) => (
        <View key={nutrient.label} style={styles.figure}>
          <View style={styles.name}>
            <Text style={[styles.label, nutrient.long && styles.longLabel]}>{nutrient.label}</Text>
            {nutrient.dot && <View style={[styles.dot, { backgroundColor: nutrient.dot }]} />}
          </View>
          <Amount value={amountOf(nutrient, totals)} unit={nutrient.unit} />
        </View>
      ))}
    </View>
  );
}

/**
 * The left column gets 1.7 parts of the width and the right one 1 part, after the gap of 8 is
 * taken off: a width of 278 gives 170 and 100. In the grid, a basis of 48% leaves no room for a
 * third figure in a row.
 */
const styles = lazySheet({
  columns: { flexDirection: 'row', gap: 8, marginTop: 16 },
  wide: { flex: 1.7 },
  narrow: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8, marginBottom: 16 },
  // Two nutrients share a row. If the number of nutrients is odd, the last nutrient fills its row.
  figure: { flexGrow: 1, flexBasis: '48%', alignItems: 'center', marginVertical: 6 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { fontFamily: fonts.regular, fontSize: 12, lineHeight: 16, color: 'rgba(205,225,255,0.7)' },
  longLabel: { fontSize: 10.5 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  vitamin: { flexDirection: 'row', alignItems: 'baseline', gap: 8, marginTop: 9 },
  letter: {
    width: '34%',
    fontFamily: fonts.bold,
    fontSize: 17,
    textAlign: 'right',
    color: 'rgba(205,225,255,0.64)',
  },
});
