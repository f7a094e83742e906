import { fill, ifSmall, inkBlue, paleBlue, sheetPart } from '@/shared/styling';
import { band, S, W } from './measures';

/** The page is laid out larger than the card and shown at its size, which makes its lines and labels finer. */
const oversize = -0.1675 * S;

/** Where on a card its charts and maps stand. */
export const webviews = sheetPart({
  // Fully opaque, a page on an Android phone can cover what lies over it.
  webview: { backgroundColor: 'transparent', opacity: 0.99 },
  webviewStacked: { ...fill, backgroundColor: 'transparent' },

  centeredWebviewContainer: band(0.09 * S, 0.75 * S),
  centeredShortWebviewContainer: band(0.16 * S, 0.6 * S),
  centeredHeartrateWebviewContainer: { ...band(0.3 * S - 10, 0.6 * S), left: 34, right: 8 },
  weightWebviewContainer: band(0.07 * S, 0.95 * S),
  weightWebviewContainerShorter: band(0.14 * S, 0.95 * S),
  heartsportWebviewContainer: { ...band(0.28 * S, 0.58 * S), left: 4, right: 8 },
  glucoseWeekWebviewContainer: { ...band(0.24 * S), bottom: 0 },
  ketoneWeekWebviewContainer: { ...band(0.25 * S), bottom: 0.24 * S },
  glucoseWeekHeartWebviewContainer: { position: 'absolute', left: 0, right: 0, height: 0.2 * S, bottom: 0.035 * S },
  computerPhotoWebview: { position: 'absolute', left: 0, right: 0, bottom: 0.05 * S + 56, height: 0.22 * S },
  topWebviewContainer: band(0.16 * S, 0.4 * S),
  topWebviewContainerComputer2: {},
  stackedWebviewContainer: { ...band(0.14 * S), bottom: 36 },
  heartweekWebviewContainer: { ...band(ifSmall(0.2, 0.19) * S), bottom: 32, left: ifSmall(58, 64) },
  mindmapWebviewContainer: { ...band(ifSmall(0.2, 0.19) * S), bottom: ifSmall(0.08, 0.09) * S, left: ifSmall(46, 52) },
  // On a window wider than a card these two follow the window.
  bottomMindfulnessWebviewContainer: band(0.55 * W, 0.4 * W),
  bottomMindfulnessHeartTicks: band(0.55 * W, 0.4 * W),

  doublescreenWebviewContainer: {
    position: 'absolute',
    top: oversize,
    right: oversize,
    bottom: oversize,
    left: oversize,
    transform: [{ scale: 0.75 }],
  },
  shiftedRightWebviewContainer: { left: -0.2675 * S, right: -0.4675 * S },
  oversizeMap: {
    position: 'absolute',
    top: -0.5 * S,
    left: -0.5 * S,
    width: 2 * S,
    height: 2 * S,
    transform: [{ scale: 0.5 }],
  },

  heartWebviewBaseline: { borderBottomWidth: 1, borderBottomColor: paleBlue(0.08) },
  middleLine: { ...band(0.4125 * S, 1), backgroundColor: paleBlue(0.2) },
  darkLine: { backgroundColor: inkBlue(0.3) },
});
