import { getSizes } from '@/core/screen/ScreenSizes';
import { defineSheet } from '@/shared/styling';
import { DAY_TAB_BAR_ROOM } from './tabbar';

const { windowHeight } = getSizes();

/** The colour at the top of the content's background, and of the slanted edge under the header. */
export const skyColor = (light?: boolean): string => (light ? '#e4f0f8' : '#0a1928');

export const dayScreenSheet = defineSheet(({ colors, light }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  // The header's edge ends between two pixels. The overlap hides the gap.
  content: { flex: 1, marginTop: -1 },
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: windowHeight * 0.5, tintColor: skyColor(light) },
  /** Fades out the content under the slanted header. */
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
