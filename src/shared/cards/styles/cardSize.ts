import { getSizes } from '@/core/screen/ScreenSizes';

/** The side length of a card, which is square. Sizes on a card are fractions of it, never of the window. */
export const CARD_SIZE = Math.min(520, getSizes().windowWidth);
