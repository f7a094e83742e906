import { bold, ifSmall, medium, sheetPart, textShadow, textStyle } from '@/shared/styling';

/** How high a workout climbed, over the picture of a landmark that is lower. */
export const climbs = sheetPart({
  elevationView: { flex: 1 },
  elevationImage: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', resizeMode: 'cover' },
  elevationDetails: { position: 'absolute', left: ifSmall(14, 20), right: ifSmall(14, 20), bottom: ifSmall(14, 20) },
  elevationGraphTitleView: { position: 'absolute', top: ifSmall(12, 18), left: ifSmall(14, 20) },
  elevationGraphTitle: { ...textStyle(medium, ifSmall(10, 11)), letterSpacing: 1.4, ...textShadow(0.5) },
  elevationWebview: { height: 100 },
  climbNumbers: { marginBottom: 4 },
  elevationTitle: {
    ...textStyle(medium, ifSmall(10, 11), 'rgba(255,255,255,0.85)'),
    letterSpacing: 1.4,
    ...textShadow(0.5),
  },
  elevationNumber: { ...textStyle(bold, ifSmall(30, 38)), ...textShadow(0.5, 1, 6) },
  elevationDetailsText: { ...textStyle(medium, ifSmall(12, 14)), ...textShadow(0.6) },
  climbComparisonText: { ...textStyle(medium, ifSmall(13, 15)), ...textShadow(0.6) },
  elevationBottomText: {
    ...textStyle(medium, ifSmall(10, 11), 'rgba(255,255,255,0.7)'),
    ...textShadow(0.5),
    marginTop: 4,
  },
});
