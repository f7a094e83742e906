/*
 * Sets out the sleep cards in layers placed by shares of S: on a side of 390 the stats start at
 * 148.2 and the actions at 218.4, while the score row is held 23.4 above the bottom. The title's
 * icon is out of the flow, so the title's left padding, 8 or 10 more than the icon's size, keeps
 * the text clear of it. In the month view the nights share the height left between 0.34 * S and 34
 * above the bottom, about 7.2 each for 31 nights, and never exceed 12.
 */
import {
  bold,
  buttonShape,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  regular,
  sheetPart,
  square,
  system,
  textShadow,
  textSize,
  textStyle,
} from '@/shared/styling';
import { band, bigPhone, S } from './measures';

/**
 * Stretches a caption over the full width of its parent; without left and right an absolute text
 * shrinks to its words and textAlign has nothing to centre in. The top and bottom entries add only
 * the height, 17% from either edge, or about 16.6 in a box of 97.5, which is 0.25 * S at 390. The
 * hexagon image has that same size as the score's container and is itself absolute, so it lies
 * under the number without pushing it; resize both together.
 */
const hexTitle = { position: 'absolute', left: 0, right: 0, textAlign: 'center' } as const;

/** Last night's card, what can be done with a night that was guessed, and the nights of a month. */
export const sleep = sheetPart({
  sleepTitle: {
    position: 'absolute',
    top: ifSmall(14, 20),
    left: ifSmall(14, 20),
    right: 60,
    paddingLeft: ifSmall(42, 48),
  },
  sleepTitleText: { ...textStyle(bold, ifSmall(22, 26)), ...textShadow(0.35, 2, 6) },
  sleepTitleIcon: { ...iconStyle(ifSmall(34, 38)), position: 'absolute', left: 0, top: 0 },
  sleepSubtitle: {
    ...textStyle(medium, ifSmall(10, 12), 'rgba(255,255,255,0.8)', 16),
    letterSpacing: ifSmall(0.8, 1.2),
  },
  sleepStats: { ...band(0.38 * S), paddingHorizontal: ifSmall(14, 20), flexDirection: 'row' },
  sleepStat: { marginRight: ifSmall(22, 32) },
  sleepStatTitle: { ...textStyle(medium, ifSmall(10, 11), 'rgba(255,255,255,0.7)'), letterSpacing: 1.4 },
  sleepStatValue: {
    fontFamily: bold,
    ...ifSmall(textSize(20, 24), textSize(24, 28)),
    color: '#fff',
    ...textShadow(0.3, 2, 5),
  },
  sleepStatDetailsWrap: { marginTop: ifSmall(2, 4) },
  sleepStatDetailsText: { ...textStyle(system, ifSmall(10, 11), 'rgba(255,255,255,0.7)'), fontWeight: '500' },

  bottomSleepScoreContainer: {
    position: 'absolute',
    bottom: 0.06 * S,
    left: ifSmall(12, 16),
    right: 20,
    flexDirection: 'row',
    alignItems: 'center',
  },
  sleepScoreTotalContainer: { ...square(0.25 * S), alignItems: 'center', justifyContent: 'center' },
  sleepScoreTotalNumber: { ...textStyle(bold, 0.1 * S), paddingHorizontal: 10, ...textShadow(0.3, 2, 6) },
  sleepScoreBubbleHex: {
    ...square(0.25 * S),
    position: 'absolute',
    top: 0,
    left: 0,
    resizeMode: 'contain',
    tintColor: '#3cd185',
  },
  sleepScoreHexTitle: {
    ...textStyle(medium, ifSmall(7, 8), 'rgba(255,255,255,0.85)', 10),
    ...hexTitle,
    letterSpacing: 1.2,
  },
  sleepScoreHexTitleTop: { top: '17%' },
  sleepScoreHexTitleBottom: { bottom: '17%' },
  sleepScoreContent: { flex: 1, paddingLeft: 12 },
  sleepScoreSentenceText: { ...textStyle(medium, ifSmall(12, 15), '#fff', ifSmall(16, 20)), ...textShadow(0.35) },

  sleepActions: { ...band(0.56 * S), left: bigPhone ? 32 : 16, right: bigPhone ? 32 : 16 },
  sleepActionsDescriptionText: { ...textStyle(bold, ifSmall(13, 15)), textAlign: 'center', ...textShadow(0.35) },
  sleepActionsBottomText: {
    ...textStyle(system, ifSmall(9, 11), 'rgba(255,255,255,0.8)', ifSmall(12, 15)),
    fontWeight: '500',
    textAlign: 'center',
  },
  sleepActionsWrap: { flexDirection: 'row', justifyContent: 'center', marginVertical: 10 },
  sleepActionsButton: { ...buttonShape('#0b6be3'), flex: 1, marginHorizontal: 5 },
  sleepActionsButtonGreen: { flex: 1.2, backgroundColor: '#42b330' },
  sleepActionsButtonText: textStyle(bold, 14),

  sleepAverages: { ...band(0.2 * S), paddingHorizontal: 20, flexDirection: 'row' },
  sleepAverageStat: { flex: 1 },
  sleepAverageTitle: { ...textStyle(medium, ifSmall(10, 12), '#09a0ff'), letterSpacing: 1.2 },
  meditationAverageTitle: { color: '#bd48ff' },
  sleepAverageValue: { ...textStyle(regular, ifSmall(21, 24)), ...textShadow(0.25, 2, 5) },

  // One row a night, from noon to noon.
  sleepBars: { ...band(0.34 * S), bottom: 34 },
  sleepBarMonthWrap: { flex: 1, maxHeight: 12, justifyContent: 'center' },
  sleepBar: { height: 1, backgroundColor: paleBlue(0.12) },
  sleepBarFill: { position: 'absolute', top: -2.5, height: 6, borderRadius: 3, backgroundColor: paleBlue(0.6) },
  sleepBarFillBlue: { backgroundColor: '#09a0ff' },
  sleepBarDayLabel: { ...textStyle(medium, ifSmall(6, 7), paleBlue(0.4), 8), letterSpacing: 0.8, marginLeft: 6 },
});
