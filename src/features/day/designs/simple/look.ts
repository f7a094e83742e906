/*
 * Holds the look of a row: the size of its value, one palette each for dark and light, and the
 * shared measures. Sizes depend on whether the phone is small, which is read once when the module
 * loads.
 */
import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, daylight, fonts } from '@/shared/theme';
import type { SimpleRow } from './rows';
import type { RenderStats } from './stats';

const { smallPhone } = getSizes();
/**
 * The size for small phones comes second: `sized(26, 20)` gives 20 there and 26 elsewhere.
 */
const sized = (other: number, small: number) => (smallPhone ? small : other);

/** The more there is to show, the smaller it is written. */
export function valueSize({ size }: SimpleRow, { statsCount, hasWorkouts }: RenderStats): number {
  if (size === 'verySmall') return sized(19, 16);
  // A crowded row shrinks only if there are more than 3 stats and workouts too. With 4 stats and
  // workouts it gets 22; without the workouts it falls through to 26, and with 3 stats to 28.
  if (size === 'small' || (size === 'crowded' && statsCount > 3 && hasWorkouts)) return sized(22, 18);
  return statsCount > 3 ? sized(26, 20) : sized(28, 24);
}

/**
 * Both palettes have the same keys, so code can switch between them without checking the mode.
 */
export const rowColors = {
  dark: {
    value: colors.text,
    title: colors.textSoft,
    detail: '#8fb0c3',
    line: colors.hairline,
    pressed: 'rgba(205,225,255,0.06)',
  },
  light: {
    value: daylight.text,
    title: daylight.textSoft,
    detail: '#557487',
    line: daylight.hairline,
    pressed: 'rgba(20,50,80,0.05)',
  },
} as const;

/**
 * No colours in here, which lets one sheet serve both palettes.
 */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingVertical: sized(13, 10),
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  kind: { width: sized(92, 78), alignItems: 'center', paddingTop: 3, gap: 5 },
  icon: { width: sized(26, 22), height: sized(26, 22) },
  dimmed: { opacity: 0.6 },
  title: { fontFamily: fonts.bold, fontSize: sized(10.5, 9.5), letterSpacing: 1.2 },
  content: { flex: 1, paddingLeft: 12 },
  value: { fontFamily: fonts.medium },
  units: { fontFamily: fonts.regular, fontSize: sized(20, 18) },
  detail: { fontFamily: fonts.regular, fontSize: sized(14, 12.5), lineHeight: sized(19, 17) },
});
