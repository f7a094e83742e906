import { bold, entries, medium, step, textShadow, words } from '@/shared/styling';

/** How high a workout climbed, over the picture of a landmark that is lower. */
export const climbs = entries({
  elevationView: { flex: 1 },
  elevationImage: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', resizeMode: 'cover' },
  elevationDetails: { position: 'absolute', left: step(14, 20), right: step(14, 20), bottom: step(14, 20) },
  elevationGraphTitleView: { position: 'absolute', top: step(12, 18), left: step(14, 20) },
  elevationGraphTitle: { ...words(medium, step(10, 11)), letterSpacing: 1.4, ...textShadow(0.5) },
  elevationWebview: { height: 100 },
  climbNumbers: { marginBottom: 4 },
  elevationTitle: { ...words(medium, step(10, 11), 'rgba(255,255,255,0.85)'), letterSpacing: 1.4, ...textShadow(0.5) },
  elevationNumber: { ...words(bold, step(30, 38)), ...textShadow(0.5, 1, 6) },
  elevationDetailsText: { ...words(medium, step(12, 14)), ...textShadow(0.6) },
  climbComparisonText: { ...words(medium, step(13, 15)), ...textShadow(0.6) },
  elevationBottomText: { ...words(medium, step(10, 11), 'rgba(255,255,255,0.7)'), ...textShadow(0.5), marginTop: 4 },
});
