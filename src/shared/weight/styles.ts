/*
 * Styles of the weight chart. A point is a box without size at the reading's position, and its dot
 * and label are offset from there.
 */
import { StyleSheet } from 'react-native';
import { ifSmall, medium, regular, system, textStyle } from '@/shared/styling';

/**
 * The dot is shifted by half its size, -5 on both axes, so that its centre and not its corner
 * marks the reading.
 */
const DOT = 10;
/**
 * The fixed width allows centring by an offset of -36. The label starts 5 + 3 = 8 below the point,
 * which leaves 3 under the dot.
 */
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
  weight: textStyle(medium, 12, '#fff', 14),
  date: textStyle(regular, 10, 'rgba(205,225,255,0.7)', 12),
  advice: {
    position: 'absolute',
    left: '16%',
    right: 0,
    top: 24,
    padding: 14,
    borderRadius: 12,
    backgroundColor: 'rgba(8,14,22,0.95)',
  },
  adviceTitle: textStyle(medium, ifSmall(14, 16), '#ffbe31', ifSmall(18, 20)),
  adviceText: { marginTop: 4, ...textStyle(system, ifSmall(10, 11), '#f3dcae', ifSmall(13, 15)) },
});
