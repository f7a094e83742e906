/*
 * Lays out a card that stacks rows over one time axis, with a column of row names on the left. The
 * names and the rows both run from 0.24 * S down to 32 above the bottom, so they stay level only
 * while those two values match in both. On a card of side 390 that is from 93.6 to 358, and the
 * ticks start at 362. S is worked out once, when the measures module loads, so none of this
 * follows a later change of window size.
 */
import { bold, fill, iconStyle, ifSmall, medium, paleBlue, sheetPart, textStyle } from '@/shared/styling';
import { band, S } from './measures';

/** Rows of the day's mind, heart and steps share one axis, beside a column of their names. */
const LEFT = 84;
/**
 * Neither marker style sets left, so the horizontal place has to be supplied along with it. The
 * width of 32 and the marginLeft of -16 added below belong together: half the width is pulled
 * back, which centres the marker on that place.
 */
const marker = { position: 'absolute', alignItems: 'center' } as const;
/**
 * Out of the flow, so the labels lie over the graph in the top right corner and take no height
 * from it.
 */
const apps = { position: 'absolute', top: 4, right: 8, alignItems: 'flex-end' } as const;

/**
 * Entries that hold only a colour, a size or a top are laid over a full entry and do nothing
 * useful alone: helixSleepItemLower moves a sleep item from 38% to 66% and keeps the rest. The
 * centre line at 32 is half of the graph's height of 64, so change the two together.
 */
export const helix = sheetPart({
  helixTitle: { position: 'absolute', top: ifSmall(12, 18), left: ifSmall(14, 20), right: 64 },
  helixTitleText: { ...textStyle(bold, ifSmall(16, 19)), letterSpacing: 0.6 },
  helixTitleSubtitleText: textStyle(medium, ifSmall(11, 12.5), paleBlue(0.7), 16),
  helixLeftLabels: { ...band(0.24 * S), bottom: 32, width: LEFT - 8, justifyContent: 'space-around' },
  helixLeftLabel: { alignItems: 'center' },
  helixLeftIcon: { ...iconStyle(26, paleBlue(0.85)), marginBottom: 3 },
  helixLeftTitleText: {
    ...textStyle(medium, ifSmall(8, 9), paleBlue(0.75), 12),
    letterSpacing: 0.8,
    textAlign: 'center',
  },
  helixLeftTitleTextSteps: { fontSize: ifSmall(9, 10) },
  helixLeftTitleComputerText: { ...textStyle(medium, ifSmall(8, 9), '#61ca66', 12), textAlign: 'center' },
  helixTimeTicks: { top: S - 28, left: LEFT, right: 40 },
  helixTimeTickText: { fontSize: 10 },

  helixWebviews: { ...band(0.24 * S), bottom: 32, left: LEFT, right: 40 },
  helixWebviewContainer: { flex: 1 },
  helixBrainContainer: { flex: 1 },
  helixBrainWebviewContainer: fill,
  helixBrainLabels: apps,
  helixAppActivity: textStyle(medium, 9, '#4bbe58', 12),
  helixAppActivityUnproductive: { color: '#db5940' },
  helixLoadingFiller: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  helixLoadingText: textStyle(medium, 12, paleBlue(0.4)),

  helixMaxHR: { ...marker, marginLeft: -16, width: 32 },
  helixMaxHRLabel: { ...textStyle(medium, 7, paleBlue(0.6), 9), letterSpacing: 1 },
  helixMaxHRText: textStyle(bold, 12, '#fff', 14),
  helixMaxHRTextOrange: { color: '#f9a014' },
  helixMaxHRTextRed: { color: '#f94735' },
  helixMinHR: { ...marker, bottom: 2, marginLeft: -16, width: 32 },
  helixMinHRText: textStyle(bold, 11, '#3d916e', 13),

  helixStepsGraph: { height: 64 },
  helixStepsCenterLine: { ...band(32, 1), backgroundColor: paleBlue(0.12) },
  helixStepChunkBar: { position: 'absolute', borderRadius: 2, backgroundColor: '#87c8d7' },
  lowHelixStepBar: { backgroundColor: '#46969b' },
  highHelixStepBar: { backgroundColor: '#bceaff' },
  helixSleepItem: {
    position: 'absolute',
    top: '38%',
    height: 22,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(9,160,255,0.24)',
  },
  helixSleepItemLower: { top: '66%' },
  helixSleepLabel: { ...textStyle(bold, 8, '#6fc8ff', 10), letterSpacing: 1 },
});
