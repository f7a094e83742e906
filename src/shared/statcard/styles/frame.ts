/*
 * Sets the card's square and the layers that cover it. The container clips what reaches past its
 * edges, which `cornerShadow` relies on: it hangs 0.04 of `S` below the card, 15 points on one of
 * 375.
 */
import { fill, sheetPart, square } from '@/shared/styling';
import { S } from './measures';

/**
 * `stretch` lets the picture fill its box whatever its proportions, and the tint turns it black
 * while keeping its transparency, so the fade survives.
 */
const shade = { position: 'absolute', resizeMode: 'stretch', tintColor: '#000' } as const;

/** The card itself, and the pictures and shades that lie over the whole of it. */
export const frame = sheetPart({
  container: { ...square(S), overflow: 'hidden', backgroundColor: 'transparent' },
  hidden: { opacity: 0 },
  showing: { opacity: 1 },
  collapsed: { height: 0, overflow: 'hidden' },
  extraSpacing: { marginTop: 12 },

  imageBackgroundView: fill,
  fadedImageBackgroundView: { opacity: 0.4 },
  semiFadedImageBackgroundView: { opacity: 0.64 },
  imageBackground: { ...square(S), resizeMode: 'cover' },
  backgroundImage: { ...fill, resizeMode: 'cover' },

  cornerShadow: { ...shade, left: 0, bottom: -0.04 * S, width: 0.9 * S, height: 0.95 * S },
  cornerTopShadow: { ...shade, right: 0, top: 0, width: 0.65 * S, height: 0.6 * S },
  bottomShadow: { ...shade, left: 0, bottom: 0, width: S, height: 0.55 * S },
  bottomShadowDarker: { ...shade, left: 0, bottom: 0, width: S, height: 0.69 * S },

  loadingView: { ...fill, alignItems: 'center', justifyContent: 'center' },
  loadingSpinner: {},
});
