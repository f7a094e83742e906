/*
 * Holds the styles for questions with daily bars, the box about a night and the sleep score. Some
 * entries are variations that override a few properties, so they must follow their base in a style
 * array: daysAcross is a row 110 high, daysAcrossShort lowers it to 80, and daysAcrossX makes it a
 * column and clears the height. nightBarX is instead complete in itself, with its own size,
 * spacing and background; the maxWidth of 4 in nightBar would keep a lying bar from stretching.
 * Its content sits at the right until nightBarLeft moves it to the left.
 */
import { bold, entries, fill, glyph, medium, pale, square, step, system, type, words } from '@/shared/styling';

/**
 * The track behind the daily bars uses this one value both upright, in nightBar, and lying down,
 * in nightBarX, so the two keep the same shade. The bars of the sleep score have a stronger track
 * of their own, 0.12. The constant must stand before `days`, whose entries read it while the
 * module loads.
 */
const faint = pale(0.08);

/** Questions with a bar for each day, and how last night scored. */
export const days = entries({
  statsBox: { marginHorizontal: 8 },
  statRow: { borderRadius: 12, marginBottom: 8, padding: 12, backgroundColor: '#171e30' },
  statAcross: { flexDirection: 'row' },
  statHalf: { flex: 1, marginHorizontal: 4 },
  statHeader: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  statHeaderContent: { flex: 1 },
  statTitleIcon: { ...square(36), marginRight: 10, resizeMode: 'contain' },
  statTitleText: words(medium, 15, '#fff', 19),
  statTitleTextSmall: { fontSize: 13, lineHeight: 16 },
  statSubtitleText: { ...words(system, 11, pale(0.64), 14), fontWeight: '500' },
  statHeaderAnalysis: { marginLeft: 8 },

  daysAcross: { flexDirection: 'row', height: 110 },
  daysAcrossShort: { height: 80 },
  // The same, lying down: one line a day.
  daysAcrossX: { flexDirection: 'column', height: undefined },
  nightBar: {
    flex: 1,
    maxWidth: 4,
    marginRight: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: faint,
  },
  nightBarFill: { width: 2, borderRadius: 1 },
  nightBarX: { height: 4, marginBottom: 1, alignItems: 'flex-end', justifyContent: 'center', backgroundColor: faint },
  nightBarLeft: { alignItems: 'flex-start' },
  nightBarFillAcross: { height: 1 },

  nightBox: { borderRadius: 12, marginHorizontal: 8, marginBottom: 8, padding: 14, backgroundColor: '#171e30' },
  nightBoxTitle: words(bold, 20),
  nightBoxSubtitle: { ...words(system, 12, pale(0.64), 16), fontWeight: '500' },

  sleepScoreAcross: { flexDirection: 'row', alignItems: 'center', padding: step(4, 8) },
  sleepScoreGraphic: { width: step('50%', '60%'), minWidth: 150, maxWidth: 440, alignItems: 'center' },
  sleepScoreRadialGraph: { width: '90%', aspectRatio: 1, resizeMode: 'contain' },
  sleepGraphBackgroundImage: { ...fill, width: '100%', height: '100%', resizeMode: 'contain' },
  sleepScoreGraphCenter: { ...fill, alignItems: 'center', justifyContent: 'center' },
  sleepScoreCenterNumber: { fontFamily: bold, ...step(type(25, 30), type(32, 34)), color: '#fff' },
  sleepScoreCenterSubtitle: { ...words('DINPro-Regular', step(10.5, 12), pale(0.7), 15), letterSpacing: 2 },
  sleepScoreGraphBottom: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  sleepScoreGraphIcon: glyph(step(22, 28), pale(0.8)),
  sleepScoreGraphicLabel: {
    fontFamily: medium,
    ...step(type(11, 14), type(13, 16)),
    color: pale(0.88),
    textAlign: 'center',
    marginHorizontal: step(4, 8),
    marginTop: 6,
  },
  sleepScoreGraphicLabelBigger: step(type(14, 16), type(17, 20)),
  sleepScoreInfo: { flex: 1, paddingLeft: 8 },
  sleepScoreSection: { marginVertical: 5 },
  sleepScoreBar: { height: 3, borderRadius: 1.5, marginVertical: 3, backgroundColor: pale(0.12) },
  sleepScoreBarFill: { height: 3, borderRadius: 1.5 },
  sleepScoreTitleText: { fontFamily: medium, ...step(type(11, 12), type(13, 14)), color: '#fff', letterSpacing: 0.8 },
  sleepScoreValueText: {
    fontFamily: system,
    fontWeight: '500',
    ...step(type(10, 12), type(11, 14)),
    color: pale(0.64),
  },
});
