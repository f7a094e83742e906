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

export const words = (
  fontFamily: string,
  fontSize: number,
  color = '#fff',
  lineHeight = Math.round(1.25 * fontSize),
) => ({
  fontFamily,
  fontSize,
  lineHeight,
  color,
});

/** A layer across the card, so far below its top and so high. */
export const band = (top: number, height?: number) =>
  ({ position: 'absolute', left: 0, right: 0, top, height }) as const;

/** An icon or another picture of one colour. */
export const glyph = (size: number, tintColor = '#fff') =>
  ({ width: size, height: size, resizeMode: 'contain', tintColor }) as const;

/** A short text on a rounded ground. */
export const pill = (backgroundColor: string) => ({
  alignSelf: 'flex-start' as const,
  borderRadius: 10,
  paddingHorizontal: 9,
  paddingVertical: 3,
  backgroundColor,
});

/** What can be pressed on a card. */
export const button = (backgroundColor = 'rgba(255,255,255,0.14)') => ({
  borderRadius: 18,
  minHeight: 36,
  paddingHorizontal: 16,
  justifyContent: 'center' as const,
  alignItems: 'center' as const,
  backgroundColor,
});

/** Pale blue, as quiet as asked for: for what stands beside the values. */
export const pale = (opacity: number) => `rgba(205,225,255,${opacity})`;
/** The same for light grounds. */
export const ink = (opacity: number) => `rgba(10,40,60,${opacity})`;

export const dropShadow = (opacity: number, height: number, radius: number) => ({
  shadowColor: '#000',
  shadowOffset: { width: 0, height },
  shadowOpacity: opacity,
  shadowRadius: radius,
});
