/*
 * Places a centred block of icon and texts near the top of the card and a thin strip of small
 * labels along its bottom edge. The block's top is a share of S, 46.8 or 54.6 on a side of 390,
 * and band gets no height, so the content decides how tall it grows.
 */
import { bold, iconStyle, ifSmall, medium, sheetPart, textShadow, textStyle } from '@/shared/styling';
import { band, S } from './measures';

/**
 * Shared by the left and right labels, which mirror each other at 36% from their own side. In a
 * parent 390 wide the outer edges fall at 140.4 and 249.6, leaving 109.2 for both texts before
 * they meet.
 */
const heartLabel = { position: 'absolute', bottom: 6, alignItems: 'center' } as const;

/** The day's meditation, with the heart beneath it. */
export const mindfulness = sheetPart({
  mindfulnessInfo: { ...band(ifSmall(0.12, 0.14) * S), alignItems: 'center', paddingHorizontal: 20 },
  mindfulnessInfoIcon: { marginBottom: 6 },
  mindfulnessInfoIconImage: iconStyle(ifSmall(40, 48)),
  mindfulnessDurationText: { ...textStyle(bold, ifSmall(22, 26)), textAlign: 'center', ...textShadow(0.4, 2, 8) },
  mindfulnessSourceText: { ...textStyle(medium, 13, 'rgba(255,255,255,0.85)'), ...textShadow(0.4) },
  mindfulnessTimestampText: { ...textStyle(medium, 13, 'rgba(255,255,255,0.85)'), ...textShadow(0.4) },
  mindfulnessHeartBottomLabels: { position: 'absolute', left: 0, right: 0, bottom: 6, height: 28 },
  mindfulnessHeartBottomLabelLeft: { ...heartLabel, left: '36%' },
  mindfulnessHeartBottomLabelRight: { ...heartLabel, right: '36%' },
  mindfulnessHeartBottomLabelArrow: iconStyle(8, 'rgba(255,255,255,0.7)'),
  mindfulnessHeartBottomLabelText: { ...textStyle(medium, 10), ...textShadow(0.4) },
});
