/*
 * Describes goals of weight and body fat, where the progress field holds the current value rather
 * than an amount done. Both kinds therefore share `share` and `change`, which measure from the
 * value at the start. Without a start, the sentences switch from "Lose" to "Reach", `change`
 * returns an empty text, and `share` yields NaN, which `getProgressPercent` turns into 0.
 */
import { nudgeAwayFromZero, toDecimals } from '@/core/text/rounding';
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import type { GoalKind, GoalValues } from './types';

/** The fraction of the way from the start to the goal; negative after a move in the wrong direction. */
const share = (current: number, { goal, start = Number.NaN }: GoalValues) => (start - current) / (start - goal);

/** What was lost or gained since the start; empty if the start is unknown. */
function change(current: number, { start }: GoalValues, amount: (difference: number) => string): string {
  // Compares with undefined because a start of 0 is still a known start.
  if (start === undefined) return '';
  // No difference counts as gained, so an unchanged weight reads "Gained 0.0 lbs".
  return `${start - current > 0 ? 'Lost' : 'Gained'} ${amount(Math.abs(start - current))}`;
}

const unit = TextUtils.getWeightUnit;
/**
 * Also serves as `write` in the progress, where equal texts mean that the goal is reached. A
 * change of rounding here thus changes when a weight goal is complete.
 */
const weight = (pounds: number, viewer: UserWithUnits) =>
  TextUtils.getFormattedWeight(nudgeAwayFromZero(pounds), unit(viewer) === 'kg', 1);
const percent = (value: number) => `${toDecimals(value, 1)}%`;

export const body = {
  weight: {
    color: 'yellow',
    icon: 'icons/icon_scale.png',
    // The replacement applies to the finished text, so it depends on what the viewer sees: 181 to
    // 180 reads "Lose 1 pound", while 2 pounds stay "2.0 pounds".
    sentence: ({ goal, start, viewer }) =>
      start === undefined
        ? `Reach ${weight(goal, viewer)} ${unit(viewer, true)}`
        : `Lose ${weight(start - goal, viewer)} ${unit(viewer, true)}`.replace(/^Lose 1\.0 pounds$/, 'Lose 1 pound'),
    subtitle: ({ start, viewer }) => (start === undefined ? '' : `Started at ${weight(start, viewer)} last week`),
    target: ({ goal, viewer }) => `Reach ${weight(goal, viewer)}\u00a0${unit(viewer)}`,
    progress: {
      field: 'weight',
      above: 10,
      write: weight,
      share,
      text: (current, terms, lastWeek) =>
        change(
          current,
          terms,
          (pounds) => `${weight(pounds, terms.viewer)} ${unit(terms.viewer)}${lastWeek ? ' last week' : ''}`,
        ),
      none: 'Weight not checked yet',
    },
  },
  bodyfat: {
    name: 'Bodyfat',
    color: 'yellow',
    icon: 'icons/icon_percent.png',
    sentence: ({ goal, start }) =>
      start === undefined ? `Reach ${percent(goal)} bodyfat` : `Lose ${percent(start - goal)} bodyfat`,
    subtitle: ({ start }) => (start === undefined ? '' : `Started at ${percent(start)} last\u00a0week`),
    target: ({ goal, start }) =>
      start === undefined ? `Reach ${percent(goal)}` : `From ${toDecimals(start, 1)} to ${percent(goal)}`,
    progress: {
      field: 'fatPercent',
      above: 2,
      write: percent,
      share,
      // Uses two decimals, unlike `percent`, so that small changes stay visible: 18.2 to 18.1
      // reads "Lost 0.10%".
      text: (current, terms, lastWeek) =>
        change(current, terms, (points) => `${toDecimals(points, 2)}% ${lastWeek ? 'last week' : ''}`),
      none: 'Weight not checked yet',
    },
  },
} satisfies Record<string, GoalKind>;
