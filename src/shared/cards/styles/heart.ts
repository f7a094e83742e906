/*
 * Lays out the heart rate charts: a heartline across the card, a sparkline with its row lines and
 * numbers, and rows of figures set above the lower edge. Entries share the pieces below, so a
 * change to one of them reaches the header and the footer alike. Sizes are fixed when the module
 * loads and don't follow a later change of the window.
 */
import { getSizes } from '@/core/screen/ScreenSizes';
import { band, S } from '@/shared/statcard';
import { bold, fill, ifSmall, medium, sheetPart, textStyle } from '@/shared/styling';

/**
 * A short phone moves the figures down: with S at 400 the header stands 64 from the lower edge
 * instead of 84, and the footer 6 instead of 24.
 */
const { shortPhone } = getSizes();
const INK = '#14202b';
const QUIET = 'rgba(20,32,43,0.55)';
/**
 * Has no `bottom`: header and footer each add their own, and without it they would not be held to
 * the lower edge.
 */
const figures = { position: 'absolute', left: ifSmall(14, 20), right: ifSmall(14, 20), flexDirection: 'row' } as const;
const item = { flex: 1 } as const;
const title = { ...textStyle(medium, ifSmall(9, 10), QUIET), letterSpacing: 1 };
/**
 * Brings the quiet colour along, so a red, orange, yellow or green entry must come after it in a
 * style list to win.
 */
const number = textStyle(medium, 10, QUIET);

/** Charts of the heart rate during a workout, on a light ground. */
export const heart = sheetPart({
  heartlineContainer: fill,
  heartlineTitle: {
    ...textStyle(medium, ifSmall(11, 12), QUIET),
    letterSpacing: 1.2,
    position: 'absolute',
    top: ifSmall(14, 18),
    left: ifSmall(14, 20),
  },
  bold: { fontFamily: bold, color: '#f72c52' },
  heartlineWebview: band(ifSmall(0, 28), 240),

  sparklineContainer: { ...band(0.3 * S), paddingHorizontal: ifSmall(14, 20) },
  sparklineWebview: { height: 0.3 * S },
  sparklineLineItem: { flexDirection: 'row', alignItems: 'center', height: 0.075 * S },
  sparklineLineItemFirst: { marginTop: 0 },
  sparklineLine: { flex: 1, height: 1, backgroundColor: 'rgba(20,32,43,0.1)' },
  sparklineNumber: { ...number, width: 28 },
  sparklineNumberRed: { color: '#f73038' },
  sparklineNumberOrange: { color: '#f2871c' },
  sparklineNumberYellow: { color: '#c9a400' },
  sparklineNumberGreen: { color: '#1fae4f' },
  sparklineHeader: { flexDirection: 'row', marginBottom: 8 },
  sparklineFooter: { flexDirection: 'row', marginTop: 8 },
  sparklineItem: item,
  sparklineText: textStyle(medium, ifSmall(11, 12), INK),

  heartHeader: { ...figures, bottom: (shortPhone ? 0.16 : 0.21) * S },
  heartItem: item,
  heartItemTitle: title,
  heartItemValue: { ...textStyle(bold, ifSmall(15, 18), INK), marginTop: 1 },
  heartFooter: { ...figures, bottom: shortPhone ? 6 : 0.06 * S },
  heartBottomItem: item,
  heartBottomTitle: title,
  heartBottomValue: { ...textStyle(bold, ifSmall(15, 18), '#f72c52'), marginTop: 1 },
});
