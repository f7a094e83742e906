/*
 * Shows the day's calories and macros in a box as wide as the elapsed day allows, or nothing if
 * there are no totals.
 */
import { memo } from 'react';
import type { DayFood } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { Macros } from '../../tabs/food/meals/Macros';
import { Box, BoxColumn, BoxRow } from '../boxes';
import type { DaySection } from '../types';

interface Props {
  meals: Partial<DayFood>;
  /** How much of the day has gone by, in percent, unrounded. */
  percent: number;
  light?: boolean;
  handleDayPress?: (section: DaySection) => void;
}

/** The totals of the day's food. */
export const FoodTotals = memo(function FoodTotals({ meals, percent, light, handleDayPress }: Props) {
  const { totals, tags } = meals;
  if (!totals) return null;
  // Cuts off the fraction instead of rounding, so 1850.6 reads 1,850. The same text is the label
  // of the box and the title of the macros.
  const title = `Ate ${TextUtils.numberFormat(Math.trunc(totals.calories))} calories`;
  return (
    <BoxRow percent={percent} stacked={percent <= 60}>
      <BoxColumn>
        <Box kind="food" label={title} light={light} onPress={handleDayPress && (() => handleDayPress('food'))}>
          <Macros title={title} totals={totals} tags={tags} compact />
        </Box>
      </BoxColumn>
    </BoxRow>
  );
});
