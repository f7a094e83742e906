import { StyleSheet } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { fonts } from '@/shared/theme';

const { smallPhone } = getSizes();
const DOT = 10;
const LABEL = 72;

export const styles = StyleSheet.create({
  band: { height: 144 },
  plot: { position: 'absolute', left: 8, right: 32, top: 0, bottom: 12 },
  // Bright at its foot, and to be seen up to its top.
  now: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: 'rgba(0,174,239,0.35)' },
  point: { position: 'absolute', width: 0, height: 0 },
  dot: {
    position: 'absolute',
    left: -DOT / 2,
    top: -DOT / 2,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: '#3169f9',
  },
  dotForecast: { backgroundColor: '#ffbe31' },
  label: { position: 'absolute', left: -LABEL / 2, top: DOT / 2 + 3, width: LABEL, alignItems: 'center' },
  weight: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 14, color: '#fff' },
  date: { fontFamily: fonts.regular, fontSize: 10, lineHeight: 12, color: 'rgba(205,225,255,0.7)' },
  advice: {
    position: 'absolute',
    left: '16%',
    right: 0,
    top: 24,
    padding: 14,
    borderRadius: 12,
    backgroundColor: 'rgba(8,14,22,0.86)',
  },
  adviceTitle: {
    fontFamily: fonts.medium,
    fontSize: smallPhone ? 14 : 16,
    lineHeight: smallPhone ? 18 : 20,
    color: '#ffbe31',
  },
  adviceText: {
    marginTop: 4,
    fontFamily: fonts.system,
    fontSize: smallPhone ? 10 : 11,
    lineHeight: smallPhone ? 13 : 15,
    color: '#f3dcae',
  },
});
