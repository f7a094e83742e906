/*
 * Shows a day's food as a card: the totals on top, and below them three columns that can be
 * pressed to open a meal. The totals depend on how far the analysis has come, so renderMacros
 * chooses between nothing, a waiting text and the full Macros. The columns don't depend on that,
 * and show their items or a plus sign straight away.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import type { FoodItem, Meal } from '@/core/tarrow/records';
import type { DayFood, FoodTag } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { Touchable } from '@/shared/ui';
import { Macros } from './Macros';
import { renderFood } from './renderFood';

interface Props {
  /**
   * Undefined renders nothing at all, whereas an empty object renders the card with three empty
   * columns.
   */
  meals?: Partial<DayFood>;
  /**
   * Should keep its identity between renders. The component is memoised by a shallow comparison of
   * its props, so a new function each time would make it render again.
   */
  handleMealPress: (meal: Meal) => void;
}

/**
 * The titles are what the user reads, and `meal` is both the field of the day's food and the value
 * passed on a press: "Evening" reports "dinner".
 */
const COLUMNS: readonly { title: string; meal: Meal }[] = [
  { title: 'Morning', meal: 'breakfast' },
  { title: 'Day', meal: 'lunch' },
  { title: 'Evening', meal: 'dinner' },
];

/**
 * For the accessibility label of a column. A missing meal adds no names, and an item without a
 * usable name is read as "Food", so that it isn't passed over.
 */
const namesOf = (items: readonly FoodItem[] = []) => items.map(({ caption }) => TextUtils.foodName(caption) || 'Food');

/** A day's meals side by side, with their totals. */
export const MealsSummary = memo(function MealsSummary({ meals, handleMealPress }: Props) {
  if (!meals) return null;
  // An empty list gets the plus sign, just like a missing one. Passing renderFood directly to
  // `map` also gives it the index and the whole column, which it needs to compare an item with the
  // one before.
  return (
    <View style={styles.card}>
      {renderMacros(meals.totals, meals.tags)}
      <View style={styles.columns}>
        {COLUMNS.map(({ title, meal }) => (
          <Touchable
            key={meal}
            label={[title, ...namesOf(meals[meal])].join(', ')}
            onPress={() => handleMealPress(meal)}
            style={styles.column}
            underlay="rgba(0,0,0,0.1)"
          >
            <Text style={styles.title}>{title}</Text>
            {meals[meal]?.length ? (
              meals[meal].map(renderFood)
            ) : (
              <View style={styles.add}>
                <Text allowFontScaling={false} style={styles.plus}>
                  +
                </Text>
              </View>
            )}
          </Touchable>
        ))}
      </View>
    </View>
  );
});

/** Estimates from photos aren't exact, and are usually a little too low. */
const rangeOf = (calories: number): string =>
  [0.95, 1.09].map((factor) => TextUtils.fuzzyNumberFormat(Math.trunc(factor * calories))).join('–');

/** The totals of the day's food, once all of it is analysed. */
function renderMacros(totals: DayFood['totals'] | undefined, tags?: readonly FoodTag[]) {
  // Without totals the card still shows its columns.
  if (!totals) return null;
  const { needAnalysis, calories } = totals;
  // The limit applies only when nothing is waiting: 199 kilocalories shows no box, 200 does. With
  // items still to be analysed the calories are incomplete, so a low number says nothing yet.
  if (!needAnalysis && calories < 200) return null;
  // Even one waiting item replaces the totals, so that a partial sum is never shown as the day's
  // range.
  return (
    <View style={styles.box}>
      {needAnalysis > 0 ? (
        <Text style={styles.waiting}>
          {needAnalysis > 1 ? `${needAnalysis} items sent for analysis` : 'Analyze remaining meal for total'}
        </Text>
      ) : (
        <Macros title={`Ate ${rangeOf(calories)} calories`} totals={totals} tags={tags} />
      )}
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the card cuts the columns' press highlight to its rounded corners.
 */
const styles = lazySheet({
  card: { marginHorizontal: 8, marginBottom: 16, borderRadius: 12, overflow: 'hidden', backgroundColor: '#455e75' },
  columns: { flexDirection: 'row' },
  column: { flex: 1, paddingVertical: 12 },
  title: { marginBottom: 10, fontFamily: fonts.medium, fontSize: 15, textAlign: 'center', color: '#ffffff' },
  add: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    marginTop: 4,
    marginBottom: 14,
    borderRadius: 21,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.45)',
  },
  plus: { fontFamily: fonts.regular, fontSize: 24, lineHeight: 28, color: '#ffffff' },
  box: { margin: 8, borderRadius: 24, backgroundColor: '#0e1a26' },
  waiting: {
    padding: 14,
    fontFamily: fonts.regular,
    fontSize: 13,
    textAlign: 'center',
    color: 'rgba(205,225,255,0.75)',
  },
});
