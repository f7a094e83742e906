import { bold, button, entries, medium, pale, regular, step, textShadow, words } from '@/shared/styling';
import { S } from './measures';

const bottomBar = { position: 'absolute', left: 12, right: 12, bottom: 12 } as const;

/** Figures of a workout along the lower edge, over a map, a photo or a chart. */
export const sport = entries({
  textStats: { flexDirection: 'row', justifyContent: 'space-between' },
  bottomTextStats: { position: 'absolute', left: 20, right: 20, bottom: 20 },
  textStat: { marginRight: 16 },
  statTitle: { ...words(medium, step(9, 10), 'rgba(255,255,255,0.7)'), letterSpacing: 1.4 },
  statValue: { ...words(bold, step(18, 22)), ...textShadow(0.35, 2, 5) },

  bottomHeartSportButton: { ...bottomBar, borderRadius: 12 },
  bottomHeartSportButtonWrap: { flexDirection: 'row', justifyContent: 'space-between', padding: step(8, 12) },
  runBottomDetails: { ...bottomBar, alignItems: 'center' },
  runBottomDetailsButton: { width: S - 24, borderRadius: 12, backgroundColor: 'rgba(4,17,28,0.55)' },
  runBottomDetailsWrap: { padding: 12 },
  runBottomDetailsButtonWrap: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  runBottomTitleText: { ...words(bold, step(16, 20)), ...textShadow(0.35) },
  runBottomSubitleText: { ...words(medium, step(11, 13), pale(0.85)), ...textShadow(0.35) },

  mapDetails: { position: 'absolute', left: 12, bottom: 12, width: 0.6 * S },
  mapDetailsCycleButton: { borderRadius: 12, backgroundColor: 'rgba(4,17,28,0.55)' },
  mapDetailsCycleButtonWrap: { paddingHorizontal: 12, paddingVertical: 8 },
  mapDetailsStat: { flexDirection: 'row', alignItems: 'center' },
  mapDetailStatTitle: { ...words(medium, step(7.5, 8.5), pale(0.7), 12), width: 0.28 * S, letterSpacing: 0.8 },
  mapDetailStatText: words(bold, step(12, 14)),

  timesinceSportDetails: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  timesinceRunDetailsBackground: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 0.7 * S },
  timesinceRunDetailsBackgroundGradient: { width: S, height: 0.7 * S, resizeMode: 'stretch', tintColor: '#04111c' },
  timesinceRunTitleView: { paddingHorizontal: 20 },
  timesinceRunTitle: { ...words(bold, step(18, 22)), ...textShadow(0.35, 2, 5) },
  timesinceRunTitleCounter: { color: '#72f1f1' },
  timesinceRunButton: { padding: step(14, 20) },
  timesinceRunStats: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  timesinceRunStatsWrap: { flex: 1 },
  timesinceRunStatsText: words(medium, step(12, 14), pale(0.85)),
  timesinceHeartHeader: { position: 'absolute', top: 0, left: 0, right: 0, height: 0.42 * S },
  sportActionButton: { ...button(), minHeight: 30, borderRadius: 15, paddingHorizontal: 12 },
  sportActionButtonWrap: { flexDirection: 'row', alignItems: 'center' },
  sportActionButtonText: { ...words(bold, 11), letterSpacing: 1 },
  SportActionArrowImage: { width: 12, height: 12, marginLeft: 5, resizeMode: 'contain', tintColor: '#fff' },
  stravaFoodLogoWrapTall: { position: 'absolute', right: 16, bottom: 0.24 * S, height: 24 },

  donutDetailsTitleText: { ...words(bold, step(14, 16), '#1c3042'), textAlign: 'center' },
  donutDetailsSubtitleText: { ...words(regular, step(12, 14), '#1c3042'), textAlign: 'center' },
});
