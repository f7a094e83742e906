import { StyleSheet, Text, View } from 'react-native';
import type { DayFood, FoodTag } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { fonts } from '@/shared/theme';
import { Macros } from './Macros';

/** An estimate from photos is no exact figure, and mostly a little too low. */
const rangeOf = (calories: number): string =>
  [0.95, 1.09].map((factor) => TextUtils.fuzzyNumberFormat(Math.trunc(factor * calories))).join('–');

/** What the day's food came to, once all of it is analysed. */
export function renderMacros(totals: DayFood['totals'] | undefined, tags?: readonly FoodTag[]) {
  if (!totals) return null;
  const { needAnalysis, calories } = totals;
  if (!needAnalysis && calories < 200) return null;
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

const styles = StyleSheet.create({
  box: { margin: 8, borderRadius: 24, backgroundColor: 'rgba(9,20,31,0.72)' },
  waiting: {
    padding: 14,
    fontFamily: fonts.regular,
    fontSize: 13,
    textAlign: 'center',
    color: 'rgba(205,225,255,0.75)',
  },
});
