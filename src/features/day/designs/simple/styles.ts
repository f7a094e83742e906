/*
 * Sets the look of a day's rows: a function picks the font size of a value from the row's own size
 * and from how full the day is, and the sheet holds the styles that don't depend on that.
 */
import { StyleSheet } from 'react-native';
import { defineSheet, ifSmall } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import type { SimpleRow } from './rows';
import type { RenderStats } from './stats';

/** The more rows there are, the smaller their values. */
export function valueFontSize({ size }: SimpleRow, { statsCount, hasWorkouts }: RenderStats): number {
  if (size === 'verySmall') return ifSmall(16, 19);
  // A crowded row shrinks to the small size only from four kinds of data on and with workouts,
  // which statsCount doesn't include. With statsCount 4 and no workouts it falls through to
  // ifSmall(20, 26).
  if (size === 'small' || (size === 'crowded' && statsCount > 3 && hasWorkouts)) return ifSmall(18, 22);
  return statsCount > 3 ? ifSmall(20, 26) : ifSmall(24, 28);
}

export const rowSheet = defineSheet(({ colors, pick }) => ({
  row: {
    flexDirection: 'row',
    paddingVertical: ifSmall(10, 13),
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.hairline,
  },
  kind: { width: ifSmall(78, 92), alignItems: 'center', paddingTop: 3, gap: 5 },
  icon: { width: ifSmall(22, 26), height: ifSmall(22, 26), tintColor: colors.textSoft },
  dimmed: { opacity: 0.6 },
  title: { fontFamily: fonts.bold, fontSize: ifSmall(9.5, 10.5), letterSpacing: 1.2, color: colors.textSoft },
  content: { flex: 1, paddingLeft: 12 },
  value: { fontFamily: fonts.medium, color: colors.text },
  units: { fontFamily: fonts.regular, fontSize: ifSmall(18, 20), color: pick('#8fb0c3', '#557487') },
  detail: {
    fontFamily: fonts.regular,
    fontSize: ifSmall(12.5, 14),
    lineHeight: ifSmall(17, 19),
    color: pick('#8fb0c3', '#557487'),
  },
}));
