/*
 * Styles computer use at three scales: a day with its app lists and the sleep before it, a week
 * split into weekdays and weekend, and a year with its ratio bar. The week is laid out in sevenths
 * of `S`: five labels share 5/7 of the width, and the weekend label starts 4 points after that, so
 * on a card of 375 a weekday takes about 53.6 points and the weekend starts near 271.9. The blood
 * entries repeat this split in paler colours, so a change to one set does not reach the other.
 * Entries ending in `Light`, `Red` or `Green` mostly change just the colour of a base.
 */
import {
  bold,
  ifSmall,
  inkBlue,
  medium,
  paleBlue,
  pillShape,
  regular,
  sheetPart,
  textShadow,
  textStyle,
} from '@/shared/styling';
import { band, S } from './measures';

/**
 * Having both `left` and `right` and no width, a label stretches with its parent: with insets of
 * 20, a parent of 375 leaves it 335. The vertical place is left to the entries:
 * `productivityLabelTop` and `productivityLabelBottom` add a `top`, and `bottomComputerList` sets
 * its own `bottom`.
 */
const label = { position: 'absolute', left: ifSmall(14, 20), right: ifSmall(14, 20) } as const;
/**
 * Shared by the week backdrops of computer use and blood. It is spread after `band` and adds no
 * position or size, so each backdrop keeps its own place; the white at 5% lets the card's ground
 * show through.
 */
const backdrop = { flexDirection: 'row', backgroundColor: 'rgba(255,255,255,0.05)' } as const;
/**
 * Colours the productive part of the year card, both the bar's fill and the title. `greenPill`
 * writes out the same value by itself, so a new colour here does not reach the pill.
 */
const GOOD = '#18ad69';
/**
 * Used for the red fill of the year's ratio bar alone; `redPill` and `appDurationRed` have reds of
 * their own.
 */
const BAD = '#f72c52';

/** Time at the computer: of a day, of a week, and the apps that it went to. */
export const computer = sheetPart({
  productivityLabel: { ...label, minHeight: ifSmall(44, 52) },
  productivityLabelTop: { top: ifSmall(12, 18) },
  productivityLabelBottom: { top: ifSmall(0.66, 0.65) * S },
  productivityLabelTitle: {},
  productivityLabelAppList: { flexDirection: 'row', flexWrap: 'wrap', marginTop: ifSmall(3, 5), marginRight: 48 },
  productivityLabelAppListText: textStyle(medium, ifSmall(12, 14), inkBlue(0.75)),
  pill: pillShape('#5fc627'),
  redPill: { backgroundColor: '#e53b2e' },
  greenPill: pillShape('#18ad69'),
  pillText: { ...textStyle(bold, 12, '#fff', 15), letterSpacing: 0.4 },

  bottomComputerList: { ...label, bottom: ifSmall(8, 12) },
  bottomComputerListText: { ...textStyle(bold, ifSmall(10, 11.5), '#fff', 15), ...textShadow(0.35) },
  bottomComputerListTextGreen: {},
  bottomComputerListTextRed: { fontFamily: regular, fontSize: 10, opacity: 0.75 },

  appList: { flex: 1, paddingHorizontal: 6 },
  productive_apps: { paddingLeft: ifSmall(12, 16) },
  unproductive_apps: { paddingRight: ifSmall(12, 16) },
  appItem: { paddingVertical: ifSmall(3, 5) },
  appName: {},
  appNameText: { ...textStyle(medium, ifSmall(12, 14)), flexShrink: 1 },
  appDuration: textStyle(bold, 12),
  appDurationGreen: { color: '#11c01d' },
  appDurationRed: { color: '#f94735' },
  appDurationYellow: { color: '#ef7023' },
  appListText: textStyle(regular, 12, 'rgba(255,255,255,0.8)', 16),

  // The night before, on the same axis.
  computer1Sleeps: band(0.465 * S, 30),
  computer2Sleeps: band(0.48 * S, 30),
  brainSleepItem: {
    position: 'absolute',
    top: 0,
    height: 30,
    borderTopWidth: 2,
    borderTopColor: '#61ca66',
    alignItems: 'center',
    paddingTop: 3,
  },
  brainSleepItemLight: { borderTopColor: '#fff' },
  brainSleepLabel: { ...textStyle(bold, ifSmall(9, 10), '#61ca66'), letterSpacing: 1 },
  brainSleepLabelLight: { color: '#20aa27' },
  brainSleepLabelDuration: textStyle(medium, ifSmall(8, 9), paleBlue(0.75)),
  brainSleepLabelDurationLight: { color: inkBlue(0.7) },

  computerWeekBackdrop: { ...band(0.488 * S, 0.3 * S), ...backdrop },
  computerWeekdayLabels: { width: (5 / 7) * S, flexDirection: 'row' },
  computerWeekdayLabel: { flex: 1, alignItems: 'center', borderRightWidth: 1, borderRightColor: inkBlue(0.1) },
  computerWeekdayLabelText: { ...textStyle(medium, 10, inkBlue(0.6)), letterSpacing: 1 },
  computerWeekendLabels: { position: 'absolute', left: (5 / 7) * S + 4, right: 4, top: 0, alignItems: 'center' },
  computerWeekendLabelText: { ...textStyle(medium, 10, inkBlue(0.6)), letterSpacing: 1 },

  bloodWeekBackdrop: { ...band(0.23 * S, 50), ...backdrop },
  bloodWeekdayLabels: { width: (5 / 7) * S, flexDirection: 'row' },
  bloodWeekdayLabel: { flex: 1, alignItems: 'center', borderRightWidth: 1, borderRightColor: paleBlue(0.08) },
  bloodWeekdayLabelText: { ...textStyle(medium, 10, paleBlue(0.6)), letterSpacing: 1 },
  bloodWeekendLabels: { position: 'absolute', left: (5 / 7) * S + 4, right: 4, top: 0, alignItems: 'center' },
  bloodWeekendLabelText: { ...textStyle(medium, 10, paleBlue(0.6)), letterSpacing: 1 },

  computerYearContent: { ...band(0.24 * S), paddingHorizontal: 20 },
  computerYearRatioTitle: { ...textStyle(bold, ifSmall(14, 16), '#1c3042'), marginBottom: 8 },
  computerYearRatioBar: { flexDirection: 'row', height: 14, borderRadius: 7, overflow: 'hidden', marginBottom: 14 },
  computerYearRatioBarFill: { height: 14 },
  computerYearRatioBarFillGreen: { backgroundColor: GOOD },
  computerYearRatioBarFillRed: { backgroundColor: BAD },
  computerYearProductiveTitle: { ...textStyle(bold, ifSmall(13, 15), GOOD), marginTop: 6 },
  computerYearProductiveList: textStyle(medium, ifSmall(11, 13), inkBlue(0.7), ifSmall(15, 17)),
});
