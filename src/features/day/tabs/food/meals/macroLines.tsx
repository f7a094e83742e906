import { View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { MacroBar } from '@/shared/meals';
import { lazySheet } from '@/shared/styling';

type Macros = Pick<FoodItem, 'carbohydrates' | 'fat' | 'protein' | 'fiber'>;

const LEAST_FIBER = 5;

/** In percent of the carbohydrates, or 0 if there is hardly any. */
function fiberShare({ carbohydrates = 0, fiber = 0 }: Macros): number {
  const share = carbohydrates && fiber <= carbohydrates ? (100 * fiber) / carbohydrates : 0;
  return share > LEAST_FIBER ? share : 0;
}

const weight = (grams = 0) => ({ flexGrow: Math.max(0.1, grams) });

const COLORS = { carbohydrates: '#d54164', fiber: '#5e5b5d', fat: '#27abff', protein: '#8ee645' };

const Line = ({ food, height }: { food: Macros; height: number }) => (
  <MacroBar
    food={food}
    leastGrams={0.1}
    fiberPercent={Number(fiberShare(food).toFixed(1))}
    height={height}
    colors={COLORS}
  />
);

export const renderBigLine = (totals: Macros & { calories: number }) =>
  totals.calories > 200 && (
    <View style={styles.big}>
      <Line food={totals} height={6} />
    </View>
  );

/** A line for the compact layout. It doesn't show the fiber separately. */
export const PlainLine = ({ carbohydrates, fat, protein }: Macros) => (
  <View style={styles.plain}>
    <View style={[styles.plainPart, weight(carbohydrates), { backgroundColor: '#e61624' }]} />
    <View style={[styles.plainPart, weight(fat), { backgroundColor: '#27abff' }]} />
    <View style={[styles.plainPart, weight(protein), { backgroundColor: '#8ee645' }]} />
  </View>
);

/** The line below a single item. Drinks such as coffee have hardly any macros, so their line has a single colour. */
export const renderMiniLine = (food: Macros, isDrink: boolean) => (
  <View style={styles.mini}>{isDrink ? <View style={styles.drink} /> : <Line food={food} height={2} />}</View>
);

const styles = lazySheet({
  big: { alignSelf: 'stretch' },
  plain: { flexDirection: 'row', alignSelf: 'stretch', height: 4, borderRadius: 2, overflow: 'hidden' },
  plainPart: { minWidth: 4 },
  mini: { width: '80%', marginTop: 5 },
  drink: { height: 2, marginHorizontal: '15%', borderRadius: 1, backgroundColor: '#9340e9' },
});
