import { getSizes } from '@/core/screen/ScreenSizes';

const sizes = getSizes();

export const { windowWidth: W, bigPhone } = sizes;
/** The side of a card, which is a square. */
export const S = Math.min(520, W);

/** The first value on small phones, the second on all others. */
export const step = <T>(small: T, other: T): T => (sizes.smallPhone ? small : other);

export const bold = 'DINPro-Bold';
export const medium = 'DINPro-Medium';
export const regular = 'DINPro-Regular';
/** Small explanatory text. */
export const system = 'System';

export const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

/** Lifts light text off a coloured or busy ground. */
export const textShadow = (opacity: number, y = 1, radius = 3) => ({
  textShadowColor: `rgba(0,10,20,${opacity})`,
  textShadowOffset: { width: 0, height: y },
  textShadowRadius: radius,
});

export const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
export const square = (size: number) => ({ width: size, height: size });

/** A size of text with its line height. */
export const type = (fontSize: number, lineHeight: number) => ({ fontSize, lineHeight });
