/*
 * Holds the styles of the row of tiles for adding food: a blue box with a heading of fixed width,
 * beside which the tiles share the remaining space equally. Several sizes have two values, between
 * which ifSmall chooses.
 */
import { StyleSheet } from 'react-native';
import { bold, iconStyle, ifSmall, medium, square, system, textStyle } from '@/shared/styling';

/**
 * The thumb clips its content, because the picture fills it completely and would otherwise cover
 * the rounded corners.
 */
export const methodStyles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    marginHorizontal: 8,
    marginVertical: 8,
    padding: ifSmall(10, 14),
    gap: 8,
    borderRadius: 16,
    backgroundColor: '#1249c4',
  },
  heading: { width: ifSmall(66, 82), justifyContent: 'center' },
  title: textStyle(bold, ifSmall(12, 15)),
  subtitle: textStyle(medium, ifSmall(11, 13), 'rgba(255,255,255,0.8)'),
  arrow: { ...iconStyle(18), marginTop: 6, marginLeft: -4 },
  method: { flex: 1, alignItems: 'center' },
  pressed: { opacity: 0.7 },
  thumb: {
    ...square(ifSmall(46, 54)),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  picture: { width: '100%', height: '100%' },
  number: textStyle(bold, 26),
  methodTitle: { ...textStyle(bold, 14), marginTop: 6 },
  methodSubtitle: {
    ...textStyle(system, 10, 'rgba(255,255,255,0.8)', 13),
    textAlign: 'center',
  },
});
