import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, daylight } from '@/shared/theme';
import { DAY_TAB_BAR_ROOM } from './tabbar';

const { windowHeight } = getSizes();

/** What the content lies on fades from this colour, in which the header's edge is cut. */
export const skyColor = (light?: boolean): string => (light ? '#e4f0f8' : '#0a1928');

export const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  screenLight: { backgroundColor: daylight.ground },
  // The header's edge ends between two pixels: this covers the seam.
  content: { flex: 1, marginTop: -1 },
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: windowHeight * 0.5 },
  /** In which the content vanishes under the slanted header. */
  mist: { position: 'absolute', top: 0, left: 0, right: 0, height: 20 },
  loading: { flex: 1 },
  edge: { position: 'absolute', left: 0, right: 0, bottom: -1, height: DAY_TAB_BAR_ROOM * 1.6 },
});
