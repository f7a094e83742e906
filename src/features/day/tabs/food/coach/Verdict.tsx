/*
 * Turns a food quality analysis into the coach's short verdict: a large letter grade with a
 * sentence, a summary of several meals, or nothing at all. Verdict first counts the clusters that
 * are big enough to be meals, because more than one of them replaces the single grade with the
 * summary. The checks for a graded meal come only after that. Both kinds of text go through
 * renderParagraph.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { FoodQualityAnalysis, NutrientWorkspace } from '@/core/food/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { HealthScoreHelpers } from '@/shared/healthscore';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';

/** Food that was eaten together. */
export interface MealCluster {
  startTime: DateTime;
  totals: NutrientWorkspace;
}

export interface AnalysedMeal {
  analysis: FoodQualityAnalysis;
  /** The nutrients of the food that was analysed. */
  totals: NutrientWorkspace;
  /** In the order of their times. */
  clusters?: readonly MealCluster[];
  /** Uses stricter grades. */
  tl: boolean;
}

/** Food with fewer kilocalories doesn't count as a separate meal. */
const SUBSTANTIAL = 20;
/** A snack gets no grade. */
const LEAST_GRADED = 300;

/**
 * The letter column is drawn even without a letter, so the summary of several meals keeps the same
 * indent.
 */
const renderParagraph = (text: ReactNode, letter?: ReactNode) => (
  <View style={styles.verdict}>
    <View style={styles.letterColumn}>{letter}</View>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** The meal's grade and the reasons for it. */
export function Verdict({ analysis, totals, clusters = [], tl }: AnalysedMeal) {
  const { totalScore = 0 } = analysis;
  // The score is raised by 5% before it is graded, so 86 is graded as 90.3. The letter's colour is
  // taken separately, from the score raised by 15%, which is 98.9 for the same meal.
  const grade = HealthScoreHelpers.getScoreGrade(1.05 * totalScore, tl);
  // The comparison is strict. Clusters of 400, 15 and 300 kilocalories count as two, and one of
  // exactly 20 isn't counted.
  const substantial = clusters.filter((cluster) => cluster.totals.calories > SUBSTANTIAL).length;
  if (substantial > 1) {
    const [first, second] = clusters.map(({ startTime }) => TextUtils.displayTime(startTime));
    return renderParagraph(
      `${clusters.length} meals detected with varying grades at ${first} and ${second}. The averaged grade is around ${grade}. For more details, review the meal quality indicators below.`,
    );
  }
  // A missing score has become 0 above and ends here as well. So does food without clusters, as
  // its count is 0. Exactly 300 kilocalories is still a snack, while 301 can get a grade.
  if (!totalScore || substantial !== 1 || totals.calories <= LEAST_GRADED) return null;
  return renderParagraph(
    <>
      {FoodAnalysis.getFoodGradeSentence(analysis)}
      {tl && <Text style={styles.note}>Strict grading mode is on in settings.</Text>}
    </>,
    <Text style={[styles.letter, { color: HealthScoreHelpers.getGradeColor(1.15 * totalScore) }]}>{grade}</Text>,
  );
}

const styles = lazySheet({
  verdict: { flexDirection: 'row', marginBottom: 16 },
  letterColumn: { minWidth: 24, marginRight: 14 },
  letter: { fontFamily: fonts.bold, fontSize: 48, lineHeight: 50 },
  text: { flex: 1, fontFamily: fonts.regular, fontSize: 15, lineHeight: 21, color: '#ffffff' },
  note: { color: 'rgba(255,255,255,0.45)' },
});
