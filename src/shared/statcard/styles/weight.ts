import { bold, entries, glyph, medium, pale, regular, step, textShadow, type, words } from '@/shared/styling';
import { band, S } from './measures';

/** The newest weight and body fat in large figures. */
export const weight = entries({
  weightLatestContainer: { ...band(0.12 * S), bottom: 0.14 * S, justifyContent: 'space-evenly' },
  weightLatest: { alignItems: 'center', paddingTop: step(4, 8) },
  weightLatestTitle: { flexDirection: 'row', alignItems: 'center' },
  weightLatestIcon: { ...glyph(28), marginRight: 8 },
  weightLatestTitleText: { ...words(medium, step(14, 16)), letterSpacing: 2 },
  weightLatestTitleTextSmaller: { fontSize: step(12, 14), opacity: 0.85 },
  weightValue: { flexDirection: 'row', alignItems: 'baseline' },
  weightBigNumber: { fontFamily: bold, ...step(type(56, 56), type(64, 64)), color: '#fff', ...textShadow(0.3, 3, 10) },
  bodyfatBigNumber: { ...words(bold, step(40, 46)), ...textShadow(0.3, 3, 8) },
  weightBigText: { ...words(bold, step(26, 30)), ...textShadow(0.3, 3, 8) },
  weightPoundsLabel: { fontFamily: regular, ...step(type(18, 22), type(24, 28)), color: 'rgba(255,255,255,0.75)' },
  bottomWeightDetails: {
    ...words(medium, step(10, 11), 'rgba(255,255,255,0.7)'),
    position: 'absolute',
    bottom: step(12, 18),
    left: 16,
    right: 16,
    textAlign: 'center',
    letterSpacing: 1,
  },

  helixWeightWebviews: { ...band(0.6 * S), bottom: 28, flexDirection: 'row' },
  helixWeightWebview: { flex: 1 },
  helixWeightWebview2: { flex: 1, borderLeftWidth: 1, borderLeftColor: pale(0.1) },
  topWeightTicks: { bottom: undefined, top: 0.57 * S },
});
