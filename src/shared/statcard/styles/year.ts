/*
 * Styles for the yearly cards: a list of links on light rows, the step figures, and a grid of
 * awards. The rows of the list share its height equally but stop at 60, so five rows in a height
 * of 400 take 5 × 65 = 325 with their margins and leave the rest empty. The two step blocks start
 * at 0.32 and 0.54 of `S`, so the upper one has 0.22 of `S` before it reaches the lower. In a row
 * of awards, `longestAward` gets 1.2 shares against 1 for each `smallAward`. The `Bigger` and
 * `Orange` entries hold only what differs and must be merged after their base.
 */
import { bold, button, entries, glyph, ink, medium, pale, square, step, textShadow, words } from '@/shared/styling';
import { band, S } from './measures';

/**
 * Used for the text and icons of the report's overview, which stand on light rows; the steps and
 * awards below use pale or bright colours. The text and title styles write the same value out
 * themselves, so changing it here does not change them.
 */
const dark = '#1c3042';

/** The annual report: an overview that leads to the other cards, personal records, and the steps of the year. */
export const year = entries({
  yearOverview: { ...band(0), bottom: 0, padding: step(14, 20) },
  yearOverviewTitle: { marginBottom: step(6, 10) },
  yearOverviewTitleText: { ...words(medium, 11, ink(0.6)), letterSpacing: 1.6 },
  yearOverviewSubtitleText: words(bold, step(18, 22), dark),
  annualReportItemsList: { flex: 1, marginBottom: 4 },
  annualReportItem: {
    flex: 1,
    maxHeight: 60,
    borderRadius: 10,
    marginBottom: 5,
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  annualReportItemWrap: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  annualReportItemIcon: { ...glyph(28, dark), marginRight: 12 },
  annualReportItemContent: { flex: 1 },
  annualReportItemTitle: { ...words(medium, 9, ink(0.6), 12), letterSpacing: 1.4 },
  annualReportItemSubtitle: words(bold, step(14, 16), dark, 19),
  yearCalendars: { ...band(0.22 * S), bottom: 8, paddingHorizontal: 12 },

  stepsYearIcon: glyph(36),
  stepsAverageInfo: { position: 'absolute', left: 20, top: 0.32 * S, width: 0.42 * S },
  stepsAverageInfoTitleWrap: { flexDirection: 'row', alignItems: 'center' },
  stepsAverageInfoTitle: { ...words(medium, 11, pale(0.75)), letterSpacing: 1.4 },
  stepsTopDayInfo: { position: 'absolute', left: 20, top: 0.54 * S, width: 0.42 * S },

  awardsContainer: { ...band(0), bottom: 0, padding: step(12, 16) },
  awardsTitle: { marginBottom: 8 },
  awardsTitleText: { ...words(bold, step(15, 18)), textAlign: 'center' },
  awardsRow: { flexDirection: 'row', flex: 1 },
  longestAward: { flex: 1.2 },
  smallAward: { flex: 1 },
  awardItem: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  awardGraphic: { ...square(0.2 * S), marginBottom: 4 },
  awardText: { alignItems: 'center' },
  awardItemIcon: { ...glyph(24), marginBottom: 3 },
  awardItemLabel: { ...words(medium, 9, '#72f1f1'), letterSpacing: 1.4 },
  awardItemLabelBigger: { fontSize: 11, lineHeight: 14 },
  awardItemLabelOrange: { color: '#ffae5c' },
  awardItemDistance: { ...words(bold, step(13, 15)), ...textShadow(0.3) },
  awardItemDistanceBigger: { fontSize: step(18, 21), lineHeight: step(23, 26) },
  awardItemTimestamp: words(medium, 10, pale(0.7)),
  awardItemButton: {
    ...button('rgba(114,241,241,0.16)'),
    minHeight: 26,
    borderRadius: 13,
    marginTop: 6,
    paddingHorizontal: 12,
  },
  awardItemButtonOrange: { backgroundColor: 'rgba(255,174,92,0.2)' },
  awardItemButtonText: words(bold, 10),
});
