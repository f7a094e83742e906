/*
 * Styles workout figures and the panels, buttons and backdrops that carry them, mostly anchored to
 * the bottom so that they grow upwards with their content. Widths and backdrop heights are shares
 * of S: at 390 the map details are 234 wide, and each title there takes a fixed 109.2, which lines
 * the values up in a column. The dark gradient image repeats the 0.7 * S height of its container,
 * 273 at that size, so a change to one needs the other. The small action button has a radius of
 * 15, half its minimum height of 30, which gives it round ends.
 */
import {
  bold,
  buttonShape,
  ifSmall,
  medium,
  paleBlue,
  regular,
  sheetPart,
  textShadow,
  textStyle,
} from '@/shared/styling';
import { S } from './measures';

/**
 * Holds a panel 12 away from the left, right and bottom edges, with no top or height, so the
 * content sets how high it reaches. The button inside runBottomDetails depends on this inset: its
 * parent centres children instead of stretching them, so it needs a width of its own, S - 24, or
 * 366 on a card of 390. Change the 12 at the sides and that 24 must follow.
 */
const bottomBar = { position: 'absolute', left: 12, right: 12, bottom: 12 } as const;

/** Figures of a workout along the lower edge, over a map, a photo or a chart. */
export const sport = sheetPart({
  textStats: { flexDirection: 'row', justifyContent: 'space-between' },
  bottomTextStats: { position: 'absolute', left: 20, right: 20, bottom: 20 },
  textStat: { marginRight: 16 },
  statTitle: { ...textStyle(medium, ifSmall(9, 10), 'rgba(255,255,255,0.7)'), letterSpacing: 1.4 },
  statValue: { ...textStyle(bold, ifSmall(18, 22)), ...textShadow(0.35, 2, 5) },

  bottomHeartSportButton: { ...bottomBar, borderRadius: 12 },
  bottomHeartSportButtonWrap: { flexDirection: 'row', justifyContent: 'space-between', padding: ifSmall(8, 12) },
  runBottomDetails: { ...bottomBar, alignItems: 'center' },
  runBottomDetailsButton: { width: S - 24, borderRadius: 12, backgroundColor: 'rgba(4,17,28,0.55)' },
  runBottomDetailsWrap: { padding: 12 },
  runBottomDetailsButtonWrap: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  runBottomTitleText: { ...textStyle(bold, ifSmall(16, 20)), ...textShadow(0.35) },
  runBottomSubitleText: { ...textStyle(medium, ifSmall(11, 13), paleBlue(0.85)), ...textShadow(0.35) },

  mapDetails: { position: 'absolute', left: 12, bottom: 12, width: 0.6 * S },
  mapDetailsCycleButton: { borderRadius: 12, backgroundColor: 'rgba(4,17,28,0.55)' },
  mapDetailsCycleButtonWrap: { paddingHorizontal: 12, paddingVertical: 8 },
  mapDetailsStat: { flexDirection: 'row', alignItems: 'center' },
  mapDetailStatTitle: {
    ...textStyle(medium, ifSmall(7.5, 8.5), paleBlue(0.7), 12),
    width: 0.28 * S,
    letterSpacing: 0.8,
  },
  mapDetailStatText: textStyle(bold, ifSmall(12, 14)),

  timesinceSportDetails: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  timesinceRunDetailsBackground: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 0.7 * S },
  timesinceRunDetailsBackgroundGradient: { width: S, height: 0.7 * S, resizeMode: 'stretch', tintColor: '#04111c' },
  timesinceRunTitleView: { paddingHorizontal: 20 },
  timesinceRunTitle: { ...textStyle(bold, ifSmall(18, 22)), ...textShadow(0.35, 2, 5) },
  timesinceRunTitleCounter: { color: '#72f1f1' },
  timesinceRunButton: { padding: ifSmall(14, 20) },
  timesinceRunStats: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  timesinceRunStatsWrap: { flex: 1 },
  timesinceRunStatsText: textStyle(medium, ifSmall(12, 14), paleBlue(0.85)),
  timesinceHeartHeader: { position: 'absolute', top: 0, left: 0, right: 0, height: 0.42 * S },
  sportActionButton: { ...buttonShape(), minHeight: 30, borderRadius: 15, paddingHorizontal: 12 },
  sportActionButtonWrap: { flexDirection: 'row', alignItems: 'center' },
  sportActionButtonText: { ...textStyle(bold, 11), letterSpacing: 1 },
  SportActionArrowImage: { width: 12, height: 12, marginLeft: 5, resizeMode: 'contain', tintColor: '#fff' },
  stravaFoodLogoWrapTall: { position: 'absolute', right: 16, bottom: 0.24 * S, height: 24 },

  donutDetailsTitleText: { ...textStyle(bold, ifSmall(14, 16), '#1c3042'), textAlign: 'center' },
  donutDetailsSubtitleText: { ...textStyle(regular, ifSmall(12, 14), '#1c3042'), textAlign: 'center' },
});
