import { fill, sheetPart, square } from '@/shared/styling';
import { S } from './measures';

/** The colour classes of cards: a plain ground, and a gradient picture tinted to go with it. */
export const grounds = sheetPart({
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

  backgroundGradient: fill,
  backgroundGradientImage: { ...square(S), resizeMode: 'stretch', opacity: 0.88, tintColor: '#e3f6ff' },
  backgroundGradientDark: { tintColor: '#355773' },
  backgroundGradientGreen: { tintColor: '#0bd766' },
  backgroundGradientYellow: { tintColor: '#e4d813' },
  backgroundGradientOrange: { tintColor: '#ec8c00' },
  backgroundGradientRed: { tintColor: '#fd5875' },
  backgroundGradientBlack: { tintColor: '#32414e', opacity: 0.5 },
  backgroundGradientBright: { tintColor: '#5fccff' },
  backgroundGradientWhite: { tintColor: '#fff', opacity: 0.75, backgroundColor: '#e3eef2' },
  backgroundGradientLight: { tintColor: '#e3f6ff', backgroundColor: '#a5b6c2' },
});
