import {
  bold,
  button,
  entries,
  glyph,
  medium,
  pale,
  regular,
  square,
  step,
  system,
  textShadow,
  type,
  words,
} from '@/shared/styling';
import { band, bigPhone, S } from './measures';

const hexTitle = { position: 'absolute', left: 0, right: 0, textAlign: 'center' } as const;

/** Last night's card, what can be done with a night that was guessed, and the nights of a month. */
export const sleep = entries({
  sleepTitle: { position: 'absolute', top: step(14, 20), left: step(14, 20), right: 60, paddingLeft: step(42, 48) },
  sleepTitleText: { ...words(bold, step(22, 26)), ...textShadow(0.35, 2, 6) },
  sleepTitleIcon: { ...glyph(step(34, 38)), position: 'absolute', left: 0, top: 0 },
  sleepSubtitle: { ...words(medium, step(10, 12), 'rgba(255,255,255,0.8)', 16), letterSpacing: step(0.8, 1.2) },
  sleepStats: { ...band(0.38 * S), paddingHorizontal: step(14, 20), flexDirection: 'row' },
  sleepStat: { marginRight: step(22, 32) },
  sleepStatTitle: { ...words(medium, step(10, 11), 'rgba(255,255,255,0.7)'), letterSpacing: 1.4 },
  sleepStatValue: { fontFamily: bold, ...step(type(20, 24), type(24, 28)), color: '#fff', ...textShadow(0.3, 2, 5) },
  sleepStatDetailsWrap: { marginTop: step(2, 4) },
  sleepStatDetailsText: { ...words(system, step(10, 11), 'rgba(255,255,255,0.7)'), fontWeight: '500' },

  bottomSleepScoreContainer: {
    position: 'absolute',
    bottom: 0.06 * S,
    left: step(12, 16),
    right: 20,
    flexDirection: 'row',
    alignItems: 'center',
  },
  sleepScoreTotalContainer: { ...square(0.25 * S), alignItems: 'center', justifyContent: 'center' },
  sleepScoreTotalNumber: { ...words(bold, 0.1 * S), paddingHorizontal: 10, ...textShadow(0.3, 2, 6) },
  sleepScoreBubbleHex: {
    ...square(0.25 * S),
    position: 'absolute',
    top: 0,
    left: 0,
    resizeMode: 'contain',
    tintColor: '#3cd185',
  },
  sleepScoreHexTitle: { ...words(medium, step(7, 8), 'rgba(255,255,255,0.85)', 10), ...hexTitle, letterSpacing: 1.2 },
  sleepScoreHexTitleTop: { top: '17%' },
  sleepScoreHexTitleBottom: { bottom: '17%' },
  sleepScoreContent: { flex: 1, paddingLeft: 12 },
  sleepScoreSentenceText: { ...words(medium, step(12, 15), '#fff', step(16, 20)), ...textShadow(0.35) },

  sleepActions: { ...band(0.56 * S), left: bigPhone ? 32 : 16, right: bigPhone ? 32 : 16 },
  sleepActionsDescriptionText: { ...words(bold, step(13, 15)), textAlign: 'center', ...textShadow(0.35) },
  sleepActionsBottomText: {
    ...words(system, step(9, 11), 'rgba(255,255,255,0.8)', step(12, 15)),
    fontWeight: '500',
    textAlign: 'center',
  },
  sleepActionsWrap: { flexDirection: 'row', justifyContent: 'center', marginVertical: 10 },
  sleepActionsButton: { ...button('#0b6be3'), flex: 1, marginHorizontal: 5 },
  sleepActionsButtonGreen: { flex: 1.2, backgroundColor: '#42b330' },
  sleepActionsButtonText: words(bold, 14),

  sleepAverages: { ...band(0.2 * S), paddingHorizontal: 20, flexDirection: 'row' },
  sleepAverageStat: { flex: 1 },
  sleepAverageTitle: { ...words(medium, step(10, 12), '#09a0ff'), letterSpacing: 1.2 },
  meditationAverageTitle: { color: '#bd48ff' },
  sleepAverageValue: { ...words(regular, step(21, 24)), ...textShadow(0.25, 2, 5) },

  // One row a night, from noon to noon.
  sleepBars: { ...band(0.34 * S), bottom: 34 },
  sleepBarMonthWrap: { flex: 1, maxHeight: 12, justifyContent: 'center' },
  sleepBar: { height: 1, backgroundColor: pale(0.12) },
  sleepBarFill: { position: 'absolute', top: -2.5, height: 6, borderRadius: 3, backgroundColor: pale(0.6) },
  sleepBarFillBlue: { backgroundColor: '#09a0ff' },
  sleepBarDayLabel: { ...words(medium, step(6, 7), pale(0.4), 8), letterSpacing: 0.8, marginLeft: 6 },
});
