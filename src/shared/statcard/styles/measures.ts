import { getSizes } from '@/core/screen/ScreenSizes';

export const { windowWidth: W, bigPhone } = getSizes();
/** The side of a card, which is a square. */
export const S = Math.min(520, W);

/** A layer across the card, so far below its top and so high. */
export const band = (top: number, height?: number) =>
  ({ position: 'absolute', left: 0, right: 0, top, height }) as const;
