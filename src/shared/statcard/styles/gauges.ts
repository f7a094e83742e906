import { bold, entries, glyph, medium, pale, regular, square, step, system, textShadow, words } from '@/shared/styling';
import { band, S } from './measures';

/** Round gauges, blood pressure, and marks of heart-rate variability over a day or more. */
export const gauges = entries({
  helixGaugesContainer: {
    ...band(0.08 * S, 0.48 * S),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  helixGauge: { ...square(0.42 * S), alignItems: 'center', justifyContent: 'center' },
  helixGaugeBackground: { position: 'absolute', top: 0, left: 0 },
  helixGaugeBackgroundImage: { ...square(0.42 * S), resizeMode: 'contain', tintColor: '#547adb' },
  gaugeTitle: { ...words(medium, 12, pale(0.7)), letterSpacing: 1.6 },
  helixGaugeNumber: { flexDirection: 'row', alignItems: 'baseline' },
  helixGaugeNumberText: { ...words(bold, step(38, 46)), ...textShadow(0.3, 3, 8) },
  helixGaugeNumberUnits: { ...words(regular, 14, pale(0.75)), marginLeft: 3 },
  helixGaugeTimestamp: words(medium, 11, pale(0.6)),
  helixHeartWebviews: { ...band(0.6 * S), bottom: 24 },
  helixGaugeSmaller: square(0.32 * S),
  helixGaugeBackgroundSmaller: square(0.32 * S),
  helixGaugeBackgroundImageSmaller: square(0.32 * S),
  gaugeTitleSmaller: { fontSize: 10, letterSpacing: 1.2 },
  helixGaugeNumberTextSmaller: { fontSize: step(26, 32), lineHeight: step(32, 40) },
  helixGaugeNumberUnitsSmaller: { fontSize: 12 },

  bpInfo: { ...band(0.16 * S), alignItems: 'center', paddingHorizontal: 24 },
  bpInfoIconImage: { ...glyph(44, '#ff6f86'), marginBottom: 8 },
  bpTitleText: { ...words(medium, 13, 'rgba(255,255,255,0.8)'), letterSpacing: 2 },
  bpValueText: { ...words(bold, step(32, 38)), ...textShadow(0.3, 3, 8) },
  bpDetailsText: words(medium, 13, 'rgba(255,255,255,0.75)'),
  bpWarning: { position: 'absolute', left: 20, right: 20, bottom: step(16, 24) },
  bpWarningRow: { flexDirection: 'row', alignItems: 'flex-start' },
  bpWarningIcon: { ...glyph(26, '#ffd25c'), marginRight: 10 },
  bpWarningContents: { flex: 1 },
  bpWarningContentsText: { ...words(bold, 14, '#ffd25c'), letterSpacing: 1 },
  bpWarningDetailText: { ...words(system, step(10, 11), 'rgba(255,255,255,0.8)', 15), fontWeight: '500' },

  hrvDayTimeline: { ...band(0.3 * S, 0.5 * S) },
  hrvMoodItem: { position: 'absolute', borderLeftWidth: 3, paddingLeft: 3 },
  hrvMoodItemTitle: { ...words(medium, 7, 'rgba(255,255,255,0.6)'), letterSpacing: 0.6 },
  moodScoreHrvText: words(bold, 11),
  moodScoreHrvTextSmaller: { fontSize: 9, lineHeight: 11 },
});
