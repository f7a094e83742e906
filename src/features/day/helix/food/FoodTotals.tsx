import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import type { DayFood, FoodTag } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { fonts } from '@/shared/theme';
import { MacroColumns } from '../../food/meals/MacroColumns';
import { Box, BoxColumn, BoxRow } from '../boxes';
import type { DaySection } from '../types';
import { renderLine } from './macros';

interface Props {
  meals: Partial<DayFood>;
  /** Of the day gone by, unrounded. */
  percent: number;
  light?: boolean;
  handleDayPress?: (section: DaySection) => void;
}

const renderTag = ({ type, label }: FoodTag) => (
  <Text key={type} allowFontScaling={false} style={styles.tag}>
    {label}
  </Text>
);

const renderMacros = (calories: string, totals: DayFood['totals'], tags: FoodTag[]) => (
  <View style={styles.content}>
    <Text style={styles.calories}>{calories}</Text>
    {tags.length > 0 && <View style={styles.tags}>{tags.map(renderTag)}</View>}
    {renderLine(totals)}
    <MacroColumns totals={totals} compact />
  </View>
);

/** What the day's food came to. */
export const FoodTotals = memo(function FoodTotals({ meals, percent, light, handleDayPress }: Props) {
  const { totals, tags = [] } = meals;
  if (!totals) return null;
  const calories = `Ate ${TextUtils.numberFormat(Math.trunc(totals.calories))} calories`;
  return (
    <BoxRow percent={percent} stacked={percent <= 60}>
      <BoxColumn>
        <Box kind="food" label={calories} light={light} onPress={handleDayPress && (() => handleDayPress('food'))}>
          {renderMacros(calories, totals, tags)}
        </Box>
      </BoxColumn>
    </BoxRow>
  );
});

const small = getSizes().smallPhone;

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 8, padding: 12 },
  calories: { fontFamily: fonts.medium, fontSize: small ? 14 : 16, color: '#ffffff', textAlign: 'center' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
  tag: {
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
    fontFamily: fonts.regular,
    fontSize: small ? 7 : 9,
    color: '#cde1ff',
    backgroundColor: 'rgba(205,225,255,0.12)',
  },
});
