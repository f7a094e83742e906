import { inkBlue, lazySheetPart, medium, paleBlue, textStyle } from '@/shared/styling';
import { CARD_SIZE } from './cardSize';

/** Centres a label on the end of its slot. */
const atSlotEnd = (width: number) => ({ width, marginRight: -width / 2, textAlign: 'center' }) as const;
const arrow = { width: 8, height: 8, marginRight: -4, resizeMode: 'contain' } as const;
const row = { flexDirection: 'row' } as const;

/** Rows of times under, over and on the charts. */
export const axes = lazySheetPart({
  // Twelve slots, each marked by its left border.
  timeTicks: { position: 'absolute', top: 0.25 * CARD_SIZE, left: 0, right: 0, ...row },
  timeTick: { flex: 1, minHeight: 14, paddingLeft: 3, borderLeftWidth: 1, borderLeftColor: inkBlue(0.2) },
  timeTickShort: { height: 14 },
  timeTickLight: { borderLeftColor: paleBlue(0.2) },
  timeTickHidden: { borderLeftWidth: 0 },
  timeTickText: textStyle(medium, 9, inkBlue(0.6)),
  timeTickTextLight: { color: paleBlue(0.7) },

  // Times in five or six columns of equal width. An arrow or a line at the end of a column points to the chart.
  hourTicks: { position: 'absolute', left: 0, right: 0, ...row },
  hourTick: { flex: 1, alignItems: 'flex-end' },
  hourTickText: { ...textStyle(medium, 11, paleBlue(0.7)), ...atSlotEnd(56) },
  hourTickTextUp: { marginTop: 1 },
  hourAmPMTickText: { width: 32, marginRight: 8, textAlign: 'right', opacity: 0.6 },
  tickArrowImage: { ...arrow, tintColor: paleBlue(0.5) },
  tickArrowUpImage: { marginBottom: 1 },
  tickArrowUpImageLight: { tintColor: 'rgba(255,255,255,0.8)' },
  tickArrowLine: { width: 1, height: 6, marginRight: -0.5, backgroundColor: paleBlue(0.3) },
  tickArrowLineUp: { marginBottom: 2 },
});
