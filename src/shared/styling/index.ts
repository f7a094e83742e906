import { getSizes } from '@/core/screen/ScreenSizes';
import { inBrowser } from '@/platform/os';
import { fonts } from '@/shared/theme';

export { lazySheet, lazySheetPart } from './lazySheet';
export { defineSheet, type ThemedStyleSheet, ThemeProvider, useSheet, useTheme } from './theme';

/** Building blocks of style sheets. */

export const { bold, medium, regular, system } = fonts;

const { smallPhone } = getSizes();
/** The first value on small phones, the second on all others. */
export const ifSmall = <T>(small: T, other: T): T => (smallPhone ? small : other);

/** The margin between a page's content and the screen's edges. */
export const GUTTER = ifSmall(16, 20);

export const fill = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
/**
 * Hides a view that will be shown again. It keeps its size, so that a list keeps its rows mounted. In a browser,
 * `content-visibility` also keeps its layout, skips its rendering, and keeps the keyboard focus out.
 */
export const invisible = {
  opacity: 0,
  pointerEvents: 'none',
  ...(inBrowser && { contentVisibility: 'hidden' }),
} as const;
export const centred = { alignItems: 'center', justifyContent: 'center' } as const;
export const croppedToFill = { width: '100%', height: '100%', resizeMode: 'cover' } as const;
export const square = (size: number) => ({ width: size, height: size });
export const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

/** An icon or another picture of one colour. */
export const iconStyle = (size: number, tintColor = '#fff') =>
  ({ width: size, height: size, resizeMode: 'contain', tintColor }) as const;

/** A font size with its line height. */
export const textSize = (fontSize: number, lineHeight: number) => ({ fontSize, lineHeight });

export const textStyle = (
  fontFamily: string,
  fontSize: number,
  color = '#fff',
  lineHeight = Math.round(1.25 * fontSize),
) => ({ fontFamily, fontSize, lineHeight, color });

/** Pale blue with this opacity, for secondary elements. */
export const paleBlue = (opacity: number) => `rgba(205,225,255,${opacity})`;
/** Dark blue with this opacity, for secondary elements on light backgrounds. */
export const inkBlue = (opacity: number) => `rgba(10,40,60,${opacity})`;

/** Makes light text stand out from a coloured or busy background. */
export const textShadow = (opacity: number, y = 1, radius = 3) => ({
  textShadowColor: `rgba(0,10,20,${opacity})`,
  textShadowOffset: { width: 0, height: y },
  textShadowRadius: radius,
});
export const dropShadow = (opacity: number, height: number, radius: number) => ({
  shadowColor: '#000',
  shadowOffset: { width: 0, height },
  shadowOpacity: opacity,
  shadowRadius: radius,
});

/** A small badge with a count in a corner of its parent. The caller adds the font, the colour and the corner. */
export const countBadge = {
  position: 'absolute',
  minWidth: 18,
  borderRadius: 9,
  overflow: 'hidden',
  textAlign: 'center',
} as const;

/** A short text on a rounded background. */
export const pillShape = (backgroundColor: string) => ({
  alignSelf: 'flex-start' as const,
  borderRadius: 10,
  paddingHorizontal: 9,
  paddingVertical: 3,
  backgroundColor,
});

export const buttonShape = (backgroundColor = 'rgba(255,255,255,0.14)') => ({
  borderRadius: 18,
  minHeight: 36,
  paddingHorizontal: 16,
  justifyContent: 'center' as const,
  alignItems: 'center' as const,
  backgroundColor,
});
