import { getSizes } from '@/core/screen/ScreenSizes';
import { defineSheet } from '@/shared/styling';
import { DAY_TAB_BAR_ROOM } from './tabbar';

const { windowHeight } = getSizes();

/** What the content lies on fades from this colour, in which the header's edge is cut. */
export const skyColor = (light?: boolean): string => (light ? '#e4f0f8' : '#0a1928');

export const sheet = defineSheet(({ colors, light }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  // The header's edge ends between two pixels: this covers the seam.
  content: { flex: 1, marginTop: -1 },
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: windowHeight * 0.5, tintColor: skyColor(light) },
  /** The content fades out under the slanted header. */
  mist: { position: 'absolute', top: 0, left: 0, right: 0, height: 20, tintColor: skyColor(light) },
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -1,
    height: DAY_TAB_BAR_ROOM * 1.6,
    tintColor: colors.background,
  },
}));
