/*
 * Rates how steady the blood sugar stays after the food, with stars and a few remarks. The stars
 * depend on sugarScore alone, while remarksOf combines two other scores with the carbohydrate
 * share and the grams of sugar. Each remark has its own condition, so there may be none or
 * several, shown in the order of the list.
 */
import { Text, View } from 'react-native';
import type { FoodQualityAnalysis, NutrientWorkspace } from '@/core/food/records';
import { StarRating } from '@/shared/rating';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Tile } from './Tile';

/**
 * A remark without a colour keeps the muted one of the style sheet.
 */
interface Remark {
  text: string;
  color?: string;
}

/** Comparisons with NaN are always false, so an unknown value is never above or below a threshold. */
const UNKNOWN = Number.NaN;

function remarksOf(analysis: FoodQualityAnalysis, { carbPercent = UNKNOWN, sugar }: NutrientWorkspace): Remark[] {
  const { sugarAmountScore: amount = UNKNOWN, carbPercentScore: balance = UNKNOWN } = analysis;
  // A score of 0 isn't treated as sweet, and neither is an unknown one.
  const sweet = amount > 0 && amount < 30;
  // Some conditions exclude each other on purpose. `!sweet` keeps sugar from being mentioned
  // twice, and a balance can't be both below 40 and above 80. The two remarks on a good balance
  // need an amount above 90 or below 80, so they never appear together.
  const remarks: (Remark | false)[] = [
    carbPercent > 60 && { text: `This meal was ${Math.round(carbPercent)}% carbohydrates` },
    sweet && { text: 'This meal has a high amount of sugar!', color: '#e82070' },
    carbPercent < 60 && sugar > 50 && !sweet && { text: `This meal had ${Math.round(sugar)} grams of sugar!` },
    amount > 90 &&
      balance > 80 && { text: sugar < 15 ? 'Low amount of sugar' : 'This meal seems well balanced', color: '#1fe369' },
    balance < 40 && { text: 'Imbalanced meal can cause a glucose spike', color: '#e87520' },
    carbPercent < 60 && balance > 80 && amount < 80 && { text: 'Well balanced meal can help stabilize levels' },
  ];
  // Conditions that failed have left `false` in the list, which has to go before the texts are
  // read.
  return remarks.filter((remark) => remark !== false);
}

/** How slowly the food raises the blood sugar. */
export function GlucoseStability({ analysis, totals }: { analysis: FoodQualityAnalysis; totals: NutrientWorkspace }) {
  // The rating stretches the score: 100 gives 5 stars, 80 gives 3.5 and 40 gives 0.5. The texts
  // can serve as keys because no two remarks share one.
  return (
    <Tile title="Glucose Stability">
      <View style={styles.stars}>
        <StarRating rating={(1.5 * (analysis.sugarScore ?? 0) - 50) / 20} />
      </View>
      {remarksOf(analysis, totals).map(({ text, color }) => (
        <Text key={text} style={[styles.remark, color ? { color } : undefined]}>
          {text}
        </Text>
      ))}
    </Tile>
  );
}

const styles = lazySheet({
  stars: { alignItems: 'center', marginBottom: 4 },
  remark: {
    marginTop: 4,
    fontFamily: fonts.regular,
    fontSize: 11,
    textAlign: 'center',
    color: 'rgba(205,225,255,0.6)',
  },
});
