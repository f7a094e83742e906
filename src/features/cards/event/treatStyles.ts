/*
 * Holds the positions, sizes and colours for pictures of donuts, cookies and pizza and for the
 * text about them. Many entries are partial: the Wide, Tall and Lower ones set only what differs
 * and rely on a base style for the rest.
 */
import { bold, lazySheet, square, textStyle } from '@/shared/styling';
import { pt, S } from '../parts/measures';

const LEFT = 0.06 * S;
/**
 * Both the height of a wide cookie picture and part of the offset of the text below it, so
 * changing it keeps them together.
 */
const WIDE = 0.38 * S;
/**
 * Only foodImagePointer includes these values. The other pointer styles lack a position and a tint
 * of their own.
 */
const pointer = { position: 'absolute', resizeMode: 'contain', tintColor: '#14202b', opacity: 0.12 } as const;

/** The text is beside a square picture, under a wide one, and higher up beside a tall one. */
const beside = { position: 'absolute', left: 0.64 * S, right: 8, top: 0.42 * S } as const;
/**
 * cookieImage starts at pt(84), so pt(86) + WIDE is just below a picture that is WIDE tall. No
 * position is set here; `beside` has it.
 */
const under = { left: LEFT, top: pt(86) + WIDE } as const;
const high = { left: 0.61 * S, top: 0.3 * S } as const;

export const treatStyles = lazySheet({
  donutImage: { ...square(pt(220)), position: 'absolute', left: LEFT, top: pt(88), resizeMode: 'contain' },
  donutBigImage: { width: 0.48 * S, height: 0.72 * S },
  cookieImage: { top: pt(84) },
  cookieImageTall: { width: 0.5 * S, height: 0.72 * S },
  cookieImageWide: { width: 0.88 * S, height: WIDE },
  pizzaImage: { top: pt(84) },
  pizzaImageWide: { width: 0.56 * S, height: 0.56 * S },
  foodImagePointer: { ...pointer, width: 52, height: 34, left: 0, top: -38 },
  foodImagePointerWide: { width: 34, height: 34, left: pt(124), top: -6 },
  foodImagePointerTall: { left: 6 },
  pizzaImagePointer: { width: 52, height: 34, left: 0, top: -38, opacity: 0.1 },
  pizzaImagePointerLower: { top: pt(56) },
  pizzaImagePointerWide: { transform: [{ scaleX: -1 }] },

  donutFoodContent: beside,
  donutFoodContentTall: high,
  cookieFoodContent: beside,
  cookieFoodContentWide: under,
  cookieFoodContentTall: high,
  pizzaFoodContent: beside,
  pizzaFoodContentWide: { left: 0.65 * S, top: 0.36 * S },
  donutFoodTitle: textStyle(bold, pt(24), '#ee5f95'),
  donutFoodDarkTitle: { color: '#54301f' },
  cookieFoodTitle: { color: '#905632' },
  pizzaFoodTitle: { ...textStyle(bold, pt(22)), color: '#cc1e2f' },
});
