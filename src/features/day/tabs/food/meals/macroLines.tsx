import { StyleSheet, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';

type Macros = Pick<FoodItem, 'carbohydrates' | 'fat' | 'protein' | 'fiber'>;

const LEAST_FIBER = 5;

/** Of the carbohydrates, in percent; 0 where it hardly counts. */
function fiberShare({ carbohydrates = 0, fiber = 0 }: Macros): number {
  const share = carbohydrates && fiber <= carbohydrates ? (100 * fiber) / carbohydrates : 0;
  return share > LEAST_FIBER ? share : 0;
}

const weight = (grams = 0) => ({ flexGrow: Math.max(0.1, grams) });

/** Carbohydrates, fat and protein side by side, each as long as its share of the grams. */
function renderLine(food: Macros, height: number) {
  const fiber = fiberShare(food);
  return (
    <View style={[styles.line, { height }]}>
      <View style={[styles.part, styles.carbohydrates, weight(food.carbohydrates)]}>
        {fiber > 0 && <View testID="fiber" style={[styles.fiber, { width: `${Number(fiber.toFixed(1))}%` }]} />}
      </View>
      <View style={[styles.part, styles.fat, weight(food.fat)]} />
      <View style={[styles.part, styles.protein, weight(food.protein)]} />
    </View>
  );
}

export const renderBigLine = (totals: Macros & { calories: number }) =>
  totals.calories > 200 && <View style={styles.big}>{renderLine(totals, 6)}</View>;

/** The same without the fiber, for a row among others. */
export const PlainLine = ({ carbohydrates, fat, protein }: Macros) => (
  <View style={styles.plain}>
    <View style={[styles.plainPart, weight(carbohydrates), { backgroundColor: '#e61624' }]} />
    <View style={[styles.plainPart, weight(fat), { backgroundColor: '#27abff' }]} />
    <View style={[styles.plainPart, weight(protein), { backgroundColor: '#8ee645' }]} />
  </View>
);

/** For a coffee or a tea, whose macros say nothing, `small` gives a plain line. */
export const renderMiniLine = (food: Macros, small: boolean) => (
  <View style={styles.mini}>{small ? <View style={styles.drink} /> : renderLine(food, 2)}</View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignSelf: 'stretch' },
  part: { flexBasis: 0, flexShrink: 1, minWidth: 2 },
  carbohydrates: {
    overflow: 'hidden',
    borderTopLeftRadius: 3,
    borderBottomLeftRadius: 3,
    backgroundColor: '#d54164',
  },
  fiber: { height: '100%', backgroundColor: '#5e5b5d' },
  fat: { marginHorizontal: 1, backgroundColor: '#27abff' },
  protein: { borderTopRightRadius: 3, borderBottomRightRadius: 3, backgroundColor: '#8ee645' },
  big: { alignSelf: 'stretch' },
  plain: { flexDirection: 'row', alignSelf: 'stretch', height: 4, borderRadius: 2, overflow: 'hidden' },
  plainPart: { minWidth: 4 },
  mini: { width: '80%', marginTop: 5 },
  drink: { height: 2, marginHorizontal: '15%', borderRadius: 1, backgroundColor: '#9340e9' },
});
