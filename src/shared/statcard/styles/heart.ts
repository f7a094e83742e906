/*
 * Styles the heart cards: a scale of ticks, the latest beat in large type, a day's timeline, the
 * range from lowest to highest, and labels for several days. Where `ifSmall` chooses between two
 * `textSize` results, font size and line height change as a pair, so a small window gets 92 for
 * both in `heartBigNumber` and others get 108. The columns of day labels are held between a `top`
 * and a `bottom` and use `space-around`, so they spread evenly for whatever number of days is
 * drawn. `heartBackdropImage` is centred by arithmetic: with `S` at 375, its 200 points start 87.5
 * from the top and left.
 */
import {
  bold,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  regular,
  sheetPart,
  textShadow,
  textSize,
  textStyle,
} from '@/shared/styling';
import { band, S } from './measures';

/**
 * Insets of the heart scale, which stretches between them. A tick's line starts 28 points inside
 * the column, so it runs from 36 points off the parent's left edge to 4 off its right, 335 long in
 * a parent of 375. The tick's text is 18 wide, which leaves 10 points between number and line.
 * `heartSportTicks` replaces only `top` and `height`, so these insets stay.
 */
const column = { position: 'absolute', left: 8, right: 4 } as const;
/**
 * Lifts a timeline item off the foot of its 40-point band, by 12, 24 or 32, so that it can stand
 * higher than a neighbour close to it in time. The result holds nothing but `bottom`, so it must
 * follow `timelineItem`, which makes the item absolute and sets `bottom` to 0. At 32 only 8 points
 * of the band are left above the item's foot, so a taller item reaches out over the top of the
 * band.
 */
const raised = (bottom: number) => ({ bottom });

/** The heart cards: the latest beat, a day with what happened in it, several days, and the scale beside them. */
export const heart = sheetPart({
  heartTicks: { ...column, top: 0.3 * S - 10, height: 0.6 * S },
  heartSportTicks: { top: 0.28 * S, height: 0.65 * S },
  bottomHeartTicks: { bottom: 0.1 * S },
  heartTick: { flex: 1 },
  heartTickLine: {
    position: 'absolute',
    top: 0,
    left: 28,
    right: 0,
    height: 1,
    backgroundColor: 'rgba(255,255,255,0.04)',
  },
  heartTickText: {
    ...textStyle(medium, 10, '#fff', 14),
    position: 'absolute',
    top: -10,
    width: 18,
    textAlign: 'right',
  },
  heartTickTextRed: { color: '#ff4e77' },
  heartTickTextRed2: { color: '#f14955' },
  heartTickTextPink: { color: '#e74e43' },
  heartTickTextYellow: { color: '#cb8947' },
  heartTickTextYellow2: { color: '#978d56' },
  heartTickTextClear: { color: '#2e7f94' },
  heartTickTextGreen: { color: '#3a807a' },
  heartTickTextGreen2: { color: '#3d916e' },
  heartTickTextSleep: { color: 'rgba(255,255,255,0.33)' },

  heartsportTitle: { ...band(0.3 * S - 12), left: 34, flexDirection: 'row' },
  heartsportTitleText: { ...textStyle(bold, 11, paleBlue(0.8)), letterSpacing: 1.4 },
  heartsportTitleMaxText: { ...textStyle(medium, 11, '#ff6f86'), marginLeft: 6 },

  // What a day held, placed under the chart at its time.
  heartTimeline: { ...band(0.82 * S, 40), left: 24, right: 24 },
  timelineItem: { position: 'absolute', bottom: 0, alignItems: 'center' },
  timelineItemHigh: raised(12),
  timelineItemHigher: raised(24),
  timelineItemHighest: raised(32),
  timelineArrowUpImage: iconStyle(8, paleBlue(0.5)),
  timelineItemTitle: { ...textStyle(bold, 9), letterSpacing: 0.8, textAlign: 'center' },
  timelineItemDuration: { ...textStyle(medium, 9), textAlign: 'center' },

  heartLatest: { ...band(ifSmall(0.15, 0.14) * S), alignItems: 'center' },
  heartLatestIcon: iconStyle(48, '#fff'),
  heartBigNumber: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    fontFamily: bold,
    ...ifSmall(textSize(92, 92), textSize(108, 108)),
    letterSpacing: ifSmall(-4, -8),
    color: '#fff',
    ...textShadow(0.3, 4, 12),
  },
  heartBigText: { ...textStyle(bold, ifSmall(30, 36)), ...textShadow(0.3, 3, 8) },
  heartBpmLabel: { fontFamily: regular, ...ifSmall(textSize(24, 28), textSize(36, 40)), color: '#fff', opacity: 0.75 },
  heartTimestamp: { fontFamily: medium, ...ifSmall(textSize(16, 20), textSize(20, 22)), color: '#fff' },
  heartSource: { ...textStyle(regular, 13, 'rgba(255,255,255,0.7)'), marginTop: 2 },

  heartRange: { position: 'absolute', bottom: 20, left: 20, right: 20, flexDirection: 'row' },
  heartMin: { flex: 1 },
  heartMax: { flex: 1, alignItems: 'flex-end' },
  heartRangeValue: { flexDirection: 'row', alignItems: 'baseline' },
  heartMediumNumber: { ...textStyle(bold, 32), ...textShadow(0.25, 2, 6) },
  heartRangeBpmLabel: { ...textStyle(regular, 14, 'rgba(255,255,255,0.75)'), marginLeft: 3 },
  heartRangeLabel: { ...textStyle(medium, 13, 'rgba(255,255,255,0.75)'), letterSpacing: 1.2 },
  heartRangeTimestamp: textStyle(medium, ifSmall(13, 16), 'rgba(255,255,255,0.75)'),

  stackedHeartrateLabels: { ...band(0.14 * S), bottom: 36, width: 48, justifyContent: 'space-around' },
  stackedHeartrateLabel: { alignItems: 'center' },
  stackedHeartrateLabelText: textStyle(bold, 16),
  stackedHeartrateLabelTextDay: { ...textStyle(medium, 9, paleBlue(0.8)), letterSpacing: 1 },

  heartweekDayLabels: {
    ...band(ifSmall(0.2, 0.19) * S),
    bottom: 32,
    width: ifSmall(58, 64),
    paddingLeft: 12,
    justifyContent: 'space-around',
  },
  heartweekDayValues: textStyle(medium, 10, paleBlue(0.7)),
  heartweekRed: { color: '#f9a014' },
  heartweekGreen: { color: '#2bb057' },
  heartBackdropImage: {
    ...iconStyle(200, paleBlue(0.06)),
    position: 'absolute',
    top: (S - 200) / 2,
    left: (S - 200) / 2,
  },

  heartlineMindfulnessTitle: {
    position: 'absolute',
    top: -22,
    left: 20,
    right: 20,
    flexDirection: 'row',
    alignItems: 'center',
  },
  heartlineMindfulnessTitleHeartIcon: { ...iconStyle(14, '#ff6f86'), marginRight: 5 },
  heartlineMindfulnessTitleText: { ...textStyle(medium, ifSmall(10, 11), 'rgba(255,255,255,0.85)'), letterSpacing: 1 },
});
