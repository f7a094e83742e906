/*
 * Shows the day's weight in a single box, with body fat and the source of the reading as extra
 * lines.
 */
import { memo } from 'react';
import type { Weight } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { BoxColumn, BoxRow, StatBox } from './boxes';
import type { DaySection } from './types';

interface Props {
  weight?: Weight | null;
  /**
   * A separate record, of which only `fatPercent` is used; missing or zero, it leaves out its
   * line.
   */
  bodyfat?: Weight | null;
  viewer: User | null;
  /** Shows the weight in kilograms instead of pounds. */
  metric: boolean;
  /** How much of the day has gone by, in whole percent. */
  percent: number;
  light?: boolean;
  handleDayPress?: (section: DaySection) => void;
}

/** The day's last weight, unless its owner hides it. */
export const WeightButtons = memo(function WeightButtons(props: Props) {
  const { weight, bodyfat, viewer, metric, percent, light, handleDayPress } = props;
  // Without a viewer the hideWeight preference cannot be checked, so nothing is shown; the same
  // goes for a weight of zero.
  if (!weight?.pounds || !viewer || viewer.displayPreferences?.hideWeight) return null;
  // Below 40 percent the box is compact and has no title; up to and including 60 the row is
  // stacked.
  return (
    <BoxRow percent={percent} stacked={percent <= 60}>
      <BoxColumn>
        <StatBox
          kind="weight"
          icon="icons/icon_scale.png"
          title={percent >= 40 && 'WEIGHT'}
          value={TextUtils.getFormattedWeight(weight.pounds, metric, 1, true)}
          lines={[
            bodyfat?.fatPercent ? `${bodyfat.fatPercent.toFixed(1)}% bodyfat` : false,
            weight.service && `From ${TextUtils.serviceName(weight.service)}`,
          ]}
          compact={percent < 40}
          light={light}
          section="core"
          handleDayPress={handleDayPress}
        />
      </BoxColumn>
    </BoxRow>
  );
});
