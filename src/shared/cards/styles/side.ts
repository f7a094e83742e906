import { getSizes } from '@/core/screen/ScreenSizes';

/** The side of a card, which is a square. Everything on a card is measured in it, never in the window. */
export const S = Math.min(520, getSizes().windowWidth);
