import { Image, type ImageContentFit } from 'expo-image';
import { createElement } from 'react';
import { StyleSheet } from 'react-native';
import type { RemoteImageProps } from './types';

export type { RemoteImageProps } from './types';

const FITS: Partial<Record<string, ImageContentFit>> = { contain: 'contain', stretch: 'fill', center: 'scale-down' };

/** A picture from an address. React Native's own `Image` draws no SVG on a phone, and the media host sends some. */
export function RemoteImage({ style, resizeMode, tintColor, ...rest }: RemoteImageProps) {
  const { resizeMode: styledMode, tintColor: styledTint, ...box } = StyleSheet.flatten(style) ?? {};
  return createElement(Image, {
    ...rest,
    // An iPhone blurs bitmaps only, and would keep an SVG as it is.
    enforceEarlyResizing: Boolean(rest.blurRadius),
    style: box,
    contentFit: FITS[resizeMode ?? styledMode ?? ''] ?? 'cover',
    tintColor: tintColor ?? (typeof styledTint === 'string' ? styledTint : undefined),
  });
}
