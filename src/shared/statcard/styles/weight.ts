import {
  bold,
  iconStyle,
  ifSmall,
  medium,
  paleBlue,
  regular,
  sheetPart,
  textShadow,
  textSize,
  textStyle,
} from '@/shared/styling';
import { band, S } from './measures';

/** The newest weight and body fat in large figures. */
export const weight = sheetPart({
  weightLatestContainer: { ...band(0.12 * S), bottom: 0.14 * S, justifyContent: 'space-evenly' },
  weightLatest: { alignItems: 'center', paddingTop: ifSmall(4, 8) },
  weightLatestTitle: { flexDirection: 'row', alignItems: 'center' },
  weightLatestIcon: { ...iconStyle(28), marginRight: 8 },
  weightLatestTitleText: { ...textStyle(medium, ifSmall(14, 16)), letterSpacing: 2 },
  weightLatestTitleTextSmaller: { fontSize: ifSmall(12, 14), opacity: 0.85 },
  weightValue: { flexDirection: 'row', alignItems: 'baseline' },
  weightBigNumber: {
    fontFamily: bold,
    ...ifSmall(textSize(56, 56), textSize(64, 64)),
    color: '#fff',
    ...textShadow(0.3, 3, 10),
  },
  bodyfatBigNumber: { ...textStyle(bold, ifSmall(40, 46)), ...textShadow(0.3, 3, 8) },
  weightBigText: { ...textStyle(bold, ifSmall(26, 30)), ...textShadow(0.3, 3, 8) },
  weightPoundsLabel: {
    fontFamily: regular,
    ...ifSmall(textSize(18, 22), textSize(24, 28)),
    color: 'rgba(255,255,255,0.75)',
  },
  bottomWeightDetails: {
    ...textStyle(medium, ifSmall(10, 11), 'rgba(255,255,255,0.7)'),
    position: 'absolute',
    bottom: ifSmall(12, 18),
    left: 16,
    right: 16,
    textAlign: 'center',
    letterSpacing: 1,
  },

  helixWeightWebviews: { ...band(0.6 * S), bottom: 28, flexDirection: 'row' },
  helixWeightWebview: { flex: 1 },
  helixWeightWebview2: { flex: 1, borderLeftWidth: 1, borderLeftColor: paleBlue(0.1) },
  topWeightTicks: { bottom: undefined, top: 0.57 * S },
});
