/*
 * Styles step counts as bars along a horizontal axis, for one day at a large size and for a week
 * in thin rows with workouts boxed among them. Each axis line sits at the middle of its graph, at
 * 50 of 100 for the day and at 7.5 of 16 for a week's row, where its own height of 1 puts its
 * centre on 8. Changing a graph's height means moving its line.
 */
import { bold, ifSmall, medium, sheetPart, textShadow, textSize } from '@/shared/styling';
import { S } from './measures';

/**
 * Gives no offset or size, so those must be supplied for each bar. Entries that do not spread it,
 * such as the low and high ones, only recolour a base entry.
 */
const chunk = { position: 'absolute', borderRadius: 2 } as const;
/**
 * Sets colours only. The border width is in stepWeekAnnotation alone, so the bright and bike
 * variants need it beneath them to show an outline.
 */
const annotation = (borderColor: string, backgroundColor: string) => ({ borderColor, backgroundColor });
/** The distance from one day of a week to the next. */
const ROW = 0.085 * S;

/**
 * An annotation's button is 2 lower than ROW, 31.15 against 33.15 on a side of 390, so buttons one
 * day apart leave a gap. In bottomStepsTicks, top: undefined is there to displace a top from a
 * style applied earlier, leaving bottom to place the ticks.
 */
export const steps = sheetPart({
  stepsInfo: { position: 'absolute', top: 0.3 * S, left: 0, right: 0, alignItems: 'center' },
  stepsInfoIcon: { width: ifSmall(48, 64), height: ifSmall(48, 64), tintColor: '#fff', resizeMode: 'contain' },
  stepsInfoNumber: {
    fontFamily: bold,
    ...ifSmall(textSize(42, 48), textSize(56, 64)),
    color: '#fff',
    ...textShadow(0.3, 3, 10),
  },
  stepsInfoLabel: { fontFamily: medium, fontSize: 13, letterSpacing: 2, color: '#fff', opacity: 0.75 },

  /** A day of steps: bars on an axis from midnight to midnight. */
  dayStepsGraph: { position: 'absolute', left: 0, right: 0, bottom: 0.2 * S, height: 100 },
  dayStepsGraphCenterLine: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 50,
    height: 1,
    backgroundColor: 'rgba(255,255,255,0.14)',
  },
  stepChunkBar: { ...chunk, backgroundColor: 'rgba(255,255,255,0.4)' },
  stepChunkBarLow: { backgroundColor: '#619ed6', opacity: 0.75 },
  stepChunkBarBright: { ...chunk, backgroundColor: '#bceaff', opacity: 0.88 },
  stepChunkBarHigh: { backgroundColor: '#caecfb', opacity: 0.92 },
  stepChunkCircle: { ...chunk, backgroundColor: '#ded215' },
  stepChunkCircleHigh: { backgroundColor: '#74dc20' },
  stepChunkCircleMax: { backgroundColor: '#aaff38' },
  stepChunkCircleSmall: { backgroundColor: '#dd8c00', opacity: 0.2 },
  stepChunkCircleTiny: { backgroundColor: '#c23413', opacity: 0.05 },

  /** A week of such days, one under the other, and the workouts among them. */
  stepWeekChunksContainer: { position: 'absolute', top: ifSmall(0.24, 0.25) * S, left: 45, right: 16 },
  weekChunkRow: { height: 16 },
  weekChunkRowCenterLine: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 7.5,
    height: 1,
    backgroundColor: 'rgba(205,225,255,0.14)',
  },
  stepWeekAnnotationButton: { position: 'absolute', top: -3, height: ROW - 2, borderRadius: 5 },
  stepWeekAnnotation: {
    height: 22,
    borderRadius: 5,
    borderWidth: 1,
    ...annotation('#0cc867', 'rgba(12,200,103,0.16)'),
  },
  stepWeekAnnotationBright: annotation('#72f1f1', 'rgba(114,241,241,0.16)'),
  stepWeekAnnotationBike: annotation('#ff7200', 'rgba(255,114,0,0.16)'),
  stepWeekAnnotationText: {
    fontFamily: medium,
    ...ifSmall(textSize(7, 8), textSize(8, 9)),
    // Wider than a short workout, and still centred on it.
    width: 64,
    alignSelf: 'center',
    textAlign: 'center',
    color: '#08b15a',
  },
  stepWeekAnnotationBrightText: { color: '#6a9ac6', fontSize: ifSmall(7, 8) },
  stepWeekAnnotationBikeText: { color: '#ea6d08' },
  stepWeekAnnotationTextSmall: { fontSize: ifSmall(5.5, 6.5) },

  bottomStepDetails: { position: 'absolute', bottom: ifSmall(14, 20), left: 20, right: 20, alignItems: 'center' },
  bottomStepDetailsText: {
    fontFamily: medium,
    ...ifSmall(textSize(12, 16), textSize(14, 18)),
    color: '#fff',
    opacity: 0.8,
  },
  bottomStepsTicks: { bottom: 0.14 * S, top: undefined },
});
