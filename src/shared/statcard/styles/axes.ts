/*
 * Builds the styles for the rows of time labels on the cards, placed by fractions of the card's
 * side `S` or by a distance from its lower edge. Two ways of marking time are kept apart: the
 * `timeTick` slots carry a line on their left with the text just after it, while the hour and
 * weight slots hang label and arrow on their right end. Many entries hold only a `top`, a colour
 * or a size, so they work as variants laid over a base such as `timeTicks` or `hourTicks`.
 */
import { ifSmall, inkBlue, medium, paleBlue, sheetPart, textStyle } from '@/shared/styling';
import { band, S } from './measures';

/** A label belongs to the end of its slot, and is centred on it. */
const atSlotEnd = (width: number) => ({ width, marginRight: -width / 2, textAlign: 'center' }) as const;
/**
 * Half of the 8 points is taken back as a negative margin, so in a slot that aligns to `flex-end`
 * the middle of the arrow falls on the slot's edge, under the middle of its label. Change the
 * width and the margin together.
 */
const arrow = { width: 8, height: 8, marginRight: -4, resizeMode: 'contain' } as const;
/**
 * Children stack in a column by default; with this the slots, at `flex: 1`, share the width
 * equally.
 */
const row = { flexDirection: 'row' } as const;

/** Rows of times under, over and on the charts. */
export const axes = sheetPart({
  // Twelve slots, each marked by its left border.
  timeTicks: { ...band(0.25 * S), ...row },
  timeTicksLower: { top: 0.3895 * S },
  timeTicksComputerBottom: { top: 0.25 * S - 16 },
  timeTicksBottom: { top: S - 32 },
  timeTicksBottomSleepweek: { top: S - 28, left: 0, right: 0 },
  mindmapTimeTicks: { top: ifSmall(0.93, 0.92) * S, left: ifSmall(46, 52) },
  timeTicksPhotoBottom: { top: S - 30 },
  timeTick: { flex: 1, minHeight: 14, paddingLeft: 3, borderLeftWidth: 1, borderLeftColor: inkBlue(0.2) },
  timeTickShort: { height: 14 },
  timeTickLight: { borderLeftColor: paleBlue(0.2) },
  timeTickHidden: { borderLeftWidth: 0 },
  timeTickText: textStyle(medium, 9, inkBlue(0.6)),
  timeTickTextLight: { color: paleBlue(0.7) },
  timeTicksComputerText: { fontSize: 10, color: inkBlue(0.7) },
  timeTicksPhotoBottomText: { fontSize: 10, color: 'rgba(255,255,255,0.8)' },

  // Five or six slots with an arrow at the end of each.
  hourTicks: { position: 'absolute', left: 0, right: 0, ...row },
  topHourTicks: { top: 0.28 * S },
  heartSportTimeTicks: { top: 0.28 * S },
  hourTick: { flex: 1, alignItems: 'flex-end' },
  hourTickText: { ...textStyle(medium, 11, paleBlue(0.7)), ...atSlotEnd(56) },
  hourTickTextUp: { marginTop: 1 },
  hourAmPMTickText: { width: 32, marginRight: 8, textAlign: 'right', opacity: 0.6 },
  tickArrowImage: { ...arrow, tintColor: paleBlue(0.5) },
  tickArrowUpImage: { marginBottom: 1 },
  tickArrowUpImageLight: { tintColor: 'rgba(255,255,255,0.8)' },
  tickArrowLine: { width: 1, height: 6, marginRight: -0.5, backgroundColor: paleBlue(0.3) },
  tickArrowLineUp: { marginBottom: 2 },

  weightTimeTicks: { position: 'absolute', bottom: 8, left: 0, right: 0.15 * S, ...row },
  weightTimeTick: { flex: 1, alignItems: 'flex-end' },
  weightTimeTickText: { ...textStyle(medium, ifSmall(10, 11), paleBlue(0.7)), ...atSlotEnd(64) },
  weightTimeArrowImage: { ...arrow, tintColor: paleBlue(0.5) },
});
