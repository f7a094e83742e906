/*
 * Holds the colours of cards as plain styles, which CardStyles merges with the time axes. Many are
 * reached by names put together at run time: the colour class "green" becomes "Green", and then
 * backgroundCardGreen or backgroundGradientGreen. A new class thus needs both entries under the
 * same ending. Names of tints matter too, since the lookup accepts only those that end in "Rings"
 * or begin with "watermark". Gradient variants go over backgroundGradientImage and keep its
 * opacity of 0.88 unless they set their own, as black does with 0.5.
 */
import { lazySheetPart, square } from '@/shared/styling';
import { CARD_SIZE } from './cardSize';

/** The colours of the radial gradient that is shown until the map over it has loaded. */
const backdrop = (backgroundColor: string, tintColor: string) => ({ backgroundColor, tintColor });
/**
 * Leaves the opacity out when none is given, instead of setting it to undefined, so that the
 * opacity of a style before it stays in force. The check is for undefined, so an opacity of 0
 * would be kept. For example, darkRings changes only the tint, while eveningRings also sets 0.12.
 */
const rings = (tintColor: string, opacity?: number) => (opacity === undefined ? { tintColor } : { tintColor, opacity });

/** The colour classes of cards: a plain background, a gradient tinted to go with it, and the tint of the watermark. */
export const backgrounds = lazySheetPart({
  container: { ...square(CARD_SIZE), overflow: 'hidden', backgroundColor: 'transparent' },
  backgroundCard: { backgroundColor: '#a5b6c2' },
  backgroundCardDark: { backgroundColor: '#1c3042' },
  backgroundCardGreen: { backgroundColor: '#0a924a' },
  backgroundCardYellow: { backgroundColor: '#d0c103' },
  backgroundCardOrange: { backgroundColor: '#da6328' },
  backgroundCardRed: { backgroundColor: '#ea3541' },
  backgroundCardBlack: { backgroundColor: '#101214' },
  backgroundCardBright: { backgroundColor: '#010c16' },
  backgroundCardWhite: { backgroundColor: '#d8e6eb' },
  backgroundCardLight: { backgroundColor: '#a5b6c2' },
  backgroundGradientImage: { ...square(CARD_SIZE), resizeMode: 'stretch', opacity: 0.88, tintColor: '#e3f6ff' },
  backgroundGradientDark: { tintColor: '#355773' },
  backgroundGradientGreen: { tintColor: '#0bd766' },
  backgroundGradientYellow: { tintColor: '#e4d813' },
  backgroundGradientOrange: { tintColor: '#ec8c00' },
  backgroundGradientRed: { tintColor: '#fd5875' },
  backgroundGradientBlack: { tintColor: '#32414e', opacity: 0.5 },
  backgroundGradientBright: { tintColor: '#5fccff' },
  backgroundGradientWhite: { tintColor: '#fff', opacity: 0.75, backgroundColor: '#e3eef2' },
  backgroundGradientLight: { tintColor: '#e3f6ff', backgroundColor: '#a5b6c2' },
  map1backdrop: backdrop('#46785e', '#e3ede7'),
  map2backdrop: backdrop('#0e171f', '#4c859e'),
  map3backdrop: backdrop('#0b1e25', '#9db7c0'),

  watermarkDim: { opacity: 0.4 },
  watermarkSmaller: { tintColor: 'rgba(255,255,255,0.8)' },
  watermarkSmallerDark: { tintColor: '#86a3e6' },
  watermarkRingsAvatarBright: { tintColor: 'rgba(255,255,255,0.9)' },
  watermarkRingsAvatarWhite: { tintColor: '#fff' },
  darkRings: rings('#356692'),
  blackRings: rings('#2d5273'),
  emptyRings: rings('rgba(255,255,255,0.16)'),
  lightRings: rings('rgba(255,255,255,0.64)'),
  whiteRings: rings('rgba(255,255,255,0.99)', 0.3),
  superWhiteRings: rings('#fff', 0.4),
  blueRings: rings('rgba(120,160,200,0.7)'),
  morningRings: rings('rgba(120,160,200,0.12)', 0.6),
  eveningRings: rings('#547adb', 0.12),
  map1Rings: rings('rgba(220,245,245,0.8)'),
  map2Rings: rings('rgba(80,100,140,0.7)'),
  map3Rings: rings('rgba(210,245,245,1)'),
  statsRings: rings('rgba(120,200,220,0.32)'),
});
