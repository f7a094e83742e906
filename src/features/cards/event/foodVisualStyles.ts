/*
 * Holds the sizes and positions for the food pictures, their arrows and their texts. The entries
 * are meant to be layered: a basic entry for each kind comes first, and the wide, tall and other
 * variants name just the properties they replace. Properties that a variant leaves out therefore
 * stay in force.
 */
import { bold, lazySheet, square, textStyle } from '@/shared/styling';
import { CARD_SIZE, pt } from '../parts/measures';

const LEFT = 0.06 * CARD_SIZE;
const WIDE = 0.38 * CARD_SIZE;
const pointer = { position: 'absolute', resizeMode: 'contain', tintColor: '#14202b', opacity: 0.12 } as const;

/** Positions of the text: beside a square picture, under a wide one, and higher up beside a tall one. */
const beside = { position: 'absolute', left: 0.64 * CARD_SIZE, right: 8, top: 0.42 * CARD_SIZE } as const;
/**
 * A wide cookie picture starts at pt(84) and is WIDE high, so the text begins just below it.
 * `right` still comes from `beside`, which lets the text run across the card.
 */
const under = { left: LEFT, top: pt(86) + WIDE } as const;
const high = { left: 0.61 * CARD_SIZE, top: 0.3 * CARD_SIZE } as const;

/**
 * Pictures and texts share the width: a tall cookie picture ends at 0.06 + 0.5 = 0.56 of the card
 * and its text starts at 0.61. The wide pizza ends at 0.62, with text from 0.65. Widening a
 * picture means moving its text.
 */
export const foodVisualStyles = lazySheet({
  donutImage: { ...square(pt(220)), position: 'absolute', left: LEFT, top: pt(88), resizeMode: 'contain' },
  donutBigImage: { width: 0.48 * CARD_SIZE, height: 0.72 * CARD_SIZE },
  cookieImage: { top: pt(84) },
  cookieImageTall: { width: 0.5 * CARD_SIZE, height: 0.72 * CARD_SIZE },
  cookieImageWide: { width: 0.88 * CARD_SIZE, height: WIDE },
  pizzaImage: { top: pt(84) },
  pizzaImageWide: { width: 0.56 * CARD_SIZE, height: 0.56 * CARD_SIZE },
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
  pizzaFoodContentWide: { left: 0.65 * CARD_SIZE, top: 0.36 * CARD_SIZE },
  donutFoodTitle: textStyle(bold, pt(24), '#ee5f95'),
  donutFoodDarkTitle: { color: '#54301f' },
  cookieFoodTitle: { color: '#905632' },
  pizzaFoodTitle: { ...textStyle(bold, pt(22)), color: '#cc1e2f' },
});
