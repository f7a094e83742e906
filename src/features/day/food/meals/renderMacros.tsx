/*
 * Renders the summary of a day's food as one of three results: nothing, a line about items still
 * to be analysed, or a box with the calorie range, tags and macros. The totals alone decide which;
 * the tags only add to the full box.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { DayFood, FoodTag } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { fonts } from '@/shared/theme';
import { MacroColumns } from './MacroColumns';
import { renderBigLine } from './macroLines';

type Totals = DayFood['totals'];

/** An estimate from photos is no exact figure, and mostly a little too low. */
const rangeOf = (calories: number): string =>
  [0.95, 1.09].map((factor) => TextUtils.fuzzyNumberFormat(Math.trunc(factor * calories))).join('–');

/**
 * The type is the React key, so two tags of one day must not share a type.
 */
const renderTag = ({ type, label }: FoodTag) => (
  <Text key={type} allowFontScaling={false} style={styles.tag}>
    {label}
  </Text>
);

/** What the day's food came to, once all of it is analysed. */
export function renderMacros(totals: Totals | undefined, tags: readonly FoodTag[] = []) {
  if (!totals) return null;
  const { needAnalysis, calories } = totals;
  // Checked before the calories, so that a day with little counted food still says that items are
  // waiting. A count of 1 gives the "Analyze remaining meal" text, 3 gives "3 items sent for
  // analysis".
  if (needAnalysis > 0)
    return (
      <View style={styles.box}>
        <Text style={styles.waiting}>
          {needAnalysis > 1 ? `${needAnalysis} items sent for analysis` : 'Analyze remaining meal for total'}
        </Text>
      </View>
    );
  if (calories < 200) return null;
  // For 2000 calories, rangeOf formats 1900 and 2180 and joins them with a dash.
  return (
    <View style={styles.box}>
      <Text style={styles.calories}>Ate {rangeOf(calories)} calories</Text>
      {tags.length > 0 && <View style={styles.tags}>{tags.map(renderTag)}</View>}
      {renderBigLine(totals)}
      <View style={styles.columns}>
        <MacroColumns totals={totals} />
      </View>
    </View>
  );
}

const small = getSizes().smallPhone;

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: 10,
    margin: 8,
    paddingVertical: 14,
    borderRadius: 24,
    backgroundColor: 'rgba(9,20,31,0.72)',
  },
  waiting: { fontFamily: fonts.regular, fontSize: 13, color: 'rgba(205,225,255,0.75)' },
  calories: { fontFamily: fonts.medium, fontSize: small ? 17 : 20, color: '#ffffff' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6, paddingHorizontal: 16 },
  tag: {
    paddingHorizontal: 9,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
    fontFamily: fonts.medium,
    fontSize: 11,
    color: '#cde1ff',
    backgroundColor: 'rgba(205,225,255,0.14)',
  },
  columns: { alignSelf: 'stretch', marginHorizontal: 16 },
});
