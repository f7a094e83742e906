import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { colors, daylight } from '@/shared/theme';
import { DAY_TAB_BAR_HEIGHT } from './tabbar';

const { windowHeight } = getSizes();

export const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  screenLight: { backgroundColor: daylight.ground },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: windowHeight * 0.6 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1 },
  edge: { position: 'absolute', left: 0, right: 0, bottom: 0, height: DAY_TAB_BAR_HEIGHT * 1.6 },
});
