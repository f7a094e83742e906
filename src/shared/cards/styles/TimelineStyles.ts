/*
 * Styles a card in two halves, a timeline of visits above and a summary of the day below. Each
 * half is half the window's width high, so together they form a square. Bars, ticks and graph all
 * take their horizontal place from the same constants, which keeps an hour at the same spot in
 * each of them. Variants must come after their base style: a small centred icon, for example,
 * needs the base, then the centred variant, then the small one, whose margin of -5 replaces -7.
 */
import { getSizes } from '@/core/screen/ScreenSizes';
import { bold, fill, ifSmall, lazySheet, medium, square, textStyle } from '@/shared/styling';

/**
 * Read once when the module loads, so a later change of the window's width does not reach these
 * styles. With a width of 400, the hours run from 92 to 372. The list of places starts at 72,
 * because the box around it already begins at 20.
 */
const { windowWidth: W } = getSizes();
/** The hours begin right of the date and share its ground. */
const HOURS = { left: 0.23 * W, width: 0.7 * W } as const;
/**
 * Height of the row of ticks. The row begins 6 above the lower edge and so ends at 26, and the
 * bars begin at TICKS + 10, which is 30. That leaves a gap of 4 between them.
 */
const TICKS = 20;
/**
 * Height of the bars. Icons are centred by it: one of 14 starts 6 below the top, a small one of 10
 * starts at 8. Names start 2 above the bar, long ones 2 below its upper edge, and both turn around
 * their lower left corner.
 */
const BAR = 26;
/** Readable on both grounds. */
const QUIET = '#7d95a5';

/**
 * Spread after `textStyle` on purpose: it replaces the fixed size of 8.5 with 8 on small screens,
 * and sets one line height for titles and values, so that their lines stay even.
 */
const small = { fontSize: ifSmall(8, 8.5), lineHeight: 12 };

/** Where somebody was in a morning or an evening, and under it how the day went. */
export const TimelineStyles = lazySheet({
  morningTop: { height: 0.5 * W, backgroundColor: '#e3eaed' },
  eveningTop: { height: 0.5 * W, backgroundColor: '#1f282f' },

  // The variants named "Light" are for the evening's dark ground, those named "Dark" for the morning's.
  xTimeline: { width: W, height: 0.5 * W, overflow: 'hidden' },
  xTimelinePlaces: { position: 'absolute', left: 0.05 * W, bottom: 0, width: 0.9 * W, height: 0.45 * W },
  xTimelinePlacesList: {
    position: 'absolute',
    left: HOURS.left - 0.05 * W,
    width: HOURS.width,
    bottom: TICKS + 10,
    height: BAR,
  },
  /** Its place and width come with the visit. */
  xTimelinePlace: { position: 'absolute', top: 0, bottom: 0 },
  xTimelineFill: { ...fill, borderRadius: 4, marginHorizontal: 0.5 },
  xTimelineFillLight: { backgroundColor: 'rgba(205,225,255,0.2)' },
  xTimelineFillDark: { backgroundColor: 'rgba(40,80,110,0.16)' },
  xTimelineIcon: { ...square(14), position: 'absolute', left: 5, top: (BAR - 14) / 2, resizeMode: 'contain' },
  xTimelineIconCentered: { left: '50%', marginLeft: -7 },
  xTimelineIconSmall: { ...square(10), top: (BAR - 10) / 2, marginLeft: -5 },

  // Names rise from the middle of their bars.
  xTimelinePlaceInfo: {
    position: 'absolute',
    left: '50%',
    bottom: BAR + 2,
    width: ifSmall(250, 300),
    transformOrigin: 'left bottom',
    transform: [{ rotate: '-45deg' }],
  },
  xTimelinePlaceInfoLong: { bottom: BAR - 2 },
  xTimelinePlaceName: { width: ifSmall(100, 125), paddingLeft: 4 },
  xTimelinePlaceNameDark: { opacity: 0.9 },
  xTimelinePlaceNameLight: { opacity: 0.95 },
  xTimelinePlaceNameTowardsEnd: { width: ifSmall(80, 100) },
  xTimelinePlaceNameLong: { width: ifSmall(90, 115) },
  xTimelinePlaceNameText: textStyle(medium, ifSmall(10, 11), QUIET, 13),
  xTimelinePlaceNameLongText: { fontSize: ifSmall(9, 10), lineHeight: 11 },

  xTimelineTicks: { ...HOURS, position: 'absolute', bottom: 6, height: TICKS, flexDirection: 'row' },
  xTimelineTicksLight: { opacity: 0.6 },
  xTimelineTick: { flex: 1 },
  /** The end of the row: nothing follows it. */
  xTimelineTickLast: { flex: 0, width: 0 },
  xTimelineTickLine: { width: 1, height: 3, backgroundColor: QUIET },
  xTimelineTickLineTall: { height: 7 },
  xTimelineTickText: {
    ...textStyle(medium, 9, QUIET, 11),
    position: 'absolute',
    top: 8,
    left: -14,
    width: 28,
    textAlign: 'center',
  },
  xTimelineTickTextAmPm: { fontSize: 7 },

  xTimelineDate: { position: 'absolute', left: 0.03 * W, bottom: 8, width: 0.18 * W, alignItems: 'center' },
  xTimelineDateMonth: { ...textStyle(medium, ifSmall(10, 12)), letterSpacing: 1.4 },
  xTimelineDateMonthLight: { color: '#9fc3dc' },
  xTimelineDateMonthDark: { color: '#4c7088' },
  xTimelineDateDay: textStyle(bold, ifSmall(30, 40), '#fff', ifSmall(34, 44)),
  xTimelineDateDayLight: { color: '#fff' },
  xTimelineDateDayDark: { color: '#1c3042' },

  timelineBottom: { height: 0.5 * W, overflow: 'hidden', backgroundColor: '#0b1218' },
  timelineBottomImage: { ...fill, opacity: 0.32, resizeMode: 'cover' },
  timelineBottomContents: { flex: 1, paddingVertical: ifSmall(8, 12), paddingRight: ifSmall(10, 14) },
  timelineBottomDayTitle: { ...textStyle(bold, ifSmall(11, 13)), marginLeft: HOURS.left, marginBottom: 4 },
  timelineBottomRow: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  timelineBottomMain: { ...HOURS, position: 'absolute', top: 0, bottom: 0 },
  timelineBottomMainGraph: { ...fill, top: 4, bottom: 4 },
  timelineBottomMainGraphLower: { top: 10, bottom: 0 },
  timelineBottomMainGraphCenterLine: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: '50%',
    height: 1,
    backgroundColor: 'rgba(205,225,255,0.16)',
  },
  timelineBottomText: { width: 0.2 * W, alignItems: 'flex-end' },
  timelineBottomTextTitle: { ...textStyle(medium, 8.5, 'rgba(205,225,255,0.6)'), ...small, letterSpacing: 0.8 },
  timelineBottomTextValue: { ...textStyle(bold, 8.5), ...small },
  timelineBottomTextValueGreen: { color: '#3ddc84' },
  timelineBottomTextValueRed: { color: '#ff5a5f' },
});
