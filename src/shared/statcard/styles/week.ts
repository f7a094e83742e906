/*
 * Styles for cards that cover a week, a day or the weeks of a month. Most blocks start from `band`
 * and then override single sides, so the spread has to come first in each entry. In the sleep
 * chart, a fill with top -6 and height 13 has its middle at 0.5, which is also the middle of the 1
 * high line it is measured from; a new height needs a new top. `dayCards` clears `right` so that
 * `left` and `width` decide its place: with `S` at 360 it is 296 wide and leaves 32 on either
 * side. The coloured fills and the green trend title hold only a colour and go over their base
 * entry.
 */
import {
  bold,
  buttonShape,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  sheetPart,
  textShadow,
  textStyle,
} from '@/shared/styling';
import { band, S } from './measures';

/**
 * Spread into the day labels of both the sleep and the meditation chart, so a change here reaches
 * both. The fixed width of 44, with the right alignment those entries add, makes names of
 * different lengths end on the same edge.
 */
const barLabel = { ...textStyle(medium, 10, paleBlue(0.75)), width: 44, letterSpacing: 0.8 };
/**
 * A small row of picture and text at the left edge. It sets no vertical place: the sleep row adds
 * top -14, which lifts it above its strip, and the heart row adds a distance from the bottom.
 */
const icon = { position: 'absolute', left: 8, flexDirection: 'row', alignItems: 'center' } as const;

/** A week's nights, meditations and moods; the title of a day; the weeks of a month. */
export const week = sheetPart({
  sleepWeekTitle: { paddingLeft: 46 },
  sleepWeekIcon: { ...iconStyle(36), position: 'absolute', left: 0, top: 2 },
  sleepWeekAverages: { position: 'absolute', left: 20, right: 20, bottom: 40, flexDirection: 'row' },
  sleepBarsWeek: { ...band(0.22 * S), bottom: 0.24 * S, justifyContent: 'space-between' },
  sleepBarWeek: { flex: 1, maxHeight: 32, justifyContent: 'center' },
  sleepBarWeekAcross: { height: 1, backgroundColor: paleBlue(0.12) },
  sleepBarWeekFill: { position: 'absolute', top: -6, height: 13, borderRadius: 6.5, backgroundColor: paleBlue(0.6) },
  sleepBarWeekFillBlue: { backgroundColor: '#09a0ff' },
  sleepBarWeekFillPurple: { backgroundColor: '#bd48ff' },
  sleepBarWeekDayLabel: { ...barLabel, position: 'absolute', right: 4, textAlign: 'right' },
  sleepBarWeekHeartLabel: { ...textStyle(medium, 9, '#ff6f86'), position: 'absolute', left: 6 },
  meditationBarWeekAcross: { height: 1, backgroundColor: paleBlue(0.12) },
  meditationBarWeekDayLabel: { ...barLabel, position: 'absolute', right: 4, textAlign: 'right' },

  // A strip of nights over the charts of blood and mood.
  sleepAcrossWeek: band(0.2 * S, 26),
  sleepWeekdayBar: {
    position: 'absolute',
    top: 4,
    height: 16,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#0b5c9e',
  },
  sleepWeekdayBarGradient: { width: '100%', height: 16, resizeMode: 'stretch', tintColor: '#09a0ff' },
  sleepAcrossWeekIcon: { ...icon, top: -14 },
  sleepAcrossWeekIconImage: { ...iconStyle(12, '#6fc8ff'), marginRight: 4 },
  sleepAcrossWeekText: { ...textStyle(medium, 8, '#6fc8ff'), letterSpacing: 1 },
  heartAcrossWeekIcon: { ...icon, bottom: 0.22 * S },
  heartAcrossWeekIconImage: { ...iconStyle(12, '#ff6f86'), marginRight: 4 },
  heartAcrossWeekText: { ...textStyle(medium, 8, '#ff6f86'), letterSpacing: 1 },
  moodWorkspace: { ...band(0.24 * S), bottom: 0.26 * S },

  dayTitle: { ...band(ifSmall(14, 20)), alignItems: 'center' },
  dayTitleWrap: { alignItems: 'center' },
  dayTitleText: { ...textStyle(bold, ifSmall(20, 24)), letterSpacing: 2, ...textShadow(0.4, 2, 8) },
  daySubtitleText: { ...textStyle(medium, ifSmall(12, 14), paleBlue(0.85)), letterSpacing: 1.6, ...textShadow(0.4) },
  dayCards: { ...band(0.2 * S), left: 32, right: undefined, width: S - 64 },
  dayHours: { flexDirection: 'row' },
  dayHourTick: { flex: 1, alignItems: 'center' },
  dayHourTickText: textStyle(medium, 8, paleBlue(0.6)),

  weeksList: { ...band(0.16 * S), bottom: 12, paddingHorizontal: 20, justifyContent: 'space-evenly' },
  weeksListTitle: { ...textStyle(medium, 12, paleBlue(0.7)), letterSpacing: 1.8 },
  weekPreviewButton: { ...buttonShape(paleBlue(0.12)), paddingHorizontal: 0, borderRadius: 12, alignItems: 'stretch' },
  weekPreviewButtonWrap: { paddingHorizontal: 16, paddingVertical: ifSmall(6, 9) },
  weekPreviewButtonTitle: textStyle(bold, 16),
  weekPreviewButtonSubtitle: textStyle(medium, 12, paleBlue(0.7)),

  cardioGraphs: { ...band(0.18 * S), bottom: 8 },
  trendStackLabel: { position: 'absolute', top: 2, left: 16 },
  trendStackLabelStacked: { top: 6 },
  trendStackLabelTitle: { ...textStyle(medium, 10, '#ff8fa3'), letterSpacing: 1.4 },
  trendStackLabelTitleGreen: { color: '#4bbe58' },
});
